// Talks to the press, the program that draws (see press/main.cpp).
import { execFileSync, spawn } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import { createInterface } from 'node:readline';
import { fileURLToPath } from 'node:url';
import { svg_document } from './shapes.js';
import { write_whole } from './whole_files.js';

export const root = fileURLToPath(new URL('../..', import.meta.url));
const folder = root + 'build/press';

/// The workshop's own programs, by the names of their folders.
export const program = name => `${root}build/${name}/${name}`;

/// Compiles one where needed. Whoever wants the same program meanwhile waits until it is whole.
export function build_program(name) {
  const folder = `${root}build/${name}`;
  mkdirSync(folder, { recursive: true });
  const alone = (...words) =>
    execFileSync('flock', [folder, ...words], { cwd: root, stdio: ['ignore', 'pipe', 'inherit'] });
  try {
    alone('tools/configure', `workshop/${name}`, folder);
    alone('ninja', '-C', folder);
  } catch (error) {
    throw new Error(`the ${name} does not build; tools/setup installs what it needs\n${error.stdout ?? error}`);
  }
}

/// By its source: a program built in another folder draws the same.
export function press_version() {
  const hash = createHash('sha256');
  const source = root + 'workshop/press/';
  readdirSync(source)
    .sort()
    .forEach(file => hash.update(readFileSync(source + file)));
  return hash.digest('hex').slice(0, 16);
}

export function start_press() {
  const child = spawn(program('press'), { stdio: ['pipe', 'pipe', 'inherit'] });
  const waiting = new Map();
  let last = 0;
  createInterface({ input: child.stdout }).on('line', line => {
    const { id, fault, ...answer } = JSON.parse(line);
    const { resolve, reject } = waiting.get(id);
    waiting.delete(id);
    if (fault) reject(new Error(fault));
    else resolve(answer);
  });
  child.on('exit', code => waiting.forEach(({ reject }) => reject(new Error(`the press stopped with ${code}`))));
  return {
    ask: job =>
      new Promise((resolve, reject) => {
        waiting.set(++last, { resolve, reject });
        child.stdin.write(JSON.stringify({ id: last, ...job }) + '\n');
      }),
    close: () => child.stdin.end(),
  };
}

/// Asks at once and waits; for the few questions that a recipe has while it is being read.
function ask_now(jobs) {
  if (!existsSync(program('press'))) build_program('press');
  const lines = jobs.map((job, id) => JSON.stringify({ id, ...job })).join('\n');
  const answers = execFileSync(program('press'), { input: lines, maxBuffer: 1 << 28 })
    .toString()
    .trim()
    .split('\n')
    .map(line => JSON.parse(line));
  return answers.sort((a, b) => a.id - b.id);
}

/// Where the visible part of each icon lies, some of it beyond the icon's own frame: measured once, then remembered.
export function icon_boxes(icons, version) {
  const file = `${folder}/icon-boxes-${version}.json`;
  if (existsSync(file)) return JSON.parse(readFileSync(file));
  const names = Object.keys(icons);
  const answers = ask_now(
    names.map(name => ({
      measure: {
        pixels: [320, 320],
        svg: svg_document(icons[name].body, { viewBox: '-16 -16 160 160' }),
      },
    })),
  );
  const boxes = Object.fromEntries(
    names.map((name, n) => [
      name,
      (([x, y, width, height]) => [x / 2 - 16, y / 2 - 16, width / 2, height / 2])(answers[n].ink),
    ]),
  );
  write_whole(file, JSON.stringify(boxes));
  return boxes;
}
