// What surrounds a page of the colouring book: an easel on a table, paints, a brush.
import {
  backdrop,
  bar,
  box,
  circle,
  gradient,
  line,
  oval,
  picture,
  place,
  random,
  shape,
  soft,
  unlit,
} from '#workshop';

const image = (name, recipe) => picture(`games/zuvantic/imgs/${name}.png`, recipe);
const wood = ['#f3c98b', '#e2ab66'];

// --- the wall: calm, with a few faint strokes, as the page is what counts -------------------------------------------
const next = random('colouring wall');
const pale = ['#ffe3ec', '#e2f3ff', '#fff3cc', '#e4f7dc', '#efe6ff'];
const splashes = Array.from({ length: 26 }, (_, n) => {
  const [x, y, r] = [-180 + next() * 1380, -250 + next() * 1080, 26 + next() * 44];
  return n % 2
    ? circle(x, y, r, pale[n % pale.length], { opacity: 0.8 })
    : line(`M${x - r} ${y} q${r / 2} ${-r} ${r} 0 t${r} 0`, pale[n % pale.length], 16, { opacity: 0.8 });
}).join('');
const wall = box(-188, -263, 1400, 1101, gradient(['#fdf6ea', '#f8ecd8'])) + splashes;

// --- the frame: wood around a hole through which the page is seen ---------------------------------------------------
const hole = 'M20 42 H618 A8 8 0 0 1 626 50 V352 A8 8 0 0 1 618 360 H20 A8 8 0 0 1 12 352 V50 A8 8 0 0 1 20 42Z';
const rim = 'M26 18 H610 A24 24 0 0 1 634 42 V341 A22 22 0 0 1 612 363 H24 A22 22 0 0 1 2 341 V42 A24 24 0 0 1 26 18Z';
const frame =
  shape(`${rim} ${hole}`, gradient(wood), { 'fill-rule': 'evenodd', stroke: '#b77e41', 'stroke-width': 2.5 }) +
  line('M30 24 H606', '#ffe2b3', 4, { opacity: 0.8 });

// --- paints ---------------------------------------------------------------------------------------------------------
const panel =
  box(3, 6, 224, 442, '#a8703a', { round: 34 }) +
  box(3, 2, 224, 440, gradient(wood), { round: 34, stroke: '#b77e41', 'stroke-width': 2 }) +
  box(12, 11, 206, 422, '#fff7e6', { round: 27 });
const pot = 'M28 3 C44 3 53 12 53 25 C53 38 43 47 28 47 C13 47 3 38 3 25 C3 12 12 3 28 3Z';
const at_rest =
  shape(pot, 'none', { stroke: '#00000026', 'stroke-width': 2.5 }) +
  oval(19, 14, 8, 4, '#ffffff', { opacity: 0.6, transform: 'rotate(-24 19 14)' });
const chosen =
  shape('M33 3 C52 3 63 14 63 30 C63 46 52 57 33 57 C14 57 3 46 3 30 C3 14 14 3 33 3Z', 'none', {
    stroke: '#ffffff',
    'stroke-width': 6,
  }) +
  shape('M33 3 C52 3 63 14 63 30 C63 46 52 57 33 57 C14 57 3 46 3 30 C3 14 14 3 33 3Z', 'none', {
    stroke: '#ff8a1f',
    'stroke-width': 4.5,
  }) +
  line('M22 31 L30 39 L45 21', '#ffffff', 9) +
  line('M22 31 L30 39 L45 21', '#ff8a1f', 5);

// --- the brush: its hair wears the chosen colour --------------------------------------------------------------------
const leaning = art => place(art, { at: [65, 65], turn: 38 });
const brush = leaning(
  soft('M-6 -58 L6 -58 L8 4 L-8 4Z', '#f4695b', 4) +
    line('M-3 -54 L-3 0', '#ffb1a6', 3) +
    box(-11, 4, 22, 18, gradient(['#eef1f5', '#a9b3bf']), { round: 3 }),
);
const hair = leaning(
  shape('M-11 22 C-17 36 -12 48 2 60 C10 48 16 36 11 22Z', '#ffffff', { stroke: '#d8d8d8', 'stroke-width': 1.5 }),
);

export default [
  backdrop('games/zuvantic/imgs/background.png', wall),
  image('spr_coloring_frame', { size: [636, 365], art: frame }),
  image('spr_coloring_palet', { size: [230, 450], art: unlit(panel) }),
  image('color_button', { size: [56, 50], art: shape(pot, '#ffffff') }),
  image('inactive_color', { size: [56, 50], art: at_rest }),
  image('spr_paint_outline', { size: [66, 60], art: chosen }),
  image('brushes_paints', { size: [130, 130], art: brush }),
  image('overlay_paint', { size: [130, 130], art: hair }),
  image('spr_progress_back', { size: [400, 50], art: place(bar([400, 34]), { at: [0, 8] }) }),
  image('spr_progress_front', { size: [380, 42], art: place(bar([380, 22], { fill: '#7ac74c' }), { at: [0, 10] }) }),
];
