// The start: the logo, the services, the first room.
#pragma once

#include "core/touch.h"
#include "engine/sound/sound.h"

namespace global {
/// Whether the pig gift's notification opened the game: -1 no, 2 before the first room, 1 later.
inline int pig_push = -1;
/// The remote configuration has answered.
inline bool remote_init = false;
}

extern const Room& rm_start;

/// Where a child goes on after choosing a language before its first game.
const Room* room_after_languages();

struct obj_start : Object<obj_start> {
    void create() override;
    void step() override;
    void animation_end(std::string_view name, int track) override;
    void message(const device::Message&) override;
    void on_alarm(int which) override;
    void draw() const override;

  private:
    enum { pause, route, copied_by_now };
    void go_on();
    void make_services();
    bool logo_over_ = false, assets_ready_ = false, made_ = false;
    bool first_copy_ = false; // the packaged files have just been copied for the first time
    sound::Handle jingle_;
};

/// Hears links that open the game.
struct obj_start_async_handler : Object<obj_start_async_handler> {
    void create() override { persistent = true; }
    void message(const device::Message&) override;
};

/// Hears notifications that were tapped.
struct obj_push_reciver : Object<obj_push_reciver> {
    void create() override { persistent = true; }
    void message(const device::Message&) override;
};

/// Keeps the screen awake while somebody plays, and for two minutes after that. A menu that nobody has touched for ten
/// seconds is drawn half as often.
struct obj_powersave : Object<obj_powersave, mtObj> {
    void create() override;
    void step() override;
    void global_press() override { stay_awake(); }
    void global_release() override { stay_awake(); }
    bool touchable_in_show() const override { return true; }
    void on_alarm(int) override;

  private:
    void stay_awake();
    int untouched_ = 0; // steps
};
