// The files of texts/, as the build puts them into the program.
#pragma once

#include <string_view>
#include <vector>

struct TextTable {
    std::string_view name, json; // { "key": { "en": "text", "ru": … }, … }
};
std::vector<TextTable> text_tables();
