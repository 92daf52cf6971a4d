// Everything for recipes with moving animals: import { puppet, walk, idle } from '#puppets'.
import { placed } from '../lib/skeleton.js';
import { animals } from './animals.js';
import { four_legged, head } from './four_legged.js';
import { animate } from './rig.js';

export * from './dances.js';
export * from './films.js';
export * from './motions.js';
export * from './rig.js';
export * from './stage.js';
export * from './timing.js';
export * from './birds.js';
export * from './insects.js';
export * from './crawlers.js';
export * as birds from './bird_motions.js';
export * as crawlers from './crawler_motions.js';
export { looks } from './bird_looks.js';
export { animals, four_legged, head, placed };

/// An animal of the family, ready for skeleton(): puppet('cow', 'front', { scale: 1.3, motions: { Idle: idle(), Walk: walk() } }).
///
/// seen     'front' (faces left), 'back' (faces right) or 'upright'
/// options  what `alive` takes
export const puppet = (name, seen, options = {}) => alive(four_legged(animals[name], seen), options);

/// Any figure of these families, ready for skeleton(): alive(bird(looks.duck), { motions: { idle: birds.idle() } }).
///
/// motions  by the name of the animation; speeds in them are room units a frame
/// dress    a function that adds to the figure before it moves: hats, mud, food (see `adding`)
/// mirror   the other way round
/// size, origin   the picture's box, where a room asks for a certain one; `feet` is then where the animal stands in it
export function alive(drawn, { scale = 1, mirror = false, motions = {}, dress = figure => figure, size, origin, feet } = {}) {
  const dressed = dress(drawn);
  const moving = animate({ ...dressed, rig: { ...dressed.rig, scale } }, motions);
  const figure = placed({ ...moving, mixes: soft_changes(Object.keys(motions)) }, { scale, mirror, at: feet ?? [0, 0] });
  return size ? { ...figure, size, origin: origin ?? feet, corner: [0, 0] } : figure;
}

/// Animals do not jump from one pose to the next.
const soft_changes = names => names.flatMap(from => names.filter(to => to !== from).map(to => ({ from, to, seconds: .12 })));

/// The figure with further parts: `after` names the slot in front of which they lie, bones are { name: { parent, at } }.
export function adding(figure, after, parts, bones = {}) {
  const last = figure.parts.findLastIndex(({ slot }) => slot === after);
  if (last < 0) throw new Error(`no slot '${after}', only ${[...new Set(figure.parts.map(({ slot }) => slot))].join(', ')}`);
  return { ...figure, bones: { ...figure.bones, ...bones }, parts: [...figure.parts.slice(0, last + 1), ...parts, ...figure.parts.slice(last + 1)] };
}
