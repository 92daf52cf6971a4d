// The light: one sun, to the upper left, makes everything round.
#pragma once

#include "image.h"

#include <cairo.h>

#include <map>
#include <memory>
#include <string>
#include <vector>

/// A piece of a figure, or a whole thing, as it lies on the canvas.
struct Layer {
    Image image;
    Area at;                   // where the image lies
    bool flat = false;         // an eye, a sign: the light leaves it alone
    bool closed = false;       // it has a contour all around, so it is a form of its own
    int on = -1;               // the layer whose light it shares, as a lid does with the head
    std::vector<int> together; // what is seen with it, itself included, from far to near
    /// Where it goes from here, at the same moments as all others; zeros while it is hidden.
    std::vector<cairo_matrix_t> poses;
};

/// Shades all layers: their light side is warm, their lower right in the shade, and what stays on them throws a shadow.
/// Layers of one colour that meet without a contour are one form. Width and height are the canvas's, with so many
/// pixels to a unit.
void shine_on(std::vector<Layer>& layers, int width, int height, double density);
