// Copies of the game are touched at one point each, and their pictures compared.
#include "touch_map.h"

#include "core/view.h"
#include "engine/graphics/draw.h"
#include "engine/sound/sound.h"
#include "framework/help_hand.h"

#include <epoxy/egl.h>
#include <sys/wait.h>
#include <unistd.h>

#include <cstdlib>
#include <optional>
#include <stdexcept>

namespace {
constexpr int width = 480; // of the pictures that are compared

std::vector<std::uint8_t> pixels(Headless& game) {
    game.draw();
    const Picture shown = screen_picture(width);
    Surface surface(shown.width(), shown.height());
    {
        TargetScope target(surface);
        draw_picture(shown, 0, {0, 0});
    }
    return surface.read({0, 0, surface.width(), surface.height()});
}

struct Moment {
    std::vector<std::uint8_t> picture;
    int sounds = 0;
};
Moment a_moment_later(Headless& game, std::optional<Point> touch) {
    const int before = sound::begun();
    for (int step = 0; step < 8; ++step) {
        if (touch && step == 0) game.press(*touch, 1);
        if (touch && step == 4) game.release(1);
        game.steps();
    }
    return {pixels(game), sound::begun() - before};
}

/// Noise of the renderer and a single spark do not count.
bool differ(const std::vector<std::uint8_t>& a, const std::vector<std::uint8_t>& b) {
    int changed = 0;
    for (std::size_t n = 0; n + 3 < std::min(a.size(), b.size()); n += 4)
        changed += std::abs(a[n] - b[n]) + std::abs(a[n + 1] - b[n + 1]) + std::abs(a[n + 2] - b[n + 2]) > 40;
    return changed > 12;
}

/// What the work tells in a copy of this program; the program itself stays as it is.
template <class Work> std::string in_a_copy(Work work) {
    int ends[2];
    if (pipe(ends) != 0) throw std::runtime_error("no pipe");
    const EGLDisplay display = eglGetCurrentDisplay();
    const EGLContext context = eglGetCurrentContext();
    const pid_t copy = fork();
    if (copy == 0) {
        alarm(60);
        eglMakeCurrent(display, EGL_NO_SURFACE, EGL_NO_SURFACE, context); // a copy begins without
        const std::string said = work();
        for (std::size_t told = 0; told < said.size();) {
            const auto part = write(ends[1], said.data() + told, said.size() - told);
            if (part <= 0) _exit(1);
            told += std::size_t(part);
        }
        _exit(0);
    }
    close(ends[1]);
    std::string heard;
    char part[65536];
    for (ssize_t length; (length = read(ends[0], part, sizeof part)) > 0;) heard.append(part, std::size_t(length));
    close(ends[0]);
    int result = 1;
    if (copy > 0) waitpid(copy, &result, 0);
    if (result != 0) throw std::runtime_error("a copy of the game did not survive a touch: " + std::to_string(result));
    return heard;
}
}

void touch_map_possible() { setenv("LP_NUM_THREADS", "0", 1); }

std::vector<Probe> touch_everywhere(Headless& game, int columns, int rows) {
    if (auto* hand = first<obj_all_help>()) hand->withdraw(); // it leaves at every touch, which is no answer
    game.steps();
    Moment still;
    const std::string untouched = in_a_copy([&] {
        const Moment now = a_moment_later(game, {});
        return std::string(1, char(now.sounds)) + std::string(now.picture.begin(), now.picture.end());
    });
    still.sounds = untouched.at(0);
    still.picture.assign(untouched.begin() + 1, untouched.end());

    std::vector<Probe> probes;
    for (int row = 0; row < rows; ++row)
        for (int column = 0; column < columns; ++column) {
            const Box& shown = camera(); // which follows the runner in a race
            Probe probe{{shown.left + shown.width() * (column + 0.5) / columns,
                         shown.top + shown.height() * (row + 0.5) / rows}};
            const std::string told = in_a_copy([&] {
                const Moment now = a_moment_later(game, probe.at);
                return std::string{differ(now.picture, still.picture) ? 's' : '-',
                                   now.sounds > still.sounds ? 'h' : '-'};
            });
            probe.seen = told.at(0) == 's', probe.heard = told.at(1) == 'h';
            probes.push_back(probe);
        }
    return probes;
}

void save_touch_map(Headless& game, const std::string& png_path) {
    const std::vector<Probe> probes = touch_everywhere(game);
    game.draw();
    const Picture shown = screen_picture(1280);
    Surface surface(shown.width(), shown.height());
    {
        TargetScope target(surface);
        draw_picture(shown, 0, {0, 0});
        const double scale = shown.width() / camera().width();
        for (const auto& [at, seen, heard] : probes) {
            const Point there = (at - Point{camera().left, camera().top}) * scale;
            const Color color = seen && heard ? 0x20C020 : seen ? 0xFFD000 : heard ? 0x2060FF : 0xE01010;
            draw_disk(there, 8, {white, 0.9});
            draw_disk(there, 6, {color, 1});
        }
    }
    if (!surface.save_png(png_path)) throw std::runtime_error("no picture written to " + png_path);
}
