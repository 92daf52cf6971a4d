import {
  bite,
  boing,
  call,
  creak,
  folder,
  mix,
  munch,
  noise,
  pop,
  random,
  repeat,
  rustle,
  snore,
  squelch,
  struck,
  thud,
  tone,
  tune,
  whoosh,
} from '#sounds';

const saucer = seconds =>
  tone(seconds, t => 420 + 90 * Math.sin(2 * Math.PI * 6 * t) + 60 * t, 'triangle').fade(0.15, 0.2);

export default folder('game/shooting_pigs/', {
  // The pitch of both changes with the pull.
  snd_rubber_pulling: () => creak(0.8, { rate: 34, pitch: 420 }).loop(0.15).softer(4),
  snd_rubber_keeps: () =>
    creak(0.5, {
      rate: [
        [0, 18],
        [0.5, 30],
      ],
      pitch: 380,
    }).softer(7),
  snd_rubber_launch: () => mix([0, boing(150, 0.35), 0.7], [0, whoosh(0.35, 1500)]),
  snd_apple_show_up: () => pop(360, 0.1),
  snd_pig_eat: () =>
    mix([0, bite(1)], [0.2, munch(2, { crisp: 0.8, every: 0.2 }), 0.7], [0.15, call('piglet', 0.7), 0.3]),
  snd_pig_big: () =>
    mix(
      [
        0,
        tone(
          0.5,
          [
            [0, 160],
            [0.5, 420],
          ],
          'triangle',
        ).fade(0.03, 0.1),
        0.6,
      ],
      [0.45, call('pig', 0.8)],
    ),
  snd_pig_rolls_out: () =>
    mix([0, repeat(5, 0.14, n => thud(85 + 6 * n, 0.12))], [0, rustle(0.7, { pitch: 2200 }), 0.4]),
  snd_pig_in_a_cage: () =>
    mix([0, call('pig', 1.1), 0.8], [0.6, struck('metal', 900, 0.3), 0.2])
      .last(2)
      .softer(4),
  snd_pig_is_sleeping: () => snore().softer(5),
  snd_ufo_appearance: () => saucer(1.4).softer(3),
  snd_ufo_suck_pig: () =>
    mix(
      [0, tone(1.1, t => 260 + 420 * t + 40 * Math.sin(2 * Math.PI * 9 * t), 'triangle').fade(0.05, 0.2), 0.7],
      [
        0.1,
        call('piglet', [
          [0, 0.9],
          [0.4, 1.4],
        ]),
        0.6,
      ],
    ),
  snd_ufo_crash: () =>
    mix(
      [0, struck('tin', 420, 0.8)],
      [
        0,
        noise(0.6)
          .low([
            [0, 3500],
            [0.6, 500],
          ])
          .decay(0.5),
        0.7,
      ],
      [0.3, struck('tin', 640, 0.6), 0.4],
    ),
  snd_shooting_pigs_shoot_pulemet: () => mix([0, pop(random(250, 280), 0.07)], [0, whoosh(0.1, 1400), 0.3]).softer(3),
  snd_dropping_vegetable_to_mud: () => squelch(260),
  snd_dropping_vegetable_to_ground: () => mix([0, thud(110, 0.15)], [0, rustle(0.15, { pitch: 2400 }), 0.4]),
  snd_hitting_the_prize: () =>
    mix([0, struck('wood', 280, 0.6)], [0.08, tune('[c6 e6 g6 c7]', 'glockenspiel', { tempo: 120 }), 0.6]),
  snd_appearance_of_the_prize: () =>
    mix([0, whoosh(0.5, 900), 0.5], [0.45, struck('wood', 220, 0.4)], [0.5, tune('[g5 c6]', 'celesta'), 0.5]),
  snd_cell_fall: () => mix([0, whoosh(0.3, 800), 0.5], [0.28, struck('metal', 520, 0.4)], [0.3, thud(90, 0.2)]),
  snd_destroy_cage: () =>
    mix(
      [0, struck('wood', 250, 0.8)],
      [0.05, repeat(5, 0.07, () => struck('wood', random(350, 800), 0.5).gain(random(0.3, 0.8)))],
      [0.1, struck('metal', 1100, 0.4), 0.3],
    ),
});
