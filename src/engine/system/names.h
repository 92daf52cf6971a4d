// Things that data files call by name.
#pragma once

#include <cstddef>
#include <string_view>

/// The index of the one with this name, or -1.
template <class List> int find_name(const List& list, std::string_view name) {
    for (std::size_t i = 0; i < list.size(); ++i)
        if (list[i].name == name) return int(i);
    return -1;
}
