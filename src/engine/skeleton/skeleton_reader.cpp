// Numbers, colours and names as skeleton files have them.
#include "engine/skeleton/skeleton_reader.h"

// Converts JSON values into numbers, points, colours and indices for the code that reads
// skeletons. Unusable input is logged through complain() and replaced by a fallback, so reading
// goes on; for names that fallback is -1, which callers must check before they index with it.
double SkeletonReader::number(const Json& json, double otherwise) const {
    constexpr double most = 100'000; // units, degrees: nothing that a child can see needs more
    const double n = json.number(otherwise);
    // NaN fails this comparison as well, so it ends in the fallback too.
    if (std::abs(n) <= most) return n;
    complain("the number {} is out of reason", n);
    return otherwise;
}

std::vector<Point> SkeletonReader::points(const Json& json) const {
    std::vector<Point> points;
    // Numbers are taken in pairs and an odd one at the end is dropped: five numbers make two
    // points.
    for (std::size_t i = 0; i + 1 < json.list().size(); i += 2)
        points.push_back({number(json[i], 0), number(json[i + 1], 0)});
    return points;
}

std::array<float, 4> SkeletonReader::color(const Json& json) const {
    std::array<float, 4> color{1, 1, 1, 1};
    if (json.is_null()) return color;
    const std::string& digits = json.text();
    // Checked before std::stoi, which throws on text that is not a number. The two sizes allow
    // whole pairs only.
    if (digits.find_first_not_of("0123456789abcdefABCDEF") != std::string::npos ||
        (digits.size() != 6 && digits.size() != 8)) {
        complain("'{}' is no colour", digits);
        return color;
    }
    // "ff8000" gives 1, 128 / 255 and 0, while alpha keeps its 1.
    for (std::size_t i = 0; i < digits.size() / 2; ++i)
        color[i] = float(std::stoi(digits.substr(2 * i, 2), nullptr, 16)) / 255;
    return color;
}

int SkeletonReader::bone(const Json& name, std::string_view who) const {
    const int bone = find_name(data.bones, name.text());
    if (bone < 0) complain("'{}' asks for a bone '{}' that is not there", who, name.text());
    return bone;
}

int SkeletonReader::slot(std::string_view name, std::string_view who) const {
    const int slot = find_name(data.slots, name);
    if (slot < 0) complain("'{}' asks for a slot '{}' that is not there", who, name);
    return slot;
}

int SkeletonReader::attachment(int slot, const Json& name) const {
    if (name.is_null()) return -1;
    const int number = data.find_attachment(slot, name.text());
    if (number < 0) complain("slot '{}' has no attachment '{}'", data.slots[slot].name, name.text());
    return number;
}
