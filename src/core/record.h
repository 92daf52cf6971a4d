// Saved records: plain structures that know their fields, kept in small JSON files of their own.
#pragma once

#include "engine/system/files.h"
#include "engine/system/json.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <concepts>
#include <functional>
#include <limits>
#include <map>

/// A structure becomes savable by naming its fields:
///     struct Stars { int current_stars = 0; void fields(auto& f) { f("current_stars", current_stars, 0, 1e6); } };
/// Numbers may name the range within which a stored value is accepted.
template <class T> Json to_json(const T& value);
template <class T> bool from_json(const Json& from, T& value, double low = -1e15, double high = 1e15);

/// Writes `data` as one line to the save file. Call it after every change of a record.
template <class T> void save_struct(const T& data, std::string_view file) {
    files::write_save(file, to_json(data).dump());
}

/// Whether the JSON can be such a record at all: it has one of the fields, or is a list with one such record.
template <class T> bool is_record(const Json& from, const T& like);

/// Reads stored values over the defaults that `data` holds: each field whose type and range fit. A damaged file, or one
/// that holds something else, is set aside, and its previous copy is tried. False when there was nothing to read.
template <class T> bool load_struct(T& data, std::string_view file);

/// Data that lasts: loaded once, and saved after each change.
template <class T> struct Record {
    explicit Record(std::string file_name) : file_name(std::move(file_name)) {}

    T data;
    bool load() { return load_struct(data, file_name); }
    void save() const { save_struct(data, file_name); }

    const std::string file_name;
};

// --- how fields are written and read ----------------------------------------------------------------------------

namespace detail {
struct FieldWriter {
    Json::Fields out;
    void operator()(std::string_view name, auto& value, double = 0, double = 0) {
        out.emplace_back(std::string(name), to_json(value));
    }
};
struct FieldReader {
    const Json& from;
    void operator()(std::string_view name, auto& value, double low = -1e15, double high = 1e15) {
        if (from.has(name)) from_json(from[name], value, low, high);
    }
};
struct FieldFinder {
    const Json& from;
    bool found = false;
    void operator()(std::string_view name, auto&, double = 0, double = 0) { found |= from.has(name); }
};
template <class T> constexpr bool is_array = false;
template <class T, std::size_t n> constexpr bool is_array<std::array<T, n>> = true;
std::optional<Json> read_record(std::string_view file, const std::function<bool(const Json&)>& is_valid);
}

template <class T> bool is_record(const Json& from, const T& like) {
    if constexpr (requires(detail::FieldFinder f, T one) { one.fields(f); } && !std::is_same_v<T, Json>) {
        detail::FieldFinder finder{from};
        const_cast<T&>(like).fields(finder);
        return finder.found;
    } else if constexpr (requires { typename T::value_type; } && !std::is_same_v<T, std::string>) {
        return std::ranges::any_of(from.list(),
                                   [](const Json& one) { return is_record(one, typename T::value_type{}); });
    } else {
        return !from.fields().empty();
    }
}

template <class T> Json to_json(const T& value) {
    if constexpr (std::is_same_v<T, Json>) {
        return value;
    } else if constexpr (std::is_same_v<T, bool>) {
        return Json(value ? 1 : 0);
    } else if constexpr (std::is_arithmetic_v<T>) {
        return Json(double(value));
    } else if constexpr (std::convertible_to<T, std::string>) {
        return Json(std::string(value));
    } else if constexpr (requires { typename T::mapped_type; }) {
        Json::Fields all;
        for (const auto& [name, one] : value) all.emplace_back(name, to_json(one));
        return Json(std::move(all));
    } else if constexpr (requires { value.begin(); }) {
        Json::List all;
        for (const auto& one : value) all.push_back(to_json(one));
        return Json(std::move(all));
    } else {
        detail::FieldWriter writer;
        const_cast<T&>(value).fields(writer);
        return Json(std::move(writer.out));
    }
}

template <class T> bool from_json(const Json& from, T& value, double low, double high) {
    if constexpr (std::is_same_v<T, Json>) {
        value = from;
        return true;
    } else if constexpr (std::is_arithmetic_v<T>) {
        const double n = from.is_bool() ? double(from.truth()) : from.number(std::numeric_limits<double>::quiet_NaN());
        if (!(n >= low && n <= high)) return false;
        if constexpr (std::is_integral_v<T> && !std::is_same_v<T, bool>) {
            if (n != std::floor(n) || n < double(std::numeric_limits<T>::min()) ||
                n > double(std::numeric_limits<T>::max()))
                return false;
        }
        value = std::is_same_v<T, bool> ? T(n > 0.5) : T(n);
        return true;
    } else if constexpr (std::is_same_v<T, std::string>) {
        if (!from.is_text()) return false;
        value = from.text();
        return true;
    } else if constexpr (requires { typename T::mapped_type; }) {
        for (const auto& [name, one] : from.fields()) {
            typename T::mapped_type entry{};
            if (from_json(one, entry, low, high)) value[name] = std::move(entry);
        }
        return from.is_fields();
    } else if constexpr (detail::is_array<T>) {
        for (std::size_t i = 0; i < value.size() && i < from.list().size(); ++i)
            from_json(from[i], value[i], low, high);
        return from.is_list();
    } else if constexpr (requires { value.push_back({}); }) {
        if (!from.is_list()) return false;
        value.clear();
        for (const auto& one : from.list()) {
            typename T::value_type entry{};
            if (from_json(one, entry, low, high)) value.push_back(std::move(entry));
        }
        return true;
    } else {
        detail::FieldReader reader{from};
        value.fields(reader);
        return from.is_fields();
    }
}

template <class T> bool load_struct(T& data, std::string_view file) {
    const auto stored = detail::read_record(file, [&](const Json& from) { return is_record(from, data); });
    return stored && from_json(*stored, data);
}
