// Data that is written by hand and goes into the content as it is: curves.json, and the particles.json of a folder,
// which becomes particles/FOLDER.json, and the lists that reward cards are dealt from.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, relative } from 'node:path';

export function plan({ find, out, root }) {
  const copy = name => file => ({
    name: name(file),
    where: relative(root, file),
    plan() {
      const text = JSON.stringify(JSON.parse(readFileSync(file)));
      return {
        key: text,
        async make() {
          mkdirSync(dirname(out(name(file))), { recursive: true });
          writeFileSync(out(name(file)), text);
          return [out(name(file))];
        },
      };
    },
  });
  return [
    ...find('curves.json').map(copy(() => 'curves.json')),
    ...find('rews.json').map(copy(() => 'daily_rewards/rews.json')),
    ...find('particles.json').map(copy(file => `particles/${basename(dirname(file))}.json`)),
  ];
}
