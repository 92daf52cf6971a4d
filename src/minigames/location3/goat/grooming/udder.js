// The goat close up, her udder in three looks, and the tools that wash and cream it, all in the room's coordinates.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  gradient,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
  things,
} from '#workshop';
import { animals, animate, head, idle, together } from '#puppets';

const stage = { size: [1024, 575], origin: [512, 287.5], canvas: [-200, -270, 1424, 1110] };

// --- the udder: clean, muddy, creamed --------------------------------------------------------------------------------
const bag = 'M306 60 C286 190 318 276 380 274 Q432 262 480 274 C542 276 574 190 554 60Z';
const teat = (x, top) =>
  `M${x - 22} ${top} C${x - 20} 290 ${x - 14} 318 ${x} 318 C${x + 14} 318 ${x + 20} 290 ${x + 22} ${top}Z`;
/// A splash of mud with drops around it.
const splash =
  [
    [0, 0, 26],
    [-26, -4, 17],
    [24, 6, 18],
    [-8, -24, 13],
    [20, -18, 13],
    [-14, 22, 14],
    [-54, -16, 6],
    [30, -40, 5],
    [54, -6, 5],
    [-22, 40, 6],
  ]
    .map(([x, y, r]) => circle(x, y, r, '#8a5f38'))
    .join('') + line('M-22 -4 q8 -12 22 -10', '#b98a5c', 5);
const looks = {
  default: { color: '#f9b9b4', marks: oval(370, 180, 26, 40, '#ffffff', { opacity: 0.35 }) },
  mud: {
    color: '#f9b9b4',
    marks: [
      [368, 176, 1.05, 10],
      [492, 160, 0.95, 150],
      [440, 228, 0.9, 60],
    ]
      .map(([x, y, scale, turn]) => place(splash, { at: [x, y], scale, turn }))
      .join(''),
  },
  skin: {
    color: '#fffdf6',
    marks: line('M340 190 q30 -26 60 0 t60 0 t60 0 M352 230 q26 -22 52 0 t52 0 t52 0', '#e3ecf5', 9),
  },
};
const edge = color => ({ stroke: darker(color, 0.2), 'stroke-width': 4 });
const udder_parts = Object.entries(looks).flatMap(([skin, { color, marks }]) => {
  const worn = skin === 'default' ? {} : { skin };
  const top = skin === 'default' ? 244 : 270; // when half wiped, they must not show through the bag
  return [
    { slot: 'teat_left', bone: 'teat_left', svg: shape(teat(379, top), color, edge(color)), ...worn },
    { slot: 'teat_right', bone: 'teat_right', svg: shape(teat(479, top), color, edge(color)), ...worn },
    { slot: 'vimia', bone: 'vimia_3', svg: shape(bag, color, edge(color)) + marks, ...worn },
  ];
});
const jet = x => line(`M${x} 312 V408`, '#ffffff', 8);

const sway = {
  frames: 150,
  bones: {
    vimia_1: {
      move: [
        [0, 0, 0, 'smooth'],
        [75, 0, 5, 'smooth'],
        [150, 0, 0],
      ],
    },
    vimia_3: {
      move: [
        [0, 0, 0, 'smooth'],
        [40, 4, 0, 'smooth'],
        [110, -4, 0, 'smooth'],
        [150, 0, 0],
      ],
    },
  },
};
const squeezed = side => ({
  frames: 34,
  bones: {
    [`teat_${side}`]: {
      scale: [
        [0, 1, 1, 'smooth'],
        [9, 0.74, 1.16, 'smooth'],
        [22, 1.06, 0.96, 'smooth'],
        [34, 1, 1],
      ],
    },
  },
  slots: {
    [`jet_${side}`]: {
      attachment: [
        [0, null],
        [7, `jet_${side}`],
        [22, null],
      ],
    },
  },
});
const udder = {
  ...stage,
  bones: {
    vimia_1: { at: [432, 90] },
    vimia_3: { parent: 'vimia_1', at: [432, 150] },
    teat_left: { parent: 'vimia_3', at: [379, 246] },
    teat_right: { parent: 'vimia_3', at: [479, 246] },
  },
  parts: [
    { slot: 'jet_left', bone: 'root', svg: jet(381), at_rest: false },
    { slot: 'jet_right', bone: 'root', svg: jet(477), at_rest: false },
    ...udder_parts,
  ],
  animations: { action_0: sway, action_0_1: squeezed('left'), action_1: { frames: 60 }, action_1_1: squeezed('right') },
};

// --- the goat --------------------------------------------------------------------------------------------------------
const { skin, shade, legs } = animals.goat;
/// A leg from the trunk, into which it blends, down to the cloven hoof; a hind leg has a full thigh and a hock.
const far_fore = 'M-34 220 L-28 296 Q-34 318 -27 336 L-22 456 H22 L27 336 Q34 318 28 296 L34 220';
const hind = 'M-62 70 C-70 180 -44 230 -16 300 Q-14 340 -16 456 H27 Q28 380 42 318 C60 240 104 180 108 40';
/// The near foreleg comes out of the chest, below the neck.
const near_fore =
  'M-34 262 C-32 276 -30 284 -28 296 Q-34 318 -27 336 L-22 456 H22 L27 336 Q34 318 28 296 C36 220 58 170 62 60';
const leg = (x, path, color, up = 0) =>
  place(
    shape(path, color) + // without a contour, so that the light takes leg and trunk for one body
      line(path, darker(color, 0.2), 4) +
      shape('M-22 452 H28 L34 500 H-28Z', legs.hoof, {
        stroke: legs.hoof,
        'stroke-width': 8,
        'stroke-linejoin': 'round',
      }) +
      line('M3 470 V500', darker(legs.hoof, 0.3), 4),
    { at: [x, -up] },
  );
/// The neck rises from the chest to the head.
const trunk =
  'M330 -140 C250 -110 172 -40 160 60 C150 120 152 170 146 206 C142 226 144 240 154 250 C172 264 202 270 226 272 ' +
  'C268 268 312 208 330 176 C344 148 360 138 400 134 C440 118 560 120 640 130 C770 130 862 60 854 -140Z';
/// What can be seen of the neck below her chin, and the collar from one side of it to the other.
const neck = 'M152 140 C152 170 150 190 144 206 L134 300 H262 C262 250 240 210 240 140Z';
const around_neck = 'M124 178 Q194 262 262 178';
const collar =
  line('M240 140 C240 200 258 226 260 262', darker(skin, 0.2), 4) +
  clip(
    neck,
    place(line(around_neck, darker(skin, 0.1), 18), { at: [0, 6] }) +
      line(around_neck, '#a83c30', 24) +
      line(around_neck, '#e2604a', 17),
  ) +
  circle(218, 240, 17, '#ffcf4d', edge('#ffcf4d')) +
  line('M208 244 H228', darker('#ffcf4d', 0.4), 4);
const face = head({ ...animals.goat, head: { ...animals.goat.head, size: 1.6 } }, [190, 132], [208, 78], 'front');
const goat = {
  ...stage,
  bones: { torso: { at: [460, 0] }, tail: { at: [820, -10] }, neck: { at: [200, 0] }, ...face.bones },
  parts: [
    { slot: 'shadow', bone: 'root', svg: oval(450, 502, 350, 22, '#22420f', { opacity: 0.2 }) },
    { slot: 'far_fore', bone: 'root', svg: leg(196, far_fore, shade, 16) },
    { slot: 'far_hind', bone: 'root', svg: leg(704, hind, shade, 16) },
    {
      slot: 'body',
      bone: 'torso',
      svg:
        shape(trunk, skin, edge(skin)) + shape('M420 -140 C420 -20 470 30 560 30 C660 30 710 -20 722 -140Z', '#b98f68'),
    },
    { slot: 'near_fore', bone: 'root', svg: leg(272, near_fore, skin) },
    { slot: 'near_hind', bone: 'root', svg: leg(634, hind, skin) },
    { slot: 'collar', bone: 'torso', svg: collar },
    ...face.parts,
  ],
  rig: { ahead: 0, step: 50 },
};
const nod = also => ({
  frames: 34,
  pose: t =>
    together({ head: { turn: 4 * Math.sin(Math.PI * t) }, show: { lids: 'happy' } }, also(Math.sin(Math.PI * t))),
});
const near_goat = animate(goat, {
  action_0: idle(),
  action_0_1: nod(t => ({ ear_left: { turn: 14 * t } })),
  action_1: { frames: 60, pose: () => ({}) },
  action_1_1: { frames: 34, pose: t => ({ ear_right: { turn: -16 * Math.sin(Math.PI * t) } }) },
});

// --- tools -----------------------------------------------------------------------------------------------------------
/// A wet cloth as it hangs over a rim: a fold behind, and the long end in front.
const rag =
  shape('M-34 -24 Q-30 -44 0 -42 Q30 -44 36 -24Z', '#4a97cc', { stroke: '#3f83b5', 'stroke-width': 3.5 }) +
  shape(
    'M-36 -26 Q0 -14 38 -26 C42 -4 38 14 44 34 Q32 28 24 35 T2 34 T-20 35 T-42 32 C-36 12 -40 -6 -36 -26Z',
    gradient(['#a4dbf9', '#5aa9de']),
    { stroke: '#3f83b5', 'stroke-width': 3.5, 'stroke-linejoin': 'round' },
  ) +
  line('M-18 -14 Q-14 8 -20 26 M4 -12 V26 M24 -14 Q20 6 26 24', '#d9f1fd', 4.5) +
  [
    [-30, 42],
    [14, 43],
  ]
    .map(([x, y]) => circle(x, y, 5, '#7fd0f4'))
    .join('');
const jar =
  box(-44, -34, 88, 76, gradient(['#ffffff', '#dfeaf5']), { round: 16, stroke: '#9fb2c6', 'stroke-width': 3.5 }) +
  oval(0, -36, 40, 13, '#fffdf6', { stroke: '#9fb2c6', 'stroke-width': 3.5 }) +
  shape('M-26 -38 Q-16 -62 4 -58 Q-2 -48 24 -40Z', '#fffdf6', { stroke: '#c9d6e3', 'stroke-width': 3 }) +
  place(things.flower(38, '#ff9fc0'), { at: [0, 40] });
const pad =
  circle(0, 0, 40, gradient(['#ffd1de', '#f79ab4']), { stroke: '#d9708f', 'stroke-width': 4 }) +
  shape('M-26 4 Q-30 -22 -4 -24 Q2 -36 14 -22 Q34 -16 26 6 Q18 24 0 18 Q-20 24 -26 4Z', '#fffdf6', {
    stroke: '#e3ecf5',
    'stroke-width': 3,
  });

/// The hoof knife lies on this shelf.
const shelf =
  [716, 826].map(x => line(`M${x} 384 V408`, '#8a5a36', 10)).join('') + props.plank(690, 366, 164, 18, '#e0ab68');

const middle = (art, size) => ({ size, art: place(art, { at: size.map(part => part / 2) }) });
const folder = 'games/goat/mini2/sprites/';
export const udder_jobs = [
  backdrop(`${folder}rm_goat_game3_0.png`, scene('stable', { horizon: 400, land: 'hills', add: shelf })),
  skeleton(`${folder}doyki.json`, udder),
  skeleton(`${folder}goat_doika.json`, near_goat),
  picture(`${folder}seno_r_0.png`, { size: [240, 110], art: place(things.hay(146), { at: [120, 104] }) }),
  picture(`${folder}vedro.png`, { size: [140, 170], art: place(props.bucket(120, '#e2604a'), { at: [70, 160] }) }),
  picture(`${folder}goat_fon_doika_02_triapka.png`, middle(rag, [146, 100])),
  picture(`${folder}krem_banka.png`, middle(jar, [110, 130])),
  picture('sprites/spr_goat_cream_pad.png', middle(pad, [90, 90])),
];
