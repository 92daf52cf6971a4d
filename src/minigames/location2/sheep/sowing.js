// Seeds, a scoop and a watering can, and what grows.
import {
  backdrop,
  darker,
  gradient,
  icon,
  landmarks,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
} from '#workshop';
import { pieces, staged, swaying } from '#puppets';

const blades = (count, high, color, seed = 0) =>
  Array.from({ length: count }, (_, n) =>
    line(
      `M${65 + (n - (count - 1) / 2) * 9} 104 q${(n - (count - 1) / 2) * 2} ${-high * 0.6} ${(n - (count - 1) / 2) * 6} ${-high * (0.8 + ((n + seed) % 3) * 0.12)}`,
      n % 2 ? color : darker(color, 0.14),
      8,
    ),
  ).join('');
const stumps = blades(9, 14, '#8fae5a');
const tuft = staged({
  size: [130, 110],
  origin: [65, 104],
  at: [65, 104],
  looks: [
    blades(11, 84, '#6cc244') + icon('blossom', { at: [66, 28], size: 26 }),
    blades(11, 44, '#6cc244', 1),
    stumps,
    blades(9, 50, '#c9b35e'),
  ],
  idles: ['idle_0', 'idle_1', 'idle_2'],
  extra: {
    action_0: { has: [], comes: { look_0: 0 }, frames: 40 },
    action_1: {
      has: [],
      frames: 60,
      slots: {
        look_0: {
          attachment: [[0, 'look_0']],
          color: [
            [0, 'ffffffff'],
            [30, 'ffffff00'],
          ],
        },
        look_3: {
          attachment: [[0, 'look_3']],
          color: [
            [0, 'ffffff00'],
            [30, 'ffffffff'],
            [60, 'ffffff00'],
          ],
        },
      },
      moves: {
        look_3: {
          scale: [
            [0, 1, 1],
            [60, 1.1, 0.4],
          ],
        },
      },
    },
  },
});
const sprout = pieces({
  size: [50, 80],
  origin: [25, 76],
  pieces: {
    sprout: {
      svg:
        line('M25 76 Q23 50 25 30', '#6cb03e', 5) +
        place(
          shape('M0 0 C-20 -6 -22 -26 -18 -30 C-4 -28 2 -12 0 0Z', '#8fd35a', { stroke: '#5fa638', 'stroke-width': 2 }),
          { at: [25, 40] },
        ) +
        place(
          shape('M0 0 C-20 -6 -22 -26 -18 -30 C-4 -28 2 -12 0 0Z', '#7cc84a', { stroke: '#5fa638', 'stroke-width': 2 }),
          { at: [25, 32], mirror: true },
        ),
      at: [25, 76],
    },
  },
  animations: { idle_1: { moves: { sprout: { turn: swaying(4) } } } },
});
const scoop = shape('M-40 -52 C-48 -10 -30 6 0 6 C30 6 48 -10 40 -52Z', gradient(['#dfe8ee', '#a9bac8']), {
    stroke: '#7d90a0',
    'stroke-width': 3,
  }),
  seeds = place(props.grain_in(70, '#f0c04f', 24, 'scoop'), { at: [0, -46] });
const falling = [
  [-22, 0],
  [-8, 12],
  [8, 2],
  [20, 14],
  [0, 26],
  [-16, 30],
  [14, 34],
]
  .map(([x, y]) => oval(x, y, 5, 3.4, '#f0c04f', { stroke: '#c9922a', 'stroke-width': 1.2 }))
  .join('');
const scooping = pieces({
  size: [150, 160],
  origin: [0, 0],
  corner: [-50, -140],
  canvas: [-90, -150, 220, 280],
  pieces: {
    drops: { svg: place(falling, { at: [-34, -10] }), at: [-34, -10] },
    scoop: { svg: seeds + scoop + line('M38 -36 L86 -92', '#e2604a', 15), at: [60, -60] },
  },
  animations: {
    idle_0: { has: ['scoop'] },
    action_0: {
      frames: 60,
      has: ['scoop'],
      slots: {
        drops: {
          attachment: [
            [0, null],
            [12, 'drops'],
            [50, null],
          ],
        },
      },
      moves: {
        scoop: {
          turn: [
            [0, 0, 'smooth'],
            [12, -46, 'smooth'],
            [48, -52, 'smooth'],
            [60, 0],
          ],
        },
        drops: {
          move: [
            [12, 0, -20, 'in'],
            [30, 0, 60],
            [31, 0, -20, 'in'],
            [50, 0, 60],
          ],
        },
      },
    },
  },
});
const can =
  line('M34 -26 C74 -34 74 30 38 26 M-26 -34 C-14 -62 18 -62 28 -34', '#3f8f4e', 9) +
  shape('M-34 12 L-74 -30 L-66 -37 L-30 -12Z', '#57b06a') +
  place(oval(0, 0, 8, 15, '#ffd34d'), { at: [-71, -34], turn: 42 }) +
  shape('M-34 -34 L36 -34 L40 38 Q40 44 34 44 L-34 44 Q-40 44 -40 38Z', gradient(['#7fd38f', '#57b06a'])) +
  icon('sheaf-of-rice', { at: [2, 8], size: 38 });
const shower_of = (x, y) =>
  Array.from({ length: 7 }, (_, n) =>
    shape(`M${x - n * 6} ${y + (n % 3) * 14 - 8} q6 8 5 12 a5 5 0 0 1 -10 0 q-1 -4 5 -12Z`, '#8fdcf7', {
      stroke: '#4fa9e3',
      'stroke-width': 1,
    }),
  ).join('');
const watering = pieces({
  size: [180, 150],
  canvas: [-30, -20, 230, 240],
  pieces: {
    drops: { svg: shower_of(44, 108), at: [30, 90] },
    can: { svg: place(can, { at: [104, 78] }), at: [110, 90] },
  },
  animations: {
    idle_1_wc: { has: ['can'] },
    action_1: {
      frames: 60,
      has: ['can'],
      slots: {
        drops: {
          attachment: [
            [0, null],
            [12, 'drops'],
            [52, null],
          ],
        },
      },
      moves: {
        can: {
          turn: [
            [0, 0, 'smooth'],
            [12, -32, 'smooth'],
            [30, -36, 'smooth'],
            [50, -32, 'smooth'],
            [60, 0],
          ],
        },
        drops: {
          move: [
            [12, 0, -14, 'in'],
            [32, 0, 40],
            [33, 0, -14, 'in'],
            [52, 0, 40],
          ],
        },
      },
    },
  },
});

/// The origin of each picture is where the thing stands in the room.
const bag = props.open_bag(112, '#d9b382', icon('seedling', { size: 46 }), props.grain_in(84, '#f0c04f', 22, 'bag'));
const plank = (x, y, width, height) => props.plank(x, y, width, height, '#e0a868', 7);
/// Its legs reach down to the ground in front of the hedge.
const chair =
  oval(55, 163, 52, 9, '#22420f', { opacity: 0.25 }) +
  [28, 72].map(x => plank(x, 84, 10, 74)).join('') +
  plank(18, 124, 74, 9) +
  [12, 86].map(x => plank(x, 84, 12, 83)).join('') +
  plank(8, 74, 94, 16);

// --- the field: soft earth between the edges of the meadow -----------------------------------------------------------
const field =
  'M206 198 Q500 176 794 198 Q834 202 838 242 L852 400 Q852 446 804 450 Q500 470 196 450 Q148 446 148 400 L162 242 Q166 202 206 198Z';
const earth =
  place(shape(field, '#9c6a38'), { at: [0, 8] }) +
  shape(field, gradient(['#c9965f', '#bb844d'])) +
  [236, 284, 332, 382, 430]
    .map((y, n) => {
      const half = 318 + n * 4;
      return (
        line(`M${500 - half} ${y} Q500 ${y + 12} ${500 + half} ${y}`, '#a06d3b', 11) +
        line(`M${500 - half} ${y - 8} Q500 ${y + 4} ${500 + half} ${y - 8}`, '#d9ab76', 5)
      );
    })
    .join('') +
  // The scoop stands here.
  oval(775, 222, 40, 6, '#5a3a1c', { opacity: 0.3 });

/// Low enough to stand between house and sheep.
const sunflowers = place(landmarks.sunflowers(), { at: [382, 184], scale: 0.68 });

export const sowing = [
  backdrop(
    'games/tesk_2/sheep/rm_sheep_game1.png',
    scene('meadow spring clouds trees hedge sheep_house@264', { horizon: 150, add: sunflowers + earth }),
  ),
  picture('sprites/obj_sheep_seeds_bag.png', { size: [112, 122], art: place(bag, { at: [56, 117], scale: 0.86 }) }),
  picture('sprites/obj_chair.png', { size: [110, 178], origin: [55, 70], art: chair }),
  skeleton('sprites/obj_sheep1_grass.json', tuft),
  skeleton('sprites/obj_sheep_wheat.json', sprout),
  skeleton('sprites/obj_scoop.json', scooping),
  skeleton('sprites/obj_watering_can_sheep.json', watering),
];
