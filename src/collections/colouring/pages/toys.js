// Small things for the pages: few, large areas, drawn around (0, 0) and about 100 units high.
import { box, circle, line, oval, place, rows, shape } from '#workshop';

const around = (count, art) =>
  Array.from({ length: count }, (_, n) => place(art, { turn: (n * 360) / count })).join('');
const leaf = '#7cc05a';
const fine = '#3a2a24'; // lines within an area

export const sun = around(10, shape('M-14 -62 Q0 -100 14 -62Z', '#ffb02e')) + circle(0, 0, 48, '#ffb02e');
export const cloud =
  rows([-32, -12, 17], [-14, -23, 23], [11, -27, 26], [33, -13, 18])
    .map(at => circle(...at, '#ffffff'))
    .join('') + box(-49, -22, 98, 27, '#ffffff', { round: 13.5 });
export const moon = shape('M20 -60 C-70 -50 -70 60 26 58 C-18 36 -22 -30 20 -60Z', '#ffe08a');
export const star = shape(
  'M0 -50 Q6 -50 10 -38 L16 -18 L40 -18 Q56 -14 44 -2 L26 12 L34 36 Q34 50 20 42 L0 28 L-20 42 Q-34 50 -34 36 ' +
    'L-26 12 L-44 -2 Q-56 -14 -40 -18 L-16 -18 L-10 -38 Q-6 -50 0 -50Z',
  '#ffd24a',
);

export const apple =
  line('M2 -30 Q2 -46 10 -56', fine, 5) +
  shape('M6 -40 C8 -78 42 -84 62 -76 C60 -48 36 -30 6 -40Z', leaf) +
  shape('M0 -32 C-16 -44 -52 -40 -52 0 C-52 34 -26 54 0 46 C26 54 52 34 52 0 C52 -40 16 -44 0 -32Z', '#e8584a');
export const carrot =
  rows([-34, 0.9], [34, 0.9], [0, 1.1])
    .map(([turn, scale]) =>
      place(shape('M0 4 C-24 -16 -16 -46 0 -54 C16 -46 24 -16 0 4Z', leaf), { at: [0, -28], turn, scale }),
    )
    .join('') +
  shape('M-34 -22 C-34 -42 34 -42 34 -22 C32 18 14 56 0 72 C-14 56 -32 18 -34 -22Z', '#ff9a3d') +
  line('M-30 -6 h20 M26 14 h-18 M-18 30 h14', fine, 3);
export const strawberry =
  shape('M0 -44 C40 -66 78 -34 62 8 C50 42 20 70 0 74 C-20 70 -50 42 -62 8 C-78 -34 -40 -66 0 -44Z', '#e8584a') +
  line('M-34 -4 v9 M0 -10 v9 M34 -4 v9 M-18 24 v9 M18 24 v9 M0 48 v9', fine, 4) +
  shape(
    'M-52 -50 Q-24 -62 -8 -56 L-4 -84 L10 -82 L10 -56 Q28 -62 54 -50 Q40 -28 24 -34 Q12 -16 0 -32 Q-14 -16 -24 -34 Q-42 -28 -52 -50Z',
    leaf,
  );

const stalk = (height, side = 1) =>
  line(`M0 0 V${height}`, leaf, 12) +
  shape(
    `M${side * 3} ${height} C${side * 8} ${height - 40} ${side * 40} ${height - 58} ${side * 54} ${height - 56} ` +
      `C${side * 54} ${height - 26} ${side * 32} ${height - 4} ${side * 3} ${height}Z`,
    leaf,
  );
/// A windmill's tower with its foot at (0, 0), and the sails that turn in front of its roof.
export const mill =
  shape('M-52 0 L-36 -150 H36 L52 0Z', '#fff3dd') +
  shape('M-50 -146 Q-40 -222 0 -226 Q40 -222 50 -146Z', '#e8584a') +
  shape('M-20 0 V-44 C-20 -68 20 -68 20 -44 V0Z', '#a9774a');
export const sails =
  place(around(4, line('M0 -8 V-34', fine, 4) + box(-16, -100, 32, 68, '#8fd0ee', { round: 6 })), { turn: 45 }) +
  circle(0, 0, 10, '#8fd0ee');
/// Flowers are placed by their middle, so that they sway around their foot.
export const tulip =
  place(stalk(90, 1) + stalk(90, -1), { at: [0, -10] }) +
  shape(
    'M-40 -70 Q-26 -62 -18 -48 Q-10 -72 0 -82 Q10 -72 18 -48 Q26 -62 40 -70 C48 -20 32 8 0 8 C-32 8 -48 -20 -40 -70Z',
    '#f06a9c',
  );
export const daisy = (petals = '#ffffff', heart = '#ffc531') =>
  place(stalk(100, 1), { at: [0, -20] }) +
  place(around(8, oval(0, -34, 17, 24, petals)) + circle(0, 0, 24, petals) + circle(0, 0, 21, heart), { at: [0, -32] });
export const blossom =
  around(5, circle(0, -32, 25, '#ff9ec2')) + circle(0, 0, 25, '#ff9ec2') + circle(0, 0, 21, '#ffd24a');
export const mushroom =
  shape('M-26 -10 C-22 30 -34 60 -30 68 C-20 78 20 78 30 68 C34 60 22 30 26 -10Z', '#fff0d6') +
  shape('M-78 4 C-84 -50 -40 -78 0 -78 C40 -78 84 -50 78 4 C50 18 -50 18 -78 4Z', '#e8584a') +
  rows([-38, -20, 15], [6, -48, 16], [42, -14, 14])
    .map(([x, y, r]) => circle(x, y, r, '#fff0d6'))
    .join('');

export const weed = line('M0 60 C-22 20 18 -10 -4 -62 M-6 60 C-46 40 -30 0 -52 -24 M8 60 C44 40 28 6 48 -30', leaf, 24);
export const seashell =
  shape(
    'M-14 40 L14 40 C62 22 62 -12 44 -22 C40 -44 20 -46 12 -38 Q0 -56 -12 -38 C-20 -46 -40 -44 -44 -22 C-62 -12 -62 22 -14 40Z',
    '#ffb98a',
  ) + line('M-8 34 L-28 -14 M0 34 V-20 M8 34 L28 -14', fine, 3);
export const starfish = star.replaceAll('#ffd24a', '#ff9a6b');

export const egg = shape(
  'M0 -60 C30 -60 46 -12 46 10 C46 40 26 54 0 54 C-26 54 -46 40 -46 10 C-46 -12 -30 -60 0 -60Z',
  '#fff0d6',
);
export const gift = (paper = '#63b8e8', ribbon = '#f06a7c') =>
  box(-52, -26, 104, 82, paper, { round: 6 }) +
  box(-14, -26, 28, 82, ribbon) +
  shape('M0 -44 C-20 -84 -62 -82 -54 -52 C-50 -38 -20 -38 0 -44 C20 -38 50 -38 54 -52 C62 -82 20 -84 0 -44Z', ribbon) +
  box(-60, -46, 120, 28, ribbon, { round: 6 });
export const balloon = color =>
  line('M0 58 C-12 80 14 92 2 118', fine, 3) +
  shape('M-10 66 L0 50 L10 66Z', color) +
  shape('M0 -62 C42 -62 52 -26 46 2 C40 34 16 56 0 56 C-16 56 -40 34 -46 2 C-52 -26 -42 -62 0 -62Z', color);
export const honey_pot =
  shape('M-46 -40 C-70 -10 -66 50 -40 56 H40 C66 50 70 -10 46 -40Z', '#f6c08a') +
  shape(
    'M-54 -52 H54 Q62 -44 54 -34 Q52 -8 40 -10 Q28 -12 28 -26 Q24 14 8 12 Q-6 10 -6 -24 Q-10 -6 -24 -8 Q-36 -10 -38 -32 ' +
      'H-54 Q-62 -44 -54 -52Z',
    '#ffb02e',
  );
export const boat =
  line('M0 30 V-92', fine, 5) +
  shape('M4 -92 C50 -62 66 -10 68 18 L4 18Z', '#ffffff') +
  shape('M-4 -72 C-32 -40 -48 -10 -52 18 L-4 18Z', '#ffd24a') +
  shape('M-78 32 H84 C76 62 56 74 40 74 H-40 C-58 74 -72 60 -78 32Z', '#e8584a');
export const ball = (color, band) =>
  circle(0, 0, 50, color) +
  (band
    ? shape('M-47 -17 Q0 -2 47 -17 Q54 0 47 17 Q0 32 -47 17 Q-54 0 -47 -17Z', band)
    : line('M-46 -12 Q0 14 46 -12', fine, 3));
