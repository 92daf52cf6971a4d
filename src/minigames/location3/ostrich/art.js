// The ostrich: its games, each in a file of its own, and its film.
import { crafts_game } from './crafts.js';
import { incubator_game } from './incubator.js';
import { yard_game } from './yard.js';
import { hide_and_seek } from './film.js';

export default [yard_game, incubator_game, crafts_game, hide_and_seek];
