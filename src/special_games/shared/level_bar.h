// The bar at the top left of the special games: it fills with what the child collects, and counts the levels.
#pragma once

#include "engine/world/world.h"

/// Lies on the screen layer. Its position is the middle of its left half, where the picture has its origin. Each game
/// derives its own bar and says what happens when it is full.
struct obj_level_bar : Object<obj_level_bar> {
    double progress = 0;    // what the bar shows, 0 to 1
    double progressAdd = 0; // still to be shown; anyone may add to it or subtract from it
    int level = 1;
    bool lock = false; // while locked, nothing is added

    /// Called in every step while the bar is full and nothing is being taken away.
    virtual void full() {}
    /// Sends a picture flying from the room into the bar, which then adds its worth.
    void fly(const Picture&, Point from_in_room, double worth);
    /// The progress once everything in flight has arrived.
    double expected() const;
    /// Shows the next level on the label and empties the bar.
    void next_level();

    void create() override;
    void step() override;
    void draw() const override {}
    void draw_screen() const override;

  protected:
    Picture icon;            // at its left end
    Picture overlay;         // drawn over the filling, if not the usual shine
    bool shows_level = true; // on a panel that slides out from behind the bar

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
    double start_ = 0, change_ = 0, position_ = 0; // of the change being shown
    bool moves_ = false;
    double panel_up_ = 0;
    int settles_ = 20; // steps
    std::vector<Flying> flying_;
};
