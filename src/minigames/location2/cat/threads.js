// The cat in the knitting corner: four threads are wound round her, each with its ball.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  ground,
  inked,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  rows,
  scene,
  skeleton,
} from '#workshop';
import { also, idle, joy, pieces, stage, swaying, wave } from '#puppets';
import { clean_cat, washing } from './washing.js';

const folder = 'games/tesk_2/cat/';

const struggling = face => rig => {
  const free = also(idle({ frames: 120 }), t => ({
    body: { turn: 1.5 * wave(t, 3) },
    head: { turn: 7 * wave(t, 3, 0.2) },
    show: face,
  }))(rig);
  return { ...free, pose: (...now) => ({ ...free.pose(...now), tail: {} }) }; // it is tied up
};
/// Her tail does not swing by itself, or it would leave its thread.
const tied = figure => {
  const { tail, ...followers } = figure.rig.followers;
  return { ...figure, rig: { ...figure.rig, followers } };
};
const relieved = also(idle({ frames: 90 }), { show: { lids: 'happy', mouth: 'laugh' } });
const cat = stage({
  size: [620, 460],
  origin: [0, 0],
  acts: { action_0: 120, action_1: 220, action_2: 90, action_3: 120 },
  cast: [
    {
      name: 'cat',
      at: [35, 215],
      scale: 2.6,
      figure: tied(clean_cat),
      does: {
        action_0: struggling({ lids: 'sad', mouth: 'sad' }),
        action_1: [
          [120, joy()],
          [100, washing({ frames: 100 })],
        ],
        action_2: relieved,
        action_3: struggling({}), // full of hope
      },
    },
  ],
});

/// A ball of yarn around (0, 0), wound from all sides.
const yarn = (color, r = 38) =>
  circle(0, 0, r, color, { stroke: darker(color, 0.24), 'stroke-width': 3 }) +
  clip(
    `M${-r + 2} 0 a${r - 2} ${r - 2} 0 1 0 ${2 * r - 4} 0 a${r - 2} ${r - 2} 0 1 0 ${4 - 2 * r} 0Z`,
    rows([-0.62, 0.1], [-0.3, 0.4], [0.02, 0.1], [0.34, 0.4])
      .map(([y, light]) =>
        line(`M${-r} ${r * (y + 0.35)} Q0 ${r * (y - 0.55)} ${r} ${r * (y + 0.35)}`, lighter(color, light), 3.5),
      )
      .join('') +
      rows([0.1], [0.4], [0.7])
        .map(([x]) =>
          line(`M${r * (x - 0.5)} ${r} Q${r * (x + 0.1)} ${r * 0.3} ${r} ${r * (0.5 - x)}`, darker(color, 0.18), 3.5),
        )
        .join(''),
  );

/// The half of a loop that one sees: from edge to edge of what it goes round, bulging by `deep`.
const loop = ([x, y], [to_x, to_y], deep) => {
  const [dx, dy] = [to_x - x, to_y - y],
    long = Math.hypot(dx, dy),
    [ox, oy] = [(-dy / long) * deep * 1.34, (dx / long) * deep * 1.34];
  return `M${x} ${y} C${x + ox} ${y + oy} ${to_x + ox} ${to_y + oy} ${to_x} ${to_y}`;
};
/// Each thread, from the room's middle: its loops around a part of her, the loose end, and the ball.
const threads = [
  {
    color: '#f0625a', // around her neck, like a scarf
    box: [-345, -50, 390, 190],
    turns: [
      loop([10, -20], [-122, 66], -34),
      loop([26, -20], [-124, 50], -54),
      loop([38, -20], [-121, 84], -50),
      loop([18, -20], [-120, 96], -64),
    ],
    end: 'M-122 66 C-146 50 -160 92 -186 84 S-214 106 -250 100',
    ball: [-282, 92],
  },
  {
    color: '#a77be0', // around both forelegs
    box: [-220, 100, 230, 130],
    turns: [
      loop([-4, 130], [-113, 142], 17),
      loop([-4, 152], [-113, 134], 20),
      loop([-5, 146], [-112, 164], 18),
      loop([-6, 168], [-112, 156], 19),
    ],
    end: 'M-112 164 C-132 158 -126 186 -148 190',
    ball: [-170, 186],
  },
  {
    color: '#4fa3e3', // around her belly
    box: [20, -110, 140, 270],
    turns: [
      loop([66, -19], [50, 138], -22),
      loop([84, -19], [86, 134], -24),
      loop([104, -20], [62, 137], -24),
      loop([74, -19], [102, 132], -26),
    ],
    end: 'M104 -20 C104 -50 126 -26 122 -46',
    ball: [104, -60],
  },
  {
    color: '#6cbf4a', // up her tail
    box: [117, -116, 200, 300],
    turns: [
      loop([271, -66], [234, -58], -7),
      loop([273, -52], [236, -42], -7),
      loop([272, -32], [236, -50], -7),
      loop([273, -38], [237, -26], -7),
      loop([270, -22], [232, -8], -8),
    ],
    end: 'M270 -22 C300 0 252 60 286 80 S262 130 280 140',
    ball: [276, 152],
  },
];
/// It presses into her fur.
const wool = (way, color) =>
  place(line(way, '#9c5a1c', 9, { opacity: 0.3 }), { at: [2, 4] }) +
  line(way, darker(color, 0.32), 10) +
  line(way, color, 6.5) +
  line(way, lighter(color, 0.28), 2, { 'stroke-dasharray': '2 6' });
const thread = ({ color, box: [left, top, width, height], turns, end, ball }) => {
  const at = [left + width / 2, top + height / 2];
  return pieces({
    size: [width, height],
    origin: [0, 0],
    corner: [left, top],
    canvas: [left - 16, top - 16, width + 32, height + 32],
    pieces: {
      thread: { svg: [end, ...turns].map(way => wool(way, color)).join(''), at },
      ball: { svg: place(yarn(color), { at: ball }), at: ball },
    },
    animations: {
      idle: { frames: 90, moves: { ball: { turn: swaying(5, 90) } } },
      off: { has: ['thread'] }, // the ball hops away by itself
    },
  });
};

// --- where the balls belong -------------------------------------------------------------------------------------------
const basket_back = oval(100, 34, 92, 20, '#b97f45', { stroke: '#94643a', 'stroke-width': 4 });
const basket_front = ground(100, 110, 150, 12) + place(props.basket_front(184, '#d99a55', 78), { at: [100, 112] });
const armchair = inked(
  box(-96, -170, 192, 190, '#7fb6a8', { round: 54 }) +
    box(-80, -34, 160, 74, '#9ccdbd', { round: 22 }) +
    box(-124, -74, 52, 128, '#6aa596', { round: 24 }) +
    box(72, -74, 52, 128, '#6aa596', { round: 24 }) +
    box(-100, 20, 200, 40, '#6aa596', { round: 12 }) +
    box(-104, 54, 18, 22, '#8a5f3a', { round: 5 }) +
    box(86, 54, 18, 22, '#8a5f3a', { round: 5 }),
);

export const threads_and_cat = [
  skeleton(`${folder}mini4/cat_0.json`, { ...cat, corner: [-310, -230] }),
  threads.map((one, n) => [
    skeleton(`${folder}mini4/spr_cat_mini4_thread${n + 1}.json`, thread(one)),
    picture(`${folder}mini4/ball${n + 1}.png`, { size: 84, art: place(yarn(one.color), { at: [42, 42] }) }),
  ]),
  picture(`${folder}mini4/basket_back.png`, { size: [200, 60], origin: [100, 34], art: basket_back }),
  picture(`${folder}mini4/basket.png`, { size: [200, 124], origin: [100, 34], art: basket_front }),
  backdrop(
    `${folder}rm_cat_game4.png`,
    scene('room pictures@146 rug', {
      land: 'lake',
      wall: '#ecd8ee',
      add: oval(900, 424, 130, 14, '#5a3a1c', { opacity: 0.2 }) + place(armchair, { at: [900, 350] }),
    }),
  ),
];
