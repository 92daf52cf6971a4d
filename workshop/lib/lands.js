// The four lands where the animals live. Each has its own light, grass, trees and flowers in every picture that shows
// it, so a child knows where it is before it knows what to do.
import { darker, lighter, line, oval, place, recolor, rows, shape } from './shapes.js';
import { fronts } from './house_fronts.js';
import * as things from './scenery.js';

/// light   a tint for the sky, strongest near the horizon
/// grass   a tint for everything green
/// tree    one of its trees, standing at 0, 0
/// cloth   colour of rugs and curtains in its houses
/// leaf    the plants close to the viewer: how wide a leaf is for its length, and how many there are
/// bloom   a flower that grows between them
export const lands = {
  farm: {
    animals: 'horse cow pig chicken dog',
    light: '#f4fbe6',
    grass: '#86cc48',
    cloth: '#f2917f',
    tree: next => things.fruit_tree(180 + 30 * next(), next() > 0.5 ? '#6fb83f' : '#5fae4a', '#f26a55'),
    leaf: { color: '#53a443', wide: 0.34, count: 6 },
    bloom: size => things.flower(size, '#ffffff'),
  },
  lake: {
    animals: 'bee sheep ox donkey duck cat',
    light: '#fff4c8',
    grass: '#9ad640',
    cloth: '#78b9c9',
    tree: next => things.poplar(220 + 50 * next(), next() > 0.5 ? '#9fd648' : '#84c94a'),
    leaf: { color: '#5fa03e', wide: 0.11, count: 9 },
    bloom: size => things.poppy(size),
  },
  hills: {
    animals: 'rabbit goat ostrich lama pigeon fish',
    light: '#f6e8fb',
    grass: '#7cd45e',
    cloth: '#a996dc',
    tree: next => things.tree(170 + 40 * next(), next() > 0.4 ? '#f6a9c0' : '#f9c3cf', '#8f6a5c'),
    leaf: { color: '#4fa35a', wide: 0.18, count: 8 },
    bloom: size => things.lavender(size),
  },
  jungle: {
    animals: 'ant chameleon snake spider turtle',
    light: '#fbfbd6',
    grass: '#70c84c',
    cloth: '#f6c47c',
    tree: next => things.palm(230 + 50 * next()),
    leaf: { color: '#3f9f58', wide: 0.46, count: 6 },
    bloom: size => things.flower(size * 1.2, '#ff8fb0', '#ffd34d'),
  },
};
/// The names of houses in scenes, cow_house, bee_house and so on, with their animals.
export const houses = Object.fromEntries(
  Object.values(lands).flatMap(land => land.animals.split(' ').map(animal => [`${animal}_house`, { animal, land }])),
);

/// An animal's house seen from far away, in the haze.
export const far_house = animal =>
  place(
    oval(0, 2, 120, 13, '#f4dfa6') +
      recolor(shape('M-46 0 V-62 A46 46 0 0 1 46 -62 V0Z', '#7a5a48') + fronts[animal](), { light: 0.14 }),
    { scale: 0.46 },
  );

/// A plant so close to the viewer that it only fits into a corner: a fan of leaves with flowers between them.
export function near_plant(next, { leaf: { color, wide, count }, bloom }, size = 130) {
  const leaf = (long, green) => {
    const half = long * wide;
    const side = to => `C${to * half} ${-long * 0.3} ${to * half} ${-long * 0.7} `;
    return (
      shape(`M0 6 ${side(-1)} 0 ${-long} C${half} ${-long * 0.7} ${half} ${-long * 0.3} 0 6Z`, green) +
      line(`M0 0 V${-long * 0.82}`, lighter(green, 0.2), 2.5)
    );
  };
  const leaves = Array.from({ length: count }, (_, n) => ({
    turn: ((n + 0.5) / count - 0.5) * 160 + 10 * (next() - 0.5),
    long: size * (0.7 + 0.3 * next()),
    green: n % 2 ? color : darker(color, 0.14),
  })).sort((a, b) => b.long - a.long);
  const flowers = rows([-30, 0.8], [4, 1], [32, 0.75]).map(([turn, high]) =>
    place(
      line(`M0 0 V${-size * high}`, darker(color, 0.1), 4) +
        place(bloom(size * 0.34), { at: [0, -size * (high - 0.3)] }),
      { turn },
    ),
  );
  return flowers.join('') + leaves.map(({ turn, long, green }) => place(leaf(long, green), { turn })).join('');
}
