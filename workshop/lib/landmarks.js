// What a place is remembered by: one landmark or small story for each, so that no two rooms look alike. Each stands at
// 0, 0, about 130 high; `up` lifts what flies. A scene names them like everything else: 'meadow treehouse@560'.
import { box, circle, glow, gradient, ground, inked, lighter, line, oval, place, rows, shape, soft } from './shapes.js';
import * as things from './scenery.js';

const wood = '#b98456';
const many = (places, draw) =>
  places.map(([x, ...more], n) => place(draw(n, ...more), { at: [x, more[0] ?? 0] })).join('');
const roof = (half, low, high, color) =>
  shape(`M${-half} ${low}L0 ${high}L${half} ${low}Z`, gradient([lighter(color, 0.16), color]));
const pane = (x, y, wide = 13, high = 15) =>
  box(x - wide / 2, y, wide, high, '#fff1b0', { round: 3, stroke: '#ffffff', 'stroke-width': 3 });
const cone_tower = (x, high, wide, wall, top) =>
  place(
    box(-wide / 2, -high, wide, high, gradient([lighter(wall, 0.2), wall], 90)) +
      shape(`M${-wide * 0.68} ${-high}L0 ${-high - wide * 1.25}L${wide * 0.68} ${-high}Z`, top) +
      pane(0, -high + 10, 9, 14),
    { at: [x, 0] },
  );
const smoke = (x, y) =>
  rows([0, 0, 6], [7, -13, 8], [3, -29, 10], [14, -46, 12])
    .map(([dx, dy, r]) => circle(x + dx, y + dy, r, '#ffffff', { opacity: 0.75 }))
    .join('');
const pumpkin = size =>
  [-0.34, 0.34, 0]
    .map((x, n) =>
      oval(x * size, -0.36 * size, (0.27 - 0.02 * n) * size, 0.37 * size, ['#ee8a2c', '#e87f28', '#ffa03c'][n]),
    )
    .join('') + line(`M0 ${-0.7 * size}q2 -7 7 -9`, '#6f8f3a', 0.1 * size);
const shore = (wide, high = 12) =>
  oval(0, 1, wide + 7, high + 4, '#f0dca6') +
  oval(0, 0, wide, high, gradient(['#92e2fa', '#4cb8ea'])) +
  line(`M${-wide * 0.6} 2q10 -4 20 0t20 0M${wide * 0.2} -3q9 -4 18 0t18 0`, '#e4f8fd', 2.5);
const sail = (x, size, color) =>
  place(
    line('M0 -6V-74', '#8a5a3c', 4) +
      shape('M5 -72Q44 -40 38 -14H5Z', color) +
      shape('M-4 -62Q-30 -34 -28 -14H-4Z', lighter(color, 0.55)) +
      shape('M-38 -8H44L30 9H-26Z', '#d9674c'),
    { at: [x, 0], scale: size },
  );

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
  sailboats: at_sea => (at_sea ? '' : shore(230, 15)) + inked(sail(-80, 0.46, '#ffd05c') + sail(54, 0.62, '#f47f8c')),
  bridge: () =>
    shape('M-44 -8Q-20 8 -66 34H66Q22 10 44 -8Z', gradient(['#92e2fa', '#4cb8ea'])) +
    inked(
      shape('M-104 4Q0 -66 104 4V12H58Q0 -40 -58 12H-104Z', '#d2c8bc') +
        line('M-104 -6Q0 -76 104 -6', '#b9aea2', 8) +
        rows([-70, -8], [-36, -24], [0, -29], [36, -24], [70, -8])
          .map(([x, y]) => line(`M${x} ${y}v-22`, '#b9aea2', 8))
          .join(''),
    ),
  lighthouse: () =>
    place(things.rock(94), { at: [0, 6] }) +
    circle(0, -126, 56, glow(['#fff3a8cc', '#fff3a800'])) +
    inked(
      shape('M-20 -18L-13 -112H13L20 -18Z', '#ffffff') +
        shape('M-18.500 -40L-16.500 -64H16.500L18.500 -40ZM-15 -84L-13.500 -106H13.500L15 -84Z', '#e5574c') +
        box(-10, -134, 20, 20, '#ffe27a') +
        roof(18, -133, -152, '#e5574c') +
        line('M-19 -112H19', '#7d8794', 5),
    ),
  chalet: () =>
    smoke(34, -104) +
    inked(
      box(28, -104, 12, 26, '#a9a29a') +
        shape('M-56 0V-44L0 -88L56 -44V0Z', '#c98a52') +
        box(-56, -18, 112, 18, '#d8cdbf') +
        shape('M0 -104L76 -42L68 -32L0 -86L-68 -32L-76 -42Z', '#8a4f38') +
        box(-11, -34, 22, 34, '#7a4a32', { round: 4 }) +
        pane(-34, -40) +
        pane(34, -40) +
        pane(0, -66),
    ) +
    many(
      [
        [-34, -22],
        [34, -22],
      ],
      () => [-7, 0, 7].map(x => circle(x, 0, 4, '#f2617a')).join(''),
    ),
  waterfall: () =>
    inked(
      soft('M-92 0L-70 -78L-36 -116L38 -122L74 -82L96 0Z', '#a3a89c', 8) +
        soft('M-66 -70L-40 -104L-26 -60L-50 -30Z', '#bcc0b2', 6),
    ) +
    shape('M-20 -122Q0 -128 20 -122L32 4H-32Z', gradient(['#e8fafe', '#8fdcf6'])) +
    line('M-10 -112L-16 -6M4 -114L4 -20M14 -108L20 -8', '#ffffff', 4) +
    place(shore(86, 13), { at: [0, 6] }) +
    many(
      [
        [-24, 0],
        [-6, 4],
        [14, 3],
        [28, -1],
      ],
      () => circle(0, 0, 10, '#ffffff', { opacity: 0.9 }),
    ) +
    place(things.bush(60, '#5fae4a'), { at: [-74, -76] }) +
    place(things.bush(52, '#6fb83f'), { at: [66, -78] }),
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
  temple: () =>
    inked(
      rows([100, 0], [78, -28], [56, -56], [36, -82])
        .map(([half, y], n) =>
          box(-half, y - 28, half * 2, 28, ['#b9b595', '#c4c0a0', '#cfcbab', '#dad6b8'][n], { round: 4 }),
        )
        .join('') +
        box(-15, -108, 30, 108, '#e4e0c4') +
        line([-92, -76, -60, -44, -28, -12].map(y => `M-15 ${y}h30`).join(''), '#b9b595', 3) +
        box(-9, -106, 18, 20, '#6a6a50', { round: 6 }),
    ) +
    many(
      [
        [-84, -24],
        [68, -54],
        [-46, -80],
      ],
      () => things.bush(44, '#5fb04a'),
    ) +
    line('M84 -28q6 16 -2 30M-56 -56q-8 14 -2 26', '#4f9f48', 4),
  rope_bridge: () =>
    place(things.palm(190), { at: [-118, 4] }) +
    place(things.palm(180), { at: [118, 4], mirror: true }) +
    inked(
      line('M-114 -62Q0 -14 114 -62M-114 -88Q0 -44 114 -88', '#c9a26a', 4) +
        [-96, -76, -56, -36, -16, 4, 24, 44, 64, 84]
          .map(x => line(`M${x} ${-38 - (x * x) / 540 + 0}v10M${x} ${-38 - (x * x) / 500}v-22`, '#c9a26a', 3))
          .join('') +
        line('M-114 -58Q0 -10 114 -58', wood, 8, { 'stroke-dasharray': '11 5' }),
    ),
  baobab: () =>
    ground(0, 0, 130) +
    inked(
      shape(
        'M-34 0Q-22 -42 -30 -78L-62 -112L-28 -94L-20 -124L-4 -96L16 -128L18 -94L60 -114L30 -76Q22 -42 36 0Z',
        '#b98a68',
      ) + line('M-8 -10Q-2 -40 -8 -74M12 -8Q8 -36 12 -62', '#9a7052', 3),
    ) +
    rows([-68, -118, 34], [-22, -132, 32], [24, -134, 34], [66, -118, 34])
      .map(([x, y, r]) => oval(x, y, r, r * 0.5, '#8fae48') + oval(x - 4, y - 5, r * 0.7, r * 0.28, '#a8c45a'))
      .join(''),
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
  pyramids: () =>
    rows([-70, 0.8], [96, 0.62], [10, 1.25])
      .map(([x, size]) =>
        place(
          shape('M-90 0L0 -96L90 0Z', '#f0cd8c') +
            shape('M0 -96L90 0H22Z', '#d9ab68') +
            line('M-66 -25H10M-44 -49H6M-24 -71H3', '#e0b878', 2.5),
          { at: [x, 4], scale: size },
        ),
      )
      .join(''),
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
  hammock: () =>
    place(things.palm(170), { at: [-92, 0] }) +
    place(things.palm(185), { at: [92, 4], mirror: true }) +
    inked(
      shape('M-88 -56Q0 12 90 -56Q0 -18 -88 -56Z', '#f47f8c') +
        line('M-56 -36L-40 -24M-20 -22L-14 -12M18 -22L14 -12M56 -36L40 -24', '#ffffff', 5),
    ),
  parasol: () =>
    ground(6, 0, 130) +
    inked(
      line('M0 0L12 -96', '#fff6e0', 6) +
        shape('M-52 -74Q0 -142 74 -60Q50 -72 34 -64Q18 -80 -6 -70Q-30 -84 -52 -74Z', '#e5574c') +
        shape('M-6 -70Q4 -100 18 -108Q34 -96 34 -64Q18 -80 -6 -70Z', '#ffffff') +
        shape('M26 4L38 -10H96L92 4Z', '#5fa9dd') +
        line('M52 -10L44 4M72 -10L68 4', '#ffffff', 4) +
        circle(-36, -12, 13, '#ffd05c') +
        shape('M-49 -12A13 13 0 0 1 -23 -12Z', '#5fc0a8'),
    ),
  island: () =>
    oval(0, 4, 100, 12, '#f6dfa4') +
    place(things.palm(150), { at: [-12, 0] }) +
    place(things.palm(110), { at: [26, 4], mirror: true }) +
    place(things.rock(40), { at: [62, 6] }),
  signpost: () =>
    ground(0, 0, 40) +
    inked(
      line('M0 0V-100', wood, 9) +
        soft('M-12 -90H40L52 -80L40 -70H-12Z', '#f6d08a', 5) +
        soft('M12 -60H-36L-48 -50L-36 -40H12Z', '#8fcbe8', 5),
    ),
  volcano: () =>
    smoke(0, -128) +
    shape('M-130 4Q-50 -30 -26 -112Q0 -104 26 -112Q52 -30 130 4Z', gradient(['#a98a8f', '#93a88a'])) +
    shape('M-26 -112Q0 -104 26 -112Q30 -96 20 -84Q14 -98 6 -78Q-2 -98 -12 -80Q-24 -88 -26 -112Z', '#ff8f4a'),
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

/// They are in the sky: the second number is how high above the horizon.
export const flying = {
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
