// The buttons and the panel of the earlier parents' corner.
import { backdrop, icon, panel, picture, place, scene, signs, ui_colors, wide_button } from '#workshop';

const button = (name, sign, color) =>
  picture(`ui/${name}.png`, {
    size: [225, 80],
    art: wide_button([225, 80], { color, sign: place(sign, { at: [40, 37], scale: 0.8 }) }),
  });
const switches = (name, sign) => [
  button(`${name}_0`, sign(false), ui_colors.grey),
  button(`${name}_1`, sign(true), ui_colors.green),
];

export default [
  switches('btn_sound', signs.sound),
  switches('bnt_music', signs.music),
  button('btn_lang', icon('globe-showing-europe-africa', { size: 48 }), ui_colors.blue),
  button('btn_other_games', icon('wrapped-gift', { size: 48 }), ui_colors.violet),
  picture('ui/panel_btn.png', { size: [330, 470], art: panel([330, 470], { color: ui_colors.blue }) }),
  backdrop('ui/blur_bg.png', scene('meadow clouds')),
];
