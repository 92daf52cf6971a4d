// The film after an animal's last minigame: an iris opens, the animal plays, and in the closing iris it dances.
#pragma once

#include "engine/graphics/draw.h"
#include "engine/world/world.h"

#include <memory>

struct obj_action_scene : Object<obj_action_scene> {
    void create() override;
    void step() override;
    void pose_ready() override;
    void animation_end(std::string_view name, int track) override;

    double radius() const { return radius_; }

  private:
    enum { opening, playing, closing, dancing, shutting, over } iris_ = opening;
    void outro_rule();

    const struct FilmFacts* film_ = nullptr;
    double radius_ = 1;
    bool frozen_ = false;
};

/// One half of the iris. The animal dances between the two: the upper half is behind it, the lower one in front.
struct obj_film : Object<obj_film> {
    bool back = false;

    void draw() const override;

  private:
    mutable std::unique_ptr<Surface> surf_;
};
