// The lama: her games, each in a file of its own, and her film.
import { icon, scene } from '#workshop';
import { animals, film, four_legged, guest_moves } from '#puppets';
import { feeding_game } from './feeding.js';
import { shearing_game } from './shearing.js';
import { shelter_game } from './shelter.js';

export default [
  shelter_game,
  feeding_game,
  shearing_game,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('mountains sun clouds rocks flowers'),
    figure: four_legged(animals.lama),
    head: 209,
    reach: 73,
    scale: 1.15,
    treat: icon('red-apple', { at: [0, -32], size: 74 }),
    plate: -185,
    moves: guest_moves,
  }),
];
