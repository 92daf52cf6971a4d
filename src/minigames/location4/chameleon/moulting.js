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
  unlit,
} from '#workshop';
import { adding, alive, also, chameleon, crawlers } from '#puppets';

/// Patches on the body, from the middle of the trunk; a sponge loosens them, fingers pull them off.
const patches = [
  [-20, -14, 11, 11],
  [3, -30, 13, 8],
  [30, -23, 12, 9],
  [46, 0, 9, 11],
  [15, -5, 13, 9],
  [-10, 13, 12, 9],
  [20, 19, 12, 8],
];
/// A torn rim with soft waves, and no two are alike.
const torn = (rx, ry) => {
  const next = random(`torn ${rx.toFixed()} ${ry.toFixed()}`);
  const at = (n, far) => {
    const turn = (n / 9) * 2 * Math.PI;
    return `${(Math.cos(turn) * rx * far).toFixed(1)} ${(Math.sin(turn) * ry * far).toFixed(1)}`;
  };
  return `M${at(0, 0.95)}${Array.from({ length: 9 }, (_, n) => `Q${at(n + 0.3 + 0.4 * next(), 1.05 + 0.2 * next())} ${at(n + 1, 0.95)}`).join('')}Z`;
};
const soft_edge = (color, width) => ({ stroke: color, 'stroke-width': width, 'stroke-linejoin': 'round' });
/// The upper rim has come off and rolls up, with its shadow.
const curl = (rx, ry) => {
  const roll =
    `M${-rx * 1.02} ${ry * 0.1} C${-rx} ${-ry * 0.9} ${rx * 0.1} ${-ry * 1.7} ${rx * 0.9} ${-ry * 0.9} ` +
    `C${rx * 1.06} ${-ry * 0.6} ${rx * 0.8} ${-ry * 0.36} ${rx * 0.62} ${-ry * 0.56} ` +
    `C${rx * 0.1} ${-ry * 1.1} ${-rx * 0.7} ${-ry * 0.8} ${-rx * 1.02} ${ry * 0.1}Z`;
  return (
    place(shape(roll, '#1f6b4a', { opacity: 0.25 }), { at: [0.8, 2.4] }) +
    shape(roll, '#fffef2', soft_edge('#a8cf9a', 1))
  );
};
/// Thin as paper: the fresh green skin shines through.
const old_skin = ([, , rx, ry], n) =>
  place(shape(torn(rx, ry), '#eef8d8', { opacity: 0.5 }) + curl(rx, ry), { turn: [-40, -8, 24, 70, -16, 200, 160][n] });
const loose_skin = (rx, ry) =>
  shape(torn(rx, ry), '#eef8d8', soft_edge('#a8cf9a', 1)) + curl(rx, ry) + place(curl(rx, ry), { turn: 180 });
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
      ...all.map(([[slot, , bone], where], n) => ({ slot, bone, svg: place(old_skin(patches[n], n), { at: where }) })),
      ...all.map(([[, slot, bone], where, rx, ry]) => ({ slot, bone, svg: place(loose_skin(rx, ry), { at: where }) })),
    ].map(part => ({ ...part, rests: false })), // it is too thin to throw a shadow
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
