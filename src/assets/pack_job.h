// One pack being fetched: copied in pieces, checked, unpacked in a draft folder, then moved into place.
#pragma once

#include "assets/pack_archive.h"
#include "assets/packs.h"

#include <atomic>
#include <cstdint>
#include <exception>
#include <optional>
#include <system_error>

/// Bytes that packs leave free on the disk, for the child's saves: room for a whole colouring book, twice.
inline constexpr std::uint64_t disk_reserve = 25'000'000;

/// The bytes that are free on the disk where this folder is, or would be once it is made. Nothing if nobody can tell.
std::optional<std::uint64_t> room_for(const std::string& folder);

struct PackOrder {
    std::string pack, version;       // an empty version: any
    std::string source;              // the folder with the archives
    std::string packs;               // where packs are unpacked to
    std::vector<std::string> others; // folders in this pack that belong to other packs
    std::uint64_t reserve = disk_reserve;
    std::error_code refusal = {}; // why nothing may be written there
};

/// Works on any thread, one piece at a time; other threads may read the numbers.
class PackJob {
  public:
    explicit PackJob(PackOrder);

    /// Works for some milliseconds. False when it is finished or has failed.
    bool work();

    std::atomic<PackState> state = PackState::running;
    std::atomic<std::uint64_t> fetched = 0, size = 0; // bytes
    std::atomic<bool> no_room = false;                // it failed because the disk is full
    std::atomic<bool> hidden_limit = false;           // full, though it has bytes left: too many files, or a quota
    std::atomic<bool> cannot_write = false;           // it failed because the folder for packs takes nothing
    std::string fault;                                // read it after a failure

  private:
    void fetch_piece();
    void open_archive();
    void unpack_next();
    void move_into_place();
    /// Throws if this many more bytes would leave less than the reserve.
    void expect_room(std::uint64_t bytes) const;
    void give_up(const std::exception&);
    void clean_up();

    const PackOrder order_;
    const std::string archive_; // where it is fetched from
    const std::string partial_, draft_;
    void (PackJob::*next_)() = &PackJob::fetch_piece;
    std::unique_ptr<PackArchive> opened_;
    std::size_t unpacked_ = 0;
};
