// The pond, the ducks on it, and bread for them.
import { backdrop, icon, oval, picture, place, props, random, scene, shape, skeleton } from '#workshop';
import { afloat, animate, birds, blend, giving, giving_hand, pieces, together, wave } from '#puppets';
import { in_both, seen_twice } from './looks.js';

/// The crumb is gone at frame 28, when the beak reaches it on the water.
const nibbling = {
  frames: 56,
  every: 2,
  pose: (t, { peck }, frame) => {
    const down = Math.sin(Math.PI * Math.min(1, frame / 46)) ** 0.7;
    return together(blend({}, peck, down), {
      body: { move: [0, 16] },
      rings: { scale: [1 + 0.03 * wave(t, 2), 1 + 0.1 * wave(t, 2)] },
      show:
        frame > 16 && frame < 28
          ? { mouth: 'open' }
          : frame >= 28
            ? { mouth: frame % 12 < 6 ? 'chew' : 'smile', lids: 'happy' }
            : {},
    });
  },
};
const swimming = {
  scale: 0.78,
  size: [190, 150],
  origin: [85, 85],
  feet: [88, 116],
  named: (motion, view) => `${motion}_${view - 1}`,
  motions: { idle: birds.swim(), action: nibbling },
};

const crumbs = seed => {
  const next = random(seed);
  return Array.from({ length: 6 }, (_, n) => [10 + (n % 3) * 18 + next() * 6, 12 + Math.floor(n / 3) * 14 + next() * 6])
    .map(([x, y]) =>
      place(shape('M-6 2 Q-7 -5 0 -5 Q8 -5 6 2 Q0 6 -6 2Z', '#f0c987', { stroke: '#c98f4a', 'stroke-width': 1.5 }), {
        at: [x, y],
        turn: next() * 180,
      }),
    )
    .join('');
};
const on_water = pieces({
  size: [60, 40],
  pieces: Object.fromEntries([1, 2, 3].map(n => [`crumbs_${n}`, { svg: crumbs(`crumbs ${n}`) }])),
  animations: Object.fromEntries(
    [1, 2, 3].map(n => [
      `idle_${n}`,
      {
        has: [`crumbs_${n}`],
        moves: {
          [`crumbs_${n}`]: {
            move: [
              [0, 0, 0, 'smooth'],
              [30, 0, 2, 'smooth'],
              [60, 0, 0],
            ],
          },
        },
      },
    ]),
  ),
});
const bread = icon('bread', { size: 62 }),
  thrown = [
    [-14, 0],
    [6, 8],
    [16, -6],
    [-4, 16],
  ]
    .map(([x, y]) => oval(x, y, 6, 4.5, '#f0c987', { stroke: '#c98f4a', 'stroke-width': 1.5 }))
    .join('');

/// The middle of the picture is where it stands in the room.
const loaves = [-24, 3, 26].map((x, n) => icon('bread', { at: [x, -10 - (n % 2) * 6], size: 40, turn: -16 + n * 14 })),
  bag = props.open_bag(104, '#d9b382', icon('bread', { size: 50 }), loaves.join(''));

const lily = (x, y, size) =>
  place(
    shape('M0 0 L44 -8 A46 20 0 1 1 34 -14Z', '#6cc267', { stroke: '#4ba35a', 'stroke-width': 3 }) +
      [-50, -25, 0, 25, 50].map(turn => place(oval(0, -13, 6, 13, '#ffc4dc'), { at: [-14, -4], turn })).join('') +
      oval(-14, -5, 7, 4, '#ffe27a'),
    { at: [x, y], scale: size },
  );
const lilies = lily(836, 462, 1) + lily(762, 506, 0.8) + lily(300, 528, 0.9);

export const feeding = [
  backdrop(
    'games/tesk_2/duck/rm_duck_game1.png',
    scene('pond morning reeds gazebo@560 duck_house@260', { horizon: 84, add: lilies }),
  ),
  skeleton(
    'games/tesk_2/duck/mini1/spr_duck_mini1_sit_duck.json',
    in_both(look => seen_twice(look, swimming, afloat)),
  ),
  skeleton('sprites/obj_duck_mini1_bread_crumbs.json', on_water),
  skeleton(
    'sprites/obj_duck_mini1_feed_hand.json',
    animate(giving_hand(bread, thrown), { animation: giving.take, idle: giving.keep, animation_2: giving.give }),
  ),
  picture('sprites/spr_duck_mini1_bag.png', { size: [130, 150], art: place(bag, { at: [65, 136] }) }),
  picture('games/tesk_2/duck/mini1/bread.png', { size: 62, icon: 'bread' }),
];
