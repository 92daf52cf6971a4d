// The ostrich's film: hide-and-seek. The little ones hide well; she puts her head into the sand.
import { scene, shape, things } from '#workshop';
import { bird, birds, blend, film, grow, leap, looks, together, watch } from '#puppets';

const ostrich = {
  figure: bird(looks.ostrich),
  scale: 1.05,
  gait: speed => (speed > 4 ? birds.run : birds.walk)({ speed }),
};
const [bush, rock, sand] = [140, 890, 452];
/// Nobody can see her now.
const head_in_the_sand = {
  frames: 60,
  pose: (t, { peck }) => together(blend({}, peck, 1), { tail: { turn: 10 * Math.sin(2 * Math.PI * t) } }),
};
const amazed = watch(1, 0, { mouth: 'open' });
const child = { ...ostrich, size: 0.5 };
const peeps = (x, from, to, side) => [
  [from, watch(1, 0), side],
  [from + 10, [x, 438], watch(1, 0), side],
  [to, watch(1, 0)],
  [to + 8, [x, 478], watch(1, 0), side],
];
const heap = shape('M-95 0 C-80 -70 -40 -118 0 -118 C40 -118 80 -70 95 0 C50 14 -50 14 -95 0Z', '#f3d489', {
  stroke: '#c9a050',
  'stroke-width': 4,
});

export const hide_and_seek = film(new URL('./film.json', import.meta.url), {
  scene: scene('savanna sun clouds'),
  cast: [
    {
      ...ostrich,
      name: 'star',
      at: [570, 462],
      does: [
        [60, watch(0, 0, { mouth: 'open' })],
        [205, head_in_the_sand],
        [245, amazed],
        [300, 350],
        [370, watch(1, 1)],
        [415, birds.joy()],
        [500, 690],
        [550, watch(1, 1)],
        [620, watch(1, 0), 1],
        [680, amazed, -1],
        [730, birds.joy()],
        [790, 570],
        [850, watch(0, 0, { mouth: 'open' })],
        [1110, head_in_the_sand],
        [1170, amazed],
        [1265, watch(0.6, 1)],
        [1500, birds.joy()],
      ],
    },
    {
      ...child,
      name: 'child_1',
      at: [310, 478],
      looks: -1,
      does: [
        [75, watch(1, -1, { mouth: 'open' })],
        [125, bush],
        ...peeps(bush, 255, 285, -1),
        [345, watch(1, 0)],
        [360, [bush, 438], watch(1, -1), -1],
        [375, watch(1, -1, { mouth: 'open' })],
        [415, leap([330, 478], 90)],
        [520, birds.joy()],
        [790, watch(1, 0)],
        [900, watch(1, -1)],
        [940, watch(1, 0), 1],
        [980, watch(1, 0), -1],
        [1110, birds.joy()],
        [1150, 375],
        [1250, head_in_the_sand],
        [1290, [435, 500], -1],
        [1500, birds.joy()],
      ],
    },
    {
      ...child,
      name: 'child_2',
      at: [730, 478],
      does: [
        [75, watch(1, -1, { mouth: 'open' })],
        [125, rock],
        ...peeps(rock, 430, 480, 1),
        ...peeps(rock, 560, 640, 1),
        [660, watch(1, 0)],
        [700, leap([725, 478], 90)],
        [790, birds.joy()],
        [900, watch(1, -1)],
        [940, watch(1, 0), -1],
        [980, watch(1, 0), 1],
        [1015, 700],
        [1110, birds.peck({ frames: 48, times: 3 })],
        [1160, [520, 490]],
        [1250, head_in_the_sand],
        [1290, [640, 500], 1],
        [1500, birds.joy()],
      ],
    },
    { name: 'bush', svg: things.bush(270, '#9db54a'), at: [bush, 490] },
    { name: 'rock', svg: things.rock(270), at: [rock, 490] },
    { name: 'sand', svg: heap, at: [sand, 482], does: [[1255], [1290, grow(0.25)]] },
  ],
});
