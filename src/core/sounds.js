// What is heard everywhere: the logo, buttons, and the bushes that close one room and open the next.
import { click, mix, pop, rustle, tune } from '#sounds';

const bushes = (seconds, peak) =>
  rustle(seconds, {
    pitch: 3000,
    rate: [
      [0, 90],
      [peak, 520],
      [seconds, 15],
    ],
  });

export default {
  snd_start_logo: () =>
    mix(
      [0, tune('[g4 c5] [e5 g5] c6 -', 'kalimba', { tempo: 132 })],
      [0.02, tune('. . [c6 e6] g6', 'glockenspiel', { tempo: 132 }), 0.45],
    ),
  snd_click: () => mix([0, pop(480, 0.07)], [0, click(950), 0.5]).softer(3),
  // They meet after a quarter of a second.
  'sprites/screan_switch/snd_screan_bushes': () => mix([0, bushes(0.5, 0.22)], [0.5, bushes(0.75, 0.2), 0.8]).softer(2),
};
