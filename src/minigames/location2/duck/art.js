// The ducks: on the pond, on their nests, in the wind; ducklings, feathers and pillows.
import { icon, scene } from '#workshop';
import { bird, birds, film, looks } from '#puppets';
import { collecting } from './collecting.js';
import { feeding } from './feeding.js';
import { gathering } from './gathering.js';
import { lining } from './lining.js';
import { stuffing_pillows } from './stuffing.js';

export default [
  feeding,
  lining,
  collecting,
  gathering,
  stuffing_pillows,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('pond sun clouds reeds trees'),
    figure: bird(looks.duck),
    head: 116,
    reach: 56,
    scale: 1.7,
    treat: icon('bread', { at: [0, -26], size: 70 }),
    moves: {
      come: birds.walk({ speed: 4.8 }),
      greet: birds.call(),
      wait: birds.idle(),
      eat: birds.peck(),
      joy: birds.joy(),
    },
  }),
];
