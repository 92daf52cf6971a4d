// Two snakes dance to notes that fall on one side for a while, then on the other. At first they hide under a cover.
#include "assets/game_folder.h"
#include "core/developer.h"
#include "framework/props.h"
#include "framework/walkers.h"
#include "older/games/older_game.h"

namespace {
// Goes from a tap on the cover to a melody of falling notes and back. When the cover has moved
// aside it opens both snakes, and the end of their start animation starts the melody, which drops
// notes in series that change sides. A tapped note turns the snakes and reports success at once,
// but reduce_note() counts it only after it has faded. When the last one is counted, a tap brings
// the cover back. The objects find each other with first(), so fresh_start() replaces them
// together.
constexpr GameFolder folder{"games/tesk_4/snake/mini3/"};
// Used both as max_progress and as the melody's own count, which have to agree for the two to end
// together.
constexpr int notes_to_tap = 29;
constexpr double middle = 512;
// The values also serve as signs: negating one changes sides, and multiplied by the offset of 280
// they put notes around x 232 or x 792.
enum Side { left = -1, right = 1 };

std::string side_name(int side) { return side < 0 ? "left" : "right"; }

/// The sides take turns. Each has its own list of how many notes come in a row.
struct stc_snake_mini3_note_queue {
    std::vector<int> left_side, right_side;
    int dir = random_int(1, 5) <= 2 ? left : right;
    std::size_t ind_left = 0, ind_right = 0;

    std::pair<int, int> get_side_and_amount() {
        // Hands out the current side and turns dir for the next call. With left_side {1, 2, ...},
        // right_side {2, 1, ...} and a start on the left, the calls give left 1, right 2, left 2,
        // right 1.
        const int side = std::exchange(dir, -dir);
        auto& list = side < 0 ? left_side : right_side;
        auto& ind = side < 0 ? ind_left : ind_right;
        const int amount = list[ind];
        // Each list starts over at its end, on its own index. Both lists must hold something, so
        // preset_ can't be asked before start_melody() has chosen one.
        ind = (ind + 1) % list.size();
        return {side, amount};
    }
};

struct obj_snake_mini3_melody_controller : Object<obj_snake_mini3_melody_controller> {
    bool melody_started = false, melody_ended = false;

    void start_melody();
    void reduce_note();
    void step() override;

  private:
    void next_series() { std::tie(notes_fall_side_, one_side_note_amount_) = preset_.get_side_and_amount(); }
    static constexpr double fall_interval_time = 2.2 / 1.3 * second, notes_fall_offset = 280;
    double fall_interval_ = 0;
    int note_amount_ = notes_to_tap, one_side_note_amount_ = 0, notes_fall_side_ = left;
    stc_snake_mini3_note_queue preset_;
};

/// Rises when told to, and sways to the side of each note.
struct obj_older_snake : Object<obj_older_snake> {
    virtual void turn(int side) = 0;
    void open() {
        folder.play_again("snd_snake_game3_lid");
        play_then("start", [this] {
            skeleton().play("idle_center");
            first<obj_snake_mini3_melody_controller>()->start_melody();
        });
    }
    void create() override {
        set_picture(folder.picture("snake_dance"));
        skeleton().play("peeping");
        xscale = yscale = 0.8;
    }
};

/// This one never returns to the middle.
struct obj_snake_mini3_snake : Object<obj_snake_mini3_snake, obj_older_snake> {
    // The name of the running animation is the only state. For a turn to the left, idle_center
    // leads to center_left, and a name that ends in _right leads to right_left. If the snake is
    // already on that side or on its way there, nothing changes.
    void turn(int side) override {
        const std::string to = side_name(side), from = side_name(-side);
        const std::string now(skeleton().animation());
        if (now == "idle_center")
            sway("center_" + to, to);
        else if (now.ends_with("_" + from))
            sway(from + "_" + to, to);
    }

  private:
    void sway(const std::string& way, const std::string& to) {
        skeleton().speed = 1.5;
        play_then(way, [this, to] {
            skeleton().speed = 1;
            skeleton().play("idle_" + to);
        });
    }
};

/// This one only has animations that start in the middle, so it plays them backwards to return.
struct obj_snake_mini3_snake_2 : Object<obj_snake_mini3_snake_2, obj_older_snake> {
    void turn(int side) override {
        const std::string to = side_name(side), from = side_name(-side), now(skeleton().animation());
        // A note on the side where the snake already rests makes it stay for another full
        // return_time. In the other cases the pending return is cancelled, because the snake is
        // about to move or already moving.
        alarm[0] = now == "idle_" + to ? return_time : -1;
        // Coming from the other side it has to pass the middle. This tells animation_end() to go
        // on from there and not to rest.
        need_change_ = now == "center_" + from || now == "idle_" + from;
        // now was copied before anything changes, so these cases exclude each other even after
        // go() has started another animation.
        if (now == "idle_center") go("center_" + to, 1);
        // It may be playing backwards to the middle just now; a positive speed sends it out to the
        // same side again.
        if (now == "center_" + to) skeleton().speed = 1;
        if (now == "center_" + from) go_back();
        if (now == "idle_" + from) go("center_" + from, -1);
    }
    void animation_end(std::string_view name, int) override {
        if (!name.starts_with("center_")) return;
        const std::string side(name.substr(7));
        // The sign of the speed tells which end was reached. Forwards, the snake has arrived at
        // the side and waits there; backwards, it is in the middle and either goes on to the
        // opposite side or rests.
        if (skeleton().speed > 0) {
            skeleton().play("idle_" + side);
            alarm[0] = return_time;
        } else if (std::exchange(need_change_, false)) {
            go("center_" + side_name(side == "left" ? right : left), 1);
        } else {
            skeleton().speed = 1;
            skeleton().play("idle_center");
        }
    }
    void on_alarm(int) override {
        const auto now = skeleton().animation();
        // Cuts off "idle_", so idle_left becomes center_left played backwards.
        if (now == "idle_left" || now == "idle_right") go("center_" + std::string(now.substr(5)), -1);
    }
    void key(input::Key key) override {
        if (developer_key(key) == 'e') skeleton().speed = -skeleton().speed;
    }

  private:
    void go(const std::string& way, double speed) {
        skeleton().speed = speed;
        skeleton().play(way);
    }
    void go_back() {
        if (skeleton().frame() == 0) skeleton().set_frame(0.1); // otherwise it would start from the end
        skeleton().speed = -1;
    }
    static constexpr double return_time = 0.9 * second;
    bool need_change_ = false; // on its way through the middle to the other side
};

struct obj_older_note : Object<obj_older_note, mtObj> {
    // False both for a tapped note and for one left over when its series ended. Either way it
    // stops falling and fades; counts_ tells the two apart.
    bool can_press = true;

    void create() override {
        set_picture(folder.picture("note_{}", kind_));
        angle = random_int(-25, 25);
    }
    void press() override {
        if (!std::exchange(can_press, false)) return;
        counts_ = true;
        for (auto& snake : all<obj_older_snake>()) snake.turn(xstart < middle ? left : right);
        folder.play_again("snd_snake_game3_note_{}", kind_);
        minigame()->success();
    }
    void step() override {
        if (can_press) {
            age_ = std::min(age_ + 1, 10);
            // A note drops in fast and slows down over ten steps: 25.35 units in the first step,
            // 16.75 in the fifth, and 6 from the tenth on.
            y += mix(27.5, 6, age_ / 10.0);
            // A missed note leaves without reduce_note(), so it shortens neither the series nor
            // the melody, and more notes follow on the same side.
            if (y > view_box().bottom + 100) destroy(*this);
        } else if (obj_disapear(*this, 0.15)) {
            if (counts_) first<obj_snake_mini3_melody_controller>()->reduce_note();
            destroy(*this);
        }
    }

  private:
    int kind_ = random_int(0, 2), age_ = 0;
    bool counts_ = false;
};

/// Goes up, to the left and down; after the melody it comes back.
struct obj_snake_mini3_cover : Object<obj_snake_mini3_cover, obj_multi_path> {
    void pressed_callback() {
        const auto& melody = *first<obj_snake_mini3_melody_controller>();
        // Taps are ignored while the cover is moving, so a path always runs to its end.
        if (is_follow_line()) return;
        const Point home{xstart, ystart};
        if (!is_open_ && !melody.melody_started) {
            // Changed before the cover moves, so end_multi_path() can tell from it which way the
            // cover went.
            is_open_ = true;
            init_multi_path({home + Point{0, -80}, home + Point{-250, -80}, home + Point{-250, 160}});
        } else if (is_open_ && melody.melody_ended) {
            is_open_ = false;
            init_multi_path({home + Point{-250, -160}, home + Point{0, -160}, home});
        }
    }
    void create() override {
        set_picture(GameFolder{"older/"}.picture("snake_cover"));
        spd_mult = 3;
        xscale = yscale = 1.25;
    }
    void end_multi_path() override {
        xscale = yscale = is_open_ ? 0.6 : 1.25; // folded
        // After closing, the snakes must not be opened again.
        if (!is_open_) return;
        for (auto& snake : all<obj_older_snake>()) snake.open();
    }

  private:
    bool is_open_ = false;
};

struct obj_controller_older_snakes : Object<obj_controller_older_snakes, obj_controller_rabbit_game1537> {
    void create() override {
        Base::create();
        max_progress = notes_to_tap;
        fresh_start();
        say("tesk4_game4_sneyk_help");
    }
    void fresh_start() override {
        destroy_all<obj_older_snake>();
        destroy_all<obj_snake_mini3_melody_controller>();
        destroy_all<obj_snake_mini3_cover>();
        destroy_all<obj_tap_collider>();
        ::create<obj_snake_mini3_melody_controller>(0, 0);
        ::create<obj_snake_mini3_snake>(400, 400, -1450);
        ::create<obj_snake_mini3_snake_2>(624, 400, -1450);
        auto& cover = ::create<obj_snake_mini3_cover>(middle, 320, -1500);
        auto& touch = ::create<obj_tap_collider>(cover.x, cover.y, -1600);
        touch.cover(400, 220);
        touch.follow_inst = cover;
        // The callback keeps a reference to this cover, which is why the colliders are destroyed
        // along with the covers above.
        touch.callback = [&cover] { cover.pressed_callback(); };
    }
    Hint idle_hint() override {
        auto& cover = *first<obj_snake_mini3_cover>();
        if (!first<obj_snake_mini3_melody_controller>()->melody_started && !cover.is_follow_line())
            return {.from = cover};
        for (auto& note : all<obj_older_note>())
            if (note.can_press && note.y > view_box().top + 100 && note.y < view_box().bottom - 250)
                return {.from = note};
        return {};
    }
    std::string background() const override { return "games/tesk_4/snake/rm_snake_game3.png"; }
};
const OlderRoom<obj_controller_older_snakes> rm_older_snakes{"rm_older_snakes"};

// --- the melody -------------------------------------------------------------------------------------------------

void obj_snake_mini3_melody_controller::start_melody() {
    // Both snakes call this when their start animation ends. The second call must do nothing, or
    // it would choose another preset and skip a series.
    if (std::exchange(melody_started, true)) return;
    const std::array<stc_snake_mini3_note_queue, 3> note_presets{
        {{.left_side = {1, 2, 2, 1, 2}, .right_side = {2, 1, 2, 2, 1}},
         {.left_side = {2, 1, 2, 2, 1}, .right_side = {2, 2, 1, 2, 1}},
         {.left_side = {2, 1, 1, 2, 1, 1}, .right_side = {1, 1, 2, 1, 2, 1}}}};
    preset_ = choose_from(note_presets);
    fall_interval_ = fall_interval_time;
    next_series();
}
void obj_snake_mini3_melody_controller::step() {
    // The interval runs only during the melody. Since it is compared before it is lowered, a value
    // of 3 gives three steps of waiting and a note in the fourth.
    if (!melody_started || melody_ended || fall_interval_-- > 0) return;
    fall_interval_ = fall_interval_time;
    ::create<obj_older_note>(middle + notes_fall_side_ * notes_fall_offset + random_int(-20, 20), view_box().top - 50,
                             -1600);
}
/// Called when a tapped note is gone. After the last one of a series it is the other side's turn; older notes fade.
void obj_snake_mini3_melody_controller::reduce_note() {
    // Worked out before the return below, so the melody can also end in the middle of a series.
    melody_ended = --note_amount_ <= 0;
    // In a series of 2 the first counted note leaves 1 and returns here; the second leaves 0 and
    // changes the side.
    if (--one_side_note_amount_ > 0) return;
    next_series();
    // The new side begins after a third of the usual interval, about 0.56 seconds.
    fall_interval_ = fall_interval_time / 3;
    // These notes fade with counts_ still false, so they don't come back here and use up the new
    // series.
    for (auto& note : all<obj_older_note>()) note.can_press = false;
}
}
