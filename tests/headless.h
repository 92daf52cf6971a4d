// A player without a screen: it sets the device's facts, steps the game as fast as it runs, and touches it.
#pragma once

#include "engine/math/numbers.h"
#include "engine/system/device.h"

#include <cstdint>
#include <functional>
#include <string>
#include <string_view>

/// One at a time: there is but one world.
class Headless {
  public:
    struct How {
        bool pictures = false; // drawn off screen, for save_picture() and for tests that read them back
        int width = 1280, height = 720;
        std::uint64_t seed = 1;
        device::System system = device::System::ios;
        std::string language = "en";
        device::Date date{2024, 6, 3, 10, 0, 0};
        std::string content = "content", packs = "build/packs"; // no packs: an empty folder
        std::string saves = {};                                 // of a game that goes on; empty: a new one
    };
    explicit Headless(How);
    Headless() : Headless(How{}) {}
    ~Headless();
    Headless(const Headless&) = delete;

    /// Fails the run when there is no such room. The room has been set up when this returns.
    void go_to(std::string_view room);
    void steps(int = 1);
    /// The window gets another size.
    void resize(int width, int height);
    /// Steps until the test holds, at most so many. False when it never did.
    template <class Test> bool until(Test holds, int most = 60 * 60) {
        for (int n = 0; !holds(); ++n) {
            if (n == most) return false;
            steps();
        }
        return true;
    }

    // Fingers 0 to 4, at places of the room as it is shown now. Press and release count from the next step on.
    void press(Point, int finger = 0);
    void release(int finger = 0);
    /// Leads a pressed finger there, a piece in each step.
    void drag(Point to, int steps = 15, int finger = 0);
    /// Down and up again, in two steps.
    void tap(Point, int finger = 0);
    void back();

    /// What a player sees now, for screen_picture().
    void draw();
    void save_picture(const std::string& png_path);
    /// Runs after each step.
    std::function<void()> after_step;
    /// Lines of the log that a finished game must not write, since the start.
    int faults() const;

  private:
    Point fingers_[5];
    std::string folder_; // of saves and packs, as long as the game runs
    int faults_before_;
};
