// If the game is killed at any moment, either the whole pack is there or none of it, and no fetched part is lost.
#include "assets/pack_job.h"

#include <algorithm>
#include <cerrno>
#include <fcntl.h>
#include <filesystem>
#include <fstream>
#include <stdexcept>
#include <unistd.h>

namespace fs = std::filesystem;

namespace {
constexpr std::uint64_t piece = 1 << 18; // bytes

std::string flat(std::string name) {
    std::ranges::replace(name, '/', '.');
    return name;
}

/// The bytes of a file from `from` on, one piece at most.
std::string read_piece(const std::string& path, std::uint64_t from) {
    // Opened again for each piece: that notices when the folder goes away, and uses it when it comes back.
    std::ifstream in(path, std::ios::binary);
    std::string bytes(piece, '\0');
    in.seekg(std::streamoff(from));
    in.read(bytes.data(), std::streamsize(bytes.size()));
    bytes.resize(std::size_t(in.gcount()));
    return bytes;
}

/// Whether the end of the fetched part is the same in the archive; otherwise it came from an older one.
bool continues(const std::string& partial, std::uint64_t length, const std::string& archive) {
    const std::uint64_t from = length - std::min(length, piece);
    return read_piece(archive, from).starts_with(read_piece(partial, from));
}

struct NoRoom : std::runtime_error {
    NoRoom() : runtime_error("there is no room on the disk") {}
};

void write_all_to_disk(const std::string& folder) {
    const int there = ::open(folder.c_str(), O_RDONLY | O_DIRECTORY | O_CLOEXEC);
    if (there < 0) return;
    ::syncfs(there);
    ::close(there);
}

bool is_one_of(const std::error_code& reason, std::initializer_list<int> numbers) {
    return std::ranges::find(numbers, reason.value()) != numbers.end();
}
}

std::optional<std::uint64_t> room_for(const std::string& folder) {
    for (fs::path place = folder; !place.empty(); place = place.parent_path()) {
        std::error_code reason;
        const fs::space_info disk = fs::space(place, reason);
        if (!reason) return disk.available;
        if (reason != std::errc::no_such_file_or_directory || !place.has_relative_path()) break;
    }
    return {};
}

PackJob::PackJob(PackOrder order)
    : order_(std::move(order)), archive_(order_.source + "/" + order_.pack + ".zip"),
      partial_(order_.packs + "/.fetched/" + flat(order_.pack) + ".zip"),
      draft_(order_.packs + "/.fetched/" + flat(order_.pack)) {}

bool PackJob::work() {
    if (state != PackState::running) return false;
    try {
        (this->*next_)();
    } catch (const NoRoom& error) {
        no_room = true;
        give_up(error);
    } catch (const std::system_error& error) {
        no_room = hidden_limit = is_one_of(error.code(), {ENOSPC, EDQUOT});
        // Once it is being unpacked, other reasons may lie in the archive's names.
        cannot_write = !no_room && (next_ == &PackJob::fetch_piece || is_one_of(error.code(), {EACCES, EPERM, EROFS}));
        give_up(error);
    } catch (const std::runtime_error& error) { give_up(error); }
    return state == PackState::running;
}

void PackJob::fetch_piece() {
    if (order_.refusal) throw std::system_error(order_.refusal);
    if (order_.packs.empty()) throw std::runtime_error("there is no place for packs");
    std::error_code missing;
    const std::uint64_t whole = fs::file_size(archive_, missing);
    if (missing) throw std::runtime_error("its archive cannot be reached");
    if (size == 0) {
        const std::uint64_t here = fs::exists(partial_) ? fs::file_size(partial_) : 0;
        if (here <= whole && continues(partial_, here, archive_))
            fetched = here;
        else
            fs::remove(partial_);
    } else if (size != whole) {
        throw std::runtime_error("its archive changed on the way");
    }
    size = whole;
    expect_room(whole - fetched + whole); // the archive, and about as much unpacked

    if (fetched < whole) {
        const std::string bytes = read_piece(archive_, fetched);
        if (bytes.empty()) throw std::runtime_error("it could not be read");
        fs::create_directories(order_.packs + "/.fetched");
        std::ofstream out(partial_, std::ios::binary | std::ios::app);
        out.write(bytes.data(), std::streamsize(bytes.size()));
        if (!out.flush()) throw std::system_error(errno, std::generic_category(), partial_);
        fetched += bytes.size();
    }
    if (fetched == whole) next_ = &PackJob::open_archive;
}

void PackJob::open_archive() {
    fs::remove_all(draft_); // left by a try that was killed
    opened_ = std::make_unique<PackArchive>(partial_, order_.others);
    expect_room(opened_->bytes());
    next_ = &PackJob::unpack_next;
}

void PackJob::unpack_next() {
    expect_room(0); // other programs write, too
    opened_->unpack(unpacked_++, draft_);
    if (unpacked_ == opened_->names().size()) next_ = &PackJob::move_into_place;
}

void PackJob::move_into_place() {
    std::string version;
    std::getline(std::ifstream(draft_ + "/" + std::string(pack_marker)), version);
    if (!order_.version.empty() && version != order_.version) throw std::runtime_error("it is for another version");

    std::ofstream marker(draft_ + "/" + std::string(pack_marker), std::ios::trunc);
    marker << version << '\n';
    for (const std::string& name : opened_->names())
        if (name != pack_marker) marker << fs::file_size(draft_ + "/" + name) << ' ' << name << '\n';
    marker.close();
    if (!marker) throw std::system_error(errno, std::generic_category(), draft_);

    // File by file, since a folder may hold another pack. The marker goes last.
    const fs::path home = order_.packs + "/" + order_.pack;
    fs::remove(home / pack_marker);
    write_all_to_disk(order_.packs);
    for (const std::string& name : opened_->names()) {
        fs::create_directories((home / name).parent_path());
        fs::rename(draft_ + "/" + name, home / name);
    }
    clean_up();
    state = PackState::complete;
}

void PackJob::expect_room(std::uint64_t bytes) const {
    const auto free = room_for(order_.packs);
    if (free && (*free < order_.reserve || *free - order_.reserve < bytes)) throw NoRoom();
}

void PackJob::give_up(const std::exception& error) {
    fault = error.what();
    if (!order_.refusal) clean_up();
    state = PackState::failed;
}

/// Nothing stays of a refused pack; an interrupted one goes on next time.
void PackJob::clean_up() {
    std::error_code none;
    fs::remove_all(draft_, none);
    if (next_ != &PackJob::fetch_piece) fs::remove(partial_, none);
    if (no_room) fs::remove_all(order_.packs + "/.fetched", none); // also what others left unfinished
    opened_.reset();
}
