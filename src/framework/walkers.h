// Animals that find their own way.
#pragma once

#include "framework/motion.h"
#include "framework/screen_space.h"

#include <algorithm>
#include <functional>
#include <vector>

/// A random place where an animal may go next, preferably not behind the progress bar, and so far from where others of
/// its kind are going that they do not meet on the way either. If there is none, the place with the most room.
///
///     return open_place(*this, &obj_duck::targ, 150, [] { return Point{...}; });
template <class T, class Goal>
Point open_place(const T& who, Goal goal, double apart, const std::function<Point()>& draw) {
    constexpr double stride = 50;
    const auto after = [](double gone, Point from, Point to) {
        const double way = distance(from, to);
        return way > gone ? mix(from, to, gone / way) : to;
    };
    const auto room_at = [&](Point there) {
        if (is_behind_the_bar(who, there)) return 0.0;
        double room = apart;
        for (const auto& other : all<T>()) {
            if (&other == &who) continue;
            const Point its_goal = std::invoke(goal, other);
            room = std::min(room, distance(there, its_goal));
            for (double gone = stride; gone < distance(who.place(), there); gone += stride)
                room = std::min(room, distance(after(gone, who.place(), there), after(gone, other.place(), its_goal)));
        }
        return room;
    };
    Point best = draw();
    double most = room_at(best);
    for (int tries = 20; tries > 0 && most < apart; --tries) {
        const Point there = draw();
        if (const double room = room_at(there); room > most) best = there, most = room;
    }
    return best;
}

/// Wanders: goes to one of its places, stands for a while, goes on. Its skeleton has both sides: "o1_walk", "o2_walk",
/// "o1_idle", "o2_idle".
struct obj_default_walking_animal : Object<obj_default_walking_animal> {
    std::vector<Point> walk_pos;
    double move_speed = 0.4;
    int shortest_rest = 30, longest_rest = 60;
    double longest_way = 1024; // it goes no farther in one walk, if there is a place that near
    bool need_move = false;    // wanders; a minigame that sends it somewhere itself turns this off
    std::string_view walk_animation = "o1_walk";

    /// Goes there and then calls `then`, or else rests and wanders on.
    void walk_to(Point, double speed, std::function<void()> then = {});
    /// The same through the air: in the middle it is `height` units above the straight way.
    void hop_to(Point, double speed, double height, std::function<void()> then = {});
    void stand();
    /// Stands for this many steps before it wanders on.
    void rest(int steps) { rest_ = steps; }
    int rest_left() const { return rest_; }
    bool walks() const { return way_.running(); }

    void step() override;

  private:
    Point next_place() const;
    Point goal() const { return walks() ? to_ : place(); }
    Flight way_;
    Point to_;
    int rest_ = 0;
};

/// Goes from point to point.
struct obj_multi_path : Object<obj_multi_path> {
    double spd_mult = 4;

    /// Goes from the nearest of them on to the last.
    void init_multi_path(std::vector<Point>);
    bool is_follow_line() const { return !short_path_.empty(); }
    Point next_point() const { return short_path_.front(); }

    virtual void in_end_node() {}    // at each point but the last
    virtual void end_multi_path() {} // at the last

    void step() override;

  private:
    Flight leg_;
    std::vector<Point> short_path_; // the points still to come
};
