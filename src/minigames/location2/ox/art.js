// The ox: strong before the plough, tired and thirsty at the end of a row, content in its shed.
import { box, darker, gradient, icon, line, scene, shape, skeleton } from '#workshop';
import {
  adding,
  also,
  animals,
  arc,
  call,
  chew,
  eat,
  film,
  four_legged,
  idle,
  into,
  joy,
  puppet,
  stage,
  wave,
  walk,
} from '#puppets';

/// Yoke and plough. The share cuts 220 behind and 70 below the origin, which is the ox's middle, at the scale below.
const scale = 2.05;
function ploughing(figure) {
  const [x, y] = figure.bones.torso.at,
    [nx, ny] = figure.bones.neck.at,
    share = [220 / scale, -2];
  const yoke = shape(
    `M${nx - 30} ${ny - 26} C${nx - 4} ${ny - 52} ${nx + 22} ${ny - 50} ${nx + 30} ${ny - 30} L${nx + 22} ${ny - 22} C${nx + 10} ${ny - 36} ${nx - 4} ${ny - 36} ${nx - 22} ${ny - 16}Z`,
    '#8a5a34',
    { stroke: '#6a4325', 'stroke-width': 2 },
  );
  const plough =
    line(`M${nx + 20} ${ny - 20} L${share[0] - 14} ${share[1] - 26}`, '#a36a38', 8) +
    line(
      `M${share[0] - 18} ${share[1] - 26} L${share[0] + 34} ${share[1] - 78} M${share[0] - 12} ${share[1] - 30} L${share[0] + 2} ${share[1] - 4}`,
      '#8a5a34',
      9,
    ) +
    line(`M${share[0] + 30} ${share[1] - 80} h15`, '#6a4325', 8) +
    shape(
      `M${share[0] - 22} ${share[1] - 20} L${share[0] + 16} ${share[1] - 14} L${share[0] - 2} ${share[1] + 8} Q${share[0] - 22} ${share[1] + 2} ${share[0] - 22} ${share[1] - 20}Z`,
      gradient(['#d2dde4', '#8fa1ae']),
      { stroke: '#71838f', 'stroke-width': 2 },
    );
  return adding(figure, 'body', [
    { slot: 'plough', bone: 'whole', svg: plough },
    { slot: 'yoke', bone: 'neck', svg: yoke },
  ]);
}
const pull = also(walk({ speed: 7 }), { head: { move: [0, 8] }, body: { turn: -2 } });
const tired = {
  frames: 120,
  pose: t => ({
    torso: { scale: [1 + 0.012 * wave(t, 3), 1 + 0.04 * wave(t, 3)] },
    body: { move: [0, 5] },
    head: { move: [0, 22 + 4 * wave(t, 3)], turn: 4 * wave(t) },
    ear_left: { turn: -24 },
    ear_right: { turn: 24 },
    show: { lids: 'half', mouth: 'open' },
  }),
};
const drinking = {
  frames: 120,
  every: 2,
  pose: t => ({
    head: { move: [0, 26 * arc(t) + 2 * wave(t, 8)] },
    muzzle: { scale: [1, 1 + 0.05 * wave(t, 8)] },
    tail: { turn: 14 * wave(t, 3) },
    show: { lids: 'happy', mouth: t > 0.85 ? 'laugh' : 'open' },
  }),
};
const field_ox = puppet('ox', 'front', {
  scale,
  size: [900, 440],
  origin: [330, 220],
  feet: [330, 294],
  dress: ploughing,
  motions: {
    action: pull,
    action_0: into(pull, 18),
    idle: idle(),
    idle_1: into(idle(), 18),
    ustal: tired,
    ustal_0: into(tired, 24),
    piet_1: drinking,
  },
});

// --- in its shed ---------------------------------------------------------------------------------------------------
const boards = (from, to, top, foot, color) =>
  Array.from({ length: Math.ceil((to - from) / 44) }, (_, n) =>
    box(from + n * 44, top, Math.min(42, to - from - n * 44), foot - top, n % 2 ? color : darker(color, 0.05), {
      round: 3,
    }),
  ).join('');
const stall =
  box(-226, -176, 452, 372, '#6f4a32', { round: 14 }) +
  boards(-214, 214, -160, 150, '#8f6342') +
  box(-214, 120, 428, 66, gradient(['#e6c474', '#d3aa55']));
const frame =
  shape('M-240 -150 L0 -214 L240 -150 L240 -122 L0 -186 L-240 -122Z', gradient(['#e8685c', '#c94a40']), {
    stroke: '#a93a32',
    'stroke-width': 3,
  }) +
  [-232, 206].map(x => box(x, -136, 26, 336, gradient(['#b5805a', '#9a6842'], 90), { round: 5 })).join('') +
  [108, 150].map(y => box(-210, y, 420, 20, '#c99565', { round: 8, stroke: '#9a6842', 'stroke-width': 2 })).join('');
const shed = stage({
  size: [480, 440],
  origin: [0, 0],
  acts: { idle: 180, action: 180 },
  cast: [
    { name: 'stall', svg: stall },
    {
      name: 'ox',
      at: [34, 172],
      scale: 1.42,
      figure: four_legged(animals.ox),
      does: {
        idle: idle(),
        action: [
          [90, chew({ frames: 90, chews: 5 })],
          [90, call({ frames: 90 })],
        ],
      },
    },
    { name: 'front', svg: frame },
  ],
});

export default [
  skeleton('games/tesk_2/ox/mini1/ox.json', field_ox),
  skeleton('games/tesk_2/ox/mini3/hlev.json', { ...shed, corner: [-240, -220] }),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('field sun clouds trees barn_house'),
    figure: four_legged(animals.ox),
    head: 126,
    reach: 78,
    scale: 1.55,
    treat: icon('sheaf-of-rice', { at: [0, -40], size: 90 }),
    moves: { come: walk({ speed: 4.8 }), greet: call(), wait: idle(), eat: eat(), joy: joy() },
  }),
];
