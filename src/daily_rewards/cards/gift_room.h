// What the pig's room and the wheel's room share.
#pragma once

#include "core/navigation.h"
#include "menus/menu_screen.h"

inline void leave_gift_room() { room_goto_ext(main_menu()); }

/// The child may leave at any time: cards that were not turned wait in the deck.
struct obj_gift_room_home : Object<obj_gift_room_home, obj_menu_btn_home> {
    void act() override { leave_gift_room(); }
};
