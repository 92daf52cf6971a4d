// Who speaks which language: the engine's voice, its pace, and how a text is changed so that the engine reads it well.
import { readFileSync } from 'node:fs';
import { read_arabic } from './arabic.js';
import { read_chinese } from './chinese.js';
import { read_thai } from './thai.js';
import { read_ukrainian } from './ukrainian.js';

/// Words that the engine gets wrong have a list of their own, say.LANGUAGE.txt: on each line the word, then how
/// to say it.
const words_of = code => {
  const lines = readFileSync(new URL(`say.${code}.txt`, import.meta.url), 'utf8').split('\n');
  return new Map(lines.filter(line => line && !line.startsWith('#')).map(line => line.split(/ (.*)/).slice(0, 2)));
};
const corrected = (code, whole_words = true) => {
  const words = words_of(code);
  const any = [...words.keys()].sort((a, b) => b.length - a.length).join('|');
  const found = new RegExp(whole_words ? `(?<![\\p{L}\\p{M}])(${any})(?![\\p{L}\\p{M}])` : any, 'giu');
  return text => text.replace(found, word => ` ${words.get(word.toLowerCase())} `);
};

const thai_words = words_of('th');
const chinese_words = corrected('zh', false);
const arabic_words = corrected('ar');
const hindi_words = corrected('hi');
const turkish_words = corrected('tr');

/// `pace` is in words per minute, as espeak-ng counts them; for English it is a share of festival's own pace.
export const speakers = {
  en: { engine: 'festival', pace: 0.9, words: [...words_of('en')] },
  ru: { voice: 'ru', pace: 125, read: corrected('ru') },
  ar: { voice: 'ar', pace: 150, read: text => read_arabic(arabic_words(text)) },
  de: { voice: 'de', pace: 135, read: corrected('de') },
  es: { voice: 'es-419', pace: 145 },
  fr: { voice: 'fr', pace: 125, read: corrected('fr') },
  hi: { voice: 'hi', pace: 140, read: text => hindi_words(text.replaceAll('ाएँ', 'ाएं')) },
  id: { voice: 'id', pace: 145, read: corrected('id') },
  it: { voice: 'it', pace: 140, read: corrected('it') },
  pl: { voice: 'pl', pace: 140, read: corrected('pl') },
  pt: { voice: 'pt-br', pace: 140 },
  th: { voice: 'th', pace: 140, read: text => read_thai(text, thai_words) },
  tr: { voice: 'tr', pace: 145, read: text => turkish_words(text.toLocaleLowerCase('tr')) },
  vi: { voice: 'vi', pace: 130 },
  zh: { voice: 'cmn-latn-pinyin', pace: 155, read: text => read_chinese(chinese_words(text)) },
  fa: { voice: 'fa', pace: 150, read: corrected('fa') },
  uk: { voice: 'uk', pace: 122, read: read_ukrainian },
  ro: { voice: 'ro', pace: 142, read: corrected('ro') },
};

export const languages = Object.keys(speakers);

/// The text that is given to the engine.
export const spoken = (code, text) => speakers[code].read?.(text) ?? text;
