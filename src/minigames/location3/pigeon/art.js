// The pigeons: in the yard, with post on their leg, in a cage that is built and one that a cat opens.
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
  scene,
  shape,
  skeleton,
} from '#workshop';
import {
  adding,
  alive,
  also,
  also_as,
  animate,
  bird,
  birds,
  both_views,
  built,
  curtain,
  curtains,
  film,
  giving,
  giving_hand,
  hold,
  in_panel,
  looks,
  pieces,
  step,
} from '#puppets';

// --- pigeons of three colours --------------------------------------------------------------------------------------
const colors = ['pigeon', 'white_pigeon', 'brown_pigeon'];
const in_colors = make => colors.map(make).reduce((all, one, n) => also_as(all, `skin_${n}`, one), make('pigeon'));
const seen_twice = (motions, given) =>
  in_colors(color =>
    both_views(seen => bird(looks[color], seen), { scale: 0.58, size: [110, 110], feet: [55, 102], motions, ...given }),
  );
const in_yard = {
  walk: birds.walk({ speed: 1 }),
  idle: birds.idle(),
  jump: birds.jump({ frames: 34, height: 10 }),
  eat: birds.peck({ frames: 60, times: 2 }),
  drinks: birds.drink(),
};

/// A tube on the leg; the bundle goes in when it is posted.
const with_tube = figure => {
  const [x, y] = figure.bones.leg_near_shin.at,
    tube =
      box(x - 9, y - 4, 18, 21, '#f2b035', { round: 6, stroke: '#b97a18', 'stroke-width': 2 }) +
      line(`M${x - 7} ${y + 2} h14`, '#fff0b8', 3);
  const bundle = place(
    box(-6, -17, 12, 34, '#fffdf2', { round: 4, stroke: '#d8c9a0', 'stroke-width': 2 }) +
      line('M-6 0 h12', '#e2604a', 4),
    { at: [x, y - 14] },
  );
  return adding(
    adding({ ...figure, bones: { ...figure.bones, bundle: { parent: 'body', at: [x, y - 14] } } }, 'leg_near_shin', [
      { slot: 'tube', bone: 'leg_near_shin', svg: tube },
    ]),
    'shadow',
    [{ slot: 'bundle', bone: 'bundle', svg: bundle, at_rest: false }],
  );
};
const posting = also(birds.idle({ frames: 70 }), (t, { ahead }, frame) => ({
  bundle: { move: [ahead * 70 * (1 - hold(frame, 0, 30, 90, 99)), -40 * (1 - hold(frame, 8, 44, 90, 99))] },
  head: { turn: ahead * 8 },
  show: frame < 48 ? { bundle: 'bundle' } : { lids: 'happy' },
}));
const postman = { scale: 0.66, size: [130, 130], feet: [65, 122], dress: with_tube };

// --- the yard ------------------------------------------------------------------------------------------------------
const still = (size, svg, name = 'idle_0') =>
  pieces({
    size,
    pieces: { thing: { svg: place(svg, { at: [size[0] / 2, size[1] - 8] }) } },
    animations: { [name]: { has: ['thing'] } },
  });
/// A bucket comes, pours, and the trough is full; backwards the water sinks, from frame 85 over half at 78 to none at 65. The
/// game hides bucket and stream by their slots.
function drinker() {
  const at = [130, 108],
    body = props.trough(236, '#8fb4cf', '', 60),
    stand = [292, 118],
    drop = (x, y) =>
      shape(`M${x} ${y - 10} q8 9 5 14 a6 6 0 0 1 -10 0 q-3 -5 5 -14Z`, '#8fdcf7', {
        stroke: '#5fb9e6',
        'stroke-width': 1.3,
      });
  const drops = [
      [104, 24],
      [150, 18],
      [92, 38],
      [164, 34],
      [114, 8],
      [142, 2],
    ],
    pouring = keys => ({ attachment: [[0, null], ...keys] });
  const tilt = [
      [0, 0, 'smooth'],
      [20, 0, 'smooth'],
      [40, -80, 'smooth'],
      [84, -88, 'smooth'],
      [90, -60],
    ],
    lift = [
      [0, 0, 0, 'smooth'],
      [30, -106, -84, 'smooth'],
      [90, -106, -84],
    ];
  const [front, back] = [props.bucket(96), oval(0, -82, 44, 12, '#2f7fb8')];
  return pieces({
    size: [260, 120],
    canvas: [-20, -170, 420, 330],
    pieces: {
      vedro_back: { svg: place(back, { at: stand }), at: [292, 80] },
      trough: { svg: place(body, { at }) },
      water: { svg: place(props.water_in(204), { at: [130, 46] }), at: [130, 50] },
      water_struya: { svg: place(props.stream(-50, 42, 24), { at: [128, 0] }) },
      ...Object.fromEntries(drops.map(([x, y], n) => [`blik_vodu${n + 1}`, { svg: drop(x, y) }])),
      water_vedro: { svg: oval(292, 36, 34, 8, '#8fdcf7'), bone: 'vedro_back' },
      vedro_front: { svg: place(front, { at: stand }), bone: 'vedro_back' },
    },
    animations: {
      idle_0: { has: ['trough'] },
      idle_1: {
        has: ['trough', 'water'],
        frames: 90,
        moves: {
          water: {
            scale: [
              [0, 1, 1, 'smooth'],
              [45, 1.01, 1.14, 'smooth'],
              [90, 1, 1],
            ],
          },
        },
      },
      action: {
        frames: 90,
        has: ['trough', 'water', 'vedro_back', 'vedro_front', 'water_vedro'],
        moves: {
          vedro_back: { turn: tilt, move: lift },
          water: {
            scale: [
              [0, 0.01, 0.01],
              [65, 0.01, 0.01],
              [78, 0.66, 0.8],
              [85, 1, 1],
              [90, 1, 1],
            ],
          },
        },
        slots: {
          water_struya: pouring([
            [44, 'water_struya'],
            [86, null],
          ]),
          ...Object.fromEntries(
            drops.map((_, n) => [
              `blik_vodu${n + 1}`,
              pouring([
                [48 + n * 3, `blik_vodu${n + 1}`],
                [70 + n * 3, null],
              ]),
            ]),
          ),
        },
      },
    },
  });
}
const grain = props.grain_in(96),
  grains = [
    [-14, 2],
    [4, 8],
    [16, -4],
    [-2, 16],
    [10, 20],
  ]
    .map(([x, y]) => oval(x, y, 5, 3.4, '#f0c04f', { stroke: '#c9922a', 'stroke-width': 1.4 }))
    .join('');

// --- the letter ----------------------------------------------------------------------------------------------------
function letter() {
  const paper = box(70, 20, 320, 300, '#fffef6', { round: 8, stroke: '#e0d6b8', 'stroke-width': 3 }),
    lines = [70, 106, 142, 178, 214]
      .map((y, n) => line(`M104 ${y} q16 -12 32 0 t32 0 t32 0 t32 0 ${n < 4 ? 't32 0 t32 0 t20 0' : ''}`, '#5a86c9', 6))
      .join('');
  const stamp = place(
    box(-34, -40, 68, 80, '#ffd9d2', { round: 4, stroke: '#e2604a', 'stroke-width': 4, 'stroke-dasharray': '7 5' }) +
      icon('red-heart', { size: 44 }),
    { at: [338, 270], turn: -6 },
  );
  const folded =
    box(110, 100, 240, 140, '#fffef6', { round: 8, stroke: '#e0d6b8', 'stroke-width': 3 }) +
    line('M112 170 H348', '#e0d6b8', 4) +
    place(icon('red-heart', { size: 40 }), { at: [230, 204] });
  const envelope =
    box(90, 84, 280, 174, gradient(['#ffe9b8', '#f6cf86']), { round: 12, stroke: '#cf9f4e', 'stroke-width': 4 }) +
    line('M94 92 L230 190 L366 92', '#cf9f4e', 5) +
    circle(230, 186, 24, '#e2604a', { stroke: '#b23a2a', 'stroke-width': 3 }) +
    place(icon('dove', { size: 28 }), { at: [230, 186] });
  const all = { paper, lines, stamp, folded, envelope },
    has = [['paper'], ['paper', 'lines'], ['paper', 'lines', 'stamp'], ['folded'], ['envelope']];
  const writing = {
    slots: { lines: { attachment: [[0, 'lines']] } },
    moves: {
      lines: {
        scale: [
          [0, 0.02, 1, 'smooth'],
          [60, 1, 1],
        ],
      },
    },
  };
  return pieces({
    size: [460, 340],
    pieces: Object.fromEntries(
      Object.entries(all).map(([name, svg]) => [
        name,
        { svg, at: name === 'lines' ? [104, 140] : name === 'stamp' ? [338, 270] : [230, 170] },
      ]),
    ),
    animations: {
      action_0: { has: [], comes: { paper: 2 }, frames: 40 },
      action_1: { has: ['paper'], frames: 70, ...writing },
      action_2: { has: has[1], comes: { stamp: 6 }, frames: 40 },
      action_3: { has: [], goes: { paper: 0, lines: 0, stamp: 0 }, comes: { folded: 12 }, frames: 50 },
      action_4: { has: [], goes: { folded: 0 }, comes: { envelope: 12 }, frames: 50 },
      ...Object.fromEntries(has.map((names, n) => [`idle_${n}`, { has: names }])),
    },
  });
}

// --- the cage that is built ----------------------------------------------------------------------------------------
const { plank, bars, barred: wall } = props;
const gate = wall(92, 116, '#f7dfb4') + circle(-26, 8, 6, '#f2c14e');
/// The front wall leaves a way in for the door.
const front =
  bars(-100, -58, -92, 92, 21) +
  bars(62, 104, -92, 92, 21) +
  bars(-38, 42, -92, -58, 20) +
  plank(-118, -104, 236, 15) +
  plank(-118, 89, 236, 15) +
  plank(-118, -104, 14, 208) +
  plank(104, -104, 14, 208) +
  plank(-48, -62, 112, 11);
const roof = props.roof(332, 96) + circle(0, -54, 9, '#ffd34d', { stroke: '#c9922a', 'stroke-width': 3 });
const latch =
  box(-13, -8, 26, 16, '#b7c2cc', { round: 5, stroke: '#77848f', 'stroke-width': 2.5 }) + circle(0, 0, 4, '#77848f');
const bowl =
  shape('M-36 -10 L36 -10 L26 18 L-26 18Z', '#6fb1f0', { stroke: '#3f7fc0', 'stroke-width': 3 }) +
  place(props.grain_in(60, '#f0c04f', 14, 'bowl'), { at: [0, -10] });
const bell = line('M0 -38 V-14', '#8a97a3', 4) + icon('bell', { size: 44, at: [0, 6] });
const parts = [
  [plank(-160, -16, 320, 32), [205, 288], [324, 36]],
  [wall(240, 204, '#f3ddb6'), [232, 164], [242, 206]],
  [wall(52, 208), [74, 172], [54, 210]],
  [wall(52, 208), [338, 172], [54, 210]],
  [front, [179, 169], [240, 212], 'stenka_pered'],
  [plank(-92, -7, 184, 14, '#b97f45'), [222, 196], [186, 16]],
  [bowl, [262, 262], [76, 50]],
  [bell, [262, 96], [50, 90]],
  [gate, [195, 206], [94, 118], 'dverza_petlia'],
  [roof, [205, 22], [340, 118], 'krisha'],
  [latch, [119, 202], [30, 20], 'zashelka_k'],
].map(([art, at, size, name]) => ({ ...step(art, at, size), name }));
const cage = built({
  size: [420, 360],
  canvas: [-40, -80, 500, 420],
  steps: parts,
  order: [1, 2, 3, 0, 5, 7, 6, 4, 8, 10, 9],
  base: oval(205, 312, 180, 16, '#22420f', { opacity: 0.2 }),
});
const door = pieces({
  size: [150, 170],
  pieces: { gate: { svg: place(gate, { at: [73, 111] }), at: [28, 111] } },
  animations: {
    idle_1: {},
    action: {
      frames: 40,
      moves: {
        gate: {
          scale: [
            [0, 1, 1, 'smooth'],
            [30, 0.12, 1.05, 'smooth'],
            [40, 0.2, 1.04],
          ],
        },
      },
    },
    idle_2: { moves: { gate: { scale: [[0, 0.2, 1.04]] } } },
  },
});
const window_svg =
  box(-120, -115, 240, 230, '#a9dcf7', { round: 10 }) +
  place(icon('cloud', { size: 110 }), { at: [-30, -40] }) +
  shape('M-120 60 Q-40 10 40 50 T120 40 V105 Q120 115 110 115 H-110 Q-120 115 -120 105Z', '#8fce5a') +
  box(-120, -115, 240, 230, 'none', { round: 10, stroke: '#f6e6c8', 'stroke-width': 16 }) +
  line('M0 -110 V110 M-114 0 H114', '#f6e6c8', 11) +
  plank(-130, 106, 260, 18, '#f0d9b0');

// --- the cage that the cat opens -----------------------------------------------------------------------------------
const dome = 'M-96 130 V-40 C-96 -110 -50 -134 0 -134 C50 -134 96 -110 96 -40 V130Z',
  gold = '#f0c14b';
const wires = [-64, -32, 0, 32, 64]
  .map(x => line(`M${x} 128 V-50 Q${x * 0.96} -104 ${x * 0.3} -130`, darker(gold, 0.12), 5))
  .join('');
const birdcage =
  shape(dome, '#ffffff', { opacity: 0.16 }) +
  wires +
  shape(dome, 'none', { stroke: gold, 'stroke-width': 8 }) +
  line('M-96 20 H96', gold, 7) +
  box(-108, 120, 216, 24, gradient(['#ffe08a', gold]), { round: 10, stroke: darker(gold, 0.2), 'stroke-width': 3 }) +
  circle(0, -140, 9, 'none', { stroke: gold, 'stroke-width': 5 });
const flap =
  box(-36, -50, 72, 96, '#fff3c8', { round: 8, stroke: gold, 'stroke-width': 7, 'fill-opacity': 0.35 }) +
  line('M-12 -46 V42 M12 -46 V42', gold, 5);
const swing_open = (from, to) => ({
  frames: 40,
  moves: {
    flap: {
      scale: [
        [0, from, 1, 'smooth'],
        [40, to, 1],
      ],
    },
  },
});
const opened = pieces({
  size: [240, 300],
  pieces: {
    cage: { svg: place(birdcage, { at: [120, 150] }) },
    flap: { svg: place(flap, { at: [120, 218] }), at: [84, 218] },
  },
  animations: {
    idle_0: {},
    action_0: swing_open(1, -0.5),
    idle_1: { moves: { flap: { scale: [[0, -0.5, 1]] } } },
    action_1: swing_open(-0.5, 1),
  },
});
const perched = color =>
  alive(bird(looks[color]), {
    scale: 0.66,
    size: [130, 120],
    feet: [62, 112],
    motions: {
      idle_0: birds.idle(),
      action_start: birds.jump({ frames: 20, height: 20 }),
      idle_1: birds.fly({ high: 10 }),
      action_end: birds.jump({ frames: 24, height: 12 }),
    },
  });

const file = (game, name) => `games/pigeon/mini${game}/sprites/${name}.json`;
export default [
  skeleton(file(1, 'pigeon_mini1'), seen_twice(in_yard)),
  skeleton(file(1, 'pigeon_drinker'), drinker()),
  skeleton(file(1, 'pigeon_feeder'), still([240, 90], props.trough(224, '#c98f55', '', 52))),
  skeleton(
    file(1, 'pigeon_zerno'),
    still([150, 150], props.open_bag(126, '#e3c08c', icon('sheaf-of-rice', { size: 50 }), grain)),
  ),
  skeleton(file(1, 'pigeon_bucket'), still([130, 130], props.bucket(96))),
  skeleton(
    'sprites/spr_pigeon_mini1_hand.json',
    animate(giving_hand(grain, grains), { animation: giving.take, idle: giving.keep, animation_2: giving.give }),
  ),
  skeleton(
    file(2, 'pigeons'),
    seen_twice(
      { walk: birds.walk({ speed: 1 }), idle: birds.idle(), post: posting, fly: birds.fly({ high: 12 }) },
      postman,
    ),
  ),
  skeleton(file(2, 'bushes'), curtain(curtains.bushes, { covered: 18, frames: 40, events: [[18, 'closed']] }), {
    density: 1.5,
  }),
  skeleton(file(2, 'letter'), letter()),
  skeleton(file(3, 'pigeons_stroitelstvo_kletki_1'), cage),
  skeleton(file(3, 'door'), door),
  skeleton(
    file(3, 'window'),
    pieces({
      size: [260, 250],
      pieces: { window: { svg: place(window_svg, { at: [130, 125] }) } },
      animations: { blink_0: {} },
    }),
  ),
  // Over the finished cage the game lays its front, roof and latch anew, so they are as large as there.
  parts.map((one, n) =>
    picture(`games/pigeon/mini3/sprites/item_${n}.png`, { size: one.size, art: in_panel(one, one.size) }),
  ),
  picture('games/pigeon/mini3/sprites/item_9_0.png', { size: parts[9].size, art: in_panel(parts[9], parts[9].size) }),
  picture('games/pigeon/mini3/sprites/zashelka_petlia.png', {
    size: parts[10].size,
    art: in_panel(parts[10], parts[10].size),
  }),
  skeleton(file(4, 'cage'), opened),
  colors.map((color, n) => skeleton(file(4, `pigeon_${n + 1}`), perched(color))),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('yard sun clouds trees fence'),
    figure: bird(looks.pigeon),
    head: 120,
    reach: 46,
    scale: 1.7,
    treat: icon('pretzel', { at: [0, -26], size: 64 }),
    moves: {
      come: birds.walk({ speed: 4.8 }),
      greet: birds.call(),
      wait: birds.idle(),
      eat: birds.peck(),
      joy: birds.joy(),
    },
  }),
];
