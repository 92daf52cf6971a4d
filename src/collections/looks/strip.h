// The strip over a house on which the child chooses how the animal looks.
#pragma once

#include "core/animals.h"
#include "core/touch.h"

#include <array>

/// Its position is its left end. A mark glides to the look that was tapped; then the animal puts it on and goes in.
struct daily_rewards_menu_skin_panel2 : Object<daily_rewards_menu_skin_panel2, mtObj> {
    Animal* animal = nullptr;

    void settle(Animal&);
    /// The middle of a look's picture: 0 is the usual look, 1 the one that was won.
    Point place_of(int look) const;

    void create() override { mt_global = true; }
    void press() override;
    void global_press() override;
    void step() override;
    void on_alarm(int) override;
    void draw() const override;

  private:
    void wear();
    std::array<Picture, 2> heads_;
    Picture mark_;
    int chosen_ = 0;
    double mark_x_ = 0, from_ = 0, glide_ = 0;
    bool gliding_ = false, closing_ = false;
};
