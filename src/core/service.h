// What is made once and stays until the game ends, such as the music. Each floor adds its own, as it does with rooms:
// `const Service<obj_downloader> downloads;`
#pragma once

#include "engine/world/world.h"

/// Services that begin together need nothing from each other.
enum class Begins { with_logo, with_sounds, with_records, with_game, with_first_room };

struct ServiceFacts {
    Begins begins = Begins::with_game;
    double depth = 0;
    bool (*is_wanted)() = nullptr; // asked when it would begin
};

/// Makes those that do not exist yet: developers may see the start again.
void begin_services(Begins);

void add_service(const ServiceFacts&, void (*make)(double depth));
template <class Kind> struct Service {
    explicit Service(const ServiceFacts& facts = {}) {
        add_service(facts, [](double depth) {
            if (!exists<Kind>()) create<Kind>(-100, -100, depth);
        });
    }
};
