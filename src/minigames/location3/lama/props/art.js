// The lama's wool: clippers for it, and tufts that are washed, dried and dyed.
import { box, circle, darker, gradient, line, oval, picture, place, props, recolor, shape, skeleton } from '#workshop';
import { curtain, curtains, pieces, swaying } from '#puppets';

// --- wool ----------------------------------------------------------------------------------------------------------
const curls = [
  [-26, 8, 22],
  [26, 8, 22],
  [0, -14, 26],
  [-16, 20, 18],
  [16, 20, 18],
  [0, 6, 26],
];
const tuft = color =>
  curls.map(([x, y, r]) => circle(x, y, r, color, { stroke: darker(color, 0.14), 'stroke-width': 2 })).join('') +
  [
    [-18, 2],
    [14, -4],
    [2, 16],
    [-4, -18],
  ]
    .map(([x, y]) => line(`M${x - 8} ${y} a8 8 0 0 1 16 0`, darker(color, 0.12), 3))
    .join('');
const wool = '#fff3dc',
  dirty =
    tuft('#c9ab84') +
    [
      [-20, 4, 8],
      [16, -8, 7],
      [6, 18, 9],
      [-8, -16, 6],
    ]
      .map(([x, y, r]) => oval(x, y, r, r * 0.7, '#8a6a44', { opacity: 0.8 }))
      .join('');
const foam = Array.from({ length: 20 }, (_, n) =>
  circle(Math.cos(n * 2.4) * (n + 6) * 1.9, Math.sin(n * 2.4) * (n + 6) * 1.5, 9 + (n % 4), '#ffffff', {
    stroke: '#cfe6f3',
    'stroke-width': 1.4,
  }),
).join('');
const drips = [
  [-28, 26],
  [-8, 36],
  [12, 34],
  [30, 24],
]
  .map(([x, y]) =>
    shape(`M${x} ${y - 8} q6 8 4 12 a4.6 4.6 0 0 1 -8 0 q-2 -4 4 -12Z`, '#8fdcf7', {
      stroke: '#5fb9e6',
      'stroke-width': 1.2,
    }),
  )
  .join('');
const at = [60, 50],
  put = svg => ({ svg: place(svg, { at }), at }),
  dive = {
    move: [
      [0, 0, 0, 'smooth'],
      [14, 0, 34, 'smooth'],
      [34, 0, 40, 'smooth'],
      [46, 0, -8, 'smooth'],
      [60, 0, 0],
    ],
    scale: [
      [0, 1, 1, 'smooth'],
      [14, 0.9, 0.8],
      [34, 0.9, 0.8, 'smooth'],
      [46, 1.06, 1.1, 'smooth'],
      [60, 1, 1],
    ],
  };
const changing = (from, to, at_frame) => ({
  [from]: {
    attachment: [
      [0, from],
      [at_frame, null],
    ],
  },
  [to]: {
    attachment: [
      [0, null],
      [at_frame, to],
    ],
  },
});
const washed = (() => {
  const made = pieces({
    size: [120, 100],
    canvas: [-20, -30, 160, 180],
    pieces: { dirty: put(dirty), clean: put(tuft(wool)), foam: put(foam), drips: put(drips) },
    animations: {
      idle_0: { has: ['dirty'] },
      dirt_idle: { has: ['dirty'], moves: { dirty: { turn: swaying(3) } } },
      gfoam: {
        frames: 60,
        has: [],
        events: [
          [12, 'foam_dive'],
          [40, 'foam_end_dive'],
        ],
        slots: {
          ...changing('dirty', 'clean', 20),
          foam: {
            attachment: [
              [0, null],
              [20, 'foam'],
            ],
          },
        },
        moves: { dirty: dive, clean: dive, foam: dive },
      },
      gfoam_idle: {
        has: ['clean', 'foam'],
        moves: {
          foam: {
            scale: [
              [0, 1, 1, 'smooth'],
              [30, 1.05, 1.05, 'smooth'],
              [60, 1, 1],
            ],
          },
        },
      },
      water: {
        frames: 60,
        has: ['clean'],
        events: [[12, 'water_dive']],
        slots: {
          foam: {
            attachment: [
              [0, 'foam'],
              [20, null],
            ],
          },
          drips: {
            attachment: [
              [0, null],
              [40, 'drips'],
            ],
          },
        },
        moves: { clean: dive, foam: dive, drips: dive },
      },
      water_idle: {
        has: ['clean', 'drips'],
        moves: {
          drips: {
            move: [
              [0, 0, -6, 'in'],
              [60, 0, 12],
            ],
          },
        },
      },
    },
  });
  return { ...made, parts: [...made.parts, { slot: 'unknown', bone: 'clean' }] };
})();
const drying = pieces({
  size: [130, 110],
  pieces: { tuft: { svg: place(tuft(wool), { at: [65, 55] }) } },
  animations: {
    action: {
      frames: 50,
      moves: {
        tuft: {
          scale: [
            [0, 0.7, 0.6, 'smooth'],
            [14, 0.8, 0.9, 'smooth'],
            [30, 1.2, 1.16, 'smooth'],
            [40, 1.08, 1.1, 'smooth'],
            [50, 1.12, 1.12],
          ],
        },
      },
    },
    idle_1: {
      moves: {
        tuft: {
          scale: [
            [0, 1.12, 1.12, 'smooth'],
            [30, 1.14, 1.1, 'smooth'],
            [60, 1.12, 1.12],
          ],
        },
      },
    },
  },
});
const dyes = { blue: '#6fb1f0', purple: '#a884e0', orange: '#ff9f4a', green: '#7cc85a', red: '#f0625a' };
const dyed = (() => {
  const made = pieces({
    size: [120, 100],
    canvas: [-20, -30, 160, 300],
    pieces: { tuft: put(tuft(wool)), drips: put(drips) },
    animations: {
      idle_0: { has: ['tuft'] },
      idle_1: {
        has: ['tuft'],
        moves: {
          tuft: {
            scale: [
              [0, 1, 1, 'smooth'],
              [30, 1.03, 0.98, 'smooth'],
              [60, 1, 1],
            ],
          },
        },
      },
      idle_2: {
        has: ['tuft', 'drips'],
        moves: {
          drips: {
            move: [
              [0, 0, -6, 'in'],
              [60, 0, 12],
            ],
          },
        },
      },
      idle_3: { has: ['tuft'] },
      action: {
        frames: 50,
        has: ['tuft'],
        moves: {
          tuft: {
            move: [
              [0, 0, 0, 'in'],
              [14, 0, 145, 'smooth'],
              [30, 0, 150, 'out'],
              [46, 0, -6, 'smooth'],
              [50, 0, 0],
            ],
          },
        },
      },
    },
  });
  const color = ([skin, paint]) => [
    { slot: 'tuft', bone: 'tuft', attachment: 'tuft', skin, svg: place(tuft(paint), { at }) },
    {
      slot: 'drips',
      bone: 'drips',
      attachment: 'drips',
      skin,
      svg: place(recolor(drips, { '#8fdcf7': paint, '#5fb9e6': darker(paint, 0.2) }), { at }),
    },
  ];
  return { ...made, parts: [...made.parts, ...Object.entries(dyes).flatMap(color)] };
})();
const folder = 'games/lama/';
export default [
  skeleton(`${folder}mini4/sprites/hay.json`, curtain(curtains.hay, { covered: 14 }), { density: 1.5 }),
  skeleton(`${folder}mini4/sprites/stage_1/lama_wool.json`, washed),
  skeleton(`${folder}mini4/sprites/stage_2/drying_lama.json`, drying),
  skeleton(`${folder}mini4/sprites/stage_3/coloring_wool.json`, dyed),
];
