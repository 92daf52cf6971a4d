// Four-legged animals: cow, pig, horse and the like from one drawing, seen from several sides.
//
//   front    toward the viewer, to the left       back    away from the viewer, to the right
//   upright  on its hind legs, facing the child: for dancing, sitting and bathing;  behind: the same seen from its back
//
// An animal is drawn around (0, 0) with the ground below its middle, about 200 units long.
// Legs are called front_near, front_far, hind_near and hind_far, each with thigh, shin and foot.
import { cheek, eye, gaze, lid, lid_names, mouths, pupil, turned_eye } from './face.js';
import { below, limb, limb_color, limb_line, pen, rim } from './pen.js';
import { box, clip, line, oval, place, rows, shape } from '../lib/shapes.js';

/// How the two views differ:
///   side      to which it faces                 shows   how much of the trunk's length one sees: away, the rump hides some
///   stands    where the legs stand, as shares of that length, and how far up the picture their ground lies
///   stretch   how much further out and up the head is       thigh   how high its edge reaches on the flank
const views = {
  front: {
    side: -1,
    shows: 1,
    stands: { front_near: [-0.2, 3], front_far: [-0.4, -3], hind_near: [0.36, -6], hind_far: [0.16, -11] },
    stretch: [0, 0],
    thigh: 0.3,
  },
  back: {
    side: 1,
    shows: 0.8,
    stands: { hind_near: [-0.02, 3], hind_far: [-0.36, 0], front_near: [0.37, -10], front_far: [0.2, -14] },
    stretch: [12, 14],
    thigh: 0.62,
  },
};

/// A hoof, cloven or whole, or a paw with its toes; around x, between the ankle and the ground.
const feet = {
  hoof: (x, w, ankle, ground, color) =>
    shape(
      `M${x - w} ${ankle - 3} L${x + w} ${ankle - 3} Q${x + w + 3} ${ground - 6} ${x + w + 3} ${ground - 2} ` +
        `Q${x + w + 2} ${ground} ${x + w - 1} ${ground} L${x - w - 1} ${ground} ` +
        `Q${x - w - 5} ${ground} ${x - w - 4} ${ground - 4}Z`,
      color,
      rim(color),
    ),
  cloven: (x, w, ankle, ground, color) =>
    feet.hoof(x, w, ankle, ground, color) + line(`M${x - 1} ${ground - 1} q0 -4 1 -6`, pen(color), 2),
  paw: (x, w, ankle, ground, color) =>
    shape(
      `M${x - w} ${ankle - 4} L${x + w} ${ankle - 4} C${x + w + 6} ${ankle + 1} ${x + w + 5} ${ground} ${x + w - 1} ${ground} ` +
        `L${x - w - 2} ${ground} C${x - w - 9} ${ground} ${x - w - 8} ${ankle} ${x - w} ${ankle - 4}Z`,
      color,
      rim(color),
    ) + line(`M${x - w * 0.55} ${ground - 1.5} v-4.5 M${x + w * 0.2} ${ground - 1.5} v-4.5`, pen(color), 1.6),
};

/// What is drawn once more, above or below all others, so that no line ends openly however the leg is bent. At rest it
/// cannot be seen, and colouring pages leave it out.
const again = (slot, bone, place, art) => ({
  slot: `${slot}_${place}`,
  bone,
  again: place,
  svg: `<g class="edge">${art}</g>`,
});
/// A shin's round end, which shows when the foot turns.
const shin_end = (x, [ankle, b], end, color) => {
  const round = `M${x - b} ${ankle} A${b} ${end} 0 0 0 ${x + b} ${ankle}`;
  return below(round, color, 3.6, { 'stroke-linecap': 'butt' }) + shape(`${round}Z`, color);
};
/// Where a foot shows below a leg that is `b` wide to each side.
const below_ankle = (x, ankle, b) =>
  `M${x - 40} ${ankle} H${x - b} A${b} 2 0 0 0 ${x + b} ${ankle} H${x + 40} v40 H${x - 40}Z`;

/// A leg in three layers. It stands at x, on the height `ground`, and is `strong` at the top: a haunch is, a shoulder less.
/// One that lies on the trunk is told how far down that reaches, see limb_line(), and its `root` belongs behind the trunk.
function leg(name, x, ground, { length, width, hoof, foot: kind = 'hoof', supple }, color, bend, trunk, strong = 1.2) {
  const w = width / 2 - 1;
  const top = ground - length;
  const knee = ground - length * 0.48;
  const ankle = ground - Math.min(10, length * 0.2);
  const shin = `${name}_shin`;
  const joint = `${name}_ankle`;
  const foot = `${name}_foot`;
  const [hip_end, knee_end, ankle_end] = [
    [top, w * strong],
    [knee, w * 0.96],
    [ankle, w * 0.84, 2],
  ];
  const end = Math.min(w * 0.84, ground - ankle - 3);
  const sole = feet[kind](x, w * 0.84, ankle, ground, hoof);
  return {
    bones: {
      [name]: { parent: 'body', at: [x, top] },
      [shin]: { parent: name, at: [x, knee] },
      [joint]: { parent: shin, at: [x, ankle] },
      [foot]: { parent: joint, at: [x, ankle] },
    },
    root: again(name, name, 'root', limb_line(x, hip_end, knee_end, color)),
    parts: [
      { slot: foot, bone: foot, svg: sole },
      { slot: shin, bone: shin, svg: limb(x, knee_end, ankle_end, color) },
      again(shin, joint, 'end', shin_end(x, ankle_end, end, color)),
      { slot: name, bone: name, svg: limb(x, hip_end, knee_end, color, trunk) },
      again(shin, shin, 'over', limb_color(x, knee_end, ankle_end, color)), // over the thigh's line
      again(foot, foot, 'over', clip(below_ankle(x, ankle, w * 0.84), sole)),
    ],
    rig: { bones: [name, shin, foot], steady: joint, bend, supple },
  };
}

/// How far the muzzle moves sideways when the head is turned.
const over_shoulder = 33;

/// The head with its bones, made to hang on a bone `neck`. `at` is its middle, `from` the joint with the neck. It faces the
/// child, unless `seen` says otherwise.
export function head(animal, at, from, seen = 'upright') {
  const { drawing, size = 1 } = animal.head;
  const back = seen === 'back' || seen === 'behind';
  const point = ([x, y]) => [at[0] + x * size, at[1] + y * size];
  const layer = (slot, bone, svg, attachment, at_rest) => ({
    slot,
    bone,
    svg: svg && place(svg, { at, scale: size }),
    attachment,
    at_rest,
  });
  const [pivot, ear, turn, ear_behind] = drawing.ears;
  const mirrored = [-pivot[0], pivot[1]];
  const ears = [
    layer(
      'ear_left',
      'ear_left',
      // Heads are a little turned, so the far ear is shorter.
      place(back ? (drawing.left_behind ?? ear_behind) : (drawing.left_ear ?? ear), {
        at: mirrored,
        turn: -turn,
        scale: seen === 'front' ? [-0.86, 0.96] : [-1, 1],
      }),
    ),
    layer('ear_right', 'ear_right', place(back ? ear_behind : ear, { at: pivot, turn })),
  ];
  // An animal that walks away looks back over its shoulder: we see a cheek, an eye, and the muzzle behind them.
  const away = seen === 'back';
  const ahead = seen === 'front' ? -4 : 0; // towards where it goes
  const aside = svg => place(svg, away ? { at: [over_shoulder, 0], scale: [0.72, 0.92] } : { at: [ahead, 0] });
  const eyes = away ? [turned_eye(drawing.eyes[1], 15)] : drawing.eyes;
  const nape = drawing.back ?? '';
  const face = [
    layer(
      'skull',
      'head',
      drawing.skull +
        (away ? place(nape, { at: [-14, 0], scale: [0.8, 0.96] }) + cheek(eyes[0]) : (drawing.marks ?? '')),
    ),
    ...(drawing.ears_over ? ears : []),
    layer('muzzle', 'muzzle', aside(drawing.muzzle)),
    ...Object.entries(mouths).map(([name, draw]) =>
      layer('mouth', 'muzzle', aside(draw(drawing.mouth)), name, name === 'smile'),
    ),
    layer('eyes', 'head', eyes.map(eye).join('')),
    layer('pupils', 'look', eyes.map(pupil).join('')),
    ...lid_names.map(name => layer('lids', 'head', lid(name, eyes), name, false)),
  ];
  const behind = [layer('skull', 'head', drawing.skull + nape), ...(drawing.ears_over ? ears : [])];
  const [mouth_x, mouth_y] = drawing.mouth;
  return {
    bones: {
      head: { parent: 'neck', at: from },
      look: gaze(at),
      muzzle: {
        parent: 'head',
        at: point(away ? [mouth_x * 0.72 + over_shoulder, mouth_y * 0.92] : [mouth_x + ahead, mouth_y]),
      },
      ear_left: { parent: 'head', at: point(mirrored) },
      ear_right: { parent: 'head', at: point(pivot) },
    },
    parts: [
      layer('behind_head', 'head', drawing.behind && place(drawing.behind, { mirror: away })),
      ...(drawing.ears_over ? [] : ears),
      ...(seen === 'behind' ? behind : face),
      { ...layer('top', 'head', drawing.top), closed: true },
    ].filter(part => part.svg),
  };
}

/// The trunk's outline, and which part of it gets an edge.
const trunks = {
  /// From the breast over withers, back and croup to the rump, and back along the belly.
  front(l, h, y, { withers = 0.06, back = 0, croup = 0.02, tuck = 0.08 } = {}) {
    const [high, low, hip, groin] = [1 + withers, 1 - back, 1 + croup, 0.94 - tuck].map(part => part * h);
    const outline =
      `M${-l} ${y} C${-l} ${y - h * 0.7} ${-l * 0.9} ${y - high} ${-l * 0.48} ${y - high} ` +
      `C${-l * 0.2} ${y - high} ${-l * 0.16} ${y - low} ${l * 0.12} ${y - low} ` +
      `C${l * 0.36} ${y - low} ${l * 0.36} ${y - hip} ${l * 0.58} ${y - hip} ` +
      `C${l * 0.9} ${y - hip} ${l} ${y - h * 0.6} ${l} ${y - h * 0.05} ` +
      `C${l} ${y + h * 0.7} ${l * 0.7} ${y + groin} ${l * 0.42} ${y + groin} ` +
      `C${l * 0.1} ${y + groin} ${-l * 0.1} ${y + h * 1.04} ${-l * 0.42} ${y + h * 1.04} ` +
      `C${-l * 0.84} ${y + h * 1.04} ${-l} ${y + h * 0.7} ${-l} ${y}Z`;
    return { outline, edge: outline };
  },
  /// A round rump, with the smaller shoulders beyond it leading into the neck.
  back(l, h, y) {
    const edge =
      `M${l * 0.62} ${y - h * 0.92} C${l * 0.36} ${y - h * 0.94} ${l * 0.24} ${y - h * 1.04} ${-l * 0.12} ${y - h * 1.04} ` +
      `C${-l * 0.66} ${y - h * 1.04} ${-l} ${y - h * 0.62} ${-l} ${y + h * 0.12} ` +
      `C${-l} ${y + h * 1.16} ${-l * 0.1} ${y + h * 1.14} ${l * 0.3} ${y + h * 0.9} ` +
      `C${l * 0.6} ${y + h * 0.74} ${l * 0.84} ${y + h * 0.56} ${l * 0.94} ${y + h * 0.24}`;
    return { outline: `${edge} C${l * 1.04} ${y - h * 0.3} ${l} ${y - h * 0.86} ${l * 0.62} ${y - h * 0.92}Z`, edge };
  },
};
/// Knots of wool at these places, [x, y, r], sharing one outline.
const wool = (places, color) =>
  places.map(([x, y, r]) => oval(x, y, r + 1.8, r + 1.8, pen(color), { class: 'edge' })).join('') +
  places.map(([x, y, r]) => oval(x, y, r, r, color)).join('');
/// Knots all around the trunk.
const woolly = (length, height, y, color) =>
  wool(
    Array.from({ length: 16 }, (_, n) => (n / 16) * 2 * Math.PI).map(a => [
      Math.cos(a) * length * 0.43,
      y + Math.sin(a) * height * 0.4,
      length * 0.112,
    ]),
    color,
  );

/// The edge of the thigh on the flank, from the trunk's lower edge upwards.
const thigh_edge = ([x, y], high, side) =>
  `M${x} ${y} q${side * high * 0.16} ${-high * 0.6} ${-side * high * 0.06} ${-high}`;

/// Round at both ends, since it turns at the shoulder, and the head on it turns the other way.
function neck(animal, joint, head_at, side) {
  const width = animal.neck;
  const [x, y] = head_at;
  const [jx, jy] = joint;
  const back = jx - side * width * 0.66;
  const breast = jx + side * Math.max(21, width * 0.54); // no further in than the trunk's own edge
  const below_mane = animal.mane && side < 0 ? width * 0.34 : 0; // no gap between head and mane
  const nape = [
    [x - side * (width * 0.46 + below_mane), y],
    [x - side * (width * 0.64 + below_mane), (y + jy) / 2],
    [back + side * 4, jy - 34],
    [back, jy + 4],
  ];
  const throat = `C${breast} ${jy - 20} ${x + side * width * 0.42} ${(y + jy) / 2 + 8} ${x + side * width * 0.42} ${y}`;
  // The withers lie on the trunk, so they get no line.
  const back_line = jy - animal.body.height * 0.42;
  const free = [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6].map(t => along(nape, t)).filter(([, y]) => side > 0 || y < back_line);
  const tufts = [0.55, 0.75, 0.95].flatMap(t => {
    const [tx, ty] = along(nape, t);
    return [
      [tx + side * 6, ty, width * 0.24],
      [tx + side * width * (0.75 + 0.3 * t), ty + 4, width * 0.24],
    ];
  });
  return [
    {
      slot: 'neck',
      bone: 'neck',
      svg:
        below(
          `${free.length > 1 ? `M${free.join('L')}` : ''} M${breast} ${jy + 6} ${throat}`,
          animal.skin,
          3.6,
          { 'stroke-linecap': 'butt', 'stroke-dasharray': '0 18 999' }, // the breast is the trunk's
        ) +
        (animal.body.fluffy && width > 45 && y < jy - 60 ? wool(tufts, animal.skin) : '') +
        shape(`M${nape[0]} C${nape.slice(1).join(' ')} L${breast} ${jy + 12} ${throat}Z`, animal.skin) +
        oval(jx - side * width * 0.05, jy + 6, width * 0.61, width * 0.61, animal.skin) +
        oval(x - side * width * 0.02, y, width * 0.44, width * 0.44, animal.skin),
    },
    ...(animal.mane ? [{ slot: 'mane', bone: 'mane', svg: mane(animal.mane, head_at, joint, width, side) }] : []),
  ];
}
const along = (curve, t) =>
  [0, 1]
    .map(axis =>
      [1, 3, 3, 1].reduce((sum, n, k) => sum + n * (1 - t) ** (3 - k) * t ** k * curve[k][axis], 0).toFixed(1),
    )
    .map(Number);

/// Locks that fall from the crest over the neck, starting with the lowest.
function mane(color, [x, y], [jx, jy], width, side) {
  const low = jx - side * (width * 0.75 + 14);
  // Seen from behind, the mane begins at the nape and lies close to the neck.
  const crest =
    side > 0
      ? rows([x - 22, y - 36], [x - 34, y + 2], [low + 10, jy - 48], [low + 12, jy - 12])
      : rows([x + 2, y - 24], [x + 46, y - 30], [low + 2, jy - 52], [low - 6, jy - 14]);
  return [0.62, 0.4, 0.18, 0]
    .map(t => {
      const [[ax, ay], [bx, by]] = [along(crest, t), along(crest, Math.min(1, t + 0.44))];
      const tip = [bx - side * 5, by + 16];
      return shape(
        `M${ax} ${ay} Q${bx - side * 10} ${by - 30} ${tip} Q${bx + side * 20} ${by + 4} ${ax + side * 22} ${ay + 22}Z`,
        color,
        rim(color),
      );
    })
    .join('');
}

const shadow = width => ({ slot: 'shadow', bone: 'root', svg: oval(0, -3, width, 11, '#2d5a1e', { opacity: 0.2 }) });
const rig_of = (legs, followers, more) => ({
  legs: Object.fromEntries(Object.entries(legs).map(([name, one]) => [name, one.rig])),
  followers: { ear_left: { hang: [-40, 0], stiff: 0.12 }, ear_right: { hang: [40, 0], stiff: 0.12 }, ...followers },
  ...more,
});
const bones_of = legs => Object.assign({}, ...Object.values(legs).map(one => one.bones));

/// Where the head hangs on the neck, measured from its middle.
const head_joint = side => [-side * 18, 26];

/// The pose that brings the mouth down to the grass.
function grazing(animal, joint, head_at, side) {
  const { drawing, size = 1, slim } = animal.head;
  const low = -12 - drawing.mouth[1] * size;
  const [dx, dy] = [head_at[0] - joint[0], head_at[1] - joint[1]];
  const height = degrees =>
    joint[1] + dy * Math.cos((degrees * Math.PI) / 180) + side * dx * Math.sin((degrees * Math.PI) / 180);
  let turn = 0;
  while (turn < 105 && height(turn) < low - 18) turn++;
  // The shoulder and a stretched neck make up for the rest; the neck's own axes are turned by now.
  const missing = Math.max(0, Math.min(26, low - 18 - height(turn)));
  const angle = (turn * Math.PI) / 180;
  // The head turns back around its joint, which takes it off the end of the neck. A slim one would not hide that.
  const back = -side * angle * 0.8;
  const [jx, jy] = slim ? head_joint(side) : [0, 0];
  const slips = [jx * Math.cos(back) - jy * Math.sin(back) - jx, jx * Math.sin(back) + jy * Math.cos(back) - jy];
  return {
    body: { turn: side * 7, move: [0, 6] },
    neck: { turn: side * turn },
    ...(animal.mane && { mane: { turn: -side * turn * 0.45 } }), // it hangs down along the neck
    head: {
      turn: -side * turn * 0.8,
      move: [side * Math.sin(angle) * missing + slips[0], Math.cos(angle) * missing + slips[1]],
    },
  };
}

function standing(animal, seen) {
  const { height, fluffy } = animal.body;
  const { side, shows, stands, stretch, thigh } = views[seen];
  const front = seen === 'front';
  const length = animal.body.length * shows;
  const y = -animal.legs.length - height * 0.3;
  const { outline, edge } = trunks[seen](length / 2, height / 2, y, animal.body.build);
  const on_trunk = art => clip(outline, place(art, { at: [front ? 0 : -length * 0.1, 0], scale: [shows, 1] }));
  // The belly is deepest a little ahead of its middle.
  const { tuck = 0.08 } = animal.body.build ?? {};
  const belly_at = x =>
    y +
    height * 0.5 * Math.sqrt(Math.max(0, 1 - ((2 * x) / length / 1.2 - side / 6) ** 2)) -
    (front && x > 0 ? height * 0.5 * (tuck - 0.05) : 0);
  const legs = Object.fromEntries(
    Object.entries(stands).map(([name, [share, ground]]) => [
      name,
      leg(
        name,
        share * length,
        ground,
        animal.legs,
        name.endsWith('far') ? animal.shade : (animal.leg ?? animal.skin),
        name.startsWith('front') === front ? 1 : -1,
        name.endsWith('far') ? undefined : belly_at,
        name.startsWith('hind') ? (animal.legs.haunch ?? 1.3) : 1.2,
      ),
    ]),
  );
  const [hx, hy] = animal.head.at;
  const head_at = [side * (length / 2 + hx + stretch[0]), y - hy - stretch[1]];
  const joint = [side * (length / 2 - 22), y - height * 0.15];
  const [jx, jy] = head_joint(side);
  const face = head(animal, head_at, [head_at[0] + jx, head_at[1] + jy], seen);
  const tail_at = front ? [length / 2 - 10, y - height * 0.28] : [-length * 0.2, y - height * 0.24];
  const necked = { ...animal, neck: animal.neck ?? height * 0.54 };
  const [throat, mane] = neck(necked, joint, head_at, side);
  const tail = { slot: 'tail', bone: 'tail', svg: place(animal.tail, { at: tail_at, mirror: !front }) };
  const hip = [stands.hind_near[0] * length + side * animal.legs.width * (front ? 0.7 : 0.5), y + height * 0.42];
  const body = {
    slot: 'body',
    bone: 'torso',
    svg:
      (fluffy ? woolly(length, height, y, animal.skin) : '') +
      shape(outline, animal.skin) +
      (fluffy
        ? ''
        : line(edge, pen(animal.skin), 2) +
          clip(outline, line(thigh_edge(hip, height * thigh, side), pen(animal.skin), 2))) +
      on_trunk(animal.marks(y, !front)),
  };
  const { front_near, front_far, hind_near, hind_far } = legs;
  const on_flank = front ? [hind_near, front_near] : [hind_near];
  const near = on_flank.flatMap(one => one.parts);
  // The near thighs and the trunk share one skin. With wool, only the feet stick out.
  const trunk = fluffy
    ? [...near, body]
    : [...on_flank.map(one => one.root), body, ...near.map(part => ({ ...part, on: 'body' }))];
  const far_to_near = front
    ? [
        tail,
        ...hind_far.parts,
        ...front_far.parts,
        ...trunk,
        animal.neck ? throat : { ...throat, on: 'body' },
        mane,
        ...face.parts,
      ]
    : [throat, ...front_far.parts, ...front_near.parts, ...hind_far.parts, ...trunk, ...face.parts, mane, tail];
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: [0, y] },
      torso: { parent: 'body', at: [0, y] },
      tail: { parent: 'body', at: tail_at },
      neck: { parent: 'body', at: joint },
      ...(mane && { mane: { parent: 'neck', at: head_at } }),
      ...face.bones,
      ...bones_of(legs),
    },
    parts: [shadow(length * 0.56), ...far_to_near.filter(Boolean)],
    rig: rig_of(
      legs,
      { tail: { hang: [0, 50] } },
      {
        ahead: side,
        step: animal.legs.length,
        manner: animal.manner,
        carries: animal.carries,
        sits: animal.sits,
        graze: grazing(necked, joint, head_at, side),
      },
    ),
    on_trunk,
    ...boxed(animal.body.length / 2 + hx + 52, hy - y + (animal.head.drawing.high ?? 70)),
  };
}

/// On its hind legs, with the front legs as arms; the `near` ones are on the right. At rest, arms hang from the
/// shoulders.
function upright(animal, seen) {
  const {
    body,
    legs: { length, width, hoof },
    skin,
  } = animal;
  const wide = body.height * 0.52;
  const high = body.length * 0.34;
  const standing_on = Math.min(length * 0.7, 38) + 14;
  const y = 14 - standing_on - high;
  const coat = animal.leg ?? skin;
  const throat = animal.neck > 45 ? 46 : animal.neck > 40 ? 14 : 0;
  const top = y - high;
  // A pear that grows out of the neck.
  const slim = (animal.neck ?? body.height * 0.54) * 0.45;
  const egg =
    `M0 ${top - 12} L${slim} ${top - 12} ` +
    `C${slim} ${top + high * 0.3} ${wide * 0.86} ${top + high * 0.16} ${wide} ${y + high * 0.35} ` +
    `C${wide * 1.1} ${y + high * 1.1} ` +
    `${-wide * 1.1} ${y + high * 1.1} ${-wide} ${y + high * 0.35} ` +
    `C${-wide * 0.86} ${top + high * 0.16} ${-slim} ${top + high * 0.3} ${-slim} ${top - 12}Z`;
  const foot = { length: standing_on, width: width + 3, hoof };
  const arm = { length: high * 0.95, width: width * 0.9, hoof, supple: 15 }; // hands go on where the arm points
  const shoulder = top + high * 0.64;
  const arm_at = wide * 0.7;
  const armpit = () => shoulder + arm.length * 0.36;
  const legs = {
    hind_far: leg('hind_far', -wide * 0.5, 0, foot, coat, 1),
    hind_near: leg('hind_near', wide * 0.5, 0, foot, coat, -1),
    front_far: leg('front_far', -arm_at, shoulder + arm.length, arm, coat, -1, armpit),
    front_near: leg('front_near', arm_at, shoulder + arm.length, arm, coat, 1, armpit),
  };
  const head_at = [0, top - 22 - throat];
  const tail_at = [seen === 'behind' ? 0 : wide * 0.7, y + high * 0.5];
  const hips = [0, y + high * 0.6];
  const behind = seen === 'behind';
  const face = head(animal, head_at, [0, head_at[1] + 34], seen);
  const chest = behind ? '' : oval(0, y + high * 0.35, wide * 0.66, high * 0.62, '#ffffff', { opacity: 0.45 });
  const sleeve = name => {
    const [x, y] = legs[name].bones[name].at;
    return {
      slot: `${name}_sleeve`,
      bone: name,
      svg: wool(rows([x, y + 8, 12], [x - 7, y, 11], [x + 7, y, 11]), skin),
    };
  };
  const arms = ['front_far', 'front_near'].flatMap(name => [
    ...legs[name].parts,
    ...(body.fluffy ? [sleeve(name)] : []),
  ]);
  const tail = { slot: 'tail', bone: 'tail', svg: place(animal.tail, { at: tail_at }) };
  const long_neck = {
    slot: 'neck',
    bone: 'neck',
    svg: box(-animal.neck * 0.42, head_at[1] + 10, animal.neck * 0.84, throat + 50, skin, { round: 18 }),
  };
  const trunk_part = {
    slot: 'body',
    bone: 'torso',
    svg:
      (body.fluffy ? woolly(wide * 2.05, high * 2, y, skin) : '') +
      shape(egg, skin, body.fluffy ? {} : rim(skin)) +
      clip(egg, animal.chest?.(y, wide) ?? '', chest),
  };
  return {
    bones: {
      whole: { at: [0, 0] },
      body: { parent: 'whole', at: hips },
      torso: { parent: 'body', at: hips },
      tail: { parent: 'body', at: tail_at },
      neck: { parent: 'body', at: [0, y - high * 0.7] },
      ...face.bones,
      ...bones_of(legs),
    },
    parts: [
      shadow(wide * 1.3),
      legs.front_far.root,
      legs.front_near.root,
      ...(behind ? arms : [tail]),
      ...legs.hind_far.parts,
      ...legs.hind_near.parts,
      ...(throat ? [long_neck] : []),
      trunk_part,
      ...(behind ? [tail] : arms),
      ...face.parts,
    ],
    rig: rig_of(
      legs,
      { tail: { hang: [30, 20] } },
      {
        ahead: 0,
        manner: animal.manner,
        tail_hangs: animal.tail_hangs,
        step: standing_on,
        arm: arm.length,
        shoulder: wide,
        hand: -(shoulder + arm.length),
      },
    ),
    ...boxed(wide + 60, -head_at[1] + (animal.head.drawing.high ?? 70)),
  };
}

/// A box around the figure with the origin in its middle: `wide` to each side, `high` above the ground.
const boxed = (wide, high) => ({
  size: [wide * 2, high + 20],
  corner: [-wide, -high],
  canvas: [-wide - 90, -high - 60, wide * 2 + 180, high + 120],
});

/// The figure of an animal from animals.js, drawn around (0, 0) and without animations. Use `animate` to add them, then
/// `placed` to resize it.
export const four_legged = (animal, seen = 'front') => ({
  origin: [0, 0],
  ...(['upright', 'behind'].includes(seen) ? upright(animal, seen) : standing(animal, seen)),
});
