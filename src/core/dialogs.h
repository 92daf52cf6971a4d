// Panels over a screen: the blurred backdrop behind them, and the buttons and captions on them.
#pragma once

#include "core/buttons.h"

#include <functional>
#include <vector>

/// Covers the screen behind a panel, shows it blurred and takes every touch that falls beside the panel: such a touch
/// closes the panel. While one of these exists, a panel is open.
struct obj_blur : Object<obj_blur, mtObj> {
    std::function<void()> close_panel;    // removes the panel in front of it
    std::function<bool(Point)> is_inside; // a touch there does not close the panel
    std::function<void()> callback;       // called after the panel was closed by hand, not by leaving the room
    std::function<void()> outside;        // what a touch beside the panel does instead of closing
    bool mt_ignore = false;               // only the panel's own buttons close it

    void close();

    void create() override;
    void destroyed() override;
    void press() override;
    void step() override;
    bool touchable_in_show() const override { return true; }
    void room_end(bool held) override;

  private:
    bool room_ends_ = false;
};

/// A panel that blocks everything behind it. When it or its backdrop goes, the other goes too.
struct obj_modal_panel : Object<obj_modal_panel> {
    Ref<obj_blur> backdrop;

    void create() override;
    void destroyed() override;
};

/// A caption as a picture, which is made when it is first needed, and again when it changes.
struct Caption {
    std::string text;
    double size = 22;
    Color color = white;
    double widest_line = 0; // units
    std::string language;   // empty: the present one

    Caption() = default;
    Caption(std::string text, double size, Color color, double widest_line = 0, std::string language = {});

    void draw(const Placement&, double alpha = 1) const;

  private:
    mutable Picture picture_;
    mutable std::string made_of_;
};
/// A caption that is made smaller if its language needs more room.
Caption caption_within(double width, double height, const std::string& text, double size, Color);

struct obj_dlg_btn : Object<obj_dlg_btn, obj_btn> {
    std::function<void()> callback, after_callback;
    Caption caption;
    bool disabled = false; // gray, and does not react

    void set(const dlg_btn&);
    void press() override;
    void act() override;
    void step() override;
    void draw() const override;
    void room_end(bool held) override;
};

/// A picture with a caption that nobody can press.
struct obj_dlg_decor : Object<obj_dlg_decor> {
    Caption caption;
    bool disabled = false;

    void set(const dlg_btn&);
    void step() override;
    void draw() const override;
    void room_end(bool held) override;
};

inline bool is_panel_open() { return exists<obj_blur>(); }
