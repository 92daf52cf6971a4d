// Records the lines that wait for their recording. Run it as workshop/record.
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readFileSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { crew } from './lib/crew.js';
import { root } from './lib/press.js';
import { read_recordings, recording_of, recordings_folder } from './voices/recordings.js';
import { record } from './voices/speak.js';
import { languages, spoken } from './voices/speakers.js';

const usage = `workshop/record [LANGUAGE]
  LANGUAGE    only lines in this one, such as de; left out: in all`;

/// What these need is more than recorder/kokoro.py knows; a person can speak them.
const for_people = ['th', 'vi', 'zh'];

/// Starts the speaker. Python, its packages and the voices are fetched the first time, into build/.
function open_recorder() {
  const home = join(root, 'build/recorder');
  const voices = `${home}/package/voices`;
  if (!existsSync(voices)) console.log('The recorder is fetched, some 500 MB: this takes a few minutes.');
  const run = (program, words, stdio = 'inherit') => execFileSync(program, words.split(' '), { cwd: home, stdio });
  mkdirSync(home, { recursive: true });
  if (!existsSync(`${home}/bin/pip`)) {
    try {
      run('python3', '-m ensurepip --version', 'ignore');
    } catch {
      run(`${root}tools/setup`, 'python3-venv');
    }
    run('python3', '-m venv .');
  }
  const packages = '../../workshop/recorder/requirements.txt';
  run(`${home}/bin/pip`, `install -q --disable-pip-version-check --no-deps -r ${packages}`);
  if (!existsSync(voices)) {
    run('npm', 'pack --silent kokoro-js@1.2.1', ['ignore', 'ignore', 'inherit']);
    run('tar', 'xzf kokoro-js-1.2.1.tgz package/voices');
  }
  return crew(`${home}/bin/python`, [`${root}workshop/recorder/kokoro.py`, voices]);
}

const [language] = process.argv.slice(2);
if (language && !languages.includes(language)) {
  console.error(`${usage}\n  There are ${languages.join(' ')}.`);
  process.exit(2);
}

const lines = readdirSync(`${root}src`, { recursive: true })
  .filter(file => file.endsWith('voices.json'))
  .flatMap(file => Object.entries(JSON.parse(readFileSync(`${root}src/${file}`))))
  .map(([name, texts]) => ({ name, texts }));
const recordings = await read_recordings(lines, note => console.log(note));
const waiting = lines
  .flatMap(({ name, texts }) =>
    (language ? [language] : languages).map(code => ({ code, text: texts[code], file: recording_of(code, name) })),
  )
  .filter(({ text, file }) => text && recordings.get(file)?.text !== text);
const ours = waiting.filter(({ code }) => !for_people.includes(code));
let say;
try {
  if (ours.length) say = open_recorder();
} catch (error) {
  console.error(`Nothing was recorded. ${error.message}`);
  process.exit(1);
}
for (const [n, { code, text, file }] of ours.entries()) {
  console.log(`@recording ${n} ${ours.length}`);
  const out = `${recordings_folder}/${file}`;
  try {
    mkdirSync(dirname(out), { recursive: true });
    const speak = async samples =>
      (await say(JSON.stringify({ language: code, text: spoken(code, text), out: samples }))).artist;
    await record(speak, out, text);
    console.log(`${file}: ${text}`);
  } catch (error) {
    console.error(`${file}: ${error.message}`);
    process.exitCode = 1;
  }
}
const left = waiting.length - ours.length;
if (left) console.log(`${left} still to be spoken by a person (${for_people.join(', ')}): see workshop/README.md`);
else if (!ours.length) console.log('No line waits for a recording.');
