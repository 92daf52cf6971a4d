// The ducks' film: the last duckling dives and sneaks past its mother under water, to bring her a flower.
import { box, circle, gradient, icon, line, oval, scene, shape } from '#workshop';
import { bird, birds, film, gone, leap, looks, pop, watch } from '#puppets';
import { in_both } from './looks.js';

const surface = 400;
const far_water = box(-188, 325, 1400, surface - 320, gradient(['#a6e4f7', '#7fd0ef']));
const glints = [
  [90, 470, 60],
  [330, 520, 80],
  [610, 465, 70],
  [880, 515, 90],
].map(([x, y, wide]) => oval(x, y, wide, 4, '#ffffff66'));
const waves = Array.from({ length: 28 }, () => 'q12.5 11 25 0t25 0').join('');
const water = gradient(['#7fd0ef', '#3f9fd3']);
const below = `M-188 ${surface}${waves}V860H-188Z`;
/// Hides everything under water: feet, and the diver.
const near_water = shape(below, water) + line(`M-188 ${surface}${waves}`, '#d9f5ff', 5) + glints.join('');
/// Tints the diver where it can be seen through the water.
const over_diver = shape(below, water, { opacity: 0.15 });

/// On water, ducks cast none of the shadow that they have on a meadow.
const afloat = figure => ({ ...figure, parts: figure.parts.filter(({ slot }) => slot !== 'shadow') });
const floats = birds.swim();
const glad = birds.joy_afloat();
const searches = birds.search_afloat();
const swims = () => floats;
const duckling = { figure: afloat(bird(looks.duckling)), scale: 0.95, gait: swims };
const level = surface + 22;

const follower = (n, x, last) => ({
  ...duckling,
  name: `child_${n}`,
  at: [x + 260, level],
  does: [
    [90 + 8 * n, x],
    [190 + 12 * n, floats],
    [235, watch(1, 0, { mouth: 'open' }), -1],
    [345, searches, -1],
    [comes_up, searches, 1],
    [505, watch(1, 0, { mouth: 'open' }), 1],
    [575, last, 1, glad],
    [999, glad],
  ],
});

/// The duckling swims on while its mother looks away.
const [dives, comes_up] = [140, 450];
const down = surface + 150;
const way = [
  [205, 880],
  [235, 860],
  [300, 640],
  [345, 480],
  [385, 470],
  [comes_up - 12, 190],
  [comes_up, 190],
];
const bubbles = way.slice(1, -1).flatMap(([until, x], n) =>
  [0, 1].map(k => {
    const [from, start] = way[n];
    const at = from + ((until - from) * k) / 2;
    const behind = start + ((x - start) * k) / 2 + 70;
    return {
      name: `bubble_${n}_${k}`,
      svg: circle(-14, 0, 15, '#e8faffdd') + circle(13, -12, 10, '#e8faffdd') + circle(12, 14, 7, '#e8faffdd'),
      at: [behind, surface + 90],
      does: [[at], [at + 30, [behind, surface + 30], pop(12)], [at + 40, gone()]],
    };
  }),
);
/// Rings and drops where a duckling dives or comes up.
const splash = (name, x, frame) => ({
  name,
  svg:
    oval(0, 0, 72, 11, '#ffffffcc') +
    oval(0, 0, 50, 6, '#7fd0ef') +
    [
      [-46, -26, 9],
      [-24, -52, 8],
      [26, -46, 10],
      [48, -22, 8],
    ]
      .map(([dx, dy, size]) => circle(dx, dy, size, '#d9f5ff'))
      .join(''),
  at: [x, surface + 4],
  does: [[frame], [frame + 20, pop(12)], [frame + 32, gone(12)]],
});

export const pond_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow sun clouds reeds trees duck_house@250', { add: far_water }),
  cast: [
    {
      name: 'star',
      figure: afloat(in_both(bird)),
      scale: 1.6,
      gait: swims,
      at: [730, surface + 36],
      does: [
        [90, 470],
        [200, floats],
        [235, watch(1, 0, { mouth: 'open' }), -1],
        [300, searches, 1],
        [345, searches, -1],
        [385, searches, 1],
        [comes_up, searches, -1],
        [comes_up + 25, watch(1, 0, { mouth: 'open' }), -1],
        [505, watch(1, 0, { mouth: 'open' }), 1],
        [575, 565, 1, glad],
        [605, glad],
        [640, watch(0, -1, { mouth: 'open' })],
        [999, glad],
      ],
    },
    follower(1, 670, 755),
    follower(2, 800, 885),
    {
      ...duckling,
      name: 'diver',
      at: [1190, level],
      does: [
        [114, 930],
        [dives, floats],
        [dives + 36, leap([890, level + 170], 150, { turn: -70 })],
        [dives + 40, gone(2)],
      ],
    },
    {
      ...duckling,
      name: 'found',
      at: [190, level + 130],
      looks: -1,
      does: [
        [comes_up],
        [comes_up + 26, leap([190, level], 90), pop(1), glad],
        [505, glad],
        [575, 385, glad],
        [999, glad],
      ],
    },
    { name: 'water', svg: near_water },
    {
      ...duckling,
      name: 'swimmer',
      gait: speed => birds.run({ speed }),
      at: [900, down],
      does: [
        [dives + 44],
        [205, [880, down], pop(8)],
        ...way.slice(1).map(([until, x]) => [until, x]),
        [comes_up + 4, gone(4)],
      ],
    },
    { name: 'over_diver', svg: over_diver },
    {
      name: 'tulip',
      svg: icon('tulip', { size: 62 }),
      at: [845, surface - 12],
      does: [
        [190],
        [205, pop()],
        ...way.slice(1).map(([until, x]) => [until, [x - 38, surface - 12]]),
        [comes_up + 26, leap([230, level - 166], 60)],
        [505],
        [575, [425, level - 166]],
        [605],
        [640, leap([500, 196], 60)],
      ],
    },
    ...bubbles,
    splash('dives', 900, dives + 26),
    splash('comes_up', 190, comes_up + 2),
  ],
});
