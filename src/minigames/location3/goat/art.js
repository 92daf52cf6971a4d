// The goat: eating what it likes, crying at what it does not, being combed.
import { icon, place, scene, skeleton } from '#workshop';
import {
  adding,
  also,
  animals,
  arc,
  call,
  eat,
  film,
  four_legged,
  idle,
  joy,
  sour,
  stage,
  two_views,
  walk,
  woollen,
} from '#puppets';
import { cabbage } from '../foods.js';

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
/// The bite comes at frame 22; then the food is in its mouth until it is swallowed.
const bite = eat({ frames: 100, bite: 0.22, chews: 7 });
const eating = name => also(bite, (t, rig, frame) => (frame > 22 && frame < 74 ? { show: { food: name } } : {}));
/// Bites, finds it horrible, and weeps from frame 65 on.
const cry = {
  frames: 120,
  pose: (t, rig, frame) =>
    frame < 62 ? bite.pose(frame / 100, rig, frame) : sour().pose((frame - 62) / 58, rig, frame - 62),
};

// --- combing: 48 tufts that the comb lays flat ---------------------------------------------------------------------
const tufts = Array.from({ length: 48 }, (_, n) => `goat_wool_1_${n + 1}`);
const shaggy = woollen(four_legged({ ...animals.goat, body: { length: 150, height: 92 } }), {
  names: tufts,
  width: 160,
  height: 100,
  color: '#f7f1e6',
  size: 0.82,
});
const pleased = also(joy(), t => ({ torso: { scale: [1, 1 + 0.03 * arc(t)] } }));
const combed = stage({
  size: [620, 460],
  origin: [0, 0],
  acts: { idle_0: 180, action_0: 90 },
  cast: [
    {
      name: 'goat',
      at: [20, 190],
      scale: 2.3,
      figure: shaggy,
      keeps: /^goat_wool/,
      does: { idle_0: idle(), action_0: pleased },
    },
  ],
});

export default [
  skeleton(
    'games/goat/mini4/sprites/goat_mini1.json',
    two_views('goat', {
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
      },
    }),
  ),
  skeleton('games/goat/mini2/sprites/goat_obslugivanie.json', { ...combed, corner: [-310, -230] }),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('mountains sun clouds firs rocks flowers'),
    figure: four_legged(animals.goat),
    head: 139,
    reach: 72,
    scale: 1.45,
    treat: place(cabbage(84), { at: [0, -36] }),
    moves: { come: walk({ speed: 4.8 }), greet: call(), wait: idle(), eat: eat(), joy: joy() },
  }),
];
