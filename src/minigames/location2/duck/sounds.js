import { call, folder, mix, munch, plop, pop, repeat, rustle, scrub, water, wings } from '#sounds';

export default folder('game/tesk_2/duck/', {
  feed_ducks: () =>
    mix(
      [0, plop(500), 0.5],
      [0.08, munch(3, { crisp: 0.2, every: 0.14, pitch: 1.3 })],
      [0.3, water(0.3, { pitch: 1100, rate: 60 }), 0.3],
    ),
  duckling_idle: () => call('duckling', 0.95).last(2.2).softer(6),
  duckling_action_0: () => repeat(3, 0.45, n => call('duckling', 1 + 0.12 * n)),
  kollekshen_egg: () => mix([0, call('duck', 1.1).cut(0, 0.55)], [0.6, pop(520, 0.1)]),
  collecting_feathers: () => mix([0, wings(7, { every: 0.07 })], [0.25, call('duck', 1.05).cut(0.1, 0.5), 0.5]),
  pillow_stuffing: () => mix([0, rustle(0.25, { pitch: 2200 }), 0.6], [0.08, pop(300, 0.14), 0.5]),
  pillow_sewing: () => repeat(4, 0.15, n => scrub(1, 0.12, { pitch: n % 2 ? 1900 : 1600 })).softer(3),
  pillow_dressing: () => mix([0, rustle(0.4, { pitch: 1600 })], [0.3, pop(420, 0.12), 0.6]),
});
