// The hand that draws: no line of it is quite straight, no meadow of quite one tone.
#pragma once

struct Image;

struct Offset {
    double x, y;
};

/// How far from its place a point is drawn, in room units: up to `reach`, and alike for all layers of a figure, so that
/// they still meet.
Offset tremor(double x, double y);
constexpr double reach = 4;

/// From -1 to 1: how wet the brush is at a place, in long strokes that fall to the left.
double stroke(double x, double y);

/// Deepens colours where the brush passed twice, at so many pixels to a unit. White stays white.
void brush(Image&, double density);
