// What a place is remembered by: one landmark or small story for each, so that no two rooms look alike. Each stands at
// 0, 0, about 130 high; `up` lifts what flies. A scene names them like everything else: 'meadow treehouse@560'.
import { box, circle, gradient, ground, inked, lighter, line, oval, place, rows, shape, soft } from './shapes.js';
import { far_landmarks } from './far_landmarks.js';
import { many, pane, roof, shore, smoke, wood } from './landmark_parts.js';
import * as things from './scenery.js';

const cone_tower = (x, high, wide, wall, top) =>
  place(
    box(-wide / 2, -high, wide, high, gradient([lighter(wall, 0.2), wall], 90)) +
      shape(`M${-wide * 0.68} ${-high}L0 ${-high - wide * 1.25}L${wide * 0.68} ${-high}Z`, top) +
      pane(0, -high + 10, 9, 14),
    { at: [x, 0] },
  );
const pumpkin = size =>
  [-0.34, 0.34, 0]
    .map((x, n) =>
      oval(x * size, -0.36 * size, (0.27 - 0.02 * n) * size, 0.37 * size, ['#ee8a2c', '#e87f28', '#ffa03c'][n]),
    )
    .join('') + line(`M0 ${-0.7 * size}q2 -7 7 -9`, '#6f8f3a', 0.1 * size);

export const landmarks = {
  treehouse: () =>
    things.tree(190, '#6fb83f') +
    inked(
      box(-36, -86, 72, 9, wood) +
        box(-27, -122, 54, 37, '#e3b47c') +
        roof(38, -120, -148, '#e5675a') +
        box(-8, -108, 16, 23, '#7a5238', { round: 8 }) +
        line(
          'M20 -78L30 0M34 -78L44 0' + [-64, -48, -32, -16].map(y => `M${22 + (-y - 78) * -0.12} ${y}h14`).join(''),
          '#8a5a3c',
          4,
        ),
    ),
  swing: () =>
    things.tree(180, '#7cc447') +
    inked(
      line('M20 -84H66', '#9a6a43', 8) +
        line('M40 -82L36 -20M60 -82L56 -20', '#c9a26a', 3) +
        box(29, -22, 34, 7, '#e5675a', { round: 3 }),
    ),
  scarecrow: () =>
    ground(0, 0, 50) +
    inked(
      line('M0 0V-90M-42 -68H42', '#9a6a43', 7) +
        shape('M-38 -76H38L34 -56H18L22 -22H-22L-18 -56H-34Z', '#5f9fd6') +
        box(-3, -48, 13, 13, '#ffd05c') +
        circle(0, -90, 16, '#f6d9a0') +
        soft('M-14 -100L-7 -118H7L14 -100Z', '#c98a3f', 5) +
        line('M-26 -100H26', '#c98a3f', 7),
    ) +
    circle(-5, -91, 2.2, '#5a3a28') +
    circle(5, -91, 2.2, '#5a3a28') +
    line('M-6 -84q6 5 12 0', '#5a3a28', 2) +
    place(oval(0, -7, 10, 7, '#3f4458') + circle(9, -13, 5.5, '#3f4458') + shape('M14 -14l8 2l-8 3Z', '#f2a33c'), {
      at: [30, -72],
    }),
  tractor: () =>
    ground(0, 0, 130) +
    inked(
      box(-2, -54, 58, 30, '#e5574c', { round: 8 }) +
        box(-44, -84, 42, 50, '#fff6e0') +
        box(-36, -76, 27, 26, '#9fd8f2') +
        soft('M-46 -86H2', '#e5574c', 9, { stroke: '#e5574c' }) +
        line('M40 -54V-76', '#5a5f6c', 6) +
        circle(-26, -25, 26, '#4a4f5c') +
        circle(-26, -25, 13, '#ffd05c') +
        circle(42, -15, 16, '#4a4f5c') +
        circle(42, -15, 7, '#ffd05c'),
    ),
  pumpkins: () =>
    ground(0, 0, 96) +
    inked(many([[-33], [-4, -1], [28]], n => pumpkin([29, 42, 33][n])) + place(pumpkin(25), { at: [13, -24] })) +
    place(things.tuft(18), { at: [-54, 2] }),
  laundry: () =>
    inked(
      line('M-88 0V-82M88 0V-82', '#a97349', 7) +
        line('M-88 -78Q0 -62 88 -78', '#fff6e0', 3) +
        shape('M-72 -74h34l3 34q-20 6 -40 0Z', '#ffffff') +
        shape('M-24 -70h11l3 9h12l3 -9h11l8 14l-9 6v22h-30v-22l-9 -6Z', '#f47f8c') +
        shape('M36 -71h32l-2 40h-11l-3 -22l-4 22h-11Z', '#5fa9dd'),
    ),
  well: () =>
    ground(0, 0, 96) +
    inked(
      line('M-28 -30V-84M28 -30V-84M-28 -70H28', wood, 6) +
        line('M0 -70V-46', '#c9a26a', 2.5) +
        roof(46, -80, -112, '#d9674c') +
        soft('M-34 -34H34V-3H-34Z', '#b9b3ac', 6) +
        box(-9, -48, 18, 15, '#8a5a3c') +
        line('M-36 -20H36M-12 -34V-20M14 -20V-4M-22 -20V-4', '#98918a', 2.5),
    ),
  rowing_boat: () =>
    place(shore(150, 17), { at: [0, 4] }) +
    inked(
      shape('M-46 -16Q0 -6 46 -18Q40 8 26 9H-26Q-42 6 -46 -16Z', '#e5675a') +
        line('M-40 -9Q0 0 42 -11', '#ffffff', 4) +
        line('M-8 -10L-44 8M10 -12L52 4', wood, 4) +
        box(74, -8, 70, 7, wood) +
        line('M84 -8V10M112 -8V10', '#8a5a3c', 6),
    ),
  bridge: () =>
    shape('M-44 -8Q-20 8 -66 34H66Q22 10 44 -8Z', gradient(['#92e2fa', '#4cb8ea'])) +
    inked(
      shape('M-104 4Q0 -66 104 4V12H58Q0 -40 -58 12H-104Z', '#d2c8bc') +
        line('M-104 -6Q0 -76 104 -6', '#b9aea2', 8) +
        rows([-70, -8], [-36, -24], [0, -29], [36, -24], [70, -8])
          .map(([x, y]) => line(`M${x} ${y}v-22`, '#b9aea2', 8))
          .join(''),
    ),
  village: () =>
    inked(
      many(
        [[-72], [-34, 3], [40, 2], [80]],
        n =>
          box(-19, -30, 38, 30, ['#fff1d6', '#f9dcc0', '#fff6e6', '#f3e2c8'][n]) +
          roof(25, -28, -52, ['#e5675a', '#d98a4a', '#d9674c', '#7d9ccf'][n]) +
          pane(0, -22, 9, 11),
      ) +
        box(-12, -78, 26, 80, '#fffaf0') +
        roof(19, -76, -118, '#6f8fc9') +
        circle(1, -62, 8, '#ffd05c'),
    ),
  picnic: () =>
    inked(
      shape('M-84 2L-60 -22H66L86 2Z', '#f47f8c') +
        line('M-72 -10H76M-30 -22L-42 2M4 -22V2M36 -22L46 2', '#ffffff', 4) +
        line('M44 -14V-104', '#fff6e0', 5) +
        shape('M-14 -76Q44 -146 102 -76Q84 -86 73 -76Q58 -88 44 -76Q30 -88 15 -76Q4 -86 -14 -76Z', '#ffd05c') +
        shape('M15 -76Q24 -106 44 -112Q64 -106 73 -76Q58 -88 44 -76Q30 -88 15 -76Z', '#ffffff') +
        soft('M-52 -34H-14L-18 -10H-48Z', '#c98a3f', 5) +
        line('M-50 -36Q-33 -66 -16 -36', '#a56c2c', 5) +
        circle(10, -14, 8, '#e5574c') +
        circle(22, -12, 7, '#8ccf54'),
    ),
  toadstools: () =>
    ground(0, 0, 84) +
    inked(
      many(
        [
          [36, 2],
          [0, 0],
        ],
        n =>
          place(
            shape('M-20 0Q-14 -40 -18 -60H18Q14 -40 20 0Z', '#fff4dc') +
              shape('M-56 -52Q-50 -112 0 -114Q50 -112 56 -52Q0 -38 -56 -52Z', '#ea9a80') +
              rows([-28, -72, 9], [4, -92, 10], [32, -68, 8], [0, -62, 6])
                .map(([x, y, r]) => oval(x, y, r, r * 0.8, '#fff4e6'))
                .join(''),
            { scale: n ? 0.68 : 0.4 },
          ),
      ) + box(-6, -21, 12, 21, '#a56c3c', { round: 6 }),
    ),
  watermill: () =>
    place(shore(130, 13), { at: [30, 6] }) +
    inked(
      box(-60, -70, 84, 70, '#fff1d6') +
        box(-60, -20, 84, 20, '#b9b3ac') +
        roof(56, -66, -108, '#b5643c').replace('M-56', 'M-74').replace('L56', 'L38') +
        pane(-38, -52) +
        pane(-8, -52) +
        circle(44, -28, 34, 'none', { stroke: '#8a5a3c', 'stroke-width': 8 }) +
        [0, 45, 90, 135].map(turn => place(line('M-38 0H38', '#a97349', 6), { at: [44, -28], turn })).join(''),
    ),
  castle: () =>
    place(things.bush(190, '#8fcf70'), { at: [0, 12] }) +
    inked(
      box(-44, -62, 88, 52, '#e9dfe6') +
        shape('M-44 -62v-10h12v10h12v-10h12v10h16v-10h12v10h12v-10h12v10Z', '#e9dfe6') +
        cone_tower(-50, 84, 26, '#f3eaf0', '#8f7fd0') +
        cone_tower(50, 76, 26, '#f3eaf0', '#8f7fd0') +
        cone_tower(4, 98, 24, '#fff6fa', '#f47f8c') +
        box(-10, -36, 20, 30, '#8a6a58', { round: 10 }),
    ),
  tent: () =>
    ground(0, 0, 150) +
    inked(
      shape('M-72 0L-30 -76H34L76 0Z', '#f6c46a') +
        shape('M-72 0L-30 -76L12 0Z', '#ffdf9c') +
        shape('M-46 0L-30 -62L-12 0Z', '#8a5f42') +
        line('M34 -76V-104', '#9a6a43', 4) +
        shape('M34 -104l26 8l-26 8Z', '#e5574c'),
    ) +
    place(
      rows([-9, 0], [9, 0])
        .map(([x]) => line(`M${-x} 0L${x} -8`, '#8a5a3c', 6))
        .join('') +
        shape('M-10 -6Q-12 -22 0 -36Q12 -22 10 -6Z', '#ff9a3c') +
        shape('M-5 -6Q-5 -16 0 -23Q5 -16 5 -6Z', '#ffe27a'),
      { at: [104, 4] },
    ),
  train: () =>
    line('M-190 2H190', '#a97349', 5) +
    smoke(102, -62) +
    inked(
      many(
        [[-128], [-66], [-4]],
        n =>
          box(-27, -36, 54, 30, ['#ffd05c', '#6fc0a0', '#5fa9dd'][n], { round: 5 }) +
          pane(-11, -29, 12, 11) +
          pane(11, -29, 12, 11) +
          circle(-14, -4, 7, '#4a4f5c') +
          circle(14, -4, 7, '#4a4f5c'),
      ) +
        box(36, -52, 28, 46, '#e5574c') +
        box(32, -58, 36, 8, '#b9433a') +
        box(62, -34, 50, 28, '#e5574c', { round: 8 }) +
        line('M100 -34V-54', '#4a4f5c', 9) +
        circle(48, -6, 9, '#4a4f5c') +
        circle(76, -4, 7, '#4a4f5c') +
        circle(98, -4, 7, '#4a4f5c') +
        box(42, -46, 15, 15, '#fff1b0'),
    ),
  sunflowers: () =>
    many(
      [
        [-70, 2, 0.8],
        [-36, 0, 1],
        [0, 3, 0.86],
        [34, 0, 1.06],
        [70, 3, 0.84],
      ],
      (_, y, size) => sunflower(92 * size),
    ),
  dovecote: () =>
    ground(0, 0, 46) +
    inked(
      line('M0 0V-62', wood, 11) +
        box(-32, -112, 64, 50, '#ffffff', { round: 4 }) +
        roof(44, -108, -146, '#8f7fd0') +
        rows([-15, -98], [15, -98], [-15, -78], [15, -78])
          .map(([x, y]) => circle(x, y + 4, 7, '#5a4a52'))
          .join('') +
        box(-38, -66, 76, 6, wood),
    ),
  water_tower: () =>
    inked(
      line('M-28 0L-20 -74M28 0L20 -74M-26 -18L22 -54M26 -18L-22 -54', '#a97349', 6) +
        box(-32, -120, 64, 48, gradient(['#d9a86c', '#c48f54'], 90), { round: 5 }) +
        line('M-32 -108H32M-32 -84H32', '#8a5a3c', 4) +
        roof(40, -118, -146, '#6f9fc4'),
    ),
  signpost: () =>
    ground(0, 0, 40) +
    inked(
      line('M0 0V-100', wood, 9) +
        soft('M-12 -90H40L52 -80L40 -70H-12Z', '#f6d08a', 5) +
        soft('M12 -60H-36L-48 -50L-36 -40H12Z', '#8fcbe8', 5),
    ),
  gazebo: () =>
    ground(0, 0, 120) +
    inked(
      box(-46, -14, 92, 14, '#e9dccb', { round: 4 }) +
        line('M-38 -14V-66M-13 -14V-66M13 -14V-66M38 -14V-66', '#ffffff', 7) +
        line('M-38 -30H-13M13 -30H38', '#ffffff', 5) +
        shape('M-54 -62Q-40 -96 0 -112Q40 -96 54 -62Q0 -72 -54 -62Z', '#6fb7c9') +
        shape('M-16 -66Q-12 -96 0 -112Q12 -96 16 -66Q0 -69 -16 -66Z', '#a5dbe4') +
        circle(0, -114, 6, '#ffd05c'),
    ),
  greenhouse: () =>
    ground(0, 0, 150) +
    inked(
      shape('M-62 0V-46L-34 -84H34L62 -46V0Z', '#d8f2f2') +
        box(-62, -12, 124, 12, '#d58a62') +
        rows([-42, -14, 13], [-18, -14, 17], [28, -14, 15], [48, -14, 10])
          .map(
            ([x, y, r], n) => circle(x, y - r, r, n % 2 ? '#7cc447' : '#5fae4a') + circle(x + 3, y - r, 4, '#f47f8c'),
          )
          .join('') +
        line('M-62 0V-46L-34 -84H34L62 -46V0M-62 -46H62M-22 -84V0M22 -84V0', '#ffffff', 5) +
        box(-10, -40, 20, 40, '#a9dcd8', { stroke: '#ffffff', 'stroke-width': 5 }),
    ),
  fountain: () =>
    ground(0, 0, 130) +
    inked(
      soft('M-56 -22H56L46 -2H-46Z', '#d9cfc4', 6) +
        soft('M-8 -70H8L11 -20H-11Z', '#c9beb2', 4) +
        soft('M-28 -74H28L18 -58H-18Z', '#e6ddd2', 5),
    ) +
    oval(0, -23, 50, 7, '#7fd0f0') +
    line('M0 -76Q-2 -112 -26 -96T-42 -28M0 -76Q2 -112 26 -96T42 -28M0 -76V-104', '#bdeafa', 5) +
    rows([-44, -34], [44, -34], [0, -110], [-20, -30], [20, -30])
      .map(([x, y]) => circle(x, y, 4, '#ffffff'))
      .join(''),
  ...far_landmarks,
};
function sunflower(high) {
  const head =
    Array.from({ length: 12 }, (_, k) =>
      place(oval(0, -17, 6, 10, k % 2 ? '#ffc531' : '#ffd75c'), { turn: k * 30 }),
    ).join('') + circle(0, 0, 12, '#8a5a34');
  return (
    line(`M0 0V${-high}`, '#5da53a', 5) +
    oval(-12, -high * 0.4, 13, 6, '#6fb83f') +
    oval(12, -high * 0.55, 13, 6, '#5fa63a') +
    place(head, { at: [0, -high] })
  );
}

/// What must not look as large as a house.
export const smaller = {
  scarecrow: 0.86,
  laundry: 0.8,
  well: 0.85,
  picnic: 0.8,
  parasol: 0.85,
  dovecote: 0.84,
  signpost: 0.78,
  sunflowers: 0.76,
  toadstools: 0.85,
  tractor: 0.85,
};

/// They are in the sky: the second number is how high above the horizon.
export const flying = {
  airship: [
    () =>
      inked(
        shape('M62 -34L96 -58V-2L62 -24Z', '#ffd05c') +
          oval(0, -30, 76, 34, '#7fc3d9') +
          shape('M-72 -40Q0 -56 72 -40L75 -26Q0 -38 -75 -26Z', '#fff6e0') +
          line('M-22 2L-18 16M22 2L18 16', wood, 3) +
          box(-30, 12, 60, 18, '#c98a3f', { round: 8 }),
      ) +
      rows([-16], [0], [16])
        .map(([x]) => circle(x, 21, 4.5, '#fff1b0'))
        .join(''),
    0.62,
  ],
  balloon: [
    () =>
      inked(
        shape('M0 40C-60 0 -50 -74 0 -76C50 -74 60 0 0 40Z', '#f47f8c') +
          shape('M0 40C-28 0 -24 -74 0 -76C24 -74 28 0 0 40Z', '#ffe27a') +
          shape('M0 40C-9 0 -8 -74 0 -76C8 -74 9 0 0 40Z', '#f47f8c') +
          line('M-9 34L-8 52M9 34L8 52', wood, 2.5) +
          box(-11, 50, 22, 16, '#c98a3f', { round: 4 }),
      ),
    0.62,
  ],
  kite: [
    () =>
      inked(shape('M0 -44L30 -6L0 44L-30 -6Z', '#5fb8e8') + shape('M0 -44L30 -6H0ZM0 44L-30 -6H0Z', '#ffd05c')) +
      line('M0 44Q22 66 4 84T16 120', '#ffffff', 3) +
      rows([12, 66], [5, 86], [10, 104])
        .map(([x, y]) => shape(`M${x} ${y}l-9 -6v12ZM${x} ${y}l9 -6v12Z`, '#f47f8c'))
        .join(''),
    0.6,
  ],
};
