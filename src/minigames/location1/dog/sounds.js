import { boing, call, creak, folder, mix, pop, rustle, steps } from '#sounds';

export default folder('game/', {
  snd_dog_mini1_bark: () => call('dog'),
  // There is always a rabbit hopping.
  snd_dog_mini1_rabbit_jump: () => boing(240, 0.28).softer(9),
  snd_dog_mini1_take_carrot: () => mix([0, creak(0.45, { pitch: 900 }), 0.5], [0, rustle(0.4), 0.5], [0.48, pop(420)]),
  snd_dog_mini1_away: () => mix([0, call('rabbit', 1.2).cut(0, 0.4), 0.5], [0.1, steps('paws', 8, 0.09)]),
});
