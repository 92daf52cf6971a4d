// Heroes of the sea.
import { circle, line, place, rows, shape } from '#workshop';
import { acted, drawing, face, fine, glad, hidden, mirrored, piece } from './hero.js';

// --- the octopus juggles ---------------------------------------------------------------------------------------------
const pink = '#f58fa8';
const arm_paths = [
  'M-50 -110 C-110 -70 -170 -110 -150 -176',
  'M-44 -90 C-80 -50 -120 -60 -156 -22',
  'M-18 -84 C-22 -40 -50 -26 -64 -14',
];
export const octopus = {
  figure: drawing(
    {
      body: { at: [0, -60] },
      ...Object.fromEntries(
        [-1, 1].map(side => [side < 0 ? 'arms_left' : 'arms_right', { parent: 'body', at: [side * 50, -105] }]),
      ),
      head: { parent: 'body', at: [0, -100] },
      look: { parent: 'head', at: [0, -160] },
    },
    [
      piece(
        'legs',
        arm_paths
          .slice(1)
          .map(path => line(path, pink, 36) + mirrored(line(path, pink, 36)))
          .join(''),
        'root',
      ),
      piece('reach_left', line(arm_paths[0], pink, 36), 'arms_left'),
      piece('reach_right', mirrored(line(arm_paths[0], pink, 36)), 'arms_right'),
      piece(
        'crown',
        shape(
          'M0 -268 C70 -268 96 -216 92 -166 C90 -130 70 -112 66 -86 C40 -64 -40 -64 -66 -86 C-70 -112 -90 -130 -92 -166 C-96 -216 -70 -268 0 -268Z',
          pink,
        ),
        'head',
      ),
      piece(
        'spots',
        rows([-44, -226, 16], [0, -240, 15], [44, -226, 16])
          .map(at => circle(...at, '#ffd24a'))
          .join(''),
        'head',
      ),
      ...face(rows([-32, -168, 19], [32, -168, 19]), pink, [0, -122, 20]),
    ],
  ),
  does: Object.fromEntries(
    [
      ['start', 20],
      ['idle', 15],
    ].map(([act, beat]) => [
      act,
      acted(
        Array.from({ length: (act === 'start' ? 120 : 180) / beat + 1 }, (_, n) => [
          n * beat,
          {
            arms_left: { turn: n % 2 ? 9 : 0 },
            arms_right: { turn: n % 2 ? -9 : 0 },
            look: { move: [n % 2 ? 4 : -4, -5] },
            head: { move: [0, n % 2 ? 4 : 0] },
            show: n > 2 ? { mouth: 'laugh' } : {},
          },
        ]),
        50,
      ),
    ]),
  ),
};
/// A ball's path between two hands this far apart: thrown, caught, thrown back. `phase`, 0 to 1, is where it begins.
export const juggled = (phase, wide = 300, high = 130) => {
  const place_at = t => {
    const half = t % 0.5;
    const air = Math.min(half / 0.36, 1);
    const x = wide * (air - 0.5) * (t < 0.5 ? 1 : -1);
    return [x, -4 * high * air * (1 - air) + (half > 0.36 ? 14 * Math.sin(((half - 0.36) / 0.14) * Math.PI) : 0)];
  };
  const from = place_at(phase);
  const thrown = (frames, rounds) =>
    Array.from({ length: frames / 3 + 1 }, (_, n) => {
      const [x, y] = place_at((phase + (n * 3 * rounds) / frames) % 1);
      return [n * 3, x - from[0], y - from[1]];
    });
  return { at: from, goes: { start: thrown(120, 1), idle: thrown(180, 2) } };
};

// --- the whale dives and blows ---------------------------------------------------------------------------------------
const blue = '#5f9fe0';
const spray =
  'M-13 4 C-10 -24 -12 -44 -30 -48 C-48 -50 -56 -36 -50 -22 C-84 -30 -80 -88 -38 -86 C-18 -86 -6 -74 0 -62 C6 -74 18 -86 38 -86 C80 -88 84 -30 50 -22 C56 -36 48 -50 30 -48 C12 -44 10 -24 13 4Z';
const dry = { spray: { scale: [0.01, 0.01] } };
const deep = { whole: { move: [-30, 300], turn: -30 } };
export const whale = {
  figure: drawing(
    {
      whole: { at: [0, 0] },
      tail: { parent: 'whole', at: [150, -60] },
      spray: { parent: 'whole', at: [-56, -160] },
      head: { parent: 'whole', at: [-60, -60] },
      look: { parent: 'head', at: [-90, -100] },
    },
    [
      piece('spray', place(shape(spray, '#7fd0ee'), { at: [-56, -160] })),
      piece(
        'tail',
        shape(
          'M90 -110 C140 -96 164 -120 168 -160 C136 -162 112 -186 112 -212 C146 -222 172 -208 184 -186 C196 -208 224 -222 256 -210 C254 -184 230 -162 202 -158 C206 -90 190 20 60 56Z',
          blue,
        ),
      ),
      piece(
        'body',
        shape(
          'M-190 -60 C-190 -130 -130 -168 -50 -168 C50 -168 90 -112 140 -96 C150 0 80 60 -40 60 C-130 60 -190 10 -190 -60Z',
          blue,
        ),
        'whole',
      ),
      piece(
        'belly',
        shape(
          'M-188 -44 C-140 -30 -60 -34 -10 -50 C10 -56 20 -20 10 48 C-10 54 -20 56 -40 56 C-130 56 -186 16 -188 -44Z',
          '#fff3dc',
        ) + line('M-130 -24 V40 M-84 -24 V40 M-38 -28 V40', fine, 3),
        'whole',
      ),
      ...face(rows([-134, -86, 14], [-86, -88, 16]), blue),
    ],
  ),
  does: {
    start: acted(
      [
        [0, {}],
        [10, {}],
        [18, { ...dry, whole: { turn: 5, move: [0, -14] } }],
        [34, { ...dry, whole: { move: [-20, 110], turn: -24 }, tail: { turn: -16 } }],
        [52, { ...dry, ...deep }],
        [60, { ...dry, whole: { move: [0, 300], turn: 20 } }],
        [80, { ...dry, whole: { move: [0, -34], turn: 8 }, show: glad }],
        [90, { whole: { move: [0, 8] }, spray: { scale: [1.1, 1.35] }, show: glad }],
        [98, { spray: { scale: [1, 0.95] }, show: glad }],
        [106, { spray: { scale: [1.05, 1.2] }, show: glad }],
        [120, {}],
      ],
      6,
    ),
    idle: acted(
      [
        [0, {}],
        [30, { whole: { move: [0, -12], turn: 2 }, tail: { turn: 8 }, spray: { scale: [1, 0.85] } }],
        [60, { spray: { scale: [1.05, 1.15] } }],
        [90, { whole: { move: [0, -12], turn: -2 }, tail: { turn: -8 }, spray: { scale: [1, 0.85] } }],
        [120, { spray: { scale: [1.05, 1.15] }, show: glad }],
        [150, { whole: { move: [0, -12], turn: 2 }, tail: { turn: 8 }, spray: { scale: [1, 0.85] } }],
        [180, {}],
      ],
      40,
      100,
    ),
  },
};

// --- the dolphin leaps -----------------------------------------------------------------------------------------------
const grey = '#7fb2d8';
const leap = [
  [0, 0, 0],
  [-110, 50, -30],
  [-210, 190, -62],
  [-230, 330, -80],
];
const leaping = (n, back) => ({
  whole: { move: [back ? -leap[n][0] : leap[n][0], leap[n][1]], turn: back ? -leap[n][2] : leap[n][2] },
});
const leaps = from => [
  [from, {}],
  [from + 14, leaping(1)],
  [from + 28, leaping(2)],
  [from + 36, leaping(3)],
  [from + 37, leaping(3, true)],
  [from + 48, leaping(2, true)],
  [from + 64, leaping(1, true)],
  [from + 84, {}],
];
export const dolphin = {
  figure: drawing(
    {
      whole: { at: [0, 0] },
      tail: { parent: 'whole', at: [130, 6] },
      fin: { parent: 'whole', at: [-10, 20] },
      head: { parent: 'whole', at: [-80, -10] },
      look: { parent: 'head', at: [-80, -10] },
    },
    [
      piece(
        'tail',
        shape(
          'M110 -30 C140 -16 152 16 156 36 C186 30 210 50 212 80 C186 84 164 76 154 62 C140 82 118 92 94 84 C96 62 110 44 130 40 C120 24 110 16 96 12Z',
          grey,
        ),
      ),
      piece('back', shape('M0 -76 C14 -116 44 -130 74 -126 C60 -106 60 -84 66 -56Z', grey), 'whole'),
      piece(
        'body',
        shape(
          'M-206 26 C-206 10 -176 6 -152 0 C-146 -52 -90 -84 -20 -84 C60 -84 118 -50 146 16 C120 22 90 30 40 34 C-10 58 -100 64 -140 44 C-170 48 -206 44 -206 26Z',
          grey,
        ),
        'whole',
      ),
      piece(
        'belly',
        shape(
          'M-138 44 C-110 24 -60 26 -10 22 C40 16 80 12 118 20 C90 36 60 42 30 44 C-20 64 -100 62 -138 44Z',
          '#fff3dc',
        ),
        'whole',
      ),
      piece('wing_fin', shape('M-40 16 C-20 4 4 10 10 18 C10 50 30 72 40 84 C4 88 -34 60 -40 16Z', grey), 'fin'),
      ...face(rows([-118, -24, 14], [-74, -28, 16]), grey),
      piece('smile', line('M-196 28 C-170 30 -150 26 -134 14', fine, 3), 'head'),
    ],
  ),
  does: {
    start: acted([[0, {}], ...leaps(14), [108, { fin: { turn: 20 }, show: glad }], [120, {}]], 6),
    idle: acted(
      [
        ...leaps(0),
        [110, { whole: { turn: 6, move: [0, 10] }, tail: { turn: 10 }, show: glad }],
        [145, { whole: { turn: -4, move: [0, -6] }, tail: { turn: -10 }, show: glad }],
        [180, {}],
      ],
      96,
    ),
  },
};
const water = '#5fb4dc';
/// Drops in the water's colour: on a page, their name begins with the water's. They show at the given frames.
export const splash = times => {
  const drops =
    line(
      'M-48 8 C-50 -14 -62 -28 -82 -32 M-18 8 C-18 -30 -24 -48 -36 -62 M18 8 C18 -30 24 -48 36 -62 M48 8 C50 -14 62 -28 82 -32',
      water,
      30,
    ) +
    rows([-100, -62, 9], [-50, -98, 11], [2, -84, 12], [54, -100, 10], [102, -64, 9])
      .map(at => circle(...at, water))
      .join('');
  const rises = (frames, from) => ({
    frames: frames + 1,
    pose: (t, rig, frame) => {
      const now = from.find(at => frame >= at && frame < at + 21);
      if (now === undefined) return { drops: { scale: [0.01, 0.01] } };
      const high = Math.sin(((frame - now) / 21) * Math.PI);
      return { drops: { scale: [0.7 + 0.4 * high, Math.max(high, 0.01)] }, show: { drops: 'drops' } };
    },
  });
  return {
    figure: drawing({ drops: { at: [0, 0] } }, [hidden('drops', drops)]),
    does: { start: rises(120, times.start), idle: rises(180, times.idle ?? []) },
  };
};
