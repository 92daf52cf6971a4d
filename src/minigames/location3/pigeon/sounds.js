import {
  call,
  creak,
  drink,
  folder,
  grains,
  mix,
  pop,
  repeat,
  rustle,
  steps,
  stroke,
  struck,
  thud,
  water,
  wings,
} from '#sounds';

const paper = (seconds = 0.4) =>
  rustle(seconds, {
    pitch: 3600,
    crumb: 0.012,
    rate: [
      [0, 200],
      [seconds * 0.4, 600],
      [seconds, 60],
    ],
  });
const flight = () => wings(10, { every: 0.1 }).last(1).softer(2);

export default folder('games/pigeon/', {
  'mini1/sounds/snd_pouring_water_into_the_drinker': () =>
    water(1, {
      pitch: [
        [0, 700],
        [1, 1200],
      ],
    }),
  'mini1/sounds/snd_pigeon_walks': () => steps('claws', 4, 0.2).softer(12),
  'mini1/sounds/snd_rumbling_pigeons': () => call('pigeon').softer(2),
  'mini1/sounds/snd_pigeons_eat_seeds': () =>
    repeat(5, 0.16, () => struck('wood', 900, 0.35))
      .last(0.8)
      .softer(3),
  'mini1/sounds/snd_pigeons_drink': () => drink(3, { pitch: 480, every: 0.35 }),
  'mini1/sounds/snd_pigeon_flaps_its_wings_and_hums': () =>
    mix([0, wings(7)], [0.3, call('pigeon', 1.12).cut(0, 0.9), 0.5]),
  'mini1/sounds/snd_feeding_the_trough': () => grains(0.9),
  'mini2/sounds/snd_cage_opening': () =>
    mix([0, creak(0.45, { pitch: 1100 }), 0.5], [0.4, struck('metal', 1200, 0.3), 0.4]),
  'mini2/sounds/snd_screan_bushes': () =>
    rustle(1.1, {
      pitch: 3000,
      rate: [
        [0, 90],
        [0.4, 500],
        [1.1, 20],
      ],
    }),
  'mini2/sounds/snd_rustling_of_paper': () => paper(0.6),
  'mini2/sounds/snd_writing_a_letter_with_a_pen': () =>
    repeat(9, 0.13, n => stroke(0.11, { pitch: 2600 + 300 * (n % 3), bristles: 150 })).softer(3),
  'mini2/sounds/snd_put_a_stamp': () => mix([0, thud(130, 0.12)], [0, struck('wood', 340, 0.3), 0.7]),
  'mini2/sounds/snd_folding_a_letter': () => mix([0, paper(0.3)], [0.3, stroke(0.22, { pitch: 2600 }), 0.7]),
  'mini2/sounds/snd_folding_an_envelope': () =>
    mix([0, paper(0.25)], [0.25, stroke(0.2, { pitch: 2300 }), 0.7], [0.5, stroke(0.18, { pitch: 2600 }), 0.6]),
  'mini2/sounds/snd_put_the_bundle_in_the_tube': () =>
    mix([0, stroke(0.3, { pitch: 1500 }), 0.6], [0.28, pop(500, 0.09)]),
  'mini2/sounds/snd_pigeon_flies_away': flight,
  'mini2/sounds/snd_window_creak': () =>
    creak(1.6, {
      pitch: 640,
      rate: [
        [0, 20],
        [0.8, 38],
        [1.6, 20],
      ],
    })
      .last(2.4)
      .loop(0.02)
      .softer(9),
  'mini3/sounds/snd_bell': () => mix([0, struck('bell', 1250, 0.5)], [0.3, struck('bell', 1250, 0.4), 0.6]),
  'mini3/sounds/snd_tool': () => struck('metal', 1050, 0.35).softer(4),
  'mini4/sounds/snd_cage_rattles': () => repeat(3, 0.07, n => struck('metal', 1500 + 150 * n, 0.25)).softer(5),
  'mini4/sounds/snd_cat_came_cage': () => mix([0, steps('paws', 5, 0.18), 0.6], [0.8, call('cat'), 0.8]),
  'mini4/sounds/snd_pigeon_flies': flight,
});
