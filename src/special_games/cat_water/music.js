// A cat on tiptoe between the raindrops.
import { song } from '#sounds';

const prowl =
  '[a4 .] [c5 .] [e5 .] [d#5 e5] | [c5 .] a4 . . | [d5 .] [f5 .] [a5 .] [g#5 a5] | [e5 .] c5 . . | ' +
  '[f5 e5] [f5 a5] c6 . | [a5 f5] [d5 f5] a4 . | [b4 d5] [g#4 b4] [e5 d5] [c5 b4] | a4 . . .';
const sunshine =
  'e5 - [g5 e5] c5 | d5 - b4 . | c5 - [e5 c5] a4 | b4 - . . | ' +
  'a4 [c5 f5] a5 f5 | g5 - e5 . | f5 [e5 d5] a4 d5 | e5 - g#4 .';

export default {
  'games/cat_water/sounds/snd_cat_musik': song({
    tempo: 122,
    swing: 0.8,
    loud: 6, // the game plays it at half volume
    form: 'A B A2 B2',
    chords: { A: 'Am | Am | Dm | Am | F | Dm | E7 | Am', B: 'C | G | Am | Em | F | C | Dm | E7' },
    players: {
      clarinet: { A: prowl, A2: '', B2: sunshine },
      vibraphone: { B: sunshine, B2: '' },
      xylophone: { A2: prowl },
      pizzicato: { pattern: '1 3 5 3', from: 'e3', loud: -5 },
      guitar: { pattern: '. x . x', from: 'e3', loud: -13 },
      bass: { pattern: '0 . 5 .', from: 'e2', loud: -8 },
      // The drops.
      drums: { plays: 'drums', pattern: '. brush . brush', loud: -16 },
      celesta: { pattern: '. . . . | . . [8 10] . | . . . . | . [10 8] . .', from: 'a5', loud: -14 },
    },
  }),
};
