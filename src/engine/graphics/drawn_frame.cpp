// Cuts a frame's triangles into pieces, and finds those that another frame lacks.
#include "engine/graphics/drawn_frame.h"

#include <cstring>

namespace {
Box both(const Box& a, const Box& b) { return a.with({b.left, b.top}).with({b.right, b.bottom}); }
double area(const Box& box) { return box.width() * box.height(); }

// The vertices are compared byte by byte, so a piece that moved by a fraction counts as changed.
// Triangle numbers count from the start of the frame's buffer, so `first` is taken off on both
// sides: 10, 11, 12 with first 10 equals 4, 5, 6 with first 4.
bool same(const DrawnFrame::Piece& a, const DrawnFrame::Piece& b) {
    return a.look == b.look && a.vertices.size() == b.vertices.size() && a.triangles.size() == b.triangles.size() &&
           std::memcmp(a.vertices.data(), b.vertices.data(), a.vertices.size_bytes()) == 0 &&
           std::equal(a.triangles.begin(), a.triangles.end(), b.triangles.begin(),
                      [&](auto one, auto other) { return one - a.first == other - b.first; });
}
}

// Shadings made anew for each frame still match when their contents are equal; the pointers need
// not be.
bool operator==(const DrawnFrame::Look& a, const DrawnFrame::Look& b) {
    return a.texture == b.texture && a.blend == b.blend && a.corner == b.corner &&
           (a.shading == b.shading || (a.shading && b.shading && *a.shading == *b.shading));
}

void DrawnFrame::begin(double width, double height, double scale) {
    width_ = width, height_ = height, scale_ = scale;
    pieces_.clear();
    vertices_.clear();
    triangles_.clear();
}

// Numbers in `triangles` count from the start of `vertices`, must lie within it and come in
// threes. They are stored shifted by `first`.
void DrawnFrame::add(const Look& look, std::span<const Vertex> vertices, std::span<const std::uint16_t> triangles) {
    const auto first = std::uint32_t(vertices_.size());
    const std::size_t known = pieces_.size();
    vertices_.insert(vertices_.end(), vertices.begin(), vertices.end());
    std::uint32_t end = first; // of the vertices that were seen
    for (std::size_t i = 0; i < triangles.size(); i += 3) {
        const auto [low, high] = std::minmax({triangles[i], triangles[i + 1], triangles[i + 2]});
        const auto now = std::uint32_t(triangles_.size());
        // A triangle whose lowest vertex lies beyond those seen so far opens a new piece. The
        // first piece of a call starts at `first` whatever its lowest vertex, which stops the
        // popping below before it reaches pieces of earlier calls. With 0 1 2, 3 4 5, 2 3 6, the
        // third triangle pops the piece that began at 3, and the first piece grows to vertices 0
        // to 6 and nine indices.
        if (first + low >= end)
            pieces_.push_back({look, pieces_.size() == known ? first : first + low, end, now, now, {}});
        while (first + low < pieces_.back().first_vertex) pieces_.pop_back(); // what seemed two pieces is one
        end = std::max(end, first + high + 1);
        for (std::size_t n = i; n < i + 3; ++n) triangles_.push_back(first + triangles[n]);
        pieces_.back().end_vertex = end;
        pieces_.back().end_index = now + 3;
    }
    // Boxes wait until here because pieces may grow or be popped until the last triangle is in.
    for (std::size_t i = known; i < pieces_.size(); ++i) pieces_[i].box = box_of(pieces_[i]);
}

/// With a pixel around it, since graphics cards round differently.
Box DrawnFrame::box_of(const Kept& piece) const {
    const Vertex& corner = vertices_[piece.first_vertex];
    float left = corner.x, top = corner.y, right = left, bottom = top;
    for (std::uint32_t i = piece.first_vertex; i < piece.end_vertex; ++i) {
        const Vertex& v = vertices_[i];
        left = std::min(left, v.x), right = std::max(right, v.x);
        top = std::min(top, v.y), bottom = std::max(bottom, v.y);
    }
    // Rounded outwards, then cut to the frame: at scale 2, a left of 10.3 units is 20.6 pixels and
    // becomes 19. A piece beyond the frame's edge can end up with its right side left of its left
    // side.
    return {std::max(0.0, std::floor(left * scale_) - 1), std::max(0.0, std::floor(top * scale_) - 1),
            std::min(width_, std::ceil(right * scale_) + 1), std::min(height_, std::ceil(bottom * scale_) + 1)};
}

bool DrawnFrame::uses(unsigned texture) const {
    return std::any_of(pieces_.begin(), pieces_.end(), [&](const Kept& one) { return one.look.uses(texture); });
}

// The result holds views into this frame's vectors, not copies; begin() and add() change those
// vectors, so take it anew afterwards.
DrawnFrame::Piece DrawnFrame::operator[](std::size_t i) const {
    const Kept& one = pieces_[i];
    return {one.look, std::span(vertices_).subspan(one.first_vertex, one.end_vertex - one.first_vertex),
            std::span(triangles_).subspan(one.first_index, one.end_index - one.first_index), one.first_vertex, one.box};
}

/// Joins boxes where that hardly adds to the area they cover: each box costs draw calls of its own.
void DrawnFrame::note(std::vector<Box>& parts, Box more) const {
    if (more.empty()) return;
    // In a frame of 1024 by 576 pixels this is 4608. Two boxes of 100 by 100 with a gap of 10 are
    // joined, as 21000 is less than 24608; with a gap of 50 they would cover 25000 and stay apart.
    const double little = area(whole()) / 128;
    for (std::size_t i = 0; i < parts.size();) {
        const Box joined = both(parts[i], more);
        if (area(joined) > area(parts[i]) + area(more) + little) {
            ++i;
            continue;
        }
        more = joined;
        parts.erase(parts.begin() + std::ptrdiff_t(i));
        // The grown box may now suit boxes that were passed over before, so the search starts
        // again. It ends because each join removes a box.
        i = 0;
    }
    parts.push_back(more);
}

std::vector<Box> DrawnFrame::differences(const DrawnFrame& before, const std::set<unsigned>& repainted) const {
    // Boxes in pixels compare only between frames of equal size and scale.
    if (before.whole() != whole() || before.scale_ != scale_) return {whole()};
    // What both frames draw in the same order looks the same, except where other pieces lie between.
    constexpr std::size_t farthest = 32;
    std::vector<Box> parts;
    // Pieces of `before` below this index are dealt with: matched, or their boxes noted. It only
    // moves forward, so pieces that swapped places are repainted.
    std::size_t old = 0;
    for (std::size_t now = 0; now < size(); ++now) {
        const Piece piece = (*this)[now];
        const bool repaints =
            std::any_of(repainted.begin(), repainted.end(), [&](unsigned texture) { return piece.look.uses(texture); });
        // A piece with repainted content gets an empty search range, so it counts as changed even
        // if its triangles are the same.
        const std::size_t end = repaints ? old : std::min(old + farthest, before.size());
        std::size_t found = old;
        while (found < end && !same(before[found], piece)) ++found;
        if (found < end) {
            // The old pieces skipped on the way to the match are gone from here, so what they
            // covered must be repainted.
            for (; old < found; ++old) note(parts, before[old].box);
            ++old;
            continue;
        }
        note(parts, piece.box);
        // An unmatched piece with the same look as the next old one is taken for that one, moved
        // or reshaped, and both places are repainted. Otherwise the old piece stays for later ones
        // to match, as when a picture was inserted before it.
        const bool in_its_place = old < before.size() && before[old].look == piece.look;
        if (in_its_place) note(parts, before[old++].box);
    }
    for (; old < before.size(); ++old) note(parts, before[old].box);
    return parts;
}
