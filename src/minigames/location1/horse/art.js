// The horse's pictures, game by game, and its film.
import { rolling_apple } from './film.js';
import { hay } from './hay.js';
import { ploughing } from './ploughing.js';
import { shoeing } from './shoeing.js';

export default [hay, shoeing, ploughing, rolling_apple];
