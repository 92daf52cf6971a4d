// Speaks lines for makers/voices.js: the engine says them, the teller (../teller) makes them soft, even and small.
import { readFileSync, rmSync, writeFileSync } from 'node:fs';
import { crew } from '../lib/crew.js';
import { build_program, program, root } from '../lib/press.js';
import { code_of } from '../lib/sources.js';
import { engine_home, open_voices } from './open.js';
import { speakers, spoken } from './speakers.js';

const rate = 22050;
const english = new URL('english.scm', import.meta.url).pathname;

const tell = crew(program('teller'), [engine_home]);
const festival = crew(
  'festival',
  ['--pipe'],
  [
    `(load "${english}")`,
    `(set! hts_engine_params (append hts_engine_params (list (list "-r" ${speakers.en.pace}))))`,
    ...speakers.en.words.map(([word, sounds]) => `(lex.add.entry '("${word}" nil (${sounds})))`),
  ].join('\n') + '\n',
);

/// If an engine cannot read a word, it spells it out, or reads it as English.
function expect_read(log) {
  const spelled = log.match(/Unpronouncable\? '(.*?)'\n(?:\s.*\n)*Found: '.' /)?.[1];
  if (spelled) throw new Error(`expected words that can be read, "${spelled}" is spelled out`);
  const foreign = log.match(/\(([a-z]{2,3})\)(\S+)/);
  if (foreign) throw new Error(`expected one language, [${foreign[2]}] is spoken in "${foreign[1]}"`);
}

let lines = 0;
async function speak_english(text, out) {
  const line = `${engine_home}/line${++lines}.${process.pid}`;
  writeFileSync(`${line}.txt`, text);
  try {
    await festival(`(say "${line}.txt" "${line}.raw" ${rate})`);
    await tell(JSON.stringify({ samples: `${line}.raw`, out }));
  } finally {
    for (const ending of ['txt', 'raw']) rmSync(`${line}.${ending}`, { force: true });
  }
}

/// Speaks the text in this language and writes it to the file `out`.
export async function speak(code, text, out) {
  const { engine, voice, pace } = speakers[code];
  const words = spoken(code, text);
  if (engine === 'festival') return speak_english(words, out);
  const { read } = await tell(JSON.stringify({ voice: `${voice}+storyteller`, pace, text: words, out }));
  expect_read(read);
}

/// Gets the engines ready.
export function open_speakers() {
  open_voices();
  build_program('teller');
}

/// Changes whenever the same line would sound different.
export const manner = ['teller/line.cpp', 'teller/main.cpp', 'voices/english.scm', 'voices/storyteller']
  .map(file => code_of(readFileSync(`${root}workshop/${file}`, 'utf8')))
  .join('\n');
