// Finds sounds by name, plays them if the switches allow it, and remembers them until they are stopped.
#pragma once

#include "core/sounds.h"

#include <map>
#include <string>
#include <vector>

class GameSounds : public SoundManager {
  public:
    sound::Handle play_file(std::string_view name, const PlayFlags& = {}) override;
    void _stop(std::string_view name, bool force = false) override;
    void _stop_voice(bool force = false) override { stop_all_of(streams_voices_, force); }
    void _stop_sound(bool force = false) override { stop_all_of(streams_sounds_, force); }
    bool _is_playing(std::string_view name) const override;
    bool _have_not_inspiration_voice() const override { return speaks(false); }
    bool _have_inspiration_voice() const override { return speaks(true); }
    void _set_gain(std::string_view name, double gain, double milliseconds) override;
    double length(std::string_view name, bool voice = false) override;

    /// Sounds that start after this go on when the older effects and music end.
    void mark_older_sounds();
    void stop_older_sounds();

  private:
    struct Stream {
        std::string file; // empty when there is none
        std::vector<sound::Handle> started;
        double gain = 1;
        bool plays() const;
    };
    using Streams = std::map<std::string, Stream, std::less<>>;

    Stream& stream(std::string_view name, bool voice);
    void stop(Streams&, std::string_view name, bool force);
    void stop_all_of(Streams&, bool force);
    bool speaks(bool praise) const;

    Streams streams_voices_, streams_sounds_;
    std::vector<std::string> older_;
};
