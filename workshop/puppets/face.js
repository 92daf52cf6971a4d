// Faces that blink, chew and feel: eyes, lids and mouths shared by every animal.
import { line, oval, place, shape } from '../lib/shapes.js';

const ink = '#3a2a24';
/// The line of a shut eye, which can be seen on dark skin, too.
const line_on = skin => (parseInt(skin.slice(1, 3), 16) < 110 ? '#fbf3ea' : ink);

/// Each kind of animal has its own eyes, drawn by the same pen. For an eye of size 1:
///   white    half its width and height       lean   how far its top leans outwards, in degrees
///   dark     the same of what looks at us    iris   its colour; around a `slit`, where there is one
const kinds = {
  oval: { white: [1, 1.28], dark: [0.74, 1], iris: '#70492f' },
  gentle: { white: [1.02, 1.3], dark: [0.84, 1.1], iris: '#7d5233' },
  almond: { white: [0.98, 1.2], dark: [0.84, 1.04], iris: '#7a4a26', lean: 14 },
  button: { white: [0.82, 0.92], dark: [0.78, 0.88], iris: '#6d4a44' },
  berry: { white: [0.9, 1.16], dark: [0.84, 1.08], iris: '#5c4a58' },
  round: { white: [1.1, 1.16], dark: [0.92, 0.98], iris: '#6f4a34' },
  puppy: { white: [1.08, 1.2], dark: [0.9, 1.02], iris: '#8a5426', lean: -14 },
  cat: { white: [1.1, 1.22], dark: [0.98, 1.1], iris: '#8fd476', slit: [0.74, 0.94], lean: 12 },
  goat: { white: [1.06, 1.2], dark: [0.92, 1.08], iris: '#b9762f', lean: 6 },
  snake: { white: [1, 1.24], dark: [0.86, 1.08], iris: '#b98a1e', lean: 8 },
  hen: { white: [1, 1.04], dark: [0.88, 0.92], iris: '#b8651f' },
  bee: { white: [1.06, 1.42], dark: [0.98, 1.32], iris: '#6b5a3a' },
  pigeon: { white: [1, 1.1], dark: [0.88, 0.98], iris: '#b8642a' },
  turret: { white: [0.96, 1], dark: [0.72, 0.78], iris: '#7a5a2c' },
};

/// An eye is [x, y, size, rim, skin around it, kind], and wide open. Its pupil is a separate layer, so that the animal
/// can look about.
const kind_of = ([x, , , , , name = 'oval']) => {
  const { white, dark, iris, slit, lean = 0 } = kinds[name];
  return { white, dark, iris, slit, turn: Math.sign(x) * lean };
};
export const eye = given => {
  const [x, y, size, rim] = given;
  const { white, turn } = kind_of(given);
  const [w, h] = white.map(part => part * size);
  return place(oval(0, 0, w + 1.4, h + 1.4, rim) + oval(0, 0, w, h, '#fff'), { at: [x, y], turn });
};
export const pupil = given => {
  const [x, y, size] = given;
  const { dark, iris, slit, turn } = kind_of(given);
  const [w, h] = dark;
  const inside = slit
    ? oval(0, 0, w * 0.88, h * 0.9, iris) + oval(0, 0, ...slit, ink)
    : oval(0, h * 0.38, w * 0.62, h * 0.5, iris);
  return place(
    place(oval(0, 0, w, h, ink) + inside, { turn }) +
      oval(-w * 0.36, -h * 0.39, w * 0.39, h * 0.35, '#fff') +
      oval(w * 0.4, h * 0.35, w * 0.18, h * 0.15, '#fff'),
    { at: [x - 0.03 * size, y + 0.04 * size], scale: size },
  );
};
/// The bone of the pupils, around the face's middle. They never leave the eye's rim.
export const gaze = at => ({ parent: 'head', at, most: 2 });
/// The single eye that shows when the head is turned away, and the cheek below it, in the colour of the skin around the
/// eye.
export const turned_eye = ([, ...eye], x) => [x, ...eye];
export const cheek = ([x, y, size, , skin], rosy = true) =>
  oval(x, y, size + 4, size * 1.28 + 4, skin) +
  (rosy ? oval(x - 5, y + size * 2.3, 9, 6, '#ff8fa3', { opacity: 0.45 }) : '');

/// Lids lie over the eye in the colour of the skin around it; `side` is -1 for the left eye, 1 for the right.
const lids = {
  shut: ([x, y, size, , skin]) =>
    cover(x, y, size, skin) +
    line(`M${x - size} ${y + 1} q${size} ${size * 0.9} ${size * 2} 0`, line_on(skin), size * 0.24),
  happy: ([x, y, size, , skin]) =>
    cover(x, y, size, skin) +
    line(`M${x - size} ${y + size * 0.4} q${size} ${-size * 1.5} ${size * 2} 0`, line_on(skin), size * 0.27),
  half: ([x, y, size, , skin]) => upper(x, y, size, skin, -0.1, -0.1),
  sad: ([x, y, size, , skin], side) => upper(x, y, size, skin, -0.35 - side * 0.45, -0.35 + side * 0.45),
  sour: ([x, y, size, , skin], side) =>
    cover(x, y, size, skin) +
    line(
      `M${x + side * size} ${y - size * 0.7} L${x - side * size * 0.8} ${y} L${x + side * size} ${y + size * 0.7}`,
      line_on(skin),
      size * 0.27,
    ),
};
const cover = (x, y, size, skin) => oval(x, y, size * 1.08 + 2, size * 1.28 + 2, skin);
/// The part of the eye above a line from `left` to `right`, both measured from the eye's middle in eye heights.
function upper(x, y, size, skin, left, right) {
  const w = size * 1.08 + 2;
  const h = size * 1.28;
  const a = y + h * left;
  const b = y + h * right;
  const arch = (a + b) / 2 - h * 0.4; // a straight edge looks sullen
  return (
    shape(`M${x - w} ${a} A${w} ${h + 2} 0 0 1 ${x + w} ${b} Q${x} ${arch} ${x - w} ${a}Z`, skin) +
    line(`M${x - w} ${a} Q${x} ${arch} ${x + w} ${b}`, line_on(skin), size * 0.2)
  );
}
export const lid_names = Object.keys(lids);
export const lid = (name, eyes) => eyes.map((one, n) => lids[name](one, n ? 1 : -1)).join('');

/// How a closed mouth smiles, by kind.
const smiles = {
  plain: ([x, y, w, ink]) => line(`M${x - w} ${y} Q${x} ${y + w * 0.74} ${x + w} ${y}`, ink, 3),
  /// Broad, with a dimple at each end.
  broad: ([x, y, w, ink]) =>
    line(
      `M${x - w * 1.2} ${y - 3} Q${x - w} ${y + w * 0.4} ${x} ${y + w * 0.42} ` +
        `Q${x + w} ${y + w * 0.4} ${x + w * 1.2} ${y - 3} ` +
        `M${x - w * 1.34} ${y - 1} l${w * 0.3} -4 M${x + w * 1.34} ${y - 1} l${-w * 0.3} -4`,
      ink,
      3,
    ),
  /// Up on one side, as if it knew something.
  aside: ([x, y, w, ink]) =>
    line(`M${x - w} ${y + 1} Q${x + w * 0.2} ${y + w * 0.8} ${x + w * 1.1} ${y - w * 0.3}`, ink, 3),
  /// Two arcs that hang from the nose.
  paws: ([x, y, w, ink]) =>
    line(
      `M${x - w * 1.1} ${y - w * 0.3} C${x - w} ${y + w * 0.56} ${x - w * 0.2} ${y + w * 0.62} ${x} ${y} ` +
        `C${x + w * 0.2} ${y + w * 0.62} ${x + w} ${y + w * 0.56} ${x + w * 1.1} ${y - w * 0.3}`,
      ink,
      2.8,
    ),
  panting: ([x, y, w, ink]) =>
    shape(
      `M${x - w * 0.4} ${y + w * 0.42} C${x - w * 0.5} ${y + w * 1.3} ${x + w * 0.5} ${y + w * 1.3} ${x + w * 0.4} ${y + w * 0.42} ` +
        `L${x} ${y + w * 0.1}Z`,
      '#ff8d8d',
      { stroke: '#d9616b', 'stroke-width': 1.6 },
    ) +
    line(`M${x} ${y + w * 0.4} v${w * 0.3}`, '#d9616b', 1.8) +
    smiles.paws([x, y, w, ink]),
  toothy: ([x, y, w, ink]) =>
    shape(
      `M${x - w * 0.42} ${y + w * 0.24} h${w * 0.84} v${w * 0.46} q${-w * 0.42} ${w * 0.16} ${-w * 0.84} 0Z`,
      '#fff',
      {
        stroke: ink,
        'stroke-width': 1.2,
      },
    ) +
    line(`M${x} ${y + w * 0.34} v${w * 0.36}`, ink, 1.2) +
    smiles.plain([x, y, w, ink]),
  /// Open a little, from sheer pleasure.
  merry: ([x, y, w, ink]) =>
    shape(
      `M${x - w * 0.8} ${y - 1} Q${x} ${y + w * 0.3} ${x + w * 0.8} ${y - 1} Q${x + w * 0.5} ${y + w * 0.9} ${x} ${y + w * 0.9} Q${x - w * 0.5} ${y + w * 0.9} ${x - w * 0.8} ${y - 1}Z`,
      '#8d3b3b',
    ) +
    oval(x, y + w * 0.62, w * 0.34, w * 0.2, '#ff8d8d') +
    line(`M${x - w} ${y - 2} Q${x} ${y + w * 0.32} ${x + w} ${y - 2}`, ink, 2.8),
};

/// A mouth is [x, y, half its width, ink, kind of smile].
export const mouths = {
  smile: mouth => smiles[mouth[4] ?? 'plain'](mouth),
  laugh: ([x, y, w, ink]) =>
    shape(
      `M${x - w} ${y - 2} Q${x} ${y + 3} ${x + w} ${y - 2} ` +
        `C${x + w} ${y + w * 1.3} ${x - w} ${y + w * 1.3} ${x - w} ${y - 2}Z`,
      '#8d3b3b',
    ) +
    oval(x, y + w * 0.62, w * 0.5, w * 0.3, '#ff8d8d') +
    line(`M${x - w} ${y - 2} Q${x} ${y + 3} ${x + w} ${y - 2}`, ink, 3),
  open: ([x, y, w, ink]) => oval(x, y + 3, w * 0.6, w * 0.55, ink) + oval(x, y + w * 0.4, w * 0.4, w * 0.24, '#ff8d8d'),
  chew: ([x, y, w, ink]) => line(`M${x - w * 0.8} ${y + 3} q${w * 0.4} -4 ${w * 0.8} 0 t${w * 0.8} -1`, ink, 3),
  sad: ([x, y, w, ink]) =>
    line(`M${x - w * 0.8} ${y + w * 0.45} Q${x} ${y - w * 0.3} ${x + w * 0.8} ${y + w * 0.45}`, ink, 3),
  sour: ([x, y, w, ink]) =>
    line(`M${x - w} ${y + 3} q${w * 0.25} -7 ${w * 0.5} 0 t${w * 0.5} 0 t${w * 0.5} 0 t${w * 0.5} 0`, ink, 3),
};
