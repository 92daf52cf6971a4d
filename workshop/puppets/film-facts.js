// Reads what the film.json in an animal's folder says about its film; src/framework/movie/film_facts.h explains the
// fields.
import { readFileSync } from 'node:fs';

/// Adds `frames`, the length of the film's last part.
export function read_film(url) {
  const film = JSON.parse(readFileSync(url));
  const { outro, closes, still } = film;
  return { ...film, frames: (still ?? (closes ? closes + 40 : outro + 21)) + 12 };
}
