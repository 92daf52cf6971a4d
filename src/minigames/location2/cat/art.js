// The cat and her kittens: brushed, hunting, looking after her own.
import { icon, scene } from '#workshop';
import { animals, film, four_legged, guest_moves } from '#puppets';
import { brushing } from './brushing.js';
import { hunting } from './hunting.js';
import { kittens } from './kittens.js';
import { threads_and_cat } from './threads.js';

export default [
  brushing,
  hunting,
  kittens,
  threads_and_cat,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('room window rug shelf lamp'),
    figure: four_legged(animals.cat),
    head: 104,
    reach: 63,
    scale: 1.7,
    treat: icon('fish', { at: [0, -24], size: 80 }),
    plate: -165,
    moves: guest_moves,
  }),
];
