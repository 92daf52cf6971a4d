// Prepares an animal's drawing for a room: size, dress, both views in one, a still picture.
import { place, recolor } from '../lib/shapes.js';
import { placed, pose_svg } from '../lib/skeleton.js';
import { animals } from './animals.js';
import { dance } from './dances.js';
import { four_legged } from './four_legged.js';
import { animate } from './rig.js';

/// A four-legged animal, ready for skeleton():
/// puppet('cow', 'front', { scale: 1.3, motions: { Idle: idle(), Walk: walk() } })
///
/// seen     'front' (faces left), 'back' (faces right) or 'upright'
/// options  the same as for `alive`
export const puppet = (name, seen, options = {}) => alive(four_legged(animals[name], seen), options);

/// Any figure from this folder, ready for skeleton(): alive(bird(looks.duck), { motions: { idle: birds.idle() } }).
///
/// motions  by the animation's name; speeds are in room units per frame
/// dress    a function that adds to the figure before it moves: hats, mud, food (see `adding`)
/// mirror   the other way round
/// size, origin   the picture's box, where a room asks for a certain one; `feet` is then where the animal stands in it
export function alive(
  drawn,
  { scale = 1, mirror = false, motions = {}, dress = figure => figure, size, origin, feet } = {},
) {
  const dressed = dress(drawn);
  const moving = animate({ ...dressed, rig: { ...dressed.rig, scale } }, motions);
  const figure = placed(
    { ...moving, mixes: soft_changes(Object.keys(motions)) },
    { scale, mirror, at: feet ?? [0, 0] },
  );
  return size ? { ...figure, size, origin: origin ?? feet, corner: [0, 0] } : figure;
}

/// The animal that dances when a level is won. It faces the child, and may have more motions.
export const dancer = (name, height = 330, motions = { idle: dance() }) => {
  const { size } = four_legged(animals[name], 'upright');
  return puppet(name, 'upright', { scale: height / size[1], motions });
};

const is_coat = ({ slot, svg }) => svg && !/eyes|pupils|mouth|shadow/.test(slot);
/// The figure in other colours, given as for recolor(). Eyes and mouth stay as they are.
export const in_coat = (figure, colors) => ({
  ...figure,
  parts: figure.parts.map(part => (is_coat(part) ? { ...part, svg: recolor(part.svg, colors) } : part)),
});

/// Adds a skin: the same figure in other colours.
export const with_skin = (figure, skin, colors) => ({
  ...figure,
  parts: [
    ...figure.parts,
    ...figure.parts.filter(is_coat).map(part => ({ ...part, skin, svg: recolor(part.svg, colors) })),
  ],
});

/// Adds a skin: another figure's drawing, on the same bones.
export const also_as = (figure, skin, other) => ({
  ...figure,
  parts: [...figure.parts, ...other.parts.filter(({ bone }) => bone !== 'root').map(part => ({ ...part, skin }))],
});

/// A pose as a still picture that fills `size`, standing on its lower edge.
export function still(figure, size, { animation, frame = 0, skin, margin = 4 } = {}) {
  const [width, height] = [size].flat().length === 2 ? size : [size, size];
  const [left, top] = figure.corner ?? [0, 0];
  const scale = Math.min((width - 2 * margin) / figure.size[0], (height - 2 * margin) / figure.size[1]);
  return place(
    place(pose_svg(figure, animation, frame, skin), { at: [-(left + figure.size[0] / 2), -(top + figure.size[1])] }),
    { at: [width / 2, height - margin], scale },
  );
}

/// The looks that a child can win for these animals. The duck's is a bird of its own, the mallard.
export const new_coats = { horse: { grey: 0.8, light: 0.45 }, dog: { grey: 0.75, light: 0.1 } };

/// Makes animals flow from one pose to the next instead of jumping.
const soft_changes = names =>
  names.flatMap(from => names.filter(to => to !== from).map(to => ({ from, to, seconds: 0.12 })));

/// Adds parts to the figure: they lie in front of the slot `after` and everything that is `on` it. Bones are
/// { name: { parent, at } }.
export function adding(figure, after, parts, bones = {}) {
  const last = figure.parts.findLastIndex(({ slot, on }) => slot === after || on === after);
  if (last < 0)
    throw new Error(`no slot '${after}', only ${[...new Set(figure.parts.map(({ slot }) => slot))].join(', ')}`);
  return {
    ...figure,
    bones: { ...figure.bones, ...bones },
    parts: [...figure.parts.slice(0, last + 1), ...parts, ...figure.parts.slice(last + 1)],
  };
}

/// Gives some bones other names, those that a room's code uses.
export const renamed = (figure, names) => {
  const to = name => names[name] ?? name;
  const keys = table => Object.fromEntries(Object.entries(table ?? {}).map(([name, value]) => [to(name), value]));
  return {
    ...figure,
    bones: keys(
      Object.fromEntries(
        Object.entries(figure.bones).map(([name, bone]) => [
          name,
          { ...bone, ...(bone.parent && { parent: to(bone.parent) }) },
        ]),
      ),
    ),
    parts: figure.parts.map(part => ({ ...part, bone: to(part.bone) })),
    animations: Object.fromEntries(
      Object.entries(figure.animations ?? {}).map(([name, animation]) => [
        name,
        { ...animation, bones: keys(animation.bones) },
      ]),
    ),
  };
};

/// What an animal holds in its mouth, by skin: { apple: svg around (0, 0) }. Use it as a dress for puppet().
export const carrying = foods => figure => {
  const at = figure.bones.muzzle.at;
  return adding(
    figure,
    figure.parts.some(({ slot }) => slot === 'mouth') ? 'mouth' : 'muzzle',
    Object.entries(foods).map(([skin, svg]) => ({
      slot: 'food',
      bone: 'muzzle',
      skin,
      svg: place(svg, { at: [at[0], at[1] + 6] }),
    })),
  );
};

/// Both views in one skeleton: 'o1_walk' towards the viewer, 'o2_walk' away. Both face left, as rooms expect that turn
/// their animals by how they move up or down; with `right` both face right. `named` gives the animations other names.
export const two_views = (name, given) => both_views(seen => four_legged(animals[name], seen), given);
/// The same for any figure: both_views(seen => bird(looks.duck, seen), { motions: { idle: birds.idle() } }).
export function both_views(draw, { motions, right = false, named, ...given }) {
  const [front, back] = ['front', 'back'].map((seen, n) =>
    alive(draw(seen), { ...given, motions, mirror: n === (right ? 0 : 1) }),
  );
  return joined_views(front, back, named);
}
export const joined_views = (front, back, named = (motion, view) => `o${view}_${motion}`) =>
  in_one([front, back], named);

/// Several figures in one skeleton. Each has its own animations, in which the others are invisible. `named` may rename
/// them, given the motion's name and the figure's number.
export function in_one([first, ...others], named = motion => motion) {
  const rest_of = figure =>
    Object.fromEntries(
      figure.parts
        .filter(({ at_rest }) => at_rest !== false)
        .map(({ slot, attachment = slot }) => [slot, attachment])
        .reverse(),
    );
  const hidden = Object.keys(rest_of(first)).map(slot => [slot, { attachment: [[0, null]] }]);
  const behind = others.map((figure, n) => placed(figure, { prefix: `back_${n || ''}` }));
  const alone =
    figure =>
    ([name, animation]) => [
      name,
      {
        ...animation,
        slots: {
          ...Object.fromEntries([
            ...hidden,
            ...Object.entries(rest_of(figure)).map(([slot, attachment]) => [slot, { attachment: [[0, attachment]] }]),
          ]),
          ...animation.slots,
        },
      },
    ];
  const acts = [
    Object.entries(first.animations),
    ...behind.map(figure => Object.entries(figure.animations).map(alone(figure))),
  ].map((list, n) => list.map(([name, animation]) => [named(name, n + 1), animation]));
  return {
    ...first,
    bones: Object.assign({}, first.bones, ...behind.map(({ bones }) => bones)),
    parts: [
      ...first.parts,
      ...behind.flatMap(({ parts }) => parts.map(part => ({ ...part, at_rest: false, rests: part.at_rest !== false }))),
    ],
    animations: Object.fromEntries(acts.flat()),
    mixes: acts.flatMap(list => soft_changes(list.map(([name]) => name))),
  };
}
