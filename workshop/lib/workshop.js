// What build and look have in common: the recipes are read, and the makers say what could be made of them.
//
// A maker is a module in makers/ with
//
//   export function plan(workshop) → [job] or a promise of it
//
//   workshop.recipes    everything that the art.js files export (recipes.js)
//   workshop.assets     the rows of assets.tsv (assets.js)
//   workshop.find(name) all files of that name under src/ and workshop/, for makers with tables of their own
//   workshop.out(name)  where a file of the content is to be written: folders and all are the maker's to make
//   workshop.press      draws pictures (press.js)
//   workshop.version    changes when the press does; workshop.tools when the maker of pictures does, too
//
//   job.name            the file it makes, as the game calls it: 'ui/home_button.png'
//   job.where           file and line that a fault is reported with
//   job.fingerprint     optional: text that differs whenever the key might; while it stays, plan() is not called
//   job.effort          optional: how long it takes, beside a picture's 1, to tell how far the build is
//   job.stand_in        true when it only stands in for art, a voice or a sound that is still to come
//   job.plan()          → { key, make }: the key is text that differs whenever the result would; make() does the work
//                       and returns the paths it wrote, through a promise. Called for chosen jobs only.
//   job.cells()         optional: [{ label, size, svg }], what a contact sheet shows of it
//
// Several jobs are made at once. A fault is an Error whose message says what was expected; all others go on.
import './plain_node.js';
import { existsSync, readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import { read_assets } from './assets.js';
import { build_program, press_version, root, start_press } from './press.js';
import { fingerprint } from './sources.js';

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

/// A recipe file without what the workshop gives it: this tells which recipes there are.
const own_text = file => fingerprint(file, path => !path.startsWith(root + 'workshop/'));

/// Reading a recipe file computes all its animations. It is spared that, and its recipes are only named, when all were
/// made as it stands now, or when it has not changed and makes nothing that is asked for.
function named(file, { files, recipes }, tools, pattern) {
  const now = fingerprint(file) + tools;
  const { own, list } = recipes[file] ?? {};
  const is_made = ({ file: name }) =>
    files[name]?.fingerprint === now && files[name].files.every(each => existsSync(join(store, each)));
  const is_other = ({ file: name }) => !name.includes(pattern);
  if (list && (list.every(is_made) || (own === own_text(file) && list.every(is_other))))
    return list.map(recipe => ({ ...recipe, source: file }));
}

/// What a build remembers for the next one: the files it made, and the names in each recipe file.
const record = join(root, 'build/made.json');
export const read_record = () => ({
  files: {},
  recipes: {},
  ...(existsSync(record) && JSON.parse(readFileSync(record))),
});
export function write_record(files, all) {
  const recipes = {};
  for (const { source, kind, file, where, empty } of all)
    (recipes[source] ??= { own: own_text(source), list: [] }).list.push({ kind, file, where, empty });
  writeFileSync(record, JSON.stringify({ files, recipes }));
}

/// Where made files are kept; content/ and packs/ are filled from here.
export const store = join(root, 'build/content');

/// For files whose name holds the pattern; `known` is the last build's record.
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
    out: name => join(store, name),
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
