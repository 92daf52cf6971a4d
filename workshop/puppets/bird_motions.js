// Motions for birds. Each function takes whatever may vary and returns a motion for rig.js.
//
// `rig.ahead` is -1 for a bird that faces left, 1 for one that faces right, 0 for one that faces the child; `rig.peck`
// brings the beak to the ground.
import { looking } from './glances.js';
import { blend, together } from './rig.js';
import { arc, between, blinking, breath, ease, hold, wave } from './timing.js';

const both_wings = (turn, show) => ({
  wing_near: { turn },
  wing_far: { turn },
  ...(show && { show: { wing_near: show, wing_far: show } }),
});
/// Facing the child, wings move like arms: 0 hangs down, 1 is stretched out to the sides, 1.6 is up.
const arms = (near, far = near) => ({ wing_near: { turn: -70 * near }, wing_far: { turn: 70 * far } });
const raise = (ahead, turn) =>
  ahead ? { wing_near: { turn: ahead * turn }, wing_far: { turn: ahead * turn } } : arms(turn / 70);

/// Birds look about in little jerks.
const jerks = {
  slow: 0.02,
  tilt: 9,
  at: [
    [0.16, 0.24, 1, 0.4],
    [0.25, 0.34, 0.8, 1],
    [0.58, 0.66, -0.7, -0.3],
  ],
};

/// Stands, breathes and looks about; shifts its weight, ruffles a wing and shakes its tail now and then.
export const idle = ({ frames = 180, face = {} } = {}) => ({
  frames,
  pose: (t, { ahead }, frame) => {
    const calm = Math.min(1, frames / 150);
    const leans = calm * hold(t, 0.1, 0.2, 0.56, 0.68);
    const ruffle = arc(between(t, 0.86, 0.96));
    return together(
      breath(t, Math.round(frames / 60)),
      blinking(frame, frames * 0.45, frames * 0.84),
      looking(t, ahead, { calm, ...jerks }),
      {
        body: { turn: (ahead || 1) * 2.5 * leans, move: [0, leans] },
        tail: { turn: 3 * wave(t, 2) + 10 * (ruffle + arc(between(t, 0.42, 0.5))) * wave(t, 12) },
        show: face,
      },
      raise(ahead, 8 * ruffle * (1 + wave(t, 12))),
    );
  },
});

function stepping(t, { ahead, step }, reach, stance, lift) {
  return Object.fromEntries(
    Object.entries({ near: 0, far: 0.5 }).map(([name, lands]) => {
      const now = (t - lands + 1) % 1;
      const air = (now - stance) / (1 - stance);
      if (now < stance) return [name, { at: [ahead * reach * (0.5 - now / stance), 0] }];
      return [name, { at: [ahead * reach * (ease(air) - 0.5), -step * lift * arc(air)], turn: ahead * 40 * arc(air) }];
    }),
  );
}
/// The head stays in place while the body passes under it, then darts ahead.
const nodding = t => wave(t, 2) * 0.8 + wave(t, 4, 0.1) * 0.25;

/// `speed` is in units per frame, so that the feet don't slide.
export const walk =
  ({ speed = 1.4, face = {}, frames } = {}) =>
  ({ ahead, step, scale = 1, reach = step * 0.5 + 20 }) => ({
    frames: frames ?? Math.max(16, Math.round((reach * scale) / speed / 0.55)),
    every: 2,
    pose: t => ({
      feet: stepping(t, { ahead, step }, reach, 0.55, 0.35),
      body: { move: [0, -2 - 2 * wave(t, 2, 0.15)], turn: 3 * wave(t) },
      neck: { turn: ahead * 5 * nodding(t) },
      head: { move: [ahead * 5 * nodding(t), 0], turn: -ahead * 4 * nodding(t) },
      tail: { turn: 5 * wave(t, 2) },
      show: face,
    }),
  });

/// Runs with fluttering wings.
export const run =
  ({ speed = 4.5, face = {}, flutter = true } = {}) =>
  ({ ahead, step, scale = 1, reach = step * 0.7 + 26 }) => ({
    frames: Math.max(12, Math.round((reach * scale) / speed / 0.42)),
    every: 1,
    pose: t =>
      together(
        {
          feet: stepping(t, { ahead, step }, reach, 0.42, 0.5),
          whole: { move: [0, -4 * (1 + wave(t, 2, 0.1))] },
          body: { turn: ahead * 9 + 3 * wave(t) },
          neck: { turn: ahead * (6 + 5 * wave(t, 2)) },
          head: { turn: -ahead * 10 },
          tail: { turn: 8 * wave(t, 2) },
          show: face,
        },
        flutter ? raise(ahead, 22 + 16 * wave(t, 2)) : {},
      ),
  });

/// Pecks `times` times and opens its beak on the way down. `food` appears in the slot of that name.
export const peck = ({ frames = 90, times = 3, until = 0.78 } = {}) => ({
  frames,
  every: 2,
  pose: (t, { peck, ahead }) => {
    const down = hold(t, 0.04, 0.16, until, until + 0.14);
    const tap = down * Math.max(0, wave(t / until, times, -0.25));
    return together(blend({}, peck, down * (0.82 + 0.18 * tap)), {
      tail: { turn: ahead * -6 * down },
      show: tap > 0.3 ? { mouth: 'open' } : t > until + 0.1 ? { mouth: 'chew' } : {},
    });
  },
});

/// Dips the beak, lifts the head and swallows. `dip` and `lift` are shares of the time.
export const drink = ({ frames = 110, dip = 0.2, lift = 0.5 } = {}) => ({
  frames,
  pose: (t, { peck, ahead }) => {
    const down = hold(t, 0.03, dip, dip + 0.12, lift);
    const up = hold(t, lift - 0.04, lift + 0.08, 0.84, 0.97);
    return together(blend({}, peck, down), {
      neck: { turn: -ahead * 14 * up },
      head: { turn: -ahead * 18 * up, move: [0, 2 * up * wave(t, 9)] },
      show: down > 0.6 ? { mouth: 'chew' } : up > 0.5 ? { lids: 'happy' } : {},
    });
  },
});

/// Beats its wings, either on the spot or in the air with its feet drawn up.
export const fly = ({ frames = 24, high = 0, beats = 1, face = {} } = {}) => ({
  frames,
  every: 1,
  pose: (t, { ahead, step }) =>
    together(both_wings(0, 'spread'), {
      whole: { move: [0, -high - 5 * wave(t, beats, 0.3)] },
      body: { turn: ahead * 8 },
      head: { turn: -ahead * 8 },
      tail: { turn: ahead * -6 },
      wing_near: { turn: -ahead * (6 + 48 * wave(t, beats)), scale: [1, 0.86 + 0.3 * wave(t, beats, 0.1)] },
      wing_far: { turn: -ahead * (-4 + 46 * wave(t, beats)), scale: [1, 0.86 + 0.3 * wave(t, beats, 0.1)] },
      feet: high
        ? {
            near: { at: [-ahead * 14, -high - step * 0.45], turn: 50 * ahead },
            far: { at: [-ahead * 10, -high - step * 0.4], turn: 50 * ahead },
          }
        : {},
      show: face,
    }),
});

/// Crouches, leaps with open wings and lands. It leaves the ground at `off` and is back at `down`.
export const jump = ({ frames = 40, height = 44, far = 0, off = 0.25, down = 0.75 } = {}) => ({
  frames,
  every: 1,
  pose: (t, { ahead, step }) => {
    const air = arc(between(t, off, down));
    const crouch = arc(between(t, 0, off)) + arc(between(t, down, 1));
    const forth = far * ease(between(t, off, down)) * (ahead || 1);
    const up = height * air;
    const tuck = { at: [forth, -up - step * 0.2 * air], turn: ahead * 30 * air };
    return together(
      {
        whole: { move: [forth, -up] },
        body: { move: [0, step * 0.3 * crouch] },
        torso: { scale: [1 + 0.05 * crouch, 1 - 0.07 * crouch] },
        feet: { near: tuck, far: tuck },
      },
      air > 0.1 ? { ...both_wings(0, ahead ? 'spread' : undefined), ...(ahead ? {} : arms(1.2 * air)) } : {},
      ahead && air > 0.1
        ? { wing_near: { turn: -ahead * 30 * wave(t, 4) }, wing_far: { turn: -ahead * 30 * wave(t, 4) } }
        : {},
    );
  },
});

/// Down on its belly, as on a nest or on the water.
const seated = ({ step }, depth = 0.82) => ({ body: { move: [0, step * depth] } });
export const sit = ({ frames = 150, face = {} } = {}) => ({
  frames,
  pose: (t, rig, frame) =>
    together(seated(rig), breath(t, 2), blinking(frame, frames * 0.4), { head: { turn: 5 * wave(t) }, show: face }),
});
export const sleep = ({ frames = 180 } = {}) => ({
  frames,
  pose: (t, rig) =>
    together(seated(rig), breath(t, 2, 2), {
      neck: { turn: rig.ahead * -8 },
      head: { move: [-rig.ahead * 6, 14], turn: rig.ahead * 12 },
      show: { lids: 'shut' },
    }),
});

/// Sits, strains, and is proud: the egg appears at `drop`.
export const lay = ({ frames = 90, drop = 0.5 } = {}) => ({
  frames,
  every: 2,
  pose: (t, rig) => {
    const strain = hold(t, 0.05, 0.2, drop - 0.03, drop);
    const pride = hold(t, drop, drop + 0.08, 0.92, 1);
    return together(
      seated(rig, 0.6),
      {
        torso: { scale: [1 + 0.07 * strain - 0.03 * pride, 1 - 0.07 * strain + 0.04 * pride] },
        body: { move: [strain * wave(t, 14), -14 * pride * arc(between(t, drop, drop + 0.3))] },
        head: { move: [0, 7 * strain - 5 * pride], turn: 6 * pride * wave(t, 5) },
        tail: { turn: 14 * strain * wave(t, 10) },
        show: strain > 0.2 ? { lids: 'sour', mouth: 'sad' } : pride > 0.2 ? { lids: 'happy', mouth: 'laugh' } : {},
      },
      raise(rig.ahead, 20 * pride * (1 + wave(t, 10))),
    );
  },
});

/// Swims, gently rocking, with its legs under water.
export const swim = ({ frames = 90, face = {} } = {}) => ({
  frames,
  pose: (t, rig, frame) =>
    together(seated(rig, 0.7), blinking(frame, frames * 0.5), {
      whole: { move: [0, 2 * wave(t)] },
      body: { turn: 2 * wave(t, 1, 0.2) },
      head: { turn: 3 * wave(t, 1, 0.4), move: [rig.ahead * 3 * wave(t, 2), 0] },
      tail: { turn: 10 * wave(t, 4) },
      show: face,
    }),
});

/// On the water, looks far to either side for somebody who is missing.
export const search_afloat = ({ frames = 120, face = { lids: 'sad', mouth: 'sad' } } = {}) => ({
  frames,
  pose: (t, rig) => {
    const glance = hold(t, 0.05, 0.15, 0.4, 0.5) - hold(t, 0.55, 0.65, 0.9, 1);
    return together(seated(rig, 0.7), {
      whole: { move: [0, 2 * wave(t)] },
      look: { move: [3 * glance, 1] },
      neck: { turn: 5 * glance },
      head: { turn: 9 * glance, move: [3 * glance, -4 * Math.abs(glance)] },
      tail: { turn: 6 * wave(t, 3) },
      show: face,
    });
  },
});
/// On the water, beats its wings for joy.
export const joy_afloat = ({ frames = 60 } = {}) => ({
  frames,
  every: 2,
  pose: (t, rig) =>
    together(
      seated(rig, 0.7),
      {
        whole: { move: [0, -7 * Math.abs(wave(t))] },
        head: { turn: 7 * wave(t) },
        tail: { turn: 16 * wave(t, 4) },
        show: { lids: 'happy', mouth: 'laugh' },
      },
      raise(rig.ahead, 26 + 20 * wave(t, 4)),
    ),
});

/// Shakes its feathers.
export const shake = ({ frames = 50 } = {}) => ({
  frames,
  every: 1,
  pose: (t, { ahead }) => {
    const force = arc(t) ** 0.6;
    return together(
      {
        body: { turn: 3 * force * wave(t, 8) },
        torso: { scale: [1 + 0.07 * force, 1 + 0.04 * force] },
        head: { turn: 14 * force * wave(t, 8, 0.2) },
        tail: { turn: 20 * force * wave(t, 9) },
        show: { lids: 'shut' },
      },
      raise(ahead, force * (26 + 22 * wave(t, 8))),
    );
  },
});

/// Stretches its neck and calls.
export const call = ({ frames = 60, times = 2 } = {}) => ({
  frames,
  every: 2,
  pose: (t, { ahead }) => {
    const out = Math.max(0, wave(t, times, -0.05)) ** 0.6;
    return together(
      {
        neck: { turn: -ahead * 7 * out },
        head: { move: [ahead * 3 * out, -5 * out], turn: -ahead * 10 * out },
        torso: { scale: [1, 1 + 0.04 * out] },
        tail: { turn: -ahead * 10 * out },
        show: out > 0.3 ? { mouth: 'open' } : {},
      },
      raise(ahead, 12 * out),
    );
  },
});

/// Hops and flaps for joy on the spot.
export const joy = ({ frames = 60, height = 16 } = {}) => ({
  frames,
  every: 2,
  pose: (t, rig) => {
    const hop = Math.abs(wave(t, 1));
    const flap = 34 + 26 * wave(t, 4);
    const foot = { at: [0, -height * 0.9 * hop] };
    return together(
      {
        feet: { near: foot, far: foot },
        whole: { move: [0, -height * hop] },
        torso: { scale: [1.04 - 0.05 * hop, 0.96 + 0.06 * hop] },
        head: { turn: 8 * wave(t) },
        tail: { turn: 14 * wave(t, 4) },
        show: { lids: 'happy', mouth: 'laugh' },
      },
      raise(rig.ahead, rig.ahead ? flap : flap * 1.4),
    );
  },
});

export const sad = ({ frames = 150 } = {}) => ({
  frames,
  pose: (t, { ahead }) =>
    together(breath(t, 2, 1.4), {
      body: { turn: ahead * 5 },
      neck: { turn: ahead * 8 },
      head: { move: [0, 9], turn: 4 * wave(t) },
      tail: { turn: ahead * 12 },
      show: { lids: 'sad', mouth: 'sad' },
    }),
});

/// Facing the child: sways, flaps and steps from foot to foot.
export const dance = ({ frames = 120 } = {}) => ({
  frames,
  every: 2,
  pose: (t, { step }, frame) => {
    const sway = wave(t, 2);
    const hop = Math.abs(sway);
    const round = wave(t, 1);
    return together(
      {
        whole: { move: [12 * sway, -9 * hop] },
        body: { turn: 8 * sway },
        torso: { scale: [1.03 - 0.04 * hop, 0.97 + 0.05 * hop] },
        head: { turn: -11 * sway, move: [4 * sway, 2 * (1 - hop)] },
        feet: {
          near: { at: [0, -step * 0.5 * Math.max(0, -sway)], turn: 20 * Math.max(0, -sway) },
          far: { at: [0, -step * 0.5 * Math.max(0, sway)], turn: -20 * Math.max(0, sway) },
        },
        tail: { turn: 18 * wave(t, 4) },
        show: { mouth: 'laugh', ...(t % 0.5 > 0.34 ? { lids: 'happy' } : {}) },
      },
      arms(0.8 + 0.75 * sway + 0.2 * round, 0.8 - 0.75 * sway + 0.2 * round),
      blinking(frame, frames * 0.2),
    );
  },
});
