// Curves as data: a shape that a value follows while a position runs from 0 to 1.
#pragma once

#include <string_view>

class Curve;

/// By number ("8") or by name ("move"); null when there is none. Curves come from curves.json of the content.
const Curve* find_curve(std::string_view number_or_name);

int channels(const Curve&);
/// The number of the channel with this name, or -1.
int channel(const Curve&, std::string_view name);
/// 0 for a channel that the curve lacks; a position beyond the ends counts as the end.
double read(const Curve&, int channel, double position);
