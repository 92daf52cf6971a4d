// A list of years that glides with the finger and always comes to rest on one of them.
#pragma once

#include "core/dialogs.h"

#include <functional>
#include <optional>

struct obj_age_input_list : Object<obj_age_input_list, mtObj> {
    std::function<void(int age)> chosen;

    /// Starts at this age, or without one at a row of dashes, which does not count as an answer.
    void age_list_set_start_year(std::optional<int> age = {});
    void ok();

    void create() override;
    void destroyed() override;
    void press() override;
    void global_release() override;
    void step() override;
    void draw() const override;

  private:
    struct Glide {
        double way, steps; // both with the sign of the direction
    };
    Glide thrown() const;
    Glide tapped() const;
    void come_to_rest_after(Glide);
    bool is_dashes(int row) const { return first_choose_ && row == dashes; }
    std::string label(int row) const;
    void write_rows();

    static constexpr int dashes = 14;
    bool first_choose_ = true;
    int total_years_ = 121;
    int age_ = 0;        // the row in the middle
    double offset_ = 0;  // how far the list has been rolled, in units
    double scr_spd_ = 0; // units a step
    bool md_ = false;    // dragged
    bool scroll_ = false;
    Point drag_from_;
    double last_y_ = 0;
    Caption header_;
    Caption rows_[5]; // the rows around the middle; a row's number modulo 5 tells which caption shows it
};

/// The present year.
int this_year();
