// Keeps finished files for all checkouts on this machine, so that a fresh one need not draw everything again.
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, renameSync, rmSync, statSync, utimesSync } from 'node:fs';
import { homedir } from 'node:os';
import { dirname, join, relative } from 'node:path';
import { link_whole, write_whole } from './whole_files.js';

const cache = join(process.env.XDG_CACHE_HOME || join(homedir(), '.cache'), 'tollivane-content');
const days_kept = 14;

/// Takes the files for this key from the cache, or makes them and keeps them there. Returns their names in `store`.
///
/// `make` writes into `drafts`: a file of the store is shared with the cache, so with every checkout, and must never be
/// written into.
export async function made(key, store, drafts, make) {
  const entry = join(cache, createHash('sha256').update(key).digest('hex'));
  const list = join(entry, 'files.json');
  if (existsSync(list)) {
    const files = JSON.parse(readFileSync(list));
    files.forEach((file, n) => link_whole(join(entry, String(n)), join(store, file)));
    utimesSync(entry, new Date(), new Date());
    return files;
  }
  const files = (await make()).map(file => relative(drafts, file));
  for (const file of files) {
    mkdirSync(dirname(join(store, file)), { recursive: true });
    renameSync(join(drafts, file), join(store, file));
  }
  const begun = `${entry}.${process.pid}`;
  files.forEach((file, n) => link_whole(join(store, file), join(begun, String(n))));
  write_whole(join(begun, 'files.json'), JSON.stringify(files));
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
