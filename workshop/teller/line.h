// A spoken line as samples, from the speech engine's mouth to the file.
#pragma once

#include <map>
#include <string>
#include <vector>

/// Samples a second, of what the engines say and of the files.
constexpr int rate = 22050;

using Samples = std::vector<float>;

/// Begins with the first sound, ends with the last, and is as loud as all other lines.
Samples finished(const Samples& said);

/// Vorbis; the same samples give the same bytes. A tag says something about the line: { "TITLE": "Good day!" }.
using Tags = std::map<std::string, std::string>;
void write_ogg(const Samples& line, const std::string& file, const Tags& tags = {});
