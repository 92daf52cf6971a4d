// Many small pictures of a game on one sheet.
#pragma once

#include "engine/graphics/draw.h"
#include "headless.h"

#include <cmath>
#include <stdexcept>
#include <string>
#include <vector>

/// Small pictures side by side, each with a caption below.
class Sheet {
  public:
    void add(Headless& player, std::string caption) {
        player.draw();
        cells_.push_back({screen_picture(int(width)), text_picture(caption, {.size = 16, .color = 0x333333})});
    }
    std::size_t size() const { return cells_.size(); }
    void save(const std::string& path) const {
        const int columns = std::min(6, int(cells_.size()));
        const double height = cells_.front().shown.height() * width / cells_.front().shown.width() + 28;
        Surface surface(columns * width, std::ceil(double(cells_.size()) / columns) * height);
        surface.clear(white, 1);
        TargetScope target(surface);
        for (std::size_t i = 0; i < cells_.size(); ++i) {
            const Point corner{i % columns * width, double(i / columns) * height};
            const Box frame{corner.x + 4, corner.y + 4, corner.x + width - 4, corner.y + height - 28};
            draw_stretched(cells_[i].shown, 0, frame);
            draw_picture(cells_[i].caption, 0, {corner.x + width / 2, corner.y + height - 14});
        }
        if (!surface.save_png(path)) throw std::runtime_error("no picture written to " + path);
    }

  private:
    static constexpr double width = 320;
    struct Cell {
        Picture shown, caption;
    };
    std::vector<Cell> cells_;
};
