// What plays under the films in three parts; the others bring their music along (sounds.js).
import { song } from '#sounds';
import { films, for_each_film } from './films.js';
import { film_score } from './themes.js';

export default for_each_film(
  'to_down_load/sound/action/ambient_',
  films.filter(film => !film.one_part),
  film => song(film_score(film.tune))(),
);
