// Things made of ostrich feathers: a boa, a handbag and a fan. The child puts the feathers on and colours them.
import {
  backdrop,
  box,
  circle,
  gradient,
  inked,
  line,
  outline,
  oval,
  picture,
  place,
  props,
  rows,
  scene,
  shape,
  skeleton,
} from '#workshop';
import { alive, bird, birds, looks, wave } from '#puppets';
import { gladness, onlooker } from '../cheer.js';

const folder = 'games/ostrich/mini3/sprites/';
const thing = (name, size, art) =>
  picture(`${folder}${name}.png`, { size, art: place(art, { at: [size[0] / 2, size[1] / 2] }) });

/// White, so that it can take any colour.
const plume = props.plume('#ffffff', '#a99bb5');
/// The place of a missing plume: white like those in the basket, in a golden outline.
const gap = outline(place(props.plume('#fffbe8', '#f0a01e'), { scale: 0.94 }), 5, '#ffb52e');

// --- what they are put on ----------------------------------------------------------------------------------------------
/// A tuft of down, with barbs on all sides.
const barbs = Array.from({ length: 11 }, (_, n) => {
  const [x, y] = [Math.cos((n * Math.PI) / 5.5), Math.sin((n * Math.PI) / 5.5)];
  return `M0 0 Q${x * 20 - y * 8} ${y * 20 + x * 8} ${x * 30} ${y * 30}`;
}).join(' ');
const tuft = line(barbs, '#5fb5b0', 13) + line(barbs, '#93d9d2', 8) + line(barbs, '#d8f5f1', 2);
/// The boa hangs in bows from her neck over both raised wings, and swings out at its ends.
const ribbon = [
  rows([-112, 124], [-78, 86], [-184, 4], [-132, -62]),
  rows([-132, -62], [-106, -112], [-54, -116], [-16, -84]),
  rows([-16, -84], [30, -54], [66, -124], [116, -86]),
  rows([116, -86], [178, -40], [108, 34], [160, 92]),
];
const steps = 8;
const fluff = ribbon.flatMap((curve, part) =>
  Array.from({ length: steps }, (_, n) => {
    const t = n / steps;
    const share = [(1 - t) ** 3, 3 * t * (1 - t) ** 2, 3 * t * t * (1 - t), t ** 3];
    const [x, y] = [0, 1].map(axis => curve.reduce((sum, point, k) => sum + share[k] * point[axis], 0));
    const full = Math.sin((Math.PI * (part + t + 0.7)) / 5.2); // thin towards the ends
    return place(tuft, { at: [x, y], turn: (n + part) * 77, scale: 0.4 + 0.62 * full + (n % 2) * 0.1 });
  }),
);
const boa = inked(fluff.join(''));
/// Around her neck the boa lies in front of her.
const round_neck = inked(
  rows([-66, -84], [-46, -72], [-24, -63], [0, -60], [24, -63], [46, -72], [66, -84])
    .map((at, n) => place(tuft, { at, turn: n * 77, scale: 0.78 }))
    .join(''),
);
/// Elsewhere she is in front of its feathers, on a stool that lifts her shoulders up to it. It has wheels to roll in on.
const stool =
  inked(
    shape('M-70 60 H70 L80 150 Q0 164 -80 150Z', gradient(['#eec086', '#c98f50'])) +
      line('M-36 74 L-42 150 M0 76 V154 M36 74 L42 150', '#a8743f', 4) +
      oval(0, 58, 76, 17, '#f8dcb0'),
  ) +
  [-54, 54]
    .map(x => circle(x, 158, 13, '#f47f8c', { stroke: '#b2486a', 'stroke-width': 4 }) + circle(x, 158, 4, '#ffe27a'))
    .join('');
/// She holds it out on her wings, whatever else she does.
const out = (t, turn) => ({ turn: turn + 2 * wave(t), scale: [1.5, 1.25] });
const shows = ({ pose, ...motion }) => ({
  ...motion,
  pose: (t, rig, frame) => {
    const { body, wing_near, wing_far, ...rest } = pose(t, rig, frame);
    return { ...rest, wing_near: out(t, -92), wing_far: out(t, 92) };
  },
});
const on_stool = svg => place(svg, { at: [0, -60 / 1.1], scale: 1 / 1.1 });
const lady = {
  ...alive(bird(looks.ostrich, 'upright'), {
    scale: 1.1,
    size: [320, 450],
    origin: [160, 262],
    feet: [160, 322],
    motions: {
      idle: shows(birds.idle()),
      ...Object.fromEntries(Object.entries(gladness).map(([name, motion]) => [name, shows(motion)])),
    },
    dress: ({ parts, ...figure }) => ({
      ...figure,
      parts: [
        { slot: 'stool', bone: 'root', svg: on_stool(stool) },
        ...parts.filter(({ slot }) => slot !== 'shadow'),
        { slot: 'boa', bone: 'body', svg: on_stool(round_neck) },
      ],
    }),
  }),
  canvas: [0, 0, 320, 450], // stool and wheels reach below her
};

const leather = { stroke: '#8a3f2e', 'stroke-width': 4, 'stroke-linejoin': 'round' };
const handbag =
  line('M-92 -14 C-96 -140 122 -140 122 -14', '#8a3f2e', 22) +
  line('M-92 -14 C-96 -140 122 -140 122 -14', '#e58a5c', 14) +
  shape(
    'M-118 -16 H148 C176 40 186 96 160 122 Q140 140 15 140 Q-110 140 -130 122 C-156 96 -146 40 -118 -16Z',
    gradient(['#f2a878', '#d9704a']),
    leather,
  );
const crossbar =
  box(-140, -14, 280, 28, gradient(['#ffe28a', '#e9b23c']), { round: 14, stroke: '#b07d1e', 'stroke-width': 3.5 }) +
  line('M-122 -5 H122', '#fff6cf', 4, { opacity: 0.8 });

const sticks = [-66, -44, -22, 0, 22, 44, 66];
const fan =
  sticks.map(turn => place(line('M0 0 V-132', '#8a5a34', 15) + line('M0 0 V-130', '#e3b27c', 9), { turn })).join('') +
  shape('M-112 -50 A122 122 0 0 1 112 -50 L66 -30 A74 74 0 0 0 -66 -30Z', gradient(['#f7a8bf', '#e2708f']), {
    stroke: '#b2486a',
    'stroke-width': 4,
    'stroke-linejoin': 'round',
  }) +
  circle(0, 0, 17, '#ffd34d', { stroke: '#c98f22', 'stroke-width': 4 });
/// A bow where something ends or is held together.
const ball = inked(
  [-1, 1]
    .map(x => shape(`M0 0 C${x * 8} -24 ${x * 27} -24 ${x * 27} -4 C${x * 27} 18 ${x * 10} 16 0 0Z`, '#f7a8bf'))
    .join('') + circle(0, 0, 8, '#e2708f'),
);

// --- the palette: the game counts on a swatch every 65 units -------------------------------------------------------------
const colors = ['#fddd18', '#3d95e9', '#a8dd20', '#cc3333', '#f77c14', '#8f8f8f'];
const palette =
  box(-41, -202, 82, 404, gradient(['#f2d3a4', '#d9a868']), { round: 34, stroke: '#a9743c', 'stroke-width': 5 }) +
  colors
    .map(
      (color, n) =>
        circle(0, -163 + 65 * n, 25, color, { stroke: '#ffffff', 'stroke-width': 4 }) +
        oval(-8, -172 + 65 * n, 8, 5, '#ffffff', { opacity: 0.55 }),
    )
    .join('');
/// A basket full of plumes, of which the one in front can be taken.
const basket_back =
  oval(0, 0, 92, 20, '#c58747') +
  oval(0, 2, 82, 15, '#7a4f2a') +
  [-30, 30, -16, 16]
    .map(turn => place(plume, { at: [turn * 1.7, -34 - (30 - Math.abs(turn)) * 0.7], turn, scale: 0.8 }))
    .join('');
const ring = circle(0, 0, 30, null, { stroke: '#5a3a1c', 'stroke-width': 6 });

export const crafts_game = [
  backdrop('games/ostrich/rm_ostrich_game3.png', scene('room window mirror@868', { horizon: 380, land: 'hills' })),
  thing('feather', [104, 164], plume),
  thing('feather_gap', [104, 164], gap),
  thing('boa', [400, 300], boa),
  skeleton(`${folder}boa_lady.json`, lady),
  skeleton(
    `${folder}onlooker.json`,
    onlooker(bird(looks.ostrich_chick, 'upright'), { lowest: -84, rests: birds.idle(), scale: 0.62 }),
  ),
  thing('women_bag', [380, 290], handbag),
  thing('crossbar_bag', [290, 36], crossbar),
  thing('fan', [290, 290], fan),
  thing('boa_ball', [60, 60], ball),
  thing('palette', [92, 414], palette),
  thing('outline', [70, 70], ring),
  thing('basket_osrt_3', [220, 130], place(props.basket_front(186, '#d99a55', 112), { at: [0, 58] })),
  thing('basket_osrt_3_back', [220, 200], place(basket_back, { at: [0, 75] })),
];
