import {
  boing, bubble, call, crack, folder, gurgle, mix, noise, plop, pop, puff, rustle, splash, squeak, squelch, steps, struck, thud,
  tune, water, whoosh,
} from '#sounds';

const burst = pitch => mix([0, thud(120, 0.14)], [0, squelch(pitch), 0.7], [0.02, crack(pitch * 3), 0.3]);

export default folder('pork/', {
  snd_jump: () => boing(210, 0.3),
  snd_dubJmp: () => boing(290, 0.35),
  snd_down: () => mix([0, thud(90, 0.16)], [0, rustle(0.12, { pitch: 2200 }), 0.3]).softer(2),
  snd_collect: () => mix([0, pop(560, 0.08)], [0.04, tune('[e6 a6]', 'glockenspiel', { tempo: 220 }), 0.4]),
  snd_stick: () => squelch(200).softer(2),
  snd_hitt2: () => struck('wood', 320, 0.4),
  snd_swim: () => water(1, { pitch: 600, rate: 90 }).softer(3),
  snd_waterJmp: () => splash(0.9),
  snd_head: () =>
    mix(...[0, 0.12, 0.24, 0.36].map((at, n) => [at, whoosh(0.14, 1200 + 200 * (n % 2)), 0.7]), [0.4, call('piglet', 0.8), 0.5]),
  snd_bubble: () => bubble(520, 0.3),
  snd_pigFin: () => mix([0, call('pig', 1.05)], [0.5, call('piglet', 0.85), 0.7]).last(1.4),
  snd_stone: () => mix([0, struck('stone', 420, 0.7)], [0, thud(100, 0.14), 0.8]),
  snd_watmel: () => burst(260),
  snd_pumpk: () => burst(210),
  snd_hempth: () => mix([0, thud(95, 0.16), 0.6], [0, rustle(0.5, { pitch: 2500 })]),
  snd_flore: () => mix([0, thud(90, 0.15), 0.5], [0, puff(0.6, 1500)]),
  snd_treeProp: () => mix([0, struck('wood', 190, 0.5)], [0.1, steps('earth', 3, 0.14), 0.5]),
  snd_ball: () => mix([0, boing(170, 0.3), 0.6], [0, struck('plastic', 240, 0.2)]),
  snd_banan: () => mix([0, squeak(700, 0.35)], [0.05, whoosh(0.4, 1300), 0.5]),
  snd_dirt: () => mix([0, noise(0.12).band(900).decay(0.1), 0.6], [0.05, rustle(0.2, { pitch: 1900 })]).softer(4),
  snd_baloon: () =>
    mix(
      [0, noise(0.05).low(4500).decay(0.045, 0.0005)],
      [0, pop(300, 0.09), 0.8],
      [0.05, gurgle(0.1, 900), 0.1],
      [0.06, plop(700), 0.1],
    ),
});
