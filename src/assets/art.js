// Pictures of the language room, of loading and of a missing connection.
import { bar, panel, picture, place, signs, things, ui_colors } from '#workshop';

const [wide, high] = [500, 50];
const mark = (name, sign, size) => picture(`menu/lang/${name}.png`,
  { size, art: place(sign, { at: [size[0] / 2, size[1] / 2], scale: Math.min(...size) / 50 }), rim: 3 });

export default [
  picture('menu/lang/spr_progressbar_0.png', { size: [wide, high], art: bar([wide, high]) }),
  picture('menu/lang/spr_progressbar_1.png', { size: [wide, high], art: bar([wide, high]) +
    place(bar([wide - 10, high - 10], { fill: ui_colors.green }), { at: [5, 5] }) }),
  mark('spr_dl', signs.download(), [34, 34]), mark('spr_sl', signs.check(), [34, 34]),
    mark('spr_nowifi', signs.no_net(), [90, 70]),
  // A cloud that looks for its plug.
  picture('menu/lang/spr_connerror.png', { size: [250, 150],
    art: place(things.cloud(190, '#d3e9f7'), { at: [120, 112] }) +
    place(signs.no_net(), { at: [122, 84], scale: 1.25 }) }),
  picture('ui/subs_panel_d.png', { size: [620, 430], art: panel([620, 430], { color: ui_colors.blue }) }),
];
