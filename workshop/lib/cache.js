// Made files, shared by all checkouts on this machine, so that a fresh one need not draw everything again.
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

/// A file that is made again must be a new one: what is written into the old one would reach every checkout.
///
/// Takes from the cache what was made for this key before, or makes it and keeps it there. Gives the files' names in
/// `store`.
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
  } // somebody else was first
  return files;
}

/// Lets go of what no checkout has asked for in a while.
export function tidy() {
  if (!existsSync(cache)) return;
  const old = Date.now() - days_kept * 24 * 3600e3;
  for (const entry of readdirSync(cache))
    if (statSync(join(cache, entry), { throwIfNoEntry: false })?.mtimeMs < old)
      rmSync(join(cache, entry), { recursive: true, force: true });
}
