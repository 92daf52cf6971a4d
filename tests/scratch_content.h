// A content folder that exists as long as a test, with the files that the test puts there.
#pragma once

#include "engine/system/files.h"
#include "engine/system/log.h"

#include <filesystem>
#include <fstream>
#include <string>
#include <vector>

class ScratchContent {
  public:
    ScratchContent() {
        folder_ = std::filesystem::temp_directory_path() / "tollivane-XXXXXX";
        if (!::mkdtemp(folder_.data())) throw std::runtime_error("no temporary folder");
        roots_ = files::roots();
        files::set_roots({folder_, "", folder_ + "/saves"});
        log_book::new_page();
        listener_ = log_book::listen([this](std::string_view line, bool fault) {
            if (fault) faults.emplace_back(line);
        });
    }
    ~ScratchContent() {
        log_book::listen(listener_);
        files::set_roots(roots_);
        std::error_code none;
        std::filesystem::remove_all(folder_, none);
    }
    ScratchContent(const ScratchContent&) = delete;

    void put(const std::string& name, std::string_view bytes) const {
        std::ofstream(folder_ + "/" + name, std::ios::binary) << bytes;
    }
    std::vector<std::string> faults; // logged since then

  private:
    std::string folder_;
    files::Roots roots_;
    log_book::Listener listener_;
};
