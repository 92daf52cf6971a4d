// What has to happen before the game starts.
#pragma once

/// Runs its function while the program is loaded: `const AtStart counts_wins{[] { minigame_hooks.won = count; }};`
/// So a floor answers what a lower one asks without being called by it.
struct AtStart {
    template <class What> explicit AtStart(What what) { what(); }
};
