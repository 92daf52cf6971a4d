// The ox in its stall, a cart of hay in front of it, and the loft to be filled.
import {
  backdrop,
  box,
  clip,
  darker,
  edge,
  gradient,
  line,
  place,
  props,
  scene,
  shape,
  skeleton,
  strip,
  things,
} from '#workshop';
import { animals, call, chew, four_legged, idle, joy, pieces, stage, thing } from '#puppets';

const wood = '#c98f55';

// --- heaps in the loft ----------------------------------------------------------------------------------------------
const floor = 300,
  heap_at = 884;
const heap = n => {
  const wide = 24 + n * 34,
    high = 9 + n * 25;
  return place(things.hay(wide), { at: [heap_at, floor], scale: [1, high / (0.6 * wide)] });
};

// --- the stall: around the room's middle, so it lies to the left and above ------------------------------------------
const boards = (from, to, top, foot, color) =>
  Array.from({ length: Math.ceil((to - from) / 44) }, (_, n) =>
    box(from + n * 44, top, Math.min(42, to - from - n * 44), foot - top, n % 2 ? color : darker(color, 0.05), {
      round: 3,
    }),
  ).join('');
const stall =
  box(-386, -190, 336, 270, '#6f4a32', { round: 10 }) +
  boards(-376, -60, -180, 40, '#8f6342') +
  box(-376, 24, 316, 50, gradient(['#e6c474', '#d3aa55']));
const frame =
  shape('M-404 -182 L-218 -246 L-32 -182 L-32 -154 L-218 -218 L-404 -154Z', gradient(['#e8685c', '#c94a40']), {
    stroke: '#a93a32',
    'stroke-width': 3,
  }) +
  [-392, -66].map(x => box(x, -164, 22, 250, gradient(['#b5805a', '#9a6842'], 90), { round: 5 })).join('') +
  [14, 48].map(y => box(-384, y, 332, 17, '#c99565', { round: 8, stroke: '#9a6842', 'stroke-width': 2 })).join('');
/// In the end the whole heap flies over to the ox, who eats it.
const meal_at = [-116, 18],
  from_loft = [heap_at - 512 - meal_at[0], floor - 287.5 - meal_at[1]];
const shed = stage({
  size: [400, 350],
  origin: [0, 0],
  acts: { idle: 180, glad: 60, action: 180 },
  cast: [
    { name: 'stall', svg: stall },
    {
      name: 'ox',
      at: [-238, 60],
      scale: 1.08,
      mirror: true,
      figure: four_legged(animals.ox),
      does: {
        idle: idle(),
        glad: joy(),
        action: [
          [60, joy()],
          [50, chew({ frames: 50, chews: 3 })],
          [70, call({ frames: 70 })],
        ],
      },
    },
    {
      name: 'meal',
      at: meal_at,
      figure: thing(place(heap(6), { at: [-heap_at, -floor] }), [300, 400]),
      goes: {
        action: [
          [0, ...from_loft, 'out'],
          [18, from_loft[0] / 2, -150, 'in'],
          [36, 0, 0],
        ],
      },
      shows: {
        idle: [[0, 0]],
        glad: [[0, 0]],
        action: [
          [0, 1],
          [36, 0.45],
          [60, 0.45, 'smooth'],
          [110, 0],
        ],
      },
    },
    { name: 'front', svg: frame },
  ],
});

// --- fork and cart --------------------------------------------------------------------------------------------------
/// Its tines are in the hay; when lifted, it turns over and carries the hay up.
const tines = [-70, 10],
  middle = [-15, -65];
const fork =
  line('M-62 0 L40 -140', darker(wood, 0.3), 16) +
  line('M-62 0 L40 -140', wood, 10) +
  line('M-92 -14 L-40 22', '#8a9bab', 8) +
  [
    [-92, -14],
    [-66, 4],
    [-40, 22],
  ]
    .map(([x, y]) => line(`M${x} ${y} q-12 12 -18 30`, '#8a9bab', 7))
    .join('');
const load = place(clip('M-70 -90 H70 V22 H-70Z', place(things.hay(102), { at: [0, 20] })), { at: tines });
const turned = (from, to) => ({
  fork: {
    turn: [
      [0, from, 'smooth'],
      [24, to],
    ],
  },
});
const pitchfork = (() => {
  const made = pieces({
    size: [210, 190],
    origin: [0, 0],
    corner: [-110, -160],
    canvas: [-190, -240, 350, 350],
    pieces: { load: { svg: load, bone: 'fork', at: middle }, fork: { svg: fork, at: middle } },
    animations: {
      vili_1: { frames: 24, moves: turned(0, 172) },
      idle: {
        moves: {
          fork: {
            turn: [
              [0, 172, 'smooth'],
              [30, 177, 'smooth'],
              [60, 172],
            ],
          },
        },
      },
      vili_2: { frames: 24, moves: turned(172, 0) },
    },
  });
  // The fork comes back from a throw without hay: its default skin is empty, and the loaded one is called "skin".
  return {
    ...made,
    parts: made.parts.flatMap(part =>
      part.slot === 'load' ? [{ ...part, skin: 'skin' }] : [part, { ...part, skin: 'skin' }],
    ),
  };
})();

const wheel =
  [0, 45, 90, 135].map(turn => place(line('M-46 0 H46', darker(wood, 0.2), 7), { turn })).join('') +
  shape('M0 -50 A50 50 0 1 1 -0.1 -50Z M0 -38 A38 38 0 1 0 0.1 -38Z', wood, edge(wood, 3));
/// Each forkful leaves less hay on it.
const cart = taken =>
  place(things.hay(344 - taken * 8), { at: [190, 120], scale: [1, 0.56 - taken * 0.08] }) +
  props.plank(8, 108, 364, 34, wood) +
  props.plank(16, 140, 348, 30, darker(wood, 0.08)) +
  [92, 288].map(x => place(wheel, { at: [x, 152], scale: 0.66 })).join('');

// --- the loft: each throw brings the next heap ----------------------------------------------------------------------
const throws_at = [602, 286.5],
  leaves_at = [747, 369.5];
const throwing = n => ({
  frames: 72,
  has: ['fork'],
  slots: {
    load: {
      attachment: [
        [0, 'load'],
        [40, null],
      ],
    },
    [`heap_${n - 1}`]: {
      attachment: [
        [0, `heap_${n - 1}`],
        [40, null],
      ],
    },
    [`heap_${n}`]: {
      attachment: [
        [0, null],
        [40, `heap_${n}`],
      ],
    },
  },
  moves: {
    fork: {
      turn: [
        [0, 172, 'smooth'],
        [14, 140, 'in'],
        [26, 215, 'out'],
        [40, 225, 'smooth'],
        [72, 360],
      ],
      move: [
        [0, 0, 0, 'smooth'],
        [14, -24, 14, 'in'],
        [26, 60, -30, 'smooth'],
        [72, leaves_at[0] - throws_at[0], leaves_at[1] - throws_at[1]],
      ],
    },
    load: {
      move: [
        [0, 0, 0, 'smooth'],
        [14, -74, 3, 'in'],
        [26, 104, 24, 'out'], // in below the roof
        [33, 180, 20, 'in'],
        [40, 244, 172 - n * 25],
      ],
    },
    [`heap_${n}`]: {
      scale: [
        [40, 1.08, 0.84, 'smooth'],
        [50, 0.97, 1.07, 'smooth'],
        [60, 1, 1],
      ],
    },
  },
});
const numbered = (from, name, make) =>
  Object.fromEntries([1, 2, 3, 4, 5, 6].filter(n => n >= from).map(n => [`${name}_${n}`, make(n)]));
const carried = place(load, { at: [-2 * (tines[0] - middle[0]), -2 * (tines[1] - middle[1])] });
const hay_loft = pieces({
  size: [1024, 575],
  canvas: [440, 40, 600, 400],
  pieces: {
    ...numbered(1, 'heap', n => ({ svg: heap(n), at: [heap_at, floor] })),
    fork: { svg: place(fork, { at: throws_at }), at: [throws_at[0] + middle[0], throws_at[1] + middle[1]] },
    load: { svg: place(carried, { at: throws_at }), at: throws_at },
  },
  animations: {
    ...numbered(1, 'idle', n => ({ has: [`heap_${n}`] })),
    ...numbered(2, 'vili', throwing),
  },
});
const ladder =
  [334, 366, 398, 430, 462].map(y => line(`M850 ${y} h60`, wood, 9)).join('') +
  line('M850 284 V488 M910 284 V488', darker(wood, 0.12), 12);
/// The place to fill: a store with a sign that shows who the hay is for, and a pale outline of how high it will get.
const trace = `M${heap_at - 120} ${floor} C${heap_at - 112} ${floor - 140} ${heap_at - 50} ${floor - 170} ${heap_at} ${floor - 168} C${heap_at + 50} ${floor - 170} ${heap_at + 112} ${floor - 140} ${heap_at + 120} ${floor}`;
const store =
  box(748, 116, 700, floor - 116, '#6f4a32', { round: 8 }) +
  Array.from({ length: 15 }, (_, n) => box(754 + n * 46, 122, 43, floor - 122, n % 2 ? '#8f6342' : '#875d3d')).join(
    '',
  ) +
  shape(trace, '#ffe9a8', { opacity: 0.22 }) +
  line(trace, '#ffe9a8', 5, { 'stroke-dasharray': '14 13' }) +
  props.plank(738, 106, 712, 24, '#e2604a') +
  props.plank(742, 124, 20, floor - 124, wood);
const platform =
  store +
  [770, 1000, 1190].map(x => props.plank(x, 310, 26, 172, darker(wood, 0.18))).join('') +
  props.plank(744, floor - 4, 700, 26, wood) +
  ladder;

export const hay = [
  backdrop('games/tesk_2/ox/rm_ox_game3.png', scene('stable window@612', { land: 'lake', add: platform })),
  skeleton('games/tesk_2/ox/mini3/hlev.json', { ...shed, corner: [-410, -250] }),
  skeleton('games/tesk_2/ox/mini3/spr_ox_mini3_pitchfork.json', pitchfork),
  skeleton('games/tesk_2/ox/mini3/spr_ox_mini3_hay_stack.json', hay_loft),
  strip('games/tesk_2/ox/mini3/spr_ox_mini3_cart.png', { size: [380, 240], frames: [0, 1, 2, 3, 4, 5].map(cart) }),
];
