// The chameleon in its old skin, and the sponge that loosens it.
import {
  backdrop,
  box,
  darker,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  scene,
  shape,
  skeleton,
  rows,
  things,
} from '#workshop';
import { adding, alive, also, chameleon, crawlers } from '#puppets';

/// Ten patches over the body, from the middle of the trunk; a sponge wakes them, fingers pull them off.
const patches = [
  [-36, -6, 20, 17],
  [-14, -22, 19, 16],
  [10, -28, 19, 15],
  [34, -20, 18, 17],
  [46, 2, 15, 17],
  [26, 6, 20, 15],
  [0, -2, 18, 16],
  [-18, 12, 18, 14],
  [6, 20, 20, 13],
  [30, 22, 15, 11],
];
const ragged = (rx, ry) =>
  Array.from({ length: 12 }, (_, n) => {
    const a = (n / 6) * Math.PI,
      far = n % 2 ? 1.1 : 0.92;
    return `${n ? 'L' : 'M'}${(Math.cos(a) * rx * far).toFixed(1)} ${(Math.sin(a) * ry * far).toFixed(1)}`;
  }).join(' ') + 'Z';
const scales = (rx, ry, color) =>
  [
    [-0.5, -0.3],
    [0, -0.4],
    [0.5, -0.3],
    [-0.25, 0.1],
    [0.25, 0.1],
    [-0.5, 0.45],
    [0, 0.5],
    [0.5, 0.45],
  ]
    .map(([x, y]) => line(`M${x * rx - 3} ${y * ry} q3 4 6 0`, color, 1.6))
    .join('');
const old_skin = (rx, ry) =>
  shape(ragged(rx, ry), '#b9bb90', { stroke: '#989b70', 'stroke-width': 2, 'stroke-linejoin': 'round' }) +
  scales(rx, ry, '#989b70');
const loose_skin = (rx, ry) =>
  shape(ragged(rx * 1.04, ry * 1.04), '#e6dcc2', { stroke: '#bdb294', 'stroke-width': 2, 'stroke-linejoin': 'round' }) +
  scales(rx, ry, '#c9bea0') +
  shape(
    `M${rx * 0.5} ${-ry * 0.9} Q${rx * 1.2} ${-ry * 1.1} ${rx * 1.02} ${-ry * 0.2} Q${rx * 0.8} ${-ry * 0.5} ${rx * 0.5} ${-ry * 0.9}Z`,
    '#fff8e4',
    { stroke: '#bdb294', 'stroke-width': 1.5 },
  );
const named = n => [`koga_0${n}`, `t_koga${n}`, `bone_koga_0${n}`];
const in_old_skin = figure => {
  const [x, y] = [0, -62],
    at = n => [x + patches[n][0], y + patches[n][1]],
    all = patches.map(([, , rx, ry], n) => [named(n + 1), at(n), rx, ry]);
  const more = adding(
    {
      ...figure,
      bones: {
        ...figure.bones,
        ...Object.fromEntries(all.map(([[, , bone], where]) => [bone, { parent: 'torso', at: where }])),
      },
    },
    'body',
    [
      ...all.map(([[slot, , bone], where, rx, ry]) => ({ slot, bone, svg: place(old_skin(rx, ry), { at: where }) })),
      ...all.map(([[, slot, bone], where, rx, ry]) => ({ slot, bone, svg: place(loose_skin(rx, ry), { at: where }) })),
    ],
  );
  return more;
};
const itchy = frames =>
  also(crawlers.idle({ frames }), t => ({
    body: { turn: 1.5 * Math.sin(6 * Math.PI * t) },
    show: t > 0.5 && t < 0.7 ? { lids: 'happy' } : {},
  }));
const moulting = alive(chameleon(), {
  scale: 2.7,
  size: [680, 420],
  feet: [330, 392],
  origin: [340, 210],
  dress: in_old_skin,
  motions: {
    idle_0: crawlers.idle(),
    idle_1: itchy(150),
    idle_2: itchy(120),
    action_0: crawlers.joy({ frames: 90 }),
    action_1: crawlers.dance({ frames: 120 }),
    action_2: crawlers.joy({ frames: 120, height: 26 }),
  },
});

// --- what is about it ----------------------------------------------------------------------------------------------
const yellow = '#ffd24d';
const edge = { stroke: darker(yellow, 0.24), 'stroke-width': 3 };
const holes = rows([-32, -10, 5], [-12, 12, 7], [8, -14, 5], [22, 8, 6], [38, -8, 4], [-38, 14, 4])
  .map(([x, y, r]) => oval(x, y, r, r * 0.8, darker(yellow, 0.18)))
  .join('');
const sponge = box(-53, -31, 106, 62, gradient([lighter(yellow, 0.3), yellow]), { round: 20, ...edge }) + holes;
const stand =
  box(-80, -20, 160, 18, gradient(['#e9b97a', '#c98f50']), { round: 9, stroke: '#94643a', 'stroke-width': 3 }) +
  [-54, 54].map(x => box(x - 9, -2, 18, 28, '#a97442', { round: 5, stroke: '#94643a', 'stroke-width': 3 })).join('');
const bush = berries => place(things.bush(170, '#5fb04a', berries), { at: [95, 140] });

const folder = 'games/tesk_4/chameleon/';
export default [
  backdrop(`${folder}rm_chameleon_game4.png`, scene('jungle palms')),
  skeleton(`${folder}mini4/chameleon.json`, moulting),
  patches.map(([, , rx, ry], n) =>
    picture(`${folder}mini4/t_koga${n + 1}.png`, {
      size: [rx * 6, ry * 6],
      art: place(loose_skin(rx, ry), { at: [rx * 3, ry * 3], scale: 2.7 }),
    }),
  ),
  picture(`${folder}mini4/spondjik.png`, { size: [110, 70], art: place(sponge, { at: [55, 35] }) }),
  picture(`${folder}mini4/podstavka.png`, { size: [170, 60], art: place(stand, { at: [85, 30] }) }),
  picture(`${folder}mini4/kust_.png`, { size: [190, 150], art: bush('#ff8a76') }),
  picture(`${folder}mini4/kust_0.png`, { size: [190, 150], art: bush('#ffd24d') }),
];
