// The backdrop and the parts of panels.
#include "core/dialogs.h"

#include "core/blur.h"
#include "core/languages.h"
#include "core/view.h"
#include "engine/graphics/draw.h"

namespace {
// Ties a panel and its blurred backdrop together, so that closing either removes both. A touch
// beside the panel goes through press to close, which destroys the backdrop, then the panel, and
// then runs the callback. The destroyed backdrop leaves a copy that only fades out. Buttons and
// decorations share the helpers that dress and draw them, and appear by gaining a little alpha in
// each step.
constexpr double fade_in = 0.15, blur_fade = 0.2;

/// The blurred picture of a panel that has gone. It no longer blocks touches.
struct obj_blur_fading : Object<obj_blur_fading> {
    void step() override {
        alpha -= blur_fade;
        if (alpha <= 0) destroy(*this);
    }
    void room_end(bool held) override {
        if (!held) destroy(*this);
    }
};

void draw_with_caption(const Instance& one, const Caption& caption, bool disabled) {
    if (disabled) {
        ShaderScope gray("shd_desaturateL");
        one.draw_self();
    } else {
        one.draw_self();
    }
    caption.draw(one.placement(), one.alpha);
}
// The picture is set first because the widest line is a share of the width: 0.8 of a button 200
// wide gives 160.
void dress(Instance& one, Caption& caption, const dlg_btn& from) {
    one.set_picture(from.spr);
    one.xscale = from.x_sc, one.yscale = from.y_sc;
    caption.text = from.text;
    caption.size = from.text_size;
    caption.color = from.color;
    caption.widest_line = from.w_cf * one.width();
}
}

void obj_blur::create() {
    const Picture screen = get_blur_back(138);
    set_picture(screen.with_origin({screen.width() / 2, screen.height() / 2}));
    const Box view = view_box();
    move_to(view.middle());
    // The small picture is stretched over the whole view, ten times for a view 1380 wide and a
    // picture of 138. Its origin in the middle makes it cover the view evenly.
    xscale = view.width() / screen.width(), yscale = view.height() / screen.height();
    alpha = 0;
}
void obj_blur::destroyed() {
    if (room_ends_) return;
    auto& rest = ::create<obj_blur_fading>(x, y, depth);
    rest.set_picture(picture());
    rest.xscale = xscale, rest.yscale = yscale;
    // Starting from the present alpha avoids a jump when a backdrop goes before it has fully
    // appeared.
    rest.alpha = alpha;
}
void obj_blur::step() { alpha = std::min(alpha + blur_fade, 1.0); }
void obj_blur::press() {
    // This test comes before the choice below, so mt_ignore also keeps `outside` from being
    // called.
    if (mt_ignore || (is_inside && is_inside(finger()))) return;
    if (outside)
        outside();
    else
        close();
}
// Both functions are taken out before anything is destroyed. Removing the panel calls close again
// from its destroyed method, and that second call must find them empty, or they would run twice.
void obj_blur::close() {
    const auto panel = std::exchange(close_panel, {});
    const auto after = std::exchange(callback, {});
    destroy(*this);
    if (panel) panel();
    if (after) after();
}
void obj_blur::room_end(bool held) {
    if (held) return;
    // Set before close, so that destroyed leaves no fading copy behind; the callback is emptied
    // because nobody closed the panel by hand.
    room_ends_ = true;
    callback = {};
    close();
}

void obj_modal_panel::create() {
    backdrop = ::create<obj_blur>(x, y, depth + 1);
    backdrop->is_inside = [this](Point p) { return bounds().has(p); };
    backdrop->close_panel = [panel = Ref(*this)] {
        if (panel) destroy(*panel);
    };
}
void obj_modal_panel::destroyed() {
    if (backdrop) backdrop->close();
}

Caption::Caption(std::string text, double size, Color color, double widest_line, std::string language)
    : text(std::move(text)), size(size), color(color), widest_line(widest_line), language(std::move(language)) {}

void Caption::draw(const Placement& at, double alpha) const {
    if (text.empty()) return;
    const std::string& written_in = language.empty() ? global::locale : language;
    // The language is part of the key, so a change of language makes a new picture even for the
    // same text. Color and alpha are applied while drawing and need none.
    if (made_of_ != written_in + text) {
        picture_ = text_picture(text, {.size = size, .widest_line = widest_line, .language = written_in});
        made_of_ = written_in + text;
    }
    draw_picture(picture_, 0, at, {color, alpha});
}

// Goes down one size at a time until the text fits, with 4 units to spare in width. It stops at 14
// or below even if the text is still too large, and a size that starts there is not tested.
Caption caption_within(double width, double height, const std::string& text, double size, Color color) {
    const auto fits = [&] {
        const Picture written = text_picture(text, {.size = size, .widest_line = width, .language = global::locale});
        return written.width() <= width + 4 && written.height() <= height;
    };
    while (size > 14 && !fits()) --size;
    return {text, size, color, width};
}

void obj_dlg_btn::set(const dlg_btn& from) {
    dress(*this, caption, from);
    callback = from.callback;
}
void obj_dlg_btn::press() {
    if (!disabled) Base::press();
}
void obj_dlg_btn::act() {
    // Asked again here because act can be called without a press, and the button may have been
    // disabled during its squash.
    if (disabled) return;
    const auto first = callback, then = after_callback; // the first may remove the button
    if (first) first();
    if (then) then();
}
void obj_dlg_btn::step() {
    Base::step();
    alpha = std::min(alpha + fade_in, 1.0);
}
void obj_dlg_btn::draw() const { draw_with_caption(*this, caption, disabled); }
void obj_dlg_btn::room_end(bool held) {
    if (!held) destroy(*this);
}

void obj_dlg_decor::set(const dlg_btn& from) { dress(*this, caption, from); }
void obj_dlg_decor::step() { alpha = std::min(alpha + fade_in, 1.0); }
void obj_dlg_decor::draw() const { draw_with_caption(*this, caption, disabled); }
void obj_dlg_decor::room_end(bool held) {
    if (!held) destroy(*this);
}
