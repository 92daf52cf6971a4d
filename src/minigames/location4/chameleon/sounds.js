import {
  boing,
  call,
  click,
  creak,
  drink,
  drip,
  folder,
  mix,
  numbered,
  plop,
  pop,
  rustle,
  scrub,
  slurp,
  squeak,
  stroke,
  struck,
  thud,
  tune,
  whoosh,
} from '#sounds';

// The sounds of the things in the room when the chameleon is not behind them.
const things = [
  () => rustle(0.4),
  () => struck('wood', 340, 0.4),
  () => struck('glass', 1300, 0.3),
  () => creak(0.5),
  () => struck('tin', 700, 0.4),
  () => boing(220, 0.4),
  () => tune('[g5 e5]', 'xylophone'),
  () => stroke(0.35),
  () => pop(360, 0.12),
  () => struck('bell', 1400, 0.3),
  () => rustle(0.4, { pitch: 2400, crumb: 0.012 }),
  () => squeak(1200, 0.2),
  () => thud(130, 0.2),
  () => struck('plastic', 520, 0.4),
  () => tune('[c5 e5 g5]', 'harp'),
  () => mix([0, click(1100)], [0.15, click(900)]),
  () => whoosh(0.4, 1300),
  () => drip(800),
];

export default folder('games/tesk_4/chameleon/', {
  'mini1/snd_chameleon_game1_tongue_eat': () =>
    mix([0, whoosh(0.14, 1800), 0.5], [0.1, slurp(0.2, 900)], [0.32, plop(340), 0.4]),
  'mini1/snd_chameleon_game1_flies': () => call('bee', 1.45).loop(0.3).softer(8),
  ...numbered('mini2/snd_chameleon_game2_action_', 0, 8, n =>
    mix(
      [0, pop(380 + 20 * n, 0.12), 0.7],
      [0.12, call('chameleon', 0.95 + 0.03 * n)],
      [0.4, tune('[c6 g6]', 'glockenspiel'), 0.3],
    ),
  ),
  ...numbered('mini2/snd_chameleon_game2_empty_', 0, 17, n => things[n]()),
  // The game plays these two and a half times as fast.
  ...numbered('mini3/snd_chameleon_game3_fountain_part_', 0, 5, n =>
    mix([0, struck('stone', 130 + 12 * n, 0.5)], [0.1, plop(150 + 12 * n), 0.6]),
  ),
  'mini3/snd_chameleon_game3_drink': () => drink(3, { pitch: 420, every: 0.36 }),
  'mini4/snd_chameleon_game4_sponge': () => scrub(4, 0.26, { pitch: 1500 }).softer(3),
  'mini4/snd_chameleon_game4_leather': () =>
    mix([0, stroke(0.3, { pitch: 2000, bristles: 130 })], [0.22, pop(420, 0.08), 0.6]),
  'mini4/snd_chameleon_game4_pleased': () => mix([0, call('chameleon')], [0.45, call('chameleon', 1.25), 0.8]),
});
