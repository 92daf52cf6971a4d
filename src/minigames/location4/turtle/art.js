// The turtle: fed and housed in its terrarium, washed with brush and shower, hatched under a lamp.
import {
  box,
  circle,
  clip,
  gradient,
  icon,
  line,
  oval,
  picture,
  place,
  props,
  random,
  scene,
  shape,
  skeleton,
} from '#workshop';
import {
  alive,
  also_as,
  both_views,
  carrying,
  crawlers,
  dome,
  film,
  guest,
  in_panel,
  pieces,
  step,
  turtle,
} from '#puppets';
import { feeding_game } from './feeding.js';
import { furnishing_game } from './furnishing.js';

// --- washing -------------------------------------------------------------------------------------------------------
const on_shell = art => place(clip(dome, art), { at: [0, -34] }),
  inside = (seed, count) => {
    const next = random(seed);
    return Array.from({ length: count }, () => {
      const a = next() * Math.PI,
        far = Math.sqrt(next());
      return [Math.cos(a) * 66 * far, 4 - Math.sin(a) * 66 * far, next()];
    });
  };
const scrubbed =
  shape(dome, '#d99a55') +
  [
    'M-20 -50 L20 -50 L30 -22 L0 -6 L-30 -22Z',
    'M-62 -10 L-38 -20 L-12 -2 L-16 8 L-64 8Z',
    'M66 -10 L40 -20 L12 -2 L16 8 L68 8Z',
    'M-50 -40 L-28 -50 L-38 -28 L-60 -18Z',
    'M52 -40 L28 -50 L40 -28 L62 -18Z',
  ]
    .map(path => shape(path, '#f0b86c', { stroke: '#f0b86c', 'stroke-width': 5, 'stroke-linejoin': 'round' }))
    .join('') +
  oval(-16, -48, 26, 9, '#ffffff', { opacity: 0.4 });
const grime =
  shape(dome, '#7a5a3a', { opacity: 0.5 }) +
  inside('grime', 16)
    .map(([x, y, size]) => oval(x, y, 7 + size * 8, 5 + size * 5, '#6b4a2c', { opacity: 0.55 }))
    .join('');
const lather = inside('lather', 60)
  .map(([x, y, size]) => circle(x, y, 9 + size * 7, '#ffffff', { stroke: '#d3e9f5', 'stroke-width': 1.2 }))
  .join('');
const dew =
  inside('dew', 26)
    .map(([x, y, size]) =>
      place(
        shape('M0 -6 C3 -1 5 2 4 5 A4.4 4.4 0 0 1 -4 5 C-5 2 -3 -1 0 -6Z', '#a9e4fa', {
          stroke: '#6fbfe4',
          'stroke-width': 0.8,
        }),
        { at: [x, y], scale: 0.6 + size * 0.7 },
      ),
    )
    .join('') + oval(-14, -46, 30, 10, '#ffffff', { opacity: 0.5 });
const scale = 2.1,
  feet = [434, 440],
  from_room = ([x, y]) => [(x - feet[0]) / scale, (y - feet[1]) / scale];
/// Places on the shell for dirt and leaves; the game washes what lies around bone25.
const spots = [
    [-40, -66],
    [-4, -84],
    [36, -68],
    [4, -50],
  ],
  leaf_places = [
    [-50, -44],
    [-30, -52],
    [-12, -66],
    [12, -68],
    [30, -50],
    [50, -44],
    [-46, -76],
    [-22, -86],
    [20, -88],
    [46, -76],
    [-6, -42],
    [22, -40],
    [-32, -36],
    [56, -60],
    [2, -94],
  ];
const washable = figure => ({
  ...figure,
  bones: {
    ...figure.bones,
    bone25: { parent: 'torso', at: from_room([380, 325]), turn: -21.96 },
    ...Object.fromEntries([
      ...spots.map((at, n) => [`spot${n + 1}`, { parent: 'torso', at }]),
      ...leaf_places.map((at, n) => [`leaf_${n + 1}`, { parent: 'torso', at }]),
    ]),
  },
  parts: figure.parts.flatMap(part =>
    part.slot === 'shadow'
      ? [{ ...part, bone: 'whole' }]
      : part.slot !== 'body'
        ? [part]
        : [
            { ...part, slot: 'bb' },
            ...Object.entries({ t1_body_1: scrubbed, dirt: grime, lather_5: lather, drops: dew }).map(
              ([slot, art]) => ({ slot, bone: 'torso', svg: on_shell(art) }),
            ),
          ],
  ),
  boxes: [
    [-66, -58, 136, 32],
    [-56, -78, 114, 20],
    [-36, -98, 78, 20],
  ].map(at => ({ bone: 'torso', at })),
});
const comes = (from, to) => ({
  frames: 180,
  loop: false,
  pose: (t, rig) => ({ ...crawlers.plod().pose((t * 6) % 1, rig), whole: { move: [from + (to - from) * t, 0] } }),
});
const bathing = alive(turtle(), {
  scale,
  size: [920, 575],
  origin: [460, 370],
  feet,
  dress: washable,
  motions: {
    action: comes(400, 0),
    idle: crawlers.idle(),
    idle2: crawlers.joy({ frames: 60, height: 6 }),
    action2: comes(0, -420),
  },
});

/// The tip of the brush is at (-24, -9).
const bristles = Array.from({ length: 9 }, (_, n) =>
    line(`M${-52 + n * 7} -14 l${-5 + n * 0.6} 18`, n % 2 ? '#fff3cf' : '#f3dca4', 6),
  ).join(''),
  scrubber = place(
    bristles +
      box(-60, -32, 72, 20, gradient(['#ffb35c', '#e88a32']), { round: 9, stroke: '#b8651c', 'stroke-width': 3 }) +
      line('M8 -24 L84 16', '#b8651c', 21) +
      line('M8 -24 L84 16', '#ffa64a', 15) +
      line('M16 -24 L76 8', '#ffd49a', 4),
    { at: [0, 4] },
  );
const stroke_to = side => ({
  frames: 20,
  moves: {
    brush: {
      move: [
        [0, 0, 0, 'smooth'],
        [8, side * 14, 2, 'smooth'],
        [20, 0, 0],
      ],
      turn: [
        [0, 0, 'smooth'],
        [8, side * 12, 'smooth'],
        [20, 0],
      ],
    },
  },
});
const brush = pieces({
  size: [170, 120],
  origin: [0, 0],
  corner: [-75, -65],
  canvas: [-110, -90, 240, 170],
  pieces: { brush: { svg: scrubber, at: [60, 20] } },
  animations: { idle: {}, brush: stroke_to(-1), brush2: stroke_to(1) },
});
/// From the shower's head at the right, falling to the left into the ellipse that washes.
const jets = Array.from({ length: 11 }, (_, n) =>
  line(
    `M${-20 - n * 2} ${-128 + n * 3} Q${-90 - n * 18} ${-150 + n * 5} ${-62 - n * 28} ${-30 - (n % 3) * 12}`,
    n % 2 ? '#8fdcf7' : '#c8eefb',
    6,
    { 'stroke-dasharray': '26 12', 'stroke-dashoffset': n * 7 },
  ),
).join('');
const spatter = Array.from({ length: 16 }, (_, n) =>
  circle(-66 - n * 18, -36 - (n % 4) * 13, 6 + (n % 3) * 2, '#d9f4ff', { stroke: '#8fcfee', 'stroke-width': 1.4 }),
).join('');
const flowing = (frames, more) => ({
  frames,
  moves: {
    jets: { move: Array.from({ length: frames / 5 + 1 }, (_, n) => [n * 5, n % 2 ? -6 : 0, n % 2 ? 5 : 0]), ...more },
  },
});
const spray = pieces({
  size: [370, 130],
  origin: [0, 0],
  corner: [-365, -125],
  canvas: [-400, -190, 420, 220],
  pieces: { jets: { svg: jets, at: [-20, -120] }, spatter: { svg: spatter, at: [-200, -50] } },
  animations: {
    idle: { has: [] },
    water_1: {
      has: ['jets'],
      ...flowing(20, {
        scale: [
          [0, 0.1, 0.1, 'out'],
          [20, 1, 1],
        ],
      }),
    },
    water_2: { has: ['jets'], ...flowing(40) },
    water_3: {
      has: ['jets', 'spatter'],
      frames: 40,
      moves: {
        ...flowing(40).moves,
        spatter: {
          scale: [
            [0, 1, 1, 'smooth'],
            [10, 1.05, 1.2, 'smooth'],
            [20, 1, 0.9, 'smooth'],
            [30, 1.04, 1.15, 'smooth'],
            [40, 1, 1],
          ],
        },
      },
    },
    water_4: {
      has: ['jets'],
      ...flowing(20, {
        scale: [
          [0, 1, 1, 'in'],
          [20, 0.05, 0.05],
        ],
      }),
    },
  },
});
const drop = pieces({
  size: [20, 40],
  pieces: {
    drop: {
      svg:
        shape('M10 6 C14 13 17 17 16 22 A6.4 6.4 0 0 1 4 22 C3 17 6 13 10 6Z', '#9fe2fa', {
          stroke: '#5fb9e6',
          'stroke-width': 1.4,
        }) + oval(8, 20, 1.6, 3, '#ffffff'),
      at: [10, 6],
    },
  },
  animations: {
    idle: {
      frames: 70,
      moves: {
        drop: {
          move: [
            [0, 0, -6],
            [30, 0, -3, 'in'],
            [70, 0, 12],
          ],
          scale: [
            [0, 0.4, 0.4, 'smooth'],
            [24, 1, 1],
            [60, 1, 1.1],
            [70, 0.5, 0.5],
          ],
        },
      },
    },
  },
});

// --- eggs under the lamp -------------------------------------------------------------------------------------------
const shell = '#f3ecd2',
  zigzag = 'L-28 -52 L-14 -40 L0 -56 L14 -40 L28 -54',
  egg =
    props.egg(shell, 108) +
    oval(-14, -70, 8, 6, '#cfd9a8') +
    oval(16, -36, 10, 7, '#cfd9a8') +
    oval(-18, -30, 6, 5, '#cfd9a8');
const lower =
    shape(`M-43 -48 ${zigzag} L43 -48 C44 -16 26 0 0 0 C-26 0 -44 -16 -43 -48Z`, shell, {
      stroke: '#b9b08c',
      'stroke-width': 3,
    }) + oval(16, -26, 10, 7, '#cfd9a8'),
  upper =
    shape(`M-43 -48 ${zigzag} L43 -48 C38 -86 22 -108 0 -108 C-22 -108 -38 -86 -43 -48Z`, shell, {
      stroke: '#b9b08c',
      'stroke-width': 3,
    }) + oval(-12, -76, 8, 6, '#cfd9a8');
const cracks = [
  'M-40 -48 L-26 -54 L-16 -42 L-2 -56',
  'M-2 -56 L12 -42 L26 -56 L40 -48 M12 -42 L8 -26',
  'M-26 -54 L-30 -72 L-20 -84 M26 -56 L30 -74',
].map(path => line(path, '#8a7a4c', 4.5));
const lamp_off =
  line('M0 -191 V-54', '#6b7886', 9) +
  shape('M-78 30 C-72 -38 -38 -58 0 -58 C38 -58 72 -38 78 30Z', gradient(['#ff9a76', '#e2604a']), {
    stroke: '#b23a2a',
    'stroke-width': 4.5,
  }) +
  oval(0, 31, 78, 16, '#8a5a4c', { stroke: '#b23a2a', 'stroke-width': 3.5 });
const shine =
  oval(0, 31, 78, 16, '#fff6b8') +
  shape('M-76 34 L-330 300 Q-120 350 60 300 L76 34Z', gradient(['#fff0a0', '#fff8d8']), { opacity: 0.42 });
const nests = [
    ['1', [533, 437]],
    ['2', [412, 402]],
  ],
  hatchling = alive(turtle('upright'), {
    scale: 0.6,
    motions: { born: crawlers.joy({ frames: 60, height: 10 }), play: crawlers.dance({ frames: 120 }) },
  });
function nursery() {
  const bones = { lamp: { at: [688, 191] } },
    late = [],
    acts = {},
    put = (slot, at, svg) => ({ slot, bone: slot, svg: place(svg, { at }), at_rest: false }),
    show = (...names) => Object.fromEntries(names.map(name => [name, { attachment: [[0, name]] }]));
  for (const [n, [x, y]] of nests) {
    const at = [x, y + 54],
      baby = guest(`baby${n}`, hatchling),
      name = part => `${part}${n}`,
      hit = n === '1' ? 'hit' : 'hit2_';
    const parts = [
      put(name('egg'), at, egg),
      ...cracks.map((svg, k) => ({ ...put(`crack${n}_${k}`, at, svg), bone: name('egg') })),
      ...baby.parts.map(part => ({ ...part, at_rest: false })),
      put(name('low'), at, lower),
      put(name('top'), at, upper),
    ];
    Object.assign(bones, baby.bones, Object.fromEntries(['egg', 'low', 'top'].map(part => [name(part), { at }])));
    late.push(parts);
    const rest = Object.fromEntries(
        baby.parts
          .filter(part => part.at_rest !== false)
          .map(({ slot, attachment = slot }) => [slot, attachment])
          .reverse(),
      ),
      seen = Object.fromEntries(
        Object.entries(rest).map(([slot, attachment]) => [slot, { attachment: [[0, attachment]] }]),
      );
    const plays = (motion, move) => {
      const playing = baby.plays(motion);
      return {
        ...playing,
        bones: { ...playing.bones, [`baby${n}`]: { move } },
        slots: {
          ...seen,
          ...playing.slots,
          [name('egg')]: { attachment: [[0, null]] },
          ...Object.fromEntries(cracks.map((_, k) => [`crack${n}_${k}`, { attachment: [[0, null]] }])),
          ...show(name('low')),
        },
      };
    };
    acts[`place${n}`] = {
      frames: 40,
      slots: show(name('egg')),
      bones: {
        [name('egg')]: {
          move: [
            [0, 0, -120, 'in'],
            [16, 0, 0],
          ],
          scale: [
            [0, 1, 1],
            [16, 1.12, 0.86, 'smooth'],
            [24, 0.95, 1.06, 'smooth'],
            [34, 1, 1],
          ],
        },
      },
    };
    cracks.forEach((_, k) => {
      acts[`${hit}${k + 1}`] = {
        frames: 30,
        slots: {
          [`crack${n}_${k}`]: {
            attachment: [
              [0, null],
              [8, `crack${n}_${k}`],
            ],
          },
        },
        bones: {
          [name('egg')]: {
            turn: [
              [0, 0, 'smooth'],
              [5, -9, 'smooth'],
              [12, 9, 'smooth'],
              [20, -5, 'smooth'],
              [28, 0],
            ],
          },
        },
      };
    });
    const born = plays('born', [
        [0, x, y + 80, 'out'],
        [26, x, y + 30],
        [60, x, y + 30],
      ]),
      jumps = {
        move: [
          [0, 0, 0, 'out'],
          [22, 44, -110, 'in'],
          [50, 74, 6],
        ],
        turn: [
          [0, 0],
          [50, 130],
        ],
      };
    acts[`action${n}`] = {
      ...born,
      bones: { ...born.bones, [name('top')]: jumps },
      slots: {
        ...born.slots,
        [name('top')]: {
          attachment: [[0, name('top')]],
          color: [
            [0, 'ffffffff'],
            [44, 'ffffffff'],
            [58, 'ffffff00'],
          ],
        },
      },
    };
    acts[`idle${n}`] = plays('play', [[0, x, y + 30]]);
  }
  const light = on => ({
    frames: 30,
    slots: {
      shine: {
        attachment: [[0, 'shine']],
        color: on
          ? [
              [0, 'ffffff00'],
              [6, 'ffffffcc'],
              [10, 'ffffff44'],
              [18, 'ffffffff'],
            ]
          : [
              [0, 'ffffffff'],
              [12, 'ffffff00'],
            ],
      },
    },
    bones: {
      lamp: {
        turn: [
          [0, 0, 'smooth'],
          [8, 4, 'smooth'],
          [18, -3, 'smooth'],
          [28, 0],
        ],
      },
    },
  });
  const ground =
    scene('terrarium') +
    oval(474, 496, 210, 50, '#d9b06a') +
    oval(474, 490, 184, 38, '#c79a52') +
    place(props.straws(390, 'turtle nest', 46), { at: [474, 500] });
  return {
    size: [1024, 575],
    origin: [512, 287.5],
    canvas: [-188, -263, 1400, 1101],
    bones,
    parts: [
      { slot: 'ground', bone: 'root', svg: ground, detail: 0.7 },
      { slot: 'lamp', bone: 'lamp', svg: place(lamp_off, { at: [688, 191] }) },
      ...late[1],
      ...late[0],
      { slot: 'shine', bone: 'lamp', svg: place(shine, { at: [688, 191] }), at_rest: false },
    ],
    animations: { idle: { frames: 60 }, light_on: light(true), light_off: light(false), ...acts },
  };
}

const folder = 'games/tesk_4/turtle/';
export default [
  feeding_game,
  furnishing_game,
  skeleton(`${folder}mini3/turtle_cleaning.json`, bathing),
  skeleton(`${folder}mini3/brush.json`, brush),
  skeleton(`${folder}mini3/water.json`, spray),
  skeleton(`${folder}mini3/drops.json`, drop),
  skeleton(`${folder}mini4/turtle_eggs.json`, nursery(), { density: 1.5 }),
  picture(`${folder}mini4/item_egg.png`, { size: [100, 120], art: place(egg, { at: [50, 114] }) }),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('beach sun clouds palms'),
    figure: turtle(),
    head: 60,
    reach: 82,
    scale: 1.7,
    treat: icon('leafy-green', { at: [0, -34], size: 80 }),
    moves: {
      come: crawlers.plod({ frames: 40 }),
      greet: crawlers.idle({ face: { mouth: 'laugh' } }),
      wait: crawlers.idle(),
      eat: crawlers.nibble({ low: 8 }),
      joy: crawlers.joy(),
    },
  }),
];
