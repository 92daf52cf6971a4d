// The wax frame, the honeycombs that fall out of it, and the jar that catches them.
import {
  backdrop,
  circle,
  gradient,
  line,
  oval,
  picture,
  place,
  random,
  scene,
  shape,
  skeleton,
  unlit,
} from '#workshop';
import { badge, pieces } from '#puppets';

const folder = 'games/tesk_2/bee/mini3/';

/// A hexagon that stands on a corner.
const hexagon = (x, y, high, fill, more) => {
  const half = high / 2,
    side = high * 0.433;
  return shape(
    `M${x} ${y - half} l${side} ${half / 2} v${half} l${-side} ${half / 2} l${-side} ${-half / 2} v${-half}Z`,
    fill,
    { 'stroke-linejoin': 'round', ...more },
  );
};

// --- the frame: it hangs from the backdrop's top edge, 263 units above the room --------------------------------------
const above = 263,
  aside = 163;
const columns = {
  even: [-206, -70, 67, 205, 341, 478, 613, 750, 884, 1020, 1156],
  odd: [-138, -2, 136, 271, 406, 541, 676, 814, 952, 1088, 1224],
};
const sockets = [202, 88, -30, -146, -262].flatMap((y, row) =>
  columns[row % 2 ? 'odd' : 'even'].map(x => [x + aside, y + above]),
);
const wax = sockets.map(([x, y]) => hexagon(x, y, 158, '#e9a030', { stroke: '#e9a030', 'stroke-width': 14 })).join('');
/// Honey stands in the lower half of some cells, and shines.
const pool = (x, y) =>
  place(
    shape('M-48 4 Q-24 -8 0 4 T48 4 V28 L0 56 L-48 28Z', gradient(['#ffe07a', '#ffb627']), {
      'stroke-linejoin': 'round',
    }) +
      line('M-36 14 Q-34 24 -22 31', '#fffbe0', 7) +
      circle(16, 22, 5, '#fff0a8') +
      circle(2, 36, 3.5, '#fff0a8'),
    { at: [x, y] },
  );
const hollows = sockets
  .map(
    ([x, y], n) =>
      hexagon(x, y, 126, '#ffcf66', { stroke: '#ffcf66', 'stroke-width': 8 }) +
      hexagon(x, y, 112, gradient(['#bf7a28', '#d99540']), { stroke: '#bf7a28', 'stroke-width': 6 }) +
      (n % 3 === 1 ? pool(x, y) : ''),
  )
  .join('');
const drips = columns.even
  .slice(3, 8)
  .map((x, n) => line(`M${x + aside + 26} ${above + 270} v${[16, 30, 10, 26, 18][n]}`, '#e9a030', 13))
  .join('');

// --- a honeycomb ---------------------------------------------------------------------------------------------------
const honey = '#ffb81f';
const little_cells = [
  [0, 0],
  [0, -34],
  [0, 34],
  [29, -17],
  [29, 17],
  [-29, -17],
  [-29, 17],
]
  .map(([x, y], n) =>
    hexagon(50 + x * 0.92, 56 + y * 0.92, 32, n % 3 ? '#ffcf4d' : '#ffe28a', { stroke: '#e0931a', 'stroke-width': 3 }),
  )
  .join('');
const comb =
  hexagon(50, 56, 108, honey, { stroke: '#d9860f', 'stroke-width': 5 }) +
  little_cells +
  line('M18 44 L48 14', '#ffffff', 6, { opacity: 0.5 });
const drop = unlit(
  shape('M0 -16 C10 0 12 8 0 12 C-12 8 -10 0 0 -16Z', gradient(['#ffd257', '#ffa81a']), {
    stroke: '#d9860f',
    'stroke-width': 2,
  }),
  oval(-3, 4, 2, 3.5, '#fff3c0'),
);

const hangs_until = 122,
  lands = 212;
const wobble = [-7, 7, -5, 5, -8, 8, -10, 10, 0].map((turn, n) => [24 + n * 10, turn, 'smooth']);
/// Honey drips down first, to show the child where the comb will fall.
const drips_at = [26, 54, 82];
const dripping = Object.fromEntries(
  drips_at.map((at, n) => [
    `drop_${n}`,
    {
      scale: [
        [0, 0.01, 0.01],
        [at - 8, 0.01, 0.01, 'smooth'],
        [at, 1.5, 1.5],
        [at + 59, 1.5, 1.5],
        [at + 60, 0.01, 0.01],
      ],
      move: [
        [0, 0, 0],
        [at, 0, 0, 'in'],
        [at + 60, 0, 480],
      ],
    },
  ]),
);
const honeycomb = pieces({
  size: [101, 113],
  bones: { comb: { at: [50, 56] } },
  pieces: {
    ...Object.fromEntries(drips_at.map((_, n) => [`drop_${n}`, { svg: place(drop, { at: [50, 104] }), at: [50, 92] }])),
    comb: { svg: comb, bone: 'comb' },
  },
  boxes: [{ bone: 'comb', at: [14, 10, 72, 40] }], // small: the comb must be well inside the jar
  animations: {
    action: {
      frames: lands,
      moves: {
        comb: {
          scale: [
            [0, 0.1, 0.1, 'smooth'],
            [10, 1.15, 1.15, 'smooth'],
            [18, 1, 1],
            [hangs_until, 1, 1, 'smooth'],
            [hangs_until + 14, 0.92, 1.08],
          ],
          turn: [[18, 0, 'smooth'], ...wobble],
          move: [
            [0, 0, 0],
            [hangs_until, 0, 0, 'in'],
            [lands, 0, 620],
          ],
        },
        ...dripping,
      },
    },
  },
});

// --- the jar: its glass from (23, 0) to (154, 162) -------------------------------------------------------------------
const body = 'M36 26 H141 Q154 40 154 62 V136 Q154 162 128 162 H49 Q23 162 23 136 V62 Q23 40 36 26Z';
const jar =
  line('M154 62 Q184 66 172 100 Q166 118 154 122', '#a9d8ea', 12) +
  line('M154 62 Q184 66 172 100 Q166 118 154 122', '#e4f6fc', 5) +
  shape(body, '#dff4fb', { 'fill-opacity': 0.34, stroke: '#8fc6dc', 'stroke-width': 6 }) +
  line('M42 58 V118', '#ffffff', 9, { opacity: 0.75 }) +
  shape('M30 16 A59 12 0 0 1 148 16 A59 12 0 0 1 30 16Z', '#dff4fb', {
    'fill-opacity': 0.4,
    stroke: '#8fc6dc',
    'stroke-width': 9,
  }) +
  line('M36 14 A54 10 0 0 1 142 14', '#ffffff', 3, { opacity: 0.8 }) +
  badge('bee', { at: [92, 102], size: 70 });
const next = random('bubbles');
const filling =
  place(shape(body, gradient(['#ffd257', '#ffb01f', '#f29a12'])), { at: [-23, 0] }) +
  Array.from({ length: 9 }, () =>
    oval(20 + next() * 90, 50 + next() * 96, 3 + next() * 4, 3 + next() * 4, '#ffe59a', { opacity: 0.7 }),
  ).join('');

export const catching = [
  skeleton(`${folder}spr_bee_mini3_honeycomb.json`, honeycomb),
  picture(`${folder}spr_bee_mini3_honeycomb_bunch.png`, {
    size: [1350, 580],
    origin: [aside, 0],
    art: unlit(drips + wax + hollows),
  }),
  picture(`${folder}spr_bee_mini3_honey.png`, { size: [28, 40], art: place(drop, { at: [14, 22], scale: 1.3 }) }),
  picture(`${folder}spr_bee_mini3_jug_empty.png`, { size: [180, 168], art: jar }),
  picture(`${folder}spr_bee_mini3_jug_full.png`, { size: [131, 162], art: filling }),
  picture(`${folder}spr_bee_mini3_jug_shadow.png`, {
    size: [170, 28],
    art: oval(85, 14, 82, 12, '#22420f', { opacity: 0.28 }),
  }),
  backdrop('games/tesk_2/bee/rm_bee_game3.png', scene('meadow trees bridge@250 bee_house@730', { horizon: 370 })),
];
