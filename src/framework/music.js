// Two pieces to play by: they leave room for voices and for a child's own thoughts.
import { song } from '#sounds';

export default {
  snd_gameplay_1: song({
    tempo: 92,
    form: 'A B A2 C',
    chords: {
      A: 'G | Em | C | D | G | Em | Am D | G',
      B: 'C | G/B | Am | D | C | G/B | Am D | G',
      C: 'Em | C | G | D | Em | C | D | D7',
    },
    players: {
      marimba: {
        A: `
          d5 . b4 [d5 e5] | g4 - . . | e5 . c5 [e5 g5] | d5 - . . |
          b4 [d5 g5] d5 . | e5 [d5 b4] g4 . | a4 c5 [d5 c5] a4 | g4 - . .`,
        B: { pattern: '1 5 8 5', from: 'g3' },
        C: { pattern: '1 . 5 .', from: 'g3' },
      },
      clarinet: {
        B: `
          g5 - e5 - | d5 - b4 - | c5 - e5 [d5 c5] | a4 - - . |
          g5 - [e5 g5] a5 | g5 - d5 - | e5 [d5 c5] a4 c5 | b4 - . .`,
        A2: '. . . . | . . b4 d5 | e5 - . . | . . f#4 a4 | b4 - . . | . . g4 b4 | c5 - a4 - | b4 - . .',
      },
      celesta: { C: 'b4 . e5 . | g5 . e5 . | d5 . b4 . | a4 - . . | b4 . e5 g5 | a5 g5 e5 . | f#5 - e5 - | d5 - . .' },
      pizzicato: { pattern: '0 . 5 .', from: 'g2', loud: -6 },
      harp: { pattern: '. x . .', from: 'd4', loud: -12, C: { pattern: '[1 3] [5 8] [10 8] [5 3]', from: 'e3' } },
    },
  }),

  snd_gameplay_2: song({
    tempo: 108,
    beats: 3,
    form: 'A B A2 C A B2',
    chords: {
      A: 'F | Bb | C7 | F | Dm | Gm | C7 | F',
      B: 'Bb | F | Gm | C7 | Bb | F | C7 | F',
      C: 'Dm | Am | Bb | F | Gm | Dm | Bb | C7',
    },
    players: {
      music_box: {
        A: 'a4 c5 f5 | d5 - bb4 | c5 [e5 d5] bb4 | a4 - . | f5 [e5 d5] a4 | bb4 d5 g5 | e5 [d5 c5] e5 | f5 - .',
        A2: '',
      },
      flute: {
        A2: 'a4 c5 f5 | d5 - bb4 | c5 [e5 d5] bb4 | a4 - . | f5 [e5 d5] a4 | bb4 d5 g5 | e5 [d5 c5] e5 | f5 - .',
        B: 'd5 - f5 | c5 - a4 | bb4 [c5 d5] g5 | e5 - . | d5 - bb5 | a5 - f5 | g5 [f5 e5] c5 | f5 - .',
        B2: '',
      },
      vibraphone: {
        B2: 'd5 - f5 | c5 - a4 | bb4 [c5 d5] g5 | e5 - . | d5 - bb5 | a5 - f5 | g5 [f5 e5] c5 | f5 - .',
        C: 'f4 a4 d5 | c5 - a4 | d5 [c5 bb4] f4 | a4 - . | bb4 d5 g5 | f5 - d5 | d5 [f5 d5] bb4 | c5 - .',
      },
      guitar: { pattern: '. x x', from: 'f3', loud: -11, C: { pattern: '1 5 8', from: 'd3' } },
      pizzicato: { pattern: '0 . .|5 . .', from: 'c3', loud: -6 },
    },
  }),
};
