// The pigeon post: a message pigeon, its cage, and the letter that it carries.
import { backdrop, box, circle, gradient, icon, line, picture, place, props, scene, skeleton } from '#workshop';
import { adding, also, birds, curtain, curtains, hold, pieces } from '#puppets';
import { file, image, seen_twice } from './pigeons.js';

/// A tube on the leg; the bundle goes in when it is posted.
const with_tube = figure => {
  const [x, y] = figure.bones.leg_near_shin.at,
    tube =
      box(x - 9, y - 4, 18, 21, '#f2b035', { round: 6, stroke: '#b97a18', 'stroke-width': 2 }) +
      line(`M${x - 7} ${y + 2} h14`, '#fff0b8', 3);
  const bundle = place(
    box(-6, -17, 12, 34, '#fffdf2', { round: 4, stroke: '#d8c9a0', 'stroke-width': 2 }) +
      line('M-6 0 h12', '#e2604a', 4),
    { at: [x, y - 14] },
  );
  return adding(
    adding({ ...figure, bones: { ...figure.bones, bundle: { parent: 'body', at: [x, y - 14] } } }, 'leg_near_shin', [
      { slot: 'tube', bone: 'leg_near_shin', svg: tube },
    ]),
    'shadow',
    [{ slot: 'bundle', bone: 'bundle', svg: bundle, at_rest: false }],
  );
};
const posting = also(birds.idle({ frames: 70 }), (t, { ahead }, frame) => ({
  bundle: { move: [ahead * 70 * (1 - hold(frame, 0, 30, 90, 99)), -40 * (1 - hold(frame, 8, 44, 90, 99))] },
  head: { turn: ahead * 8 },
  show: frame < 48 ? { bundle: 'bundle' } : { lids: 'happy' },
}));
const postman = { scale: 0.66, size: [130, 130], feet: [65, 122], dress: with_tube };

// --- the letter ----------------------------------------------------------------------------------------------------
function letter() {
  const paper = box(70, 20, 320, 300, '#fffef6', { round: 8, stroke: '#e0d6b8', 'stroke-width': 3 }),
    lines = [70, 106, 142, 178, 214]
      .map((y, n) => line(`M104 ${y} q16 -12 32 0 t32 0 t32 0 t32 0 ${n < 4 ? 't32 0 t32 0 t20 0' : ''}`, '#5a86c9', 6))
      .join('');
  const stamp = place(
    box(-34, -40, 68, 80, '#ffd9d2', { round: 4, stroke: '#e2604a', 'stroke-width': 4, 'stroke-dasharray': '7 5' }) +
      icon('red-heart', { size: 44 }),
    { at: [338, 270], turn: -6 },
  );
  const folded =
    box(110, 100, 240, 140, '#fffef6', { round: 8, stroke: '#e0d6b8', 'stroke-width': 3 }) +
    line('M112 170 H348', '#e0d6b8', 4) +
    place(icon('red-heart', { size: 40 }), { at: [230, 204] });
  const envelope =
    box(90, 84, 280, 174, gradient(['#ffe9b8', '#f6cf86']), { round: 12, stroke: '#cf9f4e', 'stroke-width': 4 }) +
    line('M94 92 L230 190 L366 92', '#cf9f4e', 5) +
    circle(230, 186, 24, '#e2604a', { stroke: '#b23a2a', 'stroke-width': 3 }) +
    place(icon('dove', { size: 28 }), { at: [230, 186] });
  const all = { paper, lines, stamp, folded, envelope },
    has = [['paper'], ['paper', 'lines'], ['paper', 'lines', 'stamp'], ['folded'], ['envelope']];
  const writing = {
    slots: { lines: { attachment: [[0, 'lines']] } },
    moves: {
      lines: {
        scale: [
          [0, 0.02, 1, 'smooth'],
          [60, 1, 1],
        ],
      },
    },
  };
  return pieces({
    size: [460, 340],
    pieces: Object.fromEntries(
      Object.entries(all).map(([name, svg]) => [
        name,
        { svg, at: name === 'lines' ? [104, 140] : name === 'stamp' ? [338, 270] : [230, 170] },
      ]),
    ),
    animations: {
      action_0: { has: [], comes: { paper: 2 }, frames: 40 },
      action_1: { has: ['paper'], frames: 70, ...writing },
      action_2: { has: has[1], comes: { stamp: 6 }, frames: 40 },
      action_3: { has: [], goes: { paper: 0, lines: 0, stamp: 0 }, comes: { folded: 12 }, frames: 50 },
      action_4: { has: [], goes: { folded: 0 }, comes: { envelope: 12 }, frames: 50 },
      ...Object.fromEntries(has.map((names, n) => [`idle_${n}`, { has: names }])),
    },
  });
}

export const post_game = [
  skeleton(
    file(2, 'pigeons'),
    seen_twice(
      { walk: birds.walk({ speed: 1 }), idle: birds.idle(), post: posting, fly: birds.fly({ high: 12 }) },
      postman,
    ),
  ),
  skeleton(file(2, 'bushes'), curtain(curtains.bushes, { covered: 18, frames: 40, events: [[18, 'closed']] }), {
    density: 1.5,
  }),
  skeleton(file(2, 'letter'), letter()),
];
