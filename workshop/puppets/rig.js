// Turns motions into animations: feet find their ground, and ears and tails follow by themselves.
//
// A motion is { frames, pose(t, rig, frame) }, with t going from 0 to 1 during the animation. A pose only names what
// differs from rest:
//
//   { body: { move: [0, -6], turn: 3 }, torso: { scale: [1.02, .98] },    bones, in picture coordinates
//     feet: { front_near: { at: [12, -8], turn: 10 } },       where a foot stands, whatever the body does; null: limp
//     show: { lids: 'shut', mouth: 'open' } }                 what slots show, null for nothing
//
// A motion may also be a function that is given the figure's rig and returns a motion. Names that the figure lacks are
// ignored, so one motion works for a whole family. `loop: false` marks a motion that does not end where it began;
// `every` (3) is the number of frames between its keys; `events` is passed on.
//
// Besides its bones, the figure says what the rig needs to know:
//   rig: {
//     legs: { front_near: { bones: ['thigh', 'shin', 'foot'], bend: 1 } },      bend: to which side the knee gives way;
//                                                             supple: how far the foot turns against the shin, if not freely;
//                                                             steady: what keeps its length when the leg grows, if not the foot
//     followers: { tail: { hang: [0, 1], stiff: .05, loose: .9 } },             hang: from the pivot to the tip at rest
//   }
// A bone with `most` moves no further than that from its place, so that pupils stay whole whatever somebody looks at.

const round = value => Math.round(value * 100) / 100 || 0;
const spin = ([x, y], degrees) => {
  const a = (degrees * Math.PI) / 180;
  return [x * Math.cos(a) - y * Math.sin(a), x * Math.sin(a) + y * Math.cos(a)];
};
const degrees = radians => (radians * 180) / Math.PI;

/// Where a bone is in the picture, ignoring scales.
function place_of(name, figure, pose) {
  if (name === 'root') return { at: figure.origin, turn: 0 };
  const bone = figure.bones[name];
  const above = bone.parent ?? 'root';
  const parent = place_of(above, figure, pose);
  const parent_at = above === 'root' ? figure.origin : figure.bones[above].at;
  const { move = [0, 0], turn = 0 } = pose[name] ?? {};
  const offset = spin([bone.at[0] - parent_at[0] + move[0], bone.at[1] - parent_at[1] + move[1]], parent.turn);
  return { at: [parent.at[0] + offset[0], parent.at[1] + offset[1]], turn: parent.turn + turn };
}

/// Bends thigh and shin so that the foot reaches its place. A leg that is too short for that grows a little.
function reach(leg, target, figure, pose) {
  const [thigh, shin, foot] = leg.bones;
  const { supple = 180, steady = foot } = leg;
  const places = [thigh, shin, foot].map(name => figure.bones[name].at);
  const body = place_of(figure.bones[thigh].parent ?? 'root', figure, pose);
  const hip = place_of(thigh, figure, { ...pose, [thigh]: undefined }).at;
  const wanted = [places[2][0] + target.at[0] - hip[0], places[2][1] + target.at[1] - hip[1]];
  const lengths = [0, 1].map(n => Math.hypot(places[n + 1][0] - places[n][0], places[n + 1][1] - places[n][1]));
  const full = lengths[0] + lengths[1];
  const between = Math.hypot(places[2][0] - places[0][0], places[2][1] - places[0][1]);
  const far = Math.max(Math.hypot(...wanted), Math.abs(lengths[0] - lengths[1]) + 1);
  const longer = Math.max(1, far / full);
  const rest = degrees(Math.atan2(places[2][1] - places[0][1], places[2][0] - places[0][0]));
  const aim = degrees(Math.atan2(wanted[1], wanted[0])) - rest - body.turn;
  const [now, before] = [far, between].map(distance => knee(lengths, distance, leg.bend));
  pose[thigh] = { turn: tame(aim + now[0] - before[0]), scale: [1, longer] };
  pose[shin] = { turn: now[1] - before[1] };
  const bent = (target.turn ?? 0) - body.turn - pose[thigh].turn - pose[shin].turn;
  const turn = supple < 180 ? Math.max(-supple, Math.min(supple, tame(bent))) : bent;
  pose[foot] = { turn };
  pose[steady] = { ...pose[steady], scale: [1, 1 / longer] };
}
/// How far thigh and shin turn away from a straight leg when hip and foot are this far apart.
function knee([thigh, shin], distance, bend) {
  if (distance >= thigh + shin - 0.01) return [0, 0];
  const angle = (a, b, c) => degrees(Math.acos(Math.min(1, Math.max(-1, (a * a + b * b - c * c) / (2 * a * b)))));
  return [angle(thigh, distance, shin) * bend, (angle(thigh, shin, distance) - 180) * bend];
}
const tame = turn => (turn > 180 ? turn - 360 : turn < -180 ? turn + 360 : turn);

/// Makes dangling parts lag behind their parent: each is a damped pendulum, driven by the motion itself.
function follow(poses, figure, loop) {
  for (const [name, { hang, stiff = 0.06, loose = 0.88, most = 45, weight = 1 }] of Object.entries(
    figure.rig?.followers ?? {},
  )) {
    if (!figure.bones[name]) continue;
    const above = figure.bones[name].parent ?? 'root';
    const places = poses.map(pose => {
      const parent = place_of(above, figure, pose);
      const pivot = place_of(name, figure, pose);
      return { at: pivot.at, turn: parent.turn };
    });
    let swing = 0;
    let speed = 0;
    const count = poses.length - 1;
    const at = n => places[loop ? (n + count) % count : Math.min(Math.max(n, 0), count)];
    const swings = [];
    for (let pass = loop ? 0 : 2; pass < 3; pass++)
      for (let n = 0; n <= count - (pass < 2 ? 1 : 0); n++) {
        swings[n] = swing;
        const [before, now, after] = [at(n - 1), at(n), at(n + 1)];
        const push = [0, 1].map(axis => 2 * now.at[axis] - before.at[axis] - after.at[axis]);
        const [dx, dy] = spin(hang, now.turn + swing);
        const size = Math.hypot(...hang);
        const torque = ((dx * push[1] - dy * push[0]) / (size * size)) * 57 * weight;
        speed = (speed + torque - (after.turn + before.turn - 2 * now.turn) * weight - swing * stiff) * loose;
        swing = Math.max(-most, Math.min(most, swing + speed));
      }
    if (loop) swings[count] = swings[0];
    poses.forEach((pose, n) => (pose[name] = { ...pose[name], turn: (pose[name]?.turn ?? 0) + swings[n] }));
  }
}

/// Leaves out keys that lie on a straight line between their neighbours.
function thinned(keys, tolerance) {
  const kept = [keys[0]];
  for (let n = 1, from = 0; n < keys.length; n++) {
    const strays = () => {
      const [a, b] = [keys[from], keys[n + 1]];
      return keys
        .slice(from + 1, n + 1)
        .some(key =>
          key
            .slice(1)
            .some(
              (value, part) =>
                Math.abs(value - a[part + 1] - ((b[part + 1] - a[part + 1]) * (key[0] - a[0])) / (b[0] - a[0])) >
                tolerance,
            ),
        );
    };
    if (n === keys.length - 1 || strays()) {
      kept.push(keys[n]);
      from = n;
    }
  }
  return kept.every(key => key.slice(1).every((value, part) => value === kept[0][part + 1])) ? kept.slice(0, 1) : kept;
}

const within = (value, most = Infinity) => {
  const far = Math.hypot(...(value?.move ?? []));
  return far > most ? { ...value, move: value.move.map(part => (part * most) / far) } : value;
};

function animation_of(figure, motion) {
  const rig = figure.rig ?? {};
  const slots = new Set(figure.parts.map(part => part.slot));
  const { frames, pose, loop = true, every = 3, events } = typeof motion === 'function' ? motion(rig) : motion;
  const poses = Array.from({ length: frames + 1 }, (_, frame) => {
    const { feet = {}, show = {}, ...bones } = pose(frame / frames, rig, frame);
    const own = Object.fromEntries(
      Object.entries(bones)
        .filter(([name]) => figure.bones[name])
        .map(([name, value]) => [name, within(value, figure.bones[name].most)]),
    );
    if (feet)
      for (const [name, leg] of Object.entries(rig.legs ?? {})) reach(leg, { at: [0, 0], ...feet[name] }, figure, own);
    return Object.defineProperty(own, 'show', { value: show });
  });
  follow(poses, figure, loop);

  const steps = [...Array(Math.ceil(frames / every)).keys()].map(n => n * every).concat(frames);
  const bones = {};
  const lines = [
    ['turn', 0, 0.25],
    ['move', [0, 0], 0.15],
    ['scale', [1, 1], 0.003],
  ];
  for (const name of Object.keys(figure.bones))
    for (const [kind, rest, tolerance] of lines) {
      if (!poses.some(each => each[name]?.[kind] !== undefined)) continue;
      const keys = thinned(
        steps.map(frame => [
          frame,
          ...[poses[frame][name]?.[kind] ?? rest]
            .flat()
            .map(value => (kind === 'scale' ? Math.round(value * 1000) / 1000 : round(value))),
        ]),
        tolerance,
      );
      if (keys.length > 1 || keys[0].slice(1).some((value, part) => value !== [rest].flat()[part]))
        (bones[name] ??= {})[kind] = keys;
    }

  const shown = {};
  for (const slot of new Set(poses.flatMap(({ show }) => Object.keys(show))))
    if (slots.has(slot)) shown[slot] = { attachment: changes(poses, slot, figure) };
  return { frames, bones, slots: shown, ...(events && { events }) };
}

function changes(poses, slot, figure) {
  const first = figure.parts.find(part => part.slot === slot && part.at_rest !== false);
  const rest = first ? (first.attachment ?? slot) : null;
  const names = poses.map(({ show }) => (slot in show ? show[slot] : rest));
  return names.flatMap((name, frame) => (frame && name === names[frame - 1] ? [] : [[frame, name]]));
}

/// Adds these motions to the figure's animations.
export const animate = (figure, motions) => ({
  ...figure,
  animations: {
    ...figure.animations,
    ...Object.fromEntries(Object.entries(motions).map(([name, motion]) => [name, animation_of(figure, motion)])),
  },
});

/// Flows through poses at given frames, starting and ending each step slowly:
/// through([[0, {}], [20, { head: { turn: 30 } }]]).
export const through = keys => (t, rig, frame) => {
  const next = keys.findIndex(([at]) => at > frame);
  if (next === 0 || next < 0) return keys.at(next < 0 ? -1 : 0)[1];
  const [[from, a], [to, b]] = [keys[next - 1], keys[next]];
  const part = (frame - from) / (to - from);
  return blend(a, b, part * part * (3 - 2 * part));
};

const neutral = { scale: 1 };
/// A pose between two others; slots show what the first one says.
export function blend(a, b, part) {
  const mix = (x, y, name) => {
    if (Array.isArray(x ?? y)) return (x ?? y).map((_, n) => mix(x?.[n], y?.[n], name));
    if (typeof (x ?? y) === 'object')
      return Object.fromEntries(
        [...new Set([...Object.keys(x ?? {}), ...Object.keys(y ?? {})])].map(key => [
          key,
          mix(x?.[key], y?.[key], key),
        ]),
      );
    const rest = neutral[name] ?? 0;
    return (x ?? rest) + ((y ?? rest) - (x ?? rest)) * part;
  };
  const { show, ...from } = a;
  const { show: _, ...to } = b;
  return { ...mix(from, to), ...(show && { show }) };
}

const settled = (motion, rig) => (typeof motion === 'function' ? motion(rig) : motion);
const eased = t => t * t * (3 - 2 * t);
/// Leads from rest into a motion's first pose, or from there back to rest.
export const into =
  (motion, frames = 14) =>
  rig => ({ frames, every: 2, loop: false, pose: t => blend({}, settled(motion, rig).pose(0, rig, 0), eased(t)) });
export const out_of =
  (motion, frames = 14) =>
  rig => ({ frames, every: 2, loop: false, pose: t => blend(settled(motion, rig).pose(0, rig, 0), {}, eased(t)) });
/// The same motion with something added to every pose: a pose, or a function that returns one.
export const also = (motion, more) => rig => {
  const plain = settled(motion, rig);
  return { ...plain, pose: (...now) => together(plain.pose(...now), typeof more === 'function' ? more(...now) : more) };
};

/// Several poses at once: turns and moves add up, scales multiply, and for slots the last one wins.
export const together = (...poses) =>
  poses.reduce((sum, pose) => {
    const out = { ...sum };
    for (const [name, value] of Object.entries(pose)) {
      const old = sum[name] ?? {};
      if (name === 'show') out.show = { ...old, ...value };
      else if (name === 'feet') out.feet = value && together(old, value);
      else
        out[name] = {
          ...old,
          ...value,
          ...(old.turn !== undefined && value.turn !== undefined && { turn: old.turn + value.turn }),
          ...(old.move && value.move && { move: old.move.map((part, n) => part + value.move[n]) }),
          ...(old.at && value.at && { at: old.at.map((part, n) => part + value.at[n]) }),
          ...(old.scale && value.scale && { scale: old.scale.map((part, n) => part * value.scale[n]) }),
        };
    }
    return out;
  }, {});
