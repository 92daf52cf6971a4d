// Looks at rooms without a window and saves what a player would see, on the second day unless told otherwise. Fails
// when the log has a fault.
#include "by_hand.h"
#include "game_ground.h"
#include "offers.h"
#include "player.h"
#include "sheet.h"
#include "touch_map.h"

#include "core/animals.h"
#include "core/languages.h"
#include "core/records.h"
#include "daily_rewards/wheel/fish.h"
#include "engine/graphics/graphics.h"
#include "engine/world/world.h"

#include <charconv>
#include <cstdio>
#include <filesystem>
#include <stdexcept>
#include <vector>

namespace {
constexpr auto usage = R"(look ROOM [STEPS] [PICTURE.png]    opens a room, runs it and saves what shows
look ROOM [STEPS] --every N        a strip from that step on, a picture every N steps
look --play ROOM ...               either of them, while somebody does what the hand shows
look --win ROOM [PICTURE.png]      wins it by following the hand and saves a strip of pictures
look --all [PICTURE.png]           one sheet with every room
look --by-hand "tap 300 200, drag 300 200 700 400, wait 90" ROOM [STEPS]
                                   does that, at points of the picture; a strip, the sounds, and how it looks at last
look --touches ROOM [STEPS]        where a touch is answered then: green seen and heard, yellow seen, blue heard, red not

--seed N   --language en   --build usual|android|makers   --size 1280x720
--painting     how often each pixel is painted, in 32nds of white: twice is enough for a weak tablet
--new          on a child's first day; left out: on the second, with gift, stars and hidden fish
--offers       with a store, a film and other games to promote, of which this build has none; --badge: at the edge
--animal cow   whose film, dance or skins it is in the rooms that all animals share
)";

struct Wish {
    enum { one, win, all } what = one;
    std::string room, picture, script, animal = "cow";
    int steps = 120;
    int every = 0; // steps between the pictures of a strip
    bool plays = false, touches = false;
    bool painting = false;
    bool first_day = false;
    bool offers = false, badge = false;
    Headless::How how{.pictures = true, .content = HOME_FOLDER "/content", .packs = HOME_FOLDER "/build/packs"};
};

int number(std::string_view word) {
    int n = 0;
    const auto [end, error] = std::from_chars(word.data(), word.data() + word.size(), n);
    if (error != std::errc() || end != word.data() + word.size() || n < 0)
        throw std::invalid_argument(std::string(word) + " is not a number");
    return n;
}

BuildRules build_named(std::string_view name) {
    if (name == "usual") return usual_build;
    if (name == "android") return android_build;
    if (name == "makers") return makers_build;
    throw std::invalid_argument("there is no build " + std::string(name));
}

Wish read_words(const std::vector<std::string_view>& words) {
    Wish wish;
    for (std::size_t i = 0; i < words.size(); ++i) {
        const std::string_view word = words[i];
        const auto value = [&] {
            if (++i == words.size()) throw std::invalid_argument(std::string(word) + " needs a value");
            return words[i];
        };
        if (word == "--all") {
            wish.what = Wish::all;
        } else if (word == "--win") {
            wish.what = Wish::win;
        } else if (word == "--play") {
            wish.plays = true;
        } else if (word == "--touches") {
            wish.touches = true;
        } else if (word == "--by-hand") {
            wish.script = value();
        } else if (word == "--painting") {
            wish.painting = true;
        } else if (word == "--new") {
            wish.first_day = true;
        } else if (word == "--offers" || word == "--badge") {
            wish.offers = true;
            wish.badge = word == "--badge";
        } else if (word == "--seed") {
            wish.how.seed = number(value());
        } else if (word == "--every") {
            wish.every = number(value());
        } else if (word == "--animal") {
            wish.animal = value();
            if (!get_stc_by_animal_name(wish.animal)) throw std::invalid_argument("there is no animal " + wish.animal);
        } else if (word == "--language") {
            wish.how.language = value();
        } else if (word == "--build") {
            wish.how.build = build_named(value());
        } else if (word == "--size") {
            const std::string_view size = value();
            const std::size_t cross = std::min(size.find('x'), size.size() - 1);
            wish.how.width = number(size.substr(0, cross));
            wish.how.height = number(size.substr(cross + 1));
        } else if (word.starts_with("-")) {
            throw std::invalid_argument("unknown option " + std::string(word));
        } else if (word.ends_with(".png")) {
            wish.picture = word;
        } else if (wish.room.empty() && wish.what != Wish::all) {
            wish.room = word;
        } else {
            wish.steps = number(word);
        }
    }
    if (wish.room.empty() && wish.what != Wish::all) throw std::invalid_argument("");
    if (wish.picture.empty()) {
        const std::string folder = HOME_FOLDER "/build/look/";
        std::filesystem::create_directories(folder);
        wish.picture = folder + (wish.room.empty() ? "all" : wish.room) + ".png";
    }
    return wish;
}

void enter(Headless& player, const Wish& wish, std::string_view room, int steps) {
    set_current_animal(get_stc_by_animal_name(wish.animal));
    player.go_to(room);
    player.steps(steps);
}

void look_at_room(Headless& player, const Wish& wish) {
    Sheet sheet;
    ByHand by_hand(player, sheet, wish.how.width, wish.how.height); // it also hears how the room begins
    enter(player, wish, wish.room, 0);
    Copycat copycat(player);
    const auto go_on = [&](int steps) {
        for (int n = 0; n < steps; ++n) {
            if (wish.plays)
                copycat.step();
            else
                player.steps();
            player.draw(); // panels keep what the screen showed
        }
    };
    go_on(wish.steps);
    if (wish.touches) return save_touch_map(player, wish.picture);
    if (!wish.script.empty()) {
        by_hand.show("before");
        by_hand.act(wish.script);
        sheet.save(std::filesystem::path(wish.picture).replace_extension("strip.png"));
        return player.save_picture(wish.picture);
    }
    if (wish.every == 0) return player.save_picture(wish.picture);
    for (int step = wish.steps; sheet.size() < 24; step += wish.every) {
        sheet.add(player, std::to_string(step));
        go_on(wish.every);
    }
    sheet.save(wish.picture);
}

void look_at_all(Headless& player, const Wish& wish) {
    if (all_rooms().empty()) throw std::runtime_error("There are no rooms.");
    Sheet sheet;
    for (const Room* room : all_rooms()) {
        enter(player, wish, room->name, wish.steps);
        sheet.add(player, std::string(room->name));
    }
    sheet.save(wish.picture);
}

void win(Headless& game, const Wish& wish) {
    enter(game, wish, wish.room, 60);
    Sheet sheet;
    int tries = 0;
    const auto watch = [&](std::string caption) {
        if (sheet.size() < 23) sheet.add(game, std::move(caption));
    };
    watch("start");
    const auto look_at_hint = [&](const Hint& hint) {
        game.steps(12); // until the hand has come up
        watch("hint " + std::to_string(++tries));
        return hint;
    };
    // The show keeps what the screen showed last.
    const bool won = Player(game, {.means = look_at_hint}).win(10 * 60 * 60, [&] { game.draw(); });
    game.steps(150);
    sheet.add(game, won ? "won" : "not won");
    sheet.save(wish.picture);
    if (!won) throw std::runtime_error("Following the hand did not win " + wish.room);
}

void go_on_to_the_second_day(GameGround& player) {
    player.begin();
    global::stars_struct.add_stars();
    for (int n = 0; n < 3; ++n) take_cookie();
    device::set_now(device::now() + 1); // and the next one hides
}

int run(const Wish& wish) {
    if (wish.touches) touch_map_possible();
    GameGround player(wish.how);
    if (!wish.first_day) go_on_to_the_second_day(player);
    global::locale = wish.how.language;
    graphics::show_painting(wish.painting);
    std::optional<Offers> offers;
    if (wish.offers) {
        global::screen_switch_end = true;
        offers.emplace().badge = wish.badge;
        offers->begin();
    }
    if (wish.what == Wish::one) look_at_room(player, wish);
    if (wish.what == Wish::all) look_at_all(player, wish);
    if (wish.what == Wish::win) win(player, wish);
    std::printf("%s\n", wish.picture.c_str());
    return player.faults() ? 1 : 0;
}
}

int main(int count, char** words) try {
    return run(read_words({words + 1, words + count}));
} catch (const std::invalid_argument& wrong) {
    std::fprintf(stderr, "%s\n%s", wrong.what(), usage);
    return 2;
} catch (const std::exception& failure) {
    std::fprintf(stderr, "%s\n", failure.what());
    return 1;
}
