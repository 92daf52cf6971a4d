// Brings the spoken lines (voices.json) into the game: as they were recorded, or spoken by the understudy while no
// recording says their text. English ships with the game, every other language is a pack.
import { copyFileSync, mkdirSync, readFileSync, readdirSync } from 'node:fs';
import { dirname, relative } from 'node:path';
import { digest } from '../lib/sources.js';
import { languages, speakers, spoken } from '../voices/speakers.js';
import { read_recordings, recording_of } from '../voices/recordings.js';
import { manner, speak } from '../voices/speak.js';
import { place } from './sounds.js';

/// The line about the missing connection has to be heard before its language arrives, so it is in none of the packs.
const file_of = (name, code) =>
  code === 'en' && name !== 'language_download' ? place(name, 'voice') : `langs/${code}/${name}.ogg`;

/// What is said until the line has been written: its notes, or that there is something to do with the animal.
function stand_in({ name, about }) {
  const task = about.match(/^task: (.+)/)?.[1];
  const animal = (name.match(/[a-z]{3,}/)?.[0] ?? 'animals').replace(/s$/, '');
  return task ? `Let's ${task}!` : /task/.test(about) ? `Let's help the ${animal}!` : about.replace(/[^\w ,']/g, ' ');
}

function read_table(file, where) {
  const source = readFileSync(file, 'utf8');
  const lines = source.split('\n');
  const line_of = (name, code) => {
    const start = lines.findIndex(line => line.includes(`"${name}"`));
    const text = lines.findIndex((line, n) => n > start && line.includes(`"${code}"`));
    return `${where}:${1 + (code ? Math.max(start, text) : start)}`;
  };
  return Object.entries(JSON.parse(source)).map(([name, texts]) => ({
    name,
    texts,
    line: code => line_of(name, code),
  }));
}

const fault = (name, where, what) => ({
  name,
  where,
  plan() {
    throw new Error(what);
  },
});

/// The two ways to get a line into the game.
function ways({ root, out }) {
  const job = (name, code, { key, write, ...facts }) => ({
    name: file_of(name, code),
    ...facts,
    plan: () => ({
      key: key(),
      async make() {
        const target = out(file_of(name, code));
        mkdirSync(dirname(target), { recursive: true });
        await write(target);
        return [target];
      },
    }),
  });
  // Everything that decides how the understudy reads texts is in one folder with the pronunciations.
  const readers = readdirSync(`${root}workshop/voices`).map(file => readFileSync(`${root}workshop/voices/${file}`));
  const reading = digest(manner + readers.join('\n'));
  return {
    recorded: (name, code, { file, hash }) =>
      job(name, code, {
        where: relative(root, file),
        effort: 0,
        fingerprint: hash,
        key: () => hash,
        write: target => copyFileSync(file, target),
      }),
    by_understudy: (name, code, text, facts) =>
      job(name, code, {
        effort: code === 'en' ? 6 : 2,
        fingerprint: digest([reading, code, text].join('\n')),
        ...facts,
        key: () => [manner, JSON.stringify(speakers[code]), spoken(code, text)].join('\n'),
        write: target => speak(code, text, target),
      }),
  };
}

export async function plan({ root, find, assets, out, notes }) {
  const { recorded, by_understudy } = ways({ root, out });
  const wanted = new Set(assets.filter(({ kind }) => kind === 'voice').map(({ name }) => name));
  const written = new Set();
  const jobs = [];
  const table = [];
  for (const file of find('voices.json')) {
    const where = relative(root, file);
    try {
      table.push(...read_table(file, where));
    } catch (error) {
      jobs.push(fault(where, where, error.message));
    }
  }
  // While a table cannot be read, its recordings seem to belong to no line.
  const note = jobs.length ? () => {} : text => notes.push(text);
  const recordings = await read_recordings(table, note, root);
  const waiting = {}; // how many in each language
  for (const { name, texts, line } of table) {
    const called = languages.map(code => (name === 'language_download' ? `${code}/${name}` : name));
    if (!called.some(one => wanted.has(one))) {
      jobs.push(fault(name, line(), 'expected a voice of workshop/assets.tsv'));
      continue;
    }
    called.forEach(one => written.add(one));
    for (const code of Object.keys(texts))
      if (!speakers[code]) jobs.push(fault(name, line(code), `expected a language the game speaks, not "${code}"`));
    for (const code of languages) {
      const recording = recordings.get(recording_of(code, name));
      if (!texts[code]) jobs.push(fault(name, line(), `expected a text in "${code}" too`));
      else if (recording?.text === texts[code]) jobs.push(recorded(name, code, recording));
      else {
        waiting[code] = (waiting[code] ?? 0) + 1;
        jobs.push(by_understudy(name, code, texts[code], { where: line(code) }));
      }
    }
  }
  const counts = Object.entries(waiting).map(([code, count]) => `${code} ${count}`);
  if (counts.length) notes.push(`lines that wait for their recording, spoken by the understudy: ${counts.join(', ')}`);
  for (const row of assets.filter(({ kind, name }) => kind === 'voice' && !written.has(name)))
    jobs.push(
      by_understudy(
        ...(row.name.includes('/language_download') ? ['language_download', row.name.slice(0, 2)] : [row.name, 'en']),
        stand_in(row),
        { where: 'workshop/assets.tsv', stand_in: true },
      ),
    );
  return jobs;
}
