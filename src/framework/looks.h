// How animals look: which skin they wear, from which side they are seen.
#pragma once

#include "core/animals.h"
#include "engine/world.h"

/// "skin" or "default". Duck, dog and horse wear the look that the child chose once they were played for a while.
std::string_view timed_skin(const Animal&);
inline std::string_view timed_skin(std::string_view animal) { return timed_skin(*get_stc_by_animal_name(animal)); }
