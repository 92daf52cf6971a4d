// Reads pictures from outside with care.
#include "engine/graphics/outside_picture.h"

#include "engine/graphics/mesh.h"
#include "engine/graphics/pixels.h"
#include "engine/system/log.h"

#include <sstream>
#include <stdexcept>

Picture picture_from_outside(const std::string& png, int longest) {
    try {
        std::istringstream in(png);
        const PngFacts facts = read_png_facts(in); // before any memory is taken for its pixels
        if (std::max(facts.width, facts.height) > longest) throw std::runtime_error("it is too large");
        Pixels pixels = read_png(png);
        divide_alpha(pixels.bytes);
        return picture_from_pixels(pixels.width, pixels.height, pixels.bytes);
    } catch (const std::runtime_error& error) {
        log_book::note("Picture from outside: " + std::string(error.what()) + ".");
        return {};
    }
}
