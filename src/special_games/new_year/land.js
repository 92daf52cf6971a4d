// The winter land: an evening sky, snowy hills with a village on them, the road in front.
import {
  box,
  circle,
  darker,
  glow,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  random,
  rows,
  shape,
  things,
} from '#workshop';
import { band, edge, hill } from '../shared/land.js';

const folder = 'games/new_year/sprites/';
export const snow = { light: '#ffffff', soft: '#eaf3fd', shade: '#c9dcf3', far: '#8fa9dc' };
export const evening = ['#1d2a63', '#33478f', '#5a6fb8', '#9a9bd3', '#e6b9cf'];

// --- the sky -------------------------------------------------------------------------------------------------------
export const moon =
  circle(0, 0, 120, glow(['#fff7d855', '#fff7d800'])) +
  circle(0, 0, 40, gradient(['#fffbe8', '#ffeeb8'])) +
  rows([-12, -10, 8], [14, 6, 6], [-4, 18, 5])
    .map(([x, y, r]) => circle(x, y, r, '#f4dc9c', { opacity: 0.6 }))
    .join('');

/// A curtain of light that ripples across the sky.
export function lights(seed, colors) {
  const next = random(seed);
  const [phase, bend] = [next() * 6, 12 + next() * 12];
  const y = x => 70 + bend * Math.sin(x / 60 + phase) + 5 * Math.sin(x / 23 + phase);
  return Array.from({ length: 46 }, (_, n) => {
    const x = 4 + n * 7.3,
      high = 38 + 22 * Math.sin(n / 5 + phase) ** 2,
      fades = Math.sin((Math.PI * n) / 45);
    return box(
      x,
      y(x) - high,
      8.2,
      high + 14,
      gradient([`${colors[0]}00`, `${colors[0]}aa`, `${colors[1]}cc`, `${colors[1]}00`]),
      {
        opacity: (0.75 * fades).toFixed(2),
      },
    );
  }).join('');
}
export const auroras = rows(
  ['#7df0c0', '#5ad7e8'],
  ['#b48cf2', '#6fd8e8'],
  ['#8ff2b0', '#58c8f0'],
  ['#f09ad8', '#8aa0f5'],
  ['#9af5d0', '#6ab0f0'],
);
/// Small stars stand still in the sky, large ones drift in front of it.
const far_stars = (() => {
  const next = random('far stars');
  return Array.from({ length: 130 }, () =>
    circle(next() * 1440, 20 + next() * 330, 0.9 + next() * 1.3, '#ffffff', { opacity: (0.4 + next() / 2).toFixed(2) }),
  ).join('');
})();
const twinkle = (x, y, r) =>
  shape(
    `M${x} ${y - r} Q${x} ${y} ${x + r} ${y} Q${x} ${y} ${x} ${y + r} Q${x} ${y} ${x - r} ${y} Q${x} ${y} ${x} ${y - r}Z`,
    '#fff6d0',
  );
const stars =
  twinkle(12, 14, 9) + twinkle(46, 26, 6.5) + circle(31, 8, 1.8, '#ffffff') + circle(25, 31, 1.5, '#ffffff');
const sky = box(0, 0, 1440, 560, gradient(evening)) + far_stars + place(moon, { at: [1010, 205] });
const clouds = [
  place(things.cloud(250, '#c9d2f2'), { at: [150, 146] }),
  place(things.cloud(190, '#d3d9f6'), { at: [106, 146] }) + place(things.cloud(150, '#d3d9f6'), { at: [205, 150] }),
  place(things.cloud(210, '#c0caee'), { at: [165, 144], mirror: true }) +
    place(things.cloud(110, '#c0caee'), { at: [66, 152] }),
];

// --- hills ---------------------------------------------------------------------------------------------------------
const slopes = [
  [snow.soft, '#d6e4f7'],
  ['#f3f8ff', '#d3e2f6'],
  [snow.soft, '#cddef5'],
  ['#f6faff', '#d9e6f8'],
];
const ski_tracks = seed => {
  const next = random(seed);
  const from = 260 + next() * 380,
    sway = 40 + next() * 60;
  return [0, 9].map(dx => line(`M${from + dx} 60 q${sway} 60 0 130 t${sway * 0.6} 170`, '#b9cfec', 2.5)).join('');
};
const snowy_hill = ([light, dark], n) =>
  hill(900, 360, gradient([light, dark, '#b9cbec'])) +
  rows([250, 250, 90], [560, 190, 70], [450, 300, 130], [690, 300, 80])
    .map(([x, y, size]) => oval(x + n * 14, y, size, size * 0.13, '#c3d7f0', { opacity: 0.5 }))
    .join('') +
  ski_tracks(`hill ${n}`);

// --- what stands on them: the foot of each is its origin ------------------------------------------------------------
const cushion = (x, y, width, high = width * 0.2) =>
  shape(
    `M${x - width / 2} ${y + high * 0.4} C${x - width * 0.5} ${y - high} ${x - width * 0.2} ${y - high * 1.3} ${x} ${y - high} C${x + width * 0.25} ${y - high * 1.4} ${x + width * 0.5} ${y - high * 0.7} ${x + width / 2} ${y + high * 0.4} Q${x} ${y + high * 0.9} ${x - width / 2} ${y + high * 0.4}Z`,
    snow.light,
  );
const ground_snow = width =>
  oval(0, -1, width * 0.55, width * 0.07, '#ffffff') +
  oval(width * 0.1, 2, width * 0.45, width * 0.04, '#c6d9f0', { opacity: 0.7 });
const lit = (x, y, w, h) =>
  box(x - 8, y - 8, w + 16, h + 16, '#ffd98a', { round: 12, opacity: 0.28 }) +
  box(x, y, w, h, gradient(['#ffe9a8', '#ffc85a']), { round: 5, stroke: '#fff6e4', 'stroke-width': 4 }) +
  line(`M${x + w / 2} ${y} V${y + h} M${x} ${y + h / 2} H${x + w}`, '#fff6e4', 3);
export function house(wall, roof) {
  const thick =
    'M-92 -84 C-94 -98 -84 -104 -76 -110 L-8 -158 Q0 -164 8 -158 L76 -110 C84 -104 94 -98 92 -84 Q84 -74 74 -82 L0 -134 L-74 -82 Q-84 -74 -92 -84Z';
  return (
    ground_snow(190) +
    box(34, -154, 22, 44, darker(wall, 0.3)) +
    cushion(45, -154, 32, 9) +
    shape('M-70 0 L-70 -84 L0 -136 L70 -84 L70 0Z', gradient([lighter(wall, 0.15), wall])) +
    [-22, -44, -66].map(y => line(`M-69 ${y} H69`, darker(wall, 0.14), 2.5)).join('') +
    line('M-82 -80 L0 -138 L82 -80', roof, 14) +
    shape(thick, snow.light) +
    circle(0, -100, 11, '#ffd773', { stroke: '#fff6e4', 'stroke-width': 4 }) +
    box(-17, -54, 34, 54, darker(roof, 0.1), { round: 8 }) +
    circle(9, -26, 3, '#f6c445') +
    lit(-56, -56, 27, 28) +
    lit(30, -56, 27, 28) +
    cushion(-42, -26, 38, 6) +
    cushion(43, -26, 38, 6)
  );
}
const garland = [
  [-14, -30, '#ff5f5f'],
  [10, -38, '#ffd34d'],
  [-6, -52, '#5ac8fa'],
  [16, -22, '#ff8ad0'],
  [-20, -16, '#ffd34d'],
  [5, -68, '#ff5f5f'],
  [0, -12, '#5ac8fa'],
];
export const fir = (height, color, bare) => ground_snow(height * 0.4) + things.fir(height, color, !bare);
const lit_fir = (height, color) =>
  fir(height, color) +
  garland.map(([x, y, c]) => circle((x * height) / 100, (y * height) / 100, height * 0.021, c)).join('') +
  place(icon('star', { size: height * 0.2 }), { at: [0, -height * 0.93] });
const bare_tree = height => {
  const h = height / 100;
  return (
    ground_snow(height * 0.35) +
    line(
      `M0 0 Q${3 * h} ${-30 * h} 0 ${-60 * h} M${h} ${-34 * h} Q${14 * h} ${-44 * h} ${20 * h} ${-66 * h} M0 ${-44 * h} Q${-14 * h} ${-52 * h} ${-20 * h} ${-74 * h} M0 ${-58 * h} L${6 * h} ${-86 * h}`,
      '#80604f',
      6 * h,
    ) +
    rows([-20, -76, 17], [0, -88, 20], [20, -72, 17], [-4, -66, 18], [12, -58, 12])
      .map(([x, y, r]) => circle(x * h, y * h, r * h, '#dce9f8'))
      .join('') +
    rows([-21, -79, 14], [-1, -91, 16], [19, -75, 13])
      .map(([x, y, r]) => circle(x * h, y * h, r * h, snow.light))
      .join('')
  );
};
export const lantern =
  ground_snow(50) +
  circle(0, -128, 44, glow(['#ffe08a88', '#ffe08a00'])) +
  line('M0 0 V-112', '#454a6b', 8) +
  box(-12, -8, 24, 8, '#454a6b', { round: 3 }) +
  box(-13, -146, 26, 34, gradient(['#fff3c4', '#ffc85a']), { round: 5, stroke: '#454a6b', 'stroke-width': 5 }) +
  shape('M-20 -146 L0 -162 L20 -146Z', '#454a6b') +
  cushion(0, -154, 34, 9);
export const snowman = ground_snow(120) + icon('snowman-without-snow', { at: [0, -74], size: 156 });
const boulder = (width, color) =>
  things.rock(width, color) + cushion(-width * 0.03, -width * 0.42, width * 0.62, width * 0.13);
const ice =
  oval(0, -18, 76, 18, '#ffffff') +
  oval(0, -18, 66, 13, gradient(['#a8def5', '#7fc4ec'])) +
  line('M-34 -20 l22 -3 M4 -13 l28 -4', '#ffffff', 3.5, { opacity: 0.9 });
const standing = {
  spr_house_1: [[200, 174], house('#c8744f', '#8c3f3a')],
  spr_house_2: [[200, 174], house('#d9a45c', '#3f7f8c')],
  spr_snowman: [[150, 162], snowman],
  spr_flashlight: [[92, 178], lantern],
  spr_stone_1596: [[80, 54], boulder(66, '#9aa6c4')],
  spr_stone_2597: [[84, 58], boulder(72, '#a8a4c0')],
  spr_ice: [[160, 40], ice],
  spr_tree_1: [[170, 224], fir(206, '#3f8a7c')],
  spr_tree_2: [[156, 206], fir(188, '#4a9a86')],
  spr_tree_3: [[138, 182], fir(166, '#35786f')],
  spr_tree_4: [[166, 230], lit_fir(200, '#3a8a6a')],
  spr_tree_5: [[130, 196], bare_tree(176)],
  spr_tree_6: [[118, 156], fir(140, '#56a58e')],
  spr_tree_7: [[120, 174], bare_tree(152)],
  fir_tree: [[198, 270], lit_fir(240, '#2f8a5f')],
  wood_white_1: [[121, 160], fir(144, '#5fa89a')],
  wood_white_2: [[110, 160], bare_tree(140)],
  wood_white_3: [[137, 180], fir(164, '#4a9a86')],
  bush1: [[170, 104], things.bush(150, '#d9e6f6') + cushion(0, -58, 100, 16)],
  bush2: [[150, 94], things.bush(130, '#cfe0f4', '#e5484d') + cushion(0, -50, 86, 14)],
  boxes1: [
    [120, 90],
    icon('wrapped-gift', { at: [-26, -34], size: 70 }) + icon('wrapped-gift', { at: [32, -26], size: 54 }),
  ],
  boxes2: [[90, 80], icon('wrapped-gift', { at: [0, -36], size: 74 })],
  candel: [[60, 90], icon('candle', { at: [0, -42], size: 84 })],
};

// --- snow fields without end -----------------------------------------------------------------------------------------
/// The ground begins this far below the picture's top, to leave room for trees.
const far_top = 74,
  near_top = 136;
const far_edge = edge(1440, rows([2, 16, 0], [3, 9, 1], [5, 5, 2]));
const far_field = (() => {
  const next = random('far wood');
  const wood = Array.from({ length: 46 }, (_, n) => {
    const x = 20 + n * 30.6 + next() * 14;
    const high = 42 + next() * 24,
      y = far_top - 6 - far_edge(x) + next() * 12;
    return place(things.fir(Math.min(high, y - 1), next() > 0.5 ? '#7d97cd' : '#8aa4d8'), { at: [x, y] });
  });
  return wood.join('') + band(1440, 150 + far_top, far_top, far_edge, gradient(['#b7c9ee', '#a9bfe8', '#9fb5e2']));
})();
const near_edge = edge(1440, rows([1, 10, 2], [3, 8, 0]));
const near_field = (() => {
  const next = random('near field');
  const drifts = Array.from({ length: 18 }, () => {
    const size = 40 + next() * 70;
    return oval(size + next() * (1440 - 2 * size), near_top + 50 + next() * 180, size, size * 0.12, '#a9c1e6', {
      opacity: 0.5,
    });
  });
  const stand = (art, x, down, scale = 1) => place(art, { at: [x, near_top - near_edge(x) + down], scale });
  return [
    band(1440, 280 + near_top, near_top, near_edge, gradient(['#e3edfc', '#cbdaf4', '#b9cbee'])),
    ...drifts,
    stand(fir(120, '#4a9a86'), 90, 24),
    stand(snowman, 250, 44, 0.62),
    stand(boulder(60, '#9aa6c4'), 420, 30),
    stand(fir(96, '#56a58e'), 560, 18),
    stand(fir(132, '#3f8a7c'), 610, 34),
    stand(lantern, 800, 38, 0.72),
    stand(bare_tree(120), 980, 30),
    stand(fir(110, '#4a9a86'), 1180, 28),
    stand(boulder(44, '#a8a4c0'), 1300, 40),
  ].join('');
})();

// --- the road ------------------------------------------------------------------------------------------------------
function road(seed) {
  const next = random(seed);
  const crumbs = Array.from({ length: 8 }, () =>
    oval(8 + next() * 104, 14 + next() * 34, 2 + next() * 4, 1.5 + next() * 1.5, next() > 0.4 ? '#ffffff' : '#b7cdea'),
  );
  return (
    box(0, 4, 120, 56, gradient(['#ffffff', '#eef5fd', '#dbe8f7', '#d3e2f5'])) +
    box(0, 17, 120, 4, '#bcd1ec') +
    box(0, 33, 120, 5, '#b3cae8') +
    crumbs.join('')
  );
}
/// A hare has hopped along here.
const tracks = (x, y, count) =>
  Array.from({ length: count }, (_, n) =>
    rows([0, 0, 4], [0, 9, 4], [16, 1, 3], [16, 8, 3])
      .map(([dx, dy, r]) => oval(x + n * 46 + dx, y + dy + 5 * Math.sin(n * 1.4), r * 1.5, r * 0.7, '#a9c4e6'))
      .join(''),
  ).join('');
const bank_high = 260;
const bank = (() => {
  const next = random('bank');
  const drifts = Array.from({ length: 20 }, () => {
    const size = 26 + next() * 44;
    return oval(
      size + next() * (600 - 2 * size),
      46 + next() * 150,
      size,
      size * 0.15,
      next() > 0.5 ? '#ffffff' : '#b9d0ee',
      { opacity: 0.6 },
    );
  });
  const sparkles = Array.from({ length: 40 }, () =>
    circle(6 + next() * 588, 34 + next() * 190, 1 + next() * 1.8, '#ffffff'),
  );
  const humps = Array.from({ length: 10 }, (_, n) => oval(30 + n * 60, 24, 37, 12 + (n % 3) * 2, '#ffffff'));
  return [
    ...humps,
    box(0, 22, 600, bank_high - 22, gradient(['#ffffff', '#edf4fd', '#dde9f8', '#d0e1f5', '#c3dcf2'])),
    ...drifts,
    ...sparkles,
    tracks(30, 150, 8),
    place(boulder(40, '#9aa6c4'), { at: [330, 78] }),
    place(things.tuft(22, '#8fb0a8'), { at: [120, 62] }),
    place(things.tuft(18, '#8fb0a8'), { at: [500, 70] }),
    place(fir(74, '#4a9a86'), { at: [452, 196] }),
    place(fir(56, '#56a58e'), { at: [492, 206] }),
    place(boulder(34, '#a8a4c0'), { at: [90, 214] }),
  ].join('');
})();

// --- the bar and the mark in it ----------------------------------------------------------------------------------------
const bar_icon =
  circle(35, 35, 33, gradient(['#6fc3f2', '#3f86c4']), { stroke: '#ffffff', 'stroke-width': 4 }) +
  icon('sled', { at: [35, 36], size: 46 });

/// Snow lies on the bar, and light shines on its filling.
const snowed_in =
  box(40, 26, 340, 11, '#ffffff', { round: 6, opacity: 0.4 }) +
  shape(
    'M22 16 C26 2 60 -2 86 4 C130 -3 190 3 236 1 C290 -3 340 2 372 3 C392 4 400 10 400 17 C396 24 388 20 382 17 C378 30 370 28 367 17 C340 12 322 14 300 14 C296 24 290 23 287 14 C230 15 190 13 150 14 C146 28 138 27 134 15 C110 13 90 14 70 15 C66 25 58 25 55 16 C42 22 26 26 22 16Z',
    '#ffffff',
    { stroke: '#cfe3f5', 'stroke-width': 1.5 },
  );
const finish_line = [0, 1, 2, 3].map(n => box(48 + (n % 2) * 12, 4 + n * 14, 12, 14, '#d8343c')).join('');

export default [
  picture(`${folder}spr_new_yaer_sky.png`, { size: [1440, 560], origin: [720, 397], density: 0.75, art: sky }),
  ...auroras.map((colors, n) =>
    picture(`${folder}northern_lights_${n}.png`, {
      size: [344, 98],
      density: 0.75,
      art: lights(`aurora ${n}`, colors),
    }),
  ),
  picture(`${folder}stars_sky.png`, { size: [56, 38], art: stars }),
  ...slopes.map((slope, n) =>
    picture(`${folder}new_year_hill_${n}.png`, {
      size: [900, 360],
      origin: [450, 360],
      density: 1,
      art: snowy_hill(slope, n),
    }),
  ),
  picture(`${folder}new_year_hill_last.png`, {
    size: [900, 270],
    origin: [450, 270],
    density: 1,
    art: shape(
      'M0 270 C20 150 70 105 160 96 C320 70 560 66 740 84 C830 92 880 150 900 270Z',
      gradient([snow.light, ...slopes[0]]),
    ),
  }),
  picture(`${folder}hill_last.png`, {
    size: [420, 60],
    density: 1,
    art: hill(420, 60, gradient([snow.light, '#d6e4f7'])),
  }),
  ...Object.entries(standing).map(([name, [size, art]]) => {
    const origin = [size[0] / 2, size[1] - 8];
    return picture(`${folder}${name}.png`, { size, origin, density: 1.5, art: place(art, { at: origin }) });
  }),
  picture(`${folder}fhill.png`, { size: [1440, 150 + far_top], origin: [720, far_top], density: 1, art: far_field }),
  picture(`${folder}fhill2.png`, {
    size: [1440, 280 + near_top],
    origin: [720, near_top],
    density: 1.25,
    art: near_field,
  }),
  picture(`${folder}spr_road_front_new_year.png`, { size: [600, bank_high], origin: [0, 0], art: bank }),
  ...[0, 1, 2].map(n =>
    picture(`sprites/spr_new_year_road_${n}.png`, { size: [120, 60], origin: [0, 0], art: road(`snow road ${n}`) }),
  ),
  ...clouds.map((art, n) => picture(`sprites/spr_new_year_cloud_${n}.png`, { size: [300, 170], density: 1, art })),
  picture('sprites/spr_new_year_bar_overlay.png', { size: [420, 90], art: snowed_in }),
  picture('sprites/spr_new_year_road_part1.png', {
    size: [120, 31],
    origin: [0, 0],
    art: road('finish') + finish_line,
  }),
  picture('sprites/spr_new_year_bar_icon.png', { size: 70, art: bar_icon }),
];
