// A film with a story of its own: the recipe says who does what when, on one clock for all of the film's acts.
import { skeleton } from '../lib/index.js';
import { read_film } from './film-facts.js';
import { stage } from './stage.js';

const corner = [-188, -263];

/// Where a timeline is at a frame, on the way from one key to the next.
function value_at(keys, frame) {
  const next = keys.findIndex(([at]) => at > frame);
  if (next === 0) return keys[0].slice(1);
  const [from, ...values] = keys.at(next < 0 ? -1 : next - 1);
  if (next < 0 || from === frame) return values;
  const [to, ...goal] = keys[next];
  return values.map((value, n) =>
    typeof value === 'number' ? value + ((goal[n] - value) * (frame - from)) / (to - from) : value,
  );
}

/// The part of a timeline that falls into an act.
const cut = (keys, [from, to]) => [
  [0, ...value_at(keys, from)],
  ...keys.filter(([frame]) => frame > from && frame < to).map(([frame, ...rest]) => [frame - from, ...rest]),
  [to - from, ...value_at(keys, to)],
];
/// Sides are taken, not passed through.
const cut_sides = (keys, [from, to]) => [
  [0, keys.findLast(([frame]) => frame <= from)?.[1] ?? keys[0][1]],
  ...keys.filter(([frame]) => frame > from && frame < to).map(([frame, side]) => [frame - from, side]),
];
const cut_motions = (does, [from, to]) =>
  does
    .map(([start, motion], n) => [Math.max(start, from), Math.min(does[n + 1]?.[0] ?? to, to), motion])
    .filter(([start, stop]) => stop > start)
    .map(([start, stop, motion]) => [stop - start, motion]);

/// `cast` is as stage() takes it, far to near, but with one timeline in place of one for each act, and with
/// `does: [[from, motion], ...]`. The first act lasts until frame 180, the second until 300. Under the closing iris the
/// middle of the picture belongs to the dancing double: nobody else may stand there by then.
export function tale(facts, { scene, cast }) {
  const { id, pages, page_name = '', frames } = read_film(facts);
  const acts = { action_0: [0, 180], idle: [180, 300], action_1: [300, 300 + frames] };
  const per_act = make => Object.fromEntries(Object.entries(acts).map(([act, range]) => [act, make(range)]));
  const cutters = { does: cut_motions, goes: cut, shows: cut, turns: cut, faces: cut_sides };
  const in_acts = member => ({
    ...member,
    ...Object.fromEntries(
      Object.entries(cutters)
        .filter(([key]) => member[key])
        .map(([key, part]) => [key, per_act(range => part(member[key], range))]),
    ),
  });
  const acting = stage({
    size: [1024, 575],
    canvas: [...corner, 1400, 1101],
    acts: per_act(([from, to]) => to - from),
    cast: [{ name: 'bg', svg: scene, detail: 0.7 }, ...cast.map(in_acts)],
  });
  return skeleton(
    `to_down_load/sprites/animation/action/spr_action_${id}.json`,
    { ...acting, bones: { scenery: { at: corner }, ...acting.bones } },
    { pages: `spr_action_${id}_${page_name}#.png`, least_pages: pages },
  );
}
