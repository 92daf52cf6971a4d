// Keeps finished files for all checkouts on this machine, so that a fresh one need not draw everything again.
import { createHash } from 'node:crypto';
import {
  copyFileSync,
  existsSync,
  linkSync,
  mkdirSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
} from 'node:fs';
import { homedir } from 'node:os';
import { dirname, join, relative } from 'node:path';

const cache = join(process.env.XDG_CACHE_HOME || join(homedir(), '.cache'), 'tollivane-content');
const days_kept = 14;

function link(from, to) {
  mkdirSync(dirname(to), { recursive: true });
  rmSync(to, { force: true });
  try {
    linkSync(from, to);
  } catch {
    copyFileSync(from, to);
  } // another disk
}

/// Takes the files for this key from the cache, or makes them and keeps them there. Returns their names in `store`.
///
/// Files are linked, not copied. So when one is made again, delete the old one first: writing into it would change it
/// in every checkout.
export async function made(key, store, make) {
  const entry = join(cache, createHash('sha256').update(key).digest('hex'));
  const list = join(entry, 'files.json');
  if (existsSync(list)) {
    const files = JSON.parse(readFileSync(list));
    files.forEach((file, n) => link(join(entry, String(n)), join(store, file)));
    utimesSync(entry, new Date(), new Date());
    return files;
  }
  const files = (await make()).map(file => relative(store, file));
  const begun = `${entry}.${process.pid}`;
  mkdirSync(begun, { recursive: true });
  files.forEach((file, n) => link(join(store, file), join(begun, String(n))));
  writeFileSync(join(begun, 'files.json'), JSON.stringify(files));
  try {
    renameSync(begun, entry);
  } catch {
    rmSync(begun, { recursive: true });
  } // another build was first
  return files;
}

/// Deletes what no checkout has asked for in a while.
export function tidy() {
  if (!existsSync(cache)) return;
  const old = Date.now() - days_kept * 24 * 3600e3;
  for (const entry of readdirSync(cache))
    if (statSync(join(cache, entry), { throwIfNoEntry: false })?.mtimeMs < old)
      rmSync(join(cache, entry), { recursive: true, force: true });
}
