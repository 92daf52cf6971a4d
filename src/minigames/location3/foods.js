// Food that several animals of this farm like, drawn around (0, 0).
import { circle, line, place } from '#workshop';

export const cabbage = size =>
  place(
    [
      [-26, 8, 24],
      [26, 8, 24],
      [0, 22, 26],
      [-14, -14, 24],
      [16, -14, 24],
    ]
      .map(([x, y, r]) => circle(x, y, r, '#7cc04a'))
      .join('') +
      [
        [-15, 4, 20],
        [15, 4, 20],
        [0, -10, 21],
        [0, 14, 19],
      ]
        .map(([x, y, r]) => circle(x, y - 4, r, '#a5d86e'))
        .join('') +
      line('M0 20 V-10 M0 10 L-14 -4 M0 10 L14 -4 M0 0 L-8 -12 M0 0 L8 -12', '#d4f0ac', 3.5),
    { scale: size / 100 },
  );
