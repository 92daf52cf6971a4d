// Puts several moving figures into one skeleton: films, houses with somebody inside, carts with a driver.
//
//   stage({
//     size: [1024, 575], acts: { arrive: 180, play: 300 },              every animation with its frames
//     cast: [                                                          far to near
//       { svg: scene('meadow') },                                      something that stands still
//       { name: 'cow', figure, at: [700, 420], scale: 1.2,             its feet there
//         does: { arrive: walk(), play: [[60, idle()], [240, eat()]] },    a motion, or motions one after another
//         goes: { arrive: [[0, 500, 0, 'smooth'], [120, 0, 0]] },          where it is meanwhile, from its place
//         faces: { play: [[0, 1], [60, -1]] },                             1 as it was drawn, -1 the other way
//         shows: { arrive: [[0, 0], [20, 1]] }, size: 1,                   how large: it may grow out of nothing
//         turns: { play: [[0, 0], [30, -360]] }, pivot: [0, -50] },        how it rolls, and around what
//     ],
//   })
//
// Parts, bones and slots are named with their figure in front: cow_head. `keeps: /^wool/` excepts those that a room
// knows by name. Members with the same figure, place and scale share their drawing, even if `goes` and `size` differ.
import { placed } from '../lib/skeleton.js';
import { animate, blend } from './rig.js';
import { value_at } from './timing.js';

const resolved = (motion, rig) => (typeof motion === 'function' ? motion(rig) : motion);

/// Motions one after another, each repeated until its time is up: [[frames, motion], ...]. They flow into each other.
export const sequence =
  (steps, flow = 10) =>
  rig => {
    const parts = steps.map(([frames, motion]) => ({ frames, ...wrapped(resolved(motion, rig)) }));
    const starts = parts.map((_, n) => parts.slice(0, n).reduce((sum, { frames }) => sum + frames, 0));
    return {
      frames: starts.at(-1) + parts.at(-1).frames,
      loop: false,
      pose(t, _, frame) {
        const now = starts.findLastIndex(start => start <= frame);
        const since = frame - starts[now];
        const pose = parts[now].at(since, rig);
        if (!now || since >= flow) return pose;
        const part = since / flow;
        return {
          ...blend(parts[now - 1].at(parts[now - 1].frames, rig), pose, part * part * (3 - 2 * part)),
          show: pose.show,
        };
      },
    };
  };
/// A motion that can be asked for any frame, no matter how often it has to repeat.
const wrapped = ({ frames: length, pose }) => ({
  at: (frame, rig) => pose((frame % length) / length, rig, frame % length),
});

/// Limits it to the length of the act.
const lasting = (does, frames) => {
  const steps = Array.isArray(does) ? does : [[frames, does]];
  const used = steps.slice(0, -1).reduce((sum, [time]) => sum + time, 0);
  return sequence([...steps.slice(0, -1), [Math.max(frames - used, 1), steps.at(-1)[1]]]);
};

const still = { frames: 1, pose: () => ({}) };

function member(
  {
    name,
    figure,
    at,
    scale = 1,
    size = 1,
    mirror,
    does = {},
    goes = {},
    faces = {},
    shows = {},
    turns = {},
    pivot = [0, 0],
    keeps,
  },
  acts,
) {
  const moving = animate(
    { ...figure, animations: {}, rig: { ...figure.rig, scale } },
    Object.fromEntries(Object.entries(acts).map(([act, frames]) => [act, lasting(does[act] ?? still, frames)])),
  );
  const put = placed(moving, { at, scale, mirror, prefix: `${name}_`, except: keeps });
  const scales = act => {
    const large = shows[act] ?? [[0, 1]];
    const sides = faces[act] ?? [[0, 1]];
    const side_at = frame => sides.findLast(([at]) => at <= frame)?.[1] ?? sides[0][1];
    const turned = sides.slice(1).filter(([frame]) => side_at(frame) !== side_at(frame - 1));
    return [...large, ...turned.flatMap(([frame]) => [frame - 1, frame].map(at => [at, value_at(large, at)[0]]))]
      .sort(([a], [b]) => a - b)
      .filter(([frame], n, all) => frame !== all[n - 1]?.[0])
      .map(([frame, part, ...ease]) => [frame, size * part * side_at(frame), size * part, ...ease]);
  };
  return {
    bones: {
      [name]: { at: [at[0] + pivot[0], at[1] + pivot[1]] },
      ...Object.fromEntries(
        Object.entries(put.bones).map(([bone, given]) => [bone, { ...given, parent: given.parent ?? name }]),
      ),
    },
    parts: put.parts.map(part => (part.bone === 'root' ? { ...part, bone: name } : part)),
    animations: Object.fromEntries(
      Object.entries(put.animations).map(([act, animation]) => [
        act,
        {
          ...animation,
          bones: {
            ...animation.bones,
            [name]: {
              ...(goes[act] && { move: goes[act] }),
              ...(turns[act] && { turn: turns[act] }),
              scale: scales(act),
            },
          },
        },
      ]),
    ),
  };
}

export function stage({ size, origin = size.map(part => part / 2), canvas, acts, cast }) {
  const members = cast.map((one, n) =>
    one.figure
      ? member(one, acts)
      : {
          bones: {},
          animations: {},
          parts: [{ slot: one.name ?? `scenery_${n}`, bone: 'root', svg: one.svg, skin: one.skin, detail: one.detail }],
        },
  );
  const joined = (act, kind) => Object.assign({}, ...members.map(one => one.animations[act]?.[kind]));
  return {
    size,
    origin,
    canvas,
    bones: Object.assign({}, ...members.map(one => one.bones)),
    parts: members.flatMap(one => one.parts),
    animations: Object.fromEntries(
      Object.entries(acts).map(([act, frames]) => [
        act,
        { frames, bones: joined(act, 'bones'), slots: joined(act, 'slots') },
      ]),
    ),
  };
}

/// A thing without joints as a figure: it hangs on the bone `thing`, drawn around (0, 0).
export const thing = (svg, size = [100, 100]) => ({
  size,
  origin: [0, 0],
  corner: [-size[0] / 2, -size[1] / 2],
  bones: { thing: { at: [0, 0] } },
  parts: [{ slot: 'thing', bone: 'thing', svg }],
});

/// A figure for use in a larger skeleton whose animations are written by hand. Add its `bones` and `parts` to the
/// skeleton; `plays(motion)` returns the timelines of one of its animations, to be mixed with others. It hangs on the
/// bone `name`, at (0, 0).
export function guest(name, figure) {
  const own = table => Object.fromEntries(Object.entries(table ?? {}).map(([key, value]) => [`${name}_${key}`, value]));
  return {
    bones: {
      [name]: { at: [0, 0] },
      ...Object.fromEntries(
        Object.entries(figure.bones).map(([bone, given]) => [
          `${name}_${bone}`,
          { ...given, parent: given.parent ? `${name}_${given.parent}` : name },
        ]),
      ),
    },
    parts: figure.parts
      .filter(({ slot }) => slot !== 'shadow')
      .map(part => ({
        ...part,
        whole: name,
        slot: `${name}_${part.slot}`,
        bone: part.bone === 'root' ? name : `${name}_${part.bone}`,
      })),
    plays: motion => ({
      frames: figure.animations[motion].frames,
      bones: own(figure.animations[motion].bones),
      slots: own(figure.animations[motion].slots),
    }),
  };
}
