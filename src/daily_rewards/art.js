// The round buttons of the daily gifts, with what lies on them.
import {
  box,
  circle,
  gradient,
  icon,
  line,
  picture,
  place,
  props,
  round_button,
  rows,
  signs,
  ui_colors,
} from '#workshop';
import { portrait } from '#puppets';

/// Faces are drawn 270 units wide and shown at a third to half that size.
const face = given => place(round_button('', { size: 96, ...given }), { scale: 270 / 96 });
const on_button = (name, size, art) => picture(`ui/icon_daily/${name}.png`, { size, art });
const ring = (r, width, color) => circle(135, 131, r, 'none', { stroke: color, 'stroke-width': width });
const fish = n =>
  picture(`ui/icon_daily/fish_${n}.png`, { size: [110, 70], art: place(props.fish(104), { at: [55, 35] }) });

export default [
  on_button('icon_btn_solo', 270, face()),
  on_button(
    'icon_btn_card',
    270,
    face({ color: ui_colors.violet }) +
      [
        [-26, '#f4695b', -34],
        [0, '#ffc531', 0],
        [26, '#4fb4ee', 34],
      ]
        .map(([turn, color, x]) =>
          place(
            box(-32, -52, 64, 92, '#ffffff', { round: 12 }) +
              box(-26, -46, 52, 80, color, { round: 8 }) +
              place(signs.star('#fff6cf'), { at: [0, -6] }),
            { at: [135 + x, 136], turn },
          ),
        )
        .join(''),
  ),
  on_button('icon_gift', 180, icon('wrapped-gift', { at: [90, 90], size: 170 })),
  on_button(
    'icon_time',
    [200, 70],
    box(3, 3, 194, 64, '#ffffff', { round: 32, stroke: ui_colors.orange, 'stroke-width': 6 }),
  ),
  on_button(
    'icon_attention',
    80,
    circle(40, 40, 37, '#ffffff') +
      circle(40, 40, 31, ui_colors.red) +
      line('M40 22 V42', '#ffffff', 10) +
      circle(40, 58, 5.5, '#ffffff'),
  ),
  on_button('icon_cd_2', 270, ring(106, 30, '#ffffff')),
  on_button('icon_cd_1', 270, ring(106, 20, '#dfe6ec')),
  on_button('icon_cd_0', 270, ring(106, 20, ui_colors.green)),
  on_button('icon_pig', [180, 170], portrait('pig', 170, { mouth: 'laugh' })),
  on_button('icon_cat', [180, 150], portrait('cat', 150)),
  on_button(
    'spr_fish_box',
    [140, 110],
    place(
      place(props.fish(72), { at: [-20, -66], turn: 60 }) +
        place(props.fish(72), { at: [24, -66], turn: 110 }) +
        box(-64, -54, 128, 54, gradient(['#d8a56c', '#c08a50']), { round: 10 }) +
        line('M-64 -28 H64', '#a8743f', 4),
      { at: [70, 108] },
    ),
  ),
  ...rows(0, 1, 2, 3, 4).map(fish),
  on_button('spr_archive_r', 90, icon('open-book', { at: [45, 45], size: 84 })),
  picture('sprites/spr_stay_star.png', { size: 70, art: place(signs.star(), { at: [35, 36], scale: 1.35 }), rim: 3 }),
  picture('sprites/spr_star_counter.png', {
    size: [110, 120],
    art:
      place(signs.star(), { at: [55, 48], scale: 1.9 }) +
      box(16, 84, 78, 33, '#fffaf0', { round: 16, stroke: '#e58a2e', 'stroke-width': 3.5 }),
    rim: 2,
  }),
  picture('sprites/obj_cookie.png', {
    size: [90, 66],
    art: place(props.fish(74), { at: [45, 33] }),
    rim: 7,
  }),
];
