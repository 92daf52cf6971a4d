// The houses of the location screens, where each animal is heard from inside, and the carpenters' sign.
import { call, hammer, mix, saw, tune } from '#sounds';

const folders = {
  'game/tesk_2/tesk_menu/': ['sheep', 'ox', 'donkey', 'bee', 'duck', 'cat'],
  'game/tesk_3/': ['ostrich', 'fish', 'lama', 'pigeon', 'goat', 'rabbit'],
  'game/tesk_4/': ['ant', 'chameleon', 'snake', 'spider', 'turtle'],
};
const first_id = { 'game/tesk_2/tesk_menu/': 6, 'game/tesk_3/': 12, 'game/tesk_4/': 18 };

// Long pauses: several houses are heard at once, for as long as a child looks at them.
const sad = animal => () =>
  mix([0.4, call(animal, [[0, 0.95], [1.5, 0.78]])])
    .last(6.5)
    .loop(0.01)
    .softer(3);
const joy = animal => () =>
  mix([0.3, call(animal, 1.08)], [2.1, tune('[g5 c6 e6]', 'kalimba', { tempo: 100 }), 0.25])
    .last(7.5)
    .loop(0.01)
    .softer(3);

const houses = Object.entries(folders).flatMap(([folder, animals]) =>
  animals.flatMap((animal, n) => [
    [`${folder}sad_${first_id[folder] + n}`, sad(animal)],
    [`${folder}joy_${first_id[folder] + n}`, joy(animal)],
  ]),
);

export default {
  ...Object.fromEntries(houses),
  // As long as the sign's own round of one second.
  'sprites/menu/in_progress/sawhammer_idle': () =>
    mix([0, saw(2, 0.25), 0.6], [0.55, hammer()], [0.78, hammer(1000), 0.8]).last(1),
  'sprites/menu/in_progress/sawhammer_action': () => mix([0, hammer()], [0.2, hammer(1050)], [0.4, hammer(1150)]),
};
