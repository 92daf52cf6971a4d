import {
  call,
  creak,
  foam,
  folder,
  gurgle,
  mix,
  motor,
  munch,
  noise,
  numbered,
  plop,
  pop,
  squelch,
  steps,
  stroke,
  struck,
  tune,
  wind,
} from '#sounds';

export default folder('games/lama/', {
  ...numbered('mini1/sounds/lama_game1_item_', 1, 12, n =>
    mix([0, struck('wood', 240 + 25 * n, 0.45)], [0.1, struck('wood', 310 + 25 * n, 0.3), 0.5]),
  ),
  'mini1/sounds/lama_game1_gate_action': () => mix([0, creak(0.8, { pitch: 560 })], [0.75, struck('wood', 230, 0.4)]),
  // A breeze over the paddock, a bird, and a llama humming to itself.
  'mini2/sounds/lama_game_ambient': () =>
    mix(
      [0, wind(8.4, 420), 0.25],
      [1.5, tune('c6 . e6 -', 'birds', { tempo: 100 }).cut(0, 2), 0.25],
      [5.2, call('lama', 0.95), 0.12],
    )
      .cut(0, 8.4)
      .loop(0.4)
      .softer(10),
  'mini2/sounds/lama_game2_lama': () => call('lama'),
  'mini2/sounds/lama_game2_lama_2': () => mix([0, call('lama', 1.12).cut(0, 0.6)], [0.5, call('lama', 1.25)]),
  'mini2/sounds/lama_game2_step': () => steps('grass', 4, 0.3).softer(7),
  'mini2/sounds/lama_game2_eat': () => munch(4, { crisp: 0.4, every: 0.3 }),
  'mini3/sounds/lama_game3_razor': () => motor(1.3, { pitch: 118, tune: 1400 }).loop().softer(6),
  'mini3/sounds/lama_game3_hair': () => mix([0, stroke(0.2, { pitch: 2400 })], [0.1, pop(520, 0.07), 0.4]).softer(8),
  'mini3/sounds/lama_game3_basket': () => pop(300, 0.12).softer(5),
  'mini4/sounds/lama_game4_hairbrush': () => stroke(0.32, { pitch: 2400 }),
  'mini4/sounds/lama_game4_gurgle': () => gurgle(0.9, 250),
  'mini4/sounds/lama_game4_bubble': () => foam(2).loop().softer(12),
  'mini4/sounds/lama_game4_squelch': () => squelch().softer(5),
  'mini4/sounds/lama_game4_dryer': () =>
    mix([0, noise(1.6).band(900, 0.8), 0.8], [0, motor(1.6, { pitch: 190, tune: 700 }), 0.25])
      .loop()
      .softer(7),
  'mini4/sounds/lama_game4_dye': () => mix([0, plop(340)], [0.12, gurgle(0.3, 420), 0.4]),
  'mini4/sounds/lama_game4_toy': () => pop(460, 0.1),
});
