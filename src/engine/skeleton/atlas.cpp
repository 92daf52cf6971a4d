// Reading an atlas: which part of which page a skeleton's regions are.
#include "engine/skeleton/skeleton_data.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

#include <fmt/format.h>
#include <sstream>

namespace {
// The page that region lines refer to. load_atlas keeps one at a time, and a good page line
// replaces it. At width 0, as before the first page line, read_region refuses every region.
struct Page {
    Picture picture;
    double width = 0, height = 0; // pixels
};

/// Numbers of pixels; false when one is missing or out of range.
template <class... Number> bool read(std::istream& words, Number&... numbers) {
    // The fold reads from left to right. The range is looked at only once all numbers are there,
    // as callers pass variables without a starting value.
    return bool((words >> ... >> numbers)) && ((numbers >= 0 && numbers <= 1 << 16) && ...);
}

bool read_page(std::istream& words, const std::string& folder, Page& page) {
    std::string name;
    if (!(words >> name) || !read(words, page.width, page.height) || page.width * page.height == 0) return false;
    page.picture = load_picture(folder + name);
    // The page keeps the size from its line, so its regions are still laid out correctly over the
    // placeholder.
    if (!page.picture) page.picture = placeholder_picture();
    return true;
}

bool read_region(std::istream& words, const Page& page, double density, AtlasRegion& region) {
    double left, top, width, height, cut_left, cut_top, whole_width, whole_height;
    // The product catches an empty region and the lack of a page at once. As the kept part must
    // fit into the whole, the whole sizes divided by below are above 0, too.
    if (!(words >> region.name) ||
        !read(words, left, top, width, height, cut_left, cut_top, whole_width, whole_height) ||
        width * height * page.width == 0 || left + width > page.width || top + height > page.height ||
        cut_left + width > whole_width || cut_top + height > whole_height)
        return false;
    region.page = page.picture;
    region.width = whole_width / density, region.height = whole_height / density;
    // This box is that of the untrimmed region and may reach beyond the page. On a page 100 wide,
    // left 20, cut_left 5 and whole_width 30 give 0.15 to 0.45.
    region.in_page = {(left - cut_left) / page.width, (top - cut_top) / page.height,
                      (left - cut_left + whole_width) / page.width, (top - cut_top + whole_height) / page.height};
    region.kept = {cut_left / whole_width, cut_top / whole_height, (cut_left + width) / whole_width,
                   (cut_top + height) / whole_height};
    return true;
}
}

std::vector<AtlasRegion> load_atlas(std::string_view file) {
    std::vector<AtlasRegion> regions;
    const auto text = files::read(file);
    if (!text) {
        log_book::fault(fmt::format("{}: missing", file));
        return regions;
    }
    // Without a slash, rfind gives npos, which wraps to 0 when 1 is added, so the folder is empty.
    const std::string folder(file.substr(0, file.rfind('/') + 1));
    std::istringstream lines(*text);
    double density = 1;
    Page page;
    int number = 0;
    for (std::string line; std::getline(lines, line);) {
        ++number;
        std::istringstream words(line);
        std::string kind;
        if (!(words >> kind)) continue;
        AtlasRegion region;
        const bool good = kind == "density" ? read(words, density) && density > 0.01
                          : kind == "page"  ? read_page(words, folder, page)
                                            : kind == "region" && read_region(words, page, density, region);
        if (!good) {
            log_book::fault(fmt::format("{}: line {} cannot be read: {}", file, number, line.substr(0, 80)));
            // The failed line may have left a 0 here, by which later regions would be divided.
            if (kind == "density") density = 1;
            // Regions that follow must fail instead of being cut from the page before.
            if (kind == "page") page = {};
        } else if (kind == "region") {
            regions.push_back(std::move(region));
        }
    }
    return regions;
}
