// What each animal's house looks like from outside. Nobody needs to read: the house itself shows who lives there.
// Drawn around the middle of its threshold, about 200 wide and 170 high, with a round doorway left open.
import { icon } from './icons.js';
import * as things from './scenery.js';
import { circle, clip, darker, edge, gradient, lighter, line, oval, place, random, rows, shape } from './shapes.js';

/// Drawn in the opposite direction to the walls, so it cuts a hole into them.
const hole = 'M46 0 V-62 A46 46 0 0 0 -46 -62 V0Z';
const frame = color => shape(hole, 'none', { stroke: color, 'stroke-width': 7 });

/// Walls of any outline, with something painted on them.
const built = (outline, color, painted = '', rim = lighter(color, 0.55)) =>
  shape(`${outline} ${hole}`, gradient([lighter(color, 0.14), color]), edge(color)) +
  clip(`${outline} ${hole}`, painted) +
  shape(outline, 'none', edge(color)) +
  frame(rim);

const walls = 'M-76 0 V-92 L0 -148 L76 -92 V0Z';
const dome = 'M-94 0 C-98 -92 -62 -160 0 -160 C62 -160 98 -92 94 0Z';
const gable = color =>
  shape(
    'M0 -166 L96 -94 Q100 -84 90 -82 L82 -82 L0 -140 L-82 -82 L-90 -82 Q-100 -84 -96 -94Z',
    gradient([lighter(color, 0.12), color]),
    edge(color),
  );
const barn_walls = 'M-78 0 V-88 L-58 -130 L0 -156 L58 -130 L78 -88 V0Z';
const barn_roof = color =>
  line('M-86 -84 L-62 -134 L0 -161 L62 -134 L86 -84', darker(color, 0.2), 20) +
  line('M-86 -84 L-62 -134 L0 -161 L62 -134 L86 -84', color, 15);
const planks = color => [-62, -31, 0, 31, 62].map(x => line(`M${x} 0 V-160`, darker(color, 0.1), 2)).join('');
const spots = (color, all) =>
  all.map(([x, y, rx, ry, turn = 0]) => place(oval(0, 0, rx, ry, color), { at: [x, y], turn })).join('');
const both = (x, draw) => draw + place(draw, { mirror: true });
const bushes = both(0, place(things.bush(38, '#62b03e'), { at: [-80, 2] }));
const reeds = place(things.reeds(70), { at: [-88, 4] }) + place(things.reeds(54), { at: [82, 4] });
const wave = (y, color) => line(`M-100 ${y} q12 -7 25 0 t25 0 t25 0 t25 0 t25 0 t25 0 t25 0 t25 0`, color, 5);
const straw = (count, color) => {
  const next = random('straw');
  return Array.from({ length: count }, () => [next() * 200 - 100, -next() * 160])
    .map(([x, y]) => line(`M${x} ${y} l${x * -0.06} -16`, color, 3))
    .join('');
};

/// A spider's web: threads from the middle of the wall, and shorter ones hanging between them.
const threads = [0, 36, 72, 108, 144, 180];
const from_middle = (wide, high, degrees) => {
  const angle = (degrees * Math.PI) / 180;
  return `${wide * Math.cos(angle)} ${-62 - high * Math.sin(angle)}`;
};
const web =
  threads.map(angle => line(`M0 -62 L${from_middle(120, 110, angle)}`, '#ffffff', 2.5)).join('') +
  [64, 82, 100]
    .map(r => {
      const sag = angle => `Q${from_middle(r * 0.84, r * 0.84, angle - 18)} `;
      const knots = threads.map((angle, n) => (n ? sag(angle) : 'M') + from_middle(r, r, angle));
      return line(knots.join(' '), '#ffffff', 2.5);
    })
    .join('');

/// One plate of a turtle's shell.
function six_sided(x, y, r) {
  const corners = Array.from({ length: 6 }, (_, n) => {
    const angle = (n * Math.PI) / 3;
    return [x + r * Math.cos(angle), y + r * Math.sin(angle)].map(value => value.toFixed(1)).join(' ');
  });
  return `M${corners.join('L')}Z`;
}
const plates = [
  [0, -134, 22],
  [-44, -112, 20],
  [44, -112, 20],
  [-70, -64, 19],
  [70, -64, 19],
  [-74, -20, 17],
  [74, -20, 17],
]
  .map(([x, y, r]) =>
    shape(six_sided(x, y, r), '#8fce6a', { stroke: '#3f7d3a', 'stroke-width': 4, 'stroke-linejoin': 'round' }),
  )
  .join('');
const wicker = Array.from({ length: 9 }, (_, row) =>
  Array.from({ length: 11 }, (_, n) =>
    oval(-100 + n * 20 + (row % 2) * 10, -10 - row * 17, 11, 6, row % 2 ? '#d99a4e' : '#e8b266', edge('#d99a4e')),
  ).join(''),
).join('');
const leaf = (x, y, turn, size, color) =>
  place(
    shape('M0 0 C-24 -16 -22 -52 0 -74 C22 -52 24 -16 0 0Z', color, edge(color)) +
      line('M0 -4 V-58', lighter(color, 0.3), 2.5),
    { at: [x, y], turn, scale: size },
  );
const puffs = [
  [-84, -12],
  [-90, -42],
  [-80, -74],
  [-62, -104],
  [-36, -128],
  [0, -138],
  [36, -128],
  [62, -104],
  [80, -74],
  [90, -42],
  [84, -12],
];

export const fronts = {
  horse: () =>
    built(barn_walls, '#c98a52', planks('#c98a52')) +
    barn_roof('#8a5a3c') +
    circle(0, -130, 19, '#fff4d8', edge('#c98a52')) +
    line('M-8 -122 C-14 -142 14 -142 8 -122', '#7d8794', 6) +
    place(things.hay(50), { at: [-82, 2] }),
  cow: () =>
    built(
      barn_walls,
      '#ffffff',
      spots('#3d3a40', [
        [-66, -100, 22, 17, 20],
        [58, -120, 24, 16, -30],
        [72, -44, 20, 26],
        [-72, -28, 15, 20],
        [-8, -146, 15, 10],
      ]),
      '#ffc9d4',
    ) +
    barn_roof('#e0574c') +
    place(icon('glass-of-milk', { size: 44 }), { at: [86, -18] }),
  pig: () =>
    built(dome, '#ff9dbb', '', '#ffd3e0') +
    both(0, shape('M-70 -112 Q-96 -150 -84 -172 Q-50 -166 -36 -144Z', '#ff8bae', edge('#ff8bae'))) +
    oval(0, -134, 27, 18, '#ff7fa6', edge('#ff7fa6')) +
    oval(-9, -134, 4.5, 7, '#c74f78') +
    oval(9, -134, 4.5, 7, '#c74f78') +
    oval(-78, 2, 26, 8, '#9a6a48') +
    oval(80, 3, 20, 6, '#9a6a48'),
  chicken: () =>
    built(walls, '#f7dc9a', planks('#f7dc9a')) +
    shape('M-26 -150 Q-34 -184 -14 -174 Q-8 -196 6 -176 Q26 -190 24 -150Z', '#e5483f', edge('#e5483f')) +
    gable('#b9703c') +
    place(
      straw(0, '') +
        oval(0, 0, 26, 9, '#e0b04a', edge('#e0b04a')) +
        [-10, 2, 13].map(x => oval(x, -8, 8, 10, '#fffaf0', edge('#e8d8b8'))).join('') +
        oval(0, 3, 27, 7, '#efc45e'),
      { at: [80, -4] },
    ),
  dog: () =>
    built(walls, '#f6c98a', planks('#f6c98a')) +
    gable('#4f9fdc') +
    place(icon('bone', { size: 62, turn: 45 }), { at: [0, -128] }) +
    place(shape('M-22 0 L-16 -18 H16 L22 0Z', '#e5574c', edge('#e5574c')) + oval(0, -18, 16, 5, '#b98a5a'), {
      at: [-80, 2],
    }),
  bee: () =>
    place(things.flower(44, '#ff8fb0'), { at: [-92, 4] }) +
    place(things.flower(52, '#ffffff'), { at: [92, 4] }) +
    built(
      dome,
      '#f6bd3a',
      [-140, -112, -84, -56, -28].map(y => line(`M-110 ${y + 12} Q0 ${y - 16} 110 ${y + 12}`, '#d8922a', 6)).join(''),
      '#ffe9a8',
    ) +
    oval(0, -160, 13, 8, '#d8922a', edge('#d8922a')),
  sheep: () =>
    puffs.map(([x, y]) => circle(x, y, 27, '#fffdf8', edge('#d9d2c8'))).join('') +
    built(
      'M-88 0 V-60 C-88 -110 -50 -142 0 -142 C50 -142 88 -110 88 -60 V0Z',
      '#fffaf2',
      puffs.map(([x, y]) => circle(x * 0.8, y * 0.86, 20, '#f1ebe2')).join(''),
      '#8a7468',
    ) +
    bushes,
  ox: () =>
    both(0, shape('M-40 -140 C-80 -140 -96 -164 -88 -190 C-76 -168 -56 -164 -30 -164Z', '#fff4dc', edge('#d8c49a'))) +
    built(barn_walls, '#b9703f', planks('#b9703f')) +
    barn_roof('#7d4a2e') +
    place(things.hay(56), { at: [82, 2] }),
  donkey: () =>
    both(
      0,
      place(
        shape('M0 0 C-20 -18 -18 -54 0 -66 C18 -54 20 -18 0 0Z', '#9aa0ac', edge('#9aa0ac')) +
          shape('M0 -8 C-9 -20 -9 -44 0 -54 C9 -44 9 -20 0 -8Z', '#f3c3c8'),
        { at: [-32, -122], turn: -16, scale: 0.9 },
      ),
    ) +
    built(walls, '#b9c0cc', planks('#b9c0cc')) +
    gable('#6d7686') +
    icon('carrot', { at: [82, -20], size: 44 }),
  duck: () =>
    reeds +
    built(walls, '#ffe08a', planks('#ffe08a')) +
    gable('#f59a36') +
    oval(0, 2, 104, 13, '#5fbfe9') +
    wave(0, '#c9effb'),
  cat: () =>
    built(
      'M-84 0 V-118 Q-90 -160 -80 -176 L-40 -140 Q0 -150 40 -140 L80 -176 Q90 -160 84 -118 V0Z',
      '#f7a648',
      [-20, 0, 20].map(x => line(`M${x} -152 V-122`, '#d97f28', 8)).join('') +
        both(0, line('M-90 -70 h24 M-90 -44 h20', '#d97f28', 8)),
      '#ffe2b8',
    ) +
    both(0, shape('M-74 -158 L-50 -138 L-72 -124Z', '#ffc2cc')) +
    place(icon('yarn', { size: 40 }), { at: [84, -14] }),
  rabbit: () =>
    both(
      0,
      place(
        shape('M0 0 C-17 -22 -16 -66 0 -78 C16 -66 17 -22 0 0Z', '#f4f1f0', edge('#cfc8c8')) +
          shape('M0 -10 C-8 -24 -8 -54 0 -64 C8 -54 8 -24 0 -10Z', '#ffb9c8'),
        { at: [-26, -122], turn: -11, scale: 0.7 },
      ),
    ) +
    built(
      dome,
      '#7cc653',
      spots('#93d86a', rows([-60, -90, 26, 14, -40], [56, -110, 26, 12, 40], [0, -142, 24, 8])),
      '#d9b382',
    ) +
    icon('carrot', { at: [-80, -22], size: 52 }) +
    icon('carrot', { at: [84, -16], size: 40 }),
  goat: () =>
    built(
      'M-98 0 L-76 -72 L-58 -66 L-16 -166 Q0 -178 14 -164 L50 -92 L66 -104 L98 0Z',
      '#a4adba',
      shape('M-60 -100 L-16 -176 H20 L56 -100 L34 -122 L20 -112 L2 -130 L-18 -112 L-34 -124Z', '#ffffff') +
        spots('#8d96a6', rows([-74, -26, 10, 16], [74, -40, 9, 14])),
      '#e3e8ee',
    ) +
    place(things.tuft(34), { at: [-90, 2] }) +
    place(things.flower(30, '#ffffff'), { at: [90, 4] }),
  ostrich: () =>
    built('M-72 0 V-78 L-44 -112 H44 L72 -78 V0Z', '#e9b878', planks('#e9b878')) +
    shape(
      `M-100 -66 Q-56 -96 0 -170 Q56 -96 100 -66 Q84 -52 62 -66 A62 52 0 0 0 -62 -66 Q-84 -52 -100 -66Z`,
      gradient(['#f3cf6a', '#e0ac42']),
      edge('#e0ac42'),
    ) +
    [-62, -40, -18, 18, 40, 62].map(x => line(`M${x * 0.4} -136 L${x * 1.1} -88`, '#c98f30', 3)).join('') +
    frame('#fbe8c6') +
    oval(80, -14, 15, 19, '#fffaf0', edge('#dccfb4')),
  lama: () =>
    built(
      'M-100 0 L-8 -168 Q0 -176 8 -168 L100 0Z',
      '#fff1d6',
      [
        ['#e5574c', -150],
        ['#f6b93b', -126],
        ['#4fb4a8', -102],
        ['#e5574c', -58],
        ['#f6b93b', -34],
        ['#4fb4a8', -10],
      ]
        .map(([color, y]) => line(`M-120 ${y} ${'l10 -10 l10 10 '.repeat(12)}`, color, 9))
        .join(''),
      '#ffffff',
    ) + line('M-8 -166 L-18 -184 M8 -166 L18 -184', '#9a6a43', 6),
  pigeon: () =>
    built('M-66 0 V-112 H66 V0Z', '#dfe6f2', planks('#dfe6f2')) +
    shape(
      'M-84 -106 Q-30 -130 0 -180 Q30 -130 84 -106 Q42 -98 0 -98 Q-42 -98 -84 -106Z',
      gradient(['#a98be0', '#8467c4']),
      edge('#8467c4'),
    ) +
    circle(0, -130, 10, '#4a3a52', edge('#f4eefc')) +
    circle(0, -182, 6, '#ffd34d') +
    both(0, line('M-66 -40 h-22', '#a97a4e', 7)) +
    frame('#ffffff'),
  fish: () =>
    built(
      'M-62 0 C-128 -44 -112 -134 -62 -158 H62 C112 -134 128 -44 62 0Z',
      '#8fd8f2',
      spots('#c9f0fb', [[-74, -100, 8, 24, 14]]) +
        circle(70, -110, 7, '#ffffff') +
        circle(80, -84, 5, '#ffffff') +
        oval(0, 0, 110, 20, '#f3d78a'),
      '#e9fbff',
    ) +
    line('M-66 -160 H66', '#4fa9d3', 12) +
    line('M-66 -161 H66', '#c9f0fb', 6),
  ant: () =>
    built(
      'M-102 0 C-80 -30 -70 -110 -34 -150 Q0 -182 34 -150 C70 -110 80 -30 102 0Z',
      '#bf7d45',
      spots('#a5652f', [
        [-62, -50, 8, 6],
        [-44, -112, 7, 5],
        [10, -146, 8, 5],
        [50, -108, 8, 6],
        [68, -44, 8, 6],
        [-78, -14, 7, 5],
        [82, -12, 7, 5],
        [-14, -128, 5, 4],
      ]),
      '#e8b582',
    ) +
    place(things.tuft(30), { at: [-92, 3] }) +
    leaf(92, 4, 24, 0.5, '#6cc04a'),
  chameleon: () =>
    built('M-76 0 V-92 L0 -140 L76 -92 V0Z', '#e8c07a', planks('#e8c07a')) +
    [
      [-72, -66, -68],
      [72, -66, 68],
      [-48, -84, -48],
      [48, -84, 48],
      [-22, -98, -22],
      [22, -98, 22],
      [0, -102, 0],
    ]
      .map(([x, y, turn], n) => leaf(x, y, turn, 1, n % 2 ? '#4fae4a' : '#6cc653'))
      .join('') +
    frame('#fbe8c6') +
    place(things.flower(46, '#ff6f91', '#ffd34d'), { at: [86, 4] }),
  snake: () =>
    built('M-66 0 C-108 -40 -104 -112 -66 -146 H66 C104 -112 108 -40 66 0Z', '#e0a658', wicker, '#fbe0b0') +
    oval(0, -148, 72, 13, '#c9853a', edge('#c9853a')) +
    oval(0, -150, 58, 7, '#7a4a22'),
  spider: () =>
    built(dome, '#8a63c9', web, '#d9c6f6') +
    line('M74 -128 Q96 -120 92 -64', '#ffffff', 2) +
    circle(92, -58, 7, '#4a3570') +
    place(things.bush(36, '#62b03e'), { at: [-86, 2] }),
  turtle: () => built(dome, '#5a9e4c', plates, '#cfe8b8') + line('M-98 -2 H-50 M50 -2 H98', '#d9c06a', 10),
};
