// When a special game counts as understood: its second level has begun, or its end has been reached.
#pragma once

#include <functional>
#include <map>
#include <string_view>

/// Games without an obj_level_bar that counts levels have to define it themselves. At namespace scope:
///
///     const SecondLevel sled{"rm_new_year", [] { return current_room()->name == "rm_new_year_action"; }};
struct SecondLevel {
    SecondLevel(std::string_view room, std::function<bool()> reached) { table()[room] = std::move(reached); }
    static std::map<std::string_view, std::function<bool()>>& table() {
        static std::map<std::string_view, std::function<bool()>> all;
        return all;
    }
};
