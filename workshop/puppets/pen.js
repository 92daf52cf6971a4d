// The one outline that everybody has: thin, in a warm darker tone of the colour inside.
import { line, mix, shape } from '../lib/shapes.js';

export const pen = color => mix(color, '#4a1f08', 0.24);

/// The edge of a filled shape: oval(0, 0, 20, 20, color, rim(color)).
export const rim = color => ({ stroke: pen(color), 'stroke-width': 2, 'stroke-linejoin': 'round' });

/// Lines below a colour, so that only their outer half can be seen. Colouring pages leave them out and draw their own.
export const below = (path, color, width, more) => line(path, pen(color), width, { class: 'edge', ...more });

/// Something long and round along a path, such as a tail or an arm. The first `grown` units have no line, since it
/// grows out of something there.
export const strand = (path, color, width, grown = 0) =>
  below(path, color, width + 3.6, grown && { 'stroke-dasharray': `999 ${grown}`, 'stroke-dashoffset': 999 }) +
  line(path, color, width);

/// The line of a limb's piece. What lies on the trunk has none up there: `covered` tells for an x how far down that is.
export function limb_line(x, [top, a], [bottom, b], color, covered) {
  const sides = [-1, 1].map(side => {
    if (!covered)
      return `M${x} ${top - a} A${a} ${a} 0 0 ${side > 0 ? 1 : 0} ${x + side * a} ${top} L${x + side * b} ${bottom}`;
    const free = Math.max(top, covered(x + side * a));
    const begin = a + ((b - a) * (free - top)) / (bottom - top);
    return `M${x + side * begin} ${free} L${x + side * b} ${bottom}`;
  });
  return below(sides.join(' '), color, 3.6, { 'stroke-linecap': 'butt' });
}

/// Its colour: from a joint at `top`, `a` to each side, to one at `bottom`, `b` to each side and `round` below.
export const limb_color = (x, [top, a], [bottom, b, round = b], color) =>
  shape(
    `M${x - a} ${top} A${a} ${a} 0 0 1 ${x + a} ${top} L${x + b} ${bottom} A${b} ${round} 0 0 1 ${x - b} ${bottom}Z`,
    color,
  );

/// Both. The line lies below the colour: where two pieces meet the upper one hides it, and both have one contour.
export const limb = (x, from, to, color, covered) =>
  limb_line(x, from, to, color, covered) + limb_color(x, from, to, color);
