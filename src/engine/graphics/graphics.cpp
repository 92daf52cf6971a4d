// Opens the graphics, with or without a window, and brackets each frame.
#include "engine/graphics/graphics.h"

#include "engine/graphics/draw.h"
#include "engine/graphics/late_pictures.h"
#include "engine/graphics/renderer.h"
#include "engine/graphics/shader.h"
#include "engine/system/leaks.h"

#include <epoxy/egl.h>
#include <epoxy/gl.h>

#include <optional>
#include <stdexcept>

namespace {
// Each open() takes the next number, so no context here gets that of an earlier one; close()
// passes 0 instead.
int contexts = 0; // so far
bool is_open = false;
EGLDisplay display = EGL_NO_DISPLAY; // off screen only
// Set only by open_off_screen(). By it close() tells a context of its own from one that belongs to
// the caller.
EGLContext context = EGL_NO_CONTEXT;

/// In pixels; the pictures hold no more detail. A larger window shows it enlarged, which looks the same and costs less.
constexpr double widest_frame = 2048;

// What camera() returns. frame_in_window() divides by its width and height, which is why
// set_camera() ignores empty boxes.
Box shown{0, 0, 1024, 575};
std::optional<Surface> frame; // the last finished one, or the one being drawn
// True from begin_frame() to end_frame(); screen layers do nothing outside of that.
bool drawing = false;
int frame_draw_calls = 0;

const Texture& texture_of(const Surface& surface) { return surface.picture().data().texture(); }

/// With this part of the world in it.
renderer::Target frame_target(const Box& part) {
    // Needs a `frame`. The part is spread over the whole texture, so the room and the screen layer
    // differ only in the box given here.
    const Texture& texture = texture_of(*frame);
    return {texture.name(), texture.width(), texture.height(), part};
}

bool fail(std::string* why, std::string reason) {
    if (why) *why = std::move(reason);
    return false;
}
}

bool can_draw() { return is_open; }

namespace graphics {
bool open(std::string* why) {
    // epoxy gives the version as ten times the major number plus the minor one, so 30 is 3.0. It
    // asks the current context, so there must be one.
    if (epoxy_gl_version() < 30) return fail(why, "The graphics driver knows no OpenGL ES 3.");
    Texture::use_context(++contexts);
    is_open = true;
    try {
        renderer::open();
    } catch (const std::runtime_error& error) { return fail(why, error.what()); }
    return true;
}

bool open_off_screen(std::string* why) {
    display = eglGetPlatformDisplayEXT(EGL_PLATFORM_SURFACELESS_MESA, EGL_DEFAULT_DISPLAY, nullptr);
    if (!eglInitialize(display, nullptr, nullptr)) return fail(why, "There are no graphics without a window here.");
    eglBindAPI(EGL_OPENGL_ES_API);
    const EGLint version[] = {EGL_CONTEXT_MAJOR_VERSION, 3, EGL_NONE};
    context = eglCreateContext(display, EGL_NO_CONFIG_KHR, EGL_NO_CONTEXT, version);
    // No surface is needed to draw on, since frames are drawn into a texture.
    if (!context || !eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, context)) {
        eglTerminate(display);
        return fail(why, "The graphics driver gives no OpenGL ES 3 without a window.");
    }
    return open(why);
}

void close() {
    if (!is_open) return;
    // Reading threads must be done before anything they might still work for is taken down.
    late_pictures::finish();
    look_for_leaks(); // before the driver is unloaded, which makes what it still holds look lost
    drawing = false;
    // The frame, the shaders and the renderer go while the context is still current, because
    // OpenGL objects can be deleted only in there.
    frame.reset();
    forget_shaders();
    renderer::close();
    Texture::use_context(0);
    is_open = false;
    if (!context) return;
    eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, EGL_NO_CONTEXT);
    eglDestroyContext(display, context);
    eglTerminate(display);
    context = EGL_NO_CONTEXT;
}

// The smaller scale makes the whole camera fit. A camera of 1024 by 575 in a window of 1920 by
// 1080 gets scale 1.875, so the frame is 1920 by 1078 and starts at 0, 1.
Box frame_in_window(int window_width, int window_height) {
    const double scale = std::min(window_width / shown.width(), window_height / shown.height());
    const double width = std::round(shown.width() * scale), height = std::round(shown.height() * scale);
    const double left = std::floor((window_width - width) / 2), top = std::floor((window_height - height) / 2);
    return {left, top, left + width, top + height};
}

void begin_frame(int window_width, int window_height) {
    if (!is_open) return;
    const Box place = frame_in_window(window_width, window_height);
    // In a window of 3840 by 2160 the place is 3840 by 2156, and the frame is made 2048 by 1150.
    // show_frame() enlarges it again.
    const double width = std::min(place.width(), widest_frame);
    const double height = std::round(place.height() * width / place.width());
    // The surface is kept while its size stays, since the renderer repaints only what differs from
    // the last frame and the rest must still be there.
    if (!frame || frame->width() != width || frame->height() != height) frame.emplace(width, height);
    renderer::take_draw_calls();
    renderer::begin_frame(frame_target(shown));
    // late_pictures compares this name with the current target, so that pictures are left out of
    // the frame itself but not out of surfaces drawn meanwhile.
    late_pictures::begin_frame(texture_of(*frame).name());
    drawing = true;
}

bool end_frame() {
    // Without a begun frame, as in a run without pictures, nothing has changed.
    if (!drawing) return false;
    late_pictures::end_frame();
    const bool changed = renderer::end_frame();
    drawing = false;
    frame_draw_calls = renderer::take_draw_calls();
    return changed;
}

void show_frame(int window_width, int window_height) {
    if (!frame) return;
    texture_of(*frame).show_in_window(frame_in_window(window_width, window_height), window_height);
}

bool save_frame(const std::string& png_path) { return frame && frame->save_png(png_path); }
std::size_t texture_bytes() { return Texture::all_bytes(); }
void show_painting(bool on) { renderer::show_painting(on); }
int draw_calls() { return frame_draw_calls; }
}

// --- the screen as draw.h has it --------------------------------------------------------------------------------

void set_camera(const Box& in_room) {
    if (!in_room.empty()) shown = in_room;
}
const Box& camera() { return shown; }

ScreenLayerScope::ScreenLayerScope() {
    // Same texture and same scale as the room, but counted from 0, 0. Both ends of the scope ask
    // `drawing`, so it must open and close within one frame, or pushes and pops would not pair up.
    if (drawing) renderer::push_target(frame_target({0, 0, shown.width(), shown.height()}));
}
ScreenLayerScope::~ScreenLayerScope() {
    if (drawing) renderer::pop_target();
}

Picture screen_picture(int width) {
    if (!frame) return {};
    // Halving it again and again gives every pixel of the frame its share in the small picture.
    const Surface* from = &*frame;
    Surface smaller(1, 1);
    const double height = std::max(1.0, width * frame->height() / frame->width());
    while (true) {
        // The last step shrinks by no more than half. From 1920 to a width of 300 the steps are
        // 960, 480 and 300, as 480 is the first that is at most 600.
        const bool last = from->width() <= 2 * width;
        Surface next(last ? width : from->width() / 2, last ? height : from->height() / 2);
        {
            const TargetScope into(next);
            // Replaces the pixels, so that the new surface's transparent ground does not mix in.
            const BlendScope all(Blend::off);
            draw_stretched(from->picture(), 0, {0, 0, next.width(), next.height()});
        }
        // The inner block has ended by now, so `next` is no longer the target when it is moved.
        // The old `smaller`, which `from` may point to, has been drawn and can go.
        smaller = std::move(next);
        if (last) return smaller.picture();
        from = &smaller;
    }
}
