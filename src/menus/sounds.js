// The houses of the location screens, where each animal is heard from inside, and the carpenters' sign.
import { call, glide, hammer, mix, saw, tune } from '#sounds';

const folders = {
  'game/tesk_2/tesk_menu/': ['sheep', 'ox', 'donkey', 'bee', 'duck', 'cat'],
  'game/tesk_3/': ['ostrich', 'fish', 'lama', 'pigeon', 'goat', 'rabbit'],
  'game/tesk_4/': ['ant', 'chameleon', 'snake', 'spider', 'turtle'],
};
const first_id = { 'game/tesk_2/tesk_menu/': 6, 'game/tesk_3/': 12, 'game/tesk_4/': 18 };

// Six houses are heard at once, for as long as a child looks at them. Each calls at its own moment, then rests for a
// long while, and no two rests are equally long.
const sad = (animal, n) => () =>
  mix([1 + 1.9 * n, call(animal, glide([0, 0.95], [1.5, 0.78]))])
    .last(13 + 0.7 * n)
    .loop(0.01)
    .softer(3);
const joy = (animal, n) => () => {
  const glad = call(animal, 1.08);
  const chime = tune(['[c6 g6]', '[e6 g6]', '[g6 c7]'][n % 3], 'kalimba');
  return mix([1 + 1.9 * n, glad], [1.1 + 1.9 * n + glad.seconds, chime, 0.25])
    .last(14 + 0.7 * n)
    .loop(0.01)
    .softer(3);
};

const houses = Object.entries(folders).flatMap(([folder, animals]) =>
  animals.flatMap((animal, n) => [
    [`${folder}sad_${first_id[folder] + n}`, sad(animal, n)],
    [`${folder}joy_${first_id[folder] + n}`, joy(animal, n)],
  ]),
);

export default {
  ...Object.fromEntries(houses),
  // As long as one round of the sign's animation, one second.
  'sprites/menu/in_progress/sawhammer_idle': () =>
    mix([0, saw(2, 0.25), 0.6], [0.55, hammer()], [0.78, hammer(1000), 0.8]).last(1),
  'sprites/menu/in_progress/sawhammer_action': () => mix([0, hammer()], [0.2, hammer(1050)], [0.4, hammer(1150)]),
};
