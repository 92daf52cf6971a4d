// The smithy: a lifted hoof, its shoe, four nails and the hammer.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  edge,
  gradient,
  lighter,
  line,
  outline,
  oval,
  picture,
  place,
  recolor,
  rows,
  scene,
  shape,
  skeleton,
  strip,
} from '#workshop';
import { alive, animals, four_legged_head, idle, in_coat, new_coats, pieces, wave, with_skin } from '#puppets';

const { skin, shade, mane } = animals.horse;

// --- the hoof ------------------------------------------------------------------------------------------------------
/// Around the middle of the sole, (275, 412) in the room. The game puts a nail into each of the holes.
const sole = [275, 412];
const holes = [
  [114, -13],
  [59, 67],
  [-57, 67],
  [-114, -13],
];
const arch = 'M-90 -90 C-150 -10 -98 88 0 88 C98 88 150 -10 90 -90';
const shoe =
  line(arch, '#4f5d68', 56) +
  line(arch, '#9fb1be', 48) +
  line('M-108 -70 C-150 0 -104 102 0 104', '#dbe6ed', 7) +
  holes.map(([x, y]) => oval(x, y, 8, 7, '#46525c')).join('');

/// An outline on the bare hoof shows that a shoe belongs here.
const shoe_is_missing = () =>
  clip(wall, line(arch, '#fff3a0', 50, { opacity: 0.55 })) +
  holes.map(([x, y]) => circle(x, y, 9, '#7a5a46', { stroke: '#ffffff', 'stroke-width': 3 })).join('');

const wall = 'M-96 -106 C-170 -30 -140 118 0 120 C140 118 170 -30 96 -106 C50 -132 -50 -132 -96 -106Z';
const hoof =
  shape(wall, gradient(['#7a5a46', '#5f4536']), edge('#5f4536', 6, 0.22)) +
  place(shape(wall, gradient(['#e8cfae', '#d6b58d'])), { scale: 0.84, at: [0, -4] }) +
  shape('M-44 -106 Q0 -84 44 -106 Q30 -20 0 44 Q-30 -20 -44 -106Z', '#c29a72', edge('#c29a72', 3, 0.22)) +
  line('M0 -88 V18', '#a57f59', 6);
/// The lower leg held up, seen from behind: a straight shank with its two sinews, a round fetlock, and long hair that falls
/// over the hoof.
const shank =
  shape(
    'M-96 -490 C-88 -420 -76 -380 -74 -330 L-72 -262 C-74 -236 -92 -222 -96 -190 C-98 -160 -104 -136 -108 -112 ' +
      'Q0 -78 108 -112 C104 -136 98 -160 96 -190 C92 -222 74 -236 72 -262 L74 -330 C76 -380 88 -420 96 -490Z',
    gradient([shade, skin, skin]),
    edge(skin, 4, 0.22),
  ) +
  line('M-26 -430 C-20 -370 -22 -310 -30 -262 M26 -430 C20 -370 22 -310 30 -262', shade, 5) +
  line('M52 -420 C48 -370 50 -330 49 -286', lighter(skin, 0.3), 11);
/// Long hair in one piece, which ends in tips and is combed downwards and out.
const tips = rows([-122, -66], [-88, -52], [-53, -42], [-18, -38], [18, -38], [53, -42], [88, -52], [122, -66]);
const fetlock =
  shape(
    'M-94 -196 C-104 -168 -118 -120 -122 -66 ' +
      tips
        .slice(1)
        .map(([x, y], n) => `Q${(x + tips[n][0]) / 2 - 4} ${y - 22} ${(x + tips[n][0]) / 2} ${y - 40} T${x} ${y}`)
        .join(' ') +
      ' C118 -120 104 -168 92 -204 Q84 -196 76 -190 Q66 -208 62 -226 Q50 -212 44 -202 Q34 -220 30 -238 Q16 -222 10 -208 ' +
      'Q2 -224 -2 -240 Q-14 -222 -20 -206 Q-30 -222 -34 -236 Q-46 -216 -52 -202 Q-60 -212 -64 -224 Q-74 -204 -80 -192 ' +
      'Q-86 -198 -92 -204Z',
    mane,
    edge(mane, 4, 0.22),
  ) +
  tips
    .slice(1, -1)
    .map(([x, y], n) =>
      line(`M${x * 0.74} -${184 - (n % 2) * 26} Q${x * 0.84} -140 ${x * 0.98} ${y - 34}`, '#7d5436', 5),
    )
    .join('');

/// The horse in its usual coat and in its new one, which is as grey as the wall and needs an outline.
const coats = { '': art => art, _skin: art => outline(recolor(art, new_coats.horse), 5, '#77706c') };

/// The game places leg and shoe by the top left corner of their pictures.
const origin_in = (left, top, [x, y]) => [x - left, y - top];
const on_sole = (art, left, top) => place(art, { at: [sole[0] - left, sole[1] - top] });

// --- nails ---------------------------------------------------------------------------------------------------------
const steel = ['#e6eef3', '#9fb0bd'];
const head = (x, y, wide = 30) =>
  box(x - wide / 2, y - 7, wide, 13, gradient(steel), { round: 6, ...edge('#7d8e9b', 3, 0.22) });
/// It stands in the hole at (0, 0) and sticks out by `out`, until only its flat head shows.
const nail = out =>
  oval(5, 3, 17, 8, '#2f3a44', { opacity: 0.35 }) +
  (out ? shape(`M-6 ${-out} H6 L4 2 Q0 5 -4 2Z`, gradient(steel, 90), edge('#7d8e9b', 3, 0.3)) : '') +
  box(-18, -out - 8, 36, 12, gradient(['#b9c8d3', '#8799a7']), { round: 6, ...edge('#7d8e9b', 3, 0.3) }) +
  oval(0, -out - 7, 17, 6, '#eef4f8', edge('#7d8e9b', 2.5, 0.2));
/// Around the nail that is next.
const glow_ring = circle(30, 30, 25, 'none', { stroke: '#ffe45c', 'stroke-width': 7 });
const whole_nail =
  shape('M-5.5 -30 H5.5 L4 22 L0 34 L-4 22Z', gradient(steel, 90), edge('#7d8e9b', 2.5, 0.22)) + head(0, -30);

// --- the hammer ----------------------------------------------------------------------------------------------------
/// Its blow lands on (0, 0) at frame 14. At rest it lies on the bench, to the right of its place.
const hammer = outline(
  line('M34 -8 L214 34', '#a92e2e', 30) +
    line('M34 -8 L214 34', '#e9574f', 23) +
    line('M50 -10 L206 26', '#ff9a90', 5) +
    line('M176 25 L212 33', '#ffcf4d', 23) +
    box(-6, -56, 58, 90, gradient(['#f2f7fa', '#94a5b3']), { round: 10, stroke: '#5c6b77', 'stroke-width': 4 }) +
    box(-12, 14, 70, 20, '#c9d6df', { round: 7, stroke: '#5c6b77', 'stroke-width': 3.5 }),
  5,
  '#fff3a0',
);
const raised = 30;
/// The farther it swings back, the higher it springs off the nail.
const blow = swing => ({
  frames: 30,
  moves: {
    hammer: {
      turn: [
        [0, raised, 'smooth'],
        [8, raised + swing, 'in'],
        [14, 0],
        [16, 0, 'smooth'],
        [22, raised + swing / 3, 'smooth'],
        [30, raised],
      ],
    },
  },
});
const striking = pieces({
  size: [220, 90],
  origin: [0, 0],
  corner: [62, -36],
  canvas: [-90, -190, 520, 330],
  pieces: { hammer: { svg: place(hammer, { at: [-22, 0] }), at: [192, 34] } },
  animations: {
    IdleMolotokTen: {
      frames: 120,
      moves: {
        hammer: {
          move: [[0, 92, 9]],
          turn: [
            [0, -8],
            [80, -8, 'smooth'],
            [88, 4, 'smooth'],
            [96, -8, 'smooth'],
            [104, 2, 'smooth'],
            [112, -8],
          ],
        },
      },
    },
    Idle: {
      moves: {
        hammer: {
          turn: [
            [0, raised, 'smooth'],
            [30, raised + 3, 'smooth'],
            [60, raised],
          ],
        },
      },
    },
    ...Object.fromEntries([14, 30, 54].map((swing, n) => [`Boom${n}`, blow(swing)])),
  },
});

// --- the smithy ----------------------------------------------------------------------------------------------------
const wood = ['#d9a468', '#b97c42'];
const board =
  box(522, 106, 470, 120, gradient(wood), { round: 18, ...edge('#b97c42', 5, 0.22) }) +
  line('M546 132 H970 M560 202 H950', '#c08a50', 4) +
  [
    [540, 124],
    [974, 124],
    [540, 208],
    [974, 208],
  ]
    .map(([x, y]) => circle(x, y, 5, '#7d5230'))
    .join('');
const bench =
  [774, 968]
    .map(x => box(x - 15, 490, 30, 120, gradient(wood, 90), { round: 6, ...edge('#b97c42', 4, 0.22) }))
    .join('') + box(742, 470, 262, 30, gradient(['#efbd82', '#d39a5f']), { round: 10, ...edge('#b97c42', 4, 0.22) });
/// The foal looks out of this box and learns how it is done.
const opening = 'M28 200 V90 Q28 10 115 10 Q202 10 202 90 V200Z';
const stall = place(
  shape(opening, '#6b4a38', { stroke: '#8a5a33', 'stroke-width': 16, 'stroke-linejoin': 'round' }) +
    box(18, 156, 194, 56, gradient(wood), { round: 8, ...edge('#b97c42', 5, 0.22) }) +
    line('M32 174 H198 M32 194 H198', '#a96d3a', 3.5),
  { at: [585, 240] },
);
const cheering = joy => ({
  frames: 50 + 10 * joy,
  pose: t => ({
    neck: { move: [0, -(9 + 3 * joy) * Math.abs(wave(t, 1 + joy / 2))] },
    head: { turn: (6 + 4 * joy) * wave(t, joy > 1 ? 2 : 1) },
    show: { mouth: 'laugh', ...(joy > 1 && { lids: 'happy' }) },
  }),
});
const nodding = {
  frames: 20,
  pose: t => ({ neck: { move: [0, 8 * Math.sin(Math.PI * t)] }, head: { turn: -5 * Math.sin(Math.PI * t) } }),
};
const foal = with_skin(
  in_coat(
    alive(four_legged_head('horse'), {
      scale: 1.15,
      motions: {
        Idle: idle(),
        Nod: nodding,
        ...Object.fromEntries([0, 1, 2, 3].map(joy => [`Glad${joy}`, cheering(joy)])),
      },
    }),
    { [skin]: '#dfa56c' }, // a little lighter than its mother, whose hoof it is
  ),
  'skin',
  new_coats.horse,
);

export const shoeing = [
  backdrop('sprites/bg/rm_horse_game2.png', scene('smithy', { horizon: 420, add: board + stall + bench }), {
    shown: 0.9,
  }),
  ...Object.entries(coats).flatMap(([coat, dyed]) => [
    picture(`games/horse/mini2/spr_horse_mini2_leg${coat}.png`, {
      size: [330, 596],
      origin: origin_in(110, -50, [247, 235]),
      art: clip('M0 0 H330 V596 H0Z', on_sole(dyed(hoof) + shoe_is_missing() + dyed(shank + fetlock), 110, -50)),
    }),
  ]),
  skeleton('games/horse/mini2/foal.json', foal),
  picture('games/horse/mini2/spr_horse_mini2_horseshoe.png', {
    size: [300, 250],
    origin: origin_in(125, 285, [247, 391]),
    art: on_sole(shoe, 125, 285),
  }),
  picture('games/horse/mini2/spr_horse_mini2_wall_horseshoe.png', {
    size: [126, 120],
    art: place(shoe, { at: [63, 62], scale: 0.42 }),
  }),
  picture('games/horse/mini2/spr_horse_mini2_wall_nail.png', {
    size: [44, 84],
    art: place(whole_nail, { at: [22, 42] }),
  }),
  strip('sprites/spr_horse_mini2_nail.png', {
    size: [60, 100],
    origin: [30, 84],
    frames: [50, 34, 17, 0].map(out => place(nail(out), { at: [30, 84] })),
  }),
  picture('games/horse/mini2/next_nail.png', { size: 60, art: glow_ring }),
  skeleton('games/horse/mini2/spr_horse_mini2_hammer_hit.json', striking),
];
