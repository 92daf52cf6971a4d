// A page of the colouring book: a little story that stands still until it is coloured, then plays.
import { box, line_art, picture, place, rows, shape, skeleton } from '#workshop';
import { afloat, bird, pose_svg, stage, thing } from '#puppets';
import * as toys from './toys.js';

/// How much of a page the frame shows; drawings reach a little beyond it.
export const [width, height] = [830, 430];
export const sky = (color = '#a9dcf7') => ({ name: 'sky', svg: box(-30, -30, width + 60, height + 60, color) });
/// Ground that leads from the height `left` to the height `right` in a gentle wave.
export const land = (left, right = left, color = '#8fcf62', name = 'land') => ({
  name,
  svg: shape(`M-30 ${left} C200 ${left - 50} 520 ${right + 50} 860 ${right} L860 470 L-30 470Z`, color),
});
/// Something that never moves.
export const still = (name, svg, at, given) => ({ name, svg: place(svg, { at, ...given }) });

/// For an animal's start: eyes open, as on the still page, then the motion.
const wakes = (motion, rests = { frames: 60, pose: () => ({}) }) => [
  [14, rests],
  [60, motion],
];
/// An animal with its feet at `at`: first one motion, then another that goes on for ever.
export const animal = (name, figure, at, scale, first, then, more) => ({
  name,
  figure,
  at,
  scale,
  does: { start: wakes(first), idle: then },
  ...more,
});
/// A bird on the water, without the rings around it.
export const swimming = look => {
  const figure = afloat(bird(look));
  return { ...figure, parts: figure.parts.filter(({ slot }) => slot !== 'rings') };
};
/// A hero from heroes/, which has its own motions.
export const hero = (name, { figure, does }, at, scale = 1) => ({ name, figure, at, scale, does });
/// A thing that moves as a whole, with its middle at `at`. It is drawn as if it were 100 units high.
export const item = (name, art, at, size, ...moves) => ({
  name,
  figure: thing(place(art, { scale: size / 100 })),
  at,
  ...Object.assign({}, ...moves),
});

// Movements for items; each ends where it began.
const there_and_back = (far, last) => rows([0, 0, 0, 'smooth'], [last / 2, ...far, 'smooth'], [last, 0, 0]);
export const floats = (x, y) => ({ goes: { start: there_and_back([x, y], 120), idle: there_and_back([x, y], 180) } });
const swings = (degrees, last) =>
  rows([0, 0, 'smooth'], [last / 4, -degrees, 'smooth'], [(last * 3) / 4, degrees, 'smooth'], [last, 0]);
export const sways = (degrees, pivot = [0, 0]) => ({
  turns: { start: swings(degrees, 120), idle: swings(degrees, 180) },
  pivot,
});
/// Keeps turning; after this many degrees it has to look the same as before.
export const turning = degrees => ({
  turns: { start: rows([0, 0], [120, degrees]), idle: rows([0, 0], [180, degrees]) },
});
const spins = turning(36);
/// Drives off the page on one side and comes back in on the other, then shakes on the spot; `way` -1 is to the left.
export const drives = (way = -1) => ({
  goes: {
    start: rows([0, 0, 0, 'in'], [60, way * 900, 0, 'step'], [61, way * -900, 0, 'out'], [120, 0, 0]),
    idle: Array.from({ length: 19 }, (_, n) => [n * 10, 0, n % 2 ? -3 : 0, 'smooth']),
  },
});
/// Up and away, then back from below.
export const flies = {
  goes: {
    start: rows([0, 0, 0, 'in'], [60, 620, -620, 'step'], [61, -620, 620, 'out'], [120, 0, 0]),
    idle: there_and_back([24, -24], 180),
  },
};
/// Hops up at the frame `late`.
export const hops = (high, late) => ({
  goes: {
    start: rows([0, 0, 0], [late, 0, 0, 'out'], [late + 18, 0, -high, 'in'], [late + 36, 0, 0], [120, 0, 0]),
    idle: rows([0, 0, 0], [late, 0, 0, 'out'], [late + 14, 0, -high / 2, 'in'], [late + 28, 0, 0], [180, 0, 0]),
  },
});

/// The drawing of a story: its cast as for stage(), and the rest as for line_art(). "start" begins with the still page.
export const drawn = ({ cast, details }, paint) => {
  const figure = stage({
    size: [width, height],
    canvas: [-60, -60, width + 120, height + 120],
    acts: { start: 120, idle: 180 },
    cast,
  });
  const owners = Object.fromEntries(cast.map(({ name, figure }) => [name, figure ? `${name}_` : name]));
  return line_art(figure, owners, { paint, details });
};
/// The same, in the colours of the original drawings.
const coloured = story => drawn(story, region => drawn_colors(story)[region]);

const known = new WeakMap();
function drawn_colors(story) {
  if (!known.has(story)) known.set(story, drawn(story).regions);
  return known.get(story);
}

/// One moment of a page, fitted into a picture.
const shown = (figure, [wide, high]) =>
  `<svg width="${wide}" height="${high}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">` +
  `${pose_svg(figure, 'start')}</svg>`;

/// All files of page n.
export const page = (story, n) => {
  const name = `coloring_${n}`;
  return [
    skeleton(`games/zuvantic/scenes/anim_scene_${name}.json`, drawn(story), { density: 1.5 }),
    picture(`games/zuvantic/previews/spr_preview_${name}.png`, {
      size: [300, 165],
      art: shown(drawn(story), [300, 165]),
    }),
    picture(`games/daily_rewards/gift/previews/pr_colorings/${name}.png`, {
      size: [600, 333],
      density: 1,
      art: shown(coloured(story), [600, 333]),
    }),
  ];
};

// --- things that many pages use --------------------------------------------------------------------------------------
export const sun = (x, y, size = 80) => item('sun', toys.sun, [x, y], size, spins);
export const cloud = (x, y, size = 150) => item('cloud', toys.cloud, [x, y], size, floats(24, 0));
/// A house with one door and one window, `size` wide. `x`, `y` is the middle of its foot.
export const house = (x, y, size) =>
  still(
    'house',
    box(-42, -62, 84, 62, '#fff1d6') +
      shape('M-54 -58 L0 -106 L54 -58Z', '#e4674c') +
      box(-28, -42, 24, 42, '#a9774a') +
      box(8, -46, 24, 24, '#8fd3ee'),
    [x, y],
    { scale: size / 108 },
  );
