// Outdoor places, in four planes: a sky with light, distant land in the haze, land with a house that shows where we
// are, and the ground where the child plays: a calm clearing at the end of a path, with shade and large plants in its
// corners.
import { edges, fill, room } from './edges.js';
import { lands, near_plant } from './lands.js';
import * as things from './scenery.js';
import {
  circle,
  clip,
  darker,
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
  shone_on,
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

/// Times of day and seasons, in the clear colours of a picture book: sky and trees show which it is, the grass stays
/// fresh. `shine` is a faint light that falls on everything; any other entry replaces the land's own.
export const times = {
  morning: { shine: '#fffcf4', sky: ['#5cbdf5', '#b6e6fc', '#fbfdf6', '#fff0a0'] },
  evening: { shine: '#fff8f0', sky: ['#ff9cc6', '#ffc2d6', '#ffeccb', '#ffe071'] },
  rain: { sky: ['#3fb0dc', '#8fdcea', '#c4f1ee', '#e6fbf0'] },
  spring: {
    grass: '#8fdc55',
    tree: next => things.tree(180 + 30 * next(), next() > 0.5 ? '#ffc4d8' : '#ffb0cb', '#a0705c'),
    bloom: size => things.flower(size, '#ffe27a', '#ff9d3c'),
  },
  autumn: {
    sky: ['#45b2f2', '#a4defb', '#d4f1fd', '#f0fafa'],
    grass: '#94d84a',
    tree: next => things.tree(180 + 30 * next(), ['#ffa62e', '#ff8436', '#ffc738'][Math.floor(3 * next())]),
    leaf: { color: '#f59a30', wide: 0.3, count: 7 },
    bloom: size => things.flower(size, '#ff7f5c', '#ffd34d'),
  },
};

/// The same place in the light of this land.
export const seen_in = ({ light, grass, tree, leaf, bloom }, look, time_sky) => ({
  tree: !look.leaf && tree,
  leaf,
  bloom,
  ...look,
  sky:
    time_sky ??
    (look.stars ? look.sky : [...look.sky.slice(0, 2), lighter(look.sky[1], 0.5), mix(look.sky[2], light, 0.6)]),
  haze: look.sky.at(-1),
  far: look.snow || look.stars || look.woods === 0 ? look.far : look.far.map(color => mix(color, grass, 0.25)),
  ground: look.specks || look.snow || look.stars ? look.ground : look.ground.map(color => mix(color, grass, 0.35)),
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

/// Everything behind the things that stand in the scene.
export function outdoor(look, around) {
  const { horizon, next, seed, sky, lights } = around;
  const { far, ground, haze } = look;
  const shady = gradient([ground[0], ground[2], darker(ground[2], 0.08)]);
  // High screens show more of the same blue, so that all colours of the sky are seen on low ones, too.
  const art = sky ? [fill(top, 1, look.sky[0]), fill(0, horizon + 10, gradient(look.sky))] : [];
  if (look.stars)
    art.push(
      ...Array.from({ length: 60 }, () =>
        circle(left + next() * width, top + next() * (horizon - top - 60), 1 + next() * 2.4, '#ffffff', {
          opacity: 0.4 + next() * 0.6,
        }),
      ),
    );
  art.push(lights);
  if (look.peaks) {
    const wide = 1.3 * (horizon + 40);
    for (let x = left; x < right; x += wide * (0.55 + 0.35 * next()))
      art.push(place(things.mountain(wide * (0.7 + 0.45 * next()), look.peaks, haze), { at: [x, horizon + 6] }));
  }
  if (look.sea)
    return art.concat(
      fill(horizon - 40, horizon + 70, gradient(['#2f9bd0', '#6fd0ec'])),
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
    );
  const farthest = hills(horizon - 48, 26, seed + 'far');
  const middle = hills(horizon - 8, 16, seed + 'near', 4);
  art.push(
    far_woods(farthest, mix(darker(far[0], 0.12), haze, 0.35), next, look.woods),
    farthest.filled(gradient([mix(far[0], haze, 0.45), far[0]])),
    far_woods(middle, darker(far[1], 0.08), next, look.woods),
    middle.filled(gradient([lighter(far[1], 0.1), far[1]])),
    look.tree ? far_trees(middle, look.tree, next) : '',
    hills(horizon + 22, 8, seed + 'ground', 6).filled(look.verge ?? shady),
    look.verge ? hills(horizon + 52, 5, seed + 'sand', 7).filled(shady) : '',
    look.water ? water(horizon, next) : clearing(look, around),
  );
  return art;
}

/// The stroke of a broad brush. Its bristles start and end at random, each in a point; between them it is one flat
/// shape, since every edge makes the file larger.
export function stroke(x, y, long, thick, color, next) {
  const bow = thick * (next() - 0.5);
  const bristles = Array.from({ length: 5 }, (_, n) => ((n - 2) * thick) / 5);
  const ragged = side =>
    bristles.flatMap((down, n) => {
      const tip = [x + side * long * (0.5 - 0.28 * next()), y + down];
      return n ? [[x + side * long * 0.2, y + down - thick / 10], tip] : [tip];
    });
  const [right, left] = [ragged(1), ragged(-1).reverse()].map(points => points.map(point => point.map(Math.round)));
  const over = sign => Math.round(y + bow + sign * 0.62 * thick);
  return shape(
    `M${left.at(-1)}Q${Math.round(x)} ${over(-1)} ${right.join('L')}Q${Math.round(x)} ${over(1)} ${left.join('L')}Z`,
    color,
  );
}

/// Keeps the place where hands work light and the ground around it in the shade, both in broad strokes of a few tones
/// that get larger towards the viewer. They are flat, since soft strokes make large files. The light is no brighter
/// than plain ground, so that white animals stand out.
function clearing({ ground, specks, sea, moonlight = '#ffffff' }, { horizon, gate, next }) {
  const deep = room.height - horizon;
  const from = horizon + (sea ? 120 : 50);
  const light = mix(ground[0], ground[1], 0.55);
  const shade = darker(mix(ground[1], ground[2], 0.7), specks ? 0.05 : 0.06);
  const plain = y => mix(ground[0], ground[2], Math.min(1, (2 * (y - horizon)) / (bottom - horizon)));
  const strokes = Array.from({ length: 84 }, () => [left + next() * width, from + next() ** 1.3 * (bottom - from)])
    .sort((a, b) => a[1] - b[1])
    .map(([x, y]) => {
      const size = 0.3 + (y - horizon) / 400;
      const out = Math.hypot((x - 512) / 470, (y - horizon - 0.58 * deep) / (0.42 * deep)) + 0.5 * (next() - 0.5);
      const color = out > 1 ? mix(plain(y), shade, 0.4) : mix(plain(y), light, 0.3 + 0.4 * next());
      return stroke(x, y, (240 + 200 * next()) * size, 58 * size, color, next);
    });
  return [
    strokes,
    gate
      ? path(gate, horizon + 22, deep, specks ? lighter(ground[0], 0.45) : shone_on('#eed69c', moonlight), ground, next)
      : '',
  ];
}

/// Comes through the gate, bends towards the viewer and leaves the picture on the nearer side, worn by feet and wheels.
/// Grass grows over its edges.
function path(x, y, deep, color, ground, next) {
  const side = x < 512 ? 1 : -1;
  const bends = rows(
    [x, y],
    [x + side * 120, y + 0.25 * deep],
    [x + side * 30, y + 0.42 * deep],
    [side > 0 ? left - 20 : right + 20, y + 0.48 * deep],
  );
  const way = t =>
    [0, 1].map(axis => [1, 3, 3, 1].reduce((sum, n, k) => sum + n * (1 - t) ** (3 - k) * t ** k * bends[k][axis], 0));
  /// A point beside the path's middle: 1 is the right edge, -1 the left one. Depth on the ground is seen at half its
  /// size.
  const beside = (t, to) => {
    const [[ax, ay], [bx, by]] = [way(t - 0.01), way(t + 0.01)];
    const wide = (to * (15 + 48 * t)) / Math.hypot(bx - ax, 2 * (by - ay));
    return [way(t)[0] - 2 * (by - ay) * wide, way(t)[1] + ((bx - ax) * wide) / 2].map(Math.round);
  };
  const steps = Array.from({ length: 33 }, (_, n) => n / 32);
  const edge = to => steps.map(t => beside(t, to * (1 + 0.16 * (next() - 0.5))));
  const strip = (to, paint) => shape(`M${[...edge(-to), ...edge(to).reverse()].join('L')}Z`, paint);
  const track = to =>
    `M${steps
      .slice(3)
      .map(t => beside(t, to))
      .join('L')}`;
  return [
    strip(1.16, darker(mix(color, ground[2], 0.45), 0.06)),
    strip(1, color),
    line(track(-0.42) + track(0.45), darker(color, 0.09), 5, { 'stroke-dasharray': '90 26 40 18' }),
    steps
      .slice(4)
      .flatMap(t =>
        [-1.1, 1.15]
          .filter(() => next() > 0.7)
          .map(to =>
            place(things.tuft((12 + 20 * t) * (0.7 + 0.7 * next()), darker(ground[2], 0.04)), { at: beside(t, to) }),
          ),
      ),
  ];
}

/// A pond in the middle of the meadow, painted like the ground: light in the middle, deep near the viewer.
function water(horizon, next) {
  const y = (horizon + 640) / 2;
  const high = (600 - horizon) / 2;
  const ripples = Array.from({ length: 26 }, () => [512 + 800 * (next() - 0.5), y + 2 * high * (next() - 0.5)])
    .sort((a, b) => a[1] - b[1])
    .map(([x, at]) => {
      const deep = (at - y) / high;
      const color = mix('#86dcf8', '#4cb8ea', Math.min(1, Math.max(0, 0.5 + deep * 0.6 + 0.5 * (next() - 0.5))));
      return stroke(x, at, 170 + 90 * (1 + deep), 22 + 12 * (1 + deep), color, next);
    });
  const pond = `M68 ${y + 5}a444 ${high - 12} 0 0 1 888 0a444 ${high - 12} 0 0 1 -888 0Z`;
  return (
    oval(512, y + 10, 470, high, '#5c9f3d') +
    oval(512, y, 462, high, '#f0dca6') +
    oval(512, y + 5, 444, high - 12, gradient(['#92e2fa', '#5cc4f0', '#41b0e6'])) +
    clip(pond, ripples) +
    rows([300, -0.4], [620, -0.55], [760, 0.1], [240, 0.25], [470, 0.5])
      .map(([x, dy]) => line(`M${x} ${y + dy * high} q22 -7 44 0 t44 0`, '#d5f4fd', 4, { opacity: 0.65 }))
      .join('')
  );
}

/// Small things on the ground: many near the horizon and at the sides, none where hands work.
function dress(look, { horizon, next }) {
  const free = (x, y) =>
    (look.water && Math.hypot((x - 512) / 490, (y - (horizon + 640) / 2) / (320 - horizon / 2)) < 1) ||
    (y > horizon + 75 && x > 90 && x < 934 && y < 635);
  const spots = Array.from({ length: 110 }, () => [
    left + next() * width,
    horizon + 34 + next() ** 1.6 * (bottom - horizon - 40),
  ])
    .filter(([x, y]) => !free(x, y))
    .sort((a, b) => a[1] - b[1]);
  return spots.map(([x, y], n) => {
    const size = 0.6 + (y - horizon) / 420;
    if (look.specks) return oval(x, y, 7 * size, 2.6 * size, look.specks, { opacity: 0.45 });
    if (look.snow) return oval(x, y, 16 * size, 3 * size, '#b5cfe8', { opacity: 0.35 });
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

/// What grows in front of everything else: small things, and large plants in the corners, where nothing is touched. Two
/// more stand outside the room, for wide screens.
export const near = (look, around) => {
  const corners = around.corners ? rows([-8, 584], [1032, 586]) : [];
  return [
    dress(look, around),
    [...corners, ...rows([-120, 640], [1146, 650])].map(([x, y]) =>
      place(near_plant(around.next, look), { at: [x, y], scale: y / 584 }),
    ),
  ];
};
