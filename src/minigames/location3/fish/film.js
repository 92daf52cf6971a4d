// The fish's film: bubbles rise from an old jar, but it is empty, or so it seems to the fish.
import { circle, clip, icon } from '#workshop';
import { crawlers, drift, film, fish, gone, grow, leap, pop, tremble, wear } from '#puppets';

const jar = [800, 440];
const [inside, peeps, out] = [
  [800, 455],
  [800, 288],
  [800, 238],
];
/// Its lower arms stay within the jar's neck while it peeps out.
const octopus = icon('octopus', { size: 145 });
const peeping = clip('M-90 -90 H90 V8 L48 20 H24 V50 H-24 V20 H-90Z', octopus);
const narrow = 0.45; // it makes itself thin to get through
const bubble = size =>
  circle(0, 0, size, '#d3f3ff', { opacity: 0.22 }) +
  circle(0, 0, size, 'none', { stroke: '#ffffff', 'stroke-width': 5 }) +
  circle(-size * 0.42, -size * 0.42, size * 0.16, '#ffffff');
const rising = (n, starts) => ({
  name: `bubble_${n}`,
  svg: bubble(15),
  at: [800, 320],
  does: [
    [starts],
    [
      starts + 60,
      drift([
        [785, 210],
        [815, 110],
      ]),
      pop(),
    ],
    [starts + 70, gone()],
  ],
});

const swims = (face = {}) => crawlers.swim({ face });
const amazed = swims({ mouth: 'open' });
const glad = swims({ mouth: 'laugh' });
/// Peers into the jar.
const searches = { frames: 60, pose: t => ({ body: { turn: 22 }, look: { move: [-3, 5] }, show: { mouth: 'open' } }) };
const floats = [
  [600, 185],
  [500, 225],
  [440, 180],
];
/// The middle between its nose and its tail.
const around = ([x, y]) => [x - 38, y];

export const who_lives_there = scene =>
  film(new URL('./film.json', import.meta.url), {
    scene,
    cast: [
      {
        name: 'octopus',
        svg: octopus,
        looks: { peeping },
        at: inside,
        does: [
          [1, grow(narrow)],
          [455],
          [466, peeps],
          [475, grow(1), wear('peeping')],
          [500, tremble(10, 2), wear('peeping')],
          [535, wear('peeping')],
          [540, grow(narrow), wear('peeping')],
          [545, inside],
          [620],
          [640, out],
          [650, grow(1)],
          [680, tremble(8, 1)],
          [740],
          [800, tremble(14, 3)],
          [880, tremble(14, 3)],
          [960],
          [1010, tremble(14, 2)],
          [1055, leap([478, 190], 90)],
          [1110, tremble(14, 2)],
          [1170, tremble(14, 2)],
          [1230, tremble(14, 2)],
        ],
      },
      { name: 'jar', svg: icon('amphora', { size: 270 }), at: jar },
      ...[60, 85, 110, 135, 160].map((starts, n) => rising(n, starts)),
      {
        name: 'star',
        figure: fish(),
        scale: 1.7,
        gait: speed => crawlers.swim({ force: Math.min(2, 1 + speed / 8) }),
        at: [170, 300],
        looks: -1,
        does: [
          [90, [440, 290]],
          [180, swims()],
          [225, [580, 300]],
          [262, swims()],
          [285, [520, 310], -1, amazed],
          [330, amazed],
          [370, [640, 230]],
          [440, searches],
          [500, [470, 290]],
          [530, swims()],
          [545, amazed, -1],
          [610, amazed],
          [625, swims(), 1],
          [720, swims()],
          [745, amazed],
          [870, drift(floats), -1, amazed],
          [905, [440, 300], -1, amazed],
          [960, amazed],
          [1010, glad],
          [1055, [470, 335]],
          [1300, glad],
        ],
      },
      {
        name: 'nose_bubble',
        svg: bubble(40),
        at: [800, 310],
        does: [[215], [235, drift([[790, 250]]), pop(18)], [262, [705, 290]], [270, grow(1.4)], [274, gone(4)]],
      },
      {
        name: 'huge_bubble',
        svg: bubble(168),
        at: [735, 270],
        does: [
          [680],
          [720, [585, 275], pop(40)],
          [745, around([470, 290])],
          [870, drift(floats.map(around))],
          [875, grow(1.15)],
          [880, gone(4)],
        ],
      },
      ...[1070, 1100, 1130, 1160].map((starts, n) => ({
        name: `glad_${n}`,
        svg: bubble(16 + 4 * (n % 2)),
        at: [n % 2 ? 690 : 330, 330],
        does: [
          [starts],
          [
            starts + 70,
            drift([
              [n % 2 ? 720 : 300, 210],
              [n % 2 ? 690 : 330, 100],
            ]),
            pop(),
          ],
          [starts + 80, gone()],
        ],
      })),
    ],
  });
