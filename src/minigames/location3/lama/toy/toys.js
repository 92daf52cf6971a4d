// Three soft toys in parts. Each part comes as a white outline and in every colour of the wool.
import { circle, darker, edge, gradient, lighter, line, oval, picture, place, shape } from '#workshop';
import { dyes } from './wool.js';

const sewn = '#b9c4cf';
/// Plush in a colour; without one, it is bare white cloth with a seam.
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
/// A cloud of curls that runs from point to point, clockwise.
const curly = (...points) => `M${points.at(-1)}` + points.map(to => `A18 18 0 0 1 ${to}`).join('') + 'Z';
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
    _tail: [[76, 110], color => plush(color, round(0, 20, 32, 30)) + fuzz(color, [[2, 20]])],
    _body: [
      [230, 260],
      color =>
        plush(
          color,
          'M-100 -98 H-38 C-38 -58 -30 -32 10 -32 C72 -36 108 -18 106 22 C104 60 64 72 4 72 C-64 72 -104 58 -104 16 C-106 -20 -100 -58 -100 -98Z',
        ) +
        fuzz(color, [
          [-68, -40],
          [-50, 6],
          [-6, 0],
          [44, -8],
          [14, 36],
          [66, 22],
          [-54, 44],
        ]),
    ],
    _head_face: [[150, 110], color => plush(color, round(0, 2, 62, 45))],
    _head_fur: [
      [140, 140],
      color =>
        plush(
          color,
          curly(
            [-62, -20],
            [-48, -46],
            [-20, -58],
            [10, -54],
            [33, -36],
            [42, -8],
            [36, 20],
            [18, 38],
            [0, 20],
            [-4, -6],
            [-22, -20],
            [-44, -16],
          ),
        ) +
        fuzz(color, [
          [-16, -36],
          [18, -14],
          [18, 16],
        ]),
    ],
    _ears: [
      [150, 110],
      color =>
        [-44, 2]
          .map(x =>
            plush(
              color,
              `M${x - 12} 28 C${x - 24} 0 ${x - 12} -34 ${x + 4} -48 C${x + 20} -26 ${x + 20} 6 ${x + 12} 28Q${x} 38 ${x - 12} 28Z`,
            ),
          )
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
  [-1, 1].map(side => oval(side * (apart + 11), 17, 8, 6, '#ffb3b0', { opacity: 0.7 })).join('');
const faces = { lama: ['spr_lama_face', 17], rabbit: ['face', 30], goat: ['face', 24] };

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
// The rabbit's belly is never dyed.
toys.push(
  picture(`${folder}rabbit/place.png`, {
    size: [110, 120],
    art: oval(55, 60, 47, 54, '#fff6e6', { stroke: '#eadfca', 'stroke-width': 3 }),
  }),
);
