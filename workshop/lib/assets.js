// The list of every file that the game asks for: see the head of assets.tsv.
import { existsSync, readFileSync } from 'node:fs';
import { root } from './press.js';

export function read_assets(file = root + 'workshop/assets.tsv') {
  if (!existsSync(file)) return [];
  const [head, ...lines] = readFileSync(file, 'utf8').trimEnd().split('\n').filter(line => !line.startsWith('#'));
  const columns = head.split('\t');
  return lines.map(line => Object.fromEntries(line.split('\t').map((value, n) => [columns[n], value])));
}
