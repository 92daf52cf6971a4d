// Feeding: the furnished terrarium, a bag of food, tongs, and the snake that crawls to nine places.
import { box, circle, gradient, icon, line, picture, place, props, rows, skeleton } from '#workshop';
import { also, badge, crawlers, pieces, snake, stage } from '#puppets';
import { front_glass, furnished, pane, thermometer } from './terrarium.js';

const middle = [557.5, 330.1];
const terrarium = pieces({
  size: [620, 420],
  corner: [250, 130],
  origin: [512, 352.5],
  canvas: [220, 110, 680, 450],
  pieces: { home: { svg: place(furnished, { at: middle }) } },
  animations: { idle: {} },
});

// --- the snake -----------------------------------------------------------------------------------------------------
/// Places for food, measured from the terrarium's middle, where the snake lies and faces left. She crawls ahead, never
/// backwards, and then turns to what lies behind her.
const columns = [343, 394, 443, 524, 574, 641, 703, 758, 809].map(x => x - 512);
const scale = 0.95;
const mouth = 104 * scale;
const meal = {
  frames: 44,
  pose: (t, rig, frame) => ({
    ...crawlers.lie({ frames: 44 }).pose(t, rig, -1),
    muzzle: { move: [0, 2 * Math.sin(8 * Math.PI * t)] },
    show: frame < 12 ? { mouth: 'laugh' } : { mouth: frame % 10 < 5 ? 'chew' : 'smile', lids: 'happy' },
  }),
};
/// Her waves are narrow enough to keep her on the sand.
const crawls = frames => also(crawlers.slither({ frames, depth: 32 }), { whole: { move: [0, -14] } });
function eater() {
  const acts = Object.fromEntries(columns.map((_, n) => [`action_${n}`, 150]));
  const each = make =>
    Object.fromEntries(
      columns.map((x, n) => {
        const side = x > 0 ? -1 : 1;
        return [`action_${n}`, make(x + side * mouth, side)];
      }),
    );
  const drawn = stage({
    size: [680, 400],
    acts: { idle: 90, ...acts },
    canvas: [-60, 60, 800, 360],
    cast: [
      {
        name: 'snake',
        figure: snake(),
        at: [340, 296],
        scale,
        does: {
          idle: crawlers.lie({ frames: 90 }),
          ...each(() => rows([50, crawls(50)], [44, meal], [56, crawls(56)])),
        },
        goes: each(there => rows([0, 0, 0, 'smooth'], [48, there, 0], [96, there, 0, 'smooth'], [150, 0, 0])),
        faces: each((there, side) => {
          const way = there > 0 ? -1 : 1;
          return rows([0, 1], [4, way], [48, side], [98, -way], [146, 1]);
        }),
      },
    ],
  });
  return {
    ...drawn,
    animations: Object.fromEntries(
      Object.entries(drawn.animations).map(([name, animation]) => [
        name,
        name === 'idle' ? animation : { ...animation, events: [[60, 'eat']] },
      ]),
    ),
  };
}

// --- tongs: what they hold hangs 45 to the right and 20 below their origin -----------------------------------------
const jaw = side => {
  const way = `M30 -60 C${30 + side * 34} -30 ${44 + side * 36} 0 ${45 + side * 18} 26`;
  return line(way, '#6f8496', 13) + line(way, '#c9d6e0', 7);
};
const grip = keys => ({
  left: { turn: keys.map(([frame, angle]) => [frame, angle, 'smooth']) },
  right: { turn: keys.map(([frame, angle]) => [frame, -angle, 'smooth']) },
});
const handle =
  line('M30 -60 L-70 -92', '#e2604a', 21) +
  line('M22 -66 L-64 -93', '#ff9a83', 5) +
  circle(30, -60, 11, '#f2c14e', { stroke: '#c9922a', 'stroke-width': 3 });
const tongs = pieces({
  size: [170, 110],
  origin: [0, 0],
  corner: [-120, -60],
  canvas: [-140, -130, 300, 220],
  pieces: {
    left: { svg: jaw(-1), at: [30, -60] },
    right: { svg: jaw(1), at: [30, -60] },
    grip: { svg: handle, at: [30, -60] },
  },
  animations: {
    idle: {},
    animation_2: {
      frames: 30,
      moves: grip(rows([0, 0], [10, 20], [22, 20], [30, 0])),
    },
  },
});

// --- food ----------------------------------------------------------------------------------------------------------
const foods = ['egg', 'poultry-leg', 'fish'];
const filling =
  icon('fish', { at: [-25, -20], size: 58, turn: 75 }) +
  icon('poultry-leg', { at: [27, -18], size: 54, turn: 170 }) +
  icon('egg', { at: [2, -18], size: 46 });
const bag = props.open_bag(122, '#e3bd85', badge('snake', { at: [0, 4], size: 62 }), filling);
const board =
  box(4, 4, 312, 50, gradient(['#d99a5c', '#b97a40']), { round: 18, stroke: '#8a5a2e', 'stroke-width': 3 }) +
  box(4, 4, 312, 32, gradient(['#f3c88e', '#e3ad6c']), { round: 16, stroke: '#8a5a2e', 'stroke-width': 2 }) +
  circle(294, 20, 6, '#8a5a2e');

const folder = 'games/tesk_4/snake/mini2/';
export const feeding_game = [
  skeleton(`${folder}terrarium.json`, terrarium),
  skeleton(`${folder}snake.json`, eater()),
  skeleton(`${folder}hand_.json`, tongs),
  foods.map((name, n) => picture(`${folder}food_${n}.png`, { size: 64, icon: name })),
  picture(`${folder}food_bag.png`, { size: [140, 196], origin: [70, 140], art: place(bag, { at: [70, 188] }) }),
  picture(`${folder}polka.png`, { size: [320, 60], art: board }),
  picture(`${folder}temometer.png`, { size: [60, 170], art: place(thermometer, { at: [30, 85], scale: 1.3 }) }),
  picture(`${folder}glass.png`, { size: pane.map(length => length + 10), art: place(front_glass, { at: [285, 170] }) }),
];
