import { call, crack, folder, grains, mix, plop, pop, rustle, struck, whoosh, wings } from '#sounds';

export default folder('game/', {
  snd_chickens_1: () => call('chicken').cut(0.4, 1.45).softer(3),
  snd_chickens_2: () => call('chicken', 0.88).cut(0.1, 0.95),
  snd_chickens_mini1_grain: () => grains(0.35),
  snd_chickens_mini2_chicken: () => mix([0, call('chicken', 1.1).cut(0.59, 1.1)], [0.46, pop(620, 0.07), 0.6]),
  snd_chickens_mini2_catch: () => mix([0, rustle(0.2, { pitch: 2400 }), 0.5], [0.02, struck('wood', 480, 0.15)]),
  snd_chickens_mini2_miss: () => mix([0, crack(1500)], [0.07, plop(300), 0.6]),
  snd_chickens_mini3_jump: () =>
    mix([0, call('chicken', 1.2).cut(0.4, 1)], [0, wings(6), 0.7], [0.05, whoosh(0.4, 1100), 0.3]),
});
