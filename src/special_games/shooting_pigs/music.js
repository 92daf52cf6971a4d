// A barn dance; it plays twice as fast while the apple gun is out.
import { song } from '#sounds';

const dance = {
  tempo: 120,
  form: 'A B A2 C',
  chords: {
    A: 'G | G | C | D | G | C | D | G',
    B: 'C | G | D | G | C | G | A7 | D',
    C: 'Em | Em | C | G | Am | G/B | C | D7',
  },
  players: {
    fiddle: {
      A: '[b4 d5] g5 [g5 a5] b5 | [a5 g5] e5 d5 . | [e5 g5] c6 [b5 a5] g5 | a5 - f#5 . | [b5 a5] g5 [e5 d5] b4 | [c5 e5] g5 e5 . | [f#5 e5] [d5 e5] f#5 a5 | g5 - . .',
      A2: '',
    },
    harmonica: {
      B: 'e5 [g5 e5] c5 e5 | d5 [g5 d5] b4 . | a4 [d5 f#5] a5 f#5 | g5 - d5 . | [e5 g5] c6 g5 e5 | [d5 g5] b5 g5 d5 | c#5 [e5 a5] g5 e5 | f#5 - d5 .',
    },
    marimba: {
      A2: '[b4 d5] g5 [g5 a5] b5 | [a5 g5] e5 d5 . | [e5 g5] c6 [b5 a5] g5 | a5 - f#5 . | [b5 a5] g5 [e5 d5] b4 | [c5 e5] g5 e5 . | [f#5 e5] [d5 e5] f#5 a5 | g5 - . .',
      C: 'b4 . e5 . | g5 [f#5 e5] b4 . | c5 . e5 . | d5 - b4 . | c5 [d5 e5] a5 . | g5 [f#5 g5] d5 . | e5 [f#5 g5] c6 . | a5 [g5 f#5] d5 .',
    },
    banjo: { pattern: '[1 5] [8 5] [3 8] [5 3]', from: 'g3', loud: -10, C: { pattern: '1 [5 8] . [5 8]', from: 'e3' } },
    tuba: { pattern: '0 . 5 .', from: 'g1', loud: -5 },
    drums: { plays: 'drums', pattern: '. clap . [clap clap]', loud: -18, C: '' },
  },
};

export default {
  'game/shooting_pigs/snd_shooting_pigs_music': song(dance),
  'game/shooting_pigs/snd_shooting_pigs_music_pulemet': song({
    ...dance,
    tempo: 164,
    players: {
      ...dance.players,
      drums: { plays: 'drums', pattern: '[wood low_wood] [wood wood] [wood low_wood] tambourine', loud: -15 },
    },
  }),
};
