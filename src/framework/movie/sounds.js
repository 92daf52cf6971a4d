// The films of the animals: the curtain, and what is heard in each scene.
import { call, folder, mix, munch, numbered, perform, steps, tune, whoosh } from '#sounds';
import { film_score, films } from './themes.js';

// Seconds of each film, or of its second scene; the first lasts three, the one between two.
const lasts = { 1: 3.9, 2: 5, 3: 10.8, 4: 5.1, 5: 6.5, 6: 2.4, 7: 13, 8: 10.3, 9: 12, 10: 8.4, 11: 4.9,
  12: 23.8, 13: 20.2, 14: 12.7, 15: 35.1, 16: 9.8, 17: 16.8, 18: 12, 19: 11.1, 20: 13, 21: 8.3, 22: 21 };
const gaits = { horse: ['hoof', 0.19], donkey: ['hoof', 0.25], cow: ['earth', 0.38], ox: ['earth', 0.42], bee: ['tiny', 0.2], chicken: ['claws', 0.16], duck: ['grass', 0.2], cat: ['paws', 0.2] };
const arrives = (animal, seconds) => { const [ground, every] = gaits[animal] ?? ['grass', 0.22]; return steps(ground, Math.floor(seconds / every), every); };

/// The animal speaks up every few seconds, now higher, now lower.
const calls = (animal, first, seconds, gain) => Array.from({ length: Math.max(1, Math.floor((seconds - first) / 5.5)) }, (_, n) => [first + 5.5 * n, call(animal, [1, 1.08, 0.95][n % 3]), gain]);

const second_scene = id => mix([0, munch(3, { every: 0.28 }), 0.3], ...calls(films[id][0], 1.1, lasts[id], 0.8), [lasts[id] - 1.3, tune('[c6 e6] g6', 'glockenspiel', { tempo: 200 }), 0.25]).last(lasts[id]).fade(0.01, 0.3);

function whole_film(id) {
  const [left, right] = perform({ ...film_score(id), form: 'A B A2 B' });
  return mix([0, left.add(right).cut(0, lasts[id]).full()], ...calls(films[id][0], 2, lasts[id] - 1.5, 0.3)).cut(0, lasts[id]).fade(0.01, 1.2).softer(4);
}

export default folder('to_down_load/sound/action/', {
  intro: () => mix([0, whoosh(0.8, 900), 0.3], [0, tune('[c5 e5 g5 c6] [e6 g6 c7]', 'harp', { tempo: 130 })]),
  outro: () => mix([0, whoosh(0.8, 700), 0.3], [0, tune('[c7 g6 e6 c6] [g5 e5 c5]', 'harp', { tempo: 130 })]),
  ...numbered('action_1_', 1, 11, id => mix([0, arrives(films[id][0], 1.5), 0.4], [1.3, call(films[id][0])]).last(3).fade(0.01, 0.2)),
  ...numbered('idle_', 1, 11, id => call(films[id][0], 1.1).last(2).softer(4)),
  ...numbered('action_2_', 1, 11, second_scene),
  ...numbered('action_', 12, 22, whole_film),
});
