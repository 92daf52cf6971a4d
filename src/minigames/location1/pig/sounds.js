import { boing, call, folder, gurgle, mix, munch, plop, rustle, scrub, splash, squelch, steps, whoosh } from '#sounds';

export default folder('game/', {
  snd_pigs_mini1_touch: () => call('pig').softer(2),
  snd_pigs_mini1_run: () => steps('earth', 6, 0.16).softer(5),
  snd_pigs_mini1_eat: () => mix([0, munch(2, { crisp: 0.6, every: 0.24 })], [0.1, call('piglet', 0.8), 0.2]),
  snd_pigs_mini2_take_sand: () => rustle(0.45, { pitch: 4200, crumb: 0.008 }),
  snd_pigs_mini2_fill: () => rustle(0.7, { pitch: 3200, crumb: 0.012 }),
  snd_pigs_mini2_pig_dirty: () => mix([0, squelch(260)], [0.25, squelch(330), 0.7]),
  snd_pigs_mini2_pig_puddle_jump: () => mix([0, boing(210, 0.3), 0.35], [0.12, splash(1.1).low(3200)]),
  snd_pigs_mini3_swim: () => mix([0, splash(0.6), 0.8], [0.3, gurgle(0.5, 420), 0.6]),
  snd_pigs_mini3_wash: () =>
    mix(
      [0, whoosh(0.3, 900), 0.4],
      [0.2, splash(1.6)],
      [0.8, scrub(4, 0.2, { pitch: 2200 }), 0.25],
      [0.9, plop(520), 0.4],
    ),
});
