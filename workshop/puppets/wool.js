// Wool that can be shorn: a coat of curls, each with its own bone and slot.
import { darker, line, lighter, oval, place } from '../lib/shapes.js';
import { adding } from './puppet.js';

/// A single curl around (0, 0), about 34 wide.
export const curl = (color = '#fff8ea') =>
  oval(0, 0, 18, 17, darker(color, 0.12)) +
  oval(0, 0, 16.5, 15.5, color) +
  line('M-7 3 q1 -10 9 -8 q8 3 3 9 q-5 3 -6 -2', darker(color, 0.14), 3) +
  oval(-6, -8, 4, 2.5, lighter(color, 0.5));

/// Covers the trunk with curls called `names`, in rows from the belly up. `width` and `height` are the trunk's; `art`
/// can replace the curl.
export function woollen(figure, { names, width, height, color, size = 1, after = 'body', art = curl(color) }) {
  const [x, y] = figure.bones.torso.at;
  const rows = Math.max(2, Math.round(Math.sqrt((names.length * height) / width)));
  const start = row => Math.ceil((row * names.length) / rows);
  const spots = names.map((name, n) => {
    const row = Math.floor((n * rows) / names.length);
    const high = 1 - (2 * row) / (rows - 1);
    const part = (n - start(row)) / Math.max(1, start(row + 1) - start(row) - 1);
    return [
      name,
      [
        x + (2 * part - 1) * Math.sqrt(1 - 0.45 * high * high) * (width / 2 - 8 * size),
        y + high * (height / 2 - 8 * size),
      ],
    ];
  });
  const coat = spots.map(([name, at]) => ({
    slot: name,
    bone: name,
    svg: place(art, { at, scale: size }),
    falls: true,
  }));
  return adding(figure, after, coat, Object.fromEntries(spots.map(([name, at]) => [name, { parent: 'torso', at }])));
}
