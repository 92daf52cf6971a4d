// Reads and writes PNG files.
#include "engine/graphics/pixels.h"

#include "engine/graphics/plain_png.h"

#include <png.h>

#include <cstring>
#include <sstream>
#include <stdexcept>

Pixels half(const Pixels& from) {
    Pixels to{from.width / 2, from.height / 2, {}};
    to.bytes.resize(std::size_t(to.width) * to.height * 4);
    const std::size_t row = std::size_t(from.width) * 4;
    for (int y = 0; y < to.height; ++y) {
        const std::uint8_t* a = &from.bytes[2 * y * row];
        const std::uint8_t* b = a + row;
        std::uint8_t* out = &to.bytes[std::size_t(y) * to.width * 4];
        for (int x = 0; x < to.width; ++x, a += 8, b += 8, out += 4)
            for (int c = 0; c < 4; ++c) out[c] = std::uint8_t((a[c] + a[c + 4] + b[c] + b[c + 4] + 2) / 4);
    }
    return to;
}

void multiply_alpha(std::vector<std::uint8_t>& bytes) {
    for (std::size_t i = 0; i + 3 < bytes.size(); i += 4) {
        const unsigned alpha = bytes[i + 3];
        if (alpha == 255) continue;
        for (int c = 0; c < 3; ++c) bytes[i + c] = std::uint8_t((bytes[i + c] * alpha + 127) / 255);
    }
}

void divide_alpha(std::vector<std::uint8_t>& bytes) {
    for (std::size_t i = 0; i + 3 < bytes.size(); i += 4) {
        const unsigned alpha = bytes[i + 3];
        if (alpha == 0 || alpha == 255) continue;
        for (int c = 0; c < 3; ++c)
            bytes[i + c] = std::uint8_t(std::min(255u, (bytes[i + c] * 255 + alpha / 2) / alpha));
    }
}

namespace {
std::uint32_t big_endian(const unsigned char* p) {
    return std::uint32_t(p[0]) << 24 | std::uint32_t(p[1]) << 16 | std::uint32_t(p[2]) << 8 | p[3];
}

/// "density 2 origin 40 30 frames 3"
void read_words(const std::string& words, PngFacts& facts) {
    std::istringstream in(words);
    for (std::string word; in >> word;) {
        if (word == "density") {
            in >> facts.density;
        } else if (word == "origin") {
            Point p;
            in >> p.x >> p.y;
            facts.origin = p;
        } else if (word == "frames") {
            in >> facts.frames;
        }
        if (!in) throw std::runtime_error("its own text is damaged: " + words);
    }
    if (!(facts.density >= 0.01 && facts.density <= 100)) throw std::runtime_error("its density is no sound number");
    if (facts.frames < 1 || facts.frames > facts.width) throw std::runtime_error("it cannot have so many frames");
}
}

PngFacts read_png_facts(std::istream& in) {
    PngFacts facts;
    unsigned char head[8];
    const auto read = [&](void* to, std::size_t size) {
        if (!in.read(static_cast<char*>(to), std::streamsize(size))) throw std::runtime_error("it ends too early");
    };
    read(head, 8);
    if (png_sig_cmp(head, 0, 8) != 0) throw std::runtime_error("it is no PNG file");

    while (true) {
        read(head, 8);
        const std::uint32_t size = big_endian(head);
        const std::string_view type(reinterpret_cast<char*>(head) + 4, 4);
        if (type == "IDAT" || type == "IEND") break;
        if (size > 4096) {
            in.ignore(std::streamsize(size) + 4);
            continue;
        }
        std::string body(size + 4, '\0'); // with its check sum
        read(body.data(), body.size());
        body.resize(size);
        if (type == "IHDR" && size == 13) {
            const auto* sides = reinterpret_cast<const unsigned char*>(body.data());
            const std::uint32_t width = big_endian(sides), height = big_endian(sides + 4);
            if (width < 1 || height < 1 || width > longest_side || height > longest_side)
                throw std::runtime_error("its sides are no sound numbers");
            facts.width = int(width), facts.height = int(height);
        } else if (type == "tEXt") {
            // The workshop's own text has a name, then a zero, and begins with the density.
            const std::string words = body.substr(body.find('\0') + 1);
            if (words.starts_with("density")) read_words(words, facts);
        }
    }
    if (facts.width == 0) throw std::runtime_error("it does not tell its size");
    return facts;
}

Pixels read_png(std::string_view file) {
    if (auto plain = read_plain_png(file)) {
        multiply_alpha(plain->bytes);
        return std::move(*plain);
    }
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    const auto fail = [&] {
        const std::string why = image.message;
        png_image_free(&image);
        throw std::runtime_error(why);
    };
    if (!png_image_begin_read_from_memory(&image, file.data(), file.size())) fail();
    if (image.width > longest_side || image.height > longest_side) {
        png_image_free(&image);
        throw std::runtime_error("its sides are no sound numbers");
    }
    image.format = PNG_FORMAT_RGBA;
    Pixels pixels{int(image.width), int(image.height), {}};
    pixels.bytes.resize(PNG_IMAGE_SIZE(image));
    if (!png_image_finish_read(&image, nullptr, pixels.bytes.data(), 0, nullptr)) fail();
    multiply_alpha(pixels.bytes);
    return pixels;
}

std::string write_png(int width, int height, const std::vector<std::uint8_t>& straight) {
    png_image image{};
    image.version = PNG_IMAGE_VERSION;
    image.width = png_uint_32(width);
    image.height = png_uint_32(height);
    image.format = PNG_FORMAT_RGBA;
    png_alloc_size_t size = PNG_IMAGE_PNG_SIZE_MAX(image);
    std::string file(size, '\0');
    if (!png_image_write_to_memory(&image, file.data(), &size, 0, straight.data(), 0, nullptr))
        throw std::runtime_error(image.message);
    file.resize(size);
    return file;
}
