// The racing pig with its backpack, everything that can happen to it, and the cart at the finish.
import { box, circle, darker, gradient, line, oval, place, shape, skeleton } from '#workshop';
import {
  adding,
  also,
  animals,
  arc,
  between,
  ease,
  four_legged,
  idle,
  joy,
  run,
  shake,
  sour,
  stage,
  swim,
  through,
  wave,
} from '#puppets';
import scenery from './scenery.js';
import things from './things.js';
import { beet, cabbage, carrot } from './vegetables.js';

// --- the pig: what has hit it stays on it as a skin ----------------------------------------------------------------
const straw = [
  [-40, -30, 40],
  [-18, -46, -20],
  [6, -50, 15],
  [28, -40, -35],
  [40, -20, 30],
  [-46, -6, -30],
  [0, -34, 60],
]
  .map(([x, y, turn]) => place(line('M-16 0 H16', '#f0c04a', 5), { at: [x, y], turn }))
  .join('');
const flour = [
  [-30, -30, 14, 9],
  [10, -38, 16, 8],
  [34, -12, 10, 12],
  [-44, 4, 8, 11],
  [20, 24, 9, 7],
  [-10, 30, 12, 6],
]
  .map(([x, y, rx, ry]) => oval(x, y, rx, ry, '#fffdf6', { opacity: 0.92 }))
  .join('');
const bowl_hat = (skin, inside) =>
  shape('M-50 -22 C-50 -78 50 -78 50 -22 Q0 -6 -50 -22Z', skin, { stroke: darker(skin, 0.25), 'stroke-width': 2 }) +
  inside;
const melon = bowl_hat(
  '#4fae48',
  [-28, 0, 28].map(x => line(`M${x * 0.6} -62 Q${x * 1.2} -42 ${x * 1.2} -18`, '#2f7d38', 6)).join('') +
    oval(0, -20, 48, 8, '#ff6b6b'),
);
const pumpkin = bowl_hat(
  '#f08a24',
  [-24, 0, 24].map(x => line(`M${x * 0.5} -62 Q${x * 1.2} -42 ${x} -18`, '#d06f14', 5)).join('') +
    line('M0 -64 q0 -12 10 -14', '#6f9a3a', 8),
);
const blown = [
  [-30, -44, -40],
  [-10, -52, -20],
  [12, -52, 10],
  [32, -42, 35],
]
  .map(([x, y, turn]) => place(line('M0 0 Q-6 -14 6 -24', '#f08fa2', 6), { at: [x, y], turn }))
  .join('');
const spines = [
  [-40, -24],
  [-16, -42],
  [12, -44],
  [38, -26],
  [-50, 2],
  [48, 4],
  [-30, 30],
  [30, 30],
]
  .map(([x, y]) => line(`M${x} ${y} L${x * 1.35} ${y * 1.35}`, '#4f8f3a', 4))
  .join('');
const messes = [straw, flour, melon, blown, pumpkin, spines];

/// The fuller the backpack, the more sticks out of it.
const heap = (...things) => things.map(([art, x, y]) => place(art, { at: [x, y], scale: 0.62 })).join('');
const loads = [
  '',
  heap([carrot, 12, -6]),
  heap([beet, -12, -12], [carrot, 14, -8]),
  heap([carrot, 2, -30], [beet, -18, -14], [cabbage, 16, -12]),
];

function racer(figure) {
  const [x, y] = figure.bones.look.at,
    [bx, by] = figure.bones.torso.at;
  const pack = load =>
    load +
    box(bx - 4, by - 92, 58, 54, gradient(['#5aa9e6', '#3f86c4']), {
      round: 16,
      stroke: '#2f6aa0',
      'stroke-width': 2.5,
    }) +
    box(bx + 6, by - 66, 38, 20, '#7cc0f0', { round: 7 }) +
    line(`M${bx + 2} ${by - 44} Q${bx - 10} ${by - 20} ${bx + 4} ${by - 2}`, '#2f6aa0', 6);
  return adding(
    adding(
      figure,
      'body',
      loads.map((load, n) => ({
        slot: 'bag_4',
        attachment: `bag_${n}`,
        bone: 'torso',
        svg: pack(place(load, { at: [bx + 25, by - 92] })),
      })),
    ),
    'lids',
    messes.map((svg, n) => ({ slot: 'mess', bone: 'head', skin: `skin_${n}`, svg: place(svg, { at: [x, y] }) })),
  );
}

const feet = at =>
  Object.fromEntries(
    ['front_near', 'front_far', 'hind_near', 'hind_far'].map((name, n) => [
      name,
      at(name.startsWith('front') ? -1 : 1, n),
    ]),
  );
const high = (frames, tilt) => ({
  frames,
  every: 2,
  pose: t => ({
    body: { turn: tilt * (0.6 - t) },
    feet: feet(side => ({ at: [side * 12 * arc(t + 0.1), -8], turn: 16 })),
    ear_left: { turn: 20 * (1 - t) },
    ear_right: { turn: -20 * (1 - t) },
    show: { mouth: 'laugh' },
  }),
});
const stumble = through([
  [0, {}],
  [10, { body: { turn: -22, move: [-8, 12] }, head: { move: [0, 10] } }],
  [26, { body: { turn: -16, move: [-4, 10] } }],
  [44, {}],
]);
const dizzy = also({ frames: 44, every: 2, pose: stumble }, (t, rig, frame) =>
  frame > 6 && frame < 38 ? { show: { lids: 'sour', mouth: 'sour' } } : {},
);
/// Sits down hard and slides with its feet in the air.
const slip = {
  frames: 54,
  every: 2,
  pose: (t, rig, frame) => {
    const down = ease(between(frame, 0, 12)) * (1 - ease(between(frame, 42, 54)));
    return {
      body: { turn: 34 * down, move: [6 * down, 8 * down] },
      feet: feet((side, n) => ({
        at: [side < 0 ? -14 * down : 10 * down, side < 0 ? -26 * down + 6 * wave(t, 5, n / 4) * down : 0],
        turn: 30 * down,
      })),
      show: down > 0.3 ? { mouth: 'open' } : {},
    };
  },
};
const over_log = {
  frames: 48,
  every: 2,
  pose: (t, rig, frame) => ({
    feet: feet(side => ({ at: [side * 6, -10 * arc(t)] })),
    show: frame < 40 ? { lids: 'sour', mouth: 'open' } : {},
  }),
};
const punch = {
  frames: 24,
  every: 2,
  pose: t => ({
    body: { turn: 14 * arc(t), move: [12 * arc(t), 0] },
    torso: { scale: [1 - 0.08 * arc(t), 1 + 0.06 * arc(t)] },
    show: { lids: 'sour', mouth: 'open' },
  }),
};
const blown_dry = {
  frames: 60,
  every: 1,
  pose: t => ({
    body: { move: [2 * wave(t, 20), -10 * arc(t)] },
    head: { turn: 4 * wave(t, 12) },
    ear_left: { turn: 40 },
    ear_right: { turn: -40 },
    tail: { turn: 30 * wave(t, 8) },
    show: { lids: 'shut', mouth: 'laugh' },
  }),
};
const dive = {
  frames: 30,
  every: 2,
  pose: t => ({ feet: feet((side, n) => ({ at: [side * 10, -8 + 3 * wave(t, 2, n / 4)] })), show: { lids: 'shut' } }),
};

const acts = {
  run: 30,
  jump: 24,
  double_jumping: 26,
  stone: 44,
  banan: 54,
  brevno: 48,
  ball: 44,
  punch_start: 24,
  punch_finish_0: 50,
  punch_finish_1: 50,
  dry_start: 60,
  dive_down: 30,
  dive_idle_on: 60,
  dive_idle_in: 60,
  dive_up: 30,
  idle: 180,
  finish_0: 120,
  finish_1: 120,
};
const does = {
  run: run({ speed: 4 }),
  jump: high(24, 14),
  double_jumping: high(26, 0),
  stone: dizzy,
  banan: slip,
  brevno: over_log,
  ball: { ...punch, frames: 44 },
  punch_start: punch,
  punch_finish_0: shake({ frames: 50 }),
  punch_finish_1: sour({ frames: 50 }),
  dry_start: blown_dry,
  dive_down: dive,
  dive_idle_on: swim(),
  dive_idle_in: also(swim(), { body: { turn: -14 }, show: { mouth: 'laugh' } }),
  dive_up: dive,
  idle: joy(),
};

// --- the cart: vegetables lie in the slots that the game empties and fills -----------------------------------------
const wheel = (x, y) =>
  circle(x, y, 25, '#8a5a34') +
  circle(x, y, 18, '#d9a066') +
  [0, 45, 90, 135].map(turn => place(line('M-17 0 H17', '#8a5a34', 4), { at: [x, y], turn })).join('') +
  circle(x, y, 5, '#6a4325');
const load = {
  '11_carrot_5': [carrot, -70, -72],
  '11_carrot_4': [carrot, -52, -84],
  '11_carrot_6': [carrot, -38, -70],
  '11_carrot_7': [carrot, -20, -86],
  '11_carrot_8': [carrot, -6, -72],
  '11_carrot_9': [carrot, 10, -86],
  '10_beet': [beet, 28, -82],
  '10_beet2': [beet, 48, -74],
  '10_cabbage2': [cabbage, 68, -78],
  '10_beet3': [beet, 6, -102],
  '10_cabbage3': [cabbage, -30, -104],
};
const rows = {
  bone246: [-54, -74],
  bone247: [-6, -80],
  bone83: [38, -78],
  bone104: [68, -78],
  bone125: [6, -102],
  bone146: [-30, -104],
};
const cart = {
  size: [220, 160],
  origin: [0, 0],
  corner: [-110, -150],
  bones: {
    bed: { at: [0, -20] },
    ...Object.fromEntries(Object.entries(rows).map(([name, at]) => [name, { parent: 'bed', at }])),
  },
  parts: [
    ...Object.entries(load).map(([slot, [svg, x, y]]) => ({ slot, bone: 'bed', svg: place(svg, { at: [x, y] }) })),
    {
      slot: 'cart',
      bone: 'bed',
      svg:
        shape('M-100 -76 L100 -76 L86 -28 L-86 -28Z', gradient(['#e0a868', '#bd7d42']), {
          stroke: '#8a5a34',
          'stroke-width': 3,
        }) +
        line('M-94 -58 H94 M-90 -43 H90', '#a36a38', 3) +
        line('M96 -60 L140 -34', '#8a5a34', 9),
    },
    { slot: 'wheels', bone: 'root', svg: wheel(-54, -24) + wheel(54, -24) },
  ],
};
const rocking = { frames: 60, pose: t => ({ bed: { turn: 1.2 * wave(t), move: [0, 1.5 * wave(t, 2)] } }) };

/// It is in the air most of the time, so it has no shadow of its own.
const airborne = figure => ({ ...figure, parts: figure.parts.filter(({ slot }) => slot !== 'shadow') });
/// Somersaults and dives turn around the pig's middle, and forwards, since it runs to the right.
const turns = {
  double_jumping: [
    [0, 0, 'smooth'],
    [26, 360],
  ],
  brevno: [
    [0, 0, 'smooth'],
    [28, 360],
  ],
  dive_down: [
    [0, 0, 'smooth'],
    [30, 38],
  ],
  dive_up: [
    [0, 10, 'smooth'],
    [30, -28],
  ],
};
const shown = where =>
  Object.fromEntries(Object.keys(acts).map(name => [name, [[0, name.startsWith('finish') === where ? 1 : 0]]]));
const race = stage({
  size: [220, 200],
  origin: [0, 0],
  acts,
  cast: [
    {
      name: 'pig',
      at: [0, 4],
      mirror: true,
      scale: 0.85,
      figure: airborne(racer(four_legged(animals.pig))),
      keeps: /^bag_4$/,
      does,
      shows: shown(false),
      pivot: [0, -50],
      turns,
      goes: {
        brevno: [
          [0, 0, 0, 'out'],
          [14, 0, -46, 'in'],
          [28, 0, 0],
        ],
      },
    },
    {
      name: 'cart',
      at: [0, 4],
      figure: cart,
      keeps: /^(1[01]_|bone)/,
      does: { finish_0: rocking, finish_1: rocking },
      shows: shown(true),
    },
  ],
});

const cue = (name, frame, event) => {
  race.animations[name].events = [[frame, event]];
};
cue('run', 10, 'dyrt');
cue('dry_start', 20, 'dry');

export default [
  ...scenery,
  ...things,
  skeleton('sprites/pigRace/pig_mini_game.json', {
    ...race,
    corner: [-110, -185],
    mixes: [
      { from: 'finish_0', to: 'finish_1', seconds: 0.5 },
      { from: 'finish_1', to: 'finish_0', seconds: 0.5 },
    ],
  }),
];
