// The chameleon: hunting flies, hiding in its room, drinking at its fountain, shedding its old skin.
import {
  box,
  circle,
  clip,
  darker,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  scene,
  shape,
  skeleton,
} from '#workshop';
import {
  adding,
  alive,
  also,
  built,
  chameleon,
  chameleon_colors,
  crawlers,
  film,
  in_panel,
  step,
  together,
} from '#puppets';
import { hiding_room } from './hiding.js';

// --- flies ---------------------------------------------------------------------------------------------------------
const twig =
  line('M-170 22 C-90 6 60 30 190 2', '#8a5f3a', 26) +
  line('M-166 16 C-90 0 60 24 186 -4', '#a97a4e', 8) +
  [
    [-120, -6, -30],
    [90, -8, 20],
    [150, -14, 40],
  ]
    .map(([x, y, turn]) =>
      place(
        shape('M0 0 C-16 -18 -10 -44 0 -52 C10 -44 16 -18 0 0Z', '#6fbf48', { stroke: '#4f9a3a', 'stroke-width': 2 }),
        { at: [x, y], turn },
      ),
    )
    .join('');
/// The tongue stretches between the mouth and the bone that the game puts on the fly.
const with_tongue = figure => {
  const [x, y] = figure.bones.muzzle.at,
    tip = [x - 90, y];
  const more = adding({ ...figure, bones: { ...figure.bones, twig: { at: [0, 0] }, telo11: { at: tip } } }, 'mouth', [
    {
      slot: 'tongue',
      bone: 'head',
      at_rest: false,
      svg: box(tip[0], y - 5, 92, 10, '#ff7f9d', { stroke: '#d9536f', 'stroke-width': 2 }),
      between: { bones: ['telo11', 'muzzle'], at: [tip[0], y - 6, 92, 12] },
    },
    {
      slot: 'tip',
      bone: 'telo11',
      at_rest: false,
      svg: circle(...tip, 11, '#ff6a8b', { stroke: '#d9536f', 'stroke-width': 2 }),
    },
  ]);
  return {
    ...more,
    parts: [{ slot: 'twig', bone: 'twig', svg: twig }, ...more.parts.filter(({ slot }) => slot !== 'shadow')],
  };
};
/// Strikes at frame 6, has eaten at the event, and chews.
const hunt = {
  frames: 60,
  every: 1,
  events: [[20, 'start']],
  pose: (t, { ahead }, frame) =>
    together(crawlers.idle({ frames: 60 }).pose(t, { ahead }, -1), {
      head: { move: [frame > 5 && frame < 22 ? ahead * 7 : 0, 0] },
      show:
        frame > 5 && frame < 22
          ? { tongue: 'tongue', tip: 'tip', mouth: 'open' }
          : frame > 21
            ? { mouth: frame % 12 < 6 ? 'chew' : 'smile', lids: 'happy' }
            : { mouth: 'open' },
    }),
};
const hunter = alive(chameleon(), {
  scale: 1.35,
  size: [300, 300],
  origin: [150, 150],
  feet: [158, 236],
  dress: with_tongue,
  motions: { idle: crawlers.idle(), hunter_1: hunt },
});

const wing = place(oval(0, -17, 10, 18, '#e8f7ff', { opacity: 0.9, stroke: '#a9cfe6', 'stroke-width': 2 }), {
  turn: 34,
});
const fly =
  oval(0, 0, 22, 17, '#5f6f9a', { stroke: '#46547c', 'stroke-width': 2 }) +
  line('M2 -15 q6 15 0 30 M12 -12 q5 12 0 24', '#8fa0cc', 4) +
  [-15, -3]
    .map(
      x =>
        circle(x, -8, 9, '#ff8a76', { stroke: '#d9604c', 'stroke-width': 1.6 }) +
        circle(x - 2, -9, 4.4, '#3a2a24') +
        circle(x - 3.4, -11, 1.6, '#ffffff'),
    )
    .join('') +
  line('M-14 7 q5 5 10 0', '#3a2a24', 2.2);
const flies = [
  ['bone3', [200, 170]],
  ['bone7', [390, 140]],
  ['bone22', [580, 190]],
  ['bone4', [280, 350]],
  ['bone5', [480, 380]],
];
/// Each on a track of its own, so an animation touches its own fly alone.
function swarm() {
  const parts = flies.flatMap(([bone, at]) => [
    {
      slot: `wings_${bone}`,
      bone: `wings_${bone}`,
      svg: place(wing, { at: [at[0] + 4, at[1] - 12] }) + place(wing, { at: [at[0] - 2, at[1] - 12], mirror: true }),
      at_rest: false,
    },
    { slot: `fly_${bone}`, bone, svg: place(fly, { at }), at_rest: false },
  ]);
  const acts = flies.flatMap(([bone], n) => {
    const beat = frames => ({ scale: Array.from({ length: frames / 3 + 1 }, (_, k) => [k * 3, k % 2 ? 0.5 : 1, 1]) }),
      slots = seen =>
        Object.fromEntries(
          [`fly_${bone}`, `wings_${bone}`].map(slot => [slot, { attachment: [[0, seen ? slot : null]] }]),
        ),
      side = n % 2 ? 1 : -1;
    const round = Array.from({ length: 13 }, (_, k) => [
      k * 10,
      +(26 * Math.sin((k / 6) * Math.PI)).toFixed(1),
      +(16 * Math.sin((k / 3) * Math.PI)).toFixed(1),
      'smooth',
    ]);
    return [
      [
        `muha${n + 1}_start`,
        {
          frames: 60,
          slots: slots(true),
          bones: {
            [bone]: {
              move: [
                [0, side * 560, -300 + n * 40, 'smooth'],
                [26, side * 120, 70, 'smooth'],
                [44, -side * 40, -30, 'smooth'],
                [60, 0, 0],
              ],
            },
            [`wings_${bone}`]: beat(60),
          },
        },
      ],
      [
        `muha${n + 1}_idle`,
        { frames: 120, slots: slots(true), bones: { [bone]: { move: round }, [`wings_${bone}`]: beat(120) } },
      ],
      [`muha${n + 1}_empty`, { frames: 60, slots: slots(false) }],
    ];
  });
  return {
    size: [600, 420],
    origin: [512, 287.5],
    corner: [100, 90],
    canvas: [100, 80, 600, 400],
    bones: Object.assign(
      {},
      ...flies.map(([bone, at]) => ({ [bone]: { at }, [`wings_${bone}`]: { parent: bone, at: [at[0], at[1] - 12] } })),
    ),
    parts,
    animations: { idle: { frames: 60 }, ...Object.fromEntries(acts) },
  };
}

// --- the fountain --------------------------------------------------------------------------------------------------
const stone = '#c3ccd6',
  carved = { stroke: darker(stone, 0.26), 'stroke-width': 3.5, 'stroke-linejoin': 'round' },
  rock = gradient([lighter(stone, 0.3), stone]);
const basin =
  shape('M-170 -30 C-160 40 -90 52 0 52 C90 52 160 40 170 -30Z', rock, carved) +
  oval(0, -30, 170, 26, lighter(stone, 0.4), carved) +
  oval(0, -28, 148, 19, darker(stone, 0.3));
const pebbles = Array.from({ length: 15 }, (_, n) =>
  oval(-140 + n * 20, 8 + (n % 3) * 5, 17, 13, ['#e8b48a', '#b9c7a8', '#d9a5a5', '#a9b8d0'][n % 4], {
    stroke: '#8a8478',
    'stroke-width': 2,
  }),
).join('');
const column =
  shape('M-26 70 L-18 -60 H18 L26 70Z', rock, carved) +
  box(-30, -74, 60, 18, rock, { round: 7, ...carved }) +
  box(-36, 62, 72, 20, rock, { round: 7, ...carved }) +
  line('M-6 -50 L-9 56 M8 -50 L11 56', darker(stone, 0.14), 3);
const bowl =
  shape('M-92 -20 C-84 24 -40 32 0 32 C40 32 84 24 92 -20Z', rock, carved) +
  oval(0, -20, 92, 16, lighter(stone, 0.4), carved) +
  oval(0, -19, 76, 11, darker(stone, 0.3));
const spout =
  place(icon('tropical-fish', { size: 86, turn: -70 }), { at: [0, -6] }) + oval(0, 38, 22, 9, stone, carved);
const arcs =
  [-1, 1]
    .map(
      side =>
        line(
          `M0 -70 C${side * 50} -130 ${side * 96} -60 ${side * 104} 20 M0 -70 C${side * 26} -124 ${side * 52} -70 ${side * 58} 4`,
          '#8fdcf7',
          9,
        ) + line(`M0 -70 C${side * 50} -130 ${side * 96} -60 ${side * 104} 20`, '#ffffff', 3, { opacity: 0.8 }),
    )
    .join('') +
  oval(0, 22, 70, 8, '#9fe2fa') +
  oval(0, 183, 146, 16, '#8fdcf7');
const steps = [
  [basin, [404, 470], [350, 110]],
  [pebbles, [404, 452], [320, 50]],
  [column, [404, 382], [76, 160]],
  [bowl, [404, 300], [190, 60]],
  [spout, [404, 240], [90, 104]],
  [arcs, [404, 258], [300, 320]],
].map(one => step(...one));
const fountain = built({
  size: [1024, 575],
  canvas: [170, 110, 470, 440],
  steps,
  order: [0, 2, 1, 3, 4, 5],
  base: oval(404, 520, 190, 16, '#22420f', { opacity: 0.2 }),
  more: all => ({
    action: {
      has: all,
      frames: 120,
      moves: {
        step_5: {
          scale: Array.from({ length: 9 }, (_, n) => [n * 15, n % 2 ? 1.05 : 1, n % 2 ? 1.09 : 0.97, 'smooth']),
        },
      },
    },
  }),
});
const thirsty = alive(chameleon(), {
  scale: 1.35,
  size: [1024, 575],
  origin: [512, 287.5],
  feet: [728, 500],
  motions: {
    idle: crawlers.idle(),
    action: also(crawlers.nibble({ frames: 120, low: 6, chews: 8 }), (t, { ahead }) => ({
      neck: { move: [ahead * 12 * Math.sin(Math.PI * t), 0] },
    })),
  },
});

// --- the old skin --------------------------------------------------------------------------------------------------
/// Ten patches over the body, from the middle of the trunk; a sponge wakes them, fingers pull them off.
const patches = [
  [-36, -6, 20, 17],
  [-14, -22, 19, 16],
  [10, -28, 19, 15],
  [34, -20, 18, 17],
  [46, 2, 15, 17],
  [26, 6, 20, 15],
  [0, -2, 18, 16],
  [-18, 12, 18, 14],
  [6, 20, 20, 13],
  [30, 22, 15, 11],
];
const ragged = (rx, ry) =>
  Array.from({ length: 12 }, (_, n) => {
    const a = (n / 6) * Math.PI,
      far = n % 2 ? 1.1 : 0.92;
    return `${n ? 'L' : 'M'}${(Math.cos(a) * rx * far).toFixed(1)} ${(Math.sin(a) * ry * far).toFixed(1)}`;
  }).join(' ') + 'Z';
const scales = (rx, ry, color) =>
  [
    [-0.5, -0.3],
    [0, -0.4],
    [0.5, -0.3],
    [-0.25, 0.1],
    [0.25, 0.1],
    [-0.5, 0.45],
    [0, 0.5],
    [0.5, 0.45],
  ]
    .map(([x, y]) => line(`M${x * rx - 3} ${y * ry} q3 4 6 0`, color, 1.6))
    .join('');
const old_skin = (rx, ry) =>
  shape(ragged(rx, ry), '#a39a86', { stroke: '#8a8270', 'stroke-width': 2, 'stroke-linejoin': 'round' }) +
  scales(rx, ry, '#8a8270');
const loose_skin = (rx, ry) =>
  shape(ragged(rx * 1.04, ry * 1.04), '#e6dcc2', { stroke: '#bdb294', 'stroke-width': 2, 'stroke-linejoin': 'round' }) +
  scales(rx, ry, '#c9bea0') +
  shape(
    `M${rx * 0.5} ${-ry * 0.9} Q${rx * 1.2} ${-ry * 1.1} ${rx * 1.02} ${-ry * 0.2} Q${rx * 0.8} ${-ry * 0.5} ${rx * 0.5} ${-ry * 0.9}Z`,
    '#fff8e4',
    { stroke: '#bdb294', 'stroke-width': 1.5 },
  );
const named = n => [`koga_0${n}`, `t_koga${n}`, `bone_koga_0${n}`];
const in_old_skin = figure => {
  const [x, y] = [0, -62],
    at = n => [x + patches[n][0], y + patches[n][1]],
    all = patches.map(([, , rx, ry], n) => [named(n + 1), at(n), rx, ry]);
  const more = adding(
    {
      ...figure,
      bones: {
        ...figure.bones,
        ...Object.fromEntries(all.map(([[, , bone], where]) => [bone, { parent: 'torso', at: where }])),
      },
    },
    'body',
    [
      ...all.map(([[slot, , bone], where, rx, ry]) => ({ slot, bone, svg: place(old_skin(rx, ry), { at: where }) })),
      ...all.map(([[, slot, bone], where, rx, ry]) => ({ slot, bone, svg: place(loose_skin(rx, ry), { at: where }) })),
    ],
  );
  return more;
};
const itchy = frames =>
  also(crawlers.idle({ frames }), t => ({
    body: { turn: 1.5 * Math.sin(6 * Math.PI * t) },
    show: t > 0.5 && t < 0.7 ? { lids: 'half' } : {},
  }));
const moulting = alive(chameleon(), {
  scale: 2.7,
  size: [680, 420],
  feet: [330, 392],
  origin: [340, 210],
  dress: in_old_skin,
  motions: {
    idle_0: crawlers.idle(),
    idle_1: itchy(150),
    idle_2: itchy(120),
    action_0: crawlers.joy({ frames: 90 }),
    action_1: crawlers.dance({ frames: 120 }),
    action_2: crawlers.joy({ frames: 120, height: 26 }),
  },
});

const folder = 'games/tesk_4/chameleon/';
export default [
  skeleton(`${folder}mini1/chameleon_01_front.json`, hunter),
  skeleton(`${folder}mini1/much_01_front.json`, swarm()),
  skeleton(`${folder}mini2/chameleon_room.json`, hiding_room(), { density: 1.5 }),
  skeleton(`${folder}mini3/fontan.json`, fountain),
  skeleton(`${folder}mini3/chameleon.json`, thirsty),
  steps.map((one, n) => picture(`${folder}mini3/item_${n}.png`, { size: 120, art: in_panel(one, [120, 120]) })),
  skeleton(`${folder}mini4/chameleon.json`, moulting),
  patches.map(([, , rx, ry], n) =>
    picture(`${folder}mini4/t_koga${n + 1}.png`, {
      size: [rx * 6, ry * 6],
      art: place(loose_skin(rx, ry), { at: [rx * 3, ry * 3], scale: 2.7 }),
    }),
  ),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('jungle palms flowers'),
    figure: chameleon('front', chameleon_colors),
    head: 84,
    reach: 78,
    scale: 1.7,
    treat: icon('strawberry', { at: [0, -30], size: 70 }),
    moves: {
      come: crawlers.plod({ frames: 40 }),
      greet: crawlers.idle({ face: { mouth: 'laugh' } }),
      wait: crawlers.idle(),
      eat: crawlers.nibble(),
      joy: crawlers.joy(),
    },
  }),
];
