// Reads Vorbis files; the only file that includes their library.
#include "engine/sound/ogg.h"

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <algorithm>
#include <vorbis/vorbisfile.h>

// Opens Vorbis files through vorbisfile, refuses those the game cannot use, and hands out their
// sound as 16-bit samples. The library's handle lives in File, which clears it only if opening
// succeeded. Readers come from open(), so read() and seek() can count on an opened file.
struct OggReader::File {
    OggVorbis_File vorbis{};
    bool open = false;
    ~File() {
        if (open) ov_clear(&vorbis);
    }
};

OggReader::OggReader() : file_(std::make_unique<File>()) {}
OggReader::~OggReader() = default;

std::unique_ptr<OggReader> OggReader::open(const std::string& path, std::string* why) {
    const auto refuse = [why](const char* reason) {
        if (why) *why = reason;
        return nullptr;
    };
    std::unique_ptr<OggReader> reader(new OggReader);
    OggVorbis_File& vorbis = reader->file_->vorbis;
    if (ov_fopen(path.c_str(), &vorbis) != 0) return refuse("no Vorbis file");
    // From here on each refusal closes the file, as the reader is destroyed on return.
    reader->file_->open = true;

    const vorbis_info* info = ov_info(&vorbis, -1);
    if (!info || ov_streams(&vorbis) != 1) return refuse("not one single stream");
    if (info->channels < 1 || info->channels > 2) return refuse("neither one channel nor two");
    if (info->rate < 8000 || info->rate > 96000) return refuse("a strange sample rate");
    reader->channels = info->channels;
    reader->rate = int(info->rate);
    // The total counts samples per channel, so stereo needs no halving: 88200 at a rate of 44100
    // are 2 seconds. An error code is negative and fails the check below.
    reader->length = double(ov_pcm_total(&vorbis, -1)) / double(info->rate);
    // The game may wait for a sound to end, so a damaged length must not get through.
    if (!(reader->length > 0 && reader->length < 3600)) return refuse("no sensible length");
    return reader;
}

std::size_t OggReader::read(std::span<std::int16_t> into) {
    std::size_t done = 0;
    // ov_read may deliver less than asked for, hence the loop. The limit on holes ends it even if
    // a file yields nothing but errors.
    for (int holes = 0; done < into.size() && holes < 100;) {
        int stream = 0;
        const long bytes = ov_read(&file_->vorbis, reinterpret_cast<char*>(into.data() + done),
                                   int((into.size() - done) * 2), 0, 2, 1, &stream);
        if (bytes == 0) break;
        if (bytes < 0)
            ++holes; // a damaged piece: what follows may be fine
        else
            done += std::size_t(bytes) / 2;
    }
    return done;
}

void OggReader::seek(double seconds) { ov_time_seek(&file_->vorbis, std::clamp(seconds, 0.0, length)); }
