// A month of a child's days. The program may end at any moment, even between two writes that belong together, and still
// every card that was ever given belongs to the child or waits in the deck.
#include "core/records.h"
#include "core/view.h"
#include "daily_rewards/cards/card.h"
#include "daily_rewards/cards/present.h"
#include "daily_rewards/model/gift_records.h"
#include "engine/system/files.h"
#include "menus/menu_ground.h"

#include <gtest/gtest.h>

#include <filesystem>
#include <fstream>
#include <sstream>

namespace {
namespace fs = std::filesystem;
using Parts = std::set<std::string>;
std::string name_of(const daily_rewards_reward& part) { return part.group_id + " " + std::to_string(part.value); }

/// The contents of the disk; it can forget the latest writes.
class Disk {
  public:
    Disk() {
        fs::remove_all(folder);
        fs::create_directories(folder);
    }
    ~Disk() { fs::remove_all(folder); }

    /// The files that the last step has written, in order.
    std::vector<fs::path> written() {
        files::finish_saves();
        std::vector<fs::path> all;
        for (const auto& entry : fs::recursive_directory_iterator(folder)) {
            if (!entry.is_regular_file() || entry.path().extension() == ".previous") continue;
            const auto known = seen_.find(entry.path());
            if (known == seen_.end() || known->second.when != entry.last_write_time()) all.push_back(entry.path());
        }
        std::ranges::sort(all, {}, [](const fs::path& one) { return fs::last_write_time(one); });
        return all;
    }
    void remember(const std::vector<fs::path>& files) {
        for (const fs::path& file : files) {
            std::ostringstream text;
            text << std::ifstream(file).rdbuf();
            seen_[file] = {fs::last_write_time(file), text.str()};
        }
    }
    void forget(const fs::path& file) {
        if (const auto known = seen_.find(file); known != seen_.end())
            std::ofstream(file, std::ios::trunc) << known->second.text;
        else
            fs::remove(file);
    }

    // In memory if possible, because each write waits for its disk.
    const std::string folder = (fs::exists("/dev/shm") ? fs::path("/dev/shm") : fs::temp_directory_path()) /
                               ("tollivane-month-" + std::to_string(::getpid()));

  private:
    struct Seen {
        fs::file_time_type when;
        std::string text;
    };
    std::map<fs::path, Seen> seen_;
};

Parts owned() {
    Parts all;
    for (const auto& group : reward_groups())
        for (const auto& part : group.parts)
            if (part.taked) all.insert(name_of(part));
    return all;
}
Parts waiting() {
    Parts all;
    for (const auto day : {RewardDay::free_deck, RewardDay::premium_deck})
        for (const auto& part : daily_rewards_get_rewards_(day))
            EXPECT_TRUE(all.insert(name_of(part)).second) << "twice";
    return all;
}

class Child {
  public:
    /// Runs from a start to an end that comes after this many steps in which something was written.
    void play(double day, int writes) {
        MenuGround game({.seed = seed_++, .saves = disk_.folder});
        device::set_now(day);
        check_what_is_there();
        game.go_to("rm_main_menu");
        disk_.remember(disk_.written());
        for (int step = 0; step < 3000 && writes > 0; ++step) {
            const Parts before = on_table();
            if (step % 12 == 0) act(game);
            game.steps();
            const auto files = disk_.written();
            if (!files.empty() && --writes == 0) {
                for (int kept = random_int(0, double(files.size())); kept < int(files.size()); ++kept)
                    disk_.forget(files[kept]);
                for (const auto& part : on_table())
                    if (!before.contains(part)) perhaps_.insert(part);
            } else {
                disk_.remember(files);
                given_.merge(on_table());
            }
        }
    }
    /// Nothing may be missing, doubled or new.
    void check_what_is_there() {
        const Parts mine = owned(), later = waiting();
        Parts all = mine;
        for (const auto& part : later) EXPECT_TRUE(all.insert(part).second) << part << " is there twice";
        if (given_.empty()) given_ = mine; // what everybody starts out with
        for (const auto& part : given_) EXPECT_TRUE(all.contains(part)) << part << " was lost";
        for (const auto& part : all) EXPECT_TRUE(given_.contains(part) || perhaps_.contains(part)) << part << " is new";
        given_ = all;
        perhaps_.clear();
        cards_owned = int(mine.size()), cards_waiting = int(later.size());
    }

    void damage(std::string_view file) {
        const fs::path path = fs::path(disk_.folder) / file;
        ASSERT_TRUE(fs::exists(path));
        fs::resize_file(path, fs::file_size(path) / 2);
    }

    int cards_owned = 0, cards_waiting = 0;

  private:
    static Parts on_table() {
        Parts all;
        for (const auto& card : ::all<Card>()) all.insert(name_of(card.reward_data));
        return all;
    }
    static void act(Headless& game) {
        const auto* hand = exists<obj_card_table>() ? first<obj_all_help>() : nullptr;
        if (hand && one_in(3)) {
            if (const Hint hint = hand->due_hint()) game.tap(hint.from.now());
            return;
        }
        if (is_panel_open()) {
            if (one_in(40)) game.tap({global::view_width - 70, 70});
            return;
        }
        if (global::gift_button_time_struct.get_progress() >= 1) return void(open_present(PresentFrom::gift));
        if (deck_count() > 0 && one_in(4)) return void(open_present(PresentFrom::deck));
        if (!global::pig_gift_button_time_struct.data.taked_today && current_room()->name == "rm_main_menu")
            return void(room_goto_ext(*find_room("rm_dr_run_gift")));
        if (first<obj_all_help>())
            if (const Hint hint = first<obj_all_help>()->due_hint()) game.tap(hint.from.now());
    }

    Disk disk_;
    std::uint64_t seed_ = 1;
    Parts given_, perhaps_;
};

TEST(Month, GivesNothingTwiceAndLosesNothing) {
    Child child;
    const double first_day = device::days({2024, 6, 3, 10, 0, 0});
    for (int day = 0; day < 30; ++day)
        for (const double hour : {0.0, 7.0}) child.play(first_day + day + hour / 24, 1 + (day * 7 + int(hour)) % 23);
    child.play(first_day + 30, 0);
    EXPECT_GT(child.cards_owned, 150);
    RecordProperty("owned", child.cards_owned), RecordProperty("waiting", child.cards_waiting);
}
}
