// Heroes of garden, wood and snow.
import { box, circle, line, oval, place, rows, shape } from '#workshop';
import { eye, pupil } from '#puppets';
import { acted, drawing, face, fine, glad, mirrored, piece } from './hero.js';

// --- the dinosaur bends down to its egg, and the egg opens -----------------------------------------------------------
const green = '#7fc46a';
const dinosaur_bows = { neck: { turn: -52 }, throat: { turn: -20 }, head: { turn: 62 } };
export const dinosaur = {
  figure: drawing(
    {
      body: { at: [0, -120] },
      tail: { parent: 'body', at: [100, -125] },
      neck: { parent: 'body', at: [-78, -150] },
      throat: { parent: 'neck', at: [-122, -232] },
      head: { parent: 'throat', at: [-136, -292] },
      look: { parent: 'head', at: [-150, -316] },
    },
    [
      piece(
        'tail',
        shape('M84 -176 C160 -170 190 -96 246 -128 C266 -138 276 -118 262 -104 C214 -50 140 -50 84 -72Z', green),
      ),
      piece(
        'legs',
        rows([-94], [-34], [34], [94])
          .map(([x]) => box(x - 19, -90, 38, 90, green, { round: 15 }))
          .join(''),
        'root',
      ),
      piece('body', oval(0, -126, 128, 70, green)),
      piece(
        'neck',
        circle(-78, -140, 50, green) +
          shape('M-126 -156 L-150 -240 L-94 -240 L-30 -156Z', green) +
          circle(-122, -234, 28, green),
      ),
      piece('throat', line('M-122 -234 L-138 -292', green, 56)),
      piece('crown', oval(-152, -314, 56, 44, green), 'head'),
      ...face(rows([-172, -322, 13], [-136, -322, 14]), green, [-156, -296, 14]),
      piece(
        'spots',
        rows([-20, -152, 19], [32, -164, 16], [72, -136, 18])
          .map(at => circle(...at, '#ffc24a'))
          .join(''),
        'body',
      ),
    ],
  ),
  does: {
    start: acted(
      [
        [0, {}],
        [10, {}],
        [42, dinosaur_bows],
        [66, { ...dinosaur_bows, show: glad }],
        [100, { ...dinosaur_bows, tail: { turn: 10 }, show: glad }],
        [120, dinosaur_bows],
      ],
      24,
    ),
    idle: acted(
      [
        [0, dinosaur_bows],
        [40, { ...dinosaur_bows, tail: { turn: -12 }, neck: { turn: -46 } }],
        [80, { ...dinosaur_bows, tail: { turn: 10 }, show: glad }],
        [130, { ...dinosaur_bows, neck: { turn: -44 } }],
        [180, dinosaur_bows],
      ],
      20,
      140,
    ),
  },
};
/// In its mother's colours: its name begins with hers, so it shares her regions.
const out = { little: { move: [0, -52] } };
export const hatchling = {
  figure: drawing(
    { little: { at: [0, -40] }, head: { parent: 'little', at: [0, -50] }, look: { parent: 'head', at: [0, -60] } },
    [
      piece('little', line('M0 -56 V-24', green, 34)),
      piece('crown', oval(0, -60, 33, 28, green), 'head'),
      ...face(rows([-12, -64, 8], [12, -64, 8]), green, [0, -48, 8]),
    ],
  ),
  does: {
    start: acted(
      [
        [0, {}],
        [60, {}],
        [76, { little: { move: [0, -60] } }],
        [84, { ...out, show: glad }],
        [120, out],
      ],
      100,
    ),
    idle: acted(
      [
        [0, out],
        [45, { ...out, head: { turn: -14 } }],
        [90, { ...out, head: { turn: 12 }, show: glad }],
        [130, { little: { move: [0, -40] } }],
        [180, out],
      ],
      30,
    ),
  },
};
const crack = low => `M-50 ${low} l20 -14 l16 18 l16 -18 l16 18 l14 -18 l18 12`;
const open_egg = { top: { move: [-64, 42], turn: -118 } };
const egg_trembles = [16, 24, 32, 40, 48, 54].map((frame, n) => [frame, { low: { turn: n % 2 ? -5 : 5 } }]);
export const hatching_egg = {
  figure: drawing({ low: { at: [0, 0] }, top: { parent: 'low', at: [0, -90] } }, [
    piece('low', shape(`${crack(-62)} C50 -18 28 0 0 0 C-28 0 -50 -18 -50 -62Z`, '#fff0d6')),
    piece('top', shape(`${crack(-54)} C50 -98 26 -128 0 -128 C-26 -128 -50 -98 -50 -54Z`, '#fff0d6')),
    piece('low_spot', circle(-14, -28, 15, '#f58fa8'), 'low'),
    piece('top_spot', circle(10, -98, 14, '#f58fa8'), 'top'),
  ]),
  does: {
    start: acted([
      [0, {}],
      ...egg_trembles,
      [60, {}],
      [70, { top: { move: [-30, -50], turn: -40 } }],
      [84, open_egg],
      [120, open_egg],
    ]),
    idle: acted([
      [0, open_egg],
      [180, open_egg],
    ]),
  },
};

// --- the owl spreads its wings ---------------------------------------------------------------------------------------
const feathers = 'M6 -8 C-44 0 -56 70 -34 118 Q-24 128 -16 112 Q-6 124 2 106 Q14 112 16 90 C26 50 26 8 6 -8Z';
const spread = (turn, more) => ({
  wing_left: { turn, scale: [1.15, 1.3] },
  wing_right: { turn: -turn, scale: [1.15, 1.3] },
  ...more,
});
const up = high => ({ body: { move: [0, -high] } });
export const owl = {
  figure: drawing(
    {
      body: { at: [0, 0] },
      wing_left: { parent: 'body', at: [-78, -150] },
      wing_right: { parent: 'body', at: [78, -150] },
      head: { parent: 'body', at: [0, -130] },
      look: { parent: 'head', at: [0, -176] },
    },
    [
      piece(
        'feet',
        rows([-40], [-22], [22], [40])
          .map(([x]) => oval(x, -5, 12, 14, '#f5a33a'))
          .join(''),
        'body',
      ),
      piece(
        'body',
        shape(
          'M-88 -120 C-88 -190 -50 -210 0 -210 C50 -210 88 -190 88 -120 C88 -40 50 -6 0 -6 C-50 -6 -88 -40 -88 -120Z',
          '#a9744a',
        ),
      ),
      piece(
        'belly',
        oval(0, -66, 52, 52, '#ffd98a') +
          line(
            'M-38 -80 q9 11 18 0 M-9 -80 q9 11 18 0 M20 -80 q9 11 18 0 M-24 -56 q9 11 18 0 M6 -56 q9 11 18 0',
            fine,
            3,
          ),
        'body',
      ),
      piece('wing_left', place(shape(feathers, '#e07b4a'), { at: [-78, -150] })),
      piece('wing_right', place(mirrored(shape(feathers, '#e07b4a')), { at: [78, -150] })),
      piece(
        'crown',
        shape(
          'M-94 -252 Q-60 -250 -40 -236 Q0 -246 40 -236 Q60 -250 94 -252 Q88 -226 92 -180 C90 -120 50 -112 0 -112 C-50 -112 -90 -120 -92 -180 Q-88 -226 -94 -252Z',
          '#a9744a',
        ),
        'head',
      ),
      piece('discs', circle(-40, -176, 42, '#fff3dc') + circle(40, -176, 42, '#fff3dc'), 'head'),
      ...face(rows([-36, -176, 21], [36, -176, 21]), '#fff3dc'),
      piece(
        'mouth',
        shape('M-15 -152 Q0 -168 15 -152 Q10 -130 0 -122 Q-10 -130 -15 -152Z', '#f5a33a', {
          stroke: '#a8632a',
          'stroke-width': 2.6,
        }),
        'head',
      ),
    ],
  ),
  does: {
    start: acted(
      [
        [0, {}],
        [24, {}],
        [40, spread(96)],
        [48, spread(52, up(30))],
        [56, spread(112, up(22))],
        [64, spread(52, up(44))],
        [72, spread(112, up(34))],
        [80, spread(52, up(44))],
        [90, spread(104, up(6))],
        [108, {}],
        [120, {}],
      ],
      8,
      18,
      110,
    ),
    idle: acted(
      [
        [0, {}],
        [30, { head: { turn: -14 }, look: { move: [-5, 0] } }],
        [70, { head: { turn: -14 }, look: { move: [-5, 0] } }],
        [90, { head: { turn: 14 }, look: { move: [5, 0] } }],
        [120, { head: { turn: 14 } }],
        [140, spread(70)],
        [152, spread(40)],
        [164, {}],
        [180, {}],
      ],
      24,
      80,
      130,
    ),
  },
};

// --- somebody lives under the snowman's hat --------------------------------------------------------------------------
const red = '#e8584a';
const sleeve = line('M0 0 L62 -34', red, 20) + circle(72, -40, 22, red);
const wool = '#ffcf3f';
const greets = (high, arms, more) => ({
  chick: { move: [0, -high] },
  arm_left: { turn: arms },
  arm_right: { turn: -arms },
  ...more,
});
export const snowman = {
  figure: drawing(
    {
      body: { at: [0, 0] },
      arm_left: { parent: 'body', at: [-70, -116] },
      arm_right: { parent: 'body', at: [70, -116] },
      head: { parent: 'body', at: [0, -150] },
      look: { parent: 'head', at: [0, -200] },
      chick: { parent: 'head', at: [0, -250] },
      hat: { parent: 'chick', at: [0, -260] },
    },
    [
      piece('arm_left', place(mirrored(sleeve), { at: [-70, -116] })),
      piece('arm_right', place(sleeve, { at: [70, -116] })),
      piece(
        'body',
        circle(0, -84, 84, '#ffffff') +
          rows([-98], [-62])
            .map(([y]) => circle(0, y, 7, fine))
            .join(''),
      ),
      piece('crown', circle(0, -200, 60, '#ffffff'), 'head'),
      ...face(rows([-22, -212, 12], [22, -212, 12]), '#ffffff', [0, -172, 16]),
      piece(
        'mouth_nose',
        shape('M-6 -202 Q2 -208 8 -200 L34 -184 Q36 -180 30 -180 L2 -184 Q-10 -190 -6 -202Z', '#ff9a3d', {
          stroke: '#a8632a',
          'stroke-width': 2.6,
        }),
        'head',
      ),
      piece('scarf', line('M30 -140 L40 -92', wool, 28) + line('M-44 -150 Q0 -132 44 -150', wool, 28), 'body'),
      piece('chick', oval(0, -268, 30, 28, wool)),
      piece(
        'chick_eyes',
        rows([-10, -270, 6], [10, -270, 6])
          .map(at => eye([...at, wool, wool]))
          .join(''),
        'chick',
      ),
      piece(
        'chick_pupils',
        rows([-10, -270, 6], [10, -270, 6])
          .map(at => pupil(at))
          .join(''),
        'chick',
      ),
      piece('chick_mouth', shape('M-7 -262 L7 -262 L0 -252Z', '#f5a33a'), 'chick'),
      piece(
        'hat',
        box(-42, -330, 84, 84, '#5f86d0', { round: 10 }) + box(-62, -258, 124, 22, '#5f86d0', { round: 11 }),
      ),
    ],
  ),
  does: {
    start: acted(
      [
        [0, {}],
        [12, {}],
        [20, { hat: { turn: 6 } }],
        [26, { hat: { turn: -6 } }],
        [32, {}],
        [48, greets(6, 20, { hat: { move: [0, -52], turn: 8 } })],
        [60, greets(2, 40, { hat: { move: [0, -46], turn: -8 }, show: glad })],
        [76, greets(6, 10, { hat: { move: [0, -50], turn: 8 }, show: glad })],
        [92, greets(2, 40, { hat: { move: [0, -46], turn: -6 }, show: glad })],
        [108, {}],
        [120, {}],
      ],
      40,
    ),
    idle: acted(
      [
        [0, {}],
        [40, greets(0, 24, { head: { turn: 5 } })],
        [80, greets(0, -4, { head: { turn: -5 } })],
        [100, greets(2, 20, { hat: { move: [0, -40], turn: -10 } })],
        [140, greets(0, 30, { hat: { move: [0, -38], turn: 8 }, show: glad })],
        [160, {}],
        [180, {}],
      ],
      30,
      90,
    ),
  },
};

// --- the snail hides in its house ------------------------------------------------------------------------------------
const skin = '#ffc98f';
const inside = { front: { scale: [0.12, 0.3], move: [30, 0] }, foot: { scale: [0.5, 1] } };
const peeps = { front: { scale: [0.6, 0.62], move: [16, 0] }, foot: { scale: [0.75, 1] } };
export const snail = {
  figure: drawing(
    {
      foot: { at: [50, 0] },
      front: { at: [-10, -20] },
      head: { parent: 'front', at: [-130, -110] },
      look: { parent: 'head', at: [-130, -190] },
      house: { at: [50, -20] },
    },
    [
      piece('foot', shape('M-96 0 C-134 -4 -124 -56 -70 -54 L40 -52 C120 -52 180 -20 196 -8 Q200 0 188 0Z', skin)),
      piece('neck', line('M-30 -30 C-90 -20 -128 -50 -132 -110', skin, 56), 'front'),
      piece(
        'stalks',
        line('M-148 -130 L-162 -196 M-116 -130 L-106 -198', skin, 20) +
          circle(-164, -206, 27, skin) +
          circle(-104, -208, 28, skin) +
          oval(-134, -122, 46, 38, skin),
        'head',
      ),
      ...face(rows([-165, -206, 16], [-105, -208, 17]), skin, [-138, -114, 14]),
      piece(
        'house',
        shape('M-50 -20 C-70 -110 -30 -200 60 -200 C150 -200 176 -100 130 -20 C110 0 -30 0 -50 -20Z', '#f0855a'),
      ),
      piece(
        'spiral',
        circle(52, -104, 52, '#ffd24a') +
          line('M52 -52 C6 -60 10 -130 56 -128 C92 -124 88 -82 58 -84 C42 -88 46 -106 58 -104', fine, 3.4),
        'house',
      ),
    ],
  ),
  does: {
    start: acted(
      [
        [0, {}],
        [12, {}],
        [26, inside],
        [48, { ...inside, house: { turn: 4 } }],
        [54, { ...inside, house: { turn: -4 } }],
        [60, inside],
        [74, peeps],
        [86, { ...peeps, look: { move: [-5, 0] } }],
        [104, { show: glad }],
        [120, {}],
      ],
      8,
      80,
    ),
    idle: acted(
      [
        [0, {}],
        [40, { head: { turn: -8 }, look: { move: [-5, 0] }, foot: { scale: [1.06, 0.94] } }],
        [80, { head: { turn: 6 }, look: { move: [5, 0] } }],
        [100, peeps],
        [120, peeps],
        [136, { show: glad }],
        [180, {}],
      ],
      30,
      108,
    ),
  },
};

// --- the butterfly flutters from flower to flower ---------------------------------------------------------------------
const upper = 'M-6 -110 C-40 -190 -150 -200 -158 -140 C-162 -90 -90 -66 -8 -76Z';
const lower = 'M-8 -78 C-80 -72 -130 -30 -106 6 C-80 36 -24 8 -4 -50Z';
const wing =
  shape(lower, '#ffc24a') +
  shape(upper, '#f58fb8') +
  circle(-106, -136, 22, '#8f7be0') +
  circle(-72, -26, 19, '#8f7be0');
const folded = (part, more) => ({ wing_left: { scale: [part, 1] }, wing_right: { scale: [part, 1] }, ...more });
const flutter = (frames, way) =>
  Array.from({ length: frames / 6 + 1 }, (_, n) => {
    const t = (n * 6) / frames;
    const [x, y] = way(t);
    return [
      n * 6,
      folded(n % 2 ? 0.4 : 1, {
        whole: { move: [x, y], turn: 8 * Math.sin(t * 4 * Math.PI) },
        show: n > 3 ? glad : {},
      }),
    ];
  });
export const butterfly = {
  figure: drawing(
    {
      whole: { at: [0, -80] },
      wing_left: { parent: 'whole', at: [0, -80] },
      wing_right: { parent: 'whole', at: [0, -80] },
      head: { parent: 'whole', at: [0, -110] },
      look: { parent: 'head', at: [0, -140] },
    },
    [
      piece('wing_left', wing),
      piece('wing_right', mirrored(wing)),
      piece(
        'feelers',
        line('M-10 -160 C-14 -190 -30 -200 -44 -200 M10 -160 C14 -190 30 -200 44 -200', fine, 3),
        'head',
      ),
      piece('trunk', line('M0 -110 V-20', '#7fc46a', 30), 'whole'),
      piece('skull', circle(0, -136, 34, '#7fc46a'), 'head'),
      ...face(rows([-13, -142, 10], [13, -142, 10]), '#7fc46a', [0, -120, 10]),
    ],
  ),
  does: {
    start: acted(flutter(120, t => [190 * Math.sin(t * 2 * Math.PI), -50 * Math.sin(t * 4 * Math.PI)])),
    idle: acted(flutter(180, t => [40 * Math.sin(t * 2 * Math.PI), 24 * Math.sin(t * 4 * Math.PI)])),
  },
};
