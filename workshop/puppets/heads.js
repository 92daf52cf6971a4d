// Heads of the four-legged animals, drawn from the front around their middle, about 100 units wide.
//
//   skull     the head without its face; marks lie on it, `back` in their place when it is seen from behind
//   ears      [pivot, drawing around the pivot, turn, the ear from behind] of the right one; the left one is its mirror
//             image unless there is a `left_ear` (and `left_behind`); `ears_over`: they hang in front of the head
//   eyes      [x, y, size, rim, skin around it, kind] twice; the kinds of eyes and smiles are in face.js
//   high, low how far it rises above its middle (70) and hangs below it (56)
//   muzzle, mouth [x, y, half its width, ink, kind], behind (horns...), top (forelock...)
import { darker, line, oval, place, rows, shape } from '../lib/shapes.js';
import { below, pen, rim } from './pen.js';

/// A drawing and its mirror image.
const both = (art, at) => place(art, { at }) + place(art, { at: [-at[0], at[1]], mirror: true });
const nostrils = (x, y, apart, color, rx = 4, ry = 6) =>
  place(oval(0, 0, rx, ry, color), { at: [x - apart, y], turn: 12 }) +
  place(oval(0, 0, rx, ry, color), { at: [x + apart, y], turn: -12 });
const cheeks = (y, apart, color = '#ff8fa3', opacity = 0.5) =>
  oval(-apart - 2, y, 10, 6.5, color, { opacity }) + oval(apart, y, 11, 6.5, color, { opacity });
const skull = (path, color) => shape(path, color, rim(color));

const round_head = 'M0 -46 C34 -46 52 -22 52 4 C52 32 28 44 0 44 C-28 44 -52 32 -52 4 C-52 -22 -34 -46 0 -46Z';
const long_head =
  'M0 -50 C30 -50 42 -34 41 -10 C40 10 35 22 34 36 C32 54 -32 54 -34 36 C-35 22 -40 10 -41 -10 C-42 -34 -30 -50 0 -50Z';
/// A horse's face: broad at the eyes, narrow below them.
const slim_head =
  'M0 -52 C26 -52 37 -36 36 -14 C35 8 27 20 27 40 C27 62 -27 62 -27 40 C-27 20 -35 8 -36 -14 C-37 -36 -26 -52 0 -52Z';

const leaf_ear = (outer, inner) =>
  shape('M0 -7 C18 -23 44 -21 50 -6 C44 13 20 17 0 9Z', outer, rim(outer)) +
  (inner ? shape('M9 -3 C20 -12 36 -12 42 -5 C36 5 20 8 9 4Z', inner) : '');
const corner_ear = (outer, inner) =>
  shape('M-14 8 C-10 -20 6 -36 22 -34 C28 -16 24 4 12 18Z', outer, rim(outer)) +
  (inner ? shape('M-4 5 C0 -14 8 -24 18 -25 C20 -14 18 0 10 11Z', inner) : '');
const tall_ear = (length, width, outer, inner) =>
  shape(
    `M${-width} 6 C${-width * 1.2} ${-length * 0.6} ${-width * 0.5} ${-length} 0 ${-length} ` +
      `C${width * 0.5} ${-length} ${width * 1.2} ${-length * 0.6} ${width} 6Z`,
    outer,
    rim(outer),
  ) +
  (inner
    ? shape(
        `M${-width * 0.5} 2 ` +
          `C${-width * 0.7} ${-length * 0.55} ${-width * 0.3} ${-length * 0.84} 0 ${-length * 0.84} ` +
          `C${width * 0.3} ${-length * 0.84} ${width * 0.7} ${-length * 0.55} ${width * 0.5} 2Z`,
        inner,
      )
    : '');

/// One whose tip has fallen over.
const tipped_ear = (outer, inner) =>
  shape(
    'M-12 6 C-15 -22 -8 -42 8 -44 C26 -46 38 -32 38 -16 C28 -16 20 -22 12 -20 C13 -8 14 0 12 6Z',
    outer,
    rim(outer),
  ) +
  (inner ? shape('M-6 2 C-8 -16 -4 -28 4 -31 C6 -24 6 -8 6 2Z', inner) : '') +
  line('M4 -33 C12 -30 14 -26 12 -20', pen(outer), 2);

/// Curls along a line of places, as wool or a tuft.
const curls = (places, color) =>
  places.map(([x, y, r]) => oval(x, y, r + 1.5, r + 1.5, pen(color))).join('') +
  places.map(([x, y, r]) => oval(x, y, r, r, color)).join('');

const bovine = (skin, muzzle, ink) => ({
  muzzle: oval(-3, 30, 42, 25, muzzle) + nostrils(-3, 23, 16, ink, 4.5, 6.5),
  mouth: [-3, 38, 15, darker(ink, 0.25), 'broad'],
  eyes: rows([-21, -8, 9.6, darker(skin, 0.12), skin, 'round'], [18, -8, 10.4, darker(skin, 0.12), skin, 'round']),
});

export const heads = {
  cow: {
    ...bovine('#fffdf8', '#ffb9ae', '#d9776e'),
    behind: both(
      shape('M-8 12 C5 -1 3 -15 -5 -21 C-11 -13 -17 -5 -24 0Z', '#f0c987', rim('#f0c987')) +
        shape('M1 -12 C0 -17 -2 -19 -5 -21 C-7 -18 -9 -15 -11 -13Z', '#d9a95f'),
      [38, -46],
    ),
    ears: [[38, -20], leaf_ear('#4a4543', '#ffb9ae'), 10, leaf_ear('#4a4543')],
    left_ear: leaf_ear('#f1ece4', '#ffb9ae'),
    skull: skull(long_head, '#fffdf8'),
    marks: shape('M4 -50 C31 -50 42 -34 41 -10 C40 6 37 14 35.5 26 C22 24 8 12 6 -6 C4 -22 0 -36 4 -50Z', '#4a4543'),
    back: shape('M-16 -48 C10 -54 42 -40 41 -10 C40 6 37 14 35.5 26 C6 26 -16 -6 -16 -48Z', '#4a4543'),
    eyes: rows([-22, -10, 11.5, '#e8e2da', '#fffdf8', 'gentle'], [19, -10, 12.5, '#fff', '#4a4543', 'gentle']),
    top: curls(rows([-9, -48, 9], [10, -46, 9], [1, -53, 11]), '#fffdf8'),
  },
  ox: {
    high: 74,
    ...bovine('#b9754a', '#f1cda4', '#b07a52'),
    behind: both(
      shape('M-20 14 C2 16 26 2 22 -26 C18 -34 14 -32 12 -26 C10 -10 -4 -2 -22 -4Z', '#f3e3c3', rim('#f3e3c3')) +
        shape('M20 -8 C23 -14 23 -20 22 -26 C18 -34 14 -32 12 -26 C12 -20 10 -15 8 -12Z', '#8d7355'),
      [42, -38],
    ),
    ears: [[38, -14], leaf_ear('#a5653d', '#e8b58a'), 20, leaf_ear('#a5653d')],
    skull: skull(long_head, '#b9754a'),
    marks: shape('M-8 -50 C-2 -30 -8 -10 -14 12 L10 12 C4 -10 2 -30 8 -50Z', '#e9c49a'),
    top: curls(rows([-14, -44, 10], [14, -43, 10], [0, -49, 13]), '#7d4a2b'),
  },
  pig: {
    ears: [[28, -34], corner_ear('#f59bac', '#ef7f95'), 14, corner_ear('#f08fa2')],
    skull: skull(round_head, '#ffbcc8'),
    marks: cheeks(17, 35),
    muzzle:
      oval(-4, 13, 21, 15, '#f58ea2') +
      oval(-4, 11, 19, 12.5, '#ffa3b4') +
      oval(-11, 11, 3.6, 6, '#c75d74') +
      oval(4, 11, 3.6, 6, '#c75d74'),
    mouth: [-3, 31, 13, '#b3566a', 'merry'],
    eyes: rows([-25, -8, 9.5, '#f5a3b2', '#ffbcc8', 'button'], [19, -8, 10.2, '#f5a3b2', '#ffbcc8', 'button']),
  },
  horse: {
    high: 80,
    behind: shape('M-6 -56 C34 -58 52 -20 44 44 C38 34 30 10 20 -4Z', '#5f3b25'),
    ears: [[19, -46], tall_ear(30, 10, '#bd7a41', '#f0c396'), 16, tall_ear(30, 10, '#a5662f')],
    skull: skull(slim_head, '#cf8b4e'),
    marks: shape('M-7 -40 C-3 -20 -8 0 -9 22 L5 22 C3 0 2 -20 4 -40Z', '#fff3e2'),
    back: shape('M-14 -50 C20 -56 30 -20 18 46 C0 40 -14 0 -14 -50Z', '#5f3b25'),
    muzzle: oval(-2, 38, 29, 20, '#f0c396') + nostrils(-2, 34, 12, '#a8683a', 3.6, 5.5),
    mouth: [-2, 46, 11, '#8a532c', 'aside'],
    eyes: rows([-22, -9, 10, '#b57539', '#cf8b4e', 'almond'], [19, -9, 11, '#b57539', '#cf8b4e', 'almond']),
    top: shape(
      'M-14 -48 C-8 -62 14 -60 20 -46 C18 -30 8 -22 -6 -20 C-2 -28 -4 -34 -8 -36 ' +
        'C-10 -32 -14 -30 -20 -30 C-15 -36 -15 -42 -14 -48Z',
      '#5f3b25',
    ),
  },
  donkey: {
    high: 102,
    ears: [[20, -44], tall_ear(54, 12, '#8f8b92', '#e9d8d2'), 18, tall_ear(54, 12, '#7d7980')],
    left_ear: tipped_ear('#8f8b92', '#e9d8d2'),
    left_behind: tipped_ear('#7d7980'),
    skull: skull(slim_head, '#a7a3aa'),
    marks: oval(-21, -9, 14, 17, '#c6c1c7') + oval(18, -9, 15, 18, '#c6c1c7'),
    back: shape('M-8 -52 C10 -54 14 -20 4 30 C-6 10 -10 -20 -8 -52Z', '#5b565e'),
    muzzle: oval(-2, 38, 30, 21, '#f2eeea') + nostrils(-2, 34, 12, '#8d8288', 3.6, 5.5),
    mouth: [-2, 45, 13, '#6d6267', 'toothy'],
    eyes: rows([-21, -10, 10, '#aaa5ac', '#c6c1c7', 'puppy'], [18, -10, 11, '#aaa5ac', '#c6c1c7', 'puppy']),
    top: shape(
      'M-12 -46 C-14 -62 -2 -58 0 -64 C6 -58 16 -60 14 -46 C10 -36 2 -40 0 -34 C-4 -40 -10 -38 -12 -46Z',
      '#5b565e',
    ),
  },
  reindeer: {
    high: 112,
    behind: both(
      line('M0 14 C2 -10 14 -22 16 -46 M8 -12 C22 -16 30 -24 32 -38 M16 -30 C10 -38 6 -44 6 -54', '#8a5f3c', 9),
      [20, -50],
    ),
    ears: [[34, -26], leaf_ear('#a8754a', '#f3c9ae'), 4, leaf_ear('#966640')],
    skull: skull(long_head, '#b98355'),
    marks: oval(-2, 18, 25, 30, '#d9ae80') + cheeks(16, 27, '#f08f78', 0.45),
    back: oval(2, -4, 26, 34, '#a8754a'),
    muzzle:
      oval(-2, 32, 29, 21, '#f3dcc0') +
      oval(-2, 20, 14, 10, '#5a3a2c') +
      oval(-6, 16, 5, 3, '#ffffff', { opacity: 0.5 }),
    mouth: [-2, 39, 12, '#8a5a3c'],
    eyes: rows([-21, -10, 11, '#f3dcc0', '#b98355', 'berry'], [18, -10, 12, '#f3dcc0', '#b98355', 'berry']),
    top: curls(rows([-8, -46, 8], [8, -46, 8], [0, -51, 9]), '#f3dcc0'),
  },
  sheep: {
    ears: [[34, -8], leaf_ear('#8a6a5a', '#d9a79a'), 24, leaf_ear('#7b5d4e')],
    skull: skull(
      'M0 -42 C26 -42 38 -26 37 -4 C36 22 22 46 0 46 C-22 46 -36 22 -37 -4 C-38 -26 -26 -42 0 -42Z',
      '#9c7a68',
    ),
    back: curls(rows([-24, 0, 18], [24, 0, 18], [0, 14, 22], [0, -18, 24]), '#fff8ea'),
    muzzle:
      oval(-2, 27, 20, 15, '#bb9a87') +
      shape('M-9 18 Q-2 14 5 18 Q3 26 -2 27 Q-7 26 -9 18Z', '#5e4438') +
      line('M-2 27 v5', '#5e4438', 2.5),
    mouth: [-2, 32, 9, '#5e4438', 'paws'],
    eyes: rows([-17, -4, 10, '#7b5d4e', '#9c7a68', 'round'], [15, -4, 10.5, '#7b5d4e', '#9c7a68', 'round']),
    top: curls(rows([-32, -26, 12], [32, -26, 12], [-20, -38, 14], [20, -38, 14], [0, -44, 16]), '#fff8ea'),
  },
  goat: {
    high: 84,
    low: 76,
    behind: both(
      shape('M-12 20 C-14 -4 -2 -24 18 -30 C24 -28 22 -24 18 -22 C8 -14 6 2 6 20Z', '#b99b77', rim('#b99b77')) +
        line('M-9 6 l13 4 M-6 -6 l12 6 M2 -16 l10 7', '#98795a', 2.5),
      [20, -50],
    ),
    ears: [[32, -22], leaf_ear('#e3d7c6', '#f3b9ad'), 30, leaf_ear('#d6c8b4')],
    skull: skull(
      'M0 -48 C27 -48 39 -32 38 -10 C37 10 28 24 26 36 C22 52 -22 52 -26 36 ' +
        'C-28 24 -37 10 -38 -10 C-39 -32 -27 -48 0 -48Z',
      '#f7f1e6',
    ),
    marks: shape('M6 -48 C28 -46 39 -32 38 -10 C37 8 31 18 28 28 C14 20 4 0 6 -48Z', '#b98f68'),
    back: shape('M4 -48 C28 -46 39 -32 38 -10 C38 0 36 8 33 15 C18 6 2 -22 4 -48Z', '#b98f68'),
    muzzle:
      shape('M-12 44 C-8 58 -4 64 0 74 C4 64 8 58 12 44Z', '#e3d7c6') +
      oval(-2, 32, 23, 17, '#fbe3d4') +
      nostrils(-2, 25, 8, '#b3776a', 3, 4.5),
    mouth: [-2, 37, 11, '#9c6257', 'aside'],
    eyes: rows([-21, -8, 10, '#e0d6c8', '#f7f1e6', 'goat'], [19, -8, 11, '#fff', '#b98f68', 'goat']),
    top: curls(rows([-8, -46, 8], [8, -46, 8], [0, -50, 9]), '#fffaf1'),
  },
  lama: {
    high: 88,
    ears: [
      [18, -46],
      shape('M-9 10 C-14 -14 -4 -30 10 -38 C14 -24 14 -6 9 10Z', '#e9d2ac', rim('#e9d2ac')) +
        shape('M-4 6 C-6 -10 0 -20 8 -27 C9 -16 8 -4 5 6Z', '#f3b9a4'),
      12,
      shape('M-9 10 C-14 -14 -4 -30 10 -38 C14 -24 14 -6 9 10Z', '#dcc196', rim('#dcc196')),
    ],
    skull: skull(
      'M0 -46 C26 -46 36 -30 35 -10 C35 12 28 42 0 42 C-28 42 -35 12 -35 -10 C-36 -30 -26 -46 0 -46Z',
      '#f6e6c8',
    ),
    marks: cheeks(14, 24, '#f6a98f', 0.45),
    muzzle:
      oval(-2, 20, 22, 17, '#fff6e6') +
      shape('M-9 11 Q-2 7 5 11 Q3 18 -2 19 Q-7 18 -9 11Z', '#7a5a48') +
      line('M-2 19 v5', '#7a5a48', 2.5),
    mouth: [-2, 24, 9, '#7a5a48', 'paws'],
    eyes: rows([-20, -8, 9.5, '#e2cda6', '#f6e6c8', 'berry'], [17, -8, 10.5, '#e2cda6', '#f6e6c8', 'berry']),
    top: curls(rows([-20, -40, 12], [20, -40, 12], [-9, -50, 13], [11, -50, 13], [0, -42, 13]), '#fff6e6'),
  },
  dog: {
    high: 52,
    ears_over: true,
    ears: [
      [36, -32],
      shape('M-10 -6 C6 -16 24 -6 24 20 C24 44 12 54 4 50 C-6 44 -4 16 -14 8Z', '#a5642f', rim('#a5642f')) +
        shape('M2 2 C12 2 17 14 17 26 C16 38 11 44 7 42 C2 36 4 14 2 2Z', '#8f5324'),
      0,
      shape('M-10 -6 C6 -16 24 -6 24 20 C24 44 12 54 4 50 C-6 44 -4 16 -14 8Z', '#a5642f', rim('#a5642f')),
    ],
    skull: skull(round_head, '#e9ac5f'),
    marks:
      shape('M-8 -46 C-6 -26 -16 0 -26 24 C-14 44 12 44 22 24 C12 0 4 -26 6 -46Z', '#fff4e0') +
      cheeks(18, 36, '#f48a5c', 0.35),
    muzzle:
      oval(-2, 18, 25, 18, '#fffaf0') +
      shape('M-14 4 C-14 -5 10 -5 10 4 C10 12 2 16 -2 16 C-6 16 -14 12 -14 4Z', '#43302a') +
      oval(-6, 2, 4, 2.4, '#fff', { opacity: 0.5 }) +
      line('M-2 16 v7', '#43302a', 2.8),
    mouth: [-2, 23, 13, '#43302a', 'panting'],
    eyes: rows([-23, -8, 10, '#d2954a', '#e9ac5f', 'puppy'], [19, -8, 11, '#d2954a', '#e9ac5f', 'puppy']),
  },
  cat: {
    ears: [
      [29, -32],
      shape('M-18 8 C-14 -14 2 -32 18 -36 C22 -18 20 2 14 16Z', '#f2a24b', rim('#f2a24b')) +
        shape('M-8 6 C-4 -10 4 -20 13 -24 C15 -12 14 0 10 10Z', '#ffc4b4'),
      6,
      shape('M-18 8 C-14 -14 2 -32 18 -36 C22 -18 20 2 14 16Z', '#e08f39', rim('#e08f39')),
    ],
    skull: below(round_head, '#f7b25f', 4) + shape(round_head, '#f7b25f'), // one body with the neck, so no hard shadow
    marks: shape(
      'M-4 -46 L-2 -26 L4 -46Z M-19 -43 L-13 -28 L-10 -45Z M11 -45 L12 -28 L20 -42Z M52 -4 ' +
        'L38 0 L52 6Z M50 14 L38 14 L46 24Z M-52 -4 L-40 0 L-52 6Z M-50 14 L-40 14 L-46 24Z',
      '#dc8430',
    ),
    back: shape('M-4 -46 L0 -14 L5 -46Z M-22 -42 L-14 -14 L-11 -45Z M13 -45 L14 -14 L23 -41Z', '#dc8430'),
    muzzle:
      line('M-26 14 l-26 -5 M-26 20 l-27 3 M22 14 l26 -5 M22 20 l27 3', '#fff', 2) +
      oval(-11, 20, 12, 9.5, '#fff6e8') +
      oval(7, 20, 12, 9.5, '#fff6e8') +
      shape('M-8 10 Q-2 7 4 10 Q2 16 -2 17 Q-6 16 -8 10Z', '#f07c7c'),
    mouth: [-2, 21, 9, '#8a4a2f', 'paws'],
    eyes: rows([-23, -7, 11, '#dc9440', '#f7b25f', 'cat'], [19, -7, 12, '#dc9440', '#f7b25f', 'cat']),
  },
  rabbit: {
    high: 108,
    ears: [[16, -38], tall_ear(66, 12.5, '#dcd5cf', '#ffc0c0'), 10, tall_ear(66, 12.5, '#cdc4bd')],
    skull: skull(
      'M0 -42 C30 -42 46 -22 46 4 C46 30 26 42 0 42 C-26 42 -46 30 -46 4 C-46 -22 -30 -42 0 -42Z',
      '#ece6e1',
    ),
    marks: cheeks(16, 31, '#ff9aa8', 0.5),
    muzzle:
      box_teeth() +
      oval(-10, 18, 11, 9, '#fffdfa') +
      oval(6, 18, 11, 9, '#fffdfa') +
      shape('M-8 8 Q-2 5 4 8 Q2 14 -2 15 Q-6 14 -8 8Z', '#f58a94'),
    mouth: [-2, 20, 8, '#8d6a66', 'paws'],
    eyes: rows([-24, -6, 10.5, '#d3cac3', '#ece6e1', 'berry'], [20, -6, 11.5, '#d3cac3', '#ece6e1', 'berry']),
  },
};

function box_teeth() {
  return shape('M-7 24 h4.5 v9 q-4.5 1 -4.5 -2Z M-1.5 24 h4.5 v7 q0 3 -4.5 2Z', '#fff', {
    stroke: '#d8cfc8',
    'stroke-width': 0.8,
  });
}
