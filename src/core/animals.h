// The 22 animals: their names, where they live, and how far the child has come with them.
#pragma once

#include "core/record.h"
#include "engine/world/world.h"

#include <span>
#include <string>
#include <string_view>

inline constexpr int animal_count = 22;

struct AnimalSkin {
    std::string selected_skin = "default";
    void fields(auto& f) { f("selected_skin", selected_skin); }
};

struct Animal {
    std::string_view name;
    int id_game;             // 1 to animal_count
    int location;            // 1 to 4
    bool allowed;            // counts toward the child's progress
    std::string pack_folder; // where its files lie; empty for those that come with the game
    AnimalSkin data;
    int end_game = 1; // the minigame with which it goes on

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
/// Entering the next minigame moves the place where the animal goes on forward by one.
void remember_minigame(const Room& entered);
void start_anew(Animal&);

// --- progress ---------------------------------------------------------------------------------------------------
/// What only upper floors know. Without their answers every pack is there and every animal is free.
struct AnimalHooks {
    std::function<bool(const Animal&)> pack_present = [](const Animal&) { return true; };
    std::function<bool(const Animal&)> unlocked = [](const Animal&) { return true; };
};
inline AnimalHooks animal_hooks;
bool is_pack_present(const Animal&);
bool is_unlocked(const Animal&);

bool is_done(const Animal&);
/// Every animal that counts is done, and three special games were started. Neither the fourth place nor the cat's
/// garden is asked for.
bool all_complete_game();
/// Whether the location has an animal that is free, has its pack, and is not done yet.
bool is_not_complete_mini_game(int location);
