// The little film that closes an animal's games: it comes, waits, gets its treat, and its children dance with it.
import { icon, picture, place, skeleton } from '../lib/index.js';
import { stage, thing } from './stage.js';

/// Names of the page pictures and how many there must be; the frame at which the film's last music sounds.
const reels = {
  1: ['horse#', 2, 205],
  2: ['cow#', 3, 275],
  3: ['chicken#', 5, 550],
  4: ['pig#', 7, 280],
  5: ['dog_#', 12, 365],
  6: ['sheep#', 1, 115],
  7: ['ox#', 2, 750],
  8: ['donkey#', 2, 592],
  9: ['bee#', 2, 695],
  10: ['duck#', 3, 477],
  11: ['cat#', 2, 266],
  12: ['#', 2, 1370],
  13: ['#', 1, 1180],
  14: ['#', 3, 729],
  15: ['#', 1, 2074],
  16: ['#', 1, 557],
  17: ['#', 2, 950],
  18: ['#', 2, 640],
  19: ['#', 1, 570],
  20: ['#', 3, 675],
  21: ['#', 1, 450],
  22: ['#', 6, 1140],
};
/// The picture holds still at the end, on these frames or soon after the music's.
const freezes = { 3: 640, 12: 1418, 17: 999, 18: 708, 19: 658, 20: 770, 21: 489, 22: 1252 };

const flapping = {
  frames: 16,
  pose: t => ({ thing: { scale: [0.55 + 0.45 * Math.cos(2 * Math.PI * t), 1], turn: 8 * Math.sin(2 * Math.PI * t) } }),
};
const steady = { frames: 30, pose: () => ({}) };

/// The part of a timeline that falls into an act; no key may flow across the border of two acts.
const cut = (keys, [from, to]) => {
  const before = keys.findLast(([frame]) => frame <= from) ?? keys[0];
  return [
    [0, ...before.slice(1)],
    ...keys.filter(([frame]) => frame > from && frame < to).map(([frame, ...rest]) => [frame - from, ...rest]),
  ];
};

/// A film from its parts:
///
///   scene    the backdrop, an SVG in the room's coordinates
///   figure   the animal without animations, drawn to the left, with its face `head` above its feet and `reach` before them
///   moves    { come, greet, wait, eat, joy } as motions
///   treat    what falls before it: an SVG that stands on (0, 0)
///   visitor  what flutters through the picture, a butterfly if nothing else
///   cast     further members, as stage() takes them
export function film(
  id,
  {
    scene,
    figure,
    head = 130,
    reach = 84,
    scale = 1.5,
    moves,
    treat,
    visitor = icon('butterfly', { size: 64 }),
    cast = [],
  },
) {
  const [name, least_pages, outro] = reels[id],
    end = (freezes[id] ?? outro + 21) + 12,
    { come, greet, wait, eat, joy } = moves;
  // Animals 12 to 22 play the three acts as one.
  const acts = id > 11 ? { action: [0, end] } : { action_0: [0, 180], idle: [180, 300], action_1: [300, 300 + end] };
  const per_act = make => Object.fromEntries(Object.entries(acts).map(([act, range]) => [act, make(range, act)]));
  const along = keys => per_act(range => cut(keys, range));

  // The last picture is a ring around the room's middle: the face belongs there.
  const at = [512 + reach * scale * 0.9, 287 + head * scale],
    party = 300 + Math.max(40, Math.min(outro - (id > 11 ? 370 : 70), 240));
  const story = [
    [0, 112, come],
    [112, 180, greet],
    [180, 300, wait],
    [300, party, eat],
    [party, party + 400, joy],
    [party + 400, party + 520, greet],
    [party + 520, 9999, joy],
  ];
  const play = (parts, [from, to]) =>
    parts
      .filter(([start, stop]) => start < to && stop > from)
      .map(([start, stop, motion]) => [Math.min(stop, to) - Math.max(start, from), motion]);
  const star = {
    name: 'star',
    figure,
    at,
    scale,
    does: per_act(range => play(story, range)),
    goes: along([
      [0, 540, 0],
      [112, 0, 0],
    ]),
  };

  const child = (n, side, place) => ({
    name: `child_${n}`,
    figure,
    at,
    scale,
    does: per_act(range =>
      play(
        [
          [0, party + 36, come],
          [party + 36, 9999, joy],
        ],
        range,
      ),
    ),
    goes: along([
      [0, side * 900, 30],
      [party - 34, side * 900, 30],
      [party + 36, place, 30],
    ]),
    faces: per_act(() => [[0, side]]),
    size: 0.55,
  });

  const plate = -reach * scale - 12;
  const food = {
    name: 'treat',
    figure: thing(treat),
    at,
    does: per_act(() => steady),
    goes: along([
      [0, plate, -900],
      [216, plate, -900, 'in'],
      [240, plate, 0, 'out'],
      [250, plate, -46, 'in'],
      [260, plate, 0],
    ]),
    shows: along([
      [0, 1],
      [320, 1],
      [party - 10, 0.3],
      [party, 0],
    ]),
  };
  const butterfly = {
    name: 'butterfly',
    figure: thing(visitor),
    at,
    does: per_act(() => flapping),
    goes: along([
      [0, -900, -300],
      [60, -900, -300, 'smooth'],
      [112, -300, -260, 'smooth'],
      [150, -210, -330, 'smooth'],
      [180, -330, -280, 'smooth'],
      [215, -200, -350, 'smooth'],
      [300, -420, -380, 'smooth'],
      [360, -900, -500],
    ]),
  };

  // For some the game brings the backdrop as a picture of its own, twice as large as it is stored.
  const lent = id > 17 && id < 22,
    file = `to_down_load/sprites/animation/action/spr_action_${id}`,
    corner = [-188, -263];
  const acting = stage({
    size: [1024, 575],
    canvas: [...corner, 1400, 1101],
    acts: per_act(([from, to]) => to - from),
    cast: [
      ...(lent ? [] : [{ name: 'bg', svg: scene, detail: 0.7 }]),
      ...cast,
      child(1, -1, -390),
      child(2, 1, 190),
      star,
      food,
      butterfly,
    ],
  });
  const empty = lent ? ['bg', 'background'].map(slot => ({ slot, bone: 'scenery' })) : [];
  return [
    skeleton(
      `${file}.json`,
      { ...acting, bones: { scenery: { at: corner }, ...acting.bones }, parts: [...empty, ...acting.parts] },
      { pages: `spr_action_${id}_${name}.png`, least_pages },
    ),
    ...(lent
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
