// The pig's pictures: foods and troughs, mud and sand, a bubble bath.
import {
  backdrop,
  box,
  circle,
  clip,
  darker,
  gradient,
  icon,
  lighter,
  line,
  outline,
  oval,
  picture,
  place,
  random,
  rows,
  scene,
  shape,
  skeleton,
  strip,
  things,
} from '#workshop';
import { animate, idle, puppet, through } from '#puppets';
import { clean_pig } from './film.js';
import { back, front, swimming_back, swimming_front, wallowing } from './pigs.js';

// --- feeding -------------------------------------------------------------------------------------------------------
const leaves = (x, y, color = '#5fae3c') =>
  rows([-24, -16], [-8, -24], [10, -24], [26, -14])
    .map(([dx, dy]) => line(`M${x} ${y} Q${x + dx * 0.3} ${y + dy * 0.9} ${x + dx} ${y + dy}`, color, 7))
    .join('');
const root = (color, blush) =>
  leaves(50, 34) +
  shape('M50 28 C80 24 88 54 68 74 C60 82 54 84 50 97 C46 84 40 82 32 74 C12 54 20 24 50 28Z', color) +
  shape('M50 28 C74 25 85 42 78 56 C66 42 34 42 22 56 C15 42 26 25 50 28Z', blush) +
  line('M30 48 q3 -8 10 -10', '#ffffff', 5, { opacity: 0.6 });
const head_of = (leaf, heart) =>
  rows([-26, 8, 24], [26, 8, 24], [0, 22, 26], [-14, -14, 24], [16, -14, 24])
    .map(([x, y, r]) => circle(50 + x, 54 + y, r, leaf))
    .join('') +
  rows([-15, 4, 20], [15, 4, 20], [0, -10, 21], [0, 14, 19])
    .map(([x, y, r]) => circle(50 + x, 50 + y, r, heart))
    .join('');
const cabbage =
  head_of('#7cc04a', '#a5d86e') +
  line('M50 70 V40 M50 60 L36 46 M50 60 L64 46 M50 50 L42 38 M50 50 L58 38', '#d4f0ac', 3.5);
const cauliflower =
  rows([-30, 26], [30, 26], [0, 36])
    .map(([x, y]) => oval(50 + x, 50 + y, 18, 14, '#8ecb5a'))
    .join('') +
  head_of('#ecd9ac', '#fff3d6') +
  rows([34, 38], [52, 30], [66, 42], [44, 54], [60, 58], [30, 56])
    .map(([x, y]) => circle(x, y, 5, '#e3cd9c'))
    .join('');
/// Both are drawn a little larger than their picture.
const whole = art => place(art, { at: [5, 3], scale: 0.9 });
const beet = root('#d8447e', '#b02a62');
const radish =
  leaves(50, 31) +
  shape('M50 28 C66 26 70 40 66 55 C62 72 56 82 50 98 C44 82 38 72 34 55 C30 40 34 26 50 28Z', '#fff3d6', {
    stroke: '#d9c394',
    'stroke-width': 1.5,
  }) +
  line('M38 46 h9 M53 57 h9 M41 67 h7', '#d9c394', 2.5);
/// White food needs an outline to show in a white cloud.
const pale = art => outline(art, 4, '#c08a4e');
/// In the order of the game's numbers, which the game's table of colours follows, too.
const foods = [
  { icon: 'cucumber' },
  { art: pale(root('#fff3dc', '#d98cc4')) },
  { art: pale(whole(radish)) },
  { icon: 'lemon' },
  { icon: 'broccoli' },
  { art: outline(whole(cabbage), 2, '#5c9c38') },
  { icon: 'ear-of-corn' },
  { art: pale(whole(cauliflower)) },
  { art: beet },
];

const colors = {
  white: ['#fff8e8', '#efe2c4'],
  yellow: ['#ffd23e', '#f2ac1f'],
  green: ['#8fd14f', '#5fae3c'],
  pink: ['#f27aa6', '#cf4780'],
};
/// A heap of cut food that grows from frame to frame; its foot is `foot` below the upper edge.
const heap = (width, foot, [light, dark], part) => {
  const chance = random(`heap ${light}`);
  const lumps = Array.from({ length: 60 }, () => [chance() * 2 - 1, chance() ** 1.5]);
  return lumps
    .filter(([, y]) => y <= part)
    .sort((a, b) => b[1] - a[1])
    .map(([x, y], n) => {
      const wide = Math.sqrt(1 - y * 0.85) * (width / 2 - 14);
      const at = [width / 2 + x * wide, foot - 10 - y * (foot - 22) + (1 - x * x) * 6];
      return place(
        box(-11, -8, 22, 16, n % 3 ? light : dark, { round: 6, stroke: darker(dark, 0.1), 'stroke-width': 1.2 }),
        { at, turn: n * 47 },
      );
    })
    .join('');
};
const fill = (file, [width, height], foot) =>
  Object.entries(colors).map(([name, pair]) =>
    strip(`sprites/${file}_${name}.png`, {
      size: [width, height],
      frames: [0.16, 0.45, 1].map(part => heap(width, foot, pair, part)),
    }),
  );

const plank = (path, color) =>
  shape(path, gradient([lighter(color, 0.12), color]), {
    stroke: darker(color, 0.25),
    'stroke-width': 2.5,
    'stroke-linejoin': 'round',
  });
const grain = (x, y, width) => line(`M${x} ${y} q${width / 2} 4 ${width} 0`, '#a36a38', 2.5, { opacity: 0.6 });
const trough =
  oval(105, 105, 103, 7, '#3b2a14', { opacity: 0.26 }) +
  plank('M14 46 L196 46 L184 16 L26 16Z', '#5f3a20') +
  plank('M18 8 L192 8 L190 20 L20 20Z', '#f0c083') +
  box(28, 90, 22, 18, '#7d4c2a', { round: 4 }) +
  box(160, 90, 22, 18, '#7d4c2a', { round: 4 }) +
  plank('M8 42 L202 42 L184 100 L26 100Z', '#cf8f52') +
  line('M19 72 H191', '#9a6238', 3) +
  grain(54, 60, 60) +
  grain(112, 84, 44) +
  plank('M28 48 L46 48 L52 100 L38 100Z', '#b3763f') +
  plank('M182 48 L164 48 L158 100 L172 100Z', '#b3763f') +
  plank('M0 35 L210 35 L206 52 L4 52Z', '#f0c083');
const hoop = (y, half) => line(`M${110 - half} ${y} Q110 ${y + 15} ${110 + half} ${y}`, '#8ea0ad', 7);
const tub =
  shape('M8 34 L212 34 L192 112 Q110 136 28 112Z', gradient(['#e0a566', '#bd7d42'])) +
  [46, 84, 136, 174].map((x, n) => line(`M${x} 50 L${110 + (x - 110) * 0.86} 122`, '#a36a38', 2.5)).join('') +
  hoop(60, 96) +
  hoop(96, 86) +
  oval(110, 34, 103, 20, '#e9b67b') +
  oval(110, 36, 91, 14, '#8a5a34');

/// In front of the fence the pigs have trodden the grass down to bare earth, and straw lies about.
const feeding_place = (() => {
  const next = random('feeding place');
  const straws = Array.from({ length: 46 }, () => [60 + next() * 900, 300 + next() * 84]);
  const rim = Array.from({ length: 17 }, (_, n) => [70 + n * 55 + next() * 20, n % 2]);
  return (
    shape(
      'M-30 352 C0 290 120 304 240 282 C420 262 600 274 760 280 C900 284 1040 300 1050 350 ' +
        'C1050 410 900 416 740 414 C560 424 400 418 240 416 C100 414 -40 410 -30 352Z',
      '#b98a55',
    ) +
    shape(
      'M-14 354 C10 300 130 312 250 292 C420 274 600 284 760 290 C890 294 1026 308 1034 352 ' +
        'C1030 404 890 406 740 404 C560 412 400 408 240 406 C110 404 -20 400 -14 354Z',
      '#dcb47c',
    ) +
    straws
      .map(([x, y], n) =>
        n % 3 ? line(`M${x} ${y} l${12 + 8 * next()} ${8 * next() - 4}`, '#f6dc8e', 3) : oval(x, y, 5, 2.6, '#b98a55'),
      )
      .join('') +
    rim.map(([x, low]) => place(things.tuft(low ? 22 : 16), { at: [x, low ? 416 : 290] })).join('') +
    place(things.fruit_tree(118, '#6fb83f', '#e9574f'), { at: [400, 282] })
  );
})();

/// Where the food lies ready.
const table =
  box(0, 10, 760, 180, '#22420f', { round: 30, opacity: 0.2 }) +
  box(4, 4, 752, 174, '#a9713f', { round: 26 }) +
  box(4, 0, 752, 166, gradient(['#eec28c', '#dca768']), { round: 26 }) +
  [42, 83, 124].map(y => line(`M16 ${y} H744`, '#c68f52', 2.5, { opacity: 0.7 })).join('') +
  rows([60, 20, 120], [420, 62, 150], [180, 104, 110], [560, 146, 120], [640, 22, 70])
    .map(([x, y, wide]) => grain(x, y, wide))
    .join('');

/// Behind each trough waits the pig that it is for.
const guest = puppet('pig', 'upright', {
  scale: 0.72,
  size: [130, 160],
  feet: [65, 156],
  motions: { idle: idle(), glad: idle({ face: { mouth: 'laugh' } }) },
});

const feeding = [
  skeleton('games/pig/mini1/guest.json', guest),
  picture('games/pig/mini1/table.png', { size: [760, 190], art: table }),
  ...foods.map((food, n) => picture(`games/pig/mini1/spr_pigs_mini1_product_${n + 1}.png`, { size: 100, ...food })),
  picture('games/pig/mini1/spr_pigs_mini1_washbowl.png', { size: [210, 112], art: trough }),
  picture('games/pig/mini1/spr_pigs_mini1_washtub.png', { size: [220, 130], art: tub }),
  fill('spr_pigs_mini1_washbowl_fill', [180, 120], 58),
  fill('spr_pigs_mini1_washtub_fill', [180, 120], 52),
];

// --- mud and sand --------------------------------------------------------------------------------------------------
const puddles = [
  'M14 66 C6 36 50 34 66 24 C96 6 140 12 164 22 C196 22 234 40 226 66 ' +
    'C222 96 176 92 154 102 C120 116 92 102 68 102 C38 104 18 92 14 66Z',
  'M20 52 C26 24 70 26 92 16 C130 4 150 26 178 26 C214 28 236 54 218 78 ' +
    'C200 104 160 96 134 108 C98 116 84 98 56 98 C26 98 12 76 20 52Z',
  'M12 60 C16 32 54 40 74 26 C104 10 128 20 148 14 C190 8 204 34 222 48 ' +
    'C236 72 206 84 190 96 C156 114 124 100 96 108 C60 114 6 98 12 60Z',
  'M24 74 C6 56 28 34 58 32 C80 12 118 14 140 20 C168 10 206 24 214 44 ' +
    'C236 62 220 92 186 94 C160 112 128 102 110 106 C82 114 36 102 24 74Z',
].map(
  path =>
    shape(path, '#7a4c2a') +
    place(shape(path, '#94623a'), { at: [7, 3], scale: [0.94, 0.9] }) +
    oval(88, 46, 34, 9, '#b07c4e') +
    oval(160, 72, 22, 6, '#b07c4e') +
    circle(70, 76, 6, '#a87246') +
    circle(84, 84, 4, '#a87246') +
    oval(82, 43, 14, 3, '#d9ab7c'),
);

const speckles = (count, inside, seed) => {
  const chance = random(seed);
  return Array.from({ length: count }, (_, n) => [...inside(chance(), chance()), n])
    .map(([x, y, n]) => circle(x, y, 1.5 + (n % 3), n % 2 ? '#d9a548' : '#fbe3a4'))
    .join('');
};
const hill = 'M6 188 C26 150 66 60 104 28 C118 14 132 14 144 30 C176 66 214 152 234 188 C190 202 50 202 6 188Z';
const heap_of_sand =
  oval(120, 188, 116, 11, '#22420f', { opacity: 0.2 }) +
  shape(hill, gradient(['#ffdf8e', '#eebd5a'])) +
  clip(
    hill,
    shape('M130 10 C170 60 220 130 250 200 L150 204 C170 150 150 70 130 10Z', '#e0a945', { opacity: 0.55 }) +
      speckles(46, (a, b) => [20 + a * 200, 40 + b * 150], 'sand'),
  );
const dune = 'M8 74 C18 54 52 56 70 36 C92 12 128 14 150 36 C168 54 208 52 222 76 C206 102 26 104 8 74Z';
const grains =
  shape(dune, gradient(['#ffe198', '#eebd5a'])) +
  clip(
    dune,
    speckles(60, (a, b) => [10 + a * 210, 18 + b * 80], 'grains'),
  );

/// The shovel's blade is at the lower left, so that it dips into the heap and empties over a puddle.
const blade = 'M-86 34 C-90 14 -66 -12 -42 -22 L-14 6 C-24 32 -50 56 -70 52 C-80 50 -86 44 -86 34Z';
const sand_load = 'M-84 26 C-88 -4 -62 -34 -34 -30 C-16 -26 -10 -6 -16 8 C-24 30 -46 44 -66 44 C-78 44 -84 36 -84 26Z';
function shovel() {
  const figure = {
    size: [190, 150],
    origin: [0, 0],
    corner: [-100, -85],
    canvas: [-160, -160, 330, 330],
    bones: { shovel: { at: [0, 0] }, sand: { parent: 'shovel', at: [-50, 10] } },
    parts: [
      {
        slot: 'handle',
        bone: 'shovel',
        svg:
          line('M-28 -8 L60 -62', '#b5793f', 13) +
          line('M-24 -12 L58 -63', '#dba467', 5) +
          line('M50 -78 L74 -40', '#e0524a', 14),
      },
      {
        slot: 'blade',
        bone: 'shovel',
        svg:
          shape(blade, gradient(['#e9574f', '#c93c3a']), { stroke: '#a92e2e', 'stroke-width': 2.5 }) +
          line('M-74 30 C-70 14 -56 0 -44 -6', '#ff9a90', 6),
      },
      {
        slot: 'sand',
        bone: 'sand',
        at_rest: false,
        svg:
          shape(sand_load, gradient(['#ffe198', '#eebd5a'])) +
          clip(
            sand_load,
            speckles(16, (a, b) => [-82 + a * 64, -28 + b * 68], 'load'),
          ),
      },
      {
        slot: 'pouring',
        bone: 'sand',
        at_rest: false,
        svg: speckles(40, (a, b) => [-74 + a * 40, 24 + b * 70], 'pour'),
      },
    ],
  };
  const full = { show: { sand: 'sand' } };
  const breathe = frame => Math.sin((2 * Math.PI * frame) / 90) * 3;
  const dig = through([
    [0, {}],
    [16, { shovel: { turn: -24, move: [-14, 16] } }],
    [30, { shovel: { turn: 12, move: [4, -10] } }],
    [50, {}],
  ]);
  const tip = through([
    [0, {}],
    [16, { shovel: { turn: -62, move: [10, -20] } }],
    [38, { shovel: { turn: -66, move: [10, -20] } }],
    [50, {}],
  ]);
  return animate(figure, {
    idle_0: { frames: 90, pose: (t, rig, frame) => ({ shovel: { turn: breathe(frame) } }) },
    action_0: { frames: 50, every: 2, pose: (t, rig, frame) => ({ ...dig(t, rig, frame), ...(frame > 17 && full) }) },
    idle_1: { frames: 90, pose: (t, rig, frame) => ({ shovel: { turn: breathe(frame) }, ...full }) },
    action_1: {
      frames: 50,
      every: 2,
      pose: (t, rig, frame) => {
        const left = 1 - Math.min(1, Math.max(0, (frame - 12) / 22));
        return {
          ...tip(t, rig, frame),
          sand: { scale: [Math.max(left, 0.05), Math.max(left, 0.05)] },
          show: { sand: left > 0 ? 'sand' : null, pouring: left > 0 && left < 1 ? 'pouring' : null },
        };
      },
    },
  });
}

/// The sign beside the heap shows what it is for: sand goes over the mud.
const sign =
  line('M80 120 V250', '#9a6238', 14) +
  box(4, 6, 152, 124, gradient(['#fff6dc', '#f7e2b4']), { round: 16, stroke: '#b97c42', 'stroke-width': 7 }) +
  place(puddles[0], { at: [24, 74], scale: 0.47 }) +
  place(shape(dune, gradient(['#ffe198', '#eebd5a'])), { at: [72, 66], scale: [0.27, 0.4] }) +
  line('M84 66 v12 M94 68 v10 M104 66 v10', '#e6b14c', 5) +
  place(line('M-28 -8 L60 -62', '#b5793f', 13) + line('M50 -78 L74 -40', '#e0524a', 14) + shape(blade, '#e9574f'), {
    at: [112, 52],
    scale: 0.36,
    turn: -14,
  });

const sand = [
  picture('games/pig/mini2/sign.png', { size: [160, 250], art: sign }),
  picture('games/pig/mini2/spr_pigs_mini2_heap_sand.png', {
    size: [240, 204],
    art: place(heap_of_sand, { at: [16, 28], scale: 0.87 }),
  }),
  picture('games/pig/mini2/grains.png', { size: [230, 110], art: grains }),
  strip('sprites/spr_pigs_mini2_mud.png', { size: [240, 120], frames: puddles }),
  skeleton('games/pig/mini2/shovel.json', shovel()),
];

// --- bath ----------------------------------------------------------------------------------------------------------
const suds = (count, place_of, seed) => {
  const chance = random(seed);
  const balls = Array.from({ length: count }, (_, n) => [...place_of(n / count), 11 + chance() * 9]);
  return (
    balls.map(([x, y, r]) => circle(x, y, r + 1.2, '#cfe9f7')).join('') +
    balls.map(([x, y, r]) => circle(x, y, r, '#ffffff')).join('')
  );
};
/// The tub lies on the ground in the lower part of the picture; its tap reaches up behind it.
const ring = (inset, fill, more = {}) =>
  box(8 + inset, 118 + inset * 0.8, 394 - 2 * inset, 300 - 1.6 * inset, fill, { round: 140 - inset * 0.8, ...more });
const wall =
  shape('M8 268 C8 360 20 452 150 452 L260 452 C390 452 402 360 402 268Z', gradient(['#f7b733', '#e8962a']), {
    stroke: '#cf8420',
    'stroke-width': 3,
  }) +
  [60, 205, 350]
    .map((x, n) => place(circle(0, 0, 13, '#ffffff', { opacity: 0.55 }), { at: [x, n === 1 ? 434 : 404] }))
    .join('');
/// Follows the inside of the rim, which is neither oval nor square.
const edge = part =>
  [Math.cos, Math.sin].map((wave, n) => {
    const value = wave(part * 2 * Math.PI);
    return [205, 268][n] + [166, 120][n] * Math.sign(value) * Math.abs(value) ** 0.8;
  });
const tap =
  line('M205 140 V52 Q205 22 236 22 Q264 22 264 50 V62', '#b8c6d0', 20) +
  line('M201 136 V54 Q201 26 234 18', '#eef4f7', 6) +
  line('M182 60 H228', '#8ea0ad', 12) +
  circle(180, 60, 10, '#e9574f') +
  circle(230, 60, 10, '#4f9fdc') +
  line('M264 72 V150', '#bfe8fb', 13, { opacity: 0.9 });
const bath =
  oval(205, 448, 186, 13, '#22420f', { opacity: 0.22 }) +
  tap +
  wall +
  ring(0, gradient(['#ffe27a', '#fbc648']), { stroke: '#dd9a26', 'stroke-width': 3 }) +
  ring(12, '#fff3c4') +
  ring(24, gradient(['#86d4f8', '#4db4ee'])) +
  line('M264 78 V150', '#dff4fd', 12, { opacity: 0.9 }) +
  rows([96, 210, 60], [240, 240, 80], [110, 300, 70], [236, 330, 60])
    .map(([x, y, width]) => line(`M${x} ${y} q${width / 4} -9 ${width / 2} 0 t${width / 2} 0`, '#c4ebfc', 6))
    .join('') +
  suds(58, edge, 'bath') +
  suds(7, part => [242 + part * 48, 156 + Math.sin(part * 9) * 6], 'under the tap');
const bubble = (tint, shine) =>
  circle(45, 45, 41, tint, { opacity: 0.35 }) +
  circle(45, 45, 41, 'none', { stroke: shine, 'stroke-width': 4 }) +
  line('M20 40 Q22 22 40 17', '#ffffff', 7) +
  circle(62, 64, 5, '#ffffff');

const washing = [
  picture('games/pig/mini3/spr_pigs_mini3_bath.png', { size: [410, 460], art: bath }),
  strip('sprites/spr_pigs_mini3_bubble.png', {
    size: 90,
    frames: [bubble('#bfe8ff', '#7cc8f5'), bubble('#ffd6f0', '#f5a3d2'), bubble('#d9ffe0', '#8fdca0')],
  }),
];

export default [
  backdrop('sprites/bg/rm_pig_game1.png', scene('meadow evening field_stones', { horizon: 150, add: feeding_place }), {
    shown: 0.9,
  }),
  backdrop(
    'sprites/bg/rm_pig_game2.png',
    scene('meadow rain clouds rainbow fence trees pig_house@620', { horizon: 150 }),
    { shown: 0.9 },
  ),
  backdrop(
    'sprites/bg/rm_pig_game3.png',
    scene('meadow spring sun clouds pickets trees laundry@340 pig_house@560', { horizon: 150 }),
    { shown: 0.9 },
  ),
  feeding,
  sand,
  washing,
  clean_pig,
  skeleton('sprites/spr_pigs_mini2_pig_mud_front.json', front()),
  skeleton('sprites/spr_pigs_mini2_pig_mud_back.json', back()),
  skeleton('sprites/spr_pigs_mini2_pig_mud_swim.json', wallowing()),
  skeleton('sprites/spr_pigs_mini3_pig_front.json', swimming_front()),
  skeleton('sprites/spr_pigs_mini3_pig_back.json', swimming_back()),
];
