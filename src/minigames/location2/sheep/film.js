// The sheep's film: a heap of wool with eyes.
import { lighter, line, place, props, rows, scene } from '#workshop';
import { animals, film, four_legged, gone, grow, joy, jump, leap, peeping, pop, tremble, watch } from '#puppets';

const sheep = { figure: four_legged(animals.sheep), scale: 1.5 };
const lamb = { ...sheep, size: 0.5, at: [262, 465], looks: -1 };
const peeps = (from, to) => [[from], [from + 12, [262, 380]], [to, watch(1, 0)], [to + 8, [262, 465]]];
const ringlet = 'M-15 5 C-15 -17 17 -17 15 3 C13 17 -7 15 -6 3 C-5 -6 7 -5 5 3';
const curls = rows([-28, -8], [8, -24], [30, 2], [-6, 14])
  .map(([x, y], n) => place(line(ringlet, '#d6c19d', 4), { at: [x, y], mirror: n % 2 === 1 }))
  .join('');
/// Loose wool sticks out of the heap on its left and right.
const strands = ['M-40 -18 q-20 -4 -24 -16 q0 -10 9 -7', 'M-46 6 q-16 6 -26 -4 q-5 -8 4 -10']
  .map(strand => line(strand, '#dccaa9', 7) + line(strand, '#fffaf0', 4))
  .join('');
/// The tufts all tremble together, but each flies off its own way.
const tufts = [
  [255, 420, 130, -170],
  [390, 420, 130, 130],
  [320, 390, 150, -60],
  [290, 360, 110, -120],
  [352, 362, 110, 80],
  [320, 440, 140, 40],
].map(([x, y, size, way], n) => ({
  name: `wool_${n}`,
  svg:
    props.puff(size, lighter('#f3e6d2', 0.3 * (n % 3))) +
    place((n < 2 ? place(strands, { mirror: n === 1 }) : '') + curls, { scale: size / 110 }),
  at: [x, y],
  does: [[235], [265, tremble(14, 3)], [305, leap([x + 1.8 * way, 475], 190), grow(0.3)]],
}));

export const heap_of_wool = film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow sun clouds trees fence sheep_house@806'),
  cast: [
    {
      ...lamb,
      name: 'head',
      figure: peeping(sheep.figure),
      does: [...peeps(60, 110), ...peeps(165, 205), [265], [266, gone(1)]],
    },
    ...tufts,
    {
      ...sheep,
      name: 'star',
      at: [880, 455],
      does: [
        [65, 690],
        [120, watch(1, 0.5, { mouth: 'open' })],
        [150, 625],
        [165, watch(1, 1)],
        [212, watch(1, 0), -1],
        [265, watch(1, 1), 1],
        [295, jump({ frames: 30, height: 40, face: { mouth: 'open' } })],
        [345, watch(1, 1, { mouth: 'open' })],
        [500, joy()],
      ],
    },
    {
      ...lamb,
      name: 'lamb',
      does: [
        [265],
        [305, leap([370, 480], 110), pop(8), jump({ frames: 45, height: 0 })],
        [345, watch(1, -1, { mouth: 'laugh' })],
        [360, [400, 500]],
        [500, joy()],
      ],
    },
  ],
});
