// What the main menu and the animals' places have in common.
#pragma once

#include "core/animals.h"
#include "core/buttons.h"
#include "core/rooms.h"
#include "framework/hint.h"

#include <functional>
#include <vector>

struct obj_anim_house;

/// What other parts of the game add to the menus.
struct MenuHooks {
    /// A room that must come before the main menu now, or null.
    std::function<const Room*()> before_main_menu = [] { return nullptr; };
    /// Tells that the animal comes later.
    std::function<void(const Animal&)> show_locked = [](const Animal&) {};
    /// Covers the house of a locked animal and shows how far it has been won.
    std::function<void(const Animal&, Point, double depth)> show_lock = [](const Animal&, Point, double) {};
    /// The child may choose how the animal looks.
    std::function<bool(const Animal&)> has_looks = [](const Animal&) { return false; };
    /// Offers its looks above its house. False when the tap means to go in.
    std::function<bool(const obj_anim_house&)> offer_looks = [](const obj_anim_house&) { return false; };
    /// The child goes to an animal, so what is new there is so no more.
    std::function<void(const Animal&)> entered = [](const Animal&) {};
};
inline MenuHooks menu_hooks;

/// What menu rooms answer about themselves; the number is that of reports.
inline RoomFacts menu_facts(int event_number = 0) {
    return {.event_number = event_number,
            .music = RoomMusic::menu,
            .interstitial_before = true,
            .no_interstitial_after = true,
            .banner = Banner::none};
}

/// A menu's controller. It notes where the child is and lets a hand point at what can be tapped.
struct obj_menu_screen : Object<obj_menu_screen, mtObj> {
    /// Of these the hand shows any.
    virtual std::vector<Hint> hints() const = 0;

    void create() override;

  protected:
    /// Of a place with animals: its scene, Home, and one more visit.
    void make_place(int location);
    /// What the daily rewards add to a menu: the column of their buttons, the marks of what is new.
    void make_reward_buttons();
};

/// Once in a run, and again when another language was chosen. Who comes for the first time is not welcomed back.
void say_hello(bool first_time = false);

/// Back to the main menu.
struct obj_menu_btn_home : Object<obj_menu_btn_home, obj_btn> {
    void create() override;
    void act() override;
    void key(input::Key) override;
};

// --- going to an animal -----------------------------------------------------------------------------------------

/// All that its minigames need is there.
bool can_play(const Animal&);
/// Opens a minigame of the animal that the child has chosen.
void enter_animal(Animal&, int game);
/// Its house in the animals' places stays shut until the child has won it.
bool is_closed(const Animal&);
void show_lock(const Animal&, Point, double depth);
/// "This animal is still asleep."
void answer_locked(const Animal&);
/// The child may choose how it looks, and has not seen that yet.
bool looks_are_due(const Animal&);
/// Before a house that opens with a pack: the panel that waits for the pack, or the one about the connection.
void answer_missing(std::string_view pack, bool can_wait);
