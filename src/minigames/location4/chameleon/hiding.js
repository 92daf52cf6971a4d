// The room in which the chameleon hides: eighteen things, nine of them good to hide behind.
import {
  box,
  circle,
  darker,
  gradient,
  ground,
  icon,
  lighter,
  line,
  oval,
  place,
  rows,
  scene,
  shape,
  skeleton,
  unlit,
} from '#workshop';
import { alive, chameleon, crawlers, guest, sequence } from '#puppets';

const wood = '#d99a5c';
const plank = (x, y, width, height, color = wood, round = 8) =>
  box(x, y, width, height, gradient([lighter(color, 0.14), color]), {
    round,
    stroke: darker(color, 0.24),
    'stroke-width': 3,
  });
const leaves = (color, reach, count) =>
  Array.from({ length: count }, (_, n) =>
    place(
      shape(
        `M0 0 C-22 ${-reach * 0.4} -14 ${-reach * 0.9} 0 ${-reach} C14 ${-reach * 0.9} 22 ${-reach * 0.4} 0 0Z`,
        n % 2 ? color : darker(color, 0.12),
        { stroke: darker(color, 0.25), 'stroke-width': 1.5 },
      ),
      { turn: (n / (count - 1) - 0.5) * 150 },
    ),
  ).join('');
const pot = (color, wide = 60) =>
  shape(`M${-wide / 2} -46 H${wide / 2} L${wide * 0.36} 0 H${-wide * 0.36}Z`, gradient([lighter(color, 0.16), color]), {
    stroke: darker(color, 0.22),
    'stroke-width': 2.5,
  }) +
  box(-wide / 2 - 4, -54, wide + 8, 12, lighter(color, 0.2), {
    round: 4,
    stroke: darker(color, 0.22),
    'stroke-width': 2.5,
  });
const plant = (color, leaf, reach, wide, count = 9) =>
  place(leaves(leaf, reach, count), { at: [0, -48] }) + pot(color, wide);
export const sofa =
  plank(-104, -118, 208, 92, '#7fa8e8', 34) +
  plank(-122, -76, 40, 70, '#6b95d8', 18) +
  plank(82, -76, 40, 70, '#6b95d8', 18) +
  plank(-86, -54, 172, 40, '#93b8f0', 14) +
  line('M0 -108 V-56', '#5f88c8', 3) +
  [-100, 100].map(x => line(`M${x} -6 v8`, darker(wood, 0.3), 9)).join('');
const books = ['#f4695b', '#ffc531', '#4fa3e3', '#7ac74c', '#b07fe0', '#ff9a5c']
  .map((color, n) => plank(-76 + n * 19, -66 + (n % 3) * 6, 17, 66 - (n % 3) * 6, color, 3))
  .join('');
const picture_frame = (sign, width, height, color) =>
  box(-width / 2, -height / 2, width, height, '#fff8e6', { round: 6, stroke: color, 'stroke-width': 9 }) +
  icon(sign, { size: [width - 28, height - 22] });

/// For things that stand on the floor and not on a shelf.
const on_floor = (width, art) => ground(0, 0, width) + art;

/// In the order of their numbers: [the ground or middle it is drawn at, drawing]. Those from 9 on are hiding places.
const things = [
  [[300, 262], icon('mantelpiece-clock', { size: 84 })],
  [
    [800, 536],
    unlit(
      oval(0, 0, 214, 34, '#f4a6b8', { stroke: '#dd7f96', 'stroke-width': 5 }) +
        oval(0, 0, 168, 24, '#ffd0d9') +
        oval(0, 0, 104, 14, '#f4a6b8'),
    ),
  ],
  [[206, 306], plant('#ffb35c', '#6fbf48', 52, 40, 5)],
  [[96, 520], ground(0, 32, 62) + icon('soccer-ball', { size: 66 })],
  [
    [52, 110],
    shape('M-52 -380 H50 V-112 C44 -40 56 20 30 112 H-52Z', gradient(['#ffc95c', '#f5a238']), {
      stroke: '#d98a24',
      'stroke-width': 3,
    }) + line('M-26 -380 V-104 Q-20 0 -34 106 M4 -380 V-104 Q12 0 0 106 M30 -380 V-104 Q32 -20 20 60', '#e08f28', 4),
  ],
  [[218, 520], ground(0, 40, 90) + icon('teddy-bear', { size: 88 })],
  [
    [694, 500],
    ground(0, 0, 170) +
      plank(-82, -76, 164, 17) +
      [-64, 64].map(x => plank(x - 7, -60, 14, 58, darker(wood, 0.12), 4)).join(''),
  ],
  [[578, 272], icon('radio', { size: 70 })],
  [
    [588, 402],
    ground(0, 6, 112) +
      plank(-52, -76, 104, 40, '#ff9a76', 20) +
      plank(-48, -46, 96, 36, '#ffb08f', 14) +
      [-34, 34].map(x => line(`M${x} -10 v10`, darker(wood, 0.3), 8)).join(''),
  ],
  [[494, 476], on_floor(72, plant('#e2604a', '#4fae48', 74, 60))],
  [
    [178, 478],
    ground(0, 0, 112) +
      shape('M-58 -80 H58 L48 0 H-48Z', gradient(['#f0c987', '#d9a55c']), { stroke: '#a97834', 'stroke-width': 3 }) +
      [-62, -44, -26, -10].map((y, n) => line(`M${-55 + n * 2.5} ${y} H${55 - n * 2.5}`, '#b98844', 4)).join('') +
      line('M-62 -80 H62', '#fbe3b0', 12),
  ],
  [[754, 368], place(unlit(on_floor(230, sofa)), { scale: [0.94, 1.2] })],
  [
    [168, 214],
    place(leaves('#6fbf48', 78, 9), { at: [0, -96], turn: 180 }) +
      place(leaves('#7fce58', 52, 5), { at: [0, -100] }) +
      pot('#b98fe0', 62)
        .replace('<path', '<path transform="translate(0 -70)"')
        .replace('<rect', '<rect transform="translate(0 -70)"'),
  ],
  [
    [412, 310],
    unlit(
      plank(-64, -112, 128, 108, '#8f9fb0', 14) +
        box(-50, -100, 84, 78, gradient(['#6f8fd8', '#9fc4f2']), { round: 10 }) +
        circle(47, -78, 6, '#f2c14e') +
        circle(47, -54, 6, '#f2c14e') +
        line('M-20 -112 L-40 -140 M20 -112 L40 -140', '#6f7f90', 4),
    ),
  ],
  [[890, 184], place(books, { at: [-6, -10] }) + plank(-86, -12, 172, 14)],
  [[730, 151], picture_frame('sailboat', 104, 66, '#c9803c')],
  [[884, 436], on_floor(92, plant('#4fa3e3', '#3fa56b', 84, 82, 11))],
  [
    [512, 218],
    line('M0 82 V-30', '#a97834', 7) +
      oval(0, 82, 22, 6, '#a97834') +
      shape('M-42 -26 L-24 -80 H24 L42 -26Z', gradient(['#fff0b0', '#ffd766']), {
        stroke: '#d9a93a',
        'stroke-width': 3,
      }),
  ],
];
/// The butterfly visits one thing after another.
const butterfly = icon('butterfly', { size: 56 });
const flight = rows(
  [0, 480, 60, 'smooth'],
  [120, 330, 40, 'smooth'],
  [240, 250, 130, 'smooth'],
  [330, 250, 130, 'smooth'],
  [450, 620, 60, 'smooth'],
  [560, 640, 250, 'smooth'],
  [660, 640, 250, 'smooth'],
  [800, 820, 210, 'smooth'],
  [960, 480, 60],
);

/// The plant hangs from the ceiling, however high that is.
const cord = line('M168 -263 V100', '#a97834', 4);
/// How far above the thing's place its eyes peep over the edge.
const peeps = { 9: -140, 10: -94, 11: -156, 12: -170, 13: -124, 14: -84, 15: -46, 16: -152, 17: -92 };
/// Stars and buttons cover what is above these two. It hangs head down below them, its feet at that height while it
/// hides and when it is found.
const hangs = { 14: [134, 164], 15: [136, 136] };
/// The screen ends above the hanging plant, so it leans out beside that, its feet here.
const leans = { 12: [206, 138] };
/// How far it comes up elsewhere. Its feet stay hidden, deeper among leaves, and so it never stands on air.
const rises = k => ([9, 16].includes(+k) ? 20 : 36);
const shelf = plank(166, 306, 456, 11);

const leaps = crawlers.joy({ frames: 70, height: 18 });
const hider = guest(
  'hider',
  alive(chameleon('upright'), {
    scale: 0.5,
    motions: { wait: crawlers.idle({ frames: 70 }), found: leaps, dance: sequence([[280, leaps]]) },
  }),
);
const away = [-700, 0],
  head_high = 62,
  open_floor = [350, 548]; // here it dances after the last find

/// The wall is plain, to make the hiding places stand out.
const wall = box(-188, -263, 1400, 595, '#fbf1dc') + box(-188, 318, 1400, 14, '#ffffff');

/// One skeleton for everything: track 0 is the room, 1 the chameleon, and the rest are the responses of the things.
function hiding_room() {
  const name = k => `thing_${k}`,
    bones = {
      ...hider.bones,
      butterfly: { at: [0, 0] },
      ...Object.fromEntries(things.map(([at], k) => [name(k), { at }])),
    };
  const put = k => ({ slot: name(k), bone: name(k), svg: place(things[k][1], { at: things[k][0] }) });
  /// It grows out from behind a thing and shrinks back, since not all things are high enough to hide all of it.
  const moving = (motion, { order, move, turn, scale = [[0, 1, 1]], tells, stands_from }) => {
    const playing = hider.plays(motion);
    return {
      ...playing,
      order,
      bones: { ...playing.bones, hider: { move, scale, turn } },
      slots: {
        ...playing.slots,
        ...(stands_from && { floor_shadow: { attachment: rows([0, null], [stands_from, 'floor_shadow']) } }),
      },
      events: tells ? [tells] : [],
    };
  };
  const parts = [
    {
      slot: 'room',
      bone: 'root',
      svg: scene('nursery', { land: 'jungle', corner: false, add: wall }) + cord + shelf,
      detail: 0.7,
    },
    ...[1, 4, 0, 7, 2].map(put),
    { slot: 'butterfly', bone: 'butterfly', svg: place(butterfly, { at: [0, 0] }) },
    { slot: 'floor_shadow', bone: 'hider', svg: ground(2, -1, 68), at_rest: false },
    ...hider.parts,
    ...[14, 15, 17, 12, 13, 11, 16, 8, 9, 10, 6, 3, 5].map(put),
  ];
  const slots_of = list => [...new Set(list.map(({ slot }) => slot))],
    others = slots_of(parts.filter(part => !hider.parts.includes(part)));
  /// The chameleon behind this thing, and in front of what is further away.
  const seen_behind = k => others.flatMap(slot => (slot === name(k) ? [...slots_of(hider.parts), slot] : slot));
  const hides = Object.entries(peeps).flatMap(([k, up]) => {
    const [x, y] = things[k][0],
      g = k - 9,
      low = [x, hangs[k]?.[0] ?? y + up + head_high],
      stands = leans[k] ?? [x, hangs[k]?.[1] ?? low[1] - rises(k)],
      hidden = k in hangs ? 180 : 0,
      found = k in leans ? 55 : hidden,
      order = [[0, seen_behind(k)]];
    const goes_in = rows([0, ...low, 'out'], [16, ...stands, 'smooth'], [34, ...stands, 'smooth'], [48, ...low]),
      comes_out = rows([0, ...low, 'out'], [12, ...stands], [58, ...stands, 'in'], [70, ...low]);
    return [
      [
        `action_${g}_`,
        moving('wait', {
          order,
          turn: rows([0, found], [34, found, 'smooth'], [48, hidden]),
          move: goes_in,
          scale: rows([0, 0.1, 0.1, 'out'], [16, 1, 1]),
          tells: [50, 'action_'],
        }),
      ],
      [
        `action_${g}`,
        moving('found', {
          order,
          turn: rows([0, hidden, 'out'], [12, found]),
          move: comes_out,
          scale: rows([0, 1, 1], [58, 1, 1, 'in'], [70, 0.1, 0.1]),
          tells: [54, 'action'],
        }),
      ],
      [
        `joy_${g}`,
        moving('dance', {
          order,
          stands_from: 30,
          turn: rows([0, found], [30, 0]),
          move: rows([0, ...stands, 'smooth'], [30, ...open_floor]),
          scale: rows([0, 1, 1, 'smooth'], [30, 1.6, 1.6]),
        }),
      ],
    ];
  });
  const nudged = k => ({
    frames: 44,
    events: [[38, 'empty']],
    bones: {
      [name(k)]: {
        turn: [
          [0, 0, 'smooth'],
          [7, 5, 'smooth'],
          [15, -5, 'smooth'],
          [23, 3, 'smooth'],
          [32, 0],
        ],
        scale: [
          [0, 1, 1, 'smooth'],
          [7, 1.05, 0.94, 'smooth'],
          [16, 0.97, 1.05, 'smooth'],
          [26, 1, 1],
        ],
      },
    },
  });
  return {
    size: [1024, 575],
    origin: [512, 287.5],
    canvas: [-188, -263, 1400, 1101],
    bones,
    parts,
    boxes: [{ bone: 'hider', at: [-34, -112, 68, 60] }],
    animations: {
      idle: {
        frames: 960,
        bones: {
          hider: { move: [[0, ...away]] },
          butterfly: {
            move: flight,
            scale: Array.from({ length: 961 / 8 + 1 }, (_, n) => [n * 8, n % 2 ? 0.45 : 1, 1]),
          },
          [name(4)]: {
            turn: rows([0, 0, 'smooth'], [240, 1.6, 'smooth'], [480, 0, 'smooth'], [720, 1.6, 'smooth'], [960, 0]),
          },
        },
      },
      tumble: { frames: 45, bones: { butterfly: { turn: rows([0, 0, 'smooth'], [45, -720]) } } },
      ...Object.fromEntries(hides),
      ...Object.fromEntries(things.map((_, k) => [`empty_${k}`, nudged(k)])),
    },
  };
}
export default skeleton('games/tesk_4/chameleon/mini2/chameleon_room.json', hiding_room(), { density: 1.5 });
