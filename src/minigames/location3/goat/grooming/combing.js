// Combing the goat: 48 tufts that the comb smooths down.
import { box, gradient, line, picture, place, shape, skeleton, things } from '#workshop';
import { also, animals, arc, four_legged, idle, joy, pieces, stage, woollen } from '#puppets';
import { bench, fork } from '../barn.js';
import { pincers } from './hoof.js';

const tufts = Array.from({ length: 48 }, (_, n) => `goat_wool_1_${n + 1}`);
/// A lock of hair hanging from (0, 0).
const lock =
  shape(
    'M-10 -6 C-20 8 -8 18 -15 34 Q-7 34 -5 28 Q-4 38 1 44 Q5 36 5 28 Q10 34 16 32 C8 20 20 8 10 -6 Q0 -12 -10 -6Z',
    '#fffaf0',
    {
      stroke: '#ddd0bd',
      'stroke-width': 1.5,
    },
  ) + line('M-4 2 C-12 12 2 16 -4 26 M5 2 C12 10 0 16 6 24', '#eadfce', 2);
const shaggy = woollen(four_legged({ ...animals.goat, body: { length: 150, height: 92 } }), {
  names: tufts,
  width: 160,
  height: 100,
  size: 0.82,
  art: lock,
  after: 'neck', // which grows out of the wool
});
const pleased = also(joy(), t => ({ torso: { scale: [1, 1 + 0.03 * arc(t)] } }));
const combed = stage({
  size: [620, 460],
  origin: [0, 0],
  acts: { idle_0: 180, action_0: 90 },
  cast: [
    {
      name: 'goat',
      at: [20, 190],
      scale: 2.3,
      figure: shaggy,
      keeps: /^goat_wool/,
      does: { idle_0: idle(), action_0: pleased },
    },
  ],
});

const bristles = Array.from({ length: 12 }, (_, n) =>
    line(`M${30 + n * 10} 62 v24`, n % 2 ? '#fff3cf' : '#e9d5a0', 7),
  ).join(''),
  brush =
    bristles +
    box(20, 26, 130, 40, gradient(['#e9b36b', '#c98f50']), { round: 16, stroke: '#94643a', 'stroke-width': 3.5 }) +
    line('M44 30 Q85 0 126 30', '#e2604a', 11);
const combing = pieces({
  size: [170, 110],
  pieces: { brush: { svg: brush, at: [85, 50] } },
  animations: {
    o1_idle: {},
    action_0: {
      frames: 45,
      moves: {
        brush: {
          move: [
            [0, 0, 0, 'smooth'],
            [7, -14, 0, 'smooth'],
            [17, 20, 8, 'smooth'],
            [27, -14, 0, 'smooth'],
            [45, 0, 0],
          ],
          turn: [
            [7, -4, 'smooth'],
            [17, 6, 'smooth'],
            [27, -4, 'smooth'],
            [45, 0],
          ],
        },
      },
    },
  },
});

const middle = (art, size) => ({ size, art: place(art, { at: size.map(part => part / 2) }) });
const folder = 'games/goat/mini2/sprites/';
export const combing_job = [
  skeleton('games/goat/mini2/sprites/goat_obslugivanie.json', { ...combed, corner: [-310, -230] }),
  skeleton('games/goat/mini2/sprites/shetka.json', combing),
  picture(`${folder}seno_r.png`, { size: [260, 130], art: place(things.hay(178), { at: [130, 124] }) }),
  picture(`${folder}goat_mini1_vilu.png`, middle(place(fork, { scale: 1.4 }), [100, 270])),
  picture(`${folder}cleshi.png`, middle(pincers, [90, 140])),
  picture(`${folder}bench_0.png`, middle(bench(230, '#e9b36b'), [250, 130])),
  picture(`${folder}bench_1.png`, middle(bench(200, '#d99a5c'), [220, 130])),
];
