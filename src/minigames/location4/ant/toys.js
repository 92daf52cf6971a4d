// Toys for the ants, in action and in the strip.
import {
  box,
  circle,
  darker,
  gradient,
  line,
  outline,
  oval,
  picture,
  place,
  recolor,
  shape,
  skeleton,
} from '#workshop';
import { pieces } from '#puppets';

/// The full width of the strip, so that they are as large there as on the sand.
const size = [104, 108],
  ground = 102;
/// Each toy stands on the ground of its box; each moving part is a piece of its own with a pivot.
const beam = (path, color, width = 11) => line(path, darker(color, 0.24), width + 4) + line(path, color, width),
  wood = '#e9b36b',
  red = '#f4695b',
  blue = '#4fa3e3';
const spokes = [0, 45, 90, 135].map(turn => place(line('M-36 0 H36', '#fff3cf', 6), { turn })).join('');
const toys = [
  {
    still: beam('M7 100 L20 12 L33 100 M71 100 L84 12 L97 100 M18 12 H86', red, 9),
    moving:
      beam('M41 16 V70 M63 16 V70', '#d9c39a', 4) +
      box(32, 68, 40, 13, wood, { round: 6, stroke: darker(wood, 0.25), 'stroke-width': 2 }),
    at: [52, 16],
    moves: {
      turn: [
        [0, 0, 'smooth'],
        [14, 34, 'smooth'],
        [32, -30, 'smooth'],
        [50, 22, 'smooth'],
        [66, -12, 'smooth'],
        [80, 0],
      ],
    },
  },
  {
    still: beam('M52 50 L20 100 M52 50 L84 100', wood),
    moving: place(
      circle(0, 0, 42, 'none', { stroke: '#c97818', 'stroke-width': 15 }) +
        circle(0, 0, 42, 'none', { stroke: '#ffb43d', 'stroke-width': 10 }) +
        spokes +
        circle(0, 0, 9, red),
      { at: [52, 50] },
    ),
    at: [52, 50],
    moves: {
      turn: [
        [0, 0],
        [80, 540],
      ],
    },
  },
  {
    still: beam('M18 100 L34 10 M86 100 L70 10', blue),
    moving: beam('M26 82 H78 M29 60 H75 M33 39 H71 M37 19 H67', '#ffe08a', 8),
    at: [52, 58],
    moves: {
      scale: [
        [0, 0.1, 1, 'smooth'],
        [24, 1.1, 1, 'smooth'],
        [36, 1, 1],
        [80, 1, 1],
      ],
    },
  },
  {
    still: '',
    moving: place(
      circle(0, 0, 38, '#fff3cf', { stroke: '#c9a86a', 'stroke-width': 3 }) +
        shape(
          'M0 0 L0 -37 A37 37 0 0 1 32 -18Z M0 0 L32 18 A37 37 0 0 1 0 37Z M0 0 L-32 18 A37 37 0 0 1 -32 -18Z',
          red,
        ) +
        circle(0, 0, 8, '#ffffff'),
      { at: [52, 56], scale: 1.2 },
    ),
    at: [52, 56],
    moves: {
      move: [
        [0, 0, -60, 'in'],
        [14, 0, 0, 'out'],
        [28, 0, -40, 'in'],
        [42, 0, 0, 'out'],
        [54, 0, -18, 'in'],
        [66, 0, 0],
      ],
      turn: [
        [0, 0],
        [66, 300],
        [80, 300],
      ],
    },
  },
  {
    still:
      beam('M73 100 V24 M96 100 V24 M73 84 H96 M73 64 H96 M73 44 H96', wood, 8) +
      shape('M99 20 L72 20 C48 30 40 84 5 86 L5 101 C52 100 60 48 99 40Z', gradient(['#7fd36a', '#4fae48']), {
        stroke: '#3b8a38',
        'stroke-width': 3,
        'stroke-linejoin': 'round',
      }),
    moving: circle(82, 13, 11, red, { stroke: '#b23a2a', 'stroke-width': 2.5 }),
    at: [82, 13],
    moves: {
      move: [
        [0, 0, 0, 'smooth'],
        [20, 0, 0, 'in'],
        [44, -40, 44, 'out'],
        [64, -70, 66],
        [80, -70, 66],
      ],
    },
  },
];
const shade = oval(52, ground, 49, 5, '#22420f', { opacity: 0.18 });
const toy = ({ still: fixed, moving }) => shade + fixed + moving;
const arena = pieces({
  size,
  canvas: [-30, -60, 164, 190],
  pieces: Object.fromEntries(
    toys.flatMap(({ still: fixed, moving, at }, n) => [
      [`still_${n + 1}`, { svg: shade + fixed }],
      [`moving_${n + 1}`, { svg: moving, at }],
    ]),
  ),
  animations: Object.fromEntries(
    toys.map(({ moves }, n) => [
      `items${n + 1}`,
      { frames: 80, has: [`still_${n + 1}`, `moving_${n + 1}`], moves: { [`moving_${n + 1}`]: moves } },
    ]),
  ),
});
/// Two browns, so that the stripes of the ball and the rungs of the ladder can be told.
const is_light = color => [1, 3, 5].every(at => parseInt(color.slice(at, at + 2), 16) > 130);
const outline_of = art =>
  recolor(
    art,
    Object.fromEntries(
      [...new Set(art.match(/#[0-9a-f]{6}\b/gi))].map(color => [color, is_light(color) ? '#b48a5c' : '#7a5330']),
    ),
  );

const folder = 'games/tesk_4/ant/mini3/';
export const toys_game = [
  skeleton(`${folder}ant_toys.json`, arena),
  toys.flatMap((one, n) => [
    picture(`${folder}item_${n + 1}.png`, { size, art: toy(one) }),
    picture(`${folder}item_${n + 1}_c.png`, {
      size,
      art: outline(outline_of(one.still + one.moving), 3, '#fff8e2'),
    }),
  ]),
];
