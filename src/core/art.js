// Buttons and panels that every screen shares.
import {
  backdrop,
  clip,
  oval,
  panel,
  picture,
  place,
  round_button,
  scene,
  signs,
  skeleton,
  things,
  ui_colors,
  wide_button,
} from '#workshop';
import { curtain, portrait } from '#puppets';
import { logo } from './opening.js';

const round = (name, sign, given = {}) =>
  picture(`ui/${name}.png`, { size: given.size ?? 96, art: round_button(sign, given) });
const wide = (name, size, given) => picture(`ui/${name}.png`, { size, art: wide_button(size, given) });

/// The game among others on a desk: its cow before the rising sun.
const icon = clip(
  'M28 2 H100 Q126 2 126 28 V100 Q126 126 100 126 H28 Q2 126 2 100 V28 Q2 2 28 2Z',
  oval(64, 64, 90, 90, '#8fd3f5'),
  place(things.sun(52), { at: [64, 44] }),
  oval(64, 132, 96, 40, '#8fce5a'),
  place(portrait('cow', 108), { at: [10, 14] }),
);

export default [
  picture('icon.png', { size: 128, art: icon }),
  // The meadow where half of the first farm's games are played.
  backdrop(
    'sprites/bg/rm_pc.png',
    scene('meadow fence trees clouds flowers horse_house@225 cow_house@322 chicken_house@722 dog_house@815', {
      horizon: 150,
    }),
    { shown: 0.9 },
  ),
  skeleton('sprites/logo/logo.json', logo()),
  skeleton('sprites/screan_switch/screan_switch.json', curtain(), { density: 1 }),

  round('home_button', signs.home()),
  round('pause_button', signs.home()),
  round('spr_next', signs.next(), { size: 112, color: ui_colors.green }),
  round('play', signs.play(), { color: ui_colors.green }),
  round('retry', signs.again(), { color: ui_colors.blue }),
  round('back', signs.back()),
  round('arrow', signs.back()),
  round('spr_clear', signs.undo(), { size: 90, color: ui_colors.blue }),
  round('spr_btn_play', signs.play(), { color: ui_colors.green }),
  round('spr_btn_stop', signs.stop(), { color: ui_colors.red }),
  round('spr_capthca_close', signs.cross(), { size: 70, color: ui_colors.red, face: '#f4695b' }),
  picture('ui/visual_play.png', {
    size: 80,
    art: place(signs.play(), { at: [42, 40], scale: 1.5 }),
    rim: 5,
  }),

  wide('button_big', [225, 80]),
  wide('button_big_sh', [300, 100], { color: ui_colors.green }),
  wide('button_little_sh', [120, 100], { color: ui_colors.blue }),
  picture('ui/mid_frame.png', { size: [620, 430], art: panel([620, 430]) }),
];
