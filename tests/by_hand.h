// Touches that somebody wrote down, for players who are no program: "tap 300 200, drag 300 200 700 400, wait 90".
#pragma once

#include "core/view.h"
#include "ear.h"
#include "headless.h"
#include "sheet.h"

#include <cstdio>
#include <set>
#include <sstream>

/// Does what each part of the script says, at points of the picture, and adds to the sheet what shows then. Prints the
/// sounds that are heard meanwhile.
class ByHand {
  public:
    ByHand(Headless& game, Sheet& sheet, int width, int height)
        : game_(game), sheet_(sheet), width_(width), height_(height) {}

    void act(const std::string& script) {
        std::istringstream parts(script);
        for (std::string part; std::getline(parts, part, ',');) {
            std::istringstream words(part);
            std::string what;
            words >> what;
            const auto point = [&] {
                double x = 0, y = 0;
                if (!(words >> x >> y)) throw std::invalid_argument("\"" + part + "\" needs a point");
                const Box& shown = camera(); // which follows the runner in a race
                return Point{shown.left + shown.width() * x / width_, shown.top + shown.height() * y / height_};
            };
            if (what == "tap") {
                game_.press(point());
                run(4);
                game_.release();
                run(12);
            } else if (what == "drag") {
                game_.press(point());
                run(4);
                const Point to = point();
                game_.drag(to, 30);
                show("held");
                game_.release();
                run(20);
            } else if (int steps = 0; what == "wait" && words >> steps) {
                run(steps);
            } else {
                throw std::invalid_argument("\"" + part + "\" is neither tap X Y nor drag X Y X Y nor wait STEPS");
            }
            show(part);
        }
    }

    /// A picture, and the sounds since the last one; each is named once.
    void show(const std::string& caption) {
        sheet_.add(game_, caption);
        std::printf("%-28s", caption.c_str());
        const auto tell = [](const std::vector<std::string>& heard, const char* kind) {
            for (const std::string& name : std::set(heard.begin(), heard.end()))
                std::printf(" %s%s", kind, name.c_str());
        };
        tell(ear_.voices, "voice:"), tell(ear_.sounds, "");
        std::printf("\n");
        ear_.voices.clear(), ear_.sounds.clear();
    }

  private:
    void run(int steps) {
        for (int n = 0; n < steps; ++n) {
            game_.steps();
            game_.draw(); // panels keep what the screen showed
        }
    }
    Headless& game_;
    Sheet& sheet_;
    int width_, height_;
    Ear ear_;
};
