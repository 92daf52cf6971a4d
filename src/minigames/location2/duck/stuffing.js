// Pillows, feathers to fill them, and ten cases to choose from.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  icon,
  line,
  oval,
  panel,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
  strip,
  ui_colors,
} from '#workshop';
import { pieces } from '#puppets';

/// Flat when empty, round when full; an opening at the upper right until it is sewn.
const cushion = (full, fill) => {
  const high = 40 + full * 32,
    y = 180;
  return {
    path: `M70 ${y - high * 0.7} C120 ${y - high * 1.25} 330 ${y - high * 1.25} 390 ${y - high * 0.7} C412 ${y - 10} 412 ${y + 20} 390 ${y + high * 0.7} C330 ${y + high * 1.2} 120 ${y + high * 1.2} 70 ${y + high * 0.7} C48 ${y + 20} 48 ${y - 10} 70 ${y - high * 0.7}Z`,
    fill,
  };
};
const pillow = (full, paint = '#fffaf0', pattern = '') => {
  const { path } = cushion(full);
  return (
    shape(path, paint, { stroke: darker(paint, 0.18), 'stroke-width': 4 }) +
    clip(
      path,
      pattern,
      oval(230, 180 + 46 + full * 30, 190, 24, '#000000', { opacity: 0.07 }),
      oval(170, 180 - 18 - full * 22, 70, 10, '#ffffff', { opacity: 0.6 }),
    ) +
    line(
      `M84 ${172 - full * 12} q14 8 30 8 M376 ${172 - full * 12} q-14 8 -30 8 M84 ${192 + full * 12} q14 -8 30 -8 M376 ${192 + full * 12} q-14 -8 -30 -8`,
      darker(paint, 0.14),
      4,
    )
  );
};
const opening = full =>
  place(
    oval(0, 0, 56, 21, '#fff3dc', { stroke: '#d9ccb4', 'stroke-width': 4 }) +
      oval(0, -1, 45, 14, '#8f7a66') +
      oval(0, 2, 38, 9, '#6f5c4b') +
      (full ? place(props.feather('#fffdf8'), { at: [-8, -7], scale: 0.6 }) : ''),
    { at: [312, 180 - 30 - full * 28], turn: 9 },
  );
const seam = line(
  `M276 ${180 - 132} l10 12 M294 ${180 - 130} l10 12 M312 ${180 - 126} l10 12 M330 ${180 - 121} l9 12 M346 ${180 - 114} l9 12`,
  '#e8734a',
  4.5,
);
const dots = (color, r = 13) =>
  Array.from({ length: 40 }, (_, n) =>
    circle(60 + (n % 8) * 48 + (Math.floor(n / 8) % 2) * 24, 70 + Math.floor(n / 8) * 50, r, color),
  ).join('');
const stripes = (color, width = 20) =>
  Array.from({ length: 10 }, (_, n) => line(`M${50 + n * 42} 40 V320`, color, width)).join('');
const signs = (name, size = 44) =>
  Array.from({ length: 18 }, (_, n) =>
    icon(name, { at: [86 + (n % 6) * 60 + (Math.floor(n / 6) % 2) * 28, 112 + Math.floor(n / 6) * 70], size }),
  ).join('');
const designs = [
  ['#ff9eb5', dots('#ffffff')],
  ['#8cc8f5', stripes('#ffffff')],
  ['#ffe07a', signs('red-heart')],
  ['#a5dc8e', signs('blossom')],
  ['#c9b0f2', signs('star')],
  ['#ffb377', stripes('#fff0b8')],
  ['#7fd6cc', dots('#fff3a8', 16)],
  ['#fff4e0', signs('red-apple')],
  ['#f59ad0', signs('butterfly')],
  ['#9fb6ee', signs('crescent-moon')],
];
const stuffing = [0, 1, 2, 3].map(n => `stuff_${n}`);
function pillows() {
  const made = pieces({
    size: [460, 320],
    pieces: {
      ...Object.fromEntries(stuffing.map((name, n) => [name, { svg: pillow(n) + opening(n), at: [230, 270] }])),
      sewn: { svg: pillow(3) + seam, at: [230, 270] },
      dressed: { svg: pillow(3) + seam, at: [230, 270] },
      needle: { svg: line('M300 20 L276 66', '#9fb0bd', 6) + oval(300, 20, 4, 6, '#e8734a'), at: [276, 66] },
    },
    animations: {
      ...Object.fromEntries(
        stuffing.map((name, n) => [
          `idle_${name}`,
          {
            has: [name],
            moves: {
              [name]: {
                scale: [
                  [0, 1, 1, 'smooth'],
                  [15, 1.01, 0.985, 'smooth'],
                  [30, 1, 1],
                ],
              },
            },
          },
        ]),
      ),
      ...Object.fromEntries(
        [0, 1, 2].map(n => [
          `action_stuff_${n}`,
          {
            frames: 36,
            has: [],
            slots: {
              [`stuff_${n}`]: {
                attachment: [
                  [0, `stuff_${n}`],
                  [12, null],
                ],
              },
              [`stuff_${n + 1}`]: {
                attachment: [
                  [0, null],
                  [12, `stuff_${n + 1}`],
                ],
              },
            },
            moves: {
              [`stuff_${n}`]: {
                scale: [
                  [0, 1, 1, 'smooth'],
                  [12, 1.05, 0.88],
                ],
              },
              [`stuff_${n + 1}`]: {
                scale: [
                  [12, 0.95, 0.9, 'smooth'],
                  [20, 1.03, 1.1, 'smooth'],
                  [28, 1, 0.97, 'smooth'],
                  [36, 1, 1],
                ],
              },
            },
          },
        ]),
      ),
      action_sew_up: {
        frames: 80,
        has: ['needle'],
        slots: {
          stuff_3: {
            attachment: [
              [0, 'stuff_3'],
              [64, null],
            ],
          },
          sewn: {
            attachment: [
              [0, null],
              [64, 'sewn'],
            ],
          },
          needle: {
            attachment: [
              [0, 'needle'],
              [70, null],
            ],
          },
        },
        moves: { needle: { move: Array.from({ length: 11 }, (_, n) => [n * 7, n * 7.5, n % 2 ? 20 : -8, 'smooth']) } },
      },
      action_put_on: {
        frames: 40,
        has: ['dressed'],
        moves: {
          dressed: {
            scale: [
              [0, 1, 1, 'smooth'],
              [10, 1.06, 0.92, 'smooth'],
              [20, 0.97, 1.06, 'smooth'],
              [30, 1.01, 0.99, 'smooth'],
              [40, 1, 1],
            ],
          },
        },
      },
      idle_put_on_0: { has: ['dressed'] },
    },
  });
  return {
    ...made,
    parts: [
      ...made.parts,
      ...designs.map(([color, pattern], n) => ({
        slot: 'dressed',
        bone: 'dressed',
        attachment: 'dressed',
        skin: `skin_${n}`,
        svg: pillow(3, color, pattern),
      })),
    ],
  };
}

// --- what lies around ----------------------------------------------------------------------------------------------
const feather_colors = ['#fffdf8', '#fff0cf', '#e8f3fb', '#fffaf0', '#ffe6ec', '#fffdf8', '#eef8e6', '#f6ecdc'];

/// Its ten frames are the ten skins of the pillow, folded with a hem.
const case_of = ([color, pattern]) =>
  place(
    clip(
      'M70 84 H390 Q406 84 406 100 V262 Q406 278 390 278 H70 Q54 278 54 262 V100 Q54 84 70 84Z',
      box(40, 60, 400, 240, color),
      pattern,
    ) +
      box(54, 84, 352, 194, 'none', { round: 16, stroke: darker(color, 0.24), 'stroke-width': 8 }) +
      line('M362 86 V276', darker(color, 0.2), 6, { 'stroke-dasharray': '16 12' }),
    { at: [-8.4, 6.7 - 23.4], scale: 0.28 },
  );
const bar =
  panel([740, 136], { color: ui_colors.pink }) +
  [110, 240, 370, 500, 630].map(x => box(x - 58, 30, 116, 70, '#f3e3c6', { round: 18 })).join('');

const basket_back =
    oval(115, 65, 108, 27, '#8a5a2c') +
    oval(115, 69, 96, 20, '#6b4320') +
    line('M8 65 A107 27 0 0 1 222 65', '#e9b377', 11),
  basket_front = place(props.basket_front(216, '#d99a55', 138), { at: [115, 253] });

/// A shelf for the three finished pillows.
const board = (x, y, width, height) => props.plank(x, y, width, height, '#e3b074', 6),
  shelf =
    oval(196, 536, 104, 12, '#000000', { opacity: 0.14 }) +
    box(114, 172, 164, 350, '#b98456', { round: 8 }) +
    board(104, 160, 16, 376) +
    board(272, 160, 16, 376) +
    [160, 284, 399, 514].map(y => board(104, y, 184, 14)).join('');

export const stuffing_pillows = [
  backdrop('games/tesk_2/duck/rm_duck_game5.png', scene('nursery rug', { horizon: 300, add: shelf })),
  skeleton('games/tesk_2/duck/mini5/pillow.json', pillows()),
  picture('games/tesk_2/duck/mini5/spr_duck_mini5_bar.png', { size: [740, 136], origin: [0, 68], art: bar }),
  strip('sprites/obj_pillowcase.png', { size: [112, 68], frames: designs.map(case_of) }),
  strip('sprites/obj_pillow_feather.png', {
    size: [90, 60],
    frames: feather_colors.map(color => place(props.feather(color), { at: [45, 30] })),
  }),
  picture('sprites/obj_duck_mini5_basket_bot.png', { size: [230, 160], art: basket_back }),
  picture('sprites/obj_duck_mini5_basket_top.png', { size: [230, 260], art: basket_front }),
];
