// Pictures that somebody else sent: a file that was fetched may be anything.
#pragma once

#include "engine/graphics/picture.h"

/// Reads a PNG file's bytes at once; empty when it is damaged or has a side of more than `longest_side` pixels.
Picture picture_from_outside(const std::string& png, int longest_side);
