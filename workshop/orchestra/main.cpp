// The orchestra: orchestra SOUNDFONT QUESTIONS ANSWERS. Plays one piece after another, so that the soundfont is read
// only once. QUESTIONS and ANSWERS are named pipes: a line "piece.mid piece.raw" has that piece written as samples,
// and is answered with a letter, y or n.
#include <fluidsynth.h>

#include <sys/wait.h>
#include <unistd.h>

#include <fstream>
#include <iostream>
#include <string>

namespace {

fluid_settings_t* settings_of_the_hall() {
    auto* settings = new_fluid_settings();
    const std::pair<const char*, int> whole[] = {
        {"synth.dynamic-sample-loading", 1}, {"synth.chorus.active", 0}, {"audio.period-size", 4096}};
    const std::pair<const char*, double> parts[] = {{"synth.sample-rate", 44100},
                                                    {"synth.gain", 0.5},
                                                    {"synth.reverb.room-size", 0.55},
                                                    {"synth.reverb.damp", 0.4},
                                                    {"synth.reverb.level", 0.6}};
    const std::pair<const char*, const char*> words[] = {
        {"audio.file.type", "raw"}, {"audio.file.format", "float"}, {"player.timing-source", "sample"}};
    for (const auto& [name, value] : whole) fluid_settings_setint(settings, name, value);
    for (const auto& [name, value] : parts) fluid_settings_setnum(settings, name, value);
    for (const auto& [name, value] : words) fluid_settings_setstr(settings, name, value);
    return settings;
}

bool play(fluid_settings_t* settings, fluid_synth_t* synth, const std::string& piece, const std::string& out) {
    fluid_settings_setstr(settings, "audio.file.name", out.c_str());
    auto* player = new_fluid_player(synth);
    auto* renderer = new_fluid_file_renderer(synth);
    if (!renderer || fluid_player_add(player, piece.c_str()) != FLUID_OK) return false;
    fluid_player_play(player);
    while (fluid_player_get_status(player) == FLUID_PLAYER_PLAYING)
        if (fluid_file_renderer_process_block(renderer) != FLUID_OK) return false;
    delete_fluid_file_renderer(renderer); // finishes the file
    return true;
}

} // namespace

int main(int count, char** words) {
    if (count != 4) return 2;
    std::ifstream questions(words[2]);
    std::ofstream answers(words[3]);
    auto* settings = settings_of_the_hall();
    auto* synth = new_fluid_synth(settings);
    const bool ready = fluid_synth_sfload(synth, words[1], 1) != FLUID_FAILED;
    for (std::string piece, out; questions >> piece >> out;) {
        // The last notes of a piece would ring on into the next: each is played in a process of its own.
        const pid_t child = ready ? fork() : -1;
        if (child == 0) _exit(play(settings, synth, piece, out) ? 0 : 1);
        int status = 1;
        answers << (child > 0 && waitpid(child, &status, 0) > 0 && status == 0 ? 'y' : 'n') << std::flush;
    }
}
