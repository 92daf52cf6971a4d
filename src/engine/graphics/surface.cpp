// Surfaces: drawing into them, copying, reading back.
#include "engine/graphics/picture_data.h"
#include "engine/graphics/renderer.h"

#include <fstream>

struct Surface::State {
    std::shared_ptr<PictureData> data = std::make_shared<PictureData>();
    Picture picture;
};

namespace {
struct Area { // in pixels
    int left, top, width, height;
};

Area pixels_of(const PictureData& data, const Box& part) {
    const double across = data.surface_width / data.width, down = data.surface_height / data.height;
    const auto length = [](double n) { return std::clamp(int(std::lround(n)), 1, longest_side); };
    return {int(std::lround(part.left * across)), int(std::lround(part.top * down)), length(part.width() * across),
            length(part.height() * down)};
}

Box whole(const PictureData& data) { return {0, 0, data.width, data.height}; }

std::shared_ptr<PictureData> surface_data(double width, double height, int pixel_width, int pixel_height) {
    auto data = std::make_shared<PictureData>();
    data->width = width, data->height = height;
    data->surface_width = std::clamp(pixel_width, 1, longest_side);
    data->surface_height = std::clamp(pixel_height, 1, longest_side);
    data->density = data->surface_width / width;
    return data;
}

void draw_into(const PictureData& data, const Box& shown) {
    renderer::push_target({data.texture().name(), data.surface_width, data.surface_height, shown});
}
}

Surface::Surface(double width, double height, double density) : state_(std::make_unique<State>()) {
    width = std::max(width, 1 / density), height = std::max(height, 1 / density);
    state_->data = surface_data(width, height, int(std::lround(width * density)), int(std::lround(height * density)));
    state_->data->live = true;
    state_->picture = Picture(state_->data);
}
Surface::~Surface() = default;
Surface::Surface(Surface&&) noexcept = default;
Surface& Surface::operator=(Surface&&) noexcept = default;

double Surface::width() const { return state_->data->width; }
double Surface::height() const { return state_->data->height; }
const Picture& Surface::picture() const { return state_->picture; }

void Surface::clear(Color color, double alpha) {
    if (!can_draw()) return;
    draw_into(*state_->data, whole(*state_->data));
    renderer::clear(color, alpha);
    renderer::pop_target();
}

Picture Surface::copy() const { return copy(whole(*state_->data)); }

Picture Surface::copy(const Box& part) const {
    const PictureData& from = *state_->data;
    const Area area = pixels_of(from, part);
    auto data = surface_data(part.width(), part.height(), area.width, area.height);
    if (can_draw()) data->set_texture(from.texture().copy(area.left, area.top, area.width, area.height));
    return Picture(std::move(data));
}

std::vector<std::uint8_t> Surface::read(const Box& part) const {
    const Area area = pixels_of(*state_->data, part);
    if (!can_draw()) return std::vector<std::uint8_t>(std::size_t(area.width) * area.height * 4);
    auto pixels = state_->data->texture().read(area.left, area.top, area.width, area.height);
    divide_alpha(pixels.bytes);
    return std::move(pixels.bytes);
}

std::string Surface::png(const Box& part) const {
    const Area area = pixels_of(*state_->data, part);
    return write_png(area.width, area.height, read(part));
}

bool Surface::save_png(const std::string& path) const {
    std::ofstream out(path, std::ios::binary);
    out << png(whole(*state_->data));
    return bool(out.flush());
}

TargetScope::TargetScope(Surface& surface, Point left_top) {
    if (can_draw()) draw_into(*surface.state_->data, whole(*surface.state_->data).moved(left_top.x, left_top.y));
}
TargetScope::~TargetScope() {
    if (can_draw()) renderer::pop_target();
}
