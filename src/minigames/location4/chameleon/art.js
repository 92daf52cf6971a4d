// The chameleon: each game has its own recipes.
import { sofa_film } from './film.js';
import fountain from './fountain.js';
import hiding from './hiding.js';
import hunting from './hunting.js';
import moulting from './moulting.js';

export default [hunting, hiding, fountain, moulting, ...sofa_film];
