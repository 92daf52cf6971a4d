// Which language is probably meant, and whether it can be heard.
#include "core/languages.h"

#include "engine/system/device.h"

#include <algorithm>

bool is_offered_language(std::string_view code) { return std::ranges::count(global::lang_list, code) > 0; }

std::string_view check_locale() {
    std::string_view device = device::facts().language;
    if (device == "in") device = "id"; // an older code for Indonesian that some systems still report
    const auto found = std::ranges::find(global::lang_list, device);
    return found == global::lang_list.end() ? std::string_view{} : *found;
}

bool is_language_ready(std::string_view code) {
    return code == "en" || !language_pack_present || language_pack_present(code);
}
