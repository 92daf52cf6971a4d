// Clothes knitted part by part, and the yarn for them.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  edge,
  gradient,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
  unlit,
} from '#workshop';
import { pieces, swaying } from '#puppets';
import { yarn } from './yarn.js';

const colors = {
  blue1: '#6fb8ee',
  blue2: '#4f86d9',
  blue3: '#5f6fc9',
  green: '#7cc85a',
  orange: '#ff9f4a',
  pink: '#ff8fb8',
  purple: '#a884e0',
  red: '#f0625a',
  yellow: '#ffd04a',
};
/// All garments lie around (0, 0); a part is [its file, colour, outline, the box of its stitches].
const sweater = [
  ['sweater_bot', 'purple', 'M-112 64 H112 V146 Q112 156 100 156 H-100 Q-112 156 -112 146Z', [-112, 64, 224, 92]],
  ['sweater_mid', 'yellow', 'M-112 -22 H112 V66 H-112Z', [-112, -22, 224, 88]],
  [
    'sweater_top',
    'blue1',
    'M-112 -75 C-97 -92 -70 -96 -44 -98 Q0 -66 44 -98 C70 -96 97 -92 112 -75 V-20 H-112Z',
    [-112, -98, 224, 78],
  ],
  [
    'sweater_hand_l',
    'orange',
    'M-114 -74 C-150 -60 -180 20 -194 92 L-146 106 C-138 60 -126 20 -110 -2Z',
    [-196, -76, 88, 184],
  ],
  ['sweater_hand_r', 'orange', 'M114 -74 C150 -60 180 20 194 92 L146 106 C138 60 126 20 110 -2Z', [108, -76, 88, 184]],
];
const glove = side =>
  `M${side * 62} 58 V-36 C${side * 62} -84 ${side * 150} -86 ${side * 150} -36 V-14 C${side * 162} -34 ${side * 188} -28 ${side * 180} -4 L${side * 154} 44 V58Z`;
const sock = side =>
  `M${side * 60} 6 H${side * 136} V54 C${side * 150} 62 ${side * 186} 66 ${side * 186} 92 Q${side * 186} 116 ${side * 160} 116 H${side * 92} Q${side * 60} 116 ${side * 60} 84Z`;
const gloves = [
  ['r', 1],
  ['l', -1],
].flatMap(([name, side]) => [
  [
    `gloves_bot_${name}`,
    'blue2',
    `M${side * 58} 56 H${side * 158} V118 H${side * 58}Z`,
    [side > 0 ? 58 : -158, 56, 100, 62],
  ],
  [`gloves_main_${name}`, 'red', glove(side), [side > 0 ? 58 : -186, -86, 128, 146]],
]);
/// Both feet point to the right, as if walking.
const socks = [
  ['r', 0],
  ['l', -192],
].flatMap(([name, x]) => {
  const move = path =>
    path
      .replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, a, b) => `${+a + x} ${b}`)
      .replace(/H(-?[\d.]+)/g, (_, a) => `H${+a + x}`);
  return [
    [`socks_top_${name}`, 'green', move('M58 -148 H138 V-84 H58Z'), [58 + x, -148, 80, 64]],
    [`socks_mid_${name}`, 'yellow', move('M60 -86 H136 V8 H60Z'), [60 + x, -86, 76, 94]],
    [`socks_red_${name}`, 'red', move(sock(1)), [60 + x, 6, 128, 112]],
  ];
});
const cap = [
  ['cap_bot', 'blue3', 'M-124 38 Q0 60 124 38 V88 Q0 112 -124 88Z', [-124, 36, 248, 72]],
  ['cap_mid', 'green', 'M-116 44 C-120 -60 -50 -92 0 -92 C50 -92 120 -60 116 44 Q0 64 -116 44Z', [-118, -92, 236, 156]],
  ['cap_bubon', 'pink', 'M-42 -128 A42 42 0 1 1 42 -128 A42 42 0 1 1 -42 -128Z', [-42, -170, 84, 84]],
];

const stitches = ([x, y, width, height], color) =>
  Array.from({ length: Math.ceil(height / 13) }, (_, row) =>
    line(
      Array.from({ length: Math.ceil(width / 14) }, (_, n) => `M${x + n * 14 + 1} ${y + row * 13 + 2} l6 7 l6 -7`).join(
        ' ',
      ),
      color,
      3,
    ),
  ).join('');
/// Flat, so that a part looks the same alone and in its place.
const knitted = ([, color, path, area], paint = colors[color]) =>
  unlit(shape(path, paint, edge(paint, 4, 0.22)) + clip(path, stitches(area, darker(paint, 0.13))));
/// It grows by one row of stitches after the other, from its upper edge; the needles follow the last row.
function being_knitted(part) {
  const [x, y, width, height] = part[3],
    whole = knitted(part),
    at = [x + width / 2, y],
    frames = 72,
    high = 13,
    count = Math.round(height / high),
    rows = Array.from({ length: count }, (_, n) => `row_${n}`),
    time = n => Math.round((n * (frames - 6)) / count);
  const row = n =>
    clip(
      `M${x - 10} ${n ? y + n * high : y - 10}H${x + width + 10}V${n < count - 1 ? y + (n + 1) * high : y + height + 10}H${x - 10}Z`,
      whole,
    );
  const to_and_fro = Array.from({ length: count + 1 }, (_, n) => [
    time(n),
    (n % 2 ? 0.34 : -0.34) * width,
    Math.min(n * high, height),
    'smooth',
  ]);
  return pieces({
    size: [Math.round(width), Math.round(height)],
    origin: [0, 0],
    corner: [x, y],
    canvas: [x - 10, y - 10, width + 20, height + 20],
    pieces: {
      ...Object.fromEntries(rows.map((name, n) => [name, { svg: row(n), at }])),
      part: { svg: whole, at },
    },
    bones: { shp_1: { at }, shp_2: { at } },
    animations: {
      action: {
        frames,
        has: [],
        slots: Object.fromEntries(
          rows.map((name, n) => [
            name,
            {
              attachment: [
                [0, null],
                [time(n + 1), name],
              ],
            },
          ]),
        ),
        moves: {
          shp_1: { move: to_and_fro, turn: swaying(16, 20) },
          shp_2: { move: to_and_fro.map(([frame, dx, ...rest]) => [frame, dx + 14, ...rest]), turn: swaying(-16, 20) },
        },
      },
      idle: { has: ['part'], moves: { shp_1: { move: [[0, 0, height]] }, shp_2: { move: [[0, 0, height]] } } },
    },
  });
}
const garments = [sweater, cap, gloves, socks],
  grey = parts => parts.map(part => knitted(part, '#c4c7cf')).join(''),
  finished = parts => parts.map(part => knitted(part)).join('');
const poses = garments.flatMap(parts => [grey(parts), finished(parts)]);
const silhouettes = pieces({
  size: [420, 420],
  origin: [0, 0],
  corner: [-210, -210],
  canvas: [-215, -215, 430, 430],
  pieces: Object.fromEntries(poses.map((svg, n) => [`pose_${n}`, { svg, at: [0, 0] }])),
  animations: Object.fromEntries(poses.map((_, n) => [`idle_${n}`, { has: [`pose_${n}`] }])),
});

/// Its point is at the left end.
const needle = color =>
  line('M14 12 H206', darker(color, 0.3), 10) +
  line('M14 12 H206', color, 6) +
  circle(207, 12, 10, gradient(['#ffe08a', '#f2a93b']), { stroke: '#c9822a', 'stroke-width': 2.5 });

/// The balls of yarn hang on this rack.
const rack =
  oval(899, 420, 84, 9, '#5a3a1c', { opacity: 0.2 }) +
  [834, 952].map(x => props.plank(x, 112, 14, 306, '#e2b37c')).join('') +
  props.plank(826, 120, 148, 286, '#f3d3a6', 12);

/// The knitted parts are pinned to this board.
const board =
  oval(512, 534, 236, 12, '#5a3a1c', { opacity: 0.2 }) +
  [322, 688].map(x => props.plank(x, 118, 16, 416, '#e2b37c')).join('') +
  props.plank(290, 138, 444, 372, '#e2b37c', 14) +
  box(304, 152, 416, 344, '#fdf3da', { round: 8 });

const folder = 'games/tesk_2/sheep/';
export const knitting = [
  backdrop(`${folder}rm_sheep_game5.png`, scene('nursery clock@200 rug', { land: 'lake', add: rack + board })),
  garments.flat().map(part => skeleton(`${folder}mini5/spr_${part[0]}.json`, being_knitted(part))),
  skeleton(`${folder}mini5/vyazanie_idle.json`, silhouettes),
  Object.entries(colors).map(([name, color]) =>
    picture(`sprites/spr_sheep_mini5_kthread_${name}.png`, {
      size: 90,
      art: line('M60 78 q24 6 26 -6', color, 5) + place(yarn(color, 38), { at: [44, 44] }),
    }),
  ),
  picture('sprites/obj_spikes_1.png', { size: [220, 24], origin: [10, 12], art: needle('#8fd0f0') }),
  picture('sprites/obj_spikes_2.png', { size: [220, 24], origin: [10, 12], art: needle('#ff9fbd') }),
];
