// The hen's film: two chicks hatch, and the third egg takes its time.
import { clip, line, oval, props, scene, shape } from '#workshop';
import { bird, birds, fall, film, gone, leap, looks, pop, tremble, watch, wear } from '#puppets';

const egg = oval(0, 0, 30, 37, '#fffaf0', { stroke: '#d8b98a', 'stroke-width': 3 });
const crack = line('M-28 2 L-18 -6 L-9 5 L0 -6 L9 5 L18 -6 L28 2', '#b08a58', 4);
const cap = shape('M-30 4 C-30 -18 -18 -37 0 -37 C18 -37 30 -18 30 4 L18 -5 L9 6 L0 -5 L-9 6 L-18 -5Z', '#fffaf0', {
  stroke: '#d8b98a',
  'stroke-width': 3,
});
const nest = props.nest(360);
const [middle, ground] = [566, 462];
const chick = { figure: bird(looks.yellow_chick), scale: 0.68, gait: speed => birds.run({ speed }) };

const egg_of = (n, x, hatches, rocks) => ({
  name: `egg_${n}`,
  svg: egg,
  looks: { cracked: egg + crack },
  at: [x, ground - 34],
  does: [
    ...rocks.flatMap(at => [[at], [at + 30, tremble(12, 2)]]),
    [hatches - 30],
    [hatches, tremble(14, 3), wear('cracked')],
    [hatches + 2, gone(2)],
  ],
});
/// The chick wears half of its egg as a hat until it jumps.
const hatching = (n, x, hatches, goes_to) => [
  egg_of(n, x, hatches, [hatches - 70]),
  {
    ...chick,
    name: `chick_${n}`,
    at: [x, ground - 6],
    does: [
      [hatches],
      [hatches + 50, watch(0, 0, { mouth: 'open' }), pop(8), -1],
      [hatches + 90, leap(goes_to, 70)],
      [640, watch(1, 0), -1],
      [790, watch(1, -1)],
      [1000, birds.joy()],
    ],
  },
];
/// Then it falls out of the nest.
const cap_of = (n, x, hatches) => ({
  name: `cap_${n}`,
  svg: cap,
  at: [x + 14, ground - 112],
  does: [
    [hatches],
    [hatches + 50, pop(8)],
    [hatches + 80, fall([x - 70, ground + 25], { turn: -200 })],
    [hatches + 130],
    [hatches + 140, gone()],
  ],
});
const late = 730;

export const late_egg = film(new URL('./film.json', import.meta.url), {
  scene: scene('yard morning sun clouds trees fence chicken_house@300 hay'),
  cast: [
    { name: 'nest', svg: nest, at: [middle, ground] },
    egg_of(3, middle + 62, late, [440, 520]),
    ...hatching(1, middle - 62, 260, [250, 490]),
    ...hatching(2, middle, 350, [350, 505]),
    {
      name: 'star',
      figure: bird(looks.brown_hen),
      scale: 1.6,
      gait: speed => birds.walk({ speed }),
      at: [middle, ground - 14],
      does: [
        [55, birds.sit()],
        [100, birds.sit({ face: { mouth: 'open' } })],
        [155, 840, birds.run({ speed: 6 })],
        [420, watch(1, 1, { mouth: 'open' }), 1],
        [470, watch(1, 1)],
        [500, 795],
        [550, birds.peck({ frames: 50, times: 2 })],
        [600, watch(1, 1, { lids: 'sad' })],
        [640, [middle, ground - 14]],
        [late, birds.sit()],
        [late + 40, birds.sit({ face: { mouth: 'open' } })],
        [late + 90, birds.sit({ face: { mouth: 'open' } })],
        [1000, birds.sit({ face: { lids: 'happy', mouth: 'open' } })],
      ],
    },
    {
      ...chick,
      name: 'chick_3',
      at: [middle + 62, ground - 10],
      does: [[late], [late + 40, leap([middle + 72, ground - 92], 130), pop(6), 1], [1000, birds.joy()]],
    },
    {
      name: 'cap_3',
      svg: cap,
      at: [middle + 62, ground - 60],
      does: [[late], [late + 40, leap([middle + 56, ground - 206], 130), pop(6)]],
    },
    { name: 'rim', svg: clip('M-200 -34 Q0 10 200 -34 V80 H-200Z', nest), at: [middle, ground] },
    cap_of(1, middle - 62, 260),
    cap_of(2, middle, 350),
  ],
});
