// The 22 animals: who they are, where they live, how far the child has come with them.
#pragma once

#include "core/record.h"
#include "engine/world/world.h"

#include <span>
#include <string>
#include <string_view>

struct AnimalSkin {
    std::string selected_skin = "default";
    void fields(auto& f) { f("selected_skin", selected_skin); }
};

struct Animal {
    std::string_view name;
    int id_game;             // 1 to 22
    int location;            // 1 to 4
    bool allowed;            // counts when progress is asked for
    std::string pack_folder; // where its files lie; empty for those that come with the game
    AnimalSkin data;
    int end_game = 1; // the minigame at which it goes on

    int all_game() const; // minigames, as the rooms have it
};

namespace global {
/// The animal being played: its id and itself; 0 and null when there is none.
inline int current_anim = 0;
inline Animal* current_animal_struct = nullptr;
}

/// In the order of the menus.
std::span<Animal> get_all_stc();
std::span<Animal> animals_of(int location);
Animal* get_stc_by_animal_id(int id);
Animal* get_stc_by_animal_name(std::string_view name);
void set_current_animal(Animal*);

// --- skins ------------------------------------------------------------------------------------------------------
void init_animal_relation();
void set_new_skin(std::string_view name, int number);
void scr_save_selected_skins();
/// Of the animal's skeletons: "skin" or "default".
std::string_view get_animation_skin_name_for_skin(std::string_view selected_skin);

// --- the continue log -------------------------------------------------------------------------------------------
void load_continue_log();
/// Entering the next minigame moves the animal's place to go on forward by one.
void remember_minigame(const Room& entered);
void start_anew(Animal&);

// --- progress ---------------------------------------------------------------------------------------------------
/// What only upper floors know. Unless they say otherwise, every pack is there and every animal free.
struct AnimalHooks {
    std::function<bool(const Animal&)> pack_present = [](const Animal&) { return true; };
    std::function<bool(const Animal&)> unlocked = [](const Animal&) { return true; };
};
inline AnimalHooks animal_hooks;
bool is_pack_present(const Animal&);
bool is_unlocked(const Animal&);

bool is_done(const Animal&);
/// Every animal that counts is done, and each of the three special games was begun once.
bool all_complete_game();
/// The location has an animal that is free, there, and not done yet.
bool is_not_complete_mini_game(int location);
