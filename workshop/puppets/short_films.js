// A film in one part, told by where everybody goes: feet, fins and wings keep pace with the way.
import { reel } from './films.js';
import { run, walk } from './motions.js';
import { thing } from './stage.js';

const middle = [512, 440];
const from_middle = ([frame, x, y, ...ease]) => [frame, x - middle[0], y - middle[1], ...ease];

const on_four_legs = speed => (speed > 8 ? run : walk)({ speed });

function actor({ name, figure, scale = 1, size = 1, ground, from, looks = 1, gait = on_four_legs, does }) {
  let [start, x, y, side] = [0, from, ground, looks];
  const steps = [];
  const goes = [[0, x, y]];
  const faces = [[0, side]];
  for (const [until, what, looks_to = side] of does) {
    const travels = typeof what === 'number' || Array.isArray(what);
    const [to_x, to_y] = travels ? [what, ground].flat() : [x, y];
    const to_side = travels ? (to_x < x ? 1 : -1) : looks_to;
    if (to_side !== side) faces.push([Math.max(start, 1), to_side]);
    const frames = until - start;
    steps.push([frames, travels ? gait(Math.hypot(to_x - x, to_y - y) / frames / size) : what]);
    goes.push([until, to_x, to_y]);
    [start, x, y, side] = [until, to_x, to_y, to_side];
  }
  const action = { goes: goes.map(from_middle), faces, does: steps };
  return { name, figure, scale, size, at: middle, ...in_action(action) };
}

const prop = ({ name, svg, goes, shows, turns }) => ({
  name,
  figure: thing(svg),
  at: middle,
  ...in_action({ goes: goes.map(from_middle), shows, turns }),
});
const in_action = timelines =>
  Object.fromEntries(
    Object.entries(timelines)
      .filter(([, keys]) => keys)
      .map(([kind, keys]) => [kind, { action: keys }]),
  );

/// `cast` is far to near, all places are the room's. Under the closing iris the middle of the picture belongs to the
/// dancing double: nobody else may stand there by then.
///
///   { name: 'goat', figure, scale, size, ground: 450, from: 1200,        who plays: its feet there
///     does: [[90, 640], [180, call()], [300, idle(), -1]],               until then: goes to x, or a motion, looking
///     gait: speed => birds.walk({ speed }) },                            left (1) or right (-1); [x, y] for who swims
///   { name: 'ball', svg, goes: [[0, 400, 450], [90, 400, 300, 'in']],    a thing: where it is
///     shows: [[0, 1], [90, 0]], turns: [[0, 0], [90, 40]] }              how large, how it turns
export const short_film = (facts, { scene, cast }) =>
  reel(facts, { scene, cast: cast.map(one => (one.figure ? actor(one) : prop(one))) });
