// Starts the game in its window.
#include "assets/packs.h"
#include "core/build_rules.h"
#include "core/start.h"
#include "engine/app.h"
#include "engine/math/random.h"
#include "engine/system/device.h"
#include "engine/system/files.h"
#include "engine/world/world.h"

#include <random>
#include <string_view>

namespace {
constexpr auto title = "Tollivane";
constexpr int no_display = 3, no_content = 4;
}

int main(int count, char** words) {
    const std::string content = files::find_content(app::program_folder(), "tollivane");
    set_pack_source(content + "/../packs");
    app::Options options{.title = title};
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        if (word == "--full-screen") options.full_screen = true;
        if (word == "--developer") global::build = makers_build;
        if (word == "--packs" && i + 1 < count) set_pack_source(words[++i]);
    }

    if (content.empty()) {
        app::tell(title,
                  "The game's pictures and sounds are missing. They belong into the folder \"content\" beside it.");
        return no_content;
    }
    if (const std::string missing = missing_content(content); !missing.empty()) {
        app::tell(title, "The game's pictures and sounds are not whole. Please install it again. Missing: " + missing);
        return no_content;
    }
    const std::string home = app::save_folder("tollivane");
    files::set_roots({content, home + "/packs", home + "/saves"});
    fetch_packs_aside();
    seed_random(std::random_device()());
    std::string why;
    if (!app::open(options, &why)) {
        app::tell(title, "The game cannot show its pictures. " + why);
        return no_display;
    }
    go_to_room(rm_start);
    app::run();
    app::close();
}
