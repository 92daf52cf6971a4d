// How a mark keeps to what it marks.
#include "menus/mark.h"

#include "core/dialogs.h"

void obj_mark::show(bool is_due, Point at, double size) {
    visible = is_due;
    move_to(at);
    xscale = yscale = size;
}

void obj_mark::follow() {
    if (!marked)
        destroy(*this);
    else if (settle)
        settle(*this);
}

void obj_mark::press() {
    if (!is_panel_open()) first<obj_mtPool>()->give(mt_devId_p, *marked); // one may open in this very step
}
