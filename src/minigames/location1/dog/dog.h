// The dog. Each of its games has its own: a guard, one that fetches, one that digs.
#pragma once

#include "core/touch.h"
#include "core/view.h"
#include "framework/looks.h"
#include "framework/motion.h"
#include "framework/props.h"

/// Wanders about, sits down now and then, and goes back to that after anything a game makes it do.
struct obj_dog : Object<obj_dog, mtObj> {
    Box zone{0.23 * room_width, 271, 0.9 * room_width,
             0.7 * room_height}; // where it wanders, clear of the progress bar
    const double move_speed = random_int(4, 6), run_move_speed = random_int(10, 12);
    const std::string skin_name{worn_skin("dog")};

    void wander() { rest(1); }
    /// Stands still for a moment; -1 means for ever.
    void rest(int steps);
    void run_to(Point, std::function<void()> then, std::string_view animation = "Run");
    /// Stops where its nose is over the thing.
    void run_up_to(Point thing, std::function<void()> then, std::string_view animation = "Run");
    void face(Point);
    /// Sits facing the viewer until it is sent somewhere.
    void sit();
    void bark();
    /// A single woof.
    void yelp() { yelp_ = 25; }
    bool barks() const { return skeleton().animation() == "Laet"; }

    void create() override;
    void step() override;
    void end_step() override;
    void on_alarm(int) override;

  protected:
    Walker way_;

  private:
    std::function<void()> then_; // called when it arrives
    LastingSound voice_{"game/snd_dog_mini1_bark"};
    int yelp_ = 0; // steps left
};

/// How much of the meadow a banner at the top covers.
double top_banner_height();
