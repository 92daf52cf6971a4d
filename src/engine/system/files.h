// Three places for files that never mix: packaged content and packs are read, saves are read and written.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace files {
/// Set once at the start. `packs` is filled by the pack service alone.
struct Roots {
    std::string content, packs, saves;
};
void set_roots(Roots);
const Roots& roots();
/// The folder "content" beside the program, or else where the system keeps the data of a game with this name. Empty
/// when nothing has been installed.
std::string find_content(const std::string& program_folder, const std::string& game);

// --- content: what the game was shipped with comes before the packs, which cannot replace it ----------------
bool exists(std::string_view name);
std::optional<std::string> read(std::string_view name);
/// The sorted names in a folder, in both places together; folders without their slash.
std::vector<std::string> list(std::string_view folder);
/// The full path for libraries that open files themselves; empty when there is none.
std::string path(std::string_view name);
/// For files that cannot be decoded. One from a pack is deleted: the pack then counts as missing and is fetched again.
void drop_damaged(std::string_view name);

// --- saves ------------------------------------------------------------------------------------------------------
bool save_exists(std::string_view name);
std::optional<std::string> read_save(std::string_view name);
/// The copy before the last write.
std::optional<std::string> read_previous_save(std::string_view name);
/// Can be read back at once, and reaches the disk soon, after everything that was saved before it. Whatever happens,
/// the old or the new text is there, whole. Keeps the old one as the previous copy. False for a refused name.
bool write_save(std::string_view name, std::string_view text);
/// Moves it out of the way without losing it: "NAME.damaged".
void set_save_aside(std::string_view name);
void delete_save(std::string_view name);
/// Returns when everything is on the disk: before the game ends or rests.
void finish_saves();
/// Adds a line to a log among the saves. Beyond so many bytes a new log begins, and the last one is kept beside it.
void log_line(std::string_view name, std::string_view line, std::size_t most_bytes);

/// Relative, without "..", absolute parts, backslashes or control characters. Every call above refuses other names.
bool is_safe_name(std::string_view name);
}
