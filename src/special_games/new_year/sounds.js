import { call, folder, mix, noise, pop, puff, repeat, snort, steps, struck, throat, tune, whoosh } from '#sounds';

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
const laugh = () => mix([0, ho(165)], [0.34, ho(155)], [0.68, ho(140)]);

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
  snd_santa_muttering: () => laugh(),
  snd_animal_setup: () => mix([0, pop(360, 0.1)], [0.1, struck('bell', 1900, 0.25), 0.3]),
  ...Object.fromEntries(
    Object.entries(guests).flatMap(([animal, kinds]) =>
      kinds.map(kind => [`snow_${animal}_${kind}_action`, guest(animal, kind)]),
    ),
  ),
  // The race's tune goes on in the closing cartoon. These are its sounds, timed to the step.
  tesk_new_year_action: () => {
    const at = step => step / 60;
    const scale = [1175, 1319, 1480, 1760, 1976, 2349, 2637];
    const leaps = scale.flatMap((pitch, n) => [
      [at(140 + 34 * n), pop(320 + 30 * n, 0.1), 0.5],
      [at(176 + 34 * n), struck('bell', pitch, 0.3), 0.35],
    ]);
    const star = [1175, 1480, 1760, 2349].map((pitch, n) => [at(396) + 0.09 * n, struck('bell', pitch, 0.4), 0.5]);
    const rockets = [0, 130, 260]
      .flatMap(later => [0, 40, 70, 110].map(from => at(410 + later + from)))
      .flatMap(when => [
        [when - 0.35, whoosh(0.4, 1900), 0.12],
        [when, puff(0.5, 2200), 0.3],
      ]);
    const greetings = ['sheep', 'cow', 'dog', 'donkey'].map((name, n) => [13 + 0.45 * n, call(name), 0.3]);
    return mix(
      [0, bells(7, 0.28), 0.4],
      [0.4, noise(1.8).band(1500, 0.8).low(3200).fade(0.1, 1.2), 0.15],
      [2, laugh(), 0.6],
      ...leaps,
      ...star,
      ...rockets,
      [11.6, laugh(), 0.6],
      ...greetings,
    );
  },
});
