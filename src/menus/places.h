// The places of the other animals: by the pond, in the savanna, in the jungle.
#pragma once

#include "menus/menu_screen.h"

struct MenuPlace;

struct obj_sub_menu_control : Object<obj_sub_menu_control, obj_menu_screen> {
    void build(const MenuPlace&);
    std::vector<Hint> hints() const override;
};
