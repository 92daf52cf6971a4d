// The ground where the child plays, in planes: folds of land that rise at the sides and lead the eye to the middle, the
// shade of a tree that is not in the picture, and the marks of grass, sand or snow.
import { edges, room } from './edges.js';
import * as things from './scenery.js';
import { clip, darker, gradient, lighter, line, mix, oval, place, rows, shape, shone_on } from './shapes.js';

const { left, right, bottom } = edges;
const width = right - left;
const near_by = (y, horizon) => 0.35 + (y - horizon) / 430; // how large things look there

/// Land whose upper edge is the line `y(x)`. Blades of grass stand on it in clumps; sand and snow end smoothly.
function fold(y, paint, blade, next) {
  const points = [];
  const clumps = 20 * next();
  for (let x = left; x <= right; x += blade ? 7 + 6 * next() : 40) {
    const high = blade * Math.max(0, Math.sin(x / 41 + clumps) + 0.7 * Math.sin(x / 17) + 0.2) * (0.6 + 0.6 * next());
    points.push([x, y(x)]);
    if (high > 2) points.push([x + 3 + 6 * (next() - 0.5), y(x) - high], [x + 5, y(x + 5)]);
  }
  return shape(`M${left} ${bottom}L${points.map(point => point.map(Math.round)).join('L')}L${right} ${bottom}Z`, paint);
}

/// Three folds, nearer ones deeper in colour, each with light on its crest and shade in its hollow. They are lowest where
/// the path or the middle is, so all lines lead there.
function folds({ ground, specks, snow, sea }, { horizon, gate = 512, next }) {
  const deep = room.height - horizon;
  const side = next() > 0.5 ? 1 : -1;
  const tone = part => mix(ground[0], ground[2], part);
  const contrast = specks || snow ? 0.6 : 1;
  return rows([0.17, 0.14, 0], [0.44, 0.3, 0.35], [0.99, 0.62, 0.8]).map(([down, lift, part], n) => {
    if (sea && !n) return '';
    const middle = gate + (512 - gate) * (n / 2) + side * (n % 2 ? 150 : -150);
    const y = x => {
      const aside = (x - middle) / 640;
      return horizon + deep * (down - lift * Math.min(1, aside * aside)) + 4 * Math.sin(x / 67 + 9 * n);
    };
    const color = tone(part);
    const hollow = darker(tone(Math.min(1, part + 0.45)), 0.12 * contrast);
    const blade = specks || snow ? 0 : 5 + 5 * n;
    const shade = [64, 36, 14].map(up =>
      place(
        fold(x => y(x) - up * (0.5 + 0.5 * n), darker(ground[2], 0.3), blade / 2, next),
        { opacity: 0.075 * contrast },
      ),
    );
    return [
      shade,
      fold(y, gradient([lighter(color, 0.12 * contrast), color, mix(color, hollow, 0.8), hollow, hollow]), blade, next),
    ];
  });
}

/// The shade of a tree that stands beside the picture. Spots of sunlight fall through its leaves.
function leaf_shade({ ground, specks }, { horizon, next }) {
  const deep = room.height - horizon;
  const side = next() > 0.5 ? 1 : -1;
  const at = (x, y) => [512 + side * (700 - 440 * x), horizon + deep * (0.74 + 0.2 * y)].map(Math.round);
  const dark = darker(ground[2], 0.45);
  const rim = Array.from({ length: 30 }, (_, n) => {
    const angle = (n * Math.PI) / 15;
    return oval(
      ...at((0.8 + 0.25 * next()) * Math.cos(angle), (0.85 + 0.25 * next()) * Math.sin(angle)),
      44 + 26 * next(),
      10 + 8 * next(),
      dark,
    );
  });
  const sunny = Array.from({ length: 16 }, () =>
    oval(...at(1.5 * next() - 0.7, 1.5 * next() - 0.75), 9 + 16 * next(), 3 + 5 * next(), lighter(ground[1], 0.1)),
  );
  return (
    place([oval(...at(0, 0), 400, deep * 0.18, dark), rim], { opacity: specks ? 0.08 : 0.15 }) +
    place(sunny, { opacity: specks ? 0.3 : 0.55 })
  );
}

/// What the brush leaves on the ground, in clusters, small far away: blades of grass, ripples of sand, drifts of snow.
export function marks({ ground, specks, snow, sea }, { horizon, next, fixed }) {
  const shore = sea ? 96 : 40;
  const clusters = Array.from({ length: 74 }, () => [
    left + next() * width,
    horizon + shore + next() ** 1.4 * (bottom - horizon - shore),
  ]);
  return [0, 1, 2, 3].map(n => {
    const paths = clusters
      .filter((_, index) => index % 4 === n)
      .flatMap(([x, y]) =>
        Array.from({ length: 3 + Math.floor(4 * next()) }, () => {
          const size = fixed ?? near_by(y, horizon);
          const at = `M${Math.round(x + 90 * size * (next() - 0.5))} ${Math.round(y + 26 * size * (next() - 0.5))}`;
          const s = part => (part * size).toFixed(1);
          if (specks || snow) return `${at}q${s(12)} ${s(-5)} ${s(26)} 0`;
          return `${at}q${s(-1)} ${s(-6)} ${s(-6)} ${s(-10)}m${s(6)} ${s(10)}q0 ${s(-7)} ${s(2)} ${s(-14)}m${s(-2)} ${s(14)}q${s(2)} ${s(-5)} ${s(8)} ${s(-8)}`;
        }),
      );
    const tone = n % 2 ? lighter(ground[0], 0.12) : darker(ground[2], 0.1);
    return line(paths.join(''), tone, 3, { opacity: n % 2 ? 0.6 : 0.5 });
  });
}

/// The stroke of a broad brush. Its bristles start and end at random, each in a point; between them it is one flat
/// shape, since every edge makes the file larger.
function stroke(x, y, long, thick, color, next) {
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

/// What the way to a house is made of. Each gets `beside(t, to)`, a point at `t` along the way, 0 far and 1 near: `to` is
/// 0 in its middle, 1 and -1 on its edges.
const surfaces = {
  earth: ({ color, ground, strip, track }) => [
    strip(1.16, darker(mix(color, ground[2], 0.45), 0.06)),
    strip(1, color),
    strip(0.5, lighter(color, 0.16)),
    line(track(-0.42) + track(0.45), darker(color, 0.1), 5, { 'stroke-dasharray': '90 26 40 18' }),
  ],
  stones: ({ beside, ground, next }) =>
    Array.from({ length: 17 }, (_, n) => (n + 0.6) / 17).map(t => {
      const [[x, y], size] = [beside(t ** 0.8, t > 0.3 ? 0.3 * (next() - 0.5) : 0), 12 + 32 * t];
      const stone = ['#d5cec2', '#c9c1b6', '#e0d8ca'][Math.floor(3 * next())];
      return (
        oval(x, y + 2 + 3 * t, size * 1.08, size * 0.4, darker(ground[2], 0.25), { opacity: 0.5 }) +
        oval(x, y, size, size * 0.36, stone) +
        oval(x - size * 0.15, y - size * 0.08, size * 0.66, size * 0.2, lighter(stone, 0.3))
      );
    }),
  planks: ({ beside, strip, ground, next }) => [
    strip(1.1, darker(ground[2], 0.16)),
    Array.from({ length: 26 }, (_, n) => n / 26).map(t => {
      const corners = rows([t, -1], [t, 1], [t + 0.03, 1], [t + 0.03, -1]).map(([at, to]) =>
        beside(at, to * (1 + 0.14 * next())),
      );
      const wood = ['#d9a870', '#cf9a60', '#e3b682'][Math.floor(3 * next())];
      return shape(`M${corners.join('L')}Z`, wood, {
        stroke: darker(wood, 0.3),
        'stroke-width': 1 + 1.5 * t,
        'stroke-linejoin': 'round',
      });
    }),
  ],
  /// It widens as it comes near, bulges now on one side and now on the other, and its ripples lie level, as on a pond.
  brook({ beside, ground, next }) {
    const [one, other] = [6 * next(), 6 * next()];
    const along = Array.from({ length: 49 }, (_, n) => n / 48);
    const bank = (side, to, wave) =>
      along.map(t => beside(t, side * (to + 0.17 * Math.sin(15 * t + wave) + 0.07 * Math.sin(34 * t))));
    const water = (to, paint) => shape(`M${[...bank(-1, to, one), ...bank(1, to, other).reverse()].join('L')}Z`, paint);
    const ripples = Array.from({ length: 15 }, (_, n) => {
      const t = (n + 0.3 + 0.6 * next()) / 15;
      const [[x, y], size] = [beside(t, (n % 2 ? 0.45 : -0.45) * (0.5 + next())), 3 + 9 * t];
      const wave = `q${size} ${-0.5 * size} ${2 * size} 0`;
      return line(`M${x - 2 * size} ${y}${wave}t${2 * size} 0`, n % 3 ? '#e6faff' : '#3fb2ee', 1.5 + 2 * t);
    });
    return [
      water(1.34, darker(ground[2], 0.12)),
      water(1.2, '#f2dfa8'),
      water(1, '#48bdf4'),
      water(0.66, '#7cd8fa'),
      ripples,
    ];
  },
};

/// The middle of the way: it comes through the gate, bends towards the viewer and leaves the picture on the nearer side.
function way_from({ gate: x, horizon }) {
  const [y, deep] = [horizon + 22, room.height - horizon];
  const side = x < 512 ? 1 : -1;
  const bends = rows(
    [x, y],
    [x + side * 120, y + 0.25 * deep],
    [x + side * 30, y + 0.42 * deep],
    [side > 0 ? left - 20 : right + 20, y + 0.48 * deep],
  );
  return t =>
    [0, 1].map(axis => [1, 3, 3, 1].reduce((sum, n, k) => sum + n * (1 - t) ** (3 - k) * t ** k * bends[k][axis], 0));
}
const steps = Array.from({ length: 33 }, (_, n) => n / 32);
/// Whether something that grows there would stand on the way.
export const on_way = (x, y, around) =>
  around.gate && steps.map(way_from(around)).some(([at, down], n) => Math.hypot(x - at, 2 * (y - down)) < 30 + 3.2 * n);

/// Grass grows over its edges.
function path(around, color, ground) {
  const { next, way: surface = 'earth' } = around;
  const way = way_from(around);
  const [far, near] = surface === 'brook' ? [13, 96] : [15, 63];
  /// Depth on the ground is seen at half its size.
  const beside = (t, to) => {
    const [[ax, ay], [bx, by]] = [way(t - 0.01), way(t + 0.01)];
    const wide = (to * (far + (near - far) * t)) / Math.hypot(bx - ax, 2 * (by - ay));
    return [way(t)[0] - 2 * (by - ay) * wide, way(t)[1] + ((bx - ax) * wide) / 2].map(Math.round);
  };
  const edge = to => steps.map(t => beside(t, to * (1 + 0.16 * (next() - 0.5))));
  const strip = (to, paint) => shape(`M${[...edge(-to), ...edge(to).reverse()].join('L')}Z`, paint);
  const track = to =>
    `M${steps
      .slice(3)
      .map(t => beside(t, to))
      .join('L')}`;
  return [
    surfaces[surface]({ color, ground, next, beside, strip, track }),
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
export function water(horizon, next) {
  const y = (horizon + 640) / 2;
  const high = (600 - horizon) / 2;
  const ripples = Array.from({ length: 26 }, () => [512 + 800 * (next() - 0.5), y + 2 * high * (next() - 0.5)])
    .sort((a, b) => a[1] - b[1])
    .map(([x, at]) => {
      const deep = (at - y) / high;
      const color = mix('#8ee6ff', '#4cc4fa', Math.min(1, Math.max(0, 0.5 + deep * 0.6 + 0.5 * (next() - 0.5))));
      return stroke(x, at, 170 + 90 * (1 + deep), 22 + 12 * (1 + deep), color, next);
    });
  const pond = `M68 ${y + 5}a444 ${high - 12} 0 0 1 888 0a444 ${high - 12} 0 0 1 -888 0Z`;
  return (
    oval(512, y + 10, 470, high, '#5c9f3d') +
    oval(512, y, 462, high, '#f0dca6') +
    oval(514, y + 4, 452, high - 7, '#d9b97c') +
    oval(512, y + 5, 444, high - 12, gradient(['#9aeaff', '#62d0fb', '#40bcf8'])) +
    clip(
      pond,
      ripples,
      // It lies lower than the meadow: the far bank throws its shade on it.
      [46, 26].map(wide => place(line(pond, '#1779b8', wide, { opacity: 0.16 }), { at: [4, 9] })),
    ) +
    rows([300, -0.4], [620, -0.55], [760, 0.1], [240, 0.25], [470, 0.5])
      .map(([x, dy]) => line(`M${x} ${y + dy * high} q22 -7 44 0 t44 0`, '#d5f4fd', 4, { opacity: 0.65 }))
      .join('')
  );
}

/// The place where hands work, and the path that leads there.
export const clearing = (look, around) => [
  folds(look, around),
  marks(look, around),
  around.gate
    ? path(
        around,
        look.specks ? lighter(look.ground[0], 0.45) : shone_on('#eed69c', look.moonlight ?? '#ffffff'),
        look.ground,
      )
    : '',
  look.snow || look.stars ? '' : leaf_shade(look, around),
];
