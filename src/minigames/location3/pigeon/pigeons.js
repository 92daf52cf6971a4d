// The pigeons themselves, in three colours, and the paths of their pictures.
import { also_as, bird, both_views, looks } from '#puppets';

export const colors = ['pigeon', 'white_pigeon', 'brown_pigeon'];
const in_colors = make => colors.map(make).reduce((all, one, n) => also_as(all, `skin_${n}`, one), make('pigeon'));
export const seen_twice = (motions, given) =>
  in_colors(color =>
    both_views(seen => bird(looks[color], seen), { scale: 0.58, size: [110, 110], feet: [55, 102], motions, ...given }),
  );

export const file = (game, name) => `games/pigeon/mini${game}/sprites/${name}.json`;
export const image = (game, name) => `games/pigeon/mini${game}/sprites/${name}.png`;
