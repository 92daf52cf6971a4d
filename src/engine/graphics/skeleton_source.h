// What a picture needs to know of a skeleton's file. engine/skeleton reads it, so pictures can do without skeletons.
#pragma once

#include "engine/graphics/picture.h"

#include <memory>
#include <string_view>

/// Without data when the file is missing or damaged, which has then been logged. Its pages are loaded as pictures.
struct SkeletonFile {
    std::shared_ptr<const SkeletonData> data;
    double width = 0, height = 0;
    Point origin;
    int frames = 1;
};
SkeletonFile load_skeleton_file(std::string_view file);
