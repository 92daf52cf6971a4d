// Ways from room to room: through the bushes, into the pause and back.
#pragma once

#include "core/touch.h"
#include "engine/sound/sound.h"

#include <functional>

namespace global {
/// The room that waits while a pause is open, or null.
inline const Room* last_pause_room = nullptr;
/// The menu that the child came from; null for the main menu.
inline const Room* last_menu = nullptr;
/// Set when a menu leads into a game, which may check for a connection first.
inline bool create_internet_requierer = false;
/// False from the start of a transition until the screen is free again.
inline bool screen_switch_end = false;
/// The blurred screen from the moment when the pause opened.
inline Picture bg_ads;
/// Set while a reward leads the child to its room: such changes do not wait for a transition.
inline std::string daily_goto_name;
inline std::string daily_goto_group_name; // and of which kind it is: "animal_facts"
inline int daily_goto_number = -1;        // and which of several, for facts
}

/// The one way to change rooms. False when it was refused because a transition is running. If a pause opens in the very
/// same step, the change follows when play goes on.
bool room_goto_ext(const Room& to);
/// To the menu that the child came from.
void go_back_to_menu();

/// Keeps the room as it is and goes to the pause room, or another one of its kind. False during a transition.
bool pause_window(const Room* to = nullptr);
/// Returns to the waiting room; `then` runs when all its objects know that they go on.
void leave_pause(std::function<void()> then = {});

/// The bushes. They close, the room changes behind them, they open.
struct obj_screan_switcher : Object<obj_screan_switcher> {
    /// With `wait` they stay closed in the new room until uncover() is called.
    bool switch_screen(const Room& to, bool wait);
    /// Closes and opens without a room change; the callback runs while the screen is covered.
    void fake_switch(std::function<void()> callback = {});
    void drop_callback() { covered_ = {}; }
    /// Whatever was waited for is over, or will not come.
    void uncover();

    bool swetching() const { return state_ != idle; }
    bool waits() const { return state_ == waiting; }

    void create() override;
    void room_start(bool resumed) override;
    void end_step() override;
    void draw() const override {}
    void draw_screen() const override;

  private:
    enum State { idle, covering, waiting, uncovering } state_ = idle;
    void begin();
    void cover();
    void finish();

    const Room* to_ = nullptr;
    const Room* next_ = nullptr; // asked for meanwhile
    bool stage_only_ = false;    // no room change
    std::function<void()> covered_;
    bool wait_ = false;
    int at_ = 0, waited_ = 0; // steps
    sound::Handle rustle_;
};

/// What the room change asks of the advertising service.
struct InterstitialHooks {
    std::function<bool(const Room& to, const Room& from)> due = [](const Room&, const Room&) { return false; };
    std::function<void(bool)> show_banner = [](bool) {}; // false: a room change or a game needs the space
};
inline InterstitialHooks interstitials;
