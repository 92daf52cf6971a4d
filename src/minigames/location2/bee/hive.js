// The hive to be built, and its parts in the strip.
import {
  backdrop,
  box,
  clip,
  darker,
  edge,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  scene,
  shape,
  skeleton,
} from '#workshop';
import { badge, bee, built, step, still } from '#puppets';

const folder = 'games/tesk_2/bee/mini1/',
  hive_scale = 0.7; // of the hive in its room, so that a part in the hand is as large as its place

const board = (x, y, width, height, color) =>
  box(x, y, width, height, gradient([lighter(color, 0.12), color]), {
    round: 9,
    stroke: darker(color, 0.24),
    'stroke-width': 4,
  });
const joint = (x, y, width, color) => line(`M${x} ${y} h${width}`, darker(color, 0.14), 4);

const brown = '#c98d54',
  yellow = '#ffd05e',
  dark = '#8a5f43',
  teal = '#3fb3a4',
  blue = '#58a9e8',
  red = '#ef6a52';

const stand =
  [-150, 150].map(x => board(x - 20, -30, 40, 82, darker(brown, 0.12))).join('') + board(-200, -50, 400, 36, brown);
const ground_floor = board(-168, -60, 336, 120, yellow) + [-20, 20].map(y => joint(-162, y, 324, yellow)).join('');
const back_wall =
  board(-168, -90, 336, 180, dark) + [-84, 0, 84].map(x => line(`M${x} -84 V84`, darker(dark, 0.18), 4)).join('');
const door =
  shape('M-42 50 V-6 A42 44 0 0 1 42 -6 V50Z', gradient([lighter(blue, 0.15), blue]), edge(blue, 5, 0.3)) +
  line('M0 -44 V46', darker(blue, 0.18), 4) +
  oval(22, 10, 7, 7, '#ffe27a', { stroke: '#c9962a', 'stroke-width': 2 });

const cell = (x, y, fill) =>
  shape(`M${x - 17} ${y} l8.5 -15 h17 l8.5 15 l-8.5 15 h-17Z`, fill, {
    stroke: '#d18a1d',
    'stroke-width': 3,
    'stroke-linejoin': 'round',
  });
const comb = Array.from({ length: 15 }, (_, n) => [(n % 3) - 1, Math.floor(n / 3) - 2])
  .map(([column, row]) => cell(column * 27, row * 31 + (column ? 8 : -8), (column + row) % 3 ? '#ffc23d' : '#ffda78'))
  .join('');
const honey_frame =
  board(-56, -74, 112, 148, '#f0b45f') +
  box(-44, -62, 88, 124, '#e79a2a', { round: 6 }) +
  clip('M-44 -62 H44 V62 H-44Z', comb);

const window_frame =
  shape(
    'M-176 -96 H176 V96 H-176Z M-146 -66 V66 H-12 V-66Z M12 -66 V66 H146 V-66Z',
    gradient([lighter(teal, 0.2), teal]),
    {
      stroke: darker(teal, 0.25),
      'stroke-width': 4,
      'stroke-linejoin': 'round',
      'fill-rule': 'evenodd',
    },
  ) + [-130, 28].map(x => line(`M${x} -20 l34 -34`, '#ffffff', 7, { opacity: 0.45 })).join('');
const roof =
  shape(
    'M-224 46 L-150 -50 Q-144 -60 -130 -60 H130 Q144 -60 150 -50 L224 46 Q228 60 212 60 H-212 Q-228 60 -224 46Z',
    gradient([lighter(red, 0.15), red]),
    {
      stroke: darker(red, 0.25),
      'stroke-width': 5,
    },
  ) +
  line('M-186 22 H186 M-160 -16 H160', darker(red, 0.16), 5) +
  [-120, -40, 40, 120].map(x => line(`M${x} -12 v30`, darker(red, 0.16), 5)).join('');
const flower_box =
  [-104, -52, 0, 52, 104]
    .map((x, n) => icon(['tulip', 'blossom', 'hibiscus', 'sunflower', 'tulip'][n], { at: [x, -16], size: 56 }))
    .join('') + board(-138, 0, 276, 42, '#f59a4a');
const sign = badge('bee', { size: 104 });
const guest = still(bee(), 76);

const steps = [
  step(stand, [260, 516], [404, 104]),
  step(ground_floor, [260, 410], [340, 124]),
  step(back_wall, [260, 262], [340, 184]),
  step(door, [260, 422], [94, 110]),
  step(honey_frame, [181, 262], [116, 152]),
  step(honey_frame, [339, 262], [116, 152]),
  step(window_frame, [260, 262], [356, 196]),
  step(roof, [260, 116], [460, 126]),
  step(flower_box, [260, 352], [284, 92]),
  step(sign, [260, 114], [108, 108]),
];

const visitor = [
  [0, 0, 0, 'smooth'],
  [15, 14, -16, 'smooth'],
  [30, 0, -4, 'smooth'],
  [45, -14, -18, 'smooth'],
  [60, 0, 0],
];
const hive = built({
  size: [520, 600],
  steps,
  base: oval(260, 564, 226, 20, '#22420f', { opacity: 0.2 }),
  extra: {
    left_bee: { svg: place(guest, { at: [32, 292] }), at: [70, 330] },
    right_bee: { svg: place(guest, { at: [490, 212], mirror: true }), at: [452, 250] },
  },
  more: all => ({
    idle_9: {
      has: [...all, 'left_bee', 'right_bee'],
      moves: {
        left_bee: { move: visitor },
        right_bee: { move: visitor.map(([at, x, y, ...rest]) => [at, -x, y, ...rest]) },
      },
    },
  }),
});

export const building = [
  skeleton(`${folder}spr_beehive.json`, hive),
  steps.map(({ art, size }, n) =>
    picture(`${folder}spr_beehive_${n}.png`, {
      size: size.map(length => length * hive_scale),
      art: place(art, { at: size.map(length => (length * hive_scale) / 2), scale: hive_scale }),
    }),
  ),
  backdrop(
    'games/tesk_2/bee/rm_bee_game1.png',
    scene('meadow sun@360 clouds trees flowers sailboats@700 bee_house@440', { horizon: 290 }),
  ),
];
