// The chameleon's fountain, built of six parts.
import {
  backdrop,
  box,
  darker,
  edge,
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
import { alive, also, built, chameleon, crawlers, in_hand, step } from '#puppets';

const stone = '#c3ccd6',
  carved = edge(stone, 3.5, 0.26),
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
const spout = place(icon('lotus', { size: 84 }), { at: [0, -6] }) + oval(0, 38, 22, 9, stone, carved);
const jets = [-1, 1]
  .map(
    side =>
      line(
        `M0 -70 C${side * 60} -150 ${side * 112} -70 ${side * 124} 178 M0 -70 C${side * 26} -124 ${side * 50} -70 ${side * 54} 20`,
        '#8fdcf7',
        9,
      ) + line(`M0 -70 C${side * 60} -150 ${side * 112} -70 ${side * 124} 178`, '#ffffff', 3, { opacity: 0.8 }),
  )
  .join('');
const pools = oval(0, 22, 70, 8, '#9fe2fa') + oval(0, 183, 146, 16, '#8fdcf7');
const spring = [404, 258];
const steps = [
  ...[
    [basin, [404, 470], [350, 122]],
    [pebbles, [404, 452], [320, 66]],
    [column, [404, 382], [80, 172]],
    [bowl, [404, 300], [194, 82]],
    [spout, [404, 240], [90, 104]],
  ].map(one => step(...one)),
  { ...step(jets + pools, spring, [300, 320]), still: true },
];
const fountain = built({
  size: [1024, 575],
  canvas: [170, 110, 470, 440],
  steps,
  order: [0, 2, 1, 3, 4, 5],
  base: oval(404, 520, 190, 16, '#22420f', { opacity: 0.2 }),
  extra: {
    jets: { svg: place(jets, { at: spring }), at: spring },
    pools: { svg: place(pools, { at: spring }) },
  },
  more: all => ({
    // The jets play to and fro on the water, which lies still.
    action: {
      has: [...all.filter(name => name !== 'step_5'), 'jets', 'pools'],
      frames: 120,
      moves: { jets: { scale: Array.from({ length: 9 }, (_, n) => [n * 15, n % 2 ? 1.06 : 1, 1, 'smooth']) } },
    },
  }),
});
const thirsty = alive(chameleon(), {
  scale: 1.35,
  size: [1024, 575],
  origin: [512, 287.5],
  feet: [678, 504],
  motions: {
    idle: crawlers.idle(),
    action: also(crawlers.nibble({ frames: 120, low: 12, chews: 8 }), (t, { ahead }) => ({
      // All of it leans forward: its head alone would leave its shoulders.
      body: { move: [ahead * 20 * Math.sin(Math.PI * t), 5 * Math.sin(Math.PI * t)] },
      neck: { turn: -ahead * 8 * Math.sin(Math.PI * t) },
      show: { lids: 'happy', mouth: (t * 10) % 1 < 0.5 ? 'open' : 'smile' },
    })),
  },
});

/// A sign that shows what will be built.
const sign =
  line('M858 236 V336 M942 236 V336', '#94643a', 11) +
  box(826, 150, 148, 138, '#d9a066', { round: 14, stroke: '#94643a', 'stroke-width': 3 }) +
  box(837, 161, 126, 116, '#fff6dc', { round: 8 }) +
  place([0, 2, 1, 3, 4, 5].map(n => steps[n].svg).join(''), {
    at: [900 - 404 * 0.29, 214 - 365 * 0.29],
    scale: 0.29,
  });
const sign_size = [160, 200];
const folder = 'games/tesk_4/chameleon/';
export default [
  backdrop(
    `${folder}rm_chameleon_game3.png`,
    scene('jungle spring palms bushes clouds kite@596 chameleon_house@694', { horizon: 236 }),
  ),
  picture(`${folder}mini3/sign.png`, {
    size: sign_size,
    art: place(sign, { at: [sign_size[0] / 2 - 900, sign_size[1] / 2 - 244] }),
  }),
  skeleton(`${folder}mini3/fontan.json`, fountain),
  skeleton(`${folder}mini3/chameleon.json`, thirsty),
  steps.map((one, n) => picture(`${folder}mini3/item_${n}.png`, in_hand(one))),
];
