// Dressing the toy: any part that the child lays wool on takes its colour, as often as the child likes.
#include "engine/graphics/draw.h"
#include "engine/math/curve.h"
#include "minigames/location3/lama/toy/toy.h"

#include <fmt/format.h>

namespace {
constexpr std::string_view colors[] = {"blue", "purple", "orange", "green", "red"};

/// A part of a toy, with its offset from the toy: as a white outline, and dyed.
struct ToyPart {
    std::string_view name;
    Point offset, colored;
};
struct Toy {
    std::string_view folder;
    Point place;
    std::vector<ToyPart> parts; // from far to near
    std::string_view face;
    Point face_offset;
};
const Toy toys[] = {
    {"lama",
     {475, 410},
     {{"_leg", {-12, 90}, {-13, 90}},
      {"_tail", {95, -59}, {88, -52}},
      {"_body", {0, 0}, {1, 1}},
      {"_head_face", {-76, -127}, {-86, -124}},
      {"_head_fur", {-49, -129}, {-47, -130}},
      {"_ears", {-20, -186}, {-19, -186}}},
     "spr_lama_face",
     {-106, -119}},
    {"rabbit",
     {455, 390},
     {{"_body", {0, 0}, {0, 0}},
      {"place", {1, -3}, {}}, // the toy's seat, never dyed
      {"_arms_1", {87, -12}, {88, -12}},
      {"_arms_2", {-86, -13}, {-86, -13}},
      {"_ears_1", {31, -182}, {32, -184}},
      {"_ears_2", {-42, -182}, {-42, -183}},
      {"_head", {-2, -92}, {-2, -91}},
      {"_legs_1", {52, 60}, {52, 60}},
      {"_legs_2", {-55, 61}, {-55, 61}}},
     "face",
     {-2, -88}},
    {"goat",
     {445, 370},
     {{"_arm_2", {57, -27}, {59, -26}},
      {"_leg_2", {94, 68}, {98, 67}},
      {"_tail", {-74, 58}, {-70, 58}},
      {"_body", {0, 0}, {0, 0}},
      {"_ears_2", {55, -153}, {63, -147}},
      {"_arm", {-63, -15}, {-65, -15}},
      {"_leg_1", {-9, 96}, {-8, 95}},
      {"_head", {-1, -132}, {-1, -133}},
      {"_ears", {-73, -145}, {-74, -145}},
      {"_horns", {6, -199}, {6, -199}}},
     "face",
     {9, -115}},
};

struct obj_lama4_st_4_toy_part : Object<obj_lama4_st_4_toy_part> {
    std::string folder;
    std::string_view part_name;
    int part_color = -1; // white
    Point colored_place;

    void action(int color);
    void step() override;
    void draw() const override;
    void show(std::string_view color) { set_picture(wool_folder.picture("4/{}/{}{}", folder, color, part_name)); }

  private:
    Picture before_; // shows under the new colour until that has almost grown to full size
    Point before_at_;
    double growth_ = 1;
};

/// A piece of dyed wool. Its pile fills up again as soon as it is taken.
struct obj_lama4_st_4_fur : Object<obj_lama4_st_4_fur, obj_dragable> {
    int color_ind = 0;
    double pile_depth = 0;

    void pressed() override;
    bool released() override;
    void came_home() override { destroy(*this); }

  private:
    obj_lama4_st_4_toy_part* part_for_it() const;
};

/// The place of the toy: wool that is let go near it finds a part by itself.
struct obj_lama4_st_4_toy_siluet : Object<obj_lama4_st_4_toy_siluet> {
    void draw() const override {}
};

// --- the toy ----------------------------------------------------------------------------------------------------

void obj_lama4_st_4_toy_part::action(int color) {
    const bool is_first = part_color < 0;
    before_ = picture();
    before_at_ = place();
    part_color = color;
    show(colors[color]);
    move_to(colored_place);
    growth_ = 0;
    play_rising("toy");
    if (is_first) minigame()->success();
}
void obj_lama4_st_4_toy_part::step() {
    if (growth_ >= 1) return;
    growth_ = std::min(growth_ + 0.08, 1.0);
    static const Curve* pop = find_curve("19");
    xscale = yscale = pop ? 0.8 + 0.2 * read(*pop, 0, growth_) : 1;
    if (growth_ > 0.75) before_ = {};
}
void obj_lama4_st_4_toy_part::draw() const {
    draw_picture(before_, 0, {before_at_.x, before_at_.y});
    draw_self();
}

// --- the wool ---------------------------------------------------------------------------------------------------

constexpr Point piles[] = {{727.5, 308.5}, {922, 379.5}, {777, 483.5}, {218, 299.5}, {179.5, 464.5}};
constexpr struct {
    Point offset;
    double angle;
} pile_places[] = {{{3, -30}, 90}, {{-23, -18.5}, 0}, {{18, -23}, 180}};
constexpr double depth_of_pile(int pile) { return buttons_depth + 720 - 120 * pile; }

void lay_fur(int color, Point at, double angle, double depth) {
    auto& fur = create<obj_lama4_st_4_fur>(at.x, at.y, depth);
    fur.set_picture(wool_folder.picture("3/fur_{}", color));
    fur.color_ind = color;
    fur.pile_depth = depth;
    fur.angle = angle;
}
void obj_lama4_st_4_fur::pressed() { lay_fur(color_ind, home(), angle, pile_depth); }

/// The nearest part that has another colour; if the wool is on the toy but near none, any such part.
obj_lama4_st_4_toy_part* obj_lama4_st_4_fur::part_for_it() const {
    const auto parts =
        nearest_first<obj_lama4_st_4_toy_part>(place(), [&](const auto& part) { return part.part_color != color_ind; });
    if (!parts.empty() && distance(parts.front()->place(), place()) < 125) return parts.front();
    if (distance(first<obj_lama4_st_4_toy_siluet>()->place(), place()) >= 175) return nullptr;
    for (auto& part : all<obj_lama4_st_4_toy_part>())
        if (part.part_color != color_ind) return &part;
    return nullptr;
}
bool obj_lama4_st_4_fur::released() {
    auto* part = was_led() ? part_for_it() : nullptr;
    if (!part) return false;
    part->action(color_ind);
    minigame()->helped();
    destroy(*this);
    return true;
}

// --- the stage --------------------------------------------------------------------------------------------------

void build() {
    const Toy& toy = toys[toy_game().toy_ind];
    double depth = buttons_depth + 300;
    for (const ToyPart& part : toy.parts) {
        const Point at = toy.place + part.offset;
        if (part.name == "place") {
            put(4, fmt::format("{}/place", toy.folder), at, depth--);
            continue;
        }
        auto& one = create<obj_lama4_st_4_toy_part>(at.x, at.y, depth--);
        one.folder = toy.folder;
        one.part_name = part.name;
        one.colored_place = toy.place + part.colored;
        one.show("white");
    }
    put(4, fmt::format("{}/{}", toy.folder, toy.face), toy.place + toy.face_offset, buttons_depth + 250);
    create<obj_lama4_st_4_toy_siluet>(toy.place.x, toy.place.y);

    std::vector<int> order{0, 1, 2, 3, 4};
    shuffle(order);
    for (int pile = 0; pile < int(std::size(piles)); ++pile) {
        put(4, "back", piles[pile], depth_of_pile(pile));
        put(4, "front", piles[pile] + Point{2.5, 23.5}, depth_of_pile(pile) - 60);
        open_basket<obj_lama4_st_4_fur>(piles[pile] + Point{0, 20}, 170);
        for (int n = 0; n < 3; ++n)
            lay_fur(order[pile], piles[pile] + pile_places[n].offset, pile_places[n].angle,
                    depth_of_pile(pile) - 59 + n);
    }
}

Hint hint() {
    auto* fur = any_one<obj_lama4_st_4_fur>();
    for (auto& part : all<obj_lama4_st_4_toy_part>())
        if (part.part_color < 0) return {.gesture = Hint::drag, .from = fur, .to = part, .carries = true};
    return {};
}
}

GameStage toy_stage() { return {"lama_g4_toys6", build, hint}; }
