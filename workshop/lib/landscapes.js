// Outdoor places, in four planes: a sky with light, distant land in the haze, land with a house that shows where we
// are, and the ground where the child plays: a calm clearing at the end of a path, with shade and large plants in its
// corners.
import { edges, fill } from './edges.js';
import { foreground } from './foreground.js';
import { clearing, on_way, water } from './ground.js';
import { lands } from './lands.js';
import * as things from './scenery.js';
import {
  circle,
  darker,
  glow,
  gradient,
  lighter,
  line,
  mix,
  oval,
  place,
  random,
  recolor,
  rows,
  shape,
} from './shapes.js';

const { left, top, right, bottom } = edges;
const width = right - left;

/// A soft line of hills: `at` gives its height at any x, `filled` paints everything below it.
function hills(y, high, seed, steps = 5) {
  const next = random(seed);
  const step = width / steps;
  const heights = Array.from({ length: steps + 1 }, () => y - high * (next() * 2 - 1));
  const path = heights
    .slice(1)
    .map((to, n) => {
      const x = left + n * step;
      return ` C${x + step * 0.4} ${heights[n]} ${x + step * 0.6} ${to} ${x + step} ${to}`;
    })
    .join('');
  return {
    at(x) {
      const n = Math.floor((x - left) / step);
      const t = (x - left) / step - n;
      return heights[n] + (heights[n + 1] - heights[n]) * t * t * (3 - 2 * t);
    },
    filled: paint => shape(`M${left} ${bottom} V${heights[0]}${path} V${bottom}Z`, paint),
  };
}
/// `woods` is how many of them stand on each hill, `verge` is a strip of grass between the hills and the sand, and
/// `leaf` and `bloom` are large plants for places where the land's own would not grow.
export const outdoors = {
  meadow: {
    sky: ['#4fb4ee', '#a8defa', '#e4f6fd'],
    far: ['#b9e2a0', '#9fd884'],
    ground: ['#aee26e', '#88d054', '#74c248'],
  },
  yard: {
    sky: ['#5bbcf2', '#b4e3fa', '#e9f8fd'],
    far: ['#b9e2a0', '#9fd884'],
    ground: ['#f2dcae', '#e8cb94', '#dfbd80'],
    specks: '#cfa96a',
    verge: '#a3d86c',
  },
  pond: {
    sky: ['#4fb4ee', '#a8defa', '#e4f6fd'],
    far: ['#b0dfa8', '#93d188'],
    ground: ['#aee26e', '#88d054', '#74c248'],
    water: true,
  },
  field: {
    sky: ['#5bbcf2', '#b4e3fa', '#eaf8fb'],
    far: ['#c5e39a', '#a9d777'],
    ground: ['#d9b07a', '#c99860', '#b98750'],
    specks: '#a97743',
  },
  mountains: {
    sky: ['#5aa9e6', '#a9d6f5', '#e6f4fb'],
    far: ['#b7d9a0', '#9ccb82'],
    ground: ['#b0e06c', '#8ccf54', '#78c04a'],
    peaks: '#8fa9c4',
  },
  savanna: {
    sky: ['#58bcf2', '#c4ecfb', '#fff0b4'],
    far: ['#e8cd84', '#ddbc6b'],
    ground: ['#f2cf7c', '#e6b95c', '#d9a94c'],
    specks: '#c48f3a',
    woods: 0,
    tree: () => things.acacia(230),
    leaf: { color: '#c2a040', wide: 0.06, count: 13 },
    bloom: size => things.flower(size, '#ffb25e', '#b9562e'),
  },
  desert: {
    sky: ['#58bcf2', '#c9effc', '#fff2c4'],
    far: ['#f3cf94', '#ecc07c'],
    ground: ['#f8dca0', '#f0c983', '#e6b96e'],
    specks: '#d8a557',
    woods: 0,
    tree: next => (next() > 0.5 ? things.cactus(190) : things.rock(190, '#d9a878')),
    leaf: { color: '#6fa878', wide: 0.2, count: 7 },
    bloom: size => things.flower(size, '#ff8fa8', '#ffe27a'),
  },
  beach: {
    sky: ['#4db7ef', '#b5e6fb', '#e6f8fd'],
    far: ['#3ea8d8', '#56bfe6'],
    ground: ['#fbe6b4', '#f3d595', '#eac880'],
    specks: '#dcb468',
    sea: true,
  },
  jungle: {
    sky: ['#4fc8de', '#a8ecea', '#e2fbe4'],
    far: ['#84d68c', '#66c070'],
    ground: ['#98da5c', '#74c648', '#60b040'],
    land: lands.jungle,
    woods: 24,
  },
  snow: {
    sky: ['#6db4e6', '#b8dcf4', '#eaf5fc'],
    far: ['#d5e7f5', '#e2eff9'],
    ground: ['#ffffff', '#eef6fc', '#d9e9f6'],
    leaf: { color: '#a3c3d8', wide: 0.06, count: 11 },
    bloom: () => '',
    snow: true,
  },
  night: {
    sky: ['#1f2f66', '#3d5596', '#7d8fc7'],
    far: ['#5f75ad', '#7288bd'],
    ground: ['#5d8f86', '#4a7a78', '#3d696c'],
    leaf: { color: '#2f5f5c', wide: 0.2, count: 8 },
    bloom: size => things.flower(size, '#a9b8e4', '#e9dfa8'),
    moonlight: '#8c9fd6',
    stars: true,
  },
};

/// Times of day and seasons, each with a palette of its own. Only a breath of `light_of_day` falls on everything but the
/// sky, and indoors even less: a stronger one is a veil that greys grass and sky. `mist` and `air` are what distant land
/// fades into, and stay clean beside green. Any other entry replaces the land's own.
export const times = {
  morning: {
    light_of_day: '#fff9ec',
    sky: ['#6fc8f5', '#bdeafa', '#fdf5d6', '#ffe6b8'],
    mist: '#fff6dc',
    low_sun: '#fff3c8',
  },
  evening: {
    light_of_day: '#fff6e6',
    sky: ['#8fd2fb', '#e3eefa', '#ffdcc4', '#ffc79c', '#ffe29c'],
    mist: '#fbf3ba',
    air: '#eef6b2',
    low_sun: '#ffeaa6',
    grass: '#8ee04a',
  },
  rain: {
    sky: ['#3fb2f2', '#93dcfb', '#d3f5fb', '#f2fdf0'],
    mist: '#e2fbf2',
    air: '#b9ecf6',
    grass: '#66dc5c',
  },
  spring: {
    grass: '#8fdc55',
    tree: next => things.tree(180 + 30 * next(), next() > 0.5 ? '#ffc4d8' : '#ffb0cb', '#a0705c'),
    bloom: size => things.flower(size, '#ffe27a', '#ff9d3c'),
    litter: ['#ffd3e2', '#ffffff'],
  },
  autumn: {
    sky: ['#4fb6f0', '#a6e0fa', '#e6f6f6', '#fff0cc'],
    grass: '#84d44c',
    tree: next => things.tree(180 + 30 * next(), ['#ffa62e', '#ff8436', '#ffc738'][Math.floor(3 * next())]),
    leaf: { color: '#f59a30', wide: 0.3, count: 7 },
    near: 'leaves stump grasses',
    bloom: size => things.flower(size, '#ff7f5c', '#ffd34d'),
    litter: ['#f7a03a', '#e8743a', '#ffd052'],
  },
};

/// The same place in the light of this land.
export const seen_in = (
  { light, grass, tree, leaf, bloom, litter, mist, air, low_sun, fields, near, petals },
  look,
  time_sky,
) => ({
  tree: !look.leaf && tree,
  leaf,
  bloom,
  litter,
  air,
  low_sun,
  near: look.leaf ? 'leaves' : near,
  petals,
  fields: !look.leaf && fields,
  ...look,
  sky:
    time_sky ??
    (look.stars ? look.sky : [...look.sky.slice(0, 2), lighter(look.sky[1], 0.5), mix(look.sky[2], light, 0.6)]),
  haze: mist ?? look.sky.at(-1),
  far: look.snow || look.stars || look.woods === 0 ? look.far : look.far.map(color => mix(color, grass, 0.3)),
  ground: look.specks || look.snow || look.stars ? look.ground : look.ground.map(color => mix(color, grass, 0.5)),
});

/// Woods so far away that they are only a rim on the hills.
const far_woods = (ridge, color, next, count = 5) =>
  Array.from({ length: count }, () => left + next() * (width - 200)).flatMap(from =>
    Array.from({ length: 4 + Math.floor(next() * 5) }, (_, n) => {
      const x = from + n * 15 + next() * 6;
      return oval(x, ridge.at(x) - 4, 11, 9 + next() * 9, color);
    }),
  );

/// Single trees of this land, small and pale.
const far_trees = (ridge, tree, next) =>
  Array.from({ length: 9 }, (_, n) => {
    const x = left + ((n + next()) * width) / 9;
    return place(recolor(tree(next), { light: 0.28 }), { at: [x, ridge.at(x) + 10 + 8 * next()], scale: 0.24 });
  });

/// Fields on a slope, with their furrows: each land's own patchwork.
const patchwork = (ridge, colors, next) =>
  Array.from({ length: 8 }, (_, n) => {
    const x = left + ((n + 0.3 + 0.5 * next()) * width) / 8;
    const [wide, high, color] = [60 + 45 * next(), 9 + 4 * next(), colors[n % colors.length]];
    const y = ridge.at(x) + 14;
    const furrows = [-0.75, -0.5, -0.25, 0, 0.25, 0.5, 0.75].map(part => {
      const long = high * Math.sqrt(1 - part * part) * 0.85;
      return `M${Math.round(x + part * wide - long * part)} ${Math.round(y - long)}L${Math.round(x + part * wide + long * part)} ${Math.round(y + long)}`;
    });
    return oval(x, y, wide, high, color) + line(furrows.join(''), darker(color, 0.1), 2);
  });

/// What lies behind the things that stand in the scene: first the sky, which has its own light, then the land.
export function outdoor(look, around) {
  const { horizon, next, seed, sky, lights } = around;
  const { far, ground, haze } = look;
  const shady = gradient([ground[0], ground[1]]);
  // High screens show more of the same blue, so that all colours of the sky are seen on low ones, too.
  const above = sky ? [fill(top, 1, look.sky[0]), fill(0, horizon + 10, gradient(look.sky))] : [];
  if (look.stars)
    above.push(
      ...Array.from({ length: 60 }, () =>
        circle(left + next() * width, top + next() * (horizon - top - 60), 1 + next() * 2.4, '#ffffff', {
          opacity: 0.4 + next() * 0.6,
        }),
      ),
    );
  // While the sun is low, the sky shines where it stands.
  if (look.low_sun && sky)
    above.push(
      circle(around.sun ?? 700, horizon - 10, 1.5 * horizon + 120, glow([`${look.low_sun}dd`, `${look.low_sun}00`])),
    );
  above.push(lights);
  if (look.peaks) {
    const wide = 1.3 * (horizon + 40);
    for (let x = left; x < right; x += wide * (0.55 + 0.35 * next()))
      above.push(
        place(things.mountain(wide * (0.7 + 0.45 * next()), mix(look.peaks, look.sky[1], 0.25), haze), {
          at: [x, horizon + 6],
        }),
      );
  }
  if (look.sea)
    return [
      above,
      [
        fill(horizon - 40, horizon + 70, gradient(['#34aae6', '#78daf6'])),
        rows([100, -20], [420, 4], [760, -12], [980, 16], [-60, 8], [260, 30], [620, 34]).map(([x, y]) =>
          line(`M${x} ${horizon + y} q20 -7 40 0 t40 0`, '#d8f5fd', 4, { opacity: 0.8 }),
        ),
        shape(
          `M${left} ${horizon + 52} ` +
            `C${left + 300} ${horizon + 20} ${left + 500} ${horizon + 84} ${left + 800} ${horizon + 50} ` +
            `S${right - 150} ${horizon + 30} ${right} ${horizon + 56} V${bottom} H${left}Z`,
          gradient(ground),
          { stroke: '#ffffff', 'stroke-width': 10 },
        ),
        clearing(look, around),
      ],
    ];
  // The farther, the more of the air's own colour.
  const air = look.air ?? mix(look.sky[1], haze, 0.4);
  const [blue, farthest, middle] = rows([-78, 30, 4], [-44, 22, 5], [-8, 15, 4]).map(([up, high, steps], n) =>
    hills(horizon + up * Math.min(1, horizon / 240), high, seed + n, steps),
  );
  above.push(
    look.peaks || look.stars || look.snow
      ? ''
      : blue.filled(gradient([mix(far[1], air, 0.72), mix(far[0], haze, 0.7)])),
    far_woods(farthest, mix(darker(far[1], 0.16), air, 0.45), next, look.woods),
    farthest.filled(gradient([mix(far[1], air, 0.45), mix(far[0], haze, 0.3)])),
  );
  const art = [
    far_woods(middle, mix(darker(far[1], 0.2), air, 0.15), next, look.woods),
    middle.filled(gradient([lighter(far[1], 0.08), far[1]])),
    look.fields ? patchwork(middle, look.fields, next) : '',
    look.tree ? far_trees(middle, look.tree, next) : '',
    hills(horizon + 22, 8, seed + 'ground', 6).filled(look.verge ?? shady),
    look.verge ? hills(horizon + 52, 5, seed + 'sand', 7).filled(shady) : '',
    look.water ? water(horizon, next) : clearing(look, around),
  ];
  return [above, art];
}

/// Small things on the ground: many near the horizon and at the sides, none where hands work.
function dress(look, around) {
  const { horizon, next } = around;
  const free = (x, y) =>
    on_way(x, y, around) ||
    (look.water && Math.hypot((x - 512) / 490, (y - (horizon + 640) / 2) / (320 - horizon / 2)) < 1) ||
    (y > horizon + 75 && x > 90 && x < 934 && y < 635);
  const spots = Array.from({ length: 110 }, () => [
    left + next() * width,
    horizon + (look.sea ? 90 : 34) + next() ** 1.6 * (bottom - horizon - 40),
  ])
    .filter(([x, y]) => !free(x, y))
    .sort((a, b) => a[1] - b[1]);
  return spots.map(([x, y], n) => {
    const size = 0.6 + (y - horizon) / 420;
    if (look.specks) return oval(x, y, 7 * size, 2.6 * size, look.specks, { opacity: 0.45 });
    if (look.snow) return oval(x, y, 16 * size, 3 * size, '#b5cfe8', { opacity: 0.35 });
    if (look.litter && n % 3 === 0)
      return oval(x, y, 6 * size, 3.4 * size, look.litter[n % look.litter.length], {
        transform: `rotate(${(n * 37) % 60} ${x} ${y})`,
      });
    const kind = n % 6;
    return place(
      kind < 4
        ? things.tuft(20 + kind * 3, darker(look.ground[2], 0.08))
        : kind === 4
          ? look.bloom(20)
          : things.flower(20, ['#ffd0e0', '#ffe27a', '#d9c8ff'][n % 3]),
      { at: [x, y], scale: size },
    );
  });
}

/// What grows in front of everything else: small things, and a frame in the lower corners, where nothing is touched: two
/// different plants, one tall and one low. Two more stand outside the room, for wide screens.
export const near = (look, around) => {
  const { next, corners } = around;
  const kinds = look.near.split(' ');
  const first = Math.floor(next() * kinds.length);
  const tall = next() > 0.5 ? 0 : 1;
  const places = rows([14, 584], [1010, 586], [-120, 640], [1146, 650]).map(([x, y], n) => ({
    kind: kinds[(first + n + (n > 1)) % kinds.length],
    at: [x, y],
    scale: n > 1 ? 1.1 : n === tall ? 1.12 : 0.92,
    mirror: x > 512,
  }));
  return [
    dress(look, around),
    places
      .filter(({ at: [x] }, n) => n > 1 || (corners === 'left' ? x < 512 : corners === 'right' ? x > 512 : corners))
      .map(({ kind, ...where }) => place(foreground(kind, next, look), where)),
  ];
};
