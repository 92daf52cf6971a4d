// Small things that scenes are made of, and helpers to make them.
#pragma once

#include "assets/game_folder.h"
#include "core/touch.h"
#include "engine/sound/sound.h"
#include "engine/world/hits.h"

#include <functional>
#include <initializer_list>
#include <optional>
#include <vector>

// --- fading: called in every step; true once it is done ---------------------------------------------------------
///     if (obj_disapear(*this)) destroy(*this);
bool appear_obj(Instance&, double step = 0.05);
bool obj_disapear(Instance&, double step = 0.02);

/// Call it in draw(): it draws a soft dark copy, shifted a little.
void draw_shadow(const Instance&, Point aside = {0, 3}, double strength = 0.35);

/// A sound that lasts as long as a state: it starts over when it ends, and stops with its owner.
///
///     LastingSound munching{"game/snd_cow_mini1_eat"};
///     void obj_cow::step() { munching.play(state == eating); ...
class LastingSound {
  public:
    explicit LastingSound(std::string_view name) : name_(name) {}
    ~LastingSound() { play(false); }
    LastingSound(const LastingSound&) = delete;
    void play(bool);

  private:
    std::string name_;
    sound::Handle handle_;
};

/// Plays one of these now and then, as animals call, with this many seconds between:
///
///     NowAndThen calls{{"games/lama/mini2/sounds/lama", "games/lama/mini2/sounds/lama_2"}, 10, 15};
///     void obj_controller_lama_game2::step() { calls.step(); }
///
/// A far one fades away in two seconds or so.
class NowAndThen {
  public:
    enum Distance { near, far };
    NowAndThen(std::vector<std::string_view> sounds, double shortest, double longest, Distance = near);
    void step();

  private:
    void wait();
    std::vector<std::string_view> sounds_;
    double shortest_, longest_;
    Distance distance_;
    int left_ = 0;
};

/// Moves it to where it touches none of the kind, trying random places from `draw`. False when all tries failed.
template <class T> bool place_free(Instance& who, const std::function<Point()>& draw, int tries = 10) {
    while (tries-- > 0) {
        const Point there = draw();
        if (would_touch<T>(who, there)) continue;
        who.move_to(there);
        return true;
    }
    return false;
}

/// A picture, still or moving, that cannot be touched. Created transparent, it fades in.
struct obj_decor : Object<obj_decor> {
    bool need_shadow = false;
    bool need_half_alph_shader = false; // without its soft shadows: anything fainter than the amount is left out
    double half_alph_shader_amount = 0.99;

    void step() override { appear_obj(*this, 0.1); }
    void draw() const override;
};

///     put_decor(folder.picture("basket"), {514, 258}, -200);
template <class Kind = obj_decor> Kind& put_decor(const Picture& picture, Point at, double depth = 0) {
    auto& one = ::create<Kind>(at.x, at.y, depth);
    one.set_picture(picture);
    return one;
}

/// Scenery, one thing a row; the lower on the screen, the nearer. Pictures and skeletons have their short names.
///
///     add_decors(folder, {{"fence_1", {246, 330}}, {"bush_4", {1078, 169}}});
struct Decor {
    std::string_view picture;
    Point at;
    double xscale = 1, yscale = 1;
};
void add_decors(const GameFolder&, std::initializer_list<Decor>);

/// For things that are touched when they have nothing to do: they wobble, so that the child still gets an answer.
///
///     if (!is_open()) return nudge(*this);
void nudge(Instance&);

/// An invisible place that answers a press, and may move along with an object.
struct obj_tap_collider : Object<obj_tap_collider, mtObj> {
    std::function<void()> callback;
    Ref<Instance> follow_inst;
    int ind = -1; // a number for its creator to use

    void cover(double width, double height) { hit_box = Box::around({}, width, height); }

    void create() override { cover(100, 100); }
    void press() override;
    void end_step() override;
    void draw() const override {}
};

/// Hears taps on the scene and sends something there: a hand with seed, a watering can. While that is busy, it keeps
/// one tap for later.
struct obj_tap_errand : Object<obj_tap_errand, mtObj> {
    /// Where a tap leads, or nothing when it has another meaning.
    virtual std::optional<Point> spot_for(Point tap) = 0;
    /// Sends it off; false while it is busy.
    virtual bool go(Point spot) = 0;
    /// Call this when it is free again.
    void next();

    void create() override { mt_global = true; }
    void global_press() override;
    void draw() const override {}

  private:
    std::optional<Point> waiting_;
};
