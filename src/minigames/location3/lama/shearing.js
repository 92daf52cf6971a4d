// Shearing the lama: her coat of curls, each of which can fall, the clippers and the basket.
import { backdrop, box, gradient, inked, line, oval, picture, place, props, scene, shape, skeleton } from '#workshop';
import { animals, animate, curl, four_legged, idle, pieces, placed, walk, woollen } from '#puppets';

const wool = '#fff0d6',
  size = 1.5,
  curls = Array.from({ length: 40 }, (_, n) => `kudr_${n + 1}`);
const shorn = { ...animals.lama, skin: '#fbe4cc', body: { length: 126, height: 74 }, marks: () => '' };
const woolly = woollen(four_legged(shorn), {
  names: curls,
  width: 150,
  height: 96,
  color: wool,
  size: 0.9,
  after: 'neck',
});
const moving = animate(
  { ...woolly, rig: { ...woolly.rig, scale: size } },
  { idle: idle(), walk: walk({ speed: 2.8 }) },
);
/// The game places her by her middle.
const lama = { ...placed(moving, { at: [0, 0], scale: size }), origin: [0, -155] };

/// The clippers' blade is 52 to 90 to the right of their position, on the side of the lama.
const shaver =
  line(Array.from({ length: 7 }, (_, n) => `M70 ${n * 9 - 27} h19`).join(' '), '#8a99a8', 6) +
  box(50, -34, 24, 68, gradient(['#f2f6fa', '#b3c0cd']), { round: 7, stroke: '#7c8b9a', 'stroke-width': 3 }) +
  box(-80, -30, 136, 60, gradient(['#ff9a83', '#e2604a']), { round: 27, stroke: '#b23a2a', 'stroke-width': 3.5 }) +
  line('M-52 -19 H34', '#ffffff', 6, { opacity: 0.45 }) +
  box(-36, -8, 50, 20, '#ffd34d', { round: 10, stroke: '#d99a24', 'stroke-width': 2.5 });
const clippers = pieces({
  size: [180, 90],
  origin: [0, 0],
  corner: [-85, -45],
  pieces: { shaver: { svg: shaver, at: [0, 0] } },
  animations: {
    idle_0: {},
    idle_1: {
      frames: 12,
      moves: {
        shaver: {
          move: [
            [0, 0, 0],
            [3, 2, -1],
            [6, 0, 1],
            [9, -2, 0],
            [12, 0, 0],
          ],
        },
      },
    },
  },
});

const basket = {
  back: oval(0, 0, 104, 24, '#c58747') + oval(0, 2, 94, 18, '#7a4f2a'),
  front: oval(0, -2, 112, 13, '#22420f', { opacity: 0.2 }) + props.basket_front(210, '#d99a55', 88),
};

/// A tree stump to put things on; here it is for the clippers.
export const stump =
  oval(0, 66, 104, 16, '#22420f', { opacity: 0.22 }) +
  inked(
    shape(
      'M-84 0 C-80 30 -84 46 -98 64 Q-40 80 0 74 Q50 80 98 62 C84 46 80 30 84 0Z',
      gradient(['#b98555', '#966440']),
    ) +
      line('M-56 26 v26 M-18 30 v30 M26 28 v34 M60 24 v24', '#80522f', 4) +
      oval(0, 0, 84, 22, '#f0cf9c') +
      oval(0, 0, 54, 13, 'none', { stroke: '#d6a86c', 'stroke-width': 3.5 }) +
      oval(0, 0, 24, 6, 'none', { stroke: '#d6a86c', 'stroke-width': 3.5 }),
  );

const folder = 'games/lama/mini3/sprites/';
export const shearing_game = [
  backdrop(
    'games/lama/rm_lama_game3.png',
    scene('mountains clouds trees fence chalet@830 lama_house@350', { add: place(stump, { at: [257, 366] }) }),
  ),
  skeleton(`${folder}lama_character.json`, lama),
  curls.map(name =>
    picture(`${folder}${name}.png`, { size: 54, art: place(curl(wool), { at: [27, 27], scale: 1.35 }) }),
  ),
  skeleton(`${folder}shaving_machine.json`, clippers),
  picture(`${folder}basket_back.png`, { size: [220, 56], art: place(basket.back, { at: [115, 26] }) }),
  picture(`${folder}basket_front.png`, { size: [230, 140], art: place(basket.front, { at: [115, 122] }) }),
];
