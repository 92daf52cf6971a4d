// The sounds of succeeding: a step up for each success, then the fanfare and the cheers of the win show.
import {
  animals_with_a_call,
  call,
  click,
  glide,
  mix,
  noise,
  numbered,
  pop,
  random,
  scatter,
  struck,
  thud,
  tune,
  whoosh,
} from '#sounds';

// Upwards in fifths and thirds that agree with either gameplay tune.
const rising = [
  'c5 e5',
  'd5 g5',
  'e5 a5',
  'g5 c6',
  'a5 d6',
  'c6 e6',
  'd6 g6',
  'e6 a6',
  'g6 c7',
  'a6 d7',
  'c7 e7',
  'c6 [e6 g6] c7',
];

function firework() {
  const rocket = whoosh(0.35, 1900);
  const bang = thud(random(95, 130), 0.25);
  const echo = noise(0.5).low(2600).decay(0.4);
  const spark = () => noise(0.006).high(3500).decay(0.005, 0.0003).gain(random(0.1, 0.5));
  const sparks = scatter(0.7, glide([0, 90], [0.7, 10]), spark);
  return mix([0, rocket, 0.35], [0.33, bang, 0.6], [0.33, echo, 0.35], [0.4, sparks, 0.6]);
}

/// A part of a cage snaps in.
const snap = () => mix([0, struck('metal', 1000, 0.35), 0.5], [0, click(800)], [0.08, click(1100), 0.6]);

export default {
  // What is picked up and put down, in the games of several animals: food, eggs, sticks; vegetables from the earth.
  'game/snd_pigs_mini1_swap_1': () => pop(360, 0.1).softer(1),
  'game/snd_horse_mini3_vegetables': () => pop(340, 0.12),
  // A large thing that has nothing to do.
  'game/snd_thing_touched': () => struck('wood', 330, 0.12).softer(7),
  // Rabbit and pigeon arrive in packs of their own, so each brings it along.
  'games/rabbit/mini2/sounds/snd_cage_detail_matching': snap,
  'games/pigeon/mini3/sounds/snd_cage_detail_matching': snap,

  ...numbered('progress/snd_progress_', 1, 12, n =>
    mix(
      [0, tune(rising[n - 1], 'kalimba', { tempo: 480 })],
      [0, tune(rising[n - 1], 'glockenspiel', { tempo: 480 }), 0.4],
    ),
  ),
  // Two bars and one to breathe: it begins anew on the beat as long as the animal dances.
  winfanta: () =>
    mix(
      [0, tune('[g4 g4] c5 [e5 c5] g5 [a5 g5] [f5 d5] c5+e5+g5 -', 'trumpet', { tempo: 150, room: 70 })],
      [0, tune('c4+e4 . c4+g4 . f4+a4 g4+b4 c4+e4+g4 -', 'horn', { tempo: 150 }), 0.7],
      [0, tune('c3 . g2 . f2 g2 c3 [g2 c3]', 'tuba', { tempo: 150 }), 0.7],
      [0, tune('. [g5 c6] . [e6 g6] . [a5 b5] [c6 e6] [g6 c7]', 'glockenspiel', { tempo: 150 }), 0.45],
    )
      .last((12 * 60) / 150)
      .fade(0.001, 0.3)
      .softer(2), // praise is spoken over it
  snd_reward: () =>
    mix(
      [0, tune('c4+e4+g4 - - - - -', 'applause', { tempo: 120 }).fade(0.15, 1), 0.55],
      ...[0.1, 0.9, 1.5, 2.3].map(at => [at, firework(), 0.6]),
    ).softer(5),
  'action/tap_success': () => pop(520),
  // What they say when they are touched, and, lower and shorter, when they are brought what they don't want.
  ...Object.fromEntries(
    animals_with_a_call.flatMap(animal => [
      [`calls/${animal}`, () => call(animal).softer(3)],
      [
        `calls/${animal}_no`,
        () =>
          call(animal, glide([0, 0.9], [0.8, 0.72]))
            .last(0.8)
            .fade(0.01, 0.3)
            .softer(3),
      ],
    ]),
  ),
};
