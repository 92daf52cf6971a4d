import { call, folder, mix, munch, pop, rustle, stroke, tune, water } from '#sounds';

/// Milk squirting into the bowl.
const squirt = () =>
  mix([0, stroke(0.3, { pitch: 2700, bristles: 40 }), 0.7], [0.06, water(0.25, { pitch: 900, rate: 120 }), 0.5]);

export default folder('game/', {
  snd_cow_mini3_myy: () => call('cow'),
  snd_cow_mini1_eat: () => munch(3, { crisp: 0.7, every: 0.33 }),
  snd_cow_mini2_milk: squirt,
  snd_cow_mini3_water: () => water(0.9, { pitch: 1100, rate: 170, spray: 0.2 }),
  snd_cow_mini3_eat: () => mix([0, rustle(0.25, { pitch: 2600 }), 0.7], [0.2, munch(2, { crisp: 0.25 })]),
  snd_cow_mini3_flower: () => mix([0, pop(380, 0.12)], [0.05, tune('[c5 g5] c6', 'kalimba', { tempo: 300 }), 0.7]),
});
