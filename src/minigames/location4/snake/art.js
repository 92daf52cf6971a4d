// The snake: a home that is built for it, food in the sand, a dance out of the basket, eggs that hatch.
import {
  box,
  circle,
  darker,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  recolor,
  scene,
  shape,
  skeleton,
} from '#workshop';
import {
  alive,
  between,
  bent,
  built,
  crawlers,
  ease,
  film,
  in_panel,
  pieces,
  snake,
  snake_colors,
  stage,
  step,
  thing,
} from '#puppets';

// --- the terrarium -------------------------------------------------------------------------------------------------
const frame = '#8a9bab',
  rim = { stroke: darker(frame, 0.2), 'stroke-width': 3 };
const glass_box = (wide, high) =>
  box(-wide / 2, -high / 2, wide, high, gradient(['#d9f2fb', '#bfe3ee']), { round: 16, opacity: 0.85 }) +
  [-0.3, 0.12]
    .map(x => shape(`M${x * wide} ${-high / 2 + 14} l34 0 l-70 ${high - 40} l-34 0Z`, '#ffffff', { opacity: 0.35 }))
    .join('') +
  box(-wide / 2, -high / 2, wide, high, 'none', { round: 16, stroke: frame, 'stroke-width': 9 }) +
  box(-wide / 2 - 8, high / 2 - 16, wide + 16, 24, gradient([lighter(frame, 0.3), frame]), { round: 9, ...rim });
const sand = (wide, high = 78) =>
  shape(
    `M${-wide / 2} ${high / 2} V${-high * 0.1} C${-wide * 0.3} ${-high * 0.6} ${-wide * 0.12} ${high * 0.1} ${wide * 0.06} ${-high * 0.2} S${wide * 0.36} ${-high * 0.5} ${wide / 2} ${-high * 0.1} V${high / 2}Z`,
    gradient(['#fbe1a4', '#eec67a']),
  ) +
  Array.from({ length: 16 }, (_, n) =>
    circle(-wide * 0.44 + n * wide * 0.058, high * (0.1 + (n % 3) * 0.12), 2.6, n % 2 ? '#d9a548' : '#fff0c2'),
  ).join('');
const log =
  shape('M-96 -20 C-60 -34 60 -34 92 -22 L92 22 C60 30 -60 30 -96 20Z', gradient(['#b98556', '#8f6038']), {
    stroke: '#6b4526',
    'stroke-width': 3,
  }) +
  oval(92, 0, 15, 22, '#e6bd86', { stroke: '#6b4526', 'stroke-width': 3 }) +
  oval(92, 0, 8, 12, 'none', { stroke: '#b98556', 'stroke-width': 3 }) +
  line('M-70 -6 q40 -8 80 0 M-40 10 q40 6 90 0', '#7a4f2c', 3);
const rock =
  shape('M-70 30 C-74 -10 -44 -40 -10 -38 C20 -54 64 -30 70 8 C74 24 70 30 66 30Z', gradient(['#d3cdc1', '#a9a294']), {
    stroke: '#857e70',
    'stroke-width': 3,
  }) + line('M-34 -10 q14 -14 30 -10 M16 -20 q18 2 26 16', '#8f8878', 3);
const fern = [-64, -40, -18, 4, 26, 48, 70]
  .map((turn, n) =>
    place(
      shape('M0 0 C-15 -36 -10 -84 0 -100 C10 -84 15 -36 0 0Z', n % 2 ? '#4fae48' : '#6fc45c', {
        stroke: '#3b8a38',
        'stroke-width': 2,
      }),
      { at: [0, 50], turn },
    ),
  )
  .join('');
const dish =
  shape('M-50 -8 C-46 24 -24 26 0 26 C24 26 46 24 50 -8Z', gradient(['#8fb6ea', '#5f8fd0']), {
    stroke: '#3f6fb0',
    'stroke-width': 3,
  }) +
  oval(0, -8, 50, 12, '#b9d6f8', { stroke: '#3f6fb0', 'stroke-width': 3 }) +
  oval(0, -7, 40, 8, '#8fdcf7');
const lamp =
  line('M0 -62 V-30', '#6b7886', 7) +
  shape('M-40 12 C-38 -20 -18 -34 0 -34 C18 -34 38 -20 40 12Z', gradient(['#ff9a76', '#e2604a']), {
    stroke: '#b23a2a',
    'stroke-width': 3,
  }) +
  oval(0, 13, 40, 9, '#fff0a8', { stroke: '#b23a2a', 'stroke-width': 2.5 }) +
  shape('M-38 18 L-74 92 H74 L38 18Z', '#fff3b0', { opacity: 0.35 });
const gauge =
  box(-15, -52, 30, 104, '#ffffff', { round: 14, stroke: frame, 'stroke-width': 4 }) +
  line('M0 34 V-20', '#f4695b', 9) +
  circle(0, 34, 11, '#f4695b') +
  [-34, -16, 2].map(y => line(`M6 ${y} h7`, frame, 3)).join('');
const cover =
  box(-318, -15, 636, 30, gradient([lighter(frame, 0.35), frame]), { round: 11, ...rim }) +
  Array.from({ length: 12 }, (_, n) => box(-270 + n * 46, -4, 30, 8, darker(frame, 0.2), { round: 4 })).join('') +
  box(-50, -30, 100, 18, gradient(['#ffc95c', '#f29a2e']), { round: 8, stroke: '#c97818', 'stroke-width': 3 });
const tray =
  box(-306, -17, 612, 36, gradient(['#e9b97a', '#c98f50']), { round: 12, stroke: '#94643a', 'stroke-width': 3.5 }) +
  [-240, 240].map(x => box(x - 26, 16, 52, 14, '#94643a', { round: 5 })).join('');
const branch =
  [
    ['#6b4526', 31],
    ['#a9744a', 25],
  ]
    .map(([color, width]) =>
      line('M-96 92 C-50 20 -10 40 22 -20 C40 -54 70 -66 96 -92 M-4 18 C10 40 50 40 84 30', color, width),
    )
    .join('') +
  line('M-86 78 C-44 14 -6 30 22 -28', '#c99668', 5) +
  place(shape('M0 0 C-14 -16 -10 -40 0 -48 C10 -40 14 -16 0 0Z', '#6fc45c', { stroke: '#3b8a38', 'stroke-width': 2 }), {
    at: [84, -84],
    turn: 40,
  });
const bottle =
  box(-20, -62, 40, 96, gradient(['#c8eefb', '#6fcdf2']), { round: 15, stroke: '#4f9fc8', 'stroke-width': 3.5 }) +
  box(-15, -78, 30, 20, '#f4695b', { round: 6, stroke: '#b23a2a', 'stroke-width': 3 }) +
  line('M0 34 V52 H-34', '#8a9bab', 9) +
  line('M-9 -44 V12', '#ffffff', 6, { opacity: 0.7 });
const parts = [
  [tray, [330, 402], [630, 56]],
  [glass_box(600, 330), [330, 225], [630, 360]],
  [sand(586), [330, 344], [590, 90]],
  [rock, [520, 326], [150, 90]],
  [branch, [420, 246], [220, 210]],
  [place(fern, { scale: 1.5 }), [300, 252], [290, 200]],
  [lamp, [384, 118], [160, 170]],
  [gauge, [150, 140], [36, 110]],
  [bottle, [664, 214], [80, 140]],
].map(one => step(...one));
const home = built({
  size: [660, 420],
  canvas: [-10, -60, 740, 500],
  steps: parts,
  order: [0, 1, 7, 6, 5, 4, 2, 3, 8],
  base: oval(330, 420, 300, 16, '#22420f', { opacity: 0.18 }),
  extra: { cover: { svg: place(cover, { at: [330, 52] }), at: [330, 52] } },
  names: { blink: n => `stage_blink_${n}`, install: n => `stage_install_${n}`, idle: n => `stage_idle_${n}` },
  more: all => ({
    action: {
      has: [...all, 'cover'],
      frames: 60,
      moves: {
        cover: {
          move: [
            [0, 0, -110, 'in'],
            [26, 0, 4, 'smooth'],
            [36, 0, 0],
          ],
          turn: [
            [0, -8, 'smooth'],
            [26, 0],
          ],
        },
      },
    },
  }),
});
const outline_of = art =>
  recolor(art, Object.fromEntries([...new Set(art.match(/#[0-9a-f]{6}\b/gi))].map(color => [color, '#ffffff'])));
const inhabited =
  place(glass_box(640, 350), { at: [340, 200] }) +
  place(fern, { at: [600, 290], scale: 0.9 }) +
  place(sand(626, 90), { at: [340, 324] }) +
  place(log, { at: [118, 268], scale: 0.8 }) +
  place(rock, { at: [500, 268], scale: 0.7 });

// --- eating in the sand --------------------------------------------------------------------------------------------
/// From the terrarium's middle: where food can lie, and the snake, which looks to the left unless it goes to the right.
const columns = [343, 394, 443, 524, 574, 641, 703, 758, 809].map(x => x - 512),
  scale = 0.8,
  mouth = 104 * scale;
const meal = {
  frames: 44,
  pose: (t, rig, frame) => ({
    ...crawlers.lie({ frames: 44 }).pose(t, rig, -1),
    muzzle: { move: [0, 2 * Math.sin(8 * Math.PI * t)] },
    show: frame < 12 ? { mouth: 'laugh' } : { mouth: frame % 10 < 5 ? 'chew' : 'smile', lids: 'happy' },
  }),
};
function eater() {
  const acts = Object.fromEntries(columns.map((_, n) => [`action_${n}`, 150])),
    each = make => Object.fromEntries(columns.map((x, n) => [`action_${n}`, make(x, x > 40 ? -1 : 1)]));
  const drawn = stage({
    size: [680, 400],
    acts: { idle: 90, ...acts },
    canvas: [-60, 60, 800, 360],
    cast: [
      {
        name: 'snake',
        figure: snake(),
        at: [340, 296],
        scale,
        does: {
          idle: crawlers.lie({ frames: 90 }),
          ...each(() => [
            [50, crawlers.slither({ frames: 50 })],
            [44, meal],
            [56, crawlers.slither({ frames: 56 })],
          ]),
        },
        goes: each((x, side) => [
          [0, 0, 0, 'smooth'],
          [48, x + side * mouth, 0],
          [96, x + side * mouth, 0, 'smooth'],
          [150, 0, 0],
        ]),
        faces: each((x, side) =>
          side > 0
            ? [[0, 1]]
            : [
                [0, 1],
                [4, -1],
                [146, 1],
              ],
        ),
      },
    ],
  });
  return {
    ...drawn,
    animations: Object.fromEntries(
      Object.entries(drawn.animations).map(([name, animation]) => [
        name,
        name === 'idle' ? animation : { ...animation, events: [[60, 'eat']] },
      ]),
    ),
  };
}
/// Tongs above the sand: what they hold hangs 45 to the right and 20 below their origin.
const jaw = side =>
  line(`M30 -60 C${30 + side * 34} -30 ${44 + side * 30} 0 ${45 + side * 12} 22`, '#6f8496', 13) +
  line(`M30 -60 C${30 + side * 34} -30 ${44 + side * 30} 0 ${45 + side * 12} 22`, '#c9d6e0', 7);
const grip = keys => ({
  left: { turn: keys.map(([frame, angle]) => [frame, angle, 'smooth']) },
  right: { turn: keys.map(([frame, angle]) => [frame, -angle, 'smooth']) },
});
const tongs = pieces({
  size: [170, 110],
  origin: [0, 0],
  corner: [-120, -60],
  canvas: [-140, -130, 300, 220],
  pieces: {
    left: { svg: jaw(-1), at: [30, -60] },
    right: { svg: jaw(1), at: [30, -60] },
    grip: {
      svg:
        line('M30 -60 L-70 -92', '#e2604a', 21) +
        line('M22 -66 L-64 -93', '#ff9a83', 5) +
        circle(30, -60, 11, '#f2c14e', { stroke: '#c9922a', 'stroke-width': 3 }),
      at: [30, -60],
    },
  },
  animations: {
    idle: {},
    animation_2: {
      frames: 30,
      moves: grip([
        [0, 0],
        [10, 20],
        [22, 20],
        [30, 0],
      ]),
    },
  },
});

// --- the dance -----------------------------------------------------------------------------------------------------
const leans = { left: -46, center: 0, right: 46 };
const standing =
  (lean, t = 0) =>
  (_, { links }) =>
    bent(links, share => lean * Math.sin(share * Math.PI * 0.8) + 9 * Math.sin(2 * Math.PI * (t - share * 0.4)));
const resting = lean => ({
  frames: 60,
  pose: (t, rig) => ({ ...standing(lean, t)(t, rig), show: { mouth: 'laugh' } }),
});
const turning = (from, to) => ({
  frames: 30,
  every: 2,
  loop: false,
  pose: (t, rig) => ({
    ...standing(from + (to - from) * ease(t))(t, rig),
    show: { lids: t > 0.2 && t < 0.8 ? 'happy' : null, mouth: 'laugh' },
  }),
});
const basket = props.basket_front(220, '#d99a55', 128),
  lid =
    oval(0, 0, 104, 25, '#e2ad6c', { stroke: '#a9743a', 'stroke-width': 4 }) +
    oval(0, -6, 84, 18, '#edc088') +
    circle(0, -18, 11, '#e2604a', { stroke: '#b23a2a', 'stroke-width': 3 });
/// Closed at frame 0; then the lid jumps off and the snake rises.
const opening = {
  frames: 90,
  every: 2,
  loop: false,
  pose: (t, rig, frame) => {
    const up = ease(between(frame, 30, 74));
    return {
      ...standing(0)(t, rig),
      whole: { scale: [Math.min(1, 0.3 + up), Math.max(0.02, up)] },
      lid: {
        move: [
          170 * between(frame, 8, 34),
          -150 * Math.sin(Math.PI * between(frame, 8, 34)) + 116 * between(frame, 20, 34),
        ],
        turn: 34 * between(frame, 8, 34),
      },
      basket: { turn: frame < 30 ? 2.5 * Math.sin(frame * 0.8) * between(frame, 0, 6) : 0 },
      show: { mouth: 'laugh' },
    };
  },
};
const open = motion => ({
  ...motion,
  pose: (...now) => ({ ...motion.pose(...now), lid: { move: [170, 116], turn: 34 } }),
});
const charmed = alive(snake(snake_colors.green, 'rising', { coils: false, count: 9 }), {
  scale: 1.15,
  size: [320, 420],
  origin: [160, 330],
  feet: [160, 250],
  dress: figure => ({
    ...figure,
    bones: { ...figure.bones, basket: { at: [0, 26] }, lid: { at: [0, -106] } },
    parts: [
      { slot: 'inside', bone: 'basket', svg: oval(0, -100, 96, 20, '#6b4526') },
      ...figure.parts.filter(({ slot }) => slot !== 'shadow'),
      { slot: 'basket', bone: 'basket', svg: place(basket, { at: [0, 28] }) },
      { slot: 'lid', bone: 'lid', svg: place(lid, { at: [0, -106] }) },
    ],
  }),
  motions: {
    start: opening,
    ...Object.fromEntries(Object.entries(leans).map(([name, lean]) => [`idle_${name}`, open(resting(lean))])),
    ...Object.fromEntries(
      Object.keys(leans).flatMap(from =>
        Object.keys(leans)
          .filter(to => to !== from)
          .map(to => [`${from}_${to}`, open(turning(leans[from], leans[to]))]),
      ),
    ),
  },
});

// --- eggs ----------------------------------------------------------------------------------------------------------
const shell = ['#fff6e0', '#f3e6ff', '#e2f3e0'],
  hatchlings = [
    ['green', 120, 0],
    ['pink', 300, 70],
    ['blue', 480, 140],
  ];
const zigzag = 'L-26 -44 L-14 -34 L0 -48 L14 -34 L26 -46';
const whole_egg = color =>
  props.egg(color, 92) + oval(-14, -56, 6, 5, darker(color, 0.12)) + oval(14, -30, 8, 6, darker(color, 0.12));
const low_half = color =>
    shape(`M-37 -40 ${zigzag} L37 -40 C38 -14 22 0 0 0 C-22 0 -38 -14 -37 -40Z`, color, {
      stroke: darker(color, 0.24),
      'stroke-width': 2.5,
    }),
  top_half = color =>
    shape(`M-37 -40 ${zigzag} L37 -40 C32 -74 18 -92 0 -92 C-18 -92 -32 -74 -37 -40Z`, color, {
      stroke: darker(color, 0.24),
      'stroke-width': 2.5,
    });
const wobbling = {
    frames: 40,
    pose: t => ({ thing: { turn: 7 * Math.sin(4 * Math.PI * t) * Math.sin(Math.PI * t) } }),
  },
  still = { frames: 20, pose: () => ({}) };
const hatching = stage({
  size: [600, 260],
  acts: { hatching: 600 },
  canvas: [0, -40, 600, 300],
  cast: [
    {
      name: 'nest',
      svg: place(sand(560, 80), { at: [300, 224] }) + place(props.straws(420, 'snake nest', 40), { at: [300, 214] }),
    },
    ...hatchlings.flatMap(([color, x, late], n) => {
      const crack = 190 + late,
        at = [x, 226],
        one = (name, svg, keys, more = {}) => ({
          name: `${name}_${n}`,
          figure: thing(svg),
          at,
          does: {
            hatching: [
              [late + 30, still],
              [crack, wobbling],
              [600, still],
            ],
          },
          shows: { hatching: keys },
          ...more,
        }),
        gone = [
          [0, 0, 'step'],
          [crack, 1],
        ];
      return [
        {
          name: `baby_${n}`,
          figure: snake(snake_colors[color], 'rising', { coils: false, count: 4 }),
          at: [x, 218],
          scale: 0.72,
          does: {
            hatching: [
              [crack + 60, crawlers.charmed({ swing: 4 })],
              [600, crawlers.charmed({ frames: 60, swing: 20, face: { mouth: 'laugh', lids: 'happy' } })],
            ],
          },
          shows: {
            hatching: [
              [0, 0.01, 'step'],
              [crack + 12, 0.2, 'smooth'],
              [crack + 50, 1],
            ],
          },
        },
        one('low', low_half(shell[n]), gone),
        one('whole', whole_egg(shell[n]), [
          [0, 1, 'step'],
          [crack, 0.01],
        ]),
        one(
          'top',
          top_half(shell[n]),
          [
            [0, 0.01, 'step'],
            [crack, 1],
            [crack + 40, 1],
            [crack + 60, 0.01],
          ],
          {
            goes: {
              hatching: [
                [0, 0, 0],
                [crack, 0, 0, 'out'],
                [crack + 30, 40, -90, 'in'],
                [crack + 60, 66, 0],
              ],
            },
          },
        ),
        one('smoke', place(props.puff(110), { at: [0, -54], opacity: 0.9 }), [
          [0, 0.01, 'step'],
          [crack - 8, 0.2, 'out'],
          [crack + 14, 1.2],
          [crack + 34, 1.4, 'smooth'],
          [crack + 56, 0.01],
        ]),
      ];
    }),
  ],
});

const folder = 'games/tesk_4/snake/';
export default [
  skeleton(`${folder}mini1/terrarium_for_snace.json`, home),
  parts.flatMap((one, n) => [
    picture(`${folder}mini1/item_${n}.png`, { size: 100, art: in_panel(one, [100, 100]) }),
    picture(`${folder}mini1/item_${n}_outline.png`, {
      size: 106,
      art: place(outline_of(in_panel(one, [106, 106])), { opacity: 0.6 }),
    }),
  ]),
  skeleton(
    'sprites/obj_snake_mini_1.json',
    alive(snake(snake_colors.green, 'rising'), {
      size: [1024, 575],
      origin: [512, 287.5],
      feet: [902, 540],
      motions: {
        idle: crawlers.charmed({ swing: 5 }),
        action: crawlers.charmed({ frames: 60, swing: 22, face: { lids: 'happy', mouth: 'laugh' } }),
      },
    }),
  ),
  skeleton(
    `${folder}mini2/terrarium.json`,
    pieces({ size: [680, 400], pieces: { home: { svg: inhabited } }, animations: { idle: {} } }),
  ),
  skeleton(`${folder}mini2/snake.json`, eater()),
  skeleton(`${folder}mini2/hand_.json`, tongs),
  skeleton(`${folder}mini3/snake_dance.json`, charmed),
  skeleton(`${folder}mini4/snakes.json`, hatching),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('jungle palms rocks'),
    figure: snake(),
    head: 22,
    reach: 104,
    scale: 1.6,
    treat: icon('egg', { at: [0, -26], size: 56 }),
    moves: {
      come: crawlers.slither(),
      greet: crawlers.lie({ face: { mouth: 'laugh' } }),
      wait: crawlers.lie(),
      eat: { ...meal },
      joy: crawlers.slither({ frames: 40, depth: 60, face: { lids: 'happy', mouth: 'laugh' } }),
    },
  }),
];
