/*
 * Gives each test a temporary folder with archives, fetched packs and links to the shipped
 * content, and a game that is pointed at all three. start() empties the folder, so archives have
 * to be put in after it; the game then fetches them from the source. TearDown() ends the game
 * before it deletes the files. Counting the files shows tests what a fetch has left behind.
 */
#include "scratch_packs.h"

#include "engine/math/random.h"

#include <zip.h>

namespace fs = std::filesystem;

namespace {
/// The content as a player gets it, without the packs that other tests expect to be unpacked in theirs, and without the
/// list of their versions.
void link_what_ships(const fs::path& content) {
    fs::create_directories(content / "langs");
    for (const auto& entry : fs::directory_iterator(fs::absolute("content"))) {
        const fs::path name = entry.path().filename();
        if (name != "langs" && name != "games" && name != "to_down_load" && name != "packs.txt")
            fs::create_symlink(entry.path(), content / name);
    }
    fs::create_symlink(fs::absolute("content/langs/en"), content / "langs/en");
}
}

void ScratchPacks::start(Headless::How how) {
    fs::remove_all(root);
    fs::create_directories(source);
    link_what_ships(root / "content");
    how.content = root / "content";
    set_pack_source(source);
    how.packs = packs;
    game.emplace(how);
}
void ScratchPacks::TearDown() {
    game.reset();
    fs::remove_all(root);
}

void ScratchPacks::put(const std::string& pack, const std::vector<PackedFile>& files) const {
    const fs::path archive = source / (pack + ".zip");
    fs::create_directories(archive.parent_path());
    zip_t* zip = zip_open(archive.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    for (const PackedFile& file : files) {
        // The 0 leaves the bytes with the caller. libzip reads them only in zip_close(), so
        // `files` has to live until then.
        zip_source_t* text = zip_source_buffer(zip, file.text.data(), file.text.size(), 0);
        const auto number = zip_file_add(zip, file.name.c_str(), text, ZIP_FL_ENC_UTF_8);
        // The upper 16 bits hold the Unix mode: 0100644 for a plain file, or a link or device
        // where a test asks for one.
        zip_file_set_external_attributes(zip, number, 0, ZIP_OPSYS_UNIX, file.mode << 16);
    }
    ASSERT_EQ(zip_close(zip), 0);
}
void ScratchPacks::put(const std::string& pack, const std::string& version) const {
    put(pack, {{"mini1/a.png", large()}, {"sounds/b.ogg", "tune"}, {"pack.txt", version + "\n"}});
}
const std::string& ScratchPacks::large() {
    static const std::string noise = [] {
        std::string bytes(3'000'000, '\0');
        // Noise hardly shrinks when packed, so the archive stays near 3 MB and its fetch takes
        // many steps.
        for (char& byte : bytes) byte = char(random_int(0, 255));
        return bytes;
    }();
    return noise;
}

int ScratchPacks::files_under(const fs::path& folder) const {
    int count = 0;
    if (fs::exists(folder))
        for (const auto& entry : fs::recursive_directory_iterator(folder)) count += !entry.is_directory();
    return count;
}
