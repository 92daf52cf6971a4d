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

export const sun = (size = 110) =>
  circle(0, 0, size * 1.5, glow(['#fff6b8cc', '#fff6b800'])) +
  Array.from({ length: 10 }, (_, n) =>
    place(soft(`M${-size * 0.09} ${-size * 0.62} L0 ${-size * 0.82} L${size * 0.09} ${-size * 0.62}Z`, '#ffd34d', 5), {
      turn: n * 36,
    }),
  ).join('') +
  circle(0, 0, size / 2, gradient(['#ffe27a', '#ffc531'])) +
  oval(-size * 0.16, -size * 0.2, size * 0.12, size * 0.07, '#fff6cf', {
    transform: `rotate(-35 ${-size * 0.16} ${-size * 0.2})`,
  });

const crown = (x, y, r, color) =>
  rows([-0.62, 0.18, 0.62], [0.6, 0.2, 0.64], [0, -0.38, 0.8], [0, 0.25, 0.75])
    .map(([dx, dy, size]) => circle(x + dx * r, y + dy * r, size * r, color))
    .join('');
/// A leafy tree; `color` is the colour of its leaves.
export const tree = (height = 220, color = '#6fb83f', trunk = '#9a6a43') => {
  const h = height / 100;
  return (
    oval(0, 0, 26 * h, 4.5 * h, '#2d5a1e', { opacity: 0.22 }) +
    shape(
      `M${-5 * h} 0 Q${-3 * h} ${-22 * h} ${-4 * h} ${-45 * h} L${4 * h} ${-45 * h} Q${3 * h} ${-20 * h} ${6 * h} 0Z`,
      trunk,
    ) +
    line(`M0 ${-34 * h} L${10 * h} ${-46 * h}`, trunk, 3 * h) +
    crown(0, -62 * h, 27 * h, darker(color, 0.16)) +
    crown(-2 * h, -65 * h, 24 * h, color) +
    rows([-12, -74, 8], [6, -84, 7], [12, -66, 6])
      .map(([x, y, r]) => circle(x * h, y * h, r * h, lighter(color, 0.28), { opacity: 0.55 }))
      .join('')
  );
};
/// The same with fruit in it.
export const fruit_tree = (height, color, fruit) =>
  tree(height, color) +
  rows([-17, -58], [-6, -72], [8, -58], [17, -70], [-2, -50])
    .map(([x, y]) => circle((x * height) / 100, (y * height) / 100, height * 0.026, fruit))
    .join('');
/// A slender tree with a pale trunk.
export const poplar = (height = 240, color = '#8fb83c') => {
  const h = height / 100;
  const leaves = (half, up, down, paint) =>
    shape(
      `M0 ${-up * h} C${half * h} ${-(up - 14) * h} ${half * 1.25 * h} ${-down * h} 0 ${-down * h} ` +
        `C${-half * 1.25 * h} ${-down * h} ${-half * h} ${-(up - 14) * h} 0 ${-up * h}Z`,
      paint,
    );
  return (
    oval(0, 0, 15 * h, 3 * h, '#2d5a1e', { opacity: 0.2 }) +
    box(-2.2 * h, -30 * h, 4.4 * h, 30 * h, '#e6dcc8') +
    line(`M${-1.6 * h} ${-7 * h} h${1.6 * h} M${h} ${-12 * h} h${h}`, '#8d7f6c', h) +
    leaves(17, 100, 16, darker(color, 0.14)) +
    place(leaves(13, 97, 22, color), { at: [-1.5 * h, 0] }) +
    rows([-5, -46, 4], [3, -62, 3.4], [-3, -76, 3])
      .map(([x, y, r]) => oval(x * h, y * h, r * h, r * 1.5 * h, lighter(color, 0.3), { opacity: 0.5 }))
      .join('')
  );
};
export const fir = (height = 220, color = '#3f8f5a', snowy = false) => {
  const h = height / 100;
  const skirts = rows([0, 34], [24, 28], [46, 21]).map(
    ([up, half]) =>
      soft(
        `M0 ${-(up + 44) * h} L${half * h} ${-(up + 10) * h} Q0 ${-(up + 2) * h} ${-half * h} ${-(up + 10) * h}Z`,
        darker(color, up ? 0 : 0.08),
        4 * h,
      ) +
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
  const balls = rows([-32, -16, 18], [-12, -28, 24], [16, -26, 23], [34, -15, 17], [0, -18, 18]);
  return (
    oval(0, 0, 52 * w, 6 * w, '#2d5a1e', { opacity: 0.2 }) +
    balls.map(([x, y, r]) => circle(x * w, y * w, r * w, darker(color, 0.15))).join('') +
    box(-48 * w, -16 * w, 96 * w, 16 * w, darker(color, 0.15), { round: 8 * w }) +
    balls.map(([x, y, r]) => circle(x * w - w, y * w - 4 * w, r * 0.86 * w, color)).join('') +
    rows([-18, -38, 7], [14, -38, 7], [-36, -22, 5])
      .map(([x, y, r]) => circle(x * w, y * w, r * w, lighter(color, 0.3), { opacity: 0.5 }))
      .join('') +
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
  return (
    oval(0, 0, 14 * h, 3 * h, '#000', { opacity: 0.12 }) +
    line(`M0 0 Q${6 * h} ${-34 * h} ${-2 * h} ${-72 * h}`, '#b98a55', 7 * h) +
    rows([-62, 1], [-62, 0], [-28, 1], [-28, 0], [8, 1], [8, 0], [34, 1], [34, 0])
      .map(([turn, mirror], n) =>
        place(
          place(
            shape(
              `M0 0 Q${18 * h} ${-12 * h} ${40 * h} ${5 * h} Q${17 * h} ${-1 * h} 0 ${5 * h}Z`,
              n % 4 < 2 ? '#4fa24a' : '#64b552',
            ),
            { turn },
          ),
          { at: [-2 * h, -73 * h], mirror },
        ),
      )
      .join('') +
    rows([-5, -70], [2, -68])
      .map(([x, y]) => circle(x * h, y * h, 3.4 * h, '#8a5a3c'))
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
