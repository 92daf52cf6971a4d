// The turtle's film: two eggs hatch, the third one gets legs and runs, until it bumps into somebody.
import { scene } from '#workshop';
import { crawlers, film, gone, leap, pop, tremble, turtle, watch, wear } from '#puppets';
import { cracks, egg, lower, upper } from './hatching.js';

const ground = 470;
const young = {
  figure: turtle(),
  scale: 1.5,
  size: 0.5,
  gait: speed => crawlers.plod({ frames: speed > 3 ? 18 : 40 }),
};
const glad = crawlers.joy({ frames: 64, height: 10 });
const amazed = watch(1, 0, { mouth: 'open' });

/// Rocks, cracks, and its baby wears the upper half for a hat.
const hatching = (n, x, hatches, place) => [
  {
    ...young,
    name: `baby_${n}`,
    at: [x, ground],
    looks: -1,
    does: [
      [hatches],
      [hatches + 50, watch(0, 0, { mouth: 'open' }), pop(8)],
      [hatches + 90, watch(1, -1, { mouth: 'laugh' })],
      [370, glad],
      [760, amazed],
      [950, glad],
      [1050, place],
      [1300, glad],
    ],
  },
  {
    name: `egg_${n}`,
    svg: egg,
    looks: { cracked: egg + cracks.join('') },
    at: [x, ground],
    does: [
      [hatches - 70],
      [hatches - 42, tremble(9, 2)],
      [hatches - 30],
      [hatches, tremble(10, 3), wear('cracked')],
      [hatches + 2, gone(2)],
    ],
  },
  {
    name: `low_${n}`,
    svg: lower,
    at: [x, ground],
    does: [[hatches], [hatches + 60, pop(1)], [hatches + 75, gone(14)]],
  },
  {
    name: `hat_${n}`,
    svg: upper,
    at: [x + 62, ground - 32],
    does: [
      [hatches],
      [hatches + 55, pop(6)],
      [hatches + 80, leap([x + 150, ground + 40], 50, { turn: 160 })],
      [hatches + 95, gone(14)],
    ],
  },
];

const [legs, bumps, bursts] = [330, 672, 775];
const route = [
  [400, 450],
  [455, 600],
  [475, 600],
  [540, 430],
  [560, 430],
  [bumps, 628],
];
const back = [590, ground];
const [on_head, on_back] = [
  [738, 342],
  [868, 326],
];

export const egg_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('beach sun clouds palms'),
  cast: [
    ...hatching(1, 110, 120, 250),
    ...hatching(2, 270, 215, 385),
    {
      ...young,
      name: 'star',
      size: 1,
      at: [950, ground],
      does: [
        [60, 865],
        [legs + 30, watch(1, 0.5, { mouth: 'laugh' })],
        [bumps, amazed],
        [bumps + 30, watch(0, 0, { lids: 'shut', mouth: 'open' })],
        [bursts, watch(1, 1, { mouth: 'open' })],
        [840, amazed],
        [950, watch(0, 0, { mouth: 'laugh', lids: 'happy' })],
        [1050, [638, 432]],
        [1300, watch(0, 0, { mouth: 'laugh', lids: 'happy' })],
      ],
    },
    {
      ...young,
      name: 'runner',
      at: [450, ground],
      looks: -1,
      does: [
        [legs, watch(1, 0)],
        [legs + 30, crawlers.plod({ frames: 18 }), pop(10)],
        ...route,
        [bumps + 28, leap(back, 50), -1],
        [bursts, watch(0, 1)],
        [840, watch(1, -1, { mouth: 'open' })],
        [880, leap(on_head, 60), glad],
        [905, glad],
        [945, leap(on_back, 50), 1, glad],
        [950, glad],
        [1050, [640, 288], 1, glad],
        [1300, glad],
      ],
    },
    {
      name: 'egg_3',
      svg: egg,
      looks: { cracked: egg + cracks.join('') },
      at: [450, ground],
      does: [
        [250],
        [280, tremble(9, 2)],
        [300],
        [legs, tremble(10, 3)],
        [legs + 12, [450, ground - 18]],
        ...route.map(([until, x]) => [until, [x, ground - 18]]),
        [bumps + 28, leap([back[0], ground - 18], 50)],
        [bursts - 30, tremble(12, 3)],
        [bursts, tremble(8, 3), wear('cracked')],
        [bursts + 2, gone(2)],
      ],
    },
    ...[lower, upper].map((half, n) => ({
      name: `half_${n}`,
      svg: half,
      at: [back[0], ground - 18],
      does: [
        [bursts],
        [bursts + 32, leap([back[0] - 130 + 250 * n, ground + 50], 130, { turn: 300 * (n - 0.5) }), pop(1)],
        [bursts + 70],
        [bursts + 85, gone(14)],
      ],
    })),
  ],
});
