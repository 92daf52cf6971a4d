// The bees: a hive that is built, flowers that bloom, honeycombs that fall.
import { icon, scene } from '#workshop';
import { bee, crawlers, film } from '#puppets';
import { pollinating } from './flowers.js';
import { building } from './hive.js';
import { catching } from './honeycombs.js';

export default [
  building,
  pollinating,
  catching,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('meadow sun clouds trees flowers'),
    figure: bee(),
    head: 82,
    reach: 60,
    scale: 1.7,
    treat: icon('sunflower', { at: [0, -44], size: 100 }),
    moves: {
      come: crawlers.hover(),
      greet: crawlers.hover({ face: { mouth: 'laugh' } }),
      wait: crawlers.hover(),
      eat: crawlers.gather(),
      joy: crawlers.hover({ frames: 60, high: 40, face: { lids: 'happy', mouth: 'laugh' } }),
    },
  }),
];
