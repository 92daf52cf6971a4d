// The pig's film: freshly washed, and then she meets a puddle.
import { circle, icon, oval, place, scene, shape } from '#workshop';
import { fall, film, gone, jump, leap, pop, watch } from '#puppets';
import { film_pig, in_mud, muddy_joy } from './pigs.js';

const pig = { figure: film_pig(), scale: 1.6 };
const puddle = shape(
  'M120 500 C60 430 190 395 300 400 C420 360 560 400 640 400 C790 400 800 480 740 520 C690 590 250 590 120 500Z',
  '#94623a',
  { stroke: '#7a4c2a', 'stroke-width': 10 },
);
/// Hides the feet of anyone standing in the puddle.
const deep = (name, x, y, wide, from, moves = []) => ({
  name,
  svg: oval(0, 0, wide, wide * 0.2, '#94623a') + oval(0, -wide * 0.14, wide * 0.86, 5, '#b07c4e'),
  at: [x, y],
  does: [[from], [from + 4, pop(4)], ...moves],
});
const splash = (at, x, force = 1) =>
  [-1, -0.6, -0.25, 0.3, 0.65, 1].map((way, n) => ({
    name: `splash_${at}_${n}`,
    svg: place(oval(0, 0, 21 - 4 * (n % 3), 12 - 2 * (n % 2), '#8a5a38') + circle(20, -9, 5, '#8a5a38'), {
      turn: 50 * n,
    }),
    at: [x, 460],
    does: [
      [at],
      [at + 34, leap([x + way * 190 * force, 490], (120 + 50 * (n % 2)) * force), pop(3)],
      [at + 42, gone(8)],
    ],
  }));
const snout = [700, 320];
const shines = [
  [620, 200],
  [860, 190],
  [930, 330],
].map(([x, y], n) => ({
  name: `shine_${n}`,
  svg: icon('sparkles', { size: 70 }),
  at: [x, y],
  does: [[20 + 14 * n], [70 + 14 * n, pop()], [80 + 14 * n, gone()]],
}));
const looks_at_us = watch(0, 0);

export const clean_pig = film(new URL('./film.json', import.meta.url), {
  scene: scene('yard rain clouds rainbow fence trees pig_house@215', { add: puddle }),
  cast: [
    {
      ...pig,
      name: 'star',
      at: [820, 440],
      does: [
        [130, watch(0, 0, { lids: 'happy' })],
        [290, watch(1, 1)],
        [330, watch(0, 0, { lids: 'sour', mouth: 'sour' })],
        [390, looks_at_us],
        [420, watch(1, 1, { mouth: 'laugh' })],
        [465, leap([625, 470], 110)],
        [700, muddy_joy],
      ],
    },
    ...shines,
    {
      ...pig,
      name: 'piglet',
      size: 0.5,
      at: [-270, 470],
      looks: -1,
      does: [
        [35],
        [110, 110],
        [140, leap([290, 475], 90)],
        [290, muddy_joy],
        [420, in_mud(watch(1, -1, { mouth: 'open' }))],
        [480, [390, 490], in_mud(jump({ frames: 30, height: 20 }))],
        [700, muddy_joy],
      ],
    },
    deep('mud_piglet', 290, 478, 85, 138, [[420], [480, [390, 494]]]),
    deep('mud_star', 618, 474, 142, 463),
    ...splash(138, 290),
    ...splash(200, 290, 0.8),
    ...splash(463, 620, 1.5),
    ...splash(540, 400, 0.8),
    {
      name: 'blob',
      svg: circle(0, 0, 24, '#8a5a38') + oval(-8, -9, 8, 5, '#b98258'),
      at: [310, 450],
      does: [[255], [292, leap(snout, 160), pop(4)], [420], [440, fall([690, 470])], [450, gone()]],
    },
  ],
});
