// The game as it starts on a device, beginning with its logo, but off screen.
#pragma once

#include "core/navigation.h"
#include "core/start.h"
#include "engine/app.h"
#include "engine/graphics/late_pictures.h"
#include "engine/system/files.h"

#include <filesystem>

struct Game {
    std::string saves = std::filesystem::temp_directory_path() / "tollivane-bench";
    std::string why; // when it could not be opened

    bool open(app::Mode mode = app::Mode::pictures) {
        files::set_roots({"content", "build/packs", saves});
        if (!app::open({.mode = mode}, &why)) return false;
        late_pictures::allow(true); // as in a window
        go_to_room(rm_start);
        return true;
    }
    void until_menu(void (*each)() = frame) {
        while (!current_room() || current_room()->name != "rm_main_menu" || first<obj_screan_switcher>()->swetching())
            each();
    }
    static void frame() {
        app::step();
        app::draw_frame();
    }
    /// Goes there through the bushes, and calls `each` for every frame until they are open again.
    template <class Each> static void change_to(std::string_view room, Each each) {
        room_goto_ext(*find_room(room));
        while (first<obj_screan_switcher>()->swetching()) each();
    }
    ~Game() {
        app::close();
        std::filesystem::remove_all(saves);
    }
};
