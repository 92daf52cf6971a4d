// Everything a sounds.js or music.js needs: import { call, munch, song, … } from '#sounds'.
//
// Such a file exports its recipes under the names that the game uses: { 'game/snd_cow_moo': () => call('cow') }.
export * from './sound.js';
export * from './kit.js';
export * from './calls.js';
export { perform, song, tune } from '../music/players.js';

/// Recipes whose names all start with `path`.
export const folder = (path, recipes) =>
  Object.fromEntries(Object.entries(recipes).map(([name, make]) => [path + name, make]));

/// name1, name2 and so on; `make` gets the number.
export const numbered = (name, from, to, make) =>
  Object.fromEntries(Array.from({ length: to - from + 1 }, (_, n) => [name + (from + n), () => make(from + n)]));
