// A skeleton as it is read from its files: what all players of it share. Names are numbers here, animations are tables.
#pragma once

#include "engine/graphics/draw.h"
#include "engine/graphics/picture.h"
#include "engine/system/names.h"

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

/// A part of a page, cut out of its surroundings.
struct AtlasRegion {
    std::string name;
    Picture page;
    double width = 0, height = 0; // units, before trimming
    Box in_page;                  // of that whole region, 0 to 1 over the page
    Box kept;                     // what trimming left, 0 to 1 over the whole region
};
/// Pages lie beside the atlas. Lines that make no sense are logged and skipped.
std::vector<AtlasRegion> load_atlas(std::string_view file);

class SkeletonData {
  public:
    struct Bone {
        std::string name;
        int parent = -1;
    };
    struct Aim {
        int bone, target;
    };
    /// `attachments` names all that it can show in any skin. Their numbers run on through all slots.
    struct Slot {
        std::string name;
        int bone = 0;
        int first_attachment = 0;
        std::vector<std::string> attachments;
        Blend blend = Blend::normal;
    };
    /// A point hangs on one bone, or on up to four.
    struct Weight {
        int bone = 0;
        float x = 0, y = 0, weight = 0;
    };
    struct Attachment {
        Picture picture; // none: a bounding box
        int frame = 0;
        std::vector<Point> points;   // in the bone's space
        std::vector<Weight> weights; // four for each point, instead of `points`
        std::vector<Point> in_picture;
        std::vector<std::uint16_t> triangles;
        bool is_box() const { return triangles.empty(); }
        /// Makes it a rectangle. `on_bone` has y down, as in a room; `part` is 0 to 1 over the picture.
        void lay(const Box&, const Box& part, const Placement& on_bone);
    };
    struct Skin {
        std::string name;
        std::vector<int> attachments; // by number of the name; -1: none
    };
    struct Order {
        double frame;
        std::vector<int> slots;
    };
    struct Event {
        double frame;
        std::string name;
    };
    /// A row for each frame, as far as anything changes. Between frames values are mixed.
    struct Animation {
        std::string name;
        int frames = 1;
        int rows = 1;
        std::vector<int> moving; // the values of the pose that a row holds
        std::vector<float> numbers;
        std::vector<int> changing; // the slots whose attachment a row holds
        std::vector<int> attachments;
        std::vector<Order> orders;
        std::vector<Event> events;
    };
    struct Mix {
        std::string from, to;
        double seconds;
    };

    std::string file;
    Point origin;            // where the skeleton's own origin lies in the picture's box
    std::vector<Bone> bones; // parents first
    std::vector<Aim> aims;
    std::vector<Slot> slots;
    std::vector<Attachment> attachments;
    std::vector<Skin> skins{{"default", {}}};
    std::vector<Animation> animations;
    std::vector<Mix> mixes;

    // A pose is one list of numbers: x of all bones, y of all bones, then their turns and scales; then red, green, blue
    // and alpha of each slot.
    enum Property { x, y, turn, xscale, yscale, properties };
    int value(int bone, Property property) const { return int(property * bones.size()) + bone; }
    int color(int slot) const { return int(properties * bones.size()) + 4 * slot; }
    bool is_turn(int value) const { return value >= int(turn * bones.size()) && value < int(xscale * bones.size()); }
    std::vector<float> rest;
    std::vector<int> shown_at_rest; // by slot; -1: nothing shows

    /// The number of what a slot shows by this name, or -1.
    int find_attachment(int slot, std::string_view name) const {
        const auto& names = slots[slot].attachments;
        const auto found = std::find(names.begin(), names.end(), name);
        return found == names.end() ? -1 : slots[slot].first_attachment + int(found - names.begin());
    }
    std::string_view attachment_name(int slot, int number) const {
        return number < 0 ? std::string_view() : slots[slot].attachments[number - slots[slot].first_attachment];
    }
};
