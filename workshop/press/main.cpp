// The press: takes drawings as JSON lines on standard input, on all cores, and answers each with a line.
//
//   { "id": 1, "draw": { "svg": "<svg…>", "pixels": [200, 100], "file": "a.png", "note": "density 2",
//                        "light": 2, "hand": 2, "brush": false } }
//   { "id": 2, "pack": { "layers": [{ "region": "head", "svg": "<svg…>" }], "pixels": [600, 480], "density": 2,
//                        "atlas": "cow.atlas", "page": "cow#.png", "least_pages": 1 } }
//   { "id": 3, "measure": { "svg": "<svg…>", "pixels": [256, 256] } }
//
// `hand` draws by hand, with so many pixels to a unit; `brush` leaves strokes in large areas.
//
// The answer is { "id": 1, "files": […] }, { "id": 3, "ink": [x, y, w, h] } or { "id": 1, "fault": "…" }. The # of a
// page's name becomes its number, from 1; a name without # gets its number from the second page on.
#include "hand.h"
#include "image.h"
#include "light.h"
#include "pack.h"

#include <nlohmann/json.hpp>

#include <condition_variable>
#include <deque>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <mutex>
#include <thread>

using json = nlohmann::json;
namespace fs = std::filesystem;

namespace {

Image draw(const json& job) {
    return Drawing(job.at("svg").get_ref<const std::string&>())
        .draw(job.at("pixels")[0], job.at("pixels")[1], job.value("hand", 0.));
}

json draw_picture(const json& job) {
    auto image = draw(job);
    if (ink(image).width == 0) throw Fault("the picture is empty: nothing of its drawing lies inside its size");
    if (const double density = job.value("light", 0.)) {
        std::vector<Layer> whole(1);
        whole[0] = {std::move(image), {}, false, true, -1, {0}, {}};
        shine_on(whole, job.at("pixels")[0], job.at("pixels")[1], density);
        image = std::move(whole[0].image);
    }
    spread_colors(image);
    if (job.value("brush", false)) brush(image, job.at("hand"));
    const fs::path file = job.at("file");
    fs::create_directories(file.parent_path());
    write_png(image, file, job.value("note", ""));
    return {{"files", {file}}};
}

json measure(const json& job) {
    const auto area = ink(draw(job));
    return {{"ink", {area.x, area.y, area.width, area.height}}};
}

constexpr int rim = 1;

struct Region {
    std::string name;
    Image image; // trimmed, with a rim for the colours that spread_colors adds
    Area trim;
};

std::vector<cairo_matrix_t> poses(const json& layer) {
    std::vector<cairo_matrix_t> all;
    for (const auto& pose : layer.at("poses"))
        all.push_back(pose.is_null() ? cairo_matrix_t{}
                                     : cairo_matrix_t{pose[0], pose[1], pose[2], pose[3], pose[4], pose[5]});
    return all;
}

/// Lights all regions of a figure together, so that they look like one body.
void shine_on(std::vector<Region>& regions, const json& job) {
    const auto& layers = job.at("layers");
    std::vector<Layer> lit;
    for (std::size_t n = 0; n < regions.size(); ++n)
        lit.push_back({std::move(regions[n].image),
                       {regions[n].trim.x - rim, regions[n].trim.y - rim},
                       layers[n].value("flat", false),
                       layers[n].value("closed", false),
                       layers[n].value("on", -1),
                       layers[n].at("together"),
                       poses(layers[n])});
    shine_on(lit, job.at("pixels")[0], job.at("pixels")[1], job.at("density"));
    for (std::size_t n = 0; n < regions.size(); ++n) regions[n].image = std::move(lit[n].image);
}

/// A canvas may be as large as a room and hold but an ear: a small copy tells where to draw.
Area where_drawn(const Drawing& drawing, int width, int height) {
    constexpr int coarse = 8;
    const int across = (width + coarse - 1) / coarse, down = (height + coarse - 1) / coarse;
    const auto area = ink(drawing.draw(across, down));
    const double x = double(width) / across, y = double(height) / down;
    const int left = std::max(0, int((area.x - 1) * x)), top = std::max(0, int((area.y - 1) * y));
    return {left, top, std::min(width, int((area.x + area.width + 1) * x) + 1) - left,
            std::min(height, int((area.y + area.height + 1) * y) + 1) - top};
}

Region trimmed(const std::string& name, const Drawing& drawing, int width, int height) {
    const auto part = where_drawn(drawing, width, height);
    const auto image = drawing.draw(width, height, part);
    const auto trim = ink(image);
    if (trim.width == 0) throw Fault("layer '" + name + "' is empty: nothing of it lies on the canvas");
    if (std::max(trim.width, trim.height) + 2 * rim > largest_page)
        throw Fault("layer '" + name + "' is " + std::to_string(trim.width) + " by " + std::to_string(trim.height) +
                    " pixels; a page holds " + std::to_string(largest_page - 2 * rim) +
                    ": cut it in two or give the skeleton a lower density");
    Region region{name, Image(trim.width + 2 * rim, trim.height + 2 * rim), trim};
    for (int y = 0; y < trim.height; ++y)
        std::copy_n(image.row(trim.y + y) + trim.x, trim.width, region.image.row(y + rim) + rim);
    region.trim.x += part.x;
    region.trim.y += part.y;
    return region;
}

std::string page_name(std::string pattern, int number) {
    if (const auto mark = pattern.find('#'); mark != std::string::npos)
        return pattern.replace(mark, 1, std::to_string(number));
    return number == 1 ? pattern : pattern.insert(pattern.rfind('.'), "_" + std::to_string(number));
}

json pack_skeleton(const json& job) {
    std::vector<Region> regions;
    const int width = job.at("pixels")[0], height = job.at("pixels")[1];
    for (const auto& layer : job.at("layers"))
        regions.push_back(
            trimmed(layer.at("region"), Drawing(layer.at("svg").get_ref<const std::string&>()), width, height));
    if (job.value("light", false)) shine_on(regions, job);
    std::vector<Area> sizes;
    for (auto& region : regions) {
        spread_colors(region.image);
        sizes.push_back({0, 0, region.image.width, region.image.height});
    }
    const auto layout = lay_out(sizes, job.value("least_pages", 1));

    const fs::path atlas = job.at("atlas");
    fs::create_directories(atlas.parent_path());
    fs::remove(atlas);
    std::ofstream text(atlas);
    text << "density " << job.at("density") << "\n";
    json files = {atlas};
    for (int p = 0; p < int(layout.pages.size()); ++p) {
        Image page(layout.pages[p].width, layout.pages[p].height);
        const auto name = page_name(job.at("page"), p + 1);
        text << "page " << name << " " << page.width << " " << page.height << "\n";
        for (std::size_t n = 0; n < regions.size(); ++n) {
            const auto& [region, image, trim] = regions[n];
            const auto spot = layout.spots[n];
            if (spot.page != p) continue;
            for (int y = 0; y < image.height; ++y)
                std::copy_n(image.row(y), image.width, page.row(spot.y + y) + spot.x);
            text << "region " << region << " " << spot.x + rim << " " << spot.y + rim << " " << trim.width << " "
                 << trim.height << " " << trim.x << " " << trim.y << " " << width << " " << height << "\n";
        }
        write_png(page, atlas.parent_path() / name, "");
        files.push_back(atlas.parent_path() / name);
    }
    if (!text.flush()) throw Fault("cannot write " + atlas.string());
    return {{"files", files}};
}

json answer(const json& job) try {
    if (job.contains("draw")) return draw_picture(job["draw"]);
    if (job.contains("pack")) return pack_skeleton(job["pack"]);
    if (job.contains("measure")) return measure(job["measure"]);
    return {{"fault", "expected draw, pack or measure"}};
} catch (const std::exception& fault) { return {{"fault", fault.what()}}; }

/// Lines that wait for a free core; few, so that a long list of drawings does not pile up in memory.
class Queue {
  public:
    void push(std::string line) {
        std::unique_lock lock(mutex_);
        changed_.wait(lock, [&] { return lines_.size() < 64; });
        lines_.push_back(std::move(line));
        changed_.notify_all();
    }
    void close() {
        std::lock_guard lock(mutex_);
        closed_ = true;
        changed_.notify_all();
    }
    bool pop(std::string& line) {
        std::unique_lock lock(mutex_);
        changed_.wait(lock, [&] { return closed_ || !lines_.empty(); });
        if (lines_.empty()) return false;
        line = std::move(lines_.front());
        lines_.pop_front();
        changed_.notify_all();
        return true;
    }

  private:
    std::mutex mutex_;
    std::condition_variable changed_;
    std::deque<std::string> lines_;
    bool closed_ = false;
};

} // namespace

int main() {
    std::ios::sync_with_stdio(false);
    std::cin.tie(nullptr); // or reading would flush what the workers are just writing
    Queue queue;
    std::mutex output;
    std::vector<std::jthread> workers;
    for (unsigned n = 0; n < std::max(1u, std::thread::hardware_concurrency()); ++n)
        workers.emplace_back([&] {
            for (std::string line; queue.pop(line);) {
                const auto job = json::parse(line);
                auto reply = answer(job);
                reply["id"] = job.at("id");
                std::lock_guard lock(output);
                std::cout << reply.dump() << std::endl;
            }
        });
    for (std::string line; std::getline(std::cin, line);) queue.push(std::move(line));
    queue.close();
}
