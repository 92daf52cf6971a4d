// The secrets of the small and the scaly: ant, chameleon, snake, spider and turtle.
import { circle, clip, gradient, icon, line, oval, rows, shape, text } from '#workshop';
import {
  also,
  animals,
  ant,
  chameleon,
  crawlers,
  four_legged,
  snake,
  snake_colors,
  spider,
  turtle,
  walk,
  wave,
} from '#puppets';
import { pops, prop, rising, secret, who } from '../telling.js';

const glad = crawlers.idle({ face: { mouth: 'laugh' } });

// --- the ant --------------------------------------------------------------------------------------------------------
const hill =
  shape('M-330 200 Q-210 -150 0 -160 Q210 -150 330 200Z', gradient(['#c98f5c', '#9c6a3f'])) +
  oval(0, 90, 62, 46, '#5b3a22');
const feeling = also(crawlers.idle({ frames: 120 }), t => ({
  feeler_left: { turn: 22 * wave(t, 6) },
  feeler_right: { turn: 22 * wave(t, 6, 0.4) },
  show: { mouth: 'laugh' },
}));

// --- the chameleon --------------------------------------------------------------------------------------------------
const coats = [
  { skin: '#4fc08a', light: '#c9ec8a', spots: '#ffb84d' },
  { skin: '#f2a23c', light: '#ffe08a', spots: '#f4695b' },
  { skin: '#a98be0', light: '#e3d3ff', spots: '#ffd24a' },
];
/// Each eye looks where it likes.
const two_ways = figure => {
  const { at, parent } = figure.bones.look;
  const half = (slot, from, to) => ({ slot, bone: slot, from, to });
  const halves = [half('look_left', -400, at[0]), half('look_right', at[0], 400)];
  return {
    ...figure,
    bones: { ...figure.bones, look_left: { parent, at }, look_right: { parent, at } },
    parts: figure.parts.flatMap(part =>
      part.slot === 'pupils'
        ? halves.map(({ slot, bone, from, to }) => ({
            slot,
            bone,
            svg: clip(`M${from} -400 H${to} V400 H${from}Z`, part.svg),
          }))
        : [part],
    ),
  };
};
const looking_about = also(crawlers.idle(), t => ({
  look_left: { move: [-6 * wave(t, 2), -4 * wave(t, 3)] },
  look_right: { move: [6 * wave(t, 2), 5 * wave(t, 3)] },
}));
const branch = line('M60 500 Q400 470 980 500', '#8d5a33', 34) + line('M80 492 Q400 462 960 490', '#b97c42', 9);

// --- the snake ------------------------------------------------------------------------------------------------------
const pale = { skin: '#e9e4d2', belly: '#f7f4e8', mark: '#d3ccb4' };
const tasting = also(crawlers.lie(), t => ({ show: { ...(wave(t, 5) > -0.2 && { tongue: 'tongue' }) } }));
const trembling = [0, 1, 2]
  .map(n => line(`M${-30 - n * 24} 0 q${30 + n * 24} -${18 + n * 12} ${60 + n * 48} 0`, '#ffffff', 7))
  .join('');

// --- the spider -----------------------------------------------------------------------------------------------------
const number = n => circle(0, 0, 34, '#ffffff') + text(String(n), 0, 15, 46, '#a04fb0');
const spokes = Array.from({ length: 12 }, (_, n) => (n / 12) * 2 * Math.PI);
const ring = far =>
  `M${spokes.map(a => `${(Math.cos(a) * far).toFixed(1)} ${(Math.sin(a) * far).toFixed(1)}`).join(' L')}Z`;
const web_spokes = line(
  spokes.map(a => `M0 0 L${(Math.cos(a) * 250).toFixed(1)} ${(Math.sin(a) * 250).toFixed(1)}`).join(' '),
  '#ffffff',
  4,
);

// --- the turtle -----------------------------------------------------------------------------------------------------
const heap = shape('M-230 40 Q-150 -60 0 -66 Q150 -60 230 40Z', gradient(['#f5dca0', '#e3c07c']));

export default [
  secret('ant', 0, {
    at: 'meadow flowers',
    cast: [
      who('ant', ant(), [540, 510], crawlers.scuttle({ speed: 2 }), {
        scale: 1.5,
        goes: [
          [0, 150, 0],
          [240, -110, 0],
        ],
      }),
      prop('load', icon('strawberry', { size: 250 }), [550, 250], {
        goes: [
          [0, 150, 0],
          [240, -110, 0],
        ],
        turns: rows([0, -5], [40, 5], [80, -5], [120, 5], [160, -5], [200, 5], [240, -5]),
      }),
    ],
  }),
  secret('ant', 1, {
    at: 'meadow trees',
    add: '',
    cast: [
      prop('hill', hill, [512, 330]),
      rows([230, 400], [780, 400], [180, 520], [370, 540], [560, 530], [740, 530], [880, 480]).map((at, n) =>
        who(`ant_${n}`, ant(), at, n % 2 ? glad : crawlers.scuttle({ speed: 1.5 }), {
          scale: 0.72,
          mirror: n % 3 === 0,
        }),
      ),
    ],
  }),
  secret('ant', 2, {
    at: 'meadow flowers',
    cast: [
      who('one', ant(), [690, 510], feeling, { scale: 1.6 }),
      who('other', ant(), [330, 510], feeling, { scale: 1.6, mirror: true }),
    ],
  }),

  secret('chameleon', 0, {
    at: 'jungle',
    add: branch,
    best: 120,
    cast: coats.map((colors, n) =>
      who(`coat_${n}`, chameleon('front', colors), [540, 500], glad, {
        scale: 2,
        shows: n
          ? [
              [0, 0],
              [n * 80 - 1, 0],
              [n * 80, 1],
            ]
          : [[0, 1]],
      }),
    ),
  }),
  secret('chameleon', 1, {
    at: 'jungle',
    add: branch,
    cast: [who('chameleon', two_ways(chameleon('upright')), [512, 560], looking_about, { scale: 2.4 })],
  }),
  secret('chameleon', 2, {
    at: 'jungle',
    add: branch,
    best: 106,
    cast: [
      prop('tongue', line('M0 0 H-420', '#f0708c', 17) + circle(-420, 0, 18, '#f0708c'), [590, 386], {
        shows: [
          [0, 0],
          [90, 0, 'out'],
          [100, 1],
          [112, 1, 'in'],
          [124, 0],
        ],
      }),
      who(
        'chameleon',
        chameleon(),
        [700, 500],
        [
          [90, crawlers.idle()],
          [150, glad],
        ],
        { scale: 1.8 },
      ),
      prop('fly', icon('fly', { size: 74 }), [170, 386], {
        goes: rows([0, 0, -40, 'smooth'], [40, 20, 30, 'smooth'], [80, 0, 0], [112, 0, 0, 'in'], [124, 400, 0]),
        shows: [
          [0, 1],
          [123, 1],
          [124, 0],
        ],
      }),
    ],
  }),

  secret('snake', 0, {
    at: 'jungle bushes',
    cast: [
      who('snake', snake(), [560, 500], tasting, { scale: 1.9 }),
      prop('flower', icon('hibiscus', { size: 130 }), [180, 440]),
    ],
  }),
  secret('snake', 1, {
    at: 'desert rocks',
    best: 200,
    cast: [
      who('old', snake(pale), [660, 460], crawlers.lie({ face: { lids: 'shut' } }), { scale: 1.5 }),
      who('snake', snake(snake_colors.green), [660, 470], crawlers.slither({ face: { mouth: 'laugh' } }), {
        scale: 1.5,
        goes: [
          [0, 0, -10],
          [50, 0, -10, 'smooth'],
          [220, -300, 30],
        ],
      }),
    ],
  }),
  secret('snake', 2, {
    at: 'savanna',
    cast: [
      who('walker', four_legged(animals.cow), [760, 400], walk({ speed: 1.6 }), {
        scale: 1,
        goes: [
          [0, 120, 0],
          [240, -20, 0],
        ],
      }),
      [0, 1, 2, 3].map(n =>
        prop(`step_${n}`, trembling, [660 - n * 80, 440 + n * 12], { shows: pops(10 + n * 50, 60 + n * 50) }),
      ),
      who('snake', snake(), [380, 530], crawlers.lie(), { scale: 1.5 }),
    ],
  }),

  secret('spider', 0, {
    at: 'meadow flowers',
    frames: 300,
    best: 280,
    cast: [
      who('spider', spider(), [512, 500], crawlers.idle({ face: { mouth: 'laugh' } }), { scale: 2 }),
      rows([270, 500], [230, 390], [250, 280], [330, 180], [694, 180], [774, 280], [794, 390], [754, 500]).map(
        (at, n) => prop(`number_${n}`, number(n + 1), at, { shows: pops(10 + n * 32) }),
      ),
    ],
  }),
  secret('spider', 1, {
    at: 'meadow trees',
    cast: [
      prop('thread', line('M0 -300 V220', '#ffffff', 6), [512, 150], {
        turns: rows([0, -3, 'smooth'], [60, 3, 'smooth'], [120, -3, 'smooth'], [180, 3, 'smooth'], [240, -3]),
        pivot: [0, -300],
      }),
      prop('load', icon('rock', { size: 190 }), [512, 440], {
        turns: rows([0, -3, 'smooth'], [60, 3, 'smooth'], [120, -3, 'smooth'], [180, 3, 'smooth'], [240, -3]),
        pivot: [0, -590],
      }),
      who('spider', spider(), [512, 330], crawlers.idle({ face: { mouth: 'laugh' } }), {
        scale: 1.1,
        turns: rows([0, -3, 'smooth'], [60, 3, 'smooth'], [120, -3, 'smooth'], [180, 3, 'smooth'], [240, -3]),
        pivot: [0, -480],
      }),
    ],
  }),
  secret('spider', 2, {
    at: 'night',
    best: 230,
    cast: [
      prop('spokes', web_spokes, [470, 290]),
      rows(40, 80, 120, 160, 200, 240).map((far, n) =>
        prop(`ring_${n}`, line(ring(far), '#ffffff', 4), [470, 290], { shows: pops(10 + n * 34) }),
      ),
      who('spider', spider(), [760, 480], crawlers.idle({ face: { mouth: 'laugh' } }), { scale: 1.1 }),
    ],
  }),

  secret('turtle', 0, {
    at: 'beach palms',
    cast: [
      who(
        'turtle',
        turtle(),
        [540, 500],
        [
          [120, crawlers.plod({ frames: 40 })],
          [120, crawlers.hide()],
        ],
        {
          scale: 2,
          goes: [
            [0, 80, 0],
            [120, 0, 0],
          ],
        },
      ),
    ],
  }),
  secret('turtle', 1, {
    at: 'beach sun',
    cast: [
      who('turtle', turtle(), [640, 500], glad, { scale: 1.9 }),
      prop('cake', icon('birthday-cake', { size: 210 }), [280, 400]),
      rising('star', 'sparkles', [280, 240]),
    ],
  }),
  secret('turtle', 2, {
    at: 'beach palms',
    best: 60,
    cast: [
      prop('hole', oval(0, 0, 190, 48, '#c99a55'), [310, 470]),
      [0, 1, 2, 3].map(n =>
        prop(`egg_${n}`, circle(0, 0, 34, '#fffaf0', { stroke: '#e3d8c4', 'stroke-width': 3 }), [
          220 + n * 60,
          452 - (n % 2) * 10,
        ]),
      ),
      prop('sand', heap, [310, 460], {
        shows: [
          [0, 0],
          [130, 0, 'smooth'],
          [200, 1],
        ],
      }),
      who('turtle', turtle(), [710, 510], crawlers.plod({ frames: 60, face: { lids: 'happy' } }), { scale: 1.6 }),
    ],
  }),
];
