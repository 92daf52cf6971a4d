// Four channels of eight bits, not interlaced. The format: https://www.w3.org/TR/png-3
#include "engine/graphics/plain_png.h"

#include <libdeflate.h>

#include <cstdlib>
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
        } else if (type != "tEXt" && type != "sRGB") { // it may change what the colours mean
            return {};
        }
        file.remove_prefix(size + 12);
    }
    return {};
}

int nearest(int left, int above, int corner) {
    const int to_left = std::abs(above - corner), to_above = std::abs(left - corner);
    const int to_corner = std::abs(left + above - 2 * corner);
    return to_left <= to_above && to_left <= to_corner ? left : to_above <= to_corner ? above : corner;
}

/// Each byte was stored as its difference from a guess, which is based on the bytes to the left and above.
template <class Guess> void add_guesses(const Byte* in, const Byte* above, Byte* out, std::size_t size, Guess guess) {
    int left[channels]{}, corner[channels]{};
    for (std::size_t i = 0; i < size; i += channels)
        for (std::size_t c = 0; c < channels; ++c) {
            const int up = above[i + c];
            left[c] = Byte(in[i + c] + guess(left[c], up, corner[c]));
            corner[c] = up;
            out[i + c] = Byte(left[c]);
        }
}

bool restore(Byte way, const Byte* in, const Byte* above, Byte* out, std::size_t size) {
    switch (way) {
    case 0: std::memmove(out, in, size); break;
    case 1: add_guesses(in, above, out, size, [](int left, int, int) { return left; }); break;
    case 2:
        for (std::size_t i = 0; i < size; ++i) out[i] = Byte(in[i] + above[i]);
        break;
    case 3: add_guesses(in, above, out, size, [](int left, int up, int) { return (left + up) >> 1; }); break;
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

    // In place, since fresh memory costs more than all else here. Each row's first byte names its guess and is dropped.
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
