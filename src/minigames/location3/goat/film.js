// The goat's film: a kid brings a cabbage, and a ball game begins. In the end the ball becomes a hat.
import { scene } from '#workshop';
import { animals, eaten, film, four_legged, joy, jump, leap, roll, tremble, watch } from '#puppets';
import { cabbage } from '../foods.js';

const goat = { figure: four_legged(animals.goat), scale: 1.4 };
const header = jump({ frames: 34, height: 34 });
const looks_up = watch(0.6, -1, { mouth: 'open' });
const [on_horns, on_kid] = [
  [330, 120],
  [716, 258],
];

export const ball_game = film(new URL('./film.json', import.meta.url), {
  scene: scene('mountains sun clouds firs rocks flowers goat_house@640'),
  cast: [
    {
      ...goat,
      name: 'star',
      at: [245, 455],
      looks: -1,
      does: [
        [110, watch(1, 0.5)],
        [136, looks_up],
        [170, header],
        [206, looks_up],
        [240, header],
        [316, looks_up],
        [350, watch(1, 0.6, { mouth: 'open' })],
        [400, joy()],
        [440, 350],
        [520, watch(1, 0.5, { mouth: 'chew' })],
        [540, 395],
        [700, joy()],
      ],
    },
    {
      ...goat,
      name: 'kid',
      size: 0.6,
      at: [1010, 465],
      does: [
        [75, 770],
        [90, watch(1, 1)],
        [124, header],
        [180, looks_up],
        [214, header],
        [316, looks_up],
        [360, watch(0, 0, { lids: 'sour', mouth: 'open' })],
        [400, watch(0, 0, { mouth: 'sad' })],
        [440, 660],
        [520, watch(0, -1)],
        [540, [625, 500]],
        [700, joy()],
      ],
    },
    {
      name: 'cabbage',
      svg: cabbage(92),
      size: 92,
      at: [920, 440],
      does: [
        [85, roll(690, 46)],
        [104],
        [150, leap(on_horns, 100, { turn: -360 })],
        [194, leap(on_kid, 110, { turn: 360 })],
        [222, leap(on_horns, 60, { turn: -360 })],
        [246, [470, -240]],
        [300, [660, -240]],
        [318, on_kid],
        [350, tremble(14, 2)],
        [400],
        [440, [606, 258]],
        [520, eaten()],
      ],
    },
  ],
});
