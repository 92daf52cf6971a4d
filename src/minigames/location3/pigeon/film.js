// The pigeon's film: a cloud keeps blowing the pigeon's letter away. Who is it for?
import { icon, line, oval, scene, things } from '#workshop';
import {
  bird,
  birds,
  drift,
  eye,
  film,
  gone,
  grow,
  leap,
  lid,
  looks,
  mouths,
  pop,
  pupil,
  tremble,
  watch,
  wear,
} from '#puppets';

const ground = 470;
const sour = watch(0, 0, { lids: 'sour' });
const amazed = watch(1, 0, { mouth: 'open' });

// --- the cloud ------------------------------------------------------------------------------------------------------
const eyes = [-38, 38].map(x => [x, -62, 17, '#c9d8e8', '#ffffff']);
const face = (mouth, lids) =>
  things.cloud(320, '#ffffff') +
  (lids ? lid(lids, eyes) : eyes.map(one => eye(one) + pupil(one)).join('')) +
  oval(-74, -34, 18, 11, '#ff9fb0', { opacity: 0.6 }) +
  oval(74, -34, 18, 11, '#ff9fb0', { opacity: 0.6 }) +
  mouths[mouth]([0, -30, 20, '#5b6b80']);
const faces = {
  blows: face('open', 'shut'),
  laughs: face('laugh', 'happy'),
  sorry: face('sad', 'sad'),
  amazed: face('open'),
};
/// The cloud takes a deep breath and blows.
const blowing = from => [
  [from, grow(1.18), wear('amazed')],
  [from + 50, grow(1), wear('blows')],
];
const gust = (n, starts, at, to) => ({
  name: `gust_${n}`,
  svg: line('M-70 -16 q40 -16 70 0 t70 0 M-50 14 q36 -14 62 0 t62 0', '#ffffff', 9),
  at,
  does: [[starts], [starts + 8, pop(8)], [starts + 40, to], [starts + 48, gone(8)]],
});

// --- the pigeon and its letter --------------------------------------------------------------------------------------
/// The letter hangs from the tip of its beak.
const beak = (x, side = 1) => [x + 48 * side, ground - 97];
const on_head = (x, side = 1) => [x + 40 * side, ground - 213];
const on_cloud = ([x, y]) => [x - 30, y - 66];
const flight = [
  [850, 340],
  [700, 295],
  [440, 290],
  [230, 330],
  [330, 420],
  [512, 450],
];

/// A little rain falls on their ride, and flowers grow wherever it does.
const flowers = [
  ['tulip', 1660, 810, 505],
  ['sunflower', 1725, 690, 540],
  ['hibiscus', 1765, 545, 515],
  ['tulip', 1805, 410, 540],
  ['sunflower', 1845, 275, 510],
  ['hibiscus', 1885, 150, 535],
].flatMap(([kind, rains, x, y], n) => [
  ...[-30, 0, 30].map((aside, k) => ({
    name: `drop_${n}_${k}`,
    svg: icon('droplet', { size: 40 }),
    at: [x + aside, 330],
    does: [[rains + 5 * k], [rains + 5 * k + 28, [x + aside, y], pop(6)], [rains + 5 * k + 34, gone(6)]],
  })),
  {
    name: `flower_${n}`,
    svg: icon(kind, { size: 84, at: [0, -42] }),
    at: [x, y + 14],
    does: [[rains + 36], [rains + 66, pop(22)], [2200, tremble(5, 12)]],
  },
]);

const heart = (n, starts, x, y) => ({
  name: `heart_${n}`,
  svg: icon('red-heart', { size: 54 }),
  at: [x, y],
  does: [
    [starts],
    [starts + 16, pop()],
    [
      starts + 80,
      drift(
        [
          [x + 24, y - 60],
          [x - 10, y - 130],
        ],
        { sway: 14 },
      ),
    ],
    [starts + 90, gone()],
  ],
});

export const windy_post = film(new URL('./film.json', import.meta.url), {
  scene: scene('yard sun clouds trees fence dovecote@250 pigeon_house@500'),
  cast: [
    heart(1, 1350, 600, 270),
    heart(2, 1365, 790, 260),
    heart(3, 1640, 620, 330),
    heart(4, 1740, 800, 300),
    heart(5, 1850, 480, 280),
    {
      name: 'star',
      figure: bird(looks.pigeon),
      scale: 1.25,
      gait: speed => (speed > 4 ? birds.run : birds.walk)({ speed }),
      at: [110, ground],
      looks: -1,
      does: [
        [120, 350],
        [190, watch(1, -1)],
        [235, sour],
        [270, amazed],
        [300, amazed, 1],
        [350, 190],
        [400, birds.peck({ frames: 50, times: 1 })],
        [490, 430],
        [530, watch(1, -1)],
        [580, sour],
        [620, amazed],
        [690, amazed, 1],
        [760, amazed, -1],
        [820, amazed, 1],
        [960, birds.sad(), -1],
        [1010, sour],
        [1060, watch(1, 1, { mouth: 'open' })],
        [1090, 500],
        [1140, birds.peck({ frames: 50, times: 1 })],
        [1200, watch(1, -1)],
        [1240, birds.jump({ frames: 40, height: 40 })],
        [1310, watch(1, -1)],
        [1430, birds.joy()],
        [1510, watch(1, 0)],
        [1550, leap(on_cloud([775, 450]), 90), birds.fly()],
        [1590, birds.joy()],
        [2010, drift(flight.map(on_cloud)), -1, birds.fly({ face: { mouth: 'open', lids: 'happy' } })],
        [2200, birds.joy()],
      ],
    },
    {
      name: 'cloud',
      svg: face('smile'),
      looks: faces,
      at: [1370, 172],
      does: [
        [30],
        [150, [760, 178]],
        ...blowing(185),
        [490, wear('laughs')],
        ...blowing(530),
        [840, wear('laughs')],
        [880, wear('amazed')],
        [960, [720, 186], wear('sorry')],
        [1010, wear('blows')],
        [1236],
        [1330, wear('amazed')],
        [1420, wear('laughs')],
        [
          1510,
          drift([
            [830, 290],
            [775, 450],
          ]),
          wear('laughs'),
        ],
        [1590, wear('laughs')],
        [2010, drift(flight), wear('laughs')],
        [2200, wear('laughs')],
      ],
    },
    ...flowers,
    {
      name: 'letter',
      svg: icon('love-letter', { size: 92 }),
      at: beak(110),
      does: [
        [120, beak(350)],
        [190],
        [
          265,
          drift(
            [
              [330, 210],
              [200, 240],
              [105, 455],
            ],
            { sway: 30 },
          ),
        ],
        [380],
        [399, beak(190, -1)],
        [400, beak(190)],
        [490, beak(430)],
        [535],
        [600, drift([[540, 170], [440, 130], on_head(430)], { sway: 30 })],
        [619],
        [620, on_head(430, -1)],
        [689],
        [690, on_head(430)],
        [759],
        [760, on_head(430, -1)],
        [819],
        [820, on_head(430)],
        [830, [on_head(430)[0], ground - 197]], // the sad one hangs its head
        [960],
        [
          1030,
          drift(
            [
              [520, 230],
              [620, 300],
              [585, 455],
            ],
            { sway: 30 },
          ),
        ],
        [1120],
        [1140, beak(500)],
        [1212],
        [
          1250,
          drift([
            [640, 300],
            [690, 290],
          ]),
        ],
        [1330],
        [1340, gone()],
      ],
    },
    gust(1, 188, [640, 220], [330, 290]),
    gust(2, 533, [640, 230], [400, 290]),
    gust(3, 962, [560, 180], [640, 300]),
    {
      name: 'big_heart',
      svg: icon('red-heart', { size: 130 }),
      at: [690, 290],
      does: [[1330], [1350, pop()], [1420], [1432, gone()]],
    },
  ],
});
