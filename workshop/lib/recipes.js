// What a recipe file exports: a list of pictures, strips, backdrops and skeletons, each with the file it becomes.
import { root } from './press.js';

/// Where in a recipe file the caller stands, for faults: "src/…/art.js:12".
function where() {
  const lines = new Error().stack
    .split('\n')
    .slice(1)
    .filter(line => !line.includes('/workshop/lib/'));
  const [, file, line] = lines[0]?.match(/file:\/\/([^()]+):(\d+):\d+\)?$/) ?? [];
  return file ? `${file.replace(root, '')}:${line}` : 'recipe';
}

const pair = value => (Array.isArray(value) ? value : [value, value]);
const is_pair = value => Array.isArray(value) && value.length === 2 && value.every(Number.isFinite);

function recipe(kind, file, ending, given) {
  const made = { kind, file, where: where(), ...given };
  const expect = (holds, what) => {
    if (!holds) throw new Error(`${made.where}: ${kind} '${file}': expected ${what}`);
  };
  expect(
    typeof file === 'string' && file.endsWith(ending) && !file.startsWith('/'),
    `a file name like 'games/cow/name${ending}'`,
  );
  if (given.size !== undefined)
    expect(
      is_pair(pair(given.size)) && pair(given.size).every(value => value > 0),
      'size: 120 or size: [width, height]',
    );
  if (given.origin !== undefined) expect(is_pair(given.origin), 'origin: [x, y]');
  return made;
}

/// A still picture.
///
///   picture('games/cow/bucket.png', { size: 120, icon: 'bucket', shadow: true })
///   picture('games/cow/sign.png', { size: [200, 90], art: box(0, 0, 200, 90, '#fff', { round: 20 }) + icon(…) })
///
/// size     room units: a number for a square, or [width, height]
/// icon     an icon's name, fitted into the size; with `color`, `turn`, `mirror` as icon() takes them
/// art      or a drawing of your own, from the left top corner; a list is joined
/// shadow   true: the picture stands on the ground and throws a flat shadow
/// rim      a white rim around all, so wide; [width, colour] for another colour
/// origin   [x, y], left out: the middle
/// Without icon and art it becomes a stand-in.
export const picture = (file, given = {}) => recipe('picture', file, '.png', given);

/// Frames side by side, `frames` being a list of drawings. All else as for a picture.
export const strip = (file, given = {}) => {
  const made = recipe('strip', file, '.png', given);
  if (given.frames !== undefined && !(Array.isArray(given.frames) && given.frames.length))
    throw new Error(`${made.where}: strip '${file}': expected frames: [drawing, drawing, …]`);
  return made;
};

/// What fills a room, drawn by scene(); larger than the room on every side, its middle the room's middle. `shown` is
/// the scale at which the room draws it: 0.9 in the older rooms.
export const backdrop = (file, art, { shown = 1 } = {}) => recipe('backdrop', file, '.png', { art, shown });

/// A figure that moves: see lib/skeleton.js. `pages` names the page pictures, # being their number, `least_pages` how
/// many there must be at least.
export const skeleton = (file, figure, given = {}) => recipe('skeleton', file, '.json', { figure, ...given });
