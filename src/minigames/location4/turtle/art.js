// The turtle: her games, each in a file of its own, and her film.
import { feeding_game } from './feeding.js';
import { egg_film } from './film.js';
import { furnishing_game } from './furnishing.js';
import { hatching_game } from './hatching.js';
import { washing_game } from './washing/washing.js';

export default [feeding_game, furnishing_game, washing_game, hatching_game, ...egg_film];
