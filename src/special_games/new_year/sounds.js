import { call, folder, mix, noise, perform, pop, repeat, snort, steps, struck, throat, tune } from '#sounds';
import { winter_tune } from './music.js';

const bells = (count, every) =>
  repeat(count, every, n => tune('sleigh', 'drums').gain(n % 2 ? 0.6 : 1)).last(count * every);
const ho = pitch =>
  throat(
    0.26,
    [
      [0, pitch],
      [0.05, pitch * 1.12],
      [0.26, pitch * 0.8],
    ],
    [
      [420, 1, 4],
      [850, 0.7, 5],
      [2500, 0.1],
    ],
    { breath: 0.15, swell: 0.03 },
  );

const guests = { sheep: [0, 1], dog: [0, 1], cow: [0, 1], pig: [1], horse: [0], cat: [0, 1], donkey: [0, 1] };
const guest = (animal, kind) => () => mix([0, call(animal, kind ? 1.15 : 1)], [0.3, struck('bell', 2100, 0.2), 0.08]);

export default folder('games/new_year/sounds/', {
  snow_deer_run: () =>
    mix([0, steps('snow', 8, 0.14)], [0, bells(4, 0.28), 0.35])
      .last(1.12)
      .softer(3),
  snow_deer_walk: () =>
    mix([0, steps('snow', 4, 0.32)], [0, bells(2, 0.64), 0.25])
      .last(1.28)
      .softer(4),
  snd_sleigh_in_the_snow: () =>
    noise(2)
      .band(t => 1500 + 250 * Math.sin(5 * t), 0.8)
      .low(3200)
      .loop(),
  snd_deer_muttering: () => mix([0, call('deer')], [1, snort(0.4), 0.3]),
  snd_santa_muttering: () => mix([0, ho(165)], [0.34, ho(155)], [0.68, ho(140)]),
  snd_animal_setup: () => mix([0, pop(360, 0.1)], [0.1, struck('bell', 1900, 0.25), 0.3]),
  ...Object.fromEntries(
    Object.entries(guests).flatMap(([animal, kinds]) =>
      kinds.map(kind => [`snow_${animal}_${kind}_action`, guest(animal, kind)]),
    ),
  ),
  // The closing cartoon: the race's tune once more, at home and at peace, with everybody's greetings.
  tesk_new_year_action: () => {
    const [left, right] = perform({ ...winter_tune, tempo: 84, form: 'A' });
    return mix(
      [0, left.add(right).full()],
      [3, ho(165), 0.12],
      [3.35, ho(150), 0.12],
      [7, call('sheep'), 0.1],
      [10.5, call('dog'), 0.1],
      [14, call('cow'), 0.1],
    ).softer(5);
  },
});
