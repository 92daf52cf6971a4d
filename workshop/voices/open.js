// Makes the storyteller known to the speech engine.
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, symlinkSync } from 'node:fs';
import { join } from 'node:path';
import { root } from '../lib/press.js';

export const engine_home = join(root, 'build/voices');

function link_all(from, to, but) {
  mkdirSync(to, { recursive: true });
  for (const name of readdirSync(from))
    if (name !== but && !existsSync(join(to, name))) symlinkSync(join(from, name), join(to, name));
}

/// The engine looks for voices in a single folder, so it gets one full of links: to all of its own files, and to ours.
export function open_voices() {
  const given = execFileSync('espeak-ng', ['--version'])
    .toString()
    .match(/Data at: (.*)/)[1]
    .trim();
  const ours = join(engine_home, 'espeak-ng-data');
  link_all(given, ours, 'voices');
  link_all(join(given, 'voices'), join(ours, 'voices'), '!v');
  link_all(new URL('.', import.meta.url).pathname, join(ours, 'voices/!v'));
}
