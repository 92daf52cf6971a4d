// The dog's film: it digs, and somebody underground digs back.
import { circle, line, scene, shape } from '#workshop';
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
const mound = shape('M-120 0 C-90 -62 -50 -84 0 -84 C50 -84 90 -62 120 0 C70 16 -70 16 -120 0Z', '#9a6a42', earth);
const ball = circle(0, 0, 30, '#e5484d') + line('M-27 -10 Q0 8 27 -10', '#ffd24a', 9) + circle(-10, -15, 6, '#ffffff');
const clod = (starts, from, to, n) => ({
  name: `clod_${starts}_${n}`,
  svg: circle(0, 0, 15 + 4 * (n % 2), '#9a6a42', earth),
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
const header = jump({ frames: 30, height: 26 });

export const ball_in_the_earth = film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow evening sun clouds trees fence dog_house@740'),
  cast: [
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
    { name: 'mound', svg: mound, at: [250, 475], does: [[85], [145, grow(0.92)], [175], [235, grow(0.84)]] },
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
