// Insects and spiders: a bee, an ant and a spider, drawn around (0, 0) with the ground below the middle.
//
//   front  toward the viewer, to the left     back  away from the viewer, to the right     upright  face to face
//
// Bones are named as for other animals; feelers, wings and a bee's legs dangle by themselves.
import { eye, gaze, lid, lid_names, mouths, pupil, turned_eye } from './face.js';
import { rim } from './pen.js';
import { clip, darker, lighter, line, oval, place, rows, shape } from '../lib/shapes.js';

const shadow = width => ({
  slot: 'shadow',
  bone: 'root',
  svg: oval(0, -1, width, width * 0.16, '#2d5a1e', { opacity: 0.2 }),
});
const boxed = (wide, high) => ({
  size: [wide * 2, high + 20],
  corner: [-wide, -high],
  canvas: [-wide - 90, -high - 90, wide * 2 + 180, high + 150],
});
const cheeks = (y, apart) =>
  oval(-apart - 2, y, 7.5, 5, '#ff8f8f', { opacity: 0.55 }) + oval(apart, y, 8, 5, '#ff8f8f', { opacity: 0.55 });

/// A round face with two feelers. An insect that flies or walks away looks back over its shoulder.
function head({ color, ink, size = 38, ball = ink, rosy = true, kind, smile }, at, seen, parent = 'body') {
  const both = rows([-17, -4, 10, darker(color, 0.14), color, kind], [13, -4, 10.8, darker(color, 0.14), color, kind]);
  const back = seen === 'back';
  const eyes = back ? [turned_eye(both[1], 14)] : both;
  const mouth = back ? [23, 13, 7, darker(color, 0.62)] : [-2, 14, 9, darker(color, 0.62), smile];
  const layer = (slot, bone, svg, attachment, at_rest) => ({
    slot,
    bone,
    svg: place(svg, { at, scale: size / 38 }),
    attachment,
    at_rest,
  });
  const feeler = side =>
    line(`M${side * 12} -32 C${side * 14} -50 ${side * 20} -56 ${side * 28} -58`, ink, 4) +
    oval(side * 29, -59, 6.5, 6.5, ball);
  const pivot = side => [at[0] + (side * 12 * size) / 38, at[1] - (32 * size) / 38];
  return {
    bones: {
      head: { parent, at: [at[0], at[1] + 20] },
      look: gaze(at),
      muzzle: { parent: 'head', at: [at[0], at[1] + 16] },
      feeler_left: { parent: 'head', at: pivot(-1) },
      feeler_right: { parent: 'head', at: pivot(1) },
    },
    parts: [
      layer('feeler_left', 'feeler_left', feeler(-1)),
      layer('feeler_right', 'feeler_right', feeler(1)),
      layer('skull', 'head', oval(0, 0, 38, 36, color, rim(color)) + (rosy && !back ? cheeks(11, 25) : '')),
      layer('eyes', 'head', eyes.map(eye).join('')),
      layer('pupils', 'look', eyes.map(pupil).join('')),
      ...lid_names.map(name => layer('lids', 'head', lid(name, eyes), name, false)),
      ...Object.entries(mouths).map(([name, draw]) => layer('mouth', 'muzzle', draw(mouth), name, name === 'smile')),
    ],
  };
}
const feelers = {
  feeler_left: { hang: [-14, -26], stiff: 0.14, most: 24 },
  feeler_right: { hang: [14, -26], stiff: 0.14, most: 24 },
};

// --- the bee -------------------------------------------------------------------------------------------------------
const bee_colors = { yellow: '#ffcb3d', dark: '#5a3f36', wing: '#e8f6ff', face: '#ffd866' };
const wing = (slot, at, turn, mirror) => ({
  slot,
  bone: slot,
  svg: place(
    shape('M0 0 C-30 -18 -34 -66 -8 -78 C20 -86 30 -40 0 0Z', bee_colors.wing, {
      opacity: 0.86,
      stroke: '#a9cfe6',
      'stroke-width': 2,
    }) + line('M-2 -10 C-8 -30 -10 -44 -6 -60', '#bcdcf0', 2.4),
    { at, turn, mirror },
  ),
});
const bee_leg = (slot, [x, y], side = 0) => ({
  slot,
  bone: slot,
  svg:
    line(`M${x} ${y} q${side * 5 + 2} 10 ${side * 3} 20`, bee_colors.dark, 5.5) +
    oval(x + side * 3 - 1, y + 21, 5, 4, bee_colors.dark),
});

function flying_bee(seen) {
  const { yellow, dark } = bee_colors;
  const front = seen === 'front';
  const side = front ? -1 : 1;
  const x = value => -side * value;
  const middle = -66;
  const outline = 'M-44 0 C-44 -30 -14 -40 14 -36 C44 -32 62 -14 66 0 C62 16 44 32 14 34 C-14 38 -44 30 -44 0Z';
  const stripes = [-12, 20, 50]
    .map(at => `M${at} -44 q10 44 -2 88`)
    .map(path => line(path, dark, 15))
    .join('');
  const sting = shape('M60 -6 L80 0 L60 7Z', dark);
  const body = {
    slot: 'body',
    bone: 'torso',
    svg: place(
      sting +
        shape(outline, yellow, rim(yellow)) +
        clip(outline, stripes, oval(0, 36, 60, 16, '#000', { opacity: 0.08 })),
      { at: [0, middle], mirror: !front, turn: front ? 8 : -8 },
    ),
  };
  const face = head({ color: bee_colors.face, ink: dark, kind: 'bee', smile: 'merry' }, [x(-44), middle - 16], seen);
  const hips = [-22, -4, 14, 32].map(at => [x(at), middle + 30]);
  const legs = hips.map((at, n) => bee_leg(`leg_${n + 1}`, at, -side * (n % 2 ? 0.6 : 1)));
  const wings = [wing('wing_far', [x(-2), middle - 30], x(-14)), wing('wing_near', [x(8), middle - 28], x(26))];
  const bones = Object.fromEntries(hips.map((at, n) => [`leg_${n + 1}`, { parent: 'body', at }]));
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, middle] },
      torso: { parent: 'body', at: [0, middle] },
      ...bones,
      wing_near: { parent: 'body', at: [x(8), middle - 28] },
      wing_far: { parent: 'body', at: [x(-2), middle - 30] },
      ...face.bones,
    },
    parts: front
      ? [shadow(46), wings[0], ...legs, body, wings[1], ...face.parts]
      : [shadow(46), ...face.parts, wings[0], ...legs, body, wings[1]],
    rig: {
      ahead: side,
      step: 20,
      followers: {
        ...feelers,
        ...Object.fromEntries(hips.map((_, n) => [`leg_${n + 1}`, { hang: [0, 20], stiff: 0.05, most: 40 }])),
      },
    },
    ...boxed(100, 178),
  };
}
function upright_bee() {
  const { yellow, dark } = bee_colors;
  const middle = -48;
  const outline = 'M0 -36 C30 -36 42 -12 42 6 C42 28 18 42 0 46 C-18 42 -42 28 -42 6 C-42 -12 -30 -36 0 -36Z';
  const face = head({ color: bee_colors.face, ink: dark, kind: 'bee', smile: 'merry' }, [0, middle - 56], 'front');
  const arms = { arm_near: [36, middle - 14], arm_far: [-36, middle - 14] };
  const feet = { leg_near: [16, middle + 36], leg_far: [-16, middle + 36] };
  const arm = ([slot, at], n) => ({
    slot,
    bone: slot,
    svg: place(line('M0 0 C10 8 16 14 18 24', dark, 7) + oval(19, 26, 7, 7, dark), { at, mirror: !!n }),
  });
  const bones = Object.fromEntries(
    [...Object.entries(arms), ...Object.entries(feet)].map(([name, at]) => [name, { parent: 'body', at }]),
  );
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, middle + 20] },
      torso: { parent: 'body', at: [0, middle + 20] },
      ...bones,
      wing_near: { parent: 'body', at: [14, middle - 22] },
      wing_far: { parent: 'body', at: [-14, middle - 22] },
      ...face.bones,
    },
    parts: [
      shadow(50),
      wing('wing_far', [-14, middle - 22], -62),
      wing('wing_near', [14, middle - 22], 62, true),
      ...Object.entries(feet).map(([slot, at]) => ({
        slot,
        bone: slot,
        svg: line(`M${at} l0 12`, dark, 7) + oval(at[0], at[1] + 13, 9, 5.5, dark),
      })),
      {
        slot: 'body',
        bone: 'torso',
        svg: place(
          shape(outline, yellow, rim(yellow)) +
            clip(
              outline,
              line('M-50 -8 q50 14 100 0 M-50 18 q50 14 100 0', dark, 13),
              oval(0, 4, 18, 30, '#fff', { opacity: 0.18 }),
            ),
          { at: [0, middle] },
        ),
      },
      ...Object.entries(arms).map(arm),
      ...face.parts,
    ],
    rig: { ahead: 0, step: 20, followers: feelers },
    ...boxed(104, 176),
  };
}
export const bee = (seen = 'front') => ({ origin: [0, 0], ...(seen === 'upright' ? upright_bee() : flying_bee(seen)) });

// --- legs with a knee that stands up, for ants and spiders -----------------------------------------------------------
function bent_leg(name, hip, knee, foot, color, width, sock) {
  const shin = `${name}_shin`;
  const tip = `${name}_foot`;
  return {
    bones: {
      [name]: { parent: 'body', at: hip },
      [shin]: { parent: name, at: knee },
      [tip]: { parent: shin, at: foot },
    },
    parts: [
      { slot: tip, bone: tip, svg: oval(foot[0], foot[1] - 1, width * 1.05, width * 0.75, sock ?? color) },
      {
        slot: shin,
        bone: shin,
        svg:
          line(`M${knee} L${foot}`, color, width) +
          (sock
            ? line(`M${foot} L${knee.map((value, n) => foot[n] + (value - foot[n]) * 0.3)}`, sock, width + 0.6)
            : ''),
      },
      { slot: name, bone: name, svg: line(`M${hip} L${knee}`, color, width) },
    ],
    rig: {
      bones: [name, shin, tip],
      bend: Math.sign((knee[0] - hip[0]) * (foot[1] - hip[1]) - (knee[1] - hip[1]) * (foot[0] - hip[0])) * -1,
    },
  };
}
const rigs = legs => Object.fromEntries(Object.entries(legs).map(([name, leg]) => [name, leg.rig]));
const bones_of = legs => Object.assign({}, ...Object.values(legs).map(leg => leg.bones));

// --- the ant --------------------------------------------------------------------------------------------------------
export const ant_colors = { red: { color: '#c8643c', ink: '#6b2f20' }, black: { color: '#5b5563', ink: '#37323e' } };

/// `skull` is the size of its head; a small ant is recognised by its big head.
function ant_walking({ color, ink, skull }, seen) {
  const front = seen === 'front';
  const side = front ? -1 : 1;
  const x = value => -side * value;
  const middle = -46;
  const stand = { 1: [-16, -40, -46], 2: [2, -2, 0], 3: [18, 42, 50] };
  const legs = Object.fromEntries(
    ['far', 'near'].flatMap((which, far) =>
      Object.entries(stand).map(([n, [hip, knee, foot]]) => {
        const shift = which === 'far' ? 7 : 0;
        const at = value => x(value + shift);
        const name = `leg_${which}_${n}`;
        return [
          name,
          bent_leg(
            name,
            [at(hip), middle + 8],
            [at(knee + (n === '2' ? -9 : 0)), middle - 6 + (n === '2' ? 14 : 0)],
            [at(foot), far ? 1 : -6],
            which === 'far' ? darker(ink, 0.2) : ink,
            6.5,
          ),
        ];
      }),
    ),
  );
  const face = head({ color, ink, size: skull, kind: 'round' }, [x(-52), middle - 26], seen);
  const belly = {
    slot: 'tail',
    bone: 'tail',
    svg: place(
      oval(0, 0, 38, 29, color, rim(color)) + line('M6 -27 q12 27 0 54 M20 -23 q9 23 0 46', darker(color, 0.12), 3),
      { at: [x(50), middle - 6], turn: x(-10), mirror: !front },
    ),
  };
  const body = { slot: 'body', bone: 'torso', svg: oval(x(0), middle, 25, 19, color, rim(color)) };
  const part = which =>
    Object.entries(legs)
      .filter(([name]) => name.includes(which))
      .flatMap(([, leg]) => leg.parts);
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, middle] },
      torso: { parent: 'body', at: [0, middle] },
      tail: { parent: 'body', at: [x(18), middle] },
      ...bones_of(legs),
      ...face.bones,
    },
    parts: front
      ? [shadow(78), ...part('far'), belly, body, ...part('near'), ...face.parts]
      : [shadow(78), ...part('far'), ...face.parts, body, belly, ...part('near')],
    rig: { ahead: side, step: 34, legs: rigs(legs), followers: feelers },
    ...boxed(108, 150),
  };
}
function ant_upright({ color, ink }) {
  const middle = -58;
  const face = head({ color, ink, kind: 'round' }, [0, middle - 58], 'front');
  const legs = Object.fromEntries(
    [
      ['leg_far_3', -1, 34, 0],
      ['leg_near_3', 1, 34, 0],
    ].map(([name, side, y, ground]) => [
      name,
      bent_leg(name, [side * 14, middle + y], [side * 28, middle + y + 4], [side * 22, ground], ink, 7),
    ]),
  );
  const arms = { arm_far: [-20, -20, 1], arm_near: [20, -20, 1], arm_far_2: [-22, -4, 0.9], arm_near_2: [22, -4, 0.9] };
  const arm = ([slot, [x, y, scale]]) => ({
    slot,
    bone: slot,
    svg: place(line('M0 0 C10 6 22 8 26 22', ink, 6.5) + oval(26, 24, 6, 6, ink), {
      at: [x, middle + y],
      mirror: x < 0,
      scale,
    }),
  });
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, middle + 24] },
      torso: { parent: 'body', at: [0, middle + 24] },
      ...bones_of(legs),
      ...Object.fromEntries(
        Object.entries(arms).map(([name, [x, y]]) => [name, { parent: 'body', at: [x, middle + y] }]),
      ),
      ...face.bones,
    },
    parts: [
      shadow(52),
      ...Object.values(legs).flatMap(leg => leg.parts),
      {
        slot: 'body',
        bone: 'torso',
        svg:
          oval(0, middle + 16, 36, 36, color, rim(color)) +
          oval(0, middle + 20, 22, 25, lighter(color, 0.35), { opacity: 0.7 }) +
          oval(0, middle - 18, 23, 19, color, rim(color)),
      },
      ...Object.entries(arms).map(arm),
      ...face.parts,
    ],
    rig: { ahead: 0, step: 30, legs: rigs(legs), followers: feelers },
    ...boxed(104, 180),
  };
}
export const ant = (colors = ant_colors.red, seen = 'front') => ({
  origin: [0, 0],
  ...(seen === 'upright' ? ant_upright(colors) : ant_walking(colors, seen)),
});

// --- the spider -----------------------------------------------------------------------------------------------------
export const spider_colors = {
  violet: { color: '#9a7bd0', ink: '#5c4390', sock: '#ffd166' },
  blue: { color: '#5fa8d8', ink: '#35638c', sock: '#fff' },
  green: { color: '#7fc06a', ink: '#47783b', sock: '#ff9f68' },
  brown: { color: '#b98a68', ink: '#6b4a36', sock: '#f7d9a0' },
};

/// It faces the child, on eight legs. With `thread`, a length in units, it hangs, and its legs dangle.
export function spider({ color, ink, sock } = spider_colors.violet, { thread = 0 } = {}) {
  const middle = thread ? 0 : -58;
  const fluff = Array.from({ length: 26 }, (_, n) => (n / 26) * 2 * Math.PI);
  // hip, knee, foot, its height
  const ground = rows([30, 78, 42, 4], [36, 98, 66, 0], [36, 96, 92, -7], [28, 74, 112, -14]);
  const hanging = rows([28, 60, 50, 62], [36, 84, 82, 48], [36, 88, 96, 10], [28, 70, 88, -34]);
  const legs = Object.fromEntries(
    [-1, 1].flatMap(side =>
      (thread ? hanging : ground).map(([hip, knee, foot, low], n) => {
        const name = `leg_${side < 0 ? 'left' : 'right'}_${n + 1}`;
        const up = middle + (thread ? [26, 16, -8, -30][n] : [-2, -22, -36, -46][n]);
        return [
          name,
          bent_leg(
            name,
            [side * hip, middle + 14 - n * 8],
            [side * knee, up],
            [side * foot, low],
            n > 1 ? darker(ink, 0.15) : ink,
            8,
            sock,
          ),
        ];
      }),
    ),
  );
  const eyes = rows(
    [-16, -5, 11.5, darker(color, 0.14), color, 'round'],
    [16, -5, 11.5, darker(color, 0.14), color, 'round'],
  );
  const layer = (slot, bone, svg, attachment, at_rest) => ({
    slot,
    bone,
    svg: place(svg, { at: [0, middle] }),
    attachment,
    at_rest,
  });
  const part = far =>
    Object.entries(legs)
      .filter(([name]) => /[34]$/.test(name) === far)
      .flatMap(([, leg]) => leg.parts);
  return {
    origin: [0, 0],
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, middle] },
      torso: { parent: 'body', at: [0, middle] },
      tail: { parent: 'body', at: [0, middle - 20] },
      head: { parent: 'body', at: [0, middle] },
      look: gaze([0, middle]),
      muzzle: { parent: 'head', at: [0, middle + 16] },
      ...bones_of(legs),
    },
    parts: [
      thread
        ? { slot: 'web', bone: 'whole', svg: line(`M0 ${-thread} L0 -30`, '#ffffff', 2.5, { opacity: 0.9 }) }
        : shadow(92),
      ...part(true),
      layer(
        'tail',
        'tail',
        oval(0, -26, 40, 34, darker(color, 0.08), rim(color)) +
          oval(-10, -42, 7, 5, lighter(color, 0.4)) +
          oval(10, -42, 7, 5, lighter(color, 0.4)) +
          oval(0, -52, 6, 4, lighter(color, 0.4)),
      ),
      ...part(false),
      layer(
        'body',
        'torso',
        fluff
          .map(a => line(`M${Math.cos(a) * 40} ${Math.sin(a) * 36} L${Math.cos(a) * 48} ${Math.sin(a) * 43}`, color, 7))
          .join('') + oval(0, 0, 44, 40, color),
      ),
      layer('eyes', 'head', eyes.map(eye).join('')),
      layer('pupils', 'look', eyes.map(pupil).join('')),
      ...lid_names.map(name => layer('lids', 'head', lid(name, eyes), name, false)),
      layer('cheeks', 'head', cheeks(11, 29)),
      ...Object.entries(mouths).map(([name, draw]) =>
        layer('mouth', 'muzzle', draw([0, 15, 10, darker(ink, 0.3)]), name, name === 'smile'),
      ),
    ],
    rig: { ahead: 0, step: 40, legs: rigs(legs) },
    ...(thread
      ? {
          size: [210, 150],
          corner: [-105, -75],
          canvas: [-150, -Math.max(thread, 70) - 10, 300, Math.max(thread, 70) + 160],
        }
      : boxed(124, 136)),
  };
}
