// A chameleon on its log, and five flies.
import { backdrop, box, circle, gradient, icon, line, oval, place, rows, scene, shape, skeleton } from '#workshop';
import { adding, alive, chameleon, crawlers, together } from '#puppets';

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
const wings = place(wing, { at: [4, -12] }) + place(wing, { at: [-2, -12], mirror: true });

const leaf = shape('M0 0 C-16 -18 -10 -44 0 -52 C10 -44 16 -18 0 0Z', '#6fbf48', {
  stroke: '#4f9a3a',
  'stroke-width': 2,
});
/// The log lies in the grass and is long enough for the widest screens.
const bark = { stroke: '#6f4a2c', 'stroke-width': 3 };
const log =
  oval(150, 54, 330, 13, '#22420f', { opacity: 0.22 }) +
  rows([-112, 2, -26], [-96, 4, 18], [128, 2, 20])
    .map(([x, y, turn]) => place(leaf, { at: [x, y], turn }))
    .join('') +
  shape('M-146 -6 H470 V52 H-146Z', gradient(['#b5845a', '#8a5f3a']), bark) +
  line('M-110 10 H-40 M-10 6 H70 M110 12 H210 M-84 30 H10 M60 34 H150 M190 30 H290', '#7a5233', 4) +
  oval(-146, 23, 16, 29, '#f0cf9c', bark) +
  oval(-146, 23, 10, 19, 'none', { stroke: '#c99a66', 'stroke-width': 2.5 }) +
  oval(-146, 23, 4, 9, '#c99a66') +
  place(icon('mushroom', { size: 44 }), { at: [-92, 40] });
/// The tongue stretches from the mouth to the bone that the game puts on the fly.
const with_tongue = figure => {
  const { muzzle } = figure.bones,
    [x, y] = [muzzle.at[0] - 2, muzzle.at[1] + 5], // in the middle of its open mouth
    tip = [x - 90, y];
  const bones = { log: { at: [0, 0] }, telo11: { at: tip }, muzzle: { ...muzzle, at: [x, y] } };
  const tongue = {
    slot: 'tongue',
    bone: 'head',
    at_rest: false,
    svg: box(tip[0], y - 5, 92, 10, '#ff7f9d', { stroke: '#d9536f', 'stroke-width': 2 }),
    between: { bones: ['telo11', 'muzzle'], at: [tip[0], y - 6, 92, 12] },
  };
  const root = { slot: 'root', bone: 'muzzle', at_rest: false, svg: circle(x, y, 5, '#ff7f9d') };
  // It comes out of the mouth, but never covers the eyes.
  const mouths = figure.parts.filter(({ slot }) => slot === 'mouth'),
    rest = figure.parts.filter(part => !mouths.includes(part));
  const more = adding(adding({ ...figure, parts: rest }, 'skull', [...mouths, tongue, root], bones), 'lids', [
    {
      slot: 'tip',
      bone: 'telo11',
      at_rest: false,
      svg: circle(...tip, 11, '#ff6a8b', { stroke: '#d9536f', 'stroke-width': 2 }),
    },
    { slot: 'caught', bone: 'telo11', at_rest: false, svg: place(wings + fly, { at: tip, scale: 0.74 }) },
  ]);
  return {
    ...more,
    parts: [{ slot: 'log', bone: 'log', svg: log }, ...more.parts.filter(({ slot }) => slot !== 'shadow')],
  };
};
/// Strikes at frame 6, has the fly at the event, draws it in and chews. The game decides how far the tongue is out.
const hunt = {
  frames: 60,
  every: 1,
  events: [[20, 'start']],
  pose: (t, { ahead }, frame) =>
    together(crawlers.idle({ frames: 60 }).pose(t, { ahead }, -1), {
      head: { move: [ahead * 7 * (frame > 5 && frame < 29), 0] },
      show:
        frame < 6
          ? { mouth: 'open' }
          : frame < 29
            ? {
                tongue: 'tongue',
                root: 'root',
                tip: 'tip',
                mouth: 'open',
                ...(frame > 19 && frame < 27 && { caught: 'caught' }),
              }
            : { mouth: frame % 12 < 6 ? 'chew' : 'smile', lids: 'happy' },
    }),
};
const hunter = {
  ...alive(chameleon(), {
    scale: 1.35,
    size: [300, 300],
    origin: [150, 150],
    feet: [158, 236],
    dress: with_tongue,
    motions: { idle: crawlers.idle(), hunter_1: hunt },
  }),
  canvas: [-100, -60, 760, 400], // room for the whole log
};

const flies = [
  ['bone3', [200, 170]],
  ['bone7', [390, 140]],
  ['bone22', [580, 190]],
  ['bone4', [280, 350]],
  ['bone5', [480, 380]],
];
/// Each fly has its own track, so an animation affects no other fly.
function swarm() {
  const parts = flies.flatMap(([bone, at]) => [
    {
      slot: `wings_${bone}`,
      bone: `wings_${bone}`,
      svg: place(wings, { at }),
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

const folder = 'games/tesk_4/chameleon/';
export default [
  backdrop(
    `${folder}rm_pc.png`,
    scene('jungle evening palms flowers clouds temple@350 chameleon_house@648', { horizon: 300 }),
  ),
  skeleton(`${folder}mini1/chameleon_01_front.json`, hunter),
  skeleton(`${folder}mini1/much_01_front.json`, swarm()),
];
