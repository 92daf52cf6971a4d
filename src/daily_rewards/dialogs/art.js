// The panel that says "not yet".
import { icon, panel, picture, place, ui_colors, wide_button } from '#workshop';

const file = name => `games/daily_rewards/dialog_window/${name}.png`;
const ok = [200, 90];
const arrow = mirror => icon('right-arrow', { at: [50, 50], size: 84, mirror, color: { tint: ui_colors.orange } });

export default [
  picture(file('coloring_frame'), { size: [620, 300], art: panel([620, 300]) }),
  picture(file('hourglass'), { size: [90, 120], art: icon('hourglass-not-done', { at: [45, 60], size: 112 }) }),
  picture(file('ok_btn'), { size: ok, art: wide_button(ok) }),
  picture(file('gift'), { size: 70, icon: 'wrapped-gift' }),
  picture(file('arrow1'), { size: 100, art: arrow(true) }),
  picture(file('arrow2'), { size: 100, art: arrow(false) }),
  picture(file('button_again'), { size: ok, art: wide_button(ok, { color: ui_colors.green }) }),
  picture(file('dialog_again_frame'), { size: [620, 420], art: panel([620, 420]) }),
];
