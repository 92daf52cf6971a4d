// The horse's pictures, game by game, and its film.
import { icon, rows, scene } from '#workshop';
import { animals, call, four_legged, graze, idle, joy, new_coats, story, with_skin } from '#puppets';
import { hay } from './hay.js';
import { ploughing } from './ploughing.js';
import { shoeing } from './shoeing.js';

// --- the film: the apple that rolls away, and the foal that stops it ------------------------------------------------
const horse = with_skin(four_legged(animals.horse), 'skin', new_coats.horse);
const apple = icon('red-apple', { size: 74 });
const ending = story(new URL('./film.json', import.meta.url), {
  scene: scene('meadow sun clouds fence hay flowers'),
  cast: [
    {
      name: 'apple',
      svg: apple,
      goes: [
        [0, 740, 438],
        [222, 740, 438, 'out'],
        [270, 560, 438],
        [327, 560, 438, 'out'],
        [368, 330, 438],
        [538, 330, 438],
      ],
      turns: [
        [0, 0],
        [222, 0, 'out'],
        [270, -280],
        [327, -280, 'out'],
        [368, -640],
      ],
      shows: rows([0, 1], [420, 1], [462, 0.3], [468, 0]),
    },
    {
      name: 'horse',
      figure: horse,
      scale: 1.2,
      ground: 450,
      from: 1180,
      does: [
        [112, 860],
        [180, call()],
        [225, graze()],
        [250, idle()],
        [300, 690],
        [330, graze()],
        [350, idle()],
        [385, 560],
        [410, idle()],
        [470, graze()],
        [538, 60],
      ],
    },
    {
      name: 'foal',
      figure: horse,
      scale: 1.2,
      size: 0.55,
      ground: 462,
      from: -220,
      looks: -1,
      does: [
        [290, -140],
        [350, 170],
        [410, joy(), -1],
        [470, graze(), -1],
        [538, -190],
      ],
    },
  ],
});

export default [hay, shoeing, ploughing, ending];
