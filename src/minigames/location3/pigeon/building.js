// The workshop, and the cage that is built in it out of eleven parts.
import { backdrop, box, circle, icon, line, oval, picture, place, props, scene, shape, skeleton } from '#workshop';
import { built, in_panel, pieces, step } from '#puppets';
import { file, image } from './pigeons.js';

const { plank, bars, barred: wall } = props;
const gate = wall(92, 116, '#f7dfb4') + circle(-26, 8, 6, '#f2c14e');
/// The front wall leaves a way in for the door.
const front =
  bars(-100, -58, -92, 92, 21) +
  bars(62, 104, -92, 92, 21) +
  bars(-38, 42, -92, -58, 20) +
  plank(-118, -104, 236, 15) +
  plank(-118, 89, 236, 15) +
  plank(-118, -104, 14, 208) +
  plank(104, -104, 14, 208) +
  plank(-48, -62, 112, 11);
const roof = props.roof(332, 96) + circle(0, -54, 9, '#ffd34d', { stroke: '#c9922a', 'stroke-width': 3 });
const latch =
  box(-13, -8, 26, 16, '#b7c2cc', { round: 5, stroke: '#77848f', 'stroke-width': 2.5 }) + circle(0, 0, 4, '#77848f');
const bowl =
  shape('M-36 -10 L36 -10 L26 18 L-26 18Z', '#6fb1f0', { stroke: '#3f7fc0', 'stroke-width': 3 }) +
  place(props.grain_in(60, '#f0c04f', 14, 'bowl'), { at: [0, -10] });
const bell = line('M0 -38 V-14', '#8a97a3', 4) + icon('bell', { size: 44, at: [0, 6] });
const parts = [
  [plank(-160, -16, 320, 32), [205, 288], [324, 36]],
  [wall(240, 204, '#f3ddb6'), [232, 164], [242, 206]],
  [wall(52, 208), [74, 172], [54, 210]],
  [wall(52, 208), [338, 172], [54, 210]],
  [front, [179, 169], [240, 212], 'stenka_pered'],
  [plank(-92, -7, 184, 14, '#b97f45'), [222, 196], [186, 16]],
  [bowl, [262, 262], [76, 50]],
  [bell, [262, 96], [50, 90]],
  [gate, [195, 206], [94, 118], 'dverza_petlia'],
  [roof, [205, 22], [340, 118], 'krisha'],
  [latch, [119, 202], [30, 20], 'zashelka_k'],
].map(([art, at, size, name]) => ({ ...step(art, at, size), name }));
const cage = built({
  size: [420, 360],
  canvas: [-40, -80, 500, 420],
  steps: parts,
  order: [1, 2, 3, 0, 5, 7, 6, 4, 8, 10, 9],
  base: oval(205, 312, 180, 16, '#22420f', { opacity: 0.2 }),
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
const window_svg =
  box(-120, -115, 240, 230, '#a9dcf7', { round: 10 }) +
  place(icon('cloud', { size: 110 }), { at: [-30, -40] }) +
  shape('M-120 60 Q-40 10 40 50 T120 40 V105 Q120 115 110 115 H-110 Q-120 115 -120 105Z', '#8fce5a') +
  box(-120, -115, 240, 230, 'none', { round: 10, stroke: '#f6e6c8', 'stroke-width': 16 }) +
  line('M0 -110 V110 M-114 0 H114', '#f6e6c8', 11) +
  plank(-130, 106, 260, 18, '#f0d9b0');

export const building_game = [
  skeleton(file(3, 'pigeons_stroitelstvo_kletki_1'), cage),
  skeleton(file(3, 'door'), door),
  skeleton(
    file(3, 'window'),
    pieces({
      size: [260, 250],
      pieces: { window: { svg: place(window_svg, { at: [130, 125] }) } },
      animations: { blink_0: {} },
    }),
  ),
  // Over the finished cage the game lays its front, roof and latch anew, so they are as large as there.
  parts.map((one, n) => picture(image(3, `item_${n}`), { size: one.size, art: in_panel(one, one.size) })),
  picture(image(3, 'item_9_0'), { size: parts[9].size, art: in_panel(parts[9], parts[9].size) }),
  picture(image(3, 'zashelka_petlia'), { size: parts[10].size, art: in_panel(parts[10], parts[10].size) }),
];
