// The opening cartoon of an earlier game: seven layers play at the same time, and the pictures behind them change.
#include "assets/loaders.h"
#include "core/buttons.h"
#include "core/events.h"
#include "core/navigation.h"
#include "core/sounds.h"
#include "engine/graphics/draw.h"
#include "older/older_room.h"

namespace {
// Plays the layers side by side against one frame counter and then moves on to the main menu. The
// main object creates the layers and advances the counter, and each layer reads it while drawing
// to learn whether its background is due. Shortly before the end the counter and the skeletons
// stop, and the room changes once the voice is silent and a short wait is over. The back key and
// the skip button lead to the same place earlier.
constexpr int first_of_menu = 436, length = 600, still = 14;

struct Background {
    std::string_view picture, bone;
    int from, to; // frames
};
// Both ends of a range count, and each range starts one frame after the last. The rows must keep
// the order of the enum below, whose values index them.
constexpr Background arr[] = {
    {"sprites/bg/spr_intro_bg_tesk.png", "bg_0", 0, 150},
    {"sprites/bg/rm_bee_game1.png", "bg_1", 151, 244},
    {"sprites/bg/spr_intro_bg_vol.png", "bg_2", 245, 340},
    {"sprites/bg/cow_intro_bg.png", "bg_3", 341, 435},
    {"sprites/animation/menu_intro/menu_bg_0.png", "bg_4", first_of_menu, 599},
};
enum { of_farm, of_hive, of_ox, of_cow, of_menu, none = -1 };
// The position in this list also sets the depth: row n is created at depth -n.
constexpr std::pair<std::string_view, int> sprs[] = {{"tesk", none},  {"hive", of_hive}, {"bee", none},
                                                     {"vol", of_ox},  {"cow", of_cow},   {"menu", of_menu},
                                                     {"bushes", none}};

void go_to_menu() { room_goto_ext(main_menu()); }

struct obj_intro : Object<obj_intro> {
    int indx = 0;
    bool pause = false;
    int ww = still;

    void create() override;
    void step() override;
    void key(input::Key key) override {
        if (key == input::Key::back) go_to_menu();
    }
    void draw() const override {}
};

/// One layer with the picture behind it.
struct obj_intro_item : Object<obj_intro_item> {
    int d = none;

    void show(std::string_view name, int background);
    void draw() const override;

  private:
    void draw_at_bone(const Picture&, std::string_view bone, double lower = 0) const;
    Picture background_, env_[2];
};

/// For children who have seen it before.
struct obj_intro_skip : Object<obj_intro_skip, obj_btn> {
    void create() override {
        set_picture(load_sprite("ui/spr_next.png"));
        hit_box = picture().box().grown(35);
    }
    void act() override { go_to_menu(); }
};

const GameRoom rm_intro{"rm_intro", older_facts(RoomMusic::own), [] {
                            setup_view();
                            create<obj_intro>(room_middle.x, room_middle.y);
                        }};

void obj_intro::create() {
    for (int n = 0; n < int(std::size(sprs)); ++n)
        ::create<obj_intro_item>(x, y, -n).show(sprs[n].first, sprs[n].second);
    if (global::start != 1) ::create<obj_intro_skip>(view_box().right - 55, view_box().bottom - 55, depth - 10);
}

void obj_intro::step() {
    if (pause) {
        // The wait runs down only while nobody speaks. ww goes from 14 to 0, so the fifteenth
        // silent step leaves.
        if (!global::sm->is_speaking() && ww-- == 0) go_to_menu();
        return;
    }
    // The counter is raised after this test, so the voice starts in the second step.
    if (indx == 1) global::sm->play_file("sprites/animation/menu_intro/voice/tesk_intro", {.voice = true});
    // True when the counter reaches 600 - 1 - 14 = 585. It then stays there, within the range of
    // the menu background, which therefore remains visible.
    pause = ++indx == length - 1 - still;
    if (pause)
        for (auto& layer : all<obj_intro_item>()) layer.skeleton().speed = 0;
}

void obj_intro_item::show(std::string_view name, int background) {
    constexpr std::string_view folder = "sprites/animation/menu_intro/";
    const auto load = [&](std::string_view file) { return load_sprite(std::string(folder).append(file)); };
    set_picture(load(std::string(name) + ".json"));
    d = background;
    // none is -1 and must not be used as an index.
    if (d != none) background_ = load_sprite(arr[d].picture);
    if (d == of_menu) env_[0] = load("menu_bg_1.png"), env_[1] = load("menu_bg_2.png");
    if (d == of_cow) move_to({557, 437});
    // This background becomes part of the skeleton instead of being drawn separately, so the
    // frames in its row have no effect on it.
    if (name == "tesk") skeleton().set_attachment(arr[of_farm].bone, load_sprite(arr[of_farm].picture));
}

// Draws nothing if the skeleton lacks the bone. `lower` moves the picture down and isn't scaled
// with the bone.
void obj_intro_item::draw_at_bone(const Picture& picture, std::string_view bone, double lower) const {
    const auto there = skeleton().bone(bone, placement());
    if (there) draw_picture(picture, 0, {there->x, there->y + lower, there->xscale, there->yscale});
}

void obj_intro_item::draw() const {
    const int now = first<obj_intro>()->indx;
    // The test for none comes first because it protects the lookups in arr.
    if (d != none && now >= arr[d].from && now <= arr[d].to) {
        if (d == of_cow)
            draw_picture(background_, 0, {508, 294});
        else if (d == of_menu)
            draw_picture(background_, 0, {room_middle.x, room_middle.y, 12, 7});
        else
            draw_at_bone(background_, arr[d].bone);
        // Only the menu layer loads these two. They go over the background but under the layer
        // itself.
        draw_at_bone(env_[0], "osnova_1", 8);
        draw_at_bone(env_[1], "osnova_2", 8);
    }
    draw_self();
}
}
