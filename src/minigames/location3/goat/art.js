// The goat: her games, each in a file of its own, and her film.
import { place, scene } from '#workshop';
import { animals, film, four_legged, guest_moves } from '#puppets';
import { cabbage } from '../foods.js';
import { cleaning_game } from './cleaning.js';
import { feeding_game } from './feeding.js';
import { grazing_game } from './grazing.js';

export default [
  feeding_game,
  grazing_game,
  cleaning_game,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('mountains sun clouds firs rocks flowers'),
    figure: four_legged(animals.goat),
    head: 139,
    reach: 72,
    scale: 1.45,
    treat: place(cabbage(84), { at: [0, -36] }),
    plate: -145,
    moves: guest_moves,
  }),
];
