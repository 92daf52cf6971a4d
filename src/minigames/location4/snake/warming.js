// Warming the eggs: two buttons with their lamps, and three eggs with little snakes peeping out.
import {
  blur,
  box,
  circle,
  darker,
  edge,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  rows,
  shape,
  skeleton,
  unlit,
} from '#workshop';
import { crawlers, snake, snake_colors, stage, thing } from '#puppets';
import { front_glass, pane } from './terrarium.js';

// --- the gauge -----------------------------------------------------------------------------------------------------
const back =
  box(6, 12, 224, 404, '#5a3a1c', { round: 34, opacity: 0.16 }) +
  box(4, 6, 224, 404, gradient(['#ffffff', '#dfe7ee']), { round: 32, stroke: '#8a9bab', 'stroke-width': 5 });

/// Large enough for a whole hand. The gauge on its left fills up like a glass.
const [wide, high] = [204, 150];
const button = (color, sign) =>
  box(2, 10, wide - 4, high - 12, darker(color, 0.3), { round: 30 }) +
  box(2, 2, wide - 4, high - 16, gradient([lighter(color, 0.3), color]), {
    round: 30,
    stroke: darker(color, 0.3),
    'stroke-width': 3,
  }) +
  box(22, 16, 28, high - 44, gradient(['#62c63f', '#d8f2c0', '#ffffff']), {
    round: 14,
    stroke: darker(color, 0.3),
    'stroke-width': 2.5,
  }) +
  place(sign, { at: [126, high / 2 - 6], scale: 1.45 });
/// The sun above a breath of air.
const warmth =
  circle(0, -12, 14, '#fff3a0') +
  Array.from({ length: 8 }, (_, n) => place(line('M0 -21 V-28', '#fff3a0', 6), { at: [0, -12], turn: n * 45 })).join(
    '',
  ) +
  line('M-30 26 q10 -10 20 0 t20 0 t20 0', '#ffffff', 7);
const drop =
  shape('M0 -32 C10 -14 22 -2 22 11 A22 22 0 0 1 -22 11 C-22 -2 -10 -14 0 -32Z', '#ffffff') +
  line('M-10 12 q2 9 10 10', '#8fd0f7', 5);
const buttons = [button('#f58a3c', warmth), button('#3fa4ea', drop)];
const knob =
  box(2, 2, 48, 24, gradient(['#ffffff', '#d5dee6']), { round: 12, stroke: '#5c6b78', 'stroke-width': 3 }) +
  line('M15 14 H37', '#8a9bab', 4);
const glowing =
  blur(box(8, 8, wide + 16, high + 16, '#ffc400', { round: 38 }), 4) +
  box(12, 12, wide + 8, high + 6, '#fff3a0', { round: 34 });

/// A little lamp that smiles when it is on.
const lamp = (color, face = '') =>
  box(3, 3, 94, 30, gradient([lighter(color, 0.3), color]), {
    round: 15,
    stroke: darker(color, 0.25),
    'stroke-width': 3,
  }) + face;
const awake = circle(39, 15, 3.6, '#4a3420') + circle(61, 15, 3.6, '#4a3420') + line('M43 21 q7 7 14 0', '#4a3420', 3);

// --- eggs ----------------------------------------------------------------------------------------------------------
const shells = ['#ffe08a', '#d9b8ff', '#a8e6a0'];
const babies = rows(['green', 0], ['pink', 36], ['blue', 72]);
const length = 420;
const gone = 0.001; // too small to see
const zigzag = 'L-26 -44 L-14 -34 L0 -48 L14 -34 L26 -46 L37 -40';
/// An egg with somebody asleep inside.
const whole_egg = color =>
  props.egg(color, 92) +
  oval(-20, -30, 6, 4, '#ff9a9a', { opacity: 0.7 }) +
  oval(20, -30, 6, 4, '#ff9a9a', { opacity: 0.7 }) +
  line('M-20 -42 q6 6 12 0 M8 -42 q6 6 12 0 M-5 -31 q5 4 10 0', '#6b4a3a', 3);
const low_half = color => shape(`M-37 -40 ${zigzag} C38 -14 22 0 0 0 C-22 0 -38 -14 -37 -40Z`, color, edge(color));
const top_half = color =>
  shape(`M-37 -40 ${zigzag} C32 -74 18 -92 0 -92 C-18 -92 -32 -74 -37 -40Z`, color, edge(color));
const wobbling = {
  frames: 40,
  pose: t => ({ thing: { turn: 7 * Math.sin(4 * Math.PI * t) * Math.sin(Math.PI * t) } }),
};
const still = { frames: 20, pose: () => ({}) };

function hatching_egg([color, late], n) {
  const crack = 90 + late;
  const at = [188 + 157 * n, 226];
  const scale = 1.4;
  const shell = shells[n];
  const one = (name, svg, keys, more = {}) => ({
    name: `${name}_${n}`,
    figure: thing(svg),
    at,
    scale,
    does: {
      waiting: rows([40 * n + 10, still], [40, wobbling], [100, still]),
      hatching: rows([late + 30, still], [crack - late - 30, wobbling], [length, still]),
    },
    shows: { waiting: [[0, name === 'whole' ? 1 : gone]], hatching: keys },
    ...more,
  });
  const joy = { mouth: 'laugh', lids: 'happy' };
  const baby = {
    name: `baby_${n}`,
    figure: snake(snake_colors[color], 'rising', { coils: false, count: 4 }),
    at: [at[0], at[1] - 10],
    scale: 1.05,
    does: {
      hatching: rows(
        [crack + 60, crawlers.charmed({ swing: 4 })],
        [length, crawlers.charmed({ frames: 60, swing: 20, face: joy })],
      ),
    },
    shows: {
      waiting: [[0, gone]],
      hatching: rows([0, gone, 'step'], [crack + 12, 0.2, 'smooth'], [crack + 50, 1]),
    },
  };
  const flies_off = rows([0, 0, 0], [crack, 0, 0, 'out'], [crack + 30, 40, -90, 'in'], [crack + 60, 66, 0]);
  return [
    baby,
    one('low', low_half(shell), rows([0, gone, 'step'], [crack, 1])),
    one('whole', whole_egg(shell), rows([0, 1, 'step'], [crack, gone])),
    one('top', top_half(shell), rows([0, gone, 'step'], [crack, 1], [crack + 40, 1], [crack + 60, gone]), {
      goes: { hatching: flies_off },
    }),
    one(
      'smoke',
      place(props.puff(110), { at: [0, -54], opacity: 0.9 }),
      rows(
        [0, gone, 'step'],
        [crack - 8, 0.2, 'out'],
        [crack + 14, 1.2],
        [crack + 34, 1.4, 'smooth'],
        [crack + 56, gone],
      ),
    ),
  ];
}
const straw = [-30, 0].map((y, n) => place(props.straws(470, `nest ${n}`, 52), { at: [345, 238 + y] })).join('');
const hatching = stage({
  size: [600, 260],
  acts: { waiting: 150, hatching: length },
  canvas: [0, -40, 640, 330],
  cast: [{ name: 'nest', svg: straw }, ...babies.flatMap(hatching_egg)],
});

const folder = 'games/tesk_4/snake/mini4/';
const lamp_picture = (name, art) => picture(`${folder}${name}.png`, { size: [100, 36], art });
export const warming_game = [
  skeleton(`${folder}snakes.json`, hatching),
  picture(`${folder}front_glass.png`, {
    size: pane.map(side => side + 10),
    art: place(front_glass, { at: [285, 170] }),
  }),
  picture(`${folder}thermometer7.png`, { size: [234, 420], art: unlit(back) }),
  picture(`${folder}thermometer5.png`, { size: [wide, high], art: unlit(buttons[0]) }),
  picture(`${folder}thermometer6.png`, { size: [wide, high], art: unlit(buttons[1]) }),
  ['tr_5', 'tr_6'].map(name => picture(`${folder}${name}.png`, { size: [wide + 32, high + 32], art: glowing })),
  picture(`${folder}thermometer3.png`, { size: [52, 28], art: knob }),
  lamp_picture('thermometer1', lamp('#c9d2da')),
  lamp_picture('thermometer2', lamp('#c9d2da')),
  lamp_picture('tr_1', lamp('#ffc04a', awake)),
  lamp_picture('tr_2', lamp('#7fd8ff', awake)),
];
