// The goat: her games, each in a file of its own, and her film.
import { cleaning_game } from './cleaning.js';
import { feeding_game } from './feeding.js';
import { grazing_game } from './grazing.js';
import { ball_game } from './film.js';

export default [feeding_game, grazing_game, cleaning_game, ball_game];
