// The hens: a flock in the yard, three on their nests, eggs that break.
import { backdrop, scene, skeleton } from '#workshop';
import { alive, bird, birds, looks } from '#puppets';
import { eggs } from './eggs.js';
import { late_egg } from './film.js';
import { dish, pen } from './pen.js';
import { feeding } from './feeding.js';

// --- the flock -----------------------------------------------------------------------------------------------------
const flock = { 1: 'rooster', 2: 'white_hen', 3: 'brown_hen', 4: 'grey_hen' };
const paces = {
  Idle: birds.idle(),
  Walk: birds.walk({ speed: 2 }),
  Run: birds.run({ speed: 4.5 }),
  Eat: birds.peck({ frames: 60, times: 2 }),
  Leap: birds.jump({ frames: 40, height: 0, off: 0.05, down: 0.95 }),
};
const hens = Object.entries(flock).flatMap(([kind, look]) =>
  ['front', 'back'].map(seen =>
    skeleton(
      `sprites/spr_chicken${kind}_${seen}.json`,
      alive(bird(looks[look], seen), { scale: 0.66, motions: paces }),
    ),
  ),
);

export default [
  backdrop(
    'sprites/bg/rm_chicken_game1.png',
    scene('meadow morning sun clouds fence trees windmill@530 chicken_house@330', { horizon: 150 }),
    { shown: 0.9 },
  ),
  hens,
  feeding,
  dish,
  pen,
  eggs,
  late_egg,
];
