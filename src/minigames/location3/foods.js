// Food that several animals of this farm like, drawn around (0, 0).
import { circle, gradient, inked, line, oval, place, props } from '#workshop';

export const cabbage = size =>
  place(
    inked(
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
    ),
    { scale: size / 100 },
  );

/// A basket on (0, 0), some 220 wide, full of one food: a function draws it at the size it is given.
export const basket_of = food =>
  oval(0, -2, 112, 12, '#22420f', { opacity: 0.2 }) +
  oval(0, -92, 98, 20, gradient(['#8a5a30', '#6b4423'])) +
  [
    [-58, -106, -14],
    [58, -106, 12],
    [0, -112, 4],
    [-30, -94, 18],
    [32, -94, -10],
  ]
    .map(([x, y, turn]) => place(food(74), { at: [x, y], turn }))
    .join('') +
  props.basket_front(200, '#d99a55', 92);
