// The cow's film: she eats the hay, bite by bite, and finds who hides in it.
import { place, scene, things } from '#workshop';
import { animals, film, four_legged, gone, graze, joy, jump, peeping, watch, wear } from '#puppets';

const cow = { figure: four_legged(animals.cow), scale: 1.5 };
const left_over = place(things.hay(200, undefined, 0.4), { at: [-90, 0] });
const hay = left => place(things.hay(360, undefined, left), { scale: [1, 1.15] });
const chews = watch(1, 1, { mouth: 'chew', lids: 'happy' });
const hides = { ...cow, size: 0.5, at: [284, 462], looks: -1 };

export const hidden_calf = film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow spring sun clouds fence trees flowers cow_house@780'),
  cast: [
    {
      ...hides,
      name: 'head',
      figure: peeping(cow.figure),
      does: [[70], [85, [284, 340]], [125, watch(1, 0)], [137, hides.at], [345], [346, gone(1)]],
    },
    {
      ...hides,
      name: 'calf',
      does: [
        [345, watch(1, -1)],
        [410, watch(1, -1, { mouth: 'open' })],
        [440, [345, 480]],
        [480, jump({ frames: 40, height: 70 })],
        [500, [400, 500]],
        [700, joy()],
      ],
    },
    {
      name: 'hay',
      svg: hay(1),
      looks: { some: hay(0.82), half: hay(0.72), rest: left_over },
      at: [300, 476],
      does: [[208], [230, wear('some')], [345, wear('half')], [999, wear('rest')]],
    },
    {
      ...cow,
      name: 'star',
      at: [880, 465],
      does: [
        [75, 720],
        [140, watch(1, 1)],
        [180, 585],
        [235, graze()],
        [285, chews],
        [305, 545],
        [352, graze()],
        [380, [640, 465], 1, jump({ frames: 28, height: 24, face: { mouth: 'open' } })],
        [410, watch(1, 1, { mouth: 'open' })],
        [450, [630, 465], 1, jump({ frames: 40, height: 30, face: { mouth: 'open' } })],
        [700, joy()],
      ],
    },
  ],
});
