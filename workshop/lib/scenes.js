// Scenes that fill a room, from a few words: scene('meadow fence trees sun').
//
// Everything is in the room's own coordinates, 1024 by 575, and goes on far enough on all sides that no display shows
// an edge. What lies where children's hands work stays calm; things stand along the horizon and at the sides.
import {
  box,
  circle,
  clip,
  darker,
  glow,
  gradient,
  lighter,
  line,
  oval,
  place,
  random,
  rows,
  shape,
  soft,
} from './shapes.js';
import * as things from './scenery.js';

export const room = { width: 1024, height: 575 };
/// What backdrops cover, around the room: left, top, right, bottom.
export const edges = { left: -188, top: -263, right: 1212, bottom: 838 };
const { left, top, right, bottom } = edges;
const width = right - left;

const fill = (from, to, paint) => box(left, from, width, to - from, paint);

/// A soft line of hills; everything below it is filled.
function hills(y, high, paint, seed, steps = 5) {
  const next = random(seed);
  const step = width / steps;
  let path = `M${left} ${bottom} L${left} ${y}`;
  let above = y;
  for (let n = 0; n < steps; n++) {
    const to = y - high * (next() - 0.5) * 2;
    const x = left + n * step;
    path += ` C${x + step * 0.4} ${above} ${x + step * 0.6} ${to} ${x + step} ${to}`;
    above = to;
  }
  return shape(`${path} L${right} ${bottom}Z`, paint);
}

const outdoors = {
  meadow: {
    sky: ['#4fb4ee', '#a8defa', '#e4f6fd'],
    far: ['#b9e2a0', '#9fd884'],
    ground: ['#a6dc6c', '#7ec64f', '#6ab643'],
  },
  yard: {
    sky: ['#5bbcf2', '#b4e3fa', '#e9f8fd'],
    far: ['#b9e2a0', '#9fd884'],
    ground: ['#f2dcae', '#e8cb94', '#dfbd80'],
    specks: '#cfa96a',
  },
  pond: {
    sky: ['#4fb4ee', '#a8defa', '#e4f6fd'],
    far: ['#b0dfa8', '#93d188'],
    ground: ['#a6dc6c', '#7ec64f', '#6ab643'],
    water: true,
  },
  field: {
    sky: ['#5bbcf2', '#b4e3fa', '#eaf8fb'],
    far: ['#c5e39a', '#a9d777'],
    ground: ['#d9b07a', '#c99860', '#b98750'],
    specks: '#a97743',
  },
  mountains: {
    sky: ['#5aa9e6', '#a9d6f5', '#e6f4fb'],
    far: ['#b7d9a0', '#9ccb82'],
    ground: ['#b3d66c', '#93c04f', '#7fae43'],
    peaks: '#8fa9c4',
  },
  savanna: {
    sky: ['#69b9e8', '#ffe6b3', '#fff1d0'],
    far: ['#e8cd84', '#ddbc6b'],
    ground: ['#f2cf7c', '#e6b95c', '#d9a94c'],
    specks: '#c48f3a',
  },
  desert: {
    sky: ['#6cc0ee', '#ffe9c4', '#fff3dc'],
    far: ['#f3cf94', '#ecc07c'],
    ground: ['#f8dca0', '#f0c983', '#e6b96e'],
    specks: '#d8a557',
  },
  beach: {
    sky: ['#4db7ef', '#b5e6fb', '#e6f8fd'],
    far: ['#3ea8d8', '#56bfe6'],
    ground: ['#fbe6b4', '#f3d595', '#eac880'],
    specks: '#dcb468',
    sea: true,
  },
  jungle: {
    sky: ['#7fd0c4', '#bfe8c9', '#e0f5d4'],
    far: ['#6fb777', '#58a564'],
    ground: ['#8cc95a', '#69ad45', '#58993b'],
    leaves: true,
  },
  snow: {
    sky: ['#6db4e6', '#b8dcf4', '#eaf5fc'],
    far: ['#d5e7f5', '#e2eff9'],
    ground: ['#ffffff', '#eef6fc', '#d9e9f6'],
    snow: true,
  },
  night: {
    sky: ['#1f2f66', '#3d5596', '#7d8fc7'],
    far: ['#5f75ad', '#7288bd'],
    ground: ['#dfe8fa', '#c3d3f0', '#a9bde4'],
    snow: true,
    stars: true,
  },
};

function outdoor(look, { horizon, next, seed, sky, lights }) {
  const { far, ground } = look;
  const art = sky ? [fill(top, horizon + 60, gradient(look.sky))] : [];
  if (look.stars)
    art.push(
      ...Array.from({ length: 60 }, () =>
        circle(left + next() * width, top + next() * (horizon - top - 60), 1 + next() * 2.4, '#ffffff', {
          opacity: 0.4 + next() * 0.6,
        }),
      ),
    );
  art.push(lights);
  if (look.peaks)
    art.push(
      ...rows([60, 400], [330, 300], [640, 460], [930, 340], [-150, 320], [1150, 380]).map(([x, size]) =>
        place(things.mountain(size, look.peaks), { at: [x, horizon + 6], opacity: 0.9 }),
      ),
    );
  if (look.sea)
    return art.concat(
      fill(horizon - 40, horizon + 70, gradient(['#2f9bd0', '#6fd0ec'])),
      rows([100, -20], [420, 4], [760, -12], [980, 16], [-60, 8], [260, 30], [620, 34]).map(([x, y]) =>
        line(`M${x} ${horizon + y} q20 -7 40 0 t40 0`, '#d8f5fd', 4, { opacity: 0.8 }),
      ),
      shape(
        `M${left} ${horizon + 52} ` +
          `C${left + 300} ${horizon + 20} ${left + 500} ${horizon + 84} ${left + 800} ${horizon + 50} ` +
          `S${right - 150} ${horizon + 30} ${right} ${horizon + 56} V${bottom} H${left}Z`,
        gradient(ground),
        { stroke: '#ffffff', 'stroke-width': 10 },
      ),
    );
  art.push(
    hills(horizon - 52, 40, gradient([lighter(far[0], 0.25), far[0]]), seed + 'far'),
    hills(horizon - 10, 24, gradient([lighter(far[1], 0.15), far[1]]), seed + 'near', 4),
  );
  art.push(hills(horizon + 22, 8, gradient(ground), seed + 'ground', 6));
  return art;
}

/// A pond that takes the middle of the meadow.
function water({ horizon }) {
  const y = (horizon + 640) / 2;
  const high = (600 - horizon) / 2;
  return (
    oval(512, y + 10, 470, high, '#5c9f3d') +
    oval(512, y, 462, high, '#f0dca6') +
    oval(512, y + 5, 444, high - 12, gradient(['#8edcf5', '#55b9e4', '#3a9fd3'])) +
    rows([300, -0.4], [620, -0.55], [760, 0.1], [240, 0.25], [470, 0.5])
      .map(([x, dy]) => line(`M${x} ${y + dy * high} q22 -7 44 0 t44 0`, '#d5f4fd', 4, { opacity: 0.65 }))
      .join('')
  );
}

/// Small things on the ground, thick near the horizon and at the sides, none where hands work.
function dress(look, { horizon, next }) {
  const free = (x, y) =>
    (look.water && Math.hypot((x - 512) / 490, (y - (horizon + 640) / 2) / (320 - horizon / 2)) < 1) ||
    (y > horizon + 75 && x > 90 && x < 934 && y < 575);
  const spots = Array.from({ length: 110 }, () => [
    left + next() * width,
    horizon + 34 + next() ** 1.6 * (bottom - horizon - 40),
  ])
    .filter(([x, y]) => !free(x, y))
    .sort((a, b) => a[1] - b[1]);
  return spots.map(([x, y], n) => {
    const size = 0.6 + (y - horizon) / 420;
    if (look.specks) return oval(x, y, 7 * size, 2.6 * size, look.specks, { opacity: 0.45 });
    if (look.snow) return oval(x, y, 16 * size, 3 * size, '#b5cfe8', { opacity: 0.35 });
    const kind = n % 6;
    return place(
      kind < 4
        ? things.tuft(20 + kind * 3, darker(look.ground[2], 0.08))
        : things.flower(20, kind === 4 ? '#ffffff' : ['#ffd0e0', '#ffe27a', '#d9c8ff'][n % 3]),
      { at: [x, y], scale: size },
    );
  });
}

// --- inside --------------------------------------------------------------------------------------------------------
function planks(from, to, color, wide = 92) {
  const next = random('planks' + color);
  const art = [fill(from, to, color)];
  for (let x = left; x < right; x += wide) {
    art.push(
      box(x, from, wide, to - from, next() > 0.5 ? lighter(color, 0.07) : darker(color, 0.03)),
      box(x - 1.5, from, 3, to - from, darker(color, 0.2), { opacity: 0.5 }),
    );
    if (next() > 0.5)
      art.push(oval(x + 20 + next() * 50, from + (to - from) * next(), 5, 9, darker(color, 0.14), { opacity: 0.6 }));
  }
  return art;
}
/// Boards that run toward the viewer.
function boards(from, color) {
  const art = [fill(from, bottom, gradient([darker(color, 0.08), color, lighter(color, 0.08)]))];
  for (let n = -16; n <= 16; n++)
    art.push(line(`M${512 + n * 78} ${from} L${512 + n * 190} ${bottom}`, darker(color, 0.18), 2.5, { opacity: 0.55 }));
  return art;
}
const wainscot = (y, color) =>
  box(left, y - 18, width, 18, color) +
  box(left, y - 18, width, 4, lighter(color, 0.4)) +
  box(left, y, width, 12, '#000000', { opacity: 0.07 });
const lit = (x, y, r) => circle(x, y, r, glow(['#fff7cf88', '#fff7cf00']));

const indoors = {
  room: ({ horizon }) => [
    fill(top, horizon, gradient(['#ffe9cf', '#ffe0bd'])),
    ...Array.from({ length: 12 }, (_, n) => box(left + n * 120, top, 58, horizon - top, '#ffffff', { opacity: 0.22 })),
    wainscot(horizon, '#fffaf0'),
    ...boards(horizon, '#e3b27c'),
  ],
  nursery: ({ horizon, next }) => [
    fill(top, horizon, gradient(['#cfeaf8', '#bfe3f5'])),
    ...Array.from({ length: 46 }, () =>
      circle(left + next() * width, top + next() * (horizon - top), 5 + next() * 7, '#ffffff', { opacity: 0.45 }),
    ),
    wainscot(horizon, '#ffffff'),
    ...boards(horizon, '#eac08d'),
  ],
  barn: ({ horizon, wall = '#c98f5c' }) => [
    ...planks(top, horizon, wall),
    box(left, 34, width, 26, '#9a6a43'),
    box(left, 34, width, 6, '#b5825a'),
    ...[-60, 220, 804, 1084].map(x => box(x - 16, top, 32, horizon - top, gradient(['#a87349', '#97653f'], 90))),
    fill(horizon, bottom, gradient(['#e9c274', '#f0cf86', '#e7c06e'])),
    box(left, horizon, width, 14, '#000000', { opacity: 0.1 }),
    ...straw(horizon),
  ],
  stable: ({ horizon }) => [
    ...planks(top, horizon, '#b98456'),
    ...[...Array(6)].map(
      (_, n) =>
        box(left + n * 260, horizon - 150, 250, 150, '#a5714a', { round: 10 }) +
        box(left + n * 260 + 12, horizon - 138, 226, 138, '#b5805a', { round: 8 }),
    ),
    fill(horizon, bottom, gradient(['#dcc08c', '#e8cf9c', '#ddc089'])),
    box(left, horizon, width, 14, '#000000', { opacity: 0.1 }),
    ...straw(horizon),
  ],
  workshop: ({ horizon }) => [
    ...planks(top, horizon, '#d8ab78', 120),
    wainscot(horizon, '#b98456'),
    ...boards(horizon, '#c99a68'),
  ],
  smithy: ({ horizon }) => [
    fill(top, horizon, gradient(['#a79e98', '#b8aea6'])),
    ...bricks(horizon, '#9a908a'),
    fill(horizon, bottom, gradient(['#c9b196', '#bda389'])),
  ],
  burrow: () => [
    fill(top, bottom, gradient(['#8a5f42', '#7a5238'])),
    ...pebbles(),
    oval(512, 300, 600, 330, '#a5764f'),
    oval(512, 316, 570, 305, gradient(['#c4946a', '#dcb184', '#cfa072'])),
    ...rows([120, 0], [340, 20], [700, 14], [900, -4]).map(([x, y]) =>
      line(`M${x} ${top} Q${x + 14} ${y - 120} ${x - 6} ${y} q-10 18 4 34`, '#6a4630', 7),
    ),
  ],
  terrarium: ({ horizon }) => [
    fill(top, horizon, gradient(['#bfe6d2', '#d9f2df'])),
    ...[60, 300, 720, 960].map((x, n) => place(things.palm(260 + n * 12), { at: [x, horizon + 8], opacity: 0.35 })),
    fill(horizon, bottom, gradient(['#f3d9a2', '#e9c987', '#deb971'])),
    ...pebbles('#d2a860', horizon + 20),
  ],
};
function straw(horizon) {
  const next = random('straw');
  return Array.from({ length: 150 }, () => {
    const x = left + next() * width;
    const y = horizon + 20 + next() * (bottom - horizon - 30);
    const calm = x > 90 && x < 934 && y < 575 ? 0.3 : 0.8;
    return line(`M${x} ${y} l${(next() - 0.5) * 44} ${(next() - 0.5) * 12}`, next() > 0.5 ? '#fbe3a4' : '#cfa04f', 3, {
      opacity: calm,
    });
  });
}
function bricks(horizon, color) {
  const art = [];
  for (let y = top, row = 0; y < horizon; y += 46, row++)
    for (let x = left - (row % 2) * 55; x < right; x += 110)
      art.push(
        box(x + 3, y + 3, 104, 40, row % 3 ? lighter(color, 0.12) : lighter(color, 0.2), { round: 8, opacity: 0.7 }),
      );
  return art;
}
function pebbles(color = '#9c6f4d', from = top) {
  const next = random('pebbles' + color);
  return Array.from({ length: 70 }, () =>
    oval(left + next() * width, from + next() * (bottom - from), 6 + next() * 12, 4 + next() * 7, color, {
      opacity: 0.55,
    }),
  );
}

// --- what may stand there ------------------------------------------------------------------------------------------
/// Several of a thing along the horizon: where they stand and how large they are. The nearer ones cover the farther.
const row =
  (draw, spots) =>
  ({ horizon, next }) =>
    spots.map(([x, y, size = 1]) => ({ foot: y, art: place(draw(next), { at: [x, horizon + y], scale: size }) }));
const green = next => ['#6fb83f', '#7cc447', '#5fae4a'][Math.floor(next() * 3)];

/// In the sky, behind hills.
const lights = {
  sun: horizon => place(things.sun(), { at: [124, Math.min(92, horizon / 2.2)], scale: 0.84 }),
  moon: () =>
    circle(150, 96, 150, glow(['#fff9d688', '#fff9d600'])) +
    circle(150, 96, 48, '#fff3c4') +
    circle(134, 84, 10, '#f0e0a4') +
    circle(164, 108, 7, '#f0e0a4'),
};

const props = {
  clouds: () =>
    [
      [330, 96, 150],
      [680, 116, 210],
      [960, 150, 150],
      [-70, 130, 180],
      [1130, 60, 160],
      [200, -26, 130], // these two only on high screens
      [700, -34, 110],
    ]
      .map(([x, y, size]) => place(things.cloud(size), { at: [x, y], opacity: 0.88 }))
      .join(''),
  trees: row(
    next => things.tree(190, green(next)),
    rows([-120, 18, 0.9], [40, 22, 0.95], [118, 14, 0.7], [880, 18, 0.8], [972, 26, 1.05], [1130, 20, 0.95]),
  ),
  firs: row(
    next => things.fir(200, next() > 0.5 ? '#3f8f5a' : '#4b9c63'),
    rows([-120, 20], [30, 24, 1.05], [112, 14, 0.75], [872, 14, 0.75], [960, 26, 1.1], [1120, 22]),
  ),
  snowy_firs: row(
    next => things.fir(200, next() > 0.5 ? '#3f8f7a' : '#4b9c8a', true),
    rows([-120, 20], [30, 24, 1.05], [112, 14, 0.75], [872, 14, 0.75], [960, 26, 1.1], [1120, 22]),
  ),
  palms: row(() => things.palm(270), rows([-90, 30], [60, 34, 1.05], [930, 28, 1.1], [1110, 36])),
  acacias: row(() => things.acacia(230), rows([-90, 20], [120, 14, 0.8], [880, 22, 1.05], [1120, 18])),
  cacti: row(() => things.cactus(150), rows([-60, 24], [70, 20, 0.9], [900, 14, 0.7], [980, 30, 1.1], [1120, 20])),
  bushes: row(next => things.bush(130, green(next)), rows([-90, 34], [70, 30, 0.9], [960, 34], [1130, 40, 1.1])),
  berries: row(
    next => things.bush(130, green(next), '#ff6b6b'),
    rows([-90, 34], [64, 32, 0.95], [966, 34], [1130, 40, 1.1]),
  ),
  rocks: row(() => things.rock(90), rows([-60, 40], [52, 46, 0.8], [900, 30, 0.6], [985, 52], [1130, 50, 1.2])),
  flowers: ({ horizon, next }) =>
    [...Array(26)]
      .map((_, n) => {
        const x = n % 2 ? left + next() * 250 : right - next() * 250;
        return place(
          things.flower(30, ['#ffffff', '#ffb3cf', '#ffe27a', '#c9b6ff'][n % 4], n % 4 === 2 ? '#ff9d3c' : undefined),
          { at: [x, horizon + 60 + next() * 300] },
        );
      })
      .join(''),
  fence: ({ horizon }) => [{ foot: 42, art: place(things.fence(left, right), { at: [0, horizon + 42] }) }],
  barn_house: row(() => things.barn_house(230), [[226, 20]]),
  cottage: row(() => things.cottage(170), [[300, 14]]),
  windmill: row(() => things.windmill(190), [[790, 12]]),
  hay: row(() => things.hay(190), rows([930, 44], [1120, 60, 1.2], [-80, 56])),
  bales: row(() => things.bale(110), rows([70, 44], [-50, 50], [960, 46], [1090, 52])),
  reeds: row(
    () => things.reeds(100),
    rows([24, 70], [70, 48, 0.8], [960, 50, 0.85], [1000, 74], [-70, 90], [1110, 80]),
  ),
  window: ({ horizon }) =>
    place(
      lit(0, 0, 260) +
        box(-92, -92, 184, 184, '#ffffff', { round: 14 }) +
        clip(
          'M-78 -78h156v156h-156z',
          box(-78, -78, 156, 156, gradient(['#7cc8f2', '#d5f1fb'])) +
            oval(-30, 96, 120, 50, '#8fce6a') +
            oval(70, 100, 110, 44, '#7cc254') +
            place(things.cloud(70), { at: [20, -30] }),
        ) +
        line('M0 -78 V78 M-78 0 H78', '#ffffff', 9) +
        box(-104, 88, 208, 16, '#fffaf0', { round: 6 }),
      { at: [236, horizon - 190] },
    ),
  shelf: ({ horizon }) =>
    place(
      box(-110, 0, 220, 14, '#b98456', { round: 6 }) +
        box(-80, -62, 26, 62, '#f07a6a', { round: 4 }) +
        box(-50, -54, 22, 54, '#6ab7e8', { round: 4 }) +
        box(-24, -66, 24, 66, '#ffd05c', { round: 4 }) +
        circle(56, -26, 26, '#8ed07a') +
        line('M34 -38 Q56 -26 78 -38 M34 -14 Q56 -26 78 -14', '#ffffff', 4),
      { at: [800, horizon - 180] },
    ),
  rug: ({ horizon }) =>
    oval(512, horizon + 130, 380, 78, '#ef8f80') +
    oval(512, horizon + 130, 340, 66, '#f8b3a2') +
    oval(512, horizon + 130, 250, 46, '#fbd0c0'),
  lamp: () =>
    line(`M800 ${top} V40`, '#8a6a50', 5) +
    lit(800, 90, 260) +
    soft('M760 84 Q764 40 800 36 Q836 40 840 84Z', '#ffc95c', 6) +
    circle(800, 92, 14, '#fff6cf'),
};

/// The first word is the place, the others what stands there. `add` is further art in the room's coordinates, `horizon`
/// the line where ground or floor begin; without `sky` the room's own shows through. A barn's `wall` may have a colour.
export function scene(words, { add = '', horizon, seed = words, sky = true, wall } = {}) {
  const [where, ...rest] = words.split(/\s+/);
  const look = outdoors[where];
  if (!look && !indoors[where])
    throw new Error(
      `there is no scene '${where}', only ${[...Object.keys(outdoors), ...Object.keys(indoors)].join(', ')}`,
    );
  const odd = rest.find(word => !props[word] && !lights[word]);
  if (odd) throw new Error(`scene '${words}': nothing is called '${odd}', only ${scene_words.things.join(', ')}`);
  const from = horizon ?? (look ? 258 : 350);
  const around = {
    horizon: from,
    next: random(seed),
    seed,
    sky,
    wall,
    lights: rest.map(word => lights[word]?.(from) ?? '').join(''),
  };
  const ground = look ? outdoor(look, around) : indoors[where](around);
  const stands = rest
    .flatMap(name => props[name]?.(around) ?? [])
    .map(thing => (thing.art ? thing : { foot: -1000, art: thing }));
  return clip(
    `M${left} ${top} H${right} V${bottom} H${left}Z`,
    ground,
    look?.water ? water(around) : '',
    stands.sort((a, b) => a.foot - b.foot).map(({ art }) => art),
    look ? dress(look, around) : '',
    add,
  );
}
export const scene_words = {
  places: [...Object.keys(outdoors), ...Object.keys(indoors)],
  things: Object.keys({ ...lights, ...props }),
};
