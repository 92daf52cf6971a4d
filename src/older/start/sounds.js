// The birthday's own jingle.
import { mix, tune } from '#sounds';

export default {
  'sprites/logo/logo_anniversary': () =>
    mix(
      [0, tune('[g4 c5] [e5 g5] c6 [g5 e5] [c5 e5] g5 c6 -', 'kalimba', { tempo: 150 })],
      [0.02, tune('. . [c6 e6] g6 . . [e6 g6] c7', 'glockenspiel', { tempo: 150 }), 0.45],
    ),
};
