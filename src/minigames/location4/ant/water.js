// Fresh water for the ants: flasks, their stoppers, the little pump and the bench.
import {
  backdrop,
  box,
  circle,
  gradient,
  line,
  oval,
  picture,
  place,
  recolor,
  scene,
  shape,
  skeleton,
} from '#workshop';
import { pieces } from '#puppets';
import { table } from './colony.js';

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
const old_sponge = recolor(sponge, { tint: '#8a8a3c' });
const standing = water(165) + glass(165) + place(sponge, { at: [0, -163] });
/// A flask with its stopper.
const body =
  'M-17 -165 V-129 C-19 -115 -23 -109 -23 -92 V-12 Q-23 0 -11 0 H11 Q23 0 23 -12 V-92 C23 -109 19 -115 17 -129 V-165 Q17 -193 0 -193 Q-17 -193 -17 -165Z';
/// A little murky water that has been standing for a long time, with green along the glass. A yellow rim says that it
/// is what to take.
const stale =
  shape(body, '#f3f7b4', { stroke: '#ffd34d', 'stroke-width': 13, 'stroke-linejoin': 'round' }) +
  glass(165) +
  box(-19, -54, 38, 50, gradient(['#9fb52a', '#5f7d14']), { round: 9 }) +
  oval(0, -54, 18, 4, '#b9c25a') +
  [-11, 3, 12].map((x, n) => circle(x, -18 - n * 11, 3.6 - n * 0.5, '#39470f')).join('') +
  line('M-18 -60 q-3 -16 2 -26 M18 -58 q2 -20 -3 -34 M-17 -98 v-7', '#8fa03f', 6, { opacity: 0.75 }) +
  place(old_sponge, { at: [0, -163] });
/// The outline of a missing flask.
const outline = shape(body, '#ffffff', {
  'fill-opacity': 0.4,
  stroke: '#ffffff',
  'stroke-width': 5,
  'stroke-dasharray': '11 8',
  'stroke-linecap': 'round',
});
const set_up = pieces({
  size: [70, 200],
  origin: [35, 198],
  canvas: [-20, -270, 110, 480],
  pieces: {
    old: { svg: place(stale, { at: [35, 196] }), bone: 'flask' },
    flask: { svg: place(standing, { at: [35, 196] }) },
  },
  animations: {
    pick_up: {
      has: ['old'],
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
        old: {
          attachment: [[0, 'old']],
          color: [
            [0, 'ffffffff'],
            [34, 'ffffffff'],
            [50, 'ffffff00'],
          ],
        },
      },
    },
    pick_down: {
      has: ['flask'],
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
/// As wide as the necks on the bench.
const wide = 1.45;
/// On the bench: closed with its old sponge, open, filled, closed with a new one; each animation begins where the last one ended.
const popping = {
  move: [
    [0, 0, 0, 'smooth'],
    [8, 0, 3, 'out'],
    [30, 34, -90],
  ],
  turn: [
    [8, 0],
    [19, 35, 'smooth'],
    [36, 0],
  ],
};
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
      cork: { svg: place(old_sponge, { at: mouth, scale: wide }), at: mouth },
      sponge: { svg: place(sponge, { at: mouth, scale: wide }), at: mouth },
    },
    animations: {
      open: {
        frames: 40,
        has: ['flask', 'cork', 'sponge'],
        moves: { cork: popping, sponge: popping },
        // In the air it becomes clean; then the bench has a sponge of its own, which flies on from there.
        slots: {
          cork: {
            attachment: [[0, 'cork']],
            color: [
              [0, 'ffffffff'],
              [20, 'ffffffff'],
              [32, 'ffffff00'],
            ],
          },
          sponge: {
            color: [
              [0, 'ffffff00'],
              [12, 'ffffff00'],
              [24, 'ffffffff'],
              [39, 'ffffffff'],
              [40, 'ffffff00'],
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
  canvas: [760, 390, 170, 180],
  pieces: {
    glass: {
      svg: place(
        shape('M-52 -130 L52 -130 L42 0 H-42Z', '#e6f6fd', { opacity: 0.6, stroke: '#9cc6da', 'stroke-width': 4 }) +
          shape('M-48 -96 L48 -96 L40 -4 H-40Z', '#7fd0f4') +
          oval(0, -96, 48, 8, '#c8eefb') +
          line('M-38 -84 L-33 -24', '#ffffff', 6, { opacity: 0.7 }),
        { at: [840, 562], scale: 1.12 },
      ),
    },
  },
  animations: { idle: {} },
});

const folder = 'games/tesk_4/ant/mini4/';
/// A board with a groove for flasks to stand in.
const stand = (width, y, high) =>
  box(4, y, width - 8, high, gradient(['#f4c983', '#d39a5c']), { round: 14, stroke: '#a8703a', 'stroke-width': 4 }) +
  box(18, y + 7, width - 36, 6, '#ffffff', { round: 3, opacity: 0.45 });
export const water_game = [
  backdrop(
    'games/tesk_4/ant/rm_ant_game4_1.png',
    scene('workshop shelf', { land: 'jungle', add: table(448, '#b9cdd8') }),
  ),
  skeleton('games/tesk_4/ant/colb_setup.json', set_up),
  skeleton(`${folder}colb_clean_0.json`, clean(572.7)),
  skeleton(`${folder}colb_clean_1.json`, clean(419.6)),
  skeleton(`${folder}pomp.json`, pipette),
  skeleton(`${folder}watter_glass.json`, tumbler),
  picture(`${folder}water.png`, { size: [50, 180], art: place(standing, { at: [25, 176], scale: 0.88 }) }),
  picture(`${folder}water_kontur.png`, { size: [70, 200], art: place(outline, { at: [35, 196] }) }),
  picture(`${folder}gubka1.png`, { size: [56, 66], art: place(sponge, { at: [28, 56], scale: wide }) }),
  picture(`${folder}podstavka.png`, { size: [260, 110], art: stand(260, 46, 56) }),
  picture(`${folder}podstavka2.png`, { size: [200, 80], art: stand(200, 2, 50) }),
];
