// The teller: speaks one line after another. It takes lines of JSON on standard input and answers each with a line:
//
//   { "voice": "de", "pace": 135, "text": "Guten Tag!", "out": "a.ogg" }    speaks the text
//   { "samples": "a.raw", "out": "a.ogg", "tags": { "TITLE": "Guten Tag!" } }
//       finishes what somebody else said: 16 bit, 22,050 a second; tags may be left out
//
// The answer is { "read": "how the engine read the text" } or { "fault": "…" }.
#include "line.h"

#include <espeak-ng/speak_lib.h>
#include <nlohmann/json.hpp>

#include <sys/wait.h>
#include <unistd.h>

#include <fstream>
#include <iostream>
#include <iterator>

using json = nlohmann::json;

namespace {

Samples samples_of(const short* given, std::size_t count) {
    Samples samples(count);
    std::transform(given, given + count, samples.begin(), [](short s) { return s / 32768.f; });
    return samples;
}

Samples said; // the engine hands it over piece by piece
int hear(short* wave, int count, espeak_EVENT*) {
    const auto piece = samples_of(wave, wave ? count : 0);
    said.insert(said.end(), piece.begin(), piece.end());
    return 0;
}

json speak(const json& job) {
    const std::string voice = job.at("voice").get<std::string>() + "+f3", text = job.at("text"); // a woman's
    if (espeak_SetVoiceByName(voice.c_str()) != EE_OK) throw std::runtime_error("expected a voice, not " + voice);
    espeak_SetParameter(espeakRATE, job.at("pace"), 0);
    espeak_SetParameter(espeakVOLUME, 25, 0); // louder, it distorts
    char* read = nullptr;
    std::size_t length = 0;
    FILE* log = open_memstream(&read, &length);
    espeak_SetPhonemeTrace(espeakPHONEMES_TRACE, log);
    espeak_SetSynthCallback(hear);
    said.reserve(10 * rate);
    espeak_Synth(text.c_str(), text.size() + 1, 0, POS_CHARACTER, 0, espeakCHARS_UTF8 | espeakPHONEMES | espeakENDPAUSE,
                 nullptr, nullptr);
    std::fclose(log);
    write_ogg(finished(said), job.at("out"));
    return {{"read", std::string(read, length)}};
}

json finish(const json& job) {
    std::ifstream file(job.at("samples").get<std::string>(), std::ios::binary);
    const std::string bytes{std::istreambuf_iterator(file), {}};
    write_ogg(finished(samples_of(reinterpret_cast<const short*>(bytes.data()), bytes.size() / 2)), job.at("out"),
              job.value("tags", Tags{}));
    return json::object();
}

json answer(const std::string& line) try {
    const auto job = json::parse(line);
    return job.contains("voice") ? speak(job) : finish(job);
} catch (const std::exception& fault) { return {{"fault", fault.what()}}; }

} // namespace

int main() {
    if (espeak_Initialize(AUDIO_OUTPUT_SYNCHRONOUS, 0, nullptr, 0) != rate) {
        std::cerr << "the speech engine does not start\n";
        return 2;
    }
    for (std::string line; std::getline(std::cin, line);) {
        // The engine remembers what it said before. In a process of its own, each line sounds the same in every build.
        const pid_t child = fork();
        if (child == 0) {
            std::cout << answer(line).dump(-1, ' ', false, json::error_handler_t::replace) << std::endl;
            _exit(0);
        }
        int status = 0;
        if (child < 0 || waitpid(child, &status, 0) < 0 || status != 0)
            std::cout << R"({"fault": "the speech engine broke down"})" << std::endl;
    }
}
