// A room in which a large cat is brushed. The tangles sit on nine bones all over her.
import {
  backdrop,
  box,
  darker,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  random,
  scene,
  skeleton,
} from '#workshop';
import { also, animals, four_legged, idle, joy, shake, stage, wash } from '#puppets';

const folder = 'games/tesk_2/cat/';

/// The brush lies on it.
const stool =
  oval(882, 486, 78, 9, '#5a3a1c', { opacity: 0.2 }) +
  [824, 926].map(x => props.plank(x, 374, 14, 112, '#d9a05c')).join('') +
  props.plank(800, 364, 164, 16, '#e2b37c');

const coat = [
  [-18, -10],
  [2, -19],
  [26, -17],
  [48, -6],
  [-8, 9],
  [18, 11],
  [42, 15],
  [-30, 8],
  [54, 10],
];
const standing = four_legged(animals.cat),
  [x, y] = standing.bones.torso.at;
const fluffy = {
  ...standing,
  bones: {
    ...standing.bones,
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
        action_1: wash(),
        action_2: also(shake({ frames: 120 }), { show: { lids: 'happy', mouth: 'laugh' } }),
      },
    },
  ],
});

/// A tangled tuft of fur.
const knot = () => {
  const next = random('tangle'),
    fur = '#e2974a';
  const strand = (rx, ry, color) =>
    place(oval(0, 0, rx, ry, 'none', { stroke: color, 'stroke-width': 4.5 }), {
      at: [next() * 8 - 4, next() * 8 - 4],
      turn: next() * 180,
    });
  const ends = [20, 75, 160, 215, 300].map(turn => place(line('M20 0 q9 -9 15 1', darker(fur, 0.2), 5), { turn }));
  return (
    ends.join('') +
    place(props.puff(66, darker(fur, 0.12)), { turn: 20 }) +
    place(props.puff(58, fur), { turn: 70 }) +
    [darker(fur, 0.4), lighter(fur, 0.35), darker(fur, 0.3), lighter(fur, 0.5), darker(fur, 0.4)]
      .map((color, n) => strand(25 - n * 3, 15 - n * 1.5, color))
      .join('')
  );
};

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
  picture(`${folder}mini1/spr_cat_mini1_wool_ball.png`, { size: 78, art: place(knot(), { at: [39, 39] }) }),
  picture(`${folder}mini1/hairbrush.png`, { size: [200, 150], art: hairbrush }),
  backdrop(`${folder}rm_cat_game1.png`, scene('room morning window@606 rug', { land: 'lake', add: stool })),
];
