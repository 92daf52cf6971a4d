// The system drops the lock when the program ends, even if it is killed, so none can be left behind.
#include "engine/system/claim.h"

#include <atomic>
#include <cerrno>
#include <fcntl.h>
#include <filesystem>
#include <thread>
#include <unistd.h>

namespace fs = std::filesystem;

namespace claim {
namespace {
std::string home;            // the folder
std::string question;        // a file that others make, and that the owner takes away as its answer
std::atomic<int> reason = 0; // why the folder is not ours, as the system counts its errors; the saves' thread asks

/// The file that the owner locks. It stays open, since closing it would give the folder away.
int open_lock() {
    std::error_code failed, none;
    if (fs::create_directories(home, failed)) fs::permissions(home, fs::perms::owner_all, none);
    const std::string name = home + "/in_use";
    const int file = failed ? -1 : ::open(name.c_str(), O_RDWR | O_CREAT | O_CLOEXEC, 0644);
    if (file >= 0) return file;
    reason = failed ? failed.value() : errno;
    if (fs::exists(name, none))
        reason = 0; // somebody else's, as after a start with sudo: it keeps no child from saving
    return file;
}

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
    home = folder;
    const int file = open_lock();
    if (file < 0) return Owner::us; // nobody can save there yet, or only the lock is closed to us
    std::error_code none;
    question = folder + "/asked_for";
    bool asked = false;
    for (int n = 0; n < 40; ++n) {
        if (lock(file)) {
            fs::remove(question, none);
            reason = 0;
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

void take_late() {
    if (reason == 0 || reason == EBUSY) return;
    const int file = open_lock();
    if (file < 0) return;
    if (lock(file)) {
        question = home + "/asked_for";
        reason = 0;
    } else {
        ::close(file);
        reason = EBUSY; // for good: what is saved there by now belongs to another game
    }
}

bool is_lost() { return reason == EBUSY; }
std::error_code refusal() { return {reason, std::generic_category()}; }

bool somebody_asked() { return !question.empty() && ::unlink(question.c_str()) == 0; }
}
