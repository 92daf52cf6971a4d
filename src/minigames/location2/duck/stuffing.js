// Pillows, feathers to fill them, and ten cases to choose from.
import {
  backdrop,
  circle,
  clip,
  darker,
  icon,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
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
    oval(0, 0, 46, 15, '#8f7a66') +
      oval(0, 3, 38, 9, '#6f5c4b') +
      (full ? place(props.feather('#fffdf8'), { at: [-8, -7], scale: 0.6 }) : ''),
    { at: [318, 180 - 42 - full * 27], turn: 12 },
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
                  [30, 1.01, 0.985, 'smooth'],
                  [60, 1, 1],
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

export const stuffing_pillows = [skeleton('games/tesk_2/duck/mini5/pillow.json', pillows())];
