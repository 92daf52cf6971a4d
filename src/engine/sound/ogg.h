// Reads Vorbis files piece by piece.
#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <span>
#include <string>

class OggReader {
  public:
    /// Null when the file is missing, damaged or of a kind that the game does not play; `why` then says which.
    static std::unique_ptr<OggReader> open(const std::string& path, std::string* why = nullptr);
    ~OggReader();

    int channels = 0, rate = 0;
    double length = 0; // seconds

    /// Samples, the channels in turn. Returns how many there were; fewer than asked for at the end.
    std::size_t read(std::span<std::int16_t> into);
    void seek(double seconds);

  private:
    OggReader();
    struct File;
    std::unique_ptr<File> file_;
};
