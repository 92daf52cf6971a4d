// The horse's film: an apple that rolls away as soon as it is touched, until a foal stops it.
import { icon, scene } from '#workshop';
import { animals, dyed, eaten, film, four_legged, graze, joy, new_coats, roll, watch, with_skin } from '#puppets';

const horse = { figure: with_skin(four_legged(animals.horse), 'skin', new_coats.horse), scale: 1.2 };
const foal = dyed(horse.figure, {
  '#cf8b4e': '#f0c795',
  '#ad6f38': '#d3a36c',
  '#5f3b25': '#94623f',
});
/// After 160 units it lies on its bottom again, its stalk up.
const whole_turn = 160 / (2 * Math.PI);
const at_apple = watch(1, 1);
const amazed = watch(1, 1, { mouth: 'open' });

export const rolling_apple = film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow autumn sun clouds fence trees horse_house@440'),
  cast: [
    {
      ...horse,
      name: 'star',
      at: [905, 450],
      does: [
        [45, 850],
        [70, at_apple],
        [98, graze()],
        [135, amazed],
        [165, 700],
        [193, graze()],
        [235, amazed],
        [275, [572, 468]],
        [310, watch(1, 1, { mouth: 'laugh' })],
        [415, graze()],
        [440, [605, 495], 1],
        [600, joy()],
      ],
    },
    {
      ...horse,
      figure: foal,
      name: 'foal',
      size: 0.55,
      at: [-290, 465],
      looks: -1,
      does: [
        [115],
        [205, 235],
        [275, joy()],
        [310, watch(1, -1, { mouth: 'laugh' })],
        [415, graze()],
        [440, [420, 505]],
        [600, joy()],
      ],
    },
    {
      name: 'apple',
      svg: icon('red-apple', { size: 74 }),
      size: 74,
      at: [705, 440],
      does: [[90], [125, roll(545, whole_turn)], [185], [232, roll(385, whole_turn)], [325], [415, eaten()]],
    },
  ],
});
