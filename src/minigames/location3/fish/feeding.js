// What the fish eat, and the bag it comes in.
import { circle, darker, ground, lighter, picture, place, props, skeleton } from '#workshop';
import { badge, pieces } from '#puppets';

const flakes = [
  [-28, -6, '#ff9a5c'],
  [-8, -14, '#ffd24a'],
  [14, -10, '#8fd36a'],
  [30, -2, '#ff7f9d'],
  [2, 0, '#ff9a5c'],
]
  .map(([x, y, color]) => circle(x, y, 11, color, { stroke: darker(color, 0.2), 'stroke-width': 2 }))
  .join('');
const bag = ground(0, -2, 176) + props.open_bag(158, '#7fc0ea', badge('fish', { size: 88 }), flakes);
const pellet = (x, y, r, color) =>
  circle(x, y, r, color, { stroke: darker(color, 0.25), 'stroke-width': 4 }) +
  circle(x - r * 0.3, y - r * 0.35, r * 0.3, lighter(color, 0.6));

export const feeding_game = [
  skeleton(
    'games/fish/mini2/sprites/bag_food.json',
    pieces({
      size: [180, 220],
      pieces: { bag: { svg: place(bag, { at: [90, 206] }) } },
      animations: {
        idle: {},
        gives: {
          frames: 20,
          moves: {
            bag: {
              scale: [
                [0, 1, 1, 'smooth'],
                [7, 1.06, 0.94, 'smooth'],
                [14, 0.98, 1.03, 'smooth'],
                [20, 1, 1],
              ],
            },
          },
        },
      },
    }),
  ),
  picture('games/fish/mini2/sprites/food_fish.png', {
    size: 100,
    art: pellet(34, 58, 26, '#ff9a5c') + pellet(68, 62, 22, '#ffd24a') + pellet(52, 30, 22, '#8fd36a'),
  }),
];
