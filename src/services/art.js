// The parents' corner, its gate, the question about a grown-up's age, and the rating of a game.
import {
  backdrop,
  box,
  icon,
  line,
  oval,
  panel,
  picture,
  place,
  round_button,
  scene,
  signs,
  skeleton,
  soft,
  ui_colors,
  wide_button,
} from '#workshop';
import { idle, puppet } from '#puppets';
import { family } from './family.js';

const round = (name, sign, given = {}) =>
  picture(`ui/${name}.png`, { size: given.size ?? 96, art: round_button(sign, given) });
const wide = (name, size, given) => picture(`ui/${name}.png`, { size, art: wide_button(size, given) });
const switches = (name, sign) =>
  [0, 1].map(on => round(`${name}_${on}`, sign(on), { color: on ? ui_colors.green : ui_colors.grey }));

/// Faces from crying to laughing, each on its own colour.
const mouths = [
  'M-30 34 Q0 4 30 34',
  'M-26 30 Q0 14 26 30',
  'M-24 24 H24',
  'M-28 18 Q0 44 28 18',
  'M-34 14 Q0 64 34 14Z',
];
const faces = ['#f4695b', '#ff9d5c', '#ffd34d', '#b5dc5a', '#7ac74c'].map((color, n) =>
  picture(`ui/animal_rate/smile_${n}.png`, {
    size: 300,
    art:
      place(round_button('', { size: 96, color, face: color }), { at: [0, 0], scale: 3.125 }) +
      place(
        [-26, 26]
          .map(x => (n === 4 ? line(`M${x - 10} -14 q10 -14 20 0`, '#5a3a22', 7) : oval(x, -16, 8, 11, '#5a3a22')))
          .join('') +
          (n === 4 ? soft(mouths[n], '#8c3b2e', 6) + oval(0, 34, 15, 7, '#ff8f8f') : line(mouths[n], '#5a3a22', 8)) +
          (n ? '' : oval(-34, 14, 6, 10, '#7cc8f5') + oval(34, 14, 6, 10, '#7cc8f5')),
        { at: [150, 146], scale: 1.5 },
      ),
  }),
);

/// On the parents' meadow a mother and her young stand on either side.
const mothers = { cow: 'front', cat: 'back' };

export default [
  backdrop('sprites/bg/rm_parents.png', scene('meadow fence trees clouds flowers', { horizon: 150 }), { shown: 0.9 }),
  ...Object.entries(mothers).map(([name, seen]) =>
    skeleton(`ui/parents/${name}.json`, puppet(name, seen, { motions: { idle: idle() } })),
  ),
  round('spr_btn_parents_corner', family, { size: 420, color: ui_colors.blue }),
  switches('spr_btn_sound', signs.sound),
  switches('spr_btn_music', signs.music),
  switches('spr_btn_full_screen', signs.full_screen),
  wide('button_vintaro', [260, 90], {
    color: ui_colors.violet,
    sign: icon('wrapped-gift', { at: [216, 42], size: 46 }),
  }),
  backdrop('ui/animal_rate/bg.png', scene('nursery toys@880 rug')),
  ...faces,
  picture('sprites/spr_age_window.png', {
    size: [380, 470],
    origin: [190, 245],
    art: panel([380, 470], { color: ui_colors.blue }),
  }),
  picture('sprites/spr_age_select.png', {
    size: [170, 90],
    art: box(3, 3, 164, 84, '#ffe45c', { round: 24, opacity: 0.55 }),
  }),
  picture('sprites/spr_age_button.png', { size: [300, 90], art: wide_button([300, 90], { color: ui_colors.green }) }),
];
