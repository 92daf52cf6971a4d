// The music of the clip that shows the colouring app.
import { song } from '#sounds';

export default {
  snd_zu_msc: song({
    tempo: 116,
    form: 'A B',
    chords: { A: 'C | G | Am | F | C | G | F G | C', B: 'F | C | G | Am | F | C | Dm | G' },
    players: {
      whistle: {
        A: '[e5 g5] c6 [b5 a5] g5 | d5 - . . | [c5 e5] a5 [g5 e5] c5 | f5 - . . | [e5 g5] c6 [b5 c6] d6 | b5 - g5 . | a5 [g5 f5] d5 b4 | c5 - . .',
      },
      xylophone: {
        B: 'a5 [f5 a5] c6 . | g5 [e5 g5] c6 . | b5 [g5 d5] g5 . | a5 - e5 . | a5 [f5 a5] c6 a5 | g5 - e5 . | f5 [a5 f5] d5 f5 | g5 - . .',
      },
      guitar: { pattern: 'x [. x] [. x] x', from: 'g3', loud: -13 },
      bass: { pattern: '0 . [. 0] 5', from: 'e2', loud: -6 },
      drums: { plays: 'drums', pattern: '[shaker shaker] [clap shaker] [shaker shaker] [clap shaker]', loud: -18 },
    },
  }),
};
