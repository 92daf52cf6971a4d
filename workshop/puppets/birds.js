// Birds: hens, ducks, pigeons and ostriches are built the same way, and can be seen from three sides.
//
//   front    toward the viewer, to the left       back    away from the viewer, to the right
//   upright  facing the child, with wings as arms: for dancing
//
// Drawn around (0, 0), with the ground below the middle. Bones and slots are named as for four-legged animals: the legs
// are near and far, the wings wing_near and wing_far, and a wing is 'folded' or 'spread'. The birds themselves are
// `looks` in bird_looks.js.
import { cheek, eye, gaze, lid, lid_names, pupil, turned_eye } from './face.js';
import { limb, rim, strand } from './pen.js';
import { clip, darker, line, oval, place, rows, shape } from '../lib/shapes.js';

/// Thigh, shin and a foot with three toes; `side` is where the toes point, 0 towards the viewer.
function leg(name, x, ground, { length, width = 6, color, thigh = color, web }, side, bend) {
  const top = ground - length;
  const knee = ground - length * 0.5;
  const shin = `${name}_shin`;
  const foot = `${name}_foot`;
  const toe = width * 2.6;
  const tips = side
    ? rows([side * toe * 1.15, -2], [side * toe * 0.75, 2], [-side * toe * 0.55, 0])
    : rows([-toe * 0.8, 1], [0, 3], [toe * 0.8, 1]);
  const skin = web
    ? shape(
        `M${x} ${ground - 8} L${x + tips[0][0]} ${ground + tips[0][1]} ` +
          `Q${x} ${ground + 5} ${x + (side ? -side * toe * 0.2 : tips[2][0])} ${ground + 2}Z`,
        color,
        rim(color),
      )
    : strand(tips.map(([dx, dy]) => `M${x} ${ground - 5} L${x + dx} ${ground + dy}`).join(''), color, width * 0.85);
  const half = width / 2;
  return {
    bones: {
      [name]: { parent: 'body', at: [x, top] },
      [shin]: { parent: name, at: [x, knee] },
      [foot]: { parent: shin, at: [x, ground - 5] },
    },
    parts: [
      { slot: foot, bone: foot, svg: skin },
      { slot: shin, bone: shin, svg: limb(x, [knee, half], [ground - 5, half], color) },
      {
        slot: name,
        bone: name,
        svg:
          thigh === color
            ? limb(x, [top, half], [knee, half], color)
            : shape(
                `M${x - width * 1.9} ${top} Q${x - width * 1.4} ${knee} ${x - width * 0.55} ${knee + 3} ` +
                  `L${x + width * 0.55} ${knee + 3} ` +
                  `Q${x + width * 1.6} ${knee - 6} ${x + width * 1.9} ${top}Z`,
                thigh,
                rim(thigh),
              ),
      },
    ],
    rig: { bones: [name, shin, foot], bend },
  };
}

/// How far the beak moves to the side when the head is turned.
const over_shoulder = 28;

/// The head, drawn from the front around its middle. A bird that walks away looks back over its shoulder: we see a
/// cheek, an eye, and the beak behind them.
function head(look, at, from, seen) {
  const { skull, beak, eyes, crest = '', under = '', face = '', nape = '', size = 1 } = look.head;
  const layer = (slot, bone, svg, attachment, at_rest) => ({
    slot,
    bone,
    svg: svg && place(svg, { at, scale: size }),
    attachment,
    at_rest,
  });
  const point = ([x, y]) => [at[0] + x * size, at[1] + y * size];
  const away = seen === 'back';
  const aside = svg => (away ? place(svg, { at: [over_shoulder, 0], scale: [0.8, 0.95] }) : svg);
  const seen_eyes = away ? [turned_eye(eyes[1], 9)] : eyes;
  const parts = [
    layer('crest', 'crest', crest && place(crest, { mirror: away })),
    layer('skull', 'head', skull + (away ? nape + cheek(seen_eyes[0], face !== '') : face)),
    layer('eyes', 'head', seen_eyes.map(eye).join('')),
    layer('pupils', 'look', seen_eyes.map(pupil).join('')),
    ...lid_names.map(name => layer('lids', 'head', lid(name, seen_eyes), name, false)),
    layer('wattle', 'wattle', under && aside(under)),
    ...Object.entries(beak).map(([name, svg]) => layer('mouth', 'muzzle', aside(svg), name, name === 'smile')),
  ];
  return {
    bones: {
      head: { parent: 'neck', at: from },
      look: gaze(at),
      muzzle: { parent: 'head', at: point([away ? over_shoulder : -2, 8]) },
      crest: { parent: 'head', at: point([0, -24]) },
      wattle: { parent: 'head', at: point([away ? over_shoulder : -2, 16]) },
    },
    parts: parts.filter(part => part.svg),
  };
}

/// A wing around its shoulder, with its tip towards `side`. When spread it rises above the back.
const wing = (slot, at, { folded, spread }, options) => [
  { slot, bone: slot, svg: place(folded, { at, ...options }), attachment: 'folded', at_rest: options.at_rest },
  { slot, bone: slot, svg: place(spread, { at, ...options }), attachment: 'spread', at_rest: false },
];

const boxed = (wide, high) => ({
  size: [wide * 2, high + 20],
  corner: [-wide, -high],
  canvas: [-wide - 110, -high - 110, wide * 2 + 220, high + 170],
});
const shadow = width => ({
  slot: 'shadow',
  bone: 'root',
  svg: oval(0, -1, width, width * 0.17, '#2d5a1e', { opacity: 0.2 }),
});
const rig_of = (near, far, more) => ({
  legs: { near: near.rig, far: far.rig },
  followers: {
    crest: { hang: [0, -20], stiff: 0.12, most: 14 },
    wattle: { hang: [0, 20], stiff: 0.1, most: 30 },
    tail: { hang: [30, -10], stiff: 0.15, most: 14 },
  },
  ...more,
});

const turned = ([x, y], degrees) => {
  const a = (degrees * Math.PI) / 180;
  return [x * Math.cos(a) - y * Math.sin(a), x * Math.sin(a) + y * Math.cos(a)];
};
/// The pose that brings the beak to the ground in front of the feet: the body leans, the neck bends, and the head does
/// the rest.
function pecking(hips, joint, head_at, side, { lean = 24, bend = 66, ahead = 0, low = -22 } = {}) {
  const from = ([x, y], [a, b]) => [x - a, y - b];
  const plus = ([x, y], [a, b]) => [x + a, y + b];
  const neck = plus(hips, turned(from(joint, hips), side * lean));
  const now = plus(neck, turned(from(head_at, joint), side * (lean + bend)));
  const wanted = [now[0] + side * ahead, low];
  const left = turned(from(wanted, now), -side * (lean + bend));
  return {
    body: { turn: side * lean },
    neck: { turn: side * bend },
    head: { turn: -side * (lean + bend + 16), move: left },
  };
}

function standing(look, seen) {
  const { trunk, marks = '', breast = '', wings, tail, neck, legs } = look;
  const front = seen === 'front';
  const side = front ? -1 : 1;
  const facing = { mirror: !front };
  const at = ([x, y]) => [front ? x : -x, y];
  const { joint, head: head_place, shoulder, rump, hip = 4, high = 40, wide = 90 } = look.at;
  const stand = (name, x, ground, color) =>
    leg(name, (front ? x : -x) + hip * (front ? 1 : -1), ground, { ...legs, color }, side, -side);
  const near = stand('leg_near', -9, 2, legs.color);
  const far = stand('leg_far', 9, -4, darker(legs.color, 0.14));
  const head_at = at(head_place);
  const face = head(look, head_at, at(look.at.nape ?? [head_place[0] + 4, head_place[1] + 24]), seen);
  const body = {
    slot: 'body',
    bone: 'torso',
    svg: place(shape(trunk, look.skin, rim(look.skin)) + clip(trunk, front ? breast : '', marks), facing),
  };
  const tail_part = { slot: 'tail', bone: 'tail', svg: place(tail, { at: at(rump), ...facing }) };
  const throat = neck && { slot: 'neck', bone: 'neck', svg: place(neck, facing) };
  const near_wing = wing('wing_near', at(shoulder), wings, facing);
  const far_wing = wing('wing_far', at([shoulder[0] - 6, shoulder[1] - 4]), wings, { ...facing, at_rest: false });
  const rear = look.smooth ? [tail_part, body] : [body, tail_part];
  const parts = front
    ? [...far_wing, ...far.parts, ...near.parts, tail_part, body, throat, ...near_wing, ...face.parts]
    : [throat, ...face.parts, ...far_wing, ...far.parts, ...near.parts, ...rear, ...near_wing];
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, -legs.length - high] },
      torso: { parent: 'body', at: [0, -legs.length - high] },
      tail: { parent: 'body', at: at(rump) },
      wing_near: { parent: 'body', at: at(shoulder) },
      wing_far: { parent: 'body', at: at([shoulder[0] - 6, shoulder[1] - 4]) },
      neck: { parent: 'body', at: at(joint) },
      ...face.bones,
      ...near.bones,
      ...far.bones,
    },
    parts: [shadow(wide * 0.62), ...parts.filter(Boolean)],
    rig: rig_of(near, far, {
      ahead: side,
      step: legs.length,
      peck: pecking([0, -legs.length - high], at(joint), head_at, side, look.peck),
    }),
    ...boxed(wide, -head_at[1] + 64),
  };
}

/// Facing the child: an egg-shaped body, wings for arms, two feet pointing forwards.
function upright(look) {
  const { legs, wide = 44, tall = 92, wings, chest = '' } = look;
  const length = Math.min(legs.length, 46);
  const foot = { ...legs, length: length + 16 };
  const low = -length;
  const top = low - tall;
  const y = (low + top) / 2;
  const throat = look.throat ?? 0;
  const egg =
    `M0 ${top} C${wide * 0.8} ${top} ${wide * 1.15} ${y} ${wide} ${low - 22} ` +
    `C${wide * 0.8} ${low + 6} ${-wide * 0.8} ${low + 6} ${-wide} ${low - 22} ` +
    `C${-wide * 1.15} ${y} ${-wide * 0.8} ${top} 0 ${top}Z`;
  const near = leg('leg_near', wide * 0.42, 0, foot, 0, -1);
  const far = leg('leg_far', -wide * 0.42, 0, foot, 0, 1);
  const head_at = [0, top - 6 - throat];
  const face = head(look, head_at, [0, head_at[1] + 22], 'front');
  const shoulders = rows([wide * 0.86, y - tall * 0.12], [-wide * 0.86, y - tall * 0.12]);
  const arm = (slot, at, mirror) =>
    wing(
      slot,
      at,
      { folded: place(wings.folded, { turn: 62, scale: 0.95 }), spread: place(wings.spread, { turn: 34, scale: 0.9 }) },
      { mirror },
    );
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, low - 20] },
      torso: { parent: 'body', at: [0, low - 20] },
      tail: { parent: 'body', at: [0, low - 26] },
      wing_near: { parent: 'body', at: shoulders[0] },
      wing_far: { parent: 'body', at: shoulders[1] },
      neck: { parent: 'body', at: [0, top + 20] },
      ...face.bones,
      ...near.bones,
      ...far.bones,
    },
    parts: [
      shadow(wide * 1.3),
      { slot: 'tail', bone: 'tail', svg: look.fan && place(look.fan, { at: [0, low - 26] }) },
      ...far.parts,
      ...near.parts,
      {
        slot: 'body',
        bone: 'torso',
        svg:
          shape(egg, look.skin, rim(look.skin)) +
          clip(
            egg,
            place(chest, { at: [0, y] }) + oval(0, low - 24, wide * 0.62, tall * 0.36, '#fff', { opacity: 0.4 }),
          ),
      },
      ...(throat ? [{ slot: 'neck', bone: 'neck', svg: look.neck_upright(head_at[1], top) }] : []),
      ...arm('wing_far', shoulders[1], true),
      ...arm('wing_near', shoulders[0], false),
      ...face.parts,
    ].filter(part => part.svg),
    rig: rig_of(near, far, { ahead: 0, step: length, arm: tall * 0.5 }),
    ...boxed(wide + 60, -head_at[1] + 64),
  };
}

/// The figure of a bird from bird_looks.js. Use `animate` for motions from bird_motions.js, and `placed` to resize it.
export const bird = (look, seen = 'front') => ({
  origin: [0, 0],
  ...(seen === 'upright' ? upright(look) : standing(look, seen)),
});

/// The same bird on the water: without legs, and with rings around its breast.
export const afloat = figure => ({
  ...figure,
  bones: { ...figure.bones, rings: { at: [0, -16] } },
  parts: [
    ...figure.parts.filter(({ slot }) => !/^(shadow|leg_)/.test(slot)),
    {
      slot: 'rings',
      bone: 'rings',
      svg:
        shape('M-88 -20 Q-44 -6 0 -14 T88 -20 Q94 10 0 12 Q-94 10 -88 -20Z', '#7fcdf0', { opacity: 0.85 }) +
        line('M-96 -14 Q-50 20 0 16 T96 -14 M-64 2 Q0 22 64 2', '#e2f6ff', 3.5),
    },
  ],
});
