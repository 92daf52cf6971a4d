import { call, folder, mix, numbered, pop, random, rustle, squelch, struck, tune } from '#sounds';

const hum = (seconds, mood) =>
  mix(...[0, 0.9, 1.8, 2.7].filter(at => at < seconds).map(at => [at, call('bee', mood * random(0.97, 1.03))]))
    .cut(0, seconds + 0.3)
    .loop(0.3);

export default folder('game/tesk_2/', {
  ...numbered('uley/uley_install_', 0, 9, n =>
    mix([0, struck('wood', 300 + 35 * n, 0.4)], [0.1, pop(330 + 30 * n, 0.09), 0.6]),
  ),
  'bee/fly': () => hum(2.7, 1).softer(8),
  'bee/action': () => hum(2.7, 1.18).softer(6),
  'bee/bee': () => mix([0, call('bee', 1.1).cut(0, 0.4), 0.4], [0.2, pop(420, 0.12)]),
  'bee/cvetochki_0_action_0': () =>
    mix([0, rustle(0.3, { pitch: 2600 }), 0.4], [0.1, tune('[c5 g5]', 'kalimba', { tempo: 160 })]),
  'bee/cvetochki_0_action_1': () => tune('[c5 e5] [g5 c6]', 'harp', { tempo: 240 }),
  'bee/honey': () => squelch(420).softer(5),
  'bee/comb_lands': () => mix([0, squelch(300), 0.7], [0.12, pop(480, 0.1), 0.5]),
  'bee/shovel_action': () => mix([0, squelch(220).low(2000)], [0.1, rustle(0.3, { pitch: 1800 }), 0.5]),
});
