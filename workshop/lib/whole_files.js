// Files that appear whole or not at all: each is written beside its place and then renamed, so whoever kills a build
// finds the old file or the new one.
import { copyFileSync, linkSync, mkdirSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

function put(file, write) {
  const draft = file + '.new';
  mkdirSync(dirname(file), { recursive: true });
  rmSync(draft, { force: true });
  write(draft);
  renameSync(draft, file);
  rmSync(draft, { force: true }); // renaming does nothing when both are the same file already
}

export const write_whole = (file, bytes) => put(file, draft => writeFileSync(draft, bytes));

/// Gives a file a second name; on another disk it is copied.
export const link_whole = (from, to) =>
  put(to, draft => {
    try {
      linkSync(from, draft);
    } catch {
      copyFileSync(from, draft);
    }
  });
