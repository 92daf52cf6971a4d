// A room in which a large cat is brushed. The tangles sit on nine bones all over her.
import { backdrop, box, gradient, line, oval, picture, place, props, scene, shape, skeleton } from '#workshop';
import { also, idle, joy, shake, stage } from '#puppets';
import { clean_cat, washing } from './washing.js';

const folder = 'games/tesk_2/cat/';

/// The brush lies on it.
const stool =
  oval(882, 486, 78, 9, '#5a3a1c', { opacity: 0.2 }) +
  [824, 926].map(x => props.plank(x, 374, 14, 112, '#d9a05c')).join('') +
  props.plank(800, 364, 164, 16, '#e2b37c');

const coat = [
  [-20, -12],
  [4, -31],
  [30, -32],
  [56, -12],
  [-10, 10],
  [16, 20],
  [42, 13],
  [-30, 8],
  [54, 10],
];
const [x, y] = clean_cat.bones.torso.at;
const fluffy = {
  ...clean_cat,
  bones: {
    ...clean_cat.bones,
    ...Object.fromEntries(coat.map(([dx, dy], n) => [`wool_${n + 1}`, { parent: 'torso', at: [x + dx, y + dy] }])),
  },
};
const cat = stage({
  size: [620, 440],
  origin: [0, 0],
  acts: { idle: 180, idle_1: 180, action_0: 120, action_1: 120, action_2: 120 },
  cast: [
    {
      name: 'cat',
      at: [40, 218],
      scale: 2.75,
      figure: fluffy,
      keeps: /^wool_/,
      does: {
        idle: idle(),
        idle_1: also(idle(), { show: { lids: 'happy', mouth: 'laugh' } }), // while she is brushed
        action_0: joy(),
        action_1: washing(),
        action_2: also(shake({ frames: 120 }), { show: { lids: 'happy', mouth: 'laugh' } }),
      },
    },
  ],
});

/// Tousled fur: locks of her own coat that curl to all sides, and a few loose hairs.
const locks =
  'M-22 9 C-35 8 -37 -7 -28 -13 C-35 -20 -29 -33 -17 -30 C-18 -23 -10 -20 -5 -22 C-3 -35 12 -40 21 -32 ' +
  'C13 -30 13 -22 18 -18 C29 -23 38 -12 36 -2 C30 -7 24 -1 27 6 C34 14 28 27 17 27 C20 19 12 17 7 21 ' +
  'C4 33 -11 36 -19 28 C-11 26 -12 15 -22 9Z';
const knot =
  line('M16 -28 C24 -40 32 -34 29 -28 M-26 4 C-38 14 -36 24 -29 22 M16 22 C22 34 32 32 33 25', '#b06a28', 2) +
  shape(locks, '#d78b3c', { stroke: '#b06a28', 'stroke-width': 2, 'stroke-linejoin': 'round' }) +
  line('M-20 -20 C-20 -12 -10 -14 -4 -14 C6 -14 9 -4 3 1 C-3 6 -11 1 -7 -5', '#a9621f', 2.4) +
  line('M12 -22 C10 -14 18 -10 20 -4 C22 4 17 12 9 12 M-24 0 C-16 2 -14 10 -6 13 C-2 15 0 20 -4 25', '#a9621f', 2.4) +
  line('M-25 -8 C-20 -2 -13 -6 -13 3 M10 -5 C13 1 8 6 2 8 M-8 -27 C-4 -18 4 -20 8 -28', '#eeb066', 2.2);

/// Its bristles point down, its handle to the upper right.
const hairbrush = place(
  Array.from({ length: 13 }, (_, n) => line(`M${-70 + n * 9} 10 v24`, n % 2 ? '#fff6e0' : '#e3d3b4', 5)).join('') +
    box(24, -11, 84, 22, gradient(['#ff9cc0', '#ec6f9d']), { round: 11, stroke: '#c24f7c', 'stroke-width': 3 }) +
    box(-84, -17, 128, 32, gradient(['#ff9cc0', '#ec6f9d']), { round: 16, stroke: '#c24f7c', 'stroke-width': 3 }) +
    line('M-66 -7 H22', '#ffd3e2', 6) +
    oval(92, 0, 5, 5, '#c24f7c'),
  { at: [96, 78], turn: -24 },
);

export const brushing = [
  skeleton(`${folder}mini1/spr_cat_mini1_cat.json`, { ...cat, corner: [-310, -220] }),
  picture(`${folder}mini1/spr_cat_mini1_wool_ball.png`, { size: 78, art: place(knot, { at: [39, 39] }) }),
  picture(`${folder}mini1/hairbrush.png`, { size: [200, 150], art: hairbrush }),
  backdrop(`${folder}rm_cat_game1.png`, scene('room morning window@606 clock@862 rug', { land: 'lake', add: stool })),
];
