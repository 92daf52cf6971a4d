// The dog's film: it digs, and somebody underground digs back.
import { circle, line, oval, scene, shape } from '#workshop';
import {
  animals,
  dig,
  film,
  four_legged,
  gone,
  grow,
  joy,
  jump,
  leap,
  new_coats,
  peeping,
  pop,
  watch,
  with_skin,
} from '#puppets';

const dog = with_skin(four_legged(animals.dog), 'skin', new_coats.dog);
const rabbit = { figure: four_legged(animals.rabbit), scale: 1.1, looks: -1 };
const earth = { stroke: '#7a5030', 'stroke-width': 4 };
/// The earth lies around a dark hole: its far rim behind who looks out, the near one before him.
const hole =
  shape('M-84 -40 C-74 -84 -40 -98 0 -98 C40 -98 74 -84 84 -40Z', '#85582f', earth) + oval(0, -66, 66, 22, '#3a2413');
const mound =
  shape(
    'M-128 0 C-112 -34 -96 -66 -72 -70 C-56 -72 -48 -50 0 -48 C48 -50 56 -72 72 -70 C96 -66 112 -34 128 0 C70 16 -70 16 -128 0Z',
    '#9a6a42',
    earth,
  ) + line('M-70 -34 l16 6 M-20 -22 l18 -4 M40 -30 l16 8 M-44 -6 l14 2 M66 -10 l14 -5', '#7a5030', 5);
const lumps = [
  'M-17 -4 L-8 -16 L9 -13 L18 -2 L11 14 L-7 16Z',
  'M-22 2 L-14 -14 L4 -19 L20 -8 L17 10 L0 19 L-15 13Z',
  'M-13 -8 L2 -13 L13 -4 L9 9 L-6 12 L-14 3Z',
];
const ball = circle(0, 0, 30, '#e5484d') + line('M-27 -10 Q0 8 27 -10', '#ffd24a', 9) + circle(-10, -15, 6, '#ffffff');
const clod = (starts, from, to, n) => ({
  name: `clod_${starts}_${n}`,
  svg: shape(lumps[n % 3], '#9a6a42', { ...earth, 'stroke-linejoin': 'round' }),
  at: from,
  does: [
    [starts + n * 9],
    [starts + 34 + n * 9, leap([to[0] + 45 * (n % 3), to[1]], 130 + 30 * (n % 2)), pop(4)],
    [starts + 44 + n * 9, gone()],
  ],
});
/// Earth flies up behind the dog, and then in front of its nose.
const digs = [85, 175].flatMap(starts => [0, 1, 2, 3, 4].map(n => clod(starts, [370, 440], [690, 470], n)));
const digs_back = [0, 1, 2].map(n => clod(265, [250, 390], [400, 330], n));
const shrinks = [[85], [145, grow(0.92)], [175], [235, grow(0.84)]];
const header = jump({ frames: 30, height: 26 });

export const ball_in_the_earth = film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow evening sun clouds trees fence bridge@400 dog_house@815'),
  cast: [
    { name: 'hole', svg: hole, at: [250, 475], does: shrinks },
    {
      ...rabbit,
      name: 'head',
      figure: peeping(rabbit.figure),
      at: [200, 530],
      does: [[330], [345, [200, 482], pop(1)], [392, watch(1, -1)], [404, [200, 530]], [405, gone(1)]],
    },
    {
      ...rabbit,
      name: 'rabbit',
      at: [215, 560],
      does: [
        [405],
        [450, leap([385, 460], 190), pop(6)],
        [500, watch(1, 0, { mouth: 'laugh' })],
        [530, header],
        [570, watch(1, -1)],
        [600, [425, 485]],
        [800, joy()],
      ],
    },
    { name: 'mound', svg: mound, at: [250, 475], does: shrinks },
    ...digs,
    {
      name: 'star',
      figure: dog,
      scale: 1.5,
      at: [800, 462],
      does: [
        [55, 490],
        [85, watch(1, 1)],
        [145, dig()],
        [175, watch(1, 1)],
        [235, dig()],
        [285, watch(1, 1)],
        [330, watch(0, 0, { lids: 'sour', mouth: 'open' })],
        [405, watch(1, 0, { mouth: 'open' })],
        [440, 640, 1, jump({ frames: 35, height: 40, face: { mouth: 'open' } })],
        [490, watch(1, 0)],
        [520, header],
        [555, watch(1, 0, { mouth: 'laugh' })],
        [600, [610, 480]],
        [800, joy()],
      ],
    },
    ...digs_back,
    {
      name: 'ball',
      svg: ball,
      at: [250, 430],
      does: [
        [424],
        [464, leap([510, 452], 200, { turn: 200 }), pop(6)],
        [475],
        [502, leap([522, 205], 60)],
        [527, leap([425, 262], 80, { turn: -300 })],
        [565, leap([255, 372], 90, { turn: -300 })],
        [600, leap([110, 478], 40, { turn: -300 })],
      ],
    },
  ],
});
