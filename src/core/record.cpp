// Reads the file of a record, and deals with a damaged one.
#include "core/record.h"

#include "engine/system/log.h"

std::optional<Json> detail::read_record(std::string_view file, const std::function<bool(const Json&)>& is_valid) {
    const auto read = [&](const std::optional<std::string>& text) {
        auto stored = text ? parse_json(*text) : std::nullopt;
        return stored && is_valid(*stored) ? stored : std::nullopt;
    };
    if (const auto text = files::read_save(file)) {
        if (auto stored = read(text)) return stored;
        log_book::note("Error load struct left default struct " + std::string(file));
        files::set_save_aside(file);
    }
    // The file may also be missing because the last write was cut off before the file got its name.
    return read(files::read_previous_save(file));
}
