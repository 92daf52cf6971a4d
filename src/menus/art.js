// Scenery of the menus: the farm seen from above with a place for every house, and the other places of the animals.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  edges,
  gradient,
  icon,
  lands,
  lighter,
  line,
  marks,
  mix,
  oval,
  picture,
  place,
  random,
  round_button,
  rows,
  scene,
  shape,
  signs,
  things,
} from '#workshop';
import { idle, portrait, puppet, run, still } from '#puppets';

// --- the main menu -------------------------------------------------------------------------------------------------
/// Houses and special games, where the menu puts them: x, y, and how much room they take.
const spots = [
  [107, 470, 74],
  [573, 175, 62],
  [349, 354, 69],
  [256, 504, 61],
  [90, 216, 78],
  [97, 351, 57],
  [853, 169, 67],
  [932, 497, 74],
  [492, 330, 62],
  [218, 381, 68],
  [773, 389, 68],
  [410, 205, 94],
  [735, 95, 69],
  [399, 469, 84],
  [722, 242, 95],
  [600, 390, 70],
  [882, 283, 53],
  [795, 515, 66],
  [945, 366, 60],
  [589, 271, 48],
  [975, 191, 57],
  [310, 102, 42],
  [219, 56, 90],
  [938, 66, 90],
  [661, 497, 60],
  [530, 505, 60],
  [243, 236, 60],
];
/// In winter some stand elsewhere, to make room for the race in the snow.
const moved = { 0: [108, 460], 2: [360, 337], 4: [105, 176], 5: [207, 358], 9: [271, 399], 11: [419, 204] };
const winter_spots = [...spots.map(([x, y, room], n) => [...(moved[n] ?? [x, y]), room]), [89, 310, 60]];
/// The trees of the four lands from west to east; they mix where the lands meet.
const trees = Object.values(lands).map(land => next => place(land.tree(next), { scale: 0.46 }));
export const looks = {
  summer: {
    grass: ['#9fd968', '#86cb55', '#74bd48'],
    path: '#f2dda8',
    water: '#6cc9ee',
    tree: (next, x = 0) => trees[Math.max(0, Math.min(3, Math.floor((x + 100) / 330 + next())))](next),
    small: next =>
      next() > 0.4
        ? things.bush(58, '#6fbc45')
        : things.flower(24, ['#ffffff', '#ffb3cf', '#ffe27a'][Math.floor(next() * 3)]),
  },
  winter: {
    snow: true,
    grass: ['#f4f9fd', '#e6f0f9', '#d8e7f4'],
    path: '#cfdfee',
    water: '#bfe4f5',
    tree: () => things.fir(92, '#4b9c8a', true),
    small: next => (next() > 0.5 ? things.rock(40, '#d5e2ee') : things.fir(46, '#5aa896', true)),
  },
};

/// Joins each spot to the nearest one that already has its path.
function paths(spots) {
  const joined = [spots[0]];
  const left = spots.slice(1);
  const ways = [];
  while (left.length) {
    let best = [Infinity];
    for (const from of joined)
      for (const to of left) {
        const far = Math.hypot(from[0] - to[0], from[1] - to[1]);
        if (far < best[0]) best = [far, from, to];
      }
    const [, from, to] = best;
    const bend = (ways.length % 2 ? 1 : -1) * best[0] * 0.16;
    const middle = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2 + 44];
    ways.push(`M${from[0]} ${from[1] + 44} Q${middle[0] + bend} ${middle[1] + bend} ${to[0]} ${to[1] + 44}`);
    joined.push(...left.splice(left.indexOf(to), 1));
  }
  return ways.join(' ');
}

function farm({ grass, path, water, tree, small, snow }, spots) {
  const { left, top, right, bottom } = edges;
  const next = random('farm');
  const ways = paths(spots);
  const width = right - left;
  const clear = (x, y, far) => spots.every(([sx, sy, r]) => Math.hypot(x - sx, (y - sy) * 1.1) > r * 0.8 + far);
  const scattered = (count, far, draw) =>
    Array.from({ length: count }, () => [left + next() * width, top + next() * (bottom - top)])
      .filter(([x, y]) => clear(x, y - 20, far))
      .map(([x, y]) => ({ y, art: place(draw(next, x), { at: [x, y] }) }));
  const things_about = [...scattered(260, 44, tree), ...scattered(240, 16, small)]
    .sort((a, b) => a.y - b.y)
    .map(({ art }) => art);
  // The menu puts the picture's middle 31.5 units above the room's.
  return (
    box(left, top, width, bottom - top, gradient(grass)) +
    place(
      [
        ...Array.from({ length: 46 }, () => [left + next() * width, top + next() * (bottom - top)]).map(([x, y], n) => {
          const plain = mix(grass[0], grass[2], (y - top) / (bottom - top));
          const color = n % 2 ? lighter(plain, 0.13) : darker(plain, 0.05);
          return oval(x, y, 90 + 90 * next(), 26 + 22 * next(), color, { opacity: 0.7 });
        }),
        ...marks({ ground: grass, snow }, { horizon: top, next, fixed: 0.8 }),
        oval(880, 326, 112, 52, path),
        oval(880, 326, 102, 44, water),
        oval(spots[9][0] - 4, spots[9][1] + 43, 96, 42, path),
        oval(spots[9][0] - 4, spots[9][1] + 43, 86, 34, water),
        ...spots.map(([x, y, r]) => oval(x, y + 50, r * 0.98 + 4, r * 0.38 + 3, darker(path, 0.12))),
        line(ways, darker(path, 0.12), 38),
        line(ways, path, 31),
        line(ways, darker(path, 0.07), 4, { 'stroke-dasharray': '34 22 16 30' }),
        ...spots.map(([x, y, r]) => oval(x, y + 48, r * 0.98, r * 0.38, path)),
        ...things_about,
      ],
      { at: [0, 31.5] },
    )
  );
}

// --- special games -------------------------------------------------------------------------------------------------
/// A round window into the game, and leaning out of it, what the child will meet there.
const window = (color, ground, seen, front) =>
  place(round_button('', { size: 96, color, face: ground[0] }), { at: [8, 4], scale: 1.4 }) +
  clip('M75 24 A47 47 0 1 1 74.9 24Z', box(20, 20, 110, 110, gradient(ground)), seen) +
  front;
const running = still(puppet('pig', 'front', { motions: { run: run({ speed: 5 }) } }), [112, 84], {
  animation: 'run',
  frame: 6,
});
const dry_cat = still(puppet('cat', 'front', { motions: { idle: idle() } }), [96, 80], { animation: 'idle', frame: 0 });
const slingshot =
  line('M0 44 V6 Q-26 -4 -24 -40 M0 6 Q26 -4 24 -40', '#a9683c', 14) +
  line('M-24 -40 Q0 4 24 -40', '#f4695b', 7) +
  icon('red-apple', { at: [0, -20], size: 36 });
const specials = {
  pig_1: window(
    '#ff8fb0',
    ['#bfe6fa', '#e4f6fd', '#8fce5a'],
    oval(75, 128, 60, 26, '#7cc254') + line('M20 112 H130', '#f2dda8', 12),
    place(running, { at: [16, 36] }) + place(icon('chequered-flag', { size: 46, mirror: true }), { at: [118, 34] }),
  ),
  pig_2: window('#f4695b', ['#d9f2c4', '#a6dc6c'], '', place(slingshot, { at: [75, 76] })),
  dog_1: window(
    '#4fb4ee',
    ['#fff4d8', '#ffe2a8'],
    '',
    icon('open-book', { at: [75, 92], size: 96 }) + place(portrait('dog', 62), { at: [44, 16] }),
  ),
  kisa: window(
    '#a98be0',
    ['#cfe6f7', '#a9d3ee'],
    rows([40, 44], [108, 60], [58, 30], [92, 34])
      .map(([x, y]) => line(`M${x} ${y} v12`, '#4fa9e3', 5))
      .join(''),
    place(dry_cat, { at: [28, 54] }) + icon('umbrella', { at: [78, 46], size: 80 }),
  ),
  pallete: window(
    '#7ac74c',
    ['#ffffff', '#f1f7ec'],
    '',
    icon('artist-palette', { at: [72, 76], size: 92 }) + icon('paintbrush', { at: [106, 46], size: 60 }),
  ),
  new_year_menu: window(
    '#4fb4ee',
    ['#3d5596', '#a9bde4', '#ffffff'],
    place(things.fir(70, '#4b9c8a', true), { at: [46, 108] }),
    icon('sled', { at: [84, 92], size: 84 }) + icon('wrapped-gift', { at: [88, 62], size: 42 }),
  ),
};

// --- the jungle ----------------------------------------------------------------------------------------------------
const crowns = Array.from({ length: 17 }, (_, n) => {
  const x = 70 + n * 54;
  return circle(x, 238 - 16 * (n % 3), 46 + 9 * (n % 2), ['#5aa862', '#68b56c', '#4f9d5a'][n % 3]);
}).join('');
/// The ants live on a hill of their own.
const knoll =
  shape('M150 308 C300 268 420 246 638 246 C800 246 850 268 960 308 Z', '#8cc95a') +
  line('M470 254 Q560 246 638 246 Q730 246 800 257', '#a6dc74', 5, { opacity: 0.8 }) +
  place(things.bush(120), { at: [966, 320] });
const jungle_trails = place(
  ['M178 388 Q290 440 409 390 T645 428 T853 512', 'M638 258 C720 300 570 318 508 370']
    .map(way => line(way, '#dccf8c', 34))
    .join(''),
  { opacity: 0.6 },
);
const liana = (from, low, to) => {
  const at = t => [from + (to - from) * t, -40 + 4 * low * t * (1 - t)];
  const leaf = shape('M0 0 C16 6 18 26 0 40 C-18 26 -16 6 0 0Z', '#4f9d3f') + line('M0 4 V30', '#7cc35c', 2.5);
  return (
    line(`M${from} -40 Q${(from + to) / 2} ${2 * low - 40} ${to} -40`, '#5d8a3c', 7) +
    [0.14, 0.26, 0.38, 0.5, 0.62, 0.74, 0.86]
      .map((t, n) => place(leaf, { at: at(t), turn: n % 2 ? 28 : -28, scale: 1 - 0.2 * (n % 3) }))
      .join('')
  );
};
/// Only very tall screens show this part.
const canopy =
  box(-188, -263, 1400, 200, '#4f9d5a') +
  Array.from({ length: 19 }, (_, n) => circle(-180 + n * 76, -84, 52, ['#4f9d5a', '#5aa862'][n % 2])).join('');
const lianas = liana(150, 66, 430) + liana(430, 50, 660) + liana(660, 74, 900) + canopy;

// --- the savanna ---------------------------------------------------------------------------------------------------
/// Trodden from house to house.
const trails = ['M118 436 Q250 400 400 372 T735 392 T910 486', 'M400 372 Q560 440 700 470']
  .map(way => line(way, '#f6dda0', 44, { opacity: 0.75 }))
  .join('');
const waterhole =
  oval(690, 494, 122, 40, '#dcb063') +
  oval(690, 492, 108, 32, gradient(['#8fdcf6', '#4fb4e4'])) +
  line('M632 488 q16 -6 32 0 t32 0 M700 504 q14 -5 28 0 t28 0', '#d6f2fd', 4) +
  place(things.reeds(70), { at: [786, 502] });
const dry_grass = rows([40, 536], [226, 446], [330, 540], [600, 552], [842, 372], [1000, 392], [560, 386])
  .map(([x, y], n) => place(things.tuft(26 + 6 * (n % 3), n % 2 ? '#b9a03c' : '#9db048'), { at: [x, y] }))
  .join('');

export default [
  ...Object.entries(specials).map(([name, art]) =>
    picture(`sprites/new_menu_spr/${name}.png`, { size: [124, 116], art: place(art, { at: [7, 7], scale: 0.73 }) }),
  ),
  backdrop('sprites/new_menu_spr/bg.png', farm(looks.summer, spots)),
  backdrop('sprites/new_menu_spr/bg_snow.png', farm(looks.winter, winter_spots)),
  backdrop(
    'sprites/bg/rm_menu_2.png',
    scene('pond reeds trees clouds sun', {
      add: oval(880, 566, 176, 78, '#efdca6') + oval(884, 572, 168, 74, '#86cb55'),
    }),
  ),
  backdrop(
    'sprites/bg/rm_menu_3.png',
    // An autumn sky is blue down to the sand.
    scene('savanna autumn acacias sun@270 clouds rocks', { add: trails + waterhole + dry_grass }),
  ),
  backdrop(
    'sprites/bg/rm_menu_4.png',
    scene('jungle palms bushes flowers', { add: crowns + knoll + jungle_trails + lianas }),
  ),
  picture('sprites/spr_sky.png', {
    size: [1500, 1000],
    density: 1,
    art:
      box(0, 0, 1500, 1000, gradient(['#3fa9ea', '#7cc9f5', '#d9f2fd', '#e9f8fd'])) +
      place(things.sun(66), { at: [340, 272] }),
  }),
  picture('sprites/spr_cloud_1.png', {
    size: [230, 130],
    origin: [0, 0],
    art: place(things.cloud(196), { at: [115, 112] }),
  }),
  picture('sprites/spr_cloud_2.png', {
    size: [190, 110],
    origin: [0, 0],
    art: place(things.cloud(160), { at: [95, 94] }),
  }),
  picture('sprites/spr_new_game.png', {
    size: [110, 110],
    art:
      place(signs.star('#f4695b'), { at: [55, 57], scale: 2.3 }) +
      place(signs.star('#ffd34d'), { at: [55, 57], scale: 1.5 }),
    rim: 3,
  }),
  picture('sprites/spr_sad_mark.png', {
    size: [120, 100],
    art:
      place(things.cloud(112, '#cfe0ee'), { at: [60, 78] }) +
      [44, 76].map(x => oval(x, 50, 5, 7, '#4a5a70')).join('') +
      line('M46 72 Q60 60 74 72', '#4a5a70', 5) +
      oval(36, 64, 4, 7, '#5fb7ea'),
    rim: [3, '#86a5c0'],
  }),
];
