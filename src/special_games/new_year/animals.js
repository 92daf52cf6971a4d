// The animals that wait in the snow and climb into the sled, warmly dressed.
import { box, circle, darker, icon, lighter, line, oval, place, shape, skeleton } from '#workshop';
import { adding, also, animals, arc, between, dance, four_legged, greet, jog, rest, seat, stage, wave } from '#puppets';

const folder = 'games/new_year/sprites/';
export const heads_up = name => -four_legged(animals[name], 'upright').bones.look.at[1];
const wool = {
  sheep: '#4f9fdc',
  dog: '#e5484d',
  cow: '#5fae4a',
  pig: '#4f9fdc',
  horse: '#e5484d',
  cat: '#8a6fd0',
  donkey: '#f0a030',
};

const cap = color =>
  shape('M-34 4 C-36 -40 36 -40 34 4Z', color) +
  [-20, 0, 20].map(x => line(`M${x} -${27 - Math.abs(x) * 0.5} V0`, lighter(color, 0.3), 4)).join('') +
  box(-40, -4, 80, 17, lighter(color, 0.55), { round: 8 }) +
  circle(0, -36, 12, '#ffffff');
const scarf = color =>
  box(-38, -9, 76, 20, color, { round: 10 }) +
  shape('M8 4 L34 4 L38 46 L16 48Z', darker(color, 0.08)) +
  line('M18 46 v7 M26 46 v7 M34 45 v7', color, 4) +
  line('M-26 0 h10 M-6 0 h10', lighter(color, 0.45), 5);
/// A cap that sits between the ears, and a scarf.
export const warm =
  (name, hat = true) =>
  figure => {
    const [x, y] = figure.bones.look.at,
      [nx, ny] = figure.bones.neck.at,
      { size = 1 } = animals[name].head;
    const scarfed = adding(figure, 'body', [
      { slot: 'scarf', bone: 'torso', svg: place(scarf(wool[name]), { at: [nx, ny - 8] }) },
    ]);
    return hat
      ? adding(scarfed, scarfed.parts.some(({ slot }) => slot === 'top') ? 'top' : 'lids', [
          { slot: 'cap', bone: 'head', svg: place(cap(wool[name]), { at: [x, y - 40 * size], scale: size * 0.95 }) },
        ])
      : scarfed;
  };

export const glad = { mouth: 'laugh' };
const shivering = also(rest({ frames: 120 }), t => ({
  body: { move: [1.6 * wave(t, 30), 0] },
  head: { turn: 2 * wave(t, 30) },
  look: { move: [3 * wave(t), 0] },
}));
const snow = (width, high) =>
  shape(
    `M${-width} 22 C${-width * 0.9} ${-high * 0.7} ${-width * 0.4} ${-high} 0 ${-high * 0.8} C${width * 0.5} ${-high * 1.1} ${width * 0.9} ${-high * 0.5} ${width} 22 Q0 38 ${-width} 22Z`,
    '#ffffff',
    { stroke: '#cfe3f3', 'stroke-width': 3 },
  ) +
  oval(-width * 0.4, 4, width * 0.24, 5, '#dcebf7') +
  oval(width * 0.42, 10, width * 0.2, 4, '#dcebf7');
/// What stays behind beside the road.
const left_behind = {
  tree:
    place(icon('wrapped-gift', { size: 62 }), { at: [-92, -22] }) +
    place(icon('christmas-tree', { size: 120 }), { at: [104, -56] }),
  snowman:
    place(icon('snowman-without-snow', { size: 112 }), { at: [-98, -48] }) +
    place(icon('wrapped-gift', { size: 56 }), { at: [98, -18] }),
  lone_tree: place(icon('christmas-tree', { size: 120 }), { at: [104, -56] }),
};
/// The donkey's cart tips over as it leaps off.
const cart =
  place(icon('wrapped-gift', { size: 46 }), { at: [-24, -66], turn: -8 }) +
  place(icon('wrapped-gift', { size: 54 }), { at: [14, -70], turn: 6 }) +
  shape('M-52 -56 L52 -56 L42 -20 L-42 -20Z', '#c98a4f', { stroke: '#8a5a34', 'stroke-width': 3 }) +
  line('M-48 -40 H48', '#a36a38', 3) +
  circle(0, -14, 19, '#8a5a34') +
  circle(0, -14, 12, '#e0b070');

/// `looks`: the looks that this skeleton has. The second one may walk up to meet the sled; the game moves it.
function waiting(name, looks, { capped = true, comes = false, props }) {
  const doing = (what, frames, motion) =>
    looks.map(look => [`type_${look}_${what}`, frames, typeof motion === 'function' ? motion(look) : motion]);
  const acts = [
    ...doing('idle_0', 120, () => shivering),
    ...doing('action_0', 120, look => (comes && look === 1 ? jog({ frames: 40, face: glad }) : greet({ frames: 60 }))),
    ...doing('idle_1', 120, () => dance()),
  ];
  const all = stage({
    size: [320, 290],
    origin: [0, 0],
    acts: Object.fromEntries(acts.map(([act, frames]) => [act, frames])),
    cast: [
      { name: 'props', svg: left_behind[props] },
      {
        name: 'animal',
        at: [0, 4],
        scale: Math.min(1.25, 190 / heads_up(name)),
        figure: warm(name, capped)(four_legged(animals[name], 'upright')),
        does: Object.fromEntries(acts.map(([act, , motion]) => [act, motion])),
      },
      { name: 'snow', svg: snow(150, 26) },
    ],
  });
  const parts = all.parts.map(part => (part.slot.startsWith('animal_') ? { ...part, skin: 'animal' } : part));
  const bones = { ...all.bones, cart6: { at: [-96, 4] } };
  if (name === 'donkey') parts.unshift({ slot: 'cart', bone: 'cart6', svg: place(cart, { at: [-96, 4] }) });
  return { ...all, corner: [-160, -275], parts, bones };
}

/// All fours in the air.
export const leaping = {
  frames: 36,
  every: 2,
  pose: (t, { step, arm }) => ({
    body: { turn: -10 * wave(t, 1) },
    feet: {
      front_near: { at: [0.7 * arm, -1.45 * arm + 5 * wave(t, 3)], turn: 140 },
      front_far: { at: [-0.7 * arm, -1.45 * arm - 5 * wave(t, 3)], turn: -140 },
      hind_near: { at: [step * 0.4 * arc(t), -step * 0.5 * arc(t)], turn: -20 },
      hind_far: { at: [-step * 0.4 * arc(t), -step * 0.5 * arc(t)], turn: 20 },
    },
    show: glad,
  }),
};
/// Plops down, and is pressed together for a moment.
const plop = also(seat({ frames: 40, face: { ...glad, lids: 'happy' } }), t => ({
  body: { move: [0, -14 * arc(between(t, 0.3, 0.65))] },
  torso: { scale: [1 + 0.12 * arc(between(t, 0, 0.35)), 1 - 0.16 * arc(between(t, 0, 0.35))] },
}));
export const riding = also(seat({ face: glad }), t => ({
  body: { turn: 3 * wave(t, 2) },
  head: { turn: 3 * wave(t, 3) },
}));

/// The animal leaps and sits down; the game moves it from the road to its seat.
function seated(name) {
  const all = stage({
    size: [260, 250],
    origin: [0, 0],
    acts: { type_0_action_0: 76, type_1_idle_0: 150 },
    cast: [
      {
        name: 'animal',
        at: [0, 0],
        scale: Math.min(0.86, 160 / heads_up(name)),
        figure: warm(name)(four_legged(animals[name], 'upright')),
        does: {
          type_0_action_0: [
            [36, leaping],
            [40, plop],
          ],
          type_1_idle_0: riding,
        },
      },
    ],
  });
  const parts = all.parts.filter(({ slot }) => slot !== 'animal_shadow');
  return {
    ...all,
    corner: [-130, -230],
    parts: name === 'pig' ? parts.map(part => (part.slot === 'animal_cap' ? { ...part, skin: 'hat' } : part)) : parts,
  };
}

/// For each skeleton by the road: the looks in it, and the things that stand there.
const looks = {
  sheep: [
    [[0], { props: 'tree' }],
    [[1], { props: 'snowman' }],
  ],
  cow: [
    [[0], { props: 'snowman' }],
    [[1], { props: 'tree' }],
  ],
  pig: [
    [[0], { props: 'tree', capped: false }],
    [[1], { props: 'snowman', comes: true }],
  ],
  dog: [[[0, 1], { props: 'tree' }]],
  cat: [[[0, 1], { props: 'snowman', comes: true }]],
  donkey: [[[0, 1], { props: 'lone_tree', comes: true }]],
  horse: [[[0], { props: 'tree' }]],
};
// They are shown smaller than they are drawn.
const density = 1.4;
export const snow_animals = Object.entries(looks).flatMap(([name, files]) => [
  ...files.map(([types, more], n) =>
    skeleton(`${folder}snow_${name}_${n}.json`, waiting(name, types, more), { density }),
  ),
  skeleton(`${folder}snow_${name}_2.json`, seated(name), { density }),
]);
