// The cat's film: a ball of wool that hops by itself. Who is in there?
import { icon, place, scene } from '#workshop';
import { animals, film, four_legged, joy, jump, leap, pop, roll, watch } from '#puppets';
import { mouse } from '../mouse.js';

const floor = 480;
const cat = { figure: four_legged(animals.cat), scale: 1.6 };
const [ball_x, ball_y] = [585, 458];
const found = 355;
const crown = [520, 232];
/// Peeps out of the wool while the cat looks away.
const peeps = (from, to) => [[from], [from + 10, [ball_x, ball_y - 94]], [to], [to + 7, [ball_x, ball_y]]];

export const wool_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('room evening window rug shelf lamp', { land: 'lake' }),
  cast: [
    {
      ...cat,
      name: 'star',
      at: [800, floor],
      does: [
        [100, watch(1, 1)],
        [125, 765],
        [150, watch(1, 1)],
        [205, watch(1, 0), -1],
        [240, watch(1, 1), 1],
        [270, watch(1, 1, { mouth: 'open' })],
        [318, watch(1, -1), -1],
        [found, watch(1, 1), 1],
        [found + 40, jump({ frames: 40, height: 60, face: { mouth: 'open' } })],
        [found + 75, watch(0, -1, { mouth: 'open' })],
        [found + 120, [605, 490]],
        [700, watch(0, -0.4, { mouth: 'laugh', lids: 'happy' })],
      ],
    },
    {
      ...cat,
      name: 'kitten',
      size: 0.5,
      at: [110, 505],
      looks: -1,
      does: [
        [25, 150],
        [50, jump({ frames: 25, height: 14 })],
        [130, watch(1, 0, { mouth: 'laugh' })],
        [found, watch(1, 0)],
        [found + 50, jump({ frames: 50, height: 50 })],
        [found + 75, watch(1, 0, { mouth: 'laugh' })],
        [found + 115, leap([395, 505], 80)],
        [700, joy()],
      ],
    },
    {
      name: 'mouse',
      svg: place(mouse('#b9bcc8'), { at: [0, 5], scale: 1.08 }),
      at: [ball_x, ball_y],
      does: [
        [149],
        [150, pop(1)],
        ...peeps(155, 195),
        [212],
        [236, leap([ball_x, ball_y], 40)],
        ...peeps(275, 310),
        [322],
        [342, leap([ball_x, ball_y], 50)],
        [found],
        [found + 40, leap([680, 222], 260)],
        [found + 75],
        [found + 120, crown],
        ...[0, 1, 2].flatMap(n => [[found + 128 + n * 38], [found + 158 + n * 38, leap(crown, 26)]]),
      ],
    },
    {
      name: 'ball',
      svg: icon('yarn', { size: 128 }),
      at: [250, ball_y + 8],
      does: [
        [38],
        [105, roll([ball_x, ball_y], 52)],
        [212],
        [236, leap([ball_x, ball_y], 40)],
        [322],
        [342, leap([ball_x, ball_y], 50)],
        [found],
        [found + 50, roll([265, 490], 52)],
      ],
    },
  ],
});
