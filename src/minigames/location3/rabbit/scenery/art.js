// The rabbits' meadow: their food, the pen they live in, and the baskets of their hide and seek.
import {
  backdrop,
  box,
  clip,
  darker,
  edge,
  gradient,
  icon,
  lighter,
  line,
  lying,
  outline,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  things,
} from '#workshop';
import { cabbage } from '../../foods.js';
import { small_hutch } from '../props/art.js';

// --- the food ------------------------------------------------------------------------------------------------------
/// A pale rim keeps the cabbages apart from the grass.
const foods = [
  outline(cabbage(70), 2, '#f4fbd8'),
  icon('carrot', { size: 66, turn: 12 }),
  icon('red-apple', { size: 66 }),
];
/// Three rows, with the nearest last.
const heap_places = [
  [-22, -34, -12],
  [24, -36, 14],
  [-48, -6, -20],
  [2, -10, 6],
  [50, -6, 24],
];
const heap = food =>
  oval(0, 26, 84, 14, '#22420f', { opacity: 0.25 }) +
  heap_places.map(([x, y, turn]) => place(food, { at: [x, y], turn })).join('');

// --- the pen -------------------------------------------------------------------------------------------------------
const wood = '#e9bf86';
const board = (x, top, low) =>
  shape(
    `M${x - 13} ${low} V${top + 12} L${x} ${top} L${x + 13} ${top + 12} V${low}Z`,
    gradient([lighter(wood), wood]),
    edge(wood, 2.5, 0.3),
  );
const rail = (y, half) =>
  box(-half, y, half * 2, 12, darker(wood, 0.08), { round: 5, stroke: darker(wood, 0.32), 'stroke-width': 2 });
/// Boards side by side from one edge to the other, centred on the middle.
const boards = (half, top, low) =>
  Array.from({ length: 9 }, (_, n) => board(-half + 13 + (n * (half * 2 - 26)) / 8, top, low)).join('');
const pen_back =
  oval(0, 52, 118, 20, '#22420f', { opacity: 0.25 }) +
  boards(98, -58, 40) +
  rail(-30, 100) +
  oval(0, 44, 104, 20, '#f0cd72') +
  place(props.straws(176, 'pen', 44), { at: [0, 42] });
const pen_front =
  oval(0, 92, 116, 13, '#22420f', { opacity: 0.3 }) +
  boards(106, 26, 92) +
  rail(44, 108) +
  rail(70, 108) +
  [-96, -40, 52, 100].map((x, n) => place(things.tuft(26, '#5da53a'), { at: [x, 98 + (n % 2) * 3] })).join('');

// --- baskets and their hole ----------------------------------------------------------------------------------------
const wicker = '#dca45e';
const half = 122,
  dome = `M${-half} -8 C${-half} -120 -92 -182 0 -182 C92 -182 ${half} -120 ${half} -8 Q0 30 ${-half} -8Z`;
const weave = Array.from({ length: 11 }, (_, row) =>
  Array.from({ length: 12 }, (_, n) =>
    line(
      `M${-half + ((n + (row % 2) * 0.5) * 2 * half) / 11.5} ${-172 + row * 17 + Math.abs(n - 6) * -1.5} q6 6 13 0`,
      row % 2 ? lighter(wicker, 0.28) : darker(wicker, 0.14),
      9,
    ),
  ).join(''),
).join('');
/// A basket upside down, to fit over a rabbit; `open` is how much of its inside shows.
const basket = open =>
  line('M-30 -176 C-30 -212 30 -212 30 -176', darker(wicker, 0.3), 14) +
  line('M-30 -176 C-30 -212 30 -212 30 -176', lighter(wicker, 0.1), 7) +
  shape(dome, gradient([lighter(wicker, 0.15), wicker]), { stroke: darker(wicker, 0.3), 'stroke-width': 3 }) +
  clip(dome, weave) +
  (open
    ? oval(0, -4, half, open, darker(wicker, 0.5), { stroke: lighter(wicker, 0.25), 'stroke-width': 9 })
    : line(`M${-half} -8 Q0 30 ${half} -8`, darker(wicker, 0.3), 15) +
      line(`M${-half} -8 Q0 30 ${half} -8`, lighter(wicker, 0.25), 10));
const basket_picture = (name, open) =>
  picture(`games/rabbit/mini3/sprites/rabbit_mini3_basket_${name}.png`, {
    size: [256, 252],
    origin: [128, 216],
    art: place(basket(open), { at: [128, 216] }),
  });
const hole =
  oval(0, 0, 92, 34, '#8a5f3c') +
  oval(0, 2, 80, 27, gradient(['#3d2717', '#5e4029'])) +
  [-84, -50, 46, 82].map((x, n) => place(things.tuft(28, '#5da53a'), { at: [x, 14 + (n % 2) * 8] })).join('');

// --- around the rabbits --------------------------------------------------------------------------------------------
const bush = (name, width, berries) =>
  picture(`games/rabbit/${name}.png`, {
    size: [width * 1.1, width * 0.7],
    art: place(things.bush(width, berries ? '#6fb83f' : '#5fae4a', berries), { at: [width * 0.55, width * 0.6] }),
  });
/// What the rabbit wishes for.
const wish = place(props.thought(190), { mirror: true }) + place(small_hutch, { at: [0, -4] });
const high = { horizon: 150 };

export default [
  backdrop(
    'games/rabbit/rm_rabbit_game1.png',
    scene('meadow spring sun clouds trees flowers kite@630', { ...high, land: 'hills' }),
  ),
  backdrop(
    'games/rabbit/rm_rabbit_game2.png',
    scene('yard sun clouds trees pickets bushes toadstools@430 rabbit_house@740', { horizon: 240, corners: 'left' }),
  ),
  backdrop('games/rabbit/rm_rabbit_game3.png', scene('meadow autumn clouds trees signpost@420 rabbit_house@600', high)),

  picture('games/rabbit/mini2/sprites/wish.png', {
    size: [246, 196],
    origin: [130, 92],
    art: place(wish, { at: [130, 92] }),
  }),
  foods.flatMap((food, n) => [
    picture(`games/rabbit/mini1/sprites/rabbit_food_${n}.png`, {
      size: [84, 84],
      art: place(lying(food), { at: [42, 42] }),
    }),
    picture(`games/rabbit/mini1/sprites/rabbit_food_${n}_0.png`, {
      size: [176, 124],
      art: place(heap(lying(food)), { at: [88, 78] }),
    }),
  ]),
  bush('mini1/sprites/bush_0', 190, '#ff6b6b'),
  bush('mini1/sprites/bush_1', 200),
  bush('mini1/sprites/bush_bot_0', 230),
  bush('mini1/sprites/bush_bot_1', 200, '#ff6b6b'),

  picture('games/rabbit/mini3/sprites/cage_back.png', {
    size: [280, 170],
    art: place(pen_back, { at: [140, 75] }),
  }),
  picture('games/rabbit/mini3/sprites/cage_front.png', {
    size: [280, 230],
    art: place(pen_front, { at: [140, 115] }),
  }),
  basket_picture('up', 30),
  basket_picture('mid', 16),
  basket_picture('down', 0),
  picture('games/rabbit/mini3/sprites/rabbit_mini3_hole.png', {
    size: [200, 90],
    art: place(hole, { at: [100, 42] }),
  }),
  bush('mini3/sprites/bush_1', 200),
  bush('mini3/sprites/bush_2', 180, '#ff6b6b'),
  bush('mini3/sprites/bush_3', 190, '#ff6b6b'),
  bush('mini3/sprites/bush_4', 170),
  // It comes from the left, as far as the widest screen shows.
  picture('games/rabbit/mini3/sprites/fence_1.png', {
    size: [440, 80],
    origin: [510, 40],
    art: place(things.fence(0, 440), { at: [0, 70] }),
  }),
];
