// One pack on its way: fetched in pieces, checked, unpacked beside, moved into place.
#pragma once

#include "assets/pack_archive.h"
#include "assets/packs.h"

#include <atomic>
#include <cstdint>

struct PackOrder {
    std::string pack, version;           // an empty version: any
    std::string source;                  // the folder with the archives
    std::string packs;                   // where packs are unpacked to
    std::vector<std::string> others;     // folders in this pack that belong to other packs
    std::uint64_t reserve = 200'000'000; // bytes that stay free on the disk, for the child's saves
};

/// Works on any thread, one piece at a time; the numbers may be read from another.
class PackJob {
  public:
    explicit PackJob(PackOrder);

    /// Some milliseconds of work. False when all is done or nothing more can be.
    bool work();

    std::atomic<PackState> state = PackState::running;
    std::atomic<std::uint64_t> fetched = 0, size = 0; // bytes
    std::string fault;                                // to be read when it has failed

  private:
    void fetch_piece();
    void open_archive();
    void unpack_next();
    void move_into_place();
    /// Throws when these bytes would reach into the reserve.
    void expect_room(std::uint64_t bytes) const;
    void clean_up();

    const PackOrder order_;
    const std::string archive_; // where it is fetched from
    const std::string partial_, draft_;
    void (PackJob::*next_)() = &PackJob::fetch_piece;
    std::unique_ptr<PackArchive> opened_;
    std::size_t unpacked_ = 0;
};
