// The films of all animals, from the film.json in each one's folder.
import { readdirSync } from 'node:fs';
import { read_film } from '../../../workshop/puppets/film-facts.js';

const places = new URL('../../minigames/', import.meta.url);

/// [{ animal, id, outro, … }]
export const films = readdirSync(places, { recursive: true })
  .filter(file => file.endsWith('/film.json'))
  .map(file => ({ animal: file.split('/').at(-2), ...read_film(new URL(file, places)) }))
  .sort((a, b) => a.id - b.id);

/// One sound for each film of the list. It is made anew when its own film changes.
export const for_each_film = (name, list, make) =>
  Object.fromEntries(
    list.map(film => [name + film.id, Object.assign(() => make(film), { made_from: JSON.stringify(film) })]),
  );
