// Hands: the one that shows a child what to do, and those that hold, scatter and give.
//
// Drawn with the fingertip, or the middle of the palm, at (0, 0); the arm comes from below. A white rim makes them
// stand out on any ground.
import { darker, line, oval, place, shape, unlit } from '../lib/shapes.js';
import { arc, between, ease, hold, wave } from './timing.js';

const skin = '#ffd257';
const edge = '#e39b1e';
const sleeve = '#3fa7e0';
/// The same outline three times: white rim, brown edge, skin.
const flesh = path =>
  [
    ['#ffffff', 15],
    [edge, 5],
    [skin, 0],
  ].map(([color, width]) =>
    shape(path, color, width ? { stroke: color, 'stroke-width': width, 'stroke-linejoin': 'round' } : {}),
  );
const layered = (...paths) => {
  const all = paths.map(flesh);
  return [0, 1, 2].map(n => all.map(one => one[n]).join('')).join('');
};
const cuff = (x, y) =>
  shape(`M${x - 36} ${y} L${x + 36} ${y} L${x + 42} ${y + 50} L${x - 42} ${y + 50}Z`, sleeve, {
    stroke: '#fff',
    'stroke-width': 12,
    'stroke-linejoin': 'round',
  }) +
  shape(`M${x - 36} ${y} L${x + 36} ${y} L${x + 42} ${y + 50} L${x - 42} ${y + 50}Z`, sleeve) +
  line(`M${x - 36} ${y + 3} L${x + 36} ${y + 3}`, '#fff', 11);

const finger = (x, top, width, foot) =>
  `M${x - width} ${foot} L${x - width} ${top + width} ` +
  `A${width} ${width} 0 0 1 ${x + width} ${top + width} L${x + width} ${foot}Z`;
const palm = 'M-16 62 C-14 50 70 46 76 66 C84 90 78 124 62 138 L2 138 C-18 122 -18 90 -16 62Z';
const nail = (x, y, rx = 7, ry = 8) => oval(x, y, rx, ry, '#fff1c4', { stroke: edge, 'stroke-width': 1.6 });

const pointing =
  cuff(32, 138) +
  layered(palm, finger(0, 0, 15, 84), 'M-14 96 C-40 84 -50 62 -38 52 C-24 44 -10 66 2 80Z') +
  nail(0, 14) +
  [28, 49, 67]
    .map((x, n) =>
      shape(
        `M${x - 12} 88 L${x - 12} ${62 + n * 3} A12 12 0 0 1 ${x + 12} ${62 + n * 3} ` +
          `L${x + 12} 88 A12 10 0 0 1 ${x - 12} 88Z`,
        skin,
        { stroke: edge, 'stroke-width': 2.6 },
      ),
    )
    .join('');
const pinching =
  cuff(32, 138) +
  layered(
    palm,
    'M10 92 C-14 76 -20 28 -4 6 C8 -6 20 6 16 22 C12 42 20 58 34 70Z',
    'M-8 112 C-40 92 -42 40 -22 10 C-12 -2 2 6 -4 22 C-12 48 -4 72 16 86Z',
  ) +
  nail(2, 13, 5.5, 7) +
  [34, 54, 70]
    .map((x, n) =>
      shape(
        `M${x - 12} 84 L${x - 14 - n} ${46 + n * 5} A12 12 0 0 1 ${x + 11} ${46 + n * 4} ` +
          `L${x + 12} 84 A12 10 0 0 1 ${x - 12} 84Z`,
        skin,
        { stroke: edge, 'stroke-width': 2.6 },
      ),
    )
    .join('');

/// A sign, and thus flat.
const turned = svg => unlit(place(svg, { turn: -24 }));
/// Rings that spread from a tap.
const ring =
  line('M-24 0 A24 24 0 1 1 24 0 A24 24 0 1 1 -24 0', '#fff', 6) +
  line('M-24 0 A24 24 0 1 1 24 0 A24 24 0 1 1 -24 0', '#ffc93d', 3);

const figure = {
  size: [190, 210],
  origin: [0, 0],
  corner: [-50, -20],
  canvas: [-90, -60, 280, 290],
  bones: { ring: { at: [0, 0] }, arm: { at: [0, 0] }, hand: { parent: 'arm', at: [90, 150] } },
  parts: [
    { slot: 'ring', bone: 'ring', svg: ring, at_rest: false },
    { slot: 'hand', bone: 'hand', svg: turned(pointing), attachment: 'pointing' },
    { slot: 'hand', bone: 'hand', svg: turned(pinching), attachment: 'pinching', at_rest: false },
  ],
};

/// At each of these frames the finger comes down, and a ring spreads from it.
const tap = (frames, ...downs) => ({
  frames,
  every: 1,
  pose: (t, rig, frame) => {
    const near = Math.max(...downs.map(at => 1 - between(Math.abs(frame - at), 4, 13)));
    const last = downs.findLast(at => frame >= at && frame < at + 14);
    const up = 1 - ease(near);
    const spread = last === undefined ? 0 : (frame - last) / 14;
    return {
      arm: { move: [14 * up, 20 * up] },
      hand: { turn: 7 * up, scale: [1 - 0.04 * near, 1 - 0.04 * near] },
      ring: { scale: [0.3 + spread, 0.3 + spread] },
      show: { ring: last === undefined ? null : 'ring' },
    };
  },
});
const held = { hand: 'pinching' };

/// The motions of the help hand: tap, double tap, grab, carry, let go, and circle while pressing.
export const help_hand = {
  figure,
  motions: {
    action_0: tap(40, 17),
    action_1: tap(56, 17, 35),
    action_2_0: {
      frames: 30,
      every: 1,
      loop: false,
      pose: (t, rig, frame) => ({
        arm: { move: [14 * (1 - ease(between(t, 0, 0.5))), 20 * (1 - ease(between(t, 0, 0.5)))] },
        hand: { scale: [1 - 0.05 * hold(t, 0.5, 0.6, 0.7, 0.9), 1 - 0.05 * hold(t, 0.5, 0.6, 0.7, 0.9)] },
        show: frame > 15 ? held : {},
      }),
    },
    action_2_1: { frames: 30, pose: t => ({ hand: { turn: 2 * wave(t) }, show: held }) },
    action_2_2: {
      frames: 30,
      every: 1,
      loop: false,
      pose: (t, rig, frame) => ({
        arm: { move: [16 * ease(between(t, 0.4, 1)), 22 * ease(between(t, 0.4, 1))] },
        show: frame < 10 ? held : {},
      }),
    },
    action_2: {
      frames: 120,
      every: 2,
      pose: t => ({
        arm: { move: [70 * Math.sin(2 * Math.PI * t), 44 - 44 * Math.cos(2 * Math.PI * t)] },
        hand: { turn: 4 * wave(t) },
      }),
    },
  },
};

// --- hands that give ------------------------------------------------------------------------------------------------
const cupped =
  place(cuff(0, 62), { turn: 0 }) +
  layered(
    'M-48 -8 C-52 30 -32 66 0 68 C32 66 52 30 48 -8 C30 8 -30 8 -48 -8Z',
    'M40 18 C58 10 70 -12 60 -22 C48 -28 40 -10 30 4Z',
  );
const fingers = [-36, -13, 11, 34]
  .map((x, n) =>
    shape(
      `M${x - 11} 16 L${x - 11} ${-6 + Math.abs(n - 1.5) * 3} ` +
        `A11 11 0 0 1 ${x + 11} ${-6 + Math.abs(n - 1.5) * 3} L${x + 11} 16 ` +
        `A11 9 0 0 1 ${x - 11} 16Z`,
      skin,
      { stroke: edge, 'stroke-width': 2.4 },
    ),
  )
  .join('');

/// A cupped hand holding `load`, a drawing around (0, 0). `drops` are small drawings that fall when it is thrown.
export const giving_hand = (load, drops) => ({
  size: [140, 150],
  origin: [0, 0],
  corner: [-70, -50],
  canvas: [-120, -110, 240, 300],
  bones: { hand: { at: [0, 60] }, load: { parent: 'hand', at: [0, -4] }, drops: { at: [0, 0] } },
  parts: [
    { slot: 'load', bone: 'load', svg: place(load, { at: [0, -14] }) },
    { slot: 'hand', bone: 'hand', svg: cupped + fingers },
    { slot: 'drops', bone: 'drops', svg: drops, at_rest: false },
  ],
  rig: {},
});
/// Taking, holding, throwing. Thrown things leave the hand at frame 10.
export const giving = {
  take: {
    frames: 24,
    every: 1,
    pose: t => ({
      hand: { move: [0, 26 * arc(t)] },
      load: { scale: [ease(between(t, 0.3, 0.8)), ease(between(t, 0.3, 0.8))] },
    }),
  },
  keep: { frames: 60, pose: t => ({ hand: { turn: 2 * wave(t), move: [0, 2 * wave(t, 1, 0.2)] } }) },
  give: {
    frames: 30,
    every: 1,
    pose: (t, rig, frame) => ({
      hand: { turn: -38 * hold(t, 0.1, 0.32, 0.6, 1), move: [0, -14 * arc(t)] },
      load: { scale: frame < 10 ? [1, 1] : [0.01, 0.01] },
      drops: { move: [0, 90 * between(t, 0.33, 1) ** 2], scale: [0.6 + 0.8 * t, 0.6 + 0.8 * t] },
      show: { drops: frame < 10 ? null : 'drops' },
    }),
  },
};
