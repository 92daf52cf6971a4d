// The cards that jump out of presents, the pictures their parts make up, and the room where the pig brings presents.
import {
  backdrop,
  box,
  circle,
  darker,
  glow,
  gradient,
  icon,
  lighter,
  line,
  picture,
  place,
  rows,
  scene,
  shadow,
  signs,
  skeleton,
  ui_colors,
} from '#workshop';
import { present } from './present.js';

// --- a card ---------------------------------------------------------------------------------------------------------
const [wide, high] = [250, 340];
const sheet = (fill, given) => box(-wide / 2, -high / 2, wide, high, fill, { round: 30, ...given });
const inner = (by, fill, more) =>
  box(-wide / 2 + by, -high / 2 + by, wide - 2 * by, high - 2 * by, fill, { round: 30 - by * 0.7, ...more });
const back = (color, star) =>
  shadow(sheet('#ffffff')) +
  inner(11, gradient([lighter(color, 0.25), color, darker(color, 0.1)])) +
  rows([-74, -116], [74, -116], [-74, 116], [74, 116], [0, -126], [0, 126])
    .map(([x, y]) => place(signs.star(lighter(color, 0.4)), { at: [x, y], scale: 0.8, opacity: 0.7 }))
    .join('') +
  circle(0, 0, 74, lighter(color, 0.45), { opacity: 0.75 }) +
  place(signs.star(star), { scale: 2.7 });
const face = color =>
  shadow(sheet('#ffffff')) +
  inner(11, gradient([lighter(color, 0.8), lighter(color, 0.5)])) +
  circle(0, 0, 104, glow(['#ffffff', '#ffffff00']));
const book = place(
  box(-92, -112, 184, 224, '#8a5a34', { round: 16 }) +
    box(-80, -104, 172, 208, '#fff4dc', { round: 8 }) +
    box(-92, -112, 176, 216, gradient(['#b97a48', '#9c6238']), { round: 16 }) +
    box(-92, -112, 22, 216, '#7c4f2c', { round: 10 }) +
    circle(8, 0, 76, '#fff4dc'),
);
const palette = icon('artist-palette', { at: [0, 4], size: 176 });
const looks = { default: [ui_colors.orange, '#ffffff'], premium: [ui_colors.violet, '#ffd24a'] };
const sides = (slot, bone, draw) =>
  Object.entries(looks).map(([skin, colors]) => ({ slot, bone, svg: draw(...colors), skin }));
const sparks = Array.from({ length: 8 }, (_, n) =>
  place(signs.star('#ffd24a'), { at: [Math.cos(n * 0.785) * 150, Math.sin(n * 0.785) * 190], turn: n * 20 }),
).join('');

const card = {
  size: [wide, high],
  origin: [0, 0],
  corner: [-wide / 2, -high / 2],
  canvas: [-230, -260, 460, 520],
  boxes: [{ bone: 'card', at: [-wide / 2, -high / 2, wide, high] }],
  bones: {
    card: { at: [0, 0] },
    back: { parent: 'card', at: [0, 0] },
    face: { parent: 'card', at: [0, 0] },
    sparks: { at: [0, 0] },
  },
  parts: [
    { slot: 'sparks', bone: 'sparks', svg: sparks },
    ...sides('back', 'back', back),
    ...sides('face', 'face', face),
    { slot: 'p3', bone: 'face', svg: book, attachment: 'brown/p3', at_rest: false },
    { slot: 'p1', bone: 'face', svg: palette, attachment: 'red/p2', at_rest: false },
    { slot: 'p4', bone: 'face' },
  ],
  animations: {
    idle: {
      frames: 120,
      bones: {
        face: { scale: [[0, 0.001, 0.001]] },
        sparks: { scale: [[0, 0.001, 0.001]] },
        card: { turn: rows([0, 0, 'smooth'], [30, 2, 'smooth'], [90, -2, 'smooth'], [120, 0]) },
      },
    },
    action: {
      frames: 60,
      bones: {
        card: {
          scale: rows([0, 1, 1, 'smooth'], [10, 0.94, 0.94, 'out'], [24, 1.16, 1.16, 'smooth'], [36, 1.05, 1.05]),
        },
        back: { scale: rows([0, 1, 1], [8, 1, 1, 'in'], [16, 0.001, 1]) },
        face: { scale: rows([0, 0.001, 0.001], [16, 0.001, 1, 'out'], [25, 1, 1]) },
        sparks: {
          scale: rows([0, 0.001, 0.001], [16, 0.3, 0.3, 'out'], [34, 1.12, 1.12]),
          turn: rows([0, 0], [60, 20]),
        },
      },
      slots: { sparks: { color: rows([0, 'ffffffff'], [30, 'ffffffff'], [46, 'ffffff00']) } },
    },
  },
};

// --- the picture that grows part by part ----------------------------------------------------------------------------
const puzzle = (name, size, art) => picture(`games/daily_revards_visual_puzzle/${name}.png`, { size, art });
const rim = gradient([lighter(ui_colors.orange, 0.35), ui_colors.orange]);

// --- the pig's room -------------------------------------------------------------------------------------------------
const bale = (x, y) => place(icon_bale, { at: [x, y] });
const icon_bale =
  box(-74, -42, 148, 84, gradient(['#f6cf6a', '#dca43c']), { round: 14 }) +
  rows(-56, -34, -12, 10, 32, 54)
    .map((x, n) =>
      line(`M${x} ${-30 + (n % 3) * 8} l14 ${n % 2 ? 6 : -5} M${x - 4} ${10 + (n % 2) * 10} l16 4`, '#c58a2a', 3),
    )
    .join('') +
  rows(-34, 34)
    .map(x => line(`M${x} -38 V38`, '#b5623c', 6))
    .join('');

export default [
  skeleton('games/daily_rewards/pig_gifter/present.json', present),
  skeleton('games/daily_rewards/gift/daily_cards.json', card),
  puzzle(
    'frame',
    [640, 375],
    box(0, 0, 640, 375, darker(ui_colors.orange, 0.2), { round: 26 }) +
      box(0, 0, 640, 369, rim, { round: 26 }) +
      box(12, 12, 616, 349, '#ffffff', { round: 12 }),
  ),
  puzzle(
    'circle/panel',
    440,
    circle(220, 220, 218, darker(ui_colors.orange, 0.2)) +
      circle(220, 217, 215, rim) +
      circle(220, 220, 206, '#ffffff'),
  ),
  puzzle('padlock', [90, 110], place(signs.lock(), { at: [45, 61], scale: 2.4 })),
  backdrop('games/daily_rewards/pig_gifter/pig_gifter_bg.png', scene('barn')),
  picture('games/daily_rewards/pig_gifter/vignette.png', {
    size: [1400, 1100],
    art: box(0, 0, 1400, 1100, glow(['#5a2e0a00', '#5a2e0a00', '#5a2e0a10', '#5a2e0a66'])),
  }),
  picture('games/daily_rewards/pig_gifter/hay.png', {
    size: [420, 300],
    art: rows([120, 250], [276, 254], [330, 172], [190, 168], [270, 90])
      .map(at => bale(...at))
      .join(''),
  }),
];
