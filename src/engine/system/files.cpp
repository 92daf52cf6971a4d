// The three roots, and saves that survive a crash at any moment.
#include "engine/system/files.h"

#include "engine/system/claim.h"
#include "engine/system/log.h"

#include <algorithm>
#include <cerrno>
#include <cstdio>
#include <cstdlib>
#include <deque>
#include <fcntl.h>
#include <filesystem>
#include <map>
#include <mutex>
#include <set>
#include <sstream>
#include <system_error>
#include <thread>
#include <unistd.h>
#include <utility>

namespace fs = std::filesystem;

namespace files {
namespace {
Roots the_roots;

/// Empty when the name is refused or the root was never set.
std::string under(const std::string& root, std::string_view name) {
    if (root.empty() || !is_safe_name(name)) return {};
    return root + "/" + std::string(name);
}

bool is_file(const std::string& path) {
    std::error_code none;
    return !path.empty() && fs::is_regular_file(path, none);
}

std::optional<std::string> slurp(const std::string& path) {
    if (!is_file(path)) return {};
    std::FILE* file = std::fopen(path.c_str(), "rb");
    if (!file) return {};
    std::string text;
    char part[1 << 16];
    while (std::size_t n = std::fread(part, 1, sizeof part, file)) text.append(part, n);
    const bool whole = !std::ferror(file);
    std::fclose(file);
    if (!whole) return {};
    return text;
}

bool write_through(const std::string& path, std::string_view text) {
    const int file = ::open(path.c_str(), O_WRONLY | O_CREAT | O_TRUNC | O_CLOEXEC, 0644);
    if (file < 0) return false;
    while (!text.empty()) {
        const ssize_t n = ::write(file, text.data(), text.size());
        if (n < 0 && errno == EINTR) continue;
        if (n <= 0) break;
        text.remove_prefix(n);
    }
    const bool written = text.empty() && ::fsync(file) == 0;
    return ::close(file) == 0 && written;
}

void remember_renames_in(const fs::path& folder) {
    const int dir = ::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (dir < 0) return;
    ::fsync(dir);
    ::close(dir);
}

/// Gives the old text a second name; the file itself is there all the time.
void keep_previous(const std::string& path) {
    const std::string draft = path + ".previous.new";
    std::error_code failed;
    fs::remove(draft, failed);
    fs::create_hard_link(path, draft, failed);
    if (failed) fs::copy_file(path, draft, failed); // a file system without links
    if (!failed) fs::rename(draft, path + ".previous", failed);
}

/// Throws the system's reason when it fails. The old text is then still there.
void replace_whole(const std::string& path, std::string_view text) {
    const fs::path folder = fs::path(path).parent_path();
    const std::string draft = path + ".new";
    fs::create_directories(folder);
    if (!write_through(draft, text)) {
        const int reason = errno;
        std::error_code none;
        fs::remove(draft, none); // half a file would only fill the disk
        throw std::system_error(reason, std::generic_category());
    }
    if (is_file(path)) keep_previous(path);
    fs::rename(draft, path);
    remember_renames_in(folder);
}

void remove_whole(const std::string& path) {
    std::error_code none;
    fs::remove(path + ".previous", none); // first, or a kill here would bring the older text back
    fs::remove(path, none);
}

/// Whether the fault lies with this one file, as when it belongs to somebody else, and not with the disk.
bool is_about_the_file(const std::error_code& reason) {
    using enum std::errc;
    constexpr std::errc reasons[] = {permission_denied,      operation_not_permitted, is_a_directory,
                                     not_a_directory,        filename_too_long,       too_many_symbolic_link_levels,
                                     device_or_resource_busy};
    return std::ranges::any_of(reasons, [&](std::errc one) { return reason == one; });
}

/// Reaching the disk takes longer than a frame, so a thread writes the saves, in the order in which they were made.
/// It lives as long as there is something to write. When the disk is full, everything waits behind the save that found
/// no room, is read from here, and is tried again with the next save: what is on the disk always fits together. Only a
/// file that can never be written holds up no others.
class Writer {
  public:
    struct Change {
        std::string path;
        std::optional<std::string> text; // nothing: the file is deleted
        bool failed = false;             // in an earlier try
    };

    ~Writer() { finish(); }

    void add(Change change) {
        const std::lock_guard lock(mutex_);
        // A newer text for the same file may replace the last, but never overtake others. The first may be in work.
        if (waiting_.size() > (works_ ? 1 : 0) && waiting_.back().path == change.path)
            waiting_.back() = std::move(change);
        else
            waiting_.push_back(std::move(change));
        if (!works_) start();
    }
    void finish() {
        if (thread_.joinable()) thread_.join();
    }
    void try_again() {
        const std::lock_guard lock(mutex_);
        if (!works_ && !(waiting_.empty() && refused_.empty())) start();
    }
    /// What a file will hold once everything is written, if that is still to come.
    std::optional<Change> newest(const std::string& path) {
        const std::lock_guard lock(mutex_);
        const auto found =
            std::find_if(waiting_.rbegin(), waiting_.rend(), [&](const Change& change) { return change.path == path; });
        if (found != waiting_.rend()) return *found;
        const auto refused = refused_.find(path);
        return refused == refused_.end() ? std::nullopt : std::optional(refused->second);
    }

  private:
    void start() {
        works_ = true;
        finish();
        for (auto& [path, change] : std::exchange(refused_, {})) waiting_.push_front(std::move(change));
        thread_ = std::thread([this] { work(); });
    }

    /// The reason why it failed; none when it is written.
    static std::error_code write(const Change& change) {
        try {
            if (const std::error_code refusal = claim::refusal()) throw std::system_error(refusal);
            if (change.text)
                replace_whole(change.path, *change.text);
            else
                remove_whole(change.path);
            return {};
        } catch (const std::system_error& error) {
            if (!change.failed) log_book::fault("save not written: " + change.path + ": " + error.what());
            return error.code();
        }
    }

    void work() {
        std::unique_lock lock(mutex_);
        while (!waiting_.empty()) {
            Change& next = waiting_.front(); // stays where it is while others are added
            lock.unlock();
            const std::error_code failed = write(next);
            lock.lock();
            next.failed = bool(failed);
            if (failed && !is_about_the_file(failed)) break;
            refused_.erase(next.path);
            if (failed) refused_.emplace(next.path, next);
            waiting_.pop_front();
        }
        works_ = false;
    }

    std::mutex mutex_;
    std::deque<Change> waiting_;
    std::map<std::string, Change> refused_; // by their paths
    bool works_ = false;
    std::thread thread_;
} writer;
}

void set_roots(Roots r) { the_roots = std::move(r); }
const Roots& roots() { return the_roots; }

std::string find_content(const std::string& program_folder, const std::string& game) {
    std::vector<std::string> places{program_folder + "/content",
                                    program_folder + "/../share/games/" + game + "/content"};
    const char* shared = std::getenv("XDG_DATA_DIRS");
    std::istringstream folders(shared && *shared ? shared : "/usr/local/share:/usr/share");
    for (std::string folder; std::getline(folders, folder, ':');)
        for (const char* kind : {"/games/", "/"}) places.push_back(folder + kind + game + "/content");
    for (const std::string& place : places) {
        std::error_code missing;
        const fs::path folder = fs::canonical(place, missing);
        if (!missing && fs::is_directory(folder, missing) && !fs::is_empty(folder, missing)) return folder;
    }
    return {};
}

bool is_safe_name(std::string_view name) {
    if (name.empty() || name.front() == '/') return false;
    for (unsigned char c : name)
        if (c < ' ' || c == 127 || c == '\\') return false;
    for (std::size_t start = 0; start <= name.size();) {
        const std::size_t end = std::min(name.find('/', start), name.size());
        if (name.substr(start, end - start) == "..") return false;
        start = end + 1;
    }
    return true;
}

std::string path(std::string_view name) {
    for (const std::string& root : {the_roots.content, the_roots.packs})
        if (std::string full = under(root, name); is_file(full)) return full;
    return {};
}

void drop_damaged(std::string_view name) {
    const std::string full = path(name);
    if (the_roots.packs.empty() || !full.starts_with(the_roots.packs + "/") || claim::refusal()) return;
    std::error_code none;
    if (fs::remove(full, none)) log_book::note("dropped, its pack is to come anew: " + std::string(name));
}

bool exists(std::string_view name) { return !path(name).empty(); }
std::optional<std::string> read(std::string_view name) { return slurp(path(name)); }

std::vector<std::string> list(std::string_view folder) {
    std::set<std::string> names;
    for (const std::string& root : {the_roots.content, the_roots.packs}) {
        const std::string full = folder.empty() ? root : under(root, folder);
        if (full.empty()) continue;
        std::error_code none;
        for (const auto& entry : fs::directory_iterator(full, none)) names.insert(entry.path().filename());
    }
    return {names.begin(), names.end()};
}

bool save_exists(std::string_view name) {
    const std::string full = under(the_roots.saves, name);
    const auto change = writer.newest(full);
    return change ? change->text.has_value() : is_file(full);
}
std::optional<std::string> read_save(std::string_view name) {
    const std::string full = under(the_roots.saves, name);
    const auto change = writer.newest(full);
    return change ? change->text : slurp(full);
}

std::optional<std::string> read_previous_save(std::string_view name) {
    const std::string full = under(the_roots.saves, name);
    if (writer.newest(full)) writer.finish();
    return full.empty() ? std::nullopt : slurp(full + ".previous");
}

bool write_save(std::string_view name, std::string_view text) {
    const std::string full = under(the_roots.saves, name);
    if (full.empty()) {
        log_book::fault("save refused: \"" + std::string(name) + "\"");
        return false;
    }
    writer.add({full, std::string(text)});
    return true;
}

void set_save_aside(std::string_view name) {
    const std::string full = under(the_roots.saves, name);
    if (writer.newest(full)) writer.finish();
    std::error_code none;
    if (is_file(full) && !claim::refusal()) fs::rename(full, full + ".damaged", none);
}

void delete_save(std::string_view name) {
    const std::string full = under(the_roots.saves, name);
    if (!full.empty()) writer.add({full, {}});
}

void finish_saves() {
    writer.finish();
    writer.try_again();
    writer.finish();
}

void log_line(std::string_view name, std::string_view line, std::size_t most_bytes) {
    const std::string full = under(the_roots.saves, name);
    if (full.empty() || claim::refusal()) return;
    std::error_code none;
    fs::create_directories(fs::path(full).parent_path(), none);
    const auto size = fs::file_size(full, none);
    if (!none && size > most_bytes) fs::rename(full, full + ".previous", none);
    if (std::FILE* file = std::fopen(full.c_str(), "ab")) {
        std::fwrite(line.data(), 1, line.size(), file);
        std::fputc('\n', file);
        std::fclose(file);
    }
}
}
