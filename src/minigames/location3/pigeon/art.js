// The pigeon: its games, each in a file of its own, and its film.
import { icon, scene } from '#workshop';
import { bird, birds, film, looks } from '#puppets';
import { building_game } from './building.js';
import { cat_game } from './cat.js';
import { post_game } from './post.js';
import { feeding_game } from './yard.js';

export default [
  feeding_game,
  post_game,
  building_game,
  cat_game,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('yard sun clouds trees fence'),
    figure: bird(looks.pigeon),
    head: 120,
    reach: 46,
    scale: 1.7,
    treat: icon('pretzel', { at: [0, -26], size: 64 }),
    moves: birds.guest_moves,
  }),
];
