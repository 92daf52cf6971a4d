// The thought cloud over an animal or a trough: pictures of what it wants.
#pragma once

#include "engine/world/world.h"

#include <vector>

/// Follows its target, stays on the screen, and makes its pictures as large as they fit. You may call show() in
/// every step: the same thought does not pop up again.
///
///     auto& cloud = create<obj_games_cloud>(x, y);
///     cloud.my_target = trough, cloud.offset_y = -160;
///     cloud.show({carrot, beet, corn});
///     cloud.take(beet);       // that wish came true; the others move together
struct obj_games_cloud : Object<obj_games_cloud> {
    Ref<Instance> my_target;                                 // without a target the cloud goes
    double offset_x = 0, offset_y = 0;                       // from the target
    double mini_cloud_x_offset = 0, mini_cloud_y_offset = 0; // of the two puffs that lead down to the thinker
    bool all_dispose = false;                                // level with all other clouds that have this set

    void show(const std::vector<Picture>&);
    void take(const Picture&);
    void hide();
    bool is_shown() const { return visible && !hiding_; }
    /// A pulsing red halo around the picture that is being looked for; an empty handle ends it.
    void point_out(const Picture& wanted) { wanted_ = wanted; }

    void create() override;
    void step() override;
    void pose_ready() override;
    void animation_end(std::string_view, int) override;
    void draw() const override;

  private:
    struct Thought {
        Picture picture;
        Point at; // glides to where the row wants it, as does its size
        double scale = 0;
    };
    void arrange(double share);
    void follow();

    std::vector<Thought> thoughts_;
    Picture wanted_;
    bool hiding_ = false, had_target_ = false;
};
