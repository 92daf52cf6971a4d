// The ox and its cart on the way to the barn: it walks on the spot while the countryside passes by.
import {
  backdrop,
  box,
  clip,
  darker,
  edge,
  edges,
  gradient,
  icon,
  lighter,
  line,
  marks,
  oval,
  picture,
  place,
  props,
  random,
  scene,
  shape,
  skeleton,
  things,
} from '#workshop';
import { adding, animals, four_legged, idle, stage, thing, walk } from '#puppets';

const wood = '#c98f55';

// --- the sacks: each around its middle ------------------------------------------------------------------------------
const sack = (color, food) =>
  oval(0, 57, 44, 6, '#000000', { opacity: 0.16 }) +
  shape(
    'M-13 -40 C-38 -26 -52 18 -43 50 Q0 62 43 50 C52 18 38 -26 13 -40Z',
    gradient([lighter(color, 0.2), color]),
    edge(color, 3),
  ) +
  shape('M-13 -40 L-24 -60 Q0 -50 24 -60 L13 -40Z', lighter(color, 0.1), edge(color, 3)) +
  line('M-14 -40 H14', '#c0483c', 7) +
  place(icon(food, { size: 46 }), { at: [0, 8] });
const sacks = [
  sack('#e2b36f', 'sheaf-of-rice'),
  sack('#d99a62', 'carrot'),
  sack('#cfae62', 'ear-of-corn'),
  sack('#dca27c', 'potato'),
];

// --- the way --------------------------------------------------------------------------------------------------------
const roadway = 'M-400 292 Q60 276 512 286 T1424 284 V470 Q900 458 512 468 T-400 466Z',
  sand = ['#ecd3a0', '#dfc08a'];
const road =
  shape(roadway, gradient(sand)) +
  clip(roadway, marks({ ground: [...sand, '#d3b078'], specks: true }, { horizon: 190, next: random('road') })) +
  line('M-400 292 Q60 276 512 286 T1424 284', '#cfae78', 4);
const countryside = scene('meadow autumn sun clouds airship@600', { horizon: 190, land: 'lake', add: road });

const [land_from, land_to] = [edges.left, 1190]; // all that a wide window shows
const drive = 240, // steps
  way = land_to - land_from - 2, // the next land overlaps this one a little
  pace = way / drive;
/// Things seen at the start are left behind; things seen at the end come in from the right.
const left_behind = {
  action_0: [
    [0, 0, 0],
    [drive, -way, 0],
  ],
  idle_1: [[0, -way, 0]],
};
const reached = {
  idle_0: [[0, way, 0]],
  action_0: [
    [0, way, 0],
    [drive, 0, 0],
  ],
};
/// Out of every window's sight at the start.
const passed = {
  idle_0: [[0, 975, 0]],
  action_0: [
    [0, 975, 0],
    [drive, 975 - way, 0],
  ],
  idle_1: [[0, 975 - way, 0]],
};
const country = (name, goes, rows) =>
  rows.map(([svg, ...at], n) => ({ name: `${name}_${n}`, figure: thing(svg, [300, 300]), at, goes }));

/// Road and grass move with the things on them. Where the land ends it goes on as in a mirror, so that no seam shows.
const land_middle = (land_from + land_to) / 2;
const as_one = place(countryside, { opacity: 0.999 }); // or the grass below the road shines through at the seam
const ground = clip(`M${land_from} 218 H${land_to} V${edges.bottom} H${land_from}Z`, as_one);
const strip = thing(place(ground, { at: [-land_middle, 0] }));
const land = {
  figure: { ...strip, parts: strip.parts.map(part => ({ ...part, detail: 0.7 })) },
  at: [land_middle, 0],
};
const mirrored = { idle_0: [[0, -1]], action_0: [[0, -1]], idle_1: [[0, -1]] };

/// Its wide door is where the sacks go in.
const barn_house =
  place(props.boards(248, 190, '#d9584c', 9), { at: [0, -95] }) +
  shape(
    'M-146 -184 L0 -262 L146 -184 L132 -168 L0 -236 L-132 -168Z',
    gradient(['#9a6b4a', '#7d5339']),
    edge('#7d5339', 3),
  ) +
  shape('M-124 -176 L0 -238 L124 -176Z', '#d9584c') +
  box(-22, -216, 44, 36, '#7a4a35', { round: 6, stroke: '#fff2dc', 'stroke-width': 5 }) +
  box(-92, -142, 196, 142, '#6b4331', { round: 8, stroke: '#fff2dc', 'stroke-width': 8 }) +
  box(-88, -22, 188, 22, '#e0b860');

// --- the cart -------------------------------------------------------------------------------------------------------
const wheel =
  [0, 45, 90, 135].map(turn => place(line('M-40 0 H40', darker(wood, 0.2), 7), { turn })).join('') +
  shape('M0 -46 A46 46 0 1 1 -0.1 -46Z M0 -34 A34 34 0 1 0 0.1 -34Z', wood, edge(wood, 3));
const cart_back =
  [-132, -44, 44, 132].map(x => props.plank(x - 6, -72, 12, 70, darker(wood, 0.3))).join('') +
  props.plank(-140, -66, 284, 14, darker(wood, 0.2)) +
  props.plank(-140, -8, 284, 20, darker(wood, 0.3));
const cart_front =
  line('M130 10 L330 -34', darker(wood, 0.24), 13) +
  [-136, -48, 40, 128].map(x => props.plank(x, -44, 14, 56, darker(wood, 0.1))).join('') +
  props.plank(-146, -34, 296, 18, wood) +
  props.plank(-146, -4, 296, 22, wood);
const jolts = {
  action_0: Array.from({ length: drive / 20 + 1 }, (_, n) => [n * 20, 0, n % 2 ? -4 : 0, 'smooth']),
};
const rolls = {
  action_0: [
    [0, 0],
    [drive, (way / 46) * (180 / Math.PI)],
  ],
};
const bed = [434, 262];

const driving = stage({
  size: [1024, 575],
  canvas: [-200, -60, 1424, 900],
  acts: { idle_0: 180, action_0: drive, idle_1: 180 },
  cast: [
    { ...land, name: 'land', goes: left_behind },
    { ...land, name: 'next_land', goes: reached, faces: mirrored },
    ...country('start', left_behind, [
      [things.tree(200, '#f0a03c'), 60, 222],
      [things.bush(130), 236, 226],
      [things.tree(170, '#e9bd45'), 960, 218],
    ]),
    ...country('middle', passed, [
      [things.cottage(170), 300, 222],
      [things.tree(210, '#e5793a'), 520, 226],
      [things.bush(150), 740, 226],
    ]),
    ...country('end', reached, [
      [things.tree(190, '#e9bd45'), 520, 220],
      [things.bush(140), 940, 226],
      [barn_house, 182, 300],
    ]),
    { name: 'cart_back', figure: thing(cart_back), at: bed, goes: jolts },
    { name: 'cart_front', figure: thing(cart_front), at: bed, goes: jolts },
    ...[352, 516].map((x, n) => ({ name: `wheel_${n}`, figure: thing(wheel), at: [x, 294], turns: rolls })),
    {
      name: 'ox',
      at: [736, 336],
      scale: 1.12,
      mirror: true,
      figure: four_legged(animals.ox),
      does: { idle_0: idle(), action_0: walk({ speed: pace }), idle_1: idle() },
    },
  ],
});

/// In the barn any sack may lie at any place, the last one on top of the others. Slots and sacks count on from the cart's.
const in_barn = [
  [148, 260],
  [248, 260],
  [198, 264],
  [198, 208],
];
const stored = in_barn.flatMap((at, n) =>
  sacks.map((art, k) => ({
    slot: `beg_${n + 5}`,
    bone: 'end_2',
    attachment: `beg_${k + 5}`,
    at_rest: false,
    svg: place(art, { at, scale: 0.62 }),
  })),
);
/// Sack k lies on bone 147 + k of the cart.
const on_cart = [348, 408, 466, 524].map(x => [x, 190]);
const loaded = adding(
  adding(driving, 'end_2_thing', stored),
  'cart_back_thing',
  on_cart.map((at, n) => ({ slot: `beg_${n + 1}`, bone: `bone${148 + n}`, svg: place(sacks[n], { at }) })),
  Object.fromEntries(on_cart.map((at, n) => [`bone${148 + n}`, { parent: 'cart_back', at }])),
);

export const loading = [
  backdrop('games/tesk_2/ox/rm_ox_game2.png', countryside),
  skeleton('games/tesk_2/ox/mini2/vezet_meshki.json', loaded),
  sacks.map((art, n) =>
    picture(`sprites/spr_ox_mini2_suck${n + 1}.png`, { size: [100, 126], art: place(art, { at: [50, 63] }) }),
  ),
];
