// The little film that closes an animal's games: it comes, waits, gets its treat, and its children dance with it.
import { picture, place, skeleton } from '../lib/index.js';
import { read_film } from './film-facts.js';
import { run, walk } from './motions.js';
import { stage, thing } from './stage.js';

/// The part of a timeline that falls into an act; no key may flow across the border of two acts.
const cut = (keys, [from, to]) => {
  const before = keys.findLast(([frame]) => frame <= from) ?? keys[0];
  return [
    [0, ...before.slice(1)],
    ...keys.filter(([frame]) => frame > from && frame < to).map(([frame, ...rest]) => [frame - from, ...rest]),
  ];
};

/// The files of a film: `cast` plays in front of the scene as stage() has it, `acts` are the parts with their frames.
export function reel(facts, { scene, cast, acts }) {
  const { id, pages, page_name = '', own_backdrop, frames } = read_film(facts);
  // For some the game brings the backdrop as a picture of its own, twice as large as it is stored.
  const file = `to_down_load/sprites/animation/action/spr_action_${id}`;
  const corner = [-188, -263];
  const acting = stage({
    size: [1024, 575],
    canvas: [...corner, 1400, 1101],
    acts: acts ?? { action: frames },
    cast: [...(own_backdrop ? [] : [{ name: 'bg', svg: scene, detail: 0.7 }]), ...cast],
  });
  const empty = own_backdrop ? ['bg', 'background'].map(slot => ({ slot, bone: 'scenery' })) : [];
  return [
    skeleton(
      `${file}.json`,
      { ...acting, bones: { scenery: { at: corner }, ...acting.bones }, parts: [...empty, ...acting.parts] },
      { pages: `spr_action_${id}_${page_name}#.png`, least_pages: pages },
    ),
    ...(own_backdrop
      ? [
          picture(`${file}_bg.png`, {
            size: [700, 550],
            origin: [0, 0],
            art: place(scene, { at: corner.map(value => -value / 2), scale: 0.5 }),
          }),
        ]
      : []),
  ];
}

/// Some play the three acts as one.
const acts_of = (one_part, end) =>
  one_part ? { action: [0, end] } : { action_0: [0, 180], idle: [180, 300], action_1: [300, 300 + end] };

// --- films with a story of their own --------------------------------------------------------------------------------

/// Where a timeline is at a frame: halfway between two keys, if need be.
const value_at = (keys, frame) => {
  const next = keys.findIndex(([at]) => at > frame);
  if (next <= 0) return keys.at(next).slice(1);
  const [[from, ...a], [to, ...b]] = [keys[next - 1], keys[next]];
  const part = (frame - from) / (to - from);
  return a.map((value, n) => (typeof value === 'number' ? value + (b[n] - value) * part : value));
};
/// The part of a timeline that falls into an act, going on where the act before ended.
const flowing = (keys, [from, to]) => [
  [0, ...value_at(keys, from)],
  ...keys.filter(([frame]) => frame > from && frame < to).map(([frame, ...rest]) => [frame - from, ...rest]),
  [to - from, ...value_at(keys, to)],
];

/// The same motion, begun so many frames ago.
const begun = (motion, ago) => rig => {
  const { frames, pose, ...rest } = typeof motion === 'function' ? motion(rig) : motion;
  const at = frame => (frame + ago) % frames;
  return { ...rest, frames, pose: (_, now, frame) => pose(at(frame) / frames, now, at(frame)) };
};

const on_four_legs = speed => (speed > 8 ? run : walk)({ speed });

/// Feet that walk as fast as the way is long, so that nobody slides.
function walker({ from, does, size = 1, gait = on_four_legs, looks = 1, ground, appears = 0 }) {
  let [start, x, side] = [0, from, looks];
  const steps = [];
  const goes = [[0, x]];
  const faces = [[0, side]];
  const turn = to => {
    if (to !== side) faces.push([Math.max(start, 1), to]);
    side = to;
  };
  for (const [until, what, how] of does) {
    const walks = typeof what === 'number';
    if (walks) turn(what < x ? 1 : -1);
    else if (how) turn(how);
    steps.push([start, until, walks ? (how ?? gait)(Math.abs(what - x) / (until - start) / size) : what]);
    if (walks) x = what;
    goes.push([until, x]);
    start = until;
  }
  const way = goes.map(([frame, to]) => [frame, to - middle[0], ground - middle[1]]);
  const waits = [-2000, 0];
  return {
    steps,
    faces,
    goes: appears
      ? [
          [0, ...waits],
          [appears - 1, ...waits],
          [appears, ...value_at(way, appears)],
          ...way.filter(([at]) => at > appears),
        ]
      : way,
  };
}
const middle = [512, 440];

/// A film that tells a story of its own. All frames count from its beginning (the last act begins with frame 300), all
/// places are the room's.
///
///   { name: 'hen', figure, scale, size, ground: 470, from: 1200,         who plays: its feet there
///     does: [[112, 640], [180, call()], [300, idle(), -1]],              until then: walks to x, or a motion, looking
///     gait: speed => birds.walk({ speed }) },                            left (1) or right (-1); x may have its own gait
///     appears: 90                                                        not there before, if it is said
///   { name: 'egg', svg, goes: [[0, 400, 450], [90, 400, 300, 'in']],     a thing: where it is
///     shows: [[0, 1], [90, 0]], turns: [[0, 0], [90, 40]] }              how large, how it turns
export function story(facts, { scene, cast }) {
  const { one_part, frames } = read_film(facts);
  const acts = acts_of(one_part, frames);
  const per_act = make => Object.fromEntries(Object.entries(acts).map(([act, range]) => [act, make(range)]));
  const along = keys => per_act(range => flowing(keys, range));

  const actor = one => {
    const { steps, faces, goes } = walker(one);
    const { name, figure, scale = 1, size = 1 } = one;
    return {
      name,
      figure,
      scale,
      size,
      at: middle,
      goes: along(goes),
      faces: per_act(range => cut(faces, range)),
      does: per_act(([from, to]) =>
        steps
          .filter(([start, stop]) => start < to && stop > from)
          .map(([start, stop, motion]) => [
            Math.min(stop, to) - Math.max(start, from),
            begun(motion, Math.max(from - start, 0)),
          ]),
      ),
    };
  };
  const prop = ({ name, svg, goes, shows, turns }) => ({
    name,
    figure: thing(svg),
    at: middle,
    goes: along(goes.map(([frame, x, y, ...ease]) => [frame, x - middle[0], y - middle[1], ...ease])),
    ...(shows && { shows: along(shows) }),
    ...(turns && { turns: along(turns) }),
  });
  return reel(facts, {
    scene,
    acts: per_act(([from, to]) => to - from),
    cast: cast.map(one => (one.figure ? actor(one) : prop(one))),
  });
}
