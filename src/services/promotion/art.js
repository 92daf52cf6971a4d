// Other games: the strip, the badge, the film's end and the panel with its cards.
import {
  box,
  circle,
  clip,
  darker,
  icon,
  line,
  picture,
  place,
  round_button,
  shape,
  signs,
  text,
  ui_colors,
  wide_button,
  panel,
} from '#workshop';
import { family } from '../family.js';

const ads_label = box(1, 1, 58, 28, ui_colors.orange, { round: 10 }) + text('ADS', 30, 15, 17, '#ffffff');
const strip = [
  picture('UI/static_promo/spromo_panel.png', {
    size: [180, 99],
    art:
      box(1, 1, 178, 97, darker(ui_colors.orange, 0.12), { round: 35 }) +
      box(2, 1, 176, 94, ui_colors.orange, { round: 34 }) +
      box(5, 5, 170, 87, ui_colors.cream, { round: 30 }),
  }),
  picture('UI/static_promo/spromo_icon_outline.png', {
    size: 300,
    art: box(8, 8, 284, 284, 'none', { round: 64, stroke: '#ffffff', 'stroke-width': 16 }),
  }),
  picture('UI/static_promo/spromo_ads_label.png', { size: [60, 30], art: ads_label }),
  ...['balloon', 'teddy-bear', 'rocket', 'rainbow'].map((name, n) =>
    picture(`UI/static_promo/panel_icon_${n}.png`, {
      size: 280,
      art:
        box(0, 0, 280, 280, ['#ffd9e4', '#ffe9b8', '#cfe9fb', '#d9f2cf'][n], { round: 60 }) +
        icon(name, { at: [140, 140], size: 190 }),
    }),
  ),
];

// --- the badge: a handle at the screen's edge, and behind it a frame that the other game's icon fills ---------------
const rounded = (left, top, right, bottom, r) =>
  `M${left + r} ${top} H${right - r} q${r} 0 ${r} ${r} V${bottom - r} q0 ${r} ${-r} ${r} H${left + r} q${-r} 0 ${-r} ${-r} V${top + r} q0 ${-r} ${r} ${-r}Z`;
const frame = rounded(34, 3, 176, 129, 30) + rounded(56, 16, 156, 116, 20);
const badge =
  box(2, 34, 50, 64, darker(ui_colors.violet, 0.2), { round: 22 }) +
  box(2, 31, 50, 64, ui_colors.violet, { round: 22 }) +
  place(signs.star(), { at: [19, 63], scale: 0.6 }) +
  shape(frame, ui_colors.violet, { 'fill-rule': 'evenodd', stroke: darker(ui_colors.violet, 0.2), 'stroke-width': 3 }) +
  place(ads_label, { at: [112, 1], scale: 0.8 });

// --- the end of the film: a phone with a page that is half coloured -------------------------------------------------
const screen = 'M20 34 H280 V486 H20Z';
const phone =
  box(2, 2, 296, 516, '#3b4350', { round: 44 }) +
  box(8, 8, 284, 504, '#5b6675', { round: 38 }) +
  clip(
    screen,
    shape(screen, '#ffffff') +
      circle(222, 92, 34, '#ffd34d') +
      shape('M20 300 Q150 220 280 300 V486 H20Z', '#9bdb7c') +
      icon('butterfly', { at: [100, 112], size: 110 }) +
      icon('artist-palette', { at: [150, 420], size: 120 }) +
      line('M20 300 Q150 220 280 300', '#5a3a22', 5),
  ) +
  box(110, 16, 80, 9, '#3b4350', { round: 5 });

const film = [
  picture('sprites/spr_zu_ads.png', { size: [60, 30], art: ads_label }),
  picture('sprites/spr_zu_close.png', { size: 84, art: round_button(signs.cross(ui_colors.red), { size: 84 }) }),
  picture('sprites/spr_zu_install.png', {
    size: [320, 100],
    art: wide_button([320, 100], { color: ui_colors.green }),
  }),
  picture('sprites/spr_zu_phone.png', { size: [300, 520], origin: [150, 0], art: phone }),
];

// Among the presents, and on the panel it opens, this sign shows that grown-ups are meant.
const offerwall = [
  picture('ui/offerwall/icon.png', { size: 190, art: place(family, { at: [95, 88], scale: 2.6 }) }),
  picture('ui/offerwall/plashka.png', { size: [620, 370], art: panel([620, 370], { color: ui_colors.violet }) }),
  picture('ui/offerwall/button.png', { size: [300, 90], art: wide_button([300, 90], { color: ui_colors.green }) }),
  picture('ui/offerwall/text.png', { size: [500, 90], art: box(2, 2, 496, 86, '#f1eaff', { round: 30 }) }),
  picture('ui/offerwall/wood.png', {
    size: [480, 100],
    art: place(family, { at: [240, 44], scale: 2 }),
  }),
];

export default [
  ...strip,
  picture('sprites/spr_promo_badge.png', { size: [190, 132], origin: [36, 66], art: badge }),
  picture('sprites/spr_promo_icon.png', {
    size: 100,
    art: box(0, 0, 100, 100, '#cfe9fb') + icon('wrapped-gift', { at: [50, 50], size: 70 }),
  }),
  picture('sprites/spr_promo_gear.png', { size: 60, art: icon('gear', { size: 56, at: [30, 30] }) }),
  picture('sprites/spr_red_cross.png', {
    size: 90,
    art: place(signs.cross(ui_colors.red), { at: [45, 45], scale: 2.2 }),
  }),
  ...film,
  ...offerwall,
];
