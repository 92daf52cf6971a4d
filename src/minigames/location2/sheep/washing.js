// The things that the sheep is washed and shorn with, and the yard where it happens.
import {
  backdrop,
  box,
  circle,
  glow,
  gradient,
  line,
  oval,
  picture,
  place,
  props,
  rows,
  scene,
  shape,
  skeleton,
  strip,
} from '#workshop';
import { badge, pieces } from '#puppets';

/// Flakes of foam, each somewhat larger than the place it covers: puffs of all sizes form one heap, with a few bubbles.
const lather = glow(['#ffffff', '#ffffff', '#ffffff', '#ffffff', '#fafdff', '#eff9fe', '#ddf0f9', '#ddf0f900']);
const foam = [
  { puffs: rows([29, 29, 29]), bubbles: rows([21, 24, 7], [36, 38, 4]) },
  { puffs: rows([39, 16, 15], [19, 23, 19], [35, 36, 22]), bubbles: [] },
  { puffs: rows([16, 16, 13], [17, 39, 17], [36, 27, 22]), bubbles: rows([38, 22, 5]) },
].map(({ puffs, bubbles }) =>
  [
    ...puffs.map(([x, y, r]) => circle(x, y, r, lather)),
    ...bubbles.map(([x, y, r]) => circle(x, y, r, '#e4f6ff', { stroke: '#a9dbf1', 'stroke-width': 1.5 })),
    ...bubbles.map(([x, y, r]) => circle(x - r * 0.35, y - r * 0.35, r * 0.28, '#ffffff')),
  ].join(''),
);
const bubble =
  circle(15, 15, 13, '#d8f2ff', { 'fill-opacity': 0.55, stroke: '#8fd0f0', 'stroke-width': 2 }) +
  oval(10, 9, 4, 3, '#ffffff');

// The middle of the basket's pictures is where it stands; its back is the part that shows above the front rim.
const basket_back =
  oval(95, 36, 92, 26, '#8a5a2c') + oval(95, 40, 80, 19, '#6b4320') + line('M3 36 A92 26 0 0 1 187 36', '#e9b377', 10);
const basket_front = place(props.basket_front(186, '#d99a55', 88), { at: [95, 124] });

// --- in the hand ---------------------------------------------------------------------------------------------------
/// Clippers, with the blade above the grip and to its left.
const clippers = (at, turn) =>
  ['#b7c2cc', '#dfe8ee']
    .map((color, n) =>
      place(line(Array.from({ length: 6 }, (_, k) => `M-16 ${k * 8 - 20} h-22`).join(' '), color, 5 - n * 2), {
        at,
        turn,
      }),
    )
    .join('') +
  place(
    box(-16, -28, 120, 56, gradient(['#6fb8ee', '#3f86c9']), { round: 24, stroke: '#2f6aa3', 'stroke-width': 3.5 }) +
      box(18, -9, 46, 18, '#ffd34d', { round: 9, stroke: '#d99a24', 'stroke-width': 2.5 }),
    { at, turn },
  );
const running = {
  frames: 12,
  moves: {
    clippers: {
      move: [
        [0, 0, 0],
        [3, 2, -1],
        [6, 0, 1],
        [9, -2, 0],
        [12, 0, 0],
      ],
    },
  },
};
const cutting = pieces({
  size: [200, 160],
  origin: [0, 0],
  corner: [-150, -130],
  canvas: [-170, -150, 240, 190],
  pieces: { clippers: { svg: clippers([-72, -84], 36), at: [-20, -40] } },
  animations: { idle_0: {}, idle_1: running },
});
/// A shower head on the left; its water falls to the right of the origin, and the hose leads out of the view.
const cut = { 'stroke-linecap': 'butt' };
const pipe = way => line(way, '#5f9fc8', 15, cut) + line(way, '#9fd0ea', 6, cut);
const hose =
  pipe('M90 -86 C200 -110 330 -80 440 -30') +
  place(
    shape('M-44 8 C-40 -26 40 -26 44 8Z', gradient(['#dfe8ee', '#a9bac8']), { stroke: '#7d90a0', 'stroke-width': 3 }) +
      oval(0, 9, 44, 9, '#8fa4b5'),
    { at: [96, -68] },
  );
const shower = pieces({
  size: [450, 200],
  origin: [0, 0],
  corner: [-20, -100],
  canvas: [-20, -140, 1360, 250],
  pieces: {
    water: {
      svg: [64, 78, 92, 106, 120, 134]
        .map((x, n) =>
          line(`M${x} -56 V20`, n % 2 ? '#8fdcf7' : '#c8eefb', 6, {
            'stroke-dasharray': '16 9',
            'stroke-dashoffset': n * 5,
          }),
        )
        .join(''),
      at: [98, -56],
    },
    rest: { svg: pipe('M438 -31 C550 20 760 60 1330 20') },
    hose: { svg: hose, at: [96, -80] },
  },
  animations: {
    idle: { has: ['rest', 'hose'] },
    action: {
      frames: 30,
      has: ['rest', 'hose', 'water'],
      moves: { water: { move: Array.from({ length: 7 }, (_, n) => [n * 5, 0, n % 2 ? 9 : 0]) } },
    },
  },
});

// --- the yard ------------------------------------------------------------------------------------------------------
const towel = (x, y, color) =>
  shape(`M${x} ${y} h76 v96 q-38 10 -76 0Z`, color, { stroke: '#00000018', 'stroke-width': 3 }) +
  line(`M${x + 4} ${y + 74} q34 8 68 0`, '#ffffff', 7, { opacity: 0.7 }) +
  box(x + 10, y - 8, 8, 20, '#e0a35a', { round: 3 }) +
  box(x + 58, y - 8, 8, 20, '#e0a35a', { round: 3 });
const washing_line =
  line('M-140 296 V60 M352 296 V60', '#b98350', 13) +
  line('M-140 74 Q106 108 352 74', '#fff7e6', 4) +
  towel(-100, 86, '#8fd0f0') +
  towel(122, 92, '#ffd166') +
  towel(214, 90, '#8fd0f0');
/// The clippers lie on the towel here.
const stool =
  oval(828, 500, 62, 9, '#8a6a3a', { opacity: 0.25 }) +
  [782, 860].map(x => props.plank(x, 440, 13, 60, '#d9a05c')).join('') +
  props.plank(764, 430, 128, 15, '#e2b37c') +
  box(780, 418, 96, 13, '#ffd166', { round: 6, stroke: '#d9a545', 'stroke-width': 2.5 });
/// The wash house reaches out of the view. The soap's shelf is high on its wall, where no splashes can melt it.
const wall =
  box(770, 396, 460, 20, '#8a6a3a', { opacity: 0.25 }) +
  Array.from({ length: 10 }, (_, n) => props.plank(776 + n * 44, -280, 45, 684, n % 2 ? '#b5dcec' : '#a6d2e6', 3)).join(
    '',
  ) +
  props.plank(764, -280, 20, 690, '#f4ead6', 5) +
  props.plank(764, 388, 460, 20, '#c98f55', 5) +
  [804, 888].map(x => line(`M${x} 108 V136 L${x + 18} 110`, '#a8743f', 7)).join('') +
  props.plank(788, 98, 122, 14, '#c98f55') +
  badge('sheep', { at: [848, 206], size: 92 }) +
  props.plank(924, 302, 90, 10, '#c98f55') +
  place(towel(0, 0, '#ff9fbd'), { at: [934, 312], scale: 0.78 });
const puddle =
  oval(512, 500, 330, 52, '#bfe3ea', { opacity: 0.75 }) +
  oval(512, 496, 290, 40, '#d6f1f5', { opacity: 0.8 }) +
  [
    [230, 505, 12],
    [256, 520, 8],
    [770, 512, 13],
    [742, 526, 8],
  ]
    .map(([x, y, r]) => place(bubble, { at: [x - r, y - r], scale: r / 15 }))
    .join('');

export const washing = [
  skeleton('games/tesk_2/sheep/mini3/spr_sheep_mini3_shower.json', shower),
  skeleton('sprites/obj_hair_clipper.json', cutting),
  backdrop(
    'games/tesk_2/sheep/rm_sheep_game3.png',
    scene('yard morning clouds trees bushes', { land: 'lake', add: washing_line + wall + puddle + stool }),
  ),
  picture('sprites/obj_soap.png', { size: [120, 80], art: place(props.soap(), { at: [60, 72] }) }),
  strip('sprites/obj_sheep3_bubbles.png', { size: 58, origin: [13, 13], frames: foam }),
  picture('sprites/obj_sheep_game3_basket_bck.png', { size: [190, 130], art: basket_back }),
  picture('sprites/obj_sheep_game3_basket_fr.png', { size: [190, 130], art: basket_front }),
  picture('sprites/spr_sheep_mini3_bubble.png', { size: 30, art: bubble }),
  picture('sprites/spr_sheep_mini3_wool.png', { size: 125, art: place(props.puff(100, '#fffaf0'), { at: [62, 62] }) }),
];
