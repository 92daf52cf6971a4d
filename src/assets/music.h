// The keeper of all sounds: it plays the music that each room wants, and stops sounds when a room is left.
#pragma once

#include "core/sounds.h"
#include "engine/world/world.h"

#include <memory>

class GameSounds;

/// Makes the real sound manager, which exists as long as this does.
struct obj_music_new : Object<obj_music_new> {
    const Room* pre_room = nullptr; // the one that ended last
    sound::Handle bg_music;         // of the latest minigame; empty when none started

    obj_music_new();
    ~obj_music_new() override;

    /// Starts what the present room wants, or ends all music when it is switched off.
    void choose_music();
    /// A room is about to be made. Sounds that it starts meanwhile go on when the older ones end.
    void before_room();

    void create() override { persistent = true; }
    void room_start(bool resumed) override;
    void room_end(bool held) override;

  private:
    std::unique_ptr<GameSounds> sounds_;
    SoundManager* before_;
};
