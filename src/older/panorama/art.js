// The wide landscape of the panorama menu, and what stands in it.
import {
  box,
  darker,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  random,
  rows,
  skeleton,
  things,
} from '#workshop';
import { also_as, idle, pieces, portrait, puppet, run, still } from '#puppets';
import { looks } from '../../menus/art.js';
import { house_of } from '../../menus/animals/art.js';

// --- the land ------------------------------------------------------------------------------------------------------
/// The game repeats the picture from `seam` on, so both ends match there: the road is level, and nothing crosses it.
const [width, height, seam] = [1940, 800, 522];
const middle_of_room = 112.5; // only tall screens show what lies above
const road = rows([-60, 440], [250, 400], [seam, 400], [836, 520], [1224, 350], [1624, 495], [width, 400])
  .map(([x, y], n, all) => {
    if (!n) return `M${x} ${y}`;
    const half = (all[n - 1][0] + x) / 2;
    return `C${half} ${all[n - 1][1]} ${half} ${y} ${x} ${y}`;
  })
  .join(' ');
/// Where the signs stand, in either season: x, y, and half their width.
const signs = rows(
  [464, 200, 180],
  [447, 447, 120],
  [836, 390, 180],
  [851, 180, 110],
  [1224, 200, 180],
  [1252, 420, 110],
  [1624, 370, 180],
  [1604, 190, 110],
  [1990, 243, 110],
  [2004, 370, 120],
).flatMap(sign => [sign, [sign[0] - (width - seam), ...sign.slice(1)]]);

function land({ grass, path, tree, small }) {
  const next = random('panorama');
  const is_free = ([x, y]) =>
    Math.abs(x - seam) > 70 &&
    x > 40 &&
    x < width - 70 &&
    signs.every(([sx, sy, wide]) => Math.hypot((x - sx) / (wide + 20), (y - sy - 30) / 130) > 1);
  const scattered = (count, draw) =>
    Array.from({ length: count }, () => [next() * width, next() * height - middle_of_room])
      .filter(is_free)
      .map(at => [at, draw(next)]);
  const on_grass = [...scattered(130, tree), ...scattered(200, small)].sort(([a], [b]) => a[1] - b[1]);
  const shades = Array.from({ length: 60 }, () => [next() * width, next() * height])
    .filter(([x]) => Math.abs(x - seam) > 190 && x < width - 190)
    .map(([x, y]) => oval(x, y, 90 + next() * 90, 30 + next() * 40, lighter(grass[1], 0.18), { opacity: 0.45 }));
  return (
    box(0, 0, width, height, gradient(grass)) +
    shades.join('') +
    place(
      line(road, darker(path, 0.12), 54) +
        line(road, path, 46) +
        on_grass.map(([at, art]) => place(art, { at })).join(''),
      { at: [0, middle_of_room] },
    )
  );
}

// --- the places of the animals -------------------------------------------------------------------------------------
/// Houses around a green, each with its animal. They bounce in turn.
const bounce = from => ({
  scale: rows(
    [0, 1, 1],
    [from, 1, 1, 'smooth'],
    [from + 8, 1.04, 0.95, 'smooth'],
    [from + 18, 0.98, 1.04, 'smooth'],
    [from + 28, 1, 1],
  ),
});
function village({ ground, behind, houses, before }, origin) {
  const homes = houses.map(([name, x, y, wide]) => ({
    at: [x, y],
    svg: place(still(house_of(name), [wide, wide * 0.93], { animation: 'joy', frame: 15, skin: 'animal' }), {
      at: [x - wide / 2, y - wide * 0.93],
    }),
  }));
  return pieces({
    size: [360, 270],
    origin,
    pieces: {
      ground: { svg: ground + behind },
      ...Object.fromEntries(homes.map((home, n) => [`home_${n}`, home])),
      front: { svg: before },
    },
    animations: {
      idle: { frames: 180, moves: Object.fromEntries(homes.map((_, n) => [`home_${n}`, bounce(20 + 50 * n)])) },
    },
  });
}
const green = color => oval(180, 222, 176, 44, darker(color, 0.16)) + oval(180, 218, 174, 42, color);
const at = (art, x, y) => place(art, { at: [x, y] });
const snowman = icon('snowman', { at: [318, 226], size: 56 });
const fir = (x, y, high) => at(things.fir(high, '#4b9c8a', true), x, y);

const villages = {
  menu_part_1: [
    [180, 265],
    [
      ['horse', 82, 214, 120],
      ['cow', 272, 212, 124],
      ['pig', 176, 250, 112],
    ],
    ['#b5e07c', at(things.windmill(190), 180, 196), at(things.hay(60), 320, 250)],
  ],
  menu_part_2: [
    [180, 265],
    [
      ['sheep', 80, 206, 112],
      ['duck', 268, 208, 112],
      ['cat', 92, 256, 104],
    ],
    ['#a9dc8a', at(things.tree(150), 176, 184) + oval(230, 236, 82, 25, '#6cc9ee'), at(things.reeds(54), 308, 250)],
  ],
  menu_part_3: [
    [180, 265],
    [
      ['ostrich', 84, 210, 116],
      ['lama', 272, 210, 124],
      ['goat', 178, 250, 108],
    ],
    ['#ecd28a', at(things.acacia(190), 178, 196), at(things.tuft(34, '#b9a03c'), 318, 246)],
  ],
  menu_part_4: [
    [220, 75],
    [
      ['chameleon', 86, 212, 112],
      ['turtle', 272, 212, 114],
      ['ant', 178, 250, 106],
    ],
    [
      '#86c96a',
      at(things.palm(190), 150, 196) + at(things.palm(150), 214, 192),
      at(things.bush(50, '#5aa862'), 322, 250),
    ],
  ],
};
const in_both_seasons = ([origin, houses, [color, behind, before]]) =>
  also_as(
    village({ ground: green(color), behind, houses, before }, origin),
    'new_year',
    village(
      {
        ground: green('#f4f9fd'),
        behind: fir(60, 150, 110) + fir(180, 150, 140) + fir(300, 150, 110),
        houses,
        before: snowman,
      },
      origin,
    ),
  );

// --- the special games ---------------------------------------------------------------------------------------------
/// Each on its own small hill: what stands still, and what moves.
function hill(name, { behind = '', hero, moves }) {
  const ground = color => oval(130, 182, 120, 32, darker(color, 0.16)) + oval(130, 178, 118, 30, color);
  const drawn = color =>
    pieces({
      size: [260, 220],
      pieces: { ground: { svg: ground(color) + behind }, hero: { svg: hero, at: [130, 170] } },
      animations: { idle: { frames: 120, moves: { hero: moves } } },
    });
  return skeleton(`sprites/menu/${name}.json`, also_as(drawn('#b5e07c'), 'new_year', drawn('#f4f9fd')));
}
const hop = { move: rows([0, 0, 0, 'smooth'], [20, 0, -14, 'smooth'], [40, 0, 0], [120, 0, 0]) };
const sway = { turn: rows([0, -3, 'smooth'], [60, 3, 'smooth'], [120, -3]) };
const running_pig = still(puppet('pig', 'front', { motions: { run: run({ speed: 5 }) } }), [130, 100], {
  animation: 'run',
  frame: 6,
});
const sitting_cat = still(puppet('cat', 'front', { motions: { idle: idle() } }), [110, 92], { animation: 'idle' });
const slingshot =
  line('M0 60 V6 Q-34 -6 -32 -54 M0 6 Q34 -6 32 -54', '#a9683c', 18) + line('M-32 -54 Q0 6 32 -54', '#f4695b', 9);

export default [
  picture('sprites/bg/tesk_main_menu_bg.png', { size: [width, height], density: 1.5, art: land(looks.summer) }),
  picture('sprites/bg/tesk_main_menu_bg_new_year.png', {
    size: [width, height],
    density: 1.5,
    art: land(looks.winter),
  }),
  ...Object.entries(villages).map(([name, given]) => skeleton(`sprites/menu/${name}.json`, in_both_seasons(given))),
  hill('hippodrome', {
    behind: line('M24 170 H236', '#f2dda8', 22) + icon('chequered-flag', { at: [206, 92], size: 90 }),
    hero: at(running_pig, 44, 76),
    moves: hop,
  }),
  hill('shooting_pigs', {
    hero: place(slingshot, { at: [130, 116] }) + icon('red-apple', { at: [130, 84], size: 46 }),
    moves: sway,
  }),
  hill('cat_water', {
    behind: rows([50, 60], [90, 30], [170, 26], [212, 62])
      .map(([x, y]) => line(`M${x} ${y} v16`, '#4fa9e3', 6))
      .join(''),
    hero: at(sitting_cat, 78, 90) + icon('umbrella', { at: [130, 74], size: 110 }),
    moves: sway,
  }),
  hill('paiting_icon', {
    hero: icon('artist-palette', { at: [122, 116], size: 130 }) + icon('paintbrush', { at: [178, 74], size: 84 }),
    moves: sway,
  }),
  hill('tesk_arhive_facts_original_size', {
    hero: place(portrait('dog', 92), { at: [84, 12] }) + icon('open-book', { at: [130, 130], size: 140 }),
    moves: hop,
  }),
  hill('new_year_menu', {
    behind: fir(50, 168, 110) + fir(220, 160, 90),
    hero: icon('sled', { at: [130, 138], size: 120 }) + icon('wrapped-gift', { at: [134, 92], size: 60 }),
    moves: hop,
  }),
];
