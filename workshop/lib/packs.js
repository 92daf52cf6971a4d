// Which files ship with the game, and which come later in packs: archives that the game downloads.
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, readdirSync, rmSync, statSync } from 'node:fs';
import { join, relative } from 'node:path';
import { languages } from '../voices/speakers.js';
import { link_whole, write_whole } from './whole_files.js';
import { zip } from './zip.js';

/// All packs that are not installed with the game. A file belongs to the longest path that contains it.
const list = readFileSync(new URL('../../src/assets/pack_list.inc', import.meta.url), 'utf8');
const rows = [...list.matchAll(/^{"([^"]+)"(.*)},$/gm)];
const later = rows.filter(([, , facts]) => !facts.includes('shipped')).map(([, path]) => path);
const foreign = languages.filter(code => code !== 'en').map(code => 'langs/' + code);
const packs = [...later, ...foreign].sort((a, b) => b.length - a.length);

/// "There is no connection" has to be heard even before its language has arrived.
const always_there = /^langs\/..\/language_download\.ogg$/;
export const pack_of = file => (always_there.test(file) ? undefined : packs.find(pack => file.startsWith(pack + '/')));

/// The last file of a pack: once it is there, the pack is complete.
const marker = 'pack.txt';

const files_under = folder =>
  existsSync(folder)
    ? readdirSync(folder, { withFileTypes: true, recursive: true })
        .filter(entry => entry.isFile())
        .map(entry => relative(folder, join(entry.parentPath ?? entry.path, entry.name)))
    : [];

function write_changed(file, bytes) {
  if (!existsSync(file) || !readFileSync(file).equals(Buffer.from(bytes))) write_whole(file, bytes);
}
function link(from, to) {
  if (statSync(from).ino !== statSync(to, { throwIfNoEntry: false })?.ino) link_whole(from, to);
}
function remove_others(folder, kept) {
  for (const file of files_under(folder)) if (!kept.has(file)) rmSync(join(folder, file));
}

/// What a file takes from a disk, which gives its room away in blocks.
const room_for = file => Math.ceil(statSync(file).size / 4096) * 4096;

/// Fills three folders from the store of finished files, { name: hash of what it was made from }: `content` with the
/// files that ship, `archives` with the packs, and `opened` with the same packs as if they had been downloaded already.
export function deliver(store, made, { content, archives, opened, also }) {
  const shipped = new Set();
  const packed = new Map();
  for (const file of Object.keys(made).sort()) {
    const pack = pack_of(file);
    if (pack) packed.set(pack, [...(packed.get(pack) ?? []), file]);
    link(join(store, file), join(pack ? opened : content, file));
    if (!pack) shipped.add(file);
  }
  let versions = '';
  for (const [pack, files] of packed) {
    const version =
      createHash('sha256')
        .update(files.map(file => file + made[file]).join('\n'))
        .digest('hex')
        .slice(0, 16) + '\n';
    const bytes = files.reduce((sum, file) => sum + room_for(join(store, file)), 0);
    versions += `${pack} ${version.trim()} ${bytes}\n`;
    write_changed(join(opened, pack, marker), version);
    const archive = join(archives, pack + '.zip');
    if (existsSync(archive) && readFileSync(archive).includes(version)) continue;
    const entries = files.map(file => [file.slice(pack.length + 1), readFileSync(join(store, file))]);
    write_changed(archive, zip([...entries, [marker, Buffer.from(version)]]));
  }
  // The game checks this list before it starts, and says so if files got lost on the way.
  const sizes = [...shipped].map(file => `${statSync(join(content, file)).size} ${file}\n`).join('');
  for (const [name, text] of Object.entries({ ...also, 'packs.txt': versions, 'sizes.txt': sizes })) {
    write_changed(join(content, name), text);
    shipped.add(name);
  }
  remove_others(content, shipped);
  remove_others(archives, new Set([...packed.keys()].map(pack => pack + '.zip')));
  remove_others(opened, new Set([...packed].flatMap(([pack, files]) => [...files, `${pack}/${marker}`])));
}
