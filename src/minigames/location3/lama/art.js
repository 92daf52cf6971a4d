// The lama: her games, each in a file of its own, and her film.
import { feeding_game } from './feeding.js';
import { shearing_game } from './shearing.js';
import { shelter_game } from './shelter.js';
import { apples } from './film.js';

export default [shelter_game, feeding_game, shearing_game, apples];
