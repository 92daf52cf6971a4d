// The round menu buttons for presents, cards and the wheel.
#pragma once

#include "core/buttons.h"
#include "framework/hint.h"

#include <vector>

/// Cards are dealt on this system, their pictures have arrived, and the child has seen the main menu before.
bool has_rewards();

/// Each kind loads its face and its `elements` in create(), after Base::create(). The row places the buttons, makes
/// them pulse, and introduces each one once, one a visit to the game: the screen dims, and a hand taps the button.
struct obj_reward_button : Object<obj_reward_button, obj_btn> {
    struct Element {
        Picture picture;
        Point at;           // from the middle of the face, at its full size
        bool still = false; // keeps its size while the button pulses
    };
    std::vector<Element> elements;
    double my_sc_new = 0.5;     // the size between two pulses
    bool need_attention = true; // a badge says so
    bool help_here = false;     // it is still to be introduced

    // --- what a kind answers ------------------------------------------------------------------------------------
    /// What a tap does.
    virtual void open() = 0;
    /// Whether there is anything behind it. If not, it disappears, and the others close the gap.
    virtual bool is_active() const;
    /// Whether a tap opens it now. If not, it does not pulse.
    virtual bool is_ready() const { return true; }

    void scale_me(double factor) { xscale = yscale = my_sc_new * factor; }
    /// It counts as introduced from now on.
    void was_introduced();
    void act() override;

    void create() override;
    void room_start(bool) override { is_checked_ = false; }
    void step() override;
    void draw() const override;

  protected:
    /// Whether it should attract attention now. By default only for its introduction.
    virtual bool calls() const { return help_here; }
    /// What it says then.
    virtual void say() {}
    void call_again() { calls_in_ = 0; }
    void draw_element(const Element&) const;
    void draw_attention() const { draw_element({attention_, {85, -75}, true}); }

  private:
    void call();
    Picture attention_;
    bool is_checked_ = false; // that something is behind it
    int calls_in_ = 0;        // steps; -1: it has called already
};

/// Dims the screen behind a button and takes every touch beside it. A child that wants something else is not kept: the
/// second such touch, or twenty seconds, lift it.
struct obj_tap_zone_block : Object<obj_tap_zone_block, mtObj> {
    Ref<obj_reward_button> button;

    void show(obj_reward_button&);

    void create() override;
    void press() override;
    void step() override;
    void draw() const override;
    void destroyed() override;
    bool touchable_unseen() const override { return true; }

  private:
    void lift();
    double draw_shd_a_ = 0;
    int stays_ = 20 * second;
    bool was_touched_ = false, lifts_ = false;
};
