// Everything for recipes with moving animals: import { puppet, walk, idle } from '#puppets'.
import { place, recolor } from '../lib/shapes.js';
import { placed, pose_svg } from '../lib/skeleton.js';
import { animals } from './animals.js';
import { dance } from './dances.js';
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
export * from './children.js';
export * from './hands.js';
export * from './things.js';
export * as birds from './bird_motions.js';
export * as crawlers from './crawler_motions.js';
export { looks } from './bird_looks.js';
export * from './homes.js';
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

/// The animal that dances when a level is won: face to face, so high, with further motions if wanted.
export const dancer = (name, height = 330, motions = { idle: dance() }) => {
  const { size } = four_legged(animals[name], 'upright');
  return puppet(name, 'upright', { scale: height / size[1], motions });
};

/// The same figure with other colours as a further skin; `colors` is what recolor() takes. Eyes and mouth stay.
export const with_skin = (figure, skin, colors) => ({ ...figure, parts: [...figure.parts,
  ...figure.parts.filter(({ slot, svg }) => svg && !/eyes|pupils|mouth|shadow/.test(slot)).map(part => ({ ...part, skin, svg: recolor(part.svg, colors) }))] });

/// A pose as a still picture that fills `size`, standing on its lower edge.
export function still(figure, size, { animation, frame = 0, skin, margin = 4 } = {}) {
  const [width, height] = [size].flat().length === 2 ? size : [size, size], [left, top] = figure.corner ?? [0, 0];
  const scale = Math.min((width - 2 * margin) / figure.size[0], (height - 2 * margin) / figure.size[1]);
  return place(place(pose_svg(figure, animation, frame, skin), { at: [-(left + figure.size[0] / 2), -(top + figure.size[1])] }),
    { at: [width / 2, height - margin], scale });
}

/// A head alone, fitted into `size`.
export function portrait(name, size, mood = {}) {
  const animal = animals[name], { high = 70, low = 56 } = animal.head.drawing, wide = Math.max(58, Math.abs(animal.head.drawing.ears[0][0]) + 50);
  const face = head({ ...animal, head: { ...animal.head, size: 1 } }, [0, 0], [0, 34]);
  const figure = { origin: [0, 0], size: [wide * 2, high + low + 2], corner: [-wide, -high], bones: { neck: { at: [0, 40] }, ...face.bones }, parts: face.parts };
  return still(animate(figure, { mood: { frames: 1, pose: () => ({ show: mood }) } }), size, { animation: 'mood' });
}

/// Animals do not jump from one pose to the next.
const soft_changes = names => names.flatMap(from => names.filter(to => to !== from).map(to => ({ from, to, seconds: .12 })));

/// The figure with further parts: `after` names the slot in front of which they lie, bones are { name: { parent, at } }.
export function adding(figure, after, parts, bones = {}) {
  const last = figure.parts.findLastIndex(({ slot }) => slot === after);
  if (last < 0) throw new Error(`no slot '${after}', only ${[...new Set(figure.parts.map(({ slot }) => slot))].join(', ')}`);
  return { ...figure, bones: { ...figure.bones, ...bones }, parts: [...figure.parts.slice(0, last + 1), ...parts, ...figure.parts.slice(last + 1)] };
}
