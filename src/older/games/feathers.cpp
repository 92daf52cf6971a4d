// Feathers that ducks lose as they walk: some fade unless they are picked up in time, others are blown about.
#include "assets/game_folder.h"
#include "assets/loaders.h"
#include "engine/particles/particles.h"
#include "framework/drag.h"
#include "framework/looks.h"
#include "framework/props.h"
#include "framework/walkers.h"
#include "older/games/older_game.h"

namespace {
// Three ducks walk about and now and then drop a feather, which sinks, can then be dragged and
// fades after a while; three more feathers lie there from the start and are moved by gusts. Both
// kinds share released(), which sends a feather into the basket and counts a success when the hop
// is done. Alarms drive the rest: the timer for fading or for the next gust is set anew when a
// feather comes to rest or comes home.
constexpr GameFolder folder{"games/tesk_2/duck/mini4/", "game/tesk_2/duck/"};
constexpr int most_feathers = 40;

struct obj_older_basket : Object<obj_older_basket> {};

/// What both kinds of feathers have in common: dropped over the basket, they fall into it.
struct obj_older_feather : Object<obj_older_feather, obj_dragable> {
    bool in_basket = false; // in it, or on the way

    void create() override {
        set_picture(load_sprite("sprites/obj_pillow_feather.png"));
        frame = random_int(0, 4);
        frame_speed = 0;
        spd = a_step(35);
    }
    bool released() override {
        const auto& basket = *first<obj_older_basket>();
        if (!basket.bounds().has(place())) return false;
        // Set before the hop, so that an alarm going off on the way neither fades the feather nor
        // blows it off, and the hint passes it over.
        in_basket = true;
        spd = a_step(10);
        hop_into(basket, basket.place() + Point{double(random_int(-40, 40)), 10}, [] { minigame()->success(); });
        return true;
    }
};

/// Sinks to the ground, lies there for 5 to 15 seconds and fades.
struct obj_feather : Object<obj_feather, obj_older_feather> {
    void create() override {
        Base::create();
        // Keeps the dragging speed while the feather sinks at 1.5; the callback puts it back.
        const double back = spd;
        spd = 1.5;
        // x is kept between 70 and 835: a feather lost at 100 that drifts by -80 lands at 70, not
        // 20.
        const Point ground{std::clamp(x + random_int(-80, 80), 70.0, 835.0), y + random_int(40, 70)};
        fly_to(ground, [this, back] {
            spd = back;
            can_drag = true;
            set_home(place());
            lie();
        });
    }
    // -1 switches the timer off while the feather is held; came_home() starts a full new wait.
    void pressed() override { alarm[0] = -1; }
    void came_home() override { lie(); }
    void on_alarm(int) override { fades_ = !in_basket; }
    void step() override {
        Base::step();
        if (fades_ && obj_disapear(*this)) destroy(*this);
    }

  private:
    void lie() { alarm[0] = random_int(5 * second, 15 * second); }
    bool fades_ = false;
};

/// Visible while the wind blows.
struct obj_duck_mini4_wind : Object<obj_duck_mini4_wind> {
    void create() override {
        set_picture(load_sprite("older/wind.json"));
        play_then("action_" + std::to_string(random_int(0, 3)), [this] { destroy(*this); });
    }
};

/// Gusts of wind carry it to and fro.
struct obj_duck_mini4_feather_old : Object<obj_duck_mini4_feather_old, obj_older_feather> {
    void create() override {
        Base::create();
        wait();
    }
    void came_home() override { wait(); }
    void on_alarm(int) override {
        if (in_basket) return;
        // Held or still flying, it is left alone, and the gust is put off by another 5 to 9
        // seconds.
        if (mouse_down || is_flying()) return wait();
        double way = random_int(120, 190) * (one_in(2) ? 1 : -1);
        // Turns the gust round if it would end outside 120 to 724: from 650 a way of 150 would
        // reach 800, so it goes to 500.
        if (x + way < 120 || x + way > 724) way = -way;
        ::create<obj_duck_mini4_wind>(x, y, depth + 1).xscale = way > 0 ? 1 : -1;
        const double back = std::exchange(spd, 2);
        fly_to(place() + Point{way, 0}, [this, back] {
            spd = back;
            can_drag = true;
            set_home(place());
            wait();
        });
    }

  private:
    void wait() { alarm[0] = random_int(5 * second, 9 * second); }
};

/// A duck that may lose a feather at the end of each movement.
struct obj_duck_of_feathers : Object<obj_duck_of_feathers, obj_default_walking_animal> {
    void create() override {
        set_picture(folder.picture("plumage"));
        skeleton().set_skin(worn_skin("duck"));
        skeleton().play("o1_idle");
        need_move = true;
    }
    void step() override {
        Base::step();
        fluff_.step();
        if (walks()) folder.play("collecting_feathers_walk");
    }
    void animation_end(std::string_view, int) override {
        // The limit counts obj_feather alone; the three that the wind moves are another type and
        // do not use it up.
        if (!one_in(12) || count<obj_feather>() >= most_feathers) return;
        folder.play_again("collecting_feathers");
        fluff_.emit("fluff", {x, y - 75}, 6);
        ::create<obj_feather>(x, y - 40, depth - 1);
    }
    void draw() const override {
        draw_self();
        fluff_.draw();
    }

  private:
    Particles fluff_{"particles/duck.json"};
};

struct obj_controller_older_feathers : Object<obj_controller_older_feathers, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        // This back part is the object that released() and idle_hint() look for; the front is mere
        // decor, 5 nearer to the viewer.
        put_decor<obj_older_basket>(load_sprite("sprites/obj_duck4_basket_bck.png"), {840, 430}, -500);
        put_decor(load_sprite("sprites/obj_duck4_basket_fr.png"), {840, 467}, -505);
        for (int n = 0; n < 3; ++n) {
            auto& duck = ::create<obj_duck_of_feathers>(200 + 180 * n, 330);
            for (int place = 0; place < 12; ++place)
                duck.walk_pos.push_back({double(random_int(150, 720)), double(random_int(270, 480))});
        }
        fresh_start();
        say("duck_g4");
    }
    void fresh_start() override {
        // Names the shared base, so feathers of both kinds go before the three new ones are laid
        // out.
        destroy_all<obj_older_feather>();
        for (const Point at : {Point{250, 480}, {430, 510}, {610, 470}})
            ::create<obj_duck_mini4_feather_old>(at.x, at.y, -at.y);
    }
    Hint idle_hint() override {
        for (auto& feather : all<obj_older_feather>())
            if (feather.can_drag && !feather.in_basket)
                return {.gesture = Hint::drag, .from = feather, .to = first<obj_older_basket>(), .carries = true};
        return {};
    }
    std::string background() const override { return "games/tesk_2/duck/rm_duck_game4.png"; }
};
const OlderRoom<obj_controller_older_feathers> rm_older_feathers{"rm_older_feathers"};
}
