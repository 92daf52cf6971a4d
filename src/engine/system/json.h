// JSON as a small value, read with limits on depth and size.
#pragma once

#include <concepts>
#include <cstddef>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <variant>
#include <vector>

class Json {
  public:
    using List = std::vector<Json>;
    /// Keeps the order in which the fields were written.
    using Fields = std::vector<std::pair<std::string, Json>>;

    Json() = default;
    Json(std::nullptr_t) {}
    Json(bool b) : value_(b) {}
    Json(double n) : value_(n) {}
    Json(std::integral auto n) : value_(double(n)) {}
    Json(std::string s) : value_(std::move(s)) {}
    Json(std::string_view s) : value_(std::string(s)) {}
    Json(const char* s) : value_(std::string(s)) {}
    Json(List l) : value_(std::move(l)) {}
    Json(Fields f) : value_(std::move(f)) {}

    bool is_null() const { return std::holds_alternative<std::monostate>(value_); }
    bool is_bool() const { return std::holds_alternative<bool>(value_); }
    bool is_number() const { return std::holds_alternative<double>(value_); }
    bool is_text() const { return std::holds_alternative<std::string>(value_); }
    bool is_list() const { return std::holds_alternative<List>(value_); }
    bool is_fields() const { return std::holds_alternative<Fields>(value_); }

    // A value of another type reads as the given default; lists and fields as empty ones.
    bool truth(bool otherwise = false) const;
    double number(double otherwise = 0) const;
    const std::string& text() const;
    std::string text(std::string_view otherwise) const;
    const List& list() const;
    const Fields& fields() const;

    /// Null for a missing field.
    const Json& operator[](std::string_view field) const;
    const Json& operator[](std::size_t index) const;
    const Json& operator[](int index) const { return (*this)[std::size_t(index)]; }
    bool has(std::string_view field) const;
    /// Makes the field when it is missing; a value of another type becomes fields first.
    Json& set(std::string_view field, Json value);
    void erase(std::string_view field);
    void push(Json value);

    /// One line, whole numbers without a point.
    std::string dump() const;

    friend bool operator==(const Json&, const Json&) = default;

  private:
    std::variant<std::monostate, bool, double, std::string, List, Fields> value_;
};

struct JsonLimits {
    int depth = 64;
    std::size_t bytes = 1 << 20;
};
/// Nothing if the text is not JSON or exceeds the limits; `why` then says where and what.
std::optional<Json> parse_json(std::string_view text, const JsonLimits& = {}, std::string* why = nullptr);
/// A data file of the content. One that is missing or damaged costs a log line and gives null.
Json load_json(std::string_view file, const JsonLimits& = {});
