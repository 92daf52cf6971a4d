// The cat and her kittens: brushed, hunting, looking after her own.
import { brushing } from './brushing.js';
import { hunting } from './hunting.js';
import { kittens } from './kittens.js';
import { threads_and_cat } from './threads.js';
import { wool_film } from './film.js';

export default [brushing, hunting, kittens, threads_and_cat, wool_film];
