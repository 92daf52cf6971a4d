// What several landmarks are built from.
import { box, circle, gradient, lighter, line, oval, place, rows, shape } from './shapes.js';

export const wood = '#b98456';
export const many = (places, draw) =>
  places.map(([x, ...more], n) => place(draw(n, ...more), { at: [x, more[0] ?? 0] })).join('');
export const roof = (half, low, high, color) =>
  shape(`M${-half} ${low}L0 ${high}L${half} ${low}Z`, gradient([lighter(color, 0.16), color]));
export const pane = (x, y, wide = 13, high = 15) =>
  box(x - wide / 2, y, wide, high, '#fff1b0', { round: 3, stroke: '#ffffff', 'stroke-width': 3 });
export const smoke = (x, y) =>
  rows([0, 0, 6], [7, -13, 8], [3, -29, 10], [14, -46, 12])
    .map(([dx, dy, r]) => circle(x + dx, y + dy, r, '#ffffff', { opacity: 0.75 }))
    .join('');
export const shore = (wide, high = 12) =>
  oval(0, 1, wide + 7, high + 4, '#f0dca6') +
  oval(0, 0, wide, high, gradient(['#92e2fa', '#4cb8ea'])) +
  line(`M${-wide * 0.6} 2q10 -4 20 0t20 0M${wide * 0.2} -3q9 -4 18 0t18 0`, '#e4f8fd', 2.5);
