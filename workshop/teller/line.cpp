/*
 * Turns raw mono speech into an evenly loud line and encodes it as Ogg Vorbis. Finishing filters
 * out rumble, rejects near silence, trims and pads what is left, then measures it again to find
 * the gain, with single peaks rounded off last. Writing is a separate step that takes samples as
 * they are and changes no level. The two share no state but the sample rate, which the filters,
 * the fades and the encoder all rely on.
 */
#include "line.h"

#include <vorbis/vorbisenc.h>

#include <algorithm>
#include <cmath>
#include <fstream>
#include <numbers>
#include <stdexcept>

namespace {

/// What lies above the frequency, by a state variable filter.
Samples above(const Samples& sound, double frequency, double resonance) {
    // The tangent makes the cutoff land exactly on the frequency, which must stay below half the
    // rate. The factor a solves the feedback within one sample, without a delay.
    const double g = std::tan(std::numbers::pi * frequency / rate), k = 1 / resonance, a = 1 / (1 + g * (g + k));
    double low = 0, band = 0;
    Samples out(sound.size());
    for (std::size_t i = 0; i < sound.size(); ++i) {
        const double high = (sound[i] - low - (g + k) * band) * a;
        const double around = g * high + band;
        const double below = g * around + low;
        // Low and band are the integrators' memory, not outputs, so they change only after both
        // sums above have used the old values.
        band = g * high + around;
        low = g * around + below;
        out[i] = high;
    }
    return out;
}

Samples sum(Samples a, const Samples& b, float gain) {
    for (std::size_t i = 0; i < a.size(); ++i) a[i] += b[i] * gain;
    return a;
}

void fade(Samples& sound, double begin, double end) {
    const int last = int(sound.size()) - 1;
    for (int i = 0; i <= last; ++i) {
        // Whichever end is nearer decides, with begin and end in seconds. The first and last
        // samples become zero; halfway through a fade the factor is 0.5.
        const double edge = std::min(i / (begin * rate), (last - i) / (end * rate));
        if (edge < 1) sound[i] *= std::pow(std::sin(edge * std::numbers::pi / 2), 2);
    }
}

Samples trimmed(const Samples& sound) {
    float peak = 0;
    for (const float s : sound) peak = std::max(peak, std::abs(s));
    // Relative to the peak, so quiet and loud recordings are cut alike. Something must exceed the
    // threshold, or the two ends below would cross; finished has turned silence away by then.
    const auto loud = [&](float s) { return std::abs(s) > peak * 0.01f; };
    const auto first = std::find_if(sound.begin(), sound.end(), loud);
    const auto last = std::find_if(sound.rbegin(), sound.rend(), loud).base();
    Samples said(first, last);
    fade(said, 0.005, 0.03);
    constexpr int before = 0.04 * rate, after = 0.08 * rate; // a breath on either side
    // The padding is zeros, 882 samples before and 1764 after. The fades have already brought the
    // speech to zero where it meets them.
    Samples line(before + said.size() + after);
    std::copy(said.begin(), said.end(), line.begin() + before);
    return line;
}

/// In LUFS, of the loudest syllable or two, weighed as the ear does through a tablet's speaker: no bass, more presence.
double loudness(const Samples& line) {
    const auto no_bass = above(line, 140, 0.6);
    // Adding the treble back at 0.58 lifts what lies well above 1700 Hz by about 4 dB.
    const auto heard = sum(no_bass, above(no_bass, 1700, 0.7), 0.58f);
    constexpr int window = rate * 4 / 10;
    double power = 0, most = 0;
    for (int i = 0; i < int(heard.size()); ++i) {
        power += heard[i] * heard[i];
        // Keeps a running sum over the last 0.4 seconds, 8820 samples. A shorter line is still
        // divided by the whole window and so counts as quieter.
        if (i >= window) power -= heard[i - window] * heard[i - window];
        most = std::max(most, power);
    }
    // The tiny addend keeps the logarithm finite for pure silence, which comes out near -120.
    return -0.7 + 10 * std::log10(most / window + 1e-12);
}

/// Rounds off single peaks and leaves the rest as it is.
float soft(double s) {
    // Up to 0.56 nothing changes; beyond, the curve leaves with the same slope and never passes
    // 0.8. A sample of 1.0 becomes about 0.79.
    constexpr double limit = 0.8, knee = limit * 0.7;
    const double over = std::abs(s) - knee;
    return over <= 0 ? s : std::copysign(knee + (limit - knee) * std::tanh(over / (limit - knee)), s);
}

} // namespace

Samples finished(const Samples& said) {
    constexpr double target = -16; // above all other sounds of the game
    constexpr double hiss = -50;   // what a microphone hears in a quiet room stays below this
    const auto sound = above(said, 80, 0.7);
    if (loudness(sound) < hiss) throw std::runtime_error("expected something to hear, not silence");
    auto line = trimmed(sound);
    // Measured after trimming, on what will be heard. A line at -22 needs 6 dB, a factor of about
    // 2.
    const double gain = std::pow(10, (target - loudness(line)) / 20);
    for (auto& s : line) s = soft(s * gain);
    return line;
}

void write_ogg(const Samples& line, const std::string& file, const Tags& tags) {
    std::ofstream out(file, std::ios::binary);
    const auto write = [&](const ogg_page& page) {
        out.write(reinterpret_cast<const char*>(page.header), page.header_len);
        out.write(reinterpret_cast<const char*>(page.body), page.body_len);
    };
    vorbis_info info;
    vorbis_info_init(&info);
    if (vorbis_encode_init_vbr(&info, 1, rate, 0.3f) != 0) throw std::runtime_error("the encoder does not start");
    vorbis_dsp_state encoder;
    vorbis_analysis_init(&encoder, &info);
    vorbis_block block;
    vorbis_block_init(&encoder, &block);
    ogg_stream_state stream;
    // A fixed serial number, as a random one would make the bytes differ from run to run.
    ogg_stream_init(&stream, 1);

    vorbis_comment comment;
    vorbis_comment_init(&comment);
    for (const auto& [name, text] : tags) vorbis_comment_add_tag(&comment, name.c_str(), text.c_str());
    ogg_packet head, remarks, books;
    vorbis_analysis_headerout(&encoder, &comment, &head, &remarks, &books);
    // Vorbis wants its three headers first and in this order. Flushing them right after makes the
    // sound begin on a new page.
    for (auto* packet : {&head, &remarks, &books}) ogg_stream_packetin(&stream, packet);
    ogg_page page;
    while (ogg_stream_flush(&stream, &page)) write(page);

    constexpr int piece = 4096; // the encoder moves all that it has yet to read at every step
    // The end must be signalled exactly once. 5000 samples go as 4096 and 904, and then the short
    // piece signals it; 8192 go as two full pieces, and a third pass with a count of 0 does.
    for (int at = 0, count; at <= int(line.size()); at += piece) {
        count = std::min(piece, int(line.size()) - at);
        std::copy_n(line.begin() + at, count, vorbis_analysis_buffer(&encoder, piece)[0]);
        vorbis_analysis_wrote(&encoder, count); // none: the end
        if (count < piece && count > 0) vorbis_analysis_wrote(&encoder, 0);
        while (vorbis_analysis_blockout(&encoder, &block) == 1) {
            vorbis_analysis(&block, nullptr);
            vorbis_bitrate_addblock(&block);
            for (ogg_packet packet; vorbis_bitrate_flushpacket(&encoder, &packet);)
                ogg_stream_packetin(&stream, &packet);
        }
    }
    while (ogg_stream_flush(&stream, &page)) write(page);

    // The info goes last, because the encoder refers to it.
    ogg_stream_clear(&stream);
    vorbis_block_clear(&block);
    vorbis_dsp_clear(&encoder);
    vorbis_comment_clear(&comment);
    vorbis_info_clear(&info);
    // A file that didn't open or a write that failed shows only here, after everything has been
    // released.
    if (!out.flush()) throw std::runtime_error("cannot write " + file);
}
