// The hand that shows an idle child what to do.
#pragma once

#include "core/touch.h"
#include "framework/motion.h"

/// Whether a finger means to have what the hand carries, or only taps it.
class SeriousTouch {
  public:
    void begin(const mtObj& touched);
    bool is_serious(const mtObj& touched); // call it once a step

  private:
    Point at_;
    int steps_ = 0;
};

/// After a few seconds in which no finger held anything it asks for a hint and plays it: a tap, a drag with a copy of
/// the dragged thing… It goes as soon as the child takes something. Touching the copy, or the spot where the thing lay,
/// picks up the real one. A finger that only rests on the screen does not count. While Next beckons, the hand points
/// there every other time. When it was called because a child touches in vain, taps no longer break it off: the child
/// sees it to its end, unless it leads something or does some good.
struct obj_all_help : Object<obj_all_help, mtObj> {
    static constexpr int patience = 5 * second;
    int time_for_prompt = patience; // a screen may set another time
    int stands_still = 25;    // steps before and after a tap, which would otherwise be over before a child has looked
    bool over_panels = false; // it belongs to an open panel; other hands rest as long as one is open
    /// Where hints come from: the minigame, unless a screen says otherwise.
    std::function<Hint()> ask;
    /// Asks for hints here instead, as long as this object exists; if there are several, the latest one counts.
    void ask_instead(Instance&, std::function<Hint()>);
    /// What there is to do now, or an empty hint.
    Hint due_hint() const;

    void reset_timer();
    /// Shows the next hint after this many steps at the latest, once.
    void hurry(int steps) { timer_prompt_ = std::min(timer_prompt_, steps); }
    /// The child has tried in vain: the task is shown as soon as it lifts its finger.
    void show_task_soon();
    /// What the child does is good: no need to insist.
    void relent();
    bool insists() const { return insists_; }
    /// Offers a hint beside the task. It waits for its turn: until the task was shown and the child still does nothing.
    /// Then this returns true, once.
    bool show_beside(const Hint&);
    /// Shows this now, whatever it was about to show.
    void show(const Hint&);
    /// For games that listen to the whole screen: the child is doing something, so it needs no help now.
    void cancel();
    /// Goes at once, and puts back what it carried.
    void withdraw();
    /// What it shows right now, or null.
    const Hint* hint() const { return shows_ ? &hint_ : nullptr; }
    /// Its finger is down at its place: what it moves may go along.
    bool presses() const { return shows_ && skeleton().animation() == "action_2_1"; }

    void create() override;
    void press() override;
    bool touchable_unseen() const override { return true; }
    void step() override;
    void animation_end(std::string_view name, int track) override;
    void on_alarm(int which) override;
    void draw() const override;

  private:
    enum { move_finger, leave };
    void begin(const Hint&);
    bool take_from_palms();
    bool child_is_busy();
    void hand_over();
    bool moves() const;
    double due_tilt() const;
    void set_off();
    void next_leg();
    void finish();
    void keep_off_banner();
    void give_back();
    Placement copy() const;
    void grow_copy();
    void offer_copy();

    struct Asked {
        Ref<Instance> who;
        std::function<Hint()> ask;
    };
    std::vector<Asked> asked_instead_;
    Hint hint_;
    bool shows_ = false, to_next_ = false;
    bool shows_task_ = false, task_was_shown_ = false; // shown to its end, and nothing beside it since
    SeriousTouch touch_;
    bool insists_ = false;
    int held_ = 0; // steps for which a finger has held something
    int timer_prompt_ = 0;
    double tilt_ = 0;       // only for the eye: its place is the tip of its finger
    std::vector<Spot> way_; // still to go, the next one last
    Flight flight_;
    Point grip_;            // from the finger's tip to the place of what it carries
    Ref<Instance> carried_; // hidden while its copy is shown
    Point taken_from_;
    double growth_ = 1; // of the copy
    bool returning_ = false;
};
