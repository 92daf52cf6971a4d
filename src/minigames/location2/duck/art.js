// The ducks: on the pond, on their nests, in the wind; ducklings, feathers and pillows.
import { gradient, icon, oval, scene } from '#workshop';
import { bird, birds, film, looks } from '#puppets';
import { collecting } from './collecting.js';
import { feeding } from './feeding.js';
import { gathering } from './gathering.js';
import { lining } from './lining.js';
import { stuffing_pillows } from './stuffing.js';

/// Behind the path that the film's duck comes along.
const pond = oval(512, 326, 372, 38, '#f0dca6') + oval(512, 328, 360, 32, gradient(['#8edcf5', '#55b9e4']));

export default [
  feeding,
  lining,
  collecting,
  gathering,
  stuffing_pillows,
  film(new URL('./film.json', import.meta.url), {
    scene: scene('meadow sun clouds reeds trees', { add: pond }),
    figure: bird(looks.duck),
    head: 116,
    reach: 56,
    scale: 1.7,
    treat: icon('bread', { at: [0, -26], size: 70 }),
    moves: birds.guest_moves,
  }),
];
