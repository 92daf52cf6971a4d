// Cleaning the wool: the child lays a tuft on the table and brushes out everything that is caught in it.
#include "framework/tool.h"
#include "minigames/location3/lama/toy/toy.h"

namespace {
constexpr double basket_front = buttons_depth + 1730, clean_back = buttons_depth + 1670,
                 clean_front = buttons_depth + 1610;
constexpr Point clean_basket{839, 490};

/// Something caught in a tuft, with its offset at full size.
struct PartOfWool {
    std::string_view picture;
    Point offset;
    bool is_rubbish;
    double fall_angle = 0;
};
/// There is no part_8.
constexpr PartOfWool parts_of_wool[] = {
    {"part_1", {-66, 62}, true, 70},  {"part_2", {-47, -63}, false},      {"part_3", {78, 40}, true, -70},
    {"part_4", {-76, -26}, true, 20}, {"part_5", {-18, 22}, true, 360},   {"part_6", {-5, -134}, false},
    {"part_7", {8, -136}, true, -40}, {"part_9", {-72, -118}, true, 360}, {"part_10", {-9, -68}, false},
    {"part_11", {15, -86}, true, 0},  {"part_12", {-49, -63}, true, 70},  {"part_13", {-17, -67}, false},
};

struct obj_lama4_st_0_wool_dirty : Object<obj_lama4_st_0_wool_dirty, obj_dragable> {
    enum { in_basket, comes, in_center_place, leaves, in_clear_basket } state = in_basket;
    double side = 1; // -1: every other tuft is the other way round

    void create() override;
    bool may_take() const override;
    bool released() override;
    void step() override;
    void draw_copy(const Placement&) const override;
    /// Called when a piece has fallen out. After the last one, the tuft goes into the clean basket.
    void lost(const Instance& piece);
};

/// Sticks to its tuft, whatever that does. An ornament stays there for good.
struct obj_lama4_st_0_wool_decor : Object<obj_lama4_st_0_wool_decor> {
    Ref<obj_lama4_st_0_wool_dirty> parent_wool;
    Point offset;
    double behind = 0; // a difference in depth so small that no other tuft comes between
    bool follow = true;

    void end_step() override;
};
struct obj_lama4_st_0_garbage : Object<obj_lama4_st_0_garbage, obj_lama4_st_0_wool_decor> {
    double targ_ang = 0, fall_lerp = 0, yst = 0;

    void fall();
    void step() override;
};

struct obj_lama4_hairbush : Object<obj_lama4_hairbush, obj_tool> {
    void create() override;
    bool may_take() const override;
    void pressed() override { swept_to_ = tip_place(); }
    void drag() override;
    void came_home() override;

  private:
    Point swept_to_;
};

bool is_on_table(const obj_lama4_st_0_wool_dirty& wool) {
    return wool.state == wool.comes || wool.state == wool.in_center_place;
}
bool is_table_taken() {
    for (const auto& wool : all<obj_lama4_st_0_wool_dirty>())
        if (is_on_table(wool)) return true;
    return false;
}
int clean_tufts() {
    int n = 0;
    for (const auto& wool : all<obj_lama4_st_0_wool_dirty>()) n += wool.state == wool.in_clear_basket;
    return n;
}
/// Waits until the brush is back in its place before the hay comes.
void go_on_when_done() {
    const auto& brush = *first<obj_lama4_hairbush>();
    if (clean_tufts() == tufts_of_wool && distance(brush.place(), brush.home()) < 5) toy_game().next_stage();
}

// --- a tuft -----------------------------------------------------------------------------------------------------

void obj_lama4_st_0_wool_dirty::create() {
    set_picture(wool_folder.picture("0/part_wool/part_0"));
    xscale = yscale = 0.5;
    side = count<obj_lama4_st_0_wool_dirty>() % 2 ? 1 : -1;
    double behind = 0;
    for (const PartOfWool& part : parts_of_wool) {
        const auto hang = [&](obj_lama4_st_0_wool_decor& piece) {
            piece.parent_wool = this;
            piece.offset = {part.offset.x * side, part.offset.y};
            piece.behind = behind += 0.05;
            piece.set_picture(wool_folder.picture("0/part_wool/{}", part.picture));
        };
        if (part.is_rubbish) {
            auto& piece = ::create<obj_lama4_st_0_garbage>(x, y);
            piece.targ_ang = part.fall_angle;
            hang(piece);
        } else {
            hang(::create<obj_lama4_st_0_wool_decor>(x, y));
        }
    }
}
bool obj_lama4_st_0_wool_dirty::may_take() const { return state == in_basket && !is_table_taken(); }
bool obj_lama4_st_0_wool_dirty::released() {
    if (distance(place(), room_middle) >= 200) return false;
    state = comes;
    fly_to(room_middle, [this] {
        state = in_center_place;
        mt_enable = false;
        lie_at(buttons_depth + 700);
    });
    return true;
}
void obj_lama4_st_0_wool_dirty::step() {
    Base::step();
    const double size = is_on_table(*this) ? 0.65 : 0.5;
    yscale = toward_by(yscale, size, 0.015);
    xscale = side * yscale;
}
void obj_lama4_st_0_wool_dirty::draw_copy(const Placement& there) const {
    Base::draw_copy(there);
    for (const auto& piece : all<obj_lama4_st_0_wool_decor>()) {
        if (piece.parent_wool != this) continue;
        Placement beside = piece.placement();
        beside.x += there.x - x, beside.y += there.y - y;
        piece.draw_at(beside);
    }
}
void obj_lama4_st_0_wool_dirty::lost(const Instance& piece) {
    minigame()->helped();
    for (const auto& other : all<obj_lama4_st_0_garbage>())
        if (&other != &piece && other.parent_wool == this) return;
    state = leaves;
    constexpr double places[tufts_of_wool] = {-6, 24, 28};
    fly_to(clean_basket + Point{places[clean_tufts()], -16}, [this] {
        state = in_clear_basket;
        lie_at((clean_back + clean_front) / 2);
        minigame()->success();
        go_on_when_done();
    });
}

// --- leaves and ornaments ---------------------------------------------------------------------------------------

void obj_lama4_st_0_wool_decor::end_step() {
    if (!follow || !parent_wool) return;
    const double size = parent_wool->yscale;
    xscale = yscale = size;
    visible = parent_wool->visible;
    move_to(parent_wool->place() + offset * size);
    depth = parent_wool->depth - behind;
}
void obj_lama4_st_0_garbage::fall() {
    if (!follow) return;
    follow = false;
    yst = y;
    depth = buttons_depth + 10;
}
void obj_lama4_st_0_garbage::step() {
    if (follow) return;
    fall_lerp = std::min(fall_lerp + 0.025, 1.0);
    y = mix(yst, 545, fall_lerp);
    angle = targ_ang * fall_lerp;
    if (!obj_disapear(*this, 0.05)) return;
    parent_wool->lost(*this);
    destroy(*this);
}

// --- the brush --------------------------------------------------------------------------------------------------

void obj_lama4_hairbush::create() {
    Base::create();
    set_picture(wool_folder.picture("0/hairbrush"));
    tip = {-30, -18};
}
bool obj_lama4_hairbush::may_take() const { return is_table_taken(); }
/// Everything that the bristles cross falls out, however fast the brush moves.
void obj_lama4_hairbush::drag() {
    if (clean_tufts() == tufts_of_wool) return move_back();
    const Point from = swept_to_, to = tip_place();
    if (distance(from, to) <= 5) return;
    swept_to_ = to;
    for (auto& piece : all<obj_lama4_st_0_garbage>()) {
        const bool is_there = piece.follow && piece.parent_wool->state == obj_lama4_st_0_wool_dirty::in_center_place;
        if (!is_there || !touches(piece.bounds().grown(30 * piece.yscale), from, to)) continue;
        sound::set_pitch(wool_folder.play_again("hairbrush"), random_real(0.85, 1.3));
        piece.fall();
    }
}
void obj_lama4_hairbush::came_home() { go_on_when_done(); }

// --- the stage --------------------------------------------------------------------------------------------------

void build() {
    put(0, "busket_back", {199, 461}, buttons_depth + 1790);
    put(0, "busket_front", {205, 490}, basket_front);
    put(0, "busket_back", {831, 461}, clean_back);
    put(0, "busket_front", clean_basket, clean_front);
    open_basket<obj_lama4_st_0_wool_dirty>({205, 480});
    put(0, "table", {512, 410}, buttons_depth + 1550);
    create<obj_lama4_hairbush>(899, 237, buttons_depth + 830);
    for (const Point at : {Point{188, 440}, {236, 440}, {205, 452}})
        create<obj_lama4_st_0_wool_dirty>(at.x, at.y, basket_front + 30);
}

Hint hint() {
    std::vector<Point> rubbish;
    for (const auto& piece : all<obj_lama4_st_0_garbage>())
        if (piece.follow && is_on_table(*piece.parent_wool)) rubbish.push_back(piece.place());
    if (!rubbish.empty()) return first<obj_lama4_hairbush>()->shows(rubbish);
    for (auto& wool : all<obj_lama4_st_0_wool_dirty>())
        if (wool.may_take() && wool.can_drag)
            return {.gesture = Hint::drag, .from = wool, .to = room_middle, .carries = true};
    return {};
}
}

GameStage cleaning_stage() { return {"lama_g4_toys1", build, hint}; }
