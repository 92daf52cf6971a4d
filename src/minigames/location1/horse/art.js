// The horse's pictures, game by game, and its film.
import { icon, scene } from '#workshop';
import { animals, blend, chew, film, four_legged, guest_moves, hold, new_coats, together, with_skin } from '#puppets';
import { hay } from './hay.js';
import { ploughing } from './ploughing.js';
import { shoeing } from './shoeing.js';

/// Its head stays down until the apple is gone.
const nibble = {
  frames: 135,
  pose: (t, rig) => together(blend({}, rig.graze, hold(t, 0, 0.14, 0.86, 0.98)), chew({ chews: 8 }).pose(t, rig)),
};

export default [
  hay,
  shoeing,
  ploughing,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('meadow sun clouds fence hay flowers'),
    figure: with_skin(four_legged(animals.horse), 'skin', new_coats.horse),
    head: 190,
    reach: 82,
    scale: 1.2,
    treat: icon('red-apple', { at: [0, -32], size: 74 }),
    moves: { ...guest_moves, eat: nibble },
  }),
];
