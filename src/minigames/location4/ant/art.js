// The ants: small ones in their glass farm, its litter, food, toys and water.
import {
  box,
  circle,
  darker,
  gradient,
  icon,
  line,
  oval,
  picture,
  place,
  props,
  recolor,
  scene,
  shape,
  skeleton,
} from '#workshop';
import { adding, ant, ant_colors, both_views, crawlers, film, pieces, still } from '#puppets';

// --- the ants ------------------------------------------------------------------------------------------------------
const crumbs = { food_open6: '#f2b035', food_open1: '#e2604a' };
const with_crumb = figure => {
  const [x, y] = figure.bones.muzzle.at;
  return adding(
    figure,
    figure.rig.ahead < 0 ? 'mouth' : 'skull',
    Object.entries(crumbs).map(([attachment, color]) => ({
      slot: 'food_eat_1',
      bone: 'muzzle',
      attachment,
      at_rest: false,
      svg: circle(x - 4, y + 14, 13, color, { stroke: darker(color, 0.2), 'stroke-width': 2 }),
    })),
  );
};
/// The game leaves the crumb in its slot, so it is seen while the ant eats, and not else.
const seen_when_eating = figure => ({
  ...figure,
  animations: Object.fromEntries(
    Object.entries(figure.animations).map(([name, animation]) => [
      name,
      {
        ...animation,
        slots: { ...animation.slots, food_eat_1: { color: [[0, name === 'o1_eat' ? 'ffffffff' : 'ffffff00']] } },
      },
    ]),
  ),
});
const worker = seen_when_eating(
  both_views(seen => ant(ant_colors.red, seen), {
    scale: 0.25,
    size: [50, 40],
    feet: [25, 32],
    dress: with_crumb,
    motions: {
      idle: crawlers.idle(),
      run: crawlers.scuttle({ speed: 1.2 }),
      eat: crawlers.nibble({ frames: 60, low: 14 }),
    },
  }),
);

// --- flasks --------------------------------------------------------------------------------------------------------
const glass = (high, width = 46) =>
  shape(
    `M${-width / 2 + 6} ${-high} V${-high * 0.78} C${-width / 2 + 4} ${-high * 0.7} ${-width / 2} ${-high * 0.66} ${-width / 2} ${-high * 0.56} V-12 Q${-width / 2} 0 ${-width / 2 + 12} 0 H${width / 2 - 12} Q${width / 2} 0 ${width / 2} -12 V${-high * 0.56} C${width / 2} ${-high * 0.66} ${width / 2 - 4} ${-high * 0.7} ${width / 2 - 6} ${-high * 0.78} V${-high}Z`,
    '#e6f6fd',
    { opacity: 0.6, stroke: '#9cc6da', 'stroke-width': 3.5 },
  ) +
  line(`M${-width / 2 + 8} ${-high * 0.5} V-20`, '#ffffff', 5, { opacity: 0.8 }) +
  line(`M${-width / 2 + 3} ${-high} H${width / 2 - 3}`, '#9cc6da', 6);
const water = (high, width = 46) =>
  box(-width / 2 + 4, -high * 0.52, width - 8, high * 0.52 - 4, gradient(['#8fdcf7', '#4fb4e6']), { round: 9 }) +
  oval(0, -high * 0.52, width / 2 - 5, 4, '#c8eefb');
const sponge =
  box(-15, -30, 30, 34, '#ffc94d', { round: 7, stroke: '#d99a24', 'stroke-width': 2.5 }) +
  [
    [-7, -20],
    [6, -14],
    [-2, -6],
    [8, -24],
  ]
    .map(([x, y]) => circle(x, y, 2.6, '#e0a430'))
    .join('');
const cork =
  box(-16, -26, 32, 28, '#c9905a', { round: 6, stroke: '#94643a', 'stroke-width': 2.5 }) +
  line('M-9 -16 h8 M3 -10 h7', '#a8733f', 3);
const standing = water(150) + glass(150) + place(sponge, { at: [0, -148] });
const set_up = pieces({
  size: [70, 180],
  canvas: [-20, -260, 110, 460],
  pieces: { flask: { svg: place(standing, { at: [35, 172] }) } },
  animations: {
    pick_up: {
      frames: 50,
      moves: {
        flask: {
          move: [
            [0, 0, 0, 'smooth'],
            [10, 0, 4, 'in'],
            [50, 0, -250],
          ],
        },
      },
      slots: {
        flask: {
          attachment: [[0, 'flask']],
          color: [
            [0, 'ffffffff'],
            [34, 'ffffffff'],
            [50, 'ffffff00'],
          ],
        },
      },
    },
    pick_down: {
      frames: 50,
      moves: {
        flask: {
          move: [
            [0, 0, -250, 'out'],
            [38, 0, 3, 'smooth'],
            [50, 0, 0],
          ],
        },
      },
      slots: {
        flask: {
          attachment: [[0, 'flask']],
          color: [
            [0, 'ffffff00'],
            [14, 'ffffffff'],
          ],
        },
      },
    },
  },
});
/// On the bench: corked, open, filled, closed with a sponge; each animation begins where the last one ended.
const clean = x => {
  const at = [x, 512],
    foot = { at },
    mouth = [x, 318],
    put = svg => ({ svg: place(svg, foot), at });
  return pieces({
    size: [1024, 575],
    canvas: [x - 70, 200, 140, 330],
    pieces: {
      water: put(water(196, 58)),
      flask: put(glass(196, 58)),
      cork: { svg: place(cork, { at: mouth }), at: mouth },
      sponge: { svg: place(sponge, { at: mouth }), at: mouth },
    },
    animations: {
      open: {
        frames: 40,
        has: ['flask', 'cork'],
        moves: {
          cork: {
            move: [
              [0, 0, 0, 'smooth'],
              [8, 0, 3, 'out'],
              [30, 34, -90],
            ],
            turn: [
              [8, 0],
              [30, 70],
            ],
          },
        },
        slots: {
          cork: {
            attachment: [[0, 'cork']],
            color: [
              [0, 'ffffffff'],
              [22, 'ffffffff'],
              [34, 'ffffff00'],
            ],
          },
        },
      },
      fill: {
        frames: 60,
        has: ['flask', 'water'],
        moves: {
          water: {
            scale: [
              [0, 1, 0.01, 'smooth'],
              [60, 1, 1],
            ],
          },
        },
      },
      close: {
        frames: 40,
        has: ['flask', 'water', 'sponge'],
        moves: {
          sponge: {
            move: [
              [0, 0, -70, 'in'],
              [22, 0, 2, 'smooth'],
              [30, 0, 0],
            ],
            scale: [
              [0, 1.1, 1.1],
              [22, 1.15, 0.8, 'smooth'],
              [32, 1, 1],
            ],
          },
        },
      },
    },
  });
};

// --- tools ---------------------------------------------------------------------------------------------------------
/// Tweezers whose tips meet at (0, 0), their upper end at (-15, -365); what they hold is their skin.
const litter = [
  icon('maple-leaf', { size: 46 }),
  shape('M-20 -8 L-8 -20 L6 -16 L18 -20 L22 -2 L14 8 L18 18 L0 20 L-16 16 L-22 4Z', '#fffef6', {
    stroke: '#c9c2ac',
    'stroke-width': 2,
    'stroke-linejoin': 'round',
  }) + line('M-12 -4 L0 -8 L8 2 M-6 10 L4 6 L12 10', '#d8d2be', 2.5),
  icon('wood', { size: 46 }),
  icon('coin', { size: 42 }),
  icon('candy', { size: 46 }),
];
function tweezers() {
  const arm = side =>
    shape(
      `M0 2 C${side * 16} -80 ${side * 26} -220 -10 -365 L-20 -365 C${side * 26 - 14} -220 ${side * 8 - 6} -90 0 2Z`,
      gradient(['#e3ebf1', '#a9bac8']),
      { stroke: '#7d90a0', 'stroke-width': 3, 'stroke-linejoin': 'round' },
    );
  const small = still(ant(ant_colors.red), [52, 40]),
    held = {
      ...Object.fromEntries(litter.map((svg, n) => [`garbage${n + 1}`, place(svg, { at: [0, 10] })])),
      ant: place(small, { at: [-26, -10] }),
      ant1: place(small, { at: [26, -10], mirror: true }),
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
/// A pipette around (0, 0): it draws water and squeezes it out.
const bulb = shape('M-30 -50 C-34 -110 34 -110 30 -50Z', gradient(['#ff8f7a', '#e2604a']), {
    stroke: '#b23a2a',
    'stroke-width': 3,
  }),
  tube = shape('M-19 -50 H19 V50 L7 78 V106 H-7 V78 L-19 50Z', '#e6f6fd', {
    opacity: 0.65,
    stroke: '#9cc6da',
    'stroke-width': 3.5,
  });
const pipette = pieces({
  size: [130, 230],
  origin: [0, 0],
  corner: [-65, -115],
  canvas: [-70, -130, 140, 280],
  pieces: {
    water: { svg: shape('M-15 -24 H15 V49 L4 76 V100 H-4 V76 L-15 49Z', '#6fcdf2'), at: [0, 100] },
    tube: { svg: tube + line('M-10 -36 V40', '#ffffff', 4, { opacity: 0.8 }), at: [0, 0] },
    bulb: { svg: bulb, at: [0, -50] },
  },
  animations: {
    action_0: {
      frames: 40,
      moves: {
        bulb: {
          scale: [
            [0, 1, 1, 'smooth'],
            [10, 0.7, 1.05, 'smooth'],
            [36, 1, 1],
          ],
        },
        water: {
          scale: [
            [0, 1, 0.01],
            [10, 1, 0.01, 'smooth'],
            [38, 1, 1],
          ],
        },
      },
    },
    action_1: {
      frames: 60,
      slots: {
        water: {
          attachment: [
            [0, null],
            [1, 'water'],
          ],
        },
      },
      moves: {
        bulb: {
          scale: [
            [0, 1, 1, 'smooth'],
            [50, 0.66, 1.06, 'smooth'],
            [60, 1, 1],
          ],
        },
        water: {
          scale: [
            [0, 1, 1, 'smooth'],
            [52, 1, 0.01],
          ],
        },
      },
    },
  },
});
const tumbler = pieces({
  size: [1024, 575],
  canvas: [760, 340, 170, 200],
  pieces: {
    glass: {
      svg: place(
        shape('M-52 -130 L52 -130 L42 0 H-42Z', '#e6f6fd', { opacity: 0.6, stroke: '#9cc6da', 'stroke-width': 4 }) +
          shape('M-48 -96 L48 -96 L40 -4 H-40Z', '#7fd0f4') +
          oval(0, -96, 48, 8, '#c8eefb') +
          line('M-38 -84 L-33 -24', '#ffffff', 6, { opacity: 0.7 }),
        { at: [840, 524] },
      ),
    },
  },
  animations: { idle: {} },
});

/// The bag lies up and left of its mouth, which is at (0, 0).
const bag = place(
  props.open_bag(120, '#8fcf6a', icon('ant', { size: 50 }), props.grain_in(84, '#f2b035', 20, 'ant food')),
  { at: [-80, -14] },
);
const falling = [
  [-4, 0],
  [8, 14],
  [-8, 26],
  [4, 40],
  [-2, 56],
  [10, 62],
]
  .map(([x, y], n) => circle(x, y, 5, n % 2 ? '#f2b035' : '#e2604a'))
  .join('');
const food_bag = pieces({
  size: [150, 150],
  origin: [0, 0],
  corner: [-152, -152],
  canvas: [-200, -210, 260, 320],
  pieces: { grains: { svg: falling, at: [0, 0] }, bag: { svg: bag, at: [-80, -75] } },
  animations: {
    action: {
      frames: 60,
      has: ['bag'],
      slots: {
        grains: {
          attachment: [
            [0, null],
            [18, 'grains'],
            [52, null],
          ],
        },
      },
      moves: {
        bag: {
          turn: [
            [0, 0, 'smooth'],
            [16, 116, 'smooth'],
            [24, 108, 'smooth'],
            [32, 118, 'smooth'],
            [40, 110, 'smooth'],
            [48, 118, 'smooth'],
            [60, 112],
          ],
          move: [
            [0, 0, 0, 'smooth'],
            [16, 16, -8],
            [60, 16, -8],
          ],
        },
        grains: {
          move: [
            [18, 0, -20, 'in'],
            [30, 0, 20],
            [31, 0, -20, 'in'],
            [42, 0, 20],
            [43, 0, -20, 'in'],
            [52, 0, 24],
          ],
        },
      },
    },
  },
});
const lid = pieces({
  size: [730, 150],
  origin: [0, 0],
  corner: [-340, -80],
  canvas: [-360, -330, 770, 420],
  pieces: {
    lid: {
      svg:
        box(-334, -40, 718, 86, '#e6f6fd', { round: 20, opacity: 0.75, stroke: '#9cc6da', 'stroke-width': 5 }) +
        line('M-300 -18 H200', '#ffffff', 9, { opacity: 0.8 }) +
        box(-30, -76, 110, 40, gradient(['#ffc95c', '#f29a2e']), { round: 16, stroke: '#c97818', 'stroke-width': 3.5 }),
      at: [384, 40],
    },
  },
  animations: {
    action: {
      frames: 60,
      moves: {
        lid: {
          turn: [
            [0, 0, 'smooth'],
            [14, 3, 'smooth'],
            [60, 30],
          ],
          move: [
            [0, 0, 0, 'in'],
            [60, 160, -240],
          ],
        },
      },
      slots: {
        lid: {
          attachment: [[0, 'lid']],
          color: [
            [0, 'ffffffff'],
            [34, 'ffffffff'],
            [60, 'ffffff00'],
          ],
        },
      },
    },
  },
});

// --- toys ----------------------------------------------------------------------------------------------------------
/// Each stands on the ground of its box; what moves is a piece of its own with its pivot.
const beam = (path, color, width = 9) => line(path, darker(color, 0.24), width + 4) + line(path, color, width),
  wood = '#e9b36b',
  red = '#f4695b',
  blue = '#4fa3e3';
const spokes = [0, 45, 90, 135].map(turn => place(line('M-38 0 H38', '#fff3cf', 6), { turn })).join('');
const toys = [
  {
    still: beam('M20 104 L40 14 L60 104 M70 104 L90 14 L110 104 M38 16 H92', red),
    moving:
      beam('M52 18 V72 M78 18 V72', '#d9c39a', 4) +
      box(44, 70, 42, 11, wood, { round: 5, stroke: darker(wood, 0.25), 'stroke-width': 2 }),
    at: [65, 18],
    moves: {
      turn: [
        [0, 0, 'smooth'],
        [14, 34, 'smooth'],
        [32, -30, 'smooth'],
        [50, 22, 'smooth'],
        [66, -12, 'smooth'],
        [80, 0],
      ],
    },
  },
  {
    still: beam('M65 58 L38 104 M65 58 L92 104', wood),
    moving: place(
      circle(0, 0, 44, 'none', { stroke: '#c97818', 'stroke-width': 14 }) +
        circle(0, 0, 44, 'none', { stroke: '#ffb43d', 'stroke-width': 9 }) +
        spokes +
        circle(0, 0, 8, red),
      { at: [65, 54] },
    ),
    at: [65, 54],
    moves: {
      turn: [
        [0, 0, 'smooth'],
        [80, 540],
      ],
    },
  },
  {
    still: beam('M34 104 L52 10 M96 104 L78 10', blue),
    moving: beam('M40 82 H90 M44 60 H86 M47 38 H83 M50 18 H80', '#ffe08a', 7),
    at: [65, 60],
    moves: {
      scale: [
        [0, 0.1, 1, 'smooth'],
        [24, 1.1, 1, 'smooth'],
        [36, 1, 1],
        [80, 1, 1],
      ],
    },
  },
  {
    still: '',
    moving: place(
      circle(0, 0, 38, '#fff3cf', { stroke: '#c9a86a', 'stroke-width': 3 }) +
        shape(
          'M0 0 L0 -37 A37 37 0 0 1 32 -18Z M0 0 L32 18 A37 37 0 0 1 0 37Z M0 0 L-32 18 A37 37 0 0 1 -32 -18Z',
          red,
        ) +
        circle(0, 0, 8, '#ffffff'),
      { at: [65, 66] },
    ),
    at: [65, 66],
    moves: {
      move: [
        [0, 0, -60, 'in'],
        [14, 0, 0, 'out'],
        [28, 0, -40, 'in'],
        [42, 0, 0, 'out'],
        [54, 0, -18, 'in'],
        [66, 0, 0],
      ],
      turn: [
        [0, 0],
        [66, 300],
        [80, 300],
      ],
    },
  },
  {
    still:
      beam('M92 104 V22 M112 104 V22 M92 84 H112 M92 64 H112 M92 44 H112', wood, 7) +
      shape('M114 18 L88 18 C60 30 50 88 10 92 L10 106 C64 104 74 48 114 36Z', gradient(['#7fd36a', '#4fae48']), {
        stroke: '#3b8a38',
        'stroke-width': 3,
      }),
    moving: circle(96, 12, 9, red, { stroke: '#b23a2a', 'stroke-width': 2.5 }),
    at: [96, 12],
    moves: {
      move: [
        [0, 0, 0, 'smooth'],
        [20, 0, 0, 'in'],
        [44, -52, 44, 'out'],
        [64, -82, 80],
        [80, -82, 80],
      ],
    },
  },
];
const toy = ({ still: fixed, moving }) => oval(65, 104, 54, 6, '#22420f', { opacity: 0.18 }) + fixed + moving;
const arena = pieces({
  size: [130, 110],
  canvas: [-30, -60, 190, 190],
  pieces: Object.fromEntries(
    toys.flatMap(({ still: fixed, moving, at }, n) => [
      [`still_${n + 1}`, { svg: oval(65, 104, 54, 6, '#22420f', { opacity: 0.18 }) + fixed }],
      [`moving_${n + 1}`, { svg: moving, at }],
    ]),
  ),
  animations: Object.fromEntries(
    toys.map(({ moves }, n) => [
      `items${n + 1}`,
      { frames: 80, has: [`still_${n + 1}`, `moving_${n + 1}`], moves: { [`moving_${n + 1}`]: moves } },
    ]),
  ),
});
const outline_of = art =>
  recolor(art, Object.fromEntries([...new Set(art.match(/#[0-9a-f]{6}\b/gi))].map(color => [color, '#8a6a44'])));

const folder = 'games/tesk_4/ant/';
export default [
  skeleton(`${folder}ant.json`, worker),
  skeleton(`${folder}colb_setup.json`, set_up),
  skeleton(`${folder}form_top.json`, lid),
  skeleton(`${folder}mini1/pincet.json`, tweezers()),
  litter.map((art, n) => picture(`${folder}mini1/garbage_${n}.png`, { size: 50, art: place(art, { at: [25, 25] }) })),
  skeleton(`${folder}mini2/feed.json`, food_bag),
  skeleton(`${folder}mini3/ant_toys.json`, arena),
  toys.flatMap((one, n) => [
    picture(`${folder}mini3/item_${n + 1}.png`, { size: [130, 110], art: toy(one) }),
    picture(`${folder}mini3/item_${n + 1}_c.png`, {
      size: [130, 110],
      art: place(outline_of(toy(one)), { opacity: 0.45 }),
    }),
  ]),
  skeleton(`${folder}mini4/colb_clean_0.json`, clean(572.7)),
  skeleton(`${folder}mini4/colb_clean_1.json`, clean(419.6)),
  skeleton(`${folder}mini4/pomp.json`, pipette),
  skeleton(`${folder}mini4/watter_glass.json`, tumbler),
  picture(`${folder}mini4/water.png`, { size: [50, 180], art: place(standing, { at: [25, 174] }) }),
  film(new URL('./film.json', import.meta.url), {
    scene: scene('jungle palms flowers'),
    figure: ant(),
    head: 72,
    reach: 66,
    scale: 1.8,
    treat: icon('strawberry', { at: [0, -30], size: 70 }),
    moves: {
      come: crawlers.scuttle({ speed: 4.8 }),
      greet: crawlers.idle({ face: { mouth: 'laugh' } }),
      wait: crawlers.idle(),
      eat: crawlers.nibble(),
      joy: crawlers.joy(),
    },
  }),
];
