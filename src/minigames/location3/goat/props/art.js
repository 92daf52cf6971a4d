// The goat's barn: the jug for its milk, the brush, hay over all, and a pigeon on its nest.
import { box, gradient, line, oval, place, shape, skeleton } from '#workshop';
import { alive, also_as, bird, birds, curtain, curtains, looks, pieces, staged } from '#puppets';

const body = 'M-58 -128 C-52 -104 -80 -84 -80 -46 C-80 -12 -60 0 0 0 C60 0 80 -12 80 -46 C80 -84 52 -104 58 -128Z';
const milk = level => {
  const y = -14 - level * 19,
    wide = 66 + 8 * Math.sin(level);
  return level
    ? shape(`M${-wide} ${y} C-72 -8 -50 -8 0 -8 C50 -8 72 -8 ${wide} ${y}Z`, '#fffdf6', {
        stroke: '#e9e1cc',
        'stroke-width': 2,
      }) + oval(0, y, wide, 8, '#ffffff')
    : '';
};
const glass =
  line('M60 -112 C112 -112 116 -48 78 -42', '#8fc3dc', 12) +
  shape(body, '#d9f0fa', { opacity: 0.45 }) +
  shape(body, 'none', { stroke: '#8fc3dc', 'stroke-width': 5 }) +
  oval(0, -128, 58, 12, 'none', { stroke: '#8fc3dc', 'stroke-width': 6 }) +
  line('M-50 -84 Q-64 -56 -56 -24', '#ffffff', 8, { opacity: 0.8 });
const at = [430, 524],
  put = svg => place(svg, { at }),
  jets = line('M430 372 V430', '#ffffff', 8);
const jug = staged({
  size: [1024, 575],
  canvas: [330, 360, 220, 180],
  at,
  looks: [0, 1, 2, 3, 4, 5].map(level => put(milk(level) || oval(0, -8, 40, 5, '#c9e4f0'))),
  before: put(glass),
  idles: [0, 1, 2, 3, 4, 5].map(n => `idle_${n}`),
  actions: [0, 1, 2, 3, 4].map(n => `action_${n}`),
});
/// The milk sounds late in a fill, so that it is heard in one that begins in its middle, too.
const filling = {
  ...jug,
  parts: [...jug.parts, { slot: 'jet', bone: 'root', svg: jets, at_rest: false }],
  animations: Object.fromEntries(
    Object.entries(jug.animations).map(([name, animation]) => [
      name,
      name.startsWith('idle')
        ? animation
        : {
            ...animation,
            events: [[30, 'milk']],
            slots: {
              ...animation.slots,
              jet: {
                attachment: [
                  [0, 'jet'],
                  [26, null],
                ],
              },
            },
          },
    ]),
  ),
};
const bristles = Array.from({ length: 12 }, (_, n) =>
    line(`M${30 + n * 10} 62 v24`, n % 2 ? '#fff3cf' : '#e9d5a0', 7),
  ).join(''),
  brush =
    bristles +
    box(20, 26, 130, 40, gradient(['#e9b36b', '#c98f50']), { round: 16, stroke: '#94643a', 'stroke-width': 3.5 }) +
    line('M44 30 Q85 0 126 30', '#e2604a', 11);
const combing = pieces({
  size: [170, 110],
  pieces: { brush: { svg: brush, at: [85, 50] } },
  animations: {
    o1_idle: {},
    action_0: {
      frames: 45,
      moves: {
        brush: {
          move: [
            [0, 0, 0, 'smooth'],
            [7, -14, 0, 'smooth'],
            [17, 20, 8, 'smooth'],
            [27, -14, 0, 'smooth'],
            [45, 0, 0],
          ],
          turn: [
            [7, -4, 'smooth'],
            [17, 6, 'smooth'],
            [27, -4, 'smooth'],
            [45, 0],
          ],
        },
      },
    },
  },
});
const brooding = look =>
  alive(bird(looks[look]), {
    scale: 0.6,
    size: [110, 110],
    feet: [55, 96],
    motions: { o1_idle: birds.sit(), o1_jump: birds.joy() },
    dress: figure => ({ ...figure, parts: figure.parts.filter(({ slot }) => !/^(shadow|leg_)/.test(slot)) }),
  });

export default [
  skeleton('games/goat/mini2/sprites/kyvshin.json', filling),
  skeleton('games/goat/mini2/sprites/shetka.json', combing),
  skeleton('games/goat/mini2/sprites/hay.json', curtain(curtains.hay, { covered: 19, frames: 40 }), { density: 1.5 }),
  skeleton(
    'games/goat/mini1/sprites/pigeons.json',
    ['pigeon', 'white_pigeon', 'brown_pigeon']
      .map(brooding)
      .reduce((all, one, n) => also_as(all, `skin_${n}`, one), brooding('pigeon')),
  ),
];
