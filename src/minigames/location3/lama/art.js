// The lama: fed from the hand, and shorn tuft by tuft.
import { backdrop, icon, line, picture, place, scene, skeleton } from '#workshop';
import {
  animals,
  animate,
  call,
  carrying,
  chew,
  curl,
  eat,
  film,
  four_legged,
  idle,
  joy,
  placed,
  two_views,
  walk,
  woollen,
} from '#puppets';
import { cabbage } from '../foods.js';
import { shelter_game } from './shelter.js';

const hay = ['M-24 -6 L22 8', 'M-22 8 L24 -8', 'M-26 2 L26 0', 'M-14 -12 L16 12', 'M-12 12 L14 -12']
  .map((path, n) => line(path, n % 2 ? '#d9a93f' : '#f0c75e', 4))
  .join('');
const foods = {
  apple: icon('red-apple', { size: 38 }),
  cabbage_list: cabbage(46),
  carrot: icon('carrot', { size: 48, turn: 40 }),
  seno: hay,
};

const wool = '#fff0d6',
  tufts = Array.from({ length: 40 }, (_, n) => `kudr_${n + 1}`);
const naked = { ...animals.lama, skin: '#fbe4cc', body: { length: 126, height: 74 }, marks: () => '' };
const woolly = woollen(four_legged(naked), { names: tufts, width: 150, height: 96, color: wool, size: 0.9 });
const shorn_walk = animate(
  { ...woolly, rig: { ...woolly.rig, scale: 1.5 } },
  { idle: idle(), walk: walk({ speed: 3 }) },
);

export default [
  shelter_game,
  backdrop('games/lama/rm_lama_game1.png', scene('mountains clouds firs rocks')),
  skeleton(
    'games/lama/mini2/sprites/lama_character.json',
    two_views('lama', {
      scale: 0.86,
      dress: carrying(foods),
      motions: { idle: idle(), walk: walk({ speed: 2 }), eat: chew({ frames: 90, chews: 5 }) },
    }),
  ),
  skeleton('games/lama/mini3/sprites/lama_character.json', placed(shorn_walk, { at: [0, 0], scale: 1.5 })),
  ...tufts.map(name =>
    picture(`games/lama/mini3/sprites/${name}.png`, {
      size: 54,
      art: place(curl(wool), { at: [27, 27], scale: 1.35 }),
    }),
  ),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('mountains sun clouds rocks flowers'),
    figure: four_legged(animals.lama),
    head: 209,
    reach: 73,
    scale: 1.15,
    treat: icon('red-apple', { at: [0, -32], size: 74 }),
    moves: { come: walk({ speed: 4.8 }), greet: call(), wait: idle(), eat: eat(), joy: joy() },
  }),
];
