// Landmarks of the mountains, the sea, the savanna and the jungle.
import { box, circle, glow, gradient, ground, inked, lighter, line, oval, place, rows, shape, soft } from './shapes.js';
import { many, pane, roof, shore, smoke, wood } from './landmark_parts.js';
import * as things from './scenery.js';

const sail = (x, size, color) =>
  place(
    line('M0 -6V-74', '#8a5a3c', 4) +
      shape('M5 -72Q44 -40 38 -14H5Z', color) +
      shape('M-4 -62Q-30 -34 -28 -14H-4Z', lighter(color, 0.55)) +
      shape('M-38 -8H44L30 9H-26Z', '#d9674c'),
    { at: [x, 0], scale: size },
  );

export const far_landmarks = {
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
          .map(x => line(`M${x} ${-38 - (x * x) / 540}v10M${x} ${-38 - (x * x) / 500}v-22`, '#c9a26a', 3))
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
  volcano: () =>
    smoke(0, -128) +
    shape('M-130 4Q-50 -30 -26 -112Q0 -104 26 -112Q52 -30 130 4Z', gradient(['#a98a8f', '#93a88a'])) +
    shape('M-26 -112Q0 -104 26 -112Q30 -96 20 -84Q14 -98 6 -78Q-2 -98 -12 -80Q-24 -88 -26 -112Z', '#ff8f4a'),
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
  sailboats: at_sea => (at_sea ? '' : shore(230, 15)) + inked(sail(-80, 0.46, '#ffd05c') + sail(54, 0.62, '#f47f8c')),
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
  cable_car: () =>
    line('M-210 -128L-96 -104Q0 -76 104 -112L230 -140', '#6d7480', 3) +
    inked(
      line('M-96 0V-106M104 0V-114M-108 -104H-84M92 -112H116', '#a9b0ba', 8) +
        line('M-8 -86V-66', '#6d7480', 5) +
        box(-42, -68, 68, 46, '#e5574c', { round: 10 }) +
        box(-34, -60, 24, 20, '#d6f1fb', { round: 4 }) +
        box(-6, -60, 24, 20, '#d6f1fb', { round: 4 }) +
        line('M-42 -32H26', '#ffe27a', 6),
    ),
  stone_frog: () =>
    ground(0, 0, 150) +
    inked(
      box(-62, -20, 124, 20, '#a8a88c', { round: 5 }) +
        soft('M-50 -20Q-60 -64 -30 -74H30Q60 -64 50 -20Z', '#bcbf9f', 8) +
        circle(-25, -88, 17, '#bcbf9f') +
        circle(25, -88, 17, '#bcbf9f') +
        oval(0, -70, 46, 22, '#c8cbac') +
        soft('M-46 -20Q-44 -44 -24 -38L-16 -20Z', '#a9ad8c', 6) +
        soft('M46 -20Q44 -44 24 -38L16 -20Z', '#a9ad8c', 6),
    ) +
    circle(-25, -89, 8, '#6a6e54') +
    circle(25, -89, 8, '#6a6e54') +
    line('M-30 -68Q0 -50 30 -68', '#7f8368', 4) +
    place(things.bush(44, '#5fb04a'), { at: [-64, 2] }) +
    place(things.bush(34, '#6fb83f'), { at: [60, 2] }) +
    line('M6 -90Q16 -98 12 -84M-48 -30q-6 12 2 18', '#4f9f48', 5),
  rock_arch: () =>
    ground(0, 0, 210) +
    inked(
      shape('M-104 2Q-110 -70 -62 -104Q-6 -132 54 -108Q106 -84 100 2H46Q52 -58 6 -68Q-40 -64 -42 2Z', '#c7a98c') +
        line(
          'M-92 -38Q-74 -44 -56 -36M58 -76Q74 -72 90 -78M62 -30Q78 -24 94 -32M-40 -96Q-14 -90 10 -100',
          '#a98a6e',
          4,
        ),
    ) +
    place(things.bush(60, '#7cb84a'), { at: [-48, -96] }) +
    place(things.bush(40, '#8fc85a'), { at: [46, -104] }),
};
