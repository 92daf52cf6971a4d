// What a recipe depends on: its own file, and everything that it imports or names in a URL.
import { createHash } from 'node:crypto';
import { readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from './press.js';

/// A short name for a long text. Different texts get different names.
export const digest = text => createHash('sha256').update(text).digest('base64url').slice(0, 22);

const { imports } = JSON.parse(readFileSync(root + 'package.json'));
const read = new Map();

/// The hash of its text, and the files of this repository that it imports.
function file_of(path) {
  if (!read.has(path)) {
    const text = statSync(path, { throwIfNoEntry: false })?.isFile() ? readFileSync(path, 'utf8') : '';
    const found = [...text.matchAll(/\b(?:from |new URL\()'([.#][^']+)'/g)].map(([, name]) =>
      name.startsWith('#') ? join(root, imports[name]) : join(dirname(path), name),
    );
    read.set(path, { hash: createHash('sha256').update(text).digest('hex'), found });
  }
  return read.get(path);
}

/// Changes whenever the file changes, or anything it imports; `counts` can leave out some imports.
export function fingerprint(path, counts = () => true) {
  const seen = new Set([path]);
  for (const one of seen)
    file_of(one)
      .found.filter(counts)
      .forEach(other => seen.add(other));
  const hashes = [...seen].sort().map(one => file_of(one).hash);
  return digest(hashes.join(''));
}

/// The part of a program's text that can change its result: without comments and blanks.
export const code_of = text => text.replace(/(^|\s)(\/\/|;;).*/gm, '').replace(/\s+/g, '');
