// The donkey: wishing for food, carrying grapes, giving rides.
import { box, circle, icon, line, picture, place, scene, shape, skeleton } from '#workshop';
import {
  adding,
  also,
  animals,
  call,
  chew,
  child,
  child_looks,
  eat,
  film,
  four_legged,
  idle,
  joy,
  puppet,
  sad,
  seated,
  stage,
  walk,
} from '#puppets';
import { harvest } from './harvesting.js';
import { wished_food } from './wishing.js';

// --- the fair: every child's look is a skin ------------------------------------------------------------------------
const saddled = figure => {
  const [x, y] = figure.bones.torso.at;
  return adding(figure, 'body', [
    {
      slot: 'blanket',
      bone: 'torso',
      svg:
        shape(
          `M${x - 34} ${y - 46} Q${x} ${y - 34} ${x + 36} ${y - 46} L${x + 38} ${y + 12} Q${x} ${y + 22} ${x - 34} ${y + 12}Z`,
          '#f2679a',
        ) + [-22, 0, 22].map(dx => circle(x + dx, y - 4, 6, '#ffd34d')).join(''),
    },
  ]);
};
const riders = child(Object.fromEntries(child_looks.map((look, n) => [`skin_${n}`, look])));
const rider = { ...riders, parts: riders.parts.filter(({ slot, skin }) => slot !== 'shadow' && skin !== 'default') };
const hop_on = also(seated(), t => ({ body: { move: [0, -60 * Math.sin(Math.PI * Math.min(1, t * 1.6))] } }));
const fair = stage({
  size: [420, 380],
  origin: [0, 0],
  acts: { idle: 180, action_0: 45, action_1: 260 },
  cast: [
    {
      name: 'donkey',
      at: [0, 170],
      scale: 1.55,
      figure: saddled(four_legged(animals.donkey)),
      does: {
        idle: idle(),
        action_0: idle(),
        action_1: [
          [250, walk({ speed: 5 })],
          [10, idle()],
        ],
      },
      goes: {
        action_1: [
          [0, 0, 0],
          [110, -900, 0],
          [111, 900, 0],
          [250, 0, 0],
          [260, 0, 0],
        ],
      },
    },
    {
      name: 'rider',
      at: [12, 60],
      scale: 1,
      figure: rider,
      does: { idle: seated(), action_0: hop_on, action_1: seated({ face: { lids: 'happy' } }) },
      goes: {
        action_1: [
          [0, 0, 0],
          [110, -900, 0],
          [111, 900, 0],
          [250, 0, 0],
          [260, 0, 0],
        ],
      },
    },
  ],
});

export default [
  ...wished_food,
  ...harvest,
  skeleton('games/tesk_2/donkey/mini3/donkey_yarmarka.json', { ...fair, corner: [-210, -190] }),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('yard sun clouds barn_house hay fence'),
    figure: four_legged(animals.donkey),
    head: 154,
    reach: 75,
    scale: 1.4,
    treat: icon('carrot', { at: [0, -34], size: 84, turn: 20 }),
    moves: { come: walk({ speed: 4.8 }), greet: call(), wait: idle(), eat: eat(), joy: joy() },
  }),
];
