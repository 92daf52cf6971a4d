// Toys for the ants, as they play and as they lie in the strip.
import { box, circle, darker, gradient, line, oval, picture, place, recolor, shape, skeleton } from '#workshop';
import { pieces } from '#puppets';

/// Each stands on the ground of its box; what moves is a piece of its own with its pivot.
const beam = (path, color, width = 9) => line(path, darker(color, 0.24), width + 4) + line(path, color, width),
  wood = '#e9b36b',
  red = '#f4695b',
  blue = '#4fa3e3';
const spokes = [0, 45, 90, 135].map(turn => place(line('M-38 0 H38', '#fff3cf', 6), { turn })).join('');
const toys = [
  {
    still: beam('M20 104 L40 14 L60 104 M70 104 L90 14 L110 104 M38 16 H92', red),
    moving:
      beam('M52 18 V72 M78 18 V72', '#d9c39a', 4) +
      box(44, 70, 42, 11, wood, { round: 5, stroke: darker(wood, 0.25), 'stroke-width': 2 }),
    at: [65, 18],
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
    still: beam('M65 58 L38 104 M65 58 L92 104', wood),
    moving: place(
      circle(0, 0, 44, 'none', { stroke: '#c97818', 'stroke-width': 14 }) +
        circle(0, 0, 44, 'none', { stroke: '#ffb43d', 'stroke-width': 9 }) +
        spokes +
        circle(0, 0, 8, red),
      { at: [65, 54] },
    ),
    at: [65, 54],
    moves: {
      turn: [
        [0, 0, 'smooth'],
        [80, 540],
      ],
    },
  },
  {
    still: beam('M34 104 L52 10 M96 104 L78 10', blue),
    moving: beam('M40 82 H90 M44 60 H86 M47 38 H83 M50 18 H80', '#ffe08a', 7),
    at: [65, 60],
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
      { at: [65, 66] },
    ),
    at: [65, 66],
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
      beam('M92 104 V22 M112 104 V22 M92 84 H112 M92 64 H112 M92 44 H112', wood, 7) +
      shape('M114 18 L88 18 C60 30 50 88 10 92 L10 106 C64 104 74 48 114 36Z', gradient(['#7fd36a', '#4fae48']), {
        stroke: '#3b8a38',
        'stroke-width': 3,
      }),
    moving: circle(96, 12, 9, red, { stroke: '#b23a2a', 'stroke-width': 2.5 }),
    at: [96, 12],
    moves: {
      move: [
        [0, 0, 0, 'smooth'],
        [20, 0, 0, 'in'],
        [44, -52, 44, 'out'],
        [64, -82, 80],
        [80, -82, 80],
      ],
    },
  },
];
const toy = ({ still: fixed, moving }) => oval(65, 104, 54, 6, '#22420f', { opacity: 0.18 }) + fixed + moving;
const arena = pieces({
  size: [130, 110],
  canvas: [-30, -60, 190, 190],
  pieces: Object.fromEntries(
    toys.flatMap(({ still: fixed, moving, at }, n) => [
      [`still_${n + 1}`, { svg: oval(65, 104, 54, 6, '#22420f', { opacity: 0.18 }) + fixed }],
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
const outline_of = art =>
  recolor(art, Object.fromEntries([...new Set(art.match(/#[0-9a-f]{6}\b/gi))].map(color => [color, '#8a6a44'])));

const folder = 'games/tesk_4/ant/mini3/';
export const toys_game = [
  skeleton(`${folder}ant_toys.json`, arena),
  toys.flatMap((one, n) => [
    picture(`${folder}item_${n + 1}.png`, { size: [130, 110], art: toy(one) }),
    picture(`${folder}item_${n + 1}_c.png`, {
      size: [130, 110],
      art: place(outline_of(toy(one)), { opacity: 0.8 }),
    }),
  ]),
];
