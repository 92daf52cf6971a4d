// What the pig collects, each drawn around 0, 0.
import { circle, gradient, icon, line, place, shape } from '#workshop';

export const carrot = icon('carrot', { size: 46, turn: -30 });
export const beet =
  shape('M0 -14 C24 -16 26 10 10 20 Q4 24 0 36 Q-4 24 -10 20 C-26 10 -24 -16 0 -14Z', '#b02a62') +
  line('M-2 -14 q-8 -12 -12 -14 M2 -14 q6 -14 10 -14', '#5fae3c', 5);
/// Pale, with white ribs, so that it does not look like a bush.
const leaf =
  shape('M0 4 C-18 2 -22 -20 -12 -26 Q-4 -32 0 -27 Q6 -33 14 -25 C22 -18 16 2 0 4Z', gradient(['#b9e67e', '#8ccf55'])) +
  line('M0 2 V-20 M0 -6 l-8 -9 M0 -6 l8 -9', '#f1fbd8', 2.5);
export const cabbage =
  [-118, 118, -62, 62].map(turn => place(leaf, { turn })).join('') +
  circle(0, -1, 17, gradient(['#e3f6b4', '#b4e27a'])) +
  line('M0 15 V-10 M0 4 Q-9 0 -11 -9 M0 4 Q9 0 11 -9', '#ffffff', 2.5);
