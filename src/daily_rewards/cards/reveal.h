// Shows what a card brings: the whole picture, with the new part flying to its place.
#pragma once

#include "core/dialogs.h"
#include "daily_rewards/cards/showing.h"
#include "daily_rewards/dialogs/fire_show.h"
#include "daily_rewards/model/catalogue.h"
#include "framework/hint.h"

#include <functional>
#include <vector>

/// Closes by itself, unless the picture is now complete and can be used at once: then it waits for Close or Play. It
/// takes all touches meanwhile.
struct obj_daily_rewards_visual_puzzle : Object<obj_daily_rewards_visual_puzzle, mtObj> {
    std::function<void()> play_me;
    std::function<void(Point)> touched_beside; // beside the picture, where other cards lie

    void init(const daily_rewards_reward& won);
    Hint hint() const { return {.from = Spot(play_.get())}; }

    void create() override;
    void press() override;
    void step() override;
    void draw() const override;
    void destroyed() override;

  private:
    struct Part {
        std::vector<Point> shape; // around the middle of the picture, whose sides are 1 long
        Point lock;               // its middle
        Point comes_from;         // a direction
        bool taked = false;
    };
    enum State { growing, flying, shown, waiting, shrinking } state_ = growing;

    void parts_burst();
    void offer();
    void go();
    void take_away_buttons();
    Placement picture_place() const;
    void draw_part_of(const Part&, const Picture&, Ink, Point aside = {}) const;
    void draw_closed(const Part&) const;

    Showing showing_;
    std::string group_;
    std::vector<Part> parts_;
    int new_ = 0;      // which part has been won
    double offcf_ = 1; // how far the new part still has to fly; 0: in its place
    double size_ = 0;  // 1 when it is open
    int offtime_ = 0;  // steps in this state
    Picture picture_, panel_, padlock_;
    Ref<obj_dlg_btn> play_, close_;
    Ref<obj_main_menu_fire_show> fireworks_;
};
