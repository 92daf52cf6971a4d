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

/// Patches of old skin: where from the middle of the trunk, how large, how turned, and on which part of the body. A
/// sponge loosens them, fingers pull them off. Each has room for a finger, and nothing hides it.
const patches = [
  [-6, -30, 12, 9, -20, 'torso'],
  [22, -29, 12, 9, 14, 'torso'],
  [-7, -7, 11, 9.5, -30, 'torso'],
  [18, -7, 11, 9, 8, 'torso'],
  [44, -7, 10.5, 10, 50, 'torso'],
  [-36, 14, 11, 8, 200, 'torso'],
  [-11, 17, 11.5, 9, 176, 'torso'],
  [14, 17, 10.5, 9, 160, 'torso'],
  [-44, -56, 11.5, 8.5, -14, 'head'],
  [86, 24, 12, 8.5, 48, 'tail'],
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
const old_skin = (rx, ry) => shape(torn(rx, ry), '#eef8d8', { opacity: 0.5 }) + curl(rx, ry);
const scales = (rx, ry) =>
  rows([-0.4, -0.05], [0.05, -0.2], [0.5, 0], [-0.2, 0.42], [0.28, 0.4])
    .map(([x, y]) => line(`M${x * rx - 1.8} ${y * ry} q1.8 2.4 3.6 0`, '#a8cf9a', 0.9))
    .join('');
/// Dry and pale, with the print of the scales in it.
const loose_skin = (rx, ry) =>
  unlit(shape(torn(rx, ry), '#eef8d8', soft_edge('#7fb07a', 1)) + scales(rx, ry) + curl(rx, ry));
const lies_on = { torso: 'leg_near_hind', head: 'skull', tail: 'tail' };
function with_patch(figure, [x, y, rx, ry, turn, parent], index) {
  const n = index + 1,
    bone = `bone_koga_0${n}`,
    at = [x, y - 62];
  const parts = [
    { slot: `koga_0${n}`, svg: place(old_skin(rx, ry), { at, turn }) },
    { slot: `t_koga${n}`, svg: place(loose_skin(rx, ry), { at, turn }) },
  ].map(part => ({ ...part, bone, rests: false })); // it is too thin to throw a shadow
  return adding(figure, lies_on[parent], parts, { [bone]: { parent, at } });
}
const in_old_skin = figure => patches.reduce(with_patch, figure);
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
  patches.map(([, , rx, ry, turn], n) =>
    picture(`${folder}mini4/t_koga${n + 1}.png`, {
      size: 88,
      art: place(loose_skin(rx, ry), { at: [44, 44], turn, scale: 2.7 }),
    }),
  ),
  picture(`${folder}mini4/spondjik.png`, { size: [110, 78], art: place(sponge, { at: [55, 37], scale: 0.88 }) }),
  picture(`${folder}mini4/podstavka.png`, { size: [170, 60], art: place(stand, { at: [85, 30] }) }),
  picture(`${folder}mini4/kust_.png`, { size: [190, 150], art: bush('#ff8a76') }),
  picture(`${folder}mini4/kust_0.png`, { size: [190, 150], art: bush('#ffd24d') }),
];
