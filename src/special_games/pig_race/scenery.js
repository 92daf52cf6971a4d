// The land that the pig runs through, from the sky to the grass in front of the road.
import {
  box,
  circle,
  darker,
  glow,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  random,
  rows,
  shape,
  soft,
  things,
} from '#workshop';

const greens = { far: '#a9dcb4', hill: '#9bd873', meadow: '#86cf56', front: '#6fba42' };

// --- the sky -------------------------------------------------------------------------------------------------------
const sky =
  box(0, 0, 1440, 460, gradient(['#3fa9ea', '#7fcbf5', '#c9ecfb', '#f2fbff'])) +
  box(0, 459, 1440, 61, '#f2fbff') + // down to the lowest dip of the far meadow
  place(things.sun(96), { at: [905, 225] }) +
  circle(905, 225, 250, glow(['#fff6b866', '#fff6b800']));

// --- hills ---------------------------------------------------------------------------------------------------------
/// A hill is a plain wave, so that the game can compute where its trees stand.
const crest = (width, height, low = 0) =>
  Array.from({ length: 41 }, (_, n) => {
    const share = n / 40;
    return `${share * width} ${low + height * (0.5 + 0.5 * Math.cos(2 * Math.PI * share))}`;
  }).join(' L');
const hill = (width, height, color, ...on_it) =>
  shape(`M0 ${height} L${crest(width, height)} Z`, gradient([lighter(color, 0.28), color, darker(color, 0.04)])) +
  on_it.join('');
const furrows = (x, y, width) =>
  shape(
    `M${x} ${y} q${width * 0.5} ${-width * 0.12} ${width} 0 l${width * 0.16} 54 q${-width * 0.66} -30 ${-width * 1.32} 0Z`,
    '#e7cf7f',
  ) +
  [0.14, 0.38, 0.62, 0.86]
    .map(share => line(`M${x + width * share} ${y - 8} l${(share - 0.5) * width * 0.32} 46`, '#d3b45f', 5))
    .join('');
const path_up = (x, y, height) =>
  shape(
    `M${x - 22} ${y} C${x + 40} ${y - height * 0.4} ${x - 50} ${y - height * 0.6} ${x} ${y - height} l7 0 C${x - 36} ${y - height * 0.6} ${x + 66} ${y - height * 0.4} ${x + 22} ${y}Z`,
    '#f2dcae',
  );

/// An endless band: its right edge continues at its left one.
function band(width, height, waves, paint, ...on_it) {
  const points = Array.from({ length: 73 }, (_, n) => {
    const turn = (2 * Math.PI * n) / 72;
    const rise = waves.reduce((sum, [times, high, from]) => sum + high * Math.sin(turn * times + from), 0);
    return `${(n * width) / 72} ${40 - rise}`;
  });
  return shape(`M0 ${height} L${points.join(' L')} L${width} ${height}Z`, paint) + on_it.join('');
}
const far_trees = (() => {
  const next = random('far trees');
  return Array.from({ length: 26 }, (_, n) => {
    const [x, y] = [30 + n * 54 + next() * 22, 70 + next() * 26];
    const crown = rows([-10, -8, 9], [0, -14, 11], [11, -7, 9]).map(([dx, dy, r]) => circle(dx, dy, r, '#93cfa2'));
    return place(crown.join(''), { at: [x, y], scale: 0.6 + next() * 0.5 });
  }).join('');
})();
const blooms = (seed, count, from, to, width, size = 1) => {
  const next = random(seed);
  return Array.from({ length: count }, () =>
    place(things.flower(15, ['#ffffff', '#ffd9ec', '#fff3a8', '#ffb3c7'][Math.floor(next() * 4)]), {
      at: [24 + next() * (width - 48), from + next() * (to - from)],
      scale: size * (0.8 + next() * 0.5),
    }),
  ).join('');
};
const meadow_things =
  place(things.fence(0, 330, '#f0d2a2'), { at: [180, 84], scale: 0.72 }) +
  place(things.bush(120, '#6fbf45'), { at: [470, 66] }) +
  place(things.hay(86), { at: [760, 92] }) +
  place(things.hay(64), { at: [826, 100] }) +
  place(things.bush(150, '#7bc850', '#f2607d'), { at: [1060, 78] }) +
  place(things.rock(54), { at: [1200, 96] }) +
  place(things.tuft(30), { at: [620, 70] }) +
  place(things.tuft(26), { at: [960, 80] });

// --- the road ------------------------------------------------------------------------------------------------------
const road_height = 82;
function road(seed) {
  const next = random(seed);
  const pebbles = Array.from({ length: 7 }, () =>
    oval(14 + next() * 164, 22 + next() * 26, 3 + next() * 5, 2 + next() * 2.5, next() > 0.5 ? '#d9b87c' : '#fbeecb'),
  );
  const blades = Array.from({ length: 13 }, (_, n) =>
    place(things.tuft(9 + next() * 7, n % 2 ? '#7cc552' : '#69b343'), { at: [8 + n * 14.6, 14] }),
  );
  return (
    blades.join('') +
    box(0, 11, 192, road_height - 11, gradient(['#f8e6bd', '#f2dcae', '#e6c88f', '#dcba7c'])) +
    box(0, 11, 192, 4, '#cfe59a') +
    pebbles.join('')
  );
}
const verge = (() => {
  const next = random('verge');
  const blades = Array.from({ length: 96 }, (_, n) =>
    place(things.tuft(13 + next() * 12, ['#86cf56', '#78c24a', '#93d962'][n % 3]), {
      at: [5 + n * 10, 27 + next() * 3],
    }),
  );
  const cushions = rows([110, 74, 60], [330, 92, 74], [560, 70, 54], [800, 88, 66]).map(([x, y, size]) =>
    oval(x, y, size, size * 0.22, '#7cc74d', { opacity: 0.6 }),
  );
  return (
    blades.join('') +
    box(0, 24, 960, 136, gradient(['#86cf56', '#78c24a', greens.front])) +
    cushions.join('') +
    blooms('verge', 16, 56, 140, 960, 1.25) +
    place(things.rock(44), { at: [455, 78] }) +
    place(things.rock(30), { at: [700, 112] })
  );
})();

// --- trees and bushes, their foot at the origin --------------------------------------------------------------------
const apples = (points, size) =>
  points
    .map(([x, y]) => circle(x, y, size, '#f0524f') + circle(x - size * 0.3, y - size * 0.3, size * 0.3, '#ffb0a8'))
    .join('');
const grown = {
  spr_trees1: [[50, 110], [25, 106], place(things.fir(104, '#5bab63'), { scale: [0.62, 1] })],
  spr_trees2: [[155, 185], [77, 181], things.tree(178, '#79c24a')],
  spr_trees3: [[64, 110], [32, 106], place(things.tree(104, '#8fd05a', '#b98a62'), { scale: [0.86, 1] })],
  spr_trees4: [[104, 127], [52, 123], things.tree(121, '#63b04a')],
  spr_ap_tree0: [
    [155, 185],
    [77, 181],
    things.tree(178, '#74bf48') +
      apples(rows([-30, -108], [-8, -134], [18, -112], [34, -126], [4, -92], [-22, -86]), 6),
  ],
  spr_ap_tree1: [
    [142, 242],
    [71, 238],
    place(things.tree(234, '#82c94f'), { scale: [0.84, 1] }) +
      apples(rows([-30, -150], [-6, -182], [24, -150], [32, -172], [2, -128]), 7),
  ],
  spr_back_tree: [[130, 190], [65, 186], place(things.fir(182, '#4f9f6a'), {})],
  spr_bush0: [[220, 122], [110, 118], things.bush(205, '#6dbb45')],
  spr_bush1: [[110, 76], [55, 73], things.bush(102, '#7cc74d')],
  spr_bush2: [[134, 86], [67, 83], things.bush(124, '#6dbb45', '#f2607d')],
  spr_bush3: [[96, 76], [48, 73], things.bush(88, '#8ad05c')],
  spr_bush6: [[110, 44], [55, 40], place(things.bush(104, '#74c14a'), { scale: [1, 0.68] })],
  spr_bush7: [[142, 64], [71, 60], place(things.bush(134, '#66b443'), { scale: [1, 0.75] })],
  spr_bush_frnt0: [[145, 90], [72, 85], things.bush(136, '#7ecb50', '#ffffff')],
  spr_bush_frnt1: [[145, 90], [72, 85], things.bush(136, '#72bf48', '#ffd34d')],
};

// --- clouds --------------------------------------------------------------------------------------------------------
const puffs = [
  place(things.cloud(270), { at: [150, 150] }),
  place(things.cloud(190), { at: [110, 150] }) + place(things.cloud(150), { at: [205, 156] }),
  place(things.cloud(220), { at: [165, 148], mirror: true }) + place(things.cloud(110), { at: [66, 156] }),
];

const flag = (x, y) =>
  line(`M${x} ${y} V${y - 118}`, '#b9784a', 7) +
  soft(`M${x + 5} ${y - 114} L${x + 44} ${y - 100} L${x + 5} ${y - 84}Z`, '#ff8a4c', 5) +
  circle(x, y - 121, 6, '#ffd34d');

export default [
  picture('sprites/pigRace/spr_skyPR.png', { size: [1440, 520], origin: [720, 397], density: 0.75, art: sky }),
  picture('sprites/pigRace/spr_hill.png', {
    size: [1100, 260],
    origin: [550, 260],
    density: 1,
    art: hill(1100, 260, greens.hill, furrows(610, 120, 150)),
  }),
  picture('sprites/pigRace/spr_hill2.png', {
    size: [1300, 320],
    origin: [650, 320],
    density: 1,
    art: hill(1300, 320, '#93d26c', path_up(640, 330, 322)),
  }),
  picture('sprites/pigRace/spr_hill3.png', {
    size: [960, 210],
    origin: [480, 210],
    density: 1,
    art: hill(960, 210, '#a5dd7c'),
  }),
  picture('sprites/pigRace/fhill.png', {
    size: [1440, 176],
    origin: [720, 40],
    density: 1,
    art: band(
      1440,
      176,
      rows([2, 16, 0], [3, 9, 1], [5, 5, 2]),
      gradient([lighter(greens.far, 0.2), greens.far]),
      far_trees,
    ),
  }),
  picture('sprites/pigRace/fhill2.png', {
    size: [1440, 420],
    origin: [720, 40],
    density: 1.25,
    art: band(
      1440,
      420,
      rows([1, 10, 2], [3, 8, 0]),
      gradient(['#a3dd74', greens.meadow, '#74bf49']),
      meadow_things,
      blooms('meadow', 26, 110, 260, 1440),
    ),
  }),
  picture('sprites/pigRace/shadow.png', { size: [150, 24], art: oval(75, 12, 74, 11, '#4d3a12', { opacity: 0.3 }) }),
  picture('sprites/pigRace/spr_grass_front.png', { size: [960, 160], origin: [0, 0], art: verge }),
  ...[0, 1, 2].map(n =>
    picture(`sprites/spr_pig_race_road_${n}.png`, { size: [192, road_height], origin: [0, 0], art: road(`road ${n}`) }),
  ),
  ...puffs.map((art, n) => picture(`sprites/spr_pig_race_cloud_${n}.png`, { size: [300, 170], density: 1, art })),
  picture('sprites/spr_pig_race_start.png', { size: [90, 140], origin: [20, 134], art: flag(20, 134) }),
  ...Object.entries(grown).map(([name, [size, origin, art]]) =>
    picture(`saved_sprites/${name}.png`, { size, origin, density: 1.5, art: place(art, { at: origin }) }),
  ),
];
