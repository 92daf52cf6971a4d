// Motions for insects, spiders, snakes, turtles, chameleons and fish; each function returns a motion for rig.js.
import { looking } from './glances.js';
import { together } from './rig.js';
import { arc, between, blinking, breath, ease, hold, wave } from './timing.js';

/// For paws and arms without a knee: near and far ones swing in opposite directions.
const paddle = (t, reach, names = ['leg_near_front', 'leg_far_front', 'leg_far_hind', 'leg_near_hind']) =>
  Object.fromEntries(names.map((name, n) => [name, { turn: reach * wave(t, 1, n * 0.25) }]));

export const idle = ({ frames = 180, face = {} } = {}) => ({
  frames,
  pose: (t, { ahead = 0 }, frame) => {
    const calm = Math.min(1, frames / 150);
    return together(
      breath(t, Math.round(frames / 60)),
      blinking(frame, frames * 0.45, frames * 0.78),
      looking(t, ahead, { calm }),
      {
        head: { turn: 3 * wave(t) },
        tail: { turn: 4 * wave(t, 2) + 6 * calm * hold(t, 0.5, 0.56, 0.7, 0.8) },
        neck: { turn: ahead * 2 * wave(t, 1, 0.2) },
        show: face,
      },
    );
  },
});

// --- on six or eight legs -------------------------------------------------------------------------------------------
/// Every other leg steps while the rest stand still. `speed` is in units per frame.
export const scuttle =
  ({ speed = 2, face = {} } = {}) =>
  ({ legs = {}, ahead = -1, step = 34, scale = 1 }) => {
    const names = Object.keys(legs);
    const reach = 26;
    const stance = 0.55;
    return {
      frames: Math.max(12, Math.round((reach * scale) / speed / stance)),
      every: 1,
      pose: t => ({
        feet: Object.fromEntries(
          names.map((name, n) => {
            const now = (t + (n % 2 ? 0.5 : 0) + (n >= names.length / 2 ? 0.5 : 0)) % 1;
            const air = (now - stance) / (1 - stance);
            const way = ahead || -1;
            return [
              name,
              {
                at:
                  now < stance
                    ? [way * reach * (0.5 - now / stance), 0]
                    : [way * reach * (ease(air) - 0.5), -step * 0.3 * arc(air)],
              },
            ];
          }),
        ),
        body: { move: [0, -1.5 - 1.5 * wave(t, 2)], turn: 1.5 * wave(t) },
        head: { turn: 3 * wave(t), move: [0, 1.5 * wave(t, 2, 0.2)] },
        tail: { turn: 4 * wave(t, 1, 0.3) },
        show: face,
      }),
    };
  };
/// Lowers its head to the food and chews; `low` is how far.
export const nibble = ({ frames = 90, low = 20, chews = 6 } = {}) => ({
  frames,
  every: 2,
  pose: (t, { ahead }) => {
    const down = hold(t, 0.05, 0.2, 0.74, 0.9);
    const chew = down > 0.6 || t > 0.8;
    return together(breath(t, 1), {
      neck: { turn: ahead * 12 * down },
      head: { move: [ahead * 6 * down, low * down + 2.5 * down * wave(t, chews)], turn: ahead * 6 * down },
      tail: { turn: -ahead * 4 * down },
      show: chew ? { mouth: wave(t, chews) > 0 ? 'chew' : 'open', ...(t > 0.8 ? { lids: 'happy' } : {}) } : {},
    });
  },
});

// --- in the air -----------------------------------------------------------------------------------------------------
const whirr = (frame, force = 1) => ({
  wing_near: { scale: [frame % 2 ? 0.72 : 1, 1], turn: (frame % 2 ? 13 : -8) * force },
  wing_far: { scale: [frame % 2 ? 1 : 0.72, 1], turn: (frame % 2 ? -8 : 13) * force },
});
export const hover = ({ frames = 90, high = 24, face = {} } = {}) => ({
  frames,
  every: 1,
  pose: (t, { ahead }, frame) =>
    together(whirr(frame), blinking(frame, frames * 0.4), {
      whole: { move: [3 * wave(t), -high - 6 * wave(t, 2)] },
      body: { turn: 3 * wave(t, 1, 0.2) },
      head: { turn: -3 * wave(t, 1, 0.3) },
      show: face,
    }),
});
/// Works at a blossom, dipping down again and again.
export const gather = ({ frames = 60, high = 24 } = {}) => ({
  frames,
  every: 1,
  pose: (t, { ahead }, frame) =>
    together(whirr(frame), {
      whole: { move: [0, -high + 9 * Math.abs(wave(t, 2))] },
      body: { turn: ahead * (10 + 5 * wave(t, 4)) },
      head: { move: [0, 3 * wave(t, 4)] },
      show: { lids: 'happy', mouth: wave(t, 4) > 0 ? 'chew' : 'smile' },
    }),
});

/// For a butterfly that is a `thing`; `wide` is how far its wings close.
export const flutter = ({ frames = 16, wide = 0.45 } = {}) => ({
  frames,
  every: 2,
  pose: t => ({ thing: { scale: [1 - wide * (1 - Math.cos(2 * Math.PI * t)), 1], turn: 8 * wave(t) } }),
});

// --- turtle and chameleon -------------------------------------------------------------------------------------------
export const plod = ({ frames = 60, reach = 24, face = {} } = {}) => ({
  frames,
  every: 2,
  pose: (t, { ahead }) => ({
    ...paddle(t, reach),
    body: { move: [0, -1.5 - 1.5 * wave(t, 2)], turn: 2 * wave(t, 1, 0.15) },
    neck: { turn: ahead * 3 * wave(t, 2) },
    head: { move: [ahead * 3 * wave(t, 2, 0.1), 0], turn: -2 * wave(t, 2) },
    tail: { turn: 8 * wave(t, 2) },
    show: face,
  }),
});
/// Draws head and legs in, waits, peeps out again.
export const hide = ({ frames = 120 } = {}) => ({
  frames,
  pose: (t, { ahead }) => {
    const inside = hold(t, 0.05, 0.18, 0.68, 0.88);
    const legs = { scale: [1, 1 - 0.6 * inside], move: [0, -6 * inside] };
    return {
      body: { move: [0, 10 * inside] },
      head: { move: [-ahead * 38 * inside, 10 * inside], scale: [1 - 0.3 * inside, 1 - 0.3 * inside] },
      neck: { scale: [1 - 0.4 * inside, 1] },
      leg_near_front: legs,
      leg_near_hind: legs,
      leg_far_front: legs,
      leg_far_hind: legs,
      tail: { move: [-ahead * -16 * inside, 0] },
      show: inside > 0.4 ? { lids: 'shut' } : {},
    };
  },
});

// --- the snake ------------------------------------------------------------------------------------------------------
/// Turns for the links, so that each is tilted by angle(share) from its rest; the head stays upright.
export function bent(count, angle) {
  const angles = Array.from({ length: count }, (_, n) => angle(n / (count - 1)));
  return {
    ...Object.fromEntries(angles.map((value, n) => [`link_${n + 1}`, { turn: value - (n ? angles[n - 1] : 0) }])),
    head: { turn: -angles.at(-1) },
  };
}
const flick = (frame, ...at) =>
  at.some(from => frame >= from && frame < from + 9) ? { show: { tongue: 'tongue' } } : {};
export const slither = ({ frames = 60, depth = 46, face = {} } = {}) => ({
  frames,
  every: 2,
  pose: (t, { links }, frame) =>
    together(
      bent(links, share => depth * (1.1 - 0.7 * share) * wave(t, -1, share * 1.6)),
      flick(frame, frames * 0.2),
      { show: face },
    ),
});
export const lie = ({ frames = 150, face = {} } = {}) => ({
  frames,
  pose: (t, { links }, frame) =>
    together(
      bent(links, share => 44 * (1.1 - 0.7 * share) * Math.sin(share * 9) + 2 * wave(t, 1, share)),
      blinking(frame, frames * 0.3),
      flick(frame, frames * 0.5, frames * 0.58),
      { show: face },
    ),
});
/// Rises and sways to the music: `lean` to one side, `swing` to and fro.
export const charmed = ({ frames = 90, lean = 0, swing = 12, face = {} } = {}) => ({
  frames,
  pose: (t, { links }, frame) =>
    together(
      bent(links, share => lean * Math.sin(share * Math.PI * 0.8) + swing * wave(t, 1, -share * 0.4)),
      blinking(frame, frames * 0.6),
      flick(frame, frames * 0.2),
      { show: face },
    ),
});

// --- fish -----------------------------------------------------------------------------------------------------------
export const swim = ({ frames = 50, force = 1, face = {} } = {}) => ({
  frames,
  every: 2,
  pose: (t, rig, frame) =>
    together(
      {
        body: { turn: 2 * force * wave(t), move: [0, 2.5 * wave(t, 1, 0.2)] },
        tail: { scale: [0.82 + 0.18 * wave(t, 2) * force, 1], turn: 9 * force * wave(t, 1, 0.1) },
        back_fin: { turn: 4 * wave(t, 1, 0.3) },
        side_fin: { turn: 18 * wave(t, 2) },
        low_fin: { turn: 12 * wave(t, 2, 0.3) },
        show: face,
      },
      blinking(frame, frames * 0.6),
    ),
});
export const snap = ({ frames = 50 } = {}) => ({
  frames,
  every: 2,
  pose: (t, rig) =>
    together(swim({ frames, force: 1.3 }).pose(t, rig, -1), {
      torso: { scale: [1 + 0.05 * arc(between(t, 0.2, 0.5)), 1 - 0.03 * arc(between(t, 0.2, 0.5))] },
      show:
        t > 0.12 && t < 0.4
          ? { mouth: 'laugh' }
          : t < 0.85
            ? { mouth: wave(t, 6) > 0 ? 'chew' : 'smile', lids: 'happy' }
            : {},
    }),
});

/// Dances: wags twice to the left and twice to the right, and now and then leaps out of the water.
export const leap = ({ frames = 120, high = 40 } = {}) => ({
  frames,
  every: 1,
  pose: (t, rig) => {
    const up = arc(between(t, 0.55, 0.9));
    const sway = wave(t, 3) * (1 - up);
    return together(swim({ frames, force: 1.4 }).pose(t, rig, -1), {
      whole: { move: [10 * sway, -high * up - 7 * Math.abs(sway)] },
      body: { turn: 14 * sway - 22 * Math.cos(Math.PI * between(t, 0.55, 0.9)) * Math.min(1, up * 3) },
      side_fin: { turn: 34 * wave(t, 6) },
      show: { mouth: 'laugh', ...(up > 0.2 ? { lids: 'happy' } : {}) },
    });
  },
});

// --- for all ---------------------------------------------------------------------------------------------------------
export const sleep = ({ frames = 180 } = {}) => ({
  frames,
  pose: t => together(breath(t, 2, 2), { head: { move: [0, 5], turn: 5 }, show: { lids: 'shut' } }),
});
export const sad = ({ frames = 150 } = {}) => ({
  frames,
  pose: (t, { ahead = 0 }) =>
    together(breath(t, 2, 1.4), {
      head: { move: [0, 7], turn: 4 * wave(t) },
      neck: { turn: ahead * 6 },
      feeler_left: { turn: -20 },
      feeler_right: { turn: 20 },
      show: { lids: 'sad', mouth: 'sad' },
    }),
});
/// Hops for joy, with its feet leaving the ground.
export const joy = ({ frames = 60, height = 18 } = {}) => ({
  frames,
  every: 2,
  pose: (t, { legs = {} }, frame) => {
    const hop = Math.abs(wave(t));
    const foot = { at: [0, -height * hop] };
    return together(
      {
        whole: { move: [0, -height * hop] },
        torso: { scale: [1.04 - 0.05 * hop, 0.96 + 0.06 * hop] },
        head: { turn: 8 * wave(t) },
        tail: { turn: 14 * wave(t, 2) },
        feet: Object.fromEntries(Object.keys(legs).map(name => [name, foot])),
        show: { lids: 'happy', mouth: 'laugh' },
      },
      wave_arms(t, 40, 30),
    );
  },
});
const wave_arms = (t, up, swing) =>
  Object.fromEntries(
    ['arm_near', 'arm_near_2', 'arm_far', 'arm_far_2'].map((name, n) => [
      name,
      { turn: (n < 2 ? -1 : 1) * (up + swing * wave(t, 2, n * 0.5)) },
    ]),
  );
/// Facing the child: sways from foot to foot with its arms in the air.
export const dance = ({ frames = 120 } = {}) => ({
  frames,
  every: 1,
  pose: (t, { legs = {}, step = 30 }, frame) => {
    const sway = wave(t, 2);
    const hop = Math.abs(sway);
    const names = Object.keys(legs);
    const many = names.length > 4;
    const lift = (side, n) => ({ at: [0, -step * 0.55 * Math.max(0, side * (many ? wave(t, 2, n * 0.12) : sway))] });
    return together(
      {
        whole: { move: [(many ? 9 : 12) * sway, many ? 0 : -8 * hop] },
        body: { turn: 8 * sway, move: [0, many ? -9 * hop : 0] },
        torso: { scale: [1.03 - 0.04 * hop, 0.97 + 0.05 * hop] },
        head: { turn: -9 * sway, move: [3 * sway, 2 * (1 - hop)] },
        tail: { turn: 8 * wave(t, 4) },
        leg_near: { turn: 14 * sway, move: [0, -9 * Math.max(0, -sway)] },
        leg_far: { turn: 14 * sway, move: [0, -9 * Math.max(0, sway)] },
        feet: Object.fromEntries(names.map((name, n) => [name, lift(n < names.length / 2 ? 1 : -1, n)])),
        show: { mouth: 'laugh', ...(t % 0.5 > 0.34 ? { lids: 'happy' } : {}) },
      },
      wave_arms(t, 62, 46),
      whirr(frame, 0.5),
      blinking(frame, frames * 0.2),
    );
  },
});
