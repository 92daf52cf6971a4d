// Heroes that drive, fly or open their gate.
import { box, circle, line, oval, place, rows, shape } from '#workshop';
import { acted, drawing, face, fine, glad, piece } from './hero.js';

// --- on wheels: they roll as the page drives off to the left, then the motor shakes -----------------------------------
const tyre = '#8f9bb0';
const wheel = (name, x, size, hub = '#ffd24a') => ({
  bone: [name, { at: [x, -size] }],
  part: piece(
    name,
    circle(x, -size, size, tyre) +
      circle(x, -size, size * 0.58, hub) +
      line(`M${x - size * 0.3} ${-size} h${size * 0.6} M${x} ${-size * 1.3} v${size * 0.6}`, fine, 3),
  ),
});
const puffs = rows([0, 0, 18], [22, -34, 24], [60, -62, 30]);
/// Steam over a chimney: one ball for each phase of its way up.
const steam = (x, y) => ({
  bones: Object.fromEntries(puffs.map(([dx, dy], n) => [`puff_${n}`, { at: [x + dx, y + dy] }])),
  parts: puffs.map(([dx, dy, r], n) => piece(`puff_${n}`, circle(x + dx, y + dy, r, '#ffffff'))),
});
const puffing = (frame, every = 30) =>
  Object.fromEntries(
    puffs.map((_, n) => {
      const part = (frame % every) / every;
      const [x, y, r] = puffs[n];
      const [to_x, to_y, to_r] = puffs[n + 1] ?? [x + 30, y - 26, 1];
      return [
        `puff_${n}`,
        { move: [(to_x - x) * part, (to_y - y) * part], scale: Array(2).fill(1 + (to_r / r - 1) * part) },
      ];
    }),
  );
const vehicle = (wheels, smoke, parts, more = {}) => {
  const names = wheels.map(({ bone }) => bone[0]);
  const runs = (frames, turns) => ({
    frames: frames + 1,
    pose: (t, rig, frame) => ({
      ...Object.fromEntries(names.map(name => [name, { turn: (-360 * turns * frame) / frames }])),
      ...(smoke && puffing(frame)),
      show: frame > 60 ? glad : {},
    }),
  });
  return {
    figure: drawing({ ...Object.fromEntries(wheels.map(({ bone }) => bone)), ...smoke?.bones, ...more }, [
      ...(smoke?.parts ?? []),
      ...parts,
      ...wheels.map(({ part }) => part),
    ]),
    does: { start: runs(120, 5), idle: runs(180, 0) },
  };
};

const looking_out = at => ({ head: { at }, look: { parent: 'head', at } });
const fur = '#d9a066';
/// A little bear at the window.
const driver = ([x, y], size = 1) => [
  piece(
    'driver',
    rows([-24, -26, 13], [24, -26, 13], [0, 0, 34])
      .map(([dx, dy, r]) => circle(x + dx * size, y + dy * size, r * size, fur))
      .join(''),
    'head',
  ),
  ...face(rows([x - 13 * size, y + 3, 8 * size], [x + 13 * size, y + 3, 8 * size]), fur, [x, y + 17 * size, 9 * size]),
];

export const car = vehicle(
  [wheel('wheel_front', -100, 46), wheel('wheel_back', 108, 46)],
  undefined,
  [
    piece('glass', shape('M-70 -126 C-58 -196 -30 -206 10 -206 C70 -206 100 -190 116 -126Z', '#a8dcf5'), 'root'),
    ...driver([6, -156]),
    piece(
      'body',
      shape(
        'M-186 -50 C-196 -110 -170 -124 -84 -134 H124 C176 -132 192 -110 186 -50 Q184 -36 170 -36 H-170 Q-184 -36 -186 -50Z',
        '#e8584a',
      ) +
        shape(
          'M-78 -126 C-66 -210 -34 -222 12 -222 C84 -222 112 -200 130 -126 L108 -126 C94 -180 72 -202 12 -202 C-24 -202 -44 -190 -56 -126Z',
          '#e8584a',
        ) +
        line('M20 -128 V-44 M52 -104 h20', fine, 3),
      'root',
    ),
    piece('lamp', oval(-172, -92, 16, 18, '#ffd24a'), 'root'),
  ],
  looking_out([6, -154]),
);

export const locomotive = vehicle(
  [wheel('wheel_front', -110, 36), wheel('wheel_middle', -20, 36), wheel('wheel_back', 92, 54)],
  steam(-112, -236),
  [
    piece('chimney', shape('M-128 -140 L-142 -216 H-82 L-96 -140Z', '#5f86d0'), 'root'),
    piece('inside', box(40, -216, 110, 96, '#a8dcf5'), 'root'),
    ...driver([95, -156], 0.9),
    piece(
      'boiler',
      box(-168, -158, 206, 96, '#7cc05a', { round: 26 }) + line('M-110 -156 V-64 M-46 -156 V-64', fine, 3),
      'root',
    ),
    piece(
      'cab',
      shape('M30 -226 H160 V-50 H30Z M46 -212 V-126 H144 V-212Z', '#e8584a', { 'fill-rule': 'evenodd' }) +
        box(16, -246, 158, 26, '#e8584a', { round: 12 }),
      'root',
    ),
    piece('floor', shape('M-176 -66 H154 V-40 H-160 L-204 -6 H-214Z', '#ffd24a'), 'root'),
  ],
  looking_out([95, -154]),
);

export const tractor = vehicle(
  [wheel('wheel_front', -104, 38), wheel('wheel_back', 66, 70)],
  steam(-84, -212),
  [
    piece('pipe', box(-94, -198, 22, 70, '#ffd24a', { round: 6 }), 'root'),
    piece('glass', shape('M-8 -120 L8 -206 H110 V-120Z', '#a8dcf5'), 'root'),
    ...driver([58, -160]),
    piece(
      'body',
      shape('M-150 -120 Q-150 -136 -130 -136 H116 Q128 -136 128 -120 V-54 H-150Z', '#e8584a') +
        box(-12, -222, 138, 24, '#e8584a', { round: 10 }) +
        line('M-132 -112 h44 M-132 -96 h44', fine, 3),
      'root',
    ),
  ],
  looking_out([58, -160]),
);

// --- the rocket: its flame grows before it flies ----------------------------------------------------------------------
const burns = size => ({ flame: { scale: [1, size] }, whole: { turn: 32 } });
const flame_of = (frames, far) =>
  acted(
    Array.from({ length: frames / 5 + 1 }, (_, n) => [
      n * 5,
      { ...burns(n % 2 ? far : 1), show: n % 9 > 4 ? glad : {} },
    ]),
  );
export const rocket = {
  figure: drawing(
    {
      whole: { at: [0, -150] },
      flame: { parent: 'whole', at: [0, -40] },
      head: { parent: 'whole', at: [0, -170] },
      look: { parent: 'head', at: [0, -170] },
    },
    [
      piece(
        'flame',
        shape('M-34 -46 C-50 -6 -26 10 -18 34 C-12 22 -8 22 0 52 C8 22 12 22 18 34 C26 10 50 -6 34 -46Z', '#ffb02e'),
      ),
      piece(
        'fins',
        shape(
          'M-46 -130 C-96 -104 -104 -60 -96 -26 C-80 -48 -60 -54 -40 -52Z M46 -130 C96 -104 104 -60 96 -26 C80 -48 60 -54 40 -52Z',
          '#e8584a',
        ),
        'whole',
      ),
      piece(
        'hull',
        shape(
          'M0 -320 C56 -270 72 -200 66 -130 C62 -90 50 -60 42 -42 H-42 C-50 -60 -62 -90 -66 -130 C-72 -200 -56 -270 0 -320Z',
          '#ffffff',
        ),
        'whole',
      ),
      piece(
        'nose',
        shape('M0 -322 C30 -296 46 -268 56 -238 Q0 -220 -56 -238 C-46 -268 -30 -296 0 -322Z', '#e8584a'),
        'whole',
      ),
      piece('window', circle(0, -168, 48, '#63b8e8'), 'whole'),
      ...driver([0, -164], 0.86),
    ],
  ),
  does: { start: flame_of(120, 1.5), idle: flame_of(180, 1.25) },
};

// --- the castle: its gate opens, and there stands the king ------------------------------------------------------------
const stone = '#d5d9e6';
const roof = (x, y, wide, high) =>
  shape(`M${x} ${y - high} L${x + wide / 2} ${y} H${x - wide / 2}Z`, '#e8584a', { 'stroke-linejoin': 'round' });
const flag = (x, y) =>
  line(`M${x} ${y} v-40`, fine, 4) +
  shape(
    `M${x + 2} ${y - 42} Q${x + 24} ${y - 52} ${x + 46} ${y - 40} V${y - 12} Q${x + 24} ${y - 24} ${x + 2} ${y - 14}Z`,
    '#ffd24a',
  );
const open = { gate: { scale: [1, 0.05] } };
const nods = (turn, more) => ({ ...open, king: { turn, move: [0, -8] }, ...more });
export const castle = {
  figure: drawing(
    {
      gate: { at: [0, -116] },
      king: { at: [0, -10] },
      head: { parent: 'king', at: [0, -40] },
      look: { parent: 'head', at: [0, -40] },
      flag_left: { at: [-120, -300] },
      flag_right: { at: [120, -300] },
    },
    [
      piece('inside', box(-50, -120, 100, 116, '#a9744a'), 'root'),
      piece('king', circle(0, -36, 34, '#ffd24a')),
      ...face(rows([-13, -40, 10], [13, -40, 10]), '#ffd24a', [0, -22, 9]),
      piece('crown', shape('M-24 -62 L-28 -94 L-12 -80 L0 -98 L12 -80 L28 -94 L24 -62Z', '#e8584a'), 'head'),
      piece('gate', box(-46, -116, 92, 112, '#a9744a') + line('M-16 -116 V-4 M16 -116 V-4', fine, 3)),
      piece(
        'wall',
        shape(
          `M-99 0 V-170 ${'v-22 h22 v22 h22 '.repeat(4)} v-22 h22 v22 V0Z M-44 -2 V-70 C-44 -122 44 -122 44 -70 V-2Z`,
          stone,
          { 'fill-rule': 'evenodd' },
        ),
        'root',
      ),
      piece('towers', box(-162, -214, 84, 214, stone) + box(78, -214, 84, 214, stone), 'root'),
      piece(
        'windows',
        rows([-120], [120])
          .map(([x]) => shape(`M${x - 16} -120 V-152 C${x - 16} -176 ${x + 16} -176 ${x + 16} -152 V-120Z`, '#63b8e8'))
          .join(''),
        'root',
      ),
      piece('flag_left', flag(-120, -300)),
      piece('flag_right', flag(120, -300)),
      piece('roofs', roof(-120, -206, 116, 100) + roof(120, -206, 116, 100), 'root'),
    ],
  ),
  does: {
    start: acted(
      [
        [0, {}],
        [14, {}],
        [50, open],
        [66, nods(-10, { show: glad })],
        [84, nods(10, { show: glad })],
        [102, nods(-8)],
        [120, open],
      ],
      58,
    ),
    idle: acted(
      [
        [0, open],
        [40, nods(-8, { flag_left: { scale: [0.86, 1] }, flag_right: { scale: [0.86, 1] } })],
        [80, nods(8, { show: glad })],
        [130, nods(-6, { flag_left: { scale: [0.86, 1] }, flag_right: { scale: [0.86, 1] } })],
        [180, open],
      ],
      24,
      140,
    ),
  },
};
