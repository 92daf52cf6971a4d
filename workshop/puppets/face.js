// Faces that blink, chew and feel: eyes, lids and mouths shared by every animal.
import { line, oval, place, shape } from '../lib/shapes.js';

const lash = '#3a2a24';
/// Lashes that can be seen on dark skin, too.
const lash_on = skin => (parseInt(skin.slice(1, 3), 16) < 110 ? '#fbf3ea' : lash);

/// An eye is [x, y, size, rim, skin around it], and wide open. Its pupil is a separate layer, so that the animal can look
/// about.
export const eye = ([x, y, size, rim]) =>
  oval(x, y, size + 1.4, size * 1.28 + 1.4, rim) + oval(x, y, size, size * 1.28, '#fff');
export const pupil = ([x, y, size]) =>
  place(
    oval(0, 0, 0.72, 0.98, lash) +
      oval(0, 0.37, 0.45, 0.49, '#70492f') +
      oval(-0.26, -0.38, 0.28, 0.34, '#fff') +
      oval(0.29, 0.34, 0.13, 0.15, '#fff'),
    { at: [x - 0.03 * size, y + 0.05 * size], scale: size },
  );
/// The bone of the pupils, around the face's middle. They never touch the eye's rim.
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
    line(`M${x - size} ${y + 1} q${size} ${size * 0.9} ${size * 2} 0`, lash_on(skin), size * 0.24),
  happy: ([x, y, size, , skin]) =>
    cover(x, y, size, skin) +
    line(`M${x - size} ${y + size * 0.4} q${size} ${-size * 1.5} ${size * 2} 0`, lash_on(skin), size * 0.27),
  half: ([x, y, size, , skin]) => upper(x, y, size, skin, -0.1, -0.1),
  sad: ([x, y, size, , skin], side) => upper(x, y, size, skin, -0.35 - side * 0.45, -0.35 + side * 0.45),
  sour: ([x, y, size, , skin], side) =>
    cover(x, y, size, skin) +
    line(
      `M${x + side * size} ${y - size * 0.7} L${x - side * size * 0.8} ${y} L${x + side * size} ${y + size * 0.7}`,
      lash_on(skin),
      size * 0.27,
    ),
};
const cover = (x, y, size, skin) => oval(x, y, size + 2, size * 1.28 + 2, skin);
/// The part of the eye above a line from `left` to `right`, both measured from the eye's middle in eye heights.
function upper(x, y, size, skin, left, right) {
  const w = size + 2;
  const h = size * 1.28;
  const a = y + h * left;
  const b = y + h * right;
  return (
    shape(`M${x - w} ${a} A${w} ${h + 2} 0 0 1 ${x + w} ${b} Z`, skin) +
    line(`M${x - w} ${a} L${x + w} ${b}`, lash_on(skin), size * 0.2)
  );
}
export const lid_names = Object.keys(lids);
export const lid = (name, eyes) => eyes.map((one, n) => lids[name](one, n ? 1 : -1)).join('');

/// A mouth is [x, y, half its width, ink].
export const mouths = {
  smile: ([x, y, w, ink]) => line(`M${x - w} ${y} Q${x} ${y + w * 0.74} ${x + w} ${y}`, ink, 3),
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
