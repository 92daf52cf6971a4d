// Curves, read once from curves.json.
#include "engine/math/curve.h"

#include "engine/math/ease.h"
#include "engine/system/files.h"
#include "engine/system/log.h"

#include <fmt/format.h>
#include <map>

// Loads curves as named channels of keys and works out a channel's value at a position.
// find_curve() reads the file on the first request for a content folder and keeps the result, so
// later calls only search. Callers turn a channel's name into its index once with channel() and
// pass that to read(), which blends the two keys around the position.
class Curve {
  public:
    struct Key {
        double at, value;
        Ease ease;
    };
    struct Channel {
        std::string name;
        std::vector<Key> keys;
    };
    std::string name;
    std::vector<Channel> channels;
};

namespace {
using Curves = std::map<std::string, Curve, std::less<>>;

void complain(std::string_view what) { log_book::fault(fmt::format("curves.json: {}", what)); }

// A key is a list of position, value and ease. Positions must lie within 0 to 1 and never go back,
// as read() searches them in order; equal ones are allowed and make a jump. A bad key is reported
// and left out, and the others stay.
Curve::Channel read_channel(const Json& json, std::string_view curve) {
    Curve::Channel channel{json["name"].text(), {}};
    for (const Json& key : json["keys"].list()) {
        const auto ease = Ease::read(key[2]);
        const double at = key[0].number(-1);
        if (!ease || !key[1].is_number() || at < (channel.keys.empty() ? 0 : channel.keys.back().at) || at > 1) {
            complain(fmt::format("curve {} has a key that cannot be read: {}", curve, key.dump()));
            continue;
        }
        channel.keys.push_back({at, key[1].number(), *ease});
    }
    return channel;
}

Curves read_curves() {
    Curves curves;
    const Json json = load_json("curves.json");
    for (const auto& [number, fields] : json.fields()) {
        Curve& curve = curves[number];
        curve.name = fields["name"].text();
        for (const Json& channel : fields["channels"].list()) curve.channels.push_back(read_channel(channel, number));
    }
    return curves;
}
}

// Numbers go before names. The pointer stays good, since a map never moves its entries and no
// curve is removed.
const Curve* find_curve(std::string_view wanted) {
    static std::map<std::string, Curves> by_root; // a test may look into another content folder
    const auto [place, fresh] = by_root.try_emplace(files::roots().content);
    Curves& curves = place->second;
    if (fresh) curves = read_curves();

    if (const auto found = curves.find(wanted); found != curves.end()) return &found->second;
    for (const auto& [number, curve] : curves)
        if (curve.name == wanted) return &curve;
    return nullptr;
}

int channels(const Curve& curve) { return int(curve.channels.size()); }

int channel(const Curve& curve, std::string_view name) {
    for (int i = 0; i < channels(curve); ++i)
        if (curve.channels[i].name == name) return i;
    return -1;
}

double read(const Curve& curve, int channel, double position) {
    if (channel < 0 || channel >= channels(curve)) return 0;
    const auto& keys = curve.channels[channel].keys;
    if (keys.empty()) return 0;
    // The first key strictly beyond the position, so the division below never meets two equal
    // positions. From 0 at 0 to 10 at 0.5, a linear ease gives 5 at 0.25. The ease is that of the
    // earlier key.
    const auto next = std::find_if(keys.begin(), keys.end(), [&](const auto& key) { return key.at > position; });
    if (next == keys.begin()) return next->value;
    const auto& from = next[-1];
    if (next == keys.end()) return from.value;
    return from.value + (next->value - from.value) * from.ease.at((position - from.at) / (next->at - from.at));
}
