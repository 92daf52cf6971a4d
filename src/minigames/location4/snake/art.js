// The snake: a home to build for her, food in the sand, a dance out of the basket, eggs that hatch.
import { building_game } from './building.js';
import { dancing_game } from './dancing.js';
import { feeding_game } from './feeding.js';
import { knot_film } from './film.js';
import { warming_game } from './warming.js';

export default [...building_game, ...feeding_game, ...dancing_game, ...warming_game, ...knot_film];
