// Unpacks the kind of PNG file that the workshop makes in less than half the time of libpng, which reads all others.
#pragma once

#include "engine/graphics/pixels.h"

/// Nothing if the file is of another kind, or damaged. Alpha is straight.
std::optional<Pixels> read_plain_png(std::string_view file);
