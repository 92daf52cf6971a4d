// Curtains of bushes or hay that close over the whole screen and open again.
import { box, circle, darker, lighter, place, random, rows } from '../lib/shapes.js';
import { flower } from '../lib/scenery.js';
import { straws } from '../lib/props.js';

const [width, height] = [1400, 1100];

/// A thick round bush of leaves, about 560 units wide.
function thicket(color, seed, sprinkle = '') {
  const next = random(seed);
  const leaves = Array.from({ length: 34 }, (_, n) => [n * 2.4, Math.sqrt((n + 0.5) / 34) * 190, 70 + next() * 26]);
  const round = (grow, tone, dy = 0) =>
    leaves.map(([a, far, r]) => circle(Math.cos(a) * far, Math.sin(a) * far + dy, r + grow, tone)).join('');
  const shine = leaves
    .filter((_, n) => n % 3 === 0)
    .map(([a, far, r]) =>
      circle(Math.cos(a) * far - 14, Math.sin(a) * far - 18, r * 0.42, lighter(color, 0.22), { opacity: 0.6 }),
    )
    .join('');
  return round(0, darker(color, 0.2), 10) + round(-7, color) + shine + sprinkle;
}
const blossoms = [
  ['#ffffff', -120, -60],
  ['#ffb3cf', 60, -130],
  ['#ffe27a', 140, 50],
  ['#ffffff', -30, 110],
  ['#ffb3cf', -160, 70],
  ['#ffffff', 30, -10],
]
  .map(([color, x, y]) => place(flower(60, color), { at: [x, y] }))
  .join('');
const strewn = seed =>
  rows([-90, -90], [80, -60], [-40, 30], [110, 80], [-130, 100], [10, -150])
    .map(([x, y], n) => place(straws(150, seed + n, 16), { at: [x, y], turn: n * 57, scale: 1.5 }))
    .join('');

/// Three kinds each, and the colour that shows between them.
export const curtains = {
  bushes: {
    fill: '#4f9e3c',
    kinds: [thicket('#4f9e3c', 'deep'), thicket('#64b545', 'middle'), thicket('#7cc84f', 'light', blossoms)],
  },
  hay: {
    fill: '#d9ad48',
    kinds: [
      thicket('#d9ad48', 'deep', strewn('deep')),
      thicket('#e8c25e', 'middle', strewn('middle')),
      thicket('#f0cf74', 'light', strewn('light')),
    ],
  },
};

/// Bushes come in from the nearest side, cover everything at the frame `covered`, and go back. Each kind is drawn once
/// and carried about by bones.
export function curtain(
  { fill, kinds } = curtains.bushes,
  { covered = 15, frames = 30, events, name = 'action' } = {},
) {
  const middle = [width / 2, height / 2];
  const bones = {};
  const moves = {};
  const parts = [];
  const next = random('bushes');
  parts.push({ slot: 'green', bone: 'whole', svg: box(middle[0] - 20, middle[1] - 20, 40, 40, fill), at_rest: false });
  bones.whole = { at: middle };
  const places = [];
  for (let row = 0; row < 4; row++)
    for (let column = 0; column < 5; column++)
      places.push([(column - 2) * 310 + (row % 2 ? 60 : -60), (row - 1.5) * 300 + (next() - 0.5) * 50]);
  places
    .sort((a, b) => Math.hypot(...a) - Math.hypot(...b))
    .forEach(([x, y], n) => {
      const name = `bush_${n}`;
      const side = Math.sign(x) || 1;
      const away = [x + side * (1180 + next() * 120), y * 1.25];
      const turn = side * (20 + next() * 20);
      const late = Math.round(next() * 2);
      bones[name] = { at: middle };
      parts.push({ slot: name, bone: name, svg: place(kinds[n % 5 === 4 || n % 5 === 2 ? 2 : n % 2], { at: middle }) });
      moves[name] = {
        move: [
          [0, ...away, 'out'],
          [covered - 1 - late, x, y, 'linear'],
          [covered + 2 + late, x, y, 'in'],
          [frames, ...away],
        ],
        turn: rows([0, turn, 'out'], [covered - 1, 0], [covered + 2, 0, 'in'], [frames, turn]),
      };
    });
  // While they are closed, everything behind the leaves is green, so that no gap can show.
  moves.whole = { scale: [[0, 36, 28]] };
  const green = {
    attachment: rows([0, null], [covered - 2, 'green'], [covered + 3, null]),
  };
  return {
    size: [width, height],
    origin: middle,
    canvas: [middle[0] - 310, middle[1] - 310, 620, 620],
    bones,
    parts,
    animations: { [name]: { frames, bones: moves, slots: { green }, ...(events && { events }) } },
  };
}
