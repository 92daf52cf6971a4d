// Reads pictures on other threads, and hands them to the graphics card a few at a time.
#include "engine/graphics/late_pictures.h"

#include "engine/graphics/draw.h"
#include "engine/graphics/renderer.h"
#include "engine/system/memory.h"

#include <chrono>
#include <deque>
#include <mutex>
#include <thread>

namespace {
using Clock = std::chrono::steady_clock;
/// How long a frame may spend on taking in pictures; it always takes in one.
constexpr auto most_time = std::chrono::milliseconds(6);

bool allowed = false, covered = false, skips_files = false;
unsigned frame_texture = 0;
int taken_in = 0, left_out = 0;
bool complete = true; // the last frame left nothing out
Clock::time_point began;

/// A few threads, which exist as long as something waits.
class Readers {
  public:
    std::future<PictureData::Sheet> read(std::function<PictureData::Sheet()> reader) {
        std::packaged_task<PictureData::Sheet()> task(std::move(reader));
        auto sheet = task.get_future();
        const std::lock_guard lock(mutex_);
        waiting_.push_back(std::move(task));
        if (working_ < most_) {
            ++working_;
            std::erase_if(threads_, [](auto& done) {
                return done.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
            });
            threads_.push_back(std::async(std::launch::async, [this] { work(); }));
        }
        return sheet;
    }

    void finish() { threads_.clear(); } // which waits for each

  private:
    void work() {
        std::unique_lock lock(mutex_);
        while (!waiting_.empty()) {
            auto task = std::move(waiting_.front());
            waiting_.pop_front();
            lock.unlock();
            task();
            lock.lock();
        }
        --working_;
    }

    const int most_ = std::clamp(int(std::thread::hardware_concurrency()) - 1, 1, 4);
    std::mutex mutex_;
    std::deque<std::packaged_task<PictureData::Sheet()>> waiting_;
    int working_ = 0;
    std::vector<std::future<void>> threads_; // last, so that they end before the rest is destroyed
} readers;
}

void let_pictures_come_late(bool on) {
    covered = on && allowed && can_draw();
    complete = !covered;
    if (can_draw()) Texture::hand_on(covered);
    if (!on && allowed) memory::give_back();
}
bool all_pictures_came() { return complete; }

void read_ahead(const Picture& picture) {
    if (!allowed || !can_draw() || !picture || picture.file().empty() || picture.skeleton()) return;
    const PictureData& data = picture.data();
    if (!data.has_texture() && !data.coming.valid()) data.coming = readers.read(data.reader());
}

namespace late_pictures {
void allow(bool on) { allowed = on; }
void skip_files(bool on) { skips_files = on; }
void finish() { readers.finish(); }
void begin_frame(unsigned texture) {
    frame_texture = texture;
    taken_in = left_out = 0;
    began = Clock::now();
}
void end_frame() {
    frame_texture = 0;
    if (covered) complete = left_out == 0;
}
bool asks_for_all() { return covered && frame_texture != 0; }

bool leaves_out(const PictureData& data) {
    // What is drawn into a surface is drawn only once, so it must be complete.
    if (frame_texture == 0 || renderer::target().texture != frame_texture) return false;
    const bool is_file = !data.file.empty(); // texts are made on this thread, as their library demands
    if (!covered) return is_file && skips_files;
    if (is_file && !data.coming.valid()) data.coming = readers.read(data.reader());
    const bool ready = !is_file || data.coming.wait_for(std::chrono::seconds(0)) == std::future_status::ready;
    if (ready && (taken_in == 0 || Clock::now() - began < most_time)) {
        ++taken_in;
        return false;
    }
    ++left_out;
    return true;
}
}
