// The gallery: a frame on the wall with the pages inside, and a painter's tools.
import {
  backdrop,
  box,
  circle,
  darker,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  random,
  rows,
  shape,
  signs,
  soft,
  ui_colors,
} from '#workshop';

const image = (name, recipe) => picture(`games/zuvantic/imgs/${name}.png`, recipe);
const paints = ['#f4695b', '#ff9d3c', '#ffd34d', '#7ac74c', '#4fb4ee', '#a47be0'];

// --- the wall, with dabs of paint around the frame ------------------------------------------------------------------
const next = random('gallery wall');
const dabs = Array.from({ length: 44 }, (_, n) => {
  const [x, y, r] = [-180 + next() * 1380, -250 + next() * 1080, 12 + next() * 26];
  return circle(x, y, r, lighter(paints[n % paints.length], 0.55), { opacity: 0.7 });
}).join('');
const [left, top, wide, high] = [120, 65, 780, 405];
const wood = gradient(['#f3c98b', '#dca05e']);
const frame =
  box(left - 26, top - 18, wide + 52, high + 52, '#b98a5a', { round: 34, opacity: 0.35 }) +
  box(left - 26, top - 26, wide + 52, high + 52, wood, { round: 32, stroke: '#b77e41', 'stroke-width': 3 }) +
  line(`M${left} ${top - 17} H${left + wide}`, '#ffe2b3', 5, { opacity: 0.8 }) +
  box(left - 8, top - 8, wide + 16, high + 16, '#fffaf0', { round: 18, stroke: '#b77e41', 'stroke-width': 2 });
const wall = box(-188, -263, 1400, 1101, gradient(['#d9f0ff', '#bfe3fa'])) + dabs + frame;

// --- a page's frame -------------------------------------------------------------------------------------------------
const hole = 'M21 9 H297 A12 12 0 0 1 309 21 V156 A12 12 0 0 1 297 168 H21 A12 12 0 0 1 9 156 V21 A12 12 0 0 1 21 9Z';
const rim = 'M22 2 H296 A20 20 0 0 1 316 22 V155 A20 20 0 0 1 296 175 H22 A20 20 0 0 1 2 155 V22 A20 20 0 0 1 22 2Z';
const page_frame = shape(`${rim} ${hole}`, gradient([lighter(ui_colors.orange, 0.3), ui_colors.orange]), {
  'fill-rule': 'evenodd',
  stroke: darker(ui_colors.orange, 0.2),
  'stroke-width': 2,
});

// --- paints ---------------------------------------------------------------------------------------------------------
const board =
  shape(
    'M95 8 C150 4 184 40 182 84 C180 132 138 160 90 158 C66 157 66 138 54 128 C40 116 8 122 8 86 C8 44 46 11 95 8Z',
    wood,
    { stroke: '#b77e41', 'stroke-width': 3 },
  ) + oval(62, 100, 13, 10, '#bfe3fa', { stroke: '#b77e41', 'stroke-width': 3 });
const dots = rows([42, 66], [72, 38], [112, 34], [146, 62], [150, 100], [118, 130])
  .map(([x, y], n) => circle(x, y, 15, paints[n]) + oval(x - 4, y - 5, 5, 3, '#ffffff', { opacity: 0.6 }))
  .join('');
const tube = place(
  box(-62, -27, 100, 54, gradient(['#ffffff', '#dfe8f0']), { round: 8 }) +
    box(-70, -31, 12, 62, '#c3ced8', { round: 4 }) +
    box(-44, -27, 54, 54, paints[4]) +
    box(38, -18, 10, 36, '#c3ced8', { round: 3 }) +
    box(48, -13, 22, 26, '#f4695b', { round: 5 }) +
    soft('M-24 10 C-24 0 -17 -6 -17 -14 C-17 -6 -10 0 -10 10Z', '#ffffff', 5),
  { at: [90, 70], turn: -18 },
);

export default [
  backdrop('games/zuvantic/imgs/color_gallery_bg.png', wall),
  image('reward_gallery_btn', { size: [318, 177], art: page_frame }),
  image('locked_icon', { size: [60, 72], art: place(signs.lock(), { at: [30, 39], scale: 1.3 }), rim: 3 }),
  image('palette', { size: [190, 166], art: board + dots }),
  image('paint_tube', { size: [180, 140], art: tube }),
];
