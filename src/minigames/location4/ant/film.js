// The ant's film: its leaf is ten times its size and comes down on it, until friends lift it together. Just in time, and there is room
// for one more.
import { darker, icon, line, place, scene, shape } from '#workshop';
import { ant, ant_colors, crawlers, film, gone, jolt, leap, tremble, watch, wave } from '#puppets';

const ground = 425;
const gold = '#ffc64a'; // fallen in autumn, and seen on any meadow
const leaf = place(
  shape('M-300 10 C-215 -85 85 -105 310 -10 C155 78 -155 92 -300 10Z', gold, {
    stroke: darker(gold, 0.25),
    'stroke-width': 6,
  }) +
    line('M-345 24 Q-170 -4 300 -10', darker(gold, 0.25), 8) +
    line(
      'M-170 4 l56 -54 M-45 -6 l62 -58 M95 -12 l60 -42 M-155 8 l70 44 M-30 0 l74 50 M110 -6 l66 30',
      darker(gold, 0.18),
      5,
    ),
  { scale: 0.94 },
);
const worker = { figure: ant(ant_colors.red), scale: 1.3, gait: speed => crawlers.scuttle({ speed }) };
const strains = {
  frames: 26,
  every: 1,
  pose: t => ({ body: { move: [2 * wave(t, 3), 3] }, show: { lids: 'sour', mouth: 'open' } }),
};
/// Flat under the leaf, which leaves its face and forelegs free.
const squashed = {
  frames: 60,
  every: 2,
  pose: () => ({ whole: { scale: [1.05, 0.72] }, look: { move: [-2, -4] }, show: { lids: 'sad', mouth: 'sad' } }),
};
const [falls, lifts, up, rains] = [150, 285, 350, 425];
/// The place of the leaf when they hold it over their heads.
const roof = [560, 232];
const helper = (name, from, waits, place, looks) => ({
  ...worker,
  name,
  size: 0.85,
  at: [from, ground],
  looks,
  does: [
    [165],
    [250, waits],
    [lifts, watch(1, 0, { mouth: 'open' })],
    [lifts + 50, place, strains],
    [up, strains],
    [rains, crawlers.joy({ height: 0 }), looks],
    [rains + 45, watch(0.5, -1, { mouth: 'open' })],
    [900, crawlers.joy({ height: 8 })],
  ],
});
/// Rain pelts the leaf and the ground beside it.
const rain = Array.from({ length: 40 }, (_, n) => {
  const x = 20 + ((n * 389) % 1000);
  const dry = x > 265 && x < 860;
  const starts = rains + ((n * 67) % 215);
  const down = dry ? 190 : 480 + ((n * 31) % 70);
  return {
    name: `rain_${n}`,
    svg: icon('droplet', { size: 48 }),
    at: [x, -170],
    does: [[starts], [starts + (dry ? 22 : 38), [x, down]], [starts + (dry ? 32 : 48), gone()]],
  };
});

export const leaf_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('jungle palms flowers clouds volcano@330 ant_house@800'),
  cast: [
    {
      name: 'load',
      svg: leaf,
      at: [930, 262],
      there: [0, falls],
      does: [
        [95, [485, 262]],
        [falls, tremble(5, 4)],
      ],
    },
    { name: 'roof', svg: leaf, at: roof, there: [up, 900] },
    {
      ...worker,
      name: 'star',
      at: [950, ground],
      does: [
        [95, 405],
        [falls, strains],
        [lifts, squashed],
        [up, [592, ground], 1, strains],
        [rains, watch(0, 0, { lids: 'happy', mouth: 'laugh' })],
        [rains + 45, watch(0.5, -1, { mouth: 'open' })],
        [900, crawlers.joy({ height: 8 })],
      ],
    },
    {
      name: 'leaf',
      svg: leaf,
      at: [485, 262],
      there: [falls, up],
      does: [[falls], [falls + 14, [705, 408]], [lifts + 10, jolt(8, 1)], [up, roof]],
    },
    helper('friend_1', -340, 155, 335, -1),
    helper('friend_2', 1350, 865, 805, 1),
    {
      name: 'snail',
      svg: icon('snail', { size: 92 }),
      at: [1290, 478],
      does: [[rains + 30], [rains + 190, [575, 490]], [rains + 215, leap([575, 490], 26)], [900]],
    },
    ...rain,
  ],
});
