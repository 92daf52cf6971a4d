// The room where a language is chosen and its voices are fetched.
//
// At the start it comes before the menu. It first tries by itself to fetch the device's language, or one whose pack is
// gone. Later parents enter it from their corner, and it only shows the list.
#pragma once

#include "assets/download_panels.h"

#include <string>

struct obj_lang_control : Object<obj_lang_control> {
    void create() override;
    void key(input::Key) override;
    /// From a running download to the list, and from there to the parents' corner. Not at the start.
    void go_back();
};

/// The list, the download and the change of the language.
struct obj_langsel : Object<obj_langsel> {
    std::string pending_loc; // the language to fetch or to speak

    /// Fetches the language that is probably meant, or shows the list when there is none.
    void choose_by_itself();
    void show_list();
    void fetch();
    /// Speaks it from now on, and leaves the room.
    void apply();
    bool loading() const { return loading_; }
    /// What parents are told if the disk is why it failed; otherwise empty.
    const std::string& disk_trouble() const { return disk_trouble_; }

    void create() override;
    void step() override;
    void on_alarm(int which) override;
    void key(input::Key) override;
    void room_end(bool) override { give_up(); }
    void draw() const override;

  private:
    enum { begin, list, time_out, error };
    void give_up();
    void fail(int steps);

    int request_ = 0; // kept after the time-out: a late language is still welcome
    bool loading_ = false;
    std::string disk_trouble_;
    ShownProgress progress_;
    Caption text_;
    Picture empty_, full_, plate_;
};

struct obj_btn_lang : Object<obj_btn_lang, obj_btn> {
    std::string loc;
    bool suggested = false; // glows
    bool load = false;      // its voices are there

    void set(std::string_view code, bool suggested);
    void act() override;
    void step() override;
    void draw() const override;

  private:
    Caption caption_;
    Picture no_net_, missing_, current_;
    double glow_ = 0;
};

/// In the parents' corner: says the present language and leads to this room.
struct obj_btn_langroom : Object<obj_btn_langroom, obj_btn> {
    void create() override;
    void act() override;
    void draw() const override;

  private:
    Caption name_;
};

/// Reports a step of the choice at the start.
void tell_language_step(std::string_view stage, std::string_view action, std::string_view value = {});
