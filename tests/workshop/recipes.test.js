// Every skeleton recipe has everything that the game calls by name: see assets.tsv. Run: node --test tests/workshop
import assert from 'node:assert/strict';
import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { test } from 'node:test';
import { read_assets } from '../../workshop/lib/assets.js';
import { compile } from '../../workshop/lib/skeleton.js';

const root = new URL('../..', import.meta.url).pathname;
const files = ['src', 'workshop'].flatMap(folder =>
  readdirSync(join(root, folder), { recursive: true })
    .filter(name => name.endsWith('/art.js'))
    .map(name => join(root, folder, name)),
);
const recipes = (await Promise.all(files.map(file => import(file))))
  .flatMap(({ default: list }) => list.flat(9))
  .filter(({ kind, figure }) => kind === 'skeleton' && figure);
const rows = new Map(read_assets().map(row => [row.name, row]));

function lacks({ skeleton }, { animations, parts }) {
  const has = {
    bone: new Set(skeleton.bones.map(({ name }) => name)),
    slot: new Set(skeleton.slots.map(({ name }) => name)),
    skin: new Set(Object.keys(skeleton.skins)),
    attachment: new Set(Object.values(skeleton.skins).flatMap(Object.values).flatMap(Object.keys)),
  };
  return [
    ...parts.filter(([kind, name]) => !has[kind].has(name)).map(part => part.join(' ')),
    ...animations.flatMap(({ name, frames, events }) => {
      const made = skeleton.animations[name];
      if (!made) return [`animation ${name}`];
      return [
        ...(frames > 60 && made.frames < frames ? [`${frames} frames of ${name}, not ${made.frames}`] : []),
        ...events
          .filter(([, event]) => !made.events?.some(([, own]) => own === event))
          .map(([, event]) => `event ${event} in ${name}`),
      ];
    }),
  ];
}

test('skeletons have the animations, events, bones, slots, skins and attachments that the game asks for', () => {
  const faults = recipes
    .filter(({ file }) => rows.has(file))
    .map(({ file, figure }) => [file, lacks(compile(figure), rows.get(file))])
    .filter(([, missing]) => missing.length);
  assert.equal(faults.map(([file, missing]) => `${file} lacks ${missing.join(', ')}`).join('\n'), '');
});
test('every bone comes after the one it hangs on', () => {
  const early = ({ skeleton: { bones } }) =>
    bones
      .filter(({ parent }, n) => parent && !bones.slice(0, n).some(({ name }) => name === parent))
      .map(({ name }) => name);
  assert.deepEqual(
    recipes.map(({ file, figure }) => [file, early(compile(figure))]).filter(([, names]) => names.length),
    [],
  );
});
test('animations show only what their slots have', () => {
  const missing = ({ skeleton: { skins, animations } }) =>
    Object.entries(animations).flatMap(([name, { slots = {} }]) =>
      Object.entries(slots).flatMap(([slot, { attachment = [] }]) =>
        attachment
          .filter(([, shown]) => shown && !Object.values(skins).some(skin => skin[slot]?.[shown]))
          .map(([, shown]) => `${name}: ${slot} ${shown}`),
      ),
    );
  assert.deepEqual(
    recipes.map(({ file, figure }) => [file, missing(compile(figure))]).filter(([, names]) => names.length),
    [],
  );
});
test('every recipe makes a file that the game asks for', () => {
  assert.deepEqual(
    recipes.filter(({ file }) => !rows.has(file)).map(({ file }) => file),
    [],
  );
});
