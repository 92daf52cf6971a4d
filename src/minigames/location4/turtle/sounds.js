import {
  call,
  click,
  crack,
  foam,
  folder,
  mix,
  munch,
  numbered,
  pop,
  rustle,
  scrub,
  steps,
  stroke,
  struck,
  tune,
  water,
} from '#sounds';

const slow_steps = () => steps('earth', 4, 0.5).softer(4);

export default folder('games/tesk_4/turtle/', {
  'mini1/snd_turtle_game1_went': slow_steps,
  'mini1/snd_turtle_game1_eat': () => munch(3, { crisp: 0.5, every: 0.4 }),
  'mini2/snd_turtle_game2_walk': slow_steps,
  ...numbered('mini2/snd_turtle_game2_installation_action_', 1, 4, n =>
    mix([0, rustle(0.25, { pitch: 1900 + 300 * n }), 0.4], [0.12, struck(n % 2 ? 'stone' : 'wood', 300 + 60 * n, 0.4)]),
  ),
  'mini3/snd_turtle_game3_go_out': slow_steps,
  'mini3/snd_turtle_game3_leaves': () => rustle(0.35, { pitch: 3000 }),
  'mini3/snd_turtle_game3_clod': () => mix([0, pop(300, 0.09)], [0.02, struck('shell', 460, 0.12), 0.5]),
  'mini3/snd_turtle_game3_brush': () => stroke(0.3, { pitch: 2300 }),
  'mini3/snd_turtle_game3_soap': () =>
    mix([0, foam(2.08)], [0, scrub(8, 0.26, { pitch: 1500 }), 0.35])
      .loop()
      .softer(3),
  'mini3/snd_turtle_game3_hose': () => water(1.6, { pitch: 1800, rate: 220, spray: 0.3 }).loop().softer(5),
  'mini3/snd_turtle_game3_hose_2': () =>
    mix([0, water(1.6, { pitch: 1100, rate: 260, spray: 0.25 })], [0, struck('wood', 200, 0.1), 0.05])
      .loop()
      .softer(3),
  'mini3/snd_turtle_game3_rag': () => stroke(0.34, { pitch: 1300, bristles: 40 }),
  'mini4/snd_turtle_game4_egg': () => mix([0, rustle(0.15, { pitch: 2200 }), 0.4], [0.05, struck('shell', 620, 0.2)]),
  'mini4/snd_turtle_game4_lamp': () => mix([0, click(900)], [0.06, tune('[e6 b6]', 'celesta'), 0.35]),
  'mini4/snd_turtle_game4_egg_crack': () => crack(1400),
  'mini4/snd_turtle_game4_turtles': () =>
    mix([0, crack(1700), 0.5], [0.15, call('turtle', 1.9)], [0.6, pop(520, 0.08), 0.3]),
});
