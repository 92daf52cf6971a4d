// Full names for short ones.
#include "assets/game_folder.h"

#include "assets/loaders.h"

Picture GameFolder::picture(std::string_view name) const {
    return load_sprite(png_or_json(fmt::format("{}{}", pictures, name)));
}
std::string GameFolder::sound(std::string_view name) const { return fmt::format("{}{}", sounds, name); }
sound::Handle GameFolder::play(std::string_view name) const { return global::sm->play_file(sound(name)); }
sound::Handle GameFolder::play_again(std::string_view name) const {
    return global::sm->play_file(sound(name), {.overlap = true});
}
