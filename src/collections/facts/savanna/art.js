// The secrets of those who came from far away: ostrich, fish, lama, pigeon, goat and rabbit.
import { box, circle, gradient, icon, line, oval, place, props, rows, shape, things } from '#workshop';
import {
  adding,
  also,
  animals,
  bird,
  birds,
  blend,
  call,
  crawlers,
  ease,
  eat,
  fish,
  fish_colors,
  four_legged,
  idle,
  joy,
  jump,
  looks,
  sleep,
  sour,
  walk,
  wave,
} from '#puppets';
import { airborne, pops, prop, rising, secret, who } from '../telling.js';

const ostrich = bird(looks.ostrich),
  pigeon = bird(looks.pigeon),
  lama = four_legged(animals.lama),
  goat = four_legged(animals.goat),
  rabbit = four_legged(animals.rabbit);
const glad = idle({ face: { mouth: 'laugh' } });
const thought = props.thought(230);

/// Fish have no lids to close.
const lidless = motion => also(motion, () => ({ show: { lids: null } }));

// --- the fish -------------------------------------------------------------------------------------------------------
const water = gradient(['#8fdcf7', '#2f8fd0']);
const sea =
  shape('M-200 -280 H1230 V850 H-200Z', water) + shape('M-200 500 Q200 450 512 500 T1230 480 V850 H-200Z', '#f0d79c');
const weed = x => line(`M${x} 520 q-26 -50 0 -100 t0 -100 M${x + 40} 520 q24 -40 0 -80 t0 -70`, '#3fa06a', 14);
const bubble = circle(0, 0, 17, '#ffffff', { opacity: 0.5 }) + circle(-6, -6, 5, '#ffffff');
const deep = { at: 'meadow', add: sea + weed(120) + weed(870) };
/// Small ones in the shape of a large one.
const school = rows(
  [250, 290],
  [330, 230],
  [330, 290],
  [330, 350],
  [420, 190],
  [420, 250],
  [420, 310],
  [420, 370],
  [510, 190],
  [510, 250],
  [510, 310],
  [510, 370],
  [600, 230],
  [600, 290],
  [600, 350],
  [690, 290],
  [770, 230],
  [770, 350],
);

// --- the lama, the goat ---------------------------------------------------------------------------------------------
const cliffs = path =>
  shape(path, gradient(['#c3bcae', '#8d8a86']), { stroke: '#d9d3c6', 'stroke-width': 10, 'stroke-linejoin': 'round' });
const spit = circle(0, 0, 11, '#bfe6f7') + circle(20, 8, 7, '#d9f2fb') + circle(22, -10, 6, '#d9f2fb');
const sweater =
  shape('M-44 -60 Q0 -36 44 -60 L104 -26 L84 40 L58 26 L58 78 H-58 L-58 26 L-84 40 L-104 -26Z', '#f4695b') +
  line('M-56 0 l14 -14 14 14 14 -14 14 14 14 -14 14 14 14 -14 14 14', '#fff4dc', 8) +
  line('M-56 66 H56', '#fff4dc', 8);
/// Down on its belly, then up on its legs.
const stands_up = rig => {
  const lies = sleep().pose,
    stands = glad.pose;
  return {
    frames: 240,
    loop: false,
    pose: (t, _, frame) => {
      const up = ease(Math.min(1, Math.max(0, (frame - 60) / 60)));
      const one = lies(t, rig, frame),
        other = stands(t, rig, frame);
      return { ...blend(one, other, up), show: up > 0.4 ? { mouth: 'laugh' } : {} };
    },
  };
};
/// All around but for a little behind it.
const view = shape('M0 0 L263 -96 A280 280 0 1 0 263 96Z', '#fff1a8', { opacity: 0.7 });

// --- the rabbit -----------------------------------------------------------------------------------------------------
const [lip_x, lip_y] = rabbit.bones.muzzle.at;
const toothy = adding(
  rabbit,
  'mouth',
  [
    {
      slot: 'teeth',
      bone: 'teeth',
      svg: rows(-9, 1)
        .map(x => box(lip_x + x, lip_y + 4, 8, 15, '#ffffff', { round: 2, stroke: '#c9bfb4', 'stroke-width': 1 }))
        .join(''),
    },
  ],
  { teeth: { parent: 'muzzle', at: [lip_x, lip_y + 4] } },
);
/// They grow, and gnawing makes them short again.
const nibbling = also(idle({ frames: 240 }), t => ({
  teeth: { scale: [1, t < 0.5 ? 1 + 2 * t : 2 - 2 * (t - 0.5)] },
  head: { move: [0, t < 0.5 ? 0 : 4 * wave(t, 24)] },
  show: t < 0.5 ? {} : { mouth: 'chew', lids: 'happy' },
}));

const tunnels =
  shape('M-200 330 H1230 V850 H-200Z', '#b9794a') +
  line('M840 320 Q850 430 700 470 Q500 510 300 450 Q200 400 190 320', '#7d4f30', 92) +
  oval(640, 470, 190, 96, '#7d4f30') +
  oval(300, 460, 140, 84, '#7d4f30');

export default [
  secret('ostrich', 0, {
    at: 'savanna acacias',
    cast: [
      who('ostrich', ostrich, [620, 530], birds.idle({ face: { mouth: 'laugh' } }), { scale: 1.75 }),
      who('hen', bird(looks.white_hen), [390, 530], birds.idle(), { scale: 0.75 }),
      who('duck', bird(looks.duck), [260, 530], birds.idle(), { scale: 0.7 }),
    ],
  }),
  secret('ostrich', 1, {
    at: 'savanna acacias clouds',
    best: 150,
    cast: [
      prop('car', place(icon('automobile', { size: 260 }), {}), [600, 350], {
        goes: [
          [0, 80, 0],
          [240, -60, 0],
        ],
      }),
      who('ostrich', ostrich, [420, 540], birds.run({ speed: 8 }), {
        scale: 1.2,
        goes: [
          [0, 160, 0],
          [240, -90, 0],
        ],
      }),
    ],
  }),
  secret('ostrich', 2, {
    at: 'savanna',
    best: 230,
    cast: [
      who('ostrich', ostrich, [190, 500], birds.idle({ face: { mouth: 'laugh' } }), { scale: 1.15 }),
      prop('large', oval(0, 0, 105, 130, gradient(['#fffaf0', '#ead9b8'])), [350, 410]),
      Array.from({ length: 20 }, (_, n) =>
        prop(`egg_${n}`, icon('egg', { size: 66 }), [500 + (n % 5) * 84, 250 + Math.floor(n / 5) * 80], {
          shows: pops(10 + n * 9),
        }),
      ),
    ],
  }),

  secret('fish', 0, {
    ...deep,
    cast: [
      who('fish', fish(), [540, 300], lidless(crawlers.swim({ frames: 120, force: 0.4 })), { scale: 2.6 }),
      rising('z', 'zzz', [260, 200]),
    ],
  }),
  secret('fish', 1, {
    ...deep,
    cast: [
      who('fish', fish(), [560, 320], lidless(crawlers.swim({ face: { mouth: 'open' } })), { scale: 2.4 }),
      [0, 1, 2, 3, 4].map(n =>
        prop(`bubble_${n}`, bubble, [370 - (n % 2) * 30, 300], {
          shows: pops(6 + n * 40, 66 + n * 40),
          goes: [
            [0, 0, 0],
            [6 + n * 40, 0, 0],
            [78 + n * 40, -20, -230],
          ],
        }),
      ),
    ],
  }),
  secret('fish', 2, {
    ...deep,
    best: 200,
    cast: school.map(([x, y], n) =>
      who(`fish_${n}`, fish(n === 1 ? fish_colors.blue : fish_colors.orange), [x, y], crawlers.swim({ frames: 60 }), {
        scale: 0.62,
        goes: [
          [0, ((n * 7) % 5) * 60 - 120, ((n * 5) % 7) * 40 - 120, 'smooth'],
          [120, 0, 0],
        ],
      }),
    ),
  }),

  secret('lama', 0, {
    at: 'meadow flowers clouds',
    cast: [
      who(
        'lama',
        lama,
        [560, 520],
        also(idle(), t => ({ head: { turn: 6 * wave(t, 2) }, show: { lids: 'happy' } })),
        { scale: 1.5 },
      ),
      rising('note', 'musical-notes', [260, 230], { aside: 50 }),
    ],
  }),
  secret('lama', 1, {
    at: 'mountains clouds',
    add: cliffs('M-100 640 L150 452 Q512 428 870 452 L1130 640Z'),
    cast: [who('lama', lama, [520, 456], glad, { scale: 1.25 })],
  }),
  secret('lama', 2, {
    at: 'yard fence',
    best: 110,
    cast: [
      who(
        'lama',
        lama,
        [640, 520],
        [
          [70, sour()],
          [90, call({ frames: 90 })],
          [80, glad],
        ],
        { scale: 1.5 },
      ),
      [0, 1, 2].map(n =>
        prop(`spit_${n}`, spit, [440, 250], {
          shows: pops(80 + n * 14, 130 + n * 14),
          goes: [
            [0, 0, 0],
            [80 + n * 14, 0, 0],
            [140 + n * 14, -260, 60 + n * 50],
          ],
        }),
      ),
    ],
  }),
  secret('lama', 3, {
    at: 'snow snowy_firs',
    cast: [
      who('lama', lama, [540, 520], glad, { scale: 1.5 }),
      Array.from({ length: 9 }, (_, n) =>
        prop(`flake_${n}`, icon('snowflake', { size: 40 }), [130 + n * 95, 290], {
          goes: [
            [0, 0, -330 + ((n * 83) % 200)],
            [240, ((n * 37) % 60) - 30, 20 + ((n * 83) % 200)],
          ],
        }),
      ),
    ],
  }),
  secret('lama', 4, {
    at: 'meadow fence trees',
    cast: [
      [0, 1, 2].map(n =>
        who(`sheep_${n}`, four_legged(animals.sheep), [560 + n * 140, 400 + (n % 2) * 60], eat(), { scale: 0.75 }),
      ),
      who('lama', lama, [310, 520], glad, { scale: 1.45 }),
    ],
  }),

  secret('pigeon', 0, {
    at: 'meadow trees cottage clouds',
    best: 150,
    cast: [
      who('pigeon', airborne(pigeon), [480, 330], birds.fly({ high: 20 }), {
        scale: 1.5,
        goes: [
          [0, 420, -120, 'smooth'],
          [240, -120, 30],
        ],
      }),
    ],
  }),
  secret('pigeon', 1, {
    at: 'meadow clouds trees',
    cast: [
      who('pigeon', airborne(pigeon), [540, 360], birds.fly({ high: 20 }), {
        scale: 1.9,
        goes: [
          [0, 90, 30, 'smooth'],
          [120, 0, 0, 'smooth'],
          [240, -90, 30],
        ],
      }),
      prop('letter', icon('envelope', { size: 120 }), [572, 362], {
        goes: [
          [0, 90, 30, 'smooth'],
          [120, 0, 0, 'smooth'],
          [240, -90, 30],
        ],
        turns: rows([0, -6], [60, 6], [120, -6], [180, 6], [240, -6]),
      }),
    ],
  }),
  secret('pigeon', 2, {
    at: 'meadow trees',
    cast: [
      who('parent', pigeon, [650, 470], birds.peck({ frames: 80 }), { scale: 1.8 }),
      [0, 1].map(n =>
        who(`chick_${n}`, bird(looks.white_pigeon), [300 + n * 110, 450], birds.call({ frames: 80 }), {
          scale: 0.75,
          mirror: true,
        }),
      ),
      prop(
        'nest',
        shape('M-150 -14 Q0 24 150 -14 Q136 62 0 66 Q-136 62 -150 -14Z', '#b98a4c') +
          line('M-130 6 Q0 44 130 6 M-110 30 Q0 60 110 30', '#8f6632', 5),
        [356, 440],
      ),
    ],
  }),
  secret('pigeon', 3, {
    at: 'yard fence trees',
    cast: [
      who('pigeon', pigeon, [640, 490], birds.idle({ face: { mouth: 'laugh' } }), { scale: 2 }),
      prop('thought', thought, [370, 180], { shows: pops(20) }),
      prop('bread', icon('bread', { size: 84 }), [344, 160], { shows: pops(50) }),
      prop('heart', icon('red-heart', { size: 64 }), [418, 150], { shows: pops(90) }),
    ],
  }),

  secret('goat', 0, {
    at: 'mountains clouds',
    add: cliffs('M40 640 L70 262 L396 256 L430 366 L630 362 L668 470 L900 466 L960 640Z'),
    best: 235,
    cast: [
      who('goat', goat, [290, 276], jump({ frames: 60, height: 40 }), {
        scale: 0.95,
        goes: rows(
          [0, 470, 190],
          [70, 470, 190, 'smooth'],
          [105, 230, 100],
          [150, 230, 100, 'smooth'],
          [185, 0, 0],
          [240, 0, 0],
        ),
      }),
    ],
  }),
  secret('goat', 1, {
    at: 'savanna',
    add: place(things.tree(500), { at: [512, 560] }),
    cast: [
      who('one', goat, [430, 330], glad, { scale: 0.75 }),
      who('other', goat, [620, 250], eat(), { scale: 0.7, mirror: true }),
    ],
  }),
  secret('goat', 2, {
    at: 'meadow flowers',
    cast: [
      prop('view', view, [450, 270], { shows: pops(40) }),
      who(
        'goat',
        goat,
        [560, 520],
        also(idle(), t => ({ look: { move: [5 * wave(t, 2), 0] } })),
        { scale: 1.5 },
      ),
    ],
  }),
  secret('goat', 3, {
    at: 'barn hay',
    best: 200,
    cast: [
      who('mother', goat, [680, 480], glad, { scale: 1.4 }),
      who('kid', goat, [340, 510], stands_up, { scale: 0.85, mirror: true }),
    ],
  }),
  secret('goat', 4, {
    at: 'barn bales',
    best: 200,
    cast: [
      who('goat', goat, [680, 510], glad, { scale: 1.4 }),
      prop('thread', icon('yarn', { size: 130 }), [300, 440], {
        turns: [
          [0, 0],
          [240, -360],
        ],
      }),
      prop('sweater', sweater, [330, 230], { shows: pops(90), scale: 1.2 }),
    ],
  }),

  secret('rabbit', 0, {
    at: 'meadow flowers fence',
    cast: [
      who('rabbit', toothy, [590, 520], nibbling, { scale: 1.9 }),
      prop('carrot', icon('carrot', { size: 150 }), [330, 380], {
        turns: rows([0, 0], [60, 8], [120, 0], [180, 8], [240, 0]),
      }),
    ],
  }),
  secret('rabbit', 1, {
    at: 'meadow flowers trees',
    best: 40,
    cast: [
      who('rabbit', rabbit, [520, 510], joy({ frames: 80 }), {
        scale: 1.5,
        goes: rows(
          [0, 0, 0, 'out'],
          [40, 0, -150, 'in'],
          [80, 0, 0, 'out'],
          [120, 0, -150, 'in'],
          [160, 0, 0, 'out'],
          [200, 0, -150, 'in'],
          [240, 0, 0],
        ),
        faces: [
          [0, 1],
          [40, -1],
          [120, 1],
          [200, -1],
        ],
      }),
    ],
  }),
  secret('rabbit', 2, {
    at: 'meadow trees flowers',
    add: tunnels,
    cast: [
      who('far', rabbit, [300, 520], sleep(), { scale: 0.75, mirror: true }),
      who('rabbit', rabbit, [640, 545], walk({ speed: 2 }), {
        scale: 0.85,
        goes: [
          [0, 120, 0],
          [240, -60, 0],
        ],
      }),
    ],
  }),
];
