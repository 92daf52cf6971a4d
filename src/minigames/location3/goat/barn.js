// Things that stand about in the goat's pen and barn, drawn around (0, 0).
import { line, props } from '#workshop';

export const bench = (width, color) =>
  [-1, 1].map(side => props.plank(side * width * 0.36 - 10, -2, 20, 52, '#b97f45')).join('') +
  props.plank(-width * 0.36, 16, width * 0.72, 12, '#a8743f') +
  props.plank(-width / 2, -20, width, 24, color, 10);

export const fork =
  line('M0 80 L6 -40', '#a8743f', 11) +
  line('M0 80 L6 -40', '#d9a05c', 6) +
  line('M-18 -88 Q-18 -46 6 -42 Q30 -46 32 -86 M7 -42 V-90', '#7d8b99', 7);
