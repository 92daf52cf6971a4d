// The birds: their colours, bodies and heads. See birds.js for how they are put together.
//
//   trunk     the body's outline, looking left      tail, wings    drawings around their root, pointing right
//   at        places: joint (of the neck), head, shoulder, rump, hip; `wide`, `high` of the box and the body's middle
//   head      around its middle: skull, beak by mouth name, eyes, crest (above), under (wattle), face and nape (marks)
import { rim, strand } from './pen.js';
import { darker, lighter, line, oval, place, rows, shape } from '../lib/shapes.js';

const edge = color => ({ stroke: color, 'stroke-width': 2, 'stroke-linejoin': 'round' });
/// Where it grows out of the neck it has no edge.
const round_skull = (color, rx = 34, ry = 33, neck = 0) =>
  oval(0, 0, rx, ry, color, rim(color)) + (neck ? oval(neck * 0.1, ry - 5, neck, 9, color) : '');
const cheeks = (y = 9, apart = 23, color = '#ff8f8f') =>
  oval(-apart - 2, y, 7, 5, color, { opacity: 0.5 }) + oval(apart, y, 7.5, 5, color, { opacity: 0.5 });
const eyes_on = (skin, kind, size = 8.5, apart = 15, y = -6) => [
  [-apart - 2, y, size, darker(skin, 0.12), skin, kind],
  [apart - 2, y, size + 0.6, darker(skin, 0.12), skin, kind],
];

/// A beak seen from the front, closed or open, under the names that face.js uses for mouths.
function pointed(color, w = 12, y = 4, lower = darker(color, 0.14)) {
  const upper = shape(
    `M${-w - 2} ${y + 5} C${-w * 0.7} ${y - 8} ${-6} ${y - 9} -2 ${y - 9} ` +
      `C2 ${y - 9} ${w * 0.7 - 4} ${y - 8} ${w - 2} ${y + 5} ` +
      `Q${w * 0.3 - 2} ${y + 7} -2 ${y + 13} Q${-w * 0.3 - 2} ${y + 7} ${-w - 2} ${y + 5}Z`,
    color,
    rim(color),
  );
  const shine = oval(-5, y - 3, 3, 2, '#fff', { opacity: 0.5 });
  const under = (drop, wide = 0.7) =>
    shape(
      `M${-w * wide - 2} ${y + 4} Q-2 ${y + 10 + drop} ${w * wide - 2} ${y + 4} ` +
        `Q-2 ${y + 16 + drop * 1.7} ${-w * wide - 2} ${y + 4}Z`,
      lower,
      rim(lower),
    );
  const inside = drop =>
    shape(`M${-w * 0.72 - 2} ${y + 3} Q-2 ${y + 14 + drop * 1.6} ${w * 0.72 - 2} ${y + 3}Z`, '#a8433f');
  const opened = drop => inside(drop) + under(drop) + upper + shine;
  const closed = under(0) + upper + shine;
  return { smile: closed, laugh: opened(9), open: opened(6), chew: opened(2), sad: closed, sour: closed };
}
/// A duck's bill: broad and round, with its own kind of smile.
function bill(color, w = 20, y = 8) {
  const ink = darker(color, 0.4);
  const upper =
    shape(
      `M${-w - 2} ${y + 2} C${-w * 0.8} ${y - 7} -9 ${y - 12} -2 ${y - 12} ` +
        `C5 ${y - 12} ${w * 0.8 - 4} ${y - 7} ${w - 2} ${y + 2} ` +
        `C${w - 1} ${y + 10} ${-w - 3} ${y + 10} ${-w - 2} ${y + 2}Z`,
      color,
      rim(color),
    ) +
    oval(-7, y - 5, 1.6, 2.6, ink) +
    oval(3, y - 5, 1.6, 2.6, ink);
  const under = drop =>
    shape(
      `M${-w * 0.8 - 2} ${y + 3} ` +
        `C${-w * 0.7} ${y + 10 + drop * 1.4} ${w * 0.7 - 4} ${y + 10 + drop * 1.4} ${w * 0.8 - 2} ${y + 3}Z`,
      darker(color, 0.14),
      rim(color),
    ) + (drop ? oval(-2, y + 6 + drop * 0.4, w * 0.5, drop * 0.55, '#d4645c') : '');
  const smile = line(`M${-w + 1} ${y + 2} Q-2 ${y + 10} ${w - 5} ${y + 2}`, ink, 2.2);
  return {
    smile: under(2) + upper + smile,
    laugh: under(14) + upper,
    open: under(9) + upper,
    chew: under(5) + upper,
    sad: under(1) + upper,
    sour: under(1) + upper,
  };
}

/// Drop-shaped wings with feathers: folded along the body, or spread as a fan above it.
const wings = (color, tips = darker(color, 0.12), length = 58, bands = '') => ({
  folded:
    shape(
      `M-10 -2 C-8 -20 18 -22 ${length * 0.7} -8 C${length} 0 ${length * 1.05} 8 ${length} 10 ` +
        `C${length * 0.9} 14 ${length * 0.85} 12 ${length * 0.8} 12 ` +
        `C${length * 0.78} 20 ${length * 0.66} 22 ${length * 0.58} 19 ` +
        `C${length * 0.5} 27 ${length * 0.32} 28 ${length * 0.28} 24 C4 28 -12 16 -10 -2Z`,
      color,
      edge(tips),
    ) +
    line(`M${length * 0.36} 12 q8 5 14 2 M${length * 0.08} 12 q8 6 15 3 M${length * 0.22} 0 q8 5 15 2`, tips, 2.6) +
    bands,
  spread:
    shape(
      `M-12 6 C-14 -22 -6 -${length * 0.9} 12 -${length * 1.25} ` +
        `C20 -${length * 1.32} 24 -${length * 1.2} 24 -${length * 1.1} ` +
        `C34 -${length * 1.2} 42 -${length * 1.08} 40 -${length * 0.94} ` +
        `C50 -${length * 0.98} 56 -${length * 0.84} 50 -${length * 0.7} ` +
        `C60 -${length * 0.7} 62 -${length * 0.54} 54 -${length * 0.44} ` +
        `C60 -${length * 0.36} 54 -16 40 -8 C26 8 0 18 -12 6Z`,
      color,
      edge(tips),
    ) +
    line(
      `M24 -${length * 1.06} Q16 -${length * 0.7} 14 -${length * 0.5} M40 -${length * 0.9} ` +
        `Q28 -${length * 0.6} 24 -${length * 0.4} M50 -${length * 0.66} ` +
        `Q38 -${length * 0.46} 32 -${length * 0.26}`,
      tips,
      2.6,
    ),
});

const comb = (color = '#e8483f') =>
  shape(
    'M-16 -24 C-24 -34 -20 -44 -12 -42 C-12 -54 2 -56 4 -45 C12 -52 20 -42 14 -34 C20 -28 14 -22 10 -22Z',
    color,
    rim(color),
  );
const wattle = (color = '#e8483f') => oval(-7, 21, 5, 8, color, rim(color)) + oval(3, 21, 5, 8, color, rim(color));
const hen_tail = (color, tips = darker(color, 0.08)) =>
  rows([-8, -40, 12, 26, 4], [6, -38, 12, 26, 26], [16, -26, 11, 24, 52])
    .map(([x, y, w, h, turn]) => place(oval(0, 0, w, h, tips, rim(tips)), { at: [x, y], turn }))
    .join('') + oval(-2, -8, 20, 18, color);
/// The long curved feathers of a rooster.
const rooster_tail = colors =>
  colors
    .map((color, n) =>
      place(
        shape(
          'M-8 6 C-14 -40 10 -76 44 -70 C60 -66 62 -48 54 -36 C50 -50 34 -54 24 -44 C12 -32 10 -10 10 8Z',
          color,
          rim(color),
        ),
        { turn: n * 21 - 12, scale: 1 - n * 0.07 },
      ),
    )
    .join('');

const hen_body =
  'M-56 -88 C-60 -48 -36 -24 2 -24 C44 -24 66 -52 70 -96 C71 -112 58 -112 48 -104 ' +
  'C34 -92 12 -96 -4 -104 C-26 -116 -54 -114 -56 -88Z';
const hen = ({ skin, wing = skin, tips = darker(wing, 0.13), breast, tail = hen_tail(skin, wing), face = '' }) => ({
  skin,
  trunk: hen_body,
  wings: wings(wing, tips),
  tail,
  legs: { length: 34, width: 6, color: '#f2a03d' },
  fan: place(tail, { at: [-4, -6] }),
  breast: breast ? oval(-50, -66, 34, 44, breast) : '',
  marks: oval(4, -22, 52, 16, '#000', { opacity: 0.07 }),
  chest: breast ? oval(0, 8, 30, 42, breast) : '',
  at: { joint: [-34, -88], head: [-36, -124], shoulder: [-6, -72], rump: [52, -92], wide: 98 },
  peck: { lean: 46, bend: 84, low: 21 },
  neck: shape(
    'M-66 -118 C-68 -100 -66 -86 -60 -74 q4 12 13 5 q5 13 14 3 q6 12 14 0 q8 8 13 -8 ' +
      'C-2 -90 -6 -106 -6 -118 C-14 -146 -58 -146 -66 -118Z',
    skin,
    rim(skin),
  ),
  head: {
    skull: round_skull(skin, 34, 33, 23),
    crest: comb(),
    under: wattle(),
    beak: pointed('#f7b13c'),
    eyes: eyes_on(skin, 'hen', 9, 16, -5),
    face: cheeks() + face,
  },
});

const duck_body =
  'M-62 -58 C-66 -28 -40 -14 -4 -14 C40 -14 66 -30 78 -70 C80 -82 70 -84 62 -76 ' +
  'C52 -66 38 -70 20 -74 C-4 -80 -22 -88 -40 -84 C-54 -80 -61 -72 -62 -58Z';
const duck = ({ skin, wing, tips, head = skin, band = '', collar = '', mark = '', rosy = head === skin }) => ({
  skin,
  trunk: duck_body,
  smooth: true,
  wings: wings(wing, tips, 62, band),
  tail:
    shape('M-14 10 C-8 -6 6 -26 24 -30 C26 -18 20 2 2 14Z', skin, rim(skin)) +
    line('M4 -8 C10 -26 20 -34 28 -28', skin, 6),
  legs: { length: 22, width: 7, color: '#f59a3c', web: true },
  tall: 84,
  fan: '',
  breast: mark && oval(-52, -44, 34, 34, mark),
  marks: oval(4, -12, 56, 14, '#000', { opacity: 0.07 }),
  chest: mark && oval(0, -18, 34, 34, mark),
  at: {
    joint: [-38, -70],
    head: [-42, -116],
    shoulder: [-14, -56],
    rump: [60, -66],
    nape: [-40, -92],
    wide: 102,
    high: 36,
  },
  neck:
    shape(
      'M-64 -112 C-66 -90 -68 -76 -62 -56 C-50 -44 -22 -52 -14 -72 C-20 -84 -20 -98 -16 -112 ' +
        'C-24 -138 -58 -138 -64 -112Z',
      head === skin ? skin : head,
    ) + collar,
  head: {
    skull: round_skull(head, 35, 32, 21),
    beak: bill('#f9a63a'),
    eyes: eyes_on(head, 'gentle', 8.6, 12, -12),
    face: rosy ? cheeks(6, 26) : '',
    crest: shape('M-10 -28 C-14 -40 -4 -46 0 -38 C4 -48 16 -44 10 -34 L6 -26Z', head, rim(head)),
  },
});

const pigeon_body =
  'M-50 -72 C-54 -36 -30 -22 2 -22 C34 -22 56 -40 96 -54 C104 -58 100 -66 92 -66 ' +
  'C66 -68 44 -82 22 -92 C0 -102 -20 -108 -34 -104 C-46 -100 -49 -88 -50 -72Z';
const pigeon = ({ skin, wing, bars, throat, sheen }) => ({
  skin,
  trunk: pigeon_body,
  wings: wings(wing, darker(wing, 0.14), 66, line('M44 -6 q-4 10 -8 24 M30 -10 q-2 12 -6 28', bars, 6)),
  tail: shape('M-22 -14 L34 -10 Q42 2 34 8 L-16 12Z', bars, rim(bars)) + line('M-4 -2 L32 -1', darker(bars, 0.2), 2),
  legs: { length: 26, width: 6, color: '#ee7f7a' },
  peck: { lean: 38, bend: 88, ahead: 20, low: 3 }, // its short neck stays behind its head
  fan: place(oval(0, 0, 22, 26, bars), { at: [0, 10] }),
  tall: 84,
  breast: oval(-46, -60, 30, 40, throat),
  marks: oval(2, -22, 52, 14, '#000', { opacity: 0.07 }),
  chest: oval(0, -30, 40, 30, throat),
  at: { joint: [-28, -84], head: [-32, -120], shoulder: [-10, -74], rump: [74, -58], wide: 104 },
  neck:
    shape(
      'M-60 -116 C-62 -98 -58 -80 -48 -70 C-32 -64 -12 -70 -4 -84 C-6 -96 -6 -106 -6 -116 C-14 -142 -54 -142 -60 -116Z',
      throat,
    ) +
    line('M-52 -84 q10 8 20 2 t20 -2', sheen, 5) +
    line('M-46 -74 q8 6 16 2 t16 -2', lighter(sheen, 0.3), 4),
  head: {
    skull: round_skull(skin, 32, 31),
    beak: Object.fromEntries(
      Object.entries(pointed('#f09a5c', 9, 5)).map(([name, svg]) => [
        name,
        svg + oval(-5, -1, 3.6, 2.6, '#fff3ea') + oval(1, -1, 3.6, 2.6, '#fff3ea'),
      ]),
    ),
    eyes: eyes_on(skin, 'pigeon', 8.8, 16, -6),
    face: cheeks(9, 21),
  },
});

/// Loose plumes around an outline.
const plumes = (places, color) =>
  places.map(([x, y, w, h, turn]) => place(oval(0, 0, w, h, color, rim(color)), { at: [x, y], turn })).join('');
const ostrich_legs = { length: 86, width: 9, color: '#f0b8a0', thigh: '#f0b8a0' };
const ostrich = ({ skin, wing, tips, bare = '#f0b8a0' }) => ({
  skin,
  trunk: 'M-56 -126 C-62 -92 -34 -74 2 -74 C44 -74 70 -92 72 -126 C72 -158 40 -168 6 -166 C-30 -164 -50 -154 -56 -126Z',
  wings: wings(wing, tips, 60),
  tail: plumes(rows([6, -22, 14, 26, 20], [20, -12, 14, 26, 48], [24, 6, 13, 24, 80], [4, 0, 20, 20, 0]), tips),
  legs: { ...ostrich_legs, color: bare, thigh: bare },
  throat: 74,
  peck: { lean: 22, bend: 98 },
  wide: 48,
  tall: 84,
  fan: plumes(rows([-26, -8, 14, 26, -50], [26, -8, 14, 26, 50]), tips),
  marks:
    oval(4, -72, 56, 18, '#000', { opacity: 0.12 }) +
    line('M-10 -100 q10 8 20 2 M20 -94 q10 8 20 0 M30 -142 q10 6 18 0 M-30 -146 q10 6 18 0', lighter(skin, 0.16), 4),
  at: {
    joint: [-44, -128],
    head: [-62, -238],
    shoulder: [-16, -136],
    rump: [62, -132],
    nape: [-60, -214],
    hip: 8,
    wide: 108,
    high: 34,
  },
  neck:
    line('M-44 -126 C-74 -150 -50 -180 -60 -214', darker(bare, 0.16), 24) +
    line('M-44 -126 C-74 -150 -50 -180 -60 -214', bare, 20) +
    plumes(rows([-50, -130, 20, 10, 40], [-38, -138, 20, 10, 20]), tips),
  neck_upright: (head, top) =>
    line(`M0 ${head + 10} L0 ${top + 8}`, darker(bare, 0.16), 24) +
    line(`M0 ${head + 10} L0 ${top + 8}`, bare, 20) +
    plumes(rows([-10, top + 6, 16, 9, 20], [10, top + 6, 16, 9, -20]), tips),
  head: {
    size: 1.18,
    skull: round_skull(bare, 30, 28, 8),
    beak: bill('#f6a25c', 21, 10),
    eyes: eyes_on(bare, 'oval', 10.6, 13, -10),
    face: cheeks(8, 24),
    crest: line('M-6 -24 q-4 -12 -12 -14 M0 -26 q0 -12 -2 -18 M6 -24 q4 -12 10 -14', darker(bare, 0.45), 4),
  },
});

/// A chick just out of the egg: fluff, no comb.
const chick = ({ skin, wing, tips }) => {
  const { head, ...body } = hen({ skin, wing, tips, tail: hen_tail(skin, wing) });
  return {
    ...body,
    tail: oval(0, -6, 18, 16, skin, rim(skin)),
    fan: '',
    head: {
      ...head,
      under: '',
      crest: line('M-8 -28 q-4 -12 -12 -12 M0 -30 q0 -12 2 -18 M8 -28 q4 -12 12 -12', tips, 5),
    },
  };
};

export const looks = {
  chick: chick({ skin: '#f3d39a', wing: '#e0b06c', tips: '#b98448' }),
  yellow_chick: chick({ skin: '#ffe06a', wing: '#ffd24a', tips: '#eab830' }),
  white_hen: hen({ skin: '#fffaf0', wing: '#fff3dc', tips: '#e3cfa8' }),
  brown_hen: hen({ skin: '#d98c4e', wing: '#c67838', tips: '#a3602c', breast: '#eeb57a' }),
  grey_hen: hen({ skin: '#b9bcc8', wing: '#a3a7b6', tips: '#858a9b', breast: '#d8dae2' }),
  rooster: {
    ...hen({
      skin: '#f0a24a',
      wing: '#c9542f',
      tips: '#9c3c20',
      breast: '#f7c477',
      tail: rooster_tail(['#1f6f6b', '#2b8f83', '#c9542f', '#1f6f6b']),
    }),
  },
  duck: duck({ skin: '#fffaf0', wing: '#fff0d4', tips: '#e0cba2' }),
  mallard: duck({
    skin: '#cdb9a0',
    wing: '#b89c7e',
    tips: '#94795c',
    head: '#2f8f62',
    mark: '#a5694a',
    band: line('M40 0 q-2 8 -6 16', '#3f7fd0', 8),
    collar: line('M-64 -84 Q-44 -70 -18 -82', '#fff', 6),
  }),
  duckling: duck({ skin: '#ffe06a', wing: '#ffd24a', tips: '#eab830' }),
  duckling_wild: duck({ skin: '#f3d27a', wing: '#8a6a4a', tips: '#6b4f36', mark: '#fbe6a8' }),
  pigeon: pigeon({ skin: '#a9b8d0', wing: '#c3cfe0', bars: '#6d7d9a', throat: '#8aa0c4', sheen: '#7cc9a8' }),
  white_pigeon: pigeon({ skin: '#f7f5f2', wing: '#ffffff', bars: '#d9d2cc', throat: '#ebe6ea', sheen: '#c9b6e6' }),
  brown_pigeon: pigeon({ skin: '#d9b294', wing: '#ecd2bb', bars: '#a87d5e', throat: '#c79a7c', sheen: '#e89a8a' }),
  ostrich: ostrich({ skin: '#5d5560', wing: '#6d6470', tips: '#fff6ec' }),
  ostrich_chick: ostrich({ skin: '#b8703c', wing: '#d08a50', tips: '#fff0d2' }),
};
