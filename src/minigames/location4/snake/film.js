// The snake's film: she dances out of her basket and into a knot, and finds out who is singing under the lid.
import { icon, oval, place, scene } from '#workshop';
import { bent, between, drift, ease, film, gone, hold, leap, pop, snake, snake_colors, wave } from '#puppets';
import { basket, lid } from './dancing.js';

const at = [505, 530];
const far = [775, 525];
const scale = 0.95;
const [opens, knots, tight, loose, found] = [60, 190, 245, 375, 475];
const ducks = [575, 590, 618, 634]; // it hides under its hat again

const dancing = {
  frames: 9999,
  every: 2,
  pose: (_, { links }, frame) => {
    const up = ease(between(frame, opens + 6, opens + 46));
    const knot = hold(frame, knots, tight, loose, loose + 14);
    const tugs = tight + 60 < frame && frame < loose ? 48 * wave(frame / 18) : 0;
    const sway = 26 * wave(frame / 80) * (1 - 0.9 * knot) + tugs;
    const springs = 20 * wave(frame / 16) * hold(frame, loose + 8, loose + 14, loose + 20, loose + 70);
    const pose = bent(
      links,
      share => (sway + springs) * Math.sin(share * Math.PI * 0.9) + 360 * knot * ease(between(share, 0.12, 0.88)),
    );
    const puzzled = frame > tight - 20 && frame < tight + 60;
    const looks = frame > loose + 60 && frame < found + 60;
    const mood = puzzled || looks ? { mouth: 'open' } : tugs ? { lids: 'sour' } : { mouth: 'laugh' };
    return {
      ...pose,
      head: { ...pose.head, scale: [1.4, 1.4] },
      whole: { scale: [Math.min(1, 0.3 + up), Math.max(0.01, up)] },
      look: { move: puzzled ? [0, 5] : looks ? [5, 3] : [0, 0] },
      show: frame % 96 > 70 && !puzzled && !looks ? { ...mood, lids: 'happy' } : mood,
    };
  },
};
const little = {
  frames: 9999,
  every: 2,
  pose: (_, { links }, frame) => {
    const up = Math.max(0.01, ease(between(frame, found, found + 30)) * (1 - hold(frame, ...ducks)));
    return {
      ...bent(links, share => 14 * wave(frame / 80) * between(frame, found + 50, found + 80) * share),
      whole: { scale: [up, up] },
      show: { mouth: wave(frame / 40) > 0 ? 'laugh' : 'open' },
    };
  },
};
const worn = [far[0], far[1] - 200 * scale];
/// The song comes from under the lid as soon as that has landed.
const notes = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11].map(n => ({
  name: `note_${n}`,
  svg: icon('musical-note', { size: 56 }),
  at: [far[0] + (n % 2 ? 40 : -30), far[1] - 20],
  does: [
    [opens + 50 + n * 46],
    [
      opens + 130 + n * 46,
      drift([
        [far[0] + (n % 2 ? 130 : 80), 330],
        [far[0] + (n % 2 ? 90 : 140), 200],
      ]),
      pop(),
    ],
    [opens + 142 + n * 46, gone()],
  ],
}));
const hops = Array.from({ length: 8 }, (_, n) => [opens + 70 + n * 46, [...far]]).flatMap(([frame]) => [
  [frame],
  [frame + 12, leap(far, 14, { turn: 0 })],
]);

export const knot_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('jungle palms rocks clouds snake_house@330'),
  cast: [
    ...notes,
    { name: 'inside', svg: oval(0, 0, 104 * scale, 22 * scale, '#6b4526'), at: [at[0], at[1] - 84 * scale] },
    {
      name: 'star',
      figure: snake(snake_colors.green, 'rising', { coils: false, count: 15 }),
      scale,
      at: [at[0], at[1] - 30 * scale],
      does: [[900, dancing]],
    },
    { name: 'basket', svg: place(basket, { scale: 1.08 * scale }), at: [at[0], at[1] + 26 * scale] },
    {
      name: 'little',
      figure: snake(snake_colors.pink, 'rising'),
      scale,
      at: far,
      there: [found, 900],
      does: [[900, little]],
    },
    {
      name: 'lid',
      svg: place(lid, { scale }),
      at: [at[0], at[1] - 92 * scale],
      does: [
        [15],
        [30, leap([at[0], at[1] - 92 * scale], 18)],
        [45, leap([at[0], at[1] - 92 * scale], 24)],
        [opens],
        [opens + 36, leap(far, 190)],
        ...hops,
        [found],
        [found + 30, worn],
        [ducks[0]],
        [ducks[1], far],
        [ducks[2]],
        [ducks[3], worn],
      ],
    },
  ],
});
