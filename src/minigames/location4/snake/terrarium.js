// The snake's glass home. Everything is drawn around the middle of its pane and placed relative to it.
import { box, circle, darker, gradient, lighter, line, oval, place, shape } from '#workshop';
import { step } from '#puppets';

export const pane = [560, 330];
const [wide, high] = pane;
const frame = '#8a9bab';
const rim = (color, width = 3) => ({ stroke: color, 'stroke-width': width });

// --- its parts -----------------------------------------------------------------------------------------------------
const tray = (width = 600) =>
  [-1, 1].map(side => box(side * (width / 2 - 46) - 30, 30, 60, 18, '#94643a', { round: 6 })).join('') +
  box(-width / 2, -38, width, 76, gradient(['#eec086', '#c98f50']), { round: 18, ...rim('#94643a', 5) }) +
  line(`M${-width / 2 + 26} -20 H${width / 2 - 26}`, '#ffffff', 6, { opacity: 0.4 });

const glass = ([width, height] = pane) =>
  box(-width / 2, -height / 2, width, height, gradient(['#e2f6fd', '#c3e6f0']), { round: 16, opacity: 0.8 }) +
  box(-width / 2, -height / 2, width, height, 'none', { round: 16, ...rim(frame, 9) }) +
  line(`M${-width / 2 + 14} ${12 - height / 2} H${width / 2 - 14}`, lighter(frame, 0.55), 3);

/// The near edge of the glass, for what climbs in behind it.
export const near_rim = line(`M${16 - wide / 2} ${-high / 2} H${wide / 2 - 16}`, frame, 9);

const sand = (width = wide - 10, height = 84) => {
  const [w, h] = [width / 2, height / 2];
  const grains = Array.from({ length: 16 }, (_, n) =>
    circle(w * (0.118 * n - 0.885), h * (0.2 + (n % 3) * 0.28), 2.6, n % 2 ? '#d9a548' : '#fff0c2'),
  );
  return (
    shape(
      `M${-w} ${h - 12} V${-h * 0.4} C${-w * 0.6} ${-h * 1.3} ${-w * 0.3} ${-h * 0.3} ${w * 0.1} ${-h * 0.7} ` +
        `S${w * 0.7} ${-h * 1.2} ${w} ${-h * 0.5} V${h - 12} ` +
        `Q${w} ${h} ${w - 12} ${h} H${12 - w} Q${-w} ${h} ${-w} ${h - 12}Z`,
      gradient(['#fbe1a4', '#eec67a']),
    ) + grains.join('')
  );
};

const rock =
  shape('M-70 34 C-78 -10 -44 -40 -10 -38 C20 -54 64 -30 70 8 C76 24 74 34 66 34Z', gradient(['#d9d3c7', '#aea799']), {
    ...rim('#857e70'),
  }) + line('M-34 -10 q14 -14 30 -10 M16 -20 q18 2 26 16', '#8f8878', 3);

const leaf = (color, long = 100) =>
  shape(`M0 0 C-15 ${-long * 0.36} -10 ${-long * 0.84} 0 ${-long} C10 ${-long * 0.84} 15 ${-long * 0.36} 0 0Z`, color, {
    ...rim('#3b8a38', 2),
  });
const fern = [-64, -40, -18, 4, 26, 48, 70]
  .map((turn, n) => place(leaf(n % 2 ? '#4fae48' : '#6fc45c'), { at: [0, 50], turn }))
  .join('');

const bough = 'M-96 92 C-50 20 -10 40 22 -20 C40 -54 70 -66 96 -92 M-4 18 C10 40 50 40 84 30';
const branch =
  line(bough, '#6b4526', 31) +
  line(bough, '#a9744a', 25) +
  line('M-86 78 C-44 14 -6 30 22 -28', '#c99668', 5) +
  place(leaf('#6fc45c', 50), { at: [84, -84], turn: 40 });

const lamp =
  box(-16, -52, 32, 18, '#6b7886', { round: 6 }) +
  shape('M-48 14 C-46 -22 -22 -38 0 -38 C22 -38 46 -22 48 14Z', gradient(['#ff9a76', '#e2604a']), rim('#b23a2a')) +
  shape('M-44 20 L-88 130 H88 L44 20Z', gradient(['#fff3b0aa', '#fff3b000'])) +
  oval(0, 15, 48, 11, '#fff0a8', rim('#b23a2a', 2.5));

export const thermometer =
  box(-19, -62, 38, 124, '#ffffff', { round: 18, ...rim(frame, 4) }) +
  line('M0 40 V-18', '#f4695b', 11) +
  circle(0, 40, 13, '#f4695b') +
  [-40, -22, -4].map(y => line(`M8 ${y} h7`, frame, 3)).join('');

const bottle =
  box(-24, -62, 48, 96, gradient(['#c8eefb', '#6fcdf2']), { round: 17, ...rim('#4f9fc8', 3.5) }) +
  box(-17, -80, 34, 22, '#f4695b', { round: 6, ...rim('#b23a2a') }) +
  line('M0 36 V54 H-46', '#8a9bab', 10) +
  line('M-11 -44 V12', '#ffffff', 6, { opacity: 0.7 });

/// In the order in which the child puts them in; `held` is how much larger they are in the hand.
export const parts = [
  [tray(), [0, 174], [606, 98], 2.7],
  [glass(), [0, 0], [570, 340], 2.7],
  [sand(), [0, 119], [550, 84], 2.7],
  [rock, [178, 62], [150, 90], 1.55],
  [branch, [60, 8], [224, 220], 2.3],
  [place(fern, { scale: 1.4 }), [-104, 20], [280, 190], 2.7],
  [lamp, [-6, -112], [142, 132], 1.45],
  [thermometer, [-226, -84], [42, 128], 1.35],
  [bottle, [318, 4], [76, 140], 1.45],
].map(([art, at, size, held]) => ({ ...step(art, at, size), held }));
/// From far to near.
export const order = [1, 7, 6, 5, 4, 3, 2, 0, 8];

export const cover =
  box(-296, -15, 592, 30, gradient([lighter(frame, 0.35), frame]), { round: 11, ...rim(darker(frame, 0.2)) }) +
  Array.from({ length: 11 }, (_, n) => box(-253 + n * 46, -4, 30, 8, darker(frame, 0.2), { round: 4 })).join('') +
  box(-50, -30, 100, 18, gradient(['#ffc95c', '#f29a2e']), { round: 8, ...rim('#c97818') });

// --- as it stands in the other games -------------------------------------------------------------------------------
const [base, walls, ground, stone, wood, , light] = parts.map(({ svg }) => svg);
/// There is nothing green in the middle, where green snakes live.
export const furnished =
  oval(0, 204, 320, 16, '#5a3a1c', { opacity: 0.22 }) +
  walls +
  light +
  place(fern, { at: [-196, 30], scale: 0.9 }) +
  place(wood, { at: [66, 20], opacity: 0.9 }) +
  stone +
  ground +
  base;
/// Reflections on the glass in front of the snake.
const streak = (x, width) =>
  shape(`M${x} ${18 - high / 2} h${width} l-96 ${high - 80} h${-width}Z`, '#ffffff', { opacity: 0.26 });
export const front_glass =
  streak(-170, 40) +
  streak(-112, 16) +
  streak(190, 30) +
  box(-wide / 2, -high / 2, wide, high, 'none', { round: 16, ...rim(frame, 9) }) +
  line(`M${-wide / 2 + 14} ${12 - high / 2} H${wide / 2 - 14}`, lighter(frame, 0.55), 3);
