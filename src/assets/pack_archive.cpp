// Reads zip files; the only file that includes their library.
#include "assets/pack_archive.h"

#include "engine/system/files.h"

#include <algorithm>
#include <array>
#include <cerrno>
#include <filesystem>
#include <fstream>
#include <set>
#include <stdexcept>
#include <sys/stat.h>
#include <zip.h>

namespace {
constexpr int most_files = 5000;
constexpr zip_uint64_t most_bytes = 1 << 30; // unpacked
constexpr std::string_view endings[] = {".png", ".json", ".atlas", ".ogg", ".txt"};

[[noreturn]] void refuse(const std::string& what) { throw std::runtime_error(what); }

bool is_plain_file(zip_t* zip, zip_uint64_t number) {
    zip_uint8_t system = 0;
    zip_uint32_t attributes = 0;
    if (zip_file_get_external_attributes(zip, number, 0, &system, &attributes) != 0) return false;
    const mode_t kind = (attributes >> 16) & S_IFMT;
    return system != ZIP_OPSYS_UNIX || kind == 0 || kind == S_IFREG;
}
bool is_allowed(std::string_view name, const std::vector<std::string>& others) {
    const auto ends = [&](std::string_view ending) { return name.ends_with(ending); };
    const auto belongs = [&](const std::string& other) { return name.starts_with(other + "/"); };
    return files::is_safe_name(name) && std::ranges::any_of(endings, ends) && std::ranges::none_of(others, belongs);
}
}

struct PackArchive::Zip {
    zip_t* file;
    std::vector<zip_uint64_t> sizes;
    ~Zip() { zip_discard(file); }
};

PackArchive::PackArchive(const std::string& path, const std::vector<std::string>& others) {
    zip_t* file = zip_open(path.c_str(), ZIP_RDONLY, nullptr);
    if (!file) refuse("no archive");
    zip_ = std::make_unique<Zip>(file);

    const zip_int64_t count = zip_get_num_entries(file, 0);
    if (count > most_files) refuse("too many files");
    std::set<std::string> seen;
    for (zip_int64_t number = 0; number < count; ++number) {
        zip_stat_t entry;
        constexpr zip_uint64_t needed = ZIP_STAT_NAME | ZIP_STAT_SIZE;
        if (zip_stat_index(file, number, 0, &entry) != 0 || (entry.valid & needed) != needed) refuse("a broken entry");
        const std::string name = entry.name;
        if (!is_allowed(name, others) || !is_plain_file(file, number)) refuse("a forbidden file: " + name);
        if (!seen.insert(name).second) refuse("a file that comes twice: " + name);
        bytes_ = entry.size > most_bytes ? most_bytes + 1 : bytes_ + entry.size;
        if (bytes_ > most_bytes) refuse("too much to unpack");
        names_.push_back(name);
        zip_->sizes.push_back(entry.size);
    }
    if (names_.empty() || names_.back() != pack_marker) refuse("no marker at its end");
}
PackArchive::~PackArchive() = default;

void PackArchive::unpack(std::size_t number, const std::string& folder) {
    const std::string& name = names_[number];
    const std::filesystem::path target = folder + "/" + name;
    std::filesystem::create_directories(target.parent_path());
    std::ofstream out(target, std::ios::binary);
    const auto expect_written = [&] {
        if (!out) throw std::system_error(errno, std::generic_category(), target);
    };
    expect_written();

    const std::unique_ptr<zip_file_t, decltype(&zip_fclose)> in(zip_fopen_index(zip_->file, number, 0), zip_fclose);
    if (!in) refuse("cannot be read: " + name);
    zip_uint64_t left = zip_->sizes[number];
    std::array<char, 1 << 16> part;
    for (;;) {
        const zip_int64_t read = zip_fread(in.get(), part.data(), part.size()); // fails when the checksum is wrong
        if (read < 0 || zip_uint64_t(read) > left) refuse("damaged: " + name);
        if (read == 0) break;
        left -= read;
        out.write(part.data(), read).flush();
        expect_written();
    }
    if (left > 0) refuse("cut short: " + name);
}
