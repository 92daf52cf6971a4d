// The net, the pump, the rubbish and its crate.
import {
  box,
  clip,
  circle,
  darker,
  gradient,
  icon,
  line,
  oval,
  picture,
  place,
  props,
  shape,
  skeleton,
  unlit,
} from '#workshop';
import { pieces } from '#puppets';

// --- the net, its hoop 90 left of the middle ------------------------------------------------------------------------
const sack = 'M-146 2 C-146 70 -124 116 -90 116 C-56 116 -34 70 -34 2 Q-90 34 -146 2Z';
const threads = Array.from({ length: 13 }, (_, n) => n * 16 - 190)
  .map(x => `M${x} 0 l96 124 M${x + 100} 0 l-96 124`)
  .join(' ');
const net =
  shape(sack, '#ffffff', { opacity: 0.35 }) +
  clip(sack, line(threads, '#ffffff', 3, { opacity: 0.85 })) +
  shape(sack, 'none', { stroke: '#8fb4c9', 'stroke-width': 3 }) +
  line('M-36 4 L112 16', '#a8682f', 16) +
  line('M-32 1 L108 12', '#e0a366', 5) +
  line('M74 13 L112 16', '#4f9fdc', 19) +
  oval(-90, 0, 57, 19, 'none', { stroke: '#b23a2a', 'stroke-width': 12 }) +
  oval(-90, 0, 57, 19, 'none', { stroke: '#ff8068', 'stroke-width': 7 });

// --- the pump --------------------------------------------------------------------------------------------------------
/// A hand pump below the lake's right end; its hose rises behind it and ends over the water. Water comes out of the hose
/// or out of the pump's own spout on the grass: the game empties the slot of whichever stays dry. To empty the lake, the
/// hose has a second length, the intake, which ends where the last puddle stays.
function pump() {
  const rubber = way => line(way, '#2f7d4a', 24) + line(way, '#4cae6b', 17) + line(way, '#8fdca6', 4);
  const brass = (x, y) => box(x - 18, y - 15, 36, 30, '#f2b035', { round: 7, stroke: '#c9861c', 'stroke-width': 3 });
  const tube = rubber('M900 430 C1000 440 1010 330 992 250 C976 170 830 120 826 214') + brass(826, 215);
  const intake =
    unlit(oval(524, 330, 30, 11, '#2f9bd0', { stroke: '#d9f4ff', 'stroke-width': 3 })) +
    rubber('M826 220 C824 290 740 284 670 272 C600 260 526 250 524 312') +
    brass(524, 318);
  const moved = art => place(art, { at: [-90, 60] });
  const stand =
    box(969, 232, 22, 36, '#e2543f', { round: 6, stroke: '#b23a2a', 'stroke-width': 4 }) +
    line('M956 300 H944', '#b23a2a', 26) +
    line('M956 300 H944', '#ff8068', 18) +
    oval(980, 408, 70, 12, '#22420f', { opacity: 0.22 }) +
    box(930, 386, 100, 20, '#c9483b', { round: 8 }) +
    box(952, 262, 56, 128, gradient(['#ff8068', '#e2543f']), { round: 16, stroke: '#b23a2a', 'stroke-width': 4 }) +
    circle(980, 326, 20, '#fff6e0', { stroke: '#b23a2a', 'stroke-width': 4 }) +
    line('M980 326 l9 -10', '#b23a2a', 4);
  const lever =
    line('M980 236 L1056 208', '#8a97a3', 13) +
    line('M1036 215 L1064 205', '#4f9fdc', 22) +
    circle(980, 236, 11, '#f2b035', { stroke: '#c9861c', 'stroke-width': 3 });
  const drops =
    [
      [700, 150, 8],
      [714, 166, 7],
      [704, 184, 9],
      [718, 198, 6],
    ]
      .map(([x, y, r]) => circle(x, y, r, '#8fdcf7', { stroke: '#5fb9e6', 'stroke-width': 1.5 }))
      .join('') + place(props.stream(0, 46, 20), { at: [706, 138] });
  const at_nozzle = place(drops, { at: [120, 92] });
  const spout =
    oval(914, 410, 40, 11, '#8fdcf7', { opacity: 0.8 }) +
    line('M948 302 C926 302 916 340 914 406', '#6cc9ee', 22) +
    line('M948 300 C928 302 920 340 917 404', '#d9f4ff', 7) +
    [
      [890, 398, 6],
      [936, 396, 7],
      [902, 386, 5],
    ]
      .map(([x, y, r]) => circle(x, y, r, '#8fdcf7'))
      .join('');
  const flows = name => ({
    attachment: [
      [0, null],
      [20, name],
      [52, null],
    ],
  });
  return pieces({
    size: [1100, 595],
    origin: [550, 297.5],
    canvas: [480, 110, 550, 400],
    pieces: {
      intake: { svg: intake, bone: 'hose' },
      hose: { svg: tube, at: [980, 340] },
      stand: { svg: moved(stand), at: [890, 466] },
      lever: { svg: moved(lever), at: [890, 296], parent: 'stand' },
      drops: { svg: at_nozzle, at: [826, 228] },
      spout: { svg: moved(spout), at: [856, 360] },
    },
    animations: {
      idle: { has: ['intake', 'hose', 'lever', 'stand'] },
      action: {
        frames: 60,
        has: ['intake', 'hose', 'lever', 'stand'],
        events: [[20, 'water_from_hose']],
        slots: {
          drops: flows('drops'),
          spout: flows('spout'),
        },
        moves: {
          lever: {
            turn: [
              [0, 0, 'smooth'],
              [10, 34, 'smooth'],
              [22, -6, 'smooth'],
              [32, 34, 'smooth'],
              [44, -6, 'smooth'],
              [60, 0],
            ],
          },
          stand: {
            scale: [
              [0, 1, 1, 'smooth'],
              [12, 1.04, 0.96, 'smooth'],
              [24, 0.98, 1.03, 'smooth'],
              [36, 1.04, 0.96, 'smooth'],
              [60, 1, 1],
            ],
          },
          spout: {
            scale: [
              [20, 0.6, 0.3, 'out'],
              [30, 1, 1, 'smooth'],
              [52, 1, 1],
            ],
          },
          drops: {
            scale: [
              [20, 1, 0.3, 'out'],
              [34, 1, 1.2, 'smooth'],
              [52, 0.7, 0.8],
            ],
          },
          hose: {
            scale: [
              [0, 1, 1, 'smooth'],
              [20, 1.006, 1.01, 'smooth'],
              [40, 1, 1],
            ],
          },
        },
      },
    },
  });
}

// --- rubbish and its crate, around (0, 0) ----------------------------------------------------------------------------
const mud = n =>
  oval(0, 6, 52, 17, '#7d5a35') +
  shape(
    `M-44 8 Q-36 ${-14 - n * 2} -12 -13 Q6 -26 22 -12 Q42 -10 46 8 Q0 22 -44 8Z`,
    gradient(['#9c744a', '#7d5a35']),
  ) +
  oval(-12, -4, 9, 4, '#b98f62') +
  oval(18, 0, 7, 3, '#b98f62');

const tyre =
  circle(0, 0, 44, '#3c434c', { stroke: '#262b32', 'stroke-width': 4 }) +
  Array.from({ length: 14 }, (_, n) =>
    place(box(-3.5, -45, 7, 12, '#262b32', { round: 2 }), { turn: (n * 360) / 14 }),
  ).join('') +
  circle(0, 0, 29, '#565f6a') +
  circle(0, 0, 20, '#8f9aa6', { stroke: '#262b32', 'stroke-width': 3 }) +
  line('M-26 -26 Q-14 -36 2 -36', '#8f9aa6', 5);
/// A bottle standing upright, with its middle at (0, 0).
const bottle = (glass, cap, label, opacity) =>
  shape(
    'M-10 -44 H10 V-26 C10 -16 22 -14 22 0 V38 Q22 46 14 46 H-14 Q-22 46 -22 38 V0 C-22 -14 -10 -16 -10 -26Z',
    glass,
    {
      opacity,
      stroke: darker(glass, 0.35),
      'stroke-width': 3,
    },
  ) +
  box(-22, 6, 44, 22, label) +
  line('M-14 -2 V36', '#ffffff', 5, { opacity: 0.6 }) +
  box(-12, -52, 24, 11, cap, { round: 4, stroke: darker(cap, 0.3), 'stroke-width': 2 });
const can =
  box(-25, -34, 50, 70, gradient(['#dfe6ec', '#a9b6c2', '#dfe6ec'], 90), {
    round: 6,
    stroke: '#7d8b99',
    'stroke-width': 3,
  }) +
  box(-25, -18, 50, 38, '#e2604a') +
  circle(0, 1, 11, '#ffe9a8') +
  oval(0, -34, 25, 9, '#c9d3dc', { stroke: '#7d8b99', 'stroke-width': 3 }) +
  oval(0, -33, 17, 5, '#7d8b99');
const bag =
  shape('M-8 -26 C-40 -14 -48 22 -36 38 Q0 50 36 38 C48 22 40 -14 8 -26Z', gradient(['#b3a5dd', '#8d7cc0']), {
    stroke: '#6a5a9a',
    'stroke-width': 3,
  }) +
  shape('M-8 -26 L-24 -46 Q-8 -42 0 -34 Q8 -42 24 -46 L8 -26Z', '#b3a5dd', { stroke: '#6a5a9a', 'stroke-width': 3 }) +
  line('M-10 -26 H10', '#e2604a', 7) +
  line('M-22 4 Q-26 18 -20 28 M14 -6 Q22 6 20 20', '#d5caf0', 4);
const rubbish = [
  tyre,
  place(bottle('#c9eefb', '#4f9fdc', '#ffffff', 0.85), { turn: 62 }),
  place(can, { turn: -14 }),
  place(bottle('#3f8f5a', '#d9a05c', '#f6e2a8'), { turn: -50 }),
  bag,
];

const crate_back =
  oval(0, 82, 112, 14, '#22420f', { opacity: 0.3 }) +
  shape('M-104 -38 H104 L92 80 H-92Z', gradient(['#2f6f9f', '#245a83']), { stroke: '#1f4f74', 'stroke-width': 4 }) +
  box(-110, -46, 220, 14, '#4f9fdc', { round: 7, stroke: '#2f6f9f', 'stroke-width': 3 });
const crate_front =
  shape('M-102 10 H102 L92 84 H-92Z', gradient(['#63b1ec', '#3f8fcf']), { stroke: '#2f6f9f', 'stroke-width': 4 }) +
  box(-110, 2, 220, 16, '#7cc4f5', { round: 8, stroke: '#2f6f9f', 'stroke-width': 3 }) +
  icon('recycling-symbol', { at: [0, 50], size: 54 });

const file = name => `games/fish/mini3/sprites/${name}`,
  crate = (name, art) => picture(file(name), { size: [240, 210], art: place(art, { at: [120, 105] }) });
export const cleaning_game = [
  skeleton(
    file('butterfly_naet.json'),
    pieces({
      size: [290, 156],
      origin: [160, 79], // level with the middle of its bag
      pieces: { net: { svg: place(net, { at: [160, 28] }) } },
      animations: { idle: {} },
    }),
  ),
  skeleton(file('pump.json'), pump()),
  crate('container_garbage.png', crate_back),
  crate('container_garbage_front.png', crate_front),
  rubbish.flatMap((thing, n) => [
    picture(file(`item_${n}_0.png`), { size: [116, 60], art: place(mud(n), { at: [58, 32] }) }),
    picture(file(`item_${n}_1.png`), { size: [110, 110], art: place(thing, { at: [55, 55], scale: 0.9 }) }),
  ]),
];
