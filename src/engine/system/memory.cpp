// Tells the allocator what to keep.
#include "engine/system/memory.h"

#include <cstdint>
#include <cstdlib>
#include <malloc.h>
#include <sys/mman.h>
#include <utility>

namespace memory {
void keep() {
    static bool done = false;
    if (std::exchange(done, true)) return;
    constexpr std::size_t most = 128 << 20, large_page = 2 << 20;
    mallopt(M_ARENA_MAX, 1); // of the memory that a thread keeps for itself, only a part can be given back
    mallopt(M_MMAP_MAX, 0);
    mallopt(M_TRIM_THRESHOLD, 2 * most);
    void* all = std::malloc(most); // only reserves addresses, until something is written there
    if (!all) return;
    const auto from = (reinterpret_cast<std::uintptr_t>(all) + large_page - 1) / large_page * large_page;
    madvise(reinterpret_cast<void*>(from), most - large_page, MADV_HUGEPAGE);
    std::free(all);
}

void give_back() { malloc_trim(0); }
}
