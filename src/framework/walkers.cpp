// Wandering, and walking along points.
#include "framework/walkers.h"

#include "framework/looks.h"
#include "framework/points.h"

void obj_default_walking_animal::walk_to(Point to, double speed, std::function<void()> then) {
    to_ = to;
    way_.start(
        place(), to, speed, then ? std::move(then) : [this] { stand(); });
    skeleton().keep_playing(walk_animation);
    turn(*this, to);
}
void obj_default_walking_animal::hop_to(Point to, double speed, double height, std::function<void()> then) {
    walk_to(to, speed, std::move(then));
    way_.rise(height);
}
void obj_default_walking_animal::stand() {
    way_.stop();
    rest_ = random_int(shortest_rest, longest_rest);
    right_anim(*this, "o1_idle");
    out_of_step(*this);
}

/// Away from the others, so that everybody's thoughts and wishes can be seen.
Point obj_default_walking_animal::next_place() const {
    std::vector<Point> near;
    std::ranges::copy_if(walk_pos, std::back_inserter(near),
                         [this](Point there) { return distance(there, place()) <= longest_way; });
    if (near.empty()) near = walk_pos;
    return open_place(*this, &obj_default_walking_animal::goal, 180, [&] { return select_coord(near, place()); });
}

void obj_default_walking_animal::step() {
    depth = -y;
    if (way_.running()) {
        way_.step(*this);
    } else if (need_move && --rest_ <= 0) {
        walk_to(next_place(), move_speed);
        out_of_step(*this);
    }
}

void obj_multi_path::init_multi_path(std::vector<Point> points) {
    short_path_ = get_short_point_path(place(), points);
    if (is_follow_line()) leg_.start(place(), next_point(), spd_mult);
}

void obj_multi_path::step() {
    if (!is_follow_line() || !leg_.step(*this)) return;
    short_path_.erase(short_path_.begin());
    if (!is_follow_line()) return end_multi_path();
    leg_.start(place(), next_point(), spd_mult);
    in_end_node();
}
