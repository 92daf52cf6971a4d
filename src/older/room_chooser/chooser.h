// The developers' room chooser: every room of the game in chapters, and in a chapter of each animal all that it has.
#pragma once

#include "core/animals.h"
#include "core/touch.h"

#include <string>
#include <vector>

/// A room to go to. Rooms that all animals share open for the animal chosen last, or for that of their chapter.
struct obj_test_menu_el : Object<obj_test_menu_el, mtObj> {
    const Room* my_room = nullptr;
    Animal* animal = nullptr;

    void show(const Room&, Animal*);
    void press() override;
    void draw() const override;

  private:
    Picture name_;
};

/// A chapter. Pressed, it stays alone with its rooms; pressed again, all chapters are back.
struct obj_test_menu_ch : Object<obj_test_menu_ch, mtObj> {
    std::string name;
    bool open = false;
    std::vector<const Room*> rms;
    Animal* animal = nullptr;

    void show(std::string name, std::vector<const Room*>, Animal* = nullptr);
    void unfold();
    void fold();

    void press() override { open ? fold() : unfold(); }
    void draw() const override;

  private:
    Picture name_;
};

/// Makes the chapters. The one that was open last is open again.
struct obj_test_menu_con : Object<obj_test_menu_con> {
    void create() override;
    void draw() const override;
};
