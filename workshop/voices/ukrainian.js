// Ukrainian is written as it is spoken, except for the stress: every word of several syllables has an accent,
// "коро́ва". The engine's own rules would read it as Russian.

const letters = {
  а: 'a',
  б: 'b',
  в: 'v',
  г: 'h',
  ґ: 'g',
  д: 'd',
  е: 'E',
  ж: 'Z',
  з: 'z',
  и: 'y',
  і: 'i',
  й: 'j',
  к: 'k',
  л: 'l',
  м: 'm',
  н: 'n',
  о: 'o',
  п: 'p',
  р: 'r',
  с: 's',
  т: 't',
  у: 'u',
  ф: 'f',
  х: 'x',
  ц: 'ts',
  ч: 'tS',
  ш: 'S',
  щ: 'StS',
  дз: 'dz',
  дж: 'dZ',
};
// The engine turns an 'a' after a soft consonant into "i".
const softening = { я: 'A', ю: 'u', є: 'E', і: 'i', ь: '' };
const vowel = /[аеиіоуяюєї]/g;
const small_words = new Set('а але в до з за й на не ні о по та те ти то у це що як я ми ви він нам'.split(' '));

function word_sounds(word) {
  const plain = word.replaceAll('\u0301', '');
  const vowels = plain.match(vowel)?.length ?? 0;
  const stressed = word.indexOf('\u0301') - 1;
  if (vowels > 1 && stressed < 0) throw new Error(`expected an accent on the stressed vowel of "${word}"`);
  let sounds = '';
  for (let n = 0; n < plain.length; n++) {
    const stress = vowels === 1 ? (small_words.has(plain) ? '' : "'") : n === stressed ? "'" : '';
    const letter = letters[plain.slice(n, n + 2)] ? plain.slice(n, ++n + 1) : plain[n];
    const before = plain[n - letter.length] ?? '';
    const next = plain[n + 1] ?? '';
    const is_vowel = /[аеиіоуяюєї]/.test(letter);
    if (letter in softening && letter !== 'і')
      sounds += letter === 'ь' ? '' : `${/[дтзснлц]/.test(before) ? '' : 'j'}${stress}${softening[letter]}`;
    else if (letter === 'ї') sounds += `j${stress}i`;
    else if (letter === 'в' && (!/[аеиіоуяюєї'’]/.test(next) || before === 'ш'))
      sounds += 'w'; // the engine's 'v' would become "f" here, and turn "ж" into "ш"
    else if (letter in letters)
      sounds +=
        (is_vowel ? stress : '') +
        letters[letter] +
        (/^(д|т|з|с|н|л|ц|дз)$/.test(letter) && next in softening ? ';' : '');
    else if (letter !== "'" && letter !== '’')
      throw new Error(`expected Ukrainian letters, not "${letter}" in "${word}"`);
  }
  return `[[${sounds}]]`;
}

export const read_ukrainian = text =>
  text
    .toLowerCase()
    .normalize('NFC')
    .replace(/[\p{Letter}\u0301'’]+/gu, word_sounds);
