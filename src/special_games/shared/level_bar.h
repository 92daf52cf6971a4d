// The bar at the left top of the special games: it fills with what the child gathers, and counts the levels.
#pragma once

#include "engine/world/world.h"

/// Lies on the screen layer; created by the middle of its left half, as the picture's origin is. A game derives its own
/// and says what happens when it is full.
struct obj_level_bar : Object<obj_level_bar> {
    double progress = 0;    // as it shows, 0 to 1
    double progressAdd = 0; // still to come; anyone may add to it, and take from it
    int level = 1;
    bool lock = false; // nothing reaches it

    /// Called in every step in which it is full and nothing is being taken away.
    virtual void full() {}
    /// Flies from the room into the bar and adds its worth there.
    void fly(const Picture&, Point from_in_room, double worth);
    /// What flies will add, too.
    double expected() const;
    /// The next level: the label tells it, and the bar runs empty.
    void next_level();

    void create() override;
    void step() override;
    void draw() const override {}
    void draw_screen() const override;

  protected:
    Picture icon;            // at its left end
    Picture overlay;         // over the filling, where it is not the usual shine
    bool shows_level = true; // on a panel that comes up from behind it

  private:
    struct Flying {
        Picture picture;
        Point from; // on the screen
        double position, worth;
    };
    void clear_the_banner();
    void take_up();
    void move_on();
    void fly_on();
    void write_level();
    double full_length() const;
    void draw_fill() const;

    Picture fill_, panel_, text_;
    double start_ = 0, change_ = 0, position_ = 0; // of the running change
    bool moves_ = false;
    double panel_up_ = 0;
    int settles_ = 20; // steps
    std::vector<Flying> flying_;
};
