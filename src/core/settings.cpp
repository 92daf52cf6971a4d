// The settings of a new user, what is added to those of an older version, and how launches are counted.
#include "core/settings.h"

#include "core/animals.h"
#include "core/events.h"
#include "core/languages.h"
#include "core/record.h"
#include "engine/system/device.h"

#include <algorithm>
#include <array>

namespace {
constexpr auto settings_file = "settings.dat";

struct Row {
    std::string_view key;
    double new_user, when_missing;
};
constexpr Row rows[] = {
    {"ad", 1, 1},
    {"sound", 1, 1},
    {"music", 1, 1},
    {"first_animal_sel", 0, 0},
    {"first_location_sel", 0, 0},
    {"start_language", 0, 0},
    {"pig_runner_launch_cnt", 0, 0},
    {"new_year_action_launch_cnt", 0, 0},
    {"new_year_launch_cnt", 0, 0},
    {"shoting_pigs_launch_cnt", 0, -1},
    {"tesk_1_launch_cnt", 0, -1},
    {"tesk_2_launch_cnt", 0, -1},
    {"tesk_3_launch_cnt", 0, -1},
    {"tesk_4_launch_cnt", 0, -1},
    {"cat_water_launch_cnt", -1, -1}, // so the hand shows the cat's garden until its second visit
    {"is_new_user", 1, 0},
    {"is_update_0001", -1, 1},
    {"is_update_0002", -1, 1},
    {"is_update_0003", -1, 1},
    {"is_update_0004", -1, 1},
    {"is_update_0005", -1, 1},
    {"is_update_0006", -1, 1},
    {"what_new__update_0004", -1, 1},
    {"menu_enter_cnt", 0, 0},
    {"user_daily_type", 0, 1},
    {"clean_stars", 0, 0},
    {"skin_parts_v2", 0, 0},
};
constexpr auto new_toys = R"({"toys":[["lama",0],["rabbit",0],["goat",0]]})";

Json no_progress() {
    Json::Fields all;
    for (int id = 1; id <= animal_count; ++id) all.emplace_back(game_key(id), 0);
    return all;
}

// How often each version was launched.
struct GameVersion {
    std::string version = "6.7.8";
    int just_update_or_install = 0, install = 0, update = 0;
    std::map<std::string, int> metrics_data;
    void fields(auto& f) {
        f("version", version), f("just_update_or_install", just_update_or_install, 0, 1), f("install", install, 0, 1);
        f("update", update, 0, 1), f("metrics_data", metrics_data, 0, 1e6);
    }
    void increase_launch() {
        const std::string key = "version_" + version + "_launch_cnt";
        install = metrics_data.empty();
        update = !install && !metrics_data.contains(key);
        just_update_or_install = ++metrics_data[key] == 1;
    }
};

void count_version() {
    const std::string own = GameVersion{}.version;
    Record<GameVersion> record("game_version_stc");
    record.load();
    record.data.version = own;
    record.data.increase_launch();
    record.save();
}

void choose_language() {
    const std::string chosen = global::setting.text("lang");
    global::show_lang_sel = global::not_lang = false;
    global::loc_to_pend.clear();
    global::locale = "en";
    if (!is_offered_language(chosen)) {
        global::show_lang_sel = check_locale() != "en";
    } else if (chosen == "en") {
        global::not_lang = true;
    } else {
        global::locale = chosen;
        if (is_language_ready(chosen)) return;
        global::show_lang_sel = true;
        global::loc_to_pend = chosen;
    }
}
}

std::string game_key(int animal) { return "g" + std::to_string(animal); }

void Settings::save() const { save_struct(data_, settings_file); }
void Settings::set(std::string_view key, Json value) {
    data_.set(key, std::move(value));
    save();
}
void Settings::set(std::string_view map, std::string_view key, double value) {
    Json inner = data_[map];
    inner.set(key, value);
    set(map, std::move(inner));
}

void Settings::open() {
    const double now = device::now();
    const auto stored =
        detail::read_record(settings_file, [](const Json& from) { return from["last_launch"].is_number(); });
    data_ = stored.value_or(Json{});
    if (stored)
        bring_up_to_date(now);
    else
        make_new(now);
    save();
}

void Settings::make_new(double now) {
    data_ = Json::Fields{};
    data_.set("start", 1);
    data_.set("last_launch", now);
    data_.set("lang", "XX");
    for (const Row& row : rows) data_.set(row.key, row.new_user);
    data_.set("progress", no_progress());
    data_.set("action", no_progress());
    data_.set("visit", Json::Fields{});
    data_.set("lama_4_st_4_toys_open", new_toys);
}

void Settings::bring_up_to_date(double now) {
    const double last = number("last_launch");
    global::first_launch_of_today = std::floor(last) != std::floor(now);
    data_.set("start", std::clamp(number("start"), 1.0, 1e6) + 1);
    data_.set("last_launch", now);

    global::check_skin_parts_v2 = !has("skin_parts_v2");
    global::need_clean_stars = !has("clean_stars");
    if (!has("user_daily_type") && files::save_exists("content/daily_rewards/all_rewards.json"))
        data_.set("user_daily_type", 2);
    for (const Row& row : rows)
        if (!data_[row.key].is_number()) data_.set(row.key, row.when_missing);
    if (!data_["lang"].is_text()) data_.set("lang", "XX");
    if (!data_["lama_4_st_4_toys_open"].is_text()) data_.set("lama_4_st_4_toys_open", new_toys);

    // The animals need care again an hour after the last launch began.
    const bool stale = last + device::an_hour < now;
    for (const auto map : {"progress", "action"}) {
        Json all = no_progress();
        for (const auto& [key, value] : data_[map].fields())
            if (!stale || map == std::string_view("action")) all.set(key, value);
        data_.set(map, std::move(all));
    }
}

void startup_set() {
    count_version();
    Settings& setting = global::setting;
    setting.open();
    global::start = int(setting.number("start"));
    global::sound = setting.flag("sound");
    global::music = setting.flag("music");
    global::ad = setting.flag("ad");
    global::start_language = 0;
    choose_language();
    if (setting.flag("is_new_user")) send_event("session_numb", global::start);
    send_event("new_session", global::start);
}
