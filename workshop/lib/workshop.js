// What build.js and look.js share: they read the recipes, and ask the makers what could be made from them.
//
// A maker is a module in makers/ with
//
//   export function plan(workshop) → [job] or a promise of it
//
//   workshop.recipes    everything that the art.js files export (recipes.js)
//   workshop.assets     the rows of assets.tsv (assets.js)
//   workshop.find(name) all files of that name under src/ and workshop/, for makers that have their own tables
//   workshop.out(name)  where to write a file of the content; the maker has to create the folders
//   workshop.press      draws pictures (press.js)
//   workshop.notes      takes lines that the build shows at its end, for what should be known but is no fault
//   workshop.version    changes whenever the press does; workshop.tools also when the maker of pictures does
//
//   job.name            the file it makes, under the name that the game uses: 'ui/home_button.png'
//   job.where           file and line to show if something goes wrong
//   job.fingerprint     optional: text that changes whenever the key might; plan() is only called if it did
//   job.effort          optional: how long it takes compared with a picture, to show how far the build is
//   job.stand_in        true if it only stands in for missing art, a missing voice or sound
//   job.plan()          → { key, make }: the key is text that changes whenever the result would; make() does the work
//                       and promises the paths it wrote. Only called for jobs that were chosen.
//   job.cells()         optional: [{ label, size, svg }], what a contact sheet shows of it
//
// Several jobs run at once. A fault is an Error whose message says what was expected; the other jobs go on.
import './plain_node.js';
import { existsSync, readFileSync, readdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { read_assets } from './assets.js';
import { build_program, press_version, root, start_press } from './press.js';
import { fingerprint } from './sources.js';
import { write_whole } from './whole_files.js';

const files_under = folder =>
  readdirSync(folder, { withFileTypes: true, recursive: true })
    .filter(entry => entry.isFile())
    .map(entry => join(entry.parentPath ?? entry.path, entry.name))
    .sort();

async function read(file, faults) {
  try {
    const list = (await import(pathToFileURL(file))).default;
    if (!Array.isArray(list)) throw new Error('expected export default [recipe, recipe, …]');
    return list.flat(9).map(recipe => ({ ...recipe, source: file }));
  } catch (error) {
    const line = error.stack?.match(new RegExp(`${file}:\\d+`))?.[0] ?? file;
    faults.push(`${relative(root, line)}: ${error.message}`);
    return [];
  }
}

/// A recipe file's fingerprint without the workshop's code. While it stays the same, so does the list of recipes.
const own_text = file => fingerprint(file, path => !path.startsWith(root + 'workshop/'));

/// Reading a recipe file computes all its animations. To save that time, only the names of its recipes are used if all
/// of them are up to date, or if the file has not changed and makes nothing that was asked for.
function named(file, { files, recipes }, tools, pattern) {
  const now = fingerprint(file) + tools;
  const { own, list } = recipes[relative(root, file)] ?? {};
  const is_made = ({ file: name }) =>
    files[name]?.fingerprint === now && files[name].files.every(each => existsSync(join(store, each)));
  const is_other = ({ file: name }) => !name.includes(pattern);
  if (list && (list.every(is_made) || (own === own_text(file) && list.every(is_other))))
    return list.map(recipe => ({ ...recipe, source: file }));
}

/// What one build remembers for the next: the files it made, and the names of the recipes in each file.
const record = join(root, 'build/made.json');
export const read_record = () => ({
  files: {},
  recipes: {},
  ...(existsSync(record) && JSON.parse(readFileSync(record))),
});
export function write_record(files, all) {
  const recipes = {};
  for (const { source, kind, file, where, empty } of all)
    (recipes[relative(root, source)] ??= { own: own_text(source), list: [] }).list.push({ kind, file, where, empty });
  write_whole(record, JSON.stringify({ files, recipes }));
}

/// Where finished files are kept; content/ and packs/ are filled from here. They are made in another folder.
export const store = join(root, 'build/content');
export const drafts = join(root, 'build/drafts');

/// Opens the workshop for all files whose name contains the pattern; `known` is the record of the last build.
export async function open_workshop(known, pattern) {
  build_program('press');
  const faults = [];
  const sources = [...files_under(join(root, 'src')), ...files_under(join(root, 'workshop'))];
  const find = name => sources.filter(file => file.endsWith('/' + name));
  const version = press_version();
  const tools = version + fingerprint(join(root, 'workshop/makers/pictures.js'));
  const workshop = {
    root,
    find,
    press: start_press(),
    assets: read_assets(),
    out: name => join(drafts, name),
    notes: [],
    version,
    tools,
    recipes: (
      await Promise.all(find('art.js').map(file => named(file, known, tools, pattern) ?? read(file, faults)))
    ).flat(),
  };
  const makers = readdirSync(join(root, 'workshop/makers'))
    .filter(file => file.endsWith('.js'))
    .sort();
  const plans = makers.map(async file => (await import(`../makers/${file}`)).plan(workshop));
  return { workshop, faults, jobs: (await Promise.all(plans)).flat() };
}
