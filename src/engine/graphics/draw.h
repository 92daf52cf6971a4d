// Drawing. Call these while a frame is drawn, and at other times only into a surface.
#pragma once

#include "engine/graphics/color.h"
#include "engine/graphics/picture.h"
#include "engine/math/numbers.h"

#include <array>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <vector>

class Skeleton;

// --- pictures; an empty handle draws nothing, frames beyond the last start over ---------------------------------
void draw_picture(const Picture&, double frame, const Placement&, Ink = {});
/// Only `part` of the frame, in units from its left top corner. The placement is that of the part's left top corner.
void draw_part(const Picture&, double frame, const Box& part, const Placement&, Ink = {});
void draw_stretched(const Picture&, double frame, const Box& into, Ink = {});
/// Corners keep their size, edges and middle are stretched. `borders` as left, top, right, bottom in units.
void draw_nine_slice(const Picture&, const Box& into, const Box& borders, Ink = {});
/// Mapped onto four corners, clockwise from the left top.
void draw_on_corners(const Picture&, double frame, const std::array<Point, 4>& corners, Ink = {});
/// Draws a skeleton in any pose, without an object. Stills work too; they ignore what only skeletons have.
void draw_pose(const Picture&, std::string_view animation, double frame, std::string_view skin, const Placement&,
               Ink = {});
void draw_skeleton(const Skeleton&, const Placement&, Ink = {});

// --- shapes -----------------------------------------------------------------------------------------------------
void draw_box(const Box&, Ink);
void draw_box_outline(const Box&, Ink, double width = 1);
void draw_disk(Point middle, double radius, Ink);
void draw_ring(Point middle, double radius, Ink, double width = 1);
/// From one direction counter-clockwise to another; the colour may change from the middle to the rim.
void draw_sector(Point middle, double radius, double from, double to, Ink middle_ink, Ink rim_ink);
void draw_line(Point from, Point to, Ink, double width = 1);

struct Corner {
    Point at;
    Point in_picture; // 0 to 1 over the frame
    Ink ink;
};
/// A strip of textured triangles; each corner after the second makes one more.
void draw_strip(const Picture&, double frame, std::span<const Corner>);

// --- how the following calls draw; each scope restores what was set before --------------------------------------
enum class Blend {
    normal,
    additive,
    subtractive, // erases what is there, as far as the new picture is opaque, whatever its colour
    off          // replaces what is there
};
class BlendScope {
  public:
    explicit BlendScope(Blend);
    ~BlendScope();
    BlendScope(const BlendScope&) = delete;

  private:
    Blend before_;
};

/// A picture to draw into. Sizes are in units, `density` is pixels a unit. It starts transparent. The picture and its
/// copies have their origin in the left top corner.
class Surface {
  public:
    Surface(double width, double height, double density = 1);
    ~Surface();
    Surface(Surface&&) noexcept;
    Surface& operator=(Surface&&) noexcept;

    double width() const;
    double height() const;
    void clear(Color = black, double alpha = 0);
    /// Shows whatever the surface shows, now and later, without a copy. Valid as long as the surface.
    const Picture& picture() const;
    /// A copy that stays as it is.
    Picture copy(const Box& part) const;
    Picture copy() const;
    /// Red, green, blue and straight alpha of each pixel, rows from the top.
    std::vector<std::uint8_t> read(const Box& part) const;
    /// As a PNG file, for files::write_save(); picture_from_png() reads it again.
    std::string png(const Box& part) const;
    /// For developers: to any path.
    bool save_png(const std::string& path) const;

  private:
    friend class TargetScope;
    struct State;
    std::unique_ptr<State> state_;
};
/// Draws into the surface. The room's point `left_top` lands in the surface's left top corner.
class TargetScope {
  public:
    explicit TargetScope(Surface&, Point left_top = {});
    ~TargetScope();
    TargetScope(const TargetScope&) = delete;
};

/// A fragment shader of the content, by name ("shd_blur_5" is shaders/shd_blur_5.frag). A damaged one is logged, and
/// things are drawn without it. shaders/README.md tells what every shader receives.
class ShaderScope {
  public:
    using Values = std::vector<float>;
    explicit ShaderScope(std::string_view name);
    ~ShaderScope();
    ShaderScope(const ShaderScope&) = delete;
    ShaderScope& set(std::string_view uniform, Values);
    ShaderScope& set(std::string_view uniform, const Picture&);

  private:
    struct State;
    std::unique_ptr<State> state_;
};

// --- the screen -------------------------------------------------------------------------------------------------
/// The part of the room that the window shows, from the next frame on.
void set_camera(const Box& in_room);
const Box& camera();
/// Converts a point of the room to the screen layer, and back.
inline Point on_screen(Point in_room) { return in_room - Point{camera().left, camera().top}; }
inline Point in_room(Point on_screen) { return on_screen + Point{camera().left, camera().top}; }
/// The screen layer has the camera's size, starts at 0, 0 and stays where it is.
class ScreenLayerScope {
  public:
    ScreenLayerScope();
    ~ScreenLayerScope();
    ScreenLayerScope(const ScreenLayerScope&) = delete;
};
/// The last finished frame, scaled to a width in pixels. Empty in a run without pictures.
Picture screen_picture(int width_in_pixels);

/// While the screen is covered, pictures may load late: other threads read them, and a frame leaves out those that are
/// still missing. Only in the running game; elsewhere every picture loads at once, and all_pictures_came() is true.
void let_pictures_come_late(bool);
bool all_pictures_came(); // the last frame was whole
/// Lets other threads read a picture that will soon be drawn. Hold on to it until then.
void read_ahead(const Picture&);

/// False in a run without pictures: nothing is drawn, but sizes and hits still work.
bool can_draw();
