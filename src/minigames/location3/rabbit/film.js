// The rabbit's film: a carrot peeps out of one bush, then out of the other. Who is holding it?
import { icon, line, scene, things } from '#workshop';
import { animals, eaten, film, from_the_tip, four_legged, graze, joy, jump, leap, watch, wear } from '#puppets';

const rabbit = {
  figure: four_legged(animals.rabbit),
  scale: 1.6,
  gait: () => jump({ frames: 28, height: 36, face: {} }),
};
const [left, right] = [140, 885];
const giggles = watch(1, 0, { mouth: 'laugh', lids: 'happy' });

/// Peeps out with its carrot whenever the big one looks the other way, and ducks in time.
const looks_out = {
  [left]: [
    [45, 150],
    [375, 440],
    [520, 590],
  ],
  [right]: [
    [195, 330],
    [530, 590],
  ],
};
const ducking = (bush, low, high, stays, moves = watch(1, 0)) =>
  looks_out[bush].flatMap(([from, to], n, all) => [
    [from],
    [from + 12, high, moves],
    [n + 1 < all.length ? to : 600, stays],
    ...(n + 1 < all.length ? [[to + 8, low, moves]] : []),
  ]);

const child = (name, bush, [place, nearer], looks) => ({
  ...rabbit,
  name,
  size: 0.5,
  at: [bush, 470],
  looks,
  does: [
    ...ducking(bush, [bush, 470], [bush, 402], giggles),
    [645, leap([place, 465], 120)],
    [690, joy()],
    [850, graze()],
    [880, [nearer, 490], looks],
    [1100, joy()],
  ],
});
/// A little arm holds the carrot until it is thrown.
const root = icon('carrot', { size: 100, turn: -45 });
const held = side =>
  root + line(`M0 24 L${-side * 52} 62`, '#cdc4bd', 22) + line(`M0 24 L${-side * 52} 62`, '#ece6e1', 18);
const carrot = (name, bush, lands, side) => ({
  name,
  svg: root,
  looks: { held: held(side) },
  size: 100,
  at: [bush + 30 * side, 411],
  does: [
    ...ducking(bush, [bush + 30 * side, 411], [bush + 96 * side, 305], wear('held'), wear('held')),
    [645, leap([lands, 435], 170, { turn: bush === left ? 430 : -290 })],
    [700],
    [850, eaten(from_the_tip)],
  ],
});

export const hide_and_seek = film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow sun clouds trees flowers rabbit_house@300'),
  cast: [
    {
      ...rabbit,
      name: 'star',
      at: [760, 445],
      does: [
        [50, 640],
        [85, watch(1, 0, { mouth: 'open' })],
        [150, 370],
        [225, watch(1, 1, { mouth: 'open' })],
        [260, watch(1, 0), -1],
        [330, 650],
        [400, watch(1, 1, { mouth: 'open' })],
        [435, watch(1, 0), 1],
        [475, 570],
        [530, watch(1, 0, { mouth: 'sad' })],
        [605, watch(0, 0, { lids: 'sad', mouth: 'sad' })],
        [645, jump({ frames: 40, height: 50, face: { mouth: 'open' } })],
        [690, watch(1, 0, { mouth: 'laugh' })],
        [850, graze()],
        [880, 587, 1],
        [1100, joy()],
      ],
    },
    child('child_1', left, [305, 385], -1),
    child('child_2', right, [738, 720], 1),
    carrot('carrot_1', left, 395, 1),
    carrot('carrot_2', right, 665, -1),
    { name: 'bush_left', svg: things.bush(290), at: [left, 482] },
    { name: 'bush_right', svg: things.bush(290), at: [right, 482] },
  ],
});
