// What has to happen before the game starts.
#pragma once

/// Runs its function while the program is loaded: `const AtStart counts_wins{[] { minigame_hooks.won = count; }};`
/// This is how a floor answers questions of a lower one that does not know it.
struct AtStart {
    template <class What> explicit AtStart(What what) { what(); }
};
