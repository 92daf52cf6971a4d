// Feeding the lamas: three baskets of food, and lamas with food in their mouths.
import { backdrop, icon, line, picture, place, props, scene, skeleton } from '#workshop';
import { carrying, chew, idle, joy, two_views, walk } from '#puppets';
import { basket_of, cabbage } from '../foods.js';

const hay = ['M-24 -6 L22 8', 'M-22 8 L24 -8', 'M-26 2 L26 0', 'M-14 -12 L16 12', 'M-12 12 L14 -12']
  .map((path, n) => line(path, n % 2 ? '#d9a93f' : '#f0c75e', 4))
  .join('');
const apple = size => icon('red-apple', { size }),
  carrot = size => icon('carrot', { size, turn: 40 });

const foods = [apple, cabbage, carrot];
const folder = 'games/lama/mini2/sprites/';
export const feeding_game = [
  backdrop(
    'games/lama/rm_lama_game2.png',
    scene('mountains evening balloon@141 field_stones bushes', { land: 'hills' }),
  ),
  skeleton(
    `${folder}lama_character.json`,
    two_views('lama', {
      scale: 0.86,
      dress: carrying({ apple: apple(38), cabbage_list: cabbage(46), carrot: carrot(48), seno: hay }),
      motions: { idle: idle(), walk: walk({ speed: 1 }), eat: chew({ frames: 90, chews: 5 }), joy: joy() },
    }),
  ),
  foods.map((food, n) => [
    picture(`${folder}basket_${n}.png`, { size: [238, 180], art: place(basket_of(food), { at: [119, 168] }) }),
    picture(`${folder}item_${n}.png`, { size: 100, art: place(food(92), { at: [50, 50] }) }),
  ]),
  picture(`${folder}bag.png`, {
    size: [160, 187],
    art: place(props.open_bag(140, '#d9b382', '', hay), { at: [80, 180] }),
  }),
];
