// Dyeing the wool: a tuft dips into the paint that the child chooses, and comes out in that colour.
#include "minigames/location3/lama/toy/toy.h"

#include <fmt/format.h>

namespace {
constexpr double end_depth = buttons_depth + 840, start_depth = buttons_depth + 720;

constexpr struct {
    Point at;
    std::string_view color;
    Point stains;
} buckets[] = {
    {{173, 239}, "blue", {-1, -14}}, {{369, 300}, "purple", {10, 0}}, {{511, 458}, "orange", {0, -32}},
    {{670, 310}, "green", {-2, -3}}, {{852, 250}, "red", {9, -4}},
};

struct obj_lama4_st_3_bucket : Object<obj_lama4_st_3_bucket, obj_decor> {
    std::string_view color;
};

struct obj_lama4_st_3_fur : Object<obj_lama4_st_3_fur, obj_dragable> {
    Point end_position;
    bool is_dyed = false;

    void create() override;
    void pressed() override { skeleton().play("idle_0"); }
    bool released() override;
    void came_home() override { skeleton().play("idle_1"); }
    void pose_ready() override;

  private:
    void dip(const obj_lama4_st_3_bucket&);
};

void obj_lama4_st_3_fur::create() {
    set_picture(wool_folder.picture("3/coloring_wool"));
    skeleton().play("idle_1");
}
bool obj_lama4_st_3_fur::released() {
    auto* bucket = nearest<obj_lama4_st_3_bucket>(place());
    if (!was_led() || distance(place(), bucket->place()) >= 150) return false;
    fly_to(bucket->place() + Point{5, -145}, [this, bucket] { dip(*bucket); });
    return true;
}
void obj_lama4_st_3_fur::dip(const obj_lama4_st_3_bucket& bucket) {
    minigame()->helped();
    is_dyed = true;
    depth = bucket.depth + 1; // between the paint and the front of the bucket
    skeleton().set_skin(bucket.color);
    play_then("action", [this] {
        skeleton().play("idle_2");
        depth = held_depth;
        fly_to(end_position, [this] {
            lie_at(end_depth - 1);
            skeleton().play("idle_3");
            toy_game().wool_is_ready();
        });
    });
}
void obj_lama4_st_3_fur::pose_ready() {
    if (skeleton().animation() == "action" && skeleton().passed(3)) play_rising("dye");
}

void build() {
    for (int n = 0; n < int(std::size(buckets)); ++n) {
        const auto& [at, color, stains] = buckets[n];
        auto& bucket = create<obj_lama4_st_3_bucket>(at.x, at.y, buttons_depth + 1140 - 60 * n);
        bucket.color = color;
        bucket.set_picture(wool_folder.picture("3/bucket_front_spr"));
        put(3, "bucket_back_spr", at + Point{0, -62}, bucket.depth + 5);
        put(3, fmt::format("spr_paint_{}", n), at + Point{0, -52}, bucket.depth + 2);
        put(3, fmt::format("paint_stains_{}_spr", n), at + stains, bucket.depth - 5);
    }
    put(3, "paint_stains_0_little_spr", buckets[0].at + Point{24, -75}, buttons_depth + 1135);
    put(3, "basket_stage_3_back", {857, 432}, end_depth);
    put(3, "basket_stage_3_front", {864, 480}, end_depth - 60);
    put(3, "beg_basket_1_back", {202, 454}, start_depth);
    put(3, "beg_basket_1", {204, 487}, start_depth - 60);
    open_basket<obj_lama4_st_3_fur>({204, 475});
    put(3, "grass", {521.5, 414.5}, buttons_depth + 5);

    constexpr struct {
        Point start, end;
    } places[tufts_of_wool] = {{{193, 407}, {865, 413}}, {{170, 434}, {831, 415}}, {{236, 443}, {893, 430}}};
    for (int n = 0; n < tufts_of_wool; ++n) {
        const auto& [start, end] = places[n];
        create<obj_lama4_st_3_fur>(start.x, start.y, start_depth - 1 - n).end_position = end;
    }
}

Hint hint() {
    for (auto& wool : all<obj_lama4_st_3_fur>())
        if (!wool.is_dyed && wool.can_drag && wool.place() == wool.home())
            return {.gesture = Hint::drag, .from = wool, .to = any_one<obj_lama4_st_3_bucket>(), .carries = true};
    return {};
}
}

GameStage dyeing_stage() { return {"lama_g4_toys5", build, hint}; }
