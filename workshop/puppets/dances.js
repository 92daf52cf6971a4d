// Motions for animals that stand upright and face the child: dancing, waving, sitting in a bath.
import { looking } from './glances.js';
import { together } from './rig.js';
import { blinking, wave } from './timing.js';

/// Where a hand is, from its place at the hip: outwards and up, as shares of the arm's length.
const hand = (arm, side, out, up, turn = 0) => ({ at: [side * out * arm, -up * arm], turn: side * turn });

/// Rocks from foot to foot, arms in the air: two steps to the left, two to the right, a hop on every beat.
export const dance = ({ frames = 120 } = {}) => ({
  frames,
  every: 2,
  pose: (t, { step, arm }, frame) => {
    const sway = wave(t, 2);
    const hop = Math.abs(wave(t, 2));
    const high = 0.5 + 0.5 * wave(t, 1);
    return together(
      {
        body: { move: [9 * sway, -7 * hop], turn: 7 * sway },
        torso: { scale: [1 + 0.03 * (1 - hop), 1.02 - 0.04 * (1 - hop)] },
        head: { turn: -9 * sway, move: [0, 3 * (1 - hop)] },
        neck: { turn: -3 * sway },
        tail: { turn: 26 * wave(t, 4) },
        feet: {
          hind_far: { at: [0, -step * 0.55 * Math.max(0, sway)], turn: -16 * Math.max(0, sway) },
          hind_near: { at: [0, -step * 0.55 * Math.max(0, -sway)], turn: 16 * Math.max(0, -sway) },
          front_far: hand(arm, -1, 0.75 + 0.1 * sway, 1.15 + 0.45 * sway + 0.2 * high, 120),
          front_near: hand(arm, 1, 0.75 - 0.1 * sway, 1.15 - 0.45 * sway + 0.2 * high, 120),
        },
        show: { mouth: 'laugh', ...(t % 0.5 > 0.33 ? { lids: 'happy' } : {}) },
      },
      blinking(frame, frames * 0.2),
    );
  },
});

/// Stands and waves with its right arm.
export const greet = ({ frames = 90 } = {}) => ({
  frames,
  every: 2,
  pose: (t, { arm }, frame) =>
    together(
      {
        body: { turn: 2 * wave(t) },
        torso: { scale: [1, 1 + 0.012 * wave(t, 2)] },
        head: { turn: 5 * wave(t, 1, 0.1) },
        tail: { turn: 14 * wave(t, 2) },
        feet: { front_near: hand(arm, 1, 0.65 + 0.3 * wave(t, 3), 1.5, 150), front_far: hand(arm, -1, 0.3, 0.1, 20) },
        show: { mouth: 'laugh' },
      },
      blinking(frame, frames * 0.5),
    ),
});

/// Stands or sits at ease, with its arms at its sides.
export const rest = ({ frames = 150, face = {} } = {}) => ({
  frames,
  pose: (t, { arm }, frame) =>
    together(
      {
        torso: { scale: [1, 1 + 0.014 * wave(t, 2)] },
        head: { turn: 3 * wave(t), move: [0, -1.5 * wave(t, 2, -0.06)] },
        tail: { turn: 10 * wave(t, 2) },
        feet: {
          front_near: hand(arm, 1, 0.2, 0.08 + 0.02 * wave(t, 2), 10),
          front_far: hand(arm, -1, 0.2, 0.08 + 0.02 * wave(t, 2), 10),
        },
        show: face,
      },
      blinking(frame, frames * 0.45, frames * 0.8),
      looking(t, 0),
    ),
});

/// Claps its front feet.
export const clap = ({ frames = 60 } = {}) => ({
  frames,
  every: 2,
  pose: (t, { arm, shoulder }) => {
    const apart = 0.12 + 0.3 * (0.5 + 0.5 * wave(t, 3));
    const out = apart - (shoulder * 0.72) / arm;
    return {
      body: { move: [0, -4 * Math.abs(wave(t, 3))] },
      head: { turn: 6 * wave(t) },
      tail: { turn: 20 * wave(t, 3) },
      feet: { front_near: hand(arm, 1, out, 0.5, -60), front_far: hand(arm, -1, out, 0.5, -60) },
      show: { mouth: 'laugh', lids: 'happy' },
    };
  },
});

/// Sits up straight on its haunches like a good dog, front feet on the ground.
export const seat = ({ frames = 150, face = {} } = {}) => ({
  frames,
  pose: (t, { step, hand: high = 30, shoulder = 40, tail_hangs }, frame) =>
    together(
      {
        body: { move: [0, step * 0.62] },
        torso: { scale: [1, 1 + 0.014 * wave(t, 2)] },
        head: { turn: 4 * wave(t), move: [0, -1.5 * wave(t, 2, -0.06)] },
        tail: { turn: 18 * wave(t, 4) - (tail_hangs ? 72 : 0) },
        feet: {
          hind_near: { at: [step * 0.42, 0], turn: -10 },
          hind_far: { at: [-step * 0.42, 0], turn: 10 },
          front_near: { at: [-shoulder * 0.42, high] },
          front_far: { at: [shoulder * 0.42, high] },
        },
        show: face,
      },
      blinking(frame, frames * 0.45, frames * 0.8),
      looking(t, 0),
    ),
});

/// Runs on its hind legs towards the child, or if seen from behind, away from it.
export const jog = ({ frames = 28, face = {} } = {}) => ({
  frames,
  every: 2,
  pose: (t, { step, arm }) => {
    const leg = shift => ({ at: [0, -step * 0.6 * Math.max(0, wave(t, 1, shift))], turn: 0 });
    const swing = shift => hand(arm, shift ? 1 : -1, 0.45, 0.42 + 0.35 * wave(t, 1, shift), 60);
    return {
      body: { move: [3 * wave(t), -5 * Math.abs(wave(t))], turn: 3 * wave(t) },
      head: { turn: -3 * wave(t), move: [0, 2 * Math.abs(wave(t))] },
      tail: { turn: 16 * wave(t, 1, 0.2) },
      feet: { hind_far: leg(0), hind_near: leg(0.5), front_far: swing(0), front_near: swing(0.5) },
      show: face,
    };
  },
});
