// The films of the animals: the curtain, and what is heard in each scene.
import { call, folder, mix, munch, numbered, perform, repeat, steps, tune, whoosh } from '#sounds';
import { film_score, films } from './themes.js';

// Seconds of each film, from the first animal on; for the first eleven, of its second scene alone.
const lasts = [
  0, 3.9, 5, 10.8, 5.1, 6.5, 2.4, 13, 10.3, 12, 8.4, 4.9, 23.8, 20.2, 12.7, 35.1, 9.8, 16.8, 12, 11.1, 13, 8.3, 21,
];

// What it walks on, and how long a step takes.
const gaits = {
  horse: ['hoof', 0.19],
  donkey: ['hoof', 0.25],
  cow: ['earth', 0.38],
  ox: ['earth', 0.42],
  bee: ['tiny', 0.2],
  chicken: ['claws', 0.16],
  duck: ['grass', 0.2],
  cat: ['paws', 0.2],
};
function first_scene(id) {
  const [animal] = films[id],
    [ground, every] = gaits[animal] ?? ['grass', 0.22];
  return mix([0, steps(ground, Math.floor(1.5 / every), every), 0.4], [1.3, call(animal)])
    .last(3)
    .fade(0.01, 0.2);
}

/// The animal speaks up every few seconds, now higher, now lower.
const calls = (animal, seconds) =>
  repeat(Math.max(1, Math.floor(seconds / 5.5)), 5.5, n => call(animal, [1, 1.08, 0.95][n % 3]));

const second_scene = id =>
  mix(
    [0, munch(3, { every: 0.28 }), 0.3],
    [1.1, calls(films[id][0], lasts[id] - 1.1), 0.8],
    [lasts[id] - 1.3, tune('[c6 e6] g6', 'glockenspiel', { tempo: 200 }), 0.25],
  )
    .last(lasts[id])
    .fade(0.01, 0.3);

function whole_film(id) {
  const [left, right] = perform({ ...film_score(id), form: 'A B A2 B' });
  return mix([0, left.add(right).cut(0, lasts[id]).full()], [2, calls(films[id][0], lasts[id] - 3.5), 0.3])
    .cut(0, lasts[id])
    .fade(0.01, 1.2)
    .softer(4);
}

export default folder('to_down_load/sound/action/', {
  intro: () => mix([0, whoosh(0.8, 900), 0.3], [0, tune('[c5 e5 g5 c6] [e6 g6 c7]', 'harp', { tempo: 130 })]),
  outro: () => mix([0, whoosh(0.8, 700), 0.3], [0, tune('[c7 g6 e6 c6] [g5 e5 c5]', 'harp', { tempo: 130 })]),
  ...numbered('action_1_', 1, 11, first_scene),
  ...numbered('idle_', 1, 11, id => call(films[id][0], 1.1).last(2).softer(4)),
  ...numbered('action_2_', 1, 11, second_scene),
  ...numbered('action_', 12, 22, whole_film),
});
