// Finds the recipes, asks the makers for their jobs, and does those whose result would differ from what is there.
//
// A maker is a module in makers/ with
//
//   export function plan(workshop) → [job] or a promise of it
//
//   workshop.recipes    everything that the art.js files export (lib/recipes.js)
//   workshop.assets     the rows of assets.tsv: { kind, name, … }
//   workshop.find(name) all files of that name under src/ and workshop/, for makers with tables of their own
//   workshop.out(name)  where a file of the content is to be written
//   workshop.press      draws pictures (lib/press.js)
//   workshop.version    changes when the press does
//
//   job.name            the file it makes, as the game calls it: 'ui/home_button.png'
//   job.where           file and line that a fault is reported with
//   job.stand_in        true when it only stands in for art, a voice or a sound that is still to come
//   job.plan()          → { key, make }: the key is text that differs whenever the result would; make() does the work
//                       and returns the paths it wrote, through a promise. Called for chosen jobs only.
//
// Several jobs are made at once. A fault is an Error whose message says what was expected; all others go on.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { cpus } from 'node:os';
import { join, relative, resolve } from 'node:path';
import { pathToFileURL } from 'node:url';
import { read_assets } from './lib/assets.js';
import { build_press, press_version, root, start_press } from './lib/press.js';

const usage = 'workshop/build [PATTERN] [--out DIR] [--jobs N]\nPATTERN: only files whose name holds it';

function options(words) {
  const found = { out: join(root, 'content'), jobs: cpus().length, pattern: '' };
  for (let n = 0; n < words.length; n++)
    if (words[n] === '--out') found.out = resolve(words[++n]);
    else if (words[n] === '--jobs') found.jobs = Number(words[++n]);
    else if (words[n].startsWith('-')) throw new Error(usage);
    else found.pattern = words[n];
  return found;
}

const files_under = folder => readdirSync(folder, { withFileTypes: true, recursive: true })
  .filter(entry => entry.isFile()).map(entry => join(entry.parentPath ?? entry.path, entry.name)).sort();

async function read_recipes(files, faults) {
  const lists = await Promise.all(files.map(async file => {
    try {
      const list = (await import(pathToFileURL(file))).default;
      if (!Array.isArray(list)) throw new Error('expected export default [recipe, recipe, …]');
      return list.flat(9);
    } catch (error) {
      const line = error.stack?.match(new RegExp(`${file}:\\d+`))?.[0] ?? file;
      faults.push(`${relative(root, line)}: ${error.message}`);
      return [];
    }
  }));
  return lists.flat();
}

async function main() {
  const { out, jobs: at_once, pattern } = options(process.argv.slice(2)), faults = [], started = Date.now();
  build_press();
  const sources = [...files_under(join(root, 'src')), ...files_under(join(root, 'workshop'))];
  const find = name => sources.filter(file => file.endsWith('/' + name));
  const press = start_press();
  const workshop = { root, find, press, assets: read_assets(), out: name => join(out, name), version: press_version(),
    recipes: await read_recipes(find('art.js'), faults) };

  const makers = await Promise.all(readdirSync(join(root, 'workshop/makers')).filter(file => file.endsWith('.js')).sort()
    .map(file => import(`./makers/${file}`)));
  const jobs = (await Promise.all(makers.map(maker => maker.plan(workshop)))).flat();
  const chosen = jobs.filter(({ name }) => name.includes(pattern));

  const record = join(out, 'made.json'), made = existsSync(record) ? JSON.parse(readFileSync(record)) : {};
  const fresh = (name, key) => made[name]?.key === key && made[name].files.every(file => existsSync(join(out, file)));
  let next = 0, count = 0;
  const work = async () => {
    while (next < chosen.length) {
      const job = chosen[next++];
      try {
        const { key, make } = job.plan(), hash = createHash('sha256').update(key).digest('base64url').slice(0, 22);
        if (fresh(job.name, hash)) continue;
        const files = await make();
        made[job.name] = { key: hash, files: files.map(file => relative(out, file)) };
        count++;
      } catch (error) {
        faults.push(`${job.where}: ${job.name}: ${error.message}`);
      }
    }
  };
  mkdirSync(out, { recursive: true });
  await Promise.all(Array.from({ length: at_once }, work));
  press.close();

  // What no recipe makes any more goes, unless a recipe could not be read.
  const names = new Set(jobs.map(({ name }) => name));
  if (!faults.length) for (const name of Object.keys(made)) if (!names.has(name)) delete made[name];
  const kept = new Set(Object.values(made).flatMap(({ files }) => files));
  if (!faults.length) for (const file of files_under(out))
    if (!kept.has(relative(out, file)) && !['made.json', 'stand_ins.txt'].includes(relative(out, file))) rmSync(file);
  const stand_ins = jobs.filter(job => job.stand_in).map(({ name }) => name).sort();
  writeFileSync(record, JSON.stringify(made));
  writeFileSync(join(out, 'stand_ins.txt'), stand_ins.map(name => name + '\n').join(''));

  faults.forEach(fault => console.error(fault));
  console.log(`${count} of ${chosen.length} made in ${((Date.now() - started) / 1000).toFixed(1)} s` +
    `, ${stand_ins.length} stand-ins remain${faults.length ? `, ${faults.length} faults` : ''}`);
  process.exitCode = faults.length ? 1 : 0;
}

await main().catch(error => { console.error(error.message); process.exit(2); });
