// Washing the turtle: how she looks dirty, soapy, wet and clean, and the leaves and dirt on her shell.
import { circle, clip, darker, icon, line, oval, picture, place, random, shape, skeleton } from '#workshop';
import { alive, crawlers, dome, turtle, wave } from '#puppets';
import { bathroom, tools } from './tools.js';

// --- looks of the shell, each in a skin of its own -------------------------------------------------------------------
const inside = (seed, count) => {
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
    .map(path => shape(path, '#f4c079', { stroke: '#f4c079', 'stroke-width': 5, 'stroke-linejoin': 'round' }))
    .join('') +
  oval(-16, -48, 26, 9, '#ffffff', { opacity: 0.4 });
const grime =
  shape(dome, '#7a5a3a', { opacity: 0.5 }) +
  inside('grime', 16)
    .map(([x, y, size]) => oval(x, y, 7 + size * 8, 5 + size * 5, '#6b4a2c', { opacity: 0.5 }))
    .join('');
const lather =
  shape(dome, '#f4fbff') +
  inside('lather', 70)
    .map(([x, y, size]) => circle(x, y, 9 + size * 7, '#ffffff', { stroke: '#c6e2f2', 'stroke-width': 1.2 }))
    .join('');
const dew =
  shape(dome, '#8fe0ff', { opacity: 0.16 }) +
  inside('dew', 26)
    .map(([x, y, size]) =>
      place(
        shape('M0 -6 C3 -1 5 2 4 5 A4.4 4.4 0 0 1 -4 5 C-5 2 -3 -1 0 -6Z', '#c4eefc', {
          stroke: '#6fbfe4',
          'stroke-width': 0.8,
        }),
        { at: [x, y], scale: 0.6 + size * 0.7 },
      ),
    )
    .join('');
/// Art on the shell down to the rim, which stays as it is.
const on_shell = art => clip('M-90 -90 H90 V0 H-90Z', clip(dome, art));
const looks = { dirty: grime, soapy: scrubbed + lather, wet: scrubbed + dew, clean: scrubbed };

// --- bones that carry leaves and dirt --------------------------------------------------------------------------------
const carriers = {
  bone25: [2, -63], // the middle of the shell
  spot1: [-40, -62],
  spot2: [-6, -84],
  spot3: [38, -66],
  spot4: [2, -48],
  ...Object.fromEntries(
    [
      [-50, -44],
      [-30, -52],
      [-12, -66],
      [12, -68],
      [30, -50],
      [50, -44],
      [-46, -74],
      [-24, -82],
      [18, -86],
      [44, -76],
      [-8, -42],
      [20, -40],
      [-34, -38],
      [54, -58],
      [2, -92],
    ].map((at, n) => [`leaf_${n + 1}`, at]),
  ),
};
const washable = figure => ({
  ...figure,
  bones: {
    ...figure.bones,
    ...Object.fromEntries(Object.entries(carriers).map(([name, at]) => [name, { parent: 'torso', at }])),
  },
  parts: figure.parts.flatMap(part =>
    part.slot === 'shadow'
      ? [{ ...part, bone: 'whole' }]
      : part.slot !== 'body'
        ? [part]
        : [
            part,
            ...Object.entries(looks).map(([skin, art]) => ({
              slot: 'look',
              bone: 'torso',
              skin,
              svg: place(on_shell(art), { at: [0, -34] }),
            })),
          ],
  ),
  boxes: [
    [-66, -58, 136, 32],
    [-56, -78, 114, 20],
    [-36, -98, 78, 20],
  ].map(at => ({ bone: 'torso', at })),
});
const walks = (from, to) => ({
  frames: 120,
  loop: false,
  pose: (t, rig) => ({ ...crawlers.plod().pose((t * 5) % 1, rig), whole: { move: [from + (to - from) * t, 0] } }),
});
/// She stays where she is, or the tools would miss her.
const enjoying = much => ({
  frames: 44,
  every: 2,
  loop: false,
  pose: t => {
    const swing = (1 + much) * Math.sin(Math.PI * t);
    return {
      torso: { turn: 0.8 * swing * wave(t, 2) },
      neck: { turn: 3 * swing * wave(t, 2, 0.2) },
      head: { turn: 4 * swing * wave(t, 2), move: [0, -2.5 * swing] },
      tail: { turn: 16 * swing * wave(t, 3) },
      leg_near_front: { turn: 9 * much * wave(t, 3) },
      leg_near_hind: { turn: -9 * much * wave(t, 3) },
      show: { lids: 'happy', mouth: much ? 'laugh' : 'smile' },
    };
  },
});
const bathing = alive(turtle(), {
  scale: 2.1,
  size: [920, 575],
  origin: [460, 370],
  feet: [434, 440],
  dress: washable,
  motions: {
    action: walks(400, 0),
    idle: crawlers.idle(),
    ...Object.fromEntries([0, 1, 2].map(much => [`joy_${much}`, enjoying(much)])),
    idle2: crawlers.joy({ frames: 60, height: 6 }),
    action2: walks(0, -420),
  },
});

// --- leaves, and dirt in four pieces that lie on one another ---------------------------------------------------------
const leaf = color =>
  shape('M-22 8 C-16 -18 8 -22 24 -12 C18 12 -4 20 -22 8Z', color, { stroke: darker(color, 0.25), 'stroke-width': 2 }) +
  line('M-26 12 Q0 2 18 -9 M-6 6 l-2 -10 M6 0 l0 -9', darker(color, 0.22), 2);
const leaves = [
  leaf('#8fcb4e'),
  leaf('#f2c23c'),
  leaf('#ee8b3a'),
  leaf('#5fae46'),
  icon('maple-leaf', { size: 46 }),
  icon('fallen-leaf', { size: 46 }),
];
const mud = ['#5f4228', '#6e4d2f', '#553a24'];
const splat = (color, seed) => {
  const next = random(seed),
    points = Array.from({ length: 9 }, (_, n) => {
      const a = (n / 9) * 2 * Math.PI,
        far = 0.72 + next() * 0.34;
      return [Math.cos(a) * 28 * far, Math.sin(a) * 23 * far];
    }),
    between = n => points[n % 9].map((value, part) => (value + points[(n + 1) % 9][part]) / 2).join(' ');
  return shape(`M${between(8)} ${points.map((point, n) => `Q${point.join(' ')} ${between(n)}`).join(' ')}Z`, color, {
    stroke: darker(color, 0.25),
    'stroke-width': 2,
  });
};
const shifts = [
  [-6, 4],
  [7, 5],
  [-3, -5],
  [5, -3],
];

const folder = 'games/tesk_4/turtle/mini3/';
export const washing_game = [
  bathroom,
  tools,
  skeleton(`${folder}turtle_cleaning.json`, bathing),
  leaves.map((art, n) => picture(`${folder}trash_${n}.png`, { size: 54, art: place(art, { at: [27, 27] }) })),
  mud.map((color, type) =>
    shifts.map(([x, y], n) =>
      picture(`${folder}dirt_${type}_${n}.png`, {
        size: [74, 64],
        art: place(splat(darker(color, n * 0.05), `${type} ${n}`), { at: [37 + x, 32 + y] }),
      }),
    ),
  ),
];
