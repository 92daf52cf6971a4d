// Lets one program at a time use a folder of saves: two would wipe out what the other writes.
#pragma once

#include <string>
#include <system_error>

namespace claim {
enum class Owner {
    us,            // until this program ends, however it ends; or nobody yet, where the folder cannot be made
    one_that_came, // another program, which has come forward
    a_silent_one   // another program, which does not answer
};
/// Asks for the folder, and waits a little for another program that may just be ending.
Owner take(const std::string& folder);
/// A folder that could not be made, on a full disk for example, belongs to the first program that can. Waits for
/// nothing.
void take_late();
/// Why nothing may be written into the folder: it cannot be made yet, or another program was quicker. None if it is
/// ours.
std::error_code refusal();
/// Whether another program was quicker. Then this one saves nothing until it ends.
bool is_lost();
/// Whether another program has asked for our folder since the last call. Whoever started it wants to see this one.
bool somebody_asked();
}
