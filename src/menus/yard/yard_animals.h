// The animals of the first farm that were played with: they stand, walk and bathe in the yard.
#pragma once

#include "core/animals.h"
#include "framework/motion.h"

/// One that stays where it is.
struct obj_anim : Object<obj_anim> {
    Animal* animal = nullptr; // none for the rest of a flock
    /// The looks that the child has chosen.
    void update_skin();
    void step() override { depth = -y; }
};

/// Goes its rounds between four places. At the last one it bathes.
struct obj_yard_pig : Object<obj_yard_pig, obj_anim> {
    void create() override;
    void step() override;
    void on_alarm(int) override;

  private:
    void arrive();
    int run_point_ = 0;
    Walker walk_;
    Picture pond_;
};

/// Wanders and pecks.
struct obj_yard_bird : Object<obj_yard_bird, obj_anim> {
    Walker walk;
    /// "c" is the rooster, "1" and "2" are hens.
    void settle(std::string_view which);
    void step() override;
    void on_alarm(int) override;
};

/// Sits in the doorway of the coop and now and then calls.
struct obj_yard_hen : Object<obj_yard_hen, obj_anim> {
    void create() override;
    void on_alarm(int) override;
};
