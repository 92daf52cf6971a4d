// The parts of the turtle's bath: the turtle herself, the leaves and dirt on her shell, and the tools.
#pragma once

#include "assets/game_folder.h"
#include "framework/controller.h"
#include "framework/coverage.h"
#include "framework/props.h"
#include "framework/tool.h"

constexpr GameFolder washing_folder{"games/tesk_4/turtle/mini3/", "games/tesk_4/turtle/mini3/snd_turtle_game3_"};

/// Walks in, is washed, and walks out. Only her shell counts as a hit.
struct obj_turtle_mini3 : Object<obj_turtle_mini3> {
    enum Etap { dirty, soaping, rinsing, drying, clean };
    Etap etap = dirty;

    /// Starts a stage: its look shows wherever the tool has been, until it covers the shell.
    void begin(Etap);
    /// The tool, or its `part`, goes over the shell. Returns the cells that were newly done.
    std::vector<CoverageGrid::Cell> wash(const Instance& tool, std::optional<Box> part = {});
    /// Whether there is anything to do for the tool of this stage.
    bool wants(Etap stage) const { return etap == stage && flood_ == 0; }
    std::vector<Point> spots_left() const { return grid_.spots_left(); }
    /// It feels good: she smiles, laughs or stamps her feet, for 0, 1 or 2.
    void enjoy(int how_much);
    /// Her face and her feet have a touch of their own.
    void be_tickled();
    void walk_out();

    void create() override;
    void step() override;
    void pose_ready() override;
    void draw() const override;

  private:
    Point shell() const;
    CoverageGrid grid_;
    Point grid_at_; // its top left corner, from the middle of the shell
    PaintMask mask_{415, 200};
    double next_joy_ = 0;          // the share of the shell at which she enjoys it again
    double flood_ = 0;             // the radius of the circle that spreads to finish a stage
    std::optional<Skeleton> over_; // her look where the mask is painted
    Ref<Instance> face_, feet_;    // hear touches there
};
inline obj_turtle_mini3& turtle() { return *first<obj_turtle_mini3>(); }

/// A leaf on the shell; it moves with one of the bones.
struct obj_turtle_3_trash : Object<obj_turtle_3_trash, obj_dragable> {
    std::string bone; // empty once it has been taken off

    void create() override;
    void press() override;
    void pressed() override;
    bool released() override;
    void step() override;

  private:
    Fall fall_;
};

/// A spot of dirt, four pieces thick. Each stroke of the brush removes one piece.
struct obj_turtle_3_dirt : Object<obj_turtle_3_dirt> {
    std::string bone;

    /// The tip of the brush has moved from one point to another.
    void brush(Point from, Point to);
    std::size_t pieces_left() const { return pieces_.size(); }

    void create() override;
    void draw() const override;

  private:
    std::vector<Picture> pieces_; // the top one comes last
    bool can_interact_ = true;    // false until the brush has been away again
};

/// Jumps off the shell, each a little livelier than the one before it.
struct obj_turtle_3_dirt_part : Object<obj_turtle_3_dirt_part> {
    void jump(int how_many_before);

    void step() override;

  private:
    Fall fall_;
    double aside_ = 0, spin_ = 0; // in a step
};

struct obj_turtle_3_brush : Object<obj_turtle_3_brush, obj_tool> {
    void create() override;
    void drag() override;
    bool released() override;
    void draw() const override;
    Hint hint();

  private:
    Picture shadow_;
};

/// Soap, shower and towel have a stage each, and can only be picked up during that.
struct obj_turtle_3_washer : Object<obj_turtle_3_washer, obj_tool> {
    virtual obj_turtle_mini3::Etap stage() const = 0;
    /// Called when its work is done.
    virtual void put_away();
    bool may_take() const override { return turtle().wants(stage()); }
    bool moves() const { return mouse_down && place() != Point{xprevious, yprevious}; }
};

struct obj_controller_turtle_game3 : Object<obj_controller_turtle_game3, obj_parrent_game_controller> {
    void create() override;
    Hint idle_hint() override;

    // --- the stages, in order ----------------------------------------------------------------------------------
    void start_picking(); // off a new turtle
    void start_brushing();
    void start_soaping();
    void start_rinsing();
    void start_drying();
    void finish();
    /// Called when the tool has been over the whole shell.
    void stage_is_done();
};
inline obj_controller_turtle_game3& washing() { return *first<obj_controller_turtle_game3>(); }

// Each tool comes to its place, where it can be picked up.
void bring_soap();
void bring_shower();
void bring_towel();
