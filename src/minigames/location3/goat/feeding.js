// Feeding the goats: the goats themselves, their three foods, and a pigeon on its nest.
import { backdrop, icon, line, oval, picture, place, props, scene, skeleton, things } from '#workshop';
import { adding, alive, also, also_as, bird, birds, eat, idle, joy, looks, sour, two_views, walk } from '#puppets';
import { basket_of, cabbage } from '../foods.js';

// --- the goats: eating what they like, crying at what they do not ---------------------------------------------------
const foods = { k: cabbage(50), m: icon('carrot', { size: 50, turn: 40 }), y: icon('red-apple', { size: 40 }) };
const with_food = figure => {
  const [x, y] = figure.bones.muzzle.at;
  return adding(
    figure,
    figure.rig.ahead < 0 ? 'mouth' : 'muzzle',
    Object.entries(foods).map(([name, svg]) => ({
      slot: 'food',
      bone: 'muzzle',
      attachment: name,
      at_rest: false,
      svg: place(svg, { at: [x, y + 6] }),
    })),
  );
};
/// The bite comes at frame 22; then the food stays in its mouth until it is swallowed.
const bite = eat({ frames: 100, bite: 0.22, chews: 7 });
const eating = name => also(bite, (t, rig, frame) => (frame > 22 && frame < 74 ? { show: { food: name } } : {}));
/// Bites, finds it horrible, and weeps from frame 65 on.
const cry = {
  frames: 120,
  pose: (t, rig, frame) =>
    frame < 62 ? bite.pose(frame / 100, rig, frame) : sour().pose((frame - 62) / 58, rig, frame - 62),
};

const goat = two_views('goat', {
  scale: 0.95,
  dress: with_food,
  motions: {
    idle: idle(),
    walk: walk({ speed: 2 }),
    eating_k: eating('k'),
    eating_m: eating('m'),
    eating_y: eating('y'),
    eating: bite,
    cry,
    joy: joy(),
  },
});

// --- the pigeon -----------------------------------------------------------------------------------------------------
const brooding = look =>
  alive(bird(looks[look]), {
    scale: 0.6,
    size: [110, 130],
    feet: [55, 106],
    origin: [55, 65],
    motions: { o1_idle: birds.sit(), o1_jump: birds.joy() },
    dress: figure => ({ ...figure, parts: figure.parts.filter(({ slot }) => !/^(shadow|leg_)/.test(slot)) }),
  });

const pigeons = ['pigeon', 'white_pigeon', 'brown_pigeon']
  .map(brooding)
  .reduce((all, one, n) => also_as(all, `skin_${n}`, one), brooding('pigeon'));
/// The branch reaches in from the left, far enough for the widest view.
const branch =
  line('M-188 176 C-90 150 30 158 176 146', '#7d5434', 26) +
  line('M-188 172 C-90 146 30 152 176 143', '#9a6a43', 16) +
  line('M20 152 Q50 178 92 184', '#7d5434', 9) +
  [
    [-120, 140, 190],
    [-10, 190, 90],
    [182, 140, 64],
    [100, 188, 60],
  ]
    .map(([x, y, size], n) => place(things.bush(size, n % 2 ? '#7cc447' : '#6fb83f'), { at: [x, y + size * 0.25] }))
    .join('');

// --- things in the yard ---------------------------------------------------------------------------------------------
const carrot = size => icon('carrot', { size, turn: -38 }),
  apple = size => icon('red-apple', { size }),
  baskets = { cabbage, carrot, apple };

const folder = 'games/goat/mini1/sprites/';
export const feeding_game = [
  // A sky without clouds, so that the goats' white thoughts stand out.
  backdrop('games/goat/rm_goat_game1.png', scene('yard trees field_stones bales goat_house@654', { add: branch })),
  skeleton('games/goat/mini4/sprites/goat_mini1.json', goat),
  skeleton(`${folder}pigeons.json`, pigeons),
  picture(`${folder}nest.png`, { size: [130, 70], art: oval(65, 26, 56, 14, '#8a6428') }),
  picture(`${folder}nest_top.png`, { size: [130, 70], art: place(props.nest(124), { at: [65, 44] }) }),
  Object.entries(baskets).map(([name, food], n) => [
    picture(`${folder}basket_${name}.png`, { size: [238, 180], art: place(basket_of(food), { at: [119, 168] }) }),
    picture(`${folder}item_${n}.png`, { size: 100, art: place(food(92), { at: [50, 50] }) }),
  ]),
];
