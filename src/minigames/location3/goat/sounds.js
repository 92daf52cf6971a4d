import {
  breath,
  call,
  crack,
  folder,
  mix,
  munch,
  repeat,
  rustle,
  scrub,
  snort,
  steps,
  stroke,
  struck,
  water,
  wings,
} from '#sounds';

/// Goats standing about in a pen: breath, straw, and a bell now and then.
const pen = seconds =>
  mix(
    [0, repeat(Math.ceil(seconds / 2.2), 2.2, () => breath(2.1))],
    [1.2, rustle(0.7, { pitch: 2400 }), 0.35],
    [2.9, struck('bell', 1500, 0.3), 0.12],
    [3.3, struck('bell', 1480, 0.2), 0.08],
    [4.6, rustle(0.6, { pitch: 2600 }), 0.25],
  )
    .last(seconds)
    .loop(0.3)
    .softer(10);

const coos = () => mix([0, call('pigeon')], [1.7, call('pigeon', 1.06)]).softer(4);

export default folder('games/goat/', {
  'mini1/sounds/snd_goat_g1_movestatic': () => steps('earth', 4, 0.24).softer(7),
  'mini1/sounds/snd_goat_g1_idle': () => pen(7),
  'mini1/sounds/snd_goat_g1_eat': () => munch(2, { crisp: 0.5 }),
  'mini1/sounds/snd_rumbling_pigeons': coos,
  'mini1/sounds/snd_pigeon_flaps_its_wings_and_hums': () =>
    mix([0, wings(7)], [0.35, call('pigeon', 1.1).cut(0, 0.9), 0.5]),
  'mini2/sounds/seno': () =>
    rustle(1.1, {
      pitch: 2700,
      rate: [
        [0, 60],
        [0.5, 520],
        [1.1, 30],
      ],
    }),
  'mini2/sounds/snd_goat_g2_voice': () =>
    mix([0, call('goat')], [1.3, call('goat', 1.08), 0.6], [2.3, call('goat', 0.95), 0.4]).last(3.2),
  'mini2/sounds/snd_goat_g2_wash_2': () => scrub(4, 0.24, { pitch: 1900 }).softer(2),
  'mini2/sounds/snd_goat_g2_cleaning': () =>
    mix([0, stroke(0.16, { pitch: 2600, bristles: 140 })], [0.12, crack(1300), 0.6]),
  'mini2/sounds/snd_goat_g2_combout': () => scrub(4, 0.28, { pitch: 2600, bristles: 120 }).softer(3),
  'mini2/sounds/snd_goat_g2_milking': () => stroke(0.3, { pitch: 2700, bristles: 40 }),
  'mini2/sounds/snd_goat_g2_pouring': () =>
    water(0.5, {
      pitch: [
        [0, 650],
        [0.5, 1000],
      ],
      rate: 150,
    }),
  'mini3/sounds/snd_goat_g3_bench': () =>
    mix([0, stroke(0.5, { pitch: 800, bristles: 30 }), 0.7], [0.42, struck('wood', 210, 0.4)]),
  'mini3/sounds/snd_goat_g3_bucked': () =>
    mix([0, stroke(0.35, { pitch: 1100, bristles: 30 }), 0.5], [0.3, struck('tin', 560, 0.4)]),
  'mini3/sounds/snd_goat_g3_rake': () => scrub(3, 0.34, { pitch: 2100, bristles: 60 }).softer(2),
  'mini3/sounds/snd_goat_g3_hay': () => rustle(0.5, { pitch: 2500 }),
  'mini3/sounds/goat_in_the_window_action': () =>
    mix([0, steps('earth', 4, 0.25), 0.7], [0.9, call('goat')], [1.7, snort(0.4), 0.3]),
  'mini3/sounds/window_idle1': () => pen(6),
  'mini4/sounds/snd_goat_g4_eat': () =>
    mix([0, rustle(0.2, { pitch: 2600 }), 0.5], [0.12, munch(3, { crisp: 0.45, every: 0.26 })]),
  'mini4/sounds/snd_goat_g4_disgust': () =>
    mix(
      [
        0,
        call('goat', [
          [0, 1],
          [0.7, 0.72],
        ]),
      ],
      [0.65, snort(0.4), 0.4],
    ),
});
