// Things that stand about in scenes. Each is drawn with its foot at (0, 0), and as large as in the room.
import {
  box,
  circle,
  clip,
  darker,
  glow,
  gradient,
  ground,
  group,
  inked,
  lighter,
  line,
  mix,
  oval,
  place,
  random,
  rows,
  shape,
  soft,
} from './shapes.js';
import { icon } from './icons.js';

/// A round cloud made of several balls, flat at the bottom.
export function cloud(width = 200, color = '#ffffff') {
  const w = width / 10;
  const balls = (dy, fill) =>
    rows([-3.2, -1.2, 1.7], [-1.4, -2.3, 2.3], [1.1, -2.7, 2.6], [3.3, -1.3, 1.8])
      .map(([x, y, r]) => circle(x * w, y * w + dy, r * w, fill))
      .join('') + box(-4.9 * w, -2.2 * w + dy, 9.9 * w, 2.7 * w, fill, { round: 1.35 * w });
  return group(balls(w * 0.35, darker(color, 0.09)), balls(0, color));
}

/// A heap of cloud as the wind makes it, no two alike: white where the sun is, and below in the colours of its `sky`.
/// It is round on all sides: its balls hang down a little, the outer ones less.
export function heaped_cloud(width, next, sky) {
  const count = 4 + Math.floor(2 * next());
  const peak = 0.3 + 0.4 * next();
  const balls = Array.from({ length: count }, (_, n) => {
    const along = (n + 0.5) / count;
    const r = width * (0.09 + 0.15 * (1 - Math.abs(along - peak) * 1.6) + 0.03 * next());
    const aside = n === 0 || n === count - 1;
    return [(along - 0.5) * width * 0.84, aside ? -1.2 * r : -0.8 * r - 0.02 * width * next(), r];
  });
  const heap = (dx, dy, size, paint) =>
    balls.map(([x, y, r]) => circle(x + dx, y + dy, r * size, paint)).join('') +
    oval(dx, dy - width * 0.11, width * 0.36 * size, width * 0.11 * size, paint);
  return (
    heap(0, 0, 1, mix('#ffffff', mix(sky[1], sky.at(-2), 0.5), 0.6)) +
    heap(-width * 0.008, -width * 0.025, 0.95, mix('#ffffff', sky.at(-1), 0.3)) +
    balls.map(([x, y, r]) => circle(x - r * 0.14, y - r * 0.22, r * 0.74, '#ffffff')).join('')
  );
}

export const sun = (size = 110) =>
  circle(0, 0, size * 1.5, glow(['#fff6b8cc', '#fff6b800'])) +
  circle(0, 0, size * 0.66, '#ffe98f', { opacity: 0.45 }) +
  Array.from({ length: 14 }, (_, n) => {
    const tip = size * (n % 2 ? 0.76 : 0.9);
    const ray = `M${-size * 0.09} ${-size * 0.6}Q${-size * 0.02} ${-tip * 0.9} ${size * 0.03} ${-tip}Q${size * 0.07} ${-tip * 0.86} ${size * 0.09} ${-size * 0.6}Z`;
    return place(soft(ray, n % 2 ? '#ffdf6e' : '#ffcf45', size * 0.03), { turn: (n * 360) / 14 });
  }).join('') +
  circle(0, 0, size / 2, gradient(['#ffe27a', '#ffc02c'])) +
  circle(-size * 0.05, -size * 0.06, size * 0.41, '#ffdc66') +
  oval(-size * 0.18, -size * 0.22, size * 0.13, size * 0.07, '#fff6cf', {
    transform: `rotate(-35 ${-size * 0.18} ${-size * 0.22})`,
  });

/// A clump of leaves: a ball with a scalloped edge.
const clump = (x, y, r, color, bumps = 9, start = 0) => {
  const point = n => {
    const angle = ((n + start) * 2 * Math.PI) / bumps;
    return `${(x + r * Math.cos(angle)).toFixed(1)} ${(y + r * Math.sin(angle)).toFixed(1)}`;
  };
  const bump = (r * 3.5) / bumps;
  const arcs = Array.from({ length: bumps }, (_, n) => `A${bump.toFixed(1)} ${bump.toFixed(1)} 0 0 1 ${point(n + 1)}`);
  return shape(`M${point(0)}${arcs.join('')}Z`, color);
};
/// Clumps in three tones, deep ones behind and below, bright ones where the sun is. Each is [x, y, radius].
const foliage = (color, size, next, { deep, full, bright }) => {
  const tones = [
    [deep, darker(color, 0.2)],
    [full, color],
    [bright, mix(lighter(color, 0.18), '#fff09a', 0.16)],
  ];
  const grown = ([x, y, r], tone) =>
    clump((x + 2 * next() - 1) * size, (y + 2 * next() - 1) * size, r * (0.94 + 0.12 * next()) * size, tone, 9, next());
  return tones.map(([clumps, tone]) => clumps.map(one => grown(one, tone)).join('')).join('');
};

/// A leafy tree; `color` is the colour of its leaves.
export const tree = (height = 220, color = '#6fb83f', trunk = '#9a6a43') => {
  const h = height / 100;
  const next = random(`tree${height}${color}`);
  const wood =
    `M${-9 * h} 0Q${-4 * h} ${-4 * h} ${-4 * h} ${-22 * h}L${-13 * h} ${-50 * h}L${-9 * h} ${-52 * h}L${-h} ${-34 * h}` +
    `L${2 * h} ${-54 * h}L${6 * h} ${-54 * h}L${4.5 * h} ${-34 * h}L${14 * h} ${-48 * h}L${17 * h} ${-46 * h}` +
    `L${4.5 * h} ${-22 * h}Q${4 * h} ${-4 * h} ${10 * h} 0Z`;
  return (
    oval(0, 0, 28 * h, 4.5 * h, '#2d5a1e', { opacity: 0.22 }) +
    shape(wood, trunk) +
    shape(
      `M${1.5 * h} ${-24 * h}L${4.5 * h} ${-22 * h}Q${4 * h} ${-4 * h} ${10 * h} 0H${2 * h}Z`,
      darker(trunk, 0.18),
    ) +
    line(`M${-2 * h} ${-8 * h}v${-7 * h}`, lighter(trunk, 0.25), h) +
    foliage(color, h, next, {
      deep: rows([-20, -52, 13], [19, -51, 13], [0, -49, 13], [22, -66, 11], [10, -78, 15], [-23, -63, 11]),
      full: rows(
        [-15, -59, 13],
        [13, -58, 12],
        [-18, -70, 11],
        [16, -71, 10],
        [-1, -66, 15],
        [-5, -81, 14],
        [7, -83, 10],
      ),
      bright: rows([-13, -74, 8], [-3, -87, 8], [-20, -63, 5], [5, -69, 6]),
    })
  );
};
/// The same with fruit in it.
export const fruit_tree = (height, color, fruit) => {
  const h = height / 100;
  return (
    tree(height, color) +
    rows([-17, -57], [-7, -72], [8, -57], [17, -68], [-2, -49], [6, -82], [-22, -68])
      .map(
        ([x, y]) =>
          circle(x * h, y * h, 2.8 * h, fruit) + circle((x - 0.9) * h, (y - 0.9) * h, 0.8 * h, lighter(fruit, 0.6)),
      )
      .join('')
  );
};
/// A slender tree with a pale trunk.
export const poplar = (height = 240, color = '#8fb83c') => {
  const h = height / 100;
  const next = random(`poplar${height}${color}`);
  return (
    oval(0, 0, 16 * h, 3 * h, '#2d5a1e', { opacity: 0.2 }) +
    shape(`M${-3.4 * h} 0L${-1.6 * h} ${-32 * h}H${1.8 * h}L${3.6 * h} 0Z`, '#e6dcc8') +
    line(`M${-1.6 * h} ${-7 * h} h${1.6 * h} M${h} ${-12 * h} h${h}`, '#8d7f6c', h) +
    foliage(color, h, next, {
      deep: rows([3, -27, 11], [5, -42, 12], [5, -57, 11], [4, -71, 9], [2, -84, 7]),
      full: rows([-2, -27, 9], [-3, -41, 11], [-2, -56, 10], [-1, -70, 8.5], [0, -83, 6.5], [0, -93, 4]),
      bright: rows([-6, -42, 5], [-5, -59, 4.5], [-3, -74, 4], [-1, -87, 3]),
    })
  );
};
export const fir = (height = 220, color = '#3f8f5a', snowy = false) => {
  const h = height / 100;
  // Each row of boughs hangs in tips, lit on its left.
  const row = (up, half, color) => {
    const tips = Array.from({ length: 9 }, (_, n) => {
      const along = n / 4 - 1;
      return `${along * half * h} ${-(up + (n % 2 ? 13 : 7) - 3 * along * along) * h}`;
    });
    return soft(`M0 ${-(up + 46) * h}L${tips.join('L')}Z`, color, 2.5 * h);
  };
  const skirts = rows([0, 34], [23, 28], [45, 20]).map(
    ([up, half]) =>
      row(up, half, darker(color, 0.18)) +
      place(row(up + 3, half * 0.72, lighter(color, 0.08)), { at: [-half * 0.16 * h, 0] }) +
      (snowy
        ? soft(
            `M0 ${-(up + 44) * h} L${half * 0.6 * h} ${-(up + 24) * h} ` +
              `Q${half * 0.2 * h} ${-(up + 17) * h} 0 ${-(up + 25) * h} ` +
              `Q${-half * 0.2 * h} ${-(up + 16) * h} ${-half * 0.6 * h} ${-(up + 24) * h}Z`,
            '#ffffff',
            3 * h,
          )
        : ''),
  );
  return (
    oval(0, 0, 24 * h, 4 * h, '#20405a', { opacity: 0.18 }) +
    box(-4 * h, -14 * h, 8 * h, 14 * h, '#8a5a3c') +
    skirts.join('')
  );
};
export const bush = (width = 150, color = '#6fb83f', berries) => {
  const w = width / 100;
  const next = random(`bush${width}${color}`);
  return (
    oval(0, 0, 52 * w, 6 * w, '#2d5a1e', { opacity: 0.2 }) +
    box(-46 * w, -16 * w, 92 * w, 16 * w, darker(color, 0.2), { round: 8 * w }) +
    foliage(color, w, next, {
      deep: rows([-34, -15, 14], [35, -14, 14], [-14, -26, 20], [18, -25, 20], [0, -14, 14]),
      full: rows([-31, -20, 13], [-12, -32, 18], [13, -30, 17], [32, -19, 12], [0, -20, 15]),
      bright: rows([-17, -39, 8], [10, -38, 7], [-35, -24, 5.5], [26, -25, 5]),
    }) +
    (berries
      ? rows([-30, -16], [-8, -22], [18, -30], [30, -12], [4, -8], [-16, -36])
          .map(([x, y]) => circle(x * w, y * w, 3.6 * w, berries))
          .join('')
      : '')
  );
};
export const tuft = (size = 30, color = '#5da53a') =>
  rows([-8, -34], [0, 0], [8, 30])
    .map(([x, lean]) =>
      place(shape(`M-3 0 Q-2 ${-size * 0.6} 0 ${-size} Q3 ${-size * 0.5} 3 0Z`, color), {
        at: [(x * size) / 30, 0],
        turn: lean * 0.8,
      }),
    )
    .join('');
export const flower = (size = 26, color = '#ffffff', heart = '#ffc531') =>
  line(`M0 0 Q${size * 0.1} ${-size * 0.5} 0 ${-size}`, '#5da53a', size * 0.1) +
  Array.from({ length: 6 }, (_, n) =>
    place(oval(0, -size * 0.22, size * 0.13, size * 0.19, color), { at: [0, -size], turn: n * 60 }),
  ).join('') +
  circle(0, -size, size * 0.13, heart);
export const poppy = (size = 26) =>
  line(`M0 0 Q${size * 0.1} ${-size * 0.5} 0 ${-size}`, '#5da53a', size * 0.1) +
  circle(-size * 0.16, -size, size * 0.24, '#e94f3d') +
  circle(size * 0.16, -size, size * 0.24, '#e94f3d') +
  circle(0, -size * 0.92, size * 0.25, '#f76a52') +
  circle(0, -size * 0.98, size * 0.09, '#4a2a30');
export const lavender = (size = 30) =>
  line(`M0 0 V${-size}`, '#6f9a58', size * 0.08) +
  rows([-0.09, 0.62], [0.09, 0.7], [-0.09, 0.8], [0.09, 0.9], [-0.07, 1], [0.05, 1.1], [0, 1.2])
    .map(([x, up]) => circle(x * size, -up * size, size * 0.11, up > 0.85 ? '#b79bea' : '#9a7bd8'))
    .join('');
export const rock = (width = 80, color = '#b8b3a8') =>
  oval(0, 0, width * 0.55, width * 0.07, '#000', { opacity: 0.14 }) +
  inked(
    soft(
      `M${-width * 0.45} 0 L${-width * 0.36} ${-width * 0.32} ` +
        `L${-width * 0.08} ${-width * 0.5} L${width * 0.28} ${-width * 0.36} L${width * 0.45} 0Z`,
      color,
      8,
    ) +
      soft(
        `M${-width * 0.3} ${-width * 0.26} L${-width * 0.08} ${-width * 0.44} L${width * 0.08} ${-width * 0.3}Z`,
        lighter(color, 0.35),
        5,
      ),
  );

/// A wooden fence between two x, standing on the line y.
export function fence(from, to, color = '#e9c08a') {
  const dark = darker(color, 0.28);
  const posts = [];
  for (let x = from + 17; x < to; x += 64)
    posts.push(box(x - 7, -60, 14, 62, color, { round: 7, stroke: dark, 'stroke-width': 2 }));
  const rail = y => box(from, y, to - from, 11, lighter(color, 0.2), { round: 5, stroke: dark, 'stroke-width': 2 });
  return posts.join('') + rail(-48) + rail(-25);
}
/// Other things between two x that keep a garden together: white pickets, a hedge in bloom, a wall of field stones.
export function pickets(from, to, color = '#fffaf0') {
  const rim = { stroke: '#c9b8a4', 'stroke-width': 2, 'stroke-linejoin': 'round' };
  const rails = [-46, -20].map(y => box(from, y, to - from, 9, darker(color, 0.06), rim)).join('');
  const boards = [];
  for (let x = from + 13; x < to - 8; x += 27)
    boards.push(shape(`M${x - 9} 2V-50L${x} -64L${x + 9} -50V2Z`, gradient([color, darker(color, 0.07)]), rim));
  return rails + boards.join('');
}
export function hedge(from, to, color = '#63ad4a', petals = '#ffffff') {
  const next = random(`hedge${from}`);
  const balls = [];
  for (let x = from + 18; x < to - 10; x += 27) balls.push([x, -30 - 8 * next(), 24 + 6 * next()]);
  const row = (dy, size, paint) => balls.map(([x, y, r]) => circle(x, y + dy, r * size, paint)).join('');
  return (
    box(from, -32, to - from, 34, darker(color, 0.2), { round: 12 }) +
    row(2, 1, darker(color, 0.2)) +
    row(-4, 0.86, color) +
    balls.map(([x, y, r]) => circle(x - 5, y - 12, r * 0.36, lighter(color, 0.25), { opacity: 0.7 })).join('') +
    balls
      .flatMap(([x, y], n) => (n % 2 ? [circle(x + 6, y + 6, 4.5, petals), circle(x - 8, y - 4, 3.5, petals)] : []))
      .join('')
  );
}
export function field_stones(from, to, color = '#bdb6aa') {
  const next = random(`stones${from}`);
  const art = [box(from, -40, to - from, 42, darker(color, 0.35), { round: 8 })];
  for (const [y, high] of rows([-10, 16], [-24, 15], [-38, 14]))
    for (let x = from + 4; x < to - 12;) {
      const wide = Math.min(26 + 26 * next(), to - x);
      const tone = [color, lighter(color, 0.22), darker(color, 0.07)][Math.floor(3 * next())];
      art.push(
        box(x, y - 3, wide - 3, high - 1, tone, { round: 7 }),
        box(x + 3, y - 2, wide - 12, 3, lighter(tone, 0.35), { round: 2 }),
      );
      x += wide;
    }
  return art.join('');
}
/// A soft round heap of hay with loose stalks. `left` is how much of it is still uneaten: it sinks, and straws lie about.
export const hay = (width = 180, color = '#f0c75e', left = 1) => {
  const next = random(`hay${width}`);
  const h = width * 0.58 * left;
  const tones = [lighter(color, 0.42), lighter(color, 0.2), darker(color, 0.1), darker(color, 0.17)];
  const strewn = Array.from({ length: Math.round(10 + 24 * (1 - left)) }, () => [next() - 0.5, next() * 12 - 6])
    .map(([x, y]) => line(`M${x * width * 1.15} ${y} l${14 * next() + 8} ${6 * next() - 3}`, darker(color, 0.08), 3))
    .join('');
  const dome = (wide, high, tone) =>
    shape(
      `M${-wide} 0 C${-wide * 1.08} ${-high * 0.5} ${-wide * 0.66} ${-high} 0 ${-high} ` +
        `C${wide * 0.66} ${-high} ${wide * 1.08} ${-high * 0.5} ${wide} 0 Q0 ${width * 0.05} ${-wide} 0Z`,
      tone,
    );
  // They hang over the heap as they fell on it: level at the top, steep at its sides, some a little out of it.
  const stalk = (_, n) => {
    const angle = Math.PI * (0.04 + 0.92 * next());
    const out = n % 4 ? Math.sqrt(next()) * 0.9 : 0.97;
    const [x, y] = [Math.cos(angle) * out * 0.46 * width, -Math.sin(angle) * out * h];
    const lean = Math.atan2(-Math.cos(angle) * 0.8, Math.sin(angle)) + (next() - 0.5) * 1.1;
    const [dx, dy] = [Math.cos(lean), -Math.sin(lean)].map(part => part * width * (0.04 + 0.04 * next()));
    return line(
      `M${x - dx} ${y - dy} Q${x + dy * 0.3} ${y - Math.abs(dx) * 0.3} ${x + dx} ${y + dy}`,
      tones[n % 4],
      width * 0.011 + 1,
    );
  };
  return (
    oval(0, 0, width * 0.54, width * 0.06, '#000', { opacity: 0.14 }) +
    strewn +
    dome(0.47 * width, h, darker(color, 0.07)) +
    place(dome(0.38 * width, h * 0.86, color), { at: [-0.04 * width, -h * 0.08] }) +
    place(dome(0.24 * width, h * 0.5, lighter(color, 0.16)), { at: [-0.08 * width, -h * 0.4] }) +
    Array.from({ length: 84 }, stalk).join('')
  );
};
export const bale = (width = 120, color = '#f0c75e') =>
  ground(0, 0, width * 1.1) +
  inked(
    box(-width / 2, -width * 0.62, width, width * 0.62, gradient([lighter(color, 0.2), darker(color, 0.06)]), {
      round: 12,
    }) +
      [-0.22, 0.22].map(x => box(x * width - 4, -width * 0.62, 8, width * 0.62, '#c98a3f')).join('') +
      rows([-0.4, 0.2], [-0.05, 0.35], [0.32, 0.15], [-0.33, 0.45], [0.08, 0.12], [0.38, 0.42])
        .map(([x, y]) => line(`M${x * width} ${-y * width} l14 -3`, darker(color, 0.2), 2.5))
        .join(''),
  );

/// A red farmhouse with a big door.
export const barn_house = (width = 240, color = '#d9534a') => {
  const w = width / 100;
  const dark = darker(color, 0.25);
  const roof = 'M-56 -48 L-38 -78 L0 -94 L38 -78 L56 -48 L47 -46 L33 -70 L0 -84 L-33 -70 L-47 -46Z';
  return place(
    oval(0, 0, 58, 5, '#2d5a1e', { opacity: 0.25 }) +
      shape('M-46 0 L-46 -48 L-32 -72 L0 -86 L32 -72 L46 -48 L46 0Z', gradient([lighter(color, 0.12), color])) +
      [-34, -22, 22, 34].map(x => line(`M${x} 0 V-58`, dark, 0.8, { opacity: 0.5 })).join('') +
      soft(roof, '#f7f1e6', 2) +
      box(-19, -40, 38, 40, dark) +
      box(-19, -40, 38, 40, 'none', { stroke: '#f7f1e6', 'stroke-width': 3 }) +
      line('M-18 -39 L18 -1 M18 -39 L-18 -1', '#f7f1e6', 2.4) +
      circle(0, -62, 8, '#5d3a2e', { stroke: '#f7f1e6', 'stroke-width': 2.5 }),
    { scale: w },
  );
};
export const cottage = (width = 150) =>
  place(icon('house-with-garden', { at: [0, -50], size: [110, 100] }), { scale: width / 110 });
export const windmill = (height = 220) =>
  place(
    oval(0, 0, 24, 3, '#2d5a1e', { opacity: 0.25 }) +
      shape('M-16 0 L-9 -58 L9 -58 L16 0Z', gradient(['#fff3dd', '#ecd3ac'])) +
      soft('M-11 -58 L0 -72 L11 -58Z', '#d9534a', 3) +
      box(-4, -14, 8, 14, '#8a5a3c', { round: 4 }) +
      [20, 110, 200, 290]
        .map(turn =>
          place(
            box(-3.5, -38, 7, 32, '#ffffff', { stroke: '#b98a55', 'stroke-width': 1.4 }) +
              line('M0 0 V-40', '#8a5a3c', 2),
            { at: [0, -58], turn },
          ),
        )
        .join('') +
      circle(0, -58, 3.4, '#8a5a3c'),
    { scale: height / 100 },
  );
export const palm = (height = 260) => {
  const h = height / 100;
  const points = list => list.map(([x, y]) => `${x * h} ${y * h}`).join('L');
  const frond = (color, turn, mirror) => {
    const fringe = rows([42, 7], [36, 5], [35, 10], [29, 3], [26, 9], [21, 1], [17, 7], [12, 0], [7, 5]);
    const leaf = shape(`M0 0Q${18 * h} ${-14 * h} ${points(fringe)}Z`, color);
    const rib = line(`M0 0Q${18 * h} ${-11 * h} ${38 * h} ${4 * h}`, lighter(color, 0.28), 0.9 * h);
    return place(place(leaf + rib, { turn }), { at: [-2 * h, -73 * h], mirror });
  };
  const rings = [12, 24, 36, 48, 60].map(up => {
    const x = 3.6 * Math.sin((up / 74) * Math.PI) - (2 * up) / 74;
    return `M${(x - 2.6) * h} ${-up * h}q${2.6 * h} ${1.8 * h} ${5.2 * h} 0`;
  });
  return (
    oval(0, 0, 14 * h, 3 * h, '#2d5a1e', { opacity: 0.2 }) +
    line(`M0 0 Q${6 * h} ${-34 * h} ${-2 * h} ${-72 * h}`, '#b98a55', 7 * h) +
    line(rings.join(''), '#946a3c', 1.1 * h) +
    rows([34, 1], [34, 0], [8, 1], [8, 0], [-24, 1], [-24, 0], [-60, 1], [-60, 0])
      .map(([turn, mirror], n) => frond(['#3f9247', '#4aa04a', '#5cb152', '#6cc058'][n >> 1], turn, mirror))
      .join('') +
    rows([-5, -70], [2, -68])
      .map(([x, y]) => circle(x * h, y * h, 3.4 * h, '#8a5a3c') + circle((x - 1) * h, (y - 1) * h, h, '#b98456'))
      .join('')
  );
};
export const cactus = (height = 150) => {
  const h = height / 100;
  const green = '#62b06a';
  return (
    oval(0, 0, 18 * h, 3 * h, '#000', { opacity: 0.12 }) +
    inked(
      line(`M0 ${-4 * h} V${-82 * h}`, green, 20 * h) +
        line(`M0 ${-34 * h} H${22 * h} V${-56 * h}`, green, 12 * h) +
        line(`M0 ${-24 * h} H${-22 * h} V${-44 * h}`, green, 12 * h) +
        line(`M${-3 * h} ${-12 * h} V${-78 * h}`, lighter(green, 0.35), 2 * h),
    )
  );
};
export const acacia = (height = 230) => {
  const h = height / 100;
  return (
    oval(0, 0, 26 * h, 3 * h, '#000', { opacity: 0.14 }) +
    line(
      `M0 0 Q${2 * h} ${-30 * h} ${-4 * h} ${-52 * h} M${h} ${-32 * h} L${18 * h} ${-60 * h} ` +
        `M0 ${-40 * h} L${-20 * h} ${-62 * h}`,
      '#8a5a3c',
      5 * h,
    ) +
    oval(0, -68 * h, 44 * h, 12 * h, '#7a9f3c') +
    oval(-14 * h, -75 * h, 26 * h, 10 * h, '#91b84a') +
    oval(16 * h, -76 * h, 22 * h, 9 * h, '#9dc353')
  );
};
export const reeds = (height = 110) =>
  rows([-14, -6, 0.8], [0, 0, 1], [13, 7, 0.86], [24, 12, 0.65])
    .map(([x, lean, size]) =>
      place(
        line(`M0 0 V${-height * size}`, '#5d9a3f', 5) + box(-6, -height * size - 20, 12, 36, '#8a5a3c', { round: 6 }),
        { at: [x, 0], turn: lean },
      ),
    )
    .join('');
/// It rises out of the haze, with one side in the shade.
export const mountain = (width = 420, color = '#8fa9c4', haze = '#e4f0f8') => {
  const w = width / 100;
  const top = `${-8 * w} ${-52 * w} Q0 ${-60 * w} ${8 * w} ${-52 * w}`;
  const snow = `L${19 * w} ${-38 * w} L${10 * w} ${-40 * w} L${4 * w} ${-33 * w} L${-5 * w} ${-41 * w} L${-11 * w} ${-35 * w} L${-19 * w} ${-38 * w}Z`;
  return (
    shape(`M${-50 * w} 0 L${top} L${50 * w} 0Z`, gradient([lighter(color, 0.1), color, mix(color, haze, 0.75)])) +
    shape(`M${-19 * w} ${-38 * w} L${top} ${snow}`, '#ffffff') +
    shape(
      `M${2 * w} ${-56 * w} Q${6 * w} ${-55 * w} ${8 * w} ${-52 * w} L${50 * w} 0 H${16 * w} L${4 * w} ${-22 * w} L${9 * w} ${-36 * w}Z`,
      '#3d5a86',
      { opacity: 0.12 },
    )
  );
};
/// A cloth sack, tied at the top.
export const sack = (height = 130, color = '#e3c08c') => {
  const h = height / 100;
  return (
    oval(0, 0, 38 * h, 5 * h, '#000', { opacity: 0.14 }) +
    inked(
      shape(
        `M${-10 * h} ${-78 * h} ` +
          `C${-30 * h} ${-66 * h} ${-42 * h} ${-30 * h} ${-34 * h} ${-4 * h} ` +
          `Q0 ${6 * h} ${34 * h} ${-4 * h} ` +
          `C${42 * h} ${-30 * h} ${30 * h} ${-66 * h} ${10 * h} ${-78 * h}Z`,
        gradient([lighter(color, 0.25), color, darker(color, 0.12)]),
      ) +
        soft(
          `M${-10 * h} ${-80 * h} L${-18 * h} ${-96 * h} Q0 ${-88 * h} ${18 * h} ${-96 * h} L${10 * h} ${-80 * h}Z`,
          color,
          4 * h,
        ) +
        line(`M${-11 * h} ${-79 * h} H${11 * h}`, '#b5713c', 5 * h) +
        line(`M${-22 * h} ${-50 * h} Q${-28 * h} ${-30 * h} ${-24 * h} ${-14 * h}`, lighter(color, 0.5), 3 * h),
    )
  );
};
