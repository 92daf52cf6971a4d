// What one player of a skeleton keeps, for the files that play, pose and draw it.
#pragma once

#include "engine/play_head.h"
#include "engine/skeleton.h"
#include "engine/skeleton_data.h"

/// Takes a point (x, y) to (a x + c y + x, b x + d y + y).
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

    friend Affine operator*(const Affine& l, const Affine& r) {
        return {l.a * r.a + l.c * r.b,       l.b * r.a + l.d * r.b,      l.a * r.c + l.c * r.d, l.b * r.c + l.d * r.d,
                l.a * r.x + l.c * r.y + l.x, l.b * r.x + l.d * r.y + l.y};
    }
    Point operator*(Point p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
};
/// From the skeleton's space, where y points up, to the room.
Affine to_room(const Placement&);

struct Skeleton::State {
    struct Track {
        std::string_view name; // empty: nothing plays
        const SkeletonData::Animation* animation = nullptr;          // null for one that the skeleton lacks
        PlayHead head;
        // The pose that it flows out of, as far as this animation or the one before moves it.
        std::vector<int> flowing;
        std::vector<float> left;
        int flown = 0, flow = 0; // steps
    };
    /// What the game put into a slot.
    struct Gift {
        bool attached = false, colored = false;
        int look = -1;
        std::shared_ptr<const SkeletonData::Attachment> picture;
        Color color;
        double alpha = 1;
    };

    Picture picture;
    const SkeletonData& data;
    bool missing; // nothing could be loaded, yet whoever waits for an end gets it
    bool stepped = false;

    std::vector<Track> tracks;
    std::vector<SkeletonData::Mix> mixes;
    int skin = 0;
    std::vector<Gift> gifts; // by slot; empty as long as there are none

    // --- the present pose
    std::vector<float> values; // as in SkeletonData::rest
    std::vector<int> looks;    // by slot
    const std::vector<int>* order = nullptr;
    mutable std::vector<Affine> world; // by bone, in the skeleton's space
    mutable bool moved = true; // since world was made

    void pose();
    void apply(const Track&, std::vector<float>& values) const;
    const std::vector<Affine>& bones() const;

    /// What the slot shows, or null.
    const SkeletonData::Attachment* shown(int slot) const;
    std::array<std::uint8_t, 4> color(int slot) const;
};
