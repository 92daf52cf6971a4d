// The picture that announces the fourth place, and the game's name with balloons.
import { backdrop, icon, place, rows, scene, skeleton } from '#workshop';
import { alive, ant, chameleon, snake, spider, still, turtle } from '#puppets';
import { logo } from '../../core/opening.js';

const dwellers = rows(
  [ant(), 60, 300, 190],
  [chameleon(), 240, 170, 220],
  [spider(), 430, 280, 180],
  [snake(), 600, 170, 220],
  [turtle(), 790, 300, 190],
).map(([figure, x, y, size]) => place(still(alive(figure, {}), size), { at: [x, y] }));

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

export default [
  backdrop('whats_new/v_0004/banner.png', scene('meadow sun clouds palms flowers bushes', { add: dwellers.join('') })),
  skeleton('sprites/logo/logo_anniversary.json', with_balloons(logo())),
];
