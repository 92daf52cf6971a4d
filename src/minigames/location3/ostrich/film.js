// The ostrich's film: hide-and-seek. The little ones hide well. Their mother is too large for bush and rock, and puts her head into the sand.
import { clip, line, oval, scene, shape, things } from '#workshop';
import { bird, birds, blend, film, leap, looks, together, watch } from '#puppets';

const ostrich = {
  figure: bird(looks.ostrich),
  scale: 1.05,
  gait: speed => (speed > 4 ? birds.run : birds.walk)({ speed }),
};
const [bush, rock, sand] = [140, 890, 452];
/// She thinks that nobody can see her now.
const head_in_the_sand = {
  frames: 60,
  pose: (t, { peck }) => together(blend({}, peck, 1), { tail: { turn: 10 * Math.sin(2 * Math.PI * t) } }),
};
const amazed = watch(1, 0, { mouth: 'open' });
const counts = watch(0, 0, { lids: 'shut' });
const sticks_out = watch(0, 1, { lids: 'sour', mouth: 'sour' });
const child = { ...ostrich, figure: bird(looks.ostrich_chick), size: 0.55 };
const peeps = (x, from, to, side) => [
  [from, watch(1, 0), side],
  [from + 10, [x, 438], watch(1, 0), side],
  [to, watch(1, 0)],
  [to + 8, [x, 478], watch(1, 0), side],
];
const dune = 'M-104 0 C-80 -60 -44 -112 4 -112 C46 -112 78 -64 104 0 C50 16 -50 16 -104 0Z';
/// A heap of sand with ripples from the wind and one side in the shade.
const heap =
  oval(0, 3, 132, 15, '#7a5620', { opacity: 0.22 }) +
  shape(dune, '#f6d88e', { stroke: '#c9a050', 'stroke-width': 4 }) +
  clip(
    dune,
    shape('M4 -116 C30 -80 8 -40 44 20 H120 V-116Z', '#e2b964'),
    line('M-66 -30 q18 -12 36 0 t36 0 M-46 -62 q14 -10 28 0 t24 0 M-84 -4 q20 -12 40 0 t40 0 t36 0', '#d9ae58', 5),
  );
const boulder =
  'M-132 0 C-146 -64 -104 -126 -40 -132 C30 -148 112 -122 130 -58 C138 -30 136 -10 130 0 C60 16 -70 16 -132 0Z';
const rock_art =
  oval(0, 3, 156, 17, '#7a5620', { opacity: 0.22 }) +
  shape(boulder, '#c4a78c', { stroke: '#94765c', 'stroke-width': 4 }) +
  clip(
    boulder,
    shape('M150 -110 C110 -30 20 -8 -130 -14 V30 H150Z', '#ab8d73'),
    oval(-48, -98, 46, 18, '#dcc4ac'),
    line('M40 -120 q-14 26 6 44 q8 14 0 26', '#94765c', 4),
  );

export const hide_and_seek = film(new URL('./film.json', import.meta.url), {
  scene: scene('savanna sun@330 clouds acacias ostrich_house@700'),
  cast: [
    {
      ...ostrich,
      name: 'star',
      at: [570, 462],
      does: [
        [50, watch(0, 0, { mouth: 'open' })],
        [195, counts],
        [235, amazed],
        [300, 465],
        [370, watch(1, 1)],
        [430, birds.joy()],
        [500, 590],
        [550, watch(1, 1)],
        [620, watch(1, 0), 1],
        [670, amazed, -1],
        [740, birds.joy()],
        [770, 570],
        [810, watch(1, 1, { mouth: 'open' })],
        [870, 145],
        [930, sticks_out, -1],
        [1015, 895],
        [1070, sticks_out, 1],
        [1110, 570],
        [1245, head_in_the_sand],
        [1285, amazed],
        [1500, birds.joy()],
      ],
    },
    {
      ...child,
      name: 'child_1',
      at: [310, 478],
      looks: -1,
      does: [
        [65, watch(1, -1, { mouth: 'open' })],
        [115, bush],
        ...peeps(bush, 255, 285, -1),
        [345, watch(1, 0)],
        [360, [bush, 438], watch(1, -1), -1],
        [375, watch(1, -1, { mouth: 'open' })],
        [415, leap([310, 478], 90)],
        [520, birds.joy()],
        [780, watch(1, 0)],
        [1125, counts, 1],
        [1175, watch(1, -1, { mouth: 'open' }), -1],
        [1500, birds.joy()],
      ],
    },
    {
      ...child,
      name: 'child_2',
      at: [730, 478],
      does: [
        [65, watch(1, -1, { mouth: 'open' })],
        [115, rock],
        ...peeps(rock, 430, 480, 1),
        ...peeps(rock, 560, 640, 1),
        [660, watch(1, 0)],
        [700, leap([735, 478], 90)],
        [780, birds.joy()],
        [1135, counts, -1],
        [1185, watch(1, -1, { mouth: 'open' }), 1],
        [1500, birds.joy()],
      ],
    },
    { name: 'bush', svg: things.bush(270, '#9db54a'), at: [bush, 490] },
    { name: 'rock', svg: rock_art, at: [rock, 490] },
    { name: 'sand', svg: heap, at: [sand, 482] },
  ],
});
