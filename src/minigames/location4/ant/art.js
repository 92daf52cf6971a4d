// The ants: small ones for their games, and a large one for the film.
import { circle, darker, skeleton } from '#workshop';
import { adding, ant, ant_colors, both_views, crawlers } from '#puppets';
import { colony } from './colony.js';
import { leaf_film } from './film.js';
import { food_game } from './food.js';
import { litter_game } from './litter.js';
import { toys_game } from './toys.js';
import { water_game } from './water.js';

const crumbs = { food_open6: '#f2b035', food_open1: '#e2604a' };
const with_crumb = figure => {
  const [x, y] = figure.bones.muzzle.at;
  return adding(
    figure,
    figure.rig.ahead < 0 ? 'mouth' : 'skull',
    Object.entries(crumbs).map(([attachment, color]) => ({
      slot: 'food_eat_1',
      bone: 'muzzle',
      attachment,
      at_rest: false,
      svg: circle(x - 4, y + 14, 13, color, { stroke: darker(color, 0.2), 'stroke-width': 2 }),
    })),
  );
};
/// The game puts the crumb into its slot and leaves it there, so it may only show while the ant is eating.
const seen_when_eating = figure => ({
  ...figure,
  animations: Object.fromEntries(
    Object.entries(figure.animations).map(([name, animation]) => [
      name,
      {
        ...animation,
        slots: { ...animation.slots, food_eat_1: { color: [[0, name === 'o1_eat' ? 'ffffffff' : 'ffffff00']] } },
      },
    ]),
  ),
});
const worker = seen_when_eating(
  both_views(seen => ant({ ...ant_colors.red, skull: 48 }, seen), {
    scale: 0.31,
    size: [82, 67],
    feet: [42, 55],
    dress: with_crumb,
    motions: {
      idle: crawlers.idle(),
      run: crawlers.scuttle({ speed: 1.2 }),
      eat: crawlers.nibble({ frames: 30, low: 14, chews: 2 }),
    },
  }),
);

export default [
  skeleton('games/tesk_4/ant/ant.json', worker),
  colony,
  litter_game,
  food_game,
  toys_game,
  water_game,
  ...leaf_film,
];
