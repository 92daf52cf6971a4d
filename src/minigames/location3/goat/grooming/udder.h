// The goat with her udder, for the three jobs that are done there.
#pragma once

#include "engine/particles/particles.h"
#include "framework/coverage.h"

#include <optional>

void build_udder();

/// Swings a little, and wears a second look where it has been painted: mud that a rag wipes off, or cream.
struct obj_goat_milking_anim_udder : Object<obj_goat_milking_anim_udder> {
    CoverageGrid custom_grid; // where the tool has been; it swings with the udder
    PaintMask mask{512, 512};

    void be_muddy();
    void be_creamed();
    /// The rest of the look fades in a burst of sparkles. The job is done, which counts as a success.
    void finish();

    void create() override;
    void step() override;
    void pose_ready() override;
    void draw() const override;

  private:
    void wear(std::string_view skin, CoverageGrid::How);
    std::optional<Skeleton> look_;
    std::string_view skin_;
    double alpha_ = 1; // of the second look
    bool disapper_ = false;
    int need_burst_ = -1;
    std::optional<Point> hung_; // where it hung at first
    Point grid_at_;
    Particles doika_ps_{"particles/goat.json"};
};

/// She plays the left teat on track 0 and the right one on track 1, and so does the udder.
struct obj_goat_milking_goat : Object<obj_goat_milking_goat> {
    /// Returns false while this teat is still being squeezed.
    bool squeeze(int teat);
    bool is_squeezed() const { return squeezed_[0] || squeezed_[1]; }
    void create() override;

  private:
    void rest(int teat);
    bool squeezed_[2]{};
};
