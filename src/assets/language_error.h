// The panel about a language that could not be fetched. It speaks and writes in that language.
#pragma once

#include "assets/download_panels.h"

namespace global {
/// At the start: the list of all languages was asked for. The next failure then shows its message first.
inline bool show_all_langs = false;
inline int error_count = 0; // panels at the start of this run
}

/// At the start it offers three ways on, later only another try. When the connection comes back, or a full disk has
/// room again, it goes on by itself.
struct obj_load_error : Object<obj_load_error, obj_modal_panel> {
    void create() override;
    void destroyed() override;
    void on_alarm(int which) override;
    void draw() const override;

  private:
    enum { check, retry, choices };
    void offer_choices();
    void offer_to_begin_anew();

    std::string code_;         // the language that was being fetched
    std::string disk_trouble_; // instead of the words about the connection
    bool choices_ = false;
    Caption message_;
    Picture cloud_;
};

struct obj_btn_retry : Object<obj_btn_retry, obj_btn> {
    enum State { retry, play_english, other_language } state = retry;
    Caption caption;

    void create() override;
    void act() override;
    void draw() const override;
};
