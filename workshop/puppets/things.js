// Things that open, fill, swing, grow or are built: figures made of pieces that come, change and go.
//
//   pieces({
//     size: [300, 200], origin: [150, 100],
//     pieces: { back: { svg }, lid: { svg, at: [150, 40] }, egg: { svg, bone: 'lid', skin: 'red' } },
//     animations: {
//       idle: { has: ['back', 'lid'] },
//       action: { has: ['back', 'lid'], frames: 40, comes: ['egg'], moves: { lid: { turn: [[0, 0], [20, -70]] } } },
//     },
//   })
//
//   pieces   lie from far to near; `at` is the pivot
//   has      pieces that show from the first frame to the last; without it, all
//   comes, goes     pieces that pop up, or shrink away: a list, or { name: frame }
//   blinks   pieces that glimmer at their place, half seen
//   moves    timelines of bones: turn, move, scale, in picture coordinates
//   slots, events, frames (60)    as in lib/skeleton.js
import { outline, place, recolor, rows, unlit } from '../lib/shapes.js';

const listed = (given, frame) =>
  Array.isArray(given) ? Object.fromEntries(given.map(name => [name, frame])) : (given ?? {});

export function pieces({
  size,
  origin = size.map(part => part / 2),
  corner,
  canvas,
  bones = {},
  pieces: all,
  animations,
  parts = [],
  ...rest
}) {
  const names = Object.keys(all);
  const at = name => all[name].at ?? [size[0] / 2 + (corner?.[0] ?? 0), size[1] / 2 + (corner?.[1] ?? 0)];
  const bone_of = name => all[name].bone ?? name;
  const first = Object.values(animations)[0]?.has ?? names;
  const animation = ({ has = names, comes, goes, blinks = [], moves = {}, slots = {}, frames = 60, events }) => {
    const coming = listed(comes, 0);
    const going = listed(goes, 0);
    const shown = new Set([...has, ...blinks, ...Object.keys(going)]);
    const pop = from => [
      ...(from ? rows([0, 0.01, 0.01], [from, 0.01, 0.01]) : [[0, 0.01, 0.01]]),
      [from + 8, 1.16, 1.16, 'smooth'],
      [from + 13, 0.95, 0.95, 'smooth'],
      [from + 17, 1, 1],
    ];
    const vanish = from =>
      rows([0, 1, 1], [from, 1, 1, 'smooth'], [from + 4, 1.1, 1.1, 'smooth'], [from + 12, 0.01, 0.01]);
    const scales = Object.fromEntries([
      ...Object.entries(coming).map(([name, from]) => [bone_of(name), { scale: pop(from) }]),
      ...Object.entries(going).map(([name, from]) => [bone_of(name), { scale: vanish(from) }]),
    ]);
    const visible = name =>
      name in coming
        ? [...(coming[name] ? [[0, null]] : []), [coming[name], name]]
        : name in going
          ? rows([0, name], [going[name] + 13, null])
          : [[0, shown.has(name) ? name : null]];
    const glimmer = {
      color: rows([0, 'ffffff33', 'smooth'], [frames / 2, 'ffffffcc', 'smooth'], [frames, 'ffffff33']),
    };
    return {
      frames,
      ...(events && { events }),
      bones: {
        ...scales,
        ...Object.fromEntries(Object.entries(moves).map(([name, lines]) => [name, { ...scales[name], ...lines }])),
      },
      slots: {
        ...Object.fromEntries(
          names.map(name => [name, { attachment: visible(name), ...(blinks.includes(name) && glimmer) }]),
        ),
        ...slots,
      },
    };
  };
  return {
    size,
    origin,
    corner,
    canvas,
    ...rest,
    bones: {
      ...bones,
      ...Object.fromEntries(
        names
          .filter(name => !all[name].bone)
          .map(name => [name, { at: at(name), ...(all[name].parent && { parent: all[name].parent }) }]),
      ),
    },
    parts: [
      ...names.map(name => ({
        slot: name,
        bone: bone_of(name),
        svg: all[name].svg,
        attachment: name,
        skin: all[name].skin,
        at_rest: first.includes(name),
      })),
      ...parts,
    ],
    animations: Object.fromEntries(Object.entries(animations).map(([name, one]) => [name, animation(one)])),
  };
}

/// A step for built(), with `art` drawn around (0, 0), and the picture that shows it in a panel.
export const step = (art, at, size) => ({ svg: place(art, { at }), at, art, size });
/// The same for a part that the hand shows at the scale `held`: drawn larger, so that it looks as large as its place.
export const in_hand = ({ art, size: [width, height] }, held = 1) => {
  const size = [width, height].map(length => Math.ceil(length / held));
  return {
    size,
    density: Math.min(2, 2 * held),
    art: place(art, { at: size.map(length => length / 2), scale: 1 / held }),
  };
};
export const in_panel = ({ art, size: [width, height] }, [wide, high] = [120, 90]) =>
  place(art, { at: [wide / 2, high / 2], scale: Math.min(wide / width, high / height) * 0.94 });

/// All steps together as they look in the end, around (0, 0) and this wide: for a plan or a thought.
export const as_built = (steps, { size: [width, height], order = steps.map((_, n) => n), first = 0 }, wide) =>
  place(order.map(n => place(steps[n - first].svg, { at: [-width / 2, -height / 2] })).join(''), {
    scale: wide / width,
  });

const rim_of = art => unlit(outline(outline(recolor(art, { light: 1 }), 6), 3, '#ff9d2e'));

/// Something built piece by piece. `steps` are { svg, at, name } in the order of building, from the number `first` on;
/// `base` is there from the start. Gives blink_n (the place of piece n glimmers), install_n (it is put in), idle_n (it
/// stands with pieces up to n) and what `more(all)` adds; `extra` are pieces for those. While a place glimmers it has a
/// rim that shows on any ground, and the bone `next_place` is there. A step that is `still` never swells: water would
/// slide over its banks.
export function built({ base, steps, first = 0, order, names = {}, extra = {}, more = () => ({}), ...figure }) {
  const numbers = steps.map((_, n) => n + first);
  const step_name = n => steps[n - first].name ?? `step_${n}`;
  const rim_name = n => `rim_${n}`;
  const { blink = n => `blink_${n}`, install = n => `install_${n}`, idle = n => `idle_${n}` } = names;
  const swells = (n, scale) => (steps[n - first].still ? {} : { [step_name(n)]: { scale } });
  const up_to = n => [...(base ? ['base'] : []), ...numbers.filter(number => number <= n).map(step_name)];
  const all = {
    ...(base && { base: { svg: base } }),
    ...Object.fromEntries(
      (order ?? numbers).flatMap(n => {
        const step = steps[n - first];
        return [
          [rim_name(n), { svg: rim_of(step.svg), bone: step_name(n) }],
          [step_name(n), step],
        ];
      }),
    ),
  };
  return pieces({
    ...figure,
    bones: { ...figure.bones, next_place: { at: [0, 0] } },
    pieces: { ...all, ...extra },
    animations: {
      ...Object.fromEntries(
        numbers.flatMap(n => [
          [
            blink(n),
            {
              has: [...up_to(n - 1), rim_name(n)],
              blinks: [step_name(n)],
              frames: 60,
              moves: {
                next_place: { move: [[0, ...steps[n - first].at]] },
                ...swells(n, rows([0, 1, 1, 'smooth'], [30, 1.05, 1.05, 'smooth'], [60, 1, 1])),
              },
            },
          ],
          [install(n), { has: up_to(n), frames: 30, moves: swells(n, bounce(0, 0.08)) }],
          [idle(n), { has: up_to(n), frames: 30 }],
        ]),
      ),
      ...more(up_to(Infinity)),
    },
  });
}

/// Something that changes its look step by step: a vessel that fills, a plant that grows, a hoof that is trimmed.
/// `looks` are drawings, each between `behind` and `before`; `idles` and `actions` are the names of the rests and
/// changes.
export function staged({
  looks,
  behind,
  before,
  at,
  idles,
  actions = [],
  frames = 40,
  grows = false,
  extra = {},
  ...figure
}) {
  const look = n => `look_${n}`;
  const around = [...(behind ? ['behind'] : []), ...(before ? ['before'] : [])];
  return pieces({
    ...figure,
    pieces: {
      ...(behind && { behind: { svg: behind } }),
      ...Object.fromEntries(looks.map((svg, n) => [look(n), { svg, at }])),
      ...(before && { before: { svg: before } }),
    },
    animations: {
      ...Object.fromEntries(idles.map((name, n) => [name, { has: [...around, look(n)] }])),
      ...Object.fromEntries(
        actions.map((name, n) => [
          name,
          {
            has: around,
            frames,
            slots: {
              [look(n)]: {
                attachment: rows([0, look(n)], [Math.round(frames * 0.6), null]),
                color: rows([0, 'ffffffff'], [frames * 0.3, 'ffffffff'], [frames * 0.6, 'ffffff00']),
              },
              [look(n + 1)]: {
                attachment: [[0, look(n + 1)]],
                color: rows([0, 'ffffff00'], [frames * 0.45, 'ffffffff']),
              },
            },
            moves: grows
              ? {
                  [look(n + 1)]: {
                    scale: [
                      [0, 0.5, 0.4, 'smooth'],
                      [frames * 0.6, 1.06, 1.12, 'smooth'],
                      [frames * 0.8, 0.98, 0.96, 'smooth'],
                      [frames, 1, 1],
                    ],
                  },
                }
              : {},
          },
        ]),
      ),
      ...extra,
    },
  });
}

// --- timelines -------------------------------------------------------------------------------------------------------
/// Sways for ever.
export const swaying = (degrees, frames = 60) =>
  rows([0, -degrees, 'smooth'], [Math.round(frames / 2), degrees, 'smooth'], [frames, -degrees]);
/// Squashes and stretches at a frame, as soft things do when they are touched.
const bounce = (from = 0, force = 0.12) => [
  [0, 1, 1],
  ...(from ? [[from, 1, 1]] : []),
  [from + 4, 1 + force, 1 - force, 'smooth'],
  [from + 10, 1 - force * 0.6, 1 + force * 0.7, 'smooth'],
  [from + 15, 1 + force * 0.25, 1 - force * 0.25, 'smooth'],
  [from + 20, 1, 1],
];
