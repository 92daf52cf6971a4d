// Turns a secret of the museum into pictures: a moving card, the still one that the child puts together from three
// parts, and small ones. The words for it are with the animal's other lines.
import { clip, icon, lands, line, outline, picture, place, recolor, rows, scene, skeleton } from '#workshop';
import { placed, pose_svg, stage, thing } from '#puppets';

const room = [1024, 575],
  middle = [512, 287.5];
/// The part of the room that a card shows; the rest is never seen, so it is not painted.
const seen = [62, -4, 900, 583];
const on_card = 0.68;

const land_of = animal => Object.keys(lands).find(name => lands[name].animals.split(' ').includes(animal));

const parts = [
  'M50 0 L50 50 L0 100 L0 0Z', // in the shapes in which they fly together when they are won
  'M50 0 L100 0 L100 100 L50 50Z',
  'M50 50 L100 100 L0 100Z',
];
const part_of = (art, path, size) =>
  clip(
    path.replace(/\d+/g, share => (share * size) / 100),
    art,
  );

/// The `n`th secret of an animal, counted from 0. `at` names the place (as for scene()), `frames` is how long it lasts,
/// and `best` is the frame that the still shows. Coordinates are those of a room.
export function secret(animal, n, { at: where, cast, frames = 240, best = frames / 2, add, horizon }) {
  const figure = stage({
    size: room,
    origin: middle,
    canvas: seen,
    acts: { action: frames },
    cast: [
      { svg: scene(where, { add, horizon, land: land_of(animal), corners: false }), name: 'scenery', detail: 0.6 },
      ...cast.flat(),
    ],
  });
  const still = pose_svg(figure, 'action', best);
  const fitted = ([width, height], scale) =>
    place(still, { at: [width / 2 - middle[0] * scale, height / 2 - middle[1] * scale], scale });
  const small = fitted([140, 140], 140 / 555);
  const name = `${animal}_${n}`;
  const preview = `games/daily_rewards/facts_preview/animal_facts_${name}`;
  return [
    skeleton(`games/archive/${animal}/preview_${n}.json`, placed(figure, { at: [0, 0], scale: on_card }), {
      density: 1.5,
    }),
    picture(`games/daily_rewards/gift/previews/pr_facts/${name}.png`, {
      size: [600, 333],
      art: fitted([600, 333], 0.67), // all that can be seen, from edge to edge
      density: 1.5,
    }),
    n < 3 ? picture(`${preview}.png`, { size: 140, art: small, density: 1 }) : [],
    parts.map((path, part) =>
      picture(`${preview}_${part}.png`, { size: 140, art: part_of(small, path, 140), density: 1 }),
    ),
  ];
}

// --- who and what takes part -----------------------------------------------------------------------------------------
const in_action = given =>
  Object.fromEntries(
    Object.entries(given).map(([key, value]) => [
      key,
      ['does', 'goes', 'shows', 'turns', 'faces'].includes(key) ? { action: value } : value,
    ]),
  );
/// Somebody who does something: one motion, or several in a row. Options that stage() takes can be added.
export const who = (name, figure, at, does, more = {}) => ({
  scale: 1.35,
  name,
  figure,
  at,
  ...in_action({ does, ...more }),
});
export const prop = (name, svg, at, more = {}) => ({ name, figure: thing(svg), at, ...in_action(more) });

/// Without a shadow, for those in the air.
export const airborne = figure => ({ ...figure, parts: figure.parts.filter(({ slot }) => slot !== 'shadow') });
export const recoated = (figure, coat) => ({
  ...figure,
  parts: figure.parts.map(part =>
    part.svg && !/eyes|pupils|mouth|shadow/.test(part.slot) ? { ...part, svg: recolor(part.svg, coat) } : part,
  ),
});

/// For `shows`: visible from one frame to another.
export const pops = (from, until) => [
  [0, 0],
  [from, 0, 'smooth'],
  [from + 12, 1],
  ...(until
    ? [
        [until, 1, 'smooth'],
        [until + 12, 0],
      ]
    : []),
];
/// Rushes by again and again, so that somebody seems to run. `late` is the share of its way that it starts with.
export const passing = (name, svg, y, { late = 0, frames = 60 } = {}) => {
  const from = Math.round(late * frames);
  const trips = Array.from({ length: Math.ceil(240 / frames) + 1 }, (_, n) => n * frames - from);
  return prop(name, svg, [512, y], {
    goes: [
      [0, -620 + 1240 * late, 0],
      ...trips.flatMap(start => rows([start, -620, 0], [start + frames - 1, 620, 0])).filter(([frame]) => frame > 0),
    ],
  });
};

/// A smell that drifts from one place to another.
const scent = line('M0 0 q20 -26 44 0 t44 0 t44 0', '#b98fd6', 9, { opacity: 0.8 });
export const smelling = ([x, y], [to_x, to_y], until = 170) =>
  [0, 1, 2].map(n =>
    prop(`smell_${n}`, scent, [x, y - n * 34], {
      shows: pops(6 + n * 24, until),
      goes: [
        [0, 0, 0],
        [until, to_x - x, to_y - y],
      ],
    }),
  );

/// With an outline, so that it can be seen at night, too.
const snore = size => outline(recolor(icon('zzz', { size }), { light: 0.2 }), 4);
/// Small signs that rise one after another: hearts, notes, dreams.
export const rising = (name, what, [x, y], { from = 40, count = 3, every = 50, size = 64, aside = 30 } = {}) =>
  Array.from({ length: count }, (_, n) => {
    const start = from + n * every;
    return prop(
      `${name}_${n}`,
      what === 'zzz' ? snore(size) : icon(what, { size }),
      [x + (n % 2 ? aside : -aside / 2), y],
      {
        shows: pops(start, start + 70),
        goes: [
          [0, 0, 0],
          [start, 0, 0],
          [start + 82, aside / 2, -110],
        ],
      },
    );
  });
