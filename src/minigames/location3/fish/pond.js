// The pond of all three games, the fish in it, and the aquarium beside it.
import {
  backdrop,
  box,
  circle,
  clip,
  gradient,
  landmarks,
  line,
  oval,
  picture,
  place,
  random,
  scene,
  shape,
  skeleton,
  things,
  unlit,
} from '#workshop';
import { alive, also_as, between, crawlers, ease, fish, fish_colors, hold, pieces, together } from '#puppets';

// --- the pond ------------------------------------------------------------------------------------------------------
/// The pond's shore in the figure's own coordinates; the game draws it around (512, 291) at 1.05.
const shore = [
  [263, 114],
  [495, 69],
  [758, 112],
  [878, 216],
  [910, 292],
  [872, 328],
  [712, 342],
  [640, 456],
  [335, 444],
  [142, 327],
  [134, 211],
].map(([x, y]) => [550 + (x - 512) / 1.05, 200 + (y - 291) / 1.05]);
/// A closed line that swings through the middles of the shore's sides; `grow` pushes it outwards.
function round(grow) {
  const [cx, cy] = [548, 190],
    points = shore.map(([x, y]) => [
      x + ((x - cx) / Math.hypot(x - cx, y - cy)) * grow,
      y + ((y - cy) / Math.hypot(x - cx, y - cy)) * grow,
    ]);
  const middle = n =>
    points[n % points.length].map((value, axis) => ((value + points[(n + 1) % points.length][axis]) / 2).toFixed(1));
  return (
    `M${middle(points.length - 1)}` +
    points.map((point, n) => `Q${point.map(value => value.toFixed(1))} ${middle(n)}`).join('') +
    'Z'
  );
}
const stones = shore
  .flatMap(([x, y], n) => {
    const [a, b] = shore[(n + 1) % shore.length],
      count = Math.round(Math.hypot(a - x, b - y) / 46);
    return Array.from({ length: count }, (_, k) => [x + ((a - x) * k) / count, y + ((b - y) * k) / count, n + k]);
  })
  .map(([x, y, n]) =>
    oval(x, y + 4, 21 + (n % 3) * 4, 13 + (n % 2) * 3, ['#c9c3b6', '#b8b1a3', '#d6d0c4'][n % 3], {
      stroke: '#9a9385',
      'stroke-width': 2,
    }),
  )
  .join('');
/// Grass around the water, with a hole where the pond is.
const bank = shape(round(9) + round(-8), gradient(['#9bd667', '#7cbf4a']), { 'fill-rule': 'evenodd' });
/// Mud and pebbles, which show once the water is out.
const next_pebble = random('lake bottom');
const pebbles = Array.from({ length: 50 }, (_, n) => {
  const [x, y, r] = [210 + next_pebble() * 660, 30 + next_pebble() * 300, 3 + next_pebble() * 5];
  return oval(x, y, r * 1.4, r, ['#d9bd8a', '#8f6d3f', '#c4bcae'][n % 3]);
});
const bottom =
  shape(round(4), gradient(['#c9a36a', '#a98048'])) +
  shape(round(-34), '#b58d54') +
  shape(round(-84), '#a67f49') +
  clip(round(-14), pebbles);
const glints = [
  [300, 120, 90],
  [560, 80, 120],
  [740, 150, 70],
  [380, 250, 110],
  [600, 230, 80],
  [260, 190, 60],
]
  .map(([x, y, wide]) =>
    line(`M${x - wide / 2} ${y} q${wide / 4} -8 ${wide / 2} 0 t${wide / 2} 0`, '#ffffff', 4, { opacity: 0.55 }),
  )
  .join('');
const wet =
  shape(round(-4), gradient(['#66c9ee', '#2f9bd0'])) +
  clip(
    round(-4),
    // The sky lies on the middle, the shade of the far bank along the stones.
    oval(530, 190, 300, 84, '#8fdcf6', { opacity: 0.28 }),
    oval(500, 170, 190, 46, '#b4eafa', { opacity: 0.26 }),
    [58, 34].map(wide => place(line(round(-4), '#14689f', wide, { opacity: 0.15 }), { at: [4, 10] })),
  ) +
  glints;
const film_of_water = shape(round(-4), '#7fd6f6', { opacity: 0.08 });

/// How much water there is in idle, idle_0 … idle_4.
const levels = [1, 0.84, 0.68, 0.52, 0.36, 0.1],
  middle = [560, 240];
const level = n => [levels[n], levels[n] * (n ? 0.92 : 1)];
function pond(water, ground) {
  const change = (from, to) => ({
    frames: 40,
    moves: {
      water: {
        scale: [
          [0, ...level(from), 'smooth'],
          [40, ...level(to)],
        ],
      },
    },
  });
  const rest = n => ({
    frames: 90,
    moves: {
      water: {
        scale: [
          [0, ...level(n), 'smooth'],
          [45, level(n)[0] * 1.006, level(n)[1] * 1.012, 'smooth'],
          [90, ...level(n)],
        ],
      },
    },
  });
  return pieces({
    size: [1100, 420],
    origin: [550, 200],
    canvas: [60, -60, 980, 500],
    pieces: { ...(ground && { ground: { svg: ground, at: middle } }), water: { svg: water, at: middle } },
    animations: {
      idle: rest(0),
      ...Object.fromEntries(
        [0, 1, 2, 3, 4].flatMap(n => [
          [`idle_${n}`, rest(n + 1)],
          [`action_${n}`, change(n, n + 1)],
          [`rev_action_${n}`, change(n + 1, n)],
        ]),
      ),
    },
  });
}

// --- the fish ------------------------------------------------------------------------------------------------------
/// The fish hops, turns its nose down, reaches the water at the event, and comes up swimming.
const dive = {
  frames: 44,
  every: 1,
  events: [[21, 'event']],
  pose: (t, rig, frame) => {
    const up = Math.sin(Math.PI * between(frame, 0, 18)),
      under = hold(frame, 14, 24, 28, 44);
    return together(crawlers.swim({ frames: 44, force: 1.5 }).pose(t, rig, -1), {
      whole: {
        move: [-20 * ease(between(frame, 0, 22)) + 20 * ease(between(frame, 28, 44)), -46 * up + 26 * under],
        scale: [1 - 0.3 * under, 1 - 0.3 * under],
      },
      body: { turn: 30 * up - 58 * under * (frame < 28 ? 1 : 1 - between(frame, 28, 40)) },
      show: { mouth: 'laugh', ...(frame < 24 ? { lids: 'happy' } : {}) },
    });
  },
};
const { orange, ...others } = fish_colors,
  colored = Object.entries(others).reduce((all, [name, colors]) => also_as(all, name, fish(colors)), fish(orange));
const swimmer = alive(colored, {
  scale: 1.55,
  mirror: true,
  size: [280, 180],
  origin: [140, 90],
  feet: [140, 92],
  motions: { idle: crawlers.swim(), action_1: dive, eat: crawlers.snap() },
});

const drawn_fish = fish(orange)
  .parts.filter(part => part.at_rest !== false)
  .map(part => part.svg)
  .join('');

// --- the aquarium, around (0, 0) -----------------------------------------------------------------------------------
const tank = 'M-134 -66 H134 V66 Q134 80 120 80 H-120 Q-134 80 -134 66Z',
  weeds = [
    [-104, 84, '#3fae7a'],
    [-86, 62, '#59c08a'],
    [96, 96, '#4bbb6a'],
    [114, 60, '#3fae7a'],
  ]
    .map(([x, high, color], n) =>
      line(`M${x} 70 q${n % 2 ? 14 : -14} ${-high / 4} 0 ${-high / 2} t0 ${-high / 2}`, color, 9),
    )
    .join('');
const next = random('gravel'),
  gravel = Array.from({ length: 44 }, (_, n) =>
    circle(-128 + n * 6, 68 + next() * 10, 5 + next() * 3, ['#ffd27a', '#ff9f8a', '#fff0c2', '#8fd3f2'][n % 4]),
  ).join('');
/// A warm frame sets it off from the pond.
const frame = { stroke: '#b85a1e', 'stroke-width': 3 };
const aquarium_back =
  oval(0, 88, 150, 14, '#22420f', { opacity: 0.3 }) +
  box(-148, 74, 296, 22, '#ff9d4d', { round: 9, ...frame }) +
  shape(tank, gradient(['#f2fcff', '#d3f3fb', '#b4e6f5'])) +
  clip(tank, weeds, gravel);
const aquarium_glass =
  shape('M-134 -50 H134 V66 Q134 80 120 80 H-120 Q-134 80 -134 66Z', '#7fd6f6', { opacity: 0.16 }) +
  line('M-130 -50 q33 -7 65 0 t65 0 t65 0 t65 0', '#ffffff', 4, { opacity: 0.8 }) +
  line('M-112 -28 V26 M-98 -28 V0', '#ffffff', 7, { opacity: 0.55 }) +
  shape(tank, 'none', { stroke: '#b85a1e', 'stroke-width': 15 }) +
  shape(tank, 'none', { stroke: '#ff9d4d', 'stroke-width': 9 }) +
  box(-148, -78, 296, 18, '#ffb36b', { round: 8, ...frame });

// --- around it -----------------------------------------------------------------------------------------------------
const flowers =
  place(things.bush(190, '#6fb83f'), { at: [120, 140] }) +
  [
    [30, 84, '#ff8fb3'],
    [66, 60, '#ffffff'],
    [104, 82, '#ffd23f'],
    [136, 52, '#ff8fb3'],
    [170, 80, '#c9a6ff'],
    [206, 96, '#ffffff'],
  ]
    .map(([x, y, color]) => place(things.flower(46, color), { at: [x, y + 46] }))
    .join('');

/// A wooden arrow with a fish on it points from the aquarium to the pond.
const wood = { stroke: '#94643a', 'stroke-width': 4, 'stroke-linejoin': 'round' };
const this_way =
  oval(0, 60, 34, 8, '#22420f', { opacity: 0.25 }) +
  box(-8, -40, 16, 100, '#c98f50', { round: 5, ...wood }) +
  place(
    shape(
      'M-84 0 L-44 -42 V-27 H64 Q70 -27 70 -21 V21 Q70 27 64 27 H-44 V42Z',
      gradient(['#ffdc8a', '#f2b95c']),
      wood,
    ) + place(place(drawn_fish, { scale: 0.5 }), { at: [12, 0] }),
    { at: [0, -36], turn: -8 },
  );

/// A lily pad and its flower.
const petal = (turn, color) =>
  place(shape('M0 4 C-11 -6 -8 -24 0 -30 C8 -24 11 -6 0 4Z', color, { stroke: '#d9668e', 'stroke-width': 1.5 }), {
    turn,
  });
const lily =
  oval(2, 5, 56, 21, '#1c6f9c', { opacity: 0.3 }) +
  shape('M4 0 L50 -12 A56 21 0 1 1 30 -18Z', gradient(['#7ccf63', '#4aa852']), {
    stroke: '#2f8446',
    'stroke-width': 2.5,
  }) +
  line('M4 0 L-40 -6 M4 0 L-22 14 M4 0 L20 16', '#9fe082', 2.5) +
  place(
    [-62, 62, -34, 34, 0].map((turn, n) => petal(turn, n < 2 ? '#f79ab8' : n < 4 ? '#fbb8cd' : '#ffd6e2')).join(''),
    {
      at: [-10, -2],
    },
  );

const file = name => `games/fish/mini1/sprites/${name}`;
export const pond_scene = [
  // The same pond in different seasons, each with something else on its far bank.
  [
    ['spring', landmarks.toadstools, 1.05],
    ['autumn', landmarks.tent, 0.58],
    ['morning', landmarks.picnic, 0.68],
  ].map(([when, draw, scale], n) =>
    backdrop(
      `games/fish/rm_fish_game${n + 1}.png`,
      scene(`meadow ${when} trees`, { horizon: 44, land: 'hills', add: place(draw(), { at: [953, 200], scale }) }),
    ),
  ),
  skeleton(file('lake_down.json'), pond(unlit(wet), bank + stones)),
  skeleton(file('lake_up.json'), pond(unlit(film_of_water))),
  skeleton(file('fish_anim.json'), swimmer),
  picture(file('drop_water.png'), { size: 80, icon: 'droplet' }),
  picture(file('aquarium_fish.png'), { size: [310, 210], art: place(aquarium_back, { at: [155, 105] }) }),
  picture(file('opacity_layer_aquarium.png'), { size: [310, 210], art: place(aquarium_glass, { at: [155, 105] }) }),
  picture('games/fish/mini3/sprites/dno.png', {
    size: [1100, 420],
    origin: [550, 200],
    art: unlit(bottom),
    density: 1.5,
  }),
  picture(file('this_way.png'), { size: [190, 190], art: place(this_way, { at: [95, 115] }) }),
  picture(file('lily.png'), { size: [136, 76], origin: [62, 44], art: place(lily, { at: [62, 44] }) }),
  picture(file('flowers.png'), { size: [240, 150], art: flowers }),
];
