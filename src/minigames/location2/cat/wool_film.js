// The cat's film: a kitten's ball of wool rolls away and she stops it with her paw. Then the ball hops by itself: the
// mouse was inside, and all play together.
import { icon, scene } from '#workshop';
import { animals, call, four_legged, idle, jump, joy, sit, tale, thing, walk } from '#puppets';

const cat = four_legged(animals.cat);
const floor = 500;
const found = 430;
const wool = icon('yarn', { size: 96 });

const star = {
  name: 'star',
  figure: cat,
  at: [805, floor - 20],
  scale: 1.6,
  does: [
    [0, walk({ speed: 4.2 })],
    [110, call()],
    [185, sit()],
    [300, idle({ face: { mouth: 'smile' } })],
    [found, jump({ height: 46 })],
    [found + 48, joy()],
  ],
  goes: [
    [0, 460, 0],
    [110, 0, 0],
  ],
};
const kitten = {
  name: 'kitten',
  figure: cat,
  at: [180, floor],
  scale: 0.8,
  does: [
    [0, sit()],
    [150, call()],
    [225, walk({ speed: 2.4 })],
    [280, idle()],
    [found + 8, jump({ height: 60 })],
    [found + 56, joy()],
  ],
  goes: [
    [0, -50, 0],
    [225, -50, 0],
    [280, 82, 0],
  ],
  faces: [[0, -1]],
};
const ball = {
  name: 'ball',
  figure: thing(wool, [110, 110]),
  at: [585, floor - 40],
  goes: [
    [0, -325, 0],
    [165, -325, 0, 'out'],
    [245, 40, 0, 'smooth'],
    [265, 20, 0],
    [340, 20, 0, 'out'],
    [350, 20, -30, 'in'],
    [360, 20, 0],
    [385, 20, 0, 'out'],
    [397, 10, -46, 'in'],
    [409, 0, 0],
    [found, 0, 0, 'out'],
    [found + 40, -110, 0],
  ],
  turns: [
    [0, 0],
    [165, 0, 'out'],
    [245, 460, 'smooth'],
    [265, 435],
    [found, 435, 'out'],
    [found + 40, 295],
  ],
};
const mouse = {
  name: 'mouse',
  figure: thing(icon('mouse-face', { size: 76 }), [90, 90]),
  at: [585, floor - 36],
  shows: [
    [0, 0],
    [found - 4, 0, 'out'],
    [found + 10, 1],
  ],
  goes: [
    [0, 0, 0],
    [found, 0, 0, 'out'],
    [found + 16, 0, -90, 'in'],
    [found + 34, 0, 0],
    [found + 60, 0, 0, 'out'],
    [found + 72, 0, -40, 'in'],
    [found + 84, 0, 0],
  ],
};

export const wool_film = tale(new URL('./film.json', import.meta.url), {
  scene: scene('room window rug shelf lamp'),
  cast: [star, kitten, mouse, ball],
});
