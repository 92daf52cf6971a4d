// Building the terrarium: its parts, one after another, and the snake that moves in.
import {
  backdrop,
  box,
  circle,
  darker,
  glow,
  gradient,
  lighter,
  line,
  outline,
  oval,
  picture,
  place,
  recolor,
  rows,
  scene,
  skeleton,
} from '#workshop';
import { alive, aloft, built, crawlers, in_hand, sequence, snake, snake_colors, stage } from '#puppets';
import { cover, front_glass, furnished, near_rim, order, pane, parts } from './terrarium.js';

const table =
  box(-200, 452, 1430, 210, gradient(['#f3d3a2', '#e6bb80'])) +
  [486, 540, 606].map(y => line(`M-200 ${y} H1230`, '#d3a467', 3, { opacity: 0.5 })).join('') +
  box(-200, 660, 1430, 200, gradient(['#c98f50', '#a9723c'])) +
  box(-200, 652, 1430, 18, '#f7dfb6');

const snake_portrait = alive(snake(snake_colors.green, 'rising'), { motions: { idle: crawlers.idle() } })
  .parts.map(({ svg }) => svg)
  .join('');

// --- the terrarium, in the room's own coordinates ------------------------------------------------------------------
const middle = [557, 300];
const lid_at = [middle[0], middle[1] - pane[1] / 2 - 8];
const home = built({
  size: [680, 420],
  corner: [230, 100],
  origin: [510.5, 352.5],
  canvas: [200, 0, 760, 540],
  steps: parts.map(({ svg, at }) => ({
    svg: place(svg, { at: middle }),
    at: [middle[0] + at[0], middle[1] + at[1]],
  })),
  order,
  base: oval(middle[0], 506, 320, 16, '#5a3a1c', { opacity: 0.22 }),
  extra: { cover: { svg: place(cover, { at: lid_at }), at: lid_at } },
  names: { blink: n => `stage_blink_${n}`, install: n => `stage_install_${n}`, idle: n => `stage_idle_${n}` },
  more: all => ({
    action: {
      has: [...all, 'cover'],
      frames: 60,
      moves: {
        cover: {
          move: rows([0, 0, -420], [28, 0, -420, 'in'], [44, 0, 4, 'smooth'], [52, 0, 0]),
          turn: rows([0, -8], [28, -8, 'smooth'], [44, 0]),
        },
      },
    },
  }),
});

/// Waits beside the terrarium, leaps in over its rim before the lid closes, and dances.
const happy = { lids: 'happy', mouth: 'laugh' };
const leap = 36;
/// She stretches out in the air, to fit between the rim and the edge of the screen.
const flight = sequence([
  [4, crawlers.charmed({ swing: 6, face: happy })],
  [20, crawlers.charmed({ lean: -100, swing: 0, face: happy })],
  [12, crawlers.charmed({ swing: 6, face: happy })],
]);
const inside = [-330, -108];
const lodger = stage({
  size: [1024, 575],
  canvas: [250, 0, 830, 575],
  acts: { idle: 120, action: 360 },
  cast: [
    {
      name: 'snake',
      figure: snake(snake_colors.green, 'rising'),
      at: [912, 540],
      does: {
        idle: crawlers.charmed({ frames: 120, swing: 5 }),
        action: rows([leap, aloft(flight)], [360, crawlers.charmed({ frames: 60, swing: 22, face: happy })]),
      },
      goes: {
        action: rows([0, 0, 0, 'out'], [13, 10, -418, 'smooth'], [21, -200, -420, 'in'], [leap, ...inside]),
      },
    },
  ],
});
/// She comes down between the two long sides of the glass.
const behind_rim = ({ parts, animations: { idle, action }, ...figure }) => ({
  ...figure,
  parts: [...parts, { slot: 'rim', bone: 'root', at_rest: false, svg: place(near_rim, { at: middle }) }],
  animations: {
    idle,
    action: { ...action, slots: { ...action.slots, rim: { attachment: rows([0, null], [20, 'rim'], [leap, null]) } } },
  },
});

// --- in the strip, beside the progress bar; in the hand they grow ------------------------------------
const in_strip = (one, n) => {
  const shown = in_hand(one, one.held);
  const around = shown.size.map(length => length + 8);
  const white = place(recolor(shown.art, { light: 1 }), { at: [4, 4] });
  return [
    picture(`games/tesk_4/snake/mini1/item_${n}.png`, { ...shown, density: 4 }),
    picture(`games/tesk_4/snake/mini1/item_${n}_outline.png`, { size: around, art: outline(white, 4) }),
  ];
};

/// A picture on the wall shows what will be built.
const plan = place(
  box(-372, -292, 744, 584, '#d9a066', { round: 30 }) +
    box(-340, -260, 680, 520, '#fff6dc', { round: 14 }) +
    place(furnished + place(snake_portrait, { at: [-10, 150], scale: 1.5 }) + front_glass, { scale: 0.98 }),
  { at: [530, 86], scale: 0.23 },
);

/// The same table in a different room for each game.
const room = (words, given) =>
  scene(words, { land: 'jungle', horizon: 452, ...given, add: [given?.add, table].join('') });

/// Lanterns on a string, for the evening when the eggs hatch.
const lanterns =
  line('M-188 20 Q20 92 230 34 T640 34 T1212 20', '#b98456', 4) +
  rows([-90, 44], [10, 60], [110, 58], [230, 34], [330, 22], [435, 24], [540, 32], [640, 34])
    .concat(rows([1090, 30]))
    .map(([x, y], n) => {
      const color = ['#ffb35c', '#ff9fb4', '#ffd766', '#9fdc9a'][n % 4];
      return (
        circle(x, y + 24, 62, glow(['#fff3b0aa', '#fff3b000'])) +
        oval(x, y + 24, 19, 22, gradient([lighter(color, 0.55), color]), {
          stroke: darker(color, 0.2),
          'stroke-width': 3,
        }) +
        line(`M${x - 9} ${y + 3} h18 M${x - 9} ${y + 45} h18`, '#a8743f', 5)
      );
    })
    .join('');

export const building_game = [
  backdrop('games/tesk_4/snake/rm_snake_game1.png', room('room window@216', { wall: '#bfe0ee', add: plan })),
  backdrop('games/tesk_4/snake/rm_snake_game2.png', room('nursery window@120 pictures@572')),
  backdrop('games/tesk_4/snake/rm_snake_game4.png', room('room evening', { wall: '#ffcfa6', add: lanterns })),
  skeleton('games/tesk_4/snake/mini1/terrarium_for_snace.json', home),
  skeleton('sprites/obj_snake_mini_1.json', behind_rim(lodger)),
  parts.map(in_strip),
];
