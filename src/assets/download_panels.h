// What the child sees of a pack that is being fetched, and of a missing connection.
#pragma once

#include "core/dialogs.h"

#include <string_view>

/// The share that a bar shows: it moves from the first step on, and at its end the true share takes over.
class ShownProgress {
  public:
    ShownProgress();
    void step(double real);
    double share() const;
    /// The part that only passes the time.
    double fake_prg() const { return fake_; }

  private:
    double fake_, real_ = 0;
};

/// A small bar that shows only while its pack is being fetched.
struct obj_prog_download : Object<obj_prog_download> {
    std::string_view pack;
    Ref<Instance> follow_obj;
    double xoff = 0, yoff = 0;
    ShownProgress progress;

    void create() override;
    void step() override;
    void end_step() override;
    void draw() const override;

  private:
    Picture fill_;
};
/// For a house or a sign that opens with the pack: the bar stands at its feet, or this far from its place.
void show_download_under(Instance&, std::string_view pack);
void show_download_at(Instance&, std::string_view pack, Point aside);

/// "Downloading...": answers a tap on something whose pack is still missing. It closes when the pack has arrived, or
/// almost, and the child taps again; or when nothing arrives for a while.
struct obj_load_anim : Object<obj_load_anim, obj_modal_panel> {
    std::string_view pack;
    double prg = 0;

    void create() override;
    void step() override;
    void draw() const override;

  private:
    Caption text_;
    Picture empty_, full_;
    int idle_ = 0; // steps without any download running
};

/// "OK" on a panel about the connection. It presses itself once the device is online again.
struct obj_btn_ok : Object<obj_btn_ok, obj_btn> {
    std::function<void()> callback;
    Caption caption;

    /// Checks the connection after this many seconds, and then every three.
    void press_itself_after(double seconds) { alarm[0] = seconds * second; }

    void create() override;
    void act() override;
    void on_alarm(int) override;
    void draw() const override;
};

/// "Oops. No internet connection!"
struct obj_oops_not_internet : Object<obj_oops_not_internet, obj_modal_panel> {
    void create() override;
    void destroyed() override;
    void draw() const override;

  private:
    Ref<obj_btn_ok> ok_;
    Picture cloud_;
    Caption text_;
};

/// The left share of a full bar over an empty one; `at` is their left top corner.
void draw_progress(const Picture& empty, const Picture& full, double share, Point at, double scale = 1);
