// What the sheep's wool becomes: the spinning wheel, balls of yarn, and clothes that are knitted part by part.
import {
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
  props,
  shape,
  skeleton,
} from '#workshop';
import { pieces, staged, swaying } from '#puppets';

// --- knitting ------------------------------------------------------------------------------------------------------
const colors = {
  blue1: '#6fb8ee',
  blue2: '#4f86d9',
  blue3: '#5f6fc9',
  green: '#7cc85a',
  orange: '#ff9f4a',
  pink: '#ff8fb8',
  purple: '#a884e0',
  red: '#f0625a',
  yellow: '#ffd04a',
};
/// All garments lie around (0, 0); a part is [its file, colour, outline, the box of its stitches].
const sweater = [
  ['sweater_bot', 'purple', 'M-112 64 H112 V146 Q112 156 100 156 H-100 Q-112 156 -112 146Z', [-112, 64, 224, 92]],
  ['sweater_mid', 'yellow', 'M-112 -22 H112 V66 H-112Z', [-112, -22, 224, 88]],
  [
    'sweater_top',
    'blue1',
    'M-118 -70 C-100 -92 -70 -96 -44 -98 Q0 -66 44 -98 C70 -96 100 -92 118 -70 L112 -20 H-112Z',
    [-118, -98, 236, 78],
  ],
  [
    'sweater_hand_l',
    'orange',
    'M-114 -74 C-150 -60 -180 20 -194 92 L-146 106 C-138 60 -126 20 -110 -2Z',
    [-196, -76, 88, 184],
  ],
  ['sweater_hand_r', 'orange', 'M114 -74 C150 -60 180 20 194 92 L146 106 C138 60 126 20 110 -2Z', [108, -76, 88, 184]],
];
const glove = side =>
  `M${side * 62} 58 V-36 C${side * 62} -84 ${side * 150} -86 ${side * 150} -36 V-14 C${side * 162} -34 ${side * 188} -28 ${side * 180} -4 L${side * 154} 44 V58Z`;
const sock = side =>
  `M${side * 60} 6 H${side * 136} V54 C${side * 150} 62 ${side * 186} 66 ${side * 186} 92 Q${side * 186} 116 ${side * 160} 116 H${side * 92} Q${side * 60} 116 ${side * 60} 84Z`;
const gloves = [
  ['r', 1],
  ['l', -1],
].flatMap(([name, side]) => [
  [
    `gloves_bot_${name}`,
    'blue2',
    `M${side * 58} 56 H${side * 158} V118 H${side * 58}Z`,
    [side > 0 ? 58 : -158, 56, 100, 62],
  ],
  [`gloves_main_${name}`, 'red', glove(side), [side > 0 ? 58 : -186, -86, 128, 146]],
]);
/// Both feet point to the right, as if they walked.
const socks = [
  ['r', 0],
  ['l', -192],
].flatMap(([name, x]) => {
  const move = path =>
    path
      .replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, a, b) => `${+a + x} ${b}`)
      .replace(/H(-?[\d.]+)/g, (_, a) => `H${+a + x}`);
  return [
    [`socks_top_${name}`, 'green', move('M58 -148 H138 V-84 H58Z'), [58 + x, -148, 80, 64]],
    [`socks_mid_${name}`, 'yellow', move('M60 -86 H136 V8 H60Z'), [60 + x, -86, 76, 94]],
    [`socks_red_${name}`, 'red', move(sock(1)), [60 + x, 6, 128, 112]],
  ];
});
const cap = [
  ['cap_bot', 'blue3', 'M-124 38 Q0 60 124 38 V88 Q0 112 -124 88Z', [-124, 36, 248, 72]],
  ['cap_mid', 'green', 'M-116 44 C-120 -60 -50 -92 0 -92 C50 -92 120 -60 116 44 Q0 64 -116 44Z', [-118, -92, 236, 156]],
  ['cap_bubon', 'pink', 'M-42 -128 A42 42 0 1 1 42 -128 A42 42 0 1 1 -42 -128Z', [-42, -170, 84, 84]],
];

const stitches = ([x, y, width, height], color) =>
  Array.from({ length: Math.ceil(height / 13) }, (_, row) =>
    line(
      Array.from({ length: Math.ceil(width / 14) }, (_, n) => `M${x + n * 14 + 1} ${y + row * 13 + 2} l6 7 l6 -7`).join(
        ' ',
      ),
      color,
      3,
    ),
  ).join('');
const knitted = ([, color, path, area], paint = colors[color]) =>
  shape(path, paint, { stroke: darker(paint, 0.22), 'stroke-width': 4, 'stroke-linejoin': 'round' }) +
  clip(path, stitches(area, darker(paint, 0.13)));
/// Grows row by row from its upper edge; the needles follow the last row.
function being_knitted(part) {
  const [x, y, width, height] = part[3],
    frames = 120,
    at = [x + width / 2, y],
    rows = Array.from({ length: 13 }, (_, n) => [
      n * 10,
      n % 2 ? width * 0.34 : -width * 0.34,
      (height * n) / 12,
      'smooth',
    ]);
  return pieces({
    size: [Math.round(width), Math.round(height)],
    origin: [0, 0],
    corner: [x, y],
    canvas: [x - 10, y - 10, width + 20, height + 20],
    pieces: { part: { svg: knitted(part), at } },
    bones: { shp_1: { at }, shp_2: { at } },
    animations: {
      action: {
        frames,
        moves: {
          part: {
            scale: [
              [0, 1, 0.02],
              [frames, 1, 1],
            ],
          },
          shp_1: { move: rows, turn: swaying(16, 20) },
          shp_2: { move: rows.map(([frame, dx, dy, ease]) => [frame, dx + 14, dy, ease]), turn: swaying(-16, 20) },
        },
      },
      idle: { moves: { shp_1: { move: [[0, 0, height]] }, shp_2: { move: [[0, 0, height]] } } },
    },
  });
}
const garments = [sweater, cap, gloves, socks],
  grey = parts => parts.map(part => knitted(part, '#c4c7cf')).join(''),
  finished = parts => parts.map(part => knitted(part)).join('');
const poses = garments.flatMap(parts => [grey(parts), finished(parts)]);
const silhouettes = pieces({
  size: [420, 420],
  origin: [0, 0],
  corner: [-210, -210],
  canvas: [-215, -215, 430, 430],
  pieces: Object.fromEntries(poses.map((svg, n) => [`pose_${n}`, { svg, at: [0, 0] }])),
  animations: Object.fromEntries(poses.map((_, n) => [`idle_${n}`, { has: [`pose_${n}`] }])),
});

const yarn = (color, r) =>
  circle(0, 0, r, gradient([lighter(color, 0.2), color]), { stroke: darker(color, 0.22), 'stroke-width': 2.5 }) +
  [-0.5, -0.1, 0.3]
    .map(y =>
      line(`M${-r * 0.86} ${r * y} Q0 ${r * (y - 0.5)} ${r * 0.86} ${r * (y + 0.1)}`, darker(color, 0.16), r * 0.07),
    )
    .join('') +
  line(
    `M${-r * 0.3} ${-r * 0.9} Q${r * 0.2} 0 ${-r * 0.2} ${r * 0.9} M${r * 0.2} ${-r * 0.94} Q${r * 0.7} 0 ${r * 0.3} ${r * 0.9}`,
    lighter(color, 0.35),
    r * 0.07,
  );

// --- the spinning wheel: its spindle is at (-6, -175) from the middle before the game makes it smaller -----------------------
const wood = '#c98f55',
  beam = (path, width = 17) =>
    line(path, darker(wood, 0.28), width + 5) + line(path, wood, width) + line(path, lighter(wood, 0.3), 3);
const wheel_at = [410, 300],
  rim =
    circle(0, 0, 118, 'none', { stroke: darker(wood, 0.28), 'stroke-width': 27 }) +
    circle(0, 0, 118, 'none', { stroke: wood, 'stroke-width': 21 }) +
    circle(0, 0, 124, 'none', { stroke: lighter(wood, 0.3), 'stroke-width': 3 }) +
    Array.from({ length: 8 }, (_, n) => place(beam('M0 -20 V-106', 9), { turn: n * 45 })).join('') +
    circle(0, 0, 24, lighter(wood, 0.15), { stroke: darker(wood, 0.28), 'stroke-width': 4 });
function spinning_wheel() {
  const spindle = [304, 65],
    frames = 50,
    full = n => [0.35, 0.55, 0.75, 0.9, 1.1][n],
    turning = (speed, length) => ({
      turn: [
        [0, 0],
        [length, speed],
      ],
    });
  const yarn_size = (from, to, length) => ({
    scale: [
      [0, full(from), full(from)],
      [length, full(to), full(to)],
    ],
  });
  return pieces({
    size: [620, 480],
    pieces: {
      legs: {
        svg:
          oval(300, 456, 260, 20, '#22420f', { opacity: 0.2 }) +
          beam('M130 330 L500 390', 26) +
          beam('M170 338 L130 450 M450 384 L500 450 M300 356 L290 452') +
          beam('M304 350 L304 84', 14) +
          beam('M410 380 V300', 20),
      },
      thread: { svg: line('M304 62 Q360 120 410 182', '#fff8ea', 5) + line('M304 66 L120 210', '#fff8ea', 5) },
      fleece: {
        svg: [
          [0, 0, 36],
          [-30, 14, 28],
          [26, 18, 30],
          [-6, 30, 32],
        ]
          .map(([x, y, r]) => circle(116 + x, 220 + y, r, '#fff8ea', { stroke: '#e3d8c2', 'stroke-width': 2 }))
          .join(''),
        at: [116, 250],
      },
      wheel: { svg: place(rim, { at: wheel_at }), at: wheel_at },
      yarn: { svg: place(yarn('#fff3dc', 40), { at: spindle }), at: spindle },
    },
    animations: {
      ...Object.fromEntries(
        [0, 1, 2, 3, 4].map(n => [
          `idle_${n}`,
          { frames: 60, moves: { wheel: n ? turning(40, 60) : {}, yarn: yarn_size(n, n, 60) } },
        ]),
      ),
      ...Object.fromEntries(
        [0, 1, 2, 3].map(n => [
          `action_${n}`,
          {
            frames,
            moves: {
              wheel: turning(360, frames),
              yarn: {
                ...yarn_size(n, n + 1, frames),
                turn: [
                  [0, 0],
                  [frames, 360],
                ],
              },
              fleece: {
                scale: [
                  [0, 1, 1, 'smooth'],
                  [25, 0.94, 1.05, 'smooth'],
                  [frames, 1, 1],
                ],
              },
            },
          },
        ]),
      ),
    },
  });
}

// --- in the stable and on the field --------------------------------------------------------------------------------
const blades = (count, high, color, seed = 0) =>
  Array.from({ length: count }, (_, n) =>
    line(
      `M${65 + (n - (count - 1) / 2) * 9} 104 q${(n - (count - 1) / 2) * 2} ${-high * 0.6} ${(n - (count - 1) / 2) * 6} ${-high * (0.8 + ((n + seed) % 3) * 0.12)}`,
      n % 2 ? color : darker(color, 0.14),
      8,
    ),
  ).join('');
const stumps = blades(9, 14, '#8fae5a');
const tuft = staged({
  size: [130, 110],
  origin: [65, 104],
  at: [65, 104],
  looks: [
    blades(11, 84, '#6cc244') + icon('blossom', { at: [66, 28], size: 26 }),
    blades(11, 44, '#6cc244', 1),
    stumps,
    blades(9, 50, '#c9b35e'),
  ],
  idles: ['idle_0', 'idle_1', 'idle_2'],
  extra: {
    action_0: { has: [], comes: { look_0: 0 }, frames: 40 },
    action_1: {
      has: [],
      frames: 60,
      slots: {
        look_0: {
          attachment: [[0, 'look_0']],
          color: [
            [0, 'ffffffff'],
            [30, 'ffffff00'],
          ],
        },
        look_3: {
          attachment: [[0, 'look_3']],
          color: [
            [0, 'ffffff00'],
            [30, 'ffffffff'],
            [60, 'ffffff00'],
          ],
        },
      },
      moves: {
        look_3: {
          scale: [
            [0, 1, 1],
            [60, 1.1, 0.4],
          ],
        },
      },
    },
  },
});
const sprout = pieces({
  size: [50, 80],
  origin: [25, 76],
  pieces: {
    sprout: {
      svg:
        line('M25 76 Q23 50 25 30', '#6cb03e', 5) +
        place(
          shape('M0 0 C-20 -6 -22 -26 -18 -30 C-4 -28 2 -12 0 0Z', '#8fd35a', { stroke: '#5fa638', 'stroke-width': 2 }),
          { at: [25, 40] },
        ) +
        place(
          shape('M0 0 C-20 -6 -22 -26 -18 -30 C-4 -28 2 -12 0 0Z', '#7cc84a', { stroke: '#5fa638', 'stroke-width': 2 }),
          { at: [25, 32], mirror: true },
        ),
      at: [25, 76],
    },
  },
  animations: { idle_1: { moves: { sprout: { turn: swaying(4) } } } },
});
const scoop = shape('M-40 -52 C-48 -10 -30 6 0 6 C30 6 48 -10 40 -52Z', gradient(['#dfe8ee', '#a9bac8']), {
    stroke: '#7d90a0',
    'stroke-width': 3,
  }),
  seeds = place(props.grain_in(70, '#f0c04f', 24, 'scoop'), { at: [0, -46] });
const falling = [
  [-22, 0],
  [-8, 12],
  [8, 2],
  [20, 14],
  [0, 26],
  [-16, 30],
  [14, 34],
]
  .map(([x, y]) => oval(x, y, 5, 3.4, '#f0c04f', { stroke: '#c9922a', 'stroke-width': 1.2 }))
  .join('');
const sowing = pieces({
  size: [150, 160],
  origin: [0, 0],
  corner: [-50, -140],
  canvas: [-90, -150, 220, 280],
  pieces: {
    drops: { svg: place(falling, { at: [-34, -10] }), at: [-34, -10] },
    scoop: { svg: seeds + scoop + line('M38 -36 L86 -92', '#e2604a', 15), at: [60, -60] },
  },
  animations: {
    idle_0: { has: ['scoop'] },
    action_0: {
      frames: 60,
      has: ['scoop'],
      slots: {
        drops: {
          attachment: [
            [0, null],
            [12, 'drops'],
            [50, null],
          ],
        },
      },
      moves: {
        scoop: {
          turn: [
            [0, 0, 'smooth'],
            [12, -46, 'smooth'],
            [48, -52, 'smooth'],
            [60, 0],
          ],
        },
        drops: {
          move: [
            [12, 0, -20, 'in'],
            [30, 0, 60],
            [31, 0, -20, 'in'],
            [50, 0, 60],
          ],
        },
      },
    },
  },
});
const can =
  line('M34 -26 C74 -34 74 30 38 26 M-26 -34 C-14 -62 18 -62 28 -34', '#3f8f4e', 9) +
  shape('M-34 12 L-74 -30 L-66 -37 L-30 -12Z', '#57b06a') +
  place(oval(0, 0, 8, 15, '#ffd34d'), { at: [-71, -34], turn: 42 }) +
  shape('M-34 -34 L36 -34 L40 38 Q40 44 34 44 L-34 44 Q-40 44 -40 38Z', gradient(['#7fd38f', '#57b06a'])) +
  icon('sheaf-of-rice', { at: [2, 8], size: 38 });
const shower_of = (x, y) =>
  Array.from({ length: 7 }, (_, n) =>
    shape(`M${x - n * 6} ${y + (n % 3) * 14 - 8} q6 8 5 12 a5 5 0 0 1 -10 0 q-1 -4 5 -12Z`, '#8fdcf7', {
      stroke: '#4fa9e3',
      'stroke-width': 1,
    }),
  ).join('');
const watering = pieces({
  size: [180, 150],
  canvas: [-30, -20, 230, 240],
  pieces: {
    drops: { svg: shower_of(44, 108), at: [30, 90] },
    can: { svg: place(can, { at: [104, 78] }), at: [110, 90] },
  },
  animations: {
    idle_1_wc: { has: ['can'] },
    action_1: {
      frames: 60,
      has: ['can'],
      slots: {
        drops: {
          attachment: [
            [0, null],
            [12, 'drops'],
            [52, null],
          ],
        },
      },
      moves: {
        can: {
          turn: [
            [0, 0, 'smooth'],
            [12, -32, 'smooth'],
            [30, -36, 'smooth'],
            [50, -32, 'smooth'],
            [60, 0],
          ],
        },
        drops: {
          move: [
            [12, 0, -14, 'in'],
            [32, 0, 40],
            [33, 0, -14, 'in'],
            [52, 0, 40],
          ],
        },
      },
    },
  },
});
/// Clippers, their blade left of the grip and above it.
const clippers = (at, turn) =>
  ['#b7c2cc', '#dfe8ee']
    .map((color, n) =>
      place(line(Array.from({ length: 6 }, (_, k) => `M-16 ${k * 8 - 20} h-22`).join(' '), color, 5 - n * 2), {
        at,
        turn,
      }),
    )
    .join('') +
  place(
    box(-16, -28, 120, 56, gradient(['#6fb8ee', '#3f86c9']), { round: 24, stroke: '#2f6aa3', 'stroke-width': 3.5 }) +
      box(18, -9, 46, 18, '#ffd34d', { round: 9, stroke: '#d99a24', 'stroke-width': 2.5 }),
    { at, turn },
  );
const running = {
  frames: 12,
  moves: {
    clippers: {
      move: [
        [0, 0, 0],
        [3, 2, -1],
        [6, 0, 1],
        [9, -2, 0],
        [12, 0, 0],
      ],
    },
  },
};
const cutting = pieces({
  size: [200, 160],
  origin: [0, 0],
  corner: [-150, -130],
  canvas: [-170, -150, 240, 190],
  pieces: { clippers: { svg: clippers([-72, -84], 36), at: [-20, -40] } },
  animations: { idle_0: {}, idle_1: running },
});
/// A shower head at the left; its water falls to the right of the origin, the hose goes on to the right.
const hose =
  line('M90 -86 C200 -110 330 -80 440 -30', '#5f9fc8', 15) +
  line('M90 -86 C200 -110 330 -80 440 -30', '#9fd0ea', 6) +
  place(
    shape('M-44 8 C-40 -26 40 -26 44 8Z', gradient(['#dfe8ee', '#a9bac8']), { stroke: '#7d90a0', 'stroke-width': 3 }) +
      oval(0, 9, 44, 9, '#8fa4b5'),
    { at: [96, -68] },
  );
const washing = pieces({
  size: [450, 200],
  origin: [0, 0],
  corner: [-20, -100],
  canvas: [-20, -140, 480, 250],
  pieces: {
    water: {
      svg: [64, 78, 92, 106, 120, 134]
        .map((x, n) =>
          line(`M${x} -56 V20`, n % 2 ? '#8fdcf7' : '#c8eefb', 6, {
            'stroke-dasharray': '16 9',
            'stroke-dashoffset': n * 5,
          }),
        )
        .join(''),
      at: [98, -56],
    },
    hose: { svg: hose, at: [96, -80] },
  },
  animations: {
    idle: { has: ['hose'] },
    action: {
      frames: 30,
      has: ['hose', 'water'],
      moves: { water: { move: Array.from({ length: 7 }, (_, n) => [n * 5, 0, n % 2 ? 9 : 0]) } },
    },
  },
});

const all = garments.flat(),
  folder = 'games/tesk_2/sheep/';
export default [
  all.map(part => skeleton(`${folder}mini5/spr_${part[0]}.json`, being_knitted(part))),
  skeleton(`${folder}mini5/vyazanie_idle.json`, silhouettes),
  skeleton(`${folder}mini4/pryalka.json`, spinning_wheel()),
  Object.entries(colors).map(([name, color]) =>
    picture(`sprites/spr_sheep_mini5_kthread_${name}.png`, {
      size: 90,
      art: line('M60 78 q24 6 26 -6', color, 5) + place(yarn(color, 38), { at: [44, 44] }),
    }),
  ),
  skeleton(`${folder}mini3/spr_sheep_mini3_shower.json`, washing),
  skeleton('sprites/obj_hair_clipper.json', cutting),
  skeleton('sprites/obj_sheep1_grass.json', tuft),
  skeleton('sprites/obj_sheep_wheat.json', sprout),
  skeleton('sprites/obj_scoop.json', sowing),
  skeleton('sprites/obj_watering_can_sheep.json', watering),
];
