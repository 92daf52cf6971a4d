// "This device is full": tells parents which animals are missing, and how much room they need; or that the
// game may not write them.
#pragma once

#include "assets/download_panels.h"

struct obj_full_device : Object<obj_full_device, obj_modal_panel> {
    void create() override;
    void destroyed() override;
    void draw() const override;

  private:
    Ref<obj_btn_ok> ok_;
    Caption text_;
    std::vector<Picture> houses_;
};

/// Whether packs found no room or could not be written.
bool is_device_full();
/// Shows the panel if so. Otherwise false.
bool tell_of_full_device();
