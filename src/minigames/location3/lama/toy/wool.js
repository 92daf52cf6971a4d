// Tufts of wool in all their states, drawn around (0, 0).
import { circle, darker, lighter, line, oval, place, random, shape } from '#workshop';

export const clean = '#fff3dc',
  dull = '#f7e6c6',
  /// The lines of its curls.
  warm = '#e6c68f',
  dyes = { blue: '#6fb1f0', purple: '#a884e0', orange: '#ff9f4a', green: '#7cc85a', red: '#f0625a' };

/// A cloud of curls of this width and height.
export function tuft(color = clean, width = 116, height = 88, ink = darker(color, 0.15)) {
  const next = random(`tuft ${width}`),
    puff = Math.min(width, height) * 0.2,
    count = Math.round((width + height) / puff / 1.25);
  const rim = Array.from({ length: count }, (_, n) => {
    const turn = (n / count) * 2 * Math.PI;
    return [Math.cos(turn) * (width / 2 - puff), Math.sin(turn) * (height / 2 - puff), puff * (0.9 + next() * 0.2)];
  });
  const swirls = [
    [-0.26, -0.12],
    [0.02, -0.24],
    [0.27, -0.06],
    [-0.12, 0.16],
    [0.16, 0.18],
  ];
  return (
    rim.map(([x, y, r]) => circle(x, y, r + 2.5, darker(color, 0.16))).join('') +
    rim.map(([x, y, r]) => circle(x, y, r, color)).join('') +
    oval(0, 0, width / 2 - puff, height / 2 - puff, color) +
    oval(-width * 0.16, -height * 0.26, width * 0.17, height * 0.09, lighter(color, 0.6), { opacity: 0.8 }) +
    swirls
      .map(([x, y]) =>
        place(line('M-9 4 q0 -13 11 -11 q10 3 4 11 q-6 4 -7 -3', ink, 3.4), {
          at: [x * width, y * height],
          scale: puff / 17,
        }),
      )
      .join('')
  );
}

const smudges = [
  [-24, 8, 10],
  [20, -10, 9],
  [8, 20, 11],
];
export const dirty =
  tuft(dull, 116, 88, warm) + smudges.map(([x, y, r]) => oval(x, y, r, r * 0.6, '#b08f62', { opacity: 0.55 })).join('');

export const foam = Array.from({ length: 24 }, (_, n) =>
  circle(Math.cos(n * 2.4) * (n + 5) * 1.9, Math.sin(n * 2.4) * (n + 5) * 1.35, 9 + (n % 4) * 1.5, '#ffffff', {
    stroke: '#cfe6f3',
    'stroke-width': 1.4,
  }),
).join('');

export const drips = [
  [-32, 30],
  [-10, 38],
  [14, 37],
  [34, 29],
]
  .map(([x, y]) =>
    shape(`M${x} ${y - 8} q6 8 4 12 a4.6 4.6 0 0 1 -8 0 q-2 -4 4 -12Z`, '#8fdcf7', {
      stroke: '#5fb9e6',
      'stroke-width': 1.2,
    }),
  )
  .join('');
