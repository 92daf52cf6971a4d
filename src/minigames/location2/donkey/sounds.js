import {
  breath,
  call,
  folder,
  mix,
  munch,
  plop,
  pop,
  repeat,
  rustle,
  scrub,
  snort,
  steps,
  struck,
  tune,
} from '#sounds';

const carousel = 'c5 [e5 g5] c6 [g5 e5] | d5 [f5 a5] c6 [a5 f5] | b4 [d5 g5] b5 [g5 f5] | e5 [g5 e5] c5 .';

export default folder('game/tesk_2/donkey/', {
  'mini_game1/donkey_breathing': () => breath(2).softer(9),
  'mini_game1/donkey_skin_4_emergence_cloud': () =>
    mix([0, pop(300, 0.12)], [0.12, pop(400, 0.1), 0.7], [0.2, call('donkey', 1.15).cut(0, 0.5), 0.5]),
  'mini_game1/donkey_skin_4_eating': () => munch(5, { crisp: 0.7, every: 0.3 }),
  'mini_game1/donkey_skin_4_sadness': () =>
    call('donkey', [
      [0, 0.95],
      [1.5, 0.75],
    ]).softer(3),
  'mini_game2/donkey_skin_4_idle': () =>
    mix([0, breath(2)], [2.1, snort(0.5), 0.4])
      .last(3)
      .loop(0.05)
      .softer(9),
  'mini_game2/vinograd_vin4_walk': () => steps('hoof', 4, 0.32).loop(0.01).softer(4),
  'mini_game2/vinograd_vin4_action_0': () => mix([0, rustle(0.25), 0.5], [0.15, plop(360)]),
  'mini_game2/vinograd_vin4_action_1': () => mix([0, rustle(0.25), 0.5], [0.15, plop(410)]),
  'mini_game2/vinograd_vin4_action_2': () =>
    mix([0, rustle(0.25), 0.5], [0.15, plop(460)], [0.4, call('donkey', 1.1), 0.6]),
  // A barrel organ, far enough away.
  'mini_game3/donkey_yarmarka_bg_idle': () =>
    tune(carousel.replaceAll('|', ''), 'accordion', { tempo: 130 })
      .wrap((16 * 60) / 130)
      .softer(9),
  'mini_game3/donkey_yarmarka_kids_skin_1_action': () =>
    mix([0, repeat(3, 0.14, n => pop(620 + 120 * n, 0.08)), 0.8], [0.1, steps('paws', 4, 0.14), 0.5]),
  'mini_game3/donkey_yarmarka_skin_0_action_0': () =>
    mix([0, struck('bell', 1300, 0.4), 0.5], [0.15, call('donkey', 1.1)]),
  'mini_game3/donkey_yarmarka_skin_0_action_1': () =>
    mix([0, steps('hoof', 4, 0.36)], [0, scrub(2, 0.72, { pitch: 900 }), 0.1]).softer(3),
  'mini_game3/donkey_yarmarka_skin_0_idle': () => breath(2.2).loop(0.05).softer(9),
});
