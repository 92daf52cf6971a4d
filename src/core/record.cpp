// Reading a record's file, and what becomes of a damaged one.
#include "core/record.h"

#include "engine/system/log.h"

std::optional<Json> detail::read_record(std::string_view file) {
    const auto text = files::read_save(file);
    if (text) {
        if (auto stored = parse_json(*text)) return stored;
        log_book::note("Error load struct left default struct " + std::string(file));
        files::set_save_aside(file);
    }
    // Missing may also mean that the last write was cut off before the file got its name.
    const auto previous = files::read_previous_save(file);
    return previous ? parse_json(*previous) : std::nullopt;
}
