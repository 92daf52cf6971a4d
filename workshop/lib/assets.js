// Reads the list of every file that the game asks for; the top of assets.tsv explains its columns.
import { readFileSync } from 'node:fs';
import { root } from './press.js';

/// "idle_{0..2}" gives idle_0, idle_1 and idle_2.
const each = word => {
  const [, before, from, to, after] = word.match(/^(.*?)\{(\d+)\.\.(\d+)\}(.*)$/) ?? [];
  return from === undefined ? [word] : Array.from({ length: to - from + 1 }, (_, n) => `${before}${+from + n}${after}`);
};
const words = text => text.split(' ').filter(Boolean).flatMap(each);
const numbers = text => (text ? text.split(' ').map(Number) : undefined);

function animation(word) {
  const [, name, frames = 60, events] = word.match(/^(\w+)(?::(\d+))?(.*)$/);
  return {
    name,
    frames: Number(frames),
    events: events
      .split('!')
      .slice(1)
      .map(event => {
        const [what, frame] = event.split('@');
        return [Number(frame), what];
      }),
  };
}

/// { kind, name, size, origin, frames, animations: [{ name, frames, events }], parts: [['slot', 'item'], …], about }
export function read_assets(file = root + 'workshop/assets.tsv') {
  const lines = readFileSync(file, 'utf8')
    .trimEnd()
    .split('\n')
    .filter(line => !line.startsWith('#'));
  return lines.slice(1).map(line => {
    const [kind, name, size, origin, frames, animations, parts, about] = line.split('\t');
    return {
      kind,
      name,
      about,
      size: numbers(size),
      origin: numbers(origin),
      frames: Number(frames) || 1,
      animations: words(animations).map(animation),
      parts: words(parts).map(part => part.split(':')),
    };
  });
}
