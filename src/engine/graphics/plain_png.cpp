// Four channels of eight bits, rows in their order. The format: https://www.w3.org/TR/png-3
#include "engine/graphics/plain_png.h"

#include <libdeflate.h>

#include <cstring>
#include <memory>

namespace {
using Byte = std::uint8_t;
constexpr std::size_t channels = 4;

std::uint32_t number(const char* p) {
    std::uint32_t n = 0;
    for (int i = 0; i < 4; ++i) n = n << 8 | Byte(p[i]);
    return n;
}

struct Packed {
    std::size_t width = 0, height = 0;
    std::string rows;
};

std::optional<Packed> find_rows(std::string_view file) {
    constexpr std::string_view begin = "\x89PNG\r\n\x1a\n", kind{"\x08\x06\0\0\0", 5};
    if (!file.starts_with(begin)) return {};
    file.remove_prefix(begin.size());
    Packed packed;
    while (file.size() >= 12) { // size, type, body, check sum
        const std::size_t size = number(file.data());
        const std::string_view type = file.substr(4, 4);
        if (size > file.size() - 12) return {};
        const std::string_view body = file.substr(8, size);
        if (type == "IHDR") {
            if (size != 13 || !body.ends_with(kind)) return {};
            packed.width = number(body.data()), packed.height = number(body.data() + 4);
            if (packed.width > longest_side || packed.height > longest_side) return {};
        } else if (type == "IDAT") {
            packed.rows += body;
        } else if (type == "IEND") {
            return packed;
        } else if (type != "tEXt" && type != "sRGB") { // it may change how colours are meant
            return {};
        }
        file.remove_prefix(size + 12);
    }
    return {};
}

/// A pixel, whose channels are reckoned with at once.
using Pixel = std::int32_t __attribute__((vector_size(4 * channels)));
using Packed4 = Byte __attribute__((vector_size(channels)));
Pixel pixel_at(const Byte* p) {
    Packed4 bytes;
    std::memcpy(&bytes, p, sizeof bytes);
    return __builtin_convertvector(bytes, Pixel);
}

Pixel size_of(Pixel n) { return (n ^ n >> 31) - (n >> 31); }
Pixel nearest(Pixel left, Pixel above, Pixel corner) {
    const Pixel across = above - corner, down = left - corner;
    const Pixel to_left = size_of(across), to_above = size_of(down), to_corner = size_of(across + down);
    const Pixel is_left = (to_left <= to_above) & (to_left <= to_corner), is_above = to_above <= to_corner;
    return (is_left & left) | (~is_left & ((is_above & above) | (~is_above & corner)));
}

/// Each pixel was stored as what it differs from a guess, made of those to the left and above.
template <class Guess> void add_guesses(const Byte* in, const Byte* above, Byte* out, std::size_t size, Guess guess) {
    Pixel left{}, corner{};
    for (std::size_t i = 0; i < size; i += channels) {
        const Pixel up = pixel_at(above + i);
        left = (pixel_at(in + i) + guess(left, up, corner)) & 255;
        corner = up;
        const auto bytes = __builtin_convertvector(left, Packed4);
        std::memcpy(out + i, &bytes, sizeof bytes);
    }
}

bool restore(Byte way, const Byte* in, const Byte* above, Byte* out, std::size_t size) {
    switch (way) {
    case 0: std::memmove(out, in, size); break;
    case 1: add_guesses(in, above, out, size, [](Pixel left, Pixel, Pixel) { return left; }); break;
    case 2:
        for (std::size_t i = 0; i < size; ++i) out[i] = Byte(in[i] + above[i]);
        break;
    case 3: add_guesses(in, above, out, size, [](Pixel left, Pixel up, Pixel) { return (left + up) >> 1; }); break;
    case 4: add_guesses(in, above, out, size, nearest); break;
    default: return false;
    }
    return true;
}
}

std::optional<Pixels> read_plain_png(std::string_view file) {
    const auto packed = find_rows(file);
    if (!packed || packed->width == 0 || packed->height == 0) return {};
    const std::size_t row = packed->width * channels, size = (row + 1) * packed->height;
    Pixels pixels{int(packed->width), int(packed->height), std::vector<Byte>(size)};
    const std::unique_ptr<libdeflate_decompressor, decltype(&libdeflate_free_decompressor)> unpacker(
        libdeflate_alloc_decompressor(), libdeflate_free_decompressor);
    if (libdeflate_zlib_decompress(unpacker.get(), packed->rows.data(), packed->rows.size(), pixels.bytes.data(), size,
                                   nullptr) != LIBDEFLATE_SUCCESS)
        return {};

    // In place: fresh memory costs more than all else here. Each row begins with a byte of its own, which goes.
    const std::vector<Byte> nothing(row);
    const Byte* above = nothing.data();
    for (std::size_t y = 0; y < packed->height; ++y) {
        const Byte* in = &pixels.bytes[(row + 1) * y];
        Byte* out = &pixels.bytes[row * y];
        if (!restore(in[0], in + 1, above, out, row)) return {};
        above = out;
    }
    pixels.bytes.resize(row * packed->height);
    return pixels;
}
