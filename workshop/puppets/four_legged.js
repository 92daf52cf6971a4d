// The four-legged family: cow, pig, horse and their like from one drawing, in three views.
//
//   front    toward the viewer, to the left       back    away from the viewer, to the right
//   upright  on its hind legs, face to face: for dancing, sitting and bathing
//
// An animal is drawn around (0, 0), the ground below its middle; `four_legged` moves it into a box of its own.
// Legs are called front_near, front_far, hind_near and hind_far, each with thigh, shin and foot.
import { placed } from '../lib/skeleton.js';
import { eye, lid, lid_names, mouths, pupil } from './face.js';
import { group, oval, shade, shape, within } from './ink.js';

/// Where the legs stand, as shares of the body's length, and how far up the picture their ground lies.
const stands = {
  front: { front_near: [-.2, 3], front_far: [-.4, -3], hind_near: [.36, -6], hind_far: [.16, -11] },
  back: { hind_near: [-.18, 3], hind_far: [-.38, -3], front_near: [.36, -6], front_far: [.16, -11] },
};

/// One leg in three layers that overlap at rounded joints.
function leg(name, animal, [share, ground], color) {
  const { length, width, hoof } = animal.legs, x = share * animal.body.length, w = width / 2;
  const top = ground - length, knee = ground - length * .48, ankle = ground - Math.min(10, length * .2);
  const lower = w * .88;
  return {
    bones: { [name]: { parent: 'body', at: [x, top] }, [`${name}_shin`]: { parent: name, at: [x, knee] },
      [`${name}_foot`]: { parent: `${name}_shin`, at: [x, ankle] } },
    parts: [
      { slot: `${name}_foot`, bone: `${name}_foot`, svg:
        shape(`M${x - lower} ${ankle - 3} L${x + lower} ${ankle - 3} L${x + lower + 2} ${ground - 3} Q${x + lower + 2} ${ground} ${x + lower - 2} ${ground}` +
          ` L${x - lower} ${ground} Q${x - lower - 3} ${ground} ${x - lower - 3} ${ground - 4}Z`, hoof) },
      { slot: `${name}_shin`, bone: `${name}_shin`, svg:
        shape(`M${x - w} ${knee} A${w} ${w} 0 0 1 ${x + w} ${knee} L${x + lower} ${ankle} Q${x} ${ankle + 3} ${x - lower} ${ankle}Z`, color) },
      { slot: name, bone: name, svg:
        shape(`M${x - w - 2} ${top} A${w + 2} ${w + 2} 0 0 1 ${x + w + 2} ${top} L${x + w} ${knee} A${w} ${w} 0 0 1 ${x - w} ${knee}Z`, color) },
    ],
    rig: { bones: [name, `${name}_shin`, `${name}_foot`], bend: name.startsWith('front') ? 1 : -1 },
  };
}

/// The head with its bones; `at` is its middle, `from` the joint with the neck.
function head(animal, at, from, seen) {
  const { drawing, size = 1 } = animal.head;
  const put = svg => svg && group(svg, { at, scale: size }), point = ([x, y]) => [at[0] + x * size, at[1] + y * size];
  const [pivot, ear, turn] = drawing.ears, left = drawing.left_ear ?? ear, back = seen === 'back';
  const ear_at = (svg, mirror) => put(group(svg, { at: [mirror ? -pivot[0] : pivot[0], pivot[1]], turn: mirror ? -turn : turn, mirror }));
  const feature = (slot, bone, svg, attachment, at_rest) => ({ slot, bone, svg: put(svg), attachment, at_rest });
  const ears = [
    { slot: 'ear_left', bone: 'ear_left', svg: ear_at(back ? animal.ear_back ?? ear : left, true) },
    { slot: 'ear_right', bone: 'ear_right', svg: ear_at(ear, false) },
  ];
  const face = [
    feature('skull', 'head', drawing.skull + (drawing.marks ?? '')),
    ...drawing.ears_over ? ears : [],
    feature('muzzle', 'muzzle', drawing.muzzle),
    ...Object.entries(mouths).map(([name, draw]) => feature('mouth', 'muzzle', draw(drawing.mouth), name, name === 'smile')),
    feature('eyes', 'head', drawing.eyes.map(eye).join('')),
    feature('pupils', 'look', drawing.eyes.map(pupil).join('')),
    ...lid_names.map(name => feature('lids', 'head', lid(name, drawing.eyes), name, false)),
  ];
  return {
    bones: { head: { parent: 'neck', at: from }, look: { parent: 'head', at }, muzzle: { parent: 'head', at: point(drawing.mouth) },
      ear_left: { parent: 'head', at: point([-pivot[0], pivot[1]]) }, ear_right: { parent: 'head', at: point(pivot) } },
    parts: [
      feature('behind_head', 'head', drawing.behind),
      ...drawing.ears_over ? [] : ears,
      ...back ? [feature('skull', 'head', drawing.skull + (drawing.back ?? ''))] : face,
      feature('top', 'head', drawing.top),
    ].filter(part => part.svg),
  };
}

const trunk = (length, height, y) => {
  const l = length / 2, h = height / 2;
  return `M${-l} ${y} C${-l} ${y - h * 1.15} ${-l * .55} ${y - h} ${-l * .05} ${y - h} C${l * .5} ${y - h * 1.02} ${l} ${y - h * .95} ${l} ${y - h * .05} ` +
    `C${l} ${y + h * .75} ${l * .55} ${y + h * .88} ${l * .1} ${y + h * .94} C${-l * .5} ${y + h * 1.12} ${-l} ${y + h * 1.05} ${-l} ${y}Z`;
};

function standing(animal, seen) {
  const { length, height } = animal.body, y = -animal.legs.length - height * .3, front = seen === 'front';
  const outline = trunk(length, height, y);
  const legs = Object.fromEntries(Object.entries(stands[seen]).map(([name, stand]) =>
    [name, leg(name, animal, stand, name.endsWith('far') ? animal.shade : animal.skin)]));
  const side = front ? -1 : 1, [hx, hy] = animal.head.at;
  const head_at = [side * (length / 2 + hx), y - hy], joint = [side * (length / 2 - 16), y - height * .15];
  const face = head(animal, head_at, [head_at[0] - side * 18, head_at[1] + 26], seen);
  const tail_at = front ? [length / 2 - 10, y - height * .28] : [-length * .3, y - height * .25];
  const neck = animal.neck && { slot: 'neck', bone: 'neck', svg: animal.neck(joint, head_at, side) };
  const tail = { slot: 'tail', bone: 'tail', svg: group(animal.tail, { at: tail_at }) };
  const body = { slot: 'body', bone: 'torso', svg: shape(outline, animal.skin) + within(outline, animal.marks(y, seen) +
    oval(0, y + height * .62, length * .36, height * .28, '#000', 0, 'opacity=".07"'), 'trunk') };
  const { front_near, front_far, hind_near, hind_far } = legs;
  const far_to_near = front
    ? [tail, ...hind_far.parts, ...front_far.parts, ...hind_near.parts, ...front_near.parts, body, neck, ...face.parts]
    : [...face.parts, neck, ...front_far.parts, ...hind_far.parts, ...front_near.parts, ...hind_near.parts, body, tail];
  return {
    bones: { whole: { at: [0, 0] }, body: { parent: 'whole', at: [0, y] }, torso: { parent: 'body', at: [0, y] },
      tail: { parent: 'body', at: tail_at }, neck: { parent: 'body', at: joint }, ...face.bones,
      ...Object.assign({}, ...Object.values(legs).map(one => one.bones)) },
    parts: [{ slot: 'shadow', bone: 'root', svg: oval(0, -3, length * .56, 11, '#2d5a1e', 0, 'opacity=".2"') }, ...far_to_near.filter(Boolean)],
    rig: { legs: Object.fromEntries(Object.entries(legs).map(([name, one]) => [name, one.rig])),
      followers: { tail: { hang: [0, 50] }, ear_left: { hang: [-40, 0], stiff: .12 }, ear_right: { hang: [40, 0], stiff: .12 } } },
  };
}

/// The figure of an animal from animals.js, without animations; `scale` 1 is some 200 units long.
export function four_legged(animal, seen = 'front', { scale = 1 } = {}) {
  const size = animal.size ?? [280, 230], origin = [size[0] / 2, size[1] - 20];
  const figure = { size, origin: [0, 0], canvas: [-origin[0] - 60, -origin[1] - 60, size[0] + 120, size[1] + 120], ...standing(animal, seen) };
  const out = placed(figure, { at: origin.map(part => part * scale), scale });
  return { ...out, size: size.map(part => Math.round(part * scale)) };
}
