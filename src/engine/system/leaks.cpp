#include "engine/system/leaks.h"

#ifdef __SANITIZE_ADDRESS__
#include <sanitizer/lsan_interface.h>

/// The font libraries keep what they once looked up until the process ends.
extern "C" const char* __lsan_default_suppressions() { return "leak:libfontconfig\nleak:libpango\nleak:libharfbuzz\n"; }

void look_for_leaks() { __lsan_do_leak_check(); }
#else
void look_for_leaks() {}
#endif
