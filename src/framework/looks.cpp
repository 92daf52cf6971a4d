// Skins and facing.
#include "framework/looks.h"

#include "core/records.h"

std::string_view timed_skin(const Animal& animal) {
    const SkinTimer* timer = global::timer_anim.data.of(animal.name);
    if (!timer || !(timer->ended || timer->click_panel)) return "default";
    return get_animation_skin_name_for_skin(animal.data.selected_skin);
}
