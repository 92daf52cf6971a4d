// The pictures for the stages of toy making: cleaning, washing, drying and dyeing. The toys themselves are in toys.js.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  glow,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  recolor,
  rows,
  scene,
  shape,
  skeleton,
  sunlit,
  things,
  unlit,
} from '#workshop';
import { animals, curtain, curtains, four_legged, idle, pieces, swaying } from '#puppets';
import { onlooker } from '../../cheer.js';
import { stump } from '../shearing.js';
import { toys } from './toys.js';
import { clean, dirty, drips, dull, dyes, foam, tuft, warm } from './wool.js';

const stage = (number, name) => `games/lama/mini4/sprites/stage_${number}/${name}`;
const background = (number, words, more) => backdrop(stage(number, `bg_stage_${number}.png`), scene(words, more));

/// A basket in two halves, so that wool can lie between them.
const basket_back = oval(0, 0, 95, 27, '#c58747') + oval(0, 2, 86, 21, '#7a4f2a');
const basket = (number, back, front, color = '#d99a55', width = 192) => [
  picture(stage(number, `${back}.png`), { size: [200, 62], art: place(basket_back, { at: [100, 31] }) }),
  picture(stage(number, `${front}.png`), {
    size: [width + 14, 104],
    art: place(props.basket_front(width, color, 84), { at: [width / 2 + 7, 96] }),
  }),
];

// --- cleaning ------------------------------------------------------------------------------------------------------
const soft_warm = lighter(warm, 0.45);
const curl = line('M-16 6 q0 -24 20 -20 q18 6 7 20 q-11 7 -13 -6', soft_warm, 6);
/// Leaves and burrs from the meadow.
const burr = turn =>
  place(
    Array.from({ length: 14 }, (_, n) => place(line('M0 -12 V-23', '#7a5230', 4), { turn: (n * 360) / 14 })).join('') +
      circle(0, 0, 16, gradient(['#b07a48', '#8a5c34']), { stroke: '#7a5230', 'stroke-width': 2.5 }) +
      line('M-7 -4 l4 4 M3 -8 l4 4 M0 5 l4 4', '#d9a86c', 2.5),
    { turn },
  );
const rubbish = {
  1: icon('fallen-leaf', { size: 58 }),
  3: icon('maple-leaf', { size: 60 }),
  4: burr(30),
  5: icon('leaf-fluttering-in-wind', { size: 58 }),
  7: icon('fallen-leaf', { size: 54, mirror: true }),
  9: icon('maple-leaf', { size: 62 }),
  11: icon('herb', { size: 56 }),
  12: icon('herb', { size: 50, mirror: true }),
};
const table = (width, high) => {
  const [far, near] = [width / 2 - 34, width / 2];
  const seam = part => `M${-far + 2 * far * part} 2 L${-near + 2 * near * part} 70`;
  return sunlit(
    [-1, 1].map(side => box(side * (near - 46) - 15, 40, 30, high - 44, '#a9713f', { round: 6 })).join('') +
      shape(`M${-far} 0 H${far} L${near} 74 H${-near}Z`, '#eec490') +
      line([0.2, 0.4, 0.6, 0.8].map(seam).join(''), '#d5a469', 3) +
      box(-near, 72, width, 24, '#c98f55', { round: 6 }),
    6,
  );
};
const brush =
  box(-62, 2, 92, 26, '#7a5aa8', { round: 8 }) +
  Array.from({ length: 11 }, (_, n) => line(`M${-56 + n * 8} 26 v16`, '#f4e6c8', 5)).join('') +
  shape(
    'M-66 -4 Q-64 -24 -40 -24 H18 Q34 -24 44 -14 H66 a11 11 0 0 1 0 22 H-54 Q-66 8 -66 -4Z',
    gradient(['#c7a4f0', '#9a76cf']),
    {
      stroke: '#6b4f96',
      'stroke-width': 3,
    },
  ) +
  line('M-48 -13 H10', '#ffffff', 5, { opacity: 0.5 });
const hook =
  box(-72, 0, 144, 12, '#b97f45', { round: 6 }) + box(-60, 12, 14, 14, '#a9713f') + box(46, 12, 14, 14, '#a9713f');
/// The lama that gave the wool looks in here.
const pane = 'M-88 76 V-44 Q0 -108 88 -44 V76Z';
const window =
  clip(pane, box(-90, -110, 180, 190, gradient(['#7cc8f2', '#dff4fc'])), oval(0, 96, 130, 50, '#8fd06a')) +
  shape(pane, 'none', { stroke: '#8a5a36', 'stroke-width': 14, 'stroke-linejoin': 'round' }) +
  shape(pane, 'none', { stroke: '#d9a566', 'stroke-width': 8, 'stroke-linejoin': 'round' }) +
  props.plank(-108, 68, 216, 20, '#e9b36b', 8);
/// What will become of the wool: balls of yarn on a shelf.
const yarn = color =>
  circle(0, -25, 25, color, { stroke: darker(color, 0.2), 'stroke-width': 3 }) +
  line('M-18 -38 Q2 -34 16 -10 M-8 -46 Q12 -38 22 -22 M-22 -22 Q-6 -20 4 -4', lighter(color, 0.45), 3.5);
const yarn_shelf =
  props.plank(-86, 0, 172, 15, '#e0ab68', 7) +
  ['#f28fb0', '#6fbfe8', '#ffd05c'].map((color, n) => place(yarn(color), { at: [n * 52 - 52, 0] })).join('') +
  place(yarn('#a98be0'), { at: [-26, -43] });
/// Sunlight from the window.
const sunbeam = shape('M452 226 H628 L800 575 H330Z', '#fff3b8', { opacity: 0.2 });
const cleaning = [
  background(0, 'barn', {
    posts: [-60, 220, 756, 1084],
    add:
      sunbeam +
      place(yarn_shelf, { at: [326, 196] }) +
      place(hook, { at: [899, 280] }) +
      place(window, { at: [540, 150] }),
  }),
  basket(0, 'busket_back', 'busket_front', undefined, 214),
  picture(stage(0, 'table.png'), { size: [470, 250], art: unlit(place(table(466, 240), { at: [235, 4] })) }),
  picture(stage(0, 'hairbrush.png'), { size: [160, 96], art: place(brush, { at: [78, 49] }) }),
  picture(stage(0, 'part_wool/part_0.png'), {
    size: [290, 310],
    origin: [145, 187],
    art: place(tuft(dull, 256, 262, soft_warm), { at: [145, 152] }),
  }),
  Object.entries(rubbish).map(([n, svg]) =>
    picture(stage(0, `part_wool/part_${n}.png`), { size: 76, art: place(svg, { at: [38, 38] }) }),
  ),
  [2, 6, 10, 13].map(n =>
    picture(stage(0, `part_wool/part_${n}.png`), { size: 60, art: place(curl, { at: [30, 30] }) }),
  ),
];

// --- washing -------------------------------------------------------------------------------------------------------
const bowl = (name, color, water) => [
  picture(stage(1, `${name}_back_spr.png`), {
    size: [240, 80],
    art: place(oval(0, 4, 112, 30, lighter(color, 0.2)) + oval(0, 6, 101, 24, water), { at: [120, 40] }),
  }),
  picture(stage(1, `${name}_front_spr.png`), {
    size: [240, 130],
    art: place(
      shape(
        'M-112 -36 Q-100 46 -50 54 H50 Q100 46 112 -36 Q90 -8 0 -8 T-112 -36Z',
        gradient([lighter(color, 0.18), color]),
        {
          stroke: darker(color, 0.2),
          'stroke-width': 3,
        },
      ) +
        line('M-112 -36 Q-90 -8 0 -8 T112 -36', lighter(color, 0.4), 9) +
        line('M-84 10 Q-74 34 -52 40', '#ffffff', 7, { opacity: 0.5 }),
      { at: [120, 66] },
    ),
  }),
];
const at = [60, 50],
  put = svg => ({ svg: place(svg, { at }), at }),
  dive = {
    move: [
      [0, 0, 0, 'smooth'],
      [14, 0, 76, 'smooth'],
      [34, 0, 84, 'smooth'],
      [46, 0, -8, 'smooth'],
      [60, 0, 0],
    ],
    scale: [
      [0, 1, 1, 'smooth'],
      [14, 0.9, 0.8],
      [34, 0.9, 0.8, 'smooth'],
      [46, 1.06, 1.1, 'smooth'],
      [60, 1, 1],
    ],
  };
const changing = (from, to, at_frame) => ({
  [from]: {
    attachment: [
      [0, from],
      [at_frame, null],
    ],
  },
  [to]: {
    attachment: [
      [0, null],
      [at_frame, to],
    ],
  },
});
const washed = (() => {
  const made = pieces({
    size: [120, 100],
    canvas: [-20, -30, 160, 250],
    pieces: { dirty: put(dirty), clean: put(tuft()), foam: put(foam), drips: put(drips) },
    animations: {
      idle_0: { has: ['dirty'] },
      dirt_idle: { has: ['dirty'], moves: { dirty: { turn: swaying(3) } } },
      gfoam: {
        frames: 60,
        has: [],
        events: [
          [12, 'foam_dive'],
          [40, 'foam_end_dive'],
        ],
        slots: {
          ...changing('dirty', 'clean', 20),
          foam: {
            attachment: [
              [0, null],
              [20, 'foam'],
            ],
          },
        },
        moves: { dirty: dive, clean: dive, foam: dive },
      },
      gfoam_idle: {
        has: ['clean', 'foam'],
        moves: {
          foam: {
            scale: [
              [0, 1, 1, 'smooth'],
              [30, 1.05, 1.05, 'smooth'],
              [60, 1, 1],
            ],
          },
        },
      },
      water: {
        frames: 60,
        has: ['clean'],
        events: [[12, 'water_dive']],
        slots: {
          foam: {
            attachment: [
              [0, 'foam'],
              [20, null],
            ],
          },
          drips: {
            attachment: [
              [0, null],
              [40, 'drips'],
            ],
          },
        },
        moves: { clean: dive, foam: dive, drips: dive },
      },
      water_idle: {
        has: ['clean', 'drips'],
        moves: {
          drips: {
            move: [
              [0, 0, -6, 'in'],
              [60, 0, 12],
            ],
          },
        },
      },
    },
  });
  return { ...made, parts: [...made.parts, { slot: 'unknown', bone: 'clean' }] };
})();

const drying = pieces({
  size: [130, 110],
  pieces: { tuft: { svg: place(tuft(), { at: [65, 55] }) } },
  animations: {
    action: {
      frames: 50,
      moves: {
        tuft: {
          scale: [
            [0, 0.7, 0.6, 'smooth'],
            [14, 0.8, 0.9, 'smooth'],
            [30, 1.2, 1.16, 'smooth'],
            [40, 1.08, 1.1, 'smooth'],
            [50, 1.12, 1.12],
          ],
        },
      },
    },
    idle_1: {
      moves: {
        tuft: {
          scale: [
            [0, 1.12, 1.12, 'smooth'],
            [30, 1.14, 1.1, 'smooth'],
            [60, 1.12, 1.12],
          ],
        },
      },
    },
  },
});
const dyed = (() => {
  const made = pieces({
    size: [120, 100],
    canvas: [-20, -30, 160, 300],
    pieces: { tuft: put(tuft()), drips: put(drips) },
    animations: {
      idle_0: { has: ['tuft'] },
      idle_1: {
        has: ['tuft'],
        moves: {
          tuft: {
            scale: [
              [0, 1, 1, 'smooth'],
              [30, 1.03, 0.98, 'smooth'],
              [60, 1, 1],
            ],
          },
        },
      },
      idle_2: {
        has: ['tuft', 'drips'],
        moves: {
          drips: {
            move: [
              [0, 0, -6, 'in'],
              [60, 0, 12],
            ],
          },
        },
      },
      idle_3: { has: ['tuft'] },
      action: {
        frames: 50,
        has: ['tuft'],
        moves: {
          tuft: {
            move: [
              [0, 0, 0, 'in'],
              [14, 0, 145, 'smooth'],
              [30, 0, 150, 'out'],
              [46, 0, -6, 'smooth'],
              [50, 0, 0],
            ],
          },
        },
      },
    },
  });
  const color = ([skin, paint]) => [
    { slot: 'tuft', bone: 'tuft', attachment: 'tuft', skin, svg: place(tuft(paint), { at }) },
    {
      slot: 'drips',
      bone: 'drips',
      attachment: 'drips',
      skin,
      svg: place(recolor(drips, { '#8fdcf7': paint, '#5fb9e6': darker(paint, 0.2) }), { at }),
    },
  ];
  return { ...made, parts: [...made.parts, ...Object.entries(dyes).flatMap(color)] };
})();
const bubble =
  circle(32, 32, 29, glow(['#ffffff22', '#e6f6ff88', '#bfe6fbcc']), { stroke: '#ffffff', 'stroke-width': 3 }) +
  oval(22, 20, 8, 5, '#ffffff');
const washing = [
  picture('games/lama/mini4/sprites/bubble.png', { size: 64, art: bubble }),
  background(1, 'meadow spring sun clouds trees fence', { land: 'hills' }),
  basket(1, 'busket_back_stg_1', 'busket_front_stg_1', '#e0b45e'),
  bowl('blue', '#4fa3e3', '#eef9ff'),
  bowl('green', '#58b978', '#7fd3f2'),
  skeleton(stage(1, 'lama_wool.json'), washed),
];

// --- drying --------------------------------------------------------------------------------------------------------
const chair =
  [-52, 52].map(x => box(x - 8, 20, 16, 100, '#a9713f', { round: 6 })).join('') +
  [-52, 52].map(x => box(x - 8, -110, 16, 130, '#c58747', { round: 7 })).join('') +
  [-96, -64].map(y => box(-50, y, 100, 16, '#d99a55', { round: 6 })).join('') +
  box(-68, 34, 136, 22, gradient(['#f0bf7f', '#cf975c']), { round: 9 });
/// A hair dryer with its nozzle on the left.
const dryer =
  box(56, 48, 34, 66, gradient(['#ff8fb1', '#e0607f']), { round: 14, stroke: '#b8425f', 'stroke-width': 3 }) +
  shape('M4 26 L44 18 V70 L4 62Z', '#6b7886') +
  shape('M38 12 H96 a32 32 0 0 1 0 64 H38Z', gradient(['#ffa9c4', '#ea6d8d']), {
    stroke: '#b8425f',
    'stroke-width': 3,
  }) +
  circle(98, 44, 17, '#ffd0df', { stroke: '#b8425f', 'stroke-width': 3 }) +
  line('M90 38 h16 M88 45 h20 M90 52 h16', '#b8425f', 3) +
  line('M46 24 H84', '#ffffff', 6, { opacity: 0.6 });
const wet =
  place(recolor(tuft('#e6dcc6', 168, 104), {}), { at: [90, 62] }) + place(drips, { at: [90, 74], scale: 1.1 });
const long_table = table(720, 250);
const drying_stage = [
  background(2, 'room window@560 pictures@330', { land: 'hills', add: place(long_table, { at: [515, 290] }) }),
  picture(stage(2, 'chair.png'), { size: [150, 240], art: place(chair, { at: [75, 116] }) }),
  picture(stage(2, 'basket_st_2.png'), {
    size: [250, 170],
    art: place(oval(0, 0, 118, 62, '#c58747') + oval(0, -2, 106, 52, '#8a5a30'), { at: [125, 76] }),
  }),
  picture(stage(2, 'basket_st_2_front.png'), {
    size: [250, 170],
    art: place(props.basket_front(236, '#d99a55', 74), { at: [125, 154] }),
  }),
  picture(stage(2, 'hair_dryer.png'), { size: [136, 120], origin: [22, 44], art: dryer }),
  picture(stage(2, 'fur_very_wet.png'), { size: [180, 124], art: wet }),
  skeleton(stage(2, 'drying_lama.json'), drying),
];

// --- dyeing --------------------------------------------------------------------------------------------------------
const bucket_front =
  shape('M-58 -46 Q0 -22 58 -46 L46 44 Q0 58 -46 44Z', gradient(['#f2f5f8', '#c3ccd6']), {
    stroke: '#8f9bab',
    'stroke-width': 3,
  }) + line('M-58 -46 Q0 -22 58 -46', '#ffffff', 6);
const stain = color =>
  shape(
    'M-34 -24 Q0 -10 34 -24 V2 q0 9 -7 9 t-7 -9 v-4 q0 -5 -5 -5 t-5 5 v18 q0 8 -7 8 t-7 -8 v-14 q0 -6 -5 -6 t-5 6 v4 q0 8 -6 8 t-6 -8Z',
    color,
  );
/// Each bucket stands on a stump, at the place that it has in dyeing.cpp.
const stumps = rows([173, 239], [369, 300], [511, 458], [670, 310], [852, 250])
  .map(([x, y]) => place(stump, { at: [x, y + 40], scale: [0.72, 0.6] }))
  .join('');
const stage_3 = name => stage(3, name);
const paints = Object.values(dyes).map((color, n) => [
  picture(stage_3(`spr_paint_${n}.png`), {
    size: [116, 36],
    art: oval(58, 18, 53, 14, color) + oval(40, 13, 20, 4, lighter(color, 0.5)),
  }),
  picture(stage_3(`paint_stains_${n}_spr.png`), { size: [76, 60], art: place(stain(color), { at: [38, 28] }) }),
  picture(stage_3(`fur_${n}.png`), { size: [90, 70], art: place(tuft(color, 84, 62), { at: [45, 35] }) }),
]);
const blades = Array.from({ length: 34 }, (_, n) =>
  place(things.tuft(44 + (n % 3) * 14, '#5da53a'), { at: [n * 42 + 12, 60] }),
);
const dyeing = [
  background(3, 'meadow autumn clouds trees fence', { land: 'hills', add: stumps }),
  basket(3, 'basket_stage_3_back', 'basket_stage_3_front'),
  basket(3, 'beg_basket_1_back', 'beg_basket_1', '#e0b45e'),
  picture(stage_3('bucket_back_spr.png'), {
    size: [130, 40],
    art: oval(65, 20, 59, 17, '#dfe6ec', { stroke: '#8f9bab', 'stroke-width': 3 }),
  }),
  picture(stage_3('bucket_front_spr.png'), { size: [130, 110], art: place(bucket_front, { at: [65, 50] }) }),
  paints,
  picture(stage_3('paint_stains_0_little_spr.png'), { size: [30, 12], art: oval(15, 6, 12, 4, dyes.blue) }),
  picture(stage_3('grass.png'), { size: [1420, 66], origin: [710, -140], art: blades.join('') }),
  skeleton(stage_3('coloring_wool.json'), dyed),
];

export default [
  skeleton('games/lama/mini4/sprites/hay.json', curtain(curtains.hay, { covered: 14 }), { density: 1.5 }),
  skeleton(
    'games/lama/mini4/sprites/onlooker.json',
    onlooker(four_legged(animals.lama, 'upright'), { lowest: -60, rests: idle(), scale: 0.7 }),
  ),
  cleaning,
  washing,
  drying_stage,
  dyeing,
  background(4, 'nursery window@300 shelf rug', { land: 'hills' }),
  basket(4, 'back', 'front'),
  toys,
];
