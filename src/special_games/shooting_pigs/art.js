// The pigs that are fed with apples: piglets grow, fall asleep, are caged and stolen.
import { box, darker, line, skeleton } from '#workshop';
import {
  also,
  animals,
  arc,
  blend,
  chew,
  ease,
  four_legged,
  graze,
  run,
  sleep,
  stage,
  thing,
  walk,
  wave,
} from '#puppets';
import guests from './guests.js';
import meadow from './meadow.js';

const sizes = { small: 0.5, midle: 0.72 },
  grown = 1.05;
const pig = four_legged(animals.pig),
  away = four_legged(animals.pig, 'back');

// --- a cage in four states -----------------------------------------------------------------------------------------
const bars = (xs, gap) =>
  xs
    .map(
      x =>
        line(`M${x} -118 V${gap?.includes(x) ? -70 : -6}`, '#9a6238', 9) +
        line(`M${x - 2} -116 V${gap?.includes(x) ? -74 : -8}`, '#d29a60', 3),
    )
    .join('');
const cage = gap =>
  box(-92, -134, 184, 18, '#b97c42', { round: 8, stroke: darker('#b97c42', 0.25), 'stroke-width': 2 }) +
  box(-92, -14, 184, 16, '#b97c42', { round: 8, stroke: darker('#b97c42', 0.25), 'stroke-width': 2 }) +
  bars([-80, -48, -16, 16, 48, 80], gap) +
  line('M0 -134 q0 -16 14 -16 q12 0 12 12', '#8ea0ad', 6);
const cage_figure = {
  ...thing(cage([])),
  parts: [
    { slot: 'thing', bone: 'thing', svg: cage([]), attachment: 'whole' },
    { slot: 'thing', bone: 'thing', svg: cage([-48, 48]), attachment: 'cracked' },
    { slot: 'thing', bone: 'thing', svg: cage([-48, -16, 16, 48]), attachment: 'splintered' },
    {
      slot: 'thing',
      bone: 'thing',
      svg: line('M-70 -8 L-20 -20 M0 -6 L54 -12 M-50 -30 L-10 -2 M24 -26 L70 -4', '#9a6238', 9),
      attachment: 'broken',
    },
  ],
};
const caged = (look, more = () => ({})) => ({
  frames: 60,
  every: 1,
  pose: (t, rig, frame) => ({ thing: more(t, frame), show: { thing: look } }),
});
const gone = { frames: 2, pose: () => ({ show: { thing: null } }) };
const hit = look => caged(look, t => ({ turn: 7 * Math.sin(20 * t) * (1 - t) }));

// --- what a pig of any size does -----------------------------------------------------------------------------------
const calm = sleep();
const doze = { frames: 60, loop: false, pose: (t, rig) => blend({}, calm.pose(0, rig, 0), ease(t)) },
  wake = { ...doze, pose: (t, rig) => blend(calm.pose(0, rig, 0), {}, ease(t)) };
const scared = {
  frames: 60,
  every: 1,
  pose: t => ({
    body: { move: [1.5 * wave(t, 12), 0] },
    head: { turn: 3 * wave(t, 6) },
    show: { lids: 'sad', mouth: 'open' },
  }),
};
const dangling = {
  frames: 60,
  every: 2,
  pose: (t, { ahead }) => ({
    body: { turn: 8 * wave(t) },
    head: { turn: -6 * wave(t) },
    tail: { turn: 20 * wave(t, 3) },
    show: { mouth: 'open', shadow: null },
    feet: Object.fromEntries(
      ['front_near', 'front_far', 'hind_near', 'hind_far'].map((foot, n) => [
        foot,
        { at: [ahead * 9 * wave(t, 2, n / 4), 7 + 4 * wave(t, 2, n / 4)], turn: 10 },
      ]),
    ),
  }),
};
/// The apples lie on the ground in front of it; with the last bite in its mouth it looks up and swells.
const swallow = also(graze({ frames: 40, chews: 3 }), t => ({
  torso: { scale: [1 + 0.05 * arc(t), 1 + 0.05 * arc(t)] },
  show: { lids: 'happy' },
}));
const swell = also(chew({ frames: 50, chews: 2 }), (t, rig) => ({
  ...blend(rig.graze, {}, ease(Math.min(2 * t, 1))),
  torso: { scale: [1 + 0.06 * wave(t, 3) * t, 1 + 0.06 * wave(t, 3, 0.5) * t] },
}));

const acts = {},
  front = {},
  back = {},
  cages = {},
  front_size = {},
  back_size = {},
  falls = {};
/// `scale` is the pig's size, or a timeline of it.
function act(name, frames, motion, scale, { behind, cage: look = gone, drops } = {}) {
  acts[name] = frames;
  (behind ? back : front)[name] = motion;
  front_size[name] = behind ? [[0, 0]] : Array.isArray(scale) ? scale : [[0, scale]];
  back_size[name] = [[0, behind ? scale : 0]];
  cages[name] = look;
  if (drops) falls[name] = drops;
}
for (const [size, scale] of Object.entries(sizes)) {
  const small = size === 'small',
    next = small ? sizes.midle : grown,
    cage_name = n => (small ? `small_destroy_cage${n}` : `midle_destroy_cage_${n}`);
  act(`${size}_run`, 24, run({ speed: 5 }), scale);
  act(`${size}_walk`, 30, walk({ speed: 2.4, frames: 30 }), scale);
  act(
    small ? 'small_run_back' : 'midle_walk_back',
    24,
    small ? run({ speed: 5 }) : walk({ speed: 2.4, frames: 24 }),
    scale,
    { behind: true },
  );
  act(`${size}_eat_1`, 40, swallow, scale);
  act(small ? 'small_to_midle' : 'midle_to_big', 50, swell, [
    [0, scale, 'smooth'],
    [14, scale * 1.16, 'smooth'],
    [26, (scale + next) / 2, 'smooth'],
    [40, next * 1.08, 'smooth'],
    [50, next],
  ]);
  act(`${size}_sleep`, 60, doze, scale);
  act(small ? 'small_sleep_idle' : 'midle_speep_idle', 180, calm, scale);
  act(`${size}_wake_to_f_up`, 50, wake, scale);
  act(`${size}_under_cage`, 40, scared, scale, {
    cage: caged('whole'),
    drops: [
      [0, 0, -420, 'in'],
      [18, 0, 0, 'out'],
      [24, 0, -18, 'in'],
      [30, 0, 0],
    ],
  });
  act(`${size}_in_cage`, 180, scared, scale, { cage: caged('whole') }); // from one call to the next
  act(cage_name(2), 40, scared, scale, { cage: hit('cracked') });
  act(cage_name(3), 40, scared, scale, { cage: hit('splintered') });
  act(
    cage_name(4),
    40,
    {
      frames: 40,
      every: 2,
      pose: t => ({ body: { move: [0, -14 * arc(t)] }, show: { lids: 'happy', mouth: 'laugh' } }),
    },
    scale,
    { cage: hit('broken') },
  );
  act(`${size}_stolen`, 40, dangling, scale);
  act(`${size}_stolen_idle`, 60, dangling, scale);
  act(`${size}_falling`, 40, dangling, scale);
}
act(
  'big_rolling_out',
  50,
  { frames: 50, every: 1, pose: () => ({ show: { shadow: null, lids: 'happy', mouth: 'laugh' } }) },
  grown,
);

/// When it has grown this big it rolls away like a ball: around its middle, although it stands on its feet.
const ball = 78 * grown,
  roll = Array.from({ length: 26 }, (_, n) => [n * 2, (-2 * Math.PI * n) / 25]);
const turns = {
    big_rolling_out: [
      [0, 0],
      [50, -360],
    ],
  },
  rolls = {
    big_rolling_out: roll.map(([frame, turn]) => [frame, -ball * Math.sin(turn), ball * (Math.cos(turn) - 1)]),
  };

const pigs = stage({
  size: [130, 110],
  origin: [0, 0],
  acts,
  cast: [
    { name: 'back', at: [0, 35], figure: away, does: back, shows: back_size },
    { name: 'pig', at: [0, 35], figure: pig, does: front, shows: front_size, turns, goes: rolls },
    { name: 'cage', at: [0, 38], scale: 0.78, figure: cage_figure, does: cages, goes: falls },
  ],
});

export default [
  ...meadow,
  ...guests,
  skeleton('games/shooting_pigs/sprites/pigs.json', {
    ...pigs,
    corner: [-65, -90],
    mixes: [
      ['small_run', 'small_eat_1', 'small_eat_1', 'small_to_midle', 'midle_eat_1'],
      ['midle_walk', 'midle_eat_1', 'midle_eat_1', 'midle_to_big'],
    ].flatMap(meal => meal.slice(1).map((to, n) => ({ from: meal[n], to, seconds: 0.2 }))),
  }),
];
