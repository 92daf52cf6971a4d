// Milking the goat: the jug being filled.
import { line, oval, place, shape, skeleton } from '#workshop';
import { staged } from '#puppets';

const body = 'M-58 -128 C-52 -104 -80 -84 -80 -46 C-80 -12 -60 0 0 0 C60 0 80 -12 80 -46 C80 -84 52 -104 58 -128Z';
const milk = level => {
  const y = -14 - level * 19,
    wide = 66 + 8 * Math.sin(level);
  return level
    ? shape(`M${-wide} ${y} C-72 -8 -50 -8 0 -8 C50 -8 72 -8 ${wide} ${y}Z`, '#fffdf6', {
        stroke: '#e9e1cc',
        'stroke-width': 2,
      }) + oval(0, y, wide, 8, '#ffffff')
    : '';
};
const glass =
  line('M60 -112 C112 -112 116 -48 78 -42', '#8fc3dc', 12) +
  shape(body, '#d9f0fa', { opacity: 0.45 }) +
  shape(body, 'none', { stroke: '#8fc3dc', 'stroke-width': 5 }) +
  oval(0, -128, 58, 12, 'none', { stroke: '#8fc3dc', 'stroke-width': 6 }) +
  line('M-50 -84 Q-64 -56 -56 -24', '#ffffff', 8, { opacity: 0.8 });
const at = [430, 524],
  put = svg => place(svg, { at });
const jug = staged({
  size: [1024, 575],
  canvas: [330, 360, 220, 180],
  at,
  looks: [0, 1, 2, 3, 4, 5].map(level => put(milk(level) || oval(0, -8, 40, 5, '#c9e4f0'))),
  before: put(glass),
  idles: [0, 1, 2, 3, 4, 5].map(n => `idle_${n}`),
  actions: [0, 1, 2, 3, 4].map(n => `action_${n}`),
});
/// The sound comes late in each fill, so that it is also heard in those that start halfway through.
const sounding = ([name, animation]) => [
  name,
  name.startsWith('idle') ? animation : { ...animation, events: [[30, 'milk']] },
];
const filling = { ...jug, animations: Object.fromEntries(Object.entries(jug.animations).map(sounding)) };

export const milking = [skeleton('games/goat/mini2/sprites/kyvshin.json', filling)];
