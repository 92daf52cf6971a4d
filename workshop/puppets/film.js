// The little film that ends an animal's games: a recipe says who does what until when.
import { picture, place, skeleton } from '../lib/index.js';
import { read_film } from './film-facts.js';
import { aloft, bitten } from './film_words.js';
import { run, walk } from './motions.js';
import { stage, thing } from './stage.js';
import { value_at } from './timing.js';

/// All frames count from the film's beginning (in a film of three parts the last one begins with frame 300), all places
/// are the room's. `cast` is far to near:
///
///   { name: 'hen', figure, scale, size, at: [900, 470], looks: 1,    who plays: its feet, and its side (1 is left)
///     does: [[112, 640], [140, [600, 480]],                          until then it walks there,
///            [180, call()], [300, idle(), -1],                       does something on the spot, looking to a side,
///            [340, leap(500, 90)], [400, 300, tiptoe]],              or what film_words.js has; several at once will do
///     gait: speed => birds.walk({ speed }) }
///   { name: 'apple', svg, at: [400, 450], size: 70,                  a thing does the same; its bites have that size
///     does: [[90], [130, roll(560)], [200, eaten()]] }
///   { name: 'cloud', svg, at, looks: { angry: svg }, does: [[90, wear('angry')]] }
///   { name: 'water', svg }                                           scenery in front of somebody
///
/// With `there: [150, 206]` one shows only between these frames: so somebody can change its dress.
/// The iris closes around (512, 287): whom the film is about ends there, and glad. Then it dances there, alone.
export function film(facts, { scene, cast }) {
  const { id, pages, page_name = '', own_backdrop, one_part, frames } = read_film(facts);
  const acts = one_part
    ? { action: [0, frames] }
    : { action_0: [0, 180], idle: [180, 300], action_1: [300, 300 + frames] };
  const per_act = make => Object.fromEntries(Object.entries(acts).map(([act, range]) => [act, make(range)]));
  const corner = [-188, -263];
  const acting = stage({
    size: [1024, 575],
    canvas: [...corner, 1400, 1101],
    acts: per_act(([from, to]) => to - from),
    cast: [...(own_backdrop ? [] : [{ name: 'bg', svg: scene }]), ...cast].map(one =>
      one.at ? player(one, per_act) : { detail: 0.7, ...one },
    ),
  });
  const all = acting.parts.filter(({ slot }) => slot !== 'bg').map(({ slot }) => [slot, { attachment: [[0, null]] }]);
  const figure = {
    ...acting,
    bones: { scenery: { at: corner }, ...acting.bones },
    parts: [...(own_backdrop ? ['bg', 'background'] : []).map(slot => ({ slot, bone: 'scenery' })), ...acting.parts],
    animations: { ...acting.animations, dance: { frames: 1, slots: Object.fromEntries(all) } },
  };
  // For some films the game uses the backdrop as a separate picture, which it shows at twice its size.
  const file = `to_down_load/sprites/animation/action/spr_action_${id}`;
  const backdrop = place(scene, { at: corner.map(value => -value / 2), scale: 0.5 });
  return [
    skeleton(`${file}.json`, figure, { pages: `spr_action_${id}_${page_name}#.png`, least_pages: pages }),
    ...(own_backdrop ? [picture(`${file}_bg.png`, { size: [700, 550], origin: [0, 0], art: backdrop })] : []),
  ];
}

const middle = [512, 440];
const on_four_legs = speed => (speed > 8 ? run : walk)({ speed });
const still = { frames: 60, pose: () => ({}) };

const is_motion = what => typeof what === 'function' || what?.pose;
const is_place = what => typeof what === 'number' || Array.isArray(what);
const as_word = what => (is_place(what) ? { to: what } : is_motion(what) ? { motion: () => what } : (what ?? {}));
const comes = step => step.some(word => word?.comes);

/// Turns steps into timelines for the whole film: position, direction, turn and size.
function timelines({ at, does = [], looks = 1, size = 1, gait = on_four_legs, figure }) {
  const lines = { goes: [[0, ...at]], faces: [[0, figure ? looks : 1]], turns: [[0, 0]], shows: [[0, 1]], acts: [] };
  if (does.some(comes)) lines.shows = [[0, 0]];
  const now = kind => lines[kind].at(-1).slice(1);
  let start = 0;
  for (const [until, what, ...how] of does) {
    const frames = until - start;
    const word = Object.assign({}, ...[what, ...how.filter(one => typeof one !== 'number')].map(as_word));
    const from = now('goes');
    const to = [word.to ?? from].flat().concat(from[1]).slice(0, 2);
    const [way, down] = [to[0] - from[0], to[1] - from[1]];
    const side = how.find(one => typeof one === 'number') ?? (way && figure ? -Math.sign(way) : now('faces')[0]);
    if (side !== now('faces')[0]) lines.faces.push([Math.max(start, 1), side]);

    /// A straight line only needs its ends.
    const draw = (kind, curve, end) => {
      if (!curve) return lines[kind].push([until, ...end]);
      const first = start;
      for (let frame = 1; frame <= frames; frame += frame === frames ? 1 : Math.min(2, frames - frame))
        lines[kind].push([first + frame, ...[curve(frame / frames, frame)].flat()]);
    };
    const [turned] = now('turns');
    const turn = word.turn?.(way);
    draw('goes', word.path?.(from, to), to);
    draw('turns', turn && (t => turned + turn(t)), [turned]);
    draw('shows', word.part?.(now('shows')[0]), now('shows'));

    const walks = is_place(what) && figure && gait(Math.hypot(way, down) / frames / size);
    const acts = how.some(is_motion) || !walks ? (word.motion?.(frames) ?? still) : walks;
    lines.acts.push([start, until, word.flies ? aloft(acts) : acts]);
    start = until;
  }
  lines.acts.push([start, Infinity, still]);
  return lines;
}

function player(one, per_act) {
  const { goes, faces, turns, shows, acts } = timelines(one);
  const { name, figure, svg, scale = 1, size = 1, there } = one;
  const places = goes.map(([frame, x, y]) => [frame, x - middle[0], y - middle[1]]);
  return {
    name,
    figure: figure ?? with_looks(one),
    scale,
    size: svg ? 1 : size,
    at: middle,
    goes: per_act(act => cut(places, act)),
    turns: per_act(act => cut(turns, act)),
    shows: per_act(act => cut(there ? only_between(there) : shows, act)),
    faces: per_act(act => cut_sides(faces, act)),
    does: per_act(act => cut_motions(acts, act)),
  };
}
const only_between = ([from, until]) => [
  [0, from ? 0 : 1],
  ...(from
    ? [
        [from - 1, 0],
        [from, 1],
      ]
    : []),
  [until - 1, 1],
  [until, 0],
];
function with_looks({ svg, size, looks = {}, does = [] }) {
  const whole = thing(svg);
  const bites = does.find(([, what]) => what?.bites)?.[1].bites ?? [];
  const others = Object.entries({ ...looks, ...bitten(svg, bites, size) });
  const parts = others.map(([attachment, art]) => ({ slot: 'thing', bone: 'thing', attachment, svg: art }));
  return { ...whole, parts: [...whole.parts, ...parts] };
}

// --- the part of a timeline that belongs to one act -------------------------------------------------------------------

const inside = (keys, [from, to]) =>
  keys.filter(([frame]) => frame > from && frame < to).map(([frame, ...rest]) => [frame - from, ...rest]);
const cut = (keys, [from, to]) => [
  [0, ...value_at(keys, from)],
  ...inside(keys, [from, to]),
  [to - from, ...value_at(keys, to)],
];
/// The direction changes at once, with nothing in between.
const cut_sides = (keys, act) => [[0, keys.findLast(([frame]) => frame <= act[0])[1]], ...inside(keys, act)];

/// The same motion, as if it had begun this many frames ago.
const begun = (motion, ago) => rig => {
  const { frames, pose, ...rest } = typeof motion === 'function' ? motion(rig) : motion;
  const at = frame => (frame + ago) % frames;
  return { ...rest, frames, pose: (_, now, frame) => pose(at(frame) / frames, now, at(frame)) };
};
const cut_motions = (motions, [from, to]) =>
  motions
    .filter(([start, stop]) => start < to && stop > from)
    .map(([start, stop, motion]) => [
      Math.min(stop, to) - Math.max(start, from),
      begun(motion, Math.max(from - start, 0)),
    ]);
