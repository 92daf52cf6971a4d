// The calendar: small days for its bar, large ones for its dialog, and the plate with the cards of a day.
import {
  box,
  circle,
  darker,
  gradient,
  icon,
  lighter,
  line,
  panel,
  picture,
  place,
  round_button,
  rows,
  shadow,
  shape,
  signs,
  text,
  ui_colors,
  wide_button,
} from '#workshop';
import { portrait } from '#puppets';

const day = name => `games/daily_rewards/imgs/${name}.png`;
const window = name => `games/daily_rewards/get_reward_window/${name}.png`;
const dialog = name => `games/daily_rewards/dialog_window/${name}.png`;
const ok = [200, 90];
const wood = '#d9a05c';
const gold = '#ffc531';
const looks = { '': wood, _shine: gold };

// --- plates ---------------------------------------------------------------------------------------------------------
const number_plate = color => round_button('', { size: 60, color });
/// The arrow leads to the next day.
const large_plate = (color, arrow) =>
  shadow(
    (arrow ? shape('M136 120 L168 145 L136 170Z', darker(color, 0.1)) : '') +
      place(
        box(0, 0, 140, 280, darker(color, 0.15), { round: 26 }) +
          box(0, 0, 140, 274, gradient([lighter(color, 0.35), color]), { round: 26 }) +
          box(10, 10, 120, 254, gradient(['#ffffff', lighter(color, 0.75)]), { round: 18 }),
        { at: [arrow ? 6 : 20, 4] },
      ),
  );
const number = (n, color) => text(n, 20, 25, 36, color);

// --- what lies on them ----------------------------------------------------------------------------------------------
const calendar =
  box(2, 5, 40, 37, '#ffffff', { round: 7 }) +
  box(2, 5, 40, 11, ui_colors.red, { round: 5 }) +
  rows(13, 31)
    .map(x => line(`M${x} 2 V8`, '#8a5a34', 4))
    .join('');
const closed_present = icon('wrapped-gift', { at: [135, 165], size: 230, color: { grey: 0.85 } });
const card = [160, 210];
const sheet = fill => box(2, 2, 156, 206, darker(wood, 0.15), { round: 25 }) + box(8, 8, 144, 194, fill, { round: 20 });
const ring = fill => box(4, 4, 152, 202, fill, { round: 21, stroke: gold, 'stroke-width': 8 });

const quarter = n => box((n % 2) * 70, n < 2 ? 0 : 70, 70, 70, '#ffffff');
const tool = (name, sign) => picture(`sprites/days_${name}.png`, { size: 44, art: round_button(sign, { size: 44 }) });

export default [
  ...Object.entries(looks).flatMap(([shine, color]) => [
    picture(day(`rewards_number_plate${shine}`), { size: 60, art: number_plate(color) }),
    picture(day(`rewards_reward_plate${shine}`), { size: [180, 290], art: large_plate(color) }),
    picture(day(`rewards_arrow_reward_plate${shine}`), { size: [180, 290], art: large_plate(color, true) }),
    ...rows(1, 2, 3, 4, 5).map(n =>
      picture(day(`numbers/rewards_middle_number${shine}_${n}`), {
        size: [40, 50],
        art: number(n, shine ? ui_colors.orange : darker(wood, 0.4)),
      }),
    ),
  ]),
  ...rows(1, 2, 3, 4, 5).map(n =>
    picture(day(`numbers/rewards_top_number_${n}`), { size: 30, art: text(n, 15, 15, 22, darker(wood, 0.5)) }),
  ),
  picture(day('rewards_check_icon'), { size: 40, art: place(signs.check(), { at: [20, 20], scale: 0.9 }) }),
  picture(day('rewards_calendar_icon'), { size: 44, art: calendar }),
  picture(day('reward_current'), { size: [270, 330], art: icon('wrapped-gift', { at: [135, 165], size: 250 }) }),
  picture(day('reward_closed'), { size: [270, 330], art: closed_present }),

  picture(day('get_reward_card_closed'), {
    size: card,
    art:
      sheet(gradient([lighter(ui_colors.orange, 0.3), ui_colors.orange])) +
      place(signs.star('#ffffff'), { at: [80, 105], scale: 2.2 }),
  }),
  picture(day('get_reward_card_flat'), { size: card, art: sheet('#ffffff') }),
  picture(day('get_reward_card_circle'), { size: card, art: ring('none') }),
  picture(window('plate_for_cards'), { size: [800, 420], art: panel([800, 420], { color: wood }) }),
  picture(window('plate_day'), {
    size: [300, 90],
    art: wide_button([300, 90], { color: wood, face: ui_colors.orange }),
  }),
  picture(window('close_btn_cards'), { size: 80, art: round_button(signs.cross(ui_colors.red), { size: 80 }) }),
  picture('games/daily_rewards/no_ads/reward_no_ads_3_hour.png', {
    size: 140,
    art:
      icon('television', { at: [70, 70], size: 116 }) +
      circle(70, 70, 62, 'none', { stroke: ui_colors.red, 'stroke-width': 10 }) +
      line('M27 27 L113 113', ui_colors.red, 10),
  }),

  picture(dialog('ok_btn'), { size: ok, art: wide_button(ok) }),
  picture(dialog('gift'), { size: 70, icon: 'wrapped-gift' }),
  picture(dialog('arrow1'), { size: 60, art: place(signs.back(), { at: [30, 30], scale: 1.3 }) }),
  picture(dialog('arrow2'), { size: 60, art: place(signs.next(ui_colors.orange), { at: [30, 30], scale: 1.3 }) }),
  picture(dialog('button_again'), { size: ok, art: wide_button(ok, { color: ui_colors.green }) }),
  picture(dialog('dialog_again_frame'), {
    size: [620, 420],
    art: panel([620, 420]) + box(200, 32, 220, 60, ui_colors.orange, { round: 30 }),
  }),
  picture(dialog('pig_with_gift'), {
    size: [190, 180],
    art: portrait('pig', 150, { mouth: 'laugh' }) + icon('wrapped-gift', { at: [140, 128], size: 92 }),
  }),

  // Of a picture, with one part won, with two, and with three.
  ...[quarter(0), quarter(0) + quarter(1), quarter(0) + quarter(1) + quarter(2)].map((art, n) =>
    picture(`games/daily_rewards/masks/f${n}.png`, { size: 140, art }),
  ),

  // The editor of the days.
  picture('sprites/Sprite622.png', { size: [240, 46], art: box(1, 1, 238, 44, '#5b7d9c', { round: 10 }) }),
  ...rows(ui_colors.green, ui_colors.violet, ui_colors.orange, ui_colors.blue).map((color, n) =>
    picture(`sprites/Sprite${618 + n}.png`, { size: 36, art: circle(18, 18, 17, darker(color, 0.2)) }),
  ),
  tool('delete', signs.cross(ui_colors.red)),
  tool('add', line('M-16 0 H16 M0 -16 V16', ui_colors.green, 10)),
  tool('save', signs.check()),
];
