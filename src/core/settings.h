// The settings map: everything small that lasts, from the language to the counters of launches.
#pragma once

#include "core/languages.h"
#include "engine/system/json.h"

#include <string>
#include <string_view>

/// Keys with numbers or texts, and the nested maps `progress`, `action` and `visit`. Every change is saved at once.
class Settings {
  public:
    double number(std::string_view key, double otherwise = 0) const { return data_[key].number(otherwise); }
    bool flag(std::string_view key) const { return number(key) > 0.5; }
    bool flag(std::string_view map, std::string_view key) const { return data_[map][key].number() > 0.5; }
    const std::string& text(std::string_view key) const { return data_[key].text(); }
    const Json& value(std::string_view key) const { return data_[key]; }
    bool has(std::string_view key) const { return data_.has(key); }

    void set(std::string_view key, Json value);
    void set(std::string_view map, std::string_view key, double value);
    void add(std::string_view key, double n = 1) { set(key, number(key) + n); }

    /// Reads the file, or creates the settings of a new user; counts the launch.
    void open();

  private:
    void make_new(double now);
    void bring_up_to_date(double now);
    void save() const;
    Json data_;
};

/// An animal's key in the maps `progress` and `action`.
std::string game_key(int animal);

namespace global {
inline Settings setting;

inline bool sound = true, music = true;
inline bool ad = true;
/// The previous launch was on another day.
inline bool first_launch_of_today = false;
/// One-time work that an older settings file needs.
inline bool need_clean_stars = false, check_skin_parts_v2 = false;
/// Whether the language room comes first; and a language whose pack must still be fetched.
inline bool show_lang_sel = false;
inline bool not_lang = false;
inline std::string loc_to_pend;
}

/// Call it once a launch, before anything else: it sets up settings, the version's record and the language.
void startup_set();
