// Paints the notice by the processor alone.
#include "engine/notice.h"

#include "engine/graphics/color.h"
#include "engine/graphics/picture_data.h"

#include <SDL.h>
#include <memory>

namespace {
// Renders the words of a message and of its button into surfaces in memory, then fills and blits
// them into a plain SDL window until a key, click, touch or quit event arrives. The texts are made
// before the window because their heights decide how high it must be. A click or touch ends the
// wait wherever it lands; the button is only painted.
constexpr int wide = 560, margin = 40;
constexpr std::uint32_t paper = 0xfff8ec, ink = 0x6b4423, orange = 0xe8862a, white_ink = 0xffffff;

struct Release {
    void operator()(SDL_Window* p) const { SDL_DestroyWindow(p); }
    void operator()(SDL_Surface* p) const { SDL_FreeSurface(p); }
};

/// A text as an image of its own.
class Words {
  public:
    Words(const std::string& text, double size, std::uint32_t color, const std::string& language) {
        const Picture picture = text_picture(
            text,
            {.size = size, .color = color, .widest_line = wide - 2 * margin, .bold = false, .language = language});
        if (!picture) return;
        pixels_ = half(picture.data().pixels());
        divide_alpha(pixels_.bytes);
        // The surface borrows the bytes of pixels_ instead of copying them, so they must stay in
        // place as long as it lives. Members are destroyed in reverse order, which frees image_
        // first.
        image_.reset(SDL_CreateRGBSurfaceWithFormatFrom(pixels_.bytes.data(), pixels_.width, pixels_.height, 32,
                                                        4 * pixels_.width, SDL_PIXELFORMAT_RGBA32));
    }
    int width() const { return pixels_.width; }
    int height() const { return pixels_.height; }
    void paint(SDL_Surface* to, int middle, int top) const {
        // Not const, because SDL_BlitSurface writes the clipped rectangle back into it.
        SDL_Rect place{middle - width() / 2, top, width(), height()};
        if (image_) SDL_BlitSurface(image_.get(), nullptr, to, &place);
    }

  private:
    Pixels pixels_;
    std::unique_ptr<SDL_Surface, Release> image_;
};

void fill(SDL_Surface* to, const SDL_Rect& place, Color color) {
    SDL_FillRect(to, &place, SDL_MapRGB(to->format, color.red, color.green, color.blue));
}

bool is_read(const SDL_Event& event) {
    return event.type == SDL_QUIT || event.type == SDL_KEYDOWN || event.type == SDL_MOUSEBUTTONUP ||
           event.type == SDL_FINGERUP;
}
}

bool has_display() {
    // Without a display SDL would open a window that nobody can see.
    return SDL_Init(SDL_INIT_VIDEO) == 0 && SDL_GetCurrentVideoDriver() != std::string_view("offscreen");
}

bool show_notice(const Notice& notice) {
    SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"); // or a broken driver would be used all the same
    if (!has_display()) return false;
    const Words text(notice.text, 20, ink, notice.language), button(notice.button, 20, white_ink, notice.language);
    // With a text 100 high and a button text 24 high, the plate starts at 180 and is 40 high,
    // which makes the window 260 high.
    const SDL_Rect plate{wide / 2 - 70, 2 * margin + text.height(), 140, button.height() + 16};
    const int high = plate.y + plate.h + margin;
    const std::unique_ptr<SDL_Window, Release> window(
        SDL_CreateWindow(notice.title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, wide, high, 0));
    if (!window) return false;
    // The event starts as zero, which is_read() refuses, so the window is painted once before the
    // first wait. Every other event repaints it whole, and the surface is fetched anew each time
    // because SDL may replace it when the window changes.
    for (SDL_Event event{}; !is_read(event); SDL_WaitEvent(&event)) {
        SDL_Surface* shown = SDL_GetWindowSurface(window.get());
        if (!shown) return false;
        fill(shown, {0, 0, wide, high}, paper);
        text.paint(shown, wide / 2, margin);
        fill(shown, plate, orange);
        button.paint(shown, wide / 2, plate.y + 8);
        SDL_UpdateWindowSurface(window.get());
    }
    return true;
}
