// The understudy, who speaks lines without a recording: an engine says them, the teller (../teller) makes them even and
// small. The teller also finishes recordings.
import { spawnSync } from 'node:child_process';
import { mkdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { crew } from '../lib/crew.js';
import { build_program, program, root } from '../lib/press.js';
import { code_of } from '../lib/sources.js';
import { speakers, spoken } from './speakers.js';

const rate = 22050;
const drafts = `${root}build/voices`;
const english = new URL('english.scm', import.meta.url).pathname;

const tell = crew(program('teller'), []);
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

let is_open = false;
/// Gets teller and engines ready, once somebody needs them.
function open_speakers() {
  if (is_open) return;
  mkdirSync(drafts, { recursive: true });
  build_program('teller');
  is_open = true;
}

let lines = 0;
/// A place for samples on their way to the teller.
async function with_samples(use) {
  const samples = `${drafts}/line${++lines}.${process.pid}.raw`;
  try {
    await use(samples);
  } finally {
    rmSync(samples, { force: true });
  }
}

const speak_english = (text, out) =>
  with_samples(async samples => {
    const written = samples.replace(/raw$/, 'txt');
    writeFileSync(written, text);
    try {
      await festival(`(say "${written}" "${samples}" ${rate})`);
    } finally {
      rmSync(written);
    }
    await tell(JSON.stringify({ samples, out }));
  });

/// Speaks the text in this language and writes it to the file `out`.
export async function speak(code, text, out) {
  open_speakers();
  const { engine, voice, pace } = speakers[code];
  const words = spoken(code, text);
  if (engine === 'festival') return speak_english(words, out);
  const { read } = await tell(JSON.stringify({ voice, pace, text: words, out }));
  expect_read(read);
}

/// Makes a recording of what `say` writes to the file that it is given, samples as the teller takes them. `say` may
/// return who speaks. The recording is there when it is whole, and has the text as its title.
export function record(say, out, text) {
  open_speakers();
  return with_samples(async samples => {
    const tags = { TITLE: text, ARTIST: await say(samples) };
    await tell(JSON.stringify({ samples, out: `${out}.new`, tags }));
    renameSync(`${out}.new`, out);
  });
}

/// What `record` takes, from a sound file.
export const samples_of = file => samples => {
  const words = ['-G', file, '-t', 'raw', '-r', rate, '-c', 1, '-e', 'signed', '-b', 16, samples];
  const { status, error, stderr } = spawnSync('sox', words);
  if (status !== 0) throw new Error(`expected a sound; ${error?.message ?? stderr}`);
  if (/premature/i.test(stderr)) throw new Error('the file is cut off');
};

/// Changes whenever the same line would sound different.
export const manner = ['teller/line.cpp', 'teller/main.cpp', 'voices/english.scm']
  .map(file => code_of(readFileSync(`${root}workshop/${file}`, 'utf8')))
  .join('\n');
