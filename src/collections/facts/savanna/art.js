// The secrets of the animals from far away: ostrich, fish, lama, pigeon, goat and rabbit.
import {
  box,
  circle,
  clip,
  edge,
  gradient,
  ground,
  icon,
  line,
  lying,
  oval,
  place,
  props,
  rows,
  shape,
  things,
} from '#workshop';
import {
  adding,
  also,
  animals,
  bird,
  birds,
  blend,
  call,
  child,
  child_looks,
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
  stripped,
  waiting,
  walk,
  wave,
} from '#puppets';
import { airborne, passing, pops, prop, rising, secret, who } from '../telling.js';

const ostrich = bird(looks.ostrich),
  pigeon = bird(looks.pigeon),
  lama = four_legged(animals.lama),
  goat = four_legged(animals.goat),
  rabbit = four_legged(animals.rabbit);
const glad = idle({ face: { mouth: 'laugh' } });

/// Fish have no lids to close.
const lidless = motion => also(motion, () => ({ show: { lids: null } }));

// --- the fish -------------------------------------------------------------------------------------------------------
const water = gradient(['#8fdcf7', '#2f8fd0']);
const sea =
  shape('M-200 -280 H1230 V850 H-200Z', water) +
  rows([180, 90], [420, 60], [700, 110])
    .map(([x, wide]) => shape(`M${x} -20 h${wide} l-120 500 h${-wide * 1.6}Z`, '#ffffff', { opacity: 0.1 }))
    .join('') +
  shape('M-200 470 Q120 400 420 462 T1230 430 V850 H-200Z', '#6fbfd8') +
  shape('M-200 500 Q200 450 512 500 T1230 480 V850 H-200Z', '#f0d79c') +
  rows([150, 546, 90], [420, 530, 120], [700, 552, 110], [880, 520, 80])
    .map(([x, y, wide]) => oval(x, y, wide, 9, '#e3c283'))
    .join('') +
  place(things.rock(150, '#a89fb8'), { at: [790, 520] }) +
  place(things.rock(90, '#b8a8a0'), { at: [230, 530] }) +
  icon('spiral-shell', { at: [600, 545], size: 44 });
const weed = x => line(`M${x} 520 q-26 -50 0 -100 t0 -100 M${x + 40} 520 q24 -40 0 -80 t0 -70`, '#3fa06a', 14);
const bubble =
  circle(0, 0, 30, '#ffffff', { opacity: 0.35, stroke: '#ffffff', 'stroke-width': 4 }) + circle(-10, -11, 8, '#ffffff');
const deep = { at: 'meadow', add: sea + weed(120) + weed(870) };
const one_fish = shape(
  'M-340 0 C-300 -110 -170 -170 -30 -160 C70 -150 140 -80 190 -40 L320 -120 Q290 0 320 120 L190 40 C140 80 70 150 -30 160 C-170 170 -300 110 -340 0Z',
  '#ffffff',
  { opacity: 0.3, stroke: '#ffffff', 'stroke-width': 8 },
);
/// Small fish that form the shape of a large one.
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
  shape(
    'M-44 -60 Q0 -36 44 -60 L104 -26 L84 40 L58 26 L58 78 H-58 L-58 26 L-84 40 L-104 -26Z',
    '#d8437f',
    edge('#d8437f'),
  ) +
  line('M-56 0 l14 -14 14 14 14 -14 14 14 14 -14 14 14 14 -14 14 14', '#fff4dc', 8) +
  line('M-56 66 H56', '#fff4dc', 8);
const summit = 'M-60 700 L60 560 L150 540 L230 450 L330 424 Q520 396 700 426 L790 470 L850 560 L960 590 L1090 700Z';
const far_below =
  shape('M330 424 Q520 396 700 426 L640 448 L560 436 L470 452 L400 438Z', '#d9d3c6') +
  rows([60, 580, 300], [960, 590, 300], [400, 640, 380], [740, 626, 260])
    .map(([x, y, wide]) => place(things.cloud(wide), { at: [x, y] }))
    .join('');
const steep =
  'M-100 700 L40 420 L60 262 Q230 236 396 256 L440 366 Q540 350 630 362 L674 470 Q790 456 900 466 L980 700Z';
const ledges =
  line('M64 262 Q230 236 392 256 M444 366 Q540 350 626 362 M680 469 Q790 456 896 466', '#7fb84c', 22) +
  line('M72 257 Q230 232 386 251 M452 361 Q540 346 620 357 M688 464 Q790 452 888 461', '#a6d46c', 7) +
  line(
    'M120 330 l40 60 l-20 70 M300 320 l-30 90 l50 60 M520 430 l-24 70 M600 420 l20 60 M780 520 l-20 50',
    '#7d7a77',
    7,
  );
const bough = (path, width) => line(path, '#6f4a2e', width) + line(path, '#96683f', width - 12);
const leafy = (x, y, r) =>
  rows([-0.7, 0.1, 0.6], [0.7, 0.1, 0.6], [0, -0.3, 0.8], [0, 0.3, 0.7])
    .map(([dx, dy, size]) => circle(x + dx * r, y + dy * r, size * r, '#5f9e3c'))
    .join('') +
  rows([-0.5, -0.2, 0.4], [0.3, -0.4, 0.5], [0.6, 0.1, 0.3])
    .map(([dx, dy, size]) => circle(x + dx * r, y + dy * r, size * r, '#7cb84c'))
    .join('');
/// A tree with broad boughs to stand on.
const climbing_tree =
  ground(512, 552, 300) +
  rows([190, 200, 80], [380, 120, 90], [640, 110, 96], [840, 180, 84])
    .map(one => leafy(...one))
    .join('') +
  bough('M512 560 C500 440 530 380 512 170', 74) +
  bough('M512 420 C440 330 300 330 150 310', 42) +
  bough('M516 400 C590 300 720 290 880 270', 42) +
  bough('M420 172 Q512 160 610 172', 34);
const leaves_in_front = rows([-390, 10, 46], [390, -30, 46], [-10, -100, 30])
  .map(one => leafy(...one))
  .join('');
const watching = also(idle({ frames: 240 }), (t, _, frame) => ({
  look: { move: [7 * -Math.cos((frame / 120) * Math.PI), -4 * Math.abs(wave(t))] },
  show: { mouth: 'laugh', lids: null },
}));
const milk = shape('M0 -16 Q15 6 8 12 Q0 18 -8 12 Q-15 6 0 -16Z', '#fffaf0', edge('#e3d8c4'));
/// Bends down to the chicks in the nest.
const leaning = also(birds.idle({ frames: 80 }), (t, { ahead }) => ({
  body: { turn: ahead * 12 },
  neck: { turn: ahead * (8 + 5 * wave(t)) },
  show: { mouth: 'open', lids: 'happy' },
}));

/// Lies on its belly, then gets up on its legs.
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
/// The teeth grow, and gnawing makes them short again.
const nibbling = also(idle({ frames: 240 }), t => ({
  teeth: { scale: [1, t < 0.5 ? 1 + 2 * t : 2 - 2 * (t - 0.5)] },
  head: { move: [0, t < 0.5 ? 0 : 4 * wave(t, 24)] },
  show: t < 0.5 ? {} : { mouth: 'chew', lids: 'happy' },
}));

const passage = 'M840 320 Q850 430 700 470 Q500 510 300 450 Q200 400 190 320';
const tunnels =
  shape('M-200 330 H1230 V850 H-200Z', '#b9794a') +
  line('M-200 332 H1230', '#6aa83c', 16) +
  rows(190, 840)
    .map(x =>
      shape(`M${x - 100} 336 Q${x - 60} 296 ${x} 296 Q${x + 60} 296 ${x + 100} 336Z`, '#c98a58', edge('#c98a58')),
    )
    .join('') +
  clip('M-200 318 H1230 V850 H-200Z', line(passage, '#6d4328', 104) + line(passage, '#7d4f30', 92)) +
  oval(640, 470, 190, 96, '#7d4f30') +
  oval(300, 460, 140, 84, '#7d4f30') +
  oval(300, 524, 110, 20, '#e3c07c') +
  rows([430, 0], [500, 6], [570, -4])
    .map(([x, turn]) => place(icon('carrot', { size: 74, turn: -45 }), { at: [x, 352], turn }))
    .join('') +
  rows([80, 420, 20], [120, 520, 14], [930, 470, 22], [900, 540, 13], [440, 400, 9])
    .map(([x, y, r]) => oval(x, y, r, r * 0.7, '#a3683c'))
    .join('');

export default [
  secret('ostrich', 0, {
    at: 'savanna acacias',
    cast: [
      who('ostrich', ostrich, [620, 530], birds.idle({ face: { mouth: 'laugh' } }), { scale: 1.65 }),
      who('hen', bird(looks.white_hen), [390, 530], birds.idle(), { scale: 0.75 }),
      who('duck', bird(looks.duck), [260, 530], birds.idle(), { scale: 0.7 }),
    ],
  }),
  secret('ostrich', 1, {
    at: 'savanna acacias clouds',
    best: 150,
    cast: [
      [0.1, 0.45, 0.8].map((late, n) =>
        passing(`bush_${n}`, place(things.tuft(70, '#c2a040'), { scale: 1.2 }), 300 + n * 14, { late, frames: 48 }),
      ),
      [0, 1, 2, 3, 4, 5].map(n =>
        prop(`dust_${n}`, props.puff(60, '#f3dca6'), [880, 380], {
          shows: rows([0, 0], [n * 38, 0.2], [n * 38 + 34, 1], [n * 38 + 36, 0]),
          goes: rows([0, 0, 0], [n * 38, 0, 0], [n * 38 + 36, 110, -30]),
        }),
      ),
      prop('car', ground(0, 62, 250) + icon('automobile', { size: 270 }), [710, 340], {
        goes: rows([0, 40, 0, 'smooth'], [120, -20, 0, 'smooth'], [240, 40, 0]),
      }),
      who('ostrich', ostrich, [330, 560], birds.run({ speed: 8, face: { mouth: 'laugh' } }), {
        scale: 1.5,
        goes: rows([0, 50, 0, 'smooth'], [120, 0, 0, 'smooth'], [240, 50, 0]),
      }),
      [0, 0.5].map((late, n) => passing(`near_${n}`, things.tuft(120, '#b08c34'), 572, { late, frames: 30 })),
    ],
  }),
  secret('ostrich', 2, {
    at: 'savanna',
    best: 230,
    cast: [
      who('ostrich', ostrich, [247, 470], birds.idle({ face: { mouth: 'laugh' } }), { scale: 1.1, mirror: true }),
      prop('large', ground(0, 0, 190) + props.egg('#fbf1dc', 250), [352, 530]),
      prop(
        'cloth',
        lying(shape('M-222 -96 H222 L246 96 H-246Z', '#8fc7d6') + line('M-208 -80 H208 L228 80 H-228Z', '#ffffff', 7)),
        [704, 440],
      ),
      Array.from({ length: 20 }, (_, n) =>
        prop(
          `egg_${n}`,
          ground(0, -1, 44) + props.egg('#f7cfa0', 70),
          [704 + ((n % 5) - 2) * (80 + 5 * Math.floor(n / 5)), 384 + Math.floor(n / 5) * 46],
          { shows: pops(10 + n * 9) },
        ),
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
    cast: [
      prop('shape', one_fish, [512, 290], { shows: pops(120) }),
      school.map(([x, y], n) =>
        who(`fish_${n}`, fish(n === 1 ? fish_colors.blue : fish_colors.orange), [x, y], crawlers.swim({ frames: 60 }), {
          scale: 0.62,
          goes: [
            [0, ((n * 7) % 5) * 60 - 120, ((n * 5) % 7) * 40 - 120, 'smooth'],
            [120, 0, 0],
          ],
        }),
      ),
    ],
  }),

  secret('lama', 0, {
    at: 'meadow clouds trees lama_house@800',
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
    at: 'mountains sun clouds',
    horizon: 520,
    add: cliffs(summit) + far_below,
    cast: [who('lama', lama, [520, 420], glad, { scale: 1.35 })],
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
        prop(`spit_${n}`, spit, [536, 150], {
          scale: 2,
          shows: pops(80 + n * 14, 130 + n * 14),
          goes: [
            [0, 0, 0],
            [80 + n * 14, 0, 0],
            [140 + n * 14, -330, 90 + n * 70],
          ],
        }),
      ),
    ],
  }),
  secret('lama', 3, {
    at: 'snow snowy_firs',
    cast: [
      Array.from({ length: 9 }, (_, n) =>
        prop(`flake_${n}`, icon('snowflake', { size: 40 }), [130 + n * 95, 290], {
          goes: [
            [0, 0, -330 + ((n * 83) % 200)],
            [240, ((n * 37) % 60) - 30, 20 + ((n * 83) % 200)],
          ],
        }),
      ),
      who('lama', lama, [540, 520], glad, { scale: 1.5 }),
      who('guest', bird(looks.chick), [330, 530], also(birds.sit(), { show: { lids: 'happy' } }), {
        scale: 0.9,
        mirror: true,
      }),
    ],
  }),
  secret('lama', 4, {
    at: 'meadow fence trees',
    best: 96,
    cast: [
      [0, 1, 2].map(n =>
        who(`sheep_${n}`, four_legged(animals.sheep), [660 + n * 120, 400 + (n % 2) * 70], eat(), { scale: 0.72 }),
      ),
      prop('fox', icon('fox', { size: 130 }), [170, 350], {
        goes: rows([0, 0, 120], [30, 0, 120, 'smooth'], [60, 0, 0], [118, 0, 0, 'smooth'], [136, 0, 120]),
      }),
      prop('bush', things.bush(260, '#5fae4a'), [160, 540]),
      who(
        'lama',
        lama,
        [470, 530],
        [
          [84, glad],
          [76, call({ frames: 76 })],
          [80, glad],
        ],
        { scale: 1.45 },
      ),
    ],
  }),

  secret('pigeon', 0, {
    at: 'meadow trees clouds pigeon_house@260',
    best: 100,
    cast: [
      who('pigeon', airborne(pigeon), [330, 290], birds.fly({ high: 20 }), {
        scale: 1.7,
        // Smaller with every wingbeat, until it is home.
        shows: rows([0, 1], [90, 0.9, 'smooth'], [200, 0.14], [206, 0]),
        goes: rows([0, 560, 40, 'smooth'], [90, 250, 90, 'smooth'], [200, -70, -40]),
      }),
      rising('heart', 'red-heart', [250, 190], { from: 200, count: 1, size: 80 }),
    ],
  }),
  secret('pigeon', 1, {
    at: 'meadow clouds trees',
    cast: [
      who('pigeon', airborne(pigeon), [540, 400], birds.fly({ high: 20 }), {
        scale: 1.9,
        goes: [
          [0, 90, 30, 'smooth'],
          [120, 0, 0, 'smooth'],
          [240, -90, 30],
        ],
      }),
      prop('letter', icon('envelope', { size: 120 }), [572, 402], {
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
    at: 'meadow trees pigeon_house@800',
    cast: [
      [0, 1].map(n =>
        who(`chick_${n}`, bird(looks.white_pigeon), [270 + n * 120, 440], birds.call({ frames: 80 }), {
          scale: 0.85,
          mirror: true,
        }),
      ),
      prop('nest', ground(0, 30, 320) + props.nest(330), [330, 460]),
      who('parent', pigeon, [616, 510], leaning, { scale: 2 }),
      [0, 1, 2].map(n =>
        prop(`milk_${n}`, milk, [506, 326], {
          shows: rows([0, 0], [30 + n * 80, 0], [36 + n * 80, 1], [60 + n * 80, 1], [62 + n * 80, 0]),
          goes: rows([0, 0, 0], [36 + n * 80, 0, 0, 'in'], [62 + n * 80, -50, 24]),
        }),
      ),
    ],
  }),
  secret('pigeon', 3, {
    at: 'yard fence trees',
    best: 130,
    cast: [
      who('pigeon', pigeon, [660, 510], birds.idle({ face: { mouth: 'laugh' } }), { scale: 2.1 }),
      prop('thought', props.thought(330), [330, 200], { shows: pops(14) }),
      who('child', stripped(/^(shadow|leg_)/, child()), [280, 290], waiting(), { scale: 0.95, shows: pops(34) }),
      prop('bread', icon('bread', { size: 84 }), [380, 230], { shows: pops(64) }),
      prop('heart', icon('red-heart', { size: 60 }), [390, 150], { shows: pops(94) }),
    ],
  }),

  secret('goat', 0, {
    at: 'mountains clouds',
    add: cliffs(steep) + ledges,
    best: 235,
    cast: [
      who('goat', goat, [290, 256], jump({ frames: 60, height: 40 }), {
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
    add: climbing_tree,
    cast: [
      who('one', goat, [290, 318], glad, { scale: 0.85 }),
      who('other', goat, [720, 282], eat(), { scale: 0.8, mirror: true }),
      who('top', goat, [512, 168], glad, { scale: 0.66 }),
      prop('leaves', leaves_in_front, [512, 300]),
    ],
  }),
  secret('goat', 2, {
    at: 'meadow flowers goat_house@250',
    best: 60,
    cast: [
      who('goat', goat, [540, 540], watching, { scale: 1.8 }),
      // It flies from her nose to behind her back, and she sees it all the way.
      prop('butterfly', icon('butterfly', { size: 96 }), [512, 250], {
        goes: rows(
          [0, -340, 40, 'smooth'],
          [60, -120, -150, 'smooth'],
          [120, 330, -20, 'smooth'],
          [180, -120, -150, 'smooth'],
          [240, -340, 40],
        ),
        turns: rows([0, -10], [30, 12], [60, -10], [90, 12], [120, -10], [150, 12], [180, -10], [210, 12], [240, -10]),
      }),
    ],
  }),
  secret('goat', 3, {
    at: 'barn window@340 hay',
    best: 200,
    cast: [
      who('mother', goat, [680, 480], glad, { scale: 1.4 }),
      who('kid', goat, [340, 510], stands_up, { scale: 0.85, mirror: true }),
    ],
  }),
  secret('goat', 4, {
    at: 'barn window@480 bales',
    best: 200,
    cast: [
      who('goat', goat, [710, 520], glad, { scale: 1.5 }),
      prop('thread', ground(0, 56, 110) + icon('yarn', { size: 120 }), [480, 470], {
        shows: rows([0, 1], [110, 1, 'smooth'], [126, 0]),
      }),
      who('child', child({ default: child_looks[3] }), [270, 530], waiting(), { scale: 2 }),
      prop('sweater', sweater, [270, 396], { shows: pops(112), scale: 0.92 }),
      rising('heart', 'red-heart', [420, 220], { from: 140, count: 1 }),
    ],
  }),

  secret('rabbit', 0, {
    at: 'meadow flowers fence rabbit_house@250',
    cast: [
      who('rabbit', toothy, [590, 520], nibbling, { scale: 1.9 }),
      prop('carrot', place(icon('carrot', { size: 150 }), { mirror: true }), [430, 326], {
        goes: rows([0, -150, 150], [100, -150, 150, 'smooth'], [120, 0, 0], [228, 0, 0, 'smooth'], [240, -150, 150]),
        turns: rows(
          [0, 50],
          [100, 50, 'smooth'],
          [120, 0],
          ...Array.from({ length: 10 }, (_, n) => [130 + n * 10, n % 2 ? 0 : 5]),
        ),
      }),
    ],
  }),
  secret('rabbit', 1, {
    at: 'meadow flowers trees rabbit_house@250',
    best: 30,
    cast: [
      prop('shade', ground(0, 0, 260), [520, 536]),
      who('rabbit', airborne(rabbit), [520, 540], joy({ frames: 80 }), {
        scale: 1.8,
        goes: [0, 80, 160].flatMap(from => rows([from, 0, 0, 'out'], [from + 40, 0, -130, 'in'])).concat([[240, 0, 0]]),
        // Twists at the top of the jump.
        turns: [0, 80, 160].flatMap(from =>
          rows([from, 0, 'smooth'], [from + 30, -26, 'smooth'], [from + 50, 26, 'smooth'], [from + 70, 0]),
        ),
        pivot: [0, -90],
        faces: rows([0, 1], [40, -1], [120, 1], [200, -1]),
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
