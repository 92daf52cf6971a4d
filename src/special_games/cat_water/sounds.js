import { call, drip, folder, mix, motor, munch, noise, pop, purr, steps, stroke, struck } from '#sounds';

export default folder('games/cat_water/sounds/', {
  snd_cat_run: () => steps('paws', 6, 0.15).softer(5),
  snd_cat_new: () => mix([0, call('cat', 1.15)], [0.6, purr(0.8), 0.4]),
  snd_cat_food: () => munch(2, { crisp: 0.4, every: 0.2 }),
  snd_cat_dryer: () =>
    mix([0, noise(1.6).band(900, 0.8), 0.8], [0, motor(1.6, { pitch: 190, tune: 700 }), 0.25])
      .loop()
      .softer(3),
  // The game plays these three to six times as fast.
  snd_cat_spit: () => mix([0, stroke(0.7, { pitch: 500, bristles: 12 })], [0.1, pop(110, 0.3), 0.7]),
  snd_cat_drop: () => drip(210).softer(4),
  snd_cat_drop_3: () => mix([0, struck('plastic', 620, 0.15)], [0, drip(900), 0.6]).softer(4),
  snd_cat_cat_0: () => call('cat', 1.2),
  snd_cat_cat_1: () =>
    call('cat', [
      [0, 1.1],
      [1.2, 0.85],
    ]),
  snd_cat_cat_2: () => call('kitten', 0.8),
});
