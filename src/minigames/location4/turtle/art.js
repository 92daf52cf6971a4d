// The turtle: her games, each in a file of its own, and her film.
import { icon, scene } from '#workshop';
import { crawlers, film, turtle } from '#puppets';
import { feeding_game } from './feeding.js';
import { furnishing_game } from './furnishing.js';
import { hatching_game } from './hatching.js';
import { washing_game } from './washing/washing.js';

export default [
  feeding_game,
  furnishing_game,
  washing_game,
  hatching_game,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('beach sun clouds palms'),
    figure: turtle(),
    head: 60,
    reach: 82,
    scale: 1.7,
    treat: icon('leafy-green', { at: [0, -34], size: 80 }),
    moves: {
      come: crawlers.plod({ frames: 40 }),
      greet: crawlers.idle({ face: { mouth: 'laugh' } }),
      wait: crawlers.idle(),
      eat: crawlers.nibble({ low: 8 }),
      joy: crawlers.joy(),
    },
  }),
];
