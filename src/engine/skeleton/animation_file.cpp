// Reading an animation: its keys become a table with a row for each frame, so that playing it costs next to nothing.
#include "engine/math/ease.h"
#include "engine/skeleton/skeleton_reader.h"

#include <functional>

namespace {
using Animation = SkeletonData::Animation;
// Collects the keys of an animation into lines, each for values that change together, and then
// samples every line at each whole frame into one flat table. Bones, slots, drawing order and
// events all go through each_key(), which refuses keys out of order and remembers the last frame.
// So the length and the table can be settled only after everything else is read. The finished
// animation is appended to the skeleton's data.
constexpr int longest = 10 * 60 * 60;         // frames
constexpr std::size_t most_numbers = 4 << 20; // in the table of one animation

struct Key {
    double frame;
    std::array<float, 4> numbers;
    Ease ease;
};
/// Up to four values of the pose that change together.
struct Line {
    // Indexes into the values at rest; their number says how many of a key's four numbers count.
    std::vector<int> moving;
    std::vector<Key> keys;

    std::array<float, 4> at(int frame) const {
        // The first key after this frame; of several keys on the same frame the last one therefore
        // wins.
        const auto next = std::find_if(keys.begin(), keys.end(), [&](const Key& key) { return key.frame > frame; });
        // Before its first key a line already holds that key's value. This needs at least one key,
        // which is why lines without keys are never stored.
        if (next == keys.begin()) return next->numbers;
        const Key& from = next[-1];
        if (next == keys.end()) return from.numbers;
        // With keys at 10 and 20, frame 15 has the share 0.5. The divisor is above 0, since `next`
        // lies after the frame and `from` does not. The ease belongs to the key that a stretch
        // starts from.
        const double share = from.ease.at((frame - from.frame) / (next->frame - from.frame));
        std::array<float, 4> mixed;
        for (int i = 0; i < 4; ++i) mixed[i] = float(mix(from.numbers[i], next->numbers[i], share));
        return mixed;
    }
};
/// What a slot shows, from each key on.
struct AttachmentLine {
    int slot;
    std::vector<std::pair<double, int>> keys;

    // Attachments switch and do not blend. Before the first key the slot shows what it shows at
    // rest.
    int at(int frame, int at_rest) const {
        for (auto key = keys.rbegin(); key != keys.rend(); ++key)
            if (key->first <= frame) return key->second;
        return at_rest;
    }
};

struct Reader {
    const SkeletonReader& skeleton;
    const std::string& animation;
    std::vector<Line> lines;
    std::vector<AttachmentLine> attachment_lines;
    // The latest frame of any accepted key, over all lines, orders and events; it limits the rows
    // and is the default length.
    double last_key = 0;

    template <class Visit> void each_key(const Json& keys, Visit visit) {
        double last = 0;
        for (const Json& key : keys.list()) {
            // A key without a number becomes -1 and is refused below, because `last` starts at 0.
            const double frame = key[0].number(-1);
            if (frame < last || frame > longest) {
                skeleton.complain("'{}' has a key at frame {} after one at {}", animation, frame, last);
                continue;
            }
            // `last` moves on only for accepted keys, so one bad key does not spoil those after
            // it.
            visit(last = frame, key);
            last_key = std::max(last_key, frame);
        }
    }
    Ease ease(const Json& json) const {
        const auto ease = Ease::read(json);
        if (!ease) skeleton.complain("'{}' has no ease {}", animation, json.dump());
        return ease.value_or(Ease());
    }

    /// `combine` joins what a key says with the value at rest.
    template <class Combine> void read_line(const Json& json, std::vector<int> moving, Combine combine) {
        Line line{std::move(moving), {}};
        const int count = int(line.moving.size());
        each_key(json, [&](double frame, const Json& key) {
            // The ease follows the numbers: a key of two values reads [frame, x, y, ease], with
            // the ease at place 3.
            Key made{frame, {}, ease(key[1 + count])};
            // A turn of 10 on a bone resting at 30 is stored as 40, a scale of 0.5 on one resting
            // at 2 as 1.
            for (int i = 0; i < count; ++i)
                made.numbers[i] = combine(skeleton.data.rest[line.moving[i]], float(skeleton.number(key[1 + i], 0)));
            line.keys.push_back(made);
        });
        if (!line.keys.empty()) lines.push_back(std::move(line));
    }
    void read_colors(const Json& json, int first) {
        Line line{{first, first + 1, first + 2, first + 3}, {}};
        each_key(json, [&](double frame, const Json& key) {
            // Unlike bone values, a color replaces the one at rest.
            line.keys.push_back({frame, skeleton.color(key[1]), ease(key[2])});
        });
        if (!line.keys.empty()) lines.push_back(std::move(line));
    }
    void read_attachments(const Json& json, int slot) {
        AttachmentLine line{slot, {}};
        each_key(json, [&](double frame, const Json& key) {
            line.keys.emplace_back(frame, skeleton.attachment(slot, key[1]));
        });
        if (!line.keys.empty()) attachment_lines.push_back(std::move(line));
    }

    /// Slots that a key leaves out stay behind the others.
    std::vector<int> order(const Json& names) const {
        // With slots 0 to 3 and the names of 2 and 0, the result is 1, 3, 2, 0. Unknown and
        // repeated names are dropped, so each slot appears exactly once.
        std::vector<int> order, left_out;
        for (const Json& name : names.list())
            if (const int slot = skeleton.slot(name.text(), animation);
                slot >= 0 && std::find(order.begin(), order.end(), slot) == order.end())
                order.push_back(slot);
        for (int slot = 0; slot < int(skeleton.data.slots.size()); ++slot)
            if (std::find(order.begin(), order.end(), slot) == order.end()) left_out.push_back(slot);
        order.insert(order.begin(), left_out.begin(), left_out.end());
        return order;
    }

    void lay_table(Animation& made) const {
        // The columns follow the order of the lines, and the loop below must append its values in
        // that same order.
        for (const Line& line : lines) made.moving.insert(made.moving.end(), line.moving.begin(), line.moving.end());
        for (const AttachmentLine& line : attachment_lines) made.changing.push_back(line.slot);
        // A last key at 12.5 gives the rows 0 to 13, so 14 in all, unless the animation is
        // shorter. Nothing changes after the last key, so no more rows are needed.
        made.rows = int(std::min(std::ceil(last_key), double(made.frames))) + 1;
        if (made.rows * (made.moving.size() + made.changing.size()) > most_numbers) {
            skeleton.complain("'{}' is too long for all that it moves", animation);
            // One row remains, so the animation still has the values of frame 0.
            made.rows = 1;
        }
        for (int frame = 0; frame < made.rows; ++frame) {
            for (const Line& line : lines) {
                const auto numbers = line.at(frame);
                // Each row adds one number for each entry of `moving`, so column c of a frame is
                // found at frame * moving.size() + c. Unused places of the four are left out.
                made.numbers.insert(made.numbers.end(), numbers.begin(), numbers.begin() + line.moving.size());
            }
            for (const AttachmentLine& line : attachment_lines)
                made.attachments.push_back(line.at(frame, skeleton.data.shown_at_rest[line.slot]));
        }
    }
};
}

void read_animation(const SkeletonReader& skeleton, const std::string& name, const Json& json) {
    const SkeletonData& data = skeleton.data;
    Reader reader{skeleton, name, {}, {}};
    for (const auto& [bone_name, lines] : json["bones"].fields()) {
        const int bone = skeleton.bone(bone_name, name);
        // An unknown bone is skipped with its lines, and the rest of the animation is still read.
        if (bone < 0) continue;
        const auto value = [&](SkeletonData::Property property) { return data.value(bone, property); };
        reader.read_line(lines["turn"], {value(SkeletonData::turn)}, std::plus<float>());
        reader.read_line(lines["move"], {value(SkeletonData::x), value(SkeletonData::y)}, std::plus<float>());
        reader.read_line(lines["scale"], {value(SkeletonData::xscale), value(SkeletonData::yscale)},
                         std::multiplies<float>());
    }
    for (const auto& [slot_name, lines] : json["slots"].fields()) {
        const int slot = skeleton.slot(slot_name, name);
        if (slot < 0) continue;
        reader.read_colors(lines["color"], data.color(slot));
        reader.read_attachments(lines["attachment"], slot);
    }
    Animation made{.name = name};
    reader.each_key(json["order"], [&](double frame, const Json& key) {
        made.orders.push_back({frame, reader.order(key[1])});
    });
    reader.each_key(json["events"], [&](double frame, const Json& key) {
        made.events.push_back({frame, key[1].text()});
    });
    // Must come after every each_key() call, since last_key is the default, and before
    // lay_table(), which limits the rows by it.
    made.frames = int(std::clamp(json["frames"].number(reader.last_key), 1.0, double(longest)));
    reader.lay_table(made);
    skeleton.data.animations.push_back(std::move(made));
}
