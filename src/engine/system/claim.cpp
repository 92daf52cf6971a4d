// The system drops the lock when the program ends, even if it is killed, so none can be left behind.
#include "engine/system/claim.h"

#include <cerrno>
#include <fcntl.h>
#include <filesystem>
#include <thread>
#include <unistd.h>
#include <utility>

namespace fs = std::filesystem;

namespace claim {
namespace {
std::string question;  // a file that others make, and that the owner takes away as its answer
std::string unclaimed; // a folder that cannot be made yet, on a full disk for example

bool lock(int file) {
    struct flock whole {};
    whole.l_type = F_WRLCK;
    whole.l_whence = SEEK_SET;
    if (::fcntl(file, F_SETLK, &whole) == 0) return true;
    return errno != EACCES && errno != EAGAIN; // some file systems know no locks
}

/// Whatever bears the question's name already is never opened: it may be a link to somebody's file.
bool ask() {
    const int file = ::open(question.c_str(), O_WRONLY | O_CREAT | O_EXCL | O_CLOEXEC, 0644);
    if (file < 0) return errno == EEXIST;
    ::close(file);
    return true;
}
}

Owner take(const std::string& folder) {
    using namespace std::chrono_literals;
    std::error_code none;
    if (fs::create_directories(folder, none)) fs::permissions(folder, fs::perms::owner_all, none);
    // It stays open, since closing it would give the folder away.
    const int file = ::open((folder + "/in_use").c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (file < 0) { // nothing can be saved there, so nothing can be lost
        unclaimed = folder;
        return Owner::us;
    }
    question = folder + "/asked_for";
    bool asked = false;
    for (int n = 0; n < 40; ++n) {
        if (lock(file)) {
            fs::remove(question, none);
            return Owner::us;
        }
        if (!asked)
            asked = ask();
        else if (!fs::exists(fs::symlink_status(question, none)))
            break;
        std::this_thread::sleep_for(100ms);
    }
    ::close(file);
    return fs::remove(question, none) || !asked ? Owner::a_silent_one : Owner::one_that_came;
}

bool somebody_asked() {
    if (!unclaimed.empty()) take(std::exchange(unclaimed, {})); // saves go there as soon as there is room
    return !question.empty() && ::unlink(question.c_str()) == 0;
}
}
