// How much of something a tool has gone over: what is washed, creamed or dried by now.
#pragma once

#include "engine/graphics/draw.h"
#include "engine/world/hits.h"

/// Cells over the shape of an object. A tool covers those that it meets on its way, however fast it moves: all the way
/// since the step began counts, not only the place where it ends.
///
///     void obj_udder::create() { mud_.lay_over(*this, {.cell = 18, .touches = 2, .rest = 90}); }
///     void obj_rag::drag() {
///         for (const auto& cell : udder.mud_.rub(*this)) sparkle(cell.box.middle());
///         if (udder.mud_.share() > 0.95) leave();
///     }
class CoverageGrid {
  public:
    struct How {
        double cell = 16;       // width and height, in units
        bool by_middle = false; // a cell is met where its middle is covered; otherwise where any part of it is
        int touches = 1;        // until a cell is covered
        int rest = 0;           // steps before a cell counts the next touch
    };
    struct Cell {
        int column, row;
        Box box; // in the room, where the grid lies now
    };

    /// Starts over. What the object covers now is what there is to do; later the grid stays where it is, or is moved
    /// along by move_to().
    void lay_over(const Instance& shape, How how) { lay_over(shape, shape.bounds(), how); }
    /// With its left top corner and its size given, for a part of the object.
    void lay_over(const Instance& shape, const Box& area, How);
    void move_to(Point left_top) { left_top_ = left_top; }

    /// Moves the tool's exact shape from where it was when the step began to where it is. Returns the cells that this
    /// covered.
    std::vector<Cell> rub(const Instance& tool);
    /// The same for a box that goes along with the tool, such as the jet of a shower.
    std::vector<Cell> rub(const Instance& tool, const Box& part);

    /// 0 to 1; also 0 where there is nothing to do.
    double share() const { return to_cover_ ? double(covered_) / to_cover_ : 0; }
    int left() const { return to_cover_ - covered_; }
    /// The middles of the cells that are left, for a hint.
    std::vector<Point> spots_left() const;
    /// Everything has to be done once more, on the same cells.
    void clear();

  private:
    struct State {
        bool counts = false;
        int touches = 0;
        std::uint64_t rests_until = 0;
    };
    using Meets = std::function<bool(const Box&)>;
    std::vector<Cell> sweep(const Box& tool, Point way, const Meets&);
    Cell cell(int column, int row) const;
    const State& state(int column, int row) const { return cells_[std::size_t(column * rows_ + row)]; }
    State& state(int column, int row) { return cells_[std::size_t(column * rows_ + row)]; }

    How how_;
    Point left_top_;
    int columns_ = 0, rows_ = 0, to_cover_ = 0, covered_ = 0;
    std::vector<State> cells_;
};

/// A picture of what a tool leaves behind: another look of something, which shows only where it was painted. The grid
/// decides what is done; the mask only shows it, so that a run without pictures plays the same.
///
///     void obj_rag::drag() { udder.mask.paint(*this, 0.1); }
///     void obj_udder::draw() const {
///         draw_self();
///         const PaintedScope only_there(mask);
///         draw_skeleton(muddy_look_, placement());
///     }
class PaintMask {
  public:
    /// Nothing is painted at first.
    PaintMask(double width, double height) : surface_(width, height) {}

    Point middle;       // in the room; the paint moves along with it
    bool wipes = false; // painting takes paint away

    void paint(Point at, double radius, double strength = 1);
    /// With the tool's picture or pose, all along its way since the step began.
    void paint(const Instance& tool, double strength = 1);
    void fill() { surface_.clear(white, 1); }
    void clear() { surface_.clear(); }

  private:
    friend class PaintedScope;
    Box place() const { return Box::around(middle, surface_.width(), surface_.height()); }
    Surface surface_;
};

/// Whatever is drawn meanwhile shows as strongly as the mask is painted there. Wet things shimmer.
class PaintedScope {
  public:
    explicit PaintedScope(const PaintMask&, bool wet = false);

  private:
    ShaderScope shader_;
};
