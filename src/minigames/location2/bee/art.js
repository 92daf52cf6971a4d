// The bees: a hive that is built, flowers that bloom, honeycombs that fall.
import { bud_film } from './film.js';
import { pollinating } from './flowers.js';
import { building } from './hive.js';
import { catching } from './honeycombs.js';

export default [building, pollinating, catching, bud_film];
