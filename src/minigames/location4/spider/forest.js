// Where the spider lives: its web between branches, twigs for the larvae, and the deep forest that it sails through.
import {
  backdrop,
  box,
  circle,
  darker,
  glow,
  gradient,
  landmarks,
  lighter,
  line,
  mix,
  outline,
  picture,
  place,
  random,
  rows,
  scene,
  shape,
  things,
  unlit,
} from '#workshop';

const folder = 'games/tesk_4/spider/',
  bark = '#9a6a43',
  leaf_green = '#5fb04e';

/// A leaf that grows upward from (0, 0).
const leaf = (size, color = leaf_green) =>
  shape(
    `M0 0 C${-size * 0.42} ${-size * 0.3} ${-size * 0.34} ${-size * 0.8} 0 ${-size} C${size * 0.34} ${-size * 0.8} ${size * 0.42} ${-size * 0.3} 0 0Z`,
    color,
  ) + line(`M0 ${-size * 0.08} V${-size * 0.84}`, lighter(color, 0.3), size * 0.04);
const sprig = (at, turn, size = 60, color = leaf_green) =>
  place(
    place(leaf(size, darker(color, 0.1)), { turn: -48 }) +
      place(leaf(size, darker(color, 0.04)), { turn: 48 }) +
      leaf(size * 1.1, color),
    { at, turn },
  );
/// A bough that follows a path, lit from above.
const bough = (path, width, color = bark) =>
  line(path, darker(color, 0.22), width) +
  place(line(path, color, width * 0.8), { at: [0, -width * 0.06] }) +
  place(line(path, lighter(color, 0.22), width * 0.16), { at: [0, -width * 0.26] });

// --- the first two rooms -------------------------------------------------------------------------------------------
/// The green air of the jungle, calm behind threads and twigs, with light falling through the leaves. `strength` is
/// how much trees, ferns and light stand out.
const glade = (colors, strength = 1) => {
  const by_chance = random(colors[0]);
  const trees = rows([0.5, 70, 0.16], [0.24, 120, 0.3]).flatMap(([pale, wide, dark]) =>
    rows([-90], [130], [330], [640], [850], [1110]).map(([x]) => {
      const [at, half, color] = [
        x + 90 * by_chance(),
        (wide * (0.7 + 0.5 * by_chance())) / 2,
        darker(mix(colors[1], '#e4ffd8', pale), dark * 0.5),
      ];
      return (
        shape(
          `M${at - half} -263Q${at - half * 0.7} 300 ${at - half * 1.5} 838H${at + half * 1.5}Q${at + half * 0.7} 300 ${at + half} -263Z`,
          color,
        ) + line(`M${at - half} 160Q${at - half - 60} 110 ${at - half - 90} 20`, color, half * 0.5)
      );
    }),
  );
  const ferns = Array.from({ length: 15 }, (_, n) =>
    sprig(
      [-180 + n * 98, 600 + 40 * by_chance()],
      30 * (by_chance() - 0.5),
      120 + 60 * by_chance(),
      mix(colors[2], '#3f9f6a', 0.25 + 0.15 * (n % 2)),
    ),
  );
  const beams = rows([60, 90], [360, 150], [760, 80]).map(([x, wide]) =>
    shape(`M${x} -263h${wide}L${x + wide - 190} 838h${-1.8 * wide}Z`, '#f8ffd0', { opacity: 0.13 * strength }),
  );
  return [
    box(-188, -263, 1400, 1101, gradient(colors)),
    place(trees, { opacity: 0.5 * strength }),
    circle(512, 230, 620, glow(['#f2ffd066', '#f2ffd000'])),
    beams,
    place(ferns, { opacity: strength }),
  ]
    .flat(9)
    .join('');
};
/// Anything that crawls in here is out of sight. It lies to the right of (0, 0).
const hideaway = rows(
  [-70, 0, 110],
  [-34, 22, 130],
  [34, 60, 130],
  [70, 96, 120],
  [-56, 40, 120],
  [-20, 64, 116],
  [20, 88, 116],
  [56, 120, 116],
  [0, 90, 100],
)
  .map(([y, turn, size], n) => sprig([24, y], turn, size, n % 2 ? '#6fbf58' : leaf_green))
  .join('');
const web_frame =
  bough('M-40 860 C-70 560 0 300 -50 -290', 74) +
  bough('M1070 860 C1090 520 1020 260 1080 -290', 74) +
  bough('M-60 -22 C240 -66 760 -70 1090 -30', 44) +
  bough('M-50 640 C260 676 760 670 1080 628', 44) +
  rows(
    [-6, 120, 70, 54],
    [20, 470, 60, 50],
    [1034, 190, -70, 60],
    [1046, 480, -60, 54],
    [90, -14, 160, 62],
    [330, -34, 190, 56],
    [720, -36, 170, 60],
    [950, -20, 200, 66],
    [-120, 300, 20, 90],
    [1150, 330, -20, 90],
    [-130, 560, 10, 90],
    [1150, 600, 0, 90],
  )
    .map(([x, y, turn, size], n) => sprig([x, y], turn, size, n % 2 ? '#6fbf58' : leaf_green))
    .join('');

/// The upper one is thin and pale, so that the feelers of those below show in front of it.
const twig = (y, width, color) => bough(`M-220 ${y + width / 2} H1240`, width, color);
const crawl_ways =
  twig(360, 18, '#d9b083') +
  twig(460, 32, bark) +
  rows(
    [-90, 376, 170, 50],
    [96, 376, 195, 46],
    [300, 376, 165, 40],
    [640, 376, 190, 44],
    [905, 376, 170, 48],
    [1110, 376, 190, 50],
    [-40, 494, 190, 56],
    [196, 494, 170, 50],
    [470, 494, 195, 46],
    [760, 494, 165, 52],
    [985, 494, 190, 56],
    [1150, 494, 170, 50],
  )
    .map(([x, y, turn, size], n) => sprig([x, y], turn, size, n % 2 ? '#6fbf58' : leaf_green))
    .join('');
/// Threads in scallops along the top edge.
const garland = () => {
  const ends = [0, 150, 300, 480, 700, 920, 1100, 1250, 1400],
    threads = [0.34, 0.62, 1].flatMap(low =>
      ends
        .slice(1)
        .map((to, n) => `M${ends[n]} ${100 + 8 * low} Q${(ends[n] + to) / 2} ${100 + 78 * low} ${to} ${100 + 8 * low}`),
    ),
    drops = ends.slice(1).flatMap((to, n) => {
      const from = ends[n];
      return [0.3, 0.5, 0.7].map(
        share => `M${(from + to) / 2} 96 L${from + (to - from) * share} ${share === 0.5 ? 142 : 138}`,
      );
    });
  const all = [...threads, ...drops].join(' ');
  return line(all, '#6f8fae', 5, { opacity: 0.3 }) + line(all, '#ffffff', 3);
};

// --- the way down --------------------------------------------------------------------------------------------------
/// Repeats the art above and below, for a picture that scrolls endlessly.
const high = 1600,
  endless = art => [-high, 0, high].map(y => place(art, { at: [0, y] })).join('');
const trunk = (x, width, color) =>
  box(x - width / 2, 0, width, high, gradient([darker(color, 0.1), lighter(color, 0.08), darker(color, 0.08)], 90)) +
  Array.from({ length: 10 }, (_, n) =>
    line(
      `M${x - width * 0.2 + ((n * 37) % 40) * width * 0.01} ${n * 160 + 20} v70`,
      darker(color, 0.14),
      width * 0.05,
      { opacity: 0.5 },
    ),
  ).join('');
/// Leaves reaching in from both sides, each row a little different.
const thicket = (seed, { count, from, size, colors }) => {
  const by_chance = random(seed);
  return Array.from({ length: count }, (_, n) => {
    const side = n % 2 ? 1 : -1,
      y = ((n + 0.5) / count) * high,
      x = 700 + side * (from + by_chance() * 60);
    return sprig([x, y], side * -(70 + by_chance() * 30), size * (0.8 + by_chance() * 0.5), colors[n % colors.length]);
  }).join('');
};
/// A vine that winds around a trunk, in bloom.
const vine = (x, width, late) => {
  const turns = Array.from({ length: 8 }, (_, n) => (n + late) * 200);
  return endless(
    turns
      .map(
        (y, n) =>
          line(`M${x - width / 2} ${y} Q${x} ${y + 60} ${x + width / 2} ${y + 70}`, '#7cbd7c', 9) +
          sprig([x - width / 2 + 6, y + 4], -70, 34, '#8ccb84') +
          sprig([x + width / 2 - 6, y + 68], 80, 34, '#8ccb84') +
          place(things.flower(40, ['#ffc4d6', '#fff0b8'][n % 2], '#ffd98a'), { at: [x + width * 0.1, y + 54] }),
      )
      .join(''),
  );
};
/// Sunlight falls between the trunks.
const beams = endless(
  rows([60, 120], [250, 50], [700, 70], [1010, 130], [1300, 50])
    .map(([y, wide]) => shape(`M1400 ${y - 420} v${wide} L0 ${y + 420 + wide} v${-wide}Z`, '#f4fbc4', { opacity: 0.4 }))
    .join(''),
);
const depths = [
  box(0, 0, 1400, high, gradient(['#a9dfb0', '#d9f5c6', '#a9dfb0'], 90)) +
    [180, 470, 690, 930, 1240].map((x, n) => trunk(x, 56 + (n % 3) * 18, '#93cd9f')).join('') +
    beams +
    [470, 690, 930].map((x, n) => vine(x, 56 + ((n + 1) % 3) * 18, n * 0.36)).join('') +
    endless(thicket('far', { count: 26, from: 420, size: 130, colors: ['#8bcb93', '#9dd6a0'] })),
  [110, 1300].map(x => trunk(x, 120, '#86b877')).join('') +
    endless(thicket('middle', { count: 24, from: 560, size: 150, colors: ['#74bd72', '#82c87a'] })),
  endless(thicket('near', { count: 22, from: 690, size: 150, colors: ['#4fa24a', '#64b552', '#58ab4c'] })),
];

/// Both branches end beyond the right edge of the widest screen; animals sit where they are level.
const low_branch =
  bough('M700 70 C560 76 470 196 330 209 C270 214 220 212 170 196', 36) +
  bough('M300 208 C250 230 210 240 176 236', 18) +
  sprig([174, 198], -74, 62) +
  sprig([180, 236], -110, 50, '#6fbf58') +
  sprig([470, 176], 24, 56, '#6fbf58') +
  sprig([560, 110], 150, 60);
const high_branch =
  bough('M570 124 C420 108 300 126 160 127 C110 127 70 122 34 106', 36) +
  bough('M150 132 C110 152 80 160 52 158', 18) +
  sprig([40, 108], -70, 62) +
  sprig([56, 158], -112, 50, '#6fbf58') +
  sprig([330, 112], 14, 56, '#6fbf58') +
  sprig([420, 132], 170, 60);

const arrow = shape(
  'M14 34 H58 V10 Q62 2 70 8 L112 44 Q117 50 112 56 L70 92 Q62 98 58 90 V66 H14 Q6 66 6 58 V42 Q6 34 14 34Z',
  gradient(['#ffd95a', '#ffb52e']),
);

/// The way down ends in front of the spider's own house.
const meadow_floor = place(scene('jungle flowers bushes spider_house@430', { sky: false, horizon: 330 }), {
  at: [188, -100],
});

export const forest = [
  backdrop(`${folder}rm_spider_game1.png`, glade(['#2fa39c', '#48b99c', '#74cf98'], 0.5) + web_frame),
  backdrop(`${folder}rm_spider_game2.png`, glade(['#4dbcb8', '#7fd6b0', '#b4eaa8']) + crawl_ways),
  backdrop(`${folder}rm_spider_game3.png`, scene('jungle palms flowers spider_house@350', { horizon: 168 })),
  picture(`${folder}mini3/frog.png`, {
    size: [240, 136],
    origin: [120, 122],
    art: unlit(place(landmarks.stone_frog(), { at: [120, 122], scale: 0.82 })),
  }),
  picture(`${folder}mini2/spider_web.png`, { size: [1400, 200], art: garland() }),
  picture(`${folder}mini2/leaves.png`, {
    size: [210, 400],
    origin: [30, 190],
    art: unlit(place(hideaway, { at: [30, 190] })),
  }),
  picture('sprites/spr_spiderweb.png', {
    size: [100, 20],
    art: box(0, 0, 100, 20, '#dfeaf5') + box(0, 4, 100, 12, '#ffffff'),
  }),
  picture(`${folder}mini4/arrow.png`, { size: [120, 100], art: outline(place(arrow, { at: [6, 5], scale: 0.9 }), 5) }),
  ...depths.map((art, n) => picture(`${folder}mini4/bg_${n}.png`, { size: [1400, high], art: unlit(art), density: 1 })),
  picture(`${folder}mini4/branch_0.png`, { size: [683, 320], origin: [341.5, 99], art: low_branch }),
  picture(`${folder}mini4/branch_1.png`, {
    size: [612, 260],
    origin: [336, 125],
    art: place(high_branch, { at: [60, 20] }),
  }),
  picture(`${folder}mini4/lawn.png`, { size: [1400, 500], art: meadow_floor, density: 1.5 }),
];
