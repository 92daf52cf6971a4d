import { call, creak, folder, hammer, mix, munch, rustle, snort, steps, struck, thud } from '#sounds';

export default folder('game/', {
  snd_horse_mini1_wait: () => call('horse'),
  snd_horse_mini1_eat: () => mix([0, rustle(0.3, { pitch: 3000 }), 0.5], [0.2, munch(3, { crisp: 0.35, every: 0.34 })]),
  snd_horse_mini2_hit_1: () => hammer(900),
  snd_horse_mini2_hit_2: () => mix([0, hammer(1100)], [0, struck('metal', 1650, 0.4), 0.3]),
  snd_horse_mini3_move: () => steps('hoof', 4, 0.3).softer(3),
  snd_horse_mini3_head_and_seat: () =>
    mix([0, creak(0.3, { pitch: 520 }), 0.4], [0.2, thud(110, 0.2)], [0.25, struck('metal', 2100, 0.3), 0.15]),
  snd_horse_mini3_plow: () =>
    mix([0, struck('wood', 320, 0.4)], [0.15, struck('metal', 900, 0.4), 0.4], [0.5, snort(), 0.3]),
});
