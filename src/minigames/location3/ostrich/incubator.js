// The incubator: its eggs, the chicks in them, their mother, and the machine that keeps them warm.
import {
  backdrop,
  box,
  circle,
  darker,
  edge,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
} from '#workshop';
import { alive, bird, birds, hold, in_one, looks, pieces, portrait, swaying, together, wave } from '#puppets';

const spots = [
  [18, -92],
  [-24, -84],
  [0, -112],
]
  .map(([x, y], n) => oval(x, y, 7 + (n % 3) * 2, 6, '#e3cfa4'))
  .join('');
/// Somebody sleeps in there.
const asleep =
  [-27, 27].map(x => oval(x, -34, 9, 6, '#ff9a9a', { opacity: 0.7 })).join('') +
  line('M-29 -50 q9 9 18 0 M11 -50 q9 9 18 0 M-7 -35 q7 6 14 0', '#6b4a3a', 4.5);
const shell = props.egg('#fbf0d6', 138) + spots + asleep;
const cracks = [
  'M-50 -74 L-30 -66 L-20 -80 L-4 -68',
  'M-4 -68 L10 -82 L24 -66 L50 -76 M10 -82 L4 -98',
  'M-30 -66 L-34 -50 M24 -66 L32 -48 L26 -36 M-20 -80 L-26 -96',
].map(path => line(path, '#8a6a44', 4.5));
const in_box = svg => ({ svg: place(svg, { at: [75, 168] }), at: [75, 168] });
const wobble = {
  egg: {
    turn: [
      [0, 0, 'smooth'],
      [6, -9, 'smooth'],
      [14, 9, 'smooth'],
      [22, -6, 'smooth'],
      [30, 0],
    ],
  },
};
const numbers = [0, 1, 2],
  each = make => Object.assign({}, ...numbers.map(make));
/// Their mother is shown by the same skeleton, so its picture has room for her.
const eggs = pieces({
  size: [150, 180],
  origin: [75, 90],
  canvas: [-160, -180, 470, 590],
  pieces: {
    egg: in_box(shell),
    ...each(k => ({ [`crack_${k}`]: { svg: place(cracks[k], { at: [75, 168] }), bone: 'egg' } })),
  },
  animations: each(i => ({
    [`idle_egg_${i}`]: {
      has: ['egg'],
      frames: 90,
      moves: {
        egg: {
          turn: [
            [0, 0],
            [20 + i * 14, 0, 'smooth'],
            [26 + i * 14, 4, 'smooth'],
            [34 + i * 14, -4, 'smooth'],
            [42 + i * 14, 0],
            [90, 0],
          ],
        },
      },
    },
    ...each(k => ({
      [`action_egg_${i}_${k}`]: {
        frames: 30,
        has: ['egg', ...numbers.slice(0, k).map(n => `crack_${n}`)],
        slots: {
          [`crack_${k}`]: {
            attachment: [
              [0, null],
              [12, `crack_${k}`],
            ],
          },
        },
        moves: wobble,
      },
      [`idle_egg_${i}_${k}`]: {
        has: ['egg', ...numbers.slice(0, k + 1).map(n => `crack_${n}`)],
        frames: 60,
        moves: k === 2 ? { egg: { turn: swaying(3) } } : {},
      },
    })),
  })),
});

const teeth = 'L-40 -60 L-26 -74 L-12 -58 L2 -76 L16 -58 L30 -74 L44 -60';
const cup =
  shape(`M-52 -62 ${teeth} L52 -68 C56 -30 34 0 0 0 C-34 0 -56 -30 -52 -62Z`, '#fbf0d6', {
    stroke: '#cdb68c',
    'stroke-width': 2.5,
  }) +
  oval(-26, -34, 7, 5, '#e3cfa4') +
  oval(18, -26, 8, 6, '#e3cfa4');
const cap =
  shape(`M-52 -62 ${teeth} L52 -68 C46 -112 26 -138 0 -138 C-26 -138 -46 -112 -52 -62Z`, '#fbf0d6', {
    stroke: '#cdb68c',
    'stroke-width': 2.5,
  }) + oval(-20, -100, 8, 6, '#e3cfa4');
const born = {
  frames: 60,
  every: 2,
  pose: (t, rig, frame) => {
    const up = hold(frame, 8, 24, 90, 99);
    return {
      whole: { move: [0, 46 * (1 - up)] },
      cap: { move: [up * 52, -up * (90 - 60 * up)], turn: 100 * up, scale: frame < 44 ? [1, 1] : [0.01, 0.01] },
      cup: { turn: 6 * wave(t, 3) * (1 - up) },
      head: { turn: 7 * wave(t, 3) },
      show: {
        lids: frame < 30 ? 'shut' : 'happy',
        mouth: frame > 24 ? 'laugh' : 'smile',
        ...(frame > 43 ? { cap: null } : {}),
        ...(frame < 18 ? { wing_near: null, wing_far: null } : {}),
      },
    };
  },
};
const resting = {
  ...birds.idle({ frames: 120 }),
  pose: (...now) => together(birds.idle({ frames: 120 }).pose(...now), { show: { cap: null } }),
};
const chick = alive(bird(looks.chick, 'upright'), {
  scale: 0.86,
  size: [150, 180],
  origin: [75, 90],
  feet: [75, 158],
  motions: each(i => ({ [`action_baby_${i}`]: born, [`idle_baby_${i}`]: resting })),
  dress: ({ parts, ...figure }) => ({
    ...figure,
    bones: { ...figure.bones, cup: { at: [0, 10] }, cap: { at: [0, -60] } },
    parts: [
      ...parts.filter(({ slot }) => !/^(shadow|leg_)/.test(slot)),
      { slot: 'cup', bone: 'cup', svg: place(cup, { at: [0, 12], scale: 1.16 }) },
      { slot: 'cap', bone: 'cap', svg: place(cap, { at: [0, 12], scale: 1.16 }) },
    ],
  }),
});
/// Her head is level with theirs.
const mother = alive(bird(looks.ostrich), {
  scale: 1.12,
  size: [150, 180],
  origin: [75, 90],
  feet: [75, 364],
  motions: { action_straus_cycle: birds.walk({ speed: 3 }), idle_straus: birds.idle({ face: { mouth: 'laugh' } }) },
});

/// The machine that keeps the eggs warm: a window, a lamp, and a pipe on the left that puffs.
function incubator() {
  const at = { at: [280, 200] },
    body =
      box(-234, -150, 468, 320, gradient(['#fff6dc', '#ffdf9e']), { round: 46, stroke: '#d99a4a', 'stroke-width': 5 }) +
      box(-206, -92, 412, 190, gradient(['#d9803f', '#ffc46b']), { round: 34, stroke: '#d99a4a', 'stroke-width': 7 }) +
      oval(0, 84, 190, 20, '#f3c86a') +
      place(props.straws(370, 'incubator', 44), { at: [0, 68] }) +
      icon('hatching-chick', { at: [0, 139], size: 48 });
  const pipe =
    line('M-178 -146 C-178 -196 -140 -198 -72 -170', '#d99a4a', 30) +
    line('M-178 -146 C-178 -196 -140 -198 -72 -170', '#ffe4ad', 21) +
    circle(-72, -172, 19, '#ffcf7d', { stroke: '#d99a4a', 'stroke-width': 4 }) +
    box(-206, -150, 56, 18, '#ffcf7d', { round: 8, stroke: '#d99a4a', 'stroke-width': 4 });
  const lamp = color =>
      circle(120, -128, 13, color, { stroke: '#8fa4b5', 'stroke-width': 4 }) +
      circle(116, -132, 4, '#ffffff', { opacity: 0.8 }),
    warm = oval(0, -40, 170, 54, '#ffe38a', { opacity: 0.4 });
  const svg = art => ({ svg: place(art, at), at: [280, 200] }),
    puffing = {
      body: {
        scale: [
          [0, 1, 1, 'smooth'],
          [10, 1.012, 0.985, 'smooth'],
          [20, 0.992, 1.014, 'smooth'],
          [34, 1, 1],
        ],
      },
    };
  return pieces({
    size: [560, 400],
    canvas: [-60, -60, 680, 500],
    pieces: {
      body: svg(body),
      warm: svg(warm),
      red: svg(lamp('#ff7b62')),
      green: svg(lamp('#7fe08a')),
      pipe: svg(pipe),
    },
    animations: {
      idle_vapour: { has: ['body', 'red', 'pipe'] },
      action_vapour: { has: ['body', 'red', 'pipe'], frames: 60, events: [[20, 'par']], moves: puffing },
      action_vapour_finish: {
        has: ['body', 'green', 'warm', 'pipe'],
        frames: 60,
        events: [[20, 'par']],

        moves: puffing,
      },
      idle_vapour_finish: {
        has: ['body', 'green', 'warm', 'pipe'],
        frames: 90,
        slots: {
          warm: {
            color: [
              [0, 'ffffffaa', 'smooth'],
              [45, 'ffffffff', 'smooth'],
              [90, 'ffffffaa'],
            ],
          },
        },
      },
    },
  });
}

// --- around the machine --------------------------------------------------------------------------------------------
const folder = 'games/ostrich/mini2/sprites/',
  steel = { stroke: '#8fa4b5', 'stroke-width': 4 };
/// A picture with the art drawn around its middle.
const thing = (name, size, art, more) =>
  picture(`${folder}${name}.png`, { size, art: place(art, { at: [size[0] / 2, size[1] / 2] }), ...more });

const lid =
  box(-208, -100, 416, 200, '#c9ecfb', { round: 36, opacity: 0.12 }) +
  box(-208, -100, 416, 200, null, { round: 36, stroke: '#e9f6fd', 'stroke-width': 10 }) +
  line('M-180 -30 L-150 -64 M156 66 L184 34', '#ffffff', 13, { opacity: 0.6 });
const tray = box(-224, -20, 448, 40, gradient(['#ffcf7d', '#f5ae55']), {
  round: 18,
  stroke: '#d99a4a',
  'stroke-width': 4,
});

/// From the machine to a gauge on its left, and down to the floor.
const pipe = [
  ['#8fa4b5', 30],
  ['#dbe6ee', 21],
  ['#f7fbff', 6],
]
  .map(([color, width]) => line('M70 20 H-20 Q-64 20 -64 -20 M-64 10 V136', color, width))
  .join('');
const stand = pipe + box(-96, 128, 64, 18, '#b9c9d6', { round: 8, ...steel });

/// The green of the marks that the pointers should reach, and of the buttons when all is well.
const goal = '#62c354';

/// The button under each gauge moves its pointer: it shines red until all is well, then turns green.
const button = (color, art) =>
  circle(0, 6, 54, darker(color, 0.35)) +
  circle(0, 0, 54, gradient([lighter(color, 0.25), color]), { stroke: darker(color, 0.25), 'stroke-width': 4 }) +
  art +
  line('M-36 -26 Q-24 -42 -6 -45', '#ffffff', 7, { opacity: 0.7 });
const well = button(goal, place(portrait('ostrich', 70), { at: [-35, -38] }));

/// Cold at the top, just right at the green mark; it leans because its pointer slides at this angle.
const lean = -12.7;
const thermometer =
  place(
    box(-46, -110, 92, 208, gradient(['#ffffff', '#e3edf4']), { round: 34, stroke: '#8fa4b5', 'stroke-width': 5 }) +
      box(-14, -78, 28, 132, gradient(['#5fb4f2', '#bfe3f7', '#ffc95c', '#ff7a45']), {
        round: 14,
        stroke: '#6f8494',
        'stroke-width': 4,
      }) +
      circle(0, 62, 22, '#ff7a45', { stroke: '#6f8494', 'stroke-width': 4 }) +
      box(-22, 10, 44, 28, goal, { round: 10, ...edge(goal, 4) }),
    { turn: lean },
  ) + place(well, { at: [0, 162] });

/// Dry on the right, moist on the left; the needle turns from 30 degrees to the green mark at 150.
const arc = (from, to, r) => {
  const at = turn => [Math.cos((turn * Math.PI) / 180) * r, -Math.sin((turn * Math.PI) / 180) * r].join(' ');
  return `M${at(from)} A${r} ${r} 0 0 0 ${at(to)}`;
};
const hygrometer =
  circle(0, 0, 74, gradient(['#ffffff', '#e3edf4']), { stroke: '#8fa4b5', 'stroke-width': 5 }) +
  [
    [12, 55, '#ffc95c'],
    [55, 95, '#ffe9a8'],
    [95, 136, '#bfe3f7'],
  ]
    .map(([from, to, color]) => line(arc(from, to, 56), color, 18, { 'stroke-linecap': 'butt' }))
    .join('') +
  line(arc(136, 168, 56), darker(goal, 0.24), 28, { 'stroke-linecap': 'butt' }) +
  line(arc(139, 165, 56), goal, 21, { 'stroke-linecap': 'butt' }) +
  icon('droplet', { at: [0, 38], size: 40 }) +
  place(well, { at: [0, 146] });

/// The picture of a gauge includes its button.
const gauge = (name, size, art) =>
  picture(`${folder}${name}.png`, { size, origin: [size[0] / 2, 120], art: place(art, { at: [size[0] / 2, 120] }) });
const pointer = shape('M-22 -12 H4 L22 0 L4 12 H-22 Q-12 0 -22 -12Z', '#e8503f', {
  stroke: '#a2301f',
  'stroke-width': 3.5,
  'stroke-linejoin': 'round',
});
const needle =
  shape('M9 11 L76 18 L9 25Z', '#e8503f', { stroke: '#a2301f', 'stroke-width': 3, 'stroke-linejoin': 'round' }) +
  circle(10, 18, 8, '#4e6272');

export const incubator_game = [
  backdrop(
    'games/ostrich/rm_ostrich_game2.png',
    scene('nursery shelf@905', { horizon: 400, land: 'hills', wall: '#a9dcf6' }),
  ),
  skeleton(`${folder}inkubator.json`, in_one([eggs, chick, mother])),
  skeleton(`${folder}box.json`, incubator()),
  thing('front_glass', [440, 236], lid),
  thing('left_right_bolt', [460, 50], tray),
  thing('tube_left', [160, 300], stand),
  thing('tube_right', [160, 300], place(stand, { mirror: true })),
  gauge('incubator_thermometer', [130, 350], thermometer),
  gauge(
    'thermometer_lite',
    [130, 350],
    place(box(-51, -115, 102, 218, '#ffe14d', { round: 38 }), { turn: lean }) + circle(0, 145, 60, '#ffe14d'),
  ),
  gauge('incubator_wet', [180, 330], hygrometer),
  gauge('wat_lite', [180, 330], circle(0, 0, 78, '#ffe14d') + circle(0, 131, 60, '#ffe14d')),
  thing('term_red', [130, 130], button('#f0503c', icon('fire', { size: 66 }))),
  thing('gidro_red', [130, 130], button('#f0503c', icon('droplet', { size: 62 }))),
  thing('ter_arrow', [50, 30], pointer),
  picture(`${folder}arrow_wet.png`, { size: [90, 36], origin: [9, 18], art: needle }),
];
