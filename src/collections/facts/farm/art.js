// The secrets of the farm: horse, cow, hen, pig and dog.
import { circle, icon, line, oval, props, rows, shape } from '#workshop';
import { also, animals, bird, birds, eat, four_legged, idle, joy, looks, new_coats, run, sleep, wave } from '#puppets';
import { pops, prop, recoated, rising, secret, who } from '../telling.js';

const horse = four_legged(animals.horse),
  cow = four_legged(animals.cow),
  pig = four_legged(animals.pig),
  piglet = four_legged(animals.pig, 'back'), // it turns to its mother
  dog = four_legged(animals.dog),
  hen = bird(looks.brown_hen),
  chick = bird(looks.chick);
const glad = idle({ face: { mouth: 'laugh' } });

// --- the horse ------------------------------------------------------------------------------------------------------
const dozing = also(idle(), () => ({ head: { turn: -8, move: [0, 12] }, show: { lids: 'shut' } }));
const talking_ears = also(idle(), t => ({
  ear_left: { turn: 34 * wave(t, 3) },
  ear_right: { turn: 34 * wave(t, 3, 0.3) },
  show: { mouth: 'laugh' },
}));

// --- the cow --------------------------------------------------------------------------------------------------------
const spotted = spots => four_legged({ ...animals.cow, marks: y => spots(y) });
const patch = (x, y, wide, high = wide * 0.8) => oval(x, y, wide, high, '#4a4543');
const cows = [
  spotted(y => patch(-40, y - 20, 26) + patch(40, y + 10, 34) + patch(8, y - 44, 18)),
  spotted(y =>
    rows(-50, -14, 24, 60)
      .map((x, n) => patch(x, y + (n % 2 ? 22 : -24), 15))
      .join(''),
  ),
  spotted(y => patch(6, y, 34, 70)),
];

// --- the hen --------------------------------------------------------------------------------------------------------
const nest = eggs =>
  eggs + shape('M-96 0 Q0 40 96 0 Q86 56 0 58 Q-86 56 -96 0Z', '#c99a55') + line('M-84 16 Q0 52 84 16', '#a87a3c', 5);
const egg = icon('egg', { size: 76 });
const sand = (name, x, from) =>
  prop(name, circle(0, 0, 13, '#e8c887') + circle(20, 8, 8, '#d9b46c') + circle(-20, 6, 7, '#f3dca6'), [x, 440], {
    shows: pops(from, from + 26),
    goes: [
      [0, 0, 0],
      [from, 0, 0],
      [from + 38, x < 512 ? -70 : 70, -130],
    ],
  });

// --- the pig --------------------------------------------------------------------------------------------------------
const ball = circle(0, 0, 44, '#f4695b') + line('M-42 -8 Q0 16 42 -8', '#ffffff', 12);
const mud = oval(0, 0, 300, 62, '#8a5f3c') + oval(-30, -10, 210, 34, '#a3744c');

// --- the dog --------------------------------------------------------------------------------------------------------
const smell = line('M0 0 q20 -26 44 0 t44 0 t44 0', '#b98fd6', 9, { opacity: 0.8 });
const sniffing = also(idle({ frames: 60 }), t => ({
  head: { turn: -6, move: [-6, 3 * wave(t, 4)] },
  muzzle: { scale: [1 + 0.06 * wave(t, 4), 1] },
}));
const dreaming = also(sleep(), t => ({
  front_near: { turn: 16 * wave(t, 9) },
  hind_near: { turn: 16 * wave(t, 9, 0.4) },
  ear_left: { turn: 8 * wave(t, 6) },
}));
/// A nose seen through a lens, with the lines that only this dog has.
const nose_print = lines =>
  circle(0, 0, 98, '#fff4dc') +
  shape('M-66 -34 Q0 -66 66 -34 Q70 24 0 58 Q-70 24 -66 -34Z', '#4a3b3b') +
  line('M0 56 V74 M0 74 q-20 16 -42 0 M0 74 q20 16 42 0', '#4a3b3b', 6) +
  line(lines, '#c9b3ae', 5) +
  oval(-26, 4, 12, 17, '#1f1818') +
  oval(26, 4, 12, 17, '#1f1818') +
  circle(0, 0, 98, 'none', { stroke: '#4fb4ee', 'stroke-width': 12 });

export default [
  secret('horse', 0, {
    at: 'night fence',
    cast: [who('horse', horse, [500, 500], dozing, { scale: 1.6 }), rising('z', 'zzz', [190, 240])],
  }),
  secret('horse', 1, {
    at: 'meadow trees fence',
    best: 130,
    cast: [
      who('mother', horse, [640, 450], run({ speed: 7 }), { scale: 1.3 }),
      who('foal', horse, [400, 510], run({ speed: 7, face: { mouth: 'laugh' } }), {
        scale: 0.8,
        goes: [
          [0, 420, 0],
          [130, 0, 0],
          [240, -130, 0],
        ],
      }),
    ],
  }),
  secret('horse', 2, {
    at: 'yard fence clouds',
    cast: [
      who('horse', horse, [500, 520], talking_ears, { scale: 1.7 }),
      rising('note', 'musical-note', [170, 260], { aside: 60 }),
    ],
  }),

  secret('cow', 0, {
    at: 'meadow trees clouds',
    cast: [
      who('one', cow, [680, 480], glad),
      who('other', cow, [330, 500], glad, { mirror: true }),
      rising('heart', 'red-heart', [506, 220]),
    ],
  }),
  secret('cow', 1, {
    at: 'meadow flowers fence',
    frames: 300,
    best: 200,
    cast: [
      who(
        'cow',
        cow,
        [540, 500],
        [
          [110, eat({ frames: 110 })],
          [
            190,
            also(idle({ frames: 60 }), t => ({
              muzzle: { move: [3 * wave(t, 3), 3 * wave(t, 6)] },
              show: { mouth: 'chew', lids: 'happy' },
            })),
          ],
        ],
        { scale: 1.6 },
      ),
      prop('grass', icon('herb', { size: 70 }), [600, 380], {
        // Down to the stomach, and up again.
        shows: [
          [0, 0],
          [110, 0],
          [118, 1],
          [200, 1],
          [210, 0],
        ],
        goes: [
          [0, -230, -60],
          [118, -230, -60, 'smooth'],
          [160, 0, 0, 'smooth'],
          [200, -230, -60],
        ],
      }),
    ],
  }),
  secret('cow', 2, {
    at: 'meadow trees',
    cast: cows.map((one, n) =>
      who(`cow_${n}`, one, [240 + n * 280, 500 - (n % 2) * 70], glad, { scale: 1.05, shows: pops(4 + n * 34) }),
    ),
  }),

  secret('chicken', 0, {
    at: 'barn bales',
    cast: [
      who('hen', hen, [640, 470], birds.call({ frames: 80 }), { scale: 2 }),
      prop('egg', egg, [350, 410], {
        scale: 1.3,
        turns: rows(
          [0, 0],
          [90, 0],
          [98, -14],
          [108, 14],
          [118, -10],
          [126, 0],
          [180, 0],
          [188, 14],
          [198, -14],
          [208, 0],
        ),
      }),
      prop('nest', nest(''), [350, 440], { scale: 1.2 }),
      rising('note', 'musical-note', [420, 250]),
    ],
  }),
  secret('chicken', 1, {
    at: 'yard fence',
    cast: [
      prop('bath', oval(0, 0, 260, 56, '#e3c07c') + oval(0, -6, 210, 36, '#f0d79c'), [512, 470], {}),
      who(
        'hen',
        hen,
        [530, 480],
        also(birds.sit({ frames: 60 }), t => ({
          body: { turn: 8 * wave(t, 6) },
          wing_near: { turn: 26 * wave(t, 6) },
          show: { lids: 'happy' },
        })),
        { scale: 2 },
      ),
      [40, 70, 100, 130, 160, 190].map((from, n) => sand(`sand_${n}`, n % 2 ? 640 : 400, from)),
    ],
  }),
  secret('chicken', 2, {
    at: 'barn hay',
    best: 220,
    cast: [
      who('hen', hen, [690, 480], birds.lay({ frames: 80 }), { scale: 1.9 }),
      [0, 1, 2].map(n => prop(`egg_${n}`, egg, [250 + n * 100, 460], { shows: pops(40 + n * 78) })),
    ],
  }),

  secret('pig', 0, {
    at: 'yard fence trees',
    cast: [
      who('pig', pig, [600, 500], joy(), { scale: 1.5 }),
      prop('ball', ball, [280, 450], {
        turns: [
          [0, 0],
          [240, -720],
        ],
        goes: rows(
          [0, 0, 0, 'out'],
          [30, 0, -220, 'in'],
          [60, 0, 0, 'out'],
          [90, 0, -220, 'in'],
          [120, 0, 0, 'out'],
          [150, 0, -220, 'in'],
          [180, 0, 0, 'out'],
          [210, 0, -220, 'in'],
          [240, 0, 0],
        ),
      }),
      rising('star', 'glowing-star', [600, 180]),
    ],
  }),
  secret('pig', 1, {
    at: 'meadow sun trees',
    cast: [
      prop('mud', mud, [512, 480]),
      who(
        'pig',
        pig,
        [520, 510],
        also(sleep(), t => ({ body: { turn: 3 * wave(t, 3) }, show: { lids: 'happy', mouth: 'laugh' } })),
        { scale: 1.7 },
      ),
      prop('front', shape('M-230 0 Q0 -40 230 0 Q220 44 0 48 Q-220 44 -230 0Z', '#8a5f3c'), [512, 500]),
    ],
  }),
  secret('pig', 2, {
    at: 'barn hay',
    cast: [
      who(
        'mother',
        pig,
        [560, 440],
        also(sleep(), t => ({ show: { lids: 'happy', mouth: wave(t, 4) > 0 ? 'open' : 'smile' } })),
        { scale: 1.9 },
      ),
      [0, 1, 2].map(n =>
        who(
          `piglet_${n}`,
          piglet,
          [480 + n * 130, 520],
          also(idle({ frames: 60 }), t => ({ head: { move: [0, 4 * wave(t, 4, n * 0.3)] }, show: { lids: 'happy' } })),
          { scale: 0.55 },
        ),
      ),
      rising('note', 'musical-note', [290, 210], { aside: 50 }),
    ],
  }),

  secret('dog', 0, {
    at: 'meadow trees fence',
    cast: [
      who(
        'dog',
        dog,
        [660, 500],
        [
          [170, sniffing],
          [70, joy()],
        ],
        { scale: 1.6 },
      ),
      prop('bone', icon('bone', { size: 110 }), [180, 480]),
      [0, 1, 2].map(n =>
        prop(`smell_${n}`, smell, [230, 420 - n * 34], {
          shows: pops(6 + n * 24, 170),
          goes: [
            [0, 0, 0],
            [170, 130, -30],
          ],
        }),
      ),
    ],
  }),
  secret('dog', 1, {
    at: 'night fence',
    cast: [
      who('dog', dog, [560, 510], dreaming, { scale: 1.7 }),
      prop('dream', props.thought(214), [300, 170], { shows: pops(20) }),
      prop('bone', icon('bone', { size: 96 }), [306, 146], {
        shows: pops(40),
        turns: rows([0, -10], [120, 20], [240, -10]),
      }),
    ],
  }),
  secret('dog', 2, {
    at: 'yard fence trees',
    cast: [
      who('one', dog, [720, 520], glad, { scale: 1.4 }),
      who('other', recoated(dog, new_coats.dog), [300, 520], glad, {
        scale: 1.4,
        mirror: true,
      }),
      prop('right', nose_print('M-50 -30 q50 20 100 0 M-50 -14 q50 20 100 0 M-30 34 q30 12 60 0'), [650, 160], {
        shows: pops(40),
      }),
      prop(
        'left',
        nose_print('M-40 -40 l16 20 M-14 -46 l10 24 M14 -46 l-10 24 M40 -40 l-16 20 M-20 34 l12 12 M20 34 l-12 12'),
        [370, 160],
        { shows: pops(90) },
      ),
    ],
  }),
];
