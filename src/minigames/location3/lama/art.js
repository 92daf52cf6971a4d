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
import { feeding_game } from './feeding.js';
import { shelter_game } from './shelter.js';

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
  feeding_game,
  backdrop('games/lama/rm_lama_game1.png', scene('mountains clouds firs rocks')),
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
