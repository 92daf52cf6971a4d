// Pictures of the language room, of loading and of a missing connection.
import { bar, panel, picture, place, signs, strip, things, ui_colors } from '#workshop';

const [wide, high] = [500, 50];
const mark = (name, sign, size) =>
  picture(`menu/lang/${name}.png`, {
    size,
    art: place(sign, { at: [size[0] / 2, size[1] / 2], scale: Math.min(...size) / 50 }),
    rim: 3,
  });

const filling = color => `<rect width="394" height="60" rx="30" fill="${color}"/>`;

export default [
  // The small bar: its body and the shine over the filling, whose tip comes in three colours.
  strip('sprites/spr_status_bar.png', {
    size: [420, 90],
    frames: [bar([420, 90]), '<rect x="36" y="22" width="348" height="14" rx="7" fill="#fff" opacity=".4"/>'],
  }),
  strip('sprites/spr_status_bar_color.png', {
    size: [394, 60],
    frames: [ui_colors.blue, ui_colors.orange, ui_colors.green].map(filling),
  }),
  picture('menu/lang/spr_progressbar_0.png', { size: [wide, high], art: bar([wide, high]) }),
  picture('menu/lang/spr_progressbar_1.png', {
    size: [wide, high],
    art: bar([wide, high]) + place(bar([wide - 10, high - 10], { fill: ui_colors.green }), { at: [5, 5] }),
  }),
  mark('spr_dl', signs.download(), [34, 34]),
  mark('spr_sl', signs.check(), [34, 34]),
  mark('spr_nowifi', signs.no_net(), [90, 70]),
  // A cloud that looks for its plug.
  picture('menu/lang/spr_connerror.png', {
    size: [250, 150],
    art:
      place(things.cloud(190, '#d3e9f7'), { at: [120, 112] }) + place(signs.no_net(), { at: [122, 84], scale: 1.25 }),
  }),
  picture('ui/subs_panel_d.png', { size: [620, 430], art: panel([620, 430], { color: ui_colors.blue }) }),
];
