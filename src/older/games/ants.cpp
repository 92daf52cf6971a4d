// Food for the ants. It can only be poured where its outline pulses on the sand.
#include "assets/game_folder.h"
#include "framework/curves.h"
#include "framework/drag.h"
#include "framework/props.h"
#include "minigames/location4/ant/colony.h"
#include "older/games/older_game.h"

namespace {
// Four outlines are laid out at random on the sand, and a bag can be dragged to them. released()
// looks for the outline nearest to the mouth of the bag and, if it is close enough, flies there,
// swaps the outline for a heap of food, counts a success and plays the pouring before the bag goes
// back. fresh_start() sets out ants and outlines, and idle_hint() shows the drag.
constexpr GameFolder folder{"games/tesk_4/ant/mini2/", "games/tesk_4/ant/mini2/snd_ants_game2_"};
constexpr int heaps = 4;
constexpr Point mouth{-85, -75}; // of the bag

struct obj_ant_mini2_food_siluet : Object<obj_ant_mini2_food_siluet> {
    void create() override {
        set_picture(folder.picture("food_siluet"));
        pulse_.add_element({{0, 10, 20}, {1, 0.35, 1}});
        pulse_.start_play();
    }
    void step() override {
        // The pulse runs through its 20 frames once, so it is started again whenever it has ended.
        if (!pulse_.is_playing()) pulse_.start_play();
        pulse_.play();
        alpha = pulse_.value(0);
    }

  private:
    seq_struct pulse_{20, 0.35};
};

struct obj_ant_mini2_food_bag : Object<obj_ant_mini2_food_bag, obj_dragable> {
    void create() override {
        set_picture(folder.picture("feed"));
        skeleton().speed = 0;
        hit_box = Box{-150, -150, -10, -10};
    }
    bool released() override {
        auto* outline = nearest<obj_ant_mini2_food_siluet>(place() + mouth);
        // Measured from the mouth, not from the bag's own place; farther than 150 away, or with no
        // outline left, nothing is poured.
        if (!outline || distance(outline->place(), place() + mouth) > 150) return false;
        fly_to(outline->place() + Point{-3, 7}, [this, outline] {
            create_named("obj_ant_mini2_food", outline->x, outline->y); // the ants know this as a heap of food
            destroy(*outline);
            minigame()->success();
            folder.play_again("feed");
            // The animation has been held at speed 0 since create() and runs just for the pouring;
            // afterwards it is set back to the start and held again.
            skeleton().speed = 1;
            play_then("action", [this] {
                skeleton().play("action");
                skeleton().speed = 0;
                move_back();
            });
        });
        return true;
    }
};

struct obj_controller_older_ants : Object<obj_controller_older_ants, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        max_progress = heaps + ants; // each ant that has eaten its fill counts, too
        ::create<obj_shared_objects_creator>(0, 0, grid_depth);
        put_flasks();
        ::create<obj_ant_mini2_food_bag>(200, 582, buttons_depth + 10);
        fresh_start();
        say("ants_g2");
    }
    void fresh_start() override {
        destroy_all<obj_ant_parent>();
        for (const Point at : get_unique_rand_coords(places_on_sand(), ants, 10))
            create_named("obj_ant_mini2", at.x, at.y);
        create_food_siluet();
    }
    Hint idle_hint() override {
        auto& bag = *first<obj_ant_mini2_food_bag>();
        auto* outline = first<obj_ant_mini2_food_siluet>();
        if (!outline || !bag.can_drag) return {};
        const Point grip{-80, -80};
        // grip is where the hand holds the bag, and -mouth brings the mouth onto the outline: for
        // one at (400, 500) the bag's place is (485, 575) and the hand ends at (405, 495).
        return {.gesture = Hint::drag, .from = {bag, grip}, .to = outline->place() - mouth + grip, .carries = true};
    }
    std::string background() const override { return "games/tesk_4/ant/rm_ant_game1.png"; }

  private:
    static void create_food_siluet() {
        std::vector<Point> places{{359, 465}, {357, 492}, {390, 522}, {423, 498}, {438, 470}, {498, 468}, {487, 504},
                                  {549, 521}, {564, 487}, {618, 469}, {622, 500}, {671, 523}, {687, 493}, {686, 466},
                                  {747, 464}, {749, 491}, {754, 518}, {817, 468}, {812, 500}, {820, 520}};
        shuffle(places);
        for (int n = 0; n < heaps; ++n) {
            // Pulls a place such as (390, 522) up to (390, 515); the depth of -y then puts lower
            // outlines in front.
            const Point at{std::clamp(places[n].x, 330.0, 820.0), std::min(places[n].y, 515.0)};
            ::create<obj_ant_mini2_food_siluet>(at.x, at.y, -at.y);
        }
    }
};
const OlderRoom<obj_controller_older_ants> rm_older_ants{"rm_older_ants"};
}
