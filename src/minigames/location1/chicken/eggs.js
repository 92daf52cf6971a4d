// The hen house: hens on their nests, a basket, eggs that break.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  gradient,
  lighter,
  line,
  outline,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
  strip,
  things,
} from '#workshop';
import { adding, alive, bird, birds, looks, pieces, together } from '#puppets';

// --- on the nest ---------------------------------------------------------------------------------------------------
const on_nest = figure =>
  adding({ ...figure, bones: { ...figure.bones, nest: { at: [0, 0] } } }, 'mouth', [
    { slot: 'nest', bone: 'nest', svg: place(props.nest(), { at: [4, 2] }) },
  ]);
const shaken = motion => rig => {
  const { pose, ...rest } = motion;
  return {
    ...rest,
    pose: (t, ...more) =>
      together(pose(t, rig, ...more.slice(1)), {
        nest: { turn: 3 * Math.sin(12 * Math.PI * t) * Math.sin(Math.PI * t) },
      }),
  };
};
const sitting = Object.entries({ 0: 'white_hen', 2: 'brown_hen', 4: 'grey_hen' }).map(([kind, look]) =>
  skeleton(
    `sprites/s_chiken_game2_${kind}.json`,
    alive(bird(looks[look]), {
      scale: 0.95,
      size: [230, 200],
      origin: [115, 156],
      feet: [115, 158],
      dress: on_nest,
      motions: { Idle: birds.sit(), Shoot: shaken(birds.lay({ frames: 48, drop: 0.3 })) },
    }),
  ),
);

// --- eggs ----------------------------------------------------------------------------------------------------------
const egg = 'M0 -34 C18 -34 27 -8 27 8 C27 24 14 32 0 32 C-14 32 -27 24 -27 8 C-27 -8 -18 -34 0 -34Z';
const crack = 'M-30 0 L-16 -8 L-6 4 L6 -8 L16 4 L30 -4';
const half = (color, lower) =>
  shape(
    lower
      ? `${crack} C28 24 14 32 0 32 C-14 32 -27 24 -27 6Z`
      : `M-27 -2 L-16 -8 L-6 4 L6 -8 L16 4 L27 -4 C26 -16 16 -34 0 -34 C-16 -34 -26 -16 -27 -2Z`,
    color,
    { stroke: '#d8b98a', 'stroke-width': 2 },
  );
const yolk =
  shape('M-56 24 C-60 8 -30 10 -20 4 C0 -4 30 4 40 10 C62 12 62 34 40 36 C10 42 -50 42 -56 24Z', '#ffffff', {
    stroke: '#ece4d2',
    'stroke-width': 2,
  }) +
  oval(2, 18, 17, 12, '#ffb92e') +
  oval(-3, 14, 5, 3, '#ffe08a');
const at = { at: [65, 56] },
  shells = { white: '#fffaf0', brown: '#e9b27c' };
const breaking = color => ({
  frames: 24,
  has: [],
  goes: { [`${color}_whole`]: 0 },
  comes: { yolk: 4 },
  slots: {
    [`${color}_whole`]: {
      attachment: [
        [0, `${color}_whole`],
        [4, null],
      ],
    },
    ...Object.fromEntries(
      ['top', 'low'].map(part => [
        `${color}_${part}`,
        {
          attachment: [
            [0, null],
            [4, `${color}_${part}`],
          ],
        },
      ]),
    ),
  },
  moves: {
    [`${color}_top`]: {
      move: [
        [4, 0, 0, 'out'],
        [14, 30, -14, 'in'],
        [24, 38, 12],
      ],
      turn: [
        [4, 0, 'out'],
        [24, 100],
      ],
    },
    [`${color}_low`]: {
      move: [
        [4, 0, 0, 'out'],
        [24, -26, 6],
      ],
      turn: [
        [4, 0],
        [24, -28],
      ],
    },
    [`${color}_whole`]: {
      scale: [
        [0, 1, 1],
        [4, 1.12, 0.86],
      ],
    },
  },
});
const broken = pieces({
  size: [130, 100],
  origin: [65, 56],
  pieces: {
    yolk: { svg: place(yolk, at), at: [65, 76] },
    ...Object.fromEntries(
      Object.entries(shells).flatMap(([color, paint]) => [
        [`${color}_low`, { svg: place(half(paint, true), at), at: [65, 66] }],
        [`${color}_top`, { svg: place(half(paint), at), at: [65, 40] }],
        [
          `${color}_whole`,
          {
            svg: place(
              shape(egg, paint, { stroke: '#d8b98a', 'stroke-width': 2 }) +
                oval(-9, -12, 5, 9, '#ffffff', { opacity: 0.7 }),
              at,
            ),
            at: [65, 86],
          },
        ],
      ]),
    ),
  },
  animations: { brown_egg: breaking('brown'), white_egg: breaking('white') },
});

// --- the hen house -------------------------------------------------------------------------------------------------
/// One board for each nest, even for those that are still empty.
const boards = [
  [200, 240],
  [478, 243],
  [788, 231],
  [320, 364],
  [628, 363],
].map(
  ([x, y]) =>
    [-56, 56].map(dx => shape(`M${x + dx - 6} ${y + 12} h12 v20 q0 6 -6 6 q-6 0 -6 -6Z`, '#8a5a33')).join('') +
    box(x - 80, y - 6, 160, 18, gradient(['#efc48d', '#d09a5c']), { round: 7, stroke: '#8a5a33', 'stroke-width': 3 }) +
    box(x - 72, y + 14, 144, 7, '#000000', { round: 3, opacity: 0.12 }),
);

// --- the basket ----------------------------------------------------------------------------------------------------
const wicker = '#d99a55',
  rim = { stroke: darker(wicker, 0.25), 'stroke-width': 3 };
const sides = 'M-134 -102 L-78 2 Q0 14 78 2 L134 -102 Q0 50 -134 -102Z';
const weave = Array.from({ length: 9 }, (_, row) =>
  Array.from({ length: 15 }, (_, n) =>
    line(
      `M${-134 + (n + (row % 2) * 0.5) * 18} ${-88 + row * 13} q6 -5 12 0`,
      row % 2 ? lighter(wicker, 0.25) : darker(wicker, 0.16),
      8,
    ),
  ),
);
/// A red cloth inside makes every egg stand out.
const cloth = '#e2635a',
  inside = 'M-132 -102 Q0 -70 132 -102 L78 0 H-78Z',
  checks = line(
    'M-96 -96 L-58 0 M-64 -90 L-38 0 M-32 -86 L-19 0 M0 -84 V0 M32 -86 L19 0 M64 -90 L38 0 M96 -96 L58 0 ' +
      'M-120 -72 Q0 -44 120 -72 M-110 -46 Q0 -18 110 -46',
    '#f6a79f',
    5,
  );
const handle = 'M-122 -100 C-112 -236 112 -236 122 -100';
const in_basket = art => place(art, { at: [150, 229] });
const basket_back =
  oval(0, 4, 88, 11, '#3b2a14', { opacity: 0.2 }) +
  line(handle, darker(wicker, 0.3), 20) +
  line(handle, wicker, 14) +
  line(handle, lighter(wicker, 0.35), 14, { 'stroke-dasharray': '7 11', 'stroke-linecap': 'butt' }) +
  oval(0, -102, 134, 22, darker(cloth, 0.2), rim) +
  shape('M-132 -100 L-78 0 H78 L132 -100Z', gradient([darker(cloth, 0.12), cloth])) +
  clip(inside, checks);
const basket_front =
  shape(sides, wicker, rim) +
  clip(sides, weave) +
  line('M-134 -102 Q0 50 134 -102', darker(wicker, 0.25), 17) +
  line('M-134 -102 Q0 50 134 -102', lighter(wicker, 0.35), 12);

/// Morning light comes in between the nests.
const porthole = place(
  circle(0, 0, 62, '#9a6a43') +
    clip(
      'M-52 0 A52 52 0 0 1 52 0 A52 52 0 0 1 -52 0Z',
      box(-52, -52, 104, 104, gradient(['#8fcdf0', '#e6f4ee', '#ffe9b8'])) +
        circle(-20, -12, 15, '#ffd34d') +
        place(things.cloud(56), { at: [24, -18] }) +
        oval(-24, 52, 70, 30, '#a9dc78') +
        oval(40, 56, 60, 30, '#86cc48') +
        place(things.fruit_tree(60, '#6fb83f', '#f26a55'), { at: [24, 34] }),
    ) +
    line('M0 -52 V52 M-52 0 H52', '#b5825a', 7),
  { at: [634, 136] },
);

export const eggs = [
  backdrop(
    'sprites/bg/rm_chicken_game2.png',
    scene('barn bales', { horizon: 440, wall: '#8fc0ae', add: porthole + boards.join('') }),
    {
      shown: 0.9,
    },
  ),
  sitting,
  strip('sprites/spr_chicken_mini2_egg.png', {
    size: [72, 84],
    frames: Object.values(shells).map(paint => outline(place(props.egg(paint, 74), { at: [36, 79] }), 3, '#96602f')),
  }),
  skeleton('sprites/spr_egg_destroy.json', broken),
  picture('sprites/s_basket_back.png', { size: [300, 240], origin: [150, 155], art: in_basket(basket_back) }),
  picture('sprites/s_basket.png', { size: [300, 240], origin: [150, 155], art: in_basket(basket_front) }),
  picture('sprites/s_basket_to_come.png', {
    size: [300, 240],
    origin: [150, 155],
    art: place(in_basket(basket_back + basket_front), { opacity: 0.7 }),
  }),
];
