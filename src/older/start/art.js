// The game's name with balloons.
import { icon, rows, skeleton } from '#workshop';
import { logo } from '../../core/opening.js';

/// Balloons rise beside the letters.
function with_balloons(figure) {
  const length = 150,
    { frames, bones } = figure.animations.idle;
  const balloons = rows([120, 190, 30], [250, 120, 50], [780, 130, 40], [900, 200, 60]).map(([x, y, from], n) => ({
    name: `balloon_${n}`,
    at: [x, y],
    svg: icon('balloon', { at: [x, y], size: 120 }),
    move: rows([0, 0, 600, 'step'], [from, 0, 600, 'out'], [from + 60, 0, 0, 'smooth'], [length, 0, -16]),
  }));
  const sky = figure.parts.filter(({ slot }) => /sun|cloud/.test(slot));
  return {
    ...figure,
    bones: { ...figure.bones, ...Object.fromEntries(balloons.map(({ name, at }) => [name, { at }])) },
    parts: [
      ...sky,
      ...balloons.map(({ name, svg }) => ({ slot: name, bone: name, svg })),
      ...figure.parts.filter(part => !sky.includes(part)),
    ],
    animations: {
      idle: {
        frames: Math.max(frames, length),
        bones: { ...bones, ...Object.fromEntries(balloons.map(({ name, move }) => [name, { move }])) },
      },
    },
  };
}

export default [skeleton('sprites/logo/logo_anniversary.json', with_balloons(logo()))];
