// Keeps a room's pictures, and their names.
#include "assets/loaders.h"

#include "core/languages.h"
#include "engine/system/files.h"

#include <algorithm>
#include <map>
#include <vector>

namespace {
std::vector<Picture> loaded_res;
std::map<std::string, Picture, std::less<>> names;

/// A name with a leading slash may have a file for the present language.
std::string find_file(std::string_view file) {
    if (file.starts_with("content/")) file.remove_prefix(8);
    if (!file.starts_with('/')) return std::string(file);
    std::string translated = global::locale + std::string(file);
    return files::exists(translated) ? translated : std::string(file.substr(1));
}

Picture load(std::string_view name, const SpriteHow& how) {
    const std::string file = find_file(name);
    Picture picture = how.strip ? load_strip(file, how.strip) : load_picture(file);
    if (!picture) return placeholder_picture();
    const Point origin = picture.origin();
    return picture.with_origin({how.xo.value_or(origin.x), how.yo.value_or(origin.y)});
}
}

Picture load_sprite(std::string_view file, const SpriteHow& how) {
    Picture picture = load(file, how);
    if (picture == placeholder_picture()) return picture;
    if (std::ranges::find(loaded_res, picture) == loaded_res.end()) loaded_res.push_back(picture);
    if (!how.name.empty()) names.insert_or_assign(std::string(how.name), picture);
    return picture;
}
Picture load_sprite_u(std::string_view file, const SpriteHow& how) { return load(file, how); }

std::string png_or_json(std::string_view name) {
    const std::string skeleton = std::string(name) + ".json";
    return files::exists(skeleton) ? skeleton : std::string(name) + ".png";
}

void safe_init_spr(Instance& instance, std::string_view name) {
    const auto found = names.find(name);
    instance.set_picture(found == names.end() ? pixel_picture() : found->second);
}
bool safe_compare_spr(const Instance& instance, std::string_view name) {
    const auto found = names.find(name);
    return found != names.end() && found->second == instance.picture();
}

void delete_sprite(Picture& picture) {
    std::erase(loaded_res, picture);
    std::erase_if(names, [&](const auto& entry) { return entry.second == picture; });
    picture = {};
}
void free_res() {
    loaded_res.clear();
    names.clear();
}
