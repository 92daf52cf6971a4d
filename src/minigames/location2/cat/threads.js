// The cat among her wool: four threads are wound round her, each with its ball.
import { backdrop, circle, darker, lighter, line, scene, skeleton } from '#workshop';
import { also, animals, four_legged, idle, joy, pieces, stage, swaying, wave } from '#puppets';

const folder = 'games/tesk_2/cat/';

const struggling = also(idle({ frames: 120 }), t => ({
  body: { turn: 3 * wave(t, 3) },
  head: { turn: 7 * wave(t, 3, 0.2) },
  tail: { turn: 16 * wave(t, 3) },
  show: { lids: 'sad', mouth: 'sad' },
}));
const relieved = also(idle({ frames: 70 }), { show: { lids: 'happy', mouth: 'laugh' } });
const cat = stage({
  size: [620, 460],
  origin: [0, 0],
  acts: { action_0: 120, action_1: 120, action_2: 70 },
  cast: [
    {
      name: 'cat',
      at: [35, 215],
      scale: 2.6,
      figure: four_legged(animals.cat),
      does: { action_0: struggling, action_1: joy(), action_2: relieved },
    },
  ],
});

const yarn = (color, [x, y], r = 36) =>
  circle(x, y, r, color, { stroke: darker(color, 0.24), 'stroke-width': 3 }) +
  [
    `M${x - r * 0.8} ${y - r * 0.3} Q${x} ${y - r * 1.1} ${x + r * 0.8} ${y - r * 0.3}`,
    `M${x - r * 0.9} ${y + r * 0.1} Q${x} ${y - r * 0.7} ${x + r * 0.9} ${y + r * 0.1}`,
    `M${x - r * 0.3} ${y + r * 0.85} Q${x - r * 0.5} ${y} ${x + r * 0.6} ${y - r * 0.1}`,
    `M${x + r * 0.2} ${y + r * 0.9} Q${x} ${y + r * 0.3} ${x + r * 0.85} ${y + r * 0.25}`,
  ]
    .map((path, n) => line(path, n % 2 ? darker(color, 0.16) : lighter(color, 0.4), 4))
    .join('');

/// Each thread: its way, its ball, and the box in which it lies, from the room's middle.
const threads = [
  {
    color: '#f0625a',
    box: [-345, -20, 250, 200],
    way: 'M-104 60 C-150 20 -254 40 -258 72 C-262 104 -140 76 -134 106 C-130 134 -220 112 -276 138',
    ball: [-306, 140],
  },
  {
    color: '#ffb13d',
    box: [-157, -67, 235, 270],
    way: 'M66 44 C30 10 -80 34 -92 68 C-100 104 46 74 56 104 C64 136 -50 104 -84 140',
    ball: [-104, 158],
  },
  {
    color: '#4fa3e3',
    box: [-42, -201, 200, 310],
    way: 'M-20 60 C20 100 70 60 60 -20 C50 -80 0 -70 10 -10 C20 60 130 90 134 10 C138 -60 90 -90 96 -150',
    ball: [96, -160],
  },
  {
    color: '#6cbf4a',
    box: [117, -116, 200, 260],
    way: 'M150 -60 C190 -110 262 -90 250 -50 C238 -10 150 -40 160 10 C170 50 260 10 262 50 C264 80 250 90 262 104',
    ball: [274, 104],
  },
];
const thread = ({ color, box: [left, top, width, height], way, ball }) =>
  pieces({
    size: [width, height],
    origin: [0, 0],
    corner: [left, top],
    canvas: [left - 16, top - 16, width + 32, height + 32],
    pieces: {
      thread: {
        svg:
          line(way, darker(color, 0.3), 18) +
          line(way, color, 12) +
          line(way, lighter(color, 0.45), 3, { 'stroke-dasharray': '5 9' }) +
          yarn(color, ball),
        at: [left + width / 2, top + height / 2],
      },
    },
    animations: { idle: { frames: 90, moves: { thread: { turn: swaying(1.5, 90) } } } },
  });

export const threads_and_cat = [
  skeleton(`${folder}mini4/cat_0.json`, { ...cat, corner: [-310, -230] }),
  threads.map((one, n) => skeleton(`${folder}mini4/spr_cat_mini4_thread${n + 1}.json`, thread(one))),
  backdrop(`${folder}rm_cat_game4.png`, scene('nursery window shelf rug')),
];
