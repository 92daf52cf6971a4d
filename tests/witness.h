// Watches a room while it is played, and then says whether it is finished.
#pragma once

#include "core/languages.h"
#include "ear.h"
#include "engine/system/files.h"
#include "engine/world/world.h"

#include <gtest/gtest.h>

#include <set>
#include <sstream>

class Witness {
  public:
    void look() {
        for (const auto& one : all<Instance>()) seen_.emplace(one.picture().file());
    }

    /// No picture and no sound may be a stand-in, and every voice must speak all languages.
    void expect_finished() const {
        const std::set<std::string> debts = stand_ins();
        for (const auto& file : seen_) EXPECT_FALSE(debts.contains(file)) << file;
        for (const auto& sound : once(ear_.sounds))
            for (const auto folder : {"", "sound/", "sound/music/"})
                EXPECT_FALSE(debts.contains(folder + sound + ".ogg")) << sound;
        for (const auto& voice : once(ear_.voices))
            for (const auto code : global::lang_list) {
                // English comes with the game, the other languages in packs of their own.
                std::string file = (code == "en" ? "sound/" : "langs/" + std::string(code) + "/") + voice + ".ogg";
                if (code == "en" && files::exists(voice + ".ogg")) file = voice + ".ogg"; // beside its pictures
                EXPECT_TRUE(files::exists(file) && !debts.contains(file)) << file;
            }
    }

  private:
    static std::set<std::string> stand_ins() {
        std::set<std::string> all;
        std::istringstream lines(files::read("stand_ins.txt").value_or(""));
        for (std::string line; std::getline(lines, line);) all.insert(line);
        return all;
    }
    static std::set<std::string> once(const std::vector<std::string>& names) { return {names.begin(), names.end()}; }

    Ear ear_;
    std::set<std::string> seen_;
};
