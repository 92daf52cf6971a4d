// A mother and her kittens in the barn: they are carried home to their basket, and play hide and seek.
import {
  backdrop,
  box,
  circle,
  darker,
  gradient,
  ground,
  icon,
  inked,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  recolor,
  rows,
  scene,
  shape,
  skeleton,
  things,
} from '#workshop';
import {
  also,
  animals,
  arc,
  four_legged,
  idle,
  jump,
  pieces,
  puppet,
  rest,
  run,
  seat,
  stage,
  together,
  walk,
  wash,
  wave,
  with_skin,
} from '#puppets';

const carrying = 'games/tesk_2/cat/mini3/',
  hiding = 'games/tesk_2/cat/mini3_alt/sprites/';

// --- the mother ----------------------------------------------------------------------------------------------------
/// `feet` is how far below the origin she stands.
const mother = (scale, feet, motions) =>
  puppet('cat', 'upright', { scale, motions, size: [240, 330], feet: [120, 320], origin: [120, 320 - feet] });
const startled = also(rest({ frames: 50 }), t => ({
  body: { move: [0, -26 * arc(t * 2)] },
  ear_left: { turn: -14 },
  ear_right: { turn: 14 },
  show: { mouth: 'open' },
}));
const worried = also(seat({ frames: 90 }), t => ({
  head: { turn: 12 * wave(t, 2) },
  look: { move: [3 * wave(t, 2), 0] },
  show: { lids: 'sad', mouth: 'sad' },
}));
const relieved = also(seat({ frames: 90 }), t => ({
  body: { move: [0, -8 * Math.abs(wave(t, 2))] },
  show: { lids: 'happy', mouth: 'laugh' },
}));

// --- kittens: one skeleton, three drawings, all to the right: sitting, coming, going ----------------------------------
const views = { goes: 'back', comes: 'front', sits: 'upright' };
/// Each act is [view, frames, motion]; `feet` is how far below the origin the kitten stands.
function kitten(acts, feet) {
  const of_view = (view, value) =>
    Object.fromEntries(Object.entries(acts).flatMap(([act, [seen, , motion]]) => value(act, seen === view, motion)));
  return {
    ...stage({
      size: [130, 165],
      origin: [0, 0],
      acts: Object.fromEntries(Object.entries(acts).map(([act, [, frames]]) => [act, frames])),
      cast: Object.entries(views).map(([view, seen]) => ({
        name: view,
        figure: four_legged(animals.cat, seen),
        mirror: view === 'comes',
        at: [0, feet],
        scale: 0.72,
        does: of_view(view, (act, is_seen, motion) => (is_seen ? [[act, motion]] : [])),
        shows: of_view(view, (act, is_seen) => [[act, [[0, is_seen ? 1 : 0]]]]),
      })),
    }),
    corner: [-65, feet - 140],
  };
}
/// The same figure with other colours as its own.
function dyed(figure, colors) {
  const own = new Map(
    with_skin(figure, 'dyed', colors)
      .parts.filter(({ skin }) => skin === 'dyed')
      .map(part => [`${part.slot} ${part.attachment}`, part.svg]),
  );
  return {
    ...figure,
    parts: figure.parts.map(part => ({ ...part, svg: own.get(`${part.slot} ${part.attachment}`) ?? part.svg })),
  };
}
const laughing = { mouth: 'laugh' };
const held = also(rest({ frames: 50 }), t => ({
  feet: { hind_near: { at: [3, 12 + 4 * wave(t, 2)] }, hind_far: { at: [-3, 12 - 4 * wave(t, 2)] } },
  body: { turn: 5 * wave(t) },
  show: { mouth: 'open' },
}));
/// Half over the rim, its front feet reaching for the floor.
const about_to_leave = also(idle({ frames: 90 }), (t, { ahead }) => ({
  head: { turn: 9 * wave(t, 2) },
  body: { move: [0, 5 * Math.abs(wave(t, 2))], turn: ahead * 24 },
  feet: {
    front_near: { at: [ahead * (16 + 5 * wave(t, 2)), 20] },
    front_far: { at: [ahead * (26 - 5 * wave(t, 2)), 12] },
  },
  show: { ...laughing, shadow: null },
}));
const carried = kitten(
  {
    idle: ['sits', 150, seat()],
    action_0: ['comes', 36, jump({ frames: 36, height: 40, face: laughing })],
    action_1: ['goes', 24, walk({ speed: 3, frames: 24 })],
    action_2: ['comes', 24, walk({ speed: 3, frames: 24 })],
    action_3: ['sits', 50, held],
    action_4: ['sits', 60, relieved],
    action_5: ['comes', 90, about_to_leave],
  },
  40,
);
const leap = jump({ frames: 44, height: 50, face: laughing });
/// It can hardly wait to run off.
const eager = {
  frames: 45,
  pose: (t, rig) =>
    together(seat().pose(0, rig, 0), {
      body: { move: [0, -6 * Math.abs(wave(t))] },
      head: { turn: 6 * wave(t) },
      tail: { turn: 16 * wave(t) },
      show: laughing,
    }),
};
const playful = kitten(
  {
    idle: ['sits', 45, eager],
    o1_jump: ['comes', 44, leap],
    o2_jump: ['goes', 44, leap],
    o1_run: ['comes', 30, run({ speed: 4 })],
    o2_run: ['goes', 30, run({ speed: 4 })],
    idle_1: ['comes', 120, wash()],
    idle_2: ['comes', 120, also(wash(), t => ({ head: { turn: -18 * arc(t) } }))],
    go_mother: ['comes', 30, run({ speed: 4, face: laughing })],
  },
  0,
);
/// The pale outline of a missing kitten.
const kitten_trace =
  'M-30 -40 L-28 -66 L-11 -57 Q0 -60 11 -57 L28 -66 L30 -40 Q32 -22 19 -14 L26 34 H-26 L-19 -14 Q-32 -22 -30 -40Z';
const gap =
  shape(kitten_trace, '#ffffff', { opacity: 0.4 }) +
  line(kitten_trace, '#ffffff', 4.5, { 'stroke-dasharray': '9 8' }) +
  [-12, 12].map(x => circle(x, -38, 4.5, '#ffffff')).join('') +
  line('M-7 -24 q3.5 5 7 0 q3.5 5 7 0', '#ffffff', 3);
const coats = { skin_1: {}, skin_2: { grey: 0.85, light: -0.3 }, skin_3: { tint: '#9a5a2e', light: -0.24 } };
const in_coats = figure => ({
  ...figure,
  parts: Object.entries(coats).reduce(
    (parts, [skin, colors]) => [...parts, ...with_skin(figure, skin, colors).parts.filter(part => part.skin === skin)],
    figure.parts,
  ),
});

// --- their basket: the cats lie between its back and its front --------------------------------------------------------
const basket_front = place(props.basket_front(300, '#d99a55', 64), { at: [170, 72] });
const nest = 400 / 340; // larger in the room where there is only the family
const basket_back =
  oval(170, 76, 166, 13, '#22420f', { opacity: 0.18 }) +
  oval(170, 30, 150, 26, '#b97f45', { stroke: '#94643a', 'stroke-width': 4 }) +
  oval(170, 34, 136, 20, '#ff9fb8');

// --- what they hide behind -------------------------------------------------------------------------------------------
const crate =
  Array.from({ length: 5 }, (_, n) =>
    icon(n % 2 ? 'green-apple' : 'red-apple', { at: [28 + n * 29, 34 - (n % 2) * 8], size: 42 }),
  ).join('') +
  box(10, 50, 152, 84, '#9a6a43') +
  [44, 76, 108].map(y => props.plank(4, y, 164, 28, '#dca565')).join('') +
  props.plank(2, 40, 18, 100, '#c98f55') +
  props.plank(152, 40, 18, 100, '#c98f55');
const can =
  line('M132 58 C186 50 180 128 128 122', '#3f9a62', 13) +
  line('M52 96 L12 46', '#4bb075', 17) +
  oval(10, 42, 20, 9, '#8fdcae', { stroke: '#2f7f4e', 'stroke-width': 3, transform: 'rotate(-42 10 42)' }) +
  shape('M44 46 L50 138 Q92 148 134 138 L140 46Z', gradient(['#7ad39d', '#4bb075']), {
    stroke: '#2f7f4e',
    'stroke-width': 3.5,
  }) +
  oval(92, 46, 48, 12, '#2f7f4e') +
  line('M54 44 C62 -4 122 -4 130 44', '#3f9a62', 10) +
  place(things.flower(40, '#ffffff'), { at: [92, 112] });
const bucket = (...look) => place(ground(0, -2, 132) + props.bucket(146, ...look), { at: [85, 190] });
const hideouts = {
  barrier_7: [[170, 220], bucket('#f28a4b', '')],
  barrier_4: [[250, 180], place(inked(things.hay(226)), { at: [125, 170] }), [125, 120]],
  barrier_6: [[170, 220], bucket('#4fa3e3')],
  barrier_1: [[200, 150], place(ground(92, 142, 118) + can, { at: [10, 0] })],
  barrier_2: [[172, 146], ground(86, 138, 170, 14) + crate],
  barrier_5: [[180, 150], ground(90, 141, 178, 16) + icon('toolbox', { at: [90, 73], size: [168, 142] })],
};

// --- the barn, its floor wide enough for all that runs about ----------------------------------------------------------
const jar = (color, lid) =>
  oval(45, 122, 44, 9, '#22420f', { opacity: 0.18 }) +
  box(6, 26, 78, 96, gradient([lighter(color, 0.2), color]), {
    round: 16,
    stroke: darker(color, 0.24),
    'stroke-width': 3,
  }) +
  box(12, 8, 66, 22, lid, { round: 7, stroke: darker(lid, 0.24), 'stroke-width': 3 }) +
  box(20, 56, 50, 38, '#fffaf0', { round: 6 }) +
  circle(45, 75, 11, darker(color, 0.1)) +
  line('M18 40 V104', '#ffffff', 5, { opacity: 0.6 });
/// The places of the jars, as the game counts them: inside a wide view, and out of sight in the others.
const jars_at = rows([14, 66], [105, 124], [95, 66], [85, 66]);
const jars = [
  ['#f2705f', '#ffd05c'],
  ['#ffb13d', '#e4674c'],
  ['#b58ae0', '#ffd05c'],
  ['#8ed07a', '#f7a8c0'],
];

/// Where they climb and scratch: around its foot.
const post = (x, high) =>
  box(x - 11, -high, 22, high, '#e6c08a') +
  line(
    Array.from({ length: Math.floor(high / 9) }, (_, n) => `M${x - 11} ${-6 - n * 9}l22 -4`).join(''),
    '#c99a5c',
    2.5,
  );
const shelf = (x, y, half, color) => box(x - half, y - 13, 2 * half, 13, color, { round: 6 });
const cat_tree =
  ground(0, 0, 170) +
  inked(
    post(-38, 74) +
      post(34, 140) +
      shelf(0, 0, 74, '#6fb7ae') +
      box(-72, -122, 68, 50, '#7cc4ba', { round: 10 }) +
      shelf(34, -136, 42, '#6fb7ae') +
      line('M66 -136V-104', '#c99a5c', 2.5) +
      circle(66, -96, 9, '#f2809a'),
  ) +
  circle(-38, -96, 17, '#4a6f6a');
/// A picture of the whole family, which hangs on the wall.
const family_portrait =
  inked(box(-58, -44, 116, 88, '#a5683c', { round: 8 }) + box(-48, -34, 96, 68, '#fdf0d0', { round: 4 })) +
  icon('cat-face', { at: [-16, -4], size: 46 }) +
  icon('cat-face', { at: [24, 12], size: 30 });

export const kittens = [
  backdrop(
    'games/tesk_2/cat/rm_cat_game3.png',
    scene('barn evening window@642 rug', { land: 'lake', horizon: 204, add: place(cat_tree, { at: [896, 270] }) }),
  ),
  backdrop(
    'games/tesk_2/cat/rm_cat_game5.png',
    scene('barn window@250', {
      land: 'lake',
      horizon: 204,
      wall: '#d8a878',
      add: place(family_portrait, { at: [908, 158] }),
    }),
  ),
  skeleton(
    `${carrying}spr_cat_mini3_cat.json`,
    mother(1.55, 92, { idle: seat(), action_0: startled, action_1: worried, action_2: relieved }),
  ),
  skeleton(`${carrying}spr_cat_mini3_minicat.json`, carried),
  skeleton(`${carrying}spr_cat_mini3_minicat1.json`, dyed(carried, { grey: 0.85 })),
  skeleton(
    `${carrying}spr_cat_mini3_rag.json`,
    pieces({
      size: [400, 94],
      origin: [200, -66],
      pieces: { front: { svg: place(basket_front, { at: [0, 0], scale: nest }) } },
      animations: { idle: {} },
    }),
  ),
  picture(`${carrying}sprites/gap.png`, {
    size: [80, 130],
    origin: [40, 84],
    art: place(gap, { at: [40, 84], scale: 1.16 }),
  }),
  picture(`${carrying}sprites/basket_back.png`, {
    size: [400, 108],
    origin: [200, -66],
    art: place(basket_back, { scale: nest }),
  }),
  jars.map((colors, n) =>
    picture(`${carrying}sprites/banki${n + 1}.png`, {
      size: [90, 132],
      origin: jars_at[n],
      art: jar(...colors),
    }),
  ),

  skeleton(`${hiding}anim_kitty.json`, in_coats(playful)),
  skeleton(`${hiding}mommy_1.json`, mother(1, 44, { idle: seat(), action_1: worried })),
  picture(`${hiding}busket.png`, { size: [340, 80], origin: [170, 40], art: basket_front }),
  picture(`${hiding}basket_back.png`, { size: [340, 92], origin: [170, 40], art: basket_back }),
  // A little softer than the kittens, for whom the child looks.
  Object.entries(hideouts).map(([name, [size, art, origin]]) =>
    picture(`${hiding}${name}.png`, {
      size,
      art: recolor(art, { light: 0.12 }),
      ...(origin && { origin }),
    }),
  ),
];
