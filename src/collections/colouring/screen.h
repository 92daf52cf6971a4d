// What stands around a page: colours, brush, progress, and the buttons.
#pragma once

#include "core/buttons.h"

/// The room's music makes way for the page's own sounds.
void soften_music(bool);

/// The paints. One of them is chosen, at first by chance.
struct obj_palette : Object<obj_palette> {
    int ind = 0;
    Color color() const;

    void create() override;
};

struct obj_color_sel : Object<obj_color_sel, mtObj> {
    int ind = 0;

    void create() override;
    void press() override;
    void draw() const override;

  private:
    Picture chosen_, at_rest_; // what lies over the paint
};

/// Shows the chosen colour.
struct obj_brushe : Object<obj_brushe> {
    void create() override;
    void draw() const override;

  private:
    Picture hair_;
};

struct obj_coloring_progress : Object<obj_coloring_progress> {
    double current_prg = 0;

    void create() override;
    void step() override;
    void draw() const override;

  private:
    Picture front_;
    double from_ = 0, to_ = 0, way_ = 1; // 1: it has arrived
};

/// Plays a page that is nearly done, and lets it stand still again.
struct obj_bntPlayStop : Object<obj_bntPlayStop, obj_btn_2> {
    bool is_shown() const { return at_least(alpha, 1); }
    /// Play has not been pressed on this page yet.
    bool needs_hint() const { return needs_hint_; }
    void stop();

    void create() override;
    void step() override;
    void act() override;

  private:
    Picture play_, stop_;
    bool needs_hint_ = true;
};

/// Takes back one region, or one after the other as long as it is held.
struct obj_paint_btn_clear : Object<obj_paint_btn_clear, mtObj> {
    /// A finger that taps it twice may slip beside it, and would colour again what was just taken back.
    bool bars_taps() const;

    void create() override;
    void press() override;
    void step() override;
    void global_release() override;
    void draw() const override;

  private:
    void take_back();
    int count_clear_ = -1; // steps that it has been held; -1: it is not
    std::optional<std::uint64_t> used_at_;
};

/// Leads to another page once this one has played.
struct obj_next_coloring_btn : Object<obj_next_coloring_btn, obj_btn_2> {
    bool offered = false;

    void create() override;
    void step() override;
    void act() override;
    void draw() const override;

  private:
    int shown_for_ = 0; // steps
};

struct obj_goto_gallery_btn : Object<obj_goto_gallery_btn, obj_btn_2> {
    void create() override;
    void act() override;
    void key(input::Key) override;
};

/// Puts it all in its place.
struct obj_coloring_controller : Object<obj_coloring_controller> {
    void create() override;
    void key(input::Key) override;
};
