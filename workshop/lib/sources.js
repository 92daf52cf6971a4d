// What a recipe depends on: the file, and all that it imports or names as a URL of its own.
import { createHash } from 'node:crypto';
import { readFileSync, statSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from './press.js';

/// A short name for a long text, that differs when the text does.
export const digest = text => createHash('sha256').update(text).digest('base64url').slice(0, 22);

const { imports } = JSON.parse(readFileSync(root + 'package.json'));
const read = new Map();

/// Its text's hash and the files of this repository that it imports.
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

/// Changes when the file or anything that it imports does; `counts` leaves out some of that.
export function fingerprint(path, counts = () => true) {
  const seen = new Set([path]);
  for (const one of seen)
    file_of(one)
      .found.filter(counts)
      .forEach(other => seen.add(other));
  const hashes = [...seen].sort().map(one => file_of(one).hash);
  return digest(hashes.join(''));
}

/// What of a program's text can change its result: no remarks, no blanks.
export const code_of = text => text.replace(/(^|\s)(\/\/|;;).*/gm, '').replace(/\s+/g, '');
