// How often a child uses the things a game shows, counted per level and then reported.
#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

///     anal_action_cnt__saw_cnt_struct melons{{"melon", "pumpkin"}, "thing_", "_used"};
///     melons.add_sawed_cnt("melon"), melons.add_action_cnt("melon");
///     melons.send_analytics(level); // "thing_1_used", 1
class anal_action_cnt__saw_cnt_struct {
  public:
    /// An event's name is both parts, with the number of the thing in between if things are numbered.
    anal_action_cnt__saw_cnt_struct(std::vector<std::string> names, std::string first_part, std::string second_part,
                                    bool numbered = true);

    void add_action_cnt(std::string_view name);
    void add_sawed_cnt(std::string_view name);
    /// How many actions there were for each time the thing was seen, in steps of 0.05; nothing if it was never seen.
    std::optional<double> get_action_percent(int thing) const;
    /// Reports the counts and starts again from zero.
    void send_analytics(int level);
    std::string toString() const;

  private:
    struct Thing {
        std::string name;
        int actions = 0, sightings = 0;
    };
    Thing* find(std::string_view name, std::string_view complaint);
    std::vector<Thing> things_;
    std::string first_part_, second_part_;
    bool numbered_;
};
