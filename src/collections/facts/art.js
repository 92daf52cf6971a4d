// The museum's wall, the cards on it, and what covers a secret until it has been won.
import { box, circle, darker, gradient, lighter, line, picture, place, rows, shape, signs, ui_colors } from '#workshop';

// --- the wall: both ends fit together ---------------------------------------------------------------------------------
const [wide, high] = [1440, 1100],
  floor = 790;
const stripes = Array.from({ length: 12 }, (_, n) => box(n * 120, 0, 60, floor, '#ffffff', { opacity: 0.28 })).join('');
const boards = Array.from({ length: 12 }, (_, n) => line(`M${n * 120 + 30} ${floor + 26} V${high}`, '#b97f4c', 4)).join(
  '',
);
const garland = Array.from({ length: 6 }, (_, n) =>
  place(
    line('M0 0 Q120 66 240 0', '#c9a27a', 5) +
      rows([40, 17], [90, 30], [140, 31], [190, 21])
        .map(([x, y], k) =>
          place(shape('M-17 0 H17 L0 36Z', ['#f4695b', '#ffc531', '#4fb4ee', '#7ac74c'][k]), { at: [x, y] }),
        )
        .join(''),
    { at: [n * 240, 282] },
  ),
).join('');
const wall =
  box(0, 0, wide, floor, gradient(['#ffe9c9', '#ffdcb0'])) +
  stripes +
  garland +
  box(0, floor - 10, wide, 36, '#fffaf0') +
  box(0, floor + 26, wide, high - floor, gradient(['#d9a06a', '#c58a55'])) +
  boards;

// --- a card: its window is where the secret is shown ------------------------------------------------------------------
const rim = ui_colors.orange;
const card =
  box(0, 0, 654, 447, darker(rim, 0.22), { round: 34 }) +
  box(0, 0, 654, 438, gradient([lighter(rim, 0.4), rim]), { round: 34 }) +
  box(22, 22, 610, 396, '#fffaf0', { round: 22 });
const star = (x, y, scale, turn) => place(signs.star('#c9b3f0'), { at: [x, y], scale, turn });
const cover =
  box(22, 22, 610, 396, gradient([lighter(ui_colors.violet, 0.25), ui_colors.violet]), { round: 22 }) +
  rows(
    [90, 90, 2.2, -12],
    [560, 96, 2.6, 14],
    [110, 340, 2.6, 10],
    [566, 344, 2, -8],
    [220, 60, 1.2, 0],
    [440, 380, 1.3, 20],
    [210, 388, 1.1, 8],
    [430, 62, 1.4, -14],
  )
    .map(one => star(...one))
    .join('') +
  circle(327, 220, 120, '#ffffff', { opacity: 0.3 });

export default [
  picture('games/archive/rm_archive_bg.png', { size: [wide, high], art: wall, density: 1 }),
  picture('games/archive/fact_bg.png', { size: [654, 447], art: card }),
  picture('games/archive/closed.png', { size: [654, 447], art: cover }),
  picture('games/archive/padlock.png', { size: [90, 110], art: place(signs.lock(), { at: [45, 56], scale: 2.2 }) }),
];
