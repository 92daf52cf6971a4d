// What a recipe file exports: a list of pictures, strips, backdrops and skeletons, each with the name of its file.
import { root } from './press.js';

/// The line of the recipe file that called, for error messages: "src/…/art.js:12".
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
/// size     in room units: a number for a square, or [width, height]
/// icon     name of an icon that is fitted into the size; `color`, `turn` and `mirror` work as for icon()
/// art      or your own drawing, with (0, 0) at the top left; a list is joined
/// shadow   true if the picture stands on the ground and throws a flat shadow
/// rim      width of a white rim around everything; [width, colour] for another colour
/// origin   [x, y]; if left out, the middle
/// Without icon or art, a stand-in is drawn.
export const picture = (file, given = {}) => recipe('picture', file, '.png', given);

/// Frames side by side; `frames` is a list of drawings. Everything else is as for a picture.
export const strip = (file, given = {}) => {
  const made = recipe('strip', file, '.png', given);
  if (given.frames !== undefined && !(Array.isArray(given.frames) && given.frames.length))
    throw new Error(`${made.where}: strip '${file}': expected frames: [drawing, drawing, …]`);
  return made;
};

/// The background of a room, drawn by scene(). It is larger than the room on every side, and centred on it. `shown` is
/// the scale at which the room draws it: 0.9 in the older rooms. `exact` keeps lines straight, for example between tiles.
export const backdrop = (file, art, { shown = 1, exact = false } = {}) =>
  recipe('backdrop', file, '.png', { art, shown, exact });

/// A figure that moves: see lib/skeleton.js. `pages` is a name for the page pictures, with # for the number, and
/// `least_pages` is how many there have to be at least.
export const skeleton = (file, figure, given = {}) => recipe('skeleton', file, '.json', { figure, ...given });
