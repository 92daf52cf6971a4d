// Eggs under the lamp: each cracks three times, and a little turtle peeps out.
import { backdrop, circle, gradient, line, oval, picture, place, props, scene, shape, skeleton } from '#workshop';
import { crawlers, pieces, stage, thing, turtle } from '#puppets';

// --- an egg, standing on (0, 0) --------------------------------------------------------------------------------------
const shell = '#f3ecd2',
  edge = { stroke: '#b9b08c', 'stroke-width': 3 },
  zigzag = 'L-28 -52 L-14 -40 L0 -56 L14 -40 L28 -54',
  speck = (x, y, size) => oval(x, y, size, size * 0.72, '#cfd9a8');
export const egg = props.egg(shell, 108) + speck(10, -84, 8) + speck(16, -36, 10) + speck(-18, -30, 6);
export const lower = shape(`M-43 -48 ${zigzag} L43 -48 C44 -16 26 0 0 0 C-26 0 -44 -16 -43 -48Z`, shell, edge);
export const upper = shape(`M-43 -48 ${zigzag} L43 -48 C38 -86 22 -108 0 -108 C-22 -108 -38 -86 -43 -48Z`, shell, edge);
export const cracks = [
  'M-40 -48 L-26 -54 L-16 -42 L-2 -56',
  'M-2 -56 L12 -42 L26 -56 L40 -48 M12 -42 L8 -26',
  'M-26 -54 L-30 -72 L-20 -84 M26 -56 L30 -74',
].map(path => line(path, '#8a7a4c', 4.5));

const gone = [[0, 0.001]],
  hits = ['hit1', 'hit2', 'hit3'],
  each = (acts, what) => Object.fromEntries(acts.map(act => [act, what])),
  rocks = each(hits, [
    [0, 0, 'smooth'],
    [5, -9, 'smooth'],
    [12, 9, 'smooth'],
    [20, -5, 'smooth'],
    [28, 0],
  ]);
/// The little one peeps out of the hole that the second crack leaves.
const peephole =
  shape('M-24 -50 L-12 -66 L2 -60 L16 -68 L28 -50 L16 -36 L0 -42 L-14 -34Z', '#5a4a36', {
    stroke: '#8a7a4c',
    'stroke-width': 3,
    'stroke-linejoin': 'round',
  }) +
  [-8, 12]
    .map(x => circle(x, -51, 7, '#ffffff') + circle(x + 1, -50, 4.2, '#3a2a24') + circle(x - 0.5, -52, 1.5, '#ffffff'))
    .join('');
const base = [110, 190];
const hatching = stage({
  size: [220, 200],
  origin: base,
  canvas: [-20, -140, 280, 350],
  acts: { place: 30, hit1: 30, hit2: 30, hit3: 30, action: 112, idle: 120 },
  cast: [
    {
      name: 'baby',
      figure: turtle('upright'),
      at: base,
      scale: 0.8,
      does: {
        action: [
          [70, crawlers.idle({ frames: 70 })],
          [42, crawlers.joy({ frames: 42, height: 8 })],
        ],
        idle: crawlers.dance({ frames: 120 }),
      },
      goes: {
        action: [[0, 0, -14]],
        idle: [[0, 0, -14]],
      },
      // It grows inside its shell, so that no foot shows below.
      shows: {
        ...each(['place', ...hits], gone),
        action: [
          [0, 0.55, 'smooth'],
          [30, 0.85, 'smooth'],
          [70, 0.85, 'smooth'],
          [90, 1],
        ],
      },
    },
    { name: 'lower', figure: thing(lower), at: base, shows: each(['place', ...hits], gone) },
    {
      name: 'upper',
      figure: thing(upper),
      at: base,
      goes: {
        action: [
          [0, 0, 0, 'smooth'],
          [30, 0, -60, 'smooth'],
          [70, 0, -60, 'out'],
          [86, 44, -116, 'in'],
          [104, 84, 4],
        ],
      },
      turns: {
        action: [
          [0, 0, 'smooth'],
          [40, -8, 'smooth'],
          [54, 8, 'smooth'],
          [70, 0],
          [104, 130],
        ],
      },
      shows: {
        ...each(['place', ...hits, 'idle'], gone),
        action: [
          [0, 1],
          [100, 1],
          [111, 0.001],
        ],
      },
    },
    {
      name: 'egg',
      figure: thing(egg),
      at: base,
      goes: {
        place: [
          [0, 0, -30, 'in'],
          [9, 0, 0, 'out'],
          [15, 0, -8, 'in'],
          [21, 0, 0],
        ],
      },
      turns: rocks,
      shows: each(['action', 'idle'], gone),
    },
    ...cracks.map((crack, n) => ({
      name: `crack_${n}`,
      figure: thing(crack),
      at: base,
      turns: rocks,
      shows: {
        ...each(['place', ...hits.slice(0, n), 'action', 'idle'], gone),
        [hits[n]]: [
          [0, 0.001],
          [7, 0.001],
          [8, 1],
        ],
      },
    })),
    {
      name: 'peephole',
      figure: thing(peephole),
      at: base,
      turns: rocks,
      shows: {
        ...each(['place', 'hit1', 'action', 'idle'], gone),
        hit2: [
          [0, 0.001],
          [7, 0.001],
          [8, 1],
        ],
      },
    },
  ],
});

// --- the lamp, and its light on the nest -----------------------------------------------------------------------------
/// It stands behind the nest, on the side where the mother never walks.
const pole = 'M334 396 V150 C334 30 500 24 500 140';
const stand =
  oval(334, 400, 58, 13, '#5a3a1c', { opacity: 0.16 }) +
  line(pole, '#4f5a66', 15) +
  line(pole, '#8a97a5', 9) +
  oval(334, 396, 42, 11, '#6b7886', { stroke: '#4f5a66', 'stroke-width': 3 });
const lamp =
  shape('M-78 30 C-72 -38 -38 -58 0 -58 C38 -58 72 -38 78 30Z', gradient(['#ff9a76', '#e2604a']), {
    stroke: '#b23a2a',
    'stroke-width': 4.5,
  }) + oval(0, 31, 78, 16, '#8a5a4c', { stroke: '#b23a2a', 'stroke-width': 3.5 });
/// The light covers the whole nest.
const shine =
  shape('M-76 34 L-196 286 A196 66 0 1 0 196 286 L76 34Z', gradient(['#fff0a0', '#fff8d8']), { opacity: 0.32 }) +
  oval(0, 31, 78, 16, '#fff6b8', { stroke: '#f0c95a', 'stroke-width': 3.5 });
const lighting = pieces({
  size: [180, 180],
  origin: [0, 0],
  corner: [-90, -90],
  canvas: [-210, -130, 420, 500],
  pieces: { lamp: { svg: lamp, at: [0, -60] }, shine: { svg: shine, bone: 'lamp' } },
  animations: {
    light_off: { has: ['lamp'] },
    light_on: {
      frames: 30,
      moves: {
        lamp: {
          turn: [
            [0, 0, 'smooth'],
            [8, 4, 'smooth'],
            [18, -3, 'smooth'],
            [28, 0],
          ],
        },
      },
      slots: {
        shine: {
          attachment: [[0, 'shine']],
          color: [
            [0, 'ffffff00'],
            [6, 'ffffffcc'],
            [10, 'ffffff44'],
            [18, 'ffffffff'],
          ],
        },
      },
    },
  },
});

const nest =
  stand +
  oval(486, 466, 196, 62, '#d9b06a') +
  oval(486, 460, 174, 48, '#c79a52') +
  place(props.straws(300, 'turtle nest', 60), { at: [486, 450], scale: [1, 1.9] }) +
  place(props.straws(330, 'rim', 60), { at: [486, 498] });
const folder = 'games/tesk_4/turtle/';
export const hatching_game = [
  backdrop(
    `${folder}rm_turtle_game4.png`,
    scene('beach evening sun@668 clouds palms', { land: 'jungle', horizon: 216, add: nest }),
  ),
  skeleton(`${folder}mini4/turtle_eggs.json`, hatching),
  skeleton(`${folder}mini4/lamp.json`, lighting),
  picture(`${folder}mini4/item_egg.png`, { size: [100, 120], art: place(egg, { at: [50, 114] }) }),
];
