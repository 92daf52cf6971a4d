import {
  call,
  click,
  crack,
  creak,
  drink,
  folder,
  mix,
  munch,
  plop,
  pop,
  puff,
  repeat,
  rustle,
  steps,
  stroke,
  struck,
  tone,
  tune,
  water,
  whoosh,
} from '#sounds';

const feather = () => mix([0, whoosh(0.4, 1700), 0.5], [0.3, pop(620, 0.07), 0.4]).softer(3);
const beeps = pitch =>
  repeat(2, 0.22, () => tone(0.11, pitch, 'triangle').fade(0.01, 0.03))
    .last(1.2)
    .softer(6);
const ticks = pitch =>
  repeat(4, 0.09, () => click(pitch))
    .last(0.36)
    .softer(6);

export default folder('games/ostrich/', {
  'mini1/sounds/snd_ostrich_going': () => steps('earth', 4, 0.3).softer(14),
  'mini1/sounds/snd_ostrich_sound': () => call('ostrich'),
  'mini1/sounds/snd_ostrich_drinks': () => drink(3, { pitch: 280 }),
  'mini1/sounds/snd_ostrich_chews': () => munch(4, { crisp: 0.5, every: 0.26 }),
  'mini1/sounds/snd_lays_an_egg': () =>
    mix([0, call('ostrich', 1.25).cut(0, 0.4), 0.7], [0.45, pop(300, 0.14)], [0.55, struck('shell', 700, 0.2), 0.4]),
  'mini1/sounds/snd_drop_stylus': feather,
  'mini1/sounds/snd_water_in_the_drinker': () =>
    water(1.1, {
      pitch: [
        [0, 600],
        [1.1, 1100],
      ],
      rate: 170,
    }),
  'mini1/sounds/snd_feed_in_the_trough': () => rustle(0.8, { pitch: 2600 }),
  'mini1/sounds/snd_feather_in_slot': () => pop(480, 0.09),
  'mini2/sounds/snd_opening_the_lid': () =>
    mix([0, creak(0.4, { pitch: 620 }), 0.5], [0.35, struck('plastic', 380, 0.4)]),
  'mini2/sounds/snd_cracking_eggs': () => crack(1100),
  'mini2/sounds/snd_crack_egg_shell': () => mix([0, crack(900)], [0.1, crack(1500), 0.6]),
  'mini2/sounds/snd_ostriches_squeal': () =>
    mix([0, call('chick', 0.75)], [0.65, call('chick', 0.85), 0.8], [1.5, call('chick', 0.7), 0.7])
      .last(2.4)
      .loop(0.02)
      .softer(5),
  'mini2/sounds/snd_ostrich_steps': () => steps('earth', 4, 0.34).softer(2),
  'mini2/sounds/snd_humidifier_tap': () => puff(0.3, 3000).softer(3),
  'mini2/sounds/snd_humidifier_water': () => mix([0, puff(0.7, 3200)], [0.1, water(0.4, { rate: 50 }), 0.3]),
  'mini2/sounds/snd_temperature_arrow': () => ticks(1500),
  'mini2/sounds/snd_humidity_arrow': () => ticks(1200),
  'mini2/sounds/snd_thermometer_beeps': () => beeps(880),
  'mini2/sounds/snd_hygrometer_beeps': () => beeps(660),
  'mini2/sounds/snd_temperature_button': () => pop(520, 0.07),
  'mini2/sounds/snd_humidity_button': () => pop(420, 0.07),
  'mini3/sounds/snd_the_subject_leaves': () => whoosh(0.6, 1200),
  'mini3/sounds/snd_assembled_the_product': () => tune('[c5 e5] [g5 c6]', 'celesta', { tempo: 220 }),
  'mini3/sounds/snd_feather_in_slot': feather,
  'mini3/sounds/snd_feather_painting': () => mix([0, stroke(0.35, { pitch: 2000 })], [0.2, plop(640), 0.4]),
});
