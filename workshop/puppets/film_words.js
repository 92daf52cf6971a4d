// Words for the ways to move in a film's recipe, besides walking and the motions of each animal family.
//
// A word says of a step, as far as it matters: `to`, the place where it ends; as functions of the time (0 to 1, and the
// frames since it began) `path(from, to)`, `turn(way)` in degrees and `part(before)`, how large it is; and
// `motion(frames)`, what its body does. Who `flies` throws no shadow at its feet.
import { clip, recolor, rows } from '../lib/shapes.js';
import { jump } from './motions.js';
import { also, together } from './rig.js';
import { arc, blinking, breath, ease, wave } from './timing.js';

const on_the_way = (from, to, t) => from.map((value, n) => value + (to[n] - value) * t);

/// Off the ground, in the air or standing on something, so without a shadow at its feet.
export const aloft = motion => also(motion, { show: { shadow: null } });

/// Through the air, at most this high above the straight line.
export const leap = (to, high = 80, { turn = 0, face } = {}) => ({
  to,
  flies: true,
  path: (from, goal) => t => {
    const [x, y] = on_the_way(from, goal, t);
    return [x, y - 4 * high * t * (1 - t)];
  },
  turn: () => t => turn * t,
  motion: frames => jump({ frames, height: 0, ...(face && { face }) }),
});

/// Down to the ground, with two more little hops.
export const fall = (to, { turn = 0 } = {}) => ({
  to,
  flies: true,
  path: (from, goal) => t => {
    const high = t < 0.6 ? 1 - (t / 0.6) ** 2 : t < 0.85 ? 0.12 * arc((t - 0.6) / 0.25) : 0.04 * arc((t - 0.85) / 0.15);
    return [on_the_way(from, goal, t)[0], goal[1] + (from[1] - goal[1]) * high];
  },
  turn: () => t => turn * Math.min(1, t / 0.85),
});

/// Rolls along the ground, slower and slower.
export const roll = (to, radius = 36) => {
  const far = t => 1 - (1 - t) ** 2;
  return {
    to,
    path: (from, goal) => t => on_the_way(from, goal, far(t)),
    turn: way => t => ((way / radius) * 180 * far(t)) / Math.PI,
  };
};

/// In a soft curve through all these places; `sway` rocks it to and fro.
export const drift = (places, { sway = 0 } = {}) => ({
  to: places.at(-1),
  flies: true,
  path: from => t => {
    const corners = [from, from, ...places, places.at(-1)];
    const n = Math.min(places.length - 1, Math.floor(t * places.length));
    const u = t * places.length - n;
    const soft = (a, b, c, d) => b + 0.5 * u * (c - a + u * (2 * a - 5 * b + 4 * c - d + u * (3 * (b - c) + d - a)));
    return [0, 1].map(axis => soft(...corners.slice(n, n + 4).map(corner => corner[axis])));
  },
  turn: () => t => sway * wave(t, places.length / 2) * arc(t),
});

/// Appears out of nothing within this many frames; it is invisible before.
export const pop = (within = 16) => ({
  comes: true,
  part: () => (_, frame) => (frame >= within ? 1 : ease(frame / within) + 0.3 * arc(frame / within)),
});
export const gone = (within = 10) => ({ part: before => (_, frame) => before * Math.max(0, 1 - frame / within) });
export const grow = to => ({ part: before => t => before + (to - before) * ease(t) });

/// Bounces down and up and comes to rest, as on a web or branch that was hit.
export const jolt = (down = 26, times = 2) => ({
  path: from => t => [from[0], from[1] + down * wave(t, times) * (1 - t)],
});
export const tremble = (degrees = 9, times = 3) => ({ turn: () => t => degrees * wave(t, times) * arc(t) });

/// Loses one bite after another until it is gone. Bites are [x, y], as shares of the thing's size.
export const eaten = (bites = all_around) => ({
  bites,
  part: () => t => (t < 1 ? 1 : 0),
  motion: frames => ({
    frames,
    pose: t => ({ show: { thing: look(Math.min(bites.length, Math.ceil(t * (bites.length + 1)) - 1)) } }),
  }),
});
const all_around = rows([-0.5, -0.12], [0.48, -0.2], [0, -0.5], [-0.42, 0.3]);
export const from_the_tip = rows([0, 0.5], [0, 0.26], [0, 0.02], [0, -0.22]);
const look = n => (n > 0 ? `bitten_${n}` : 'thing');
/// The looks that eaten() goes through.
export const bitten = (svg, bites, size = 70) => {
  const holes = bites.map(([x, y]) => [x * size, y * size, 0.3 * size]);
  return Object.fromEntries(bites.map((_, n) => [look(n + 1), without(svg, ...holes.slice(0, n + 1))]));
};
/// The art without the bites: [x, y, r], ...
export const without = (svg, ...holes) =>
  holes.reduce(
    (art, [x, y, r]) =>
      clip(`M-400 -400H400V400H-400Z M${x - r} ${y}a${r} ${r} 0 0 0 ${2 * r} 0a${r} ${r} 0 0 0 ${-2 * r} 0Z`, art),
    svg,
  );

/// Only the head of a four-legged animal, looking over a heap or a bush.
export const peeping = figure => ({
  ...figure,
  parts: figure.parts.filter(({ slot }) => /^(behind_head|ear|skull|muzzle|mouth|eyes|pupils|lids|top)/.test(slot)),
});

/// In other colours, given as for recolor(), so that a young animal stands out in front of its mother.
export const dyed = (figure, colors) => ({
  ...figure,
  parts: figure.parts.map(part => ({ ...part, svg: part.svg && recolor(part.svg, colors) })),
});

/// Changes how a thing looks, to one of its `looks`.
export const wear = name => ({ frames: 60, pose: () => ({ show: { thing: name } }) });

/// Keeps its eyes on something: this far ahead or behind (1, -1), and this far below or above its eyes.
export const watch = (ahead = 1, below = 0, face = {}) => ({
  frames: 150,
  pose: (t, { ahead: way = -1 }, frame) =>
    together(breath(t, 2), blinking(frame, 96), {
      look: { move: [(way || -1) * 4 * ahead, 4 * below] },
      head: { turn: (way || -1) * 5 * ahead * below, move: [(way || -1) * 3 * ahead, 4 * below] },
      tail: { turn: 8 * wave(t, 2) },
      show: face,
    }),
});
