// What the pig gathers, each drawn around 0, 0.
import { circle, icon, line, rows, shape } from '#workshop';

export const carrot = icon('carrot', { size: 46, turn: -30 });
export const beet =
  shape('M0 -14 C24 -16 26 10 10 20 Q4 24 0 36 Q-4 24 -10 20 C-26 10 -24 -16 0 -14Z', '#b02a62') +
  line('M-2 -14 q-8 -12 -12 -14 M2 -14 q6 -14 10 -14', '#5fae3c', 5);
export const cabbage =
  rows([-12, 4, 14], [12, 4, 14], [0, -8, 15], [0, 10, 14])
    .map(([x, y, r]) => circle(x, y, r, '#7cc04a'))
    .join('') + circle(0, 0, 14, '#a5d86e');
