// Small houses with their animal in the doorway, for the menus.
import { box, clip, darker, gradient, lighter, line, oval, place, rows, shape } from '../lib/shapes.js';
import { fronts } from '../lib/house_fronts.js';
import { stage } from './stage.js';
import { arc, wave } from './timing.js';

const arch = (wide, high) => `M${-wide} 0 V${-high + wide} A${wide} ${wide} 0 0 1 ${wide} ${-high + wide} V0Z`;

/// The dark inside is behind the animal; half a door and the front of the house are in front of it.
const inside = shape(arch(50, 112), gradient(['#5a4034', '#7a5a48']));
/// A fish's home.
const pool =
  shape(arch(50, 112), gradient(['#bfeaf8', '#4fb3e2'])) +
  rows([-30, -50, 4], [30, -76, 5], [24, -48, 3], [-22, -84, 4])
    .map(([x, y, r]) => oval(x, y, r, r, '#ffffff', { opacity: 0.6 }))
    .join('') +
  line('M-36 -30 q-8 -14 0 -24 t0 -22 M38 -30 q8 -10 0 -22', '#5fae4a', 5);
const half_door = door =>
  box(-46, -34, 92, 34, door) +
  [-23, 0, 23].map(x => line(`M${x} -32 V-2`, darker(door, 0.18), 2)).join('') +
  box(-50, -38, 100, 9, lighter(door, 0.15), { round: 4, stroke: darker(door, 0.18), 'stroke-width': 1.5 });
const ground = oval(0, 0, 100, 11, '#22420f', { opacity: 0.22 });

const joy = {
  frames: 120,
  every: 2,
  pose: (t, { arm = 40 }) => ({
    body: { move: [0, -9 * Math.abs(wave(t, 2))], turn: 5 * wave(t, 2) },
    head: { turn: -8 * wave(t, 2) },
    tail: { turn: 16 * wave(t, 4) },
    feet: {
      front_near: { at: [0.7 * arm, -(1.45 + 0.2 * wave(t, 4)) * arm], turn: 130 },
      front_far: { at: [-0.7 * arm, -(1.45 - 0.2 * wave(t, 4)) * arm], turn: -130 },
    },
    show: { mouth: 'laugh', ...(t % 0.5 > 0.3 ? { lids: 'happy' } : {}) },
  }),
};
const sad = {
  frames: 150,
  pose: (t, { arm = 40 }) => ({
    feet: { front_near: { at: [0.2 * arm, -0.5 * arm] }, front_far: { at: [-0.2 * arm, -0.5 * arm] } },
    torso: { scale: [1, 1 + 0.014 * wave(t, 2)] },
    head: { turn: 6 + 3 * wave(t), move: [0, 5 + 1.5 * wave(t, 2)] },
    ear_left: { turn: -18 - 8 * arc((t - 0.5) * 4) },
    ear_right: { turn: 18 },
    show: { lids: t > 0.6 && t < 0.64 ? 'shut' : 'sad', mouth: 'sad' },
  }),
};

/// Removes what would stick out below the house: only the upper half is ever seen.
export const upper_half = (figure, lowest) => ({
  ...figure,
  parts: figure.parts
    .filter(({ slot }) => !(lowest < -90 ? /^(shadow|tail|leg_|hind_|front_)/ : /^(shadow|tail|leg_|hind_)/).test(slot))
    .map(part =>
      /^(body|neck)$/.test(part.slot) ? { ...part, svg: clip(`M-400 -600H400V${lowest}H-400Z`, part.svg) } : part,
    ),
});

/// The house with its animal, as a figure with the animations sad and joy. The animal belongs to the skin `animal`, so
/// that a locked house stands empty; the bone `huge_cloud` floats beside the house, where it hides neither horns nor
/// ears.
///
///   kind     whose house it is, see house_fronts.js
///   figure   the animal upright, without animations
///   head     how far its head's middle is above its feet
///   crown    how far ears or horns rise above that
///   at       where the house's middle is in the room, whose middle is the figure's origin
///   water    the house is full of it
///   mark     how far from `huge_cloud` the game draws the mark of a sad animal, so that it is seen beside the wall
///   moves    { sad, joy } for a figure that these here do not suit;  scale: of the animal
export function home(
  figure,
  {
    at = [0, 0],
    kind,
    door = '#b9794a',
    head = 130,
    crown = 70,
    scale = 0.62,
    moves = { sad, joy },
    size = 1,
    water = false,
    mark = [0, 0],
  } = {},
) {
  const foot = [at[0], at[1] + 82 * size];
  const tall = (head + (crown - 70) * 0.5) * scale;
  const scenery = (name, svg) => ({ name, svg: place(svg, { at: foot, scale: size }) });
  const all = stage({
    size: [210 * size, 180 * size].map(Math.round),
    origin: [0, 0],
    acts: { sad: 150, joy: 120 },
    cast: [
      scenery('ground', ground + (water ? pool : inside)),
      {
        name: 'animal',
        figure: upper_half(figure, Math.round((66 - tall) / scale)),
        does: moves,
        scale: scale * size,
        at: [foot[0], foot[1] + (tall - 72) * size],
      },
      scenery('door', half_door(door)),
      scenery('front', fronts[kind]()),
    ],
  });
  return {
    ...all,
    corner: [foot[0] - 105 * size, foot[1] - 172 * size],
    canvas: [foot[0] - 150 * size, foot[1] - 210 * size, 300 * size, 250 * size],
    bones: {
      ...all.bones,
      huge_cloud: { at: [Math.min(at[0] + 104 * size, 470) - mark[0], at[1] - 22 * size - mark[1]] },
    },
    parts: all.parts.map(part => (part.slot.startsWith('animal_') ? { ...part, skin: part.skin ?? 'animal' } : part)),
  };
}
