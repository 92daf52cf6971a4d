// Reading a skeleton. Damaged parts are logged and left out.
#include "engine/graphics/skeleton_source.h"
#include "engine/skeleton/skeleton_reader.h"

namespace {
using Attachment = SkeletonData::Attachment;
constexpr JsonLimits limits{.depth = 16, .bytes = 16 << 20};
constexpr int most_bones = 2000;

void read_bones(const SkeletonReader& reader, const Json& json) {
    SkeletonData& data = reader.data;
    std::vector<std::array<double, SkeletonData::properties>> places;
    for (const Json& bone : json.list()) {
        if (data.bones.size() == most_bones) {
            reader.complain("more than {} bones", most_bones);
            break;
        }
        // A parent that comes later is ignored, so no bone can be its own ancestor.
        const int parent = bone.has("parent") ? reader.bone(bone["parent"], bone["name"].text()) : -1;
        // Added only after its parent was looked up, so a parent has a lower number than its child
        // and one pass from the front meets parents first.
        data.bones.push_back({bone["name"].text(), parent});
        places.push_back({reader.number(bone["x"], 0), reader.number(bone["y"], 0), reader.number(bone["turn"], 0),
                          reader.number(bone["scale"][0], 1), reader.number(bone["scale"][1], 1)});
    }
    if (places.empty()) { // slots need something to hang on
        data.bones.push_back({"root"});
        places.push_back({0, 0, 0, 1, 1});
    }
    // Turns the table around: places has a row for each bone, but a pose holds x of all bones,
    // then y of all bones, and so on, as SkeletonData::value() counts.
    for (int property = 0; property < SkeletonData::properties; ++property)
        for (const auto& place : places) data.rest.push_back(float(place[property]));
}

void read_slots(const SkeletonReader& reader, const Json& json) {
    SkeletonData& data = reader.data;
    for (const Json& slot : json.list()) {
        SkeletonData::Slot made{.name = slot["name"].text()};
        // A slot whose bone is missing hangs on the first one, which exists because read_bones()
        // adds a root to an empty list.
        made.bone = std::max(reader.bone(slot["bone"], made.name), 0);
        if (slot["blend"].text() == "additive") made.blend = Blend::additive;
        data.slots.push_back(std::move(made));
        const auto color = reader.color(slot["color"]);
        // Colours go behind all bone values and in the order of the slots, where
        // SkeletonData::color() looks for them. So read_bones() has to be finished before.
        data.rest.insert(data.rest.end(), color.begin(), color.end());
    }
}

// --- attachments ------------------------------------------------------------------------------------------------

Point in_page(const AtlasRegion& region, Point p) {
    // p is 0 to 1 over the untrimmed region, so files need not know how the atlas was trimmed.
    const Box& all = region.in_page;
    return {mix(all.left, all.right, p.x), mix(all.top, all.bottom, p.y)};
}

void lay_region(const SkeletonReader& reader, const Json& json, const AtlasRegion& region, Attachment& made) {
    const auto [left, top, right, bottom] = region.kept;
    // Offsets are from the middle of the untrimmed region, so trimming does not shift the picture.
    // Of a width of 30, a kept part from 0.2 to 1 spans -9 to 15.
    const Box kept{(left - 0.5) * region.width, (top - 0.5) * region.height, (right - 0.5) * region.width,
                   (bottom - 0.5) * region.height};
    const Point from = in_page(region, {left, top}), to = in_page(region, {right, bottom});
    // lay() expects y down and flips its corners afterwards, so the file's y is negated on the way
    // in.
    made.lay(kept, {from.x, from.y, to.x, to.y},
             {reader.number(json["x"], 0), -reader.number(json["y"], 0), reader.number(json["scale"][0], 1),
              reader.number(json["scale"][1], 1), reader.number(json["turn"], 0)});
}

/// False when a point hangs on no bone, on too many, or on a missing one.
bool read_weights(const SkeletonReader& reader, const Json& json, Attachment& made) {
    for (const Json& point : json.list()) {
        if (point.list().empty() || point.list().size() > 4) return false;
        // Short lists are filled up with bone 0 at weight 0, so that the weights of point n start
        // at 4 * n. A point on two bones gets two such fillers.
        for (int i = 0; i < 4; ++i) {
            const Json& weight = point[i];
            const int bone = weight.is_null() ? 0 : find_name(reader.data.bones, weight[0].text());
            if (bone < 0) return false;
            made.weights.push_back({bone, float(reader.number(weight[1], 0)), float(reader.number(weight[2], 0)),
                                    float(reader.number(weight[3], 0))});
        }
    }
    // Without a list of weights nothing is added, and read_mesh() then requires plain points.
    return true;
}

bool read_mesh(const SkeletonReader& reader, const Json& json, const AtlasRegion& region, Attachment& made) {
    for (const Point p : reader.points(json["uv"])) made.in_picture.push_back(in_page(region, p));
    const std::size_t points = made.in_picture.size();
    made.points = reader.points(json["points"]);
    if (!read_weights(reader, json["weights"], made)) return false;
    // There must be one place for each point in the picture: either a plain point or a full set of
    // four weights.
    if (made.weights.empty() ? made.points.size() != points : made.weights.size() != 4 * points) return false;
    for (const Json& corner : json["triangles"].list()) {
        // Tested before the cast, which could turn a number out of range into a valid corner.
        // Something that is not a number becomes -1 and fails, too.
        if (!(corner.number(-1) >= 0 && corner.number() < double(points))) return false;
        made.triangles.push_back(std::uint16_t(corner.number()));
    }
    // Up to 32768 points, each corner fits into the 16 bits of a triangle index.
    return points <= 1 << 15 && !made.triangles.empty() && made.triangles.size() % 3 == 0;
}

/// The number of the attachment, or -1.
int read_attachment(const SkeletonReader& reader, const Json& json, const std::vector<AtlasRegion>& atlas,
                    const std::string& name) {
    // Joins the shared list only when complete, so a damaged attachment leaves no number behind.
    Attachment made;
    if (json.has("box")) {
        // Picture and triangles stay empty, and that is how is_box() recognises a bounding box.
        made.points = reader.points(json["box"]);
        if (made.points.size() < 3) {
            reader.complain("box '{}' has no area", name);
            return -1;
        }
    } else {
        const int region = find_name(atlas, json["region"].text());
        if (region < 0) {
            reader.complain("'{}' shows no region '{}'", name, json["region"].text());
            return -1;
        }
        made.picture = atlas[region].page;
        if (!json.has("triangles")) {
            lay_region(reader, json, atlas[region], made);
        } else if (!read_mesh(reader, json, atlas[region], made)) {
            reader.complain("mesh '{}' does not fit together", name);
            return -1;
        }
    }
    reader.data.attachments.push_back(std::move(made));
    return int(reader.data.attachments.size()) - 1;
}

// --- skins ------------------------------------------------------------------------------------------------------

/// Gives each attachment's name its number.
void number_attachments(const SkeletonReader& reader, const Json& skins) {
    // Collects the names from all skins first, because a slot's numbers can only be given out once
    // its list is complete.
    for (const auto& [skin, slots] : skins.fields())
        for (const auto& [name, attachments] : slots.fields()) {
            const int slot = reader.slot(name, skin);
            if (slot < 0) continue;
            auto& known = reader.data.slots[slot].attachments;
            for (const auto& [attachment, _] : attachments.fields())
                if (std::find(known.begin(), known.end(), attachment) == known.end()) known.push_back(attachment);
        }
    int count = 0;
    // Each slot starts where the one before it stopped: slots with 2, 0 and 3 names start at 0, 2
    // and 2.
    for (auto& slot : reader.data.slots)
        slot.first_attachment = std::exchange(count, count + int(slot.attachments.size()));
}

void read_skins(const SkeletonReader& reader, const Json& json, const std::vector<AtlasRegion>& atlas) {
    SkeletonData& data = reader.data;
    number_attachments(reader, json);
    // The last slot's numbers end the row, so this is the count of all names over all slots.
    const int count =
        data.slots.empty() ? 0 : data.slots.back().first_attachment + int(data.slots.back().attachments.size());
    data.skins[0].attachments.assign(count, -1);
    for (const auto& [name, slots] : json.fields()) {
        if (name != "default") data.skins.push_back({name, std::vector(count, -1)});
        // Taken after the push_back, which may move the skins and would leave an earlier reference
        // dangling.
        auto& attachments = name == "default" ? data.skins[0].attachments : data.skins.back().attachments;
        for (const auto& [slot_name, attached] : slots.fields())
            if (const int slot = find_name(data.slots, slot_name); slot >= 0)
                for (const auto& [name, attachment] : attached.fields())
                    attachments[data.find_attachment(slot, name)] = read_attachment(reader, attachment, atlas, name);
    }
    // A separate pass at the end, as the default skin may come after others in the file. What a
    // skin lacks, or what could not be read, is then shown as in the default skin.
    for (auto& skin : data.skins)
        for (int i = 0; i < count; ++i)
            if (skin.attachments[i] < 0) skin.attachments[i] = data.skins[0].attachments[i];
}
}

void Attachment::lay(const Box& box, const Box& part, const Placement& on_bone) {
    points.clear();
    // Clockwise from the top left as seen with y down. The corners of in_picture follow the same
    // order, and the two triangles share the diagonal from corner 0 to corner 2.
    for (const Point p :
         {Point{box.left, box.top}, {box.right, box.top}, {box.right, box.bottom}, {box.left, box.bottom}}) {
        const Point corner = on_bone.to_room(p);
        // Back to the bone's space, where y points up.
        points.push_back({corner.x, -corner.y});
    }
    in_picture = {{part.left, part.top}, {part.right, part.top}, {part.right, part.bottom}, {part.left, part.bottom}};
    triangles = {0, 1, 2, 0, 2, 3};
}

SkeletonFile load_skeleton_file(std::string_view file) {
    const Json json = load_json(file, limits);
    if (json.is_null()) return {};

    const auto data = std::make_shared<SkeletonData>();
    data->file = file;
    const SkeletonReader reader(*data);
    read_bones(reader, json["bones"]);
    read_slots(reader, json["slots"]);
    // The atlas has the skeleton's name with another ending: a/b.json goes with a/b.atlas.
    read_skins(reader, json["skins"], load_atlas(std::string(file.substr(0, file.rfind('.'))) + ".atlas"));
    // Comes after the skins, which give attachment names their numbers. One entry for each slot,
    // even when it shows nothing, because the list is indexed by slot.
    for (std::size_t i = 0; i < data->slots.size(); ++i)
        data->shown_at_rest.push_back(reader.attachment(int(i), json["slots"][i]["attachment"]));
    for (const Json& aim : json["aims"].list()) {
        const int bone = reader.bone(aim["bone"], "aims"), target = reader.bone(aim["target"], "aims");
        // An aim needs both bones; with one of them missing it is dropped.
        if (bone >= 0 && target >= 0) data->aims.push_back({bone, target});
    }
    for (const Json& mix : json["mixes"].list())
        data->mixes.push_back({mix["from"].text(), mix["to"].text(), reader.number(mix["seconds"], 0)});
    // Left until bones, slots and attachments have their numbers, which the animation tables are
    // made of.
    for (const auto& [name, animation] : json["animations"].fields()) read_animation(reader, name, animation);

    const auto size = [&](int i) { return std::abs(reader.number(json["size"][i], 0)); };
    // Without an origin the middle counts, rounded down to a whole number: a size of 101 gives 50.
    const auto origin = [&](int i) { return reader.number(json["origin"][i], std::floor(size(i) / 2)); };
    data->origin = {origin(0), origin(1)};
    // The frame count is that of the first animation, the one that a new Skeleton starts with.
    return {data, size(0), size(1), data->origin, data->animations.empty() ? 1 : data->animations[0].frames};
}
