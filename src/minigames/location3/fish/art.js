// The fish: a pond in two layers with the fish between them, whose water can be pumped out; net, pump and food.
import {
  box,
  circle,
  darker,
  gradient,
  icon,
  line,
  oval,
  picture,
  place,
  props,
  random,
  shape,
  skeleton,
} from '#workshop';
import { alive, between, crawlers, ease, film, fish, fish_colors, hold, pieces, still, together } from '#puppets';

// --- the pond ------------------------------------------------------------------------------------------------------
/// The pond's shore in the figure's own coordinates; the game draws it around (512, 291) at 1.05.
const shore = [
  [263, 114],
  [495, 69],
  [758, 112],
  [878, 216],
  [910, 292],
  [872, 328],
  [680, 330],
  [618, 452],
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
const bed =
  shape(round(6), gradient(['#c9a36a', '#a98048'])) +
  [
    [300, 250],
    [520, 150],
    [720, 180],
    [460, 290],
    [610, 220],
  ]
    .map(([x, y], n) => oval(x, y, 30 + n * 4, 9, '#b98f56'))
    .join('');
const wet = shape(round(-4), gradient(['#66c9ee', '#2f9bd0']));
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
const film_of_water = shape(round(-4), '#7fd6f6', { opacity: 0.3 }) + glints;

/// How much water is left at rest in idle, idle_0 … idle_4.
const levels = [1, 0.84, 0.68, 0.52, 0.36, 0.1],
  middle = [560, 240];
const level = n => [levels[n], levels[n] * (n ? 0.92 : 1)];
function pond(ground, water) {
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
      action_5: {
        frames: 40,
        moves: {
          water: {
            scale: [
              [0, 1, 1, 'smooth'],
              [10, 1.02, 1.05, 'smooth'],
              [24, 0.99, 0.97, 'smooth'],
              [40, 1, 1],
            ],
          },
        },
      },
    },
  });
}

// --- the fish ------------------------------------------------------------------------------------------------------
/// Hops, turns its nose down, is under water at the event, and comes up swimming.
const dive = {
  frames: 44,
  every: 1,
  events: [[24, 'event']],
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
const swimmer = alive(fish(), {
  scale: 1.55,
  mirror: true,
  size: [280, 180],
  origin: [140, 90],
  feet: [140, 92],
  motions: { idle: crawlers.swim(), action_1: dive, eat: crawlers.snap() },
});

// --- net, bag, pump ------------------------------------------------------------------------------------------------
const mesh = [...Array(6).keys()]
  .map(n => `M${-4 + n * 13} 24 Q${10 + n * 6} 74 ${18 + n * 4} 106 M${-4 + n * 4} ${36 + n * 11} H${64 - n * 4}`)
  .join(' ');
const sack_of_net =
  shape('M-10 58 C-8 104 18 124 32 124 C48 124 70 102 70 58Z', '#ffffff', { opacity: 0.45 }) +
  line(mesh, '#8fb4c9', 2, { opacity: 0.8 });
const handle = line('M72 62 L226 74', '#b5763c', 13) + line('M80 60 L220 71', '#d99a5c', 4),
  hoop = oval(30, 62, 42, 17, 'none', { stroke: '#e2604a', 'stroke-width': 8 });
const caught = place(still(fish(fish_colors.orange), [84, 56]), { at: [-10, 50] });
const net = place(sack_of_net, { at: [0, 0], scale: [1, 0.98] }) + handle + hoop;

/// A hand pump on the right; its hose lies along the shore and ends over the water, up left of it.
function pump() {
  const hose = 'M950 350 C900 420 1010 470 1020 330 C1030 180 900 60 790 62 C730 64 708 84 706 122',
    tube =
      line(hose, '#2f7d4a', 24) +
      line(hose, '#4cae6b', 17) +
      line(hose, '#8fdca6', 4) +
      box(688, 108, 36, 30, '#f2b035', { round: 7, stroke: '#c9861c', 'stroke-width': 3 });
  const stand =
    oval(980, 408, 70, 12, '#22420f', { opacity: 0.22 }) +
    box(930, 386, 100, 20, '#c9483b', { round: 8 }) +
    box(952, 262, 56, 128, gradient(['#ff8068', '#e2543f']), { round: 16, stroke: '#b23a2a', 'stroke-width': 4 }) +
    circle(980, 326, 20, '#fff6e0', { stroke: '#b23a2a', 'stroke-width': 4 }) +
    line('M980 326 l9 -10', '#b23a2a', 4);
  const lever =
      line('M980 262 L980 232 M980 234 L1056 208', '#8a97a3', 13) + line('M1036 214 L1064 205', '#4f9fdc', 22),
    at = [980, 238];
  const drops =
    [
      [700, 150, 8],
      [714, 166, 7],
      [704, 184, 9],
      [718, 198, 6],
    ]
      .map(([x, y, r]) => circle(x, y, r, '#8fdcf7', { stroke: '#5fb9e6', 'stroke-width': 1.5 }))
      .join('') + place(props.stream(0, 46, 20), { at: [706, 138] });
  return pieces({
    size: [1100, 595],
    origin: [550, 297.5],
    canvas: [660, 30, 430, 440],
    pieces: {
      hose: { svg: tube, at: [1000, 330] },
      lever: { svg: lever, at },
      stand: { svg: stand, at: [980, 406] },
      drops: { svg: drops, at: [706, 136] },
    },
    animations: {
      idle: { has: ['hose', 'lever', 'stand'] },
      action: {
        frames: 60,
        has: ['hose', 'lever', 'stand'],
        events: [[20, 'water_from_hose']],
        slots: {
          drops: {
            attachment: [
              [0, null],
              [20, 'drops'],
              [52, null],
            ],
          },
        },
        moves: {
          lever: {
            turn: [
              [0, 0, 'smooth'],
              [10, 34, 'smooth'],
              [22, -6, 'smooth'],
              [32, 34, 'smooth'],
              [44, -6, 'smooth'],
              [60, 0],
            ],
          },
          stand: {
            scale: [
              [0, 1, 1, 'smooth'],
              [12, 1.04, 0.96, 'smooth'],
              [24, 0.98, 1.03, 'smooth'],
              [36, 1.04, 0.96, 'smooth'],
              [60, 1, 1],
            ],
          },
          drops: {
            scale: [
              [20, 1, 0.3, 'out'],
              [34, 1, 1.2, 'smooth'],
              [52, 0.7, 0.8],
            ],
          },
          hose: {
            scale: [
              [0, 1, 1, 'smooth'],
              [20, 1.006, 1.01, 'smooth'],
              [40, 1, 1],
            ],
          },
        },
      },
    },
  });
}
const one = (size, svg) => pieces({ size, pieces: { thing: { svg } }, animations: { idle: { has: ['thing'] } } });
const flakes = [
  [-28, -6, '#ff9a5c'],
  [-8, -14, '#ffd24a'],
  [14, -10, '#8fd36a'],
  [30, -2, '#ff7f9d'],
  [2, 0, '#ff9a5c'],
]
  .map(([x, y, color]) => circle(x, y, 11, color, { stroke: darker(color, 0.2), 'stroke-width': 2 }))
  .join('');

// --- the film's scene: under water -----------------------------------------------------------------------------------
const weed = (x, high, color) =>
  [0, 16, -14]
    .map((dx, n) =>
      line(
        `M${x + dx} 640 q${n % 2 ? 26 : -26} ${-high * 0.25} 0 ${-high * 0.5} t${dx * 0.4} ${-high * (0.5 - n * 0.08)}`,
        n ? darker(color, 0.1) : color,
        15,
      ),
    )
    .join('');
const coral = (x, y, color) =>
  line(
    `M${x} ${y} v-70 M${x} ${y - 30} q-34 -6 -38 -46 M${x} ${y - 44} q32 -6 36 -44 M${x - 26} ${y - 54} q-22 2 -26 -18`,
    color,
    18,
  ) + line(`M${x - 4} ${y} v-66`, '#ffffff', 4, { opacity: 0.35 });
const under_water = (() => {
  const next = random('under water'),
    bubbles = Array.from({ length: 26 }, () => [next() * 1300 - 140, next() * 700 - 200, 5 + next() * 13])
      .map(
        ([x, y, r]) =>
          circle(x, y, r, '#ffffff', { opacity: 0.28 }) +
          circle(x - r * 0.3, y - r * 0.3, r * 0.25, '#ffffff', { opacity: 0.7 }),
      )
      .join('');
  const rays = [80, 360, 640, 900]
    .map(x => shape(`M${x} -263 L${x + 90} -263 L${x - 60} 560 L${x - 220} 560Z`, '#ffffff', { opacity: 0.07 }))
    .join('');
  return (
    box(-188, -263, 1400, 1101, gradient(['#8fe0f5', '#4bb4e6', '#2a86c9', '#2a7ab8'])) +
    rays +
    shape('M-188 470 Q60 400 300 452 T760 440 T1212 470 V838 H-188Z', '#5fa9c9') +
    weed(90, 330, '#3fae7a') +
    weed(930, 380, '#4bbb6a') +
    weed(1040, 260, '#3fae7a') +
    shape('M-188 560 Q100 500 420 540 T1212 530 V838 H-188Z', gradient(['#f6e2a8', '#e6c884'])) +
    coral(200, 560, '#ff8f8a') +
    coral(820, 556, '#ffb35c') +
    bubbles
  );
})();

export default [
  skeleton('games/fish/mini1/sprites/lake_down.json', pond(shape(round(16), '#8fce5a') + bed + stones, wet)),
  skeleton('games/fish/mini1/sprites/lake_up.json', pond('', film_of_water)),
  skeleton('games/fish/mini1/sprites/fish_anim.json', swimmer),
  skeleton(
    'games/fish/mini2/sprites/bag_food.json',
    one(
      [180, 220],
      place(props.open_bag(158, '#7fc0ea', icon('tropical-fish', { size: 70 }), flakes), { at: [90, 206] }),
    ),
  ),
  skeleton('games/fish/mini3/sprites/butterfly_naet.json', one([240, 130], net)),
  picture('games/fish/mini3/sprites/butterfly_naet_fish.png', { size: [240, 130], art: caught + net }),
  skeleton('games/fish/mini3/sprites/pump.json', pump()),
  film(new URL('./film.json', import.meta.url), {
    scene: under_water,
    figure: fish(),
    head: 2,
    reach: 62,
    scale: 1.9,
    treat: place(flakes, { at: [0, 10], scale: 0.8 }),
    visitor: icon('octopus', { size: 70 }),
    moves: {
      come: crawlers.swim({ force: 1.5 }),
      greet: crawlers.swim({ face: { mouth: 'laugh' } }),
      wait: crawlers.swim(),
      eat: crawlers.snap(),
      joy: crawlers.leap(),
    },
  }),
];
