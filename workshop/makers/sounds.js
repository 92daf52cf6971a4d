// Turns recipes of sounds (sounds.js) and music (music.js) into .ogg, in several processes.
import { mkdirSync, readFileSync, readdirSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build_program } from '../lib/press.js';
import { code_of, digest } from '../lib/sources.js';
import { workers } from '../lib/workers.js';

/// Where the game looks for a sound with this name.
export function place(name, kind) {
  if (/^(games|sprites|to_down_load)\//.test(name)) return `${name}.ogg`;
  return `sound/${kind === 'music' && !name.includes('/') ? 'music/' : ''}${name}.ogg`;
}

const render = workers(new URL('../sounds/render.js', import.meta.url));

/// The text of a recipe file and of everything that it imports from its own folder.
function whole_source(file) {
  const source = readFileSync(file, 'utf8');
  const near = [...source.matchAll(/from '(\.\/.*?)'/g)];
  return source + near.map(([, name]) => whole_source(join(dirname(file), name))).join('');
}

/// The line that names a sound, or the line with its name before the number was added.
function line_of(source, name) {
  const lines = source.split('\n');
  const word = name.replace(/^.*\//, '');
  const stem = word.replace(/\d+$/, '');
  const found = [word, stem].map(part => lines.findIndex(line => line.includes(part)));
  return 1 + Math.max(0, ...found);
}

export async function plan({ root, find, assets, out }) {
  const library = ['workshop/sounds', 'workshop/music']
    .flatMap(folder => readdirSync(join(root, folder)).map(file => join(root, folder, file)))
    .sort()
    .map(file => code_of(readFileSync(file, 'utf8')))
    .join('\n');
  const job = ({ name, kind, where, source, file, made_from = '' }) => ({
    name: place(name, kind),
    where,
    effort: kind === 'music' ? 40 : 6,
    fingerprint: digest([library, source, name, made_from].join('\n')),
    stand_in: !file,
    plan: () => ({
      key: [library, code_of(source), name].join('\n') + made_from,
      async make() {
        const target = out(place(name, kind));
        mkdirSync(dirname(target), { recursive: true });
        await render({ file, name, kind, out: target });
        return [target];
      },
    }),
  });

  build_program('orchestra');
  const jobs = [];
  const named = new Map();
  async function read(file, kind) {
    const where = relative(root, file);
    try {
      const source = whole_source(file);
      for (const [name, { made_from }] of Object.entries((await import(pathToFileURL(file))).default)) {
        const here = `${where}:${line_of(source, name)}`;
        if (named.has(name)) throw new Error(`${name} has a recipe already, in ${named.get(name)}`);
        named.set(name, here);
        jobs.push(job({ name, kind, file, source, made_from, where: here }));
      }
    } catch (error) {
      jobs.push({
        name: where,
        where,
        plan() {
          throw error;
        },
      });
    }
  }
  for (const file of find('sounds.js')) if (!file.includes('/makers/')) await read(file, 'effect');
  for (const file of find('music.js')) await read(file, 'music');
  for (const { name, kind } of assets)
    if (['sound', 'music'].includes(kind) && !named.has(name))
      jobs.push(job({ name, kind: kind === 'music' ? 'music' : 'effect', source: '', where: 'workshop/assets.tsv' }));
  return jobs;
}
