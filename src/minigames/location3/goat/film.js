// The goat's film: a cabbage falls on her head, and a ball game begins.
import { rows, scene } from '#workshop';
import { animals, eat, four_legged, idle, joy, jump, short_film } from '#puppets';
import { cabbage } from '../foods.js';

const goat = { figure: four_legged(animals.goat), scale: 1.4 };
const header = jump({ frames: 36, height: 30 });

export const ball_game = short_film(new URL('./film.json', import.meta.url), {
  scene: scene('mountains sun clouds firs rocks flowers'),
  cast: [
    {
      ...goat,
      name: 'star',
      ground: 450,
      from: -240,
      looks: -1,
      does: [
        [90, 260],
        [112, idle()],
        [148, header],
        [212, idle()],
        [248, header],
        [325, idle()],
        [350, 300],
        [470, eat({ frames: 120 })],
        [545, joy()],
        [580, 200],
        [700, idle()],
      ],
    },
    {
      ...goat,
      name: 'kid',
      size: 0.6,
      ground: 460,
      from: 1160,
      does: [
        [100, idle()],
        [165, 800],
        [201, header],
        [270, idle()],
        [306, header],
        [325, idle()],
        [360, 672],
        [470, eat({ frames: 110 })],
        [540, joy()],
        [580, 830],
        [700, idle(), 1],
      ],
    },
    {
      name: 'cabbage',
      svg: cabbage(86),
      goes: rows(
        [0, 350, -200],
        [95, 350, -200, 'in'],
        [130, 345, 108, 'out'],
        [157, 540, 40, 'in'],
        [183, 728, 218, 'out'],
        [207, 540, 60, 'in'],
        [230, 345, 108, 'out'],
        [260, 540, 40, 'in'],
        [288, 728, 218, 'out'],
        [304, 600, 200, 'in'],
        [322, 500, 425, 'out'],
        [330, 500, 395, 'in'],
        [338, 500, 425],
      ),
      turns: rows([0, 0], [130, 0], [183, 300], [230, 0], [288, 300], [322, 0]),
      shows: rows([0, 1], [370, 1], [455, 0.25], [465, 0]),
    },
  ],
});
