// The cartoon after the sled race: the animals leap out, each lights a part of the tree, and all dance around it.
import {
  box,
  circle,
  glow,
  gradient,
  line,
  oval,
  picture,
  place,
  random,
  rows,
  shape,
  skeleton,
  things,
} from '#workshop';
import { animals, dance, four_legged, greet, idle, run, stage, thing, wave } from '#puppets';
import { glad, heads_up, leaping, riding, warm } from './animals.js';
import { auroras, evening, fir, house, lantern, lights, moon, snow, snowman } from './land.js';
import { drawn_sled, harnessed, in_time } from './team.js';

// All positions are measured from the middle of the screen.
const folder = 'games/new_year/sprites/',
  corner = [-700, -400],
  end = 900;

// --- the village square --------------------------------------------------------------------------------------------
const square = (() => {
  const next = random('square');
  const stars = Array.from({ length: 70 }, () =>
    circle(-700 + next() * 1400, -400 + next() * 330, 0.9 + next() * 1.8, '#ffffff', {
      opacity: (0.4 + next() * 0.6).toFixed(2),
    }),
  );
  const drifts = Array.from({ length: 26 }, () =>
    oval(
      -650 + next() * 1300,
      70 + next() * 320,
      40 + next() * 80,
      5 + next() * 7,
      next() > 0.5 ? '#ffffff' : '#c3d6f0',
      { opacity: 0.6 },
    ),
  );
  const wood = Array.from({ length: 40 }, (_, n) =>
    place(things.fir(60 + next() * 50, n % 2 ? '#7088c4' : '#7f98d0'), { at: [-690 + n * 36, 12 + next() * 12] }),
  );
  const stand = (art, x, y, scale) => place(art, { at: [x, y], scale });
  return [
    box(-700, -400, 1400, 480, gradient(evening)),
    stars,
    auroras.map((colors, n) =>
      place(lights(`square ${n}`, colors), { at: [-640 + n * 250, -330 + (n % 2) * 40], scale: 0.9 }),
    ),
    place(moon, { at: [330, -200] }),
    wood,
    shape(
      'M-700 30 Q-420 -40 -160 18 T330 4 T700 20 V400 H-700Z',
      gradient(['#eef4fd', snow.soft, '#d8e6f7', '#c6d9f1']),
    ),
    drifts,
    stand(house('#d9a45c', '#3f7f8c'), -300, 44, 1.15),
    stand(house('#c8744f', '#8c3f3a'), -520, 56, 1.3),
    stand(house('#b9799c', '#5a4a8c'), 430, 44, 1.1),
    stand(fir(180, '#3f8a7c'), -405, 40, 1),
    stand(fir(150, '#4a9a86'), 560, 52, 1),
    stand(lantern, -190, 66, 0.9),
    stand(lantern, 290, 70, 0.9),
    stand(snowman, 590, 120, 0.8),
  ]
    .flat()
    .join('');
})();

// --- the tree: a light for each who comes ------------------------------------------------------------------------------
const tree_at = [110, 92],
  tree_height = 330,
  colors = ['#ff5f5f', '#ffd34d', '#5ac8fa', '#ff8ad0', '#8be07a', '#ffa04d', '#b48cf2'];
const on_tree = rows([-16, -14], [13, -20], [-10, -32], [17, -38], [-13, -50], [8, -55], [1, -72]);
const light = n => {
  const [x, y] = on_tree[n].map(part => (part * tree_height) / 100);
  const ball = (dx, dy) =>
    circle(dx, dy, 27, glow([`${colors[n]}aa`, `${colors[n]}00`])) +
    circle(dx, dy, 9, colors[n]) +
    circle(dx - 3, dy - 3, 2.5, '#ffffff');
  return [place(ball(0, 0) + ball(x > 0 ? -42 : 42, 12), {}), [tree_at[0] + x, tree_at[1] + y]];
};
const star = place(
  circle(0, 0, 70, glow(['#fff3a8cc', '#fff3a800'])) +
    shape('M0 -30 L8 -10 L30 -9 L13 5 L19 26 L0 14 L-19 26 L-13 5 L-30 -9 L-8 -10Z', '#ffd34d', {
      stroke: '#ffffff',
      'stroke-width': 3,
      'stroke-linejoin': 'round',
    }),
  {},
);
const firework = color =>
  Array.from({ length: 14 }, (_, n) =>
    place(line('M0 -22 V-58', color, 5) + circle(0, -72, 5, n % 2 ? '#ffffff' : color), { turn: n * (360 / 14) }),
  ).join('') + circle(0, 0, 40, glow(['#ffffffaa', '#ffffff00']));

// --- who is there ------------------------------------------------------------------------------------------------------
const arrives = 120,
  leaves = n => 140 + 34 * n,
  flight = 36,
  party = leaves(6) + flight + 30;
const sled_at = [-228, 218],
  scale = 0.625;
/// Name, seat in the sled, place in the round.
const guests = rows(
  ['horse', [-54, -90], [392, 158]],
  ['donkey', [-108, -90], [300, 188]],
  ['dog', [-166, -100], [208, 208]],
  ['cow', [-226, -86], [-130, 176]],
  ['cat', [-80, -46], [114, 218]],
  ['pig', [-136, -46], [22, 214]],
  ['sheep', [-196, -46], [-62, 200]],
);
/// A wave of hops that travels around the circle and back.
const hop = from => rows([from, 0, 0, 'out'], [from + 12, 0, -54, 'in'], [from + 24, 0, 0]);
const comes_from = -640;
function guest([name, seat, at], n) {
  const sits = seat.map((part, axis) => part + sled_at[axis] - at[axis]);
  const leap = leaves(n),
    lands = leap + flight;
  return {
    name,
    at,
    scale: 124 / heads_up(name),
    figure: warm(name)(four_legged(animals[name], 'upright')),
    does: {
      action_0: [
        [leap, riding],
        [flight, leaping],
        [780 - lands, dance({ frames: 60 })],
        [120, greet({ frames: 60 })],
      ],
      idle_0: greet({ frames: 60 }),
    },
    goes: {
      action_0: [
        [0, sits[0] + comes_from, sits[1], 'out'],
        [arrives, ...sits],
        [leap, ...sits, 'out'],
        [leap + flight / 2, sits[0] / 2, Math.min(sits[1], 0) - 110, 'in'],
        [lands, 0, 0],
        ...hop(party + 90 + 14 * n),
        ...hop(party + 290 - 14 * n),
      ],
    },
  };
}

/// The shadow waits where its animal will land.
const shadow = ([name, , at], n) => ({
  name: `below_${name}`,
  at,
  figure: thing(oval(0, 0, 46, 7, '#4a6aa5', { opacity: 0.28 }), [100, 20]),
  does: { action_0: still, idle_0: still },
  shows: {
    action_0: [
      [0, 0],
      [leaves(n) + flight / 2, 0],
      [leaves(n) + flight, 1],
    ],
  },
});

const glides = {
  action_0: [
    [0, comes_from, 0, 'out'],
    [arrives, 0, 0],
  ],
};
const laughs = { frames: 60, pose: t => ({ thing: { turn: 5 * wave(t), move: [0, -5 * Math.abs(wave(t, 2))] } }) };
const still = { frames: 30, pose: () => ({}) };
const lit = (n, from, figure, at) => ({
  name: `light_${n}`,
  at,
  figure: thing(figure, [160, 160]),
  does: { action_0: twinkles(n), idle_0: twinkles(n) },
  shows: {
    action_0: [
      [0, 0],
      [from, 0, 'out'],
      [from + 10, 1.5, 'smooth'],
      [from + 22, 1],
    ],
  },
});
const twinkles = n => ({
  frames: 60,
  pose: t => ({ thing: { scale: [1 + 0.12 * wave(t, 1, n / 7), 1 + 0.12 * wave(t, 1, n / 7)] } }),
});
const burst = from => rows([from, 0, 'out'], [from + 14, 1, 'linear'], [from + 40, 1.2, 'in'], [from + 52, 0]);
const rocket = ([x, y, from, color], n) => ({
  name: `rocket_${n}`,
  at: [x, y],
  figure: thing(firework(color), [180, 180]),
  does: { action_0: still, idle_0: still },
  shows: { action_0: [[0, 0], ...[0, 130, 260].flatMap(later => burst(from + later))], idle_0: [[0, 0]] },
});
const deer = (n, at, from) => ({
  name: `deer_${n}`,
  at,
  mirror: true,
  scale: 0.66,
  figure: harnessed(four_legged(animals.reindeer)),
  does: {
    action_0: [
      [110, in_time(run(), 26)],
      [790, idle({ face: glad })],
    ],
    idle_0: idle({ face: glad }),
  },
  goes: {
    action_0: [
      [0, from, 0, 'out'],
      [110, 0, 0],
    ],
  },
});
const sled_part = (name, svg, motion = still) => ({
  name,
  at: sled_at,
  figure: thing(place(svg, { scale }), [300, 300]),
  does: { action_0: motion, idle_0: motion },
  goes: glides,
});

const acting = stage({
  size: [1400, 800],
  origin: [0, 0],
  canvas: [...corner, 1400, 800],
  acts: { action_0: end, idle_0: 60 },
  cast: [
    ...rows(
      [-330, -190, party, '#ff8ad0'],
      [-120, -215, party + 40, '#ffd34d'],
      [430, -120, party + 70, '#7df0c0'],
      [-430, -90, party + 110, '#5ac8fa'],
    ).map(rocket),
    deer(1, [-96, 104], -700),
    deer(2, [348, 100], -700),
    {
      name: 'tree',
      at: tree_at,
      figure: thing(fir(tree_height, '#2f8a5f'), [300, 700]),
      does: { action_0: still, idle_0: still },
    },
    ...on_tree.map((_, n) => lit(n, leaves(n) + flight, ...light(n))),
    lit(7, party - 14, star, [tree_at[0], tree_at[1] - tree_height * 0.93]),
    ...guests.map(shadow),
    ...guests.map(guest),
    sled_part('driver', drawn_sled.driver, laughs),
    sled_part('runners', drawn_sled.runners),
    sled_part('side', drawn_sled.side),
    sled_part('arm', drawn_sled.arm, laughs),
  ],
});
const capped = acting.parts
  .filter(({ slot }) => !guests.some(([name]) => slot === `${name}_shadow`))
  .map(part => (part.slot === 'pig_cap' ? { ...part, skin: 'hat' } : part));

export default [
  picture(`${folder}new_year_action_bg.png`, {
    size: [1400, 800],
    origin: [0, 0],
    density: 1,
    art: place(square, { at: corner.map(part => -part) }),
  }),
  skeleton(`${folder}new_year_action.json`, {
    ...acting,
    corner,
    bones: { scenery: { at: corner }, ...acting.bones },
    parts: [{ slot: 'bg', bone: 'scenery' }, ...capped],
  }),
];
