// Turns texts into pictures, in every script of the game's languages.
#include "engine/graphics/color.h"
#include "engine/graphics/picture_data.h"

#include <pango/pangocairo.h>

#include <cstring>
#include <unordered_map>

namespace {
struct Release {
    void operator()(PangoContext* p) const { g_object_unref(p); }
    void operator()(PangoLayout* p) const { g_object_unref(p); }
    void operator()(PangoFontDescription* p) const { pango_font_description_free(p); }
    void operator()(cairo_font_options_t* p) const { cairo_font_options_destroy(p); }
    void operator()(cairo_surface_t* p) const { cairo_surface_destroy(p); }
    void operator()(cairo_t* p) const { cairo_destroy(p); }
};
template <class T> using Held = std::unique_ptr<T, Release>;

constexpr double density = 2; // pixels a unit, as the game's pictures have them
/// Letters are traced with a round pen of this width, as a share of their size. That makes them bold and rounds off
/// sharp corners, in every script alike.
constexpr double bold_pen = 0.07, thin_pen = 0.03;
/// From line to line, as a share of the letters' size. Fonts disagree widely about it.
constexpr double line_height = 1.36;

/// Each language has a font of its own; digits and names in another script come from the second.
std::string fonts_for(std::string_view language) {
    static const std::unordered_map<std::string_view, std::string> fonts{
        {"ar", "Noto Sans Arabic"},     {"fa", "Noto Sans Arabic"}, {"he", "Noto Sans Hebrew"},
        {"hi", "Noto Sans Devanagari"}, {"th", "Noto Sans Thai"},   {"zh", "Noto Sans CJK SC"},
        {"ja", "Noto Sans CJK JP"},     {"ko", "Noto Sans CJK KR"},
    };
    const auto own = fonts.find(language);
    return own == fonts.end() ? "Noto Sans" : own->second + ",Noto Sans";
}

Held<PangoLayout> lay_out(const std::string& text, const TextStyle& style, double size) {
    const Held<PangoContext> context(pango_font_map_create_context(pango_cairo_font_map_get_default()));
    const Held<cairo_font_options_t> options(cairo_font_options_create());
    cairo_font_options_set_hint_style(options.get(), CAIRO_HINT_STYLE_NONE);
    cairo_font_options_set_hint_metrics(options.get(), CAIRO_HINT_METRICS_OFF);
    pango_cairo_context_set_font_options(context.get(), options.get());
    pango_context_set_language(context.get(), pango_language_from_string(style.language.c_str()));

    const Held<PangoFontDescription> font(pango_font_description_from_string(fonts_for(style.language).c_str()));
    pango_font_description_set_absolute_size(font.get(), size * density * PANGO_SCALE);

    Held<PangoLayout> layout(pango_layout_new(context.get()));
    pango_layout_set_font_description(layout.get(), font.get());
    pango_layout_set_alignment(layout.get(), PANGO_ALIGN_CENTER);
    pango_layout_set_wrap(layout.get(), PANGO_WRAP_WORD);
    if (style.widest_line > 0) pango_layout_set_width(layout.get(), int(style.widest_line * density * PANGO_SCALE));
    pango_layout_set_text(layout.get(), text.data(), int(text.size()));
    PangoFontMetrics* metrics = pango_context_get_metrics(context.get(), font.get(), nullptr);
    const double own_height = pango_font_metrics_get_height(metrics) / double(PANGO_SCALE) / density / size;
    pango_font_metrics_unref(metrics);
    if (own_height > line_height) pango_layout_set_line_spacing(layout.get(), float(line_height / own_height));
    return layout;
}

Box box_of(const PangoRectangle& r) {
    const double scale = PANGO_SCALE;
    return {r.x / scale, r.y / scale, (r.x + r.width) / scale, (r.y + r.height) / scale};
}

/// A laid-out text, and where its ink lies. In pixels.
struct Written {
    Held<PangoLayout> layout;
    double size;
    Box ink, lines;

    Written(const std::string& text, const TextStyle& style) : size(style.size) {
        const double room = style.widest_line * density;
        layout = lay_out(text, style, size);
        measure();
        // A word is never broken: one that is wider than the line makes the whole text smaller.
        for (int attempt = 0; room > 0 && ink.width() > room + 1 && attempt < 4; ++attempt) {
            size *= room / ink.width();
            layout = lay_out(text, style, size);
            measure();
        }
        if (room > 0 && pango_layout_get_line_count(layout.get()) > 1) even_out(room);
    }

  private:
    void measure() {
        PangoRectangle ink_area, line_area;
        pango_layout_get_extents(layout.get(), &ink_area, &line_area);
        ink = box_of(ink_area);
        const double height = pango_layout_get_line_count(layout.get()) * line_height * size * density;
        lines = Box::around(box_of(line_area).middle(), 0, height);
    }

    /// As narrow as the same number of lines allows, so that no single word is left over for the last one.
    void even_out(double room) {
        const int count = pango_layout_get_line_count(layout.get());
        double too_narrow = room / count / 2;
        while (room - too_narrow > size / 2) {
            const double width = (room + too_narrow) / 2;
            pango_layout_set_width(layout.get(), int(width * PANGO_SCALE));
            measure();
            const bool fits = pango_layout_get_line_count(layout.get()) == count && ink.width() <= width + 1;
            (fits ? room : too_narrow) = width;
        }
        pango_layout_set_width(layout.get(), int(room * PANGO_SCALE));
        measure();
    }
};

double pen_width(const Written& text, const TextStyle& style) {
    return text.size * (style.bold ? bold_pen : thin_pen) * density;
}

void choose(cairo_t* pen, std::uint32_t color) {
    const Color c(color);
    cairo_set_source_rgb(pen, c.red / 255.0, c.green / 255.0, c.blue / 255.0);
}

Pixels paint(const Written& text, const TextStyle& style, const Box& area, int width, int height) {
    const Held<cairo_surface_t> image(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height));
    const Held<cairo_t> pen(cairo_create(image.get()));
    cairo_translate(pen.get(), -area.left, -area.top);
    cairo_set_line_join(pen.get(), CAIRO_LINE_JOIN_ROUND);
    cairo_set_antialias(pen.get(), CAIRO_ANTIALIAS_FAST);
    pango_cairo_layout_path(pen.get(), text.layout.get());
    const double round = pen_width(text, style);
    if (style.outline > 0) {
        choose(pen.get(), style.outline_color);
        cairo_set_line_width(pen.get(), round + 2 * style.outline * density);
        cairo_stroke_preserve(pen.get());
    }
    choose(pen.get(), style.color);
    cairo_set_line_width(pen.get(), round);
    cairo_stroke_preserve(pen.get());
    cairo_fill(pen.get());
    cairo_surface_flush(image.get());

    Pixels pixels{width, height, std::vector<std::uint8_t>(std::size_t(width) * height * 4)};
    const unsigned char* from = cairo_image_surface_get_data(image.get());
    const int stride = cairo_image_surface_get_stride(image.get());
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            std::uint32_t argb;
            std::memcpy(&argb, from + std::ptrdiff_t(y) * stride + x * 4, 4);
            std::uint8_t* to = &pixels.bytes[(std::size_t(y) * width + x) * 4];
            to[0] = argb >> 16, to[1] = argb >> 8, to[2] = argb, to[3] = argb >> 24;
        }
    return pixels;
}
}

Picture text_picture(std::string_view text, const TextStyle& style) {
    char* valid = g_utf8_make_valid(text.data(), gssize(text.size()));
    const std::string sound = valid;
    g_free(valid);
    const auto written = std::make_shared<const Written>(sound, style);
    if (written->ink.empty()) return {};

    // As wide as its ink, so that blanks at its ends push nothing aside; as high as its lines, so that a text without
    // tall letters stands no higher than others.
    const Box inked = written->ink.grown(style.outline * density + pen_width(*written, style) / 2 + 1);
    const Box area{std::floor(inked.left), std::floor(std::min(inked.top, written->lines.top)), inked.right,
                   std::max(inked.bottom, written->lines.bottom)};
    const int width = std::min(longest_side, int(std::ceil(area.width())));
    const int height = std::min(longest_side, int(std::ceil(area.height())));

    auto data = std::make_shared<PictureData>();
    data->density = density;
    data->width = width / density, data->height = height / density;
    data->origin = {(written->ink.middle().x - area.left) / density, (written->lines.middle().y - area.top) / density};
    data->pixels = [=] { return paint(*written, style, area, width, height); };
    return Picture(std::move(data));
}
