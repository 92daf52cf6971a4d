// The pig in all its states: clean, muddy, wallowing in a puddle, swimming in foam.
import { circle, oval, place, rows, shape } from '#workshop';
import {
  adding,
  also,
  animate,
  arc,
  between,
  blinking,
  chew,
  four_legged,
  animals,
  idle,
  joy,
  jump,
  placed,
  puppet,
  run,
  swim,
  together,
  walk,
} from '#puppets';

const mud = '#8a5a34';
const wet_mud = '#a06c41';
const scale = 0.66;

/// Mud on flanks, face and legs, in slots that stay empty until a motion shows them.
function muddied(figure) {
  const at = bone => figure.bones[bone].at;
  const hidden = (slot, bone, svg) => ({ slot, bone, svg, at_rest: false });
  const [x, y] = at('torso');
  const [hx, hy] = at('look');
  const front = figure.rig.ahead < 0;
  const flank =
    shape(
      `M${x - 78} ${y + 8} C${x - 60} ${y - 6} ${x - 52} ${y + 22} ${x - 34} ${y + 14} ` +
        `C${x - 18} ${y + 2} ${x - 6} ${y + 26} ${x + 12} ${y + 16} ` +
        `C${x + 28} ${y + 4} ${x + 40} ${y + 24} ${x + 54} ${y + 10} ` +
        `C${x + 66} ${y} ${x + 74} ${y + 10} ${x + 76} ${y + 14} ` +
        `C${x + 70} ${y + 40} ${x + 44} ${y + 47} ${x + 8} ${y + 50} ` +
        `C${x - 40} ${y + 59} ${x - 74} ${y + 50} ${x - 78} ${y + 8}Z`,
      mud,
    ) +
    rows([-30, -28, 11, 8], [18, -34, 14, 9], [50, -18, 8, 10], [-4, -12, 6, 5])
      .map(([dx, dy, rx, ry]) => oval(x + dx, y + dy, rx, ry, mud))
      .join('') +
    oval(x - 20, y + 32, 16, 6, wet_mud) +
    oval(x + 30, y + 30, 12, 5, wet_mud);
  const face = front
    ? rows([-34, 22, 10, 8], [30, 18, 13, 9], [12, -32, 10, 7], [-14, -34, 6, 4], [22, 30, 6, 5])
    : rows([-16, -14, 14, 10], [14, 12, 16, 11], [4, -32, 8, 5]);
  // Around the ankles, up to the round end of the thigh.
  const legs = Object.keys(figure.rig.legs).map(name => {
    const [lx, knee] = at(`${name}_shin`);
    const [, ankle] = at(`${name}_foot`);
    return [
      `${name}_foot_over`,
      hidden(
        `mud_${name}`,
        `${name}_shin`,
        shape(
          `M${lx - 12.5} ${knee + 2} V${ankle - 1} q0 5 5 5 h15 q5 0 5 -5 V${knee + 2} A12.5 11 0 0 1 ${lx - 12.5} ${knee + 2}Z`,
          name.endsWith('far') ? '#73482a' : mud,
        ),
      ),
    ];
  });
  const painted = adding(adding(figure, 'body', [hidden('mud_flank', 'torso', figure.on_trunk(flank))]), 'skull', [
    hidden('mud_face', 'head', face.map(([dx, dy, rx, ry]) => oval(hx + dx, hy + dy, rx, ry, mud)).join('')),
  ]);
  return legs.reduce((sum, [after, part]) => adding(sum, after, [part]), painted);
}
const all_mud = Object.fromEntries(
  ['flank', 'face', 'front_near', 'front_far', 'hind_near', 'hind_far'].map(part => [`mud_${part}`, `mud_${part}`]),
);

export const in_mud = motion => also(motion, { show: all_mud });

/// The game raises it as well, and lands it when this ends.
const leap = jump({ frames: 40, height: 0, face: { mouth: 'laugh' } });
const on_foot = { Idle: idle(), Walk: walk({ speed: 2.5 }), Run: run({ speed: 3.9 }), Leap: leap };
const muddy = {
  IdleGraz: in_mud(idle()),
  WalkGraz: in_mud(walk({ speed: 2.5 })),
  RunGraz: in_mud(run({ speed: 3.9 })),
  LeapGraz: in_mud(leap),
};
/// The food in the tub is lower than a pig's snout gets on the grass, so it leans over the rim. It munches there and looks
/// up now and then.
const at_the_tub = also(chew({ frames: 72, chews: 6, lids: null }), (t, { ahead }) => {
  const up = arc(between(t, 0.7, 1));
  const down = 1 - 0.8 * up;
  return {
    body: { turn: ahead * 13 * down, move: [ahead * 6 * down, 4 * down] },
    neck: { move: [-ahead * 6 * down, 36 * down] },
    head: { turn: ahead * 6 * down, move: [ahead * 24 * down, 24 * down] },
    show: up > 0.3 ? { lids: 'happy' } : {},
  };
});

export const front = () =>
  puppet('pig', 'front', { scale, dress: muddied, motions: { ...on_foot, Eat: at_the_tub, ...muddy } });
export const back = () => puppet('pig', 'back', { scale, dress: muddied, motions: { ...on_foot, ...muddy } });

/// A ring of mud or foam in front hides what is under the surface; it bobs against the pig. When that hops, its legs show.
function bathing(seen, slot, surface, extra = figure => figure) {
  const pig = muddied(four_legged(animals.pig, seen));
  const { parts } = pig;
  return extra({
    ...pig,
    bones: { ...pig.bones, [slot]: { at: [0, -34] } },
    parts: [...parts.filter(part => part.slot !== 'shadow'), { slot, bone: slot, svg: surface }],
    rig: { ...pig.rig, legs: {} },
  });
}
const bob = (t, height, depth = 22) => ({ whole: { move: [0, depth + height * Math.sin(2 * Math.PI * t)] } });
/// Short enough to stay under the surface; the game stretches them when the pig hops.
const drawn_up = Object.fromEntries(
  ['front_near', 'front_far', 'hind_near', 'hind_far'].map(leg => [leg, { scale: [1, 0.4] }]),
);

const slosh = (color, light) =>
  shape(
    'M-104 -24 C-96 -44 -76 -30 -62 -36 C-44 -44 -34 -28 -14 -34 C6 -42 20 -28 38 -36 ' +
      'C58 -44 70 -28 88 -36 C108 -40 112 -14 100 -4 C70 16 -74 16 -98 -2 ' +
      'C-108 -8 -108 -18 -104 -24Z',
    color,
  ) +
  rows([-66, -18, 16, 4], [-10, -14, 22, 4], [54, -18, 18, 4])
    .map(([x, y, rx, ry]) => oval(x, y, rx, ry, light))
    .join('');

/// Rolls about in the puddle with abandon.
const wallow = {
  frames: 60,
  every: 2,
  pose: t => ({
    ...bob(t * 2, 4),
    ...drawn_up,
    body: { turn: 9 * Math.sin(2 * Math.PI * t) },
    head: { turn: -10 * Math.sin(2 * Math.PI * t + 0.6) },
    tail: { turn: 24 * Math.sin(6 * Math.PI * t) },
    mud: { scale: [1 + 0.03 * Math.sin(4 * Math.PI * t), 1 + 0.08 * Math.sin(4 * Math.PI * t + 1)] },
    drops: { move: [0, -26 * Math.sin(Math.PI * ((t * 2) % 1))], scale: [0.7 + 0.5 * ((t * 2) % 1), 1] },
    show: { lids: 'happy', mouth: 'laugh', ...all_mud },
  }),
};
export const wallowing = () =>
  placed(
    animate(
      bathing('front', 'mud', slosh(mud, wet_mud), figure => ({
        ...figure,
        bones: { ...figure.bones, drops: { at: [0, -30] } },
        parts: [
          {
            slot: 'drops',
            bone: 'drops',
            svg: rows([-88, -52, 6], [-70, -70, 4], [84, -58, 6], [98, -40, 4], [66, -74, 3.5])
              .map(([x, y, r]) => circle(x, y, r, mud))
              .join(''),
          },
          ...figure.parts,
        ],
      })),
      { Swim: wallow },
    ),
    { scale, at: [0, 0] },
  );

const puff = (x, y, r) => circle(x, y, r + 1, '#cfe9f7') + circle(x, y, r, '#ffffff');
const foam =
  shape('M-104 -20 C-60 -40 60 -40 104 -20 C100 8 -100 8 -104 -20Z', '#8fd3f5') +
  [
    [-92, -20, 13],
    [92, -20, 13],
    [-72, -14, 16],
    [72, -14, 16],
    [-46, -8, 17],
    [46, -8, 17],
    [-16, -5, 19],
    [18, -5, 18],
  ]
    .map(([x, y, r]) => puff(x, y, r))
    .join('');
const foam_hat = figure => {
  const [x, y] = figure.bones.look.at;
  return {
    ...figure,
    parts: [
      ...figure.parts,
      {
        slot: 'foam_hat',
        bone: 'head',
        svg: place([puff(-16, -44, 11), puff(16, -44, 11), puff(0, -50, 14), puff(6, -64, 8)].join(''), { at: [x, y] }),
      },
    ],
  };
};
const paddle = (speed, face) => ({
  frames: speed,
  pose: (t, rig, frame) =>
    together(
      swim().pose(t, rig, frame),
      bob(t, 3, 12),
      drawn_up,
      { foam: { scale: [1 + 0.02 * Math.sin(2 * Math.PI * t), 1 + 0.06 * Math.sin(2 * Math.PI * t + 2)] }, show: face },
      blinking(frame, speed * 0.5),
    ),
});
const swimming = seen => {
  const paces = { Idle: paddle(90, {}), Walk: paddle(60, { mouth: 'laugh' }) };
  return placed(
    animate(bathing(seen, 'foam', foam, foam_hat), {
      ...paces,
      IdleGraz: in_mud(paces.Idle),
      WalkGraz: in_mud(paces.Walk),
    }),
    { scale, at: [0, 0] },
  );
};
export const swimming_front = () => swimming('front');
export const swimming_back = () => swimming('back');

/// For the film: clean at first, muddy once it jumps about in the puddle.
export const film_pig = () => muddied(four_legged(animals.pig));
export const muddy_joy = in_mud(joy());
