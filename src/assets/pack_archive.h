// Unpacks archives from outside, and trusts nothing in them.
#pragma once

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

/// The last file of a pack: if it exists, the pack is complete. It holds the pack's version; once unpacked, also the
/// size and name of each file, so that later damage is noticed.
inline constexpr std::string_view pack_marker = "pack.txt";

/// Every function throws std::runtime_error at the first thing that is wrong.
class PackArchive {
  public:
    /// Checks all names and sizes. `others`: folders in it that belong to other packs.
    PackArchive(const std::string& path, const std::vector<std::string>& others);
    ~PackArchive();

    const std::vector<std::string>& names() const { return names_; }
    /// Of all files, unpacked.
    std::uint64_t bytes() const { return bytes_; }
    /// Writes one file into the folder, and makes sure that it is what was announced.
    void unpack(std::size_t number, const std::string& folder);

  private:
    struct Zip;
    std::unique_ptr<Zip> zip_;
    std::vector<std::string> names_;
    std::uint64_t bytes_ = 0;
};
