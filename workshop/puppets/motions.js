// Motions for four-legged animals on all fours; those for upright animals are in dances.js.
//
// Each function takes whatever may vary and returns a motion for rig.js. `rig.ahead` is -1 for an animal that faces
// left, 1 for one that faces right.
import { looking } from './glances.js';
import { blend, together } from './rig.js';
import { arc, between, blinking, breath, ease, hold, wave } from './timing.js';

const all_feet = make =>
  Object.fromEntries(['front_near', 'front_far', 'hind_near', 'hind_far'].map(name => [name, make(name)]));

/// What each kind does while it waits. `now` is 1 in two short moments of the animation.
const manners = {
  /// Chews the cud.
  cud: (t, now) => ({ muzzle: { move: [2.2 * now * wave(t, 9), 1.2 * now * Math.abs(wave(t, 9))] } }),
  /// Its nose goes up and down.
  sniff: (t, now) => ({
    muzzle: { move: [0, -1.8 * now * Math.abs(wave(t, 10))], scale: [1, 1 - 0.05 * now * Math.abs(wave(t, 10))] },
  }),
  toss: (t, now, ahead) => {
    const up = arc(between(t, 0.8, 0.87)) - 0.5 * arc(between(t, 0.87, 0.96));
    return { neck: { turn: -ahead * 5 * up }, head: { turn: -ahead * 9 * up, move: [0, -3 * up] } };
  },
  /// Its long ears turn to every noise.
  listen: (t, now) => ({ ear_left: { turn: -16 * now }, ear_right: { turn: 14 * arc(between(t, 0.12, 0.3)) } }),
  /// Wags its tail, and puts its head on one side.
  wag: (t, now, ahead) => ({
    tail: { turn: 16 * now * wave(t, 12) },
    head: { turn: (ahead || 1) * 7 * hold(t, 0.5, 0.55, 0.74, 0.8) },
  }),
  /// Its tail has a life of its own.
  purr: t => ({ tail: { turn: 9 * wave(t, 2) + 8 * wave(t, 3, 0.2) } }),
};

/// Stands and breathes. It looks at what lies before it, at the child, and where something rustles; it shifts its weight to
/// the other hip and rests a hoof; its tail chases a fly. Some sit down for it. A short one has time for little of this.
export const idle = ({ frames = 180, face = {} } = {}) => ({
  frames,
  pose: (t, { ahead = 0, step = 0, manner, carries: [low, chin] = [0, 0], sits = 0 }, frame) => {
    const calm = Math.min(1, frames / 150);
    const leans = calm * hold(t, 0.08, 0.2, 0.6, 0.74);
    const flick = arc(between(t, 0.44, 0.49)) + 0.7 * arc(between(t, 0.49, 0.54));
    const swish = calm * arc(between(t, 0.68, 0.98)) * wave(t, 7);
    const now = calm * Math.max(arc(between(t, 0.16, 0.42)), arc(between(t, 0.62, 0.96))) ** 0.5;
    return together(
      breath(t, Math.round(frames / 60)),
      blinking(frame, frames * 0.45, frames * 0.77),
      looking(t, ahead, { calm }),
      {
        body: { move: [-ahead * 5 * leans, 0.8 * leans] },
        torso: { turn: ahead * 1.8 * leans },
        neck: { turn: ahead * (low + 1.5 * leans) },
        head: { turn: ahead * (chin - low) + 1.6 * wave(t) },
        ear_right: { turn: -20 * flick },
        ear_left: { turn: 14 * arc(between(t, 0.84, 0.9)) },
        tail: { turn: 7 * wave(t, 2) + 20 * swish },
        show: face,
      },
      manners[manner]?.(t, now, ahead) ?? {},
      ahead ? blend({}, seated(ahead, step), sits * calm) : {},
      ahead && !sits
        ? { feet: { hind_near: { at: [ahead * 4 * leans, -step * 0.04 * leans], turn: ahead * 18 * leans } } }
        : {},
    );
  },
});

/// Feet that stay on the ground while the body passes over them. `order` is when each foot lands, `stance` how much of
/// the time it stands.
const paces = {
  walk: {
    order: { hind_near: 0, front_near: 0.25, hind_far: 0.5, front_far: 0.75 },
    stance: 0.62,
    lift: 0.24,
    reach: 0.95,
  },
  trot: {
    order: { hind_near: 0, front_far: 0.04, hind_far: 0.5, front_near: 0.54 },
    stance: 0.5,
    lift: 0.3,
    reach: 1.15,
  },
  gallop: {
    order: { hind_far: 0, hind_near: 0.1, front_far: 0.42, front_near: 0.52 },
    stance: 0.36,
    lift: 0.42,
    reach: 1.5,
  },
};
function stepping({ order, stance, lift, reach }, t, { ahead, step }) {
  const stride = step * reach;
  return Object.fromEntries(
    Object.entries(order).map(([name, lands]) => {
      const now = (t - lands + 1) % 1;
      const air = (now - stance) / (1 - stance);
      if (now < stance) return [name, { at: [ahead * stride * (0.5 - now / stance), 0] }];
      return [
        name,
        {
          at: [ahead * stride * (ease(air) - 0.5), -step * lift * arc(air)],
          turn: ahead * -34 * Math.sin(Math.PI * air) * (1 - air),
        },
      ];
    }),
  );
}
/// The number of frames for which the feet don't slide at this `speed`, in room units per frame.
const duration = (pace, { step, scale = 1 }, speed) =>
  Math.max(14, Math.round((step * pace.reach * scale) / speed / pace.stance));

export const walk =
  ({ speed = 1.6, face = {}, frames } = {}) =>
  rig => {
    const pace = speed / (rig.scale ?? 1) > 2.4 ? paces.trot : paces.walk;
    return {
      frames: frames ?? duration(pace, rig, speed),
      every: 2,
      pose: (t, { ahead, step }) => ({
        feet: stepping(pace, t, { ahead, step }),
        body: { move: [0, -1.5 - step * 0.04 * (1 + wave(t, 2, 0.1))], turn: 1.2 * wave(t, 2, 0.3) },
        torso: { scale: [1 - 0.008 * wave(t, 2), 1 + 0.014 * wave(t, 2)] },
        head: { turn: 2.5 * wave(t, 1, 0.1), move: [ahead * 1.5 * wave(t, 2), 1.8 * wave(t, 2, 0.35)] },
        neck: { turn: ahead * 2 * wave(t, 2, 0.4) },
        tail: { turn: 12 * wave(t) },
        show: face,
      }),
    };
  };

export const run =
  ({ speed = 5, face = {} } = {}) =>
  rig => ({
    frames: duration(paces.gallop, rig, speed),
    every: 2,
    pose: (t, { ahead, step }) => ({
      feet: stepping(paces.gallop, t, { ahead, step }),
      whole: { move: [0, -step * 0.12 * (1 + wave(t, 1, 0.55))] },
      body: { turn: ahead * 4.5 * wave(t, 1, 0.3) },
      torso: { scale: [1 + 0.035 * wave(t, 1, 0.5), 1 - 0.03 * wave(t, 1, 0.5)] },
      head: { turn: -ahead * 4 * wave(t, 1, 0.2), move: [0, 2.5 * wave(t, 1, 0.1)] },
      neck: { turn: ahead * (8 + 4 * wave(t, 1, 0.2)) },
      tail: { turn: -ahead * 18 },
      ear_left: { turn: 14 },
      ear_right: { turn: -14 },
      show: face,
    }),
  });

const munch = (t, times) => ({
  muzzle: {
    move: [1.8 * wave(t, times), 1.5 * Math.abs(wave(t, times))],
    scale: [1 + 0.03 * wave(t, times), 1 - 0.04 * wave(t, times)],
  },
  show: { mouth: wave(t, times) > 0 ? 'chew' : 'open' },
});

/// Sees the grass and draws back, reaches down, tears some off, throws its head up and chews. At `bite`, a share of the
/// time, the mouth is at the grass.
export const eat = ({ frames = 120, bite = 0.2, chews = 6 } = {}) => ({
  frames,
  pose: (t, { graze, ahead }) => {
    const down = ease(between(t, bite * 0.34, bite - 0.02)) * (1 - ease(between(t, bite + 0.14, bite + 0.32)));
    const swing = arc(between(t, 0, bite * 0.55)) + 0.7 * arc(between(t, bite + 0.26, bite + 0.44));
    const tears = arc(between(t, bite, bite + 0.07)) - arc(between(t, bite + 0.07, bite + 0.16));
    const chewing = between(t, bite - 0.02, bite);
    return together(
      blend({}, graze, down - 0.18 * swing),
      breath(t, 2),
      {
        body: { move: [ahead * (4 * tears - 3 * swing), swing] },
        head: { turn: ahead * 5 * tears },
        look: { move: [0, 2.5 * arc(between(t, 0, bite))] },
        tail: { turn: 10 * wave(t, 2) - ahead * 14 * swing },
        ear_left: { turn: 6 * down - 10 * swing },
        ear_right: { turn: 10 * swing },
      },
      chewing && t < 0.96 ? munch(t, chews) : {},
      t > 0.6 && t < 0.95 ? { show: { lids: 'happy' } } : {},
    );
  },
});

/// Keeps its head down and crops the grass for as long as this plays.
export const graze = ({ frames = 90, chews = 4 } = {}) => ({
  frames,
  pose: (t, { graze, ahead }) =>
    together(graze, munch(t, chews), {
      head: { move: [ahead * 4 * wave(t), 2 * wave(t, chews)], turn: 3 * wave(t, 2) },
      tail: { turn: 12 * wave(t, 2) },
    }),
});

/// Holds something between its teeth and leans back with all its weight, again and again.
export const tug = ({ frames = 80, back = 14 } = {}) => ({
  frames,
  every: 2,
  pose: (t, { graze, ahead }) => {
    const force = ease(between(t, 0.1, 0.4)) * (1 - ease(between(t, 0.8, 1)));
    return together(blend({}, graze, 0.92), {
      body: { move: [-ahead * back * force + force * wave(t, 12), 5 * force], turn: -ahead * 3 * force },
      tail: { turn: 12 * force * wave(t, 6) },
      ear_left: { turn: -10 * force },
      ear_right: { turn: 10 * force },
      show: { mouth: 'chew', ...(force > 0.3 ? { lids: 'sour' } : {}) },
    });
  },
});

/// Chews what it has in its mouth, head up.
export const chew = ({ frames = 60, chews = 3, lids = 'happy' } = {}) => ({
  frames,
  pose: t =>
    together(munch(t, chews), breath(t, 1), {
      head: { turn: 3 * wave(t) },
      tail: { turn: 10 * wave(t, 2) },
      show: { lids },
    }),
});

/// Crouches, springs front feet first, lands on them and bends its legs. The whole animal rises by `height`.
export const jump = ({ frames = 48, height = 60, face = { mouth: 'laugh' } } = {}) => ({
  frames,
  every: 2,
  pose: (t, { ahead, step }) => {
    const crouch = arc(between(t, 0, 0.28)) + 0.9 * arc(between(t, 0.74, 0.92)) - 0.25 * arc(between(t, 0.9, 1));
    const flight = late => between(t, 0.22 + late, 0.76 + late);
    const rise = air => height * 4 * air * (1 - air);
    const air = flight(0);
    const tuck = arc(air);
    const stretch = arc(between(t, 0.2, 0.4)) + 0.6 * arc(between(t, 0.6, 0.8));
    const feet = name => {
      const front = name.startsWith('front');
      const own = flight(front ? -0.02 : 0.05);
      const trails = front ? 0.3 : -0.45 + 0.6 * own;
      return {
        at: [ahead * trails * step * arc(own), -rise(own) - step * 0.25 * arc(own)],
        turn: ahead * (front ? -14 : 26) * arc(own),
      };
    };
    return {
      body: {
        move: [-ahead * 5 * arc(between(t, 0, 0.24)), crouch * step * 0.26 - rise(air)],
        turn: -ahead * 14 * Math.cos(Math.PI * air) * tuck + ahead * 3 * crouch,
      },
      torso: { scale: [1 + 0.06 * crouch - 0.04 * stretch, 1 - 0.1 * crouch + 0.06 * stretch] },
      feet: all_feet(feet),
      head: { turn: -ahead * (9 * stretch - 5 * crouch), move: [0, 6 * crouch - 3 * stretch] },
      show: tuck > 0.05 ? face : {},
    };
  },
});

/// Lies on its belly and sleeps.
export const sleep = ({ frames = 180 } = {}) => ({
  frames,
  pose: (t, { ahead, step }) =>
    together(lying(ahead, step), breath(t, 1, 1.8), {
      head: { move: [ahead * 4, step * 0.35], turn: ahead * 8 },
      neck: { turn: ahead * 26 },
      show: { lids: 'shut', mouth: 'smile' },
      ear_left: { turn: 10 },
      ear_right: { turn: -10 },
    }),
});
const lying = (ahead, step) => ({
  body: { move: [0, step * 0.82] },
  feet: {
    front_near: { at: [ahead * step * 0.55, 0], turn: ahead * -60 },
    front_far: { at: [ahead * step * 0.5, 0], turn: ahead * -60 },
    hind_near: { at: [ahead * step * 0.8, 0], turn: ahead * -40 },
    hind_far: { at: [ahead * step * 0.8, 0], turn: ahead * -40 },
  },
});

/// Sits on its haunches.
const seated = (ahead, step) => ({
  body: { turn: -ahead * 22, move: [-ahead * step * 0.1, step * 0.16] },
  head: { turn: ahead * 17 },
  neck: { turn: ahead * 8 },
  feet: { hind_near: { at: [ahead * step * 0.62, step * 0.2] }, hind_far: { at: [ahead * step * 0.5, step * 0.12] } },
});
export const sit = ({ frames = 150, face = {} } = {}) => ({
  frames,
  pose: (t, { ahead, step }, frame) =>
    together(seated(ahead, step), breath(t, 2), blinking(frame, frames * 0.55), {
      tail: { turn: 14 * wave(t, 4) },
      show: face,
    }),
});

/// Paddles; only what shows above the water moves much.
export const swim = ({ frames = 60 } = {}) => ({
  frames,
  pose: (t, { ahead, step }, frame) => ({
    body: { move: [0, 3 * wave(t)], turn: 2.5 * wave(t, 1, 0.25) },
    head: { turn: 3 * wave(t, 1, 0.4), move: [0, 1.5 * wave(t, 1, 0.2)] },
    feet: Object.fromEntries(
      Object.entries({ front_near: 0, front_far: 0.5, hind_near: 0.5, hind_far: 0 }).map(([name, shift]) => [
        name,
        { at: [ahead * step * 0.35 * wave(t, 2, shift), -step * 0.2 * (1 + wave(t, 2, shift + 0.25))] },
      ]),
    ),
    tail: { turn: 14 * wave(t, 2) },
    ...blinking(frame, frames * 0.6),
  }),
});

/// Shakes itself from head to tail.
export const shake = ({ frames = 60 } = {}) => ({
  frames,
  every: 1,
  pose: t => {
    const force = arc(t) ** 0.6;
    return {
      head: { turn: 15 * force * wave(t, 8) },
      body: { turn: 1.5 * force * wave(t, 8, 0.2) },
      torso: { scale: [1, 1 + 0.03 * force * wave(t, 8, 0.2)] },
      tail: { turn: 24 * force * wave(t, 8, 0.4) },
      show: { lids: force > 0.35 ? 'sour' : 'shut', mouth: 'chew' },
    };
  },
});

/// Leaps for joy on the spot: a small hop, then a high one.
export const joy = ({ frames = 60, height = 38 } = {}) => ({
  frames,
  every: 2,
  pose: (t, rig) => {
    const second = t >= 0.4;
    const hop = jump({ height: second ? height : Math.min(height, 16) });
    return together(hop.pose(second ? between(t, 0.4, 1) : t / 0.4, rig), {
      tail: { turn: 24 * wave(t, 4) },
      head: { turn: 6 * wave(t, 1) },
      show: { lids: 'happy', mouth: 'laugh' },
    });
  },
});

export const sad = ({ frames = 150 } = {}) => ({
  frames,
  pose: (t, { graze }) =>
    together(blend({}, graze, 0.3), breath(t, 2, 1.4), {
      head: { turn: 4 * wave(t) },
      ear_left: { turn: -22 },
      ear_right: { turn: 22 },
      show: { lids: 'sad', mouth: 'sad' },
    }),
});

/// Stretches its neck and calls.
export const call = ({ frames = 75 } = {}) => ({
  frames,
  pose: (t, { ahead }) => {
    const out = ease(between(t, 0.08, 0.25)) * (1 - ease(between(t, 0.75, 0.95)));
    return {
      head: { turn: -ahead * 12 * out, move: [ahead * 5 * out, -6 * out] },
      neck: { turn: -ahead * 6 * out },
      torso: { scale: [1, 1 + 0.03 * out] },
      muzzle: { move: [0, out * wave(t, 6)] },
      tail: { turn: 14 * out * wave(t, 2) },
      show: out > 0.3 ? { mouth: 'open', lids: 'happy' } : {},
    };
  },
});

/// Tastes something sour or wrong: screws up its face and shakes its head.
export const sour = ({ frames = 60 } = {}) => ({
  frames,
  every: 2,
  pose: t =>
    together({
      head: { turn: 8 * arc(t) * wave(t, 4), move: [0, -4 * arc(t)] },
      muzzle: { scale: [1 - 0.08 * arc(t), 1 + 0.05 * arc(t)] },
      ear_left: { turn: -16 * arc(t) },
      ear_right: { turn: 16 * arc(t) },
      show: t > 0.08 && t < 0.94 ? { lids: 'sour', mouth: 'sour' } : {},
    }),
});

/// Washes: rubs its face with a front foot.
export const wash = ({ frames = 120 } = {}) => ({
  frames,
  pose: (t, { ahead, step }) => {
    const up = ease(between(t, 0.05, 0.2)) * (1 - ease(between(t, 0.8, 0.95)));
    return together(blend({}, seated(ahead, step), up), {
      feet: {
        front_near: {
          at: [ahead * up * (step * 0.8 + 5 * wave(t, 6)), -up * (step * 1.3 + 6 * wave(t, 6, 0.25))],
          turn: ahead * 40 * up,
        },
      },
      head: { turn: ahead * up * (10 + 6 * wave(t, 6)), move: [0, 6 * up] },
      show: up > 0.5 ? { lids: 'happy' } : {},
    });
  },
});

/// Digs with both front feet in turn, nose to the ground. It ends within a second.
export const dig = ({ frames = 54 } = {}) => ({
  frames,
  every: 1,
  pose: (t, { graze, ahead, step }) => {
    const paw = shift => ({
      at: [ahead * step * (0.28 + 0.3 * wave(t, 5, shift)), -step * 0.22 * (1 + wave(t, 5, shift + 0.25))],
      turn: ahead * -30 * wave(t, 5, shift),
    });
    return together(blend({}, graze, 0.62), {
      body: { turn: ahead * 5, move: [0, 1.5 * wave(t, 10)] },
      tail: { turn: 20 * wave(t, 6) },
      head: { turn: 3 * wave(t, 5) },
      feet: { front_near: paw(0), front_far: paw(0.5) },
    });
  },
});

/// Barks this many times, with a small hop for each.
export const bark = ({ frames = 60, times = 3 } = {}) => ({
  frames,
  every: 1,
  pose: (t, { ahead }) => {
    const loud = Math.max(0, wave(t, times)) ** 0.7;
    return {
      body: { move: [0, -3 * loud], turn: -ahead * 4 * loud },
      head: { turn: -ahead * 11 * loud, move: [ahead * 4 * loud, -4 * loud] },
      tail: { turn: 18 * wave(t, 4) },
      show: { mouth: loud > 0.25 ? 'laugh' : 'smile' },
    };
  },
});
