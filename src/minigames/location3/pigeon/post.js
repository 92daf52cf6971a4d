// The pigeon post: a message pigeon, its cage, and the letter that it carries.
import {
  backdrop,
  box,
  circle,
  gradient,
  icon,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
  unlit,
} from '#workshop';
import { adding, also, bird, birds, curtain, curtains, hold, looks, pieces } from '#puppets';
import { file, image, seen_twice } from './pigeons.js';
import { around_window, frame, outside } from './window.js';

/// A golden tube on the leg; the rolled-up letter goes into it.
const with_tube = figure => {
  const [x, y] = figure.bones.leg_near_shin.at,
    gold = { stroke: '#a8741c', 'stroke-width': 3 },
    tube = place(
      oval(0, -22, 17, 7, '#7a5216', gold) +
        shape('M-17 -22 V18 Q-17 33 0 33 Q17 33 17 18 V-22 Q0 -12 -17 -22Z', gradient(['#ffe08a', '#f0b93c']), gold) +
        line('M-16 -6 Q0 3 16 -6 M-16 20 Q0 29 16 20', '#c98f2a', 4) +
        icon('red-heart', { size: 20, at: [0, 8] }),
      { at: [x, y + 9], scale: 1.2 },
    );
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

// --- the cages -----------------------------------------------------------------------------------------------------
const wood = '#d99a5c';
/// The pigeons stand out against a light back wall, with a perch.
const cage_back =
  oval(0, 146, 168, 20, '#22420f', { opacity: 0.2 }) +
  box(-142, -164, 284, 266, gradient(['#bfe6dd', '#a4d6cb']), { round: 6, stroke: '#7fb8ac', 'stroke-width': 4 }) +
  shape('M-142 84 H142 L152 150 H-152Z', gradient(['#e9cf9a', '#f3dfb2'])) +
  [-94, -47, 0, 47, 94].map(x => line(`M${x} -160 V84`, '#93c9bd', 3)).join('') +
  place(props.straws(250, 'cage', 34), { at: [0, 122], opacity: 0.7 }) +
  props.plank(-84, -56, 168, 13, '#b97f45', 7);
/// Thin posts, none of them in front of a face.
const cage_front =
  [-148, 148].map(x => bar(x, 152)).join('') +
  props.plank(-158, 150, 316, 24, wood) +
  place(props.roof(314, 46), { at: [0, -175] });
function bar(x, to) {
  return line(`M${x} -152 V${to}`, '#a8743f', 6) + line(`M${x} -152 V${to}`, '#efcf9c', 3);
}
/// A door's leaf between two upright edges: [x, top, bottom].
function leaf([x, top, low], [to, to_top, to_low]) {
  const outline = `M${x} ${top} L${to} ${to_top} L${to} ${to_low} L${x} ${low}Z`;
  return (
    shape(outline, '#ffffff', {
      'fill-opacity': 0.12,
      stroke: '#a8743f',
      'stroke-width': 7,
      'stroke-linejoin': 'round',
    }) + shape(outline, 'none', { stroke: '#efcf9c', 'stroke-width': 3.5, 'stroke-linejoin': 'round' })
  );
}
const knob = (x, y) => circle(x, y, 7, '#f4695b', { stroke: '#a83c30', 'stroke-width': 2.5 });
const doors = {
  closed: [[126, 94], leaf([8, 8, 86], [118, 8, 86]) + knob(9, 47)],
  middle: [[94, 112], leaf([8, 6, 106], [84, 12, 92]) + knob(10, 56)],
  open: [[118, 98], leaf([12, 10, 88], [108, 6, 92]) + knob(107, 49)],
};
const wanted = place(
  with_tube(bird(looks.white_pigeon))
    .parts.filter(({ slot, at_rest }) => at_rest !== false && slot !== 'shadow')
    .map(({ svg }) => svg)
    .join(''),
  { at: [-8, 46], scale: 0.5 },
);
/// Its perch is 162 above the middle. The sign on it shows which pigeon belongs there: the one with a tube on its leg.
const pole =
  oval(-18, 94, 54, 11, '#22420f', { opacity: 0.22 }) +
  props.plank(-26, -158, 16, 250, '#b97f45', 5) +
  props.plank(-52, 78, 68, 16, '#a8743f', 7) +
  props.plank(-66, -166, 96, 15, wood, 8) +
  place(box(-52, -56, 104, 112, '#fffdf2', { round: 16, stroke: '#c9a86a', 'stroke-width': 5 }) + wanted, {
    at: [-18, -78],
  });

// --- the letter ----------------------------------------------------------------------------------------------------
const sheet = (wide, high) =>
  box(-wide / 2, -high / 2, wide, high, '#fffef6', { round: 8, stroke: '#d8ccaa', 'stroke-width': 3 });
/// Four lines of writing, each with its length.
const waves = [7, 7, 7, 4].map(count => line(`M0 0${' q6 -12 12 0 t12 0'.repeat(count)}`, '#5a86c9', 7));
const line_start = n => [-90, -72 + n * 34];
const heart = place(icon('red-heart', { size: 62 }), { turn: -8 });
const pencil = place(icon('pencil', { size: 110, mirror: true }), { at: [48, -50] });
/// A wooden stamp with a heart underneath.
const stamper =
  circle(0, -42, 17, '#e2604a', { stroke: '#a83a28', 'stroke-width': 3 }) +
  box(-8, -34, 16, 30, '#d99a5c', { stroke: '#9c6a35', 'stroke-width': 3 }) +
  box(-32, -8, 64, 20, '#d99a5c', { round: 6, stroke: '#9c6a35', 'stroke-width': 3 }) +
  box(-28, 12, 56, 8, '#e2604a', { round: 3 });
const envelope =
  box(-120, -76, 240, 152, gradient(['#ffe9b8', '#f6cf86']), { round: 12, stroke: '#cf9f4e', 'stroke-width': 4 }) +
  line('M-114 68 L-20 -4 M114 68 L20 -4', '#cf9f4e', 4) +
  shape('M-116 -72 L0 26 L116 -72Z', '#ffefc9', { stroke: '#cf9f4e', 'stroke-width': 4, 'stroke-linejoin': 'round' }) +
  icon('red-heart', { size: 44, at: [0, 14] });
/// Pigeonholes where letters wait.
const pigeonholes = Array.from({ length: 15 }, (_, n) => {
  const at = [332 + (n % 5) * 80, 62 + Math.floor(n / 5) * 70];
  const letters = [[], [-8, 6], [0], [-12, 0, 10]][(n * 7) % 4];
  return (
    box(at[0] - 36, at[1] - 31, 72, 62, '#a06d40', { round: 5 }) +
    letters.map(x => place(envelope, { at: [at[0] + x, at[1] + 8], scale: 0.21, turn: x })).join('')
  );
}).join('');
const post_office = scene('room', {
  land: 'hills',
  add: box(284, 18, 416, 228, '#d9a066', { round: 12, stroke: '#a06d40', 'stroke-width': 5 }) + pigeonholes,
});
const ribbon_bow = (size = 60) => icon('ribbon', { size });
/// The letter, rolled up and tied.
const roll = place(
  box(-74, -25, 148, 50, gradient(['#fff4d2', '#f3d08a']), { round: 20, stroke: '#cf9f4e', 'stroke-width': 4 }) +
    oval(68, 0, 10, 23, '#ffefc9', { stroke: '#cf9f4e', 'stroke-width': 3 }) +
    box(-12, -27, 24, 54, '#e2604a', { round: 4 }) +
    place(ribbon_bow(58), { at: [0, -12] }),
  { turn: -12 },
);
const blotter =
  box(-190, -158, 380, 316, gradient(['#7fc0a4', '#63a98c']), { round: 22, stroke: '#4a8a6f', 'stroke-width': 5 }) +
  box(-176, -144, 352, 288, 'none', { round: 14, stroke: '#a5dcc4', 'stroke-width': 3, 'stroke-dasharray': '10 8' });
function letter() {
  const middle = [200, 170],
    at = (svg, [x, y] = [0, 0]) => ({
      svg: place(svg, { at: [middle[0] + x, middle[1] + y] }),
      at: [middle[0] + x, middle[1] + y],
    });
  const lines = waves.map((_, n) => `line_${n}`),
    written = ['blotter', 'paper', ...lines],
    rests = [['blotter', 'paper'], written, [...written, 'heart'], ['blotter', 'envelope'], ['blotter', 'roll']];
  const seen = (name, from, to) => ({
    attachment: [
      [0, null],
      [from, name],
      [to, null],
    ].filter(([at]) => at !== Infinity),
  });
  /// The pencil runs along each line, which grows behind it.
  const starts = n => 2 + n * 24,
    ends = n => starts(n) + 20;
  const growing = lines.map((name, n) => [
      name,
      {
        scale: [
          [0, 0.01, 1],
          [starts(n), 0.01, 1],
          [ends(n), 1, 1],
        ],
      },
    ]),
    running = waves.flatMap((_, n) => {
      const [x, y] = line_start(n);
      return [
        [starts(n), x, y],
        [ends(n), x + (n < 3 ? 168 : 96), y, 'smooth'],
      ];
    });
  return pieces({
    size: [400, 340],
    canvas: [-30, -110, 460, 480],
    pieces: {
      blotter: at(unlit(blotter)),
      paper: at(unlit(sheet(256, 236))),
      ...Object.fromEntries(waves.map((wave, n) => [lines[n], at(wave, line_start(n))])),
      heart: at(heart, [70, 74]),
      envelope: at(unlit(envelope)),
      roll: at(place(roll, { scale: 1.3 })),
      pencil: at(pencil),
      stamper: at(place(stamper, { scale: 1.4 }), [70, 60]),
    },
    animations: {
      action_0: { has: ['blotter'], comes: { paper: 2 }, frames: 40 },
      action_1: {
        has: written,
        frames: 100,
        moves: { ...Object.fromEntries(growing), pencil: { move: running } },
        slots: {
          ...Object.fromEntries(lines.map((name, n) => [name, seen(name, starts(n), Infinity)])),
          pencil: seen('pencil', 1, 98),
        },
      },
      action_2: {
        has: written,
        comes: { heart: 20 },
        frames: 50,
        moves: {
          stamper: {
            move: [
              [0, 90, -170, 'smooth'],
              [18, 0, -26, 'smooth'],
              [24, 0, -26, 'smooth'],
              [44, 90, -170],
            ],
          },
        },
        slots: { stamper: seen('stamper', 1, 44) },
      },
      action_3: { has: ['blotter'], goes: ['paper', ...lines, 'heart'], comes: { envelope: 12 }, frames: 50 },
      action_4: { has: ['blotter'], goes: ['envelope'], comes: { roll: 12 }, frames: 50 },
      ...Object.fromEntries(rests.map((has, n) => [`idle_${n}`, { has }])),
    },
  });
}
const things = [
  place(sheet(74, 92), { at: [6, 4], turn: 8 }) + place(sheet(74, 92), { turn: -5 }),
  icon('pencil', { size: 104 }),
  stamper,
  place(envelope, { scale: 0.54 }),
  ribbon_bow(96),
  roll,
];
const plate = oval(0, 0, 72, 70, '#ffffff', { opacity: 0.5 });
const middle = (size, art) => ({ size, art: place(art, { at: size.map(part => part / 2) }) });

export const post_game = [
  backdrop(
    'games/pigeon/rm_pigeon_game2.png',
    scene('yard autumn sun clouds trees fence castle@540', { land: 'hills', horizon: 230, corners: false }),
  ),
  backdrop(image(2, 'post_office'), around_window(post_office)),
  picture(image(2, 'cage_back'), middle([360, 360], unlit(cage_back))),
  picture(image(2, 'cage_front'), middle([360, 400], cage_front)),
  Object.entries(doors).map(([name, [size, art]]) => picture(image(2, `spr_door_${name}`), { size, art })),
  picture(image(2, 'spr_pole'), middle([170, 350], unlit(pole))),
  skeleton(
    file(2, 'pigeons'),
    seen_twice(
      {
        walk: birds.walk({ speed: 1 }),
        idle: birds.idle(),
        post: posting,
        fly: also(birds.fly({ high: 12 }), () => ({ show: { shadow: null } })),
      },
      postman,
    ),
  ),
  skeleton(file(2, 'bushes'), curtain(curtains.bushes, { covered: 18, frames: 40, events: [[18, 'closed']] }), {
    density: 1.5,
  }),
  skeleton(file(2, 'letter'), letter()),
  things.map((art, n) => [
    picture(image(2, `pigeon_2_item_${n}`), middle([180, 144], art)),
    picture(image(2, `pigeon_2_item_${n}_bg`), middle([180, 144], plate)),
  ]),
  picture(image(2, 'window'), middle([270, 260], unlit(outside))),
  picture(image(2, 'window2'), middle([270, 290], frame)),
];
