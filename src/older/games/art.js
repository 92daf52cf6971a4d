// Pictures that only the older games use.
import { circle, icon, line, oval, picture, place, rows, shape, skeleton, strip } from '#workshop';
import { pieces } from '#puppets';

// --- sand ----------------------------------------------------------------------------------------------------------
const edge = { stroke: '#b98a3a', 'stroke-width': 2 };
const heap = (wide, high) =>
  shape(
    `M${-wide} 0 C${-wide * 0.6} ${-high * 1.3} ${wide * 0.6} ${-high * 1.3} ${wide} 0 Q0 14 ${-wide} 0Z`,
    '#f0cf7e',
    edge,
  );
/// The origin is where blade and handle meet, at the blade's right end.
const shovel = load =>
  line('M84 76 L140 106', '#a8743f', 12) +
  line('M84 75 L140 105', '#d9a05c', 6) +
  (load ? place(heap(34, 26), { at: [48, 62], turn: 20 }) : '') +
  shape('M6 44 Q10 32 26 34 L88 66 Q92 84 74 88 L20 74 Q4 62 6 44Z', '#8fb4cf', {
    stroke: '#5a83a0',
    'stroke-width': 3,
  });
const sands = [heap(40, 44), heap(62, 30), heap(74, 14)];

// --- wind and honey ------------------------------------------------------------------------------------------------
const breeze = line(
  'M-60 -12 H20 q22 0 22 -16 q0 -14 -14 -14 M-40 4 H56 M-60 20 H10 q20 0 20 14 q0 12 -12 12',
  '#ffffff',
  6,
  {
    opacity: 0.8,
  },
);
const blowing = (far, rise) => ({
  has: ['breeze'],
  frames: 50,
  moves: { breeze: { move: rows([0, 0, 0, 'smooth'], [50, far, rise]) } },
  slots: { breeze: { color: rows([0, 'ffffff00'], [12, 'ffffffff'], [34, 'ffffffff'], [50, 'ffffff00']) } },
});
const honey =
  shape('M20 2 C26 20 38 28 36 44 A16 16 0 0 1 4 44 C2 28 14 20 20 2Z', '#ffb52e', {
    stroke: '#d98a12',
    'stroke-width': 2,
  }) + oval(13, 42, 4, 8, '#fff0b8');

// --- the can in pieces ---------------------------------------------------------------------------------------------
const can =
  line('M96 62 Q132 40 128 84 Q124 116 98 112', '#d64f45', 9) +
  line('M44 96 L8 58', '#e2604a', 13) +
  line('M-2 64 L16 48', '#f7857a', 12) +
  shape('M40 56 H102 L108 126 Q72 138 34 126Z', '#f2645a', { stroke: '#c2453c', 'stroke-width': 3 }) +
  oval(71, 56, 31, 8, '#a83a32');
const seeds = Object.fromEntries(
  Array.from({ length: 6 }, (_, n) => [
    `semena_${n + 1}`,
    { svg: oval(54 + 7 * n, 92 + 8 * (n % 2), 5, 7, '#ffe3a0'), bone: 'can' },
  ]),
);
const water = rows([2, 84], [-8, 100], [10, 108], [-2, 126], [8, 140])
  .map(([x, y]) => circle(x, y, 5, '#8ed0f7', { stroke: '#5fb4e8', 'stroke-width': 1 }))
  .join('');

// --- the cloth over the snakes ---------------------------------------------------------------------------------------
const cloth =
  shape(
    'M20 150 Q14 30 80 16 Q160 0 240 16 Q306 30 300 150 Q280 170 250 154 Q220 172 190 156 Q160 174 130 156 Q100 172 70 154 Q40 170 20 150Z',
    '#b964f2',
    {
      stroke: '#8a3fc0',
      'stroke-width': 4,
    },
  ) +
  rows([80, 70], [160, 50], [240, 70], [120, 112], [200, 112])
    .map(([x, y]) => icon('star', { at: [x, y], size: 34 }))
    .join('');

const vegetable = name => oval(50, 92, 30, 7, '#8a6236', { opacity: 0.5 }) + icon(name, { at: [50, 50], size: 84 });
/// Shows where the ants' food belongs.
const outline = oval(30, 15, 27, 12, '#8a6a4499', { stroke: '#ffffff', 'stroke-width': 3 });
export default [
  picture('games/tesk_4/ant/mini2/food_siluet.png', { size: [60, 30], art: outline }),
  strip('older/shovel.png', { size: [150, 118], origin: [105, 94], frames: [shovel(false), shovel(true)] }),
  strip('older/sand.png', {
    size: [160, 70],
    origin: [80, 56],
    frames: sands.map(art => place(art, { at: [80, 56] })),
  }),
  skeleton(
    'older/wind.json',
    pieces({
      size: [130, 90],
      canvas: [0, -30, 340, 150],
      pieces: { breeze: { svg: place(breeze, { at: [65, 45] }) } },
      animations: Object.fromEntries(
        rows([120, -10], [150, 10], [170, -20], [190, 0]).map(([far, rise], n) => [`action_${n}`, blowing(far, rise)]),
      ),
    }),
  ),
  picture('older/honey.png', { size: [40, 62], art: honey }),
  strip('older/vegetables.png', {
    size: 100,
    origin: [50, 92],
    frames: ['carrot', 'broccoli', 'ear-of-corn', 'eggplant'].map(vegetable),
  }),
  skeleton(
    'older/water_can.json',
    pieces({
      size: [140, 150],
      origin: [100, 145],
      pieces: { voda: { svg: water }, can: { svg: can }, ...seeds },
      animations: {
        idle: {},
        pours: {
          frames: 70,
          moves: { can: { turn: rows([0, 0, 'smooth'], [16, -28], [54, -28, 'smooth'], [70, 0]) } },
        },
      },
    }),
  ),
  picture('older/snake_cover.png', { size: [320, 180], art: cloth }),
];
