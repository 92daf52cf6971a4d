// Buttons, panels and signs, all in the same style.
import { box, circle, darker, gradient, lighter, line, oval, place, shape, soft, unlit } from './shapes.js';

export const ui_colors = {
  orange: '#ffa62e',
  green: '#7ac74c',
  blue: '#4fb4ee',
  red: '#f4695b',
  pink: '#ff8fb0',
  violet: '#a98be0',
  grey: '#b8bec6',
  cream: '#fff8e8',
};

/// A round button: a ring that stands out a little from the screen, and a white face. `sign` is drawn around its
/// middle, within 25 units. `size` is that of the whole picture.
export function round_button(sign = '', { size = 96, color = ui_colors.orange, face = '#ffffff' } = {}) {
  const dark = darker(color, 0.22);
  return place(
    oval(0, 4, 45, 44, '#1d3a10', { opacity: 0.18 }) +
      circle(0, 2, 44, dark) +
      circle(0, -1.5, 44, gradient([lighter(color, 0.3), color])) +
      circle(0, -0.5, 35, darker(face, 0.08)) +
      circle(0, 0.8, 34, face) +
      sign +
      shape('M-33 -22 A40 40 0 0 1 12 -39 A46 46 0 0 0 -33 -22Z', '#ffffff', { opacity: 0.6 }),
    { at: [size / 2, size / 2], scale: size / 96 },
  );
}
/// A wide button with room for a caption; `size` as in the recipe.
export function wide_button([width, height], { color = ui_colors.orange, face = ui_colors.cream, sign = '' } = {}) {
  const round = height * 0.42;
  const rim = height * 0.085;
  const lift = height * 0.06;
  return (
    box(2, lift + 3, width - 4, height - lift - 4, '#1d3a10', { round, opacity: 0.18 }) +
    box(2, lift + 1, width - 4, height - lift - 4, darker(color, 0.24), { round }) +
    box(2, 1, width - 4, height - lift - 4, gradient([lighter(color, 0.3), color]), { round }) +
    box(2 + rim, 1 + rim, width - 4 - 2 * rim, height - lift - 4 - 2 * rim, gradient([lighter(face, 0.6), face]), {
      round: round - rim,
    }) +
    sign
  );
}
/// A panel that holds texts and buttons.
export function panel([width, height], { color = ui_colors.orange, face = '#fffaf0', round = 44 } = {}) {
  return unlit(
    box(3, 9, width - 6, height - 10, '#1d3a10', { round, opacity: 0.2 }) +
      box(3, 5, width - 6, height - 10, darker(color, 0.2), { round }) +
      box(3, 1, width - 6, height - 10, gradient([lighter(color, 0.35), color]), { round }) +
      box(15, 13, width - 30, height - 34, darker(face, 0.1), { round: round - 10 }) +
      box(15, 15, width - 30, height - 36, gradient(['#ffffff', face]), { round: round - 10 }),
  );
}
/// A bar that fills: its frame, with a see-through middle, or with `fill`, the filling.
export function bar([width, height], { fill } = {}) {
  const round = Math.min(width, height) / 2;
  if (fill)
    return box(
      0,
      0,
      width,
      height,
      gradient(
        width > height
          ? [lighter(fill, 0.35), fill, darker(fill, 0.08)]
          : [lighter(fill, 0.35), fill, darker(fill, 0.08)],
        width > height ? 0 : 90,
      ),
      { round },
    );
  return (
    box(0, 0, width, height, ui_colors.cream, { round, opacity: 0.7 }) +
    box(5, 5, width - 10, height - 10, '#cfe3f1', { round: round - 5, opacity: 0.75 }) +
    box(1, 1, width - 2, height - 2, 'none', { round, stroke: '#a9683c', 'stroke-width': 2, opacity: 0.75 }) +
    box(3.5, 3.5, width - 7, height - 7, 'none', { round, stroke: ui_colors.cream, 'stroke-width': 3 })
  );
}

// --- signs, drawn around 0, 0 and about 50 units large --------------------------------------------------------------
export const signs = {
  play: (color = ui_colors.green) => soft('M-11 -17 L17 0 L-11 17Z', color, 9),
  next: (color = ui_colors.green) => soft('M-2 -17 L18 0 L-2 17 L-2 7 L-18 7 L-18 -7 L-2 -7Z', color, 7),
  back: (color = ui_colors.orange) => place(signs.next(color), { mirror: true }),
  again: (color = ui_colors.blue) =>
    line('M15 -9 A18 18 0 1 0 18 5', color, 8) + soft('M20 -21 L20 -5 L5 -8Z', color, 4),
  undo: (color = ui_colors.blue) =>
    line('M-12 -8 H6 A12 12 0 0 1 6 16 H-8', color, 8) + soft('M-10 -19 L-21 -8 L-10 3Z', color, 5),
  cross: (color = '#ffffff') => line('M-13 -13 L13 13 M13 -13 L-13 13', color, 10),
  check: (color = ui_colors.green) => line('M-15 1 L-5 12 L16 -12', color, 10),
  stop: (color = ui_colors.red) => box(-14, -14, 28, 28, color, { round: 7 }),
  lock: (color = ui_colors.orange) =>
    line('M-9 -4 V-12 A9 9 0 0 1 9 -12 V-4', '#98a2ad', 6) +
    box(-15, -5, 30, 24, gradient([lighter(color, 0.3), color]), { round: 6 }) +
    circle(0, 5, 4, '#7a4a12') +
    box(-1.8, 5, 3.6, 8, '#7a4a12', { round: 1.8 }),
  home: () =>
    box(9, -19, 6, 12, '#c9605a') +
    soft('M-21 -1 L0 -19 L21 -1Z', '#f4695b', 6) +
    box(-14, -2, 28, 21, '#ffe8c4', { round: 3 }) +
    box(-5, 5, 10, 14, '#a9683c', { round: 4 }) +
    circle(0, -8, 3, '#ffe8c4'),
  sound: (on, color = ui_colors.blue) =>
    soft('M-18 -6 H-10 L0 -15 V15 L-10 6 H-18Z', on ? color : ui_colors.grey, 5) +
    (on ? line('M8 -7 Q13 0 8 7 M14 -13 Q23 0 14 13', color, 5) : line('M9 -7 L21 7 M21 -7 L9 7', ui_colors.red, 5)),
  music: (on, color = ui_colors.violet) =>
    [on ? color : ui_colors.grey]
      .map(tone => oval(-10, 13, 7, 5.5, tone) + oval(13, 8, 7, 5.5, tone) + line('M-4 13 V-14 L19 -18 V8', tone, 5))
      .join('') + (on ? '' : line('M-19 17 L20 -20', ui_colors.red, 6)),
  full_screen: on =>
    line(
      on
        ? 'M-7 -18 V-7 H-18 M7 -18 V-7 H18 M7 18 V7 H18 M-7 18 V7 H-18'
        : 'M-18 -8 V-18 H-8 M18 -8 V-18 H8 M18 8 V18 H8 M-18 8 V18 H-8',
      ui_colors.blue,
      6,
    ),
  star: (color = '#ffc531') =>
    soft(
      Array.from({ length: 10 }, (_, n) => {
        const a = (n * Math.PI) / 5;
        const r = n % 2 ? 10 : 21;
        return `${n ? 'L' : 'M'}${Math.sin(a) * r} ${-Math.cos(a) * r}`;
      }).join(' ') + 'Z',
      color,
      6,
    ) + oval(-6, -7, 4, 2.4, '#fff4c4', { transform: 'rotate(-35 -6 -7)' }),
  download: (color = ui_colors.blue) =>
    line('M0 -16 V4', color, 9) + soft('M-11 2 L0 13 L11 2Z', color, 5) + line('M-15 20 H15', color, 6),
  no_net: () =>
    line('M-20 -6 Q0 -24 20 -6 M-12 4 Q0 -7 12 4', ui_colors.grey, 7) +
    circle(0, 14, 5, ui_colors.grey) +
    line('M-18 18 L18 -18', ui_colors.red, 7),
};
