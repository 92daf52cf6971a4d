// The snake: a home that is built for it, food in the sand, a dance out of the basket, eggs that hatch.
import { icon, scene } from '#workshop';
import { crawlers, film, snake } from '#puppets';
import { building_game } from './building.js';
import { dancing_game } from './dancing.js';
import { feeding_game, meal } from './feeding.js';
import { warming_game } from './warming.js';

export default [
  ...building_game,
  ...feeding_game,
  ...dancing_game,
  ...warming_game,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('jungle palms rocks'),
    figure: snake(),
    head: 22,
    reach: 104,
    scale: 1.6,
    treat: icon('egg', { at: [0, -26], size: 56 }),
    moves: {
      come: crawlers.slither(),
      greet: crawlers.lie({ face: { mouth: 'laugh' } }),
      wait: crawlers.lie(),
      eat: meal,
      joy: crawlers.slither({ frames: 40, depth: 60, face: { lids: 'happy', mouth: 'laugh' } }),
    },
  }),
];
