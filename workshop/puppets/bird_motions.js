// The library of motions for birds. Each is a function of what may differ and gives a motion as rig.js takes it.
//
// `rig.ahead` is -1 for a bird that faces left, 1 for one that faces right, 0 for one face to face; `rig.peck` brings the
// beak to the ground.
import { blend, together } from './rig.js';
import { arc, between, blinking, breath, ease, hold, wave } from './timing.js';

const both_wings = (turn, show) => ({ wing_near: { turn }, wing_far: { turn }, ...show && { show: { wing_near: show, wing_far: show } } });
/// Face to face, wings rise like arms: 0 hanging, 1 stretched out to the sides, 1.6 up.
const arms = (near, far = near) => ({ wing_near: { turn: -70 * near }, wing_far: { turn: 70 * far } });
const raise = (ahead, turn) => ahead ? { wing_near: { turn: ahead * turn }, wing_far: { turn: ahead * turn } } : arms(turn / 70);

/// Stands and looks about with little jerks, as birds do; ruffles a wing now and then.
export const idle = ({ frames = 180, face = {} } = {}) => ({ frames, pose: (t, { ahead }, frame) => {
  const tilt = hold(t, .18, .21, .4, .43) - hold(t, .55, .58, .8, .83), ruffle = arc(between(t, .86, .96));
  return together(breath(t, Math.round(frames / 60)), blinking(frame, frames * .3, frames * .7), {
    head: { turn: 9 * tilt, move: [3 * tilt, 0] }, look: { move: [2 * tilt, 0] }, tail: { turn: 3 * wave(t, 2) + 8 * ruffle * wave(t, 12) }, show: face,
  }, raise(ahead, 7 * ruffle * (1 + wave(t, 12))));
} });

function stepping(t, { ahead, step }, reach, stance, lift) {
  return Object.fromEntries(Object.entries({ near: 0, far: .5 }).map(([name, lands]) => {
    const now = (t - lands + 1) % 1, air = (now - stance) / (1 - stance);
    if (now < stance) return [name, { at: [ahead * reach * (.5 - now / stance), 0] }];
    return [name, { at: [ahead * reach * (ease(air) - .5), -step * lift * arc(air)], turn: ahead * 40 * arc(air) }];
  }));
}
/// The head stays where it is while the body passes under it, then darts ahead.
const nodding = t => wave(t, 2) * .8 + wave(t, 4, .1) * .25;

/// `speed` is in units a frame, so that the feet do not slide.
export const walk = ({ speed = 1.4, face = {}, frames } = {}) => ({ ahead, step, scale = 1, reach = step * .5 + 20 }) => ({
  frames: frames ?? Math.max(16, Math.round(reach * scale / speed / .55)), every: 2, pose: t => ({
    feet: stepping(t, { ahead, step }, reach, .55, .35), body: { move: [0, -2 - 2 * wave(t, 2, .15)], turn: 3 * wave(t) },
    neck: { turn: ahead * 5 * nodding(t) }, head: { move: [ahead * 5 * nodding(t), 0], turn: -ahead * 4 * nodding(t) }, tail: { turn: 5 * wave(t, 2) }, show: face,
  }),
});

/// Runs with fluttering wings.
export const run = ({ speed = 4.5, face = {}, flutter = true } = {}) => ({ ahead, step, scale = 1, reach = step * .7 + 26 }) => ({
  frames: Math.max(12, Math.round(reach * scale / speed / .42)), every: 1, pose: t => together({
    feet: stepping(t, { ahead, step }, reach, .42, .5), whole: { move: [0, -4 * (1 + wave(t, 2, .1))] }, body: { turn: ahead * 9 + 3 * wave(t) },
    neck: { turn: ahead * (6 + 5 * wave(t, 2)) }, head: { turn: -ahead * 10 }, tail: { turn: 8 * wave(t, 2) }, show: face,
  }, flutter ? raise(ahead, 22 + 16 * wave(t, 2)) : {}),
});

/// Pecks `times` times; a beak that opens when it comes down. `food` is shown in the slot of that name.
export const peck = ({ frames = 90, times = 3, until = .78 } = {}) => ({ frames, every: 2, pose: (t, { peck, ahead }) => {
  const down = hold(t, .04, .16, until, until + .14), tap = down * Math.max(0, wave(t / until, times, -.25));
  return together(blend({}, peck, down * (.82 + .18 * tap)), { tail: { turn: ahead * -6 * down }, show: tap > .3 ? { mouth: 'open' } : t > until + .1 ? { mouth: 'chew' } : {} });
} });

/// Dips the beak, lifts the head and swallows. `dip` and `lift` are shares of the time.
export const drink = ({ frames = 110, dip = .2, lift = .5 } = {}) => ({ frames, pose: (t, { peck, ahead }) => {
  const down = hold(t, .03, dip, dip + .12, lift), up = hold(t, lift - .04, lift + .08, .84, .97);
  return together(blend({}, peck, down), { neck: { turn: -ahead * 14 * up }, head: { turn: -ahead * 18 * up, move: [0, 2 * up * wave(t, 9)] },
    show: down > .6 ? { mouth: 'chew' } : up > .5 ? { lids: 'happy' } : {} });
} });

/// Beats its wings: on the spot, or in the air with the feet drawn up.
export const fly = ({ frames = 24, high = 0, beats = 1, face = {} } = {}) => ({ frames, every: 1, pose: (t, { ahead, step }) => together(
  both_wings(0, 'spread'), { whole: { move: [0, -high - 5 * wave(t, beats, .3)] }, body: { turn: ahead * 8 }, head: { turn: -ahead * 8 }, tail: { turn: ahead * -6 },
    wing_near: { turn: -ahead * (6 + 48 * wave(t, beats)), scale: [1, .86 + .3 * wave(t, beats, .1)] }, wing_far: { turn: -ahead * (-4 + 46 * wave(t, beats)), scale: [1, .86 + .3 * wave(t, beats, .1)] },
    feet: high ? { near: { at: [-ahead * 14, -high - step * .45], turn: 50 * ahead }, far: { at: [-ahead * 10, -high - step * .4], turn: 50 * ahead } } : {}, show: face }) });

/// Crouches, leaps with open wings and lands; the ground is left at `off`, touched again at `down`.
export const jump = ({ frames = 40, height = 44, far = 0, off = .25, down = .75 } = {}) => ({ frames, every: 1, pose: (t, { ahead, step }) => {
  const air = arc(between(t, off, down)), crouch = arc(between(t, 0, off)) + arc(between(t, down, 1)), forth = far * ease(between(t, off, down)) * (ahead || 1);
  const up = height * air, tuck = { at: [forth, -up - step * .2 * air], turn: ahead * 30 * air };
  return together({ whole: { move: [forth, -up] }, body: { move: [0, step * .3 * crouch] }, torso: { scale: [1 + .05 * crouch, 1 - .07 * crouch] }, feet: { near: tuck, far: tuck } },
    air > .1 ? { ...both_wings(0, ahead ? 'spread' : undefined), ...ahead ? {} : arms(1.2 * air) } : {}, ahead && air > .1 ? { wing_near: { turn: -ahead * 30 * wave(t, 4) }, wing_far: { turn: -ahead * 30 * wave(t, 4) } } : {});
} });

/// Down on its belly, as on a nest or on water.
const seated = ({ step }, depth = .82) => ({ body: { move: [0, step * depth] } });
export const sit = ({ frames = 150, face = {} } = {}) => ({ frames, pose: (t, rig, frame) => together(seated(rig), breath(t, 2), blinking(frame, frames * .4),
  { head: { turn: 5 * wave(t) }, show: face }) });
export const sleep = ({ frames = 180 } = {}) => ({ frames, pose: (t, rig) => together(seated(rig), breath(t, 2, 2),
  { neck: { turn: rig.ahead * -8 }, head: { move: [-rig.ahead * 6, 14], turn: rig.ahead * 12 }, show: { lids: 'shut' } }) });

/// Sits, strains, and is proud: the egg comes at `drop`.
export const lay = ({ frames = 90, drop = .5 } = {}) => ({ frames, every: 2, pose: (t, rig) => {
  const strain = hold(t, .05, .2, drop - .03, drop), pride = hold(t, drop, drop + .08, .92, 1);
  return together(seated(rig, .6), { torso: { scale: [1 + .07 * strain - .03 * pride, 1 - .07 * strain + .04 * pride] }, body: { move: [strain * wave(t, 14), -14 * pride * arc(between(t, drop, drop + .3))] },
    head: { move: [0, 7 * strain - 5 * pride], turn: 6 * pride * wave(t, 5) }, tail: { turn: 14 * strain * wave(t, 10) },
    show: strain > .2 ? { lids: 'sour', mouth: 'sad' } : pride > .2 ? { lids: 'happy', mouth: 'laugh' } : {} }, raise(rig.ahead, 20 * pride * (1 + wave(t, 10))));
} });

/// Swims: legs under water, a slow rocking.
export const swim = ({ frames = 90, face = {} } = {}) => ({ frames, pose: (t, rig, frame) => together(seated(rig, .7), blinking(frame, frames * .5), {
  whole: { move: [0, 2 * wave(t)] }, body: { turn: 2 * wave(t, 1, .2) }, head: { turn: 3 * wave(t, 1, .4), move: [rig.ahead * 3 * wave(t, 2), 0] }, tail: { turn: 10 * wave(t, 4) }, show: face }) });

/// Shakes its feathers.
export const shake = ({ frames = 50 } = {}) => ({ frames, every: 1, pose: (t, { ahead }) => {
  const force = arc(t) ** .6;
  return together({ body: { turn: 3 * force * wave(t, 8) }, torso: { scale: [1 + .07 * force, 1 + .04 * force] }, head: { turn: 14 * force * wave(t, 8, .2) },
    tail: { turn: 20 * force * wave(t, 9) }, show: { lids: 'shut' } }, raise(ahead, force * (26 + 22 * wave(t, 8))));
} });

/// Stretches its neck and calls.
export const call = ({ frames = 60, times = 2 } = {}) => ({ frames, every: 2, pose: (t, { ahead }) => {
  const out = Math.max(0, wave(t, times, -.05)) ** .6;
  return together({ neck: { turn: -ahead * 7 * out }, head: { move: [ahead * 3 * out, -5 * out], turn: -ahead * 10 * out }, torso: { scale: [1, 1 + .04 * out] }, tail: { turn: -ahead * 10 * out },
    show: out > .3 ? { mouth: 'open' } : {} }, raise(ahead, 12 * out));
} });

/// Hops and flaps for joy on the spot.
export const joy = ({ frames = 60, height = 16 } = {}) => ({ frames, every: 2, pose: (t, rig) => {
  const hop = Math.abs(wave(t, 1)), flap = 34 + 26 * wave(t, 4), foot = { at: [0, -height * .9 * hop] };
  return together({ feet: { near: foot, far: foot }, whole: { move: [0, -height * hop] }, torso: { scale: [1.04 - .05 * hop, .96 + .06 * hop] }, head: { turn: 8 * wave(t) }, tail: { turn: 14 * wave(t, 4) },
    show: { lids: 'happy', mouth: 'laugh' } }, raise(rig.ahead, rig.ahead ? flap : flap * 1.4));
} });

export const sad = ({ frames = 150 } = {}) => ({ frames, pose: (t, { ahead }) => together(breath(t, 2, 1.4), {
  body: { turn: ahead * 5 }, neck: { turn: ahead * 8 }, head: { move: [0, 9], turn: 4 * wave(t) }, tail: { turn: ahead * 12 }, show: { lids: 'sad', mouth: 'sad' } }) });

/// Face to face: sways, flaps and steps from foot to foot.
export const dance = ({ frames = 120 } = {}) => ({ frames, every: 2, pose: (t, { step }, frame) => {
  const sway = wave(t, 2), hop = Math.abs(sway), round = wave(t, 1);
  return together({ whole: { move: [12 * sway, -9 * hop] }, body: { turn: 8 * sway }, torso: { scale: [1.03 - .04 * hop, .97 + .05 * hop] }, head: { turn: -11 * sway, move: [4 * sway, 2 * (1 - hop)] },
    feet: { near: { at: [0, -step * .5 * Math.max(0, -sway)], turn: 20 * Math.max(0, -sway) }, far: { at: [0, -step * .5 * Math.max(0, sway)], turn: -20 * Math.max(0, sway) } },
    tail: { turn: 18 * wave(t, 4) }, show: { mouth: 'laugh', ...t % .5 > .34 ? { lids: 'happy' } : {} } },
    arms(.8 + .75 * sway + .2 * round, .8 - .75 * sway + .2 * round), blinking(frame, frames * .2));
} });
