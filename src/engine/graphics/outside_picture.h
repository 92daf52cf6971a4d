// Pictures that somebody else sent: a file that was fetched may be anything.
#pragma once

#include "engine/graphics/picture.h"

/// Of a PNG file's bytes, read at once; empty when it is damaged or a side has more pixels than that.
Picture picture_from_outside(const std::string& png, int longest_side);
