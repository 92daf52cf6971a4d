// The parents' corner, its gate, the rating of a game, and the strip of other games.
import {
  backdrop,
  box,
  circle,
  icon,
  line,
  oval,
  panel,
  picture,
  place,
  round_button,
  scene,
  signs,
  soft,
  text,
  ui_colors,
  wide_button,
} from '#workshop';

const round = (name, sign, given = {}) =>
  picture(`ui/${name}.png`, { size: given.size ?? 96, art: round_button(sign, given) });
const wide = (name, size, given) => picture(`ui/${name}.png`, { size, art: wide_button(size, given) });
const switches = (name, sign) =>
  [0, 1].map(on => round(`${name}_${on}`, sign(on), { color: on ? ui_colors.green : ui_colors.grey }));

/// Two grown-ups and a child, seen to the shoulders.
const family = [
  [-11, 3, 1, '#4fb4ee'],
  [12, 4, 0.95, '#f4695b'],
  [1, 13, 0.68, '#ffc531'],
]
  .map(([x, y, scale, color]) =>
    place(
      soft('M-11 16 Q-11 2 0 2 Q11 2 11 16Z', color, 3) +
        circle(0, -6, 8.5, '#ffd9b8') +
        soft('M-7 -9 Q0 -17 7 -9Z', '#8a5a3c', 3),
      { at: [x, y], scale },
    ),
  )
  .join('');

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

const icons = ['balloon', 'teddy-bear', 'rocket', 'rainbow'];
const promo = [
  picture('UI/static_promo/spromo_panel.png', {
    size: [420, 110],
    origin: [0, 55],
    art: panel([420, 110], { round: 40 }),
  }),
  picture('UI/static_promo/spromo_icon_outline.png', {
    size: 300,
    art: box(8, 8, 284, 284, 'none', { round: 64, stroke: '#ffffff', 'stroke-width': 16 }),
  }),
  picture('UI/static_promo/spromo_ads_label.png', {
    size: [60, 30],
    art: box(1, 1, 58, 28, ui_colors.orange, { round: 10 }) + text('ADS', 30, 15, 17, '#ffffff'),
  }),
  ...icons.map((name, n) =>
    picture(`UI/static_promo/panel_icon_${n}.png`, {
      size: 280,
      art:
        box(0, 0, 280, 280, ['#ffd9e4', '#ffe9b8', '#cfe9fb', '#d9f2cf'][n], { round: 60 }) +
        icon(name, { at: [140, 140], size: 190 }),
    }),
  ),
];

export default [
  round('spr_btn_parents_corner', family, { size: 420, color: ui_colors.blue }),
  switches('spr_btn_sound', signs.sound),
  switches('spr_btn_music', signs.music),
  wide('button_vintaro', [260, 90], {
    color: ui_colors.violet,
    sign: icon('wrapped-gift', { at: [216, 42], size: 46 }),
  }),
  backdrop('ui/animal_rate/bg.png', scene('nursery rug')),
  ...faces,
  round('offerwall/icon', icon('wrapped-gift', { size: 46 }), { size: 110, color: ui_colors.violet }),
  picture('ui/offerwall/plashka.png', { size: [620, 430], art: panel([620, 430], { color: ui_colors.violet }) }),
  wide('offerwall/button', [200, 80], { color: ui_colors.green }),
  picture('ui/offerwall/text.png', { size: [460, 150], art: box(2, 2, 456, 146, '#f1eaff', { round: 34 }) }),
  picture('ui/offerwall/wood.png', {
    size: [640, 70],
    art:
      box(2, 2, 636, 64, '#c98f5c', { round: 22 }) +
      [16, 34, 52].map(y => line(`M30 ${y} q150 -6 290 0 t290 0`, '#b07a48', 3)).join(''),
  }),
  ...promo,
];
