// The ducks' film: the last duckling dives and steals past its mother under water, with a flower for a periscope.
import { box, circle, gradient, icon, line, oval, scene, shape } from '#workshop';
import { bird, birds, film, gone, leap, looks, pop, watch, wear } from '#puppets';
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
/// Hides what is under water: feet, and who dives.
const near_water =
  shape(`M-188 ${surface}${waves}V860H-188Z`, gradient(['#7fd0ef', '#3f9fd3'])) +
  line(`M-188 ${surface}${waves}`, '#d9f5ff', 5) +
  glints.join('');

/// On water nobody throws the shadow that lies on a meadow.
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
    [215 + 12 * n, floats],
    [250, watch(1, 0, { mouth: 'open' }), -1],
    [400, searches, -1],
    [600, searches, 1],
    [650, watch(1, 0, { mouth: 'open' }), 1],
    [720, last, 1, glad],
    [999, glad],
  ],
});

/// It goes on only while its mother looks the other way.
const [dives, comes_up] = [150, 600];
const way = [
  [230, 880],
  [320, 640],
  [390, 640],
  [480, 400],
  [525, 400],
  [comes_up - 15, 190],
  [comes_up, 190],
];
const bubbles = way.slice(1).flatMap(([until, x], n) =>
  [0, 1, 2].map(k => {
    const [from, start] = way[n];
    const at = from + ((until - from) * k) / 3;
    return {
      name: `bubble_${n}_${k}`,
      svg: circle(-14, 0, 15, '#e8faffdd') + circle(13, -12, 10, '#e8faffdd') + circle(12, 14, 7, '#e8faffdd'),
      at: [start + ((x - start) * k) / 3 + 70, surface + 120],
      does: [[at], [at + 30, [start + ((x - start) * k) / 3 + 70, surface + 75], pop(12)], [at + 40, gone()]],
    };
  }),
);
/// Rings and drops where somebody goes under or comes up.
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
const tulip = icon('tulip', { size: 62 });

export const pond_film = film(new URL('./film.json', import.meta.url), {
  scene: scene('meadow sun clouds reeds trees', { add: far_water }),
  cast: [
    {
      name: 'star',
      figure: afloat(in_both(bird)),
      scale: 1.6,
      gait: swims,
      at: [730, surface + 36],
      does: [
        [90, 470],
        [215, floats],
        [250, watch(1, 0, { mouth: 'open' }), -1],
        [325, searches, 1],
        [395, searches, -1],
        [480, searches, -1],
        [530, searches, 1],
        [comes_up, searches, -1],
        [comes_up + 25, watch(1, 0, { mouth: 'open' }), -1],
        [650, watch(1, 0, { mouth: 'open' }), 1],
        [720, 565, 1, glad],
        [999, glad],
      ],
    },
    follower(1, 655, 730),
    follower(2, 768, 845),
    {
      ...duckling,
      name: 'diver',
      at: [1140, level],
      does: [
        [114, 880],
        [dives, floats],
        [dives + 36, leap([850, level + 170], 150, { turn: -70 })],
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
        [650, glad],
        [720, 385, glad],
        [999, glad],
      ],
    },
    { name: 'water', svg: near_water },
    {
      name: 'periscope',
      svg: oval(0, 34, 40, 8, '#d9f5ff') + tulip,
      looks: { hat: tulip },
      at: [880, surface + 62],
      does: [
        [212],
        [230, pop()],
        ...way.slice(1).map(([until, x]) => [until, [x, surface + 62]]),
        [comes_up + 26, leap([222, level - 118], 60), wear('hat')],
        [650, wear('hat')],
        [720, [417, level - 118], wear('hat')],
        [999, wear('hat')],
      ],
    },
    ...bubbles,
    splash('dives', 860, dives + 26),
    splash('comes_up', 190, comes_up + 2),
  ],
});
