// The bees: a hive that is built, flowers that bloom, honeycombs that fall.
import {
  box,
  clip,
  darker,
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
import { bee, both_views, built, crawlers, film, in_panel, pieces, step, swaying } from '#puppets';

// --- the hive ------------------------------------------------------------------------------------------------------
const plank = (x, y, width, height, color) =>
  box(x, y, width, height, gradient([lighter(color, 0.12), color]), {
    round: 7,
    stroke: darker(color, 0.22),
    'stroke-width': 3,
  });
const grain = (x, y, width, color) => line(`M${x} ${y} q${width / 2} 7 ${width} 0`, darker(color, 0.14), 3);
const hexagon = (x, y, r, fill) =>
  shape(
    `M${x - r} ${y} L${x - r / 2} ${y - r * 0.87} H${x + r / 2} L${x + r} ${y} L${x + r / 2} ${y + r * 0.87} H${x - r / 2}Z`,
    fill,
    { stroke: '#c9801f', 'stroke-width': 2.5, 'stroke-linejoin': 'round' },
  );
const comb = (wide, high, seed = 0) =>
  Array.from({ length: 30 }, (_, n) => [n % 3, Math.floor(n / 3)])
    .map(([column, row]) => [column * 31 - 31, row * 35 + (column % 2 ? 17 : 0) - high / 2 + 20])
    .filter(([, y]) => y < high / 2 - 14)
    .map(([x, y], n) => hexagon(x, y, 19, (n + seed) % 4 ? '#ffc23d' : '#f2a21f'))
    .join('');
const wood = '#e9b36b',
  pale = '#f6d49a';
const frame = n =>
  plank(-56, -130, 112, 22, wood) +
  plank(-50, -112, 100, 236, '#ffe2a3') +
  clip('M-46 -108H46V120H-46Z', comb(92, 230, n)) +
  shape('M-50 -112V124H50V-112', 'none', { stroke: wood, 'stroke-width': 11, 'stroke-linejoin': 'round' });
const legs =
  [-150, 150].map(x => plank(x - 17, -34, 34, 74, darker(wood, 0.14))).join('') + plank(-196, -52, 392, 30, wood);
const front =
  plank(-176, -128, 352, 250, pale) +
  [-66, -4, 58].map(y => line(`M-172 ${y} H172`, darker(pale, 0.14), 3)).join('') +
  grain(-120, -96, 80, pale) +
  grain(40, 30, 90, pale) +
  shape('M-58 122 V84 A58 46 0 0 1 58 84 V122Z', '#6b4a30') +
  place(oval(0, 0, 34, 34, '#ffd34d', { stroke: '#e0a52c', 'stroke-width': 4 }) + icon('honeybee', { size: 50 }), {
    at: [0, -62],
  });
const roof =
  shape(
    'M-226 46 L-176 -44 Q-168 -56 -152 -56 L152 -56 Q168 -56 176 -44 L226 46 Q228 58 214 58 L-214 58 Q-228 58 -226 46Z',
    gradient(['#ff8f6b', '#e2634a']),
    { stroke: '#b8452f', 'stroke-width': 4 },
  ) +
  line('M-196 24 H196 M-178 -10 H178', '#c9523b', 4) +
  [-120, -40, 40, 120].map(x => line(`M${x} -10 v34`, '#c9523b', 4)).join('');
const steps = [
  step(legs, [260, 518], [400, 100]),
  step(plank(-190, -14, 380, 28, pale), [260, 464], [384, 40]),
  step(plank(-17, -128, 34, 254, wood) + grain(-10, -40, 20, wood), [96, 326], [150, 260]),
  step(plank(-17, -128, 34, 254, wood) + grain(-10, 20, 20, wood), [424, 326], [150, 260]),
  ...[150, 260, 370].map((x, n) => step(frame(n), [x, 326], [120, 262])),
  step(
    plank(-170, -126, 340, 248, darker(wood, 0.2)) +
      [-40, 44].map(y => line(`M-166 ${y} H166`, darker(wood, 0.32), 4)).join('') +
      grain(-110, -80, 70, darker(wood, 0.2)),
    [260, 326],
    [346, 260],
  ),
  step(front, [260, 328], [356, 256]),
  step(roof, [260, 158], [460, 120]),
];
const hive = built({
  size: [520, 600],
  steps,
  order: [0, 1, 7, 2, 3, 4, 5, 6, 8, 9],
  base: oval(260, 558, 220, 24, '#22420f', { opacity: 0.2 }),
});

// --- flowers -------------------------------------------------------------------------------------------------------
const petals = (count, long, wide, color) =>
  Array.from({ length: count }, (_, n) =>
    place(oval(0, -long * 0.62, wide, long * 0.5, color, { stroke: darker(color, 0.14), 'stroke-width': 1.4 }), {
      turn: (n * 360) / count,
    }),
  ).join('');
const cup = color =>
  shape('M-19 -14 Q-11 -4 -8 -20 Q0 -6 8 -20 Q11 -4 19 -14 C22 12 12 20 0 20 C-12 20 -22 12 -19 -14Z', color, {
    stroke: darker(color, 0.16),
    'stroke-width': 1.6,
  }) + line('M0 -4 V14', darker(color, 0.12), 2);
const heart = (r, color) => oval(0, 0, r, r, color, { stroke: darker(color, 0.2), 'stroke-width': 1.6 });
const blossoms = [
  ['#ffffff', color => petals(10, 26, 6, color) + heart(9, '#ffc933')],
  ['#ff6f7d', cup],
  ['#ffc53a', color => petals(14, 28, 5.5, color) + heart(12, '#8a5a34')],
  ['#b58cf0', color => petals(6, 26, 9.5, color) + heart(7, '#ffe27a')],
  ['#5aa8f0', color => petals(5, 26, 11, color) + heart(8, '#fff3c0')],
  ['#ff9a3d', cup],
  ['#ff8fc0', color => petals(8, 27, 8, color) + petals(8, 15, 5, lighter(color, 0.4)) + heart(6, '#ffd84d')],
];
const leaf = 'M0 0 C-8 -14 -26 -14 -30 -8 C-24 4 -10 6 0 0Z';
const flower = ([color, draw]) => {
  const stem =
    line('M40 104 Q38 76 40 46', '#5aa43a', 5.5) +
    place(shape(leaf, '#6fbf48'), { at: [40, 92] }) +
    place(shape(leaf, '#5fae3c'), { at: [40, 84], mirror: true });
  const bud = place(
    shape('M0 14 C-13 12 -13 -8 0 -22 C13 -8 13 12 0 14Z', color) +
      shape('M-11 2 Q-6 16 0 16 Q6 16 11 2 Q4 8 0 -4 Q-4 8 -11 2Z', '#6fbf48'),
    { at: [40, 46] },
  );
  const sway = { blossom: { turn: swaying(4) }, stem: { turn: swaying(1.6) } };
  return pieces({
    size: [80, 110],
    origin: [40, 104],
    pieces: {
      stem: { svg: stem, at: [40, 104] },
      bud: { svg: bud, at: [40, 58], parent: 'stem' },
      blossom: { svg: place(draw(color), { at: [40, 36] }), at: [40, 48], parent: 'stem' },
    },
    animations: {
      action_0: { has: [], comes: { stem: 0, bud: 12 }, frames: 40 },
      idle_0: { has: ['stem', 'bud'], frames: 60, moves: { stem: { turn: swaying(2) } } },
      action_1: { has: ['stem'], goes: { bud: 0 }, comes: { blossom: 10 }, frames: 40 },
      idle_1: { has: ['stem', 'blossom'], moves: sway },
    },
  });
};

// --- the shovel: its scoop around (51, 57), the handle to the right -----------------------------------------------------
const scoop = shape(
  'M30 40 C4 40 0 52 2 62 C4 76 30 78 62 74 L66 50 C52 44 44 40 30 40Z',
  gradient(['#9fb0bd', '#74889a']),
  { stroke: '#5d7080', 'stroke-width': 2.5 },
);
const handle =
  line('M62 62 L92 58', '#7d8f9d', 8) + line('M92 58 L128 53', '#e2604a', 15) + line('M98 55 L124 51', '#ff9a83', 4);
const earth =
  shape('M8 56 C10 36 22 42 28 34 C38 26 44 38 52 40 C62 44 62 52 62 58 C46 64 22 64 8 56Z', '#8a5f3a') +
  oval(26, 46, 5, 3, '#a97c50') +
  oval(44, 50, 4, 3, '#a97c50');
const shovel = pieces({
  size: [140, 100],
  origin: [51, 57],
  pieces: { earth: { svg: earth, at: [34, 50] }, shovel: { svg: handle + scoop, at: [110, 56] } },
  animations: {
    action: {
      frames: 40,
      goes: { earth: 22 },
      moves: {
        shovel: {
          turn: [
            [0, 0, 'smooth'],
            [16, -34, 'smooth'],
            [28, -30, 'smooth'],
            [40, 0],
          ],
        },
        earth: {
          move: [
            [0, 0, 0, 'smooth'],
            [12, 0, 14, 'in'],
            [26, -10, 56],
          ],
          scale: [
            [0, 1, 1],
            [26, 1, 1],
            [34, 0.01, 0.01],
          ],
        },
      },
    },
  },
});

// --- bees and honey ------------------------------------------------------------------------------------------------
const worker = both_views(bee, {
  scale: 0.5,
  right: true,
  size: [110, 90],
  origin: [55, 45],
  feet: [52, 86],
  named: (motion, view) => `${motion}_${view - 1}`,
  motions: { flight: crawlers.hover({ frames: 60, high: 6 }), action: crawlers.gather({ frames: 60, high: 6 }) },
});

const cells = [
  [-26, -15],
  [0, -30],
  [26, -15],
  [-26, 15],
  [0, 0],
  [26, 15],
  [0, 30],
]
  .map(([x, y], n) => hexagon(50 + x, 52 + y, 17, n % 3 ? '#ffc23d' : '#ffd668'))
  .join('');
const dripping =
  shape(
    'M14 62 C12 84 22 92 26 80 C30 72 36 76 38 90 C40 108 52 108 54 92 C56 78 62 78 66 86 C72 96 84 90 86 62 Q50 84 14 62Z',
    '#ffb01f',
    { opacity: 0.92 },
  ) + oval(32, 72, 4, 7, '#ffe6a0');
const honeycomb = pieces({
  size: [101, 113],
  pieces: { comb: { svg: cells + dripping, at: [50, 50] } },
  animations: {
    action: {
      frames: 120,
      moves: {
        comb: {
          scale: [
            [0, 0.1, 0.1, 'smooth'],
            [10, 1.15, 1.15, 'smooth'],
            [18, 1, 1],
            [40, 1, 1, 'smooth'],
            [52, 1.06, 0.94, 'smooth'],
            [60, 0.94, 1.08],
            [120, 1, 1],
          ],
          turn: [
            [18, 0, 'smooth'],
            [26, 7, 'smooth'],
            [38, -7, 'smooth'],
            [50, 0],
            [120, 14],
          ],
          move: [
            [0, 0, 0],
            [60, 0, 0, 'in'],
            [120, 0, 520],
          ],
        },
      },
    },
  },
});

export default [
  skeleton('games/tesk_2/bee/mini1/spr_beehive.json', hive),
  steps.map((one, n) =>
    picture(`games/tesk_2/bee/mini1/spr_beehive_${n}.png`, { size: [120, 90], art: in_panel(one) }),
  ),
  blossoms.map((one, n) => skeleton(`games/tesk_2/bee/mini2/spr_bee_mini2_flower_${n}.json`, flower(one))),
  picture('games/tesk_2/bee/mini2/spr_bee_mini2_shovel.png', {
    size: [140, 100],
    origin: [51, 57],
    art: handle + scoop,
  }),
  picture('games/tesk_2/bee/mini2/spr_bee_mini2_shovel2.png', {
    size: [140, 100],
    origin: [51, 57],
    art: earth + handle + scoop,
  }),
  skeleton('games/tesk_2/bee/mini2/spr_bee_mini2_shovel_anim.json', shovel),
  skeleton('games/tesk_2/bee/mini3/spr_bee.json', worker),
  skeleton('games/tesk_2/bee/mini3/spr_bee_mini3_honeycomb.json', honeycomb),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('meadow sun clouds trees flowers'),
    figure: bee(),
    head: 82,
    reach: 60,
    scale: 1.7,
    treat: icon('sunflower', { at: [0, -44], size: 100 }),
    moves: {
      come: crawlers.hover(),
      greet: crawlers.hover({ face: { mouth: 'laugh' } }),
      wait: crawlers.hover(),
      eat: crawlers.gather(),
      joy: crawlers.hover({ frames: 60, high: 40, face: { lids: 'happy', mouth: 'laugh' } }),
    },
  }),
];
