// The editor for the web. 1 to 8 choose what a press does, and the choice is shown. With Alt, new nodes are anchors.
// Enter starts a new chain, E fixes or frees the chosen node, Space all but the anchors. S saves the net, L loads it.
#include "core/developer.h"
#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/system/files.h"
#include "engine/system/log.h"
#include "older/web/web.h"

#include <fmt/format.h>

#include <filesystem>
#include <fstream>
#include <map>

namespace {
constexpr auto file_name = "games/tesk_4/spider/mini1/file.txt";
// The order must match the values of action_mode, because step() uses the mode as an index here
// and key() makes it from the digit.
constexpr std::string_view mode_names[] = {"Create Nodes", "Connect Nodes",  "Select Node for Creating",
                                           "Edit Node",    "Edit SubNode",   "Tap",
                                           "Delete nodes", "Delete subnodes"};

/// Writes into the content itself: the web that a developer builds here is shipped.
void write_content(std::string_view name, const std::string& text) {
    // The text goes into a draft beside the target first. Only a draft that reads back the same
    // replaces the target, so a failed write leaves the earlier web in place.
    const std::filesystem::path to = std::filesystem::path(files::roots().content) / name;
    const auto draft = to.string() + ".new";
    std::error_code failed;
    std::filesystem::create_directories(to.parent_path(), failed);
    std::ofstream(draft, std::ios::binary) << text;
    if (files::read(std::string(name) + ".new") == text) std::filesystem::rename(draft, to, failed);
    // Reads the target itself once more, so the log also tells of a rename that failed.
    const bool written = files::read(name) == text;
    log_book::note(to.string() + (written ? " is written" : " could not be written"));
}
}

// --- making and deleting ----------------------------------------------------------------------------------------

obj_particle& obj_cloth_manager::create_node(Point at) {
    // Numbers count up from 0, and ind_ is kept above the highest one in use. load() overwrites
    // the number with that from the file.
    auto& node = ::create<obj_particle>(at.x, at.y, -5);
    node.ind = ind_++;
    return node;
}
obj_spring_max_dist& obj_cloth_manager::create_thread(obj_particle& a, obj_particle& b) {
    // The 0, 0 is only a placeholder: connect() moves the thread to its control point.
    auto& thread = ::create<obj_spring_max_dist>(0, 0, -3);
    thread.connect(a, b);
    return thread;
}
/// With Alt the node becomes an anchor, and the chain continues from its previous node.
void obj_cloth_manager::add_node(bool may_join) {
    // When joining, the nearest node is taken however far away it is. A new one is made only if
    // the net has none.
    auto* node = may_join ? nearest<obj_particle>(finger()) : nullptr;
    if (!node) {
        node = &create_node(finger());
        node->need_static = input::key_down(input::Key::alt);
    }
    // No thread is made from a node to itself, as when joining hits the last node again.
    if (last_node_ && last_node_ != node) create_thread(*last_node_, *node);
    // With Alt the last node stays, so several anchors can hang from it. If there is no last node
    // yet, even an anchor becomes the start of the chain.
    if (!last_node_ || !input::key_down(input::Key::alt)) last_node_ = node;
}
void obj_cloth_manager::delete_node(obj_particle& node) {
    // Its threads go first, because drawing and saving a thread read both of its ends.
    for (auto& thread : all<obj_spring_max_dist>())
        if (thread.part_a == &node || thread.part_b == &node) destroy(thread);
    // Closes the gap in the numbers. Deleting 2 out of 0 to 4 turns 3 and 4 into 2 and 3, and ind_
    // goes from 5 to 4.
    for (auto& other : all<obj_particle>()) other.ind -= other.ind > node.ind;
    --ind_;
    destroy(node);
}

// --- fingers and keys -------------------------------------------------------------------------------------------

void obj_cloth_manager::global_press() {
    // The nearest ones count at any distance; only selecting and tapping check how close the
    // finger is.
    auto* node = nearest<obj_particle>(finger());
    auto* thread = nearest<obj_spring_max_dist>(finger());
    switch (action_mode) {
    case nodes: return add_node(false);
    case connect: return add_node(true);
    case select:
        // With the usual radius of 6 the finger must be less than 12 away. A press elsewhere
        // selects nothing, so the next node starts a new chain. Either way the mode returns to
        // creating nodes.
        last_node_ = node && distance(node->place(), finger()) < 2 * node->radius ? node : nullptr;
        action_mode = nodes;
        return;
    case edit_node:
        drag_part_ = node;
        // Keeps the distance between node and finger, so that the node does not jump under the
        // finger when step() starts moving it.
        if (node) drag_offset_ = node->place() - finger();
        return;
    case edit_subnode:
        subnode_ = thread;
        // While md is set, the thread's own step() does not put the control point back to its
        // place beside part_a, and the finger can lead it.
        if (thread) thread->md = true;
        return;
    case tap:
        // Tap boxes can overlap, so one press may offer several threads; spin() takes one only
        // while the spider is free.
        for (auto& one : all<obj_spring_max_dist>())
            if (one.can_collide() && one.tap_box().has(finger()))
                for (auto& spider : all<obj_spider_mini1_old>()) spider.spin(one);
        return;
    case delete_nodes:
        if (node) delete_node(*node);
        return;
    case delete_subnodes:
        if (thread) destroy(*thread);
        return;
    }
}
void obj_cloth_manager::global_release() {
    drag_part_ = {};
    // The thread follows part_a again from here, with the bend that control_at() stored last.
    if (subnode_) subnode_->md = false;
    subnode_ = {};
}

void obj_cloth_manager::step() {
    if (drag_part_) drag_part_->move_to(finger() + drag_offset_);
    if (subnode_) subnode_->control_at(finger());
    for (auto& node : all<obj_particle>()) node.tint = last_node_ == &node ? Color(0xff0000) : white;
    const std::string now = fmt::format("{}, {} nodes", mode_names[action_mode], ind_);
    // The picture is made anew only when the mode or the number has changed, not in each step.
    if (debug && told_ != now) words_ = text_picture(told_ = now, {.size = 22, .color = 0});
}

void obj_cloth_manager::key(input::Key pressed) {
    const char key = developer_key(pressed);
    // The digit 3 gives mode 2, selecting.
    if (key >= '1' && key <= '8') action_mode = key - '1';
    if (key == '\n') last_node_ = {}; // the next node starts a new chain
    if (key == 's') save();
    if (key == 'l') load();
    if (key == 'e' && last_node_) last_node_->set_static(!last_node_->is_static());
    // Each node that is no anchor flips by itself, so if some were fixed and some free, they swap
    // and do not become alike.
    if (key == ' ') // lets the web hang, or holds it still
        for (auto& node : all<obj_particle>()) node.set_static(node.need_static || !node.is_static());
}

void obj_cloth_manager::draw() const {
    if (debug) draw_picture(words_, 0, {view_box().left + 20 + words_.width() / 2, view_box().bottom - 20});
}

// --- the file ---------------------------------------------------------------------------------------------------

void obj_cloth_manager::save() const {
    // Of the static state only the anchors are kept. For a thread, xx and yy are its control
    // point, from which load() bends it again; load() does not read the points.
    Json::List partic, springs;
    for (const auto& node : all<obj_particle>())
        partic.push_back(
            Json::Fields{{"ind", node.ind}, {"xx", node.x}, {"yy", node.y}, {"ns", int(node.need_static)}});
    for (const auto& thread : all<obj_spring_max_dist>()) {
        Json::List points;
        for (const Point p : thread.points()) points.push_back(Json::List{p.x, p.y});
        springs.push_back(Json::Fields{{"xx", thread.x},
                                       {"yy", thread.y},
                                       {"points", points},
                                       {"part_a", thread.part_a->as<obj_particle>()->ind},
                                       {"part_b", thread.part_b->as<obj_particle>()->ind},
                                       {"rest_distance", thread.rest_distance},
                                       {"strength", thread.strength}});
    }
    write_content(file_name, Json(Json::Fields{{"partic", partic}, {"springs", springs}}).dump());
}

/// Replaces the present net. Threads with missing or ambiguous ends are left out.
bool obj_cloth_manager::load(Point offset) {
    // The file is read and checked before anything is destroyed, so a missing, broken or empty one
    // leaves the present net as it was and returns false.
    const auto text = files::read(file_name);
    const auto net = text ? parse_json(*text) : std::nullopt;
    if (!net || (*net)["partic"].list().empty()) return false;
    destroy_all<obj_spring_max_dist>();
    destroy_all<obj_particle>();
    // Gives nothing if a coordinate is missing or no number, and the row is then skipped. The
    // offset moves nodes and control points alike.
    const auto place_of = [&](const Json& row) -> std::optional<Point> {
        if (!row["xx"].is_number() || !row["yy"].is_number()) return {};
        return Point{row["xx"].number(), row["yy"].number()} + offset;
    };
    std::map<double, obj_particle*> nodes; // null if a number came twice
    ind_ = 0;
    for (const Json& row : (*net)["partic"].list()) {
        const auto at = place_of(row);
        const double number = row["ind"].number(-1);
        // A missing number becomes -1 and is refused here, as is 2.5. This also means that -1 is
        // never a key when the threads look up their ends.
        if (!at || number < 0 || number > 10000 || number != std::floor(number)) continue;
        auto& node = create_node(*at);
        node.ind = int(number);
        node.need_static = row["ns"].number() > 0;
        // The right side is evaluated before nodes[number] adds the entry, so contains() sees only
        // earlier rows. If 3 comes twice, both nodes exist, but no thread can be tied to 3.
        nodes[number] = nodes.contains(number) ? nullptr : &node;
    }
    // The file may have gaps: after 0, 1 and 7 the next new node gets 8.
    for (const auto& node : all<obj_particle>()) ind_ = std::max(ind_, node.ind + 1);
    for (const Json& row : (*net)["springs"].list()) {
        const auto at = place_of(row);
        const auto a = nodes.find(row["part_a"].number(-1)), b = nodes.find(row["part_b"].number(-1));
        if (!at || a == nodes.end() || b == nodes.end() || a == b || !a->second || !b->second) continue;
        auto& thread = create_thread(*a->second, *b->second);
        // Must follow create_thread(), which sets a default bend and takes the present length as
        // rest distance. That length is also the fallback if the file has none.
        thread.control_at(*at);
        thread.rest_distance = std::max(row["rest_distance"].number(thread.rest_distance), 0.0);
        thread.strength = std::clamp(row["strength"].number(1), 0.0, 1.0);
    }
    return true;
}
