// The field: the horse, the harness to put on it, the furrow and what grows in it.
import {
  circle,
  darker,
  edge,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  random,
  shape,
  skeleton,
  strip,
} from '#workshop';
import { adding, also, idle, new_coats, puppet, walk, wave, with_skin } from '#puppets';

// --- the harness: each around the joint that it lies on ------------------------------------------------------------
const saddle =
  shape('M-35 -40 Q0 -28 37 -42 L35 12 Q2 24 -31 12Z', '#4f8fd0', edge('#4f8fd0')) +
  line('M-28 6 Q2 16 32 6', '#ffd76a', 4) +
  shape(
    'M-30 -52 Q-36 -66 -25 -64 Q-16 -44 4 -42 Q24 -42 31 -63 Q42 -64 38 -48 Q34 -20 4 -18 Q-24 -20 -30 -52Z',
    '#a5613a',
    edge('#a5613a'),
  ) +
  line('M3 -20 V18', '#7d4526', 6) +
  line('M-8 36 Q-8 20 3 20 Q14 20 14 36Z', '#8fa1ae', 5);
/// Two soft rolls of leather held by two curved woods with brass knobs: first off the horse, then around its neck.
const leather = '#a5502f',
  padding = '#e8584a',
  brass = '#ffcf4d';
const drop = 'M0 -40 C16 -34 35 0 33 20 C30 42 14 48 0 48 C-14 48 -30 42 -33 20 C-35 0 -16 -34 0 -40Z';
const horns = 'M-5 -34 Q-8 -48 -17 -58 M5 -34 Q8 -48 17 -58';
const bell = (x, y) => circle(x, y, 8, brass, edge(brass, 2)) + line(`M${x - 4} ${y + 2} h8`, '#a87a1c', 2.5);
const loose_collar =
  line(drop, darker(padding, 0.28), 33) +
  line(drop, padding, 28) +
  place(line(drop, '#ffb3a4', 4, { 'stroke-dasharray': '1 9' }), { at: [0, 1], scale: 0.78 }) +
  place(line(drop, darker(leather, 0.3), 12) + line(drop, leather, 8), { at: [0, -1], scale: 1.12 }) +
  line(horns, '#7d4526', 9) +
  [-17, 17].map(x => circle(x, -59, 6.5, brass, edge(brass, 2))).join('') +
  [-30, 0, 30].map(x => bell(x, 55 - Math.abs(x) * 0.5)).join('');
const around_neck = 'M6 -48 C30 -20 26 26 6 34 C-10 38 -20 12 -18 -30';
const collar =
  line(around_neck, darker(padding, 0.28), 23) +
  line(around_neck, padding, 18) +
  line(around_neck, '#ffb3a4', 3.5, { 'stroke-dasharray': '1 8' }) +
  place(line(around_neck, leather, 6), { at: [3, 5] }) +
  line('M4 -46 L10 -62', '#7d4526', 7) +
  circle(11, -64, 5.5, brass, edge(brass, 2)) +
  bell(4, 42) +
  bell(-14, 26) +
  bell(22, 26);

/// Outlines that mark where parts of the harness are missing.
const gap = (path, wide = 0) =>
  (wide
    ? line(path, '#ffffff', wide + 6, { opacity: 0.45 })
    : shape(path, '#ffffff', { 'fill-opacity': 0.35, stroke: 'none' })) +
  line(path, '#ffffff', 4.5, { 'stroke-dasharray': '8 9' });
const gaps = { collar: gap(around_neck, 17), saddle: gap('M-35 -40 Q0 -28 37 -42 L35 12 Q2 24 -31 12Z') };
const plough =
  line('M-40 14 L130 34', '#b5793f', 10) +
  line('M120 34 L172 -12 M124 34 L160 96', '#9a6238', 11) +
  line('M166 -14 h14', '#7d4526', 8) +
  shape('M134 62 L176 74 L150 102 Q130 92 134 62Z', gradient(['#c6d2da', '#8fa1ae']), edge('#8fa1ae', 2));

function harnessed(figure) {
  const put = (slot, bone, on, svg) => ({ slot, bone, svg: place(svg, { at: figure.bones[on].at }), at_rest: false });
  const missing = on => put(`${on}_gap`, `${on}_gap`, { collar: 'neck', saddle: 'torso' }[on], gaps[on]);
  const back = [missing('saddle'), put('saddle', 'torso', 'torso', saddle), put('plough', 'whole', 'torso', plough)];
  return adding(adding(figure, 'body', back), 'mane', [missing('collar'), put('collar', 'neck', 'neck', collar)], {
    collar_gap: { parent: 'neck', at: figure.bones.neck.at },
    saddle_gap: { parent: 'torso', at: figure.bones.torso.at },
  });
}
const wearing = (motion, ...things) => also(motion, { show: Object.fromEntries(things.map(name => [name, name])) });
/// The outlines pulse to catch the eye.
const lacking = (motion, ...things) =>
  also(motion, t => {
    const size = 1.04 + 0.07 * wave(t, 3);
    return Object.assign(
      { show: Object.fromEntries(things.map(name => [`${name}_gap`, `${name}_gap`])) },
      ...things.map(name => ({ [`${name}_gap`]: { scale: [size, size] } })),
    );
  });
const horse = puppet('horse', 'front', {
  scale: 0.86,
  size: [386, 256],
  feet: [128, 243],
  dress: harnessed,
  motions: {
    Idle1: lacking(idle(), 'collar', 'saddle'),
    Idle2: lacking(wearing(idle(), 'saddle'), 'collar'),
    Idle5: lacking(wearing(idle(), 'collar'), 'saddle'),
    Idle3: wearing(idle(), 'saddle', 'collar'),
    Idle4: wearing(idle(), 'saddle', 'collar', 'plough'),
    Walk: wearing(walk({ speed: 4 }), 'saddle', 'collar', 'plough'),
  },
});
const item = (name, size, art, at, scale) =>
  picture(`games/horse/mini3/spr_horse_mini3_${name}.png`, { size, art: place(art, { at, scale }), shadow: true });

// --- the furrow ----------------------------------------------------------------------------------------------------
const next = random('furrow');
const earth =
  shape('M14 34 Q10 16 40 14 L150 14 Q180 16 176 34 Q172 48 146 48 L44 48 Q18 48 14 34Z', '#7d5433') +
  shape('M26 28 Q30 18 52 18 L138 18 Q162 18 164 28 Q120 34 95 32 Q60 34 26 28Z', '#5f3e25') +
  Array.from({ length: 26 }, (_, n) => {
    const x = 26 + next() * 138,
      y = n % 2 ? 14 + next() * 6 : 38 + next() * 9;
    return oval(x, y, 7 + next() * 5, 4 + next() * 3, n % 3 ? '#95683f' : '#a97a4d');
  }).join('');

// --- what grows there: out of the ground at (0, 0), first its leaves, then all of it -------------------------------
const leaves = (size, ...colors) =>
  [-34, 30, -12, 12]
    .map((turn, n) =>
      place(
        shape('M0 0 C-13 -14 -10 -34 0 -44 C10 -34 13 -14 0 0Z', colors[n % colors.length], edge(colors[0], 2)) +
          line('M0 -4 V-34', lighter(colors[0], 0.4), 2),
        { turn, scale: size },
      ),
    )
    .join('');
const green = ['#4fae48', '#6cc244'];
const carrot =
  place(leaves(0.8, ...green), { at: [0, -50] }) +
  shape(
    'M-21 -50 C-18 -62 18 -62 21 -50 C20 -26 8 -4 0 6 C-8 -4 -20 -26 -21 -50Z',
    gradient(['#ff9d3c', '#f47b1e']),
    edge('#f47b1e'),
  ) +
  line('M-16 -40 h12 M4 -28 h9 M-10 -18 h8', '#d9620f', 3);
const turnip =
  place(leaves(0.85, ...green), { at: [0, -46] }) +
  shape(
    'M0 8 C-4 -4 -28 -8 -28 -28 C-28 -50 -12 -54 0 -50 C12 -54 28 -50 28 -28 C28 -8 4 -4 0 8Z',
    gradient(['#c558a8', '#e9a5d6', '#fff6fb']),
    edge('#c558a8'),
  ) +
  line('M-18 -36 q2 -9 9 -10', '#ffffff', 4);
const growing = place(leaves(0.9, ...green), { at: [0, -4] });
const vegetable = (number, ripe) =>
  strip(`sprites/spr_horse_mini3_vegetables_${number}.png`, {
    size: [80, 110],
    origin: [40, 66],
    frames: [growing, ripe].map(art => place(art, { at: [40, 96] })),
  });

export const ploughing = [
  skeleton('games/horse/mini3/spr_horse_mini3_horse.json', with_skin(horse, 'skin', new_coats.horse)),
  item('collar', [104, 138], loose_collar, [52, 72], 0.96),
  item('saddle', [100, 116], saddle, [49, 72], 1),
  item('thill', [200, 110], plough, [38, 20], 0.86),
  picture('games/horse/mini3/spr_horse_mini3_earth.png', { size: [190, 60], art: earth }),
  vegetable(1, carrot),
  vegetable(2, turnip),
];
