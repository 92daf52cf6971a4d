// Lets one program at a time use a folder of saves: two would wipe out what the other writes.
#pragma once

#include <string>

namespace claim {
enum class Owner {
    us,            // until this program ends, however it ends
    one_that_came, // another program, which has come forward
    a_silent_one   // another program, which does not answer
};
/// Asks for the folder, and waits a little for another program that may just be ending.
Owner take(const std::string& folder);
/// Whether another program has asked for our folder since the last call. Whoever started it wants to see this one.
bool somebody_asked();
}
