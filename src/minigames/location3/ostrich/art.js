// The ostrich: its games, each in a file of its own, and its film.
import { icon, scene } from '#workshop';
import { bird, birds, film, looks } from '#puppets';
import { crafts_game } from './crafts.js';
import { incubator_game } from './incubator.js';
import { yard_game } from './yard.js';

export default [
  yard_game,
  incubator_game,
  crafts_game,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('savanna sun clouds acacias'),
    figure: bird(looks.ostrich),
    head: 238,
    reach: 90,
    scale: 1.05,
    treat: icon('watermelon', { at: [0, -30], size: 76 }),
    moves: birds.guest_moves,
  }),
];
