// The languages that the game speaks.
#pragma once

#include <array>
#include <functional>
#include <string>
#include <string_view>

namespace global {
inline std::string locale = "en";
inline constexpr std::array<std::string_view, 18> lang_list{"en", "ru", "ar", "de", "es", "fr", "hi", "id", "it",
                                                            "pl", "pt", "th", "tr", "vi", "zh", "fa", "uk", "ro"};
/// The menus have greeted the child in this language.
inline bool hello = false;
}

bool is_offered_language(std::string_view code);
/// The device's language if the game offers it; otherwise empty.
std::string_view check_locale();

/// Whether a language's pack is there; English needs none. Answered by the content packs.
bool is_language_ready(std::string_view code);
inline std::function<bool(std::string_view code)> language_pack_present;
