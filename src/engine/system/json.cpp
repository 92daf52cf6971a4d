// Reading and writing JSON; the only file that includes the JSON library.
#include "engine/system/json.h"

#include "engine/system/files.h"
#include "engine/system/log.h"

#include <charconv>
#include <cmath>
#include <nlohmann/json.hpp>
#include <unordered_map>

namespace {
// The accessors return references, so a value of another type needs something to point to that
// outlives the call. These four stay empty and are shared by every such answer.
const std::string no_text;
const Json::List no_list;
const Json::Fields no_fields;
// One object with one address: operator[] hands it out for what is missing, and has() recognises
// it by that address.
const Json null;

/// When fields have the same name, the last value counts, in the first one's place.
void join_twins(Json::Fields& fields) {
    std::unordered_map<std::string_view, std::size_t> places;
    bool twins = false;
    // A name that is already there makes emplace fail, which reveals a twin. Without one, the
    // fields stay as they are and nothing is moved.
    for (std::size_t i = 0; i < fields.size(); ++i) twins |= !places.emplace(fields[i].first, i).second;
    if (!twins) return;
    places.clear();
    Json::Fields joined;
    joined.reserve(fields.size()); // `places` refers to the names, which must not move
    for (auto& field : fields) {
        if (auto found = places.find(field.first); found != places.end()) {
            // {"a":1,"b":2,"a":3} becomes {"a":3,"b":2}: the second "a" only overwrites the value
            // in place 0.
            joined[found->second].second = std::move(field.second);
            continue;
        }
        joined.push_back(std::move(field));
        places.emplace(joined.back().first, joined.size() - 1);
    }
    fields = std::move(joined);
}

/// Takes what the library reads, piece by piece, so that nothing is built beyond the limits.
class Builder : public nlohmann::json_sax<nlohmann::json> {
  public:
    explicit Builder(int deepest) : deepest_(deepest) {}

    std::string why;
    Json take() { return std::move(root_); }

    bool null() override { return add({}); }
    bool boolean(bool b) override { return add(b); }
    // Every number is held as a double, so whole numbers beyond 2^53 may be rounded.
    bool number_integer(number_integer_t n) override { return add(double(n)); }
    bool number_unsigned(number_unsigned_t n) override { return add(double(n)); }
    bool number_float(number_float_t n, const string_t&) override { return add(n); }
    bool string(string_t& s) override { return add(std::move(s)); }
    bool binary(binary_t&) override { return false; }
    bool start_object(std::size_t) override { return open({.is_list = false}); }
    bool start_array(std::size_t) override { return open({.is_list = true}); }
    bool key(string_t& name) override {
        // The value stays null until the next add(), which fills the last field. A nested object
        // or list gets there too, once it has been closed.
        open_.back().fields.emplace_back(std::move(name), Json());
        return true;
    }
    bool end_object() override {
        Json::Fields fields = std::move(open_.back().fields);
        // The level must be gone before add() runs, so that the finished object lands in the one
        // around it, or in the root when none is left.
        open_.pop_back();
        join_twins(fields);
        return add(std::move(fields));
    }
    bool end_array() override {
        Json::List list = std::move(open_.back().list);
        open_.pop_back();
        return add(std::move(list));
    }
    bool parse_error(std::size_t, const std::string&, const nlohmann::json::exception& e) override {
        why = e.what();
        why.erase(0, why.find("] ") + 2); // "[json.exception.parse_error.101] parse error at line 1, ..."
        return false;
    }

  private:
    struct Level {
        bool is_list = false;
        Json::List list = {};
        Json::Fields fields = {};
    };

    bool open(Level level) {
        // Checked before the level is added: with a limit of 1, [1] passes and [[1]] does not.
        // Returning false stops the parser at once, and the reason stays in `why`.
        if (int(open_.size()) >= deepest_) {
            why = "nested deeper than " + std::to_string(deepest_);
            return false;
        }
        open_.push_back(std::move(level));
        return true;
    }
    bool add(Json value) {
        // With no open level, this is the outermost value of the text.
        if (open_.empty())
            root_ = std::move(value);
        else if (open_.back().is_list)
            open_.back().list.push_back(std::move(value));
        else
            open_.back().fields.back().second = std::move(value);
        return true;
    }

    const int deepest_;
    Json root_;
    std::vector<Level> open_;
};

void write_number(double n, std::string& out) {
    // JSON has no way to write infinity or not-a-number.
    if (!std::isfinite(n)) {
        log_book::fault("a number without a value was to be written as JSON");
        out += "null";
        return;
    }
    char digits[32];
    // Up to 2^53 a double holds every whole number exactly. Going through an integer gives plain
    // digits: 100000 is written as such, where to_chars for a double would choose the shorter
    // 1e+05. Larger and broken numbers get the shortest form that reads back as the same double.
    constexpr double all_whole = 1ll << 53;
    const auto end = std::trunc(n) == n && std::abs(n) <= all_whole
                         ? std::to_chars(digits, std::end(digits), (long long)n).ptr
                         : std::to_chars(digits, std::end(digits), n).ptr;
    out.append(digits, end);
}

void write_text(const std::string& text, std::string& out) {
    using nlohmann::json;
    // The library adds the quotes and escapes. Bytes that are not valid UTF-8 become the
    // replacement character; with the default setting dump() would throw.
    out += json(text).dump(-1, ' ', false, json::error_handler_t::replace);
}

// A value has exactly one type, so just one of these branches writes. Lists and fields call this
// again for each item, so the stack grows with the nesting.
void write(const Json& value, std::string& out) {
    if (value.is_null()) out += "null";
    if (value.is_bool()) out += value.truth() ? "true" : "false";
    if (value.is_number()) write_number(value.number(), out);
    if (value.is_text()) write_text(value.text(), out);
    if (value.is_list()) {
        out += '[';
        for (const Json& item : value.list()) {
            // The item is compared by address, not by value: [1,1] still gets its comma.
            if (&item != &value.list().front()) out += ',';
            write(item, out);
        }
        out += ']';
    }
    if (value.is_fields()) {
        out += '{';
        for (const auto& [name, item] : value.fields()) {
            if (&item != &value.fields().front().second) out += ',';
            write_text(name, out);
            out += ':';
            write(item, out);
        }
        out += '}';
    }
}
}

bool Json::truth(bool otherwise) const {
    const auto* b = std::get_if<bool>(&value_);
    return b ? *b : otherwise;
}
double Json::number(double otherwise) const {
    const auto* n = std::get_if<double>(&value_);
    return n ? *n : otherwise;
}
const std::string& Json::text() const {
    const auto* s = std::get_if<std::string>(&value_);
    return s ? *s : no_text;
}
std::string Json::text(std::string_view otherwise) const { return is_text() ? text() : std::string(otherwise); }
const Json::List& Json::list() const {
    const auto* l = std::get_if<List>(&value_);
    return l ? *l : no_list;
}
const Json::Fields& Json::fields() const {
    const auto* f = std::get_if<Fields>(&value_);
    return f ? *f : no_fields;
}

// Searches from the front, field by field. The reference points into this value and holds only
// until its fields change.
const Json& Json::operator[](std::string_view field) const {
    for (const auto& [name, value] : fields())
        if (name == field) return value;
    return null;
}
// A negative int arrives here as a huge index and so gives null as well.
const Json& Json::operator[](std::size_t index) const { return index < list().size() ? list()[index] : null; }
// Compares addresses, so a field that is present but holds null counts as there.
bool Json::has(std::string_view field) const { return &(*this)[field] != &null; }

Json& Json::set(std::string_view field, Json value) {
    // Whatever the value held before, even a list, is lost here.
    if (!is_fields()) value_ = Fields();
    auto& all = std::get<Fields>(value_);
    for (auto& [name, old] : all)
        if (name == field) return old = std::move(value);
    // A new field goes to the end, which keeps the written order. The returned reference may
    // dangle after the next new field, because the vector can move its contents.
    return all.emplace_back(field, std::move(value)).second;
}
void Json::erase(std::string_view field) {
    // A value of another type is left as it is, unlike in set().
    if (auto* all = std::get_if<Fields>(&value_)) std::erase_if(*all, [&](auto& f) { return f.first == field; });
}
void Json::push(Json value) {
    if (!is_list()) value_ = List();
    std::get<List>(value_).push_back(std::move(value));
}

std::string Json::dump() const {
    std::string out;
    write(*this, out);
    return out;
}

std::optional<Json> parse_json(std::string_view text, const JsonLimits& limits, std::string* why) {
    // Refused before the parser sees any of it, so an oversized text costs no parsing.
    if (text.size() > limits.bytes) {
        if (why) *why = "longer than " + std::to_string(limits.bytes) + " bytes";
        return {};
    }
    Builder builder(limits.depth);
    // False comes from the library for bad syntax or from the builder for depth. What was built so
    // far is then thrown away with the builder.
    if (nlohmann::json::sax_parse(text, &builder)) return builder.take();
    if (why) *why = builder.why;
    return {};
}

Json load_json(std::string_view file, const JsonLimits& limits) {
    // Stands unless a text was found: parse_json replaces it with its own reason when it fails.
    std::string why = "missing";
    if (const auto text = files::read(file)) {
        if (auto json = parse_json(*text, limits, &why)) return *std::move(json);
        // A text beyond the limits lands here too, not only one with bad syntax.
        files::drop_damaged(file);
    }
    log_book::fault(std::string(file) + ": " + why);
    return {};
}
