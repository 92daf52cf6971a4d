// The ducks: on the pond, on their nests, in the wind; ducklings, feathers and pillows.
import {
  circle,
  clip,
  darker,
  icon,
  lighter,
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
  adding,
  afloat,
  alive,
  also_as,
  animate,
  bird,
  birds,
  blend,
  both_views,
  film,
  giving,
  giving_hand,
  looks,
  pieces,
  stage,
  swaying,
  together,
  wave,
} from '#puppets';

/// Every duck can also wear the drake's colours.
const in_both = make => also_as(make(looks.duck), 'skin', make(looks.mallard));
const seen_twice = (looks_like, given, change = figure => figure) =>
  both_views(seen => change(bird(looks_like, seen)), { right: true, ...given });

// --- on the pond ---------------------------------------------------------------------------------------------------
/// The crumb is gone at frame 28; the beak comes to it on the water.
const nibbling = {
  frames: 56,
  every: 2,
  pose: (t, { peck }, frame) => {
    const down = Math.sin(Math.PI * Math.min(1, frame / 46)) ** 0.7;
    return together(blend({}, peck, 0.8 * down), {
      body: { move: [0, 16] },
      rings: { scale: [1 + 0.03 * wave(t, 2), 1 + 0.1 * wave(t, 2)] },
      show:
        frame > 16 && frame < 28
          ? { mouth: 'open' }
          : frame >= 28
            ? { mouth: frame % 12 < 6 ? 'chew' : 'smile', lids: 'happy' }
            : {},
    });
  },
};
const swimming = {
  scale: 0.78,
  size: [190, 150],
  origin: [85, 85],
  feet: [88, 116],
  named: (motion, view) => `${motion}_${view - 1}`,
  motions: { idle: birds.swim(), action: nibbling },
};

const crumbs = seed => {
  const next = random(seed);
  return Array.from({ length: 6 }, (_, n) => [10 + (n % 3) * 18 + next() * 6, 12 + Math.floor(n / 3) * 14 + next() * 6])
    .map(([x, y]) =>
      place(shape('M-6 2 Q-7 -5 0 -5 Q8 -5 6 2 Q0 6 -6 2Z', '#f0c987', { stroke: '#c98f4a', 'stroke-width': 1.5 }), {
        at: [x, y],
        turn: next() * 180,
      }),
    )
    .join('');
};
const on_water = pieces({
  size: [60, 40],
  pieces: Object.fromEntries([1, 2, 3].map(n => [`crumbs_${n}`, { svg: crumbs(`crumbs ${n}`) }])),
  animations: Object.fromEntries(
    [1, 2, 3].map(n => [
      `idle_${n}`,
      {
        has: [`crumbs_${n}`],
        moves: {
          [`crumbs_${n}`]: {
            move: [
              [0, 0, 0, 'smooth'],
              [30, 0, 2, 'smooth'],
              [60, 0, 0],
            ],
          },
        },
      },
    ]),
  ),
});
const bread = icon('bread', { size: 62 }),
  thrown = [
    [-14, 0],
    [6, 8],
    [16, -6],
    [-4, 16],
  ]
    .map(([x, y]) => oval(x, y, 6, 4.5, '#f0c987', { stroke: '#c98f4a', 'stroke-width': 1.5 }))
    .join('');

// --- on the nest ---------------------------------------------------------------------------------------------------
const egg_path = 'M0 -17 C9 -17 13.5 -4 13.5 4 C13.5 12 7 16 0 16 C-7 16 -13.5 12 -13.5 4 C-13.5 -4 -9 -17 0 -17Z',
  egg_colors = ['#fffaf0', '#cfe9f0', '#f6dfb8', '#d8ecc8'];
const egg = color =>
  shape(egg_path, color, { stroke: darker(color, 0.2), 'stroke-width': 1.8 }) +
  oval(-4, -6, 2.6, 4.6, '#ffffff', { opacity: 0.8 });
/// The laid egg lies beside the nest; the game turns its bone.
const sitting = look =>
  alive(bird(look), {
    scale: 1,
    mirror: true,
    size: [230, 200],
    origin: [115, 100],
    feet: [110, 170],
    motions: { idle: birds.sit(), action: { ...birds.lay({ frames: 60, drop: 0.6 }) } },
    dress: figure =>
      adding({ ...figure, bones: { ...figure.bones, nest: { at: [0, 0] }, bone3: { at: [-92, -12] } } }, 'mouth', [
        { slot: 'nest', bone: 'nest', svg: place(props.nest(176, '#c99a45', 'duck nest'), { at: [6, 0] }) },
        ...egg_colors.map((color, n) => ({
          slot: 'eggs',
          bone: 'bone3',
          svg: place(egg(color), { at: [-92, -12], turn: 20, scale: 1.3 }),
          attachment: `egg_${n}`,
          at_rest: false,
        })),
      ]),
  });

// --- ducklings -----------------------------------------------------------------------------------------------------
const chick = color => bird(looks[color], 'upright');
const family = [
  [-168, 1],
  [-58, 1.15],
  [58, 1.15],
  [168, 1],
];
const little = look =>
  Object.fromEntries(
    family.map(([x, scale], n) => [
      n,
      { name: `duckling_${n}`, figure: chick(look), at: [320 + x, 262 - Math.abs(x) * 0.1], scale },
    ]),
  );
const tuft = (x, y, seed) => place(props.straws(140, seed, 20), { at: [x, y] });
const rag = (x, y, color, turn) =>
  place(
    shape('M-70 -14 Q-30 -30 0 -18 T70 -20 Q80 20 62 34 Q30 22 0 32 T-66 34 Q-80 8 -70 -14Z', color, {
      stroke: darker(color, 0.16),
      'stroke-width': 2.5,
    }) + line('M-50 0 q24 -8 46 0 t48 -2 M-46 18 q24 -8 46 0 t40 -2', lighter(color, 0.4), 3),
    { at: [x, y], turn },
  );
/// The straw lies where its slot says; two attachments are put crosswise by the game, so that each lies right in either.
const hay_places = {
  grass_1_1: [180, 268],
  grass_1_2: [320, 284],
  grass_1_3: [460, 268],
  grass_1_4: [240, 290],
  grass_1_5: [400, 290],
  grass_1_6: [320, 262],
};
function ducklings() {
  const joyful = n => ({
    ...birds.joy({ frames: 60 }),
    pose: (t, rig, frame) => birds.joy({ frames: 60 }).pose((t + n * 0.23) % 1, rig, frame),
  });
  const build = look =>
    stage({
      size: [640, 340],
      acts: { idle_0: 150, action_0: 120 },
      cast: Object.values(little(look)).map((one, n) => ({
        ...one,
        does: { idle_0: n % 2 ? birds.idle({ frames: 150 }) : birds.sad({ frames: 150 }), action_0: joyful(n) },
      })),
    });
  const all = also_as(build('duckling'), 'skin', build('duckling_wild'));
  const basin =
    shape('M20 246 C40 318 140 336 320 336 C500 336 600 318 620 246 Q320 300 20 246Z', '#b98a4a', {
      stroke: '#8f6630',
      'stroke-width': 3,
    }) +
    line(
      'M60 284 q120 40 240 38 M340 322 q140 -2 240 -40 M110 306 q100 26 200 24 M90 272 q110 32 220 34 M330 306 q120 0 230 -34',
      '#94692f',
      5,
    ) +
    line('M40 262 q130 44 280 44 t280 -44', '#d9ac66', 6);
  const beds = Object.entries(hay_places).map(([slot, [x, y]]) => ({
    slot,
    bone: 'root',
    svg: tuft(x, y, slot),
    at_rest: false,
  }));
  const crosswise = { grass_1_4: 'grass_1_5', grass_1_5: 'grass_1_6', grass_1_6: 'grass_1_4' };
  return {
    ...all,
    parts: [
      ...all.parts,
      { slot: 'basin', bone: 'root', svg: basin },
      ...beds,
      ...Object.entries(crosswise).map(([slot, attachment]) => ({
        slot,
        attachment,
        bone: 'root',
        svg: tuft(...hay_places[attachment], attachment),
        at_rest: false,
      })),
      { slot: 'flap_blu', bone: 'root', svg: rag(190, 306, '#6fb1f0', 8), at_rest: false },
      { slot: 'flap_red', bone: 'root', svg: rag(450, 306, '#f2707a', -8), at_rest: false },
    ],
  };
}

// --- feathers in the wind ------------------------------------------------------------------------------------------
/// Up, along and down, rocking; `way` is where it comes down.
const gust = (way, high, frames) => ({
  frames,
  moves: {
    feather: {
      move: [
        [0, 0, 0, 'out'],
        [Math.round(frames * 0.3), way * 0.28, -high, 'smooth'],
        [Math.round(frames * 0.55), way * 0.52, -high * 0.5, 'smooth'],
        [Math.round(frames * 0.78), way * 0.8, -high * 0.62, 'in'],
        [frames, way, 0],
      ],
      turn: [
        [0, 0, 'smooth'],
        [Math.round(frames * 0.3), -38, 'smooth'],
        [Math.round(frames * 0.55), 26, 'smooth'],
        [Math.round(frames * 0.78), -22, 'smooth'],
        [frames, 0],
      ],
    },
  },
});
const feather_colors = { f1: '#fffdf8', f2: '#ffe9b8', f3: '#d8ecfb', f4: '#ffd9e2', f5: '#dff3d2' };
const feather = (() => {
  const made = pieces({
    size: [80, 60],
    pieces: { feather: { svg: place(props.feather('#fffdf8'), { at: [40, 30] }) } },
    animations: {
      idle: { moves: { feather: { turn: swaying(3) } } },
      action_0: gust(250, 90, 90),
      action_1: gust(200, 70, 80),
      action_2: gust(215, 110, 85),
      action_3: gust(295, 80, 100),
    },
  });
  return {
    ...made,
    parts: [
      ...made.parts,
      ...Object.entries(feather_colors).map(([skin, color]) => ({
        slot: 'feather',
        bone: 'feather',
        attachment: 'feather',
        skin,
        svg: place(props.feather(color), { at: [40, 30] }),
      })),
    ],
  };
})();

// --- pillows -------------------------------------------------------------------------------------------------------
/// Flat when empty, round when full; an opening at the upper right until it is sewn.
const cushion = (full, fill) => {
  const high = 40 + full * 32,
    y = 180;
  return {
    path: `M70 ${y - high * 0.7} C120 ${y - high * 1.25} 330 ${y - high * 1.25} 390 ${y - high * 0.7} C412 ${y - 10} 412 ${y + 20} 390 ${y + high * 0.7} C330 ${y + high * 1.2} 120 ${y + high * 1.2} 70 ${y + high * 0.7} C48 ${y + 20} 48 ${y - 10} 70 ${y - high * 0.7}Z`,
    fill,
  };
};
const pillow = (full, paint = '#fffaf0', pattern = '') => {
  const { path } = cushion(full);
  return (
    shape(path, paint, { stroke: darker(paint, 0.18), 'stroke-width': 4 }) +
    clip(
      path,
      pattern,
      oval(230, 180 + 46 + full * 30, 190, 24, '#000000', { opacity: 0.07 }),
      oval(170, 180 - 18 - full * 22, 70, 10, '#ffffff', { opacity: 0.6 }),
    ) +
    line(
      `M84 ${172 - full * 12} q14 8 30 8 M376 ${172 - full * 12} q-14 8 -30 8 M84 ${192 + full * 12} q14 -8 30 -8 M376 ${192 + full * 12} q-14 -8 -30 -8`,
      darker(paint, 0.14),
      4,
    )
  );
};
const opening = full =>
  place(
    oval(0, 0, 46, 15, '#8f7a66') +
      oval(0, 3, 38, 9, '#6f5c4b') +
      (full ? place(props.feather('#fffdf8'), { at: [-8, -7], scale: 0.6 }) : ''),
    { at: [318, 180 - 42 - full * 27], turn: 12 },
  );
const seam = line(
  `M276 ${180 - 132} l10 12 M294 ${180 - 130} l10 12 M312 ${180 - 126} l10 12 M330 ${180 - 121} l9 12 M346 ${180 - 114} l9 12`,
  '#e8734a',
  4.5,
);
const dots = (color, r = 13) =>
  Array.from({ length: 40 }, (_, n) =>
    circle(60 + (n % 8) * 48 + (Math.floor(n / 8) % 2) * 24, 70 + Math.floor(n / 8) * 50, r, color),
  ).join('');
const stripes = (color, width = 20) =>
  Array.from({ length: 10 }, (_, n) => line(`M${50 + n * 42} 40 V320`, color, width)).join('');
const signs = (name, size = 44) =>
  Array.from({ length: 18 }, (_, n) =>
    icon(name, { at: [86 + (n % 6) * 60 + (Math.floor(n / 6) % 2) * 28, 112 + Math.floor(n / 6) * 70], size }),
  ).join('');
const designs = [
  ['#ff9eb5', dots('#ffffff')],
  ['#8cc8f5', stripes('#ffffff')],
  ['#ffe07a', signs('red-heart')],
  ['#a5dc8e', signs('blossom')],
  ['#c9b0f2', signs('star')],
  ['#ffb377', stripes('#fff0b8')],
  ['#7fd6cc', dots('#fff3a8', 16)],
  ['#fff4e0', signs('red-apple')],
  ['#f59ad0', signs('butterfly')],
  ['#9fb6ee', signs('crescent-moon')],
];
const stuffing = [0, 1, 2, 3].map(n => `stuff_${n}`);
function pillows() {
  const made = pieces({
    size: [460, 320],
    pieces: {
      ...Object.fromEntries(stuffing.map((name, n) => [name, { svg: pillow(n) + opening(n), at: [230, 270] }])),
      sewn: { svg: pillow(3) + seam, at: [230, 270] },
      dressed: { svg: pillow(3) + seam, at: [230, 270] },
      needle: { svg: line('M300 20 L276 66', '#9fb0bd', 6) + oval(300, 20, 4, 6, '#e8734a'), at: [276, 66] },
    },
    animations: {
      ...Object.fromEntries(
        stuffing.map((name, n) => [
          `idle_${name}`,
          {
            has: [name],
            moves: {
              [name]: {
                scale: [
                  [0, 1, 1, 'smooth'],
                  [30, 1.01, 0.985, 'smooth'],
                  [60, 1, 1],
                ],
              },
            },
          },
        ]),
      ),
      ...Object.fromEntries(
        [0, 1, 2].map(n => [
          `action_stuff_${n}`,
          {
            frames: 36,
            has: [],
            slots: {
              [`stuff_${n}`]: {
                attachment: [
                  [0, `stuff_${n}`],
                  [12, null],
                ],
              },
              [`stuff_${n + 1}`]: {
                attachment: [
                  [0, null],
                  [12, `stuff_${n + 1}`],
                ],
              },
            },
            moves: {
              [`stuff_${n}`]: {
                scale: [
                  [0, 1, 1, 'smooth'],
                  [12, 1.05, 0.88],
                ],
              },
              [`stuff_${n + 1}`]: {
                scale: [
                  [12, 0.95, 0.9, 'smooth'],
                  [20, 1.03, 1.1, 'smooth'],
                  [28, 1, 0.97, 'smooth'],
                  [36, 1, 1],
                ],
              },
            },
          },
        ]),
      ),
      action_sew_up: {
        frames: 80,
        has: ['needle'],
        slots: {
          stuff_3: {
            attachment: [
              [0, 'stuff_3'],
              [64, null],
            ],
          },
          sewn: {
            attachment: [
              [0, null],
              [64, 'sewn'],
            ],
          },
          needle: {
            attachment: [
              [0, 'needle'],
              [70, null],
            ],
          },
        },
        moves: { needle: { move: Array.from({ length: 11 }, (_, n) => [n * 7, n * 7.5, n % 2 ? 20 : -8, 'smooth']) } },
      },
      action_put_on: {
        frames: 40,
        has: ['dressed'],
        moves: {
          dressed: {
            scale: [
              [0, 1, 1, 'smooth'],
              [10, 1.06, 0.92, 'smooth'],
              [20, 0.97, 1.06, 'smooth'],
              [30, 1.01, 0.99, 'smooth'],
              [40, 1, 1],
            ],
          },
        },
      },
      idle_put_on_0: { has: ['dressed'] },
    },
  });
  return {
    ...made,
    parts: [
      ...made.parts,
      ...designs.map(([color, pattern], n) => ({
        slot: 'dressed',
        bone: 'dressed',
        attachment: 'dressed',
        skin: `skin_${n}`,
        svg: pillow(3, color, pattern),
      })),
    ],
  };
}

export default [
  skeleton(
    'games/tesk_2/duck/mini1/spr_duck_mini1_sit_duck.json',
    in_both(look => seen_twice(look, swimming, afloat)),
  ),
  skeleton('sprites/obj_duck_mini1_bread_crumbs.json', on_water),
  skeleton(
    'sprites/obj_duck_mini1_feed_hand.json',
    animate(giving_hand(bread, thrown), { animation: giving.take, idle: giving.keep, animation_2: giving.give }),
  ),
  skeleton('games/tesk_2/duck/mini2/duckling.json', ducklings()),
  skeleton('games/tesk_2/duck/mini3/spr_duck_mini3_sit_duck.json', in_both(sitting)),
  egg_colors.map((color, n) =>
    picture(`sprites/spr_duck_mini3_egg${n}.png`, {
      size: [44, 50],
      art: place(egg(color), { at: [22, 25], scale: 1.3 }),
    }),
  ),
  skeleton(
    'games/tesk_2/duck/mini4/plumage.json',
    in_both(look =>
      seen_twice(look, {
        scale: 0.95,
        size: [190, 190],
        feet: [95, 175],
        motions: { idle: birds.idle(), walk: birds.walk({ speed: 1.5 }), action: birds.shake() },
      }),
    ),
  ),
  skeleton('games/tesk_2/duck/mini4/wind.json', feather),
  skeleton('games/tesk_2/duck/mini5/pillow.json', pillows()),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('pond sun clouds reeds trees'),
    figure: bird(looks.duck),
    head: 116,
    reach: 56,
    scale: 1.7,
    treat: icon('bread', { at: [0, -26], size: 70 }),
    moves: {
      come: birds.walk({ speed: 4.8 }),
      greet: birds.call(),
      wait: birds.idle(),
      eat: birds.peck(),
      joy: birds.joy(),
    },
  }),
];
