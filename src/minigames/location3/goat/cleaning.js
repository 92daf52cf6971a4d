// Cleaning the pen: the things in the way, old hay and fresh hay, and the window through which the goat comes.
import {
  backdrop,
  box,
  clip,
  gradient,
  line,
  outline,
  oval,
  picture,
  place,
  props,
  random,
  rows,
  scene,
  shape,
  skeleton,
  things,
  unlit,
} from '#workshop';
import { animals, eat, four_legged, idle, joy, jump, stage, upper_half } from '#puppets';
import { bench } from './barn.js';

// --- the benches, and the rake ---------------------------------------------------------------------------------------
/// Drawn around (0, 0), with its teeth 120 further down.
const rake =
  line('M0 -128 V92', '#a8743f', 15) +
  line('M0 -128 V92', '#e0ab68', 9) +
  props.plank(-52, 86, 104, 18, '#e2604a', 9) +
  [-42, -21, 0, 21, 42].map(x => line(`M${x} 106 V126`, '#b97f45', 9)).join('');
const usable = {
  bench_0: [bench(196, '#e9b36b'), [260, 130]],
  bench_1: [bench(190, '#d99a5c'), [230, 130]],
  bucket: [place(props.bucket(100), { at: [0, 50] }), [140, 190]],
  raker: [rake, [140, 290]],
};

// --- hay -------------------------------------------------------------------------------------------------------------
const old = ['#9a7440', '#b08a50', '#85622f', '#a27c46'],
  fresh = ['#e8b93f', '#f5d160', '#ffe488', '#dba62f'];
/// Stiff straws pointing every way in a flat, round wisp. There are hundreds, so the pictures have no empty rim.
const wisp = (colors, width, count, seed) => {
  const next = random(`hay ${seed}`);
  return Array.from({ length: count }, (_, n) => {
    const a = next() * 2 * Math.PI,
      far = Math.sqrt(next()) * 0.27 * width,
      [x, y] = [Math.cos(a) * far, Math.sin(a) * far * 0.42],
      half = (next() > 0.5 ? 1 : -1) * (0.1 + 0.1 * next()) * width,
      rise = (next() - 0.5) * 0.22 * width;
    return line(`M${x - half} ${y + rise} L${x + half} ${y - rise}`, colors[n % 4], 2.8);
  }).join('');
};
/// Of the dirty straw, one piece in seven is a heap. The others are a few loose stalks.
const dirty_heap =
  oval(0, 16, 39, 6, '#5a3a1c', { opacity: 0.22 }) +
  shape('M-35 15 L-26 4 L-20 3 L-13 -9 L-5 -10 L2 -17 L9 -9 L15 -8 L21 2 L28 4 L36 15 Q0 23 -35 15Z', '#a5803f') +
  rows([-22, 10, 12], [-8, 4, -34], [10, 2, 32], [24, 11, -10], [0, -8, 62], [-14, -2, 58], [15, -3, -56], [2, 12, 4])
    .concat(rows([-27, 4, -42], [27, 4, 44], [-4, -9, -64], [6, 8, -24], [-10, 13, 20], [17, 14, 14], [7, -11, -40]))
    .map(([x, y, turn], n) =>
      place(line('M-12 0 H12', ['#cba55c', '#7d5d2b', '#b8924a'][n % 3], 3), { at: [x, y], turn }),
    )
    .join('');
const armful =
  shape('M-70 20 C-82 -14 -40 -34 0 -34 C40 -34 82 -14 70 20 C40 36 -40 36 -70 20Z', '#edc24e') +
  place(wisp(fresh, 170, 60, 'armful'), { at: [0, -2], scale: [1, 1.5] });

// --- the window, where the goat looks in and comes in ----------------------------------------------------------------
const [left, top, right, sill] = [152, 50, 348, 214],
  pane = `M${left} ${sill} V${top + 30} Q250 ${top - 26} ${right} ${top + 30} V${sill}Z`;
const outside = clip(
  pane,
  box(left, 0, 200, 220, gradient(['#6cc0f0', '#d8f2fc'])),
  oval(190, 236, 130, 60, '#9fd884'),
  oval(330, 240, 120, 54, '#7cc254'),
  place(things.cloud(80), { at: [296, 96] }),
);
const frame =
  shape(pane, 'none', { stroke: '#8a5a36', 'stroke-width': 18, 'stroke-linejoin': 'round' }) +
  shape(pane, 'none', { stroke: '#d9a566', 'stroke-width': 11, 'stroke-linejoin': 'round' }) +
  props.plank(left - 24, sill - 12, right - left + 48, 28, '#e9b36b', 8);
const peeps = upper_half(four_legged(animals.goat, 'upright'), -54);
const comes_in = 40; // the frame at which it has left the window
const window = stage({
  size: [1024, 575],
  acts: { idle_0: 180, idle_1: 60, action: 430 },
  cast: [
    { name: 'outside', svg: unlit(outside) },
    {
      name: 'peeper',
      figure: peeps,
      at: [250, 262],
      scale: 0.9,
      does: { idle_0: idle(), action: joy() },
      shows: {
        idle_1: [[0, 0.001]],
        action: [
          [0, 1],
          [12, 1],
          [16, 0.001],
        ],
      },
    },
    { name: 'frame', svg: frame },
    {
      name: 'goat',
      figure: four_legged(animals.goat),
      at: [610, 500],
      scale: 1.25,
      mirror: true,
      does: {
        action: [
          [14, idle()],
          [comes_in, jump({ frames: comes_in, height: 0 })],
          [130, eat()],
          [60, joy()],
        ],
      },
      goes: {
        action: [
          [0, -360, -270],
          [14, -360, -270],
          [32, -200, -300, 'smooth'],
          [14 + comes_in, 0, 0],
        ],
      },
      shows: {
        idle_0: [[0, 0.001]],
        idle_1: [[0, 0.001]],
        action: [
          [0, 0.001],
          [13, 0.001],
          [14, 0.55],
          [14 + comes_in, 1],
        ],
      },
    },
  ],
});

// --- on the walls ----------------------------------------------------------------------------------------------------
const rack =
  place(props.straws(190, 'rack', 40), { at: [0, -30], scale: [1, 1.6] }) +
  [-80, -48, -16, 16, 48, 80].map(x => line(`M${x} -34 L${x * 0.72} 54`, '#a8743f', 9)).join('') +
  props.plank(-104, -44, 208, 18, '#d9a05c') +
  props.plank(-74, 46, 148, 18, '#d9a05c');
const flower_pot =
  line('M-40 -10 L0 -62 L40 -10', '#8a6a50', 4) +
  [-34, -12, 12, 34]
    .map((x, n) =>
      place(things.flower(38, ['#ffffff', '#ff9fc0', '#ffe27a', '#c9b6ff'][n]), { at: [x * 0.9, 4], turn: x * 0.7 }),
    )
    .join('') +
  shape('M-46 0 H46 L34 44 Q0 52 -34 44Z', gradient(['#f08a62', '#d9653f']), { stroke: '#a84a2c', 'stroke-width': 3 });

const middle = (art, size) => ({ size, art: place(art, { at: size.map(part => part / 2) }) });
const folder = 'games/goat/mini3/sprites/';
export const cleaning_game = [
  backdrop('games/goat/rm_goat_game2.png', scene('barn', { horizon: 376 })),
  Object.entries(usable).map(([name, [art, size]]) => [
    picture(`${folder}${name}.png`, middle(art, size)),
    picture(`${folder}${name}_0.png`, middle(outline(art, 9, '#fff27a'), size)),
  ]),
  [6, 7, 8, 9, 10, 11].map(n => picture(`${folder}bad_hay_${n}.png`, middle(wisp(old, 78, 3, n), [84, 46]))),
  picture(`${folder}bad_hay_12.png`, middle(dirty_heap, [84, 46])),
  ['06', '07', '08', '09'].map(n =>
    picture(`${folder}goat_seno_ch${n}.png`, middle(wisp(fresh, 112, 36, n), [100, 52])),
  ),
  picture(`${folder}normal_hey.png`, middle(armful, [190, 110])),
  picture(`${folder}goat_seno_ch13_03.png`, {
    size: [230, 130],
    art: place(things.hay(166, '#e2b548'), { at: [115, 122] }),
  }),
  picture(`${folder}goat_seno_ch13_04.png`, { size: [220, 140], art: place(things.hay(176), { at: [100, 130] }) }),
  picture('games/goat/mini2/sprites/sennica.png', middle(rack, [250, 170])),
  picture('games/goat/mini2/sprites/cveti.png', middle(flower_pot, [140, 140])),
  skeleton(`${folder}goat_zahodit.json`, window),
];
