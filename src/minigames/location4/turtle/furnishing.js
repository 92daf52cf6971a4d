// Furnishing the terrarium: a bowl, a cave, a fern and a lamp, each with a place of its own.
import { backdrop, circle, gradient, line, oval, picture, place, rows, scene, shape, skeleton } from '#workshop';
import { in_panel, step } from '#puppets';
import { cave, fern } from './terrarium.js';

const bowl =
  oval(0, 30, 66, 8, '#000000', { opacity: 0.14 }) +
  shape('M-74 -16 C-66 26 -34 32 0 32 C34 32 66 26 74 -16Z', gradient(['#8fb6ea', '#5f8fd0']), {
    stroke: '#3f6fb0',
    'stroke-width': 3.5,
  }) +
  oval(0, -16, 74, 18, '#b9d6f8', { stroke: '#3f6fb0', 'stroke-width': 3.5 }) +
  oval(0, -14, 60, 12, '#8fdcf7') +
  oval(-18, -17, 18, 3, '#ffffff', { opacity: 0.8 });
/// The lamp hangs on the bough of a tree that reaches over the turtles.
const cord = line('M0 -74 V-44', '#6b7886', 9),
  lamp =
    line('M0 -62 V-44', '#6b7886', 9) +
    shape('M-56 20 C-52 -30 -26 -46 0 -46 C26 -46 52 -30 56 20Z', gradient(['#ffd668', '#f29a2e']), {
      stroke: '#c97818',
      'stroke-width': 4,
    }) +
    oval(0, 21, 56, 12, '#fff6c8', { stroke: '#c97818', 'stroke-width': 3 });

const bark = { stroke: '#6f4a2c', 'stroke-width': 4, 'stroke-linejoin': 'round' };
/// Round tufts of leaves, [x, y, radius], shaded below and lit from above.
const tufts = rows(
  [1130, -60, 150],
  [1060, 20, 90],
  [1000, -110, 190],
  [880, -190, 160],
  [800, -60, 110],
  [700, 0, 66],
  [640, 40, 50],
  [770, 34, 62],
  [860, 30, 74],
  [960, 26, 78],
);
const crown =
  tufts.map(([x, y, r]) => circle(x, y + 9, r, '#4a9440')).join('') +
  tufts.map(([x, y, r]) => circle(x, y, r, '#66b34c')).join('') +
  tufts.map(([x, y, r]) => oval(x - r * 0.2, y - r * 0.3, r * 0.5, r * 0.32, '#84c964')).join('');
/// Bark in long ridges that follow trunk and bough, a knot, and roots that reach into the sand.
const furrows =
  line(
    'M930 312 C940 262 938 206 926 164 M948 300 C954 250 950 196 940 140 M966 314 C962 270 966 232 958 180 M984 306 C974 262 968 214 966 150',
    '#7a5233',
    4,
  ) +
  line('M700 97 C760 96 820 100 872 116 M742 105 C800 106 850 116 900 140 M884 98 q26 4 40 20', '#7a5233', 3.5) +
  line('M938 250 C946 216 944 186 934 160 M976 250 C972 222 968 200 967 176', '#c39a6c', 4) +
  oval(952, 226, 11, 15, '#6f4a2c') +
  oval(952, 226, 17, 22, 'none', { stroke: '#7a5233', 'stroke-width': 3.5 }) +
  oval(953, 229, 5, 8, '#51331d');
const tree =
  oval(950, 318, 92, 14, '#5a3a1c', { opacity: 0.16 }) +
  shape(
    'M884 328 C912 312 926 262 908 160 C850 116 760 112 664 104 Q654 96 664 88 C760 86 850 84 912 96 L920 20 H976 C970 140 976 240 1030 328 C1004 332 988 318 972 322 C952 330 934 318 912 326 C904 328 892 332 884 328Z',
    gradient(['#a87a50', '#8f6440'], 90),
    bark,
  ) +
  furrows +
  crown +
  line('M703 92 V106 a8 8 0 1 0 8 8', '#6b7886', 5);

const furniture = [
  step(bowl, [758, 513], [156, 76]),
  step(place(cave(220, '#bcae96'), { at: [0, 58] }), [540, 309], [232, 136]),
  step(place(fern(118), { at: [0, 58] }), [773, 329], [228, 130]),
  step(lamp, [703, 168], [124, 108]),
];
const standing = furniture.map(({ svg, at }) => (at[1] === 168 ? place(cord, { at }) + svg : svg));

/// Each thing and each outline has its own track, so that an animation affects nothing else.
const grow = {
    scale: [
      [0, 0.01, 0.01],
      [8, 1.16, 1.16, 'smooth'],
      [14, 0.95, 0.95, 'smooth'],
      [20, 1, 1],
    ],
  },
  glimmer = [
    [0, 'ffffff55', 'smooth'],
    [30, 'ffffffcc', 'smooth'],
    [60, 'ffffff55'],
  ];
const far_to_near = [3, 1, 2, 0];
const building = {
  size: [1024, 575],
  origin: [512, 287.5],
  canvas: [400, -280, 500, 850],
  bones: Object.fromEntries(
    furniture.flatMap(({ at }, n) => [`thing_${n + 1}`, `mark_${n + 1}`].map(name => [name, { at }])),
  ),
  parts: far_to_near.flatMap(n =>
    [`mark_${n + 1}`, `thing_${n + 1}`].map(name => ({ slot: name, bone: name, svg: standing[n], at_rest: false })),
  ),
  animations: {
    idle: { frames: 60 },
    ...Object.fromEntries(
      furniture.flatMap((_, n) => {
        const thing = `thing_${n + 1}`,
          mark = `mark_${n + 1}`;
        return [
          [
            `action${n + 1}`,
            { frames: 40, bones: { [thing]: grow }, slots: { [thing]: { attachment: [[0, thing]] } } },
          ],
          [`idle${n + 1}`, { frames: 60, slots: { [mark]: { attachment: [[0, mark]], color: glimmer } } }],
        ];
      }),
    ),
  },
};

const folder = 'games/tesk_4/turtle/';
export const furnishing_game = [
  backdrop(
    `${folder}rm_turtle_game2.png`,
    scene('yard clouds palms hammock@524 turtle_house@330', { horizon: 216, add: tree }),
  ),
  skeleton(`${folder}mini2/terrarium_build.json`, building),
  furniture.map((thing, n) =>
    picture(`${folder}mini2/item_${n}.png`, { size: thing.size, art: in_panel(thing, thing.size) }),
  ),
];
