// The secrets around the pond: sheep, ox, donkey, bee, duck and cat.
import {
  circle,
  clip,
  edge,
  gradient,
  ground,
  icon,
  inked,
  line,
  oval,
  place,
  props,
  recolor,
  rows,
  shape,
  things,
} from '#workshop';
import {
  adding,
  afloat,
  also,
  animals,
  bee,
  bird,
  birds,
  call,
  child,
  child_looks,
  crawlers,
  four_legged,
  idle,
  joy,
  looks,
  portrait,
  run,
  sad,
  seat,
  sleep,
  stripped,
  walk,
  wave,
} from '#puppets';
import { airborne, pops, prop, rising, secret, who } from '../telling.js';

const sheep = four_legged(animals.sheep),
  ox = four_legged(animals.ox),
  donkey = four_legged(animals.donkey),
  cat = four_legged(animals.cat),
  duck = bird(looks.duck),
  duckling = bird(looks.duckling);
const thought = props.thought(230);

// --- the sheep ------------------------------------------------------------------------------------------------------
const woolly = also(idle(), (t, rig, frame) => {
  const more = 0.34 * Math.min(1, frame / 130) * (frame < 170 ? 1 : 0);
  return { torso: { scale: [1 + more, 1 + more] }, show: frame < 170 ? {} : { mouth: 'laugh' } };
});
const fleece = rows([-44, 4], [-16, -14], [16, -12], [44, 4], [0, 8])
  .map(([x, y]) => circle(x, y, 30, '#fffaf0', { stroke: '#e3d8c4', 'stroke-width': 3 }))
  .join('');

// --- the ox ---------------------------------------------------------------------------------------------------------
const wheel =
  circle(0, 0, 56, '#8d5a33') +
  circle(0, 0, 42, '#e0b27c') +
  line('M-44 0 H44 M0 -44 V44 M-31 -31 L31 31 M31 -31 L-31 31', '#8d5a33', 8) +
  circle(0, 0, 12, '#6f4526');
const cart =
  rows([-70, -84, 34], [-16, -92, 40], [44, -86, 36], [12, -126, 30])
    .map(([x, y, r]) => oval(x, y, r, r * 0.82, '#aab2bd', { stroke: '#87909d', 'stroke-width': 4 }))
    .join('') +
  shape('M-128 -84 H112 L96 -6 H-112Z', gradient(['#d99a58', '#b97c42'])) +
  line('M-120 -46 H106', '#9c6238', 5) +
  line('M-116 -26 H-300', '#8d5a33', 12);
/// All who travel together cross the card at the same speed.
const onward = rows([0, 50, 0], [240, -50, 0]);
const pace = { speed: 100 / 240 };
const jolts = Array.from({ length: 9 }, (_, n) => [n * 30, 50 - (n * 100) / 8, n % 2 ? -4 : 0]);
const wheels = (...at) =>
  at.map((x, n) => prop(`wheel_${n}`, wheel, [x, 446], { turns: rows([0, 0], [240, -102]), goes: onward }));
const plough =
  line('M-270 -70 L40 -64', '#6f4526', 17) +
  line('M-270 -70 L40 -64', '#9c6238', 11) +
  line('M10 -60 Q70 -48 126 -72', '#6f4526', 15) +
  line('M10 -60 Q70 -48 126 -72', '#b97c42', 9) +
  shape('M-20 -66 L44 -62 Q20 6 -56 30 Q-26 -14 -20 -66Z', '#9aa7b5', edge('#9aa7b5')) +
  oval(-30, 34, 70, 11, '#7a4c2a');
const striding = {
  frames: 40,
  pose: t => ({
    leg_near: { turn: -10 * wave(t), scale: [1, 1 - 0.28 * Math.max(0, wave(t))] },
    leg_far: { turn: 10 * wave(t), scale: [1, 1 - 0.28 * Math.max(0, -wave(t))] },
    arm_far: { turn: 62 },
    arm_near: { turn: 30 },
    body: { move: [0, -2 * Math.abs(wave(t))] },
    show: { mouth: 'laugh' },
  }),
};
const furrows = rows(438, 474, 512)
  .map(y => line(`M60 ${y} H964`, '#7a4c2a', 11, { opacity: 0.55 }))
  .join('');

// --- the donkey -----------------------------------------------------------------------------------------------------
const listening = also(idle(), t => ({
  ear_left: { turn: -16 + 10 * wave(t, 4) },
  ear_right: { turn: 16 - 10 * wave(t, 4) },
  show: { mouth: 'laugh' },
}));
const waves = line('M0 -26 q16 26 0 52 M24 -44 q28 44 0 88 M48 -62 q40 62 0 124', '#ffffff', 9);
const path = shape('M120 600 Q220 440 470 430 Q700 420 760 300 L800 300 Q770 470 540 490 Q330 500 300 600Z', '#e8cf9a');

// --- the bee --------------------------------------------------------------------------------------------------------
const eights = [
  [0, 0, 0, 'smooth'],
  [20, -90, -50, 'smooth'],
  [40, -170, 0, 'smooth'],
  [60, -90, 50, 'smooth'],
  [80, 0, 0, 'smooth'],
  [100, 90, -50, 'smooth'],
  [120, 170, 0, 'smooth'],
  [140, 90, 50, 'smooth'],
  [160, 0, 0, 'smooth'],
  [180, -90, -50, 'smooth'],
  [200, -170, 0, 'smooth'],
  [220, -90, 50, 'smooth'],
  [240, 0, 0],
];
const nectar = shape('M0 -24 Q22 8 12 18 Q0 28 -12 18 Q-22 8 0 -24Z', '#ffb52e');
const bloom = high =>
  ground(0, 0, 110) +
  shape(`M4 ${-high * 0.2} q30 -50 78 -44 q-18 50 -78 44Z`, '#63b045') +
  shape(`M4 ${-high * 0.1} q-34 -44 -80 -34 q22 46 80 34Z`, '#57a43f') +
  inked(things.flower(high, '#ffc531', '#8a5a33'));

// --- the cat --------------------------------------------------------------------------------------------------------
const facing = four_legged(animals.cat, 'upright');
const [nose_x, nose_y] = facing.bones.muzzle.at;
/// Long whiskers that feel how narrow a place is.
const whiskered = adding(
  stripped(/^(hind|shadow|tail)/, facing), // the wall hides the rest
  'mouth',
  [-1, 1].map(side => ({
    slot: side < 0 ? 'whiskers_left' : 'whiskers_right',
    bone: side < 0 ? 'whiskers_left' : 'whiskers_right',
    svg: place(line('M18 -3 L88 -18 M18 4 L94 4 M18 11 L88 26', '#ffffff', 3.5), {
      at: [nose_x, nose_y],
      mirror: side < 0,
    }),
  })),
  Object.fromEntries(
    ['whiskers_left', 'whiskers_right'].map(name => [name, { parent: 'muzzle', at: [nose_x, nose_y] }]),
  ),
);
const feeling = also(idle({ frames: 240 }), (t, _, frame) => {
  const touches = frame > 100 ? 7 * wave(frame / 16) : 0;
  return {
    whiskers_left: { turn: touches },
    whiskers_right: { turn: -touches },
    show: frame > 170 ? { mouth: 'laugh' } : {},
  };
});
/// A wooden wall with a hole exactly as wide as the whiskers.
const hole =
  'M0 -150 C150 -150 214 -90 214 0 C214 90 150 140 0 140 C-150 140 -214 90 -214 0 C-214 -90 -150 -150 0 -150Z';
const holed_wall =
  shape(`M-520 -240 H520 V420 H-520Z ${hole}`, '#7d5a52', { 'fill-rule': 'evenodd' }) +
  [-440, -330, 330, 440].map(x => line(`M${x} -240 V420`, '#5d4040', 6)).join('') +
  [-220, -110, 0, 110, 220].map(x => line(`M${x} 156 V420 M${x} -240 V-160`, '#5d4040', 6)).join('') +
  line(hole, '#4d3438', 12);

/// She licks her paw with a long, rough tongue.
const tongue =
  shape('M-11 -4 C-15 14 -13 34 0 35 C13 34 15 14 11 -4Z', '#ff7f92', { stroke: '#c9506a', 'stroke-width': 2.5 }) +
  line('M0 0 V22', '#d9607a', 2.5) +
  rows([-6, 10], [6, 10], [-6, 19], [6, 19], [-3, 28], [4, 28])
    .map(([x, y]) => circle(x, y, 1.5, '#ffc3cb'))
    .join('');
const [paw_x, paw_y] = facing.bones.front_near_foot.at;
const is_arm = ({ slot }) => slot.startsWith('front_near');
const licking = adding(
  { ...facing, parts: facing.parts.filter(part => !is_arm(part)) },
  'mouth',
  [
    ...facing.parts.filter(is_arm), // the lifted paw is nearest
    { slot: 'tongue', bone: 'tongue', svg: place(tongue, { at: [nose_x + 3, nose_y + 8], turn: -16 }) },
  ],
  { tongue: { parent: 'muzzle', at: [nose_x, nose_y + 8] } },
);
const washing = also(seat({ frames: 60 }), (t, { hand, shoulder }) => ({
  head: { turn: 5 * wave(t, 2), move: [0, 4 + 4 * wave(t, 2)] },
  tongue: { scale: [1, 0.75 + 0.3 * wave(t, 2)] },
  feet: { front_near: { at: [nose_x - paw_x + 37 + shoulder * 0.42, nose_y - paw_y + 42 - hand], turn: 100 } },
  show: { lids: 'happy', mouth: 'laugh' },
}));

// --- the duck -------------------------------------------------------------------------------------------------------
const drop = icon('droplet', { size: 56 });
/// Sleeps with one eye open: the closed lids cover only the eye on the right.
const watchful = figure => {
  const x = figure.bones.look.at[0];
  const half = svg => clip(`M${x} -400 H400 V400 H${x}Z`, svg);
  return {
    ...figure,
    parts: figure.parts.map(part => (part.attachment === 'shut' ? { ...part, svg: half(part.svg) } : part)),
  };
};

/// The rings around a swimmer, in the colours of the water by evening.
const dusky = figure => ({
  ...figure,
  parts: figure.parts.map(part =>
    part.slot === 'rings' ? { ...part, svg: recolor(part.svg, { '#7fcdf0': '#62a9c0', '#e2f6ff': '#c2dfe6' }) } : part,
  ),
});

export default [
  secret('sheep', 0, {
    at: 'meadow trees fence',
    best: 90,
    cast: [
      who(
        'sheep',
        sheep,
        [650, 500],
        [
          [140, idle()],
          [100, joy()],
        ],
        { scale: 1.5 },
      ),
      prop('thought', thought, [400, 170], { shows: pops(20, 150) }),
      prop('friend_in_mind', place(portrait('sheep', 160), { at: [-80, -80] }), [404, 146], { shows: pops(34, 150) }),
      who(
        'friend',
        sheep,
        [280, 510],
        [
          [140, walk({ speed: 3 })],
          [100, joy()],
        ],
        {
          scale: 1.2,
          mirror: true,
          goes: [
            [0, -420, 0],
            [140, 0, 0],
          ],
        },
      ),
    ],
  }),
  secret('sheep', 1, {
    at: 'barn window@250 hay',
    best: 150,
    cast: [
      who('sheep', sheep, [560, 500], woolly, { scale: 1.5 }),
      prop('scissors', icon('scissors', { size: 120 }), [720, 200], {
        shows: pops(130, 190),
        goes: [
          [0, 0, 0],
          [140, 0, 0],
          [170, -110, 40],
        ],
      }),
      prop('wool', fleece, [250, 470], { shows: pops(172), scale: 1.3 }),
    ],
  }),
  secret('sheep', 2, {
    at: 'meadow trees clouds sheep_house@330',
    best: 170,
    cast: [
      who('mother', sheep, [690, 490], call(), { scale: 1.5 }),
      rising('note', 'musical-note', [500, 250], { from: 10 }),
      who(
        'lamb',
        sheep,
        [380, 510],
        [
          [150, run({ speed: 4 })],
          [90, joy()],
        ],
        {
          scale: 0.75,
          mirror: true,
          goes: [
            [0, -420, 0],
            [150, 0, 0],
          ],
        },
      ),
    ],
  }),

  secret('ox', 0, {
    at: 'field trees clouds',
    cast: [
      who('ox', ox, [330, 490], walk(pace), { scale: 1.25, goes: onward }),
      prop('cart', cart, [740, 440], { goes: jolts }),
      wheels(660, 810),
    ],
  }),
  secret('ox', 1, {
    at: 'field trees clouds',
    cast: [
      who('far', ox, [410, 440], walk({ ...pace, face: { mouth: 'laugh' } }), { scale: 1.05, goes: onward }),
      prop('cart', cart, [780, 440], { goes: jolts }),
      wheels(700, 850),
      who('near', ox, [300, 510], walk({ ...pace, face: { mouth: 'laugh' } }), { scale: 1.15, goes: onward }),
      rising('heart', 'red-heart', [330, 170], { aside: 40 }),
    ],
  }),
  secret('ox', 2, {
    at: 'field sun trees',
    add: furrows,
    cast: [
      who('farmer', child({ default: child_looks[4] }), [880, 506], striding, { scale: 1.5, goes: onward }),
      who('ox', ox, [272, 480], walk(pace), { scale: 1.3, goes: onward }),
      prop('plough', plough, [662, 470], { goes: onward, turns: rows([0, 0], [60, 2], [120, 0], [180, 2], [240, 0]) }),
      [0, 1, 2, 3, 4, 5].map(n =>
        prop(`clod_${n}`, circle(0, 0, 13 + (n % 3) * 3, '#8a5a38', edge('#8a5a38')), [705 - n * 16, 496], {
          shows: pops(n * 38, n * 38 + 30),
          goes: rows([0, 0, 0], [n * 38, 0, 0, 'out'], [n * 38 + 18, 40, -44, 'in'], [n * 38 + 36, 90, 10]),
        }),
      ),
    ],
  }),

  secret('donkey', 0, {
    at: 'meadow clouds flowers',
    cast: [
      who('friend', donkey, [200, 330], call({ frames: 80 }), { scale: 0.45, mirror: true }),
      [0, 1, 2].map(n =>
        prop(`call_${n}`, waves, [290, 260], {
          shows: pops(10 + n * 70, 60 + n * 70),
          goes: [
            [0, 0, 0],
            [10 + n * 70, 0, 0],
            [72 + n * 70, 130, 0],
          ],
        }),
      ),
      who('donkey', donkey, [680, 520], listening, { scale: 1.6 }),
    ],
  }),
  secret('donkey', 1, {
    at: 'meadow trees',
    add: path + place(things.cottage(170), { at: [790, 316] }),
    best: 120,
    cast: [
      who('donkey', donkey, [530, 480], walk({ speed: 2.2 }), {
        scale: 1.15,
        mirror: true,
        goes: [
          [0, -180, 40],
          [240, 130, -40],
        ],
      }),
      prop('thought', thought, [330, 160], { shows: pops(20) }),
      prop('house', icon('house', { size: 100 }), [334, 136], { shows: pops(34) }),
    ],
  }),
  secret('donkey', 2, {
    at: 'yard fence trees',
    best: 190,
    cast: [
      who(
        'donkey',
        donkey,
        [660, 500],
        [
          [110, sad({ frames: 110 })],
          [130, joy()],
        ],
        { scale: 1.4 },
      ),
      who(
        'friend',
        donkey,
        [330, 500],
        [
          [110, walk({ speed: 4 })],
          [130, joy()],
        ],
        {
          scale: 1.3,
          mirror: true,
          goes: [
            [0, -460, 0],
            [110, 0, 0],
          ],
        },
      ),
      rising('heart', 'red-heart', [500, 200], { from: 120, count: 2 }),
    ],
  }),

  secret('bee', 0, {
    at: 'meadow clouds bee_house@800',
    best: 60,
    cast: [
      [150, 300].map((x, n) => prop(`flower_${n}`, bloom(240 - n * 20), [x, 440 + n * 70])),
      who('dancer', airborne(bee()), [660, 250], crawlers.hover({ frames: 40, face: { mouth: 'laugh' } }), {
        scale: 1.2,
        goes: [...eights.filter(([frame]) => frame <= 160), [215, -440, -40, 'smooth'], [240, -440, -40]],
      }),
      [0, 1, 2].map(n =>
        who(`friend_${n}`, bee(), [520 + n * 160, 500 - (n % 2) * 30], crawlers.hover({ frames: 60 }), {
          scale: 0.7,
          goes: [
            [0, 0, 0],
            [160 + n * 8, 0, 0, 'smooth'],
            [220 + n * 8, -150 - n * 60, -100 - n * 60],
          ],
        }),
      ),
    ],
  }),
  secret('bee', 1, {
    at: 'meadow trees bee_house@512',
    best: 165,
    cast: [
      prop('flower', bloom(260), [250, 500]),
      // From the flower, then down into the pot.
      prop('juice', place(nectar, { scale: 1.4 }), [740, 280], {
        shows: pops(56, 214),
        goes: rows([0, -480, -10], [90, -480, -10, 'smooth'], [160, 0, -10], [180, 0, -10, 'in'], [214, 0, 90]),
      }),
      prop('honey', ground(0, 92, 170) + icon('honey-pot', { size: 210 }), [740, 420]),
      who('bee', airborne(bee()), [250, 290], crawlers.hover({ frames: 40, face: { lids: 'happy' } }), {
        scale: 1.1,
        goes: rows([0, 0, 0], [90, 0, 0, 'smooth'], [160, 480, -20, 'smooth'], [240, 480, 0]),
        faces: rows([0, 1], [90, -1]),
      }),
    ],
  }),
  secret('bee', 2, {
    at: 'meadow flowers',
    best: 200,
    cast: [
      who('bee', bee('upright'), [512, 590], crawlers.idle({ face: { mouth: 'laugh' } }), { scale: 3.1 }),
      // Everybody sees the two large ones; three tiny ones sit between them.
      rows([462, 160], [512, 136], [562, 160]).map((at, n) =>
        prop(
          `eye_${n}`,
          circle(0, 0, 15, '#3b2418') +
            circle(-5, -5, 5, '#ffffff') +
            circle(0, 0, 23, 'none', { stroke: '#ffffff', 'stroke-width': 5 }),
          at,
          {
            shows: pops(50 + n * 40),
          },
        ),
      ),
    ],
  }),

  secret('duck', 0, {
    at: 'pond reeds clouds',
    cast: [
      who('duck', afloat(duck), [530, 480], birds.swim({ face: { mouth: 'laugh' } }), { scale: 2 }),
      rows([450, 280], [600, 330], [680, 340], [530, 330], [640, 300]).map((at, n) =>
        prop(`drop_${n}`, drop, at, {
          shows: pops(10 + n * 34, 74 + n * 34),
          goes: [
            [0, 0, -150],
            [10 + n * 34, 0, -150, 'in'],
            [40 + n * 34, 0, 0],
            [86 + n * 34, n % 2 ? 90 : -60, 120],
          ],
        }),
      ),
    ],
  }),
  secret('duck', 1, {
    at: 'meadow trees reeds duck_house@700',
    cast: [
      who('mother', duck, [300, 480], birds.walk(pace), { scale: 1.6, goes: onward }),
      [0, 1, 2, 3].map(n =>
        who(`duckling_${n}`, duckling, [480 + n * 112, 490], birds.walk(pace), { scale: 0.8, goes: onward }),
      ),
    ],
  }),
  secret('duck', 2, {
    at: 'pond evening reeds',
    cast: [
      who(
        'duck',
        dusky(afloat(watchful(duck))),
        [540, 480],
        also(birds.swim(), t => ({
          look: { move: [5 * wave(t), 0] },
          show: { lids: 'shut' },
        })),
        { scale: 2.1 },
      ),
      rising('z', 'zzz', [250, 220]),
    ],
  }),
  secret('cat', 0, {
    at: 'room window rug',
    cast: [who('cat', cat, [560, 510], sleep(), { scale: 1.8 }), rising('z', 'zzz', [270, 250])],
  }),
  secret('cat', 1, {
    at: 'night moon',
    best: 200,
    cast: [
      who('cat', whiskered, [512, 610], feeling, {
        scale: 2.3,
        goes: rows([0, 0, 330], [16, 0, 330, 'smooth'], [100, 0, 0]),
      }),
      prop('wall', holed_wall, [512, 290]),
    ],
  }),
  secret('cat', 2, {
    at: 'room window rug',
    best: 60,
    cast: [who('cat', licking, [560, 560], washing, { scale: 2.5 })],
  }),
];
