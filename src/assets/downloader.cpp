// The table of packs, and fetching them in its order.
#include "assets/downloader.h"

#include "assets/packs.h"
#include "core/animals.h"
#include "core/at_start.h"
#include "core/languages.h"
#include "core/rooms.h"
#include "core/service.h"
#include "engine/system/log.h"

#include <algorithm>

namespace {
constexpr int steps_between_checks = 256;
const Service<obj_downloader> downloads;

constexpr bool shipped = true;
constexpr ContentPack rows[] = {
#include "assets/pack_list.inc"
};

std::vector<ContentPack>& table() {
    static std::vector<ContentPack> packs;
    if (packs.empty()) {
        packs.assign(std::begin(rows), std::end(rows));
        for (ContentPack& pack : packs) pack.present |= remote_assets().check(pack.path);
    }
    return packs;
}

const AtStart asked_by_the_core{[] {
    animal_hooks.pack_present = [](const Animal& animal) { return is_pack_ready_for(animal.id_game); };
    language_pack_present = [](std::string_view code) { return remote_assets().check("langs/" + std::string(code)); };
}};
}

std::span<const ContentPack> global::for_load() { return table(); }

bool is_pack_ready(std::string_view path) {
    const auto row = std::ranges::find(table(), path, &ContentPack::path);
    return row != table().end() && row->present;
}
bool is_pack_ready_for(int animal) {
    const auto row = std::ranges::find(table(), animal, &ContentPack::animal);
    return row == table().end() || row->present;
}

double room_lacking() {
    std::vector<std::string_view> missing;
    for (const ContentPack& pack : table())
        if (!pack.present) missing.push_back(pack.path);
    const bool is_full = std::ranges::any_of(table(), [](const ContentPack& pack) { return pack.no_room; });
    return is_full ? remote_assets().lacking(missing) : 0;
}

bool cannot_write_packs() { return std::ranges::any_of(table(), &ContentPack::cannot_write); }

void obj_downloader::create() {
    persistent = true;
    table().clear(); // a new launch checks again
    be_idle();
}

bool obj_downloader::have_not_completed_downloads() const {
    return !std::ranges::all_of(table(), &ContentPack::present);
}

void obj_downloader::step() {
    if (resources_loading()) follow_download();
    if (!have_not_completed_downloads()) return;
    download_timer_ = (download_timer_ + 1) % steps_between_checks;
    if (download_timer_ == 0) check_to_start_download();
}

void obj_downloader::check_to_start_download() {
    if (room_facts().no_downloads) {
        if (!resources_loading()) return;
        remote_assets().cancel(request_);
        is_begin_download_animal = false;
        be_idle();
    } else if (!device::facts().online) {
        remote_assets().cancel(std::exchange(request_, 0));
    } else if (!resources_loading()) {
        start_next();
    }
}

void obj_downloader::start_next() {
    const int count = int(table().size());
    for (int i = 0; i < count; ++i) {
        const int row = (row_ + i) % count;
        const ContentPack& pack = table()[row];
        if (pack.present) continue;
        row_ = row;
        global::resources_name = pack.path;
        log_book::note("Start download data: " + std::string(pack.path));
        pr_cur = pr_max = 0;
        request_ = remote_assets().download(pack.path);
        is_begin_download_animal |= pack.animal != 0;
        return;
    }
}

void obj_downloader::follow_download() {
    const PackProgress progress = remote_assets().progress(request_);
    pr_cur = progress.downloaded_size;
    pr_max = progress.total_size;
    if (progress.state == PackState::running) return;

    ContentPack& pack = table()[row_];
    be_idle();
    if (progress.state == PackState::cancelled) {
        is_begin_download_animal = false;
        return;
    }
    pack.no_room = progress.no_room;
    pack.cannot_write = progress.cannot_write;
    row_ = (row_ + 1) % int(table().size()); // also past one that failed: its turn comes round again
    if (progress.state == PackState::failed) return;
    pack.present = true;
    for (ContentPack& other : table()) other.cannot_write = false;
    for (const auto& tell : when_pack_arrives) tell(pack);
    start_next();
}

void obj_downloader::be_idle() {
    request_ = 0;
    global::resources_name = {};
}
