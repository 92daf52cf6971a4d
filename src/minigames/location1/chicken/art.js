// The hens: a flock in the yard, three on their nests, eggs that break.
import { props, rows, scene, shape, skeleton } from '#workshop';
import { alive, bird, birds, looks, story } from '#puppets';
import { eggs } from './eggs.js';
import { pen } from './pen.js';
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

// --- the film: three eggs hatch, the last one late ------------------------------------------------------------------
const gait = speed => (speed > 6 ? birds.run : birds.walk)({ speed });
const yellow = bird(looks.yellow_chick);
const shell = up =>
  shape(
    up
      ? 'M-27 4 C-27 -16 -18 -34 0 -34 C18 -34 27 -16 27 4 L18 -4 L9 5 L0 -4 L-9 5 L-18 -4Z'
      : 'M-27 2 L-18 -6 L-9 3 L0 -6 L9 3 L18 -6 L27 2 C27 24 14 32 0 32 C-14 32 -27 24 -27 2Z',
    '#fffaf0',
    { stroke: '#d8b98a', 'stroke-width': 2 },
  );
/// A chick that comes out of its egg at `hatches`, and then does what follows.
const hatching = (n, x, hatches, does) => {
  const rocks = [0, 12, 24, 36, 48].map((after, k) => [hatches - 50 + after, [0, -9, 9, -9, 0][k]]);
  return {
    chick: {
      name: `chick_${n}`,
      figure: yellow,
      scale: 0.68,
      ground: 446,
      from: x,
      looks: -1,
      gait,
      does: [[hatches + 30, birds.idle(), -1], ...does],
      appears: hatches,
    },
    low: {
      name: `shell_${n}`,
      svg: shell(false),
      goes: rows([0, x, 420]),
      turns: [[0, 0], ...rocks],
      shows: rows([0, 1.1], [hatches + 24, 1.1], [hatches + 40, 0]),
    },
    top: {
      name: `cap_${n}`,
      svg: shell(true),
      goes: rows([0, x, 420], [hatches, x, 420, 'out'], [hatches + 14, x + 22, 330, 'in'], [hatches + 30, x + 50, 440]),
      turns: [[0, 0], ...rocks, [hatches + 30, 170]],
      shows: rows([0, 1.1], [hatches + 40, 1.1], [hatches + 56, 0]),
    },
  };
};
const joy = birds.joy();
const brood = [
  hatching(1, 280, 390, rows([520, joy, -1], [640, birds.idle(), -1], [880, joy, -1], [950, 1150])),
  hatching(2, 380, 450, rows([560, joy, -1], [640, birds.idle(), -1], [880, joy, -1], [950, 1200])),
  hatching(3, 480, 700, rows([880, joy, -1], [950, 1250])),
];
const ending = story(new URL('./film.json', import.meta.url), {
  scene: scene('yard sun clouds barn_house fence hay'),
  cast: [
    {
      name: 'hen',
      figure: bird(looks.white_hen),
      scale: 1.6,
      ground: 440,
      from: 1180,
      gait,
      does: [
        [100, 660],
        [180, birds.call()],
        [200, birds.idle()],
        [250, 380],
        [350, birds.sit()],
        [385, 680],
        [560, birds.idle(), 1],
        [650, birds.idle({ frames: 90 })],
        [700, birds.peck({ frames: 50, times: 2 })],
        [880, joy],
        [950, 1250],
      ],
    },
    { name: 'nest', svg: props.nest(340), goes: [[0, 380, 452]] },
    ...brood.map(({ chick }) => chick),
    ...brood.flatMap(({ low, top }) => [low, top]),
  ],
});

export default [hens, feeding, pen, eggs, ending];
