#include "light.h"

#include <algorithm>
#include <cmath>
#include <numeric>
#include <set>
#include <unordered_map>

namespace {

/// A coarse picture of something soft.
struct Field {
    Area box; // in pixels of the canvas
    int cell; // pixels to a cell
    int width, height;
    std::vector<float> values;

    Field(const Area& box, int cell)
        : box(box), cell(cell), width(box.width / cell), height(box.height / cell),
          values(std::size_t(width) * height) {}
    float& at(int x, int y) { return values[std::size_t(y) * width + x]; }
    float at(int x, int y) const { return values[std::size_t(y) * width + x]; }
    /// At a pixel of the canvas.
    float between(double x, double y) const {
        x = std::clamp((x - box.x) / cell - 0.5, 0., width - 1.001);
        y = std::clamp((y - box.y) / cell - 0.5, 0., height - 1.001);
        const int left = int(x), top = int(y);
        const float u = x - left, v = y - top;
        return (at(left, top) * (1 - u) + at(left + 1, top) * u) * (1 - v) +
               (at(left, top + 1) * (1 - u) + at(left + 1, top + 1) * u) * v;
    }
};

/// Adds how much of each cell the layer covers.
void cover(Field& field, const Layer& layer) {
    Field own(field.box, field.cell);
    const int right = layer.at.x - field.box.x, down = layer.at.y - field.box.y;
    for (int y = std::max(0, -down); y < std::min(layer.image.height, field.box.height - down); ++y)
        for (int x = std::max(0, -right); x < std::min(layer.image.width, field.box.width - right); ++x)
            own.at((x + right) / field.cell, (y + down) / field.cell) += layer.image.row(y)[x] >> 24;
    const float full = 255.f * field.cell * field.cell;
    for (std::size_t n = 0; n < own.values.size(); ++n)
        field.values[n] = std::max(field.values[n], std::min(1.f, own.values[n] / full));
}

/// A piece of ground fills a corner of its canvas: it goes on beyond the edges there, and is not round.
void continue_beyond(Field& field, int width, int height) {
    int left = std::max(0, (field.cell - 1 - field.box.x) / field.cell);
    int top = std::max(0, (field.cell - 1 - field.box.y) / field.cell);
    int right = std::min(field.width, (width - field.box.x) / field.cell) - 1;
    int bottom = std::min(field.height, (height - field.box.y) / field.cell) - 1;
    auto full = [&](int x, int y) { return field.at(x, y) > 0.9f; };
    const bool corners[] = {full(left, top), full(right, top), full(right, bottom), full(left, bottom)};
    if (!corners[0] && !corners[3]) left = 0;
    if (!corners[0] && !corners[1]) top = 0;
    if (!corners[1] && !corners[2]) right = field.width - 1;
    if (!corners[2] && !corners[3]) bottom = field.height - 1;
    for (int y = 0; y < field.height; ++y)
        for (int x = 0; x < field.width; ++x)
            field.at(x, y) = field.at(std::clamp(x, left, right), std::clamp(y, top, bottom));
}

void soften(Field& field, int times) {
    for (int n = 0; n < times; ++n) {
        const Field before = field;
        for (int y = 0; y < field.height; ++y)
            for (int x = 0; x < field.width; ++x) {
                const int l = std::max(0, x - 1), r = std::min(field.width - 1, x + 1);
                const int t = std::max(0, y - 1), b = std::min(field.height - 1, y + 1);
                field.at(x, y) =
                    (before.at(l, y) + before.at(r, y) + before.at(x, t) + before.at(x, b) + 4 * before.at(x, y)) / 8;
            }
    }
}

/// Blows a flat form up like a cushion: a coarse one first, then the finer ones from it.
Field blown_up(const Field& form) {
    const int width = form.width, height = form.height;
    const float broad = 0.3f * std::min(width, height); // beyond that, a form is level
    const float level = 1 / (4 + 1 / (broad * broad));
    Field swell(form.box, form.cell);
    if (std::min(width, height) > 8) {
        Field half(form.box, 2 * form.cell);
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) half.at(x / 2, y / 2) += form.at(x, y) / 4;
        half = blown_up(half);
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x)
                swell.at(x, y) =
                    4 * half.between(form.box.x + (x + 0.5) * form.cell, form.box.y + (y + 0.5) * form.cell);
    }
    for (int round = 0; round < 24; ++round)
        for (int y = 0; y < height; ++y)
            for (int x = 0; x < width; ++x) {
                const int l = std::max(0, x - 1), r = std::min(width - 1, x + 1);
                const int t = std::max(0, y - 1), b = std::min(height - 1, y + 1);
                swell.at(x, y) =
                    form.at(x, y) * level * (swell.at(l, y) + swell.at(r, y) + swell.at(x, t) + swell.at(x, b) + 1);
            }
    return swell;
}

float step(float from, float to, float value) {
    const float part = std::clamp((value - from) / (to - from), 0.f, 1.f);
    return part * part * (3 - 2 * part);
}

/// What fills its box to the corners is a panel, a table or a wall: it is flat, not round.
float roundness(const Field& form, const Area& box) {
    const float covered = std::accumulate(form.values.begin(), form.values.end(), 0.f) * form.cell * form.cell;
    return 1 - 0.75f * step(0.8f, 0.92f, covered / (float(box.width) * box.height));
}

/// How much light each place of a form gets: 0 where it is level, less than 0 in the shade.
Field lit(const Field& form, float roundness) {
    const int width = form.width, height = form.height;
    Field swell = blown_up(form);
    for (auto& value : swell.values) value = std::sqrt(2 * value);
    Field light(form.box, form.cell);
    constexpr float sun[] = {-0.42f, -0.74f, 0.52f};
    for (int y = 0; y < height; ++y)
        for (int x = 0; x < width; ++x) {
            const int l = std::max(0, x - 1), r = std::min(width - 1, x + 1);
            const int t = std::max(0, y - 1), b = std::min(height - 1, y + 1);
            const float dx = (swell.at(r, y) - swell.at(l, y)) * 0.5f, dy = (swell.at(x, b) - swell.at(x, t)) * 0.5f;
            light.at(x, y) = (-dx * sun[0] - dy * sun[1] + sun[2]) / std::sqrt(dx * dx + dy * dy + 1) - sun[2];
            light.at(x, y) *= roundness;
        }
    soften(light, 3);
    return light;
}

/// A soft turn into the shade, and in it a wash with one smooth edge. Dark fur stays dark in the sun, and white fur
/// gets a pale, warm shade.
std::uint32_t shaded(std::uint32_t pixel, float light, float shadow) {
    constexpr float warm[] = {255, 246, 214}, deep[] = {0.74f, 0.64f, 0.6f}, pale[] = {0.93f, 0.84f, 0.75f};
    const float white = step(135, 220, std::min({pixel & 255, pixel >> 8 & 255, pixel >> 16 & 255}));
    auto toned = [](float value) { return std::round(value * 32) / 32; }; // even areas make small files
    const float wash = step(0.42f, 0.47f, -light);
    const float line = step(0.95f, 1.3f, -light); // the pen presses harder there
    const float dark = toned(std::min(1.5f, 0.55f * step(0.1f, 1, -light) + 0.2f * wash + 0.6f * line + shadow));
    const float bright = toned(0.6f * step(0.02f, 0.45f, light));
    const float solid = step(80, 240, pixel >> 24); // light falls through glass
    std::uint32_t out = pixel & 0xff000000;
    for (int c = 0; c < 3; ++c) {
        float value = pixel >> (8 * c) & 255;
        value += std::max(0.f, warm[c] - value) * bright * value / 255;
        value *= 1 - solid * dark * (1 - deep[c] - white * (pale[c] - deep[c]));
        out |= std::uint32_t(value + 0.5f) << (8 * c);
    }
    return out;
}

/// The colour that it has most of.
std::uint32_t main_color(const Image& image) {
    std::unordered_map<std::uint32_t, int> counts;
    for (std::size_t n = 0; n < image.pixels.size(); n += 3)
        if (image.pixels[n] >> 24 > 250) ++counts[image.pixels[n]];
    const auto most = std::max_element(counts.begin(), counts.end(), [](auto& a, auto& b) {
        return std::pair(a.second, a.first) < std::pair(b.second, b.first);
    });
    return most == counts.end() ? 0 : most->first;
}

bool meet(const Layer& one, const Layer& other) {
    const int left = std::max(one.at.x, other.at.x), top = std::max(one.at.y, other.at.y);
    const int right = std::min(one.at.x + one.image.width, other.at.x + other.image.width);
    const int bottom = std::min(one.at.y + one.image.height, other.at.y + other.image.height);
    for (int y = top; y < bottom; y += 2)
        for (int x = left; x < right; x += 2)
            if (one.image.row(y - one.at.y)[x - one.at.x] >> 24 > 200 &&
                other.image.row(y - other.at.y)[x - other.at.x] >> 24 > 200)
                return true;
    return false;
}

bool is_hidden(const cairo_matrix_t& pose) { return pose.xx * pose.yy == pose.xy * pose.yx; }

/// Covers only what the head lies on in every pose: its shadow stays on the body, and must not be seen there alone.
void cover_for_good(Field& field, const Layer& body, const Layer& head) {
    Field lies(field.box, field.cell);
    cover(lies, head);
    if (std::ranges::all_of(lies.values, [](float value) { return value == 0; })) return;
    const int edge = 8 * field.cell;
    Field near({head.at.x - edge, head.at.y - edge, head.image.width + 2 * edge, head.image.height + 2 * edge},
               field.cell);
    cover(near, head);
    soften(near, 16);
    for (std::size_t n = 0; n < body.poses.size(); ++n) {
        if (is_hidden(body.poses[n])) continue;
        if (is_hidden(head.poses[n])) return;
        cairo_matrix_t way = head.poses[n];
        cairo_matrix_invert(&way);
        cairo_matrix_multiply(&way, &body.poses[n], &way);
        for (int y = 0; y < lies.height; ++y)
            for (int x = 0; x < lies.width; ++x) {
                if (lies.at(x, y) == 0) continue;
                double u = lies.box.x + (x + 0.5) * lies.cell, v = lies.box.y + (y + 0.5) * lies.cell;
                const float at_rest = near.between(u, v);
                cairo_matrix_transform_point(&way, &u, &v);
                lies.at(x, y) *= step(0.15f, 0.6f, near.between(u, v) / at_rest); // it may sway a little
            }
    }
    for (std::size_t n = 0; n < lies.values.size(); ++n) field.values[n] = std::max(field.values[n], lies.values[n]);
}

/// A head throws a shadow that stays with the body; a foot moves too much for that.
bool large(const Layer& one, const Layer& beside) {
    return one.image.width * one.image.height * 16 > beside.image.width * beside.image.height;
}

Area around(const std::vector<Layer>& layers, const std::set<int>& form) {
    int left = 1 << 30, top = left, right = -left, bottom = -left;
    for (int n : form) {
        const auto& image = layers[n].image;
        const auto at = layers[n].at;
        left = std::min(left, at.x), top = std::min(top, at.y);
        right = std::max(right, at.x + image.width), bottom = std::max(bottom, at.y + image.height);
    }
    return {left, top, right - left, bottom - top};
}

} // namespace

void shine_on(std::vector<Layer>& layers, int width, int height, double density) {
    std::vector<std::uint32_t> colors;
    for (const auto& layer : layers) colors.push_back(layer.flat ? 0 : main_color(layer.image));
    std::map<std::pair<int, int>, bool> met;
    auto joined = [&](int far, int near) {
        if (layers[near].closed || colors[near] != colors[far] || !colors[near]) return false;
        const auto [found, added] = met.try_emplace({far, near}, false);
        if (added) found->second = meet(layers[far], layers[near]);
        return found->second;
    };
    auto form_of = [&](int self) {
        const auto& seen = layers[self].together;
        std::set<int> form{self};
        for (std::size_t before = 0; before != form.size();) {
            before = form.size();
            for (std::size_t a = 0; a < seen.size(); ++a)
                for (std::size_t b = a + 1; b < seen.size(); ++b)
                    if (form.contains(seen[a]) != form.contains(seen[b]) && joined(seen[a], seen[b]))
                        form.insert({seen[a], seen[b]});
        }
        return form;
    };

    std::map<std::set<int>, Field> lights;
    for (int n = 0; n < int(layers.size()); ++n) {
        auto& layer = layers[n];
        if (!colors[n]) continue;
        const int self = layer.on < 0 ? n : layer.on;
        const auto form = form_of(self);
        const auto tight = around(layers, form);
        const int cell = std::ceil(std::max(density, std::max(tight.width, tight.height) / 106.));
        const int whole = 16 * cell; // so that it can be halved
        const Area box{tight.x - 3 * cell, tight.y - 3 * cell, ((tight.width + 6 * cell) / whole + 1) * whole,
                       ((tight.height + 6 * cell) / whole + 1) * whole};
        if (!lights.contains(form)) {
            Field flat(box, cell);
            for (int part : form) cover(flat, layers[part]);
            const float round = roundness(flat, tight);
            continue_beyond(flat, width, height);
            lights.emplace(form, lit(flat, round));
        }
        const auto& light = lights.at(form);

        Field above(box, cell);
        bool nearer = false;
        for (int other : layers[self].together) {
            if (nearer && other != n && !form.contains(other) && colors[other] && large(layers[other], layers[self]))
                cover_for_good(above, layers[self], layers[other]);
            nearer |= other == self;
        }
        Field covered = above; // seen only once the head has moved away: the shadow must not stay there as a patch
        soften(covered, 16);
        soften(above, 8);

        for (int y = 0; y < layer.image.height; ++y)
            for (int x = 0; x < layer.image.width; ++x) {
                auto& pixel = layer.image.row(y)[x];
                const double u = layer.at.x + x, v = layer.at.y + y;
                if (!(pixel >> 24)) continue;
                const float hidden = step(0.4f, 0.85f, covered.between(u, v));
                const float shadow = above.between(u - cell, v - 3 * cell) * (1 - hidden);
                pixel = shaded(pixel, light.between(u, v), 0.9f * shadow);
            }
    }
}
