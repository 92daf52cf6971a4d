// The chameleon: each game has its own recipes; here is the film.
import { icon, scene } from '#workshop';
import { chameleon, chameleon_colors, crawlers, film } from '#puppets';
import fountain from './fountain.js';
import hiding from './hiding.js';
import hunting from './hunting.js';
import moulting from './moulting.js';

export default [
  hunting,
  hiding,
  fountain,
  moulting,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('jungle palms flowers'),
    figure: chameleon('front', chameleon_colors),
    head: 84,
    reach: 78,
    scale: 1.7,
    treat: icon('strawberry', { at: [0, -30], size: 70 }),
    moves: {
      come: crawlers.plod({ frames: 40 }),
      greet: crawlers.idle({ face: { mouth: 'laugh' } }),
      wait: crawlers.idle(),
      eat: crawlers.nibble(),
      joy: crawlers.joy(),
    },
  }),
];
