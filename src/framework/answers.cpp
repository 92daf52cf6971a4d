// Which creature was touched, whether that did anything, and how it answers when it did not.
#include "framework/answers.h"

#include "core/animals.h"
#include "core/dialogs.h"
#include "core/rooms.h"
#include "core/sounds.h"
#include "core/view.h"
#include "engine/world/hits.h"
#include "framework/controller.h"
#include "framework/props.h"
#include "framework/screen_frame.h"

#include <fmt/format.h>

#include <algorithm>

namespace {
struct Row {
    Ref<Instance> who;
    Manners manners;
};
std::vector<Row> rows;

const Manners* own_manners_of(const Instance& who) {
    const auto found = std::ranges::find(rows, &who, [](const Row& row) { return row.who.get(); });
    return found == rows.end() ? nullptr : &found->manners;
}
const Manners& manners_of(const Instance& who) {
    static const Manners plain;
    const Manners* own = own_manners_of(who);
    return own ? *own : plain;
}

/// Every animal's face has a muzzle. On a stage with several figures the figure's name stands in front of the bone's.
bool is_animal(const Instance& who) {
    return who.has_skeleton() &&
           std::ranges::any_of(who.skeleton().bones(), [](std::string_view bone) { return bone.ends_with("muzzle"); });
}
/// Not while it is still in its egg.
bool shows_its_face(const Instance& who) {
    return who.has_skeleton() && std::ranges::any_of(who.skeleton().slots(), [&](const Skeleton::Slot& slot) {
               return slot.bone.ends_with("muzzle") && !who.skeleton().attachment(slot.name).empty();
           });
}
bool is_wide(const Instance& one) { return one.bounds().width() >= 0.6 * view_box().width(); }

/// Buttons are nearer than what a child means by a touch in the scene. Wide things are grounds and walls, but a wide
/// animal is just near. Who was given manners counts anyway.
bool is_big(const Instance& one) {
    const Box box = one.bounds();
    if (!at_least(one.alpha, 0.4)) return false;
    if (own_manners_of(one)) return true;
    return one.depth > buttons_depth + 3 && std::min(box.width(), box.height()) >= (one.has_skeleton() ? 50 : 90) &&
           (!is_wide(one) || is_animal(one));
}
/// "obj_peeping_rabbits" speaks like a rabbit; a kind without an animal's name speaks like the room's own animal.
std::string_view voice_of(const Instance& who) {
    constexpr std::string_view visitors[] = {"mouse", "kitten", "lamb", "piglet", "chick", "duckling"};
    if (const std::string& voice = manners_of(who).voice; !voice.empty()) return voice;
    if (!shows_its_face(who)) return {};
    const auto is_called = [&](std::string_view animal) {
        const std::string_view name = who.name();
        const auto at = name.find(fmt::format("_{}", animal));
        const auto end = at + 1 + animal.size();
        return at != name.npos && (end >= name.size() || !std::isalpha(name[end]) || name[end] == 's');
    };
    for (const auto visitor : visitors)
        if (is_called(visitor)) return visitor;
    for (const Animal& animal : get_all_stc())
        if (is_called(animal.name)) return animal.name;
    return room_facts().animal;
}
bool call(const Instance& who, std::string_view mood) {
    const auto voice = voice_of(who);
    if (!voice.empty()) global::sm->play_file(fmt::format("calls/{}{}", voice, mood));
    return !voice.empty();
}
void call_or_knock(const Instance& who, std::string_view mood) {
    if (!call(who, mood)) global::sm->play_file("game/snd_thing_touched");
}
}

void has_manners(Instance& who, Manners manners) {
    std::erase_if(rows, [&](const Row& row) { return !row.who || row.who.get() == &who; });
    rows.push_back({who, std::move(manners)});
}

Instance* who_is_at(Point p) {
    constexpr double fingertip = 12; // wide enough not to fall through the bars of a rack
    for (const Point aside : {Point{}, Point{-fingertip, 0}, Point{fingertip, 0}, Point{0, -fingertip}}) {
        Instance* nearest = nullptr;
        for (auto& one : all<Instance>()) // the last question may unpack a picture
            if ((!nearest || one.depth <= nearest->depth) && is_big(one) && shows(one, p + aside)) nearest = &one;
        if (nearest) return nearest;
    }
    return nullptr;
}

bool greet(const Instance& who) { return call(who, ""); }
void answer_touch(Instance& who) { nudge(who), call_or_knock(who, ""); }
void refuse(Instance& who) { nudge(who), call_or_knock(who, "_no"); }

Impression Impression::now() {
    Impression made{.sounds = sound::begun()};
    const auto add = [&](const auto&... values) {
        ((made.look = made.look * 31 + std::hash<std::decay_t<decltype(values)>>()(values)), ...);
    };
    for (const auto& one : all<Instance>()) {
        if (one.name() == "obj_nudge") continue; // the game's own wobble leaves the call to us
        add(one.serial(), one.x, one.y, one.xscale, one.yscale, one.angle, one.alpha, one.visible, one.depth, one.frame,
            one.picture().file());
        if (one.has_skeleton()) add(one.skeleton().animation(), one.skeleton().frame(), one.skeleton().speed);
    }
    return made;
}

void obj_answers::create() {
    mt_global = true;
    visible = false;
}

void obj_answers::global_press() {
    if (is_on_frame_button(finger()) || is_panel_open()) return;
    if (auto* game = minigame()) game->missed(); // until it turns out to help
    touched_ = who_is_at(finger());
    if (touched_ && !things_answer && !own_manners_of(*touched_)) touched_ = {};
    touched_at_ = finger();
    before_ = Impression::now();
}

void obj_answers::begin_step() {
    const Ref<Instance> who = std::exchange(touched_, {});
    if (!who || Impression::now() != before_) return;
    if (const auto& touched = manners_of(*who).touched) return touched();
    if (who->bounds().width() < view_box().width()) nudge(*who); // a whole stage stays where it is
    call_or_knock(*who, "");
}
