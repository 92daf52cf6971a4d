// The secrets of the farm: horse, cow, hen, pig and dog.
import { circle, clip, ground, icon, line, oval, place, props, rows, shape, soft, things } from '#workshop';
import {
  adding,
  also,
  animals,
  bird,
  birds,
  four_legged,
  idle,
  joy,
  jump,
  looks,
  new_coats,
  portrait,
  run,
  sleep,
  wave,
} from '#puppets';
import { airborne, passing, pops, prop, recoated, rising, secret, smelling, who } from '../telling.js';

const horse = four_legged(animals.horse),
  cow = four_legged(animals.cow),
  pig = four_legged(animals.pig),
  piglet = four_legged(animals.pig, 'back'), // it turns to its mother
  dog = four_legged(animals.dog),
  hen = bird(looks.brown_hen),
  unborn = bird(looks.chick);
const glad = idle({ face: { mouth: 'laugh' } });

// --- the horse ------------------------------------------------------------------------------------------------------
const dozing = also(idle(), () => ({ head: { turn: -8, move: [0, 12] }, show: { lids: 'shut' } }));
/// One speaks with its ears, the other listens and answers.
const ears_speak = from =>
  also(idle({ frames: 240 }), (t, _, frame) => {
    const speaks = frame >= from && frame < from + 90;
    const force = speaks ? 1 : 0.12;
    return {
      ear_left: { turn: force * (-22 + 34 * wave(frame / 30)) },
      ear_right: { turn: force * (22 + 34 * wave(frame / 30, 1, 0.5)) },
      show: { mouth: speaks ? 'smile' : 'laugh' },
    };
  });
const wiggle = line('M-10 34 Q-40 6 -22 -34 M-36 44 Q-78 4 -50 -50', '#ffffff', 9);
const beside_ears = (name, x, y, from) =>
  [-1, 1].map(side =>
    prop(`${name}_${side > 0 ? 'right' : 'left'}`, place(wiggle, { mirror: side > 0 }), [x + side * 92, y], {
      shows: pops(from, from + 78),
      turns: rows([0, 0], [from, 0], [from + 15, 8], [from + 30, -8], [from + 45, 8], [from + 60, -8], [from + 75, 0]),
    }),
  );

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
  spotted(y => {
    const heart = 'M0 34 C-50 4 -44 -34 -20 -34 Q-4 -34 0 -18 Q4 -34 20 -34 C44 -34 50 4 0 34Z';
    return place(shape(heart, '#4a4543'), { at: [26, y - 2], scale: 1.15 });
  }),
];

/// Grass in the mouth, in the belly, and in the mouth again.
const [mouth_x, mouth_y] = cow.bones.muzzle.at;
const grass = place(things.tuft(44, '#4f9a3c') + place(things.tuft(34, '#7cc447'), { at: [4, 2] }), { turn: 160 });
const grassy = adding(
  cow,
  'mouth',
  [{ slot: 'grass', bone: 'grass', svg: place(grass, { at: [mouth_x - 12, mouth_y + 12] }) }],
  { grass: { parent: 'muzzle', at: [mouth_x - 12, mouth_y + 12] } },
);
const chewing_twice = also(idle({ frames: 300 }), (t, _, frame) => {
  const chews = frame < 100 || frame > 200;
  return {
    grass: { scale: chews ? [1, 1] : [0.01, 0.01] },
    ...(chews && { muzzle: { move: [5 * wave(frame / 25), 3 * wave(frame / 12.5)] } }),
    show: { mouth: chews ? 'chew' : 'smile', ...(chews && { lids: 'happy' }) },
  };
});
const belly = circle(0, 0, 62, '#fff4dc', { stroke: '#ff9fb0', 'stroke-width': 9 });

// --- the hen --------------------------------------------------------------------------------------------------------
const egg = props.egg('#f7cfa0', 84);
const lit_egg = props.egg('#f7cfa0', 250) + oval(0, -106, 78, 88, '#fff0c4');
/// Crosses the sky this many times, one for each day.
const days = count =>
  prop('sun', things.sun(84), [512, 112], {
    goes: Array.from({ length: count }, (_, n) =>
      rows([n * 80, -560, 60, 'out'], [n * 80 + 40, 0, 0, 'in'], [n * 80 + 79, 560, 60]),
    ).flat(),
  });
/// Thrown up by her wings, then falling back.
const sand = n => {
  const from = n * 8,
    side = n % 2 ? 1 : -1,
    far = 70 + (n % 3) * 40;
  return prop(`sand_${n}`, props.puff(50 + (n % 3) * 14, n % 4 < 2 ? '#e0b76e' : '#f5dcaa'), [522 + side * 110, 440], {
    shows: pops(from, from + 40),
    goes: [
      [0, 0, 0],
      [from, 0, 0, 'out'],
      [from + 26, side * far, -100 - (n % 5) * 24, 'in'],
      [from + 52, side * far * 1.7, 20],
    ],
  });
};

// --- the pig --------------------------------------------------------------------------------------------------------
/// A hoop on its stand, in two halves, so that somebody can jump between them.
const half_hoop = side => {
  const bow = `M0 -140 C${side * 80} -140 ${side * 80} 140 0 140`;
  return (
    line(bow, '#c9402f', 26) + line(bow, '#f4695b', 20) + line(bow, '#ffffff', 20, { 'stroke-dasharray': '30 42' })
  );
};
const stand = ground(0, 206, 150) + line('M0 140 V200 M-54 204 H54', '#8d5a33', 16);
const through = rows([0, 250, 0], [74, 250, 0], [106, -250, 0], [194, -250, 0], [226, 250, 0]);
const muddy = adding(pig, 'body', [
  {
    slot: 'mud',
    bone: 'torso',
    svg: pig.on_trunk(
      rows([-34, -84, 22], [6, -96, 15], [40, -78, 26], [64, -54, 20], [8, -62, 13])
        .map(([x, y, r]) => oval(x, y, r, r * 0.7, '#a3744c'))
        .join(''),
    ),
  },
]);
const ripples = 'q22 -20 46 -4 t46 0 t46 2 t46 -2 t46 2 t46 -2 t46 2 t46 -2 t46 2 t46 2';
const nearer_mud =
  shape(`M-230 0 ${ripples} Q220 44 0 48 Q-220 44 -230 0Z`, '#8a5f3c') +
  line(`M-226 2 ${ripples}`, '#b5835a', 6) +
  rows([-150, 22, 12], [110, 26, 15], [20, 20, 9])
    .map(([x, y, r]) => circle(x, y, r, '#a3744c') + circle(x - r / 3, y - r / 3, r / 3, '#d9ad84'))
    .join('');
const mud = oval(0, 0, 300, 62, '#8a5f3c') + oval(-30, -10, 210, 34, '#a3744c');

// --- the dog --------------------------------------------------------------------------------------------------------
const sniffing = also(idle({ frames: 60 }), t => ({
  head: { turn: -6, move: [-6, 3 * wave(t, 4)] },
  muzzle: { scale: [1 + 0.06 * wave(t, 4), 1] },
}));
/// On its side on a cushion; only its paws are running.
const dreaming = also(idle({ frames: 60 }), (t, { ahead, step }) => ({
  head: { move: [ahead * 4, step * 0.9], turn: ahead * 24 },
  tail: { turn: 40 },
  feet: Object.fromEntries(
    Object.entries({ front_near: 0, front_far: 0.5, hind_near: 0.4, hind_far: 0.9 }).map(([name, late]) => [
      name,
      { at: [ahead * step * 0.6 * wave(t, 2, late), -step * 0.24 * (1 + wave(t, 2, late + 0.25))] },
    ]),
  ),
  show: { lids: 'shut', mouth: 'smile' },
}));
const cushion =
  ground(0, 50, 640, 90) +
  soft('M-290 20 C-330 -190 -200 -230 0 -226 C210 -230 330 -190 290 20 C270 76 -270 76 -290 20Z', '#c9543f', 20) +
  soft('M-262 4 C-292 -160 -180 -200 0 -198 C190 -200 292 -160 262 4 C240 44 -240 44 -262 4Z', '#f08a6a', 20);
/// A dog's nose through a magnifying glass, with lines that no other dog has.
const lens = 'M-98 0 A98 98 0 1 0 98 0 A98 98 0 1 0 -98 0Z';
const nose_print = (lines, coat) =>
  clip(
    lens,
    place(portrait('dog', 900, {}, coat), { at: [-442, -630] }),
    place(line(lines, '#f3d9cf', 6), { scale: 0.8 }),
  ) + circle(0, 0, 98, 'none', { stroke: '#4fb4ee', 'stroke-width': 12 });

export default [
  secret('horse', 0, {
    at: 'night fence',
    cast: [who('horse', horse, [500, 500], dozing, { scale: 1.6 }), rising('z', 'zzz', [190, 240])],
  }),
  secret('horse', 1, {
    at: 'meadow spring trees clouds',
    best: 130,
    cast: [
      [0.1, 0.45, 0.8].map((late, n) =>
        passing(`grass_${n}`, things.tuft(60, '#5da53a') + place(things.flower(46), { at: [30, 6] }), 330 + n * 22, {
          late,
          frames: 80,
        }),
      ),
      who('mother', horse, [640, 450], run({ speed: 7 }), { scale: 1.3 }),
      who('foal', horse, [400, 510], run({ speed: 7, face: { mouth: 'laugh' } }), {
        scale: 0.8,
        goes: [
          [0, 420, 0],
          [130, 0, 0],
          [240, -130, 0],
        ],
      }),
      [0, 0.5].map((late, n) => passing(`near_${n}`, things.tuft(110, '#4f9a3c'), 570, { late, frames: 48 })),
    ],
  }),
  secret('horse', 2, {
    at: 'meadow fence horse_house@500',
    best: 50,
    cast: [
      who('one', horse, [806, 580], ears_speak(14), { scale: 1.8 }),
      who('other', recoated(horse, new_coats.horse), [218, 580], ears_speak(130), { scale: 1.8, mirror: true }),
      beside_ears('says', 668, 128, 14),
      beside_ears('answers', 356, 128, 130),
    ],
  }),

  secret('cow', 0, {
    at: 'meadow trees clouds cow_house@190',
    cast: [
      who('one', cow, [680, 480], glad),
      who('other', cow, [330, 500], glad, { mirror: true }),
      rising('heart', 'red-heart', [506, 220]),
    ],
  }),
  secret('cow', 1, {
    at: 'meadow flowers fence cow_house@220',
    frames: 300,
    best: 150,
    cast: [
      who('cow', grassy, [560, 530], chewing_twice, { scale: 1.9 }),
      prop('belly', belly, [650, 385], { shows: pops(84, 206) }),
      // Down to the stomach and up again.
      prop('swallowed', place(grass, { scale: 2 }), [650, 360], {
        shows: rows([0, 0], [99, 0], [100, 1], [200, 1], [201, 0]),
        goes: rows([0, -290, 0], [100, -290, 0, 'smooth'], [136, 0, 0], [166, 0, 0, 'smooth'], [200, -290, 0]),
      }),
    ],
  }),
  secret('cow', 2, {
    at: 'meadow trees',
    best: 180,
    cast: cows.map((one, n) =>
      who(`cow_${n}`, one, [250 + n * 272, 520 - (n % 2) * 100], glad, { scale: 1.25, shows: pops(4 + n * 34) }),
    ),
  }),

  secret('chicken', 0, {
    at: 'barn window@512 bales',
    best: 150,
    cast: [
      who('hen', hen, [700, 520], birds.call({ frames: 120 }), { scale: 2.1 }),
      prop('egg', lit_egg, [310, 480], {
        turns: rows([0, 0], [90, 0], [98, -4], [108, 4], [118, -3], [126, 0], [210, 0], [218, 4], [228, -3], [238, 0]),
      }),
      who('chick', airborne(unborn), [316, 448], birds.call({ frames: 60 }), { scale: 1.05, mirror: true }),
      prop('nest', props.nest(330), [310, 490]),
    ],
  }),
  secret('chicken', 1, {
    at: 'yard fence trees chicken_house@230',
    cast: [
      prop('bath', oval(0, 0, 300, 66, '#c99a55') + oval(0, 8, 280, 54, '#efd296'), [512, 470], {}),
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
      prop('around_her', shape('M-150 8 Q-60 -30 20 -18 Q110 -32 170 8 Q20 44 -150 8Z', '#e6c583'), [516, 484]),
      Array.from({ length: 24 }, (_, n) => sand(n)),
    ],
  }),
  secret('chicken', 2, {
    at: 'yard fence',
    best: 200,
    cast: [
      days(3),
      who('hen', hen, [690, 510], birds.lay({ frames: 80 }), { scale: 2 }),
      [0, 1, 2].map(n => prop(`egg_${n}`, egg, [230 + n * 80, 440], { shows: pops(40 + n * 80) })),
      prop('nest', props.nest(330), [310, 490]),
    ],
  }),

  secret('pig', 0, {
    at: 'yard fence trees',
    best: 90,
    cast: [
      prop('stand', stand, [512, 300]),
      prop('far_half', half_hoop(1), [512, 300]),
      who(
        'pig',
        pig,
        [512, 500],
        [
          [60, glad],
          [60, jump({ frames: 60, height: 110 })],
          [60, glad],
          [60, jump({ frames: 60, height: 110 })],
        ],
        {
          scale: 1.15,
          goes: through,
          faces: rows([0, 1], [140, -1]),
        },
      ),
      prop('near_half', half_hoop(-1), [512, 300]),
    ],
  }),
  secret('pig', 1, {
    at: 'meadow sun@300 trees pig_house@760',
    cast: [
      prop('mud', mud, [512, 480]),
      who(
        'pig',
        muddy,
        [520, 510],
        also(sleep(), t => ({ body: { turn: 3 * wave(t, 3) }, show: { lids: 'happy', mouth: 'laugh' } })),
        { scale: 1.7 },
      ),
      prop('front', nearer_mud, [512, 500]),
    ],
  }),
  secret('pig', 2, {
    at: 'barn window@830 hay',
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
    at: 'meadow autumn trees fence dog_house@330',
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
      smelling([230, 420], [360, 390]),
    ],
  }),
  secret('dog', 1, {
    at: 'room lamp pictures',
    best: 100,
    cast: [
      prop('cushion', cushion, [560, 470]),
      who('dog', airborne(dog), [580, 500], dreaming, { scale: 1.7 }),
      prop('dream', props.thought(250), [290, 170], { shows: pops(16) }),
      who('dreamt', airborne(dog), [286, 196], run({ speed: 3 }), { scale: 0.6, shows: pops(30) }),
    ],
  }),
  secret('dog', 2, {
    at: 'yard fence',
    best: 200,
    cast: [
      who('one', dog, [720, 540], glad, { scale: 1.4 }),
      who('other', recoated(dog, new_coats.dog), [300, 540], glad, { scale: 1.4, mirror: true }),
      prop('right', nose_print('M-50 -8 Q0 16 50 -8 M-40 12 Q0 34 40 12 M-18 36 Q0 44 18 36'), [640, 170], {
        scale: 1.1,
        shows: pops(40),
      }),
      prop(
        'left',
        nose_print('M-42 -4 V14 M-21 -10 V30 M0 -12 V42 M21 -10 V30 M42 -4 V14', new_coats.dog),
        [380, 170],
        {
          scale: 1.1,
          shows: pops(90),
        },
      ),
    ],
  }),
];
