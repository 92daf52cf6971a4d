// What plays under the films of the first eleven animals; those of the others bring their music along (sounds.js).
import { song } from '#sounds';
import { film_score, films } from './themes.js';

const first_eleven = Object.keys(films).slice(0, 11);

export default Object.fromEntries(
  first_eleven.map(id => [`to_down_load/sound/action/ambient_${id}`, song(film_score(id))]),
);
