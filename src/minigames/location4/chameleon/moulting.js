// The chameleon in its old skin, and the sponge that loosens it.
import {
  backdrop,
  box,
  circle,
  darker,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  random,
  scene,
  shape,
  skeleton,
  rows,
  things,
} from '#workshop';
import { adding, alive, also, chameleon, crawlers } from '#puppets';

/// Ten patches on the body, from the middle of the trunk; a sponge loosens them, fingers pull them off.
const patches = [
  [-36, -6, 20, 17],
  [-14, -22, 19, 16],
  [10, -28, 19, 15],
  [31, -17, 17, 15],
  [41, 3, 14, 15],
  [26, 6, 20, 15],
  [0, -2, 18, 16],
  [-18, 12, 18, 14],
  [6, 20, 20, 13],
  [30, 22, 15, 11],
];
/// The rim of a patch is wavy like a dry leaf, and no two are alike.
const wavy = (rx, ry) => {
  const next = random(`rag ${rx.toFixed()} ${ry.toFixed()}`);
  const waves = 8;
  const at = (n, far) => {
    const turn = (n / waves) * 2 * Math.PI;
    return `${(Math.cos(turn) * rx * far).toFixed(1)} ${(Math.sin(turn) * ry * far).toFixed(1)}`;
  };
  const bows = Array.from({ length: waves }, (_, n) => `Q${at(n + 0.5, 1.05 + 0.1 * next())} ${at(n + 1, 0.94)}`);
  return `M${at(0, 0.94)}${bows.join('')}Z`;
};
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
/// A corner that curls up.
const flap = (rx, ry, color, ink) =>
  shape(
    `M${rx * 0.3} ${-ry * 0.95} Q${rx * 0.95} ${-ry * 1.05} ${rx * 1.02} ${-ry * 0.1} Q${rx * 0.45} ${-ry * 0.2} ${rx * 0.3} ${-ry * 0.95}Z`,
    color,
    { stroke: ink, 'stroke-width': 1.2, 'stroke-linejoin': 'round' },
  );
/// Dull and dry.
const old_skin = (rx, ry) =>
  shape(wavy(rx * 1.08, ry * 1.08), '#c2d3a4', { stroke: '#94aa7c', 'stroke-width': 1.4 }) +
  scales(rx, ry, '#94aa7c') +
  flap(rx, ry, '#d9e6c2', '#94aa7c');
const loose_skin = (rx, ry) =>
  shape(wavy(rx * 1.04, ry * 1.04), '#e2f3b8', {
    stroke: '#9fbf78',
    'stroke-width': 1.2,
    'stroke-linejoin': 'round',
  }) +
  scales(rx, ry, '#a9c980') +
  flap(rx, ry, '#f6fbdf', '#a9c980');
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

// --- around the chameleon ------------------------------------------------------------------------------------------
const pink = '#ff9ec0';
const edge = { stroke: darker(pink, 0.2), 'stroke-width': 3 };
const holes = rows([-32, -10, 5], [-12, 12, 7], [8, -14, 5], [22, 8, 6], [38, -8, 4], [-38, 14, 4])
  .map(([x, y, r]) => oval(x, y, r * 0.7, r * 0.6, darker(pink, 0.14)))
  .join('');
/// A wet sponge with foam on it.
const foam = rows([-34, -18, 12], [-14, -24, 15], [10, -20, 12], [30, -24, 10], [46, -14, 7], [-48, -6, 7]);
const sponge =
  box(-53, -22, 106, 54, gradient([lighter(pink, 0.3), pink]), { round: 24, ...edge }) +
  holes +
  foam.map(([x, y, r]) => circle(x, y, r + 1.5, '#9fd3ea')).join('') +
  foam.map(([x, y, r]) => circle(x, y, r, '#f2fbff') + circle(x - r / 3, y - r / 3, r / 4, '#ffffff')).join('');
const stand =
  box(-80, -20, 160, 18, gradient(['#e9b97a', '#c98f50']), { round: 9, stroke: '#94643a', 'stroke-width': 3 }) +
  [-54, 54].map(x => box(x - 9, -2, 18, 28, '#a97442', { round: 5, stroke: '#94643a', 'stroke-width': 3 })).join('');
const bush = berries => place(things.bush(170, '#5fb04a', berries), { at: [95, 140] });

const folder = 'games/tesk_4/chameleon/';
export default [
  backdrop(`${folder}rm_chameleon_game4.png`, scene('jungle rain palms rainbow@690 chameleon_house@800')),
  skeleton(`${folder}mini4/chameleon.json`, moulting),
  patches.map(([, , rx, ry], n) =>
    picture(`${folder}mini4/t_koga${n + 1}.png`, {
      size: [rx * 6.8, ry * 6.8],
      art: place(loose_skin(rx, ry), { at: [rx * 3.4, ry * 3.4], scale: 2.7 }),
    }),
  ),
  picture(`${folder}mini4/spondjik.png`, { size: [110, 78], art: place(sponge, { at: [55, 37], scale: 0.88 }) }),
  picture(`${folder}mini4/podstavka.png`, { size: [170, 60], art: place(stand, { at: [85, 30] }) }),
  picture(`${folder}mini4/kust_.png`, { size: [190, 150], art: bush('#ff8a76') }),
  picture(`${folder}mini4/kust_0.png`, { size: [190, 150], art: bush('#ffd24d') }),
];
