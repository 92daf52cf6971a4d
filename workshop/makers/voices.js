// Turns spoken lines (voices.json) into .ogg: English into the game, every other language into its own pack.
import { mkdirSync, readFileSync, readdirSync } from 'node:fs';
import { dirname, relative } from 'node:path';
import { digest } from '../lib/sources.js';
import { languages, speakers, spoken } from '../voices/speakers.js';
import { manner, open_speakers, speak } from '../voices/speak.js';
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

export function plan({ root, find, assets, out }) {
  const wanted = new Set(assets.filter(({ kind }) => kind === 'voice').map(({ name }) => name));
  const written = new Set();
  const fault = (name, where, what) => ({
    name,
    where,
    plan() {
      throw new Error(what);
    },
  });
  // Everything that decides how texts are read is in one folder with the pronunciations.
  const readers = readdirSync(`${root}workshop/voices`).map(file => readFileSync(`${root}workshop/voices/${file}`));
  const reading = digest(manner + readers.join('\n'));
  const job = (name, code, text, where, given) => ({
    name: file_of(name, code),
    where,
    effort: code === 'en' ? 6 : 2,
    fingerprint: digest([reading, code, text].join('\n')),
    ...given,
    plan: () => ({
      key: [manner, JSON.stringify(speakers[code]), spoken(code, text)].join('\n'),
      async make() {
        const target = out(file_of(name, code));
        mkdirSync(dirname(target), { recursive: true });
        await speak(code, text, target);
        return [target];
      },
    }),
  });

  const jobs = [];
  for (const file of find('voices.json')) {
    const where = relative(root, file);
    let table;
    try {
      table = read_table(file, where);
    } catch (error) {
      jobs.push(fault(where, where, error.message));
      continue;
    }
    for (const { name, texts, line } of table) {
      const called = languages.map(code => (name === 'language_download' ? `${code}/${name}` : name));
      if (!called.some(one => wanted.has(one)))
        jobs.push(fault(name, line(), 'expected a voice of workshop/assets.tsv'));
      called.forEach(one => written.add(one));
      for (const code of Object.keys(texts))
        if (!speakers[code]) jobs.push(fault(name, line(code), `expected a language the game speaks, not "${code}"`));
      for (const code of languages)
        jobs.push(
          texts[code]
            ? job(name, code, texts[code], line(code))
            : fault(name, line(), `expected a text in "${code}" too`),
        );
    }
  }
  for (const row of assets.filter(({ kind, name }) => kind === 'voice' && !written.has(name)))
    jobs.push(
      job(
        ...(row.name.includes('/language_download') ? ['language_download', row.name.slice(0, 2)] : [row.name, 'en']),
        stand_in(row),
        'workshop/assets.tsv',
        { stand_in: true },
      ),
    );
  open_speakers();
  return jobs;
}
