// The rabbit: hopping, nibbling, hiding.
import { icon, skeleton } from '#workshop';
import { carrying, chew, eat, idle, joined_views, jump, puppet } from '#puppets';
import { cabbage } from '../foods.js';
import { hide_and_seek } from './film.js';

const foods = {
  skin_0: cabbage(50),
  skin_1: icon('carrot', { size: 50, turn: 40 }),
  skin_2: icon('red-apple', { size: 40 }),
};
/// Makes itself small, with its ears flat.
const crouch = {
  frames: 90,
  pose: (t, { ahead, step }) => ({
    body: { move: [0, step * 0.8] },
    torso: { scale: [1.03, 0.97 + 0.01 * Math.sin(2 * Math.PI * t)] },
    head: { move: [ahead * 3, 10] },
    ear_left: { turn: -62 },
    ear_right: { turn: 62 },
    show: t > 0.4 && t < 0.47 ? { lids: 'shut' } : {},
  }),
};
const motions = { idle: idle(), jump: jump({ frames: 30, height: 34, face: {} }), eat: chew({ frames: 90, chews: 6 }) };
const views = joined_views(
  puppet('rabbit', 'front', { scale: 0.82, dress: carrying(foods), motions: { ...motions, hide: crouch } }),
  puppet('rabbit', 'back', { scale: 0.82, mirror: true, dress: carrying(foods), motions }),
);
const { o1_hide: basket_hide, ...animations } = views.animations;
const pairs = [
  ['o1_idle', 'o1_jump'],
  ['o2_idle', 'o2_jump'],
  ['o1_jump', 'basket_hide'],
  ['o2_jump', 'basket_hide'],
];

export default [
  skeleton('games/rabbit/mini1/sprites/cages_for_rabbits.json', {
    ...views,
    animations: { ...animations, basket_hide },
    mixes: pairs.map(([from, to]) => ({ from, to, seconds: 0.2 })),
  }),
  hide_and_seek,
];
