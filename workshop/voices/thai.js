// Thai has no blanks between words, and many words are not spelled as they sound. say.th.txt gives each word's sound
// in syllables of a first sound, a vowel, a last sound and a tone: "หมา maa4". Tones are 0 even, 1 low, 2 falling,
// 3 high, 4 rising; a long vowel is doubled.

const firsts = {
  '': '',
  k: 'k',
  kh: 'k_h',
  ng: 'N',
  c: 'tS;',
  ch: 'tS',
  s: 's',
  d: 'd',
  t: 't',
  th: 't_h',
  n: 'n',
  b: 'b',
  p: 'p',
  ph: 'p_h',
  f: 'f',
  m: 'm',
  j: 'j',
  r: 'r',
  l: 'l',
  w: 'w',
  h: 'h',
};
// v is the sound of ฤ, x of แ, @ of อ and q of เออ.
const vowels = {
  a: 'a',
  i: 'i',
  v: 'W',
  u: 'u',
  e: 'e',
  x: 'E',
  o: 'o',
  '@': 'O',
  q: '@',
  aa: 'a:',
  ii: 'i:',
  vv: 'W:',
  uu: 'u:',
  ee: 'e:',
  xx: 'E:',
  oo: 'o:',
  '@@': 'O:',
  qq: '@:',
  iia: 'i:a',
  vva: 'W:a',
  uua: 'u:a',
};
const glides = {
  aj: 'ai',
  aaj: 'a:i',
  aw: 'au',
  aaw: 'a:u',
  uj: 'ui',
  ooj: 'oi',
  '@@j': 'Oi',
  qqj: '@i',
  iw: 'iu',
  ew: 'eu',
  eew: 'eu',
  xxw: 'Eu',
  vvaj: 'W:ai',
  uuaj: 'u:ai',
  iiaw: 'i:au',
};
const tones = [3, 2, 5, 4, 1];
const syllable = /^(ng|kh|ch|th|ph|[kcsdtnbpfmjrlwh]?)([rlw]?)([aivuex@oq]+)(ng|[kptmnjw]?)([0-4])$/;

function syllable_sounds(text, last) {
  const [, first, second, vowel, end, tone] = text.match(syllable) ?? [];
  const sounds = glides[vowel + end] ?? vowels[vowel];
  if (!sounds) throw new Error(`expected a Thai syllable like maa4, not "${text}"`);
  return firsts[first] + second + (last ? "'" : ',') + sounds + tones[tone] + (glides[vowel + end] ? '' : firsts[end]);
}

const again = 'ๆ'; // repeats the word before it

/// Splits the text into as few known words as possible.
function split(text, words) {
  const best = [[]];
  for (let end = 1; end <= text.length; end++)
    for (let start = Math.max(0, end - 20); start < end; start++) {
      const word = text.slice(start, end);
      if (best[start] && (words.has(word) || word === again) && !(best[end]?.length <= best[start].length + 1))
        best[end] = [...best[start], word];
    }
  if (best[text.length]) return best[text.length];
  const known = best.reduce((far, found, end) => (found ? end : far), 0);
  throw new Error(`expected words of say.th.txt, found "${text.slice(known)}" after "${text.slice(0, known)}"`);
}

const word_sounds = said =>
  `[[${said
    .split(' ')
    .map((sound, n, all) => syllable_sounds(sound, n === all.length - 1))
    .join('')}]]`;

export const read_thai = (text, words) =>
  text.replace(/[\u0e00-\u0e7f]+/g, part => {
    const found = split(part, words);
    return found.map((word, n) => word_sounds(words.get(word === again ? found[n - 1] : word))).join(' ');
  });
