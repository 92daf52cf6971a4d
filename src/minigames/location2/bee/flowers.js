// The flowers, the earth that feeds them and the bees that visit them.
import {
  backdrop,
  darker,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
  things,
} from '#workshop';
import { bee, both_views, crawlers, pieces, swaying } from '#puppets';

const folder = 'games/tesk_2/bee/mini2/';

// --- flowers -------------------------------------------------------------------------------------------------------
const petals = (count, long, wide, color) =>
  Array.from({ length: count }, (_, n) =>
    place(oval(0, -long * 0.62, wide, long * 0.5, color, { stroke: darker(color, 0.14), 'stroke-width': 1.4 }), {
      turn: (n * 360) / count,
    }),
  ).join('');
const cup = color =>
  shape('M-19 -14 Q-11 -4 -8 -20 Q0 -6 8 -20 Q11 -4 19 -14 C22 12 12 20 0 20 C-12 20 -22 12 -19 -14Z', color, {
    stroke: darker(color, 0.16),
    'stroke-width': 1.6,
  }) + line('M0 -4 V14', darker(color, 0.12), 2);
const heart = (r, color) => oval(0, 0, r, r, color, { stroke: darker(color, 0.2), 'stroke-width': 1.6 });
const blossoms = [
  ['#ffffff', color => petals(10, 26, 6, color) + heart(9, '#ffc933')],
  ['#ff6f7d', cup],
  ['#ffc53a', color => petals(14, 28, 5.5, color) + heart(12, '#8a5a34')],
  ['#b58cf0', color => petals(6, 26, 9.5, color) + heart(7, '#ffe27a')],
  ['#5aa8f0', color => petals(5, 26, 11, color) + heart(8, '#fff3c0')],
  ['#ff9a3d', cup],
  ['#ff8fc0', color => petals(8, 27, 8, color) + petals(8, 15, 5, lighter(color, 0.4)) + heart(6, '#ffd84d')],
];
const leaf = 'M0 0 C-8 -14 -26 -14 -30 -8 C-24 4 -10 6 0 0Z';
/// A bud hangs its head until it gets earth.
const soil = '#8a5f3a';
const grass =
  place(things.tuft(18, '#4f9a34'), { at: [6, 107] }) + place(things.tuft(13, '#4f9a34'), { at: [74, 108] });
const hole =
  oval(40, 100, 33, 9, '#a9784a') +
  oval(40, 100, 26, 6.5, '#4f3320') +
  line('M40 96 q-4 4 -11 4 M40 96 q4 5 11 4 M40 96 v8', '#d9b98a', 2.5) +
  grass;
const mound =
  shape('M6 106 C10 94 26 88 40 88 C54 88 70 94 74 106 C60 111 20 111 6 106Z', soil) +
  oval(28, 99, 4, 2.5, lighter(soil, 0.25)) +
  oval(52, 101, 4, 2.5, lighter(soil, 0.25)) +
  grass;
const flower = ([color, draw]) => {
  const stem =
    line('M40 104 Q38 76 40 46', '#5aa43a', 5.5) +
    place(shape(leaf, '#6fbf48'), { at: [40, 92] }) +
    place(shape(leaf, '#5fae3c'), { at: [40, 84], mirror: true });
  const bud = place(
    shape('M0 14 C-13 12 -13 -8 0 -22 C13 -8 13 12 0 14Z', color) +
      shape('M-11 2 Q-6 16 0 16 Q6 16 11 2 Q4 8 0 -4 Q-4 8 -11 2Z', '#6fbf48'),
    { at: [40, 46] },
  );
  const hangs = (frames, from) => ({
    turn: [
      [0, from, 'smooth'],
      [frames / 2, 62, 'smooth'],
      [frames, 56],
    ],
  });
  const sway = { blossom: { turn: swaying(4) }, stem: { turn: swaying(1.6) } };
  return pieces({
    size: [80, 110],
    origin: [40, 104],
    pieces: {
      hole: { svg: hole, at: [40, 100] },
      stem: { svg: stem, at: [40, 104] },
      soil: { svg: mound, at: [40, 104] },
      bud: { svg: bud, at: [40, 58], parent: 'stem' },
      blossom: { svg: place(draw(color), { at: [40, 36] }), at: [40, 48], parent: 'stem' },
    },
    animations: {
      action_0: { has: [], comes: { hole: 0, stem: 0, bud: 12 }, frames: 40, moves: { bud: hangs(40, 0) } },
      idle_0: { has: ['hole', 'stem', 'bud'], frames: 60, moves: { bud: hangs(60, 56) } },
      fed: { has: ['stem', 'soil', 'bud'], frames: 60, moves: { stem: { turn: swaying(2) } } },
      action_1: { has: ['stem', 'soil'], goes: { bud: 0 }, comes: { blossom: 10 }, frames: 40 },
      idle_1: { has: ['stem', 'soil', 'blossom'], moves: sway },
    },
  });
};

// --- the shovel: its scoop around (51, 57), the handle to the right -----------------------------------------------------
const scoop = shape(
  'M30 40 C4 40 0 52 2 62 C4 76 30 78 62 74 L66 50 C52 44 44 40 30 40Z',
  gradient(['#b4c4d0', '#7f93a4']),
  { stroke: '#5d7080', 'stroke-width': 3 },
);
const handle =
  line('M62 62 L110 58', '#7d8f9d', 9) + line('M112 58 L186 50', '#e2604a', 19) + line('M118 54 L180 47', '#ff9a83', 5);
const earth =
  shape('M8 56 C8 34 20 40 28 28 C40 18 46 34 54 38 C64 42 62 52 62 58 C46 64 22 64 8 56Z', soil) +
  oval(26, 44, 5, 3, lighter(soil, 0.25)) +
  oval(44, 48, 4, 3, lighter(soil, 0.25)) +
  oval(36, 34, 4, 3, lighter(soil, 0.25));
const shovel_box = { size: [200, 100], origin: [51, 57] };
const digging = pieces({
  ...shovel_box,
  pieces: { earth: { svg: earth, at: [34, 56] }, shovel: { svg: handle + scoop, at: [120, 57] } },
  animations: {
    action: {
      frames: 44,
      moves: {
        shovel: {
          move: [
            [0, 0, 0, 'smooth'],
            [10, 0, -46, 'smooth'],
            [34, 6, -46, 'smooth'],
            [44, 0, 0],
          ],
          turn: [
            [8, 0, 'smooth'],
            [18, -32, 'smooth'],
            [32, -28, 'smooth'],
            [44, 0],
          ],
        },
        earth: {
          move: [
            [0, 0, 0, 'smooth'],
            [10, 0, -46, 'in'],
            [22, -16, -10],
          ],
          scale: [
            [20, 1, 1, 'smooth'],
            [26, 1.3, 0.6, 'smooth'],
            [36, 1.3, 0.6, 'smooth'],
            [44, 0.01, 0.01],
          ],
        },
      },
    },
  },
});
const heap = props.grain_in(76, soil, 32, 'soil');
const bag = props.open_bag(98, '#e8c48e', icon('seedling', { size: 44 }), heap);

// --- the bees ------------------------------------------------------------------------------------------------------
const worker = both_views(bee, {
  scale: 0.6,
  right: true,
  size: [130, 106],
  origin: [65, 53],
  feet: [62, 102],
  named: (motion, view) => `${motion}_${view - 1}`,
  motions: { flight: crawlers.hover({ frames: 60, high: 6 }), action: crawlers.gather({ frames: 60, high: 6 }) },
});

export const pollinating = [
  blossoms.map((one, n) => skeleton(`${folder}spr_bee_mini2_flower_${n}.json`, flower(one))),
  picture(`${folder}spr_bee_mini2_shovel.png`, { ...shovel_box, art: handle + scoop }),
  picture(`${folder}spr_bee_mini2_shovel2.png`, { ...shovel_box, art: earth + handle + scoop }),
  skeleton(`${folder}spr_bee_mini2_shovel_anim.json`, digging),
  picture(`${folder}spr_bee_mini2_manure_bag.png`, { size: [120, 140], art: place(bag, { at: [60, 132] }) }),
  skeleton('games/tesk_2/bee/mini3/spr_bee.json', worker),
  backdrop(
    'games/tesk_2/bee/rm_bee_game2.png',
    scene('meadow morning sun clouds trees watermill@560 bee_house@215', { horizon: 165 }),
  ),
];
