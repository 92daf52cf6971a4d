// The ox's film: a carrot is so firmly stuck in the ground that he cannot pull it out, not even with the calf. Then the
// mouse helps.
import { edge, gradient, line, oval, place, rows, scene, shape } from '#workshop';
import {
  animals,
  call,
  dyed,
  eaten,
  film,
  four_legged,
  from_the_tip,
  gone,
  graze,
  grow,
  joy,
  leap,
  pop,
  run,
  tremble,
  tug,
  watch,
  wave,
} from '#puppets';
import { mouse } from '../mouse.js';

const ground = 490;
const bed = 400;
const pops = 775;

const greens = [-26, -10, 8, 26]
  .map(lean => line(`M0 0 Q${lean * 0.3} -34 ${lean} -62`, '#4ca23c', 11) + oval(lean, -62, 11, 17, '#66bd4c'))
  .join('');
const carrot =
  greens +
  shape('M-44 4 Q0 -20 44 4 Q40 90 0 168 Q-40 90 -44 4Z', gradient(['#ffa040', '#f27a1a']), edge('#d9660f', 4)) +
  [30, 62, 96].map((y, n) => line(`M${n % 2 ? -30 + n * 4 : 6} ${y} h${24 - n * 3}`, '#d9660f', 4)).join('');
/// Crumbs of earth in front of the carrot.
const crumbs = rows(
  [-82, 2, 15],
  [-56, -8, 20],
  [-26, -14, 22],
  [8, -15, 22],
  [40, -11, 21],
  [70, -3, 17],
  [94, 5, 11],
  [-104, 7, 9],
  [-66, 8, 15],
  [-36, 6, 19],
  [-2, 5, 20],
  [32, 7, 18],
  [60, 9, 13],
  [118, 12, 6],
  [-124, 13, 5],
);
const earth =
  oval(0, 14, 116, 12, '#7a4c22', { opacity: 0.25 }) +
  crumbs
    .map(([x, y, r], n) => oval(x, y, r, r * 0.8, ['#a8703f', '#b67d49', '#9a6436'][n % 3], edge('#7f4f29', 2.5)))
    .join('') +
  crumbs.map(([x, y, r]) => oval(x - r * 0.25, y - r * 0.3, r * 0.3, r * 0.2, '#d3a06a')).join('');
/// Its shoulders look out of the earth.
const planted =
  shape('M-36 44 Q-42 4 0 -4 Q42 4 36 44Z', gradient(['#ffa040', '#f27a1a']), edge('#d9660f', 4)) + greens;
const ox = { figure: four_legged(animals.ox), scale: 1.5 };
const calf = dyed(ox.figure, {
  '#b9754a': '#f0cfa4',
  '#935a37': '#d3a877',
  '#c98d62': '#fbe6c8',
  '#a5653d': '#dcb083',
  '#7d4a2b': '#b07a52',
  '#e9c49a': '#fff3df',
});
/// Holds a tail between its teeth and leans back.
const hauls = {
  frames: 40,
  every: 2,
  pose: (t, { ahead }) => ({
    body: { move: [-ahead * (12 + 6 * wave(t)), 5], turn: -ahead * 5 },
    head: { move: [ahead * 6, 4] },
    show: { mouth: 'chew', lids: 'sour' },
  }),
};
const tired = watch(0, 1, { mouth: 'open', lids: 'sad' });

export const carrot_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('yard morning sun@440 clouds trees ox_house@225'),
  cast: [
    {
      name: 'greens',
      svg: place(planted, { scale: 1.15 }),
      at: [bed + 30, ground - 38],
      does: [
        [95],
        [168, tremble(9, 4)],
        [210],
        [283, tremble(9, 4)],
        [435],
        [528, tremble(12, 5)],
        [692],
        [pops, tremble(16, 6), grow(1.25)],
        [pops + 1, gone(1)],
      ],
    },
    {
      ...ox,
      name: 'star',
      at: [760, ground],
      does: [
        [55, 605],
        [90, watch(1, 1)],
        [170, tug({ frames: 80 })],
        [205, tired],
        [285, tug({ frames: 80 })],
        [335, call({ frames: 50 }), -1],
        [400, watch(1, 0, { mouth: 'laugh' }), -1],
        [430, watch(1, 1), 1],
        [530, tug({ frames: 50 })],
        [575, tired],
        [650, watch(1, 1), -1],
        [690, watch(1, 1), 1],
        [765, tug({ frames: 38 })],
        [pops, watch(1, 1, { mouth: 'open' })],
        [pops + 40, leap(660, 50, { face: { mouth: 'open' } }), 1],
        [pops + 85, watch(1, -0.5, { mouth: 'open' })],
        [pops + 130, watch(1, 1, { mouth: 'laugh' })],
        [pops + 145, 575],
        [1015, graze()],
        [1035, [625, 510], 1],
        [1200, joy()],
      ],
    },
    {
      ...ox,
      figure: calf,
      name: 'calf',
      size: 0.55,
      at: [1330, ground],
      does: [
        [315],
        [410, 835],
        [430, watch(1, 0)],
        [530, hauls],
        [575, tired],
        [650, watch(1, 1), -1],
        [690, watch(1, 0), 1],
        [765, hauls],
        [pops, watch(1, 0, { mouth: 'open' })],
        [pops + 40, leap(920, 80, { face: { mouth: 'open' } }), 1],
        [pops + 85, watch(1, 0, { mouth: 'open' })],
        [pops + 135, 190, run({ speed: 13 })],
        [1015, graze(), -1],
        [1035, [400, 515]],
        [1200, joy()],
      ],
    },
    { name: 'cover', svg: earth, at: [bed + 30, ground + 6], does: [[pops], [pops + 20, grow(0.6)]] },
    {
      name: 'carrot',
      svg: place(carrot, { at: [0, -80] }),
      size: 190,
      at: [bed - 50, ground - 30],
      does: [
        [pops],
        [pops + 45, leap([350, 470], 330, { turn: 450 }), pop(1)],
        [pops + 60, leap([350, 470], 20)],
        [905],
        [1012, eaten(from_the_tip)],
      ],
    },
    {
      name: 'mouse',
      svg: place(mouse('#b9bcc8'), { scale: 1.4 }),
      at: [1260, ground - 10],
      does: [
        [550],
        [576, leap([1110, ground - 10], 34)],
        ...[0, 1, 2].map(n => [600 + n * 22, leap([1035 - n * 40, ground - 10], 34)]),
        [690],
        [765, tremble(6, 5)],
        [pops],
        [pops + 50, leap([345, 408], 260, { turn: -360 })],
        [905],
        [1012, [345, 450]],
        [1035, leap([520, 500], 50)],
        [1060, leap([520, 500], 30)],
        [1085, leap([520, 500], 30)],
      ],
    },
  ],
});
