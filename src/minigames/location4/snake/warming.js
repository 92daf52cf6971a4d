// Warming the eggs: two buttons with their lamps, and three eggs out of which little snakes look.
import {
  blur,
  box,
  circle,
  darker,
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
} from '#workshop';
import { crawlers, snake, snake_colors, stage, thing } from '#puppets';
import { front_glass, pane } from './terrarium.js';

// --- the gauge -----------------------------------------------------------------------------------------------------
const back =
  box(10, 46, 132, 368, '#5a3a1c', { round: 30, opacity: 0.16 }) +
  box(8, 40, 134, 368, gradient(['#ffffff', '#dfe7ee']), { round: 28, stroke: '#8a9bab', 'stroke-width': 5 });

/// Pushed down from the top of its slot to the green end.
const button = (high, color, sign) =>
  box(2, 6, 116, high - 8, darker(color, 0.3), { round: 22 }) +
  box(2, 2, 116, high - 10, gradient([lighter(color, 0.3), color]), {
    round: 22,
    stroke: darker(color, 0.3),
    'stroke-width': 3,
  }) +
  box(19, 11, 18, high - 28, gradient(['#ffffff', '#e8f7d8', '#62c63f']), {
    round: 9,
    stroke: darker(color, 0.3),
    'stroke-width': 2.5,
  }) +
  place(sign, { at: [79, high / 2 - 2] });
const breeze = line('M-28 -6 H8 C24 -6 24 -28 8 -26 M-28 8 H20 C36 8 34 28 18 25 M-22 21 H2', '#ffffff', 7);
const drop =
  shape('M0 -32 C10 -14 22 -2 22 11 A22 22 0 0 1 -22 11 C-22 -2 -10 -14 0 -32Z', '#ffffff') +
  line('M-10 12 q2 9 10 10', '#8fd0f7', 5);
const buttons = [button(80, '#f58a3c', place(breeze, { scale: 0.9 })), button(118, '#3fa4ea', drop)];
const knob =
  box(2, 2, 34, 18, gradient(['#ffffff', '#d5dee6']), { round: 9, stroke: '#5c6b78', 'stroke-width': 3 }) +
  line('M12 11 H26', '#8a9bab', 3);
const glowing = (width, high) =>
  blur(box(14, 14, width - 28, high - 28, '#ffd21f', { round: 30 }), 4) +
  box(16, 16, width - 32, high - 32, '#fff3a0', { round: 28 });

/// A little lamp that sleeps until it is bright.
const lamp = (color, face) =>
  box(3, 3, 94, 30, gradient([lighter(color, 0.3), color]), {
    round: 15,
    stroke: darker(color, 0.25),
    'stroke-width': 3,
  }) + face;
const asleep = line('M34 16 q5 4 10 0 M56 16 q5 4 10 0 M46 24 h8', '#7f8c98', 3);
const awake = circle(39, 15, 3.6, '#4a3420') + circle(61, 15, 3.6, '#4a3420') + line('M43 21 q7 7 14 0', '#4a3420', 3);

// --- eggs ----------------------------------------------------------------------------------------------------------
const shells = ['#fff6e0', '#f3e6ff', '#e2f3e0'];
const babies = rows(['green', 0], ['pink', 70], ['blue', 140]);
const length = 760;
const zigzag = 'L-26 -44 L-14 -34 L0 -48 L14 -34 L26 -46 L37 -40';
const rim = color => ({ stroke: darker(color, 0.24), 'stroke-width': 2.5, 'stroke-linejoin': 'round' });
const whole_egg = color =>
  props.egg(color, 92) + oval(-14, -56, 6, 5, darker(color, 0.12)) + oval(14, -30, 8, 6, darker(color, 0.12));
const low_half = color => shape(`M-37 -40 ${zigzag} C38 -14 22 0 0 0 C-22 0 -38 -14 -37 -40Z`, color, rim(color));
const top_half = color => shape(`M-37 -40 ${zigzag} C32 -74 18 -92 0 -92 C-18 -92 -32 -74 -37 -40Z`, color, rim(color));
const wobbling = {
  frames: 40,
  pose: t => ({ thing: { turn: 7 * Math.sin(4 * Math.PI * t) * Math.sin(Math.PI * t) } }),
};
const still = { frames: 20, pose: () => ({}) };

function hatching_egg([color, late], n) {
  const crack = 190 + late;
  const at = [188 + 157 * n, 226];
  const scale = 1.2;
  const shell = shells[n];
  const one = (name, svg, keys, more = {}) => ({
    name: `${name}_${n}`,
    figure: thing(svg),
    at,
    scale,
    does: {
      hatching: rows([late + 30, still], [crack - late - 30, wobbling], [length, still]),
    },
    shows: { hatching: keys },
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
      hatching: rows([0, 0.01, 'step'], [crack + 12, 0.2, 'smooth'], [crack + 50, 1]),
    },
  };
  const flies_off = rows([0, 0, 0], [crack, 0, 0, 'out'], [crack + 30, 40, -90, 'in'], [crack + 60, 66, 0]);
  return [
    baby,
    one('low', low_half(shell), rows([0, 0.01, 'step'], [crack, 1])),
    one('whole', whole_egg(shell), rows([0, 1, 'step'], [crack, 0.01])),
    one('top', top_half(shell), rows([0, 0.01, 'step'], [crack, 1], [crack + 40, 1], [crack + 60, 0.01]), {
      goes: { hatching: flies_off },
    }),
    one(
      'smoke',
      place(props.puff(110), { at: [0, -54], opacity: 0.9 }),
      rows(
        [0, 0.01, 'step'],
        [crack - 8, 0.2, 'out'],
        [crack + 14, 1.2],
        [crack + 34, 1.4, 'smooth'],
        [crack + 56, 0.01],
      ),
    ),
  ];
}
const straw = [-30, 0].map((y, n) => place(props.straws(470, `nest ${n}`, 52), { at: [345, 238 + y] })).join('');
const hatching = stage({
  size: [600, 260],
  acts: { hatching: length },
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
  picture(`${folder}thermometer7.png`, { size: [150, 420], art: back }),
  picture(`${folder}thermometer5.png`, { size: [120, 80], art: buttons[0] }),
  picture(`${folder}thermometer6.png`, { size: [120, 118], art: buttons[1] }),
  picture(`${folder}tr_5.png`, { size: [156, 116], art: glowing(156, 116) }),
  picture(`${folder}tr_6.png`, { size: [156, 154], art: glowing(156, 154) }),
  picture(`${folder}thermometer3.png`, { size: [38, 22], origin: [40, 11], art: knob }),
  lamp_picture('thermometer1', lamp('#c9d2da', asleep)),
  lamp_picture('thermometer2', lamp('#c9d2da', asleep)),
  lamp_picture('tr_1', lamp('#ffc04a', awake)),
  lamp_picture('tr_2', lamp('#7fd8ff', awake)),
];
