// Drawing with librsvg and Cairo, writing with libpng.
#include "image.h"

#include "hand.h"

#include <librsvg/rsvg.h>
#include <png.h>

#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <memory>

namespace {

std::string message_of(GError* error) {
    std::string message = error ? error->message : "unknown error";
    g_clear_error(&error);
    return message;
}

/// Cairo keeps colours multiplied with alpha, and blue lowest.
std::uint32_t straight(std::uint32_t pixel) {
    const std::uint32_t alpha = pixel >> 24;
    if (alpha == 0) return 0;
    auto channel = [&](int shift) { return std::min(255u, (((pixel >> shift) & 255) * 255 + alpha / 2) / alpha); };
    return channel(16) | channel(8) << 8 | channel(0) << 16 | alpha << 24;
}

/// As one area looks to the eye, also where its colour slowly changes.
bool alike(std::uint32_t one, std::uint32_t other) {
    for (int shift = 0; shift < 32; shift += 8)
        if (std::abs(int(one >> shift & 255) - int(other >> shift & 255)) > 5) return false;
    return true;
}

/// Pixels as Cairo keeps them, and what lies between them.
struct Canvas {
    const unsigned char* data;
    int stride;

    std::uint32_t at(int x, int y) const {
        return reinterpret_cast<const std::uint32_t*>(data + std::size_t(y) * stride)[x];
    }
    std::uint32_t between(double x, double y) const {
        const int left = int(x), top = int(y);
        const std::uint32_t near[] = {at(left, top), at(left + 1, top), at(left, top + 1), at(left + 1, top + 1)};
        const double u = x - left, v = y - top, shares[] = {(1 - u) * (1 - v), u * (1 - v), (1 - u) * v, u * v};
        std::uint32_t pixel = 0;
        for (int shift = 0; shift < 32; shift += 8) {
            double sum = 0.5;
            for (int n = 0; n < 4; ++n) sum += (near[n] >> shift & 255) * shares[n];
            pixel |= std::uint32_t(sum) << shift;
        }
        return pixel;
    }
};

} // namespace

Drawing::Drawing(const std::string& svg) {
    GError* error = nullptr;
    auto stream = g_memory_input_stream_new_from_data(svg.data(), svg.size(), nullptr);
    handle_ = rsvg_handle_new_from_stream_sync(stream, nullptr, RSVG_HANDLE_FLAG_UNLIMITED, nullptr, &error);
    g_object_unref(stream);
    if (!handle_) throw Fault("the drawing is no valid SVG: " + message_of(error));
}
Drawing::~Drawing() { g_object_unref(handle_); }

Image Drawing::draw(int width, int height, const Area& part, double hand) const {
    const int margin = hand > 0 ? int(reach * hand) + 2 : 0;
    auto surface = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, part.width + 2 * margin, part.height + 2 * margin);
    auto context = cairo_create(surface);
    const RsvgRectangle view{double(margin - part.x), double(margin - part.y), double(width), double(height)};
    GError* error = nullptr;
    const bool drawn = rsvg_handle_render_document(handle_, context, &view, &error);
    cairo_destroy(context);
    cairo_surface_flush(surface);

    Image image(part.width, part.height);
    const Canvas canvas{cairo_image_surface_get_data(surface), cairo_image_surface_get_stride(surface)};
    auto by_hand = [&](int x, int y) {
        const double u = part.x + x, v = part.y + y;
        // What reaches the picture's edge stays there.
        const double free =
            std::clamp(std::min({u, v, width - 1 - u, height - 1 - v}) / (3 * reach * hand), 0., 1.) * hand;
        const auto [right, down] = tremor(u / hand, v / hand);
        const auto pixel = canvas.between(margin + x + right * free, margin + y + down * free);
        // Only contours tremble: an area keeps its even rows, and the file stays small.
        const auto exact = canvas.at(margin + x, margin + y);
        return alike(pixel, exact) ? exact : pixel;
    };
    for (int y = 0; drawn && y < part.height; ++y)
        for (int x = 0; x < part.width; ++x) image.row(y)[x] = straight(hand > 0 ? by_hand(x, y) : canvas.at(x, y));
    cairo_surface_destroy(surface);
    if (!drawn) throw Fault("the drawing cannot be drawn: " + message_of(error));
    return image;
}

Area ink(const Image& image) {
    int left = image.width, right = -1, top = -1, bottom = -1;
    for (int y = 0; y < image.height; ++y) {
        const auto row = image.row(y), end = row + image.width;
        auto visible = [](std::uint32_t pixel) { return pixel >> 24 != 0; };
        const auto first = std::find_if(row, end, visible);
        if (first == end) continue;
        auto last = end - 1;
        while (!visible(*last)) --last;
        left = std::min(left, int(first - row));
        right = std::max(right, int(last - row));
        if (top < 0) top = y;
        bottom = y;
    }
    return right < 0 ? Area{} : Area{left, top, right - left + 1, bottom - top + 1};
}

void spread_colors(Image& image) {
    const Image before = image;
    for (int y = 0; y < image.height; ++y)
        for (int x = 0; x < image.width; ++x) {
            if (before.row(y)[x] >> 24) continue;
            unsigned sum[3] = {}, count = 0;
            for (int v = std::max(0, y - 1); v <= std::min(image.height - 1, y + 1); ++v)
                for (int u = std::max(0, x - 1); u <= std::min(image.width - 1, x + 1); ++u) {
                    const auto pixel = before.row(v)[u];
                    if (pixel >> 24 == 0) continue;
                    for (int c = 0; c < 3; ++c) sum[c] += pixel >> (8 * c) & 255;
                    ++count;
                }
            if (count) image.row(y)[x] = sum[0] / count | sum[1] / count << 8 | sum[2] / count << 16;
        }
}

void write_png(const Image& image, const std::string& file, const std::string& note) {
    std::remove(file.c_str()); // other checkouts may share the old one's bytes
    std::unique_ptr<FILE, int (*)(FILE*)> out(std::fopen(file.c_str(), "wb"), std::fclose);
    if (!out) throw Fault("cannot write " + file);
    auto png = png_create_write_struct(PNG_LIBPNG_VER_STRING, nullptr, nullptr, nullptr);
    auto info = png_create_info_struct(png);
    if (setjmp(png_jmpbuf(png))) {
        png_destroy_write_struct(&png, &info);
        throw Fault("cannot write " + file);
    }
    png_init_io(png, out.get());
    png_set_IHDR(png, info, image.width, image.height, 8, PNG_COLOR_TYPE_RGBA, PNG_INTERLACE_NONE,
                 PNG_COMPRESSION_TYPE_DEFAULT, PNG_FILTER_TYPE_DEFAULT);
    png_set_compression_level(png, 9);
    if (!note.empty()) {
        std::string key = "tollivane", text = note;
        png_text chunk{};
        chunk.compression = PNG_TEXT_COMPRESSION_NONE;
        chunk.key = key.data();
        chunk.text = text.data();
        chunk.text_length = text.size();
        png_set_text(png, info, &chunk, 1);
    }
    png_write_info(png, info);
    for (int y = 0; y < image.height; ++y) png_write_row(png, reinterpret_cast<png_const_bytep>(image.row(y)));
    png_write_end(png, info);
    png_destroy_write_struct(&png, &info);
}
