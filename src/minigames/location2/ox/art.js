// The ox: strong before the plough, patient before the cart, content in its stall.
import { carrot_film } from './film.js';
import { hay } from './hay.js';
import { loading } from './loading.js';
import { ploughing } from './ploughing.js';

export default [ploughing, loading, hay, carrot_film];
