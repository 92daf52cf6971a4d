// The field: the ox and its plough, furrows that sprout, a scarecrow, water and seed.
import {
  backdrop,
  circle,
  darker,
  gradient,
  icon,
  line,
  oval,
  picture,
  place,
  props,
  random,
  rows,
  scene,
  shape,
  skeleton,
} from '#workshop';
import { adding, also, arc, idle, into, pieces, puppet, walk, wave } from '#puppets';

const earth = '#94623a',
  lit = '#c99058';

/// Yoke and plough. The share cuts 220 behind and 70 below the origin, which is the ox's middle, at the scale below.
const scale = 2.05;
function harnessed(figure) {
  const [x, y] = figure.bones.torso.at,
    [nx, ny] = figure.bones.neck.at,
    share = [220 / scale, -2];
  const yoke = shape(
    `M${nx - 30} ${ny - 26} C${nx - 4} ${ny - 52} ${nx + 22} ${ny - 50} ${nx + 30} ${ny - 30} L${nx + 22} ${ny - 22} C${nx + 10} ${ny - 36} ${nx - 4} ${ny - 36} ${nx - 22} ${ny - 16}Z`,
    '#8a5a34',
    { stroke: '#6a4325', 'stroke-width': 2 },
  );
  const plough =
    line(`M${nx + 20} ${ny - 20} L${share[0] - 14} ${share[1] - 26}`, '#a36a38', 8) +
    line(
      `M${share[0] - 18} ${share[1] - 26} L${share[0] + 34} ${share[1] - 78} M${share[0] - 12} ${share[1] - 30} L${share[0] + 2} ${share[1] - 4}`,
      '#8a5a34',
      9,
    ) +
    line(`M${share[0] + 30} ${share[1] - 80} h15`, '#6a4325', 8) +
    // The share points forward and is half in the earth that it throws up.
    shape(
      `M${share[0] + 8} ${share[1] - 24} L${share[0] - 4} ${share[1] - 22} L${share[0] - 34} ${share[1] + 6} L${share[0] + 10} ${share[1] + 4}Z`,
      gradient(['#b9c6cf', '#7d8f9c']),
      { stroke: '#5c6d79', 'stroke-width': 2, 'stroke-linejoin': 'round' },
    ) +
    rows([-14, 7, 8], [16, 7, 9], [2, 4, 9], [26, 9, 5])
      .map(([x, y, r]) => oval(share[0] + x, share[1] + y, r, r * 0.7, x % 4 ? earth : lit))
      .join('');
  return adding(figure, 'body', [
    { slot: 'plough', bone: 'whole', svg: plough },
    { slot: 'yoke', bone: 'neck', svg: yoke },
  ]);
}
const pull = also(walk({ speed: 7 }), { head: { move: [0, 8] }, body: { turn: -2 } });
const tired = {
  frames: 120,
  pose: t => ({
    torso: { scale: [1 + 0.012 * wave(t, 3), 1 + 0.04 * wave(t, 3)] },
    body: { move: [0, 5] },
    head: { move: [0, 22 + 4 * wave(t, 3)], turn: 4 * wave(t) },
    ear_left: { turn: -24 },
    ear_right: { turn: 24 },
    show: { lids: 'sad', mouth: 'open' },
  }),
};
const drinking = {
  frames: 120,
  every: 2,
  pose: t => ({
    head: { move: [0, 26 * arc(t) + 2 * wave(t, 8)] },
    muzzle: { scale: [1, 1 + 0.05 * wave(t, 8)] },
    tail: { turn: 14 * wave(t, 3) },
    show: { lids: 'happy', mouth: t > 0.85 ? 'laugh' : 'open' },
  }),
};
const field_ox = puppet('ox', 'front', {
  scale,
  size: [900, 440],
  origin: [330, 220],
  feet: [330, 294],
  dress: harnessed,
  motions: {
    action: pull,
    action_0: into(pull, 18),
    idle: idle(),
    idle_1: into(idle(), 18),
    ustal: tired,
    ustal_0: into(tired, 24),
    piet_1: drinking,
  },
});

// --- the field -----------------------------------------------------------------------------------------------------
/// A ridge of turned earth along y 62, lit from above, with crumbs at its foot. The pieces join without a seam.
function ridge(from, to, seed) {
  const next = random(`ridge ${seed}`);
  const count = Math.round((to - from) / 30);
  const step = (to - from - 24) / count;
  const lumps = (y, high, color) => {
    const tops = Array.from({ length: count }, () => `q${step / 2} ${-high * (0.5 + next())} ${step} 0`);
    return shape(
      `M${from + 16} 84 Q${from} ${y + 12} ${from + 12} ${y} ${tops.join('')} Q${to} ${y + 12} ${to - 16} 84Z`,
      color,
    );
  };
  const crumbs = Array.from({ length: 2 * count }, (_, n) => {
    const [x, size] = [from + 14 + next() * (to - from - 28), 4 + 5 * next()];
    return n % 3
      ? oval(x, 82 + 12 * next(), size, 0.6 * size, earth)
      : oval(x, 52 + 12 * next(), size, 0.5 * size, lit);
  });
  return (
    line(`M${from + 18} 82 H${to - 18}`, darker(earth, 0.3), 13) +
    lumps(40, 20, lit) +
    lumps(52, 18, earth) +
    lumps(70, 12, darker(earth, 0.14)) +
    crumbs.join('')
  );
}
const leaf = (color, mirror) =>
  place(shape('M0 0 C-30 -4 -40 -34 -32 -46 C-8 -40 4 -18 0 0Z', color, { stroke: '#5fa638', 'stroke-width': 2.5 }), {
    mirror,
  });
const shoots = [46, 120, 194]
  .map((x, n) =>
    place(line('M0 4 V-62', '#5fa638', 8) + place(leaf('#8fd35a') + leaf('#7cc84a', true), { at: [0, -26] }), {
      at: [x, 60 + (n % 2) * 8],
    }),
  )
  .join('');
const furrow = (() => {
  const piece = seed => ridge(-18, 258, seed);
  const made = pieces({
    size: [240, 110],
    canvas: [-22, 0, 284, 110],
    pieces: { soil: { svg: piece(0) }, shoots: { svg: shoots, at: [120, 66] } },
    animations: { idle_0: { has: ['soil'] }, action_0: { has: ['soil'], comes: { shoots: 4 }, frames: 40 } },
  });
  const skins = Array.from({ length: 9 }, (_, n) => `skin_${n + 1}`);
  return {
    ...made,
    parts: [
      ...made.parts,
      ...skins.map((skin, n) => ({ slot: 'soil', bone: 'soil', attachment: 'soil', skin, svg: piece(n % 3) })),
    ],
  };
})();
const crumbs = (() => {
  const next = random('crumbs');
  return Array.from({ length: 90 }, (_, n) => {
    const size = 2 + 3 * next();
    return oval(-100 + next() * 1224, 186 + next() * 370, size * 1.5, size, n % 3 ? '#cfa46c' : '#b98750');
  }).join('');
})();
/// Three rows have been begun at the edges of the field. Between them there is dry stubble until the ox comes.
const begun_rows = [212, 322, 432]
  .map((y, row) => {
    const stubble = Array.from({ length: 13 }, (_, n) => [250 + n * 47, y - 8 + ((n * 7 + row * 5) % 4) * 7]);
    return (
      stubble
        .map(([x, at]) => line(`M${x - 7} ${at} l-3 -9 M${x} ${at + 2} v-12 M${x + 7} ${at} l3 -8`, '#c99a4a', 4.5))
        .join('') +
      rows([-400, 460], [1590, 2440])
        .map(([from, to]) => place(ridge(from, to, row), { at: [0, y - 27], scale: 0.5 }))
        .join('')
    );
  })
  .join('');
const straw = (x, y, turn) =>
  place([-8, 0, 8].map(dx => line(`M0 0 L${dx} 22`, '#e8c25e', 5)).join(''), { at: [x, y], turn });
const scarecrow =
  line('M0 20 V-90', '#94643a', 13) +
  line('M-66 -132 H66', '#94643a', 11) +
  straw(-66, -132, 70) +
  straw(66, -132, -70) +
  shape('M-58 -148 L58 -148 L54 -116 L34 -118 L40 -44 H-40 L-34 -118 L-54 -116Z', '#4fa3e3', {
    stroke: '#2f7fc0',
    'stroke-width': 3.5,
    'stroke-linejoin': 'round',
  }) +
  [-92, -70].map(y => circle(0, y, 5, '#ffd34d')).join('') +
  place(shape('M-12 -8 H12 V12 H-12Z', '#ff9f4a'), { at: [20, -62], turn: 8 }) +
  circle(0, -178, 33, '#f6d9a4', { stroke: '#c9a060', 'stroke-width': 3 }) +
  [-12, 12].map(x => circle(x, -182, 5, '#3a2a24')).join('') +
  shape('M-4 -174 L18 -168 L-4 -164Z', '#ff8a3d') +
  line('M-14 -160 q14 10 26 -2', '#8a4a2a', 3.5) +
  shape('M-56 -196 Q0 -214 56 -196 L50 -188 Q0 -204 -50 -188Z', '#c98f50', { stroke: '#94643a', 'stroke-width': 3 }) +
  shape('M-28 -200 C-26 -236 26 -236 28 -200 Q0 -208 -28 -200Z', '#d9a55c', { stroke: '#94643a', 'stroke-width': 3 }) +
  straw(-22, -194, 20) +
  straw(24, -194, -20) +
  place(icon('bird', { size: 40 }), { at: [50, -160] });
/// It stands in the middle of the field, below and right of the room's middle.
const guard = pieces({
  size: [1024, 575],
  canvas: [770, -40, 240, 340],
  pieces: { scarecrow: { svg: place(scarecrow, { at: [900, 292], scale: 0.84 }), at: [900, 300] } }, // clear of Home
  animations: {
    idle: {
      frames: 80,
      moves: {
        scarecrow: {
          turn: [
            [0, 0, 'smooth'],
            [14, 9, 'smooth'],
            [32, -8, 'smooth'],
            [50, 5, 'smooth'],
            [66, -2, 'smooth'],
            [80, 0],
          ],
        },
      },
    },
  },
});

const seed_bag = place(
  props.open_bag(150, '#7fb2dd', icon('sheaf-of-rice', { size: 64 }), props.grain_in(100, '#f0c04f', 26, 'ox seed')),
  { at: [90, 210] },
);

export const ploughing = [
  backdrop(
    'games/tesk_2/ox/rm_ox_game1.png',
    scene('yard morning trees fence cottage@600', {
      horizon: 122,
      land: 'lake',
      add: crumbs + begun_rows,
    }),
  ),
  skeleton('games/tesk_2/ox/mini1/ox.json', field_ox),
  skeleton('sprites/obj_ox_earth.json', furrow),
  skeleton('sprites/obj_ox1_scarecrow.json', guard),
  picture('sprites/obj_water_bucket.png', { size: [110, 140], art: place(props.bucket(92), { at: [55, 134] }) }),
  picture('sprites/obj_ox_mini1_bag.png', { size: [180, 226], origin: [90, 100], art: seed_bag }),
];
