// Content packs: everything that is not shipped with the game but fetched later, one archive at a time.
#pragma once

#include <memory>
#include <span>
#include <string>
#include <string_view>

enum class PackState { running, complete, failed, cancelled };
struct PackProgress {
    PackState state = PackState::cancelled;
    double downloaded_size = 0, total_size = 0; // bytes; the total is 0 until it is known
    bool no_room = false;                       // it failed because the disk is full
    bool cannot_write = false;                  // it failed because the folder for packs takes nothing
};

/// Where packs come from. A pack is named by the folder that it fills, "games/lama" or "langs/de".
class PackService {
  public:
    virtual ~PackService() = default;

    /// Whether the pack is completely there.
    virtual bool check(std::string_view pack) const = 0;
    /// Fetches a pack instead of the one that is being fetched, and returns the number of the request. A pack that is
    /// already there is complete at once.
    virtual int download(std::string_view pack) = 0;
    /// The progress of the latest request; all older ones were cancelled.
    virtual PackProgress progress(int request) const = 0;
    /// Stops the request. What has arrived is kept for next time.
    virtual void cancel(int request) = 0;
    /// How many bytes have to be freed before all of these fit on the disk; 0 when they do.
    virtual double lacking(std::span<const std::string_view> /*packs*/) const { return 0; }
};
PackService& remote_assets();
/// For tests; null brings the real one back.
void set_remote_assets(std::unique_ptr<PackService>);

/// The first of the files shipped with the game that `content` lacks or has in another size. Empty when nothing is
/// missing.
std::string missing_content(const std::string& content);

/// Sets the folder with the archives; it may come and go, on another machine or a memory stick.
void set_pack_source(std::string folder);
/// From now on a separate thread does the work, so that no frame waits for a slow disk, and the device counts as online
/// while the folder can be reached. Without this, each step of the game does a piece, and every run is the same.
void fetch_packs_aside(bool on = true);
