// What the main menu and the animals' places have in common.
#pragma once

#include "core/animals.h"
#include "core/buttons.h"
#include "core/rooms.h"
#include "framework/hint.h"

#include <functional>
#include <vector>

struct obj_anim_house;

/// What other parts of the game add to the menus. Each hook does nothing until it is set.
struct MenuHooks {
    /// A room that has to come before the main menu now, or null.
    std::function<const Room*()> before_main_menu = [] { return nullptr; };
    /// Tells the child that this animal comes later.
    std::function<void(const Animal&)> show_locked = [](const Animal&) {};
    /// Covers the house of a locked animal and shows how much of it has been won.
    std::function<void(mtObj& house, const Animal&, Point, double depth)> show_lock = [](auto&&...) {};
    /// The child may choose how the animal looks.
    std::function<bool(const Animal&)> has_looks = [](const Animal&) { return false; };
    /// Offers the looks above the house. False if the tap was meant to go in.
    std::function<bool(const obj_anim_house&)> offer_looks = [](const obj_anim_house&) { return false; };
    /// Whether the child has a choice of looks before it.
    std::function<bool()> shows_looks = [] { return false; };
    /// The child has gone to this animal, so nothing there is new any more.
    std::function<void(const Animal&)> entered = [](const Animal&) {};
};
inline MenuHooks menu_hooks;

/// What menu rooms say about themselves; the number is the one used in reports.
inline RoomFacts menu_facts(int event_number = 0) {
    return {.event_number = event_number,
            .music = RoomMusic::menu,
            .is_menu = true,
            .interstitial_before = true,
            .no_interstitial_after = true,
            .banner = Banner::none};
}

/// Controls a menu. It remembers where the child is and lets the hand point at something to tap.
struct obj_menu_screen : Object<obj_menu_screen, mtObj> {
    /// The hand shows any one of these.
    virtual std::vector<Hint> hints() const = 0;

    void create() override;

  protected:
    /// Builds a place with animals: scene and Home button; it counts as one more visit.
    void make_place(int location);
    /// Adds what belongs to the daily rewards: their column of buttons, and marks on what is new.
    void make_reward_buttons();
};

/// Once per run, and again after the language changes. On the first visit nobody says "welcome back".
void say_hello(bool first_time = false);

/// Back to the main menu.
struct obj_menu_btn_home : Object<obj_menu_btn_home, obj_btn> {
    void create() override;
    void act() override;
    void key(input::Key) override;
};

// --- going to an animal -----------------------------------------------------------------------------------------

/// Whether everything its minigames need has arrived.
bool can_play(const Animal&);
/// Opens one of the animal's minigames.
void enter_animal(Animal&, int game);
/// In the animals' places, a house stays shut until the child has won its animal.
bool is_closed(const Animal&);
void show_lock(mtObj& house, const Animal&, Point, double depth);
/// "This animal is still asleep."
void answer_locked(const Animal&);
/// The child may choose how this animal looks, but has not seen the choice yet.
bool looks_are_due(const Animal&);
/// For a house whose pack is missing: shows the panel that waits for it, or those about the connection and full disks.
void answer_missing(std::string_view pack, bool can_wait);
