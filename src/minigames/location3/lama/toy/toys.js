// Three soft toys in parts. Each part is there as a white outline and in every colour of the wool.
import { circle, darker, edge, gradient, lighter, line, oval, picture, place, shape } from '#workshop';
import { dyes } from './wool.js';

const sewn = '#b9c4cf';
/// Plush of a colour; white is bare cloth with a seam.
const plush = (color, path) =>
  color
    ? shape(path, gradient([lighter(color, 0.2), color]), edge(color, 4, 0.22))
    : shape(path, '#ffffff', {
        stroke: sewn,
        'stroke-width': 4,
        'stroke-dasharray': '9 6',
        'stroke-linejoin': 'round',
      });
const round = (x, y, rx, ry = rx) => `M${x - rx} ${y} a${rx} ${ry} 0 1 1 ${2 * rx} 0 a${rx} ${ry} 0 1 1 ${-2 * rx} 0Z`;
const fuzz = (color, at) =>
  at.map(([x, y]) => line(`M${x - 8} ${y + 4} q8 -10 16 0`, color ? darker(color, 0.16) : '#dfe6ec', 4)).join('');

/// Size and drawing around (0, 0) of each part.
const parts = {
  lama: {
    _leg: [
      [190, 120],
      color =>
        [-62, -24, 30, 68]
          .map(x => plush(color, `M${x - 17} -52 H${x + 17} V38 Q${x + 17} 54 ${x} 54 Q${x - 17} 54 ${x - 17} 38Z`))
          .join(''),
    ],
    _tail: [[76, 76], color => plush(color, round(0, 0, 32, 30)) + fuzz(color, [[2, 0]])],
    _body: [
      [230, 260],
      color =>
        plush(
          color,
          'M-104 12 C-108 -40 -96 -78 -88 -112 H-26 C-22 -84 -10 -66 20 -66 C78 -68 108 -40 106 4 C104 52 64 68 4 68 C-60 68 -100 56 -104 12Z',
        ) +
        fuzz(color, [
          [-50, 0],
          [-10, -24],
          [40, -26],
          [10, 26],
          [62, 14],
          [-54, 40],
        ]),
    ],
    _head_face: [[120, 110], color => plush(color, round(0, 2, 52, 46))],
    _head_fur: [
      [110, 110],
      color =>
        plush(
          color,
          'M-30 -34 C-24 -54 14 -56 28 -36 C52 -30 54 6 38 20 C34 44 2 48 -8 30 C-30 26 -20 4 -14 -8 C-34 -8 -42 -24 -30 -34Z',
        ) +
        fuzz(color, [
          [6, -22],
          [24, 4],
        ]),
    ],
    _ears: [
      [130, 110],
      color =>
        [-32, 16]
          .map(x => plush(color, `M${x} 46 C${x - 24} 40 ${x - 22} -18 ${x} -46 C${x + 22} -18 ${x + 24} 40 ${x} 46Z`))
          .join(''),
    ],
  },
  rabbit: {
    _body: [
      [170, 190],
      color =>
        plush(color, round(0, 0, 78, 86)) +
        fuzz(color, [
          [-30, 10],
          [20, 4],
          [0, 36],
        ]),
    ],
    _arms_1: [[90, 100], color => place(plush(color, round(0, 0, 26, 42)), { turn: -48 })],
    _arms_2: [[90, 100], color => place(plush(color, round(0, 0, 26, 42)), { turn: 48 })],
    _ears_1: [[80, 150], color => place(plush(color, round(0, 0, 25, 66)), { turn: 10 })],
    _ears_2: [[80, 150], color => place(plush(color, round(0, 0, 25, 66)), { turn: -10 })],
    _head: [[180, 140], color => plush(color, round(0, 0, 82, 62))],
    _legs_1: [[100, 110], color => place(plush(color, round(0, 0, 38, 46)), { turn: -20 })],
    _legs_2: [[100, 110], color => place(plush(color, round(0, 0, 38, 46)), { turn: 20 })],
  },
  goat: {
    _arm_2: [[90, 110], color => place(plush(color, round(0, 0, 25, 46)), { turn: -44 })],
    _leg_2: [[130, 90], color => place(plush(color, round(0, 0, 56, 32)), { turn: 16 })],
    _tail: [[70, 60], color => plush(color, round(0, 0, 28, 22))],
    _body: [
      [160, 210],
      color =>
        plush(color, round(0, 0, 72, 98)) +
        fuzz(color, [
          [-24, 0],
          [20, 14],
          [-4, 46],
        ]),
    ],
    _ears_2: [[100, 70], color => place(plush(color, round(0, 0, 42, 20)), { turn: 16 })],
    _arm: [[90, 110], color => place(plush(color, round(0, 0, 25, 46)), { turn: 40 })],
    _leg_1: [[130, 90], color => place(plush(color, round(0, 0, 56, 32)), { turn: -8 })],
    _head: [
      [140, 140],
      color =>
        plush(color, 'M0 -62 C44 -62 62 -30 54 4 C48 42 28 62 0 62 C-28 62 -48 42 -54 4 C-62 -30 -44 -62 0 -62Z'),
    ],
    _ears: [[100, 70], color => place(plush(color, round(0, 0, 42, 20)), { turn: -16 })],
    _horns: [
      [130, 80],
      color =>
        plush(color, 'M-14 34 C-46 30 -58 2 -52 -28 C-40 -8 -28 2 -4 8Z') +
        plush(color, 'M14 34 C46 30 58 2 52 -28 C40 -8 28 2 4 8Z'),
    ],
  },
};

const eye = x => circle(x, 0, 8, '#4a3b36') + circle(x - 2.5, -3, 2.8, '#ffffff');
const face = (apart, nose = '#e58a94') =>
  eye(-apart) +
  eye(apart) +
  oval(0, 17, 8, 6, nose) +
  line('M0 23 v6 M-12 27 q6 9 12 2 q6 7 12 -2', '#4a3b36', 3.5) +
  [-1, 1].map(side => oval(side * (apart + 12), 17, 9, 6, '#ffb3b0', { opacity: 0.7 })).join('');
const faces = { lama: ['spr_lama_face', 19], rabbit: ['face', 30], goat: ['face', 24] };

const folder = 'games/lama/mini4/sprites/stage_4/';
const colors = { white: null, ...dyes };
export const toys = Object.entries(parts).map(([toy, its_parts]) => [
  Object.entries(its_parts).map(([part, [size, draw]]) =>
    Object.entries(colors).map(([name, color]) =>
      picture(`${folder}${toy}/${name}${part}.png`, {
        size,
        art: place(draw(color), { at: [size[0] / 2, size[1] / 2] }),
      }),
    ),
  ),
  picture(`${folder}${toy}/${faces[toy][0]}.png`, {
    size: [110, 60],
    art: place(face(faces[toy][1]), { at: [55, 16] }),
  }),
]);
// The rabbit's belly stays as it is.
toys.push(
  picture(`${folder}rabbit/place.png`, {
    size: [110, 120],
    art: oval(55, 60, 47, 54, '#fff6e6', { stroke: '#eadfca', 'stroke-width': 3 }),
  }),
);
