// Starts the game in its window.
#include "assets/packs.h"
#include "assets/texts.h"
#include "core/build_rules.h"
#include "core/developer.h"
#include "core/start.h"
#include "engine/app.h"
#include "engine/math/random.h"
#include "engine/notice.h"
#include "engine/system/claim.h"
#include "engine/system/device.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

#include <random>
#include <string_view>

namespace {
constexpr auto title = "Tollivane";
constexpr int no_display = 3, no_content = 4, no_graphics = 5;

/// Shows why there is no game, in the language of the system. False without a display.
bool tell(const std::string& (*text)(std::string_view), const std::string& details = {}) {
    if (!details.empty()) log_book::note(details);
    const std::string language(check_locale().empty() ? "en" : check_locale());
    return show_notice({title, text(language), t_ok(language).text, language});
}
}

int main(int count, char** words) {
    device::change_facts().language = app::system_language();
    const std::string content = files::find_content(app::program_folder(), "tollivane");
    set_pack_source(content + "/../packs");
    app::Options options{.title = title};
    for (int i = 1; i < count; ++i) {
        const std::string_view word = words[i];
        if (word == "--full-screen") options.full_screen = true;
        if (word == "--developer") global::build = makers_build;
        if (word == "--packs" && i + 1 < count) set_pack_source(words[++i]);
        if (word == app::driver_failed) return tell(t_no_graphics) ? no_graphics : no_display;
    }

    if (const std::string missing = content.empty() ? "content" : missing_content(content); !missing.empty()) {
        tell(t_not_whole, "missing: " + missing);
        return no_content;
    }
    const std::string home = app::save_folder("tollivane");
    if (const auto owner = claim::take(home); owner != claim::Owner::us) {
        if (owner == claim::Owner::a_silent_one) tell(t_already_open);
        return 0;
    }
    // The makers' build takes every card for good, so it never sees a child's saves.
    files::set_roots({content, home + "/packs", home + (is_developer() ? "/developer_saves" : "/saves")});
    seed_random(std::random_device()());
    std::string why;
    if (!app::open(options, &why)) return tell(t_no_graphics, why) ? no_graphics : no_display;
    fetch_packs_aside();
    go_to_room(rm_start);
    app::run();
    app::close();
}
