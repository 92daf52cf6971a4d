// Over the snow, with bells on every harness.
import { song } from '#sounds';

const winter_tune = {
  tempo: 112,
  form: 'A B A2 C',
  chords: {
    A: 'D | G | D | A | Bm | G | A | D',
    B: 'G | A | F#m | Bm | Em | A | D | A7',
    C: 'Bm | G | D | A | Bm | G | Em | A7',
  },
  players: {
    celesta: {
      A: 'a5 - f#5 [d5 f#5] | b5 - g5 - | a5 [f#5 d5] f#5 a5 | e5 - - . | d6 [c#6 b5] f#5 - | g5 [a5 b5] g5 d5 | e5 [f#5 g5] a5 c#5 | d5 - - .',
      A2: '',
    },
    flute: {
      B: 'b5 - g5 [a5 b5] | c#6 - a5 - | a5 - [c#6 a5] f#5 | d5 f#5 b5 - | g5 [f#5 e5] b4 e5 | a5 [g5 e5] c#5 - | d5 [e5 f#5] a5 f#5 | e5 - - .',
      A2: 'a5 - f#5 [d5 f#5] | b5 - g5 - | a5 [f#5 d5] f#5 a5 | e5 - - . | d6 [c#6 b5] f#5 - | g5 [a5 b5] g5 d5 | e5 [f#5 g5] a5 c#5 | d5 - - .',
    },
    glockenspiel: {
      A: '. . . . | . . d6 b5 | . . . . | . . [e6 c#6] a5 | . . . . | . . . . | . . . . | . . [a5 d6] f#6',
      loud: -5,
      C: 'f#5 . b5 . | d6 . b5 . | a5 . f#5 . | e5 - . . | f#5 . b5 d6 | b5 . g5 . | e5 [g5 b5] e6 . | c#6 - a5 .',
    },
    horn: { A: '', B: { pattern: '1 - 5 -', from: 'f#3' }, C: { pattern: 'x - - -', from: 'd3' }, loud: -9 },
    guitar: { pattern: '[. x] [. x] [. x] [. x]', from: 'f#3', loud: -13, C: '' },
    harp: { A: '', B: '', C: { pattern: '[1 5] [8 10] [8 5] [8 5]', from: 'd3' }, loud: -7 },
    bass: { pattern: '0 . 5 .', from: 'd2', loud: -6 },
    drums: { plays: 'drums', pattern: 'sleigh [sleigh sleigh] sleigh [sleigh sleigh]', loud: -18 },
  },
};

export default { 'games/new_year/sounds/tesk_new_year_bg': song(winter_tune) };
