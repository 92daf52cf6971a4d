// What one player of a skeleton keeps, for the files that play, pose and draw it.
#pragma once

#include "engine/skeleton/play_head.h"
#include "engine/skeleton/skeleton.h"
#include "engine/skeleton/skeleton_data.h"

/// Takes a point p to (a p.x + c p.y + x, b p.x + d p.y + y).
struct Affine {
    float a = 1, b = 0, c = 0, d = 1, x = 0, y = 0;

    Point operator*(Point p) const { return {a * p.x + c * p.y + x, b * p.x + d * p.y + y}; }
    /// The point that it would take there.
    Point back(Point) const;
};
Affine operator*(const Affine&, const Affine&);

struct Skeleton::State {
    struct Track {
        std::string_view name;                              // empty: nothing plays
        const SkeletonData::Animation* animation = nullptr; // null for one that the skeleton lacks
        PlayHead head;
        // The pose that it is mixed with, as far as this animation or the previous one moves it.
        std::vector<int> mixing;
        std::vector<float> mixed_from;
        int mixed = 0, mix = 0; // steps
    };
    /// What the game put into a slot.
    struct Given {
        bool attached = false, colored = false;
        int attachment = -1;
        std::shared_ptr<const SkeletonData::Attachment> picture;
        Color color;
        double alpha = 1;
    };

    explicit State(const Picture&);

    Picture picture;
    const SkeletonData& data;
    bool still; // a picture without a skeleton: nothing plays
    bool stepped = false;
    std::vector<Track> tracks;
    std::vector<SkeletonData::Mix> mixes;
    int skin = 0;
    std::vector<Given> given; // by slot; empty as long as there are none

    // The present pose.
    std::vector<float> values;    // as in SkeletonData::rest
    std::vector<int> attachments; // by slot
    const std::vector<int>* order = nullptr;
    std::vector<Affine> world; // by bone, in the skeleton's space
    bool moved = true;         // since `world` was made

    void pose();
    static void apply(const Track&, const SkeletonData&, std::vector<float>& values);
    const std::vector<Affine>& bones();
    Affine local(int bone) const;
    void place_bones(int first);
    Affine to_room(const Placement&) const;

    /// Null when nothing plays on it.
    const Track* track(int number) const;
    /// Null on a still picture and for a number out of range.
    Track* open_track(int number);
    void mix_into(Track&, const SkeletonData::Animation* next);
    /// Logs a missing slot.
    int find_slot(std::string_view name) const;
    Given& give(int slot);
    /// What the slot shows, or null.
    const SkeletonData::Attachment* shown(int slot) const;
    Color color(int slot) const;
    double alpha(int slot) const;
};
