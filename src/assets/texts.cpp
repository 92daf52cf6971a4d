// Looks texts up in the tables of texts/.
#include "assets/texts.h"

#include "assets/text_tables.h"
#include "engine/system/claim.h"
#include "engine/system/json.h"
#include "engine/system/log.h"

#include <cmath>

namespace {
// Finds a text in three steps, by table, key and language code, in JSON tables that are parsed at
// the first call and then kept in a static object. Captions go straight to the present language.
// Messages pass through message(), which falls back to English, and sized_message() adds the
// letter size to that. Since the tables stay in memory, most functions hand out references instead
// of copies.
const Json& table(std::string_view name) {
    static const Json tables = [] {
        Json all;
        // A table that does not parse is kept as a default Json, so the others still load.
        for (const auto& [name, text] : text_tables()) all.set(name, parse_json(text).value_or(Json()));
        return all;
    }();
    return tables[name];
}

const std::string& message(std::string_view key, std::string_view code) {
    const Json& texts = table("messages")[key];
    // The fallback is decided for each message: a language that lacks just this key reads English
    // here and its own words elsewhere.
    return texts[texts.has(code) ? code : "en"].text();
}

/// The size of its letters stands beside the text: the usual one, and others for languages that need more room.
SizedText sized_message(std::string_view key, std::string_view code) {
    const Json& letters = table("messages")[key]["letters"];
    return {message(key, code), letters[code].number(letters["usual"].number())};
}
}

const std::string& myloc(std::string_view key) { return table("main")[key][global::locale].text(); }
const std::string& scr_daily_rewards_loc(std::string_view key) {
    return table("daily_rewards")[key][global::locale].text();
}
const std::string& age_text(std::string_view key) { return table("age")[key][global::locale].text(); }

const std::string& t_load(std::string_view code) { return message("load", code); }
const std::string& t_conn_error(std::string_view code) { return message("conn_error", code); }
const std::string& t_sec() { return message("sec", global::locale); }
SizedText t_ok(std::string_view code) { return {message("ok", code), 40}; }
SizedText t_other_name() { return sized_message("other_name", global::locale); }
SizedText t_lang(std::string_view code) { return sized_message("own_name", code); }
const std::string& t_already_open(std::string_view code) { return message("already_open", code); }
const std::string& t_no_graphics(std::string_view code) { return message("no_graphics", code); }
const std::string& t_not_whole(std::string_view code) { return message("not_whole", code); }
std::string t_no_room(double bytes, std::string_view code) {
    constexpr double step = 10e6; // nobody frees single bytes
    std::string text = message("no_room", code);
    const std::string_view number = "{}";
    // Rounded up, so that freeing the stated amount is enough: 23,400,000 bytes are 2.34 steps,
    // which become 3 and read as 30. The message must contain "{}" in every language, because
    // replace throws if find comes back with npos.
    return text.replace(text.find(number), number.size(), std::to_string(int(std::ceil(bytes / step)) * 10));
}
const std::string& t_cannot_write(std::string_view code) {
    // Asked anew at each call: a lost claim gives the text about a game that was opened twice.
    return message(claim::is_lost() ? "opened_twice" : "cannot_write", code);
}
LanguageErrorTexts t_alternative_lang_err(std::string_view code) {
    return {message("no_internet", code), message("retry", code), message("play_english", code),
            message("other_language", code)};
}
