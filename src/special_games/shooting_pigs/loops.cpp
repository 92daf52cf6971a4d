// The loops around the meadow, and which of them stay clear of an advert.
#include "special_games/shooting_pigs/loops.h"

#include "framework/curves.h"

namespace {
using Corners = std::vector<Point>;

const Corners a{{390, 315}, {464, 362}, {544, 394}, {627, 382}, {689, 320}, {712, 235}, {660, 169},
                {577, 186}, {505, 234}, {434, 286}, {360, 331}, {279, 361}, {194, 373}, {112, 348},
                {71, 272},  {82, 185},  {163, 187}, {242, 225}, {318, 268}};
const Corners b{{487, 390}, {335, 285}, {282, 369}, {287, 238}, {167, 386},
                {164, 216}, {81, 329},  {285, 180}, {340, 272}, {207, 352}};
const Corners c{{424, 319}, {351, 379}, {269, 431}, {180, 462}, {110, 403},
                {103, 308}, {97, 217},  {186, 190}, {276, 229}, {372, 248}};
const Corners d{{897, 305}, {760, 367}, {611, 402}, {459, 421}, {305, 415}, {163, 367},
                {222, 266}, {369, 225}, {519, 196}, {672, 188}, {824, 210}};
const Corners e{{980, 284}, {916, 375}, {795, 398}, {681, 357}, {569, 311},
                {500, 242}, {620, 214}, {745, 214}, {869, 192}, {993, 203}};
const Corners f{{519, 343}, {621, 396}, {727, 433}, {837, 420}, {892, 323}, {855, 217}, {750, 186}, {641, 217},
                {540, 268}, {440, 322}, {338, 371}, {227, 391}, {147, 323}, {205, 235}, {316, 244}, {420, 289}};
const Corners g{{985, 309}, {949, 351}, {903, 382}, {872, 426}, {828, 457}, {774, 446}, {731, 412},
                {698, 368}, {648, 347}, {592, 340}, {558, 310}, {610, 292}, {661, 275}, {684, 224},
                {724, 186}, {777, 173}, {830, 190}, {881, 211}, {935, 226}, {980, 258}};
const Corners h{{927, 348}, {845, 397}, {748, 422}, {652, 451}, {554, 432},
                {540, 344}, {556, 261}, {654, 249}, {750, 277}, {849, 297}};
const Corners i{{943, 330}, {851, 373}, {785, 446}, {689, 473}, {596, 433}, {500, 400}, {402, 372},
                {438, 303}, {526, 257}, {597, 190}, {699, 199}, {786, 252}, {888, 268}};
const Corners j{{518, 303}, {640, 345}, {764, 371}, {887, 348}, {860, 264}, {735, 286}, {614, 331},
                {496, 377}, {374, 413}, {247, 420}, {139, 359}, {152, 244}, {275, 226}, {399, 259}};
const Corners k{{899, 342}, {807, 413}, {690, 440}, {569, 437}, {459, 394},
                {497, 300}, {605, 253}, {726, 241}, {845, 261}};
const Corners l{{921, 337}, {846, 407}, {753, 450}, {654, 419}, {578, 350},
                {574, 271}, {679, 255}, {787, 255}, {894, 262}};

constexpr int samples = 20;  // from the middle of one side to the middle of the next
constexpr double below = 20; // the corners were drawn for the pigs' backs, but their position is at their feet

/// Round all corners: from the middle of each side, bent toward the corner, to the middle of the next side.
Loop round_off(const Corners& corners) {
    Loop loop;
    const int n = int(corners.size());
    for (int k = 0; k < n; ++k) {
        const Point from = mix(corners[k], corners[(k + 1) % n], 0.5), corner = corners[(k + 1) % n];
        const Point to = mix(corner, corners[(k + 2) % n], 0.5);
        for (int i = 0; i < samples; ++i) {
            const double t = double(i) / samples;
            loop.push_back(
                {simple_bezier(from.x, corner.x, to.x, t), simple_bezier(from.y, corner.y, to.y, t) + below});
        }
    }
    return loop;
}
}

std::vector<Loop> loops_below(double banner_edge) {
    const auto set = [&]() -> std::vector<const Corners*> {
        if (at_most(banner_edge, 75)) return {&a, &b, &c, &d, &e, &f};
        if (at_most(banner_edge, 90)) return {&g, &h, &a, &i, &b, &j};
        if (at_most(banner_edge, 108)) return {&h, &a, &i, &b, &j, &k};
        return {&h, &b, &j, &k, &l};
    }();
    std::vector<Loop> loops;
    for (const Corners* corners : set) loops.push_back(round_off(*corners));
    return loops;
}
