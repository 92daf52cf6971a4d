// Pillows, feathers to fill them, and ten cases to choose from.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  edge,
  icon,
  line,
  oval,
  panel,
  picture,
  place,
  props,
  rows,
  scene,
  shape,
  skeleton,
  strip,
  ui_colors,
} from '#workshop';
import { also_as, bird, birds, looks, pieces, stage } from '#puppets';

/// Pointed corners, and sides that bulge more with each feather.
const middle = 176,
  [left, right] = [60, 400];
const sides = full => ({ high: 82 + full * 6, puff: full * 10 - 8 });
const outline_of = full => {
  const { high, puff } = sides(full),
    [top, low] = [middle - high, middle + high];
  return (
    `M${left} ${top} Q230 ${top - 2 * puff} ${right} ${top} Q${right + puff} ${middle} ${right} ${low} ` +
    `Q230 ${low + 2 * puff} ${left} ${low} Q${left - puff} ${middle} ${left} ${top}Z`
  );
};
const ticking = [110, 170, 230, 290, 350].map(x => line(`M${x} 0 V360`, '#ffc4b0', 12)).join('');
const pillow = (full, paint = '#fff3d6', pattern = ticking) => {
  const path = outline_of(full),
    { high } = sides(full),
    rim = edge(paint, 9, 0.2);
  const crease = (x, y) =>
    line(`M${230 + x * 150} ${middle + y * (high - 14)} l${-x * 34} ${-y * 20}`, darker(paint, 0.14), 4);
  return (
    shape(path, paint, rim) +
    clip(
      path,
      pattern,
      oval(230, middle + high, 200, 34, '#000000', { opacity: 0.07 }),
      oval(160, middle - high * 0.5, 70, 16, '#ffffff', { opacity: 0.6 }),
    ) +
    [-1, 1].map(x => crease(x, -1) + crease(x, 1)).join('')
  );
};
/// The upper seam is open, and the filling peeps out: more of it with each feather.
const top_of = full => middle - sides(full).high - sides(full).puff;
const opening = full => {
  const cloth = '#fff3d6';
  return place(
    shape('M-94 2 Q0 -44 94 2Z', darker(cloth, 0.1), edge(cloth, 7, 0.2)) +
      shape('M-84 6 Q0 -30 84 6Z', '#b58a62') +
      clip(
        'M-120 -90 H120 V5 H-120Z',
        rows([-30, -18], [24, -20], [-2, -26], [-54, -14], [54, -16], [8, -18])
          .slice(0, 3 + full)
          .map(([x, y]) => place(props.feather('#ffffff'), { at: [x, y], scale: 0.95, turn: x * 0.7 - 50 })),
      ) +
      shape('M-106 0 Q0 12 106 0 V13 H-106Z', cloth) +
      line('M-102 2 Q0 12 102 2', darker(cloth, 0.2), 5) +
      line('M-60 9 V13 M0 10 V13 M60 9 V13', '#ffc4b0', 12, { 'stroke-linecap': 'butt' }),
    { at: [230, top_of(full) + 8] },
  );
};
const seam = Array.from({ length: 9 }, (_, n) => line(`M${150 + n * 18} ${top_of(3) + 10} l9 12`, '#e8734a', 4.5)).join(
  '',
);
const dots = (color, r = 13) =>
  Array.from({ length: 56 }, (_, n) =>
    circle(60 + (n % 8) * 48 + (Math.floor(n / 8) % 2) * 24, 30 + Math.floor(n / 8) * 50, r, color),
  ).join('');
const stripes = (color, width = 20) =>
  Array.from({ length: 10 }, (_, n) => line(`M${50 + n * 42} 0 V360`, color, width)).join('');
const signs = (name, size = 44) =>
  Array.from({ length: 24 }, (_, n) =>
    icon(name, { at: [86 + (n % 6) * 60 + (Math.floor(n / 6) % 2) * 28, 74 + Math.floor(n / 6) * 70], size }),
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
      needle: { svg: line('M184 4 L160 50', '#9fb0bd', 6) + oval(184, 4, 4, 6, '#e8734a'), at: [160, 50] },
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
        moves: { needle: { move: Array.from({ length: 11 }, (_, n) => [n * 7, n * 14, n % 2 ? 20 : -8, 'smooth']) } },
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

// --- around the pillow ---------------------------------------------------------------------------------------------
const feather_colors = ['#ffffff', '#ffe0a0', '#c4e1fb', '#ffffff', '#ffc4d2', '#fff1d0', '#cdeebc', '#ffffff'];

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
    oval(220, 536, 104, 12, '#000000', { opacity: 0.14 }) +
    box(138, 190, 164, 332, '#b98456', { round: 8 }) +
    board(128, 180, 16, 356) +
    board(296, 180, 16, 356) +
    [180, 284, 399, 514].map(y => board(128, y, 184, 14)).join('');

/// It can hardly keep its eyes open, and shows that these pillows are for its family.
const sleepy = look =>
  stage({
    size: [180, 190],
    origin: [90, 176],
    acts: { idle: 260, glad: 80 },
    cast: [
      {
        name: 'duckling',
        figure: bird(looks[look], 'upright'),
        at: [90, 176],
        scale: 0.92,
        does: {
          idle: [
            [150, birds.sleep({ frames: 150 })],
            [110, birds.idle({ frames: 110 })],
          ],
          glad: birds.joy({ frames: 40 }),
        },
      },
    ],
  });

export const stuffing_pillows = [
  backdrop('games/tesk_2/duck/rm_duck_game5.png', scene('nursery rug', { land: 'lake', horizon: 300, add: shelf })),
  skeleton('games/tesk_2/duck/mini5/pillow.json', pillows()),
  skeleton('games/tesk_2/duck/mini5/sleepy.json', also_as(sleepy('duckling'), 'skin', sleepy('duckling_wild'))),
  picture('games/tesk_2/duck/mini5/spr_duck_mini5_bar.png', { size: [740, 136], origin: [0, 68], art: bar }),
  strip('sprites/obj_pillowcase.png', { size: [112, 68], frames: designs.map(case_of) }),
  strip('sprites/obj_pillow_feather.png', {
    size: [90, 60],
    frames: feather_colors.map(color => place(props.feather(color), { at: [45, 30] })),
  }),
  picture('sprites/obj_duck_mini5_basket_bot.png', { size: [230, 160], art: basket_back }),
  picture('sprites/obj_duck_mini5_basket_top.png', { size: [230, 260], art: basket_front }),
];
