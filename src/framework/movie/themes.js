// The tunes of the animals' films: five themes, and how each animal plays one of them.

const themes = {
  gallop: {
    chords: { A: 'D | G | A | D | Bm | Em | A7 | D', B: 'G | D | A | D | G | D | Em | A' },
    lead: {
      A: 'd5 [d5 e5] f#5 a5 | g5 [f#5 g5] b5 - | a5 [g5 f#5] e5 c#5 | f#5 - d5 . | f#5 [f#5 g5] f#5 b4 | e5 [g5 f#5] e5 b4 | c#5 [e5 g5] a5 g5 | f#5 - d5 .',
      B: 'b5 [a5 g5] d5 g5 | a5 [g5 f#5] d5 - | e5 [f#5 g5] a5 c#6 | d6 - a5 . | b5 [a5 g5] b5 d6 | a5 [f#5 a5] d5 - | e5 [g5 f#5] e5 b4 | a4 - c#5 .',
    },
    chorded: '. x . x',
    bass: '0 . 5 .',
    drums: '[wood .] [wood low_wood] [wood .] [wood low_wood]',
  },
  waltz: {
    beats: 3,
    chords: { A: 'G | C | G | D7 | G | C | D7 | G', B: 'Em | Bm | C | G | Am | Em | A7 | D7' },
    lead: {
      A: 'b4 d5 g5 | e5 - c5 | d5 [e5 d5] b4 | a4 - . | b4 d5 g5 | c6 [b5 a5] g5 | f#5 [e5 d5] a4 | g4 - .',
      B: 'g5 - e5 | f#5 - d5 | e5 [f#5 g5] c5 | d5 - b4 | c5 [d5 e5] a5 | g5 - b4 | c#5 e5 g5 | f#5 - .',
    },
    chorded: '. x x',
    bass: '0 . .|5 . .',
    drums: '. shaker shaker',
  },
  polka: {
    chords: { A: 'C | F | G | C | Am | Dm | G | C', B: 'F | C | G | C | F | C | Dm | G' },
    lead: {
      A: '[c5 e5] g5 [g5 e5] g5 | [a5 g5] f5 a5 . | [g5 f5] d5 [b4 d5] f5 | e5 . g5 . | [a5 g5] e5 [c5 e5] a5 | [f5 a5] d5 f5 . | [g5 a5] [g5 f5] d5 b4 | c5 . . .',
      B: 'a5 [f5 a5] c6 . | g5 [e5 g5] c6 . | b5 [a5 g5] f5 d5 | e5 - . . | a5 [f5 a5] c6 a5 | g5 [e5 c5] e5 . | f5 [e5 d5] a4 d5 | g5 - . .',
    },
    chorded: '[. x] [. x] [. x] [. x]',
    bass: '0 5 0 5',
    drums: '. stick . stick',
  },
  lullaby: {
    chords: { A: 'F | Dm | Bb | C | F | Dm | Gm C | F', B: 'Bb | F | Gm | Dm | Bb | F | Gm | C7' },
    lead: {
      A: 'a4 c5 f5 - | f5 [e5 d5] a4 - | bb4 d5 f5 [g5 f5] | e5 - - . | a4 c5 f5 - | a5 [g5 f5] d5 - | bb4 d5 [e5 g5] e5 | f5 - - .',
      B: 'd5 - f5 d5 | c5 - a4 - | bb4 [c5 d5] g5 - | f5 - d5 - | d5 [f5 bb5] a5 f5 | a5 - c5 - | d5 [c5 bb4] d5 g5 | e5 - - .',
    },
    chorded: '[1 5] [8 10] [8 5] [8 5]',
    bass: '0 - - -',
  },
  tiptoe: {
    chords: { A: 'Dm | Dm | Gm | Dm | Bb | Gm | A7 | Dm', B: 'F | C | Dm | A | Bb | F | Gm | A7' },
    lead: {
      A: '[d5 .] [f5 .] a5 . | [g#5 a5] f5 d5 . | [g5 .] [bb5 .] d6 . | a5 - f5 . | [f5 d5] bb4 d5 . | [g5 f5] [e5 d5] bb4 . | c#5 [e5 g5] a5 e5 | d5 . . .',
      B: 'a5 - f5 c5 | g5 - e5 . | f5 [e5 f5] a5 d5 | c#5 - e5 . | d5 [f5 bb5] a5 f5 | c5 - a4 . | bb4 [a4 bb4] d5 g5 | e5 - c#5 .',
    },
    chorded: '. x . .',
    bass: '1 . 5 .',
    drums: '. brush . brush',
  },
};

// By id: who it is, its theme and leader, the pace, and how many semitones higher or lower.
export const films = {
  1: ['horse', 'gallop', 'fiddle', 118, 0],
  2: ['cow', 'waltz', 'recorder', 116, 0],
  3: ['chicken', 'polka', 'xylophone', 128, 0],
  4: ['pig', 'polka', 'bassoon', 112, -5],
  5: ['dog', 'gallop', 'harmonica', 122, 3],
  6: ['sheep', 'lullaby', 'recorder', 84, 0],
  7: ['ox', 'waltz', 'horn', 96, -5],
  8: ['donkey', 'gallop', 'accordion', 104, -2],
  9: ['bee', 'polka', 'flute', 136, 5],
  10: ['duck', 'polka', 'oboe', 108, -3],
  11: ['cat', 'tiptoe', 'clarinet', 112, 0],
  12: ['ostrich', 'gallop', 'marimba', 126, 2],
  13: ['fish', 'waltz', 'celesta', 100, 3],
  14: ['lama', 'lullaby', 'ocarina', 88, 2],
  15: ['pigeon', 'waltz', 'flute', 108, 5],
  16: ['goat', 'gallop', 'fiddle', 124, 5],
  17: ['rabbit', 'polka', 'pizzicato', 132, 2],
  18: ['ant', 'polka', 'music_box', 120, 7],
  19: ['chameleon', 'tiptoe', 'marimba', 108, 2],
  20: ['snake', 'tiptoe', 'oboe', 100, 0],
  21: ['spider', 'tiptoe', 'pizzicato', 104, -2],
  22: ['turtle', 'waltz', 'bassoon', 88, -5],
};

export function film_score(id) {
  const [, theme, leader, tempo, key] = films[id],
    { beats, chords, lead, chorded, bass, drums } = themes[theme];
  return {
    tempo,
    key,
    beats,
    form: 'A B',
    chords,
    players: {
      lead: { plays: leader, ...lead },
      chords: {
        plays: theme === 'lullaby' ? 'harp' : 'guitar',
        pattern: chorded,
        from: theme === 'lullaby' ? 'f3' : 'g3',
        loud: -11,
      },
      bass: { plays: 'pizzicato', pattern: bass, from: 'e2', loud: -4 },
      drums: { plays: 'drums', pattern: drums ?? '', loud: -17 },
    },
  };
}
