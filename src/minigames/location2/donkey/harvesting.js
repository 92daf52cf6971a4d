// Grapes: the vine, the donkey that carries them in its basket, and the barrel in the yard.
import {
  backdrop,
  circle,
  clip,
  darker,
  gradient,
  landmarks,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  random,
  scene,
  shape,
  skeleton,
} from '#workshop';
import { adding, call, idle, joy, pieces, puppet, swaying, walk } from '#puppets';

// --- grapes ----------------------------------------------------------------------------------------------------------
const leaf = (x, y, turn, size = 1, color = '#6fb83f') =>
  place(
    shape(
      'M0 0 C-30 -4 -44 -30 -34 -48 C-22 -44 -16 -48 -12 -62 C4 -56 10 -50 12 -40 C26 -44 38 -36 40 -20 C30 -6 14 2 0 0Z',
      color,
      { stroke: darker(color, 0.25), 'stroke-width': 3 },
    ) + line('M0 0 L-8 -44 M0 0 L24 -26 M0 0 L-24 -24', darker(color, 0.25), 2.5),
    { at: [x, y], turn, scale: size },
  );
const grape = (x, y, color) =>
  circle(x, y, 11, color, { stroke: darker(color, 0.25), 'stroke-width': 2 }) +
  circle(x - 4, y - 4, 3, lighter(color, 0.6));
const bunch = color =>
  line('M0 -44 Q3 -36 0 -28', '#7a5232', 5) +
  [4, 3, 4, 3, 2, 1]
    .flatMap((many, row) =>
      Array.from({ length: many }, (_, n) => grape((n - (many - 1) / 2) * 17, -22 + row * 11.5, color)),
    )
    .join('') +
  leaf(4, -24, 70, 0.42);

// --- the vine, in the room's coordinates: bunches hang from its stalks -----------------------------------------------
const stalks = [
  [165, 180],
  [285, 155],
  [450, 165],
  [650, 150],
  [840, 130],
];
const post = x => line(`M${x} 30 V360`, '#8a5f3a', 22) + line(`M${x - 3} 30 V358`, '#b98456', 12);
const trellis =
  [-120, 20, 1004, 1150].map(post).join('') +
  stalks.map(([x, y]) => line(`M${x - 6} 50 Q${x + 6} ${(50 + y) / 2 - 20} ${x} ${y - 40}`, '#7a5232', 6)).join('') +
  line('M-240 50 C0 24 200 66 420 46 C600 30 800 62 1270 40', '#7a5232', 22) +
  line('M-240 46 C0 20 200 62 420 42 C600 26 800 58 1270 36', '#a97a4e', 8);
const leaves = Array.from({ length: 34 }, (_, n) => [
  -190 + n * 43,
  62 - (n % 3) * 17,
  ((n * 47) % 90) - 45 + (n % 2) * 180,
  0.9 + (n % 3) * 0.16,
  ['#6fb83f', '#7cc447', '#5fae4a'][n % 3],
]);
const vine = pieces({
  size: [1024, 360],
  origin: [512, 337],
  canvas: [-250, -60, 1524, 260],
  pieces: {
    ...Object.fromEntries(leaves.map(([x, y, ...how], n) => [`leaf_${n}`, { svg: leaf(x, y, ...how), at: [x, y] }])),
  },
  animations: {
    idle: {
      frames: 120,
      moves: Object.fromEntries(leaves.map((_, n) => [`leaf_${n}`, { turn: swaying(n % 2 ? 4 : -4, 120) }])),
    },
  },
});

// --- the donkey: its basket is full of slots that the game fills -----------------------------------------------------
function with_basket(figure) {
  const [x, y] = figure.bones.torso.at,
    spots = [
      [40, -16],
      [6, -16],
      [24, -20],
      [36, -34],
      [12, -33],
    ];
  return adding(
    figure,
    'body',
    [
      {
        slot: 'strap',
        bone: 'torso',
        svg:
          shape(
            `M${x - 30} ${y - 44} Q${x} ${y - 36} ${x + 40} ${y - 44} L${x + 44} ${y} Q${x} ${y + 10} ${x - 32} ${y}Z`,
            '#d9574c',
          ) + oval(x + 20, y - 10, 45, 11, '#6b4320'),
      },
      ...spots.map((_, n) => ({ slot: `vin${n + 1}`, bone: `vin${n + 1}` })),
      { slot: 'basket', bone: 'torso', svg: place(props.basket_front(94, '#d99a55', 50), { at: [x + 20, y + 40] }) },
    ],
    Object.fromEntries(spots.map(([dx, dy], n) => [`vin${n + 1}`, { parent: 'torso', at: [x + 4 + dx, y + dy] }])),
  );
}
const porter = puppet('donkey', 'front', {
  scale: 1.35,
  mirror: true,
  size: [400, 360],
  origin: [200, 100],
  feet: [185, 340],
  dress: with_basket,
  motions: { idle: idle(), walk: walk({ speed: 7 }), action_0: joy(), action_1: call(), action_2: joy() },
});

// --- the barrel, around its mouth; grapes lie between its back and its front -----------------------------------------
const wood = '#c98f55',
  edge = { stroke: darker(wood, 0.3), 'stroke-width': 4, 'stroke-linejoin': 'round' },
  belly = 'M-112 0 C-140 90 -136 170 -104 240 Q0 268 104 240 C136 170 140 90 112 0 Q0 44 -112 0Z';
const hoop = (y, wide) =>
  line(`M${-wide} ${y} Q0 ${y + 42} ${wide} ${y}`, '#6f7a86', 17) +
  line(`M${-wide} ${y - 4} Q0 ${y + 38} ${wide} ${y - 4}`, '#a5b0bb', 5);
const barrel_front =
  oval(0, 246, 140, 20, '#2d5a1e', { opacity: 0.2 }) +
  shape(belly, gradient([lighter(wood, 0.2), wood]), edge) +
  clip(
    belly,
    [-66, -22, 22, 66].map(x => line(`M${x} 0 Q${x * 1.3} 120 ${x * 0.95} 270`, darker(wood, 0.16), 4)),
    hoop(52, 132),
    hoop(188, 134),
  ) +
  line('M-112 0 Q0 44 112 0', lighter(wood, 0.3), 10);
const barrel_back =
  oval(0, 0, 114, 26, darker(wood, 0.45), edge) + line('M-112 0 A112 25 0 0 1 112 0', lighter(wood, 0.3), 9);

// --- where it happens ------------------------------------------------------------------------------------------------
/// Rows of vines on the slope.
const next = random('vineyard');
const rows = [286, 318, 356]
  .map((y, row) =>
    Array.from({ length: 26 - row * 4 }, (_, n) => {
      const size = 0.55 + row * 0.16,
        x = -180 + (n * 1400) / (25 - row * 4);
      return place(
        line('M0 0 V-50', '#9a6a43', 7) +
          oval(0, -46, 34, 24, ['#6fb83f', '#5fae4a', '#7cc447'][n % 3]) +
          oval(-8, -54, 16, 9, '#a5d86e', { opacity: 0.7 }) +
          [0, 1, 2].map(() => circle(next() * 40 - 20, -40 + next() * 12, 5, '#8a5cc4')).join(''),
        { at: [x, y], scale: size },
      );
    }).join(''),
  )
  .join('');

/// Short enough to pass between the donkey's ears and the buttons.
const train = place(landmarks.train(), { at: [768, 246], scale: 0.8 });

const folder = 'games/tesk_2/donkey/';
export const harvest = [
  backdrop(
    `${folder}rm_donkey_game2.png`,
    scene('meadow autumn sun clouds', { land: 'lake', add: train + rows + trellis }),
  ),
  backdrop(`${folder}rm_donkey_game2_2.png`, scene('yard autumn clouds trees donkey_house@540 fence')),
  skeleton(`${folder}mini2/osel.json`, porter),
  skeleton(`${folder}mini2/vinograd.json`, vine, { density: 1.8 }),
  ...['#9a62d0', '#9fd04a', '#d65a86'].map((color, n) =>
    picture(`sprites/spr_donkey_mini2_grapes${n}.png`, { size: [78, 98], art: place(bunch(color), { at: [39, 49] }) }),
  ),
  picture('sprites/obj_barrel_b.png', {
    size: [250, 80],
    origin: [125, 40],
    art: place(barrel_back, { at: [125, 40] }),
  }),
  picture('sprites/obj_barrel_f.png', {
    size: [290, 290],
    origin: [145, 15],
    art: place(barrel_front, { at: [145, 15] }),
  }),
];
