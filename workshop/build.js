// Makes every file that is missing or out of date, then fills content/ and packs/. Run it as workshop/build.
import { existsSync, mkdirSync, rmSync } from 'node:fs';
import { cpus } from 'node:os';
import { join, resolve } from 'node:path';
import * as cache from './lib/cache.js';
import { deliver } from './lib/packs.js';
import { root } from './lib/press.js';
import { digest } from './lib/sources.js';
import { drafts, open_workshop, read_record, store, write_record } from './lib/workshop.js';

const usage = `workshop/build [PATTERN] [--out DIR] [--jobs N]
  PATTERN     make only files whose name holds it
  --out DIR   fill folders in DIR, not those of the repository
  --jobs N    so many at once; left out: as many as there are cores`;

function options(words) {
  const found = { out: root, jobs: cpus().length, pattern: '' };
  for (let n = 0; n < words.length; n++)
    if (words[n] === '--out') found.out = resolve(words[++n]);
    else if (words[n] === '--jobs') found.jobs = Number(words[++n]);
    else if (words[n].startsWith('-')) throw new Error(usage);
    else found.pattern = words[n];
  return found;
}

/// Tells tools/progress how far the build is.
let told = 0;
function tell(done, total) {
  if (Date.now() - told < 300 && done < total) return;
  told = Date.now();
  console.log(`@pictures and sounds ${done} ${total}`);
}

const is_there = (name, made) => made[name]?.files.every(file => existsSync(join(store, file)));
const may_have_changed = (made, { name, fingerprint }) =>
  !fingerprint || made[name]?.fingerprint !== fingerprint || !is_there(name, made);

/// Does those of the jobs whose key has changed, several at once, and returns how many they were.
async function make(open, made, at_once, faults) {
  // Checkouts that build at the same time start at different jobs, so each finds the others' work in the cache.
  const first = process.pid % Math.max(open.length, 1);
  const total = open.reduce((sum, { effort = 1 }) => sum + effort, 0);
  let next = 0;
  let done = 0;
  let count = 0;
  const worker = async () => {
    while (next < open.length) {
      const { name, where, fingerprint, effort = 1, plan } = open[(first + next++) % open.length];
      try {
        const { key, make } = plan();
        const hash = digest(key);
        if (made[name]?.key !== hash || !is_there(name, made)) {
          made[name] = { key: hash, files: await cache.made(name + hash, store, drafts, make) };
          count++;
        }
        made[name].fingerprint = fingerprint;
      } catch (error) {
        faults.push(`${where}: ${name}: ${error.message}`);
      }
      tell((done += effort), total);
    }
  };
  await Promise.all(Array.from({ length: at_once }, worker));
  return count;
}

/// Deletes files that no recipe makes any more. True if another recipe writes one of them, too: then everything has to
/// be read and made once more.
function forget_old(made, jobs) {
  const names = new Set(jobs.map(({ name }) => name));
  const old = Object.keys(made).filter(name => !names.has(name));
  const gone = new Set(old.flatMap(name => made[name].files));
  for (const file of gone) rmSync(join(store, file), { force: true });
  for (const name of old) delete made[name];
  return Object.values(made).some(({ files }) => files.some(file => gone.has(file)));
}

/// A skeleton brings a picture of its own name, so nothing else may use that name.
function find_doubles(made, faults) {
  const makers = {};
  for (const [name, { files }] of Object.entries(made))
    for (const file of files) {
      if (makers[file]) faults.push(`${file} is made for ${makers[file]} and for ${name}`);
      makers[file] = name;
    }
}

async function main() {
  const { out, jobs: at_once, pattern } = options(process.argv.slice(2));
  const started = Date.now();
  tell(0, 0);
  const known = read_record();
  const made = known.files;
  const { workshop, faults, jobs } = await open_workshop(known, pattern);
  const chosen = jobs.filter(({ name }) => name.includes(pattern));
  mkdirSync(store, { recursive: true });
  // If a recipe could not be read, its files have to stay.
  if (!faults.length && !pattern && forget_old(made, jobs)) {
    workshop.press.close();
    write_record(made, workshop.recipes);
    return main();
  }
  const open = chosen.filter(job => may_have_changed(made, job));
  // A killed build leaves files that the record knows nothing of. The next one must not take them for older work.
  const next = new Set(open.map(({ name }) => name));
  write_record(Object.fromEntries(Object.entries(made).filter(([name]) => !next.has(name))), workshop.recipes);
  // Whoever stops the build keeps what is done.
  for (const end of ['SIGINT', 'SIGTERM'])
    process.once(end, () => {
      write_record(made, workshop.recipes);
      process.exit(1);
    });
  const count = await make(open, made, at_once, faults);
  if (!pattern) find_doubles(made, faults);
  workshop.press.close();
  cache.tidy();
  write_record(made, workshop.recipes);

  const stand_ins = jobs
    .filter(job => job.stand_in)
    .map(({ name }) => name)
    .sort();
  const files = Object.fromEntries(Object.values(made).flatMap(({ key, files }) => files.map(file => [file, key])));
  deliver(store, files, {
    content: join(out, 'content'),
    archives: join(out, 'packs'),
    opened: join(out, 'build/packs'),
    also: stand_ins.length ? { 'stand_ins.txt': stand_ins.join('\n') + '\n' } : {},
  });

  workshop.notes.forEach(note => console.log(note));
  faults.forEach(fault => console.error(fault));
  console.log(
    `${count} of ${chosen.length} made in ${((Date.now() - started) / 1000).toFixed(1)} s` +
      `, ${stand_ins.length} stand-ins remain${faults.length ? `, ${faults.length} faults` : ''}`,
  );
  process.exitCode = faults.length ? 1 : 0;
}

await main().catch(error => {
  console.error(error.message);
  process.exit(2);
});
