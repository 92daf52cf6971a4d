// The scene that most of the older rooms start from.
#include "older/older_room.h"

#include "framework/screen_frame.h"
#include "menus/menu_screen.h"

void set_older_scene(std::string_view picture) {
    setup_view();
    create<obj_menu_bg>(room_width / 2, room_height / 2, 100).load_include_bg(picture);
    create<obj_menu_btn_home>(view_box().right - 55, view_box().top + 55, buttons_depth);
}
