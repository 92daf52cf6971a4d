// The sign for things that are meant for parents.
import { circle, place, soft } from '#workshop';

/// Two grown-ups and a child, seen to the shoulders.
export const family = [
  [-11, 3, 1, '#4fb4ee'],
  [12, 4, 0.95, '#f4695b'],
  [1, 13, 0.68, '#ffc531'],
]
  .map(([x, y, scale, color]) =>
    place(
      soft('M-11 16 Q-11 2 0 2 Q11 2 11 16Z', color, 3) +
        circle(0, -6, 8.5, '#ffd9b8') +
        soft('M-7 -9 Q0 -17 7 -9Z', '#8a5a3c', 3),
      { at: [x, y], scale },
    ),
  )
  .join('');
