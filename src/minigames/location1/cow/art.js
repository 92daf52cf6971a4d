// The cow's pictures: a hungry cow and her food, a cow to milk, a cow on a dry meadow.
import {
  backdrop,
  box,
  circle,
  darker,
  gradient,
  icon,
  inked,
  line,
  oval,
  picture,
  place,
  rows,
  scene,
  shape,
  skeleton,
  strip,
} from '#workshop';
import { also, chew, eat, idle, puppet, sour, walk } from '#puppets';
import { hidden_calf } from './film.js';
import { milked_cow, tail } from './milking.js';

// --- feeding -------------------------------------------------------------------------------------------------------
const beet =
  icon('leafy-green', { at: [66, 34], size: [56, 56] }) +
  inked(
    shape(
      'M65 46 C104 40 112 76 90 98 C80 108 72 108 66 126 C60 108 48 108 40 98 C18 76 28 42 65 46Z',
      gradient(['#d0518c', '#a83a70']),
    ) +
      line('M40 66 q4 -10 14 -12', '#f0a0c4', 6, { opacity: 0.4 }) +
      line('M46 92 q18 8 38 0 M52 104 q12 4 26 0', '#b0447a', 3),
  );
const pumpkin =
  line('M66 34 q-2 -16 14 -20', '#6f9a3a', 10) +
  [
    [-34, 20, '#e8791c'],
    [34, 20, '#e8791c'],
    [-18, 24, '#f08a24'],
    [18, 24, '#f08a24'],
    [0, 22, '#ffa038'],
  ]
    .map(([dx, rx, color]) => oval(65 + dx, 76, rx, 42, color))
    .join('') +
  line('M34 58 q-8 14 -2 30', '#ffc077', 5, { opacity: 0.4 });
const bun =
  shape('M10 82 C8 44 38 28 65 28 C92 28 122 44 120 82 C120 104 10 104 10 82Z', gradient(['#f3b25a', '#d9863a'])) +
  shape('M12 88 C30 100 100 100 118 88 C116 104 14 104 12 88Z', '#f8dca8') +
  rows([40, 52], [62, 42], [88, 50], [52, 66], [78, 64], [100, 72], [28, 72])
    .map(([x, y], n) => place(oval(0, 0, 5, 2.8, '#fff3d6'), { at: [x, y], turn: n * 50 }))
    .join('');
const glass = milk =>
  shape('M16 14 L74 14 L66 116 Q65 122 58 122 L32 122 Q25 122 24 116Z', '#e3f3fb', { opacity: 0.75 }) +
  (milk
    ? shape('M18.6 34 L71.4 34 L65 112 Q64 117 58 117 L32 117 Q26 117 25 112Z', '#ffffff') +
      oval(45, 34, 26, 5, '#f3efe6')
    : line('M26 96 q18 8 38 0', '#ffffff', 5)) +
  shape('M16 14 L74 14 L66 116 Q65 122 58 122 L32 122 Q25 122 24 116Z', 'none', {
    stroke: '#a9cfe0',
    'stroke-width': 3,
  }) +
  line('M26 24 L31 92', '#ffffff', 5);
const food = (name, given) => picture(`games/cow/mini1/spr_cow_mini1_${name}.png`, { size: 130, ...given });

/// The food stands in a larder on the left, with its boards at the heights where the game puts the food.
const board = y =>
  box(128, y, 352, 16, gradient(['#e0a868', '#c98a4c']), { round: 4 }) +
  box(136, y + 16, 336, 9, '#000000', { opacity: 0.12 });
const larder =
  box(112, 66, 384, 452, '#a86f3f', { round: 18 }) +
  box(130, 84, 348, 418, gradient(['#8d5a33', '#7a4c2a']), { round: 8 }) +
  [222, 356].map(board).join('') +
  box(104, 494, 400, 28, gradient(['#d99a58', '#b97c42']), { round: 8 }) +
  box(98, 54, 412, 26, gradient(['#e5ad6c', '#c98a4c']), { round: 10 });

/// Her mouth stays open until the food is in it.
const gape = (t, rig, frame) => (frame < 16 ? { show: { mouth: 'open' } } : {});

const feeding = [
  backdrop('sprites/bg/rm_cow_game1.png', scene('barn bales window@842', { add: larder, posts: [-60, 560, 1084] }), {
    shown: 0.9,
  }),
  skeleton(
    'sprites/cow/mini1/spr_cow_mini1_cow.json',
    puppet('cow', 'front', {
      scale: 2.4,
      size: [700, 680],
      origin: [359, 479],
      feet: [317, 647],
      motions: { Idle: idle(), Eat: also(chew(), gape), Fu: also(sour(), gape) },
    }),
  ),
  food('corn', { art: icon('ear-of-corn', { at: [65, 66], size: 112 }) }),
  food('lemon', { art: icon('lemon', { at: [65, 74], size: 106 }) }),
  food('pumpkin', { art: inked(pumpkin) }),
  food('beet', { art: beet }),
  food('bun', { art: inked(place(bun, { at: [0, 20] })) }),
  strip('sprites/spr_cow_mini1_glass.png', { size: [90, 130], frames: [glass(true), glass(false)] }),
];

// --- milking -------------------------------------------------------------------------------------------------------
const steel = ['#dfe8ee', '#b4c3ce', '#93a5b3'];
const bowl =
  line('M26 40 C0 52 4 86 40 80 M394 40 C420 52 416 86 380 80', '#93a5b3', 9) +
  shape('M20 38 C30 92 60 126 110 126 L310 126 C360 126 390 92 400 38Z', gradient(steel, 90)) +
  oval(210, 38, 192, 27, '#f1f6f9') +
  oval(210, 40, 180, 21, '#8295a3') +
  line('M58 78 q14 24 38 32', '#ffffff', 8);
/// The milk's surface widens as it rises toward the rim.
const milk = rows([120, 10, 34], [146, 13, 31], [168, 16, 28]).map(
  ([rx, ry, y]) =>
    oval(180, y, rx, ry, '#fffdf6') +
    oval(180 - rx * 0.3, y - 2, rx * 0.4, ry * 0.35, '#ffffff') +
    line(`M${180 - rx * 0.8} ${y + ry * 0.4} Q180 ${y + ry * 1.15} ${180 + rx * 0.8} ${y + ry * 0.4}`, '#e9e4d6', 2.5),
);

const milking = [
  backdrop('sprites/bg/rm_cow_game2.png', scene('barn hay', { horizon: 310 }), { shown: 0.9 }),
  skeleton('sprites/cow/mini2/spr_cow_mini2_cow.json', milked_cow()),
  skeleton('games/cow/mini2/spr_cow_mini2_tail.json', tail()),
  picture('games/cow/mini2/spr_cow_mini2_shadow.png', {
    size: [1024, 120],
    art: oval(512, 50, 500, 46, '#6b4a1c', { opacity: 0.26 }),
  }),
  picture('games/cow/mini2/spr_cow_mini2_washbowl.png', { size: [420, 130], art: bowl }),
  picture('games/cow/mini2/spr_cow_mini2_milkdrop.png', {
    size: [36, 54],
    art: shape('M18 2 C25 19 34 27 34 37 A16 16 0 0 1 2 37 C2 27 11 19 18 2Z', '#ffffff', {
      stroke: '#cfc8ba',
      'stroke-width': 2.5,
    }),
  }),
  strip('sprites/spr_cow_mini2_milk.png', { size: [360, 60], frames: milk }),
];

// --- watering ------------------------------------------------------------------------------------------------------
/// Drawn around its own middle, with the spout at the lower left when it pours.
const can = place(
  line('M34 -26 C74 -34 74 30 38 26', '#2f7fc4', 9) +
    line('M-26 -34 C-14 -62 18 -62 28 -34', '#2f7fc4', 9) +
    shape('M-34 12 L-74 -30 L-66 -37 L-30 -12Z', '#3d95dc') +
    place(oval(0, 0, 8, 15, '#ffd34d') + oval(-2, 0, 5, 11, '#e0ac2a'), { at: [-71, -34], turn: 42 }) +
    shape('M-34 -34 L36 -34 L40 38 Q40 44 34 44 L-34 44 Q-40 44 -40 38Z', gradient(['#57b0f0', '#3d95dc'])) +
    oval(1, -34, 35, 8, '#2f7fc4') +
    icon('blossom', { at: [2, 8], size: 34 }) +
    line('M-28 -18 L-31 24', '#a6d8fa', 6),
  {},
);
const pouring = (turn, dx, dy, drops) =>
  place(can, { at: [104 + dx, 78 + dy], turn }) +
  drops
    .map(([x, y]) =>
      shape(`M${x} ${y - 9} q6 8 5 12 a5 5 0 0 1 -10 0 q-1 -4 5 -12Z`, '#7cc8f5', {
        stroke: '#4fa9e3',
        'stroke-width': 1,
      }),
    )
    .join('');
const watering_can = [
  pouring(0, 0, 0, []),
  pouring(-14, 0, -4, []),
  pouring(-28, 4, -8, [[22, 92]]),
  pouring(-34, 6, -10, rows([18, 92], [30, 112], [12, 130])),
  pouring(-34, 6, -9, rows([26, 98], [14, 112], [24, 132])),
  pouring(-34, 6, -10, rows([16, 90], [30, 106], [18, 126])),
  pouring(-20, 2, -5, [[18, 120]]),
  pouring(-6, 0, 0, []),
];

/// Drops fall, splash, and leave wet earth for the plant.
const wet = part =>
  oval(60, 74, 46 * part, 13 * part, '#8a6236', { opacity: 0.75 }) +
  oval(60, 73, 36 * part, 9 * part, '#6f4c28', { opacity: 0.7 });
const drop = ([x, y, r]) => circle(x, y, r, '#8ed0f7', { stroke: '#5fb4e8', 'stroke-width': 1 });
const crown = (high, wide) =>
  [-1, -0.55, 0, 0.55, 1]
    .map(side => drop([60 + side * wide, 70 - high * (1.15 - side * side * 0.6), 5 - Math.abs(side) * 1.4]))
    .join('');
const splash = [
  rows([52, 16, 5], [66, 30, 4.5], [58, 44, 5]).map(drop).join(''),
  wet(0.4) + rows([50, 40, 4.5], [68, 52, 4.5]).map(drop).join('') + crown(10, 14),
  wet(0.65) + crown(30, 26),
  wet(0.85) + crown(42, 38),
  wet(1) + crown(20, 46),
  wet(1) + oval(48, 72, 10, 2.5, '#a9dcf8', { opacity: 0.8 }),
];

const blade = (x, lean, high, color) =>
  shape(
    `M${x - 5} 128 Q${x - 4 + lean * 0.3} ${128 - high * 0.6} ${x + lean} ${128 - high} ` +
      `Q${x + 6 + lean * 0.4} ${128 - high * 0.5} ${x + 6} 128Z`,
    color,
  );
const meadow_grass = (color, lush = 1) =>
  [
    [34, -26, 66],
    [48, -16, 92],
    [62, -4, 108],
    [78, 6, 112],
    [92, 16, 92],
    [104, 28, 68],
    [54, -24, 60],
    [86, 26, 58],
  ]
    .map(([x, lean, high], n) => blade(x, lean, high * lush, n % 2 ? color : darker(color, 0.14)))
    .join('');
const grass = [
  meadow_grass('#5fb83a') + icon('blossom', { at: [54, 34], size: 30 }) + icon('blossom', { at: [92, 50], size: 24 }),
  meadow_grass('#6cc244', 0.7) +
    rows([50, 46], [84, 34], [104, 62])
      .map(([x, y]) => icon('four-leaf-clover', { at: [x, y], size: 40 }))
      .join(''),
  meadow_grass('#4fae48', 0.85) +
    rows([52, 30], [88, 22])
      .map(([x, y]) => circle(x, y, 14, '#ffd23e') + circle(x, y, 8, '#ffb21c'))
      .join(''),
  meadow_grass('#7cc84a') +
    rows([44, 36], [72, 22], [98, 40])
      .map(([x, y]) => oval(x, y, 6, 17, '#c99a5b') + line(`M${x} ${y + 16} v30`, '#6ea63c', 3))
      .join(''),
  meadow_grass('#58b25a', 0.8) +
    rows([48, 36, '#f277a8'], [78, 22, '#b77be0'], [102, 46, '#f277a8'])
      .map(
        ([x, y, color]) =>
          [0, 72, 144, 216, 288].map(turn => place(oval(0, -9, 6, 8, color), { at: [x, y], turn })).join('') +
          circle(x, y, 5, '#ffe066'),
      )
      .join(''),
];

/// Its leaves droop.
const wilted = { stroke: '#8f8c34', 'stroke-width': 2.5 };
const thirsty =
  line('M48 66 Q44 36 50 18', '#a9a845', 7) +
  shape('M50 18 C26 4 8 18 5 50 C26 50 42 38 50 18Z', '#c9c45c', wilted) +
  shape('M50 18 C74 4 90 20 91 54 C70 52 56 40 50 18Z', '#d9d36a', wilted) +
  line('M44 24 Q24 24 14 40 M56 24 Q76 26 83 43', '#a9a845', 2.5);

const larger = (frames, scale) => frames.map(one => place(one, { scale }));
const cow = { scale: 1.35 };
const watering = [
  skeleton(
    'sprites/spr_cow_mini3_cow_front.json',
    puppet('cow', 'front', { ...cow, motions: { Idle: idle(), Walk: walk({ speed: 2.5 }), Eat: eat({ bite: 0.2 }) } }),
  ),
  skeleton(
    'sprites/spr_cow_mini3_cow_back.json',
    puppet('cow', 'back', { ...cow, motions: { Idle: idle(), Walk: walk({ speed: 2.5 }) } }),
  ),
  strip('sprites/spr_cow_mini3_watering_can.png', { size: [190, 150], frames: watering_can }),
  picture('sprites/spr_cow_mini3_seedling.png', {
    size: [96, 84],
    origin: [48, 68],
    art:
      oval(48, 68, 44, 13, '#b58a5a') +
      oval(48, 66, 36, 9, '#c99f6d') +
      line('M36 64 l7 4 l-3 4 M58 62 l-5 5 l7 3', '#8f6640', 2) +
      thirsty,
  }),
  strip('sprites/spr_cow_mini3_water.png', { size: [168, 126], origin: [84, 104], frames: larger(splash, 1.4) }),
  strip('sprites/spr_cow_mini3_grass.png', { size: [210, 195], origin: [105, 186], frames: larger(grass, 1.5) }),
];

export default [
  backdrop(
    'sprites/bg/rm_cow_game3.png',
    scene('meadow spring clouds fence trees flowers water_tower@205 cow_house@320', { horizon: 150, seed: 'cans' }),
    { shown: 0.9 },
  ),
  feeding,
  milking,
  watering,
  hidden_calf,
];
