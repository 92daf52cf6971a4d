// Faces for cards, buttons and signs, with each animal looking as it does in the games.
import { circle, edge, place } from '../lib/shapes.js';
import { animals } from './animals.js';
import { looks } from './bird_looks.js';
import { bird } from './birds.js';
import { chameleon, fish, snake, turtle } from './crawlers.js';
import { head } from './four_legged.js';
import { ant, bee, spider } from './insects.js';
import { also_as, still, with_skin } from './puppet.js';
import { animate } from './rig.js';

/// The figure without some of its slots.
export const stripped = (slots, figure) => ({ ...figure, parts: figure.parts.filter(({ slot }) => !slots.test(slot)) });

/// Animals that are not four-legged, facing the child, and how far their heads rise above the eyes.
export const beasts = {
  bee: [bee('upright'), 64],
  duck: [also_as(bird(looks.duck, 'upright'), 'skin', bird(looks.mallard, 'upright')), 48],
  ostrich: [stripped(/^wing_/, bird(looks.ostrich, 'upright')), 58],
  fish: [fish(), 60],
  pigeon: [bird(looks.pigeon, 'upright'), 40],
  ant: [ant(undefined, 'upright'), 64],
  chameleon: [chameleon('upright'), 52],
  snake: [snake(undefined, 'rising'), 36],
  spider: [spider(), 60],
  turtle: [turtle('upright'), 40],
  chicken: [bird(looks.brown_hen, 'upright'), 54],
};

/// Some are recognised by their shape, not their face, so they are shown whole.
const head_bones = /^(head|look|muzzle|crest|wattle|feeler_)/;
function beast_head(name) {
  const [figure, crown] = beasts[name];
  const [x, y] = figure.bones.look.at;
  if (name === 'spider') return { ...stripped(/^(shadow|leg_)/, figure), size: [104, 112], corner: [-52, y - 64] };
  if (/^(turtle|snake|fish)$/.test(name)) return stripped(/^shadow$/, figure);
  return {
    ...figure,
    parts: figure.parts.filter(({ bone }) => head_bones.test(bone)),
    size: [92, crown + 40],
    corner: [x - 46, y - crown],
  };
}
/// For portraits, and for animals at a window: alive(four_legged_head('cow'), { motions: { idle: idle() } }).
export function four_legged_head(name) {
  const animal = animals[name];
  const { high = 70, low = 56 } = animal.head.drawing;
  const wide = Math.max(58, Math.abs(animal.head.drawing.ears[0][0]) + 50);
  const face = head({ ...animal, head: { ...animal.head, size: 1 } }, [0, 0], [0, 34]);
  return {
    origin: [0, 0],
    size: [wide * 2, high + low + 2],
    corner: [-wide, -high],
    bones: { neck: { at: [0, 40] }, ...face.bones },
    parts: face.parts,
  };
}

/// Just the head, fitted into `size`. `coat` is a set of other colours, or the name of a skin.
export function portrait(name, size, mood = {}, coat) {
  const figure = beasts[name] ? beast_head(name) : four_legged_head(name);
  const posed = animate(figure, { mood: { frames: 1, pose: () => ({ show: mood }) } });
  const recolored = typeof coat === 'object';
  return still(recolored ? with_skin(posed, 'skin', coat) : posed, size, {
    animation: 'mood',
    skin: recolored ? 'skin' : coat,
  });
}

/// A round plate with an animal's head, to show whose manger, sack or house this is.
export const badge = (name, { at = [0, 0], size = 60 } = {}) =>
  place(circle(0, 0, 50, '#fff1cf', edge('#f0c987', 5)) + place(portrait(name, 100), { at: [-50, -52] }), {
    at,
    scale: size / 105,
  });
