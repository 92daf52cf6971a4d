#include "engine/system/leaks.h"

#ifdef __SANITIZE_ADDRESS__
#include <sanitizer/lsan_interface.h>

/// The search can only guess the size of the memory that a driver keeps for each thread, and sometimes it gets lost.
extern "C" const char* __asan_default_options() { return "intercept_tls_get_addr=0"; }

/// The font libraries keep what they once looked up until the process ends. The software renderer loses small things of
/// its own; textures and shaders that the engine forgets would still hang on its context, and are not found here
/// anyway.
extern "C" const char* __lsan_default_suppressions() {
    return "leak:libfontconfig\nleak:libpango\nleak:libharfbuzz\nleak:swrast_dri\nleak:libgallium\n";
}

void look_for_leaks() { __lsan_do_leak_check(); }
#else
void look_for_leaks() {}
#endif
