import { boing, call, creak, folder, mix, numbered, pop, rustle, steps, struck, tune, whoosh } from '#sounds';

export default folder('games/tesk_4/spider/', {
  // Threads twanging as they are spun.
  ...numbered('mini1/snd_spider_game1_action_', 0, 4, n =>
    tune(['[c5 g5]', '[d5 a5]', '[e5 b5]', '[g5 d6]', '[c5 e5 g5 c6]'][n], 'harp', { tempo: 110 }),
  ),
  'mini2/snd_spider_game2_down': () => whoosh(0.45, 1100).softer(2),
  'mini2/snd_spider_game2_catch': () =>
    mix([0, pop(520, 0.08)], [0.08, tune('[e5 a5]', 'pizzicato', { tempo: 180 }), 0.7]),
  'mini2/snd_spider_game2_miss': () => boing(150, 0.4).softer(2),
  'mini3/snd_spider_game3_tap': () => mix([0, pop(440, 0.08)], [0.05, call('spider', 1.1).cut(0.45, 0.7), 0.6]),
  'mini3/snd_spider_game3_look_out': () => steps('tiny', 6, 0.08).softer(3),
  'mini3/snd_spider_game3_croak': () =>
    mix([0, creak(0.22, { pitch: 480 })], [0.3, creak(0.34, { pitch: 560 })]).softer(2),
  'mini4/snd_spider_game4_down': () => mix([0, boing(190, 0.35), 0.6], [0, rustle(0.3, { pitch: 2500 }), 0.5]),
  'mini4/snd_spider_game4_fly': () => whoosh(0.3, 1400).softer(4),
  'mini4/snd_spider_game4_stag': () => mix([0, struck('wood', 700, 0.6)], [0.08, struck('wood', 560, 0.5), 0.7]),
  'mini4/snd_spider_game4_skalapendara': () => mix([0, steps('tiny', 8, 0.035)], [0.2, whoosh(0.25, 1700), 0.6]),
  'mini4/snd_spider_game4_flycatcher': () =>
    mix([0, whoosh(0.18, 900), 0.5], [0.14, struck('plastic', 300, 0.3)], [0.2, rustle(0.2), 0.3]),
});
