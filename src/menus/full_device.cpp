// The panel with the houses of all animals that found no room.
#include "menus/full_device.h"

#include "assets/downloader.h"
#include "assets/loaders.h"
#include "assets/texts.h"
#include "core/animals.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "menus/main_menu.h"

namespace {
constexpr int houses_in_a_row = 6;
}

void obj_full_device::create() {
    Base::create();
    set_picture(load_sprite("ui/mid_frame.png"));
    const std::string why = cannot_write_packs() ? t_cannot_write() : t_no_room(room_lacking());
    text_ = {why, 22, global::buttons_text_color, width() * 0.86};
    for (const Animal& animal : get_all_stc())
        if (!is_pack_present(animal)) houses_.push_back(main_menu_picture(animal, false));
    ok_ = ::create<obj_btn_ok>(x, y + 145, depth - 1);
    ok_->callback = [this] { destroy(*this); };
    global::sm->_stop_voice();
}
void obj_full_device::destroyed() {
    Base::destroyed();
    if (ok_) destroy(*ok_);
}

void obj_full_device::draw() const {
    draw_self();
    text_.draw({x, y - 140});
    const int count = int(houses_.size()), rows = (count + houses_in_a_row - 1) / houses_in_a_row;
    const double size = rows > 1 ? 0.52 : 0.64;
    for (int n = 0; n < count; ++n) {
        const int row = n / houses_in_a_row, in_row = std::min(houses_in_a_row, count - row * houses_in_a_row);
        const double column = n % houses_in_a_row - (in_row - 1) / 2.0;
        draw_picture(houses_[std::size_t(n)], 0,
                     {x + column * 150 * size, y + 10 + (row - (rows - 1) / 2.0) * 160 * size, size, size});
    }
}

bool is_device_full() { return at_least(room_lacking(), 1) || cannot_write_packs(); }
bool tell_of_full_device() {
    if (!is_device_full()) return false;
    create<obj_full_device>(room_middle.x, room_middle.y, -10000);
    return true;
}
