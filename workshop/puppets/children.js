// Children: one figure that faces the viewer, with looks that differ in hair, skin and clothes.
import { eye, gaze, lid, lid_names, mouths, pupil } from './face.js';
import { rim, strand } from './pen.js';
import { darker, lighter, line, oval, place, rows, shape } from '../lib/shapes.js';
import { arc, blinking, breath, wave } from './timing.js';
import { together } from './rig.js';

/// Hair behind and in front of a head with radius 40.
const hair = {
  short: color => [
    oval(0, -8, 43, 41, color, rim(color)),
    shape('M-41 -4 C-46 -58 46 -58 41 -4 C30 -8 26 -20 20 -24 C4 -14 -24 -14 -34 -18 C-36 -12 -38 -8 -41 -4Z', color),
  ],
  bob: color => [
    shape('M-46 26 C-54 -62 54 -62 46 26 C40 34 -40 34 -46 26Z', color),
    shape('M-41 0 C-46 -58 46 -58 41 0 C34 -6 30 -16 26 -22 L-26 -22 C-30 -16 -34 -6 -41 0Z', color),
  ],
  braids: color => [
    oval(0, -8, 43, 41, color, rim(color)) +
      [-1, 1]
        .map(
          side =>
            [0, 15, 29].map((y, n) => oval(side * (45 + n), 18 + y, 10 - n * 1.5, 10, color, rim(color))).join('') +
            oval(side * 47, 58, 6, 6, '#ff7f9d'),
        )
        .join(''),
    shape('M-41 -2 C-46 -58 46 -58 41 -2 C30 -10 10 -22 0 -34 C-10 -22 -30 -10 -41 -2Z', color),
  ],
  curls: color => [
    rows([-34, -20], [34, -20], [-42, 2], [42, 2], [0, -40], [-20, -34], [20, -34])
      .map(([x, y]) => oval(x, y, 17, 17, color))
      .join(''),
    [-28, -10, 10, 28].map((x, n) => oval(x, n % 3 ? -33 : -27, 13, 11, color)).join(''),
  ],
  bun: color => [
    oval(0, -50, 16, 15, color, rim(color)) + oval(0, -8, 43, 41, color, rim(color)),
    shape('M-41 -2 C-46 -58 46 -58 41 -2 C20 -8 4 -20 -8 -30 C-16 -20 -30 -8 -41 -2Z', color),
  ],
  cap: color => [
    oval(0, -4, 43, 39, '#6b4a36'),
    shape('M-42 -12 C-44 -54 44 -54 42 -12 Q0 -24 -42 -12Z', color, rim(color)) +
      shape('M-44 -10 Q0 -30 44 -10 Q40 -2 30 -6 Q0 -18 -30 -6 Q-40 -2 -44 -10Z', darker(color, 0.2)),
  ],
};
const look = (style, color, skin, shirt, trousers, skirt) => ({
  hair: hair[style](color),
  brows: darker(style === 'cap' ? '#6b4a36' : color, 0.15),
  skin,
  shirt,
  trousers,
  skirt,
});
export const child_looks = [
  look('short', '#6b4a36', '#ffd3ac', '#ff8a5c', '#4a7fc1'),
  look('braids', '#e0a040', '#ffdcb8', '#ff8fb3', '#ff8fb3', true),
  look('curls', '#3d2c28', '#a86f4c', '#ffd23f', '#5f9e55'),
  look('bob', '#2f2a33', '#f6c79b', '#63c0b0', '#6d5aa8'),
  look('cap', '#e2574c', '#ffd3ac', '#7fb2ef', '#7a5a48'),
  look('bun', '#8a4a2c', '#c98e66', '#a98be0', '#a98be0', true),
];

const drawing = ({ hair: [behind, top], brows, skin, shirt, trousers, skirt }) => {
  const eyes = rows([-15, 1, 7.6, darker(skin, 0.12), skin, 'berry'], [15, 1, 7.6, darker(skin, 0.12), skin, 'berry']);
  const at = { at: [0, -128] };
  const arm = strand('M5 26 L7 40 L8 44', skin, 13) + oval(8, 44, 8, 8, skin) + strand('M0 0 L5 26', shirt, 17, 9);
  const leg =
    strand('M0 0 L0 26', skirt ? skin : trousers, 16) +
    shape('M-10 26 L10 26 L12 38 L-12 38Z', '#fff', rim('#ffffff')) +
    shape('M-11 34 C-11 26 12 26 13 36 L13 40 L-12 40Z', '#e2574c', rim('#e2574c'));
  return {
    behind: place(behind, at),
    leg_far: place(leg, { at: [-14, -40] }),
    leg_near: place(leg, { at: [14, -40] }),
    body:
      shape(
        'M-22 -92 C-10 -98 10 -98 22 -92 C28 -70 30 -52 30 -40 L-30 -40 C-30 -52 -28 -70 -22 -92Z',
        shirt,
        rim(shirt),
      ) +
      (skirt
        ? shape('M-28 -54 L28 -54 L40 -26 Q0 -18 -40 -26Z', darker(trousers, 0.08), rim(trousers))
        : shape('M-30 -50 L30 -50 L30 -34 L-30 -34Z', trousers)) +
      oval(0, -72, 7, 7, lighter(shirt, 0.5)),
    arm_far: place(arm, { at: [-24, -84], mirror: true }),
    arm_near: place(arm, { at: [24, -84] }),
    skull: place(
      oval(-39, 4, 8, 9, skin, rim(skin)) +
        oval(39, 4, 8, 9, skin, rim(skin)) +
        oval(0, 0, 40, 38, skin, rim(skin)) +
        oval(-24, 14, 8, 5, '#ff8f8f', { opacity: 0.5 }) +
        oval(24, 14, 8, 5, '#ff8f8f', { opacity: 0.5 }) +
        oval(0, 9, 4, 3, darker(skin, 0.14)) +
        line('M-22 -11 q5 -5 12 -4 M22 -11 q-5 -5 -12 -4', brows, 2.8),
      at,
    ),
    eyes: place(eyes.map(eye).join(''), at),
    pupils: place(eyes.map(pupil).join(''), at),
    ...Object.fromEntries(lid_names.map(name => [`lids:${name}`, place(lid(name, eyes), at)])),
    ...Object.fromEntries(
      Object.entries(mouths).map(([name, draw]) => [`mouth:${name}`, place(draw([0, 18, 10, '#8d4a3b']), at)]),
    ),
    top: place(top, at),
  };
};
const bone_of = {
  behind: 'head',
  skull: 'head',
  eyes: 'head',
  pupils: 'look',
  lids: 'head',
  mouth: 'head',
  top: 'head',
  body: 'torso',
};

/// A child that stands on (0, 0). `skins` gives each look its skin name; the first one also shows when no skin is
/// chosen.
export function child(skins = { default: child_looks[0] }) {
  const dressed = Object.entries(skins);
  const all = [...('default' in skins ? [] : [['default', dressed[0][1]]]), ...dressed];
  const parts = Object.keys(drawing(all[0][1])).flatMap(key =>
    all.map(([skin, one]) => {
      const [slot, attachment] = key.split(':');
      return {
        slot,
        bone: bone_of[slot] ?? slot,
        svg: drawing(one)[key],
        attachment,
        at_rest: slot !== 'lids' && (!attachment || attachment === 'smile'),
        skin,
      };
    }),
  );
  return {
    origin: [0, 0],
    size: [120, 190],
    corner: [-60, -184],
    canvas: [-100, -220, 200, 250],
    bones: {
      whole: { at: [0, 0] },
      leg_near: { parent: 'whole', at: [14, -40] },
      leg_far: { parent: 'whole', at: [-14, -40] },
      body: { parent: 'whole', at: [0, -42] },
      torso: { parent: 'body', at: [0, -42] },
      arm_near: { parent: 'torso', at: [24, -84] },
      arm_far: { parent: 'torso', at: [-24, -84] },
      head: { parent: 'torso', at: [0, -96] },
      look: gaze([0, -126]),
    },
    parts: [{ slot: 'shadow', bone: 'root', svg: oval(0, 0, 42, 8, '#2d5a1e', { opacity: 0.2 }) }, ...parts],
    rig: { ahead: 0 },
  };
}
/// Waits, looks about, swings its arms a little.
export const waiting = ({ frames = 150 } = {}) => ({
  frames,
  pose: (t, rig, frame) =>
    together(breath(t, 2), blinking(frame, frames * 0.3, frames * 0.7), {
      head: { turn: 4 * wave(t) },
      look: { move: [2 * wave(t), 0] },
      arm_near: { turn: -8 - 5 * wave(t, 2) },
      arm_far: { turn: 8 + 5 * wave(t, 2) },
    }),
});
/// Jumps and throws its arms up.
export const cheering = ({ frames = 60 } = {}) => ({
  frames,
  every: 2,
  pose: t => ({
    whole: { move: [0, -20 * Math.abs(wave(t))] },
    head: { turn: 7 * wave(t) },
    arm_near: { turn: -128 - 18 * wave(t, 4) },
    arm_far: { turn: 128 + 18 * wave(t, 4) },
    leg_near: { turn: -12 * arc((t * 2) % 1) },
    leg_far: { turn: 12 * arc((t * 2) % 1) },
    show: { lids: 'happy', mouth: 'laugh' },
  }),
});
/// Sits, as on a saddle or a chair.
export const seated = ({ frames = 60, face = {} } = {}) => ({
  frames,
  pose: t => ({
    leg_near: { turn: -55, scale: [1, 0.8] },
    leg_far: { turn: 55, scale: [1, 0.8] },
    body: { move: [0, 2 * wave(t, 2)] },
    head: { turn: 5 * wave(t) },
    arm_near: { turn: -40 + 8 * wave(t, 2) },
    arm_far: { turn: 40 - 8 * wave(t, 2) },
    show: { mouth: 'laugh', ...face },
  }),
});
