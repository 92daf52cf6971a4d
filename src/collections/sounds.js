// Sounds of the colouring book, and what is heard under the facts of the museum.
import {
  boing,
  breath,
  call,
  drink,
  foam,
  folder,
  grains,
  mix,
  munch,
  numbered,
  plop,
  pop,
  repeat,
  rustle,
  steps,
  stroke,
  tune,
  water,
  wings,
} from '#sounds';

// For each animal, how it eats and how it moves about.
const ways = {
  horse: [() => munch(4), () => steps('hoof', 8, 0.17)],
  cow: [() => munch(4, { crisp: 0.3, every: 0.4 }), () => steps('earth', 5, 0.42)],
  chicken: [() => grains(1), () => wings(8)],
  pig: [() => munch(5, { crisp: 0.8, every: 0.2 }), () => steps('earth', 8, 0.17)],
  dog: [() => drink(4, { every: 0.25 }), () => steps('paws', 10, 0.13)],
  sheep: [() => munch(4, { crisp: 0.3 }), () => steps('grass', 6, 0.25)],
  ox: [() => munch(4, { crisp: 0.3, every: 0.42 }), () => steps('earth', 5, 0.45)],
  donkey: [() => munch(4, { crisp: 0.7 }), () => steps('hoof', 6, 0.26)],
  bee: [() => plop(600), () => call('bee', 0.95)],
  duck: [() => water(1, { pitch: 900, rate: 60 }), () => wings(9)],
  cat: [() => drink(4, { every: 0.24, pitch: 480 }), () => steps('paws', 6, 0.2)],
  ostrich: [() => munch(4), () => steps('earth', 9, 0.16)],
  fish: [() => foam(1), () => water(1.2, { pitch: 500, rate: 70 })],
  lama: [() => munch(4, { crisp: 0.4 }), () => steps('grass', 6, 0.27)],
  pigeon: [() => grains(0.8), () => wings(10)],
  goat: [() => munch(5, { crisp: 0.5, every: 0.24 }), () => steps('hoof', 6, 0.2)],
  rabbit: [() => munch(7, { crisp: 0.8, every: 0.14, pitch: 1.35 }), () => repeat(3, 0.35, () => boing(240, 0.25))],
  ant: [() => munch(5, { crisp: 0.8, every: 0.1, pitch: 1.7 }), () => steps('tiny', 16, 0.06)],
  chameleon: [() => plop(340), () => steps('paws', 4, 0.4)],
  snake: [() => plop(260), () => rustle(1.2, { pitch: 2400 })],
  spider: [() => tune('[c5 g5 e5 c6]', 'harp', { tempo: 80 }), () => steps('tiny', 12, 0.08)],
  turtle: [() => munch(3, { crisp: 0.5, every: 0.42 }), () => steps('earth', 4, 0.5)],
};
const more = { pigeon: 4, goat: 5, lama: 5 };
const fact = (animal, n) =>
  n === 0
    ? mix([0, call(animal)], [2.2, call(animal, 1.05), 0.7])
    : n < 3
      ? ways[animal][n - 1]()
      : mix([0, breath(1.6), 0.2], [0.8, call(animal, 1.2 - 0.1 * n)]);

export default {
  ...folder('games/zuvantic/snds/', {
    snd_coloring: () => mix([0, stroke(0.22, { pitch: 1700 }), 0.6], [0.08, pop(460, 0.1)]),
    snd_prestart: () =>
      mix(
        [0, tune('[c5 d5 e5 g5] [a5 c6 d6 e6] g6 -', 'harp', { tempo: 110 })],
        [0.5, tune('. [c6 g6] [e6 c7]', 'glockenspiel', { tempo: 130 }), 0.35],
      ).last(2.5),
    snd_coloring_clear: () => stroke(0.25, { pitch: 1500, bristles: 50 }),
    snd_coloring_clear_long: () =>
      repeat(4, 0.25, () => stroke(0.26, { pitch: 1500, bristles: 50 }))
        .last(1)
        .loop(0.02)
        .softer(3),
  }),
  ...Object.assign(
    {},
    ...Object.keys(ways).map(animal =>
      numbered(`games/archive/${animal}/sound_effect_`, 0, (more[animal] ?? 3) - 1, n => fact(animal, n).softer(5)),
    ),
  ),
};
