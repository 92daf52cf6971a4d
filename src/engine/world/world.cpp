// What is in the world, and what happens in a step.
#include "engine/world/world.h"

#include "engine/graphics/draw.h"
#include "engine/sound/sound.h"
#include "engine/system/log.h"

#include <map>
#include <string>

namespace {
using Instances = std::vector<std::unique_ptr<Instance>>;

struct Held {
    Instances instances;
    std::vector<sound::Handle> sounds;
};
struct Request {
    const Room* room = nullptr;
    bool hold = false;
};

std::uint64_t step_number = 0, serials = 1;
const Room* room = nullptr;
Request request;

// These own the instances. Lists are ordered by serial number, except for the graves.
Instances present, graves;
std::map<const Room*, Held> held;
std::vector<std::function<void()>> step_hooks, room_hooks, started_hooks;

std::vector<const Room*>& room_table() {
    static std::vector<const Room*> table;
    return table;
}
std::vector<Kind*>& kind_table() {
    static std::vector<Kind*> table;
    return table;
}
std::vector<Meeting::Row>& meetings() {
    static std::vector<Meeting::Row> rows;
    return rows;
}

auto by_serial(auto& list, std::uint64_t serial) {
    return std::lower_bound(list.begin(), list.end(), serial,
                            [](const auto& one, std::uint64_t s) { return one->serial() < s; });
}

template <class Event> void tell_all(Event event) {
    for (auto& one : all<Instance>()) event(one);
}
void tell_persistent_first(auto event) {
    for (const bool persistent : {true, false})
        tell_all([&](Instance& i) {
            if (i.persistent == persistent) event(i);
        });
}
}

// --- kinds ------------------------------------------------------------------------------------------------------

Kind::Kind(std::string_view name, Kind* parent, Maker make) : name(name), parent(parent), make(make) {
    kind_table().push_back(this);
}

Kind* find_kind(std::string_view name) {
    for (Kind* kind : kind_table())
        if (kind->name == name) return kind;
    return nullptr;
}

// --- instances --------------------------------------------------------------------------------------------------

void World::enter(std::unique_ptr<Instance> made, Kind& kind, double x, double y, double depth) {
    Instance& one = *made;
    one.kind_ = &kind;
    one.serial_ = serials++;
    one.x = one.xstart = one.xprevious = x;
    one.y = one.ystart = one.yprevious = y;
    one.depth = depth;
    present.push_back(std::move(made));
    list(one);
    one.create();
}

Instance* create_named(std::string_view name, double x, double y, double depth) {
    Kind* kind = find_kind(name);
    if (!kind || !kind->make) {
        log_book::fault("there is no kind of object called " + std::string(name));
        return nullptr;
    }
    auto made = kind->make();
    Instance* one = made.get();
    World::enter(std::move(made), *kind, x, y, depth);
    return one;
}

std::uint64_t World::next_serial() { return serials; }

void World::list(Instance& one) {
    for (Kind* kind = one.kind_; kind; kind = kind->parent) {
        auto& live = kind->live_;
        if (live.empty() || live.back()->serial() < one.serial()) {
            live.push_back(&one); // at the end it disturbs no loop that is reading the list now
            continue;
        }
        live.insert(by_serial(live, one.serial()), &one);
        ++kind->changes_;
    }
}

void World::unlist(Instance& one) {
    for (Kind* kind = one.kind_; kind; kind = kind->parent) {
        kind->live_.erase(by_serial(kind->live_, one.serial()));
        ++kind->changes_;
    }
}

std::vector<Instance*> World::inactive(const Kind& kind) {
    std::vector<Instance*> found;
    for (const auto& one : present)
        if (!one->active_ && one->kind_->is(kind)) found.push_back(one.get());
    return found;
}

void World::leave(Instance& one) {
    if (one.active_) unlist(one);
    one.active_ = false;
    one.end_life();
}

void destroy(Instance& one) {
    const auto owned = by_serial(present, one.serial());
    if (owned == present.end() || owned->get() != &one) return; // already destroyed
    graves.push_back(std::move(*owned));
    present.erase(owned);
    World::leave(one);
    one.destroyed();
}

void deactivate(Instance& one) {
    if (!one.active_) return;
    World::unlist(one);
    one.active_ = false;
}
void activate(Instance& one) {
    if (one.active_) return;
    one.active_ = true;
    World::list(one);
}

// --- one step ---------------------------------------------------------------------------------------------------

void World::run_alarms(Instance& one) {
    for (int i = 0; i < int(one.alarm.size()); ++i) {
        Alarm& alarm = one.alarm[i];
        if (alarm.left_ < 0 || alarm.set_in_ == step_number) continue;
        if (--alarm.left_ > 0) continue;
        alarm.left_ = -1;
        one.on_alarm(i);
        if (!one.active_) return;
    }
}

void World::move(Instance& one) {
    if (one.gravity != 0) {
        const Point motion = toward(one.direction, one.speed) + toward(one.gravity_direction, one.gravity);
        one.speed = std::hypot(motion.x, motion.y);
        if (one.speed > 0) one.direction = direction({}, motion);
    }
    if (one.friction != 0) one.speed = one.speed > 0 ? std::max(one.speed - one.friction, 0.0) : 0;
    if (one.speed != 0) one.move_to(one.place() + toward(one.direction, one.speed));
    if (!one.on_path()) return;

    const double way = one.path_speed_ * one.path_.speed_at(one.path_position);
    const double length = one.path_.length();
    one.path_position = length > 0 ? std::clamp(one.path_position + way / length, 0.0, 1.0) : 1;
    one.move_to(one.path_.at(one.path_position));
    if (length > 0 && one.path_position != (way > 0 ? 1 : 0)) return;
    one.path_speed_ = 0;
    one.path_end();
}

void World::meet() {
    for (const auto& row : meetings()) {
        if (row.other.live_.empty()) continue;
        // Handlers may create and destroy, so each side is walked by serial number.
        const std::uint64_t limit = serials;
        const auto next = [limit](const Kind& kind, std::uint64_t after) -> Instance* {
            const auto it = by_serial(kind.live_, after + 1);
            return it != kind.live_.end() && (*it)->serial() < limit ? *it : nullptr;
        };
        for (Instance* a = next(row.one, 0); a; a = next(row.one, a->serial())) {
            const Box box = a->bounds();
            for (Instance* b = next(row.other, 0); b && a->active_; b = next(row.other, b->serial()))
                if (a != b && box.touches(b->bounds())) row.meet(*a, *b);
        }
    }
}

void World::advance_picture(Instance& one) {
    if (!one.skeleton_) {
        const int frames = one.picture_.frames();
        if (frames < 2 || one.frame_speed == 0) return;
        one.frame += one.frame_speed;
        if (one.frame >= 0 && one.frame < frames) return;
        one.frame -= frames * std::floor(one.frame / frames);
        return one.animation_end({}, 0);
    }
    static std::vector<SkeletonNews> news;
    news.clear();
    const Picture played = one.picture_; // the names in the news live in it
    one.skeleton_->advance(news);
    for (std::size_t i = 0; i < news.size(); ++i) {
        const SkeletonNews& n = news[i];
        if (n.kind == SkeletonNews::event)
            one.animation_event(n.name, n.track);
        else
            one.tell_end(n.name, n.track);
        if (!one.active_) return;
    }
    if (!one.skeleton_) return;
    one.skeleton_->pose();
    one.pose_ready();
}

void world::step() {
    ++step_number;
    for (auto& one : present) one->xprevious = one->x, one->yprevious = one->y;
    for (const auto& message : device::take_messages()) tell_all([&](Instance& i) { i.message(message); });
    for (const auto& hook : step_hooks) hook();
    tell_all([](Instance& i) { i.begin_step(); });
    tell_all(World::run_alarms);
    for (int key = 0; key < int(input::Key::count); ++key)
        if (input::key_pressed(input::Key(key))) tell_all([&](Instance& i) { i.key(input::Key(key)); });
    tell_all([](Instance& i) { i.step(); });
    tell_all(World::move);
    World::meet();
    tell_all([](Instance& i) { i.end_step(); });
    tell_all(World::advance_picture);
    graves.clear();
    World::change_rooms();
}

void world::draw(bool with_screen_layer) {
    static std::vector<const Instance*> order;
    order.clear();
    for (const auto& one : all<Instance>())
        if (one.visible) order.push_back(&one);
    std::stable_sort(order.begin(), order.end(), [](auto* a, auto* b) { return a->depth > b->depth; });

    for (const auto* one : order) one->draw();
    if (!with_screen_layer) return;
    const ScreenLayerScope layer;
    for (const auto* one : order) one->draw_screen();
}

std::uint64_t world::now() { return step_number; }
void world::before_steps(std::function<void()> hook) { step_hooks.push_back(std::move(hook)); }
void world::before_rooms(std::function<void()> hook) { room_hooks.push_back(std::move(hook)); }
void world::after_rooms(std::function<void()> hook) { started_hooks.push_back(std::move(hook)); }
void World::add_meeting(Meeting::Row row) { meetings().push_back(std::move(row)); }

void world::clear() {
    for (auto& one : present) World::leave(*one);
    present.clear();
    held.clear();
    graves.clear();
    room = nullptr;
    request = {};
}

// --- rooms ------------------------------------------------------------------------------------------------------

Room::Room(std::string_view name, std::function<void()> set_up) : name(name), set_up(std::move(set_up)) {
    room_table().push_back(this);
}
const std::vector<const Room*>& all_rooms() { return room_table(); }
const Room* find_room(std::string_view name) {
    for (const Room* one : room_table())
        if (one->name == name) return one;
    return nullptr;
}

const Room* current_room() { return room; }
void go_to_room(const Room& to) { request = {&to, false}; }
void hold_and_go_to_room(const Room& to) { request = {&to, true}; }
void restart_room() {
    if (room) go_to_room(*room);
}
bool is_held(const Room& one) { return held.contains(&one); }
void drop_held_room(const Room& one) {
    const auto kept = held.find(&one);
    if (kept == held.end()) return;
    for (const auto handle : kept->second.sounds) sound::stop(handle);
    held.erase(kept);
}

void World::change_rooms() {
    // A room may send on to another while it is set up. Two rooms that send to each other wait for the next step.
    for (int changes = 0; request.room && changes < 8; ++changes) {
        const Request now = std::exchange(request, {});
        leave_room(now.hold && now.room != room);
        enter_room(*now.room);
        graves.clear();
    }
}

void World::leave_room(bool hold) {
    tell_all([&](Instance& i) { i.room_end(hold); });
    Instances staying, going;
    for (auto& one : present) (one->persistent ? staying : going).push_back(std::move(one));
    present = std::move(staying);
    for (auto& one : going) {
        if (!hold) {
            leave(*one);
        } else if (one->active_) {
            unlist(*one);
        }
    }
    if (hold && room) held[room] = {std::move(going), sound::freeze()};
}

void World::enter_room(const Room& to) {
    log_book::new_page();
    room = &to;
    const auto kept = held.find(&to);
    const bool resumed = kept != held.end();
    for (const auto& hook : room_hooks) hook();
    if (resumed) {
        Held back = std::move(kept->second);
        held.erase(kept);
        sound::thaw(back.sounds);
        for (auto& one : back.instances) {
            if (one->active_) list(*one);
            present.insert(by_serial(present, one->serial()), std::move(one));
        }
    } else if (to.set_up) {
        to.set_up();
    }
    tell_persistent_first([&](Instance& i) { i.room_start(resumed); });
    for (const auto& hook : started_hooks) hook();
}
