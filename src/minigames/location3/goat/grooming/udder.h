// The goat with her udder, for the three jobs that are done there.
#pragma once

#include "engine/particles/particles.h"
#include "framework/coverage.h"

#include <optional>

void build_udder();

/// Swings a little, and shows another look where it was painted: mud that a rag takes away, or cream.
struct obj_goat_milking_anim_udder : Object<obj_goat_milking_anim_udder> {
    CoverageGrid custom_grid; // what the tool has gone over; it swings with the udder
    PaintMask mask{512, 512};

    void be_muddy();
    void be_creamed();
    /// What is left of the look fades among sparkles, and the job is done, which is a success.
    void finish();

    void create() override;
    void step() override;
    void pose_ready() override;
    void draw() const override;

  private:
    void wear(std::string_view skin, CoverageGrid::How);
    std::optional<Skeleton> look_;
    std::string_view skin_;
    double alpha_ = 1; // of the look
    bool disapper_ = false;
    int need_burst_ = -1;
    std::optional<Point> hung_; // where it hung at first
    Point grid_at_;
    Particles doika_ps_{"particles/goat.json"};
};

/// She plays the left teat on track 0 and the right one on track 1, and the udder does the same.
struct obj_goat_milking_goat : Object<obj_goat_milking_goat> {
    /// False while this teat is still being squeezed.
    bool squeeze(int teat);
    bool is_squeezed() const { return squeezed_[0] || squeezed_[1]; }
    void create() override;

  private:
    void rest(int teat);
    bool squeezed_[2]{};
};
