// The five themes that the animals' films play.

const themes = {
  gallop: {
    chords: { A: 'D | G | A | D | Bm | Em | A7 | D', B: 'G | D | A | D | G | D | Em | A' },
    lead: {
      A: `
        d5 [d5 e5] f#5 a5 | g5 [f#5 g5] b5 - | a5 [g5 f#5] e5 c#5 | f#5 - d5 . |
        f#5 [f#5 g5] f#5 b4 | e5 [g5 f#5] e5 b4 | c#5 [e5 g5] a5 g5 | f#5 - d5 .`,
      B: `
        b5 [a5 g5] d5 g5 | a5 [g5 f#5] d5 - | e5 [f#5 g5] a5 c#6 | d6 - a5 . |
        b5 [a5 g5] b5 d6 | a5 [f#5 a5] d5 - | e5 [g5 f#5] e5 b4 | a4 - c#5 .`,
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
      A: `
        [c5 e5] g5 [g5 e5] g5 | [a5 g5] f5 a5 . | [g5 f5] d5 [b4 d5] f5 | e5 . g5 . |
        [a5 g5] e5 [c5 e5] a5 | [f5 a5] d5 f5 . | [g5 a5] [g5 f5] d5 b4 | c5 . . .`,
      B: `
        a5 [f5 a5] c6 . | g5 [e5 g5] c6 . | b5 [a5 g5] f5 d5 | e5 - . . |
        a5 [f5 a5] c6 a5 | g5 [e5 c5] e5 . | f5 [e5 d5] a4 d5 | g5 - . .`,
    },
    chorded: '[. x] [. x] [. x] [. x]',
    bass: '0 5 0 5',
    drums: '. stick . stick',
  },
  lullaby: {
    chords: { A: 'F | Dm | Bb | C | F | Dm | Gm C | F', B: 'Bb | F | Gm | Dm | Bb | F | Gm | C7' },
    lead: {
      A: `
        a4 c5 f5 - | f5 [e5 d5] a4 - | bb4 d5 f5 [g5 f5] | e5 - - . |
        a4 c5 f5 - | a5 [g5 f5] d5 - | bb4 d5 [e5 g5] e5 | f5 - - .`,
      B: `
        d5 - f5 d5 | c5 - a4 - | bb4 [c5 d5] g5 - | f5 - d5 - |
        d5 [f5 bb5] a5 f5 | a5 - c5 - | d5 [c5 bb4] d5 g5 | e5 - - .`,
    },
    chorded: '[1 5] [8 10] [8 5] [8 5]',
    bass: '0 - - -',
  },
  tiptoe: {
    chords: { A: 'Dm | Dm | Gm | Dm | Bb | Gm | A7 | Dm', B: 'F | C | Dm | A | Bb | F | Gm | A7' },
    lead: {
      A: `
        [d5 .] [f5 .] a5 . | [g#5 a5] f5 d5 . | [g5 .] [bb5 .] d6 . | a5 - f5 . |
        [f5 d5] bb4 d5 . | [g5 f5] [e5 d5] bb4 . | c#5 [e5 g5] a5 e5 | d5 . . .`,
      B: `
        a5 - f5 c5 | g5 - e5 . | f5 [e5 f5] a5 d5 | c#5 - e5 . |
        d5 [f5 bb5] a5 f5 | c5 - a4 . | bb4 [a4 bb4] d5 g5 | e5 - c#5 .`,
    },
    chorded: '. x . .',
    bass: '1 . 5 .',
    drums: '. brush . brush',
  },
};

/// The score of a tune: { theme, leader, tempo, key }, where the key is so many semitones higher or lower.
export function film_score({ theme, leader, tempo, key }) {
  const { beats, chords, lead, chorded, bass, drums } = themes[theme];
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
