// Buttons, dialogs and drawing from an earlier toolkit.
#pragma once

#include "core/buttons.h"
#include "core/dialogs.h"

/// Acts once it has sprung back. With a `timeout`, it acts in every step after being held for that long.
struct obj_btn1 : Object<obj_btn1, mtObj> {
    std::function<void()> callback;
    int timeout = 0;
    Picture popUp; // shows until the timeout is over
    Point popUpOff;

    void press() override;
    void global_release() override { popDown_ = false; }
    void step() override;
    void draw() const override;

  private:
    PressAnim squash_;
    bool popDown_ = false;
    int time_ = 0;
    double popUpAlpha_ = 0;
};

/// A message that the child closes with its cross, with OK, or by tapping beside it.
struct obj_dlg : Object<obj_dlg, obj_modal_panel> {
    Caption message;
    bool ok_btn = false;

    void init(std::string_view text_key, double text_size = 24);
    void close() { destroy(*this); }

    void create() override;
    void destroyed() override;
    void draw() const override;

  private:
    void add_button(const dlg_btn&);
    std::vector<Ref<obj_dlg_btn>> btns_;
};

struct Outline {
    double width = 10; // units
    Color color = white;
    double blur = 2; // units; 0: sharp
};
/// The picture with an outline around it.
Picture outline_sprite_get(const Picture&, const Outline& = {});
/// A blurred copy; the radius is in units. A smaller `downscale` is faster and coarser.
Picture blur_area(const Picture&, double radius, double downscale = 0.5);
