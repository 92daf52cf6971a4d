// The yard where the pigeons are fed: bench, troughs, grain and water.
import {
  backdrop,
  ground,
  icon,
  inked,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
  things,
} from '#workshop';
import { animate, birds, giving, giving_hand, pieces } from '#puppets';
import { file, image, seen_twice } from './pigeons.js';

const in_yard = {
  walk: birds.walk({ speed: 1 }),
  idle: birds.idle(),
  jump: birds.jump({ frames: 34, height: 10 }),
  eat: birds.peck({ frames: 60, times: 2 }),
  drinks: birds.drink(),
  fly: birds.fly({ high: 10 }),
};

const still = (size, svg, name = 'idle_0') =>
  pieces({
    size,
    pieces: { thing: { svg: place(ground(0, -2, size[0] * 0.9, 15) + svg, { at: [size[0] / 2, size[1] - 8] }) } },
    animations: { [name]: { has: ['thing'] } },
  });
/// A bucket comes, pours, and the trough is full. Played backwards, the water sinks: full at frame 85, half full at
/// 78, empty at 65. The game hides bucket and stream by their slots.
function drinker() {
  const at = [130, 108],
    body = ground(0, -2, 216, 15) + props.trough(200, '#8fb4cf', '', 60) + icon('droplet', { size: 34, at: [0, -32] }),
    stand = [292, 118],
    drop = (x, y) =>
      shape(`M${x} ${y - 10} q8 9 5 14 a6 6 0 0 1 -10 0 q-3 -5 5 -14Z`, '#8fdcf7', {
        stroke: '#5fb9e6',
        'stroke-width': 1.3,
      });
  const drops = [
      [104, 24],
      [150, 18],
      [92, 38],
      [164, 34],
      [114, 8],
      [142, 2],
    ],
    pouring = keys => ({ attachment: [[0, null], ...keys] });
  const tilt = [
      [0, 0, 'smooth'],
      [20, 0, 'smooth'],
      [40, -80, 'smooth'],
      [84, -88, 'smooth'],
      [90, -60],
    ],
    lift = [
      [0, 0, 0, 'smooth'],
      [30, -106, -84, 'smooth'],
      [90, -106, -84],
    ];
  const [front, back] = [props.bucket(96), oval(0, -82, 44, 12, '#2f7fb8')];
  return pieces({
    size: [260, 120],
    canvas: [-20, -170, 420, 330],
    pieces: {
      vedro_back: { svg: place(back, { at: stand }), at: [292, 80] },
      trough: { svg: place(body, { at }) },
      water: { svg: place(props.water_in(172), { at: [130, 46] }), at: [130, 50] },
      water_struya: { svg: place(props.stream(-50, 42, 24), { at: [128, 0] }) },
      ...Object.fromEntries(drops.map(([x, y], n) => [`blik_vodu${n + 1}`, { svg: drop(x, y) }])),
      water_vedro: { svg: oval(292, 36, 34, 8, '#8fdcf7'), bone: 'vedro_back' },
      vedro_front: { svg: place(front, { at: stand }), bone: 'vedro_back' },
    },
    animations: {
      idle_0: { has: ['trough'] },
      idle_1: {
        has: ['trough', 'water'],
        frames: 90,
        moves: {
          water: {
            scale: [
              [0, 1, 1, 'smooth'],
              [45, 1.01, 1.14, 'smooth'],
              [90, 1, 1],
            ],
          },
        },
      },
      action: {
        frames: 90,
        has: ['trough', 'water', 'vedro_back', 'vedro_front', 'water_vedro'],
        moves: {
          vedro_back: { turn: tilt, move: lift },
          water: {
            scale: [
              [0, 0.01, 0.01],
              [65, 0.01, 0.01],
              [78, 0.66, 0.8],
              [85, 1, 1],
              [90, 1, 1],
            ],
          },
        },
        slots: {
          water_struya: pouring([
            [44, 'water_struya'],
            [86, null],
          ]),
          ...Object.fromEntries(
            drops.map((_, n) => [
              `blik_vodu${n + 1}`,
              pouring([
                [48 + n * 3, `blik_vodu${n + 1}`],
                [70 + n * 3, null],
              ]),
            ]),
          ),
        },
      },
    },
  });
}

/// A pole on two posts. The pigeons sit along it, from (-95, -71) to (36, -13).
const bench =
  oval(-94, 72, 26, 6, '#22420f', { opacity: 0.2 }) +
  oval(36, 72, 26, 6, '#22420f', { opacity: 0.2 }) +
  inked(
    line('M-94 -58 V68 M36 0 V68', '#d9a66c', 15) +
      line('M-122 -72 L62 8', '#e6b981', 19) +
      line('M-116 -74 L56 1', '#f4d3a4', 5),
  );
/// Low flowers along the fence, where nothing is to be done.
const blooming = (wide, count) =>
  things.bush(wide, '#8fcb62') +
  Array.from({ length: count }, (_, n) =>
    place(things.flower(17, n % 2 ? '#ffffff' : '#ffb3cf'), {
      at: [((n + 0.5) / count - 0.5) * wide * 0.7, -wide * (n % 2 ? 0.12 : 0.22)],
    }),
  ).join('');
const heaps = [14, 24, 36].map((high, n) => props.grain_in(120 + 34 * n, '#f0c04f', high, `heap ${n}`));
const grain = props.grain_in(96),
  grains = [
    [-14, 2],
    [4, 8],
    [16, -4],
    [-2, 16],
    [10, 20],
  ]
    .map(([x, y]) => oval(x, y, 5, 3.4, '#f0c04f', { stroke: '#c9922a', 'stroke-width': 1.4 }))
    .join('');

export const feeding_game = [
  backdrop(
    'games/pigeon/rm_pigeon_game1.png',
    scene('yard clouds trees fence village@360 pigeon_house@540', { horizon: 118 }),
  ),
  skeleton(file(1, 'pigeon_mini1'), seen_twice(in_yard)),
  picture(image(1, 'bench'), { size: [300, 220], art: place(bench, { at: [150, 110] }) }),
  picture(image(1, 'broom'), { size: [90, 250], art: place(blooming(70, 2), { at: [45, 222] }) }),
  picture(image(1, 'cart'), { size: [230, 170], art: place(blooming(150, 4), { at: [115, 120] }) }),
  heaps.map((heap, n) => picture(image(1, `zerno_${n}`), { size: [220, 80], art: place(heap, { at: [118, 25] }) })),
  skeleton(file(1, 'pigeon_drinker'), drinker()),
  skeleton(
    file(1, 'pigeon_feeder'),
    still([240, 90], props.trough(224, '#c98f55', '', 52) + icon('sheaf-of-rice', { size: 34, at: [0, -28] })),
  ),
  skeleton(
    file(1, 'pigeon_zerno'),
    still([150, 150], props.open_bag(126, '#e3c08c', icon('sheaf-of-rice', { size: 50 }), grain)),
  ),
  skeleton(file(1, 'pigeon_bucket'), still([130, 130], props.bucket(96))),
  skeleton(
    'sprites/spr_pigeon_mini1_hand.json',
    animate(giving_hand(grain, grains), { animation: giving.take, idle: giving.keep, animation_2: giving.give }),
  ),
];
