import {
  breath,
  call,
  drip,
  folder,
  grains,
  mix,
  motor,
  munch,
  pop,
  repeat,
  rustle,
  scrub,
  steps,
  struck,
  tone,
  tune,
  water,
  whoosh,
} from '#sounds';

// A wooden wheel that turns round and round, with its treadle.
const spinning_wheel = (turns, every) =>
  repeat(turns, every, () =>
    mix(
      [0, tone(every, t => 260 + 50 * Math.sin((2 * Math.PI * t) / every), 'triangle').low(900), 0.4],
      [0, struck('wood', 460, 0.25)],
      [every / 2, struck('wood', 590, 0.25), 0.6],
    ),
  ).last(turns * every);

export default folder('game/tesk_2/sheep/', {
  'mini1/zerno': () => grains(0.7),
  'mini1/poliv': () => water(1, { pitch: 1500, rate: 200 }),
  'mini1/trava': () => mix([0, rustle(0.3, { pitch: 2800 }), 0.6], [0.1, pop(420, 0.1)]),
  'mini1/o1_eat': () => munch(1, { crisp: 0.35 }),
  'mini1/o1_run': () => steps('grass', 2, 0.16),
  'mini1/o1_walk': () => steps('grass', 2, 0.3),
  'mini2/jewelry_input': () => mix([0, steps('grass', 4, 0.28), 0.6], [0.9, call('lamb'), 0.7]),
  'mini2/jewelry_idle': () => breath(1.8).softer(9),
  'mini2/jewelry_sadness': () =>
    call('sheep', [
      [0, 0.95],
      [1.2, 0.78],
    ]).softer(3),
  'mini2/jewelry_care': () =>
    mix([0, call('lamb', 1.1)], [0.1, tune('[c6 e6] [g6 c7]', 'glockenspiel', { tempo: 200 }), 0.5]),
  'mini2/jewelry_walking': () => steps('grass', 6, 0.28).softer(4),
  'moyka/sheep_action_0': () => mix([0, steps('hoof', 6, 0.25), 0.5], [1.4, call('sheep'), 0.7]),
  'moyka/shower_action': () => water(1.6, { pitch: 1700, rate: 260, spray: 0.25 }).loop().softer(4),
  'moyka/sheep_idle_1': () => mix([0, water(0.8, { rate: 60 }), 0.5], [0.2, call('lamb', 0.9), 0.6]).softer(3),
  'moyka/sheep_action_2': () =>
    mix(
      [0, repeat(6, 0.13, () => whoosh(0.18, 1500))],
      ...[0.1, 0.3, 0.45, 0.7].map(at => [at, drip(1100 + 900 * at), 0.6]),
    ),
  'moyka/sheep_idle_2': () => breath(1.8).softer(9),
  'moyka/razor_idle_1': () => motor(1.2, { pitch: 110, tune: 1300 }).loop().softer(4),
  'pryalka/pryalka_idle_2': () => spinning_wheel(2, 1.1).softer(9),
  'pryalka/pryalka_action_1': () => spinning_wheel(4, 0.45).softer(3),
  'vyazanie/spikes_action': () =>
    repeat(6, 0.2, n =>
      mix([0, struck('wood', n % 2 ? 1900 : 1600, 0.4)], [0.06, scrub(1, 0.1, { pitch: 2400 }), 0.2]),
    ).last(1.2),
});
