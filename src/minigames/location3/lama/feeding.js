// Feeding the lamas: three baskets, what lies in them, and lamas that hold it in their mouths.
import { backdrop, gradient, icon, line, oval, picture, place, props, scene, skeleton } from '#workshop';
import { carrying, chew, idle, two_views, walk } from '#puppets';
import { cabbage } from '../foods.js';

const hay = ['M-24 -6 L22 8', 'M-22 8 L24 -8', 'M-26 2 L26 0', 'M-14 -12 L16 12', 'M-12 12 L14 -12']
  .map((path, n) => line(path, n % 2 ? '#d9a93f' : '#f0c75e', 4))
  .join('');
const apple = size => icon('red-apple', { size }),
  carrot = size => icon('carrot', { size, turn: 40 });

/// A basket as wide as the picture, with food that looks out of it.
const foods = [apple, cabbage, carrot];
const full_of = food =>
  oval(0, -2, 112, 12, '#22420f', { opacity: 0.2 }) +
  oval(0, -92, 98, 20, gradient(['#8a5a30', '#6b4423'])) +
  [
    [-58, -106, -14],
    [58, -106, 12],
    [0, -112, 4],
    [-30, -94, 18],
    [32, -94, -10],
  ]
    .map(([x, y, turn]) => place(food(74), { at: [x, y], turn }))
    .join('') +
  props.basket_front(200, '#d99a55', 92);

const folder = 'games/lama/mini2/sprites/';
export const feeding_game = [
  backdrop('games/lama/rm_lama_game2.png', scene('mountains clouds fence bushes')),
  skeleton(
    `${folder}lama_character.json`,
    two_views('lama', {
      scale: 0.86,
      dress: carrying({ apple: apple(38), cabbage_list: cabbage(46), carrot: carrot(48), seno: hay }),
      motions: { idle: idle(), walk: walk({ speed: 1 }), eat: chew({ frames: 90, chews: 5 }) },
    }),
  ),
  foods.map((food, n) => [
    picture(`${folder}basket_${n}.png`, { size: [238, 180], art: place(full_of(food), { at: [119, 168] }) }),
    picture(`${folder}item_${n}.png`, { size: 100, art: place(food(92), { at: [50, 50] }) }),
  ]),
  picture(`${folder}bag.png`, {
    size: [160, 187],
    art: place(props.open_bag(140, '#d9b382', '', hay), { at: [80, 180] }),
  }),
];
