// Loads pictures, keeps each file once, and knows their shapes.
#include "engine/graphics/picture.h"

#include "engine/graphics/late_pictures.h"
#include "engine/graphics/mesh.h"
#include "engine/graphics/picture_data.h"
#include "engine/graphics/renderer.h"
#include "engine/graphics/skeleton_source.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

#include <fmt/format.h>

#include <fstream>
#include <sstream>
#include <stdexcept>
#include <unordered_map>

Picture::Picture(std::shared_ptr<const PictureData> data) : data_(std::move(data)) {
    if (data_) origin_ = data_->origin;
}

double Picture::width() const { return data_ ? data_->width : 0; }
double Picture::height() const { return data_ ? data_->height : 0; }
int Picture::frames() const { return data_ ? data_->frames : 0; }
std::string_view Picture::file() const { return data_ ? std::string_view(data_->file) : std::string_view(); }
const SkeletonData* Picture::skeleton() const { return data_ ? data_->skeleton.get() : nullptr; }

Picture Picture::with_origin(Point origin) const {
    Picture other = *this;
    other.origin_ = origin;
    return other;
}

Box Picture::box() const { return {-origin_.x, -origin_.y, width() - origin_.x, height() - origin_.y}; }

// --- files ------------------------------------------------------------------------------------------------------

namespace {
Point middle_of(double width, double height) { return {std::floor(width / 2), std::floor(height / 2)}; }

/// `frames` is 0 where the file itself says how many.
std::shared_ptr<PictureData> still(const PngFacts& facts, int frames, std::function<Pixels()> pixels) {
    if (frames == 0) frames = facts.frames;
    if (frames > facts.width) throw std::runtime_error("it cannot have so many frames");
    auto data = std::make_shared<PictureData>();
    data->density = facts.density;
    data->frames = frames;
    data->width = facts.width / frames / facts.density;
    data->height = facts.height / facts.density;
    data->origin = facts.origin.value_or(middle_of(data->width, data->height));
    data->pixels = std::move(pixels);
    return data;
}

std::shared_ptr<PictureData> read_still(std::string_view file, int frames) {
    const std::string path = files::path(file);
    if (path.empty()) throw std::runtime_error("there is no such file");
    std::ifstream in(path, std::ios::binary);
    const PngFacts facts = read_png_facts(in);
    return still(facts, frames, [name = std::string(file), facts] {
        Pixels pixels = read_png(files::read(name).value_or(""));
        if (pixels.width != facts.width || pixels.height != facts.height)
            throw std::runtime_error("it changed while the game ran");
        return pixels;
    });
}

std::shared_ptr<PictureData> read_skeleton(std::string_view file) {
    SkeletonFile skeleton = load_skeleton_file(file);
    if (!skeleton.data) return nullptr;
    auto data = std::make_shared<PictureData>();
    data->width = skeleton.width, data->height = skeleton.height;
    data->origin = skeleton.origin;
    data->frames = std::max(1, skeleton.frames);
    data->skeleton = std::move(skeleton.data);
    return data;
}

Picture load(std::string_view file, int frames) {
    static std::unordered_map<std::string, std::weak_ptr<const PictureData>> held;
    auto& known = held[fmt::format("{} {}", file, frames)];
    if (auto data = known.lock()) return Picture(data);
    try {
        auto data = file.ends_with(".json") ? read_skeleton(file) : read_still(file, frames);
        if (!data) return {};
        data->file = file;
        known = data;
        return Picture(data);
    } catch (const std::runtime_error& error) {
        log_book::fault(fmt::format("Picture {}: {}.", file, error.what()));
        files::drop_damaged(file);
        return {};
    }
}
}

Picture load_picture(std::string_view file) { return load(file, 0); }
Picture load_strip(std::string_view file, int frames) { return load(file, std::max(1, frames)); }

Picture picture_from_pixels(int width, int height, std::span<const std::uint8_t> straight, double density, int frames) {
    Pixels pixels{width, height, {straight.begin(), straight.end()}};
    multiply_alpha(pixels.bytes);
    return Picture(still({width, height, density, frames, {}}, 0, [pixels = std::move(pixels)] { return pixels; }));
}

Picture picture_from_png(std::string file) {
    try {
        std::istringstream in(file);
        const PngFacts facts = read_png_facts(in);
        return Picture(still(facts, 0, [file = std::move(file)] { return read_png(file); }));
    } catch (const std::runtime_error& error) {
        log_book::fault(fmt::format("Picture of a save: {}.", error.what()));
        return {};
    }
}

const Picture& placeholder_picture() {
    static const Picture square = [] {
        constexpr int side = 64;
        std::vector<std::uint8_t> pixels;
        for (int y = 0; y < side; ++y)
            for (int x = 0; x < side; ++x) {
                const bool rim = std::min({x, y, side - 1 - x, side - 1 - y}) < 3;
                const std::uint8_t gray = rim ? 170 : 215;
                pixels.insert(pixels.end(), {gray, gray, gray, 255});
            }
        return picture_from_pixels(side, side, pixels);
    }();
    return square;
}

const Picture& pixel_picture() {
    static const Picture pixel = picture_from_pixels(1, 1, std::vector<std::uint8_t>(4, 255));
    return pixel;
}

// --- pixels -----------------------------------------------------------------------------------------------------

namespace {
/// Each frame is padded with this much of its own edge, so that it never shows its neighbour's, however small it is.
constexpr int rim = 4;

/// Puts padded frames into rows, as square as possible: long strips would exceed a graphics card's limits.
Pixels set_apart(const Pixels& strip, int frames, std::vector<PictureData::Area>& areas) {
    const int width = strip.width / frames, height = strip.height;
    const int cell_width = width + 2 * rim, cell_height = height + 2 * rim;
    const int columns = std::clamp(int(std::sqrt(double(frames) * cell_height / cell_width) + 0.5), 1, frames);
    const int rows = (frames + columns - 1) / columns;

    Pixels sheet{columns * cell_width, rows * cell_height, {}};
    sheet.bytes.resize(std::size_t(sheet.width) * sheet.height * 4);
    for (int frame = 0; frame < frames; ++frame) {
        const int left = frame % columns * cell_width, top = frame / columns * cell_height;
        for (int y = 0; y < cell_height; ++y)
            for (int x = 0; x < cell_width; ++x) {
                const int from_x = frame * width + std::clamp(x - rim, 0, width - 1);
                const int from_y = std::clamp(y - rim, 0, height - 1);
                std::copy_n(&strip.bytes[(std::size_t(from_y) * strip.width + from_x) * 4], 4,
                            &sheet.bytes[(std::size_t(top + y) * sheet.width + left + x) * 4]);
            }
        areas.push_back({float(left + rim) / sheet.width, float(top + rim) / sheet.height,
                         float(left + rim + width) / sheet.width, float(top + rim + height) / sheet.height});
    }
    return sheet;
}

Pixels pixels_or_stand_in(const std::function<Pixels()>& read, std::string_view file, int frames) {
    try {
        return read();
    } catch (const std::runtime_error& error) {
        log_book::fault(fmt::format("Picture {}: {}.", file.empty() ? "of a save" : file, error.what()));
        files::drop_damaged(file);
    }
    Pixels gray{frames, 1, {}};
    gray.bytes.resize(std::size_t(frames) * 4, 170);
    return gray;
}

/// Down to a quarter of the size; any smaller, and neighbours on a page would mix.
constexpr int smaller_copies = 2;
}

std::function<PictureData::Sheet()> PictureData::reader() const {
    return [read = pixels, file = file, frames = frames, density = density] {
        Sheet sheet;
        Pixels all = pixels_or_stand_in(read, file, frames);
        if (frames > 1)
            all = set_apart(all, frames, sheet.areas);
        else
            sheet.areas.push_back({0, 0, 1, 1});
        const bool is_backdrop = density < 2 && all.width >= 1400; // shown at about its own size
        sheet.seen = find_areas(all);
        sheet.sizes.push_back(std::move(all));
        for (int copy = 0; copy < smaller_copies && !is_backdrop; ++copy) {
            const Pixels& last = sheet.sizes.back();
            if (std::min(last.width, last.height) < 2) break;
            sheet.sizes.push_back(half(last));
        }
        return sheet;
    };
}

const Texture& PictureData::make_texture() const {
    if (!pixels) {
        set_texture(Texture(surface_width, surface_height));
        return texture_;
    }
    if (late_pictures::leaves_out(*this)) {
        static const Picture clear = picture_from_pixels(1, 1, std::vector<std::uint8_t>(4));
        areas_.assign(std::size_t(frames), {0, 0, 1, 1});
        return clear.data().texture();
    }
    Sheet sheet = coming.valid() ? coming.get() : reader()();
    areas_ = std::move(sheet.areas);
    texture_ = Texture(sheet.sizes);
    renderer::set_areas(texture_.name(), std::move(sheet.seen));
    return texture_;
}

void PictureData::set_texture(Texture texture) const {
    texture_ = std::move(texture);
    areas_.assign(1, {0, 0, 1, 1});
}

void PictureData::find_shape() const {
    const Pixels all =
        pixels ? pixels_or_stand_in(pixels, file, frames) : texture_.read(0, 0, texture_.width(), texture_.height());
    shape_.width = all.width, shape_.height = all.height;
    shape_.covered.resize(std::size_t(all.width) * all.height);
    for (std::size_t i = 0; i < shape_.covered.size(); ++i) shape_.covered[i] = all.bytes[i * 4 + 3] > 127;
}

bool PictureData::covers(int frame, double across, double down) const {
    // In a picture drawn at size 0 no point is a number, and none of them lies in it.
    if (!(across >= 0 && down >= 0 && across < 1 && down < 1)) return false;
    if (live) return texture_.read(int(across * texture_.width()), int(down * texture_.height()), 1, 1).bytes[3] > 127;
    if (shape_.covered.empty()) find_shape();
    if (shape_.covered.empty()) return false;
    const int frame_width = shape_.width / frames;
    const int x = int(across * frame_width) + frame * frame_width, y = int(down * shape_.height);
    return shape_.covered[std::size_t(y) * shape_.width + x];
}

bool picture_covers(const Picture& picture, int frame, Point p) {
    if (!picture || picture.width() <= 0 || picture.height() <= 0) return false;
    if (picture.skeleton()) return picture.box().has(p);
    const Point inside = p + picture.origin();
    return picture.data().covers(picture.data().which(frame), inside.x / picture.width(), inside.y / picture.height());
}
