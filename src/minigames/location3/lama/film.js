// The lama's film: the apples hang too high, but a lama knows what to do about that.
import { circle, icon, rows, scene, things } from '#workshop';
import { animals, eaten, fall, film, four_legged, gone, graze, joy, jump, leap, pop, tremble, watch } from '#puppets';

const lama = { figure: four_legged(animals.lama), scale: 1.1 };
const apple = icon('red-apple', { size: 64 });
const drop =
  circle(0, 0, 21, '#8fd6ff', { stroke: '#ffffff', 'stroke-width': 4 }) +
  circle(-7, -7, 6, '#ffffff', { opacity: 0.9 });
/// Her spit flies from her mouth to an apple.
const spat = (name, starts, to) => ({
  name,
  svg: drop,
  at: [330, 250],
  does: [[starts], [starts + 4, pop(4)], [starts + 28, leap(to, 20)], [starts + 34, gone(6)]],
});

/// Whoever eats stands over it.
const from_the_top = rows([0.1, -0.5], [-0.3, -0.34], [0.4, -0.2], [-0.1, 0]);

const too_high = watch(0.5, -1, { mouth: 'open' });
const cheeks = {
  frames: 60,
  pose: t => ({
    head: { turn: 12 * t, move: [6 * t, -4 * t] },
    muzzle: { scale: [1 + 0.9 * t, 1 + 0.6 * t] },
    show: { mouth: 'chew', lids: t > 0.5 ? 'shut' : null },
  }),
};

export const apples = film(new URL('./film.json', import.meta.url), {
  scene: scene('mountains sun clouds rocks flowers lama_house@830'),
  cast: [
    { name: 'tree', svg: things.tree(540), at: [205, 430] },
    { name: 'high', svg: apple, at: [125, 88] },
    {
      name: 'second',
      svg: apple,
      size: 64,
      at: [225, 48],
      does: [[526], [550, tremble(16)], [585, fall([262, 458], { turn: 40 })], [604], [655, eaten(from_the_top)]],
    },
    {
      ...lama,
      name: 'star',
      at: [800, 440],
      does: [
        [85, 430],
        [110, too_high],
        [200, jump({ frames: 45, height: 26, face: { mouth: 'open' } })],
        [225, watch(0, 1, { mouth: 'sad', lids: 'sad' })],
        [285, cheeks],
        [357, too_high],
        [385, watch(0, 1, { lids: 'sour', mouth: 'open' })],
        [440, watch(1, 1, { mouth: 'laugh' }), -1],
        [500, cheeks, 1],
        [585, too_high],
        [655, graze()],
        [672, watch(0, 0, { lids: 'happy' })],
        [695, [432, 490], -1],
        [800, joy()],
      ],
    },
    {
      name: 'first',
      svg: apple,
      size: 64,
      at: [318, 56],
      does: [
        [314],
        [342, tremble(16)],
        [357, [350, 135]],
        [395, leap([528, 486], 90, { turn: 400 })],
        [410],
        [480, eaten(from_the_top)],
      ],
    },
    {
      ...lama,
      name: 'child',
      size: 0.5,
      at: [960, 470],
      does: [
        [100, 625],
        [357, too_high],
        [405, watch(1, -1, { mouth: 'laugh' })],
        [485, graze()],
        [580, joy()],
        [655, watch(1, 0, { mouth: 'laugh' })],
        [685, [612, 500]],
        [800, joy()],
      ],
    },
    spat('first_drop', 285, [318, 70]),
    spat('second_drop', 500, [230, 62]),
  ],
});
