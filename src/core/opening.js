// The name of the game, as it opens.
import { darker, oval, place, text, things } from '#workshop';

// --- the name ------------------------------------------------------------------------------------------------------
const colors = ['#f4695b', '#ffa62e', '#ffc531', '#7ac74c', '#3fb8a8', '#4fb4ee', '#7f8fe8', '#b07fe0', '#ff7fae'];
const letters = [...'Tollivane'],
  widths = [92, 88, 46, 46, 44, 84, 88, 90, 88];

const letter = (sign, color) => {
  const chunky = (fill, rim) =>
    text(sign, 0, 0, 150, fill, { stroke: fill, 'stroke-width': rim, 'stroke-linejoin': 'round' });
  return (
    place(chunky(darker(color, 0.25), 22), { at: [0, 8] }) +
    chunky('#ffffff', 30) +
    place(chunky(darker(color, 0.2), 12), { at: [0, 5] }) +
    chunky(color, 12)
  );
};

/// A child has no patience: all of it takes a little more than a second, and its pictures are small, so that the
/// first one shows at once.
const pace = 0.6;
/// Letters drop in one after another and bounce; a sun rises behind them and the meadow grows under them.
export function logo() {
  const size = [1024, 575],
    origin = [512, 287],
    bones = {},
    parts = [],
    moves = {},
    total = widths.reduce((sum, wide) => sum + wide, 0);
  const add = (name, at, svg, keys, detail = 0.7) => {
    bones[name] = { at };
    parts.push({ slot: name, bone: name, svg: place(svg, { at }), detail });
    moves[name] = Object.fromEntries(
      Object.entries(keys).map(([what, frames]) => [
        what,
        frames.map(([frame, ...rest]) => [Math.round(frame * pace), ...rest]),
      ]),
    );
  };
  const grows = (from, to = from + 14) => ({
    scale: [
      [0, 0, 0, 'step'],
      [from, 0, 0, 'out'],
      [to, 1.12, 1.12, 'smooth'],
      [to + 8, 1, 1],
    ],
  });
  add(
    'sun',
    [512, 250],
    things.sun(150),
    {
      move: [
        [0, 0, 260, 'out'],
        [44, 0, -92, 'smooth'],
        [52, 0, -84],
      ],
      turn: [
        [0, -60, 'out'],
        [110, 0],
      ],
      scale: [
        [0, 0, 0, 'step'],
        [2, 0.6, 0.6, 'out'],
        [44, 1, 1],
      ],
    },
    0.4,
  );
  add('cloud_left', [220, 170], things.cloud(170, '#dceffa'), grows(46));
  add('cloud_right', [806, 150], things.cloud(140, '#dceffa'), grows(52));
  add(
    'hill',
    [512, 424],
    oval(0, 0, 440, 34, '#8fce5a') + oval(0, -5, 424, 28, '#a6dc6c'),
    {
      scale: [
        [0, 0, 0, 'out'],
        [20, 1.04, 1.04, 'smooth'],
        [28, 1, 1],
      ],
    },
    0.5,
  );
  let x = 512 - total / 2;
  letters.forEach((sign, n) => {
    const at = [x + widths[n] / 2, 330],
      from = 12 + n * 5;
    x += widths[n];
    add(`letter_${n}`, at, letter(sign, colors[n]), {
      move: [
        [0, 0, -620, 'step'],
        [from, 0, -620, 'in'],
        [from + 14, 0, 0, 'out'],
        [from + 21, 0, -46, 'in'],
        [from + 28, 0, 0, 'out'],
        [from + 32, 0, -10, 'in'],
        [from + 36, 0, 0],
      ],
      scale: [
        [0, 1, 1, 'step'],
        [from + 13, 0.96, 1.05, 'smooth'],
        [from + 16, 1.14, 0.84, 'smooth'],
        [from + 22, 0.97, 1.04, 'smooth'],
        [from + 30, 1.05, 0.94, 'smooth'],
        [from + 36, 1, 1],
      ],
    });
  });
  [
    [150, '#ffb3cf'],
    [262, '#ffffff'],
    [770, '#ffe27a'],
    [872, '#ffb3cf'],
  ].forEach(([x, color], n) => add(`flower_${n}`, [x, 428], things.flower(54, color), grows(66 + n * 5)));
  return { size, origin, canvas: [0, 0, ...size], bones, parts, animations: { idle: { frames: 72, bones: moves } } };
}
