// A player without a screen: it sets the facts about the device, runs the game as fast as possible, and touches it.
#pragma once

#include "core/build_rules.h"
#include "engine/math/numbers.h"
#include "engine/system/device.h"

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

/// Only one at a time, since there is only one world.
class Headless {
  public:
    struct How {
        bool pictures = false; // drawn off screen, for save_picture() and for tests that read them back
        /// A small picture is drawn now and then, so that the code that draws runs as well. Only a long check takes
        /// the time to unpack the files that it shows.
        bool glances = false;
        int width = 1280, height = 720;
        std::uint64_t seed = 1;
        BuildRules build = usual_build;
        std::string language = "en";
        device::Date date{2024, 6, 3, 10, 0, 0};
        std::string content = "content", packs = "build/packs"; // without packs: an empty folder
        std::string saves = {};                                 // of a game that goes on; empty for a new game
    };
    explicit Headless(How);
    Headless() : Headless(How{}) {}
    ~Headless();
    Headless(const Headless&) = delete;

    /// Fails the run when there is no such room. When this returns, the room has been set up.
    void go_to(std::string_view room);
    void steps(int = 1);
    /// The window gets another size.
    void resize(int width, int height);
    /// Steps until `holds` is true, at most this many times. False when it never was.
    template <class Test> bool until(Test holds, int most = 60 * 60) {
        for (int n = 0; !holds(); ++n) {
            if (n == most) return false;
            steps();
        }
        return true;
    }

    // Fingers 0 to 4, at places of the room as it is shown now. Presses and releases count from the next step on.
    void press(Point, int finger = 0);
    void release(int finger = 0);
    /// Moves a pressed finger there, a piece in each step.
    void drag(Point to, int steps = 15, int finger = 0);
    /// Down and up again, in two steps.
    void tap(Point, int finger = 0);
    void back();

    /// Draws what a player sees now, for screen_picture().
    void draw();
    void save_picture(const std::string& png_path);
    /// Runs after each step.
    std::function<void()> after_step;
    /// Lines since the start that a finished game must not write to the log.
    int faults() const;

  private:
    Point fingers_[5];
    std::string folder_; // of saves and packs; it exists as long as the game runs
    int faults_before_;
    bool glances_;
};
