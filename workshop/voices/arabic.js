// The texts are written with all vowel marks, so every sound can be read from them; the engine's own rules lose some.
// The last word before a pause drops its ending, and words run into each other as they do in speech.

const consonants = {
  ء: '?',
  أ: '?',
  إ: '?',
  ؤ: '?',
  ئ: '?',
  ب: 'b',
  ت: 't',
  ث: 'T',
  ج: 'dZ',
  ح: 'H',
  خ: 'X',
  د: 'd',
  ذ: 'D',
  ر: 'R',
  ز: 'z',
  س: 's',
  ش: 'S',
  ص: 's[',
  ض: 'dH',
  ط: 't[',
  ظ: 'Z',
  ع: 'A',
  غ: 'Q',
  ف: 'f',
  ق: 'q',
  ك: 'k',
  ل: 'l',
  م: 'm',
  ن: 'n',
  ه: 'h',
  و: 'w',
  ي: 'j',
  ة: 't',
};
const [an, un, in_, a, u, i, twice, none, long_a] = '\u064b\u064c\u064d\u064e\u064f\u0650\u0651\u0652\u0670';
const short = { [a]: 'a', [u]: 'u', [i]: 'i', [an]: 'an', [un]: 'un', [in_]: 'in' };
const lengthens = { ا: 'a', ى: 'a', و: 'u', ي: 'i' };
const emphatic = /^(s\[|dH|t\[|Z|q)$/;
const is_vowel = sound => /^[aiu]/.test(sound);

/// Each letter with its marks: ['ل', 'َ'].
const signs = word =>
  [...word.matchAll(/([\u0621-\u064a])([\u064b-\u0652\u0670]*)/g)].map(([, letter, marks]) => [letter, marks]);

/// Whether the next letter closes the syllable, as no long one does. The article's ل before ش, ن, … has no mark.
const closes = ([[next, marks] = [], [, after_marks] = []]) =>
  after_marks !== undefined && (marks.includes(none) || (next === 'ل' && !marks && after_marks.includes(twice)));

/// The sounds of a word, one string each. `joined`: the word before it ends in a vowel, so a leading alif is silent.
function sounds_of(word, joined) {
  const sounds = [];
  const letters = signs(word);
  letters.forEach(([letter, marks], n) => {
    const last = sounds.at(-1);
    const [next, next_marks = ''] = letters[n + 1] ?? [];
    const vowel = [...marks].map(mark => short[mark]).join('');
    if (letter === 'ا' && n === 0) {
      if (!joined) sounds.push('?', vowel || 'a');
    } else if (letter === 'آ') sounds.push('?', 'a:');
    else if (letter === 'ا' && n === 1 && !marks && closes(letters.slice(2)))
      return; // وَالْ…, فَاغْسِلْ
    else if (lengthens[letter] && !marks && is_vowel(last ?? '')) {
      if (last === lengthens[letter]) sounds[sounds.length - 1] += ':';
    } else if (letter === 'ا') {
      if (!last?.endsWith('n') && !is_vowel(last ?? '')) sounds.push('a:');
    } else if (letter === 'ل' && !marks && next_marks.includes(twice))
      return; // the article before ش, ن, …
    else if (!consonants[letter]) throw new Error(`expected Arabic letters, not "${letter}" in "${word}"`);
    else {
      sounds.push(consonants[letter]);
      if (marks.includes(twice)) sounds.push(consonants[letter]);
      if (marks.includes(long_a)) sounds.push('a:');
      else if (vowel) sounds.push(vowel[0], ...vowel.slice(1));
      else if (!marks.includes(none) && next && next !== 'ا' && next !== 'ى' && letter !== 'ل')
        throw new Error(`expected a mark on every letter of "${word}", "${letter}" has none`);
    }
  });
  return sounds;
}

/// Endings fall silent before a pause: "baytun" becomes "bayt", "jamīlan" "jamīlā".
function pause(sounds, word) {
  if (/\u064b[ا]?$|ا\u064b$/.test(word)) return [...sounds.slice(0, -2), 'a:'];
  if (/[\u064c\u064d]$/.test(word)) sounds = sounds.slice(0, -1);
  if (/[\u064c-\u0650]$/.test(word)) sounds = sounds.slice(0, -1);
  return /ة[\u064b-\u0650]*$/.test(word) ? sounds.slice(0, -1) : sounds;
}

/// The last syllable if it is very heavy, else the one before it if that is heavy, else the third from the end.
function stressed(sounds) {
  const vowels = sounds.flatMap((sound, n) => (is_vowel(sound) ? [n] : []));
  const end = vowels.at(-1);
  const closed = (from, to) => sounds[from].endsWith(':') || to - from > 2;
  if (vowels.length < 2 || sounds.length - end > (sounds[end].endsWith(':') ? 1 : 2)) return end;
  return vowels.length === 2 || closed(vowels.at(-2), end) ? vowels.at(-2) : vowels.at(-3);
}

const spell = sounds => {
  const stress = stressed(sounds);
  return sounds
    .map(
      (sound, n) =>
        (n === stress ? "'" : '') +
        (is_vowel(sound) && emphatic.test(sounds[n - 1]) ? sound.replace(/^[aiu]/, '$&.') : sound),
    )
    .join('|');
};

export const read_arabic = text =>
  text.replace(/[\u0621-\u0670]+( +[\u0621-\u0670]+)*/g, clause => {
    const words = clause.split(/ +/);
    let before = '';
    return words
      .map((word, n) => {
        let sounds = sounds_of(word, is_vowel(before));
        if (n === words.length - 1) sounds = pause(sounds, word);
        else if (words[n + 1][0] === 'ا' && sounds.at(-1).endsWith(':')) sounds[sounds.length - 1] = sounds.at(-1)[0];
        before = sounds.at(-1);
        return `[[${spell(sounds)}]]`;
      })
      .join(' ');
  });
