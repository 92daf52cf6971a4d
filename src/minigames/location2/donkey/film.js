// The donkey's film: the apples hang too high, however she leaps. Her foal climbs onto her head and reaches the tree.
import { circle, icon, line, oval, place, random, rows, scene, shape, things } from '#workshop';
import {
  aloft,
  also,
  animals,
  call,
  drift,
  dyed,
  eaten,
  fall,
  film,
  four_legged,
  graze,
  joy,
  jump,
  leap,
  tremble,
  watch,
} from '#puppets';

const ground = 500;
/// Leafy all round: balls of leaves in three tones along its rim, with light on top.
const crown = (() => {
  const balls = (color, up, size) =>
    Array.from({ length: 15 }, (_, n) => {
      const x = -196 + n * 31;
      return circle(
        x,
        44 - up + 16 * Math.sin(n * 2.1) - (x / 120) ** 2 * 5,
        size * (34 + 6 * Math.sin(n * 3.7)),
        color,
      );
    }).join('');
  const next = random('leaves');
  const leaves = Array.from({ length: 30 }, (_, n) =>
    place(oval(0, 0, 9, 4, n % 3 ? '#8fd368' : '#5cae3f'), {
      at: [-180 + n * 14, -50 + 90 * next()],
      turn: 20 + 130 * next(),
    }),
  ).join('');
  return (
    balls('#4c9a34', 0, 1) +
    oval(20, -20, 236, 74, '#5cae3f') +
    balls('#5cae3f', 16, 0.94) +
    oval(10, -40, 220, 62, '#74c352') +
    balls('#74c352', 44, 0.8) +
    leaves
  );
})();
/// It spreads into roots, with grass around them and its shade on the ground.
const trunk =
  oval(-30, 6, 130, 17, '#3b2a14', { opacity: 0.2 }) +
  shape(
    'M-26 -420 C-18 -260 -34 -110 -38 -50 C-44 -20 -66 -4 -84 6 Q-50 10 -30 0 Q-16 16 2 14 Q14 12 20 0 ' +
      'Q44 12 72 6 C50 -8 40 -26 36 -54 C24 -140 30 -280 46 -420Z',
    '#8a5f3a',
  ) +
  line('M-8 -400 C-2 -260 -16 -130 -18 -40 M-18 -40 Q-24 -16 -42 -4', '#a97a4e', 13) +
  line('M18 -300 C10 -200 10 -120 16 -60', '#75502f', 5) +
  rows([-92, 26], [-62, 20], [34, 24], [66, 28], [-8, 18])
    .map(([x, size]) => place(things.tuft(size), { at: [x, 16] }))
    .join('');

const donkey = { figure: four_legged(animals.donkey), scale: 1.2 };
const foal = dyed(donkey.figure, {
  '#a7a3aa': '#d9ae84',
  '#87838a': '#b98a5f',
  '#8f8b92': '#c4976c',
  '#7d7980': '#b98a5f',
  '#5b565e': '#7a5236',
  '#948f97': '#c4976c',
});
const on_head = [640, 264]; // between her ears
/// Her ears spread to make room for the foal.
const carrying_it = motion => also(motion, { ear_left: { turn: -62 }, ear_right: { turn: 62 } });
const upwards = watch(0.5, -1, { mouth: 'open' });

/// Falls at the given frame, lies there and is eaten.
const apple = (n, at, does) => ({ name: `apple_${n}`, svg: icon('red-apple', { size: 60 }), size: 60, at, does });

export const apple_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('yard sun clouds donkey_house@260 fence'),
  cast: [
    { name: 'trunk', svg: trunk, at: [990, 440] },
    { name: 'crown', svg: place(crown, { scale: 1.25 }), at: [770, 40] },
    {
      ...donkey,
      name: 'star',
      at: [850, ground],
      does: [
        [50, 730],
        [75, upwards],
        [185, jump({ frames: 55, height: 36, face: { mouth: 'open' } })],
        [290, watch(0, 1, { lids: 'sad', mouth: 'sad' })],
        [340, watch(1, 1)],
        [375, watch(0.5, -1)],
        [400, carrying_it(watch(0, 0, { lids: 'sour', mouth: 'sour' }))],
        [481, carrying_it(watch(0, -1))],
        [510, carrying_it(watch(0, 0, { lids: 'sour', mouth: 'open' }))],
        [660, carrying_it(watch(0, 0, { mouth: 'laugh' }))],
        [728, graze()],
        [748, 697],
        [800, graze()],
        [830, [605, 520]],
        [1000, joy()],
      ],
    },
    {
      ...donkey,
      figure: foal,
      name: 'foal',
      size: 0.52,
      at: [-290, ground],
      looks: -1,
      does: [
        [200],
        [300, 380],
        [335, watch(1, -1, { mouth: 'laugh' })],
        [375, leap(on_head, 130)],
        [435, aloft(upwards)],
        [460, aloft(call({ frames: 25 }))],
        [540, aloft(watch(1, 0, { mouth: 'laugh' }))],
        [610, aloft(jump({ frames: 35, height: 40 }))],
        [625, aloft(watch(0, 1))],
        [660, leap([400, ground], 60), -1],
        [770, graze()],
        [800, watch(1, -1, { mouth: 'laugh' })],
        [830, [430, 525]],
        [1000, joy()],
      ],
    },
    apple(
      1,
      [700, 112],
      [
        [435],
        [457, tremble(16)],
        [
          481,
          drift([
            [745, 190],
            [650, 300],
          ]),
        ],
        [520, leap([600, 478], 60, { turn: -200 })],
        [665],
        [728, eaten()],
      ],
    ),
    apple(2, [560, 118], [[570], [585, tremble(16)], [620, fall([480, 482], { turn: -60 })], [680], [765, eaten()]]),
    apple(3, [625, 92], [[590], [605, tremble(16)], [640, fall([573, 484], { turn: 60 })], [750], [797, eaten()]]),
  ],
});
