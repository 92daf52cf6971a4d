import { boing, call, creak, folder, mix, munch, rustle, steps, stroke, struck, tune } from '#sounds';

const into_the_cage = () =>
  mix([0, boing(230, 0.3), 0.5], [0.28, rustle(0.3, { pitch: 2500 }), 0.6], [0.3, struck('wood', 300, 0.2), 0.6]);

export default folder('games/rabbit/', {
  'mini1/sounds/snd_rabbits_jump': () => steps('paws', 2, 0.22).softer(6),
  'mini1/sounds/snd_rabbit_chews': () => munch(5, { crisp: 0.8, every: 0.15, pitch: 1.35 }).softer(2),
  'mini1/sounds/snd_rabbit_jumps_into_cage': into_the_cage,
  'mini2/sounds/snd_the_rabbit_jumps_into_open_cage': () =>
    mix([0, into_the_cage()], [0.6, call('rabbit'), 0.4], [0.7, tune('[c6 g6]', 'glockenspiel'), 0.3]),
  'mini3/sounds/snd_basket_is_lifted': () =>
    mix([0, rustle(0.2, { pitch: 2200 })], [0.08, creak(0.22, { pitch: 900 }), 0.3]),
  'mini3/sounds/snd_nobody_there': () => tune('[g5 e5 c5]', 'marimba', { tempo: 150 }).softer(4),
  'mini3/sounds/snd_baskets_are_moving': () =>
    mix([0, stroke(0.45, { pitch: 1300, bristles: 45 })], [0.05, creak(0.35, { pitch: 850 }), 0.15]).softer(3),
});
