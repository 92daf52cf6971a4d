// The workshop, and the cage that is built there from eleven parts.
import {
  backdrop,
  box,
  circle,
  gradient,
  icon,
  line,
  oval,
  picture,
  place,
  props,
  rows,
  scene,
  shape,
  skeleton,
  unlit,
} from '#workshop';
import { as_built, built, in_hand, pieces, step } from '#puppets';
import { file, image } from './pigeons.js';
import { around_window, frame, outside } from './window.js';

const { plank, bars, barred: wall } = props;
const gate = wall(92, 116, '#f7dfb4') + circle(-26, 8, 6, '#f2c14e');
/// The front wall leaves a gap for the door.
const front =
  bars(-100, -58, -92, 92, 21) +
  bars(62, 104, -92, 92, 21) +
  bars(-38, 42, -92, -58, 20) +
  plank(-118, -104, 236, 15) +
  plank(-118, 89, 236, 15) +
  plank(-118, -104, 14, 208) +
  plank(104, -104, 14, 208) +
  plank(-48, -62, 112, 11);
const roof = props.roof(332, 96) + circle(0, -48, 9, '#ffd34d', { stroke: '#c9922a', 'stroke-width': 3 });
const latch =
  box(-27, -9, 54, 18, '#b7c2cc', { round: 8, stroke: '#77848f', 'stroke-width': 3 }) +
  circle(-8, 0, 17, '#f4695b', { stroke: '#b23a2a', 'stroke-width': 3 }) +
  circle(-13, -6, 4, '#ffffff', { opacity: 0.7 });
/// The bottom has a drawer, as cages do.
const bottom =
  plank(-160, -29, 320, 58) +
  box(-120, -14, 240, 30, '#f7dfb4', { round: 8, stroke: '#b97f45', 'stroke-width': 3 }) +
  circle(0, 1, 8, '#f2c14e', { stroke: '#b97f45', 'stroke-width': 3 });
const bowl =
  shape('M-36 -10 L36 -10 L26 18 L-26 18Z', '#6fb1f0', { stroke: '#3f7fc0', 'stroke-width': 3 }) +
  place(props.grain_in(60, '#f0c04f', 14, 'bowl'), { at: [0, -10] });
const bell = line('M0 -38 V-14', '#8a97a3', 4) + icon('bell', { size: 44, at: [0, 6] });
const parts = [
  [bottom, [205, 299], [324, 62]],
  [props.boards(240, 204, '#a9d8cf'), [232, 164], [242, 206]],
  [wall(52, 208), [74, 172], [54, 210]],
  [wall(52, 208), [338, 172], [54, 210]],
  [front, [206, 169], [240, 212], 'stenka_pered'],
  [plank(-92, -7, 184, 14, '#b97f45'), [222, 196], [186, 16]],
  [bowl, [270, 242], [76, 50]],
  [bell, [274, 100], [50, 90]],
  [gate, [222, 206], [94, 118], 'dverza_petlia'],
  [roof, [205, 22], [340, 118], 'krisha'],
  [latch, [146, 202], [58, 40], 'zashelka_k'],
].map(([art, at, size, name]) => ({ ...step(art, at, size), name }));
const whole = { size: [420, 360], order: [1, 2, 3, 0, 5, 7, 6, 4, 8, 10, 9] };
const cage = built({
  ...whole,
  canvas: [-40, -80, 500, 420],
  steps: parts,
  base: oval(205, 328, 180, 14, '#22420f', { opacity: 0.2 }),
});
const door = pieces({
  size: [150, 170],
  pieces: { gate: { svg: place(gate, { at: [73, 111] }), at: [28, 111] } },
  animations: {
    idle_1: {},
    action: {
      frames: 40,
      moves: {
        gate: {
          scale: [
            [0, 1, 1, 'smooth'],
            [30, 0.12, 1.05, 'smooth'],
            [40, 0.2, 1.04],
          ],
        },
      },
    },
    idle_2: { moves: { gate: { scale: [[0, 0.2, 1.04]] } } },
  },
});

// --- the workshop --------------------------------------------------------------------------------------------------
/// The board with the tools, each on its own peg, and the plan of the cage.
const holes = Array.from({ length: 90 }, (_, n) =>
  circle(306 + (n % 15) * 26, 82 + Math.floor(n / 15) * 38, 3, '#c99a62', { opacity: 0.7 }),
).join('');
const pegs = rows([540, 92], [594, 92], [648, 92])
  .map(([x, y]) => circle(x, y, 6, '#b8793f') + circle(x - 1.5, y - 2, 2.5, '#f3d3a2'))
  .join('');
const plan =
  box(-66, -58, 132, 116, '#ffffff', { round: 5, stroke: '#b9d3e6', 'stroke-width': 3 }) +
  as_built(parts, whole, 122) +
  circle(0, -52, 6, '#e2604a');
const board =
  box(280, 62, 400, 246, '#8a5a34', { round: 10, opacity: 0.25 }) +
  box(278, 56, 400, 246, '#edcb98', { round: 10, stroke: '#b37a44', 'stroke-width': 7 }) +
  holes +
  place(plan, { at: [398, 182], turn: -2, scale: 1.5 }) +
  pegs;
const table =
  [70, 860].map(x => plank(x, 170, 36, 150, '#6f9aab')).join('') +
  shape('M56 6 H904 L956 152 H4Z', gradient(['#8fb9c9', '#b4d6e0']), { stroke: '#5c8799', 'stroke-width': 4 }) +
  line('M46 52 H914 M28 100 H932', '#7fabbc', 3) +
  plank(2, 150, 956, 28, '#7ea9ba');
const cupboard =
  plank(-108, -168, 216, 330, '#c98f50') +
  [-1, 1].map(side => plank(side * 51 - 45, -150, 90, 292, '#e0ad72') + circle(side * 12, 0, 7, '#f2c14e')).join('');
const saw =
  shape('M-62 -16 L50 -12 L50 14 L-62 6Z', '#cfd8df', { stroke: '#8a97a3', 'stroke-width': 3 }) +
  line('M-58 8 l8 8 l8 -7 l8 8 l8 -7 l8 8 l8 -7 l8 8 l8 -7 l8 8 l8 -7 l8 8 l8 -7', '#8a97a3', 3) +
  box(44, -22, 34, 42, '#e2804a', { round: 12, stroke: '#a8552a', 'stroke-width': 3 });
const ruler =
  box(-62, -11, 124, 22, '#ffe08a', { round: 4, stroke: '#c99b35', 'stroke-width': 3 }) +
  line(Array.from({ length: 11 }, (_, n) => `M${-50 + n * 10} -9 v${n % 5 ? 7 : 12}`).join(' '), '#a87a1f', 2.5);
/// The saw hangs from these.
const nails = [-44, 2].map(x => circle(x, 0, 6, '#6d7a86') + circle(x - 2, -2, 2, '#dfe6ec')).join('');
const pliers =
  line('M-14 44 Q-20 4 4 -14 M14 44 Q20 4 -4 -14', '#e2604a', 11) +
  line('M4 -12 Q14 -28 4 -42 M-4 -12 Q-14 -28 -4 -42', '#8a97a3', 10) +
  circle(0, -12, 6, '#6d7a86');
const small_things = {
  pila2: [[80, 80], icon('pencil', { size: 60, turn: 20 })],
  lineika: [[140, 40], ruler],
  korobka: [
    [200, 150],
    oval(50, 68, 30, 6, '#3a2410', { opacity: 0.25 }) + icon('potted-plant', { at: [50, 28], size: 80 }),
  ],
};
/// The tools hang on the board beside the plan: where the game puts each, where it hangs, and its size.
const hanging = {
  in_instruments: [[581, 165], [540, 134], [70, 110], icon('hammer', { size: 78, turn: 45 })],
  cleshi_1: [[443, 246], [594, 136], [70, 110], pliers],
  kluch: [[114, 196], [648, 134], [70, 110], icon('wrench', { size: 78, turn: 45 })],
  pila: [[339, 132], [594, 248], [150, 60], place(saw, { scale: 0.8 })],
  gvosdi: [[357, 113], [594, 229], [110, 30], nails],
};
/// A plate under each part in the strip, so that even a thin part has something to grab.
const plate = ([wide, high]) => {
  const size = [wide + 30, Math.max(high + 30, wide * 0.6)];
  return { size, art: oval(size[0] / 2, size[1] / 2, size[0] / 2, size[1] / 2, '#ffffff', { opacity: 0.4 }) };
};
const middle = (size, art) => ({ size, art: place(art, { at: size.map(part => part / 2) }) });

export const building_game = [
  backdrop('games/pigeon/rm_pigeon_game3.png', around_window(scene('workshop', { add: board }))),
  picture(image(3, 'stol'), { size: [960, 330], origin: [480, 109], art: unlit(table), density: 1.5 }),
  picture(image(3, 'shkaf'), middle([230, 350], cupboard)),
  Object.entries(small_things).map(([name, [size, art]]) => picture(image(3, name), middle(size, art))),
  Object.entries(hanging).map(([name, [at, hangs, size, art]]) =>
    picture(image(3, name), {
      ...middle(size, art),
      origin: [0, 1].map(axis => at[axis] - hangs[axis] + size[axis] / 2),
    }),
  ),
  skeleton(file(3, 'pigeons_stroitelstvo_kletki_1'), cage),
  skeleton(file(3, 'door'), door),
  skeleton(
    file(3, 'window'),
    pieces({
      size: [280, 290],
      pieces: { window: { svg: place(outside + frame, { at: [140, 145] }) } },
      animations: { blink_0: {} },
    }),
  ),
  // The game puts front, roof and latch over the finished cage, so these are drawn at the size that they have there.
  parts.map((one, n) => [
    picture(image(3, `item_${n}`), in_hand(one)),
    picture(image(3, `item_${n}_bg`), plate(one.size)),
  ]),
  picture(image(3, 'item_9_0'), in_hand(parts[9])),
  picture(image(3, 'zashelka_petlia'), in_hand(parts[10])),
];
