// The horse's pictures, game by game, and its film.
import { backdrop, scene } from '#workshop';
import { rolling_apple } from './film.js';
import { hay } from './hay.js';
import { ploughing } from './ploughing.js';
import { shoeing } from './shoeing.js';

export default [
  backdrop(
    'sprites/bg/rm_horse_game3.png',
    scene('meadow autumn clouds fence trees well@205 horse_house@300', { horizon: 150 }),
    { shown: 0.9 },
  ),
  hay,
  shoeing,
  ploughing,
  rolling_apple,
];
