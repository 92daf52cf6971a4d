// Places with walls and a floor.
import { edges, fill } from './edges.js';
import { box, circle, darker, gradient, lighter, line, oval, random } from './shapes.js';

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
/// Floorboards that run towards the viewer.
function boards(from, color) {
  const art = [fill(from, bottom, gradient([darker(color, 0.08), color, lighter(color, 0.08)]))];
  for (let n = -16; n <= 16; n++)
    art.push(line(`M${512 + n * 78} ${from} L${512 + n * 190} ${bottom}`, darker(color, 0.18), 2.5, { opacity: 0.55 }));
  return art;
}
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
  room: ({ horizon, wall = '#ffe0bd' }) => [
    fill(top, horizon, gradient([lighter(wall, 0.3), wall])),
    ...Array.from({ length: 12 }, (_, n) => box(left + n * 120, top, 58, horizon - top, '#ffffff', { opacity: 0.22 })),
    ...panels(horizon, darker(wall, 0.03)),
    wainscot(horizon, '#fffaf0'),
    ...boards(horizon, '#e3b27c'),
  ],
  nursery: ({ horizon, next }) => [
    fill(top, horizon, gradient(['#cfeaf8', '#bfe3f5'])),
    ...Array.from({ length: 46 }, () =>
      circle(left + next() * width, top + next() * (horizon - top), 5 + next() * 7, '#ffffff', { opacity: 0.45 }),
    ),
    ...panels(horizon, '#aed9ee'),
    wainscot(horizon, '#ffffff'),
    ...boards(horizon, '#eac08d'),
  ],
  barn: ({ horizon, wall = '#c98f5c', posts = [-60, 220, 804, 1084] }) => [
    ...planks(top, horizon, wall),
    box(left, 34, width, 26, '#9a6a43'),
    box(left, 34, width, 6, '#b5825a'),
    ...posts.map(x => box(x - 16, top, 32, horizon - top, gradient(['#a87349', '#97653f'], 90))),
    fill(horizon, bottom, gradient(['#e9c274', '#f0cf86', '#e7c06e'])),
    box(left, horizon, width, 14, '#000000', { opacity: 0.1 }),
    ...straw(horizon),
  ],
  stable: ({ horizon }) => [
    ...planks(top, horizon, '#b98456'),
    ...[...Array(6)].map(
      (_, n) =>
        box(left + n * 260, horizon - 150, 250, 150, '#a5714a', { round: 10 }) +
        box(left + n * 260 + 12, horizon - 138, 226, 138, '#b5805a', { round: 8 }),
    ),
    fill(horizon, bottom, gradient(['#dcc08c', '#e8cf9c', '#ddc089'])),
    box(left, horizon, width, 14, '#000000', { opacity: 0.1 }),
    ...straw(horizon),
  ],
  workshop: ({ horizon }) => [
    ...planks(top, horizon, '#d8ab78', 120),
    wainscot(horizon, '#b98456'),
    ...boards(horizon, '#c99a68'),
  ],
  smithy: ({ horizon }) => [
    fill(top, horizon, gradient(['#a79e98', '#b8aea6'])),
    ...bricks(horizon, '#9a908a'),
    fill(horizon, bottom, gradient(['#c9b196', '#bda389'])),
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
