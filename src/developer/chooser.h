// The developers' room chooser: every room of the game, in chapters; an animal's chapter has everything about it.
#pragma once

#include "core/animals.h"
#include "core/touch.h"

#include <string>
#include <vector>

/// A button for one room. Rooms that all animals share open for the animal of the chapter, or the one chosen last.
struct obj_test_menu_el : Object<obj_test_menu_el, mtObj> {
    const Room* my_room = nullptr;
    Animal* animal = nullptr;

    void show(const Room&, Animal*);
    void press() override;
    void draw() const override;

  private:
    Picture name_;
};

/// A chapter. When pressed, only it and its rooms stay; pressed again, all chapters come back.
struct obj_test_menu_ch : Object<obj_test_menu_ch, mtObj> {
    std::string name;
    bool open = false;
    std::vector<const Room*> rms;
    Animal* animal = nullptr;

    void show(std::string name, std::vector<const Room*>, Animal* = nullptr);
    void unfold();
    void fold();

    void press() override {
        if (open)
            fold();
        else
            unfold();
    }
    void draw() const override;

  private:
    Picture name_;
};

/// Makes the chapters, and opens the one that was open last.
struct obj_test_menu_con : Object<obj_test_menu_con> {
    void create() override;
    void draw() const override;
};
