// Data that is written by hand and copied into the content: the particles.json of a folder, which becomes
// particles/FOLDER.json, the lists that reward cards are dealt from, the places where fish hide, and the ants' colony.
// The curves.json of all folders are merged into one.
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { basename, dirname, relative } from 'node:path';

/// No two folders may use the same name for a curve, or somebody's animal would move like another's.
function all_curves(files) {
  const curves = {};
  for (const file of files)
    for (const [name, curve] of Object.entries(JSON.parse(readFileSync(file)))) {
      if (name in curves) throw new Error(`curve ${name} is there twice, once in ${file}`);
      curves[name] = curve;
    }
  return curves;
}

export function plan({ find, out, root }) {
  const data = (name, where, read) => ({
    name,
    where: relative(root, where),
    plan() {
      const text = JSON.stringify(read());
      return {
        key: text,
        async make() {
          mkdirSync(dirname(out(name)), { recursive: true });
          writeFileSync(out(name), text);
          return [out(name)];
        },
      };
    },
  });
  const copy = name => file => data(name(file), file, () => JSON.parse(readFileSync(file)));
  const curves = find('curves.json');
  return [
    ...curves.slice(0, 1).map(file => data('curves.json', file, () => all_curves(curves))),
    ...find('rews.json').map(copy(() => 'daily_rewards/rews.json')),
    ...find('days.json').map(copy(() => 'daily_rewards/days.json')),
    ...find('fish_cookie_pos.json').map(copy(() => 'daily_rewards/fish_cookie_pos.json')),
    ...find('colony.json').map(copy(() => 'games/tesk_4/ant/colony.json')),
    ...find('particles.json').map(copy(file => `particles/${basename(dirname(file))}.json`)),
  ];
}
