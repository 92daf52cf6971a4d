// The things that the turtle is washed with, and the bathroom where it happens.
import {
  backdrop,
  box,
  circle,
  clip,
  glow,
  gradient,
  line,
  oval,
  picture,
  place,
  props,
  rows,
  scene,
  shape,
  skeleton,
  strip,
  things,
} from '#workshop';
import { pieces } from '#puppets';

const folder = 'games/tesk_4/turtle/mini3/';

// --- the room: tiles, a shelf for the soap, a mat for the turtle; a table for the tools ------------------------------
const tiles =
  box(-188, -263, 1400, 603, gradient(['#cdeaf8', '#b6dff2'])) +
  line(
    Array.from({ length: 15 }, (_, n) => `M${-180 + n * 100} -263 V340`).join(' ') +
      Array.from({ length: 7 }, (_, n) => ` M-188 ${-260 + n * 100} H1212`).join(''),
    '#ffffff',
    5,
    { opacity: 0.6 },
  ) +
  [
    [-130, 190],
    [170, 90],
    [370, 190],
    [870, 90],
    [970, 290],
    [70, 290],
  ]
    .map(([x, y]) => circle(x, y, 17, '#ffffff', { opacity: 0.5 }))
    .join('');
const shelf =
  box(552, 146, 168, 16, gradient(['#f0c08a', '#d99a5c']), { round: 8, stroke: '#b97f45', 'stroke-width': 3 }) +
  line('M584 164 v16 M688 164 v16', '#b97f45', 8);
/// A round window to the garden.
const porthole = place(
  circle(0, 0, 74, '#d99a5c', { stroke: '#b97f45', 'stroke-width': 3 }) +
    clip(
      'M-62 0 A62 62 0 0 1 62 0 A62 62 0 0 1 -62 0Z',
      box(-64, -64, 128, 128, gradient(['#5cc4f0', '#e2fbe4'])),
      place(things.cloud(50), { at: [-22, -18] }),
      oval(-30, 66, 80, 34, '#84d68c'),
      place(things.palm(106), { at: [20, 56] }),
      oval(40, 70, 70, 26, '#66c070'),
    ) +
    circle(0, 0, 62, 'none', { stroke: '#ffffff', 'stroke-width': 6 }),
  { at: [330, 106] },
);
const mat =
  oval(440, 452, 330, 58, '#6fb7d8') +
  oval(440, 448, 322, 52, '#a8dcf0') +
  oval(440, 448, 286, 42, 'none', { stroke: '#ffffff', 'stroke-width': 6, 'stroke-dasharray': '26 18' });
/// The table that she walks behind.
const table =
  box(50, 84, 26, 400, '#b97f45', { round: 6 }) +
  box(410, 84, 26, 400, '#b97f45', { round: 6 }) +
  box(4, 4, 560, 104, gradient(['#f6d3a4', '#e6b478']), { round: 34, stroke: '#b97f45', 'stroke-width': 4 }) +
  box(4, 86, 560, 30, '#d39a5c', { round: 15, stroke: '#b97f45', 'stroke-width': 4 });
export const bathroom = backdrop(
  'games/tesk_4/turtle/rm_turtle_game3.png',
  scene('nursery', {
    horizon: 340,
    corner: false,
    add: tiles + box(-188, 322, 1400, 18, '#ffffff') + porthole + shelf + mat,
  }),
  { exact: true },
);

// --- brush: its tip is at (-24, -9) ----------------------------------------------------------------------------------
const scrubber = place(
  Array.from({ length: 9 }, (_, n) =>
    line(`M${-52 + n * 7} -14 l${-5 + n * 0.6} 18`, n % 2 ? '#fff3cf' : '#f3dca4', 6),
  ).join('') +
    box(-60, -32, 72, 20, gradient(['#ffb35c', '#e88a32']), { round: 9, stroke: '#b8651c', 'stroke-width': 3 }) +
    line('M8 -24 L84 16', '#b8651c', 21) +
    line('M8 -24 L84 16', '#ffa64a', 15) +
    line('M16 -24 L76 8', '#ffd49a', 4),
  { at: [0, 4] },
);
const stroke_to = side => ({
  frames: 20,
  moves: {
    brush: {
      move: [
        [0, 0, 0, 'smooth'],
        [8, side * 14, 2, 'smooth'],
        [20, 0, 0],
      ],
      turn: [
        [0, 0, 'smooth'],
        [8, side * 12, 'smooth'],
        [20, 0],
      ],
    },
  },
});
const brush = pieces({
  size: [170, 120],
  origin: [0, 0],
  corner: [-75, -65],
  canvas: [-110, -90, 240, 170],
  pieces: { brush: { svg: scrubber, at: [60, 20] } },
  animations: { idle: {}, brush: stroke_to(-1), brush2: stroke_to(1) },
});

// --- soap, its dish, its bubbles -------------------------------------------------------------------------------------
const dish =
  shape('M6 10 H134 C130 38 108 42 70 42 C32 42 10 38 6 10Z', gradient(['#7fd0c4', '#4fae9f']), {
    stroke: '#3a8a7d',
    'stroke-width': 3,
  }) + oval(70, 11, 64, 8, '#b9ebe2', { stroke: '#3a8a7d', 'stroke-width': 3 });
const bubble = shine =>
  circle(50, 50, 46, glow(['#ffffff00', '#e8f7ff55', '#bfe6fa']), { stroke: '#8fd0f0', 'stroke-width': 4 }) +
  place(oval(0, -28, 17, 8, '#ffffff'), { at: [50, 50], turn: shine });

// --- shower: taken at (0, 0), its water falls to the left ------------------------------------------------------------
const hose = 'M6 40 C10 130 60 190 40 300 S-10 460 10 640';
const shower =
  line(hose, '#7d90a0', 17) +
  line(hose, '#c6d3dd', 10, { 'stroke-dasharray': '5 5' }) +
  line('M6 56 L-6 -120', '#3f86c9', 34) +
  line('M6 56 L-6 -120', '#6fb8ee', 26) +
  line('M0 30 L-8 -96', '#b3dcf8', 6) +
  place(
    shape('M-50 10 C-46 -34 46 -34 50 10Z', gradient(['#6fb8ee', '#3f86c9']), {
      stroke: '#2f6aa3',
      'stroke-width': 4,
    }) +
      oval(0, 11, 50, 13, '#e8f1f7', { stroke: '#2f6aa3', 'stroke-width': 3.5 }) +
      [-32, -16, 0, 16, 32].map(x => circle(x, 11, 3, '#7d90a0')).join(''),
    { at: [-22, -140], turn: 42 },
  );
const drops_at = [0, 1, 2, 3, 4, 5, 6, 7, 8],
  jets = drops_at
    .map(n =>
      line(
        `M${-62 + n * 6} ${-138 + n * 8} Q${-130 + n * 9} ${-126 + n * 4} ${-236 + n * 19} ${-62 + (n % 3) * 16}`,
        n % 2 ? '#7fd3f5' : '#c8eefb',
        7,
        { 'stroke-dasharray': '26 11', 'stroke-dashoffset': n * 9 },
      ),
    )
    .join('');
const spatter =
  oval(-160, -50, 82, 44, '#bfe9fb', { opacity: 0.55 }) +
  drops_at
    .concat(drops_at)
    .map((_, n) => {
      const a = n * 2.4,
        far = 0.35 + 0.65 * ((n * 0.37) % 1);
      return circle(-160 + Math.cos(a) * 80 * far, -50 + Math.sin(a) * 42 * far, 6 + (n % 3) * 2, '#e3f7ff', {
        stroke: '#8fcfee',
        'stroke-width': 1.4,
      });
    })
    .join('');
const shaking = { move: Array.from({ length: 9 }, (_, n) => [n * 5, n % 2 ? -6 : 0, n % 2 ? 5 : 0]) };
const comes = (from, to) => ({
  scale: [
    [0, from, from, 'smooth'],
    [20, to, to],
  ],
});
const water = pieces({
  size: [250, 160],
  origin: [0, 0],
  corner: [-250, -160],
  canvas: [-270, -180, 280, 210],
  pieces: { jets: { svg: jets, at: [-36, -112] }, spatter: { svg: spatter, at: [-160, -50] } },
  animations: {
    idle: { has: [] },
    water_1: { has: ['jets'], frames: 20, moves: { jets: comes(0.1, 1) } },
    water_2: { has: ['jets'], frames: 40, moves: { jets: shaking } },
    water_3: {
      has: ['jets', 'spatter'],
      frames: 40,
      moves: {
        jets: shaking,
        spatter: {
          scale: [
            [0, 1, 1, 'smooth'],
            [10, 1.05, 1.15, 'smooth'],
            [20, 1, 0.92, 'smooth'],
            [30, 1.04, 1.12, 'smooth'],
            [40, 1, 1],
          ],
        },
      },
    },
    water_4: { has: ['jets'], frames: 20, moves: { jets: comes(1, 0.05) } },
  },
});
const drop = pieces({
  size: [20, 40],
  pieces: {
    drop: {
      svg:
        shape('M10 6 C14 13 17 17 16 22 A6.4 6.4 0 0 1 4 22 C3 17 6 13 10 6Z', '#9fe2fa', {
          stroke: '#5fb9e6',
          'stroke-width': 1.4,
        }) + oval(8, 20, 1.6, 3, '#ffffff'),
      at: [10, 6],
    },
  },
  animations: {
    idle: {
      frames: 70,
      moves: {
        drop: {
          move: [
            [0, 0, -6],
            [30, 0, -3, 'in'],
            [70, 0, 12],
          ],
          scale: [
            [0, 0.4, 0.4, 'smooth'],
            [24, 1, 1],
            [60, 1, 1.1],
            [70, 0.5, 0.5],
          ],
        },
      },
    },
  },
});

// --- towel -----------------------------------------------------------------------------------------------------------
const fringe = (x, side) =>
  Array.from({ length: 9 }, (_, n) => line(`M${x} ${25 + n * 8} l${side * 11} ${n % 2 ? 2 : -2}`, '#ffffff', 4.5)).join(
    '',
  );
const towel =
  fringe(16, -1) +
  fringe(140, 1) +
  shape(
    'M16 20 Q46 8 78 16 T140 16 Q146 50 140 88 Q110 98 78 90 T16 92 Q10 56 16 20Z',
    gradient(['#a8dcff', '#6db6f0']),
    {
      stroke: '#3f8ac9',
      'stroke-width': 3.5,
    },
  ) +
  rows([33, '#ffffff'], [43, '#ff9fbd'], [113, '#ff9fbd'], [123, '#ffffff'])
    .map(([x, color]) => line(`M${x} 19 Q${x - 5} 54 ${x} 88`, color, 6))
    .join('') +
  line('M78 22 Q70 54 78 84', '#3f8ac9', 4, { opacity: 0.3 }) +
  rows([58, 36], [64, 60], [56, 76], [94, 34], [88, 56], [97, 74])
    .map(([x, y]) => line(`M${x} ${y} q4 -5 8 0`, '#ffffff', 3, { opacity: 0.7 }))
    .join('');

export const tools = [
  picture(`${folder}table.png`, { size: [568, 480], origin: [0, 0], art: table }),
  skeleton(`${folder}brush.json`, brush),
  picture(`${folder}brush_sh.png`, { size: [170, 50], art: oval(102, 12, 66, 11, glow(['#5a3a1c99', '#5a3a1c00'])) }),
  picture(`${folder}soup_und.png`, { size: [140, 46], origin: [70, 26], art: dish }),
  picture(`${folder}soap.png`, { size: [100, 72], art: place(props.soap(88), { at: [50, 64] }) }),
  strip(`${folder}soapy_shell3.png`, { size: 100, frames: [-30, 20, 60].map(bubble) }),
  picture(`${folder}shower.png`, { size: [170, 820], origin: [90, 190], art: place(shower, { at: [90, 190] }) }),
  skeleton(`${folder}water.json`, water),
  skeleton(`${folder}drops.json`, drop),
  picture(`${folder}rag.png`, { size: [156, 108], art: towel }),
];
