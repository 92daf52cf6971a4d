// The ox: strong before the plough, patient before the cart, content in its stall.
import { icon, scene } from '#workshop';
import { animals, film, four_legged, guest_moves } from '#puppets';
import { hay } from './hay.js';
import { loading } from './loading.js';
import { ploughing } from './ploughing.js';

export default [
  ploughing,
  loading,
  hay,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('field sun clouds trees barn_house'),
    figure: four_legged(animals.ox),
    head: 126,
    reach: 78,
    scale: 1.55,
    treat: icon('sheaf-of-rice', { at: [0, -40], size: 90 }),
    moves: guest_moves,
  }),
];
