// The donkey's film: the apples hang too high, however she leaps. Her foal climbs onto her head and reaches the tree.
import { icon, line, oval, place, scene } from '#workshop';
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
const crown = [
  [0, 0, 190, 84],
  [-120, 26, 110, 58],
  [120, 22, 130, 62],
]
  .map(
    ([x, y, wide, high]) => oval(x, y, wide, high, '#5cae3f') + oval(x - 16, y - 14, wide * 0.8, high * 0.7, '#74c352'),
  )
  .join('');
const trunk = line('M0 0 Q-16 -200 20 -420', '#8a5f3a', 46) + line('M-8 0 Q-24 -200 10 -420', '#a97a4e', 16);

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
    apple(3, [625, 92], [[590], [605, tremble(16)], [640, fall([565, 484], { turn: 60 })], [730], [795, eaten()]]),
  ],
});
