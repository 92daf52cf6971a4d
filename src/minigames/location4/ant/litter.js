// The litter in the ants' sand, and the tweezers that take it out.
import { circle, gradient, line, oval, picture, place, shape, skeleton } from '#workshop';
import { ant, ant_colors, pieces, still } from '#puppets';

/// Tweezers whose tips meet at (0, 0), with their upper end at (-15, -365); each thing that they can hold is a skin.
const peel_way = 'M0 -16 Q-3 -2 -22 10 M0 -16 Q3 0 1 18 M0 -16 Q6 -4 23 9';
const banana_peel =
  line(peel_way, '#b98a1e', 14) +
  line(peel_way, '#ffd84a', 10) +
  line('M-6 0 L-19 8 M1 4 V15 M7 -1 L20 7', '#fff6cf', 3.5) +
  line('M0 -15 V-23', '#8a6420', 7);
/// An empty wrapper, its paper flat and torn.
const wrapper = place(
  shape(
    'M-12 -9 L-24 -14 L-21 0 L-25 13 L-12 8 L-4 13 L2 7 L11 12 L13 7 L25 13 L21 0 L24 -13 L12 -8 L4 -3 L-3 -11Z',
    '#8fd0f2',
    {
      stroke: '#4c9ccb',
      'stroke-width': 2,
      'stroke-linejoin': 'round',
    },
  ) + line('M-8 -6 L-4 8 M4 0 L6 8', '#ffffff', 3.5),
  { turn: -12 },
);
const rim = { stroke: '#c9a86a', 'stroke-width': 2, 'stroke-linejoin': 'round' };
/// An apple core, red only where nobody has bitten.
const apple_core = place(
  shape('M-13 -16 Q0 -10 13 -16 C6 -6 6 6 13 16 Q0 22 -13 16 C-6 6 -6 -6 -13 -16Z', '#fff0c4', rim) +
    shape('M-14 -17 Q0 -25 14 -17 Q0 -9 -14 -17Z M-14 17 Q0 25 14 17 Q0 11 -14 17Z', '#e2503f') +
    line('M0 -20 Q1 -27 6 -29', '#7d5632', 4) +
    [-3, 4].map(x => oval(x, x, 2, 3.6, '#6b4a30')).join(''),
  { turn: 24 },
);
const fish_bone = place(
  line('M-18 0 H16 M-10 -9 V9 M-3 -10 V10 M4 -8 V8', '#b9c4cc', 6.5) +
    line('M-18 0 H16 M-10 -9 V9 M-3 -10 V10 M4 -8 V8', '#ffffff', 3.6) +
    shape('M10 -9 Q25 -8 25 2 Q20 10 10 9Z M-17 0 L-26 -9 L-24 0 L-26 9Z', '#ffffff', {
      stroke: '#b9c4cc',
      'stroke-width': 2,
      'stroke-linejoin': 'round',
    }) +
    circle(17, -1, 2.4, '#52606b'),
  { turn: -14 },
);
const litter = [
  apple_core,
  shape('M-20 -8 L-8 -20 L6 -16 L18 -20 L22 -2 L14 8 L18 18 L0 20 L-16 16 L-22 4Z', '#fffef6', {
    stroke: '#c9c2ac',
    'stroke-width': 2,
    'stroke-linejoin': 'round',
  }) + line('M-12 -4 L0 -8 L8 2 M-6 10 L4 6 L12 10', '#d8d2be', 2.5),
  fish_bone,
  banana_peel,
  wrapper,
];
function tweezers() {
  const arm = side =>
    shape(
      `M0 2 C${side * 16} -80 ${side * 26} -220 -10 -365 L-20 -365 C${side * 26 - 14} -220 ${side * 8 - 6} -90 0 2Z`,
      gradient(['#e3ebf1', '#a9bac8']),
      { stroke: '#7d90a0', 'stroke-width': 3, 'stroke-linejoin': 'round' },
    );
  const small = still(ant({ ...ant_colors.red, skull: 48 }), [66, 56]),
    held = {
      ...Object.fromEntries(litter.map((svg, n) => [`garbage${n + 1}`, place(svg, { at: [0, 4] })])),
      ant: place(small, { at: [-33, -16] }),
      ant1: place(small, { at: [33, -16], mirror: true }),
    };
  const grip = keys => ({
      left: { turn: keys.map(([frame, angle]) => [frame, angle, 'smooth']) },
      right: { turn: keys.map(([frame, angle]) => [frame, -angle, 'smooth']) },
    }),
    top = [-15, -365];
  return pieces({
    size: [70, 380],
    origin: [0, 0],
    corner: [-45, -372],
    canvas: [-80, -385, 160, 440],
    pieces: { left: { svg: arm(-1), at: top }, right: { svg: arm(1), at: top } },
    bones: { held: { at: [0, 0] } },
    parts: Object.entries(held).map(([skin, svg]) => ({ slot: 'held', bone: 'held', svg, skin })),
    animations: {
      pick_up: {
        frames: 24,
        moves: grip([
          [0, 5],
          [10, 0],
          [24, 0],
        ]),
      },
      pick_down: {
        frames: 24,
        moves: grip([
          [0, 0],
          [10, 0],
          [18, 5],
          [24, 5],
        ]),
      },
    },
  });
}

const folder = 'games/tesk_4/ant/mini1/';
export const litter_game = [
  skeleton(`${folder}pincet.json`, tweezers()),
  litter.map((art, n) =>
    picture(`${folder}garbage_${n}.png`, {
      size: 64,
      origin: [32, 43],
      art: place(art, { at: [32, 32] }),
      rim: [2, '#9a6a3a'],
    }),
  ),
];
