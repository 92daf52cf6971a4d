// A bright morning on the farm. It plays for as long as a child looks around, so every part changes hands.
import { song } from '#sounds';

export default {
  snd_menu: song({
    tempo: 104,
    form: 'A B A2 C',
    chords: {
      A: 'C | Am | F | G | C | Am | F G | C',
      B: 'F | G | Em | Am | Dm | G | C | G7',
      C: 'Am | F | C | G | Am | F | Dm G | C',
    },
    players: {
      flute: {
        A: `
          e5 g5 [g5 a5] g5 | e5 c5 - . | a5 [a5 g5] f5 a5 | g5 - - . |
          e5 g5 [g5 a5] c6 | b5 a5 e5 - | f5 [a5 g5] [f5 e5] d5 | c5 - - .`,
        A2: '',
        C: '. . . [e5 g5] | a5 - - . | . . . [c5 e5] | g5 - - . | . . . . | . . . . | . . [b5 a5] [g5 f5] | e5 - - .',
      },
      kalimba: {
        B: `
          c5 f5 a5 - | b5 [a5 g5] d5 - | g5 [f5 e5] b4 - | c5 e5 a5 - |
          f5 [e5 d5] a5 f5 | g5 [f5 e5] d5 b4 | c5 [d5 e5] g5 e5 | d5 - - .`,
        A2: `
          e5 g5 [g5 a5] g5 | e5 c5 - [a4 b4] | c5 [a5 g5] f5 a5 | g5 - . [d5 f5] |
          e5 g5 [g5 a5] c6 | b5 a5 e5 - | f5 [a5 g5] [f5 e5] d5 | c5 - - .`,
        C: `
          a4 c5 e5 . | f5 [e5 c5] a4 . | g4 c5 e5 . | d5 - b4 . |
          c5 [e5 a5] g5 e5 | f5 [a5 g5] f5 c5 | d5 f5 [g5 f5] d5 | c5 - . .`,
      },
      glockenspiel: {
        A: '. . . . | . . . [e6 c6] | . . . . | . . [d6 b5] g5 | . . . . | . . . [c6 e6] | . . . . | . . [g5 c6] e6',
        A2: '',
        loud: -7,
      },
      guitar: { pattern: '. x . [x x]', from: 'g3', loud: -12, C: { pattern: '[1 5] [8 5] [10 5] [8 5]', from: 'c3' } },
      bass: { pattern: '0 . 5 .', from: 'e2', loud: -6, C: { pattern: '0 - - .', from: 'e2' } },
      drums: { plays: 'drums', pattern: '[shaker shaker] [shaker shaker]', loud: -20, C: '' },
    },
  }),
};
