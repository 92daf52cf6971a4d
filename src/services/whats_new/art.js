// The picture that announces the fourth place, with those who live there.
import { backdrop, place, rows, scene } from '#workshop';
import { alive, ant, chameleon, snake, spider, still, turtle } from '#puppets';

const dwellers = rows(
  [ant(), 60, 300, 190],
  [chameleon(), 240, 170, 220],
  [spider(), 430, 280, 180],
  [snake(), 600, 170, 220],
  [turtle(), 790, 300, 190],
).map(([figure, x, y, size]) => place(still(alive(figure, {}), size), { at: [x, y] }));

export default [
  backdrop('whats_new/v_0004/banner.png', scene('meadow sun clouds palms flowers bushes', { add: dwellers.join('') })),
];
