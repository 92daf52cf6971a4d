// A folder with archives, another for the packs that are fetched from it, and a game that knows both.
#pragma once

#include "assets/packs.h"
#include "headless.h"

#include <filesystem>
#include <gtest/gtest.h>
#include <optional>
#include <string>
#include <sys/stat.h>
#include <vector>

struct PackedFile {
    std::string name, text;
    mode_t mode = S_IFREG | 0644;
};

struct ScratchPacks : testing::Test {
    const std::filesystem::path root =
        std::filesystem::temp_directory_path() / ("tollivane-packs-" + std::to_string(::getpid()));
    const std::filesystem::path source = root / "source", packs = root / "packs";
    std::optional<Headless> game;

    void start(Headless::How = {});
    void TearDown() override;

    void put(const std::string& pack, const std::vector<PackedFile>&) const;
    /// Puts in some files, one of them large enough to take a while.
    void put(const std::string& pack, const std::string& version = "1") const;
    static const std::string& large();
    int files_under(const std::filesystem::path& folder) const;
};
