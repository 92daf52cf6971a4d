// The animals that wait in the snow and climb into the sled, warmly dressed.
import { box, circle, darker, icon, lighter, line, oval, place, shape, skeleton } from '#workshop';
import { adding, also, animals, dance, four_legged, greet, rest, seat, stage, wave } from '#puppets';

const folder = 'games/new_year/sprites/',
  heads_up = name => -four_legged(animals[name], 'upright').bones.look.at[1];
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
const warm =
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
/// What stays beside the road when the animal has gone: one thing for each of the two looks.
const beside = [
  place(icon('wrapped-gift', { size: 62 }), { at: [-92, -22] }) +
    place(icon('christmas-tree', { size: 120 }), { at: [104, -56] }),
  place(icon('snowman-without-snow', { size: 112 }), { at: [-98, -48] }) +
    place(icon('wrapped-gift', { size: 56 }), { at: [98, -18] }),
];

function waiting(name, types, hat) {
  const acts = Object.fromEntries(
    types.flatMap(type => [
      [`type_${type}_idle_0`, 120],
      [`type_${type}_action_0`, 120],
      [`type_${type}_idle_1`, 120],
    ]),
  );
  const does = Object.fromEntries(
    types.flatMap(type => [
      [`type_${type}_idle_0`, shivering],
      [`type_${type}_action_0`, greet({ frames: 120 })],
      [`type_${type}_idle_1`, dance()],
    ]),
  );
  const all = stage({
    size: [320, 290],
    origin: [0, 0],
    acts,
    cast: [
      { name: 'props', svg: beside[types[0]] },
      {
        name: 'animal',
        at: [0, 4],
        scale: Math.min(1.25, 190 / heads_up(name)),
        figure: warm(name, hat)(four_legged(animals[name], 'upright')),
        does,
      },
      { name: 'snow', svg: snow(150, 26) },
    ],
  });
  const parts = all.parts.map(part => (part.slot.startsWith('animal_') ? { ...part, skin: 'animal' } : part));
  return { ...all, corner: [-160, -275], parts, bones: { ...all.bones, cart6: { at: [-92, 0] } } };
}

/// Jumps in from the roadside and sits down; the sled's front hides its feet.
function seated(name) {
  const high = [
      [0, 90, -10, 'smooth'],
      [24, 40, -96, 'smooth'],
      [46, -60, -58],
      [60, -60, -62],
    ],
    place_in = { at: [0, 0], scale: Math.min(1.1, 165 / heads_up(name)) };
  const all = stage({
    size: [260, 250],
    origin: [0, 0],
    acts: { type_0_action_0: 120, type_1_idle_0: 150 },
    cast: [
      {
        name: 'animal',
        ...place_in,
        figure: warm(name)(four_legged(animals[name], 'upright')),
        does: {
          type_0_action_0: [
            [60, dance()],
            [60, seat({ face: { lids: 'happy', mouth: 'laugh' } })],
          ],
          type_1_idle_0: also(seat(), t => ({ body: { turn: 2 * wave(t, 2) } })),
        },
        goes: { type_0_action_0: high, type_1_idle_0: [[0, -60, -62]] },
      },
    ],
  });
  const parts = all.parts.filter(({ slot }) => slot !== 'animal_shadow');
  return {
    ...all,
    corner: [-200, -240],
    parts: name === 'pig' ? parts.map(part => (part.slot === 'animal_cap' ? { ...part, skin: 'hat' } : part)) : parts,
  };
}

const looks = {
  sheep: [[0], [1]],
  cow: [[0], [1]],
  pig: [[0], [1]],
  dog: [[0, 1]],
  cat: [[0, 1]],
  donkey: [[0, 1]],
  horse: [[0]],
};
export const snow_animals = Object.entries(looks).flatMap(([name, files]) => [
  ...files.map((types, n) =>
    skeleton(`${folder}snow_${name}_${n}.json`, waiting(name, types, name !== 'pig' || n === 1)),
  ),
  skeleton(`${folder}snow_${name}_2.json`, seated(name)),
]);
