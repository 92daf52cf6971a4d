// Scores: a notation for small pieces.
//
//   song({
//     tempo: 96, beats: 4,                     beats per minute, and per bar
//     form: 'A B A2',                          the order of the parts; A2 is A, except where it has its own notes
//     chords: { A: 'C | Am | F G | C', … },    | separates bars; the chords of a bar share it evenly
//     players: {
//       flute: { A: 'e5 - g5 . | [a5 b5] c6 a5 g5 | …' },
//       marimba: { pattern: '1 5 3 5', from: 'g3' },
//     },
//   })
//
// The words of a bar share it evenly; [a b] shares one place again; - holds the note, . is silence, c4+e4 sounds
// together. A pattern is played on every bar's chord: 1, 3, 5, 7, 8, 9, 10 are its tones, 0 is its bass, x is all of
// them in the closest position above `from`. A player may have a pattern for one part ({ pattern: … }) and notes for
// another, and is silent in a part that it has as ''. `key` moves everything by so many semitones,
// `loud` by so many decibels.

const steps = { c: 0, d: 2, e: 4, f: 5, g: 7, a: 9, b: 11 };
const chord_kinds = {
  '': [0, 4, 7],
  m: [0, 3, 7],
  7: [0, 4, 7, 10],
  m7: [0, 3, 7, 10],
  maj7: [0, 4, 7, 11],
  6: [0, 4, 7, 9],
  m6: [0, 3, 7, 9],
  dim: [0, 3, 6],
  sus4: [0, 5, 7],
  add9: [0, 4, 7, 14],
};
const drums = {
  kick: 36,
  snare: 38,
  brush: 40,
  hat: 42,
  shaker: 70,
  triangle: 81,
  wood: 76,
  low_wood: 77,
  tambourine: 54,
  sleigh: 83,
  clap: 39,
  stick: 37,
  conga: 63,
  cabasa: 69,
};
const shift = sign => ({ '#': 1, b: -1 })[sign] ?? 0;

function pitch_of(name) {
  const [, letter, sign, octave] = name.match(/^([a-g])([#b]?)(\d)$/) ?? [];
  if (!letter) throw new Error(`expected a note like 'c4' or 'f#5', got '${name}'`);
  return 12 * (Number(octave) + 1) + steps[letter] + shift(sign);
}

function drum_of(name) {
  if (!drums[name]) throw new Error(`expected a drum, one of ${Object.keys(drums).join(', ')}, got '${name}'`);
  return drums[name];
}

function chord_of(name) {
  const [, letter, sign, kind, bass, bass_sign] = name.match(/^([A-G])([#b]?)([^/]*)(?:\/([A-G])([#b]?))?$/) ?? [];
  if (!chord_kinds[kind]) throw new Error(`expected a chord like 'C', 'F#m', 'G7' or 'C/E', got '${name}'`);
  const root = steps[letter.toLowerCase()] + shift(sign);
  return { root, tones: chord_kinds[kind], bass: bass ? steps[bass.toLowerCase()] + shift(bass_sign) : root };
}

const words_of = text => text.match(/\[[^\]]*\]|[^\s[\]]+/g) ?? [];
const bars_of = text => text.split('|').map(bar => bar.trim());

/// Spreads the words of a bar over its beats: [{ word, at, length }].
function share(text, at, length) {
  const words = words_of(text);
  const each = length / words.length;
  return words.flatMap((word, n) =>
    word.startsWith('[') ? share(word.slice(1, -1), at + n * each, each) : { word, at: at + n * each, length: each },
  );
}

/// The lowest tone with this name that is not below `floor`.
const above = (tone, floor) => floor + ((((tone - floor) % 12) + 12) % 12);

function tones_of(word, chord, floor) {
  if (word === 'x') return chord.tones.map(tone => above(chord.root + tone, floor)).sort((a, b) => a - b);
  const root = above(chord.root, floor);
  const [, third, fifth, seventh = 12] = chord.tones;
  const degrees = {
    0: above(chord.bass, floor) - root,
    1: 0,
    3: third,
    5: fifth,
    7: seventh,
    8: 12,
    9: 14,
    10: 12 + third,
  };
  return word.split('+').map(part => {
    if (!(part in degrees)) throw new Error(`expected 0, 1, 3, 5, 7, 8, 9, 10 or x in a pattern, got '${part}'`);
    return root + degrees[part];
  });
}

const find_part = (parts, name) => parts[name] ?? parts[name.replace(/\d+$/, '')];

/// The notes of one player in one part; its bars start at beat `start`.
function part_of({ name, score, part, harmony, start, beats }) {
  const own = find_part(score, part) ?? score;
  const written = typeof own === 'string';
  const bars = bars_of(written ? own : (own.pattern ?? ''));
  const notes = [];
  if (written && own && bars.length !== harmony.length)
    throw new Error(`expected ${harmony.length} bars of ${name} in part ${part}, got ${bars.length}`);
  harmony.forEach((changes, n) => {
    for (const { word, at, length } of share(bars[n % bars.length], start + n * beats, beats)) {
      const last = notes.at(-1);
      if (word === '-' && last) last.length += length;
      if (word === '.' || word === '-') continue;
      const chord = chord_of(changes.findLast(change => change.at <= at + 1e-6).word);
      const pitches =
        score.plays === 'drums'
          ? word.split('+').map(drum_of)
          : written
            ? word.split('+').map(pitch_of)
            : tones_of(word, chord, pitch_of(own.from ?? score.from ?? 'c4'));
      notes.push({ player: name, at, length, pitches, chord });
    }
  });
  return notes;
}

/// All notes of a piece, and its length in beats: { notes: [{ player, at, length, pitches, chord }], beats }.
export function notes_of({ beats = 4, form = 'A', key = 0, chords, players }) {
  const notes = [];
  let start = 0;
  for (const part of form.split(/\s+/)) {
    const harmony = bars_of(find_part(chords, part)).map((bar, n) => share(bar, start + n * beats, beats));
    for (const [name, score] of Object.entries(players))
      notes.push(...part_of({ name, score, part, harmony, start, beats }));
    start += harmony.length * beats;
  }
  for (const note of notes)
    if (players[note.player].plays !== 'drums') note.pitches = note.pitches.map(pitch => pitch + key);
  return { notes, beats: start };
}

export const count_words = text => words_of(text).length;
