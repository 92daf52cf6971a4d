// The slingshot game: five pigs run around a meadow and love apples.
#include "special_games/shooting_pigs/meadow.h"

#include "assets/loaders.h"
#include "core/developer.h"
#include "core/records.h"
#include "core/rooms.h"
#include "core/settings.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "framework/answers.h"
#include "framework/help_hand.h"
#include "framework/screen_frame.h"
#include "framework/screen_space.h"
#include "special_games/shared/gifts.h"
#include "special_games/shooting_pigs/apple_gun.h"
#include "special_games/shooting_pigs/slingshot.h"
#include "special_games/shooting_pigs/ufo.h"

namespace {
constexpr int most_pigs = 5, most_cages = 3;
constexpr int least_running = 2; // even if the others sleep or sit in cages
constexpr int steps_a_minute = 60 * second;
constexpr double on_the_grass = -10, in_front = -5000;

const GameRoom rm_shooting_pigs1{"rm_shooting_pigs1",
                                 {.event_name = "rm_shooting_pigs",
                                  .event_number = 5,
                                  .discovery = "shooting_pigs",
                                  .music = RoomMusic::own,
                                  .banner = Banner::middle_top},
                                 [] {
                                     setup_view();
                                     global::action_counter_lifetime.enter_endless_game("shoting_pigs_launch_cnt");
                                     create<obj_controller_shooting_pigs>(512, 287.5);
                                 }};

template <class Test> obj_shooting_pig* any_pig(Test fits) {
    std::vector<obj_shooting_pig*> fitting;
    for (auto& pig : all<obj_shooting_pig>())
        if (fits(pig)) fitting.push_back(&pig);
    return fitting.empty() ? nullptr : choose_from(fitting);
}
bool is_free(const obj_shooting_pig& pig) { return pig.is_free(); }
}

Particles& sparks_on_the_grass() { return first<obj_sparks>()->particles; }
Particles& sparks_in_front() { return nth<obj_sparks>(1)->particles; }

// --- the level bar ----------------------------------------------------------------------------------------------

/// As large as it fits to the left of an advert.
void obj_progress_shooting_pigs::create() {
    Base::create();
    icon = load_sprite("sprites/spr_shooting_pigs_bar_icon.png");
    const double advert = global::ad ? global::baner_w / global::gui_sc : 0;
    const double room = (global::view_width - advert) / 2;
    xscale = yscale = std::clamp((room - 30) / picture().width(), 0.3, 0.9);
    x += 45 * xscale - bounds().left; // the icon at its left end sticks out
    y = height() + 40 * yscale;
}

void obj_progress_shooting_pigs::full() {
    next_level();
    if (special_game_gifts.give_star) special_game_gifts.give_star(place());
    meadow().drop_gift();
}

// --- the scene --------------------------------------------------------------------------------------------------

void obj_controller_shooting_pigs::create() {
    depth = -y;
    banner_edge = global::view_delta_h + (global::ad ? global::baner_h / global::gui_sc : 0); // if an advert appears
    loops = loops_below(banner_edge);
    free_gift_spots = {{64, 333}, {371, 300}, {504, 359}, {831, 217}};
    if (at_most(banner_edge, 70)) free_gift_spots.push_back({303, 215}); // just below the level bar
    build_scene();

    play_music(false);
    global::sm->play_file("pigs_shooting_enter_apples", {.voice = true});
}

void obj_controller_shooting_pigs::build_scene() {
    ::create<obj_answers>(0, 0);
    struct Row {
        std::string_view picture;
        double scale;
        Point at;
        double depth;
    };
    constexpr Row rows[] = {{"spr_shooting_pigs_bg", 1, {512, 287.5}, 0},
                            {"spr_shooting_pig_brushes_front", 0.5, {25, 504}, -1000},
                            {"spr_shooting_pigs_bag", 0.35, {930, 470}, -1000}};
    for (const Row& row : rows) {
        auto& thing = ::create<Instance>(row.at.x, row.at.y, row.depth);
        thing.set_picture(slingshot_game.picture(row.picture));
        thing.xscale = thing.yscale = row.scale;
    }
    ::create<obj_sparks>(0, 0, on_the_grass);
    ::create<obj_sparks>(0, 0, in_front);

    auto& fork = ::create<obj_slingshot_shooting_pigs>(780, 446, buttons_depth);
    auto& rubber = ::create<obj_rubber_shooting_pigs>(741, 464, buttons_depth - 6);
    auto& dots = ::create<obj_trajectory_dots_shooting_pigs>(741, 464, buttons_depth - 5010);
    auto& gun = ::create<obj_shooting_pig_gun>(913, 380, buttons_depth);
    rubber.fork = fork;
    rubber.dots = gun.dots = dots;
    ::create<obj_all_help>(0, 0).ask = [&] { return gun.visible ? gun.hint() : rubber.hint(); };

    ::create<obj_progress_shooting_pigs>(150, 0);
    const double right = view_box().right, top = view_box().top;
    ::create<obj_home>(right - 55, top + 55, buttons_depth);
    if (special_game_gifts.add_button) special_game_gifts.add_button();
}

void obj_controller_shooting_pigs::play_music(bool fast) {
    const std::string calm_name = slingshot_game.sound("shooting_pigs_music"), fast_name = calm_name + "_pulemet";
    global::sm->_stop(fast ? calm_name : fast_name, true);
    const std::string& name = fast ? fast_name : calm_name;
    global::sm->play_file(name, {.loop = true, .music = true});
    if (std::exchange(faded_in_, true)) return;
    global::sm->_set_gain(name, 0.05, 0);
    global::sm->_set_gain(name, 1, 15'000);
}

void obj_controller_shooting_pigs::drop_gift() {
    if (free_gift_spots.empty()) return;
    const auto spot = free_gift_spots.begin() + random_int(0, double(free_gift_spots.size()) - 1);
    ::create<obj_shooting_gift>(spot->x, spot->y, -spot->y);
    free_gift_spots.erase(spot);
    slingshot_game.play_again("appearance_of_the_prize");
}

// --- who comes --------------------------------------------------------------------------------------------------

bool obj_controller_shooting_pigs::Visit::due() const { return waited > (minutes - less) * steps_a_minute; }
void obj_controller_shooting_pigs::Visit::begin_anew() {
    waited = 0;
    less = random_real(0, 0.05);
    minutes = std::max(minutes - 0.03, 0.3);
}

void obj_controller_shooting_pigs::step() {
    int running = 0;
    for (const auto& pig : all<obj_shooting_pig>()) running += pig.loop != nullptr;
    if (running < most_pigs && steps_ > 80) send_pig();
    ++steps_;

    const int level = first<obj_progress_shooting_pigs>()->level;
    cage_.waited = level >= 2 ? cage_.waited + 1 : 0;
    ufo_.waited = level >= 3 ? ufo_.waited + 1 : 0;
    if (cage_.due()) drop_cage();
    if (ufo_.due()) send_ufo();
}

/// It enters from somewhere out of sight: the bush, or beyond an edge of the screen.
void obj_controller_shooting_pigs::send_pig() {
    std::vector<const Loop*> free;
    for (const Loop& loop : loops) free.push_back(&loop);
    for (const auto& pig : all<obj_shooting_pig>()) std::erase(free, pig.loop);
    const Box view = view_box();
    const Point from =
        choose<Point>({{452, view.bottom + 60}, {108, 512}, {view.left - 100, 237}, {view.right + 100, 371}});
    ::create<obj_shooting_pig>(from.x, from.y, depth).loop = choose_from(free);
    steps_ = 0;
}

void obj_controller_shooting_pigs::drop_cage() {
    int running = 0;
    for (const auto& one : all<obj_shooting_pig>()) running += one.is_free() && one.state != obj_shooting_pig::sleeps;
    obj_shooting_pig* pig = any_pig(is_free);
    if (running <= least_running || count<obj_cage_collision_instance>() >= most_cages) return;
    // On the right the view's width is meant, not its edge: in a wide view that is closer to the side.
    if (pig->x <= global::view_delta_w + 150 || pig->x >= global::view_width - 150 || pig->y >= 440) return;
    if (std::abs(pig->bounds().top - banner_edge) <= 90) return;
    auto& cage = ::create<obj_cage_collision_instance>(pig->x + 5, pig->y, -1000);
    const Box around = cage.bounds().grown(20);
    for (const auto& other : all<obj_cage_collision_instance>())
        if (&other != &cage && around.touches(other.bounds())) return destroy(cage);
    slingshot_game.play_again("cell_fall");
    pig->cage(cage);
    for (auto& other : all<obj_shooting_pig>()) other.cage_fell(cage);
    cage_.begin_anew();
}

void obj_controller_shooting_pigs::send_ufo() {
    obj_shooting_pig* pig = any_pig(is_free);
    if (!pig) return;
    ::create<obj_shooting_ufo>(300, global::view_height + 300, depth - 5002).choose(*pig);
    ufo_.begin_anew();
}

void obj_controller_shooting_pigs::draw() const {
    if (!shows_loops_) return;
    constexpr Color colors[] = {0xd03030, 0x3060d0, 0x8030a0, 0xd08020, 0x208080, 0x303030};
    for (std::size_t n = 0; n < loops.size(); ++n)
        for (const Point p : loops[n]) draw_disk(p, 3, {colors[n]});
}

void obj_controller_shooting_pigs::key(input::Key pressed) {
    const Point mouse = developer_mouse();
    switch (developer_key(pressed)) {
    case 'h': {
        auto& bar = *first<obj_progress_shooting_pigs>();
        return bar.fly(bar.pig(), mouse, 0.1);
    }
    case 'l':
        if (auto* pig = any_pig([](auto& one) { return one.state == obj_shooting_pig::runs; })) pig->fall_asleep();
        return;
    case 'c': return drop_cage();
    case 'u': return send_ufo();
    case 'g': return drop_gift();
    case 'r': return restart_room();
    case 's':
        if (auto& gun = *first<obj_shooting_pig_gun>(); gun.visible)
            gun.go();
        else
            gun.come();
        return;
    case 'p': return void(shows_loops_ = !shows_loops_);
    case 'd': return destroy_all<obj_shooting_pig>();
    default: return;
    }
}
