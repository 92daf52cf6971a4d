// The screen as a soft picture, for what lies behind panels.
#pragma once

#include "engine/graphics/picture.h"

/// What the screen shows now, blurred, this many pixels wide. Without pictures a plain dark one, which serves as well.
Picture get_blur_back(int width);
