// The present pose as something to see and to touch. The points of meshes are computed only here.
#include "engine/graphics/draw.h"
#include "engine/graphics/late_pictures.h"
#include "engine/graphics/mesh.h"
#include "engine/math/polygon.h"
#include "engine/skeleton/skeleton_state.h"

namespace {
using Attachment = SkeletonData::Attachment;

/// Pictures and boxes in their places, from far to near. The points are valid during the visit.
template <class Visit> void each_shown(Skeleton::State& s, const Placement& at, Visit visit) {
    // Kept between calls to reuse its memory. A visit that draws another skeleton can refill this
    // same buffer, so it must be done with its points by then.
    static std::vector<Point> points;
    const Affine room = s.to_room(at);
    const auto& bones = s.bones();
    for (int i = 0; i < int(s.attachments.size()); ++i) {
        // With an order, `i` is the place from far to near and the order names the slot; without
        // one, slots are shown by index.
        const int slot = s.order ? (*s.order)[i] : i;
        const Attachment* shown = s.shown(slot);
        if (!shown) continue;
        points.clear();
        const Affine bone = room * bones[s.data.slots[slot].bone];
        for (const Point p : shown->points) points.push_back(bone * p);
        // Each point of a weighted mesh has four entries, one per bone, and unused entries have
        // weight 0. The x and y of an entry are in its bone's space: if two bones put the point at
        // (0, 0) and (8, 0) with weights 0.25 and 0.75, it lands at (6, 0). The step into the room
        // comes once, after the sum.
        for (std::size_t first = 0; first < shown->weights.size(); first += 4) {
            Point sum;
            for (std::size_t n = first; n < first + 4; ++n) {
                const auto& [on, x, y, weight] = shown->weights[n];
                if (weight != 0) sum = sum + bones[on] * Point{x, y} * weight;
            }
            points.push_back(room * sum);
        }
        visit(slot, *shown, std::span<const Point>(points));
    }
}

/// The same for all that can be hit: boxes where there are any, else what can be seen.
template <class Visit> void each_solid(Skeleton::State& s, const Placement& at, Visit visit) {
    bool boxes = false;
    // One shown box in any slot is enough to make pictures stop counting, so this must be known
    // before the visits begin.
    for (int slot = 0; slot < int(s.attachments.size()) && !boxes; ++slot)
        boxes = s.shown(slot) && s.shown(slot)->is_box();
    each_shown(s, at, [&](int slot, const Attachment& shown, std::span<const Point> points) {
        // Boxes count whatever the alpha of their slot is; pictures only while their slot is not
        // fully transparent.
        if (boxes ? shown.is_box() : s.alpha(slot) > 0) visit(shown, points);
    });
}

double cross(Point a, Point b) { return a.x * b.y - a.y * b.x; }

bool meets(const Attachment& shown, std::span<const Point> points, Point p) {
    if (shown.is_box()) return inside(points, p);
    const auto& corners = shown.triangles;
    for (std::size_t i = 0; i < corners.size(); i += 3) {
        const Point a = points[corners[i]], ab = points[corners[i + 1]] - a, ac = points[corners[i + 2]] - a;
        // `u` and `v` say how far `p` lies along the two sides. For corners (0, 0), (4, 0), (0, 4)
        // and the point (1, 2) they are 0.25 and 0.5, which is inside as their sum is at most 1. A
        // triangle without area gives NaN or infinity, and the negated test below skips those.
        const double area = cross(ab, ac), u = cross(p - a, ac) / area, v = cross(ab, p - a) / area;
        if (!(u >= 0 && v >= 0 && u + v <= 1)) continue;
        const auto& map = shown.in_picture;
        const Point from = map[corners[i]];
        // The same shares find the matching spot in the picture, from 0 to 1, which is then
        // stretched over the picture's box. If the picture does not cover that spot, the search
        // goes on, as another triangle may lie over the same point.
        const Point at = from + (map[corners[i + 1]] - from) * u + (map[corners[i + 2]] - from) * v;
        const Box box = shown.picture.box();
        if (picture_covers(shown.picture, shown.frame,
                           {mix(box.left, box.right, at.x), mix(box.top, box.bottom, at.y)}))
            return true;
    }
    return false;
}
}

Box Skeleton::bounds(const Placement& at) const {
    Box all;
    bool first = true;
    each_solid(*state_, at, [&](const Attachment&, std::span<const Point> points) {
        for (const Point p : points) {
            // Starting from the first point keeps the default box out of the result. If nothing is
            // solid, that default box is what the caller gets.
            all = first ? Box{p.x, p.y, p.x, p.y} : all.with(p);
            first = false;
        }
    });
    return all;
}

bool Skeleton::covers(const Placement& at, Point in_room) const {
    bool hit = false;
    each_solid(*state_, at, [&](const Attachment& shown, std::span<const Point> points) {
        // The visits cannot be stopped early, but after the first hit the costly test is skipped.
        hit = hit || meets(shown, points, in_room);
    });
    return hit;
}

std::vector<std::string_view> Skeleton::slots_at(const Placement& at, Point in_room) const {
    std::vector<std::string_view> slots;
    each_shown(*state_, at, [&](int slot, const Attachment& shown, std::span<const Point> points) {
        // Visits run from far to near, so inserting at the front puts the nearest slot first.
        // Boxes and pictures both count here, and transparent slots too.
        if (meets(shown, points, in_room)) slots.insert(slots.begin(), state_->data.slots[slot].name);
    });
    return slots;
}

// --- drawing ----------------------------------------------------------------------------------------------------

namespace {
/// Neighbours that share page and blend go to the renderer together.
class Batch {
  public:
    // Draws what is still collected, so the last group needs no call of its own.
    ~Batch() { flush(); }

    void add(const Attachment& shown, Blend blend, std::span<const Point> points, const Vertex& paint) {
        // Indices have 16 bits, so a batch holds at most 65536 vertices. An attachment is never
        // split over two batches.
        if (!(shown.picture == picture_) || shown.frame != frame_ || blend != blend_ ||
            vertices_.size() + points.size() > 1 << 16)
            flush();
        picture_ = shown.picture, frame_ = shown.frame, blend_ = blend;
        const std::size_t first = vertices_.size();
        for (std::size_t i = 0; i < points.size(); ++i) {
            Vertex vertex = paint;
            vertex.x = float(points[i].x), vertex.y = float(points[i].y);
            vertex.u = float(shown.in_picture[i].x), vertex.v = float(shown.in_picture[i].y);
            vertices_.push_back(vertex);
        }
        // Corners count from the attachment's own first point and are shifted to its place in the
        // batch: after four earlier vertices, 0, 1, 2 become 4, 5, 6.
        for (const auto corner : shown.triangles) triangles_.push_back(std::uint16_t(first + corner));
    }

    void flush() {
        if (vertices_.empty()) return;
        if (blend_ == Blend::normal) {
            draw_triangles(picture_, frame_, vertices_, triangles_);
        } else {
            // The scope has to live until the triangles are drawn, as the blend applies only
            // within it.
            const BlendScope scope(blend_);
            draw_triangles(picture_, frame_, vertices_, triangles_);
        }
        vertices_.clear();
        triangles_.clear();
    }

  private:
    Picture picture_;
    int frame_ = 0;
    Blend blend_ = Blend::normal;
    std::vector<Vertex> vertices_;
    std::vector<std::uint16_t> triangles_;
};

/// The placement of a rectangle with these corners.
Placement placement(const Box& box, std::span<const Point> corners) {
    // Expects corner 1 at the other end of the width from corner 0, and corner 3 at the other end
    // of the height. `x` and `y` are then the steps in the room for one unit of the picture.
    const Point x = (corners[1] - corners[0]) * (1 / box.width()), y = (corners[3] - corners[0]) * (1 / box.height());
    const Point at = corners[0] - x * box.left - y * box.top;
    const double xscale = std::hypot(x.x, x.y);
    // The cross product keeps the sign of a mirrored picture in the yscale. A placement cannot
    // hold a slant, so that is lost.
    return {at.x, at.y, xscale, cross(x, y) / xscale, direction({}, x)};
}
}

void draw_skeleton(const Skeleton& skeleton, const Placement& at, Ink ink) {
    const bool all = late_pictures::asks_for_all();
    if (!can_draw() || (ink.alpha <= 0 && !all)) return;
    Skeleton::State& s = skeleton.state();
    Batch batch;
    each_shown(s, at, [&](int slot, const Attachment& shown, std::span<const Point> points) {
        const double alpha = s.alpha(slot) * ink.alpha;
        if (shown.is_box() || (alpha <= 0 && !all)) return;
        const Color color = s.color(slot);
        // Adding 127 rounds to the nearest value: 100 with a tint of 130 gives 51, where plain
        // division would give 50.
        const auto tinted = [](int own, int tint) { return std::uint8_t((own * tint + 127) / 255); };
        const Color paint{tinted(color.red, ink.tint.red), tinted(color.green, ink.tint.green),
                          tinted(color.blue, ink.tint.blue)};
        if (shown.picture.skeleton()) {
            // The nested skeleton draws at once, so what lies behind it must be drawn first. Its
            // placement is worked out from `points` before the nested drawing can reuse their
            // buffer.
            batch.flush();
            draw_pose(shown.picture, {}, shown.frame, {}, placement(shown.picture.box(), points), {paint, alpha});
            return;
        }
        batch.add(shown, s.data.slots[slot].blend, points,
                  {.red = paint.red, .green = paint.green, .blue = paint.blue, .alpha = to_byte(alpha)});
    });
}

void draw_pose(const Picture& picture, std::string_view animation, double frame, std::string_view skin,
               const Placement& at, Ink ink) {
    if (!picture.skeleton()) return draw_picture(picture, frame, at, ink);
    // This player lives for one drawing only, so nothing carries over from one call to the next.
    Skeleton posed(picture);
    if (!skin.empty()) posed.set_skin(skin);
    posed.play(animation);
    posed.set_frame(frame);
    draw_skeleton(posed, at, ink);
}
