// Looks for memory that nobody holds any more, in a build with the address sanitizer.
#pragma once

/// Ends the program with a report when there is any. Only the first call looks.
void look_for_leaks();
