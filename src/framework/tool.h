// Tools that a child works with: soap, shower, razor, brush, towel.
#pragma once

#include "framework/drag.h"
#include "framework/props.h"

/// Whoever reaches for a thing's place while it flies home has it at once. Called in each of its steps; tools do so by
/// themselves.
void await_at_home(obj_dragable&);

/// It comes in, works while a finger has it, flies home when it is let go, and leaves when its work is done.
///
///     struct obj_soap : Object<obj_soap, obj_tool> {
///         void create() override {
///             set_picture(load_sprite("games/sheep/soap.png"));
///             noise.emplace("game/snd_sheep_soap");
///         }
///         void drag() override {
///             sheep.dirt.rub(*this);
///             if (sheep.dirt.share() > 0.95) leave(), minigame()->success();
///         }
///     };
///     auto& soap = create<obj_soap>(867, 405);  // fades in there
///     soap.enter({view_box().right + 100, 405}); // or comes from beside the view
struct obj_tool : Object<obj_tool, obj_dragable> {
    std::string_view at_rest, at_work; // animations, for a tool that has them
    std::optional<LastingSound> noise; // while it works
    double fade = 0.05;                // how much its opacity changes in a step as it comes and goes
    Point grip, tip;                   // where a hand takes it and where it works, measured from its place

    Point tip_place() const { return place() + tip; }
    /// For an idle child: takes it by its grip and leads it over these places in the room, or over some of many.
    Hint shows(const std::vector<Point>& where);

    /// Other things come first: it stays invisible until then.
    virtual bool waits_for_its_turn() const { return false; }
    /// Whether it works now: it moves, sounds and runs. Some tools do so only where there is something to do.
    virtual bool works() const { return mouse_down; }

    /// Flies in to its home, where it can be taken.
    void enter(Point from);
    /// Nobody can take it any more: it flies home, fades and is gone.
    void leave();
    /// Flies off as it is, and is gone when it arrives.
    void leave_to(const Spot&, std::function<void()> then = {});
    bool is_leaving() const { return leaving_; }

    void create() override { alpha = 0; }
    void step() override;

  private:
    bool leaving_ = false, fades_ = false;
};
