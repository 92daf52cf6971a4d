// The keeper of all sounds: the music that each room wants, and silence when a room is left.
#pragma once

#include "core/sounds.h"
#include "engine/world/world.h"

#include <memory>

class GameSounds;

/// Makes the real sound manager for as long as it lives.
struct obj_music_new : Object<obj_music_new> {
    const Room* pre_room = nullptr; // the one that ended last
    sound::Handle bg_music;         // of the minigame that began last; empty when none started

    obj_music_new();
    ~obj_music_new() override;

    /// Starts what the present room wants, or ends all music when it is switched off.
    void choose_music();
    /// A room is about to be made. What it starts itself meanwhile stays when older sounds end.
    void before_room();

    void create() override { persistent = true; }
    void room_start(bool resumed) override;
    void room_end(bool held) override;

  private:
    std::unique_ptr<GameSounds> sounds_;
    SoundManager* before_;
};
