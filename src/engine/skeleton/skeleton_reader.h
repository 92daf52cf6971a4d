// What the files that read skeletons share: numbers within reason, names turned into indices, and complaints.
#pragma once

#include "engine/skeleton/skeleton_data.h"
#include "engine/system/json.h"
#include "engine/system/log.h"

#include <array>
#include <fmt/format.h>

class SkeletonReader {
  public:
    explicit SkeletonReader(SkeletonData& data) : data(data) {}

    SkeletonData& data;

    template <class... Facts> void complain(fmt::format_string<Facts...> what, Facts&&... facts) const {
        if (++complaints_ <= most_complaints)
            log_book::fault(data.file + ": " + fmt::format(what, std::forward<Facts>(facts)...));
    }
    double number(const Json&, double otherwise) const;
    std::vector<Point> points(const Json&) const;
    /// "rrggbb" or "rrggbbaa"; white when left out.
    std::array<float, 4> color(const Json&) const;

    // Indices by name; for a missing one -1, and a complaint that names `who`.
    int bone(const Json& name, std::string_view who) const;
    int slot(std::string_view name, std::string_view who) const;
    /// Null means no attachment at all, so it gives -1 without a complaint.
    int attachment(int slot, const Json& name) const;

  private:
    static constexpr int most_complaints = 10; // for each file: more would tell nothing new
    mutable int complaints_ = 0;
};

void read_animation(const SkeletonReader&, const std::string& name, const Json&);
