// The turtle's film: two eggs hatch, the third one gets legs and runs, until it bumps into somebody.
import { line, oval, place, scene } from '#workshop';
import { also, crawlers, film, gone, leap, pop, tremble, turtle, watch, wear, without } from '#puppets';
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

const standing = oval(0, 0, 46, 8, '#00000026') + egg;
const cracked = standing + cracks.join('');
/// The two halves of the shell turn around their middle.
const bits = [lower, upper].map((half, n) => place(half, { at: [0, n ? 78 : 28] }));

/// The turtle's own shell is replaced by its egg, with a hole for the head.
const holed =
  without(egg, [-40, -12, 17]) + line('M-39 -29 l5 -9 l9 1 l2 -9 M-23 -13 l8 -6 l7 4 M-27 -2 l9 3', '#8a7a4c', 4);
const egg_walker = turtle();
for (const [attachment, svg] of Object.entries({ egg: holed, cracked: holed + cracks.join('') }))
  egg_walker.parts.push({ slot: 'body', bone: 'torso', attachment, svg: place(svg, { at: [0, -20], scale: 4 / 3 }) });
const in_egg = (motion, body = 'egg') => also(motion, { show: { body } });

/// The egg rocks and cracks, and the baby wears the upper half as a hat.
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
    svg: standing,
    looks: { cracked },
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
    svg: bits[1],
    at: [x + 62, ground - 92],
    does: [
      [hatches],
      [hatches + 55, pop(6)],
      [hatches + 80, leap([x + 50, ground + 48], 40, { turn: -170 })],
      [hatches + 95, gone(14)],
    ],
  },
];

const [legs, bumps, bursts] = [330, 672, 775];
const back = [535, ground];
const [on_head, on_back] = [
  [738, 342],
  [868, 326],
];

export const egg_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('beach sun clouds palms island@640', { land: 'jungle' }),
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
      figure: egg_walker,
      gait: () => in_egg(crawlers.plod({ frames: 18 })),
      name: 'runner',
      at: [450, ground],
      looks: -1,
      does: [
        [legs],
        [legs + 26, leap([450, ground], 34), in_egg(amazed), pop(1)],
        [385, in_egg(watch(1, -1, { mouth: 'laugh' }))],
        [445, 600],
        [480, in_egg(amazed)],
        [540, 470],
        [575, in_egg(amazed)],
        [610, in_egg(watch(1, 0)), -1],
        [bumps, 606],
        [bumps + 28, leap(back, 50), in_egg(watch(0, 0, { lids: 'sour' }), 'cracked'), -1],
        [bursts - 30, in_egg(watch(0, 1), 'cracked')],
        [bursts, tremble(8, 3), in_egg(watch(0, 1), 'cracked')],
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
      svg: standing,
      at: [450, ground],
      does: [[250], [280, tremble(9, 2)], [300], [legs, tremble(10, 3)], [legs + 1, gone(1)]],
    },
    ...bits.map((half, n) => ({
      name: `half_${n}`,
      svg: half,
      at: [back[0], ground - 70],
      does: [
        [bursts],
        [bursts + 32, leap([back[0] - 90 + 180 * n, ground + 48], 130, { turn: 300 * (n - 0.5) }), pop(1)],
        [bursts + 70],
        [bursts + 85, gone(14)],
      ],
    })),
  ],
});
