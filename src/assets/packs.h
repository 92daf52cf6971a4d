// Content packs: what is not shipped with the game and comes later, one archive at a time.
#pragma once

#include <memory>
#include <string>
#include <string_view>

enum class PackState { running, complete, failed, cancelled };
struct PackProgress {
    PackState state = PackState::cancelled;
    double downloaded_size = 0, total_size = 0; // bytes; the total is 0 until it is known
};

/// Where packs come from. A pack is named by the folder that it fills, "games/lama" or "langs/de".
class PackService {
  public:
    virtual ~PackService() = default;

    /// Whether all of the pack is there.
    virtual bool check(std::string_view pack) const = 0;
    /// Fetches a pack, in place of the one that is being fetched, and gives the request its number. One that is there
    /// already is complete at once.
    virtual int download(std::string_view pack) = 0;
    /// Of the latest request; every older one was cancelled.
    virtual PackProgress progress(int request) const = 0;
    /// What has arrived is kept for the next time.
    virtual void cancel(int request) = 0;
};
PackService& remote_assets();
/// For tests; null brings the real one back.
void set_remote_assets(std::unique_ptr<PackService>);

/// The first file that `content` lacks of those that the game is shipped with, or has in another size. Empty when it is
/// whole.
std::string missing_content(const std::string& content);

/// The folder with the archives; it may be one that comes and goes, on another machine or a stick.
void set_pack_source(std::string folder);
/// From now on a thread of its own does the work, so that no frame waits for a slow disk, and the device counts as
/// online while the folder can be reached. Otherwise each step of the game does a piece, and every run is the same.
void fetch_packs_aside(bool on = true);
