// The smithy: a lifted hoof, its shoe, four nails and the hammer.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  scene,
  shape,
  skeleton,
  strip,
} from '#workshop';
import { animals, pieces } from '#puppets';

const { skin, shade, mane } = animals.horse;
const rim = (color, width = 4) => ({ stroke: darker(color, 0.22), 'stroke-width': width, 'stroke-linejoin': 'round' });

// --- the hoof ------------------------------------------------------------------------------------------------------
/// Around the middle of the sole, (275, 412) in the room. The code puts a nail into each of the holes.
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

const wall = 'M-96 -106 C-170 -30 -140 118 0 120 C140 118 170 -30 96 -106 C50 -132 -50 -132 -96 -106Z';
const hoof =
  shape(wall, gradient(['#7a5a46', '#5f4536']), rim('#5f4536', 6)) +
  place(shape(wall, gradient(['#e8cfae', '#d6b58d'])), { scale: 0.84, at: [0, -4] }) +
  shape('M-44 -106 Q0 -84 44 -106 Q30 -20 0 44 Q-30 -20 -44 -106Z', '#c29a72', rim('#c29a72', 3)) +
  line('M0 -88 V18', '#a57f59', 6);
/// Long hair hangs from under the leg over the back of the hoof.
const fetlock = [-84, -56, -28, 28, 56, 84, 0]
  .map((x, n) =>
    shape(
      `M${x * 0.7 - 26} -190 Q${x * 1.2 - 22} -130 ${x * 1.22} ${-84 + 10 * Math.cos(n * 2)} Q${x * 1.2 + 24} -130 ${x * 0.7 + 26} -190Z`,
      n % 2 ? mane : lighter(mane, 0.1),
    ),
  )
  .join('');
const shank =
  shape(
    'M-58 -470 L58 -470 C52 -360 46 -300 52 -240 C62 -210 84 -190 84 -164 Q0 -118 -84 -164 C-84 -190 -62 -210 -52 -240 C-46 -300 -52 -360 -58 -470Z',
    gradient([shade, skin, skin]),
    rim(skin),
  ) + line('M-32 -440 C-28 -360 -26 -320 -30 -262', lighter(skin, 0.3), 12);

/// As the code has it: the place of leg and shoe in the room, from the left top corner of their pictures.
const origin_in = (left, top, [x, y]) => [x - left, y - top];
const on_sole = (art, left, top) => place(art, { at: [sole[0] - left, sole[1] - top] });

// --- nails ---------------------------------------------------------------------------------------------------------
const steel = ['#e6eef3', '#9fb0bd'];
const head = (x, y, wide = 30) =>
  box(x - wide / 2, y - 7, wide, 13, gradient(steel), { round: 6, ...rim('#7d8e9b', 3) });
/// So much of it sticks out of the hole at (0, 0).
const nail = out =>
  (out ? box(-5.5, -out, 11, out + 2, gradient(steel, 90), rim('#7d8e9b', 2.5)) : '') + head(0, -out, out ? 30 : 27);
const whole_nail = shape('M-5.5 -30 H5.5 L4 22 L0 34 L-4 22Z', gradient(steel, 90), rim('#7d8e9b', 2.5)) + head(0, -30);

// --- the hammer ----------------------------------------------------------------------------------------------------
/// Its blow lands on (0, 0) at frame 14. At rest it lies right of its place, on the bench.
const hammer =
  line('M34 -8 L214 34', '#94643a', 25) +
  line('M34 -8 L214 34', '#c98f50', 18) +
  line('M50 -10 L206 26', '#e9bd86', 4) +
  box(-2, -52, 50, 82, gradient(['#dfe8ee', '#94a5b3']), { round: 9, stroke: '#6b7c8a', 'stroke-width': 4 }) +
  box(-7, 14, 60, 18, '#b7c5d0', { round: 6, stroke: '#6b7c8a', 'stroke-width': 3.5 });
const raised = 30;
const striking = pieces({
  size: [220, 90],
  origin: [0, 0],
  corner: [62, -36],
  canvas: [-90, -190, 520, 330],
  pieces: { hammer: { svg: place(hammer, { at: [-22, 0] }), at: [192, 34] } },
  animations: {
    IdleMolotokTen: { moves: { hammer: { move: [[0, 92, 9]], turn: [[0, -8]] } } },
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
    Boom: {
      frames: 30,
      moves: {
        hammer: {
          turn: [
            [0, raised, 'smooth'],
            [8, raised + 18, 'in'],
            [14, 0],
            [17, 0, 'smooth'],
            [30, raised],
          ],
        },
      },
    },
  },
});

// --- the smithy ----------------------------------------------------------------------------------------------------
const wood = ['#d9a468', '#b97c42'];
const board =
  box(522, 106, 470, 120, gradient(wood), { round: 18, ...rim('#b97c42', 5) }) +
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
  [774, 968].map(x => box(x - 15, 490, 30, 120, gradient(wood, 90), { round: 6, ...rim('#b97c42') })).join('') +
  box(742, 470, 262, 30, gradient(['#efbd82', '#d39a5f']), { round: 10, ...rim('#b97c42') });
/// Whose hoof it is.
const portrait =
  circle(460, 150, 46, gradient(wood), rim('#b97c42')) +
  circle(460, 150, 36, '#cdeafa') +
  icon('horse-face', { at: [460, 152], size: 58 });
const fire =
  box(548, 292, 174, 142, gradient(['#b5694f', '#9a5640']), { round: 8, ...rim('#9a5640') }) +
  [572, 604, 636, 668, 700].map(x => line(`M${x} 296 v18`, '#d08a70', 3)).join('') +
  box(536, 278, 198, 20, gradient(wood), { round: 8, ...rim('#b97c42') }) +
  shape('M578 430 V372 Q580 318 635 318 Q690 318 692 372 V430Z', '#3a2f2b') +
  shape(
    'M592 428 Q586 386 612 372 Q612 392 624 390 Q618 356 642 340 Q642 372 658 376 Q664 368 662 358 Q686 386 678 428Z',
    '#ff8a2a',
  ) +
  shape('M608 428 Q606 402 624 396 Q632 408 638 384 Q654 398 652 410 Q664 408 662 428Z', '#ffd24a');

export const shoeing = [
  backdrop('sprites/bg/rm_horse_game2.png', scene('smithy', { horizon: 420, add: fire + portrait + board + bench }), {
    shown: 0.9,
  }),
  picture('games/horse/mini2/spr_horse_mini2_leg.png', {
    size: [330, 596],
    origin: origin_in(110, -50, [247, 235]),
    art: clip('M0 0 H330 V596 H0Z', on_sole(hoof + fetlock + shank, 110, -50)),
  }),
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
    size: [44, 80],
    origin: [22, 66],
    frames: [50, 34, 17, 0].map(out => place(nail(out), { at: [22, 66] })),
  }),
  skeleton('games/horse/mini2/spr_horse_mini2_hammer_hit.json', striking),
];
