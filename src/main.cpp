// Starts the game in its window.
#include "assets/packs.h"
#include "engine/app.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "engine/random.h"
#include "engine/world.h"

#include <cstdio>
#include <random>
#include <string_view>

namespace {
constexpr int no_display = 3;

// What shows until there is a menu to begin with.
struct obj_dancer : Object<obj_dancer> {};
struct obj_meadow : Object<obj_meadow> {
    Picture text = text_picture("The animals are still moving in.", {.size = 40, .color = 0x3b5323});

    void draw() const override {
        const Box& view = camera();
        draw_box(view, {0xbfe3f5});
        draw_disk({view.middle().x, view.bottom + 680}, 900, {0x9ccf62});
        draw_picture(text, 0, {view.middle().x, view.top + 60});
    }
};
const Room rm_moving_in{"rm_moving_in", [] {
                            set_camera({0, 0, 1024, 575});
                            create<obj_meadow>(0, 0, 1);
                            double x = 230;
                            for (const char* name : {"pigs", "cow", "dog"}) {
                                auto& dancer = create<obj_dancer>(x, 520);
                                dancer.set_picture(load_picture("sprites/animation/reward_animal/spr_reward_" +
                                                                std::string(name) + ".json"));
                                dancer.xscale = dancer.yscale = 360 / dancer.height();
                                x += 282;
                            }
                        }};
}

int main(int count, char** words) {
    app::Options options{.title = "Tollivane"};
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        if (word == "--full-screen") options.full_screen = true;
        if (word == "--packs" && i + 1 < count) set_pack_source(words[++i]);
    }

    const std::string home = app::save_folder();
    files::set_roots({"content", home + "/packs", home + "/saves"});
    fetch_packs_aside();
    seed_random(std::random_device()());
    std::string why;
    if (!app::open(options, &why)) {
        std::fprintf(stderr, "%s\n", why.c_str());
        return no_display;
    }
    const Room* start = find_room("rm_main_menu") ? find_room("rm_start") : &rm_moving_in;
    go_to_room(*start);
    app::run();
    app::close();
}
