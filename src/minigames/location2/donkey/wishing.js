// The hungry donkey, its thoughts, and the foods on the bench.
import {
  backdrop,
  darker,
  icon,
  landmarks,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
} from '#workshop';
import { adding, also, chew, idle, puppet, sad, wave } from '#puppets';
import { cabbage } from '../../location3/foods.js';

const foods = [
  icon('carrot', { size: 74 }),
  icon('red-apple', { size: 72 }),
  icon('pear', { size: 74 }),
  cabbage(74),
  icon('ear-of-corn', { size: 86, turn: -45 }), // it stands higher than the others
];

// --- the donkey ------------------------------------------------------------------------------------------------------
/// Every skin named after a food shows it in the thought and, while the donkey eats, in its mouth.
function wishing(figure) {
  const [x, y] = figure.bones.look.at,
    [mx, my] = figure.bones.muzzle.at,
    at = [x - 143, y - 62],
    [left, top, width, height] = figure.canvas;
  return adding(
    { ...figure, canvas: [left - 76, top, width + 76, height] },
    'top',
    foods.flatMap((food, k) => [
      {
        slot: 'thought',
        bone: 'thought',
        skin: `skin_${k}`,
        at_rest: false,
        svg: place(props.thought(102), { at }) + place(food, { at, scale: 0.72 }),
      },
      {
        slot: 'bite',
        bone: 'bite',
        skin: `skin_${k}`,
        at_rest: false,
        svg: place(food, { at: [mx, my + 6], scale: 0.5 }),
      },
    ]),
    { thought: { at }, bite: { parent: 'muzzle', at: [mx, my + 6] } },
  );
}
const thinking = t => ({ thought: { move: [0, 3 * wave(t)] }, show: { thought: 'thought' } });
const popping = (t, rig, frame) => {
  const size = Math.min(1, frame / 16) + 0.16 * Math.sin(Math.PI * Math.min(1, frame / 24));
  return { thought: { scale: [size, size] }, show: { thought: 'thought' } };
};
const hungry = puppet('donkey', 'front', {
  scale: 1.75,
  size: [460, 480],
  origin: [250, 240],
  feet: [270, 455],
  dress: wishing,
  motions: {
    idle_0: also(idle({ frames: 36 }), { show: { lids: 'happy' } }),
    idle_1: also(idle(), thinking),
    emergence_cloud: also(idle({ frames: 36 }), popping),
    eating: also(chew({ frames: 96, chews: 8 }), (t, rig, frame) => ({
      bite: { scale: [1 - 0.7 * t, 1 - 0.7 * t] },
      show: frame < 80 ? { bite: 'bite' } : {},
    })),
    sadness: also(sad({ frames: 100 }), thinking),
  },
});

// --- the bench: level, so that all lies safely ----------------------------------------------------------------------
const wood = '#d9a05c',
  edge = { stroke: darker(wood, 0.3), 'stroke-width': 3, 'stroke-linejoin': 'round' };
const leg = (x, y, long) => shape(`M${x - 9} ${y} h18 l-3 ${long} h-12Z`, darker(wood, 0.14), edge);
const bench =
  oval(0, 58, 186, 11, '#2d5a1e', { opacity: 0.18 }) +
  [-130, 130].map(x => leg(x, 4, 44)).join('') +
  [-160, 160].map(x => leg(x, 10, 50)).join('') +
  shape('M-188 -4 L-170 -34 H170 L188 -4Z', lighter(wood, 0.18), edge) +
  shape('M-188 -4 H188 V14 H-188Z', wood, edge) +
  line('M-172 -18 H172', darker(wood, 0.1), 3);

const folder = 'games/tesk_2/donkey/';
export const wished_food = [
  backdrop(
    `${folder}rm_donkey_game1.png`,
    scene('yard spring sun@60 clouds donkey_house@220 fence', {
      add: place(landmarks.dovecote(), { at: [930, 276], scale: 0.9 }),
    }),
  ),
  skeleton(`${folder}mini1/donkey.json`, hungry),
  ...foods.map((food, n) => {
    const size = n === 4 ? [75, 109] : [75, 75];
    return picture(`${folder}mini1/spr_donkey_food_${n}.png`, {
      size,
      art: place(food, { at: size.map(part => part / 2) }),
    });
  }),
  picture(`${folder}mini1/spr_lavochka.png`, { size: [390, 150], art: place(bench, { at: [195, 75] }) }),
];
