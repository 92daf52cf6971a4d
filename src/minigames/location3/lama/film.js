// The lama's film: the apples hang too high. A lama knows what to do about that.
import { circle, icon, rows, scene, things } from '#workshop';
import { animals, call, eat, four_legged, idle, joy, jump, short_film } from '#puppets';

const lama = { figure: four_legged(animals.lama), scale: 1.1 };
const apple = (n, x, y, falls, lands, eaten) => ({
  name: `apple_${n}`,
  svg: icon('red-apple', { size: 56 }),
  goes: rows(
    [0, x, y],
    [falls, x, y, 'in'],
    [falls + 24, lands, 438, 'out'],
    [falls + 33, lands, 405, 'in'],
    [falls + 42, lands, 438],
  ),
  turns: rows([0, 0], [falls - 8, 0], [falls - 4, 16], [falls, -10], [falls + 24, 40]),
  shows: rows([0, 1], [eaten, 1], [eaten + 60, 0.3], [eaten + 66, 0]),
});
const drop = (n, starts, x, y) => ({
  name: `drop_${n}`,
  svg: circle(0, 0, 15, '#bfe9ff', { stroke: '#6fb9e0', 'stroke-width': 3 }),
  goes: rows([0, 430, 225], [starts, 430, 225], [starts + 12, x, y]),
  shows: rows([0, 0], [starts - 1, 0], [starts, 1], [starts + 12, 1.3], [starts + 16, 0]),
});

export const apples = short_film(new URL('./film.json', import.meta.url), {
  scene: scene('mountains sun clouds rocks flowers'),
  cast: [
    { name: 'tree', svg: things.tree(430), goes: [[0, 190, 430]] },
    apple(1, 265, 150, 338, 345, 480),
    apple(2, 190, 110, 398, 160, 480),
    apple(3, 120, 170, 404, 70, 622),
    {
      ...lama,
      name: 'star',
      ground: 440,
      from: 1200,
      does: [
        [100, 520],
        [150, idle()],
        [240, jump({ frames: 45, height: 46, face: {} })],
        [300, idle({ face: { mouth: 'sad' } })],
        [345, call({ frames: 45 })],
        [370, idle({ face: { mouth: 'laugh' } })],
        [410, call({ frames: 40 })],
        [470, joy()],
        [580, eat({ frames: 110 })],
        [690, joy()],
        [738, 325],
        [900, idle()],
      ],
    },
    {
      ...lama,
      name: 'child',
      size: 0.5,
      ground: 470,
      from: 1290,
      does: [
        [130, 690],
        [360, idle()],
        [410, joy()],
        [475, 215],
        [580, eat({ frames: 100 })],
        [605, 125],
        [700, eat({ frames: 95 })],
        [900, idle()],
      ],
    },
    drop(1, 324, 280, 160),
    drop(2, 386, 205, 120),
  ],
});
