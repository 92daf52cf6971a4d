// What lies on the road, what flies off it, and the balloons at the finish.
import {
  box,
  circle,
  clip,
  darker,
  gradient,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  rows,
  shape,
  soft,
  strip,
  things,
  ui_colors,
  wide_button,
} from '#workshop';
import { portrait } from '#puppets';
import { beet, cabbage, carrot } from './vegetables.js';

// --- obstacles, their foot at the origin ---------------------------------------------------------------------------
const gourd = (color, stripe, ribs) =>
  oval(0, -36, 42, 36, gradient([lighter(color, 0.25), color, darker(color, 0.15)])) +
  ribs.map(x => line(`M${x * 0.3} -71 Q${x * 1.7} -36 ${x * 0.3} -2`, stripe, 6)).join('');
const stalk = line('M0 -70 q1 -12 10 -14', '#6f9a3a', 7);
const colors = ['#f0524f', '#ffffff', '#ffc531', '#ffffff', '#4aa8e8', '#ffffff'];
const ball = clip(
  'M42 -42 A42 42 0 1 1 -42 -42 A42 42 0 1 1 42 -42Z',
  colors.map((color, n) => place(shape('M0 0 L-34 -62 H34Z', color), { at: [6, -48], turn: n * 60 })).join('') +
    oval(-14, -62, 12, 7, '#ffffff', { opacity: 0.6 }) +
    shape('M-42 -42 A42 42 0 0 0 42 -42 A46 46 0 0 1 -42 -42Z', '#1c1408', { opacity: 0.16 }),
);
const peel =
  rows([-62, 0.9], [62, 0.9], [-20, 1], [24, 1])
    .map(([turn, size], n) =>
      place(soft('M-6 0 Q-12 -26 0 -40 Q12 -26 6 0Z', n > 1 ? '#ffd93b' : '#f5c522', 4), {
        at: [0, -12],
        turn: 180 + turn * 1.25,
        scale: size,
      }),
    )
    .join('') +
  place(soft('M-7 6 Q-10 -18 -2 -32 L4 -32 Q10 -18 7 6Z', gradient(['#ffe566', '#f5c522']), 2), { at: [0, -12] }) +
  box(-4, -52, 8, 9, '#8a6a34', { round: 3 });
const tar =
  soft('M-70 -10 Q-60 -26 -28 -22 Q0 -32 30 -22 Q66 -26 70 -10 Q50 0 10 -2 Q-40 4 -70 -10Z', '#4a3f58', 8) +
  oval(-26, -16, 16, 4, '#7d6f92') +
  oval(24, -18, 10, 3, '#7d6f92') +
  circle(44, -12, 5, '#5f5272') +
  circle(4, -9, 6, '#5f5272');
const log =
  box(-54, -50, 100, 46, gradient(['#b98050', '#9a6237', '#7d4d2a']), { round: 20 }) +
  rows([-30, -38, 40], [-36, -24, 54], [-20, -13, 36])
    .map(([x, y, long]) => line(`M${x} ${y} h${long}`, '#7d4d2a', 3))
    .join('') +
  oval(44, -27, 17, 23, '#e9c08a', { stroke: '#8a5a34', 'stroke-width': 4 }) +
  oval(44, -27, 10, 14, 'none', { stroke: '#c08d55', 'stroke-width': 3 }) +
  oval(44, -27, 3, 5, '#c08d55');
/// It lies in the grass and blows whatever comes over it into the air.
const fan =
  soft('M-52 -8 L-44 -26 H44 L52 -8Z', '#5f9fd0', 10) +
  oval(0, -28, 46, 12, '#dff1fb', { stroke: '#3f7fae', 'stroke-width': 5 }) +
  [0, 72, 144, 216, 288].map(turn => place(oval(0, -15, 7, 15, '#7cc0ea'), { at: [0, -28], turn })).join('') +
  circle(0, -28, 5, '#3f7fae') +
  rows([-26, 18], [0, 30], [26, 18])
    .map(([x, high]) => line(`M${x} -46 q-7 ${-high * 0.5} 0 ${-high} q6 -8 0 -14`, '#ffffff', 5, { opacity: 0.85 }))
    .join('');
const flour =
  things.sack(98, '#f3e7cf') +
  soft('M-15 -40 Q0 -52 15 -40 Q20 -22 0 -18 Q-20 -22 -15 -40Z', '#ffffff', 3) +
  line('M0 -22 V-44 M0 -36 l-7 -6 M0 -36 l7 -6 M0 -28 l-7 -6 M0 -28 l7 -6', '#e0b04a', 3);
const fence =
  rows([-36, 0], [0, 0], [36, 0])
    .map(([x]) => soft(`M${x - 8} -4 V-66 L${x} -76 L${x + 8} -66 V-4Z`, '#f6dcae', 4, { stroke: '#b98a55' }))
    .join('') +
  [-54, -28].map(y => box(-50, y, 100, 12, '#e9c08a', { round: 5, stroke: '#b98a55', 'stroke-width': 2.5 })).join('');

const obstacle = (name, [width, height], art) =>
  picture(`sprites/${name}.png`, {
    size: [width, height],
    origin: [width / 2, height - 8],
    art: place(oval(0, -2, width * 0.42, 6, '#4d3a12', { opacity: 0.22 }) + art, { at: [width / 2, height - 8] }),
  });

// --- the lake, cut open so that the diver is seen ------------------------------------------------------------------
const lake = [520, 300];
const shore = 'M14 22 C60 24 62 70 74 128 C88 218 160 262 260 262 C360 262 432 218 446 128 C458 70 460 24 506 22Z';
const water = 'M40 34 C66 46 70 84 82 134 C96 212 164 250 260 250 C356 250 424 212 438 134 C450 84 454 46 480 34Z';
const weed = (x, y, high, color) =>
  rows([-9, 0.75], [0, 1], [9, 0.66])
    .map(([dx, size]) =>
      line(
        `M${x + dx} ${y} q${-high * 0.16} ${-high * 0.3 * size} 0 ${-high * 0.55 * size} q${high * 0.14} ${-high * 0.24 * size} 0 ${-high * 0.45 * size}`,
        color,
        6,
      ),
    )
    .join('');
const basin = soft(shore, '#e8cb94', 12) + shape(water, gradient(['#a8e6fb', '#57bdec', '#2f8fd0', '#2a7fc0']));
const bed = clip(
  water,
  oval(260, 262, 190, 34, '#f0d9a4') +
    rows([150, 236, 40], [372, 238, 46])
      .map(([x, y, size]) => place(things.rock(size, '#9fb4c4'), { at: [x, y] }))
      .join('') +
    weed(196, 240, 84, '#4fae6a') +
    weed(338, 240, 66, '#5fc07a') +
    weed(120, 190, 50, '#4fae6a') +
    rows([150, 34], [250, 26], [330, 40])
      .map(([x, wide]) => shape(`M${x} 30 h${wide} l-60 190 h${-wide * 1.6}Z`, '#ffffff', { opacity: 0.1 }))
      .join(''),
);
const surface =
  line('M44 40 q18 -9 36 0 t36 0 t36 0 t36 0 t36 0 t36 0 t36 0 t36 0 t36 0 t36 0 t36 0 t34 0', '#e9fbff', 6) +
  rows([30, 34, 30], [18, 40, 22], [488, 36, 30], [500, 42, 22])
    .map(([x, y, size]) => place(things.tuft(size, '#5da53a'), { at: [x, y] }))
    .join('');
const film = shape(water, '#5cc0ef');

// --- scraps --------------------------------------------------------------------------------------------------------
const chip = (name, art) => picture(`sprites/spr_chips_${name}.png`, { size: 30, art: place(art, { at: [15, 15] }) });
const balloons = ['#f0524f', '#ffc531', '#4aa8e8'];
const balloon = color =>
  line('M70 126 q-8 16 0 30 t0 28', '#8a7a6a', 3) +
  soft('M64 128 L76 128 L70 118Z', darker(color, 0.1), 4) +
  oval(70, 64, 52, 60, gradient([lighter(color, 0.25), color, darker(color, 0.08)])) +
  oval(50, 40, 11, 17, '#ffffff', { opacity: 0.6, transform: 'rotate(24 50 40)' });
const scrap = (color, n) =>
  place(
    soft(
      ['M-14 -6 L10 -12 L14 8 L-6 12Z', 'M-12 -10 L14 -4 L2 14Z', 'M-10 0 Q0 -16 12 -2 Q6 12 -10 0Z'][n % 3],
      n > 2 ? lighter(color, 0.3) : color,
      4,
    ),
    {
      at: [25, 25],
      turn: n * 50,
    },
  );

/// A white rim tells what is there for the taking from what grows there.
const gathered = (name, art, scale) =>
  picture(`sprites/spr_${name}.png`, { size: 78, rim: 3, art: place(art, { at: [39, 39], scale }) });

export default [
  obstacle('spr_stone', [100, 70], things.rock(92, '#b3b0b8')),
  obstacle('spr_fences', [116, 92], fence),
  obstacle('spr_smola', [170, 46], tar),
  obstacle('spr_watermelon', [96, 84], gourd('#5cb84e', '#2f7d38', [-34, -12, 12, 34])),
  obstacle('spr_pumpkin', [96, 96], gourd('#f59331', '#d9741a', [-32, -11, 11, 32]) + stalk),
  obstacle('spr_hayProps', [130, 90], things.bale(120)),
  obstacle('spr_flour', [90, 110], flour),
  obstacle('spr_dry', [130, 100], fan),
  obstacle(
    'spr_cactus',
    [90, 110],
    place(things.cactus(98) + place(things.flower(16, '#ff8fb5'), { at: [0, -84] }), { scale: 0.9 }),
  ),
  obstacle('spr_treeProps', [136, 72], log),
  obstacle('spr_ball', [96, 100], ball),
  obstacle('spr_banan', [96, 66], place(peel, { at: [0, -16], scale: 0.85 })),

  gathered('carrot', carrot, 1.3),
  gathered('beet', beet, 1.02),
  gathered('cabbage', cabbage, 0.98),
  picture('sprites/spr_seashell.png', { size: 74, icon: 'spiral-shell', rim: 3 }),
  picture('sprites/spr_bubble.png', {
    size: 24,
    art: circle(12, 12, 10, '#bfeaff66', { stroke: '#ffffff', 'stroke-width': 2 }) + oval(8.5, 8, 3, 2, '#ffffff'),
  }),
  picture('sprites/spr_finish.png', {
    size: [90, 220],
    origin: [45, 212],
    art:
      line('M20 212 V20 M70 212 V20', '#e9c08a', 9) +
      clip(
        'M6 12 H84 V58 H6Z',
        Array.from({ length: 18 }, (_, n) =>
          box(
            6 + (n % 6) * 13,
            12 + Math.floor(n / 6) * 15.4,
            13,
            15.4,
            (n + Math.floor(n / 6)) % 2 ? '#ffffff' : '#3d3552',
          ),
        ).join(''),
      ) +
      box(6, 12, 78, 46, 'none', { round: 5, stroke: '#f0524f', 'stroke-width': 5 }),
  }),
  strip('sprites/spr_lake.png', {
    size: lake,
    origin: [lake[0] / 2, 0],
    density: 1.25,
    frames: [basin, surface, bed, film],
  }),

  chip('stone', soft('M-8 4 L-4 -8 L7 -5 L8 6Z', '#b3b0b8', 4)),
  chip('watermelon', shape('M-12 -3 H12 A12 12 0 0 1 -12 -3Z', '#ff6b6b', { stroke: '#4fae48', 'stroke-width': 3 })),
  chip('pumpkin', soft('M-9 5 Q-6 -9 4 -8 L9 4Z', '#f59331', 4)),
  chip('straw', line('M-11 4 L10 -4', '#f0c04a', 5)),
  chip('drop', shape('M0 -12 Q12 4 0 11 Q-12 4 0 -12Z', '#7fd4f8')),
  chip('dirt', circle(0, 0, 8, '#c59a62') + circle(-2, -2, 3, '#dcb47c')),
  strip('saved_sprites/spr_cactus_spine/spr_cactus_spine.png', {
    size: 24,
    frames: [0, 1, 2].map(n => line(`M4 ${16 - n * 3} L20 ${8 + n * 3}`, ['#4f8f3a', '#62b06a', '#7cc07f'][n], 3.5)),
  }),
  strip('saved_sprites/spr_pigbaloon/spr_pigbaloon.png', {
    size: [140, 190],
    density: 1.25,
    frames: balloons.map(balloon),
  }),
  ...balloons.map((color, n) =>
    strip(`saved_sprites/spr_compose_partical_${n}/spr_compose_partical_${n}.png`, {
      size: 50,
      density: 1,
      frames: Array.from({ length: 6 }, (_, at) => scrap(color, at)),
    }),
  ),

  picture('sprites/spr_pig_race_bar_icon.png', {
    size: 84,
    art:
      circle(42, 42, 38, '#ffffff', { stroke: ui_colors.orange, 'stroke-width': 5 }) +
      place(portrait('pig', 76), { at: [4, 1] }),
  }),
  picture('sprites/spr_LVLplanel.png', {
    size: [180, 70],
    art: wide_button([180, 70], { color: ui_colors.blue, face: '#3f9fdc' }),
  }),
];
