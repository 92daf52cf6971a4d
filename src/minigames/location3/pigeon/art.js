// The pigeon: its games, each in a file of its own, and its film.
import { building_game } from './building.js';
import { cat_game } from './cat.js';
import { post_game } from './post.js';
import { feeding_game } from './yard.js';
import { windy_post } from './film.js';

export default [feeding_game, post_game, building_game, cat_game, windy_post];
