import {
  breath,
  call,
  creak,
  drink,
  folder,
  mix,
  numbered,
  pop,
  repeat,
  rustle,
  snort,
  steps,
  thud,
  whoosh,
} from '#sounds';

const cart = (seconds, rate) =>
  mix(
    [0, steps('earth', Math.round(seconds / 0.5), 0.5)],
    [0, repeat(Math.round(seconds), 1, () => creak(0.6, { rate, pitch: 480 })), 0.3],
  ).last(seconds);

export default folder('game/tesk_2/vol/', {
  vol_idle: () => breath(2.4, 600).softer(8),
  vol_idle_1: () => snort(0.8).low(1600).softer(3),
  vol_action: () => steps('earth', 4, 0.45).softer(2),
  vol_action_0: () => mix([0, call('ox').cut(0.4, 1.5), 0.7], [0.8, steps('earth', 2, 0.45)]),
  vol_ustal: () => breath(1.5, 650).softer(4),
  vol_ustal_0: () =>
    call('ox', [
      [0, 0.95],
      [1.7, 0.75],
    ]).softer(2),
  vol_piet_1: () => drink(4, { pitch: 230 }),
  vezet_meshki_idle_0: () => breath(2.4, 600).softer(8),
  vezet_meshki_idle_1: () => mix([0, breath(2.4, 560)], [1.8, creak(0.4, { pitch: 420 }), 0.2]).softer(8),
  vezet_meshki_action_0: () => mix([0, cart(4, 26)], [0.3, call('ox', 1.05), 0.5]),
  vspahivaem_pole_skin_1_action_0: () => mix([0, rustle(0.3, { pitch: 2500 }), 0.5], [0.12, pop(380, 0.12)]),
  ...numbered('vili2_vili_', 1, 5, n =>
    mix([0, whoosh(0.35, 1000 + 90 * n), 0.6], [0.1, rustle(0.45, { pitch: 2400 + 150 * n })], [0.4, thud(95), 0.4]),
  ),
  hlev_idle: () => breath(2.4, 620).softer(8),
  hlev_action: () => mix([0, rustle(0.5, { pitch: 2400 }), 0.5], [0.3, call('ox')]),
});
