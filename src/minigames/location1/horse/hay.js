// The stable: a heap of hay, a manger, and a small anvil in a corner.
import {
  backdrop,
  box,
  circle,
  edge,
  gradient,
  line,
  oval,
  picture,
  place,
  scene,
  shape,
  skeleton,
  strip,
  things,
} from '#workshop';
import { badge } from '#puppets';
import { bunch } from './straw.js';
import { hungry_horse } from './hungry.js';
import { horseshoe } from './shoe.js';

/// Low enough to show the hay in it.
const manger =
  [-78, 78].map(x => box(x - 12, -30, 24, 30, '#7d5230', { round: 4 })).join('') +
  shape('M-100 -88 H100 L88 -16 H-88Z', gradient(['#d39a5f', '#b97c42']), { stroke: '#8a5a33', 'stroke-width': 3 }) +
  line('M-94 -54 H94', '#9a6638', 3.5) +
  line('M-70 -70 h40 M34 -68 h46 M-66 -34 h34 M40 -36 h38', '#c58a50', 3) +
  box(-108, -96, 216, 18, gradient(['#efbd82', '#d39a5f']), { round: 9, stroke: '#8a5a33', 'stroke-width': 3 }) +
  badge('horse', { at: [0, -52], size: 64 });

/// Small and in the colours of the floor, so that nobody tries to take it.
const iron = { stroke: '#9c8668', 'stroke-width': 3, 'stroke-linejoin': 'round' };
const anvil =
  oval(0, 0, 84, 10, '#3b2a14', { opacity: 0.2 }) +
  shape('M-52 -54 L52 -54 L60 -4 Q0 8 -60 -4Z', '#c9a67a', {
    stroke: '#a9865c',
    'stroke-width': 3,
  }) +
  oval(0, -54, 52, 10, '#e2b482', { stroke: '#a9865c', 'stroke-width': 3 }) +
  oval(0, -54, 30, 5, 'none', { stroke: '#bd8a58', 'stroke-width': 2.5 }) +
  shape('M-38 -52 L-24 -76 L-24 -92 L28 -92 L28 -76 L42 -52Z', '#b09a7c', iron) +
  shape('M-92 -124 Q-60 -92 -30 -90 L58 -90 L62 -126 Z', '#bda88a', iron) +
  line('M-74 -119 L54 -121', '#cdbb9f', 5);

/// Things that hang on the stable's wall.
const wall =
  place(horseshoe, { at: [218, 84], scale: 0.55 }) +
  box(152, 140, 134, 13, '#8a5a33', { round: 6 }) +
  [175, 220, 265].map(x => line(`M${x} 152 v13 q7 9 13 0`, '#6b4526', 6)).join('') +
  line('M180 160 C164 230 212 250 212 190 C212 170 196 160 186 164', '#a5502f', 7) +
  circle(198, 232, 7, '#ffcf4d', edge('#ffcf4d', 2));

export const hay = [
  skeleton('games/horse/mini1/spr_horse_mini1_horse.json', hungry_horse),
  backdrop('sprites/bg/rm_horse_game1.png', scene('stable window@672', { add: wall }), { shown: 0.9 }),
  picture('games/horse/mini1/spr_horse_mini1_anvil.png', {
    size: [200, 150],
    art: place(anvil, { at: [124, 138], scale: 0.62 }),
  }),
  picture('games/horse/mini1/spr_horse_mini1_feeder.png', { size: [220, 140], art: place(manger, { at: [110, 136] }) }),
  picture('games/horse/mini1/spr_horse_mini1_hay.png', {
    size: [380, 260],
    art: place(things.hay(356), { at: [190, 244], scale: [1, 1.1] }),
  }),
  strip('sprites/spr_horse_mini1_handful.png', {
    size: [155, 100],
    origin: [90, 50],
    frames: [
      [104, 56, 30],
      [128, 72, 42],
      [148, 90, 56],
    ].map(([wide, high, count]) => place(bunch(wide, high, count), { at: [77, 92] })),
  }),
];
