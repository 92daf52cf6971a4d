// Kinds of objects: which descends from which, and which instances of each are in the room now.
#pragma once

#include <cstdint>
#include <memory>
#include <string_view>
#include <vector>

class Instance;

/// Every class of objects has one. Its list also holds instances of derived kinds, in creation order, so that a query
/// costs no more than what it finds.
class Kind {
  public:
    using Maker = std::unique_ptr<Instance> (*)();
    Kind(std::string_view name, Kind* parent, Maker make);
    Kind(const Kind&) = delete;

    bool is(const Kind& other) const {
        for (const Kind* k = this; k; k = k->parent)
            if (k == &other) return true;
        return false;
    }

    const std::string_view name;
    Kind* const parent;
    const Maker make; // null for a kind that only others descend from

  private:
    friend class World;
    std::vector<Instance*> live_; // ordered by serial number
    std::uint64_t changes_ = 0;
};

/// The kind with this name, or null: for settings and tests that name objects.
Kind* find_kind(std::string_view name);
