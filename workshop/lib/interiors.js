// Places with walls and a floor.
import { edges, fill } from './edges.js';
import { box, circle, darker, glow, gradient, lighter, line, oval, place, random, rows, shape } from './shapes.js';

const { left, top, right, bottom } = edges;
const width = right - left;

function planks(from, to, color, wide = 92) {
  const next = random('planks' + color);
  const art = [fill(from, to, color)];
  for (let x = left; x < right; x += wide) {
    art.push(
      box(x, from, wide, to - from, next() > 0.5 ? lighter(color, 0.07) : darker(color, 0.03)),
      box(x - 1.5, from, 3, to - from, darker(color, 0.2), { opacity: 0.5 }),
    );
    if (next() > 0.5)
      art.push(oval(x + 20 + next() * 50, from + (to - from) * next(), 5, 9, darker(color, 0.14), { opacity: 0.6 }));
  }
  return art;
}
/// All lines that run away from the viewer meet in this point above the floor's far edge.
const vanishing = horizon => horizon - 0.7 * (bottom - horizon);
/// Floorboards that run towards the viewer.
function boards(from, color, next) {
  const art = [fill(from, bottom, gradient([darker(color, 0.1), color, lighter(color, 0.1)]))];
  const edge = n => `${512 + n * 78} ${from}L${512 + n * 190} ${bottom}`;
  for (let n = -16; n <= 16; n++) {
    if (next?.() > 0.55)
      art.push(
        shape(
          `M${edge(n)}H${512 + (n + 1) * 190}L${512 + (n + 1) * 78} ${from}Z`,
          next() > 0.5 ? '#fff2d8' : '#5a3418',
          { opacity: 0.08 },
        ),
      );
    art.push(line(`M${edge(n)}`, darker(color, 0.18), 2.5, { opacity: 0.55 }));
  }
  return art;
}
/// Tiles in two tones.
function tiles(from, color) {
  const rows_at = Array.from({ length: 9 }, (_, n) => (n / 8) ** 1.7);
  const at = (n, part) => `${512 + n * (100 + 144 * part)} ${from + part * (bottom - from)}`;
  const art = [fill(from, bottom, gradient([darker(color, 0.07), lighter(color, 0.12)]))];
  for (let n = -12; n < 12; n++)
    rows_at.slice(1).forEach((to, row) => {
      if ((n + row) % 2 === 0)
        art.push(
          shape(
            `M${at(n, rows_at[row])}L${at(n + 1, rows_at[row])}L${at(n + 1, to)}L${at(n, to)}Z`,
            lighter(color, 0.45),
            { opacity: 0.55 },
          ),
        );
    });
  return art;
}

/// What is printed on the wallpaper, the same for a room in every build.
const papers = [
  () => box(-29, -60, 58, 120, '#ffffff', { opacity: 0.6 }),
  () => circle(0, -30, 9, '#ffffff') + circle(60, 30, 9, '#ffffff'),
  () =>
    rows([0, -30], [60, 30])
      .map(([x, y]) =>
        place(
          [-50, 0, 50].map(turn => place(oval(0, -13, 5, 13, '#ffffff'), { turn })),
          { at: [x, y] },
        ),
      )
      .join(''),
  () => line('M-60 0L0 -60L60 0L0 60Z', '#ffffff', 5) + circle(0, 0, 5, '#ffffff'),
  () =>
    rows([0, -30], [60, 30])
      .map(([x, y]) =>
        [0, 72, 144, 216, 288].map(turn => place(oval(0, -8, 5, 7, '#ffffff'), { at: [x, y], turn })).join(''),
      )
      .join(''),
];
function wallpaper(horizon, kind) {
  const art = [];
  for (let x = left; x < right; x += 120)
    for (let y = horizon - 164; y > top - 120; y -= 120) art.push(place(papers[kind](), { at: [x, y] }));
  return place(art, { opacity: 0.32 });
}

/// A room has a corner: there its side wall begins, in the shade, and comes towards the viewer.
function side_wall(horizon, wall, base, at) {
  const far = at > 512 ? right : left;
  const out = y => vanishing(horizon) + ((y - vanishing(horizon)) * (far - 512)) / (at - 512);
  const band = (from, to, paint) => shape(`M${at} ${from}L${far} ${out(from)}V${out(to)}L${at} ${to}Z`, paint);
  return [
    shape(`M${at} ${top}H${far}V${out(horizon)}L${at} ${horizon}Z`, darker(wall, 0.09)),
    base && [
      band(horizon - 104, horizon, darker(wall, 0.13)),
      band(horizon - 110, horizon - 100, darker(base, 0.08)),
      band(horizon - 18, horizon, darker(base, 0.1)),
    ],
    line(`M${at} ${top}V${horizon}`, darker(wall, 0.2), 3, { opacity: 0.6 }),
  ];
}
/// On the side where nothing hangs; `rightmost` is where the last thing does.
const corner_of = ({ next, rightmost }) => ((rightmost ? rightmost < 880 : next() > 0.5) ? 948 : 76);

/// Sunlight that falls through the gaps between the boards.
const sunbeams = (horizon, next) =>
  Array.from({ length: 5 }, (_, n) => {
    const [x, wide] = [-60 + 230 * n + 120 * next(), 16 + 40 * next()];
    const long = horizon + 60 + 90 * next();
    return shape(`M${x} ${top}h${wide}L${x + wide * 2 + 0.5 * (long - top)} ${long}h${-1.7 * wide}Z`, '#fff3c4', {
      opacity: 0.1,
    });
  });

/// The lower part of a wall.
const panels = (y, color) => [
  fill(y - 104, y, color),
  ...Array.from({ length: 10 }, (_, n) =>
    box(left + 12 + n * 140, y - 84, 116, 54, 'none', { round: 8, stroke: darker(color, 0.07), 'stroke-width': 4 }),
  ),
  fill(y - 110, y - 100, lighter(color, 0.6)),
];
const wainscot = (y, color) =>
  box(left, y - 18, width, 18, color) +
  box(left, y - 18, width, 4, lighter(color, 0.4)) +
  box(left, y, width, 12, '#000000', { opacity: 0.07 });

export const indoors = {
  room: around => {
    const { horizon, next, wall = '#ffe0bd' } = around;
    return [
      fill(top, horizon, gradient([lighter(wall, 0.3), wall])),
      wallpaper(horizon, Math.floor(papers.length * next())),
      ...panels(horizon, darker(wall, 0.03)),
      wainscot(horizon, '#fffaf0'),
      next() > 0.3
        ? boards(horizon, ['#e3b27c', '#d6a06c', '#ecc48e'][Math.floor(3 * next())], next)
        : tiles(horizon, '#e6bd92'),
      around.corner ? side_wall(horizon, wall, '#fffaf0', corner_of(around)) : '',
    ];
  },
  nursery: around => {
    const { horizon, next, wall = ['#bfe3f5', '#c9ecd9', '#f9dfe6', '#fbeab8'][Math.floor(4 * next())] } = around;
    const stars = next() > 0.5;
    return [
      fill(top, horizon, gradient([lighter(wall, 0.25), wall])),
      ...Array.from({ length: 34 }, () => {
        const [x, y, size] = [left + next() * width, top + next() * (horizon - top - 130), 5 + next() * 8];
        return stars
          ? place(
              shape('M0 -10L3 -3L10 -3L4 2L7 10L0 5L-7 10L-4 2L-10 -3L-3 -3Z', '#ffffff', {
                stroke: '#ffffff',
                'stroke-width': 3,
                'stroke-linejoin': 'round',
              }),
              { at: [x, y], scale: size / 9, opacity: 0.6 },
            )
          : oval(x, y, size * 2.4, size, '#ffffff', { opacity: 0.45 }) +
              circle(x - size * 0.5, y - size * 0.6, size, '#ffffff', { opacity: 0.45 });
      }),
      ...panels(horizon, darker(wall, 0.05)),
      wainscot(horizon, '#ffffff'),
      next() > 0.4 ? boards(horizon, '#eac08d', next) : tiles(horizon, '#e9c9a0'),
      around.corner ? side_wall(horizon, wall, '#ffffff', corner_of(around)) : '',
    ];
  },
  barn: ({ horizon, next, land, wall = land.wood, posts = [-60, 220, 804, 1084] }) => [
    ...planks(top, horizon, wall),
    box(left, 34, width, 26, '#9a6a43'),
    box(left, 34, width, 6, '#b5825a'),
    ...posts.map(x => box(x - 16, top, 32, horizon - top, gradient(['#a87349', '#97653f'], 90))),
    fill(horizon, bottom, gradient(['#e9c274', '#f0cf86', '#e7c06e'])),
    box(left, horizon, width, 14, '#000000', { opacity: 0.1 }),
    ...straw(horizon),
    sunbeams(horizon, next),
  ],
  stable: ({ horizon, next, land }) => [
    ...planks(top, horizon, darker(land.wood, 0.06)),
    ...[...Array(6)].map(
      (_, n) =>
        box(left + n * 260, horizon - 150, 250, 150, darker(land.wood, 0.2), { round: 10 }) +
        box(left + n * 260 + 12, horizon - 138, 226, 138, darker(land.wood, 0.1), { round: 8 }),
    ),
    fill(horizon, bottom, gradient(['#dcc08c', '#e8cf9c', '#ddc089'])),
    box(left, horizon, width, 14, '#000000', { opacity: 0.1 }),
    ...straw(horizon),
    sunbeams(horizon, next),
  ],
  workshop: around => [
    ...planks(top, around.horizon, '#d8ab78', 120),
    wainscot(around.horizon, '#b98456'),
    ...boards(around.horizon, '#c99a68', around.next),
    side_wall(around.horizon, '#d8ab78', '', corner_of(around)),
  ],
  smithy: ({ horizon }) => [
    fill(top, horizon, gradient(['#a8968a', '#c9a890'])),
    ...bricks(horizon, '#a58f82'),
    fill(horizon, bottom, gradient(['#cdb08f', '#b99a7c'])),
    circle(150, horizon, 420, glow(['#ffb45e88', '#ffb45e00'])),
  ],
  burrow: () => [
    fill(top, bottom, gradient(['#8a5f42', '#7a5238'])),
    ...pebbles(),
    oval(512, 300, 600, 330, '#a5764f'),
    oval(512, 316, 570, 305, gradient(['#c4946a', '#dcb184', '#cfa072'])),
    ...rows([120, 0], [340, 20], [700, 14], [900, -4]).map(([x, y]) =>
      line(`M${x} ${top} Q${x + 14} ${y - 120} ${x - 6} ${y} q-10 18 4 34`, '#6a4630', 7),
    ),
  ],
};
function straw(horizon) {
  const next = random('straw');
  return Array.from({ length: 150 }, () => {
    const x = left + next() * width;
    const y = horizon + 20 + next() * (bottom - horizon - 30);
    const calm = x > 90 && x < 934 && y < 575 ? 0.3 : 0.8;
    return line(`M${x} ${y} l${(next() - 0.5) * 44} ${(next() - 0.5) * 12}`, next() > 0.5 ? '#fbe3a4' : '#cfa04f', 3, {
      opacity: calm,
    });
  });
}
function bricks(horizon, color) {
  const art = [];
  for (let y = top, row = 0; y < horizon; y += 46, row++)
    for (let x = left - (row % 2) * 55; x < right; x += 110)
      art.push(
        box(x + 3, y + 3, 104, 40, row % 3 ? lighter(color, 0.12) : lighter(color, 0.2), { round: 8, opacity: 0.7 }),
      );
  return art;
}
function pebbles() {
  const next = random('pebbles');
  return Array.from({ length: 70 }, () =>
    oval(left + next() * width, top + next() * (bottom - top), 6 + next() * 12, 4 + next() * 7, '#9c6f4d', {
      opacity: 0.55,
    }),
  );
}
