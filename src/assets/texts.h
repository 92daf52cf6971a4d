// Texts in every language of the game. They are part of the program: no language pack is needed to read them.
#pragma once

#include "core/languages.h"

#include <array>
#include <string>
#include <string_view>

/// Captions in the present language, empty for an unknown key: for the general screens, for the daily rewards,
/// and for the question about a grown-up's age.
const std::string& myloc(std::string_view key);
const std::string& scr_daily_rewards_loc(std::string_view key);
const std::string& age_text(std::string_view key);

/// A text and its letter size, which is smaller where the text is long.
struct SizedText {
    std::string text;
    double size;
};

// Messages, also in a language that is not chosen yet. Unknown codes read English.
const std::string& t_load(std::string_view code = global::locale);       // "Downloading..."
const std::string& t_conn_error(std::string_view code = global::locale); // "Oops. No internet connection!"
const std::string& t_sec();                                              // "3 sec"
SizedText t_lang(std::string_view code);                                 // the language's own name
SizedText t_ok(std::string_view code = global::locale);
SizedText t_other_name(); // "Other games"
// Why the game does not start.
const std::string& t_already_open(std::string_view code);
const std::string& t_no_graphics(std::string_view code);
const std::string& t_not_whole(std::string_view code);
/// "This device is full." `bytes` is what has to be freed.
std::string t_no_room(double bytes, std::string_view code = global::locale);
const std::string& t_cannot_write(std::string_view code = global::locale);
struct LanguageErrorTexts {
    std::string message, retry, play_english, other_language;
};
LanguageErrorTexts t_alternative_lang_err(std::string_view code);
