// The ducks: on the pond, on their nests, in the wind; ducklings, feathers and pillows.
import { collecting } from './collecting.js';
import { feeding } from './feeding.js';
import { gathering } from './gathering.js';
import { lining } from './lining.js';
import { pond_film } from './film.js';
import { stuffing_pillows } from './stuffing.js';

export default [feeding, lining, collecting, gathering, stuffing_pillows, pond_film];
