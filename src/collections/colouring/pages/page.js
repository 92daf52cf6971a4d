// A page of the colouring book: a little story that stands still until it is coloured, then plays.
import { box, ink, line_art, picture, place, shape, skeleton, svg_document } from '#workshop';
import { pose_svg, stage } from '#puppets';

/// What the frame shows of a page; drawings reach a little beyond it.
export const [width, height] = [830, 430];
export const sky = (color = '#a9dcf7') => ({ name: 'sky', svg: box(-30, -30, width + 60, height + 60, color) });
/// Ground from the height `left` to the height `right`, with a gentle wave between.
export const land = (left, right = left, color = '#8fcf62', name = 'land') => ({
  name,
  svg: shape(`M-30 ${left} C200 ${left - 50} 520 ${right + 50} 860 ${right} L860 470 L-30 470Z`, color),
});
/// Something that stands still, at its place.
export const still = (name, svg, at, given) => ({ name, svg: place(svg, { at, ...given }) });

/// Eyes open, as on the still page, then the motion: for an animal's start.
export const wakes = (motion, rests = { frames: 60, pose: () => ({}) }) => [
  [14, rests],
  [60, motion],
];

/// The drawing of a story: its cast as stage() takes it. "start" begins with the still page.
export const drawn = ({ cast, acts = {} }, paint) => {
  const figure = stage({
    size: [width, height],
    canvas: [-60, -60, width + 120, height + 120],
    acts: { start: 120, idle: 180, ...acts },
    cast,
  });
  const owners = Object.fromEntries(cast.map(({ name, figure }) => [name, figure ? `${name}_` : name]));
  return line_art(figure, owners, { paint });
};
/// The same, coloured as its drawings are.
export const coloured = story => drawn(story, region => drawn_colors(story)[region]);

const known = new WeakMap();
function drawn_colors(story) {
  if (!known.has(story)) known.set(story, drawn(story).regions);
  return known.get(story);
}

/// A page's moment, fitted into a picture.
const shown = (figure, [wide, high]) =>
  `<svg width="${wide}" height="${high}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">` +
  `${pose_svg(figure, 'start')}</svg>`;

/// The files of page n.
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
