// The ant's film: its leaf is ten times its size and comes down on it, until friends lift it together.
import { darker, line, oval, place, scene, shape } from '#workshop';
import { ant, ant_colors, between, crawlers, ease, reel, thing, wave } from '#puppets';

const ground = 440;
const [stops, falls, friends, lifts, off, home] = [170, 222, 330, 372, 400, 540];
const green = '#6fbf48';
const leaf =
  shape('M-210 10 C-150 -70 60 -90 220 -10 C110 62 -110 76 -210 10Z', green, {
    stroke: darker(green, 0.25),
    'stroke-width': 5,
  }) +
  line('M-250 22 Q-120 -4 214 -10', darker(green, 0.25), 7) +
  line(
    'M-120 2 l40 -44 M-30 -6 l46 -46 M70 -10 l44 -34 M-110 6 l50 38 M-20 0 l56 42 M80 -6 l50 26',
    darker(green, 0.18),
    4,
  );
const hill =
  shape('M-170 0 C-120 -20 -90 -150 0 -156 C90 -150 120 -20 170 0Z', '#c08a54', {
    stroke: '#8f6238',
    'stroke-width': 4,
  }) + oval(0, -44, 38, 44, '#5a3a22');

/// How high the leaf is above the heads: it trembles, comes down, and goes up again.
const sinks = [
  [stops, 0, 0],
  [stops + 14, 4, 8],
  [stops + 24, -4, 4],
  [stops + 34, 4, 12],
  [stops + 44, -4, 8, 'in'],
  [falls + 6, 0, 134, 'out'],
  [falls + 14, 0, 122, 'in'],
  [falls + 20, 0, 134],
  [lifts, 0, 134, 'smooth'],
  [off - 6, 0, -8, 'smooth'],
  [off, 0, 0],
];
const middle = 640;
const den = 300;
const scale = 1.05;
const carried = {
  name: 'leaf',
  figure: thing(leaf),
  at: [middle, ground - 164],
  goes: {
    action: [[0, 560, 0], ...sinks, [home, den - middle, 0, 'out'], [home + 24, den - middle, -80]],
  },
};

const looks = (x, y, face = {}) => ({
  frames: 60,
  pose: () => ({ look: { move: [x, y] }, head: { turn: x }, show: face }),
});
const strains = {
  frames: 26,
  every: 1,
  pose: t => ({ body: { move: [2 * wave(t, 3), 3] }, show: { lids: 'sour', mouth: 'open' } }),
};
/// Flat under the leaf; its face looks out in front.
const squashed = {
  frames: 60,
  every: 2,
  pose: (t, _, frame) => ({
    whole: { scale: [1, 1 - 0.3 * ease(between(frame, 0, 8))] },
    look: { move: [-4, 0] },
    show: { lids: 'sad', mouth: 'sad' },
  }),
};
const figure = ant(ant_colors.red);
const trot = (speed, face = {}) => crawlers.scuttle({ speed, face });
const star = {
  name: 'star',
  figure,
  at: [middle, ground],
  scale,
  does: {
    action: [
      [stops, trot(3.3, { mouth: 'laugh' })],
      [falls - stops, strains],
      [lifts - falls, squashed],
      [off - lifts, looks(-4, 0, { mouth: 'laugh' })],
      [home - off, trot(3, { mouth: 'laugh' })],
      [300, crawlers.joy()],
    ],
  },
  goes: {
    action: [
      [0, 560, 0],
      [stops, 0, 0],
      [falls, 0, 0],
      [falls + 6, -150, 0],
      [lifts, -150, 0],
      [off, -55, 0],
      [home, den - middle - 55, 0],
    ],
  },
};
/// One comes from each side; then all walk in a row under the leaf.
const helpers = [
  {
    from: -800,
    waits: -420,
    carries: -205,
    turns: [
      [0, -1],
      [lifts - 4, 1],
    ],
  },
  { from: 560, waits: 290, carries: 95, turns: [[0, 1]] },
].map(({ from, waits, carries, turns }, n) => {
  const leaves = friends - Math.abs(waits - from) / 4.4;
  return {
    name: `friend_${n}`,
    figure,
    at: [middle, ground],
    scale,
    size: 0.9,
    does: {
      action: [
        [friends, trot(4.4)],
        [lifts - friends, looks(n ? -4 : 4, 0, { mouth: 'open' })],
        [home - lifts, trot(3, { mouth: 'laugh' })],
        [300, crawlers.joy({ frames: 50 + n * 6 })],
      ],
    },
    goes: {
      action: [
        [0, from, 0],
        [leaves, from, 0],
        [friends, waits, 0],
        [lifts, waits, 0],
        [off, carries, 0],
        [home, den - middle + carries, 0],
      ],
    },
    faces: { action: turns },
  };
});

export const leaf_film = reel(new URL('./film.json', import.meta.url), {
  scene: scene('jungle palms flowers', { add: place(hill, { at: [den, ground - 30], scale: 1.15 }) }),
  cast: [...helpers, star, carried],
});
