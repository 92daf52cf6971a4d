// The hens: a flock in the yard, three on their nests, eggs that break.
import { icon, oval, place, props, scene, shape, skeleton } from '#workshop';
import { adding, alive, bird, birds, film, looks, pieces, together } from '#puppets';
import { feeding } from './feeding.js';

// --- the flock -----------------------------------------------------------------------------------------------------
const flock = { 1: 'rooster', 2: 'white_hen', 3: 'brown_hen', 4: 'grey_hen' };
const paces = {
  Idle: birds.idle(),
  Walk: birds.walk({ speed: 2 }),
  Run: birds.run({ speed: 4.5 }),
  Eat: birds.peck({ frames: 60, times: 2 }),
};
const hens = Object.entries(flock).flatMap(([kind, look]) =>
  ['front', 'back'].map(seen =>
    skeleton(
      `sprites/spr_chicken${kind}_${seen}.json`,
      alive(bird(looks[look], seen), { scale: 0.66, motions: paces }),
    ),
  ),
);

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
      scale: 1.2,
      size: [290, 260],
      origin: [145, 130],
      feet: [145, 196],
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

export default [
  hens,
  feeding,
  sitting,
  skeleton('sprites/spr_egg_destroy.json', broken),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('yard sun clouds barn_house fence hay'),
    figure: bird(looks.white_hen),
    head: 124,
    reach: 52,
    scale: 1.7,
    treat: icon('ear-of-corn', { at: [0, -34], size: 76 }),
    moves: {
      come: birds.walk({ speed: 4.8 }),
      greet: birds.call(),
      wait: birds.idle(),
      eat: birds.peck(),
      joy: birds.joy(),
    },
  }),
];
