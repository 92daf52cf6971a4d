// Cells, strokes, paint.
#include "framework/coverage.h"

#include "framework/controller.h"

namespace {
// Counts how much of a shape a tool has gone over, and paints the traces that it leaves.
// lay_over() has to come first, since it picks the cells that count; both forms of rub() then go
// through sweep(), which follows the tool's way in this step backwards and counts touches.
// Painting a tool follows the same way but shares no state with the grid. A PaintedScope hands the
// painted surface and its place to a shader.
Point way_of(const Instance& tool) { return tool.place() - Point{tool.xprevious, tool.yprevious}; }
/// Visits places on a way that ends at 0, 0, so close together that nothing as large as `step` is missed.
template <class Visit> void along(Point way, double step, Visit visit) {
    // At least one visit, so a tool at rest still works. A way of 20 with a step of 8 gives 3
    // visits: at the end, then 1/3 and 2/3 of the way back. The start itself is left out.
    const int count = std::max(1, int(std::ceil(distance({}, way) / step)));
    for (int n = 0; n < count; ++n) visit(way * (-double(n) / count));
}
}

void CoverageGrid::lay_over(const Instance& shape, const Box& area, How how) {
    how_ = how;
    left_top_ = {area.left, area.top};
    // One more than fits whole, so that the remainder is inside too: a width of 100 with cells of
    // 16 gives 6 + 1 columns.
    columns_ = int(area.width() / how.cell) + 1;
    rows_ = int(area.height() / how.cell) + 1;
    cells_.assign(std::size_t(columns_ * rows_), {});
    to_cover_ = covered_ = 0;
    for (int column = 0; column < columns_; ++column)
        for (int row = 0; row < rows_; ++row) {
            const Box box = cell(column, row).box;
            if (!(how.by_middle ? covers(shape, box.middle()) : touches_exactly(shape, box))) continue;
            state(column, row).counts = true;
            ++to_cover_;
        }
}

CoverageGrid::Cell CoverageGrid::cell(int column, int row) const {
    const double x = left_top_.x + column * how_.cell, y = left_top_.y + row * how_.cell;
    return {column, row, {x, y, x + how_.cell, y + how_.cell}};
}

std::vector<CoverageGrid::Cell> CoverageGrid::rub(const Instance& tool) {
    return sweep(tool.bounds(), way_of(tool), [&](const Box& box) {
        return how_.by_middle ? covers(tool, box.middle()) : touches_exactly(tool, box);
    });
}
std::vector<CoverageGrid::Cell> CoverageGrid::rub(const Instance& tool, const Box& part) {
    return sweep(part, way_of(tool),
                 [&](const Box& box) { return how_.by_middle ? part.has(box.middle()) : part.touches(box); });
}

std::vector<CoverageGrid::Cell> CoverageGrid::sweep(const Box& tool, Point way, const Meets& meets) {
    const auto now = world::now();
    std::vector<Cell> done;
    along(way, how_.cell / 2, [&](Point back) {
        const Box there = tool.moved(back.x - left_top_.x, back.y - left_top_.y);
        // A grid that was never laid over has 0 columns, so this is -1 and no cell is visited.
        const int right = std::min(int(there.right / how_.cell), columns_ - 1),
                  bottom = std::min(int(there.bottom / how_.cell), rows_ - 1);
        for (int column = std::max(0, int(there.left / how_.cell)); column <= right; ++column)
            for (int row = std::max(0, int(there.top / how_.cell)); row <= bottom; ++row) {
                State& one = state(column, row);
                if (!one.counts || one.touches == how_.touches || one.rests_until > now) continue;
                const Cell found = cell(column, row);
                // The tool itself stands at the end of its way, so the cell is moved the opposite
                // way instead.
                if (!meets(found.box.moved(-back.x, -back.y))) continue;
                // Even without a rest it waits for the next step: touched in step 100, it rests
                // until 101, and the other places on this way do not count again.
                one.rests_until = now + std::max(how_.rest, 1); // a stroke is one touch
                // The last touch reports the cell; after that it is skipped until clear() or
                // lay_over().
                if (++one.touches < how_.touches) continue;
                ++covered_;
                done.push_back(found);
            }
    });
    // obj_dragable::global_release() asks for this, so a stroke that covered something is not a
    // miss.
    if (auto* game = minigame(); game && !done.empty()) game->helped();
    return done;
}

std::vector<Point> CoverageGrid::spots_left() const {
    std::vector<Point> spots;
    for (int column = 0; column < columns_; ++column)
        for (int row = 0; row < rows_; ++row)
            if (const State& one = state(column, row); one.counts && one.touches < how_.touches)
                spots.push_back(cell(column, row).box.middle());
    return spots;
}

void CoverageGrid::clear() {
    covered_ = 0;
    // Which cells count stays as it was, and so does to_cover_.
    for (auto& one : cells_) one.touches = 0, one.rests_until = 0;
}

void PaintMask::paint(Point at, double radius, double strength) {
    if (!can_draw()) return;
    const TargetScope target(surface_, {place().left, place().top});
    const BlendScope blend(wipes ? Blend::subtractive : Blend::normal);
    draw_disk(at, radius, {white, strength});
}

void PaintMask::paint(const Instance& tool, double strength) {
    if (!can_draw()) return;
    const TargetScope target(surface_, {place().left, place().top});
    const BlendScope blend(wipes ? Blend::subtractive : Blend::normal);
    // A way of 30 gives 3 prints in this step, a tool at rest gives one.
    along(way_of(tool), 12, [&](Point back) {
        Placement there = tool.placement();
        there.x += back.x, there.y += back.y;
        tool.draw_at(there, {white, strength});
    });
}

PaintedScope::PaintedScope(const PaintMask& mask, bool wet) : shader_(wet ? "shd_doika_2" : "shd_doika") {
    // The place is read once, so the mask's middle has to be set before the scope is made.
    const Box box = mask.place();
    shader_.set("mask", mask.surface_.picture())
        .set("maskable", {float(box.left), float(box.top), float(box.right), float(box.bottom)});
    if (wet) shader_.set("enable_haze", {1}).set("time", {float(0.006 * double(world::now()))});
}
