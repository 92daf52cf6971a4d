// The four-legged animals: proportions, colours and marks. A coat's colours stand in heads.js, too, the wool's in wool.js,
// and some in films, as those of a dyed foal: search for a colour before you change it.
//
//   skin, shade      near legs and trunk, far legs        body, legs    their measures; tail: a drawing around its root
//   body.build       how far withers and croup rise above the back's line, how hollow it is, how far the belly is tucked up
//   manner, sits     what it does while it waits, see `manners` in motions.js, and how far it sits down for it
//   carries  how low it holds its neck while it waits, and how high its chin, in degrees
//   head.at          measured outwards and up from the trunk's end; `neck` is its width, `mane` what grows on it
//   head.slim        the head is hardly wider than the neck
//   marks(y, away), chest(y, wide)   drawn on the trunk, whose middle is at height y: on all fours, and upright
import { heads } from './heads.js';
import { line, oval, shape } from '../lib/shapes.js';
import { below, pen, rim, strand } from './pen.js';

const tufted_tail = (skin, tuft) =>
  strand('M0 0 q16 10 10 46', skin, 7, 8) + shape('M10 40 C2 50 2 66 10 74 C20 66 20 50 10 40Z', tuft, rim(tuft));
const hair_tail = color =>
  shape('M-6 -2 C10 -10 32 4 27 38 C26 52 22 60 17 66 L15 58 C14 66 12 70 8 76 C5 52 6 30 -6 10Z', color, rim(color)) +
  line('M8 8 Q18 28 14 54', pen(color), 2);
const woolly_tail = color =>
  shape('M-8 10 C-18 6 -16 -8 -6 -8 C-4 -18 12 -18 14 -8 C24 -6 22 8 12 10 C8 16 -4 16 -8 10Z', color, rim(color));
const stub_tail = (color, r = 13) => oval(6, 2, r, r * 0.9, color, rim(color));

/// Little arcs all over the trunk.
const fleece = (y, color) =>
  [
    [-58, -18],
    [-22, -28],
    [16, -28],
    [54, -16],
    [-40, 6],
    [-4, 0],
    [34, 4],
    [64, 12],
    [-18, 28],
    [18, 28],
  ]
    .map(([x, dy]) => line(`M${x - 11} ${y + dy} a11 11 0 0 1 22 0`, color, 4))
    .join('');

export const animals = {
  cow: {
    carries: [3, 0],
    manner: 'cud',
    skin: '#fffdf8',
    shade: '#ddd6cc',
    body: { length: 168, height: 98, build: { withers: 0.04, back: 0.03, croup: 0.1, tuck: 0.02 } },
    legs: { length: 50, width: 27, hoof: '#6b5448', foot: 'cloven' },
    head: { drawing: heads.cow, at: [-1, 57] },
    tail_hangs: true,
    tail: tufted_tail('#f1ece4', '#4a4543'),
    marks: (y, away) =>
      oval(-22, y - 40, 30, 26, '#4a4543') +
      oval(62, y - 20, 28, 27, '#4a4543') +
      (away ? '' : oval(14, y + 29, 19, 12, '#4a4543')),
    chest: (y, wide) => oval(-wide, y - 26, 26, 24, '#4a4543') + oval(wide, y + 28, 24, 26, '#4a4543'),
  },
  ox: {
    carries: [13, 0],
    manner: 'cud',
    skin: '#b9754a',
    shade: '#935a37',
    body: { length: 176, height: 108, build: { withers: 0.2, back: 0.02, croup: 0.02, tuck: 0.12 } },
    legs: { length: 48, width: 31, hoof: '#4f392d', foot: 'cloven' },
    head: { drawing: heads.ox, at: [-3, 50], size: 1.04 },
    tail_hangs: true,
    tail: tufted_tail('#a5653d', '#7d4a2b'),
    marks: y => oval(14, y + 52, 44, 20, '#c98d62'),
  },
  pig: {
    carries: [4, 0],
    manner: 'sniff',
    skin: '#ffbcc8',
    shade: '#f29cae',
    body: { length: 158, height: 108, build: { withers: -0.02, back: -0.05, croup: -0.04, tuck: 0 } },
    legs: { length: 36, width: 27, hoof: '#c0697c', foot: 'cloven' },
    head: { drawing: heads.pig, at: [-4, 36] },
    tail: strand('M0 6 C14 -8 24 4 16 12 C8 18 4 6 16 2 C24 0 28 4 30 8', '#f79fb1', 5, 6),
    marks: () => '',
  },
  horse: {
    carries: [-5, -4],
    manner: 'toss',
    skin: '#cf8b4e',
    shade: '#ad6f38',
    body: { length: 160, height: 86, build: { withers: 0.12, back: 0, croup: 0.08, tuck: 0.22 } },
    legs: { length: 72, width: 23, hoof: '#4f392d', haunch: 1.45 },
    head: { drawing: heads.horse, at: [2, 92] },
    neck: 44,
    mane: '#5f3b25',
    tail_hangs: true,
    tail: hair_tail('#5f3b25'),
    marks: () => '',
  },
  donkey: {
    carries: [10, 4],
    manner: 'listen',
    skin: '#a7a3aa',
    shade: '#87838a',
    body: { length: 150, height: 86, build: { withers: 0.02, back: -0.02, croup: 0.04, tuck: 0.06 } },
    legs: { length: 56, width: 22, hoof: '#55505a', haunch: 1.4 },
    head: { drawing: heads.donkey, at: [0, 72] },
    neck: 42,
    mane: '#5b565e',
    tail_hangs: true,
    tail: tufted_tail('#948f97', '#5b565e'),
    marks: y => oval(0, y + 46, 70, 26, '#d9d4d2'),
  },
  reindeer: {
    carries: [-3, 0],
    manner: 'toss',
    skin: '#b98355',
    shade: '#966640',
    body: { length: 148, height: 84, build: { withers: 0.14, back: 0.04, croup: 0.02, tuck: 0.2 } },
    legs: { length: 62, width: 21, hoof: '#4f392d', haunch: 1.4, foot: 'cloven' },
    head: { drawing: heads.reindeer, at: [2, 70] },
    neck: 44,
    mane: '#f3e3cc',
    tail: stub_tail('#f3e3cc', 12),
    marks: y => oval(0, y + 46, 64, 22, '#e0bd94'),
  },
  sheep: {
    carries: [10, 3],
    manner: 'cud',
    skin: '#fff8ea',
    shade: '#7b5d4e',
    leg: '#8a6a5a',
    body: { length: 150, height: 104, fluffy: true },
    legs: { length: 42, width: 20, hoof: '#4f3a30', foot: 'cloven' },
    head: { drawing: heads.sheep, at: [3, 46] },
    tail: stub_tail('#fff8ea', 16),
    marks: y => fleece(y, '#eadfc8'),
    chest: y => fleece(y, '#eadfc8'),
  },
  goat: {
    carries: [-4, -5],
    manner: 'cud',
    skin: '#f7f1e6',
    shade: '#d8cdbc',
    body: { length: 144, height: 84, build: { withers: 0.04, back: 0.05, croup: 0.08, tuck: 0.08 } },
    legs: { length: 52, width: 20, hoof: '#6b5448', foot: 'cloven' },
    head: { drawing: heads.goat, at: [0, 62] },
    neck: 38,
    tail:
      below('M1 -8 C6 -18 14 -22 20 -18 C19 -10 16 -3 12 3', '#f7f1e6', 4.4) +
      shape('M-4 6 C0 -18 14 -22 20 -18 C18 -6 10 6 4 12Z', '#f7f1e6'),
    marks: y => oval(28, y - 24, 42, 29, '#b98f68'),
    chest: (y, wide) => oval(wide, y - 10, 24, 30, '#b98f68'),
  },
  lama: {
    carries: [-5, -3],
    manner: 'cud',
    skin: '#fff0d6',
    shade: '#dcc196',
    body: { length: 138, height: 92, fluffy: true },
    legs: { length: 60, width: 23, hoof: '#7a5a48', foot: 'cloven' },
    head: { drawing: heads.lama, at: [4, 122], size: 0.92, slim: true },
    neck: 46,
    tail: woolly_tail('#f9e7c6'),
    marks: y => fleece(y, '#ecd9b6'),
    chest: y => fleece(y, '#ecd9b6'),
  },
  dog: {
    carries: [-3, -3],
    manner: 'wag',
    sits: 1,
    skin: '#e9ac5f',
    shade: '#c98a42',
    body: { length: 128, height: 74, build: { withers: 0.08, back: 0.04, croup: 0, tuck: 0.24 } },
    legs: { length: 42, width: 21, hoof: '#fff4e0', foot: 'paw' },
    head: { drawing: heads.dog, at: [-2, 52], size: 0.96 },
    neck: 40,
    tail:
      below('M0 -8 C6 -24 18 -40 34 -44 C40 -36 33 -14 16 2', '#e9ac5f', 3.6) +
      shape('M-6 8 C-2 -14 14 -40 34 -44 C40 -36 30 -8 6 12Z', '#e9ac5f') +
      shape('M20 -36 C26 -42 30 -44 34 -44 C40 -38 34 -26 28 -18Z', '#fff4e0'),
    marks: y => oval(-6, y + 38, 50, 16, '#fff4e0') + oval(30, y - 24, 30, 18, '#a5642f'),
  },
  cat: {
    manner: 'purr',
    skin: '#f7b25f',
    shade: '#dc8f3c',
    body: { length: 122, height: 66, build: { withers: 0.06, back: 0.03, croup: 0.1, tuck: 0.2 } },
    legs: { length: 38, width: 18, hoof: '#fff6e8', foot: 'paw' },
    head: { drawing: heads.cat, at: [-2, 46], size: 0.9 },
    neck: 34,
    tail: strand('M0 6 C30 10 40 -14 30 -38 q-4 -14 6 -18', '#f7b25f', 13, 34) + line('M33 -50 l3 -6', '#dc8430', 13),
    marks: y =>
      ['M-30 -50 q6 22 0 30', 'M-6 -50 q6 24 0 32', 'M18 -50 q6 22 0 30', 'M40 -46 q6 18 0 26']
        .map(d =>
          line(
            d.replace(/M(\S+) (\S+)/, (_, a, b) => `M${a} ${+b + y + 12}`),
            '#dc8430',
            8,
          ),
        )
        .join(''),
  },
  rabbit: {
    manner: 'sniff',
    sits: 1,
    skin: '#ece6e1',
    shade: '#cdc4bd',
    body: { length: 104, height: 78, build: { withers: -0.2, back: -0.12, croup: 0.26, tuck: -0.02 } },
    legs: { length: 24, width: 20, hoof: '#fffdfa', foot: 'paw', haunch: 1.5 },
    head: { drawing: heads.rabbit, at: [-2, 50], size: 0.88 },
    tail: stub_tail('#fffdfa', 13),
    marks: (y, away) => (away ? '' : oval(30, y + 12, 27, 29, '#ece6e1', rim('#ece6e1'))),
  },
};
