// What plays under the films of the first eleven animals; those of the others bring their music along (sounds.js).
import { numbered, song } from '#sounds';
import { film_score } from './themes.js';

export default numbered('to_down_load/sound/action/ambient_', 1, 11, id => song(film_score(id))());
