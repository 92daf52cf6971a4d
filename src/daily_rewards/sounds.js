import {
  boing,
  call,
  click,
  folder,
  mix,
  munch,
  plop,
  pop,
  repeat,
  rustle,
  steps,
  stroke,
  struck,
  tune,
  whoosh,
} from '#sounds';

const clock = (ticks, every) => repeat(ticks, every, n => click(n % 2 ? 900 : 1200)).last(ticks * every);
const shimmer = (notes, tempo = 260) => tune(notes, 'glockenspiel', { tempo });

export default folder('games/daily_rewards/', {
  snd_daily_box_tup_clock: () => clock(4, 0.5).softer(5),
  snd_daily_box_tup_clock_speed: () => mix([0, clock(8, 0.07)], [0.5, tune('[c6 g6]', 'celesta'), 0.4]).softer(4),
  snd_daily_box_a_bunch_of: () =>
    mix([0, click(900)], [0.03, tune('[g5 c6]', 'kalimba', { tempo: 240 }), 0.8]).softer(4),
  tesk_gifts_new_menu_star_create: () => shimmer('[c6 e6 g6] [a6 c7]'),
  tesk_gifts_new_menu_star_fly: () => mix([0, whoosh(0.45, 1600), 0.6], [0.05, shimmer('[g6 c7]', 180), 0.35]),
  tesk_gifts_new_menu_box_filling: () => mix([0, pop(560, 0.08)], [0.03, shimmer('[e6 g6]'), 0.5]),
  tesk_gifts_new_menu_box_open: () =>
    mix(
      [0, rustle(0.4, { pitch: 3300, crumb: 0.012 }), 0.5],
      [0.25, pop(330, 0.14)],
      [0.3, tune('[c5 e5 g5] [c6 e6 g6] c7', 'harp', { tempo: 220 }), 0.8],
    ),
  tesk_gifts_new_menu_card: () => mix([0, stroke(0.2, { pitch: 2200 }), 0.5], [0.15, shimmer('[c6 g6] e7', 220), 0.7]),
  card_open: () => mix([0, stroke(0.2, { pitch: 2000 }), 0.5], [0.15, shimmer('[e6 g6] c7', 220), 0.7]),
  tesk_gifts_new_menu_card_jump: () => mix([0, boing(280, 0.25), 0.6], [0, whoosh(0.35, 1400)]),
  tesk_gifts_new_menu_feed: () => mix([0, plop(520)], [0.08, shimmer('[g6 c7]', 220), 0.35]),
  tesk_gifts_new_menu_feed_cat: () => mix([0, munch(3, { crisp: 0.4, every: 0.2 })], [0.5, call('cat', 1.15), 0.6]),
  tesk_gifts_new_menu_feed_cat_wheel_start: () =>
    mix([0, call('cat', 1.1), 0.6], [0.1, whoosh(0.5, 1100)], [0.4, struck('wood', 420, 0.4), 0.6]),
  // The wheel's pointer clicking over its pegs.
  tesk_gifts_new_menu_feed_cat_wheel: () =>
    repeat(10, 0.1, n => struck('wood', n % 2 ? 760 : 820, 0.35))
      .last(1)
      .softer(4),
  tesk_gifts_new_menu_pig_gift_animation: () => mix([0, steps('earth', 8, 0.15)], [0.7, call('pig'), 0.8]),
  tesk_gifts_new_menu_pig_joy: () =>
    mix([0, call('pig', 1.15)], [0.5, call('piglet', 0.85)], [0.6, boing(260, 0.3), 0.3]),
});
