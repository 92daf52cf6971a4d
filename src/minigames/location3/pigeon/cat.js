// The cat that opens the pigeons' cage: it comes from the left, lifts the latch at frame 78, watches them fly out, and
// strolls on.
import { backdrop, box, circle, darker, gradient, line, oval, place, props, scene, shape, skeleton } from '#workshop';
import {
  alive,
  also,
  animals,
  bird,
  birds,
  ease,
  between,
  four_legged,
  idle,
  jump,
  looks,
  pieces,
  stage,
  walk,
} from '#puppets';
import { colors, file } from './pigeons.js';

const opening = also(idle({ frames: 44 }), (t, { step }, frame) => {
  const reach = ease(between(frame, 4, 18)) * (1 - ease(between(frame, 28, 40)));
  return {
    body: { turn: 14 * reach },
    feet: { front_near: { at: [-step * 0.9 * reach, -step * 1.7 * reach], turn: -50 * reach } },
    head: { turn: -8 * reach },
    show: reach > 0.5 ? { mouth: 'laugh' } : {},
  };
});
const gloating = also(idle({ frames: 100 }), () => ({ head: { turn: -6 }, show: { lids: 'happy', mouth: 'laugh' } }));
const burglar = stage({
  size: [300, 280],
  origin: [0, 0],
  acts: { type_2_action_0: 310 },
  cast: [
    {
      name: 'cat',
      at: [180, 168],
      scale: 1.25,
      mirror: true,
      figure: four_legged(animals.cat),
      does: {
        type_2_action_0: [
          [60, walk({ speed: 9 })],
          [44, opening],
          [30, jump({ frames: 30, height: 40 })],
          [100, gloating],
          [76, walk({ speed: 9 })],
        ],
      },
      goes: {
        type_2_action_0: [
          [0, -860, 0],
          [60, 0, 0],
          [110, 0, 0, 'smooth'],
          [128, -190, 84],
          [234, -190, 84],
          [310, 640, 84],
        ],
      },
    },
  ],
});

// --- the cage that the cat opens -----------------------------------------------------------------------------------
const dome = 'M-96 130 V-40 C-96 -110 -50 -134 0 -134 C50 -134 96 -110 96 -40 V130Z',
  gold = '#f0c14b';
/// The middle wires end above the door.
const wires = [-64, -32, 0, 32, 64]
  .map(x => line(`M${x} ${Math.abs(x) < 40 ? 20 : 128} V-50 Q${x * 0.96} -104 ${x * 0.3} -130`, darker(gold, 0.12), 5))
  .join('');
const birdcage =
  shape(dome, '#ffffff', { opacity: 0.16 }) +
  wires +
  shape(dome, 'none', { stroke: gold, 'stroke-width': 8 }) +
  line('M-96 20 H96', gold, 7) +
  place(props.straws(176, 'pigeons at home', 40), { at: [0, 108] }) +
  line('M-44 20 V122 M44 20 V122', gold, 6) +
  props.plank(-92, -1, 184, 11, '#b97f45', 5) +
  box(-108, 120, 216, 24, gradient(['#ffe08a', gold]), { round: 10, stroke: darker(gold, 0.2), 'stroke-width': 3 }) +
  circle(0, -140, 9, 'none', { stroke: gold, 'stroke-width': 5 });
const flap =
  box(-40, -47, 80, 94, '#fff3c8', { round: 8, stroke: '#e2604a', 'stroke-width': 8, 'fill-opacity': 0.35 }) +
  line('M-14 -43 V43 M14 -43 V43', '#e2604a', 5);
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
    flap: { svg: place(flap, { at: [120, 221] }), at: [78, 221] },
  },
  animations: {
    idle_0: {},
    action_0: swing_open(1, -0.8),
    idle_1: { moves: { flap: { scale: [[0, -0.8, 1]] } } },
    action_1: swing_open(-0.8, 1),
  },
});
const perched = color =>
  alive(bird(looks[color]), {
    scale: 0.58,
    size: [130, 120],
    feet: [62, 112],
    motions: {
      idle_0: birds.idle(),
      action_start: birds.jump({ frames: 20, height: 20 }),
      idle_1: also(birds.fly({ high: 10 }), () => ({ show: { shadow: null } })),
      action_end: birds.jump({ frames: 24, height: 12 }),
    },
  });

/// Where the pigeons land when they are out.
const perches = [
  [212, 322],
  [372, 208],
  [540, 300],
]
  .map(
    ([x, y]) =>
      oval(x, 446, 40, 9, '#22420f', { opacity: 0.2 }) +
      props.plank(x - 8, y, 16, 446 - y, '#b97f45', 5) +
      props.plank(x - 48, y - 3, 96, 15, '#d99a5c', 8),
  )
  .join('');

export const cat_game = [
  backdrop(
    'games/pigeon/rm_pigeon_game4.png',
    scene('meadow spring sun clouds kite@455 trees hedge flowers', { land: 'hills', add: perches }),
  ),
  skeleton(file(4, 'kisa'), {
    ...burglar,
    corner: [38, -27.5],
    parts: burglar.parts.map(part => ({ ...part, skin: 'animal' })),
  }),
  skeleton(file(4, 'cage'), opened),
  colors.map((color, n) => skeleton(file(4, `pigeon_${n + 1}`), perched(color))),
];
