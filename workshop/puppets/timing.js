// Small curves over time, the building blocks of motions; t goes from 0 to 1 during an animation.

export const wave = (t, times = 1, shift = 0) => Math.sin(2 * Math.PI * (t * times + shift));
/// A single hill: from 0 up to 1 and back to 0.
export const arc = t => Math.sin(Math.PI * Math.min(1, Math.max(0, t)));
export const between = (t, from, to) => Math.min(1, Math.max(0, (t - from) / (to - from)));
export const ease = t => t * t * (3 - 2 * t);
/// Rises, stays, falls: 0 until `from`, 1 from `up` to `down`, 0 again after `to`.
export const hold = (t, from, up, down, to) => ease(between(t, from, up)) * (1 - ease(between(t, down, to)));
/// Shuts the eyes for six frames after each of these frames.
export const blinking = (frame, ...at) =>
  at.some(from => frame >= from && frame < from + 6) ? { show: { lids: 'shut' } } : {};
/// A chest that rises and falls.
export const breath = (t, times, depth = 1) => ({
  torso: { scale: [1 + 0.01 * depth * wave(t, times), 1 + 0.024 * depth * wave(t, times)] },
  head: { move: [0, -1.5 * depth * wave(t, times, -0.06)] },
});

/// The value of a timeline [[frame, ...values], ...] at a frame, even between two keys.
export function value_at(keys, frame) {
  const next = keys.findIndex(([at]) => at > frame);
  if (next <= 0) return keys.at(next).slice(1);
  const [[from, ...a], [to, ...b]] = [keys[next - 1], keys[next]];
  return a.map((value, n) => value + ((b[n] - value) * (frame - from)) / (to - from));
}
