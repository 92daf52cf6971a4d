// How much memory the program keeps for later.
#pragma once

namespace memory {
/// Pictures pass through buffers of many megabytes. Getting fresh memory from the system for each, in pages of four
/// kilobytes, takes longer than reading the picture. So from now on the program keeps its memory, and gets it in large
/// pages.
void keep();
/// Returns what is free by now. Call it when a room has been loaded: nothing needs so much before the next one.
void give_back();
}
