// The films of the animals: the curtain, and what is heard in each scene.
import * as kit from '#sounds';
import { call, folder, mix, munch, perform, repeat, steps, tune, whoosh } from '#sounds';
import { films, for_each_film } from './films.js';
import { film_score } from './themes.js';

const seconds = film => film.frames / 60;

/// Films in parts have one clock for their noises; the last part begins at this frame.
const last_begins = 300;
const heard_in = (film, from, to) =>
  noises({
    noises: film.noises.filter(([at]) => at >= from && at < to).map(([at, ...noise]) => [at - from, ...noise]),
  });

const first_scene = film => (film.noises ? mix(...heard_in(film, 0, last_begins)).fade(0.01, 0.2) : arrival(film));
const arrival = ({ animal, steps: ground, step_seconds: every }) =>
  mix([0, steps(ground, Math.floor(1.5 / every), every), 0.4], [1.3, call(animal)])
    .last(3)
    .fade(0.01, 0.2);

/// The animal speaks up every few seconds, now higher, now lower.
const calls = (animal, seconds) =>
  repeat(Math.max(1, Math.floor(seconds / 5.5)), 5.5, n => call(animal, [1, 1.08, 0.95][n % 3]));

const last_scene = film =>
  mix(
    ...(film.noises
      ? heard_in(film, last_begins, Infinity)
      : [
          [0, munch(3, { every: 0.28 }), 0.3],
          [1.1, calls(film.animal, seconds(film) - 1.1), 0.8],
        ]),
    [seconds(film) - 1.3, tune('[c6 e6] g6', 'glockenspiel', { tempo: 200 }), 0.25],
  )
    .last(seconds(film))
    .fade(0.01, 0.3);

/// What happens in the picture: "noises" in film.json names frame, noise and what the noise takes.
const noises = ({ noises = [] }) => noises.map(([frame, name, ...how]) => [frame / 60, kit[name](...how), 0.7]);

function whole_film(film) {
  const [left, right] = perform({ ...film_score(film.tune), form: 'A B A2 B' });
  const music = left.add(right).cut(0, seconds(film)).full();
  return mix([0, music], [2, calls(film.animal, seconds(film) - 3.5), 0.3], ...noises(film))
    .cut(0, seconds(film))
    .fade(0.01, 1.2)
    .softer(4);
}

const in_parts = films.filter(film => !film.one_part);
const in_one = films.filter(film => film.one_part);

export default folder('to_down_load/sound/action/', {
  intro: () => mix([0, whoosh(0.8, 900), 0.3], [0, tune('[c5 e5 g5 c6] [e6 g6 c7]', 'harp', { tempo: 130 })]),
  outro: () => mix([0, whoosh(0.8, 700), 0.3], [0, tune('[c7 g6 e6 c6] [g5 e5 c5]', 'harp', { tempo: 130 })]),
  ...for_each_film('action_1_', in_parts, first_scene),
  ...for_each_film('idle_', in_parts, film => call(film.animal, 1.1).last(2).softer(4)),
  ...for_each_film('action_2_', in_parts, last_scene),
  ...for_each_film('action_', in_one, whole_film),
});
