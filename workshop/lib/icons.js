// The icon set: 3,800 warm little pictures of food, tools, plants, animals and toys.
import { createRequire } from 'node:module';
import { icon_boxes } from './press.js';
import { inked, mark, recolor } from './shapes.js';

const require = createRequire(import.meta.url);
const set = require('@iconify-json/noto/icons.json');
const { version } = require('@iconify-json/noto/package.json');
let boxes;

export const icon_names = () => Object.keys(set.icons);

/// All names that contain a word: `node -e "import('#workshop').then(w => console.log(w.find_icons('bucket')))"`.
export const find_icons = word => icon_names().filter(name => name.includes(word));

function closest(name) {
  const words = name.split(/[-_ ]/).filter(word => word.length > 2);
  const near = icon_names()
    .filter(other => words.some(word => other.includes(word)))
    .slice(0, 12);
  return near.length ? `close to it are ${near.join(', ')}` : 'find_icons(word) finds them';
}

/// The colour of the gloss that makes an icon look like a sticker. It becomes a soft light.
const gloss = {
  balloon: '#ff847a',
  egg: '#fecc88',
  'green-apple': '#e5dd9f',
  lemon: '#ffebc9',
  pear: '#e4f57d',
  'red-apple': '#ffd2b1',
  'red-heart': '#ff8a80',
};

/// As wide as the outline of everything else that is drawn, and finer on small icons.
const pen = scale => Math.min(2.5, 4 * scale);

/// An icon with the middle of its visible part at `at`, as large as fits into `size` (a number, or width and height).
/// `color` is what recolor() takes. The original icons are too bright and have no outlines, so they are softened and
/// inked.
export function icon(name, { at = [0, 0], size = 100, turn = 0, mirror = false, color, opacity = 1 } = {}) {
  const found = set.icons[name] ?? set.icons[set.aliases[name]?.parent];
  if (!found) throw new Error(`there is no icon '${name}'; ${closest(name)}`);
  boxes ??= icon_boxes(set.icons, version);
  const [x, y, width, height] = boxes[set.icons[name] ? name : set.aliases[name].parent];
  const [fit_x, fit_y] = Array.isArray(size) ? size : [size, size];
  const scale = Math.min(fit_x / width, fit_y / height);

  const matt = found.body.replace(`fill="${gloss[name]}"`, '$& opacity=".35"');
  let body = color ? recolor(matt, color) : matt;
  const own = mark(body); // two icons may use the same id for different things
  body = body.replaceAll(/(\bid="|url\(#|href="#)/g, `$1${own}`);
  const steps = [
    `translate(${at.map(value => +value.toFixed(2)).join(' ')})`,
    turn && `rotate(${turn})`,
    `scale(${+(mirror ? -scale : scale).toFixed(4)} ${+scale.toFixed(4)})`,
    `translate(${-(x + width / 2)} ${-(y + height / 2)})`,
  ];
  const drawn = inked(
    `<g transform="${steps.filter(Boolean).join(' ')}">${body}</g>`,
    pen(scale),
    0.1,
    Math.max(width, height) * scale,
  );
  return opacity < 1 ? `<g opacity="${opacity}">${drawn}</g>` : drawn;
}
