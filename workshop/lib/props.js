// Things that children's hands use in many rooms: buckets, troughs, sacks, baskets, brushes. Each stands on (0, 0).
import {
  box,
  circle,
  clip,
  darker,
  edge,
  gradient,
  lighter,
  line,
  oval,
  place,
  random,
  rows,
  shape,
  unlit,
} from './shapes.js';

/// Full of water, unless `fill` is another colour, or '' for empty.
export function bucket(width = 110, color = '#4fa3e3', fill = '#8fdcf7') {
  const w = width / 2;
  const high = width * 0.86;
  const low = w * 0.74;
  return (
    line(
      `M${-w} ${-high} C${-w * 0.8} ${-high - w * 1.1} ${w * 0.8} ${-high - w * 1.1} ${w} ${-high}`,
      darker(color, 0.3),
      width * 0.05,
    ) +
    shape(
      `M${-w} ${-high} L${-low} -8 Q0 10 ${low} -8 L${w} ${-high}Z`,
      gradient([lighter(color, 0.18), color]),
      edge(color),
    ) +
    line(
      `M${-w * 0.94} ${-high * 0.66} Q0 ${-high * 0.5} ${w * 0.94} ${-high * 0.66}`,
      darker(color, 0.16),
      width * 0.05,
    ) +
    oval(0, -high, w, w * 0.26, lighter(color, 0.35), edge(color)) +
    oval(0, -high + 2, w * 0.86, w * 0.19, fill || darker(color, 0.35)) +
    (fill ? oval(-w * 0.3, -high, w * 0.3, w * 0.06, '#ffffff', { opacity: 0.7 }) : '') +
    line(`M${-w * 0.72} ${-high * 0.5} L${-w * 0.6} ${-high * 0.2}`, '#ffffff', width * 0.055, { opacity: 0.25 })
  );
}

/// A long trough on feet. `fill` is a drawing of its contents, around (0, 0) at the rim.
export function trough(width = 280, color = '#c98f55', fill = '', high = width * 0.3) {
  const w = width / 2;
  const rim = high * 1.02;
  return (
    [-1, 1].map(side => box(side * w * 0.66 - 11, -22, 22, 22, darker(color, 0.24), { round: 4 })).join('') +
    shape(
      `M${-w + 8} ${-rim} L${w - 8} ${-rim} L${w - 16} ${-rim - 14} L${-w + 16} ${-rim - 14}Z`,
      darker(color, 0.35),
    ) +
    place(fill, { at: [0, -rim] }) +
    shape(
      `M${-w} ${-rim} L${w} ${-rim} L${w * 0.86} -14 L${-w * 0.86} -14Z`,
      gradient([lighter(color, 0.12), color]),
      edge(color),
    ) +
    line(
      `M${-w * 0.7} ${-rim * 0.62} h${w * 0.5} M${w * 0.1} ${-rim * 0.5} h${w * 0.55} ` +
        `M${-w * 0.5} ${-rim * 0.34} h${w * 0.8}`,
      darker(color, 0.16),
      3,
    ) +
    box(-w - 5, -rim - 8, width + 10, 14, lighter(color, 0.14), { round: 6, ...edge(color) })
  );
}
/// The contents of a trough this wide: water, or a heap.
export const water_in = (width = 250) =>
  oval(0, 0, width / 2, 10, '#7fd0f4') +
  oval(-width * 0.18, -2, width * 0.16, 3, '#ffffff', { opacity: 0.8 }) +
  oval(width * 0.2, 2, width * 0.1, 2.4, '#ffffff', { opacity: 0.7 });
export function heap_in(width = 250, colors = ['#7cc04a', '#5fa638', '#9bd668'], high = 34, seed = 'heap') {
  const next = random(seed);
  return (
    oval(0, 0, width / 2, high * 0.5, colors[1]) +
    Array.from({ length: Math.round(width / 5) }, (_, n) => {
      const x = (next() * 2 - 1) * width * 0.46;
      const y = -Math.sqrt(1 - ((x / width) * 2) ** 2) * high * next() * 0.9;
      return line(
        `M${x} ${y} q${(next() - 0.5) * 14} ${-6 - next() * 8} ${(next() - 0.5) * 26} ${-8 - next() * 8}`,
        colors[n % colors.length],
        5,
      );
    }).join('')
  );
}
/// A bar of soap, with bubbles on it.
export const soap = (width = 104) =>
  place(
    box(-52, -58, 104, 58, gradient(['#ffc2dc', '#f58fbb']), { round: 26, stroke: '#d9699b', 'stroke-width': 3 }) +
      box(-34, -44, 68, 30, '#ffd9e9', { round: 15 }) +
      line('M-16 -29 q8 -12 16 0 t16 0', '#f58fbb', 5) +
      rows([-40, -56, 11], [-24, -62, 8], [40, -10, 10])
        .map(([x, y, r]) => circle(x, y, r, '#ffffff', { stroke: '#bfe3f5', 'stroke-width': 2 }))
        .join(''),
    { scale: width / 104 },
  );
/// A heap of small grains.
export function grain_in(width = 200, color = '#f0c04f', high = 26, seed = 'grain') {
  const next = random(seed);
  return (
    shape(`M${-width / 2} 4 Q${-width * 0.25} ${-high} 0 ${-high} T${width / 2} 4Z`, color) +
    Array.from({ length: Math.round(width / 4) }, (_, n) => {
      const x = (next() * 2 - 1) * width * 0.4;
      const y = -high * 0.9 * (1 - ((x / width) * 2) ** 2) * next();
      return place(oval(0, 0, 5, 3, n % 2 ? lighter(color, 0.35) : darker(color, 0.14)), {
        at: [x, y],
        turn: next() * 180,
      });
    }).join('')
  );
}

/// An open bag. `sign` is a small drawing on its front, `fill` is whatever sticks out at the top.
export function open_bag(width = 130, color = '#d9b382', sign = '', fill = '') {
  const w = width / 2;
  const high = width * 1.02;
  return (
    oval(0, -high, w * 0.78, w * 0.2, darker(color, 0.4)) +
    place(fill, { at: [0, -high + 4] }) +
    shape(
      `M${-w * 0.8} ${-high} C${-w * 0.7} ${-high * 0.7} ${-w * 1.08} ${-high * 0.4} ${-w} -12 ` +
        `Q${-w * 0.9} 2 0 2 Q${w * 0.9} 2 ${w} -12 ` +
        `C${w * 1.08} ${-high * 0.4} ${w * 0.7} ${-high * 0.7} ${w * 0.8} ${-high} ` +
        `Q0 ${-high + w * 0.42} ${-w * 0.8} ${-high}Z`,
      gradient([lighter(color, 0.14), color]),
      edge(color),
    ) +
    line(`M${-w * 0.78} ${-high + 3} Q0 ${-high + w * 0.46} ${w * 0.78} ${-high + 3}`, lighter(color, 0.35), 8) +
    line(`M${-w * 0.7} ${-high * 0.5} q8 20 2 40 M${w * 0.74} ${-high * 0.6} q-8 18 -2 34`, darker(color, 0.14), 3) +
    place(sign, { at: [0, -high * 0.42] })
  );
}

/// The woven front of a basket, its rim at the top.
export function basket_front(width = 190, color = '#d99a55', high = width * 0.52) {
  const w = width / 2;
  const body = `M${-w} ${-high} L${-w * 0.84} -6 Q0 8 ${w * 0.84} -6 L${w} ${-high} Q0 ${-high + 20} ${-w} ${-high}Z`;
  const rows = Math.round(high / 15);
  const weave = Array.from({ length: rows }, (_, row) =>
    Array.from({ length: 12 }, (_, n) =>
      line(
        `M${-w + ((n + (row % 2) * 0.5) * width) / 11.5} ${-high + 16 + row * 14} q${width / 46} -5 ${width / 24} 0`,
        row % 2 ? lighter(color, 0.25) : darker(color, 0.16),
        8,
      ),
    ).join(''),
  ).join('');
  return (
    shape(body, color, edge(color)) +
    clip(body, weave) +
    line(`M${-w} ${-high} Q0 ${-high + 20} ${w} ${-high}`, lighter(color, 0.25), 11) +
    line(`M${-w} ${-high + 5} Q0 ${-high + 25} ${w} ${-high + 5}`, darker(color, 0.2), 2.5)
  );
}

/// A plume, quill down and tip curled over, about 150 high, around (0, 0). Loose barbs tell it from a leaf.
export function plume(color = '#fffdf8', ink = darker(color, 0.26)) {
  const barbs = Array.from({ length: 15 }, (_, n) => {
    const up = n / 14;
    const [x, y] = [-2 + 12 * up * up, 44 - 100 * up];
    const long = 14 + 26 * Math.sin(Math.PI * (0.14 + 0.74 * up));
    const rise = 12 + 12 * up;
    return [-1, 1]
      .map(side => `M${x} ${y} q${side * long * 0.6} ${-rise * 0.2} ${side * long} ${-rise + (n % 3) * 4}`)
      .join(' ');
  }).join(' ');
  const tip = 'M9 -54 Q12 -68 28 -66 M8 -54 Q4 -66 12 -73 M8 -54 Q-6 -62 -8 -70';
  const quill = 'M-4 78 Q-8 10 10 -58';
  return (
    line(`${barbs} ${tip}`, ink, 13) +
    line(quill, ink, 8) +
    line(`${barbs} ${tip}`, color, 8.5) +
    line(barbs, darker(color, 0.08), 1.6) +
    line(quill, darker(color, 0.2), 4)
  );
}
/// The same lying down, with its quill on the left.
export const feather = (color = '#fffdf8', long = 76) =>
  place(plume(color), { turn: 66, scale: [long / 225, long / 165] });

/// An egg standing upright; `high` is its height.
export const egg = (color = '#fffaf0', high = 64) =>
  place(
    shape(
      'M0 -34 C18 -34 27 -8 27 8 C27 24 14 32 0 32 C-14 32 -27 24 -27 8 C-27 -8 -18 -34 0 -34Z',
      color,
      edge(color, 2),
    ) + oval(-9, -12, 5, 9, '#ffffff', { opacity: 0.4 }),
    { at: [0, -high / 2], scale: high / 66 },
  );

/// A puff of steam or dust.
export const puff = (size = 60, color = '#ffffff') =>
  rows([-0.3, 0.05, 0.28], [0.28, 0.08, 0.26], [0, -0.14, 0.34], [0, 0.14, 0.3])
    .map(([x, y, r]) => circle(x * size, y * size, r * size, color))
    .join('');

/// A fish for a cat, facing left, around (0, 0). `width` is its length.
export function fish(width = 110, color = '#ff9d4d') {
  const rim = darker(color, 0.3);
  const art =
    shape('M76 35 L106 12 Q100 35 106 58Z', darker(color, 0.12), { stroke: rim, 'stroke-width': 2.5 }) +
    shape('M36 14 Q54 -2 68 16Z', darker(color, 0.12)) +
    shape('M4 36 Q28 4 62 14 Q80 22 86 35 Q80 50 62 57 Q28 66 4 36Z', gradient([lighter(color, 0.35), color]), {
      stroke: rim,
      'stroke-width': 2.5,
    }) +
    line('M34 18 Q42 35 34 53', rim, 2.5) +
    rows([50, 28], [62, 36], [50, 44])
      .map(([x, y]) => line(`M${x} ${y - 5} q7 5 0 10`, rim, 2))
      .join('') +
    circle(21, 30, 5.5, '#ffffff') +
    circle(20, 30, 3, '#2b2f3a');
  return place(place(art, { at: [-55, -35] }), { scale: width / 110 });
}

const puffs = (circles, width) =>
  unlit(
    place(
      [
        [3, '#a9c9de'],
        [0, '#ffffff'],
      ].map(([rim, color]) => circles.map(([x, y, r]) => circle(x, y, r + rim, color)).join('')),
      { scale: width / 128 },
    ),
  );
const thought_puffs = rows([-34, 2, 30], [34, 2, 30], [-16, -24, 30], [18, -24, 30], [0, 18, 34]);
/// A thought bubble around (0, 0). Small bubbles lead down to the thinker on the right, or if mirrored, on the left.
export const thought = (width = 128) => puffs([...thought_puffs, [58, 40, 9], [72, 54, 6]], width);
/// The same without the small bubbles.
export const thought_cloud = width => puffs(thought_puffs, width);

/// Falling water between two heights.
export const stream = (from, to, width = 26) =>
  shape(
    `M${-width / 2} ${from} Q0 ${from - 6} ${width / 2} ${from} L${width * 0.42} ${to} ` +
      `Q0 ${to + 8} ${-width * 0.42} ${to}Z`,
    '#8fdcf7',
    { opacity: 0.9 },
  ) +
  line(
    `M${-width * 0.18} ${from + 6} L${-width * 0.14} ${to - 4} M${width * 0.2} ${from + 14} ` +
      `L${width * 0.16} ${to - 12}`,
    '#ffffff',
    width * 0.12,
    { opacity: 0.8 },
  );

/// Straws sticking out of something this wide, around (0, 0).
export function straws(width = 160, seed = 'straws', count = 30) {
  const next = random(seed);
  const wide = width / 2;
  return Array.from({ length: count }, (_, n) => {
    const x = ((n / (count - 1)) * 2 - 1) * wide;
    const lean = (next() - 0.5) * 30 + x * 0.16;
    return line(
      `M${x} ${10 + next() * 14} q${lean * 0.4} -10 ${lean} ${-16 - next() * 12}`,
      ['#e8c25e', '#d6a843', '#f3d680'][n % 3],
      5,
    );
  }).join('');
}
/// A bowl of straw to sit in.
export const nest = (width = 172, color = '#d9ad48', seed = 'nest') =>
  place(
    shape('M-86 -34 C-84 14 -50 24 0 24 C50 24 84 14 86 -34 Q0 -14 -86 -34Z', color) +
      place(straws(160, seed, 34), { at: [0, -20] }) +
      line('M-70 -4 q40 20 74 12 M-40 -10 q50 18 100 2 M-56 10 q60 10 108 -2', darker(color, 0.2), 3.5) +
      line('M-60 -12 q30 14 60 12 M0 4 q34 2 62 -12', lighter(color, 0.35), 3.5),
    { scale: width / 172 },
  );

// --- for building --------------------------------------------------------------------------------------------------
/// A board; x, y is its top left corner.
export const plank = (x, y, width, height, color = '#d9a05c', round = 6) =>
  box(x, y, width, height, gradient([lighter(color, 0.14), color]), { round, ...edge(color) });
/// Upright bars between two heights.
export const bars = (from, to, top, low, gap = 24, color = '#e9c58e') =>
  Array.from(
    { length: Math.round((to - from) / gap) + 1 },
    (_, n) =>
      line(`M${from + n * gap} ${top} V${low}`, darker(color, 0.2), 8) +
      line(`M${from + n * gap} ${top} V${low}`, color, 5),
  ).join('');
/// A framed wall of bars around (0, 0).
export const barred = (wide, high, color = '#e9c58e', frame = '#d9a05c') =>
  bars(
    -wide / 2 + 18,
    wide / 2 - 18,
    -high / 2 + 8,
    high / 2 - 8,
    (wide - 36) / Math.max(1, Math.round((wide - 36) / 24)),
    color,
  ) +
  plank(-wide / 2, -high / 2, wide, 15, frame) +
  plank(-wide / 2, high / 2 - 15, wide, 15, frame) +
  plank(-wide / 2, -high / 2, 14, high, frame) +
  plank(wide / 2 - 14, -high / 2, 14, high, frame);
/// A wall of boards around (0, 0).
export const boards = (wide, high, color = '#e3b274', count = Math.round(wide / 34)) =>
  Array.from({ length: count }, (_, n) =>
    plank(-wide / 2 + (n * wide) / count, -high / 2, wide / count + 1, high, n % 2 ? color : lighter(color, 0.1), 3),
  ).join('');
/// A tiled roof around (0, 0); `wide` is measured at its lower edge.
export const roof = (wide, high = 100, color = '#e4674c') => {
  const w = wide / 2;
  const h = high / 2;
  return (
    shape(
      `M${-w} ${h} L${-w * 0.72} ${-h + 6} Q${-w * 0.68} ${-h} ${-w * 0.6} ${-h} H${w * 0.6} ` +
        `Q${w * 0.68} ${-h} ${w * 0.72} ${-h + 6} L${w} ${h}Z`,
      gradient([lighter(color, 0.25), color]),
      { ...edge(color), 'stroke-width': 4 },
    ) +
    [-0.5, -0.17, 0.17, 0.5]
      .map(x => line(`M${x * w * 1.16} ${-h + 4} L${x * w * 1.7} ${h - 4}`, darker(color, 0.12), 4))
      .join('')
  );
};
