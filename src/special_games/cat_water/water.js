// Sprinklers and drops; umbrella, lever and hair dryer; the bar that fills up to the fish.
import {
  box,
  circle,
  clip,
  darker,
  gradient,
  lighter,
  line,
  oval,
  picture,
  place,
  rows,
  shape,
  skeleton,
  strip,
  ui_colors,
} from '#workshop';
import { pieces } from '#puppets';

const img = 'games/cat_water/img/',
  anim = 'games/cat_water/anim/';
const rim = (color, width = 4) => ({ stroke: darker(color, 0.3), 'stroke-width': width });
const eye = (x, y, size) =>
  circle(x, y, size, '#ffffff') +
  circle(x - size * 0.15, y, size * 0.6, '#2b2f3a') +
  circle(x - size * 0.4, y - size * 0.3, size * 0.22, '#ffffff');

// --- sprinklers: garden figures on a stone, which look to the left --------------------------------------------------
const pedestal = (x, y, wide) =>
  oval(x, y + 8, wide * 0.62, wide * 0.16, '#2d5a1e', { opacity: 0.25 }) +
  shape(
    `M${x - wide * 0.42} ${y} L${x - wide * 0.3} ${y - 26} H${x + wide * 0.3} L${x + wide * 0.42} ${y} Q${x} ${y + 14} ${x - wide * 0.42} ${y}Z`,
    gradient(['#d9dee6', '#a9b3c2']),
  ) +
  oval(x, y - 26, wide * 0.3, wide * 0.08, '#eef1f6');

const gold = '#ffb02e';
const golden_fish =
  shape('M138 55 Q166 12 178 20 Q166 55 178 92 Q164 98 138 55Z', darker(gold, 0.1), rim(gold)) +
  shape('M62 22 Q92 -12 118 26Z', darker(gold, 0.1), rim(gold, 3)) +
  shape(
    'M14 50 Q44 12 92 16 Q130 22 150 55 Q130 90 92 96 Q44 98 14 64Z',
    gradient([lighter(gold, 0.4), gold]),
    rim(gold),
  ) +
  line('M64 26 Q78 56 64 88', darker(gold, 0.3), 4) +
  rows([90, 40], [108, 56], [90, 72], [118, 42], [118, 70])
    .map(([x, y]) => line(`M${x} ${y - 8} q10 8 0 16`, darker(gold, 0.25), 3.5))
    .join('') +
  oval(13, 57, 10, 13, '#f2637a', rim('#f2637a', 3)) +
  oval(12, 57, 4, 7, '#7a2437') +
  eye(44, 44, 11);
/// It swings to and fro, so that its spray sweeps across the path.
const fish = pieces({
  size: [180, 110],
  canvas: [-40, -70, 270, 260],
  bones: {
    fish: { at: [92, 58] },
    rot: { parent: 'fish', at: [14, 57] },
    bone7: { parent: 'rot', at: [2, 57] },
    hvost: { parent: 'fish', at: [160, 57] },
  },
  pieces: {
    stand: { svg: pedestal(92, 128, 100), bone: 'root' },
    body: { svg: golden_fish, bone: 'fish' },
    rot: { svg: circle(12, 57, 1, '#7a2437'), bone: 'rot' },
    hvost: { svg: circle(160, 57, 1, gold), bone: 'hvost' },
  },
  animations: {
    idle: { frames: 120, moves: { fish: { turn: rows([0, 4, 'smooth'], [60, -52, 'smooth'], [120, 4]) } } },
  },
});

const sea = '#5aa9e6';
const blue_whale =
  shape('M196 96 Q222 66 214 34 Q236 30 240 50 Q250 30 258 42 Q256 84 222 122Z', sea, rim(sea)) +
  shape(
    'M10 104 Q12 40 96 34 Q170 36 208 92 Q226 118 210 136 Q180 166 96 164 Q14 160 10 104Z',
    gradient([lighter(sea, 0.3), sea]),
    rim(sea),
  ) +
  clip(
    'M10 104 Q12 40 96 34 Q170 36 208 92 Q226 118 210 136 Q180 166 96 164 Q14 160 10 104Z',
    oval(84, 168, 98, 44, '#eaf6ff') +
      rows([40], [66], [92], [118])
        .map(([x]) => line(`M${x} 130 q-4 18 4 34`, '#bcdcf3', 4))
        .join(''),
  ) +
  line('M14 112 Q40 132 66 112', darker(sea, 0.4), 5) +
  shape('M112 128 Q150 130 142 160 Q112 158 104 136Z', darker(sea, 0.12), rim(sea, 3)) +
  eye(58, 88, 12) +
  oval(96, 34, 15, 6, darker(sea, 0.4));
const whale = pieces({
  size: [260, 180],
  canvas: [-20, -30, 300, 250],
  bones: {
    whale: { at: [110, 160] },
    rot: { parent: 'whale', at: [14, 108] },
    bone3: { parent: 'whale', at: [96, 26] },
    hvost: { parent: 'whale', at: [236, 60] },
  },
  pieces: {
    stand: { svg: oval(112, 170, 104, 16, '#2d5a1e', { opacity: 0.25 }), bone: 'root' },
    body: { svg: blue_whale, bone: 'whale' },
    rot: { svg: circle(14, 108, 1, sea), bone: 'rot' },
    hvost: { svg: circle(236, 60, 1, sea), bone: 'hvost' },
  },
  animations: {
    idle: {
      frames: 80,
      moves: {
        whale: {
          turn: rows([0, -4, 'smooth'], [40, 5, 'smooth'], [80, -4]),
          scale: rows(
            [0, 1, 1, 'smooth'],
            [20, 1.05, 0.94, 'smooth'],
            [40, 0.98, 1.04, 'smooth'],
            [60, 1.05, 0.94, 'smooth'],
            [80, 1, 1],
          ),
        },
      },
    },
  },
});

/// The game shoots from the tips of its arms.
const coral = '#ff7d6b';
const starfish = (() => {
  const tips = rows([16, -17], [20, 4], [-1, 12], [-21, 2], [-16, -16]).map(([x, y]) => [30 + x, 30 + y]);
  const arms = tips.map(([x, y]) => `M30 26 L${x} ${y}`).join(' ');
  return (
    oval(30, 44, 24, 5, '#2d5a1e', { opacity: 0.25 }) +
    line(arms, darker(coral, 0.3), 19) +
    line(arms, coral, 14) +
    line(arms, lighter(coral, 0.4), 3, { 'stroke-dasharray': '0.5 6' }) +
    tips.map(([x, y]) => circle(x, y, 3, '#9fdcff')).join('') +
    eye(25, 24, 3.6) +
    eye(35, 24, 3.6) +
    line('M26 30 Q30 34 34 30', '#7a2437', 2)
  );
})();

// --- drops ---------------------------------------------------------------------------------------------------------
const water = '#6ec6f5';
const drop =
  shape('M3 10 Q20 0 29 2 A8.5 8.5 0 0 1 29 18 Q20 20 3 10Z', gradient(['#c9ecfb', water]), {
    stroke: '#3f9fdc',
    'stroke-width': 1.6,
  }) + oval(29, 7, 4, 2, '#ffffff', { opacity: 0.9 });
/// Water flies up and to both sides.
const splash = (count, wide) => {
  const parts = Array.from({ length: count }, (_, n) => {
    const way = ((n + 0.5) / count) * 2 - 1;
    return { name: `d${count}_${n}`, x: way * wide, y: -62 * (1 - way * way * 0.7), size: 14 - 4 * Math.abs(way) };
  });
  return {
    bones: Object.fromEntries(parts.map(({ name }) => [name, { at: [80, 90] }])),
    pieces: Object.fromEntries(
      parts.map(({ name, size }) => [
        name,
        { svg: circle(80, 90, size, water, { stroke: '#ffffff', 'stroke-width': 4 }), bone: name },
      ]),
    ),
    animation: {
      has: parts.map(({ name }) => name),
      frames: 20,
      moves: Object.fromEntries(
        parts.map(({ name, x, y }) => [
          name,
          {
            move: rows([0, x * 0.2, y * 0.2, 'out'], [11, x * 0.8, y, 'in'], [20, x, y * 0.3]),
            scale: rows([0, 0.5, 0.5, 'out'], [5, 1.2, 1.2, 'smooth'], [12, 0.9, 0.9, 'in'], [20, 0.05, 0.05]),
          },
        ]),
      ),
    },
  };
};
const [on_cat, on_umbrella] = [splash(4, 74), splash(5, 104)];
const drops = pieces({
  size: [160, 120],
  canvas: [-60, -60, 280, 240],
  bones: { ...on_cat.bones, ...on_umbrella.bones },
  pieces: { ...on_cat.pieces, ...on_umbrella.pieces },
  animations: { drops_on_the_cat: on_cat.animation, drops_on_the_umbrella: on_umbrella.animation },
});

// --- the umbrella --------------------------------------------------------------------------------------------------
/// Drawn upright around the point that the game moves. Its stick is a picture of its own, which ends in the cat's paw.
const panels = ['#f2566b', '#ffd257', '#f2566b', '#ffd257', '#f2566b'];
const dome =
  'M-76 -40 C-72 -104 72 -104 76 -40 Q60 -54 46 -40 Q31 -54 15 -40 Q0 -54 -15 -40 Q-31 -54 -46 -40 Q-60 -54 -76 -40Z';
const ribs = [-76, -46, -15, 15, 46, 76];
const stick = way => line(way, '#7d4c27', 9) + line(way, '#c98a52', 5);
const hook = 'Q0 26 10 26 Q18 26 18 18';
const umbrella_art =
  clip(
    dome,
    panels
      .map((color, n) =>
        shape(`M0 -92 Q${ribs[n] * 1.05} -84 ${ribs[n]} -30 H${ribs[n + 1]} Q${ribs[n + 1] * 1.05} -84 0 -92Z`, color),
      )
      .join(''),
    oval(-30, -74, 22, 8, '#ffffff', { opacity: 0.4, transform: 'rotate(-24 -30 -74)' }),
  ) +
  shape(dome, 'none', { stroke: '#a82a44', 'stroke-width': 3.5, 'stroke-linejoin': 'round' }) +
  circle(0, -87, 4, '#a82a44');

// --- the lever -----------------------------------------------------------------------------------------------------
const foot = pieces({
  size: [240, 240],
  bones: { ring: { at: [120, 124] } },
  pieces: {
    shade: { svg: oval(120, 152, 104, 66, '#1d3a10', { opacity: 0.25 }), bone: 'root' },
    ring: { svg: circle(120, 124, 104, '#ffffff', { opacity: 0.5 }) },
    plate: {
      svg:
        oval(120, 138, 92, 78, darker(ui_colors.blue, 0.3)) +
        oval(120, 124, 92, 78, ui_colors.blue) +
        oval(120, 118, 74, 60, lighter(ui_colors.blue, 0.3)),
      bone: 'root',
    },
    arrows: {
      svg:
        rows([-1], [1])
          .map(([way]) => shape(`M${120 + way * 44} 98 L${120 + way * 70} 120 L${120 + way * 44} 142Z`, '#ffffff'))
          .join('') + circle(120, 120, 22, darker(ui_colors.blue, 0.25)),
      bone: 'root',
    },
  },
  animations: {
    work: {
      frames: 40,
      moves: { ring: { scale: rows([0, 0.9, 0.9, 'smooth'], [20, 1.12, 1.12, 'smooth'], [40, 0.9, 0.9]) } },
    },
  },
});
const knob =
  circle(60, 64, 52, darker(ui_colors.orange, 0.3)) +
  circle(60, 59, 52, gradient([lighter(ui_colors.orange, 0.35), ui_colors.orange])) +
  circle(60, 59, 42, '#fff6e0') +
  place(stick(`M0 -44 V14 ${hook}`) + umbrella_art, { at: [58, 78], scale: 0.5 });
/// The paw that closes around the stick.
const paw = circle(0, 0, 12, '#fff6e8', rim('#d9b98c', 2)) + line('M-9 -4 q4 -2 8 -1 M-9 3 q4 -1 8 0', '#d9b98c', 2.2);

// --- the hair dryer ------------------------------------------------------------------------------------------------
/// What shows through the hole tells how full it is.
const pink = '#f2748c';
const hole = 'M55 40 m-20 0 a20 20 0 1 0 40 0 a20 20 0 1 0 -40 0Z';
const dryer =
  shape(
    'M78 62 L104 58 L122 108 Q124 118 112 119 L100 119 Q92 118 90 110Z',
    gradient([darker(pink, 0.05), darker(pink, 0.22)]),
    rim(pink, 3),
  ) +
  box(86, 72, 15, 13, '#ffffff', { round: 5 }) +
  shape(
    `M4 12 L24 18 Q52 -4 96 4 Q142 12 142 40 Q142 68 96 76 Q52 84 24 62 L4 68Z ${hole}`,
    gradient([lighter(pink, 0.35), pink]),
    { ...rim(pink, 3.5), 'fill-rule': 'evenodd' },
  ) +
  box(1, 8, 11, 64, '#5b6678', { round: 5 }) +
  circle(55, 40, 21.5, 'none', { stroke: '#ffffff', 'stroke-width': 4 }) +
  rows([106], [116], [126])
    .map(([x]) => line(`M${x} ${26 + (x - 106) * 0.2} V${54 - (x - 106) * 0.2}`, darker(pink, 0.35), 4))
    .join('');

// --- the level bar -------------------------------------------------------------------------------------------------
const track = more => box(4, 4, 52, 292, more.fill, { round: 24, ...more });
const prize =
  circle(30, 32, 24, '#ffffff', { stroke: ui_colors.orange, 'stroke-width': 4 }) +
  place(shape('M8 0 L20 -9 V9Z', '#f08a24') + oval(-3, 0, 14, 9, '#ff9d4d') + circle(-9, -2, 2.2, '#2b2f3a'), {
    at: [30, 32],
  });

const still = (name, size, art, more = {}) => picture(`${img}${name}.png`, { size, art, ...more });
export default [
  skeleton(`${anim}fish.json`, fish),
  skeleton(`${anim}whale.json`, whale),
  skeleton(`${anim}drops.json`, drops),
  skeleton(`${anim}umbrella_antenna.json`, foot),
  still('starfish', 64, place(starfish, { at: [2, 2] })),
  still('drop', [40, 20], drop, { origin: [20, 5] }),
  still('umbrella', [136, 158], place(umbrella_art, { at: [42, 79], turn: 90 }), { origin: [42, 79] }),
  still('umbrella_stick', [196, 40], place(stick(`M0 -148 V14 ${hook}`), { at: [34, 12], turn: 90 }), {
    origin: [34, 12],
  }),
  still('umbrella_paw', 32, place(paw, { at: [16, 16] })),
  still('j', 120, knob),
  still('j1', [110, 10], box(0, 0, 110, 10, '#6b7488', { round: 5 }) + box(2, 2, 106, 3, '#aab4c6', { round: 2 }), {
    origin: [3, 5],
  }),
  still('fen_hole', [150, 122], dryer, { origin: [55, 40] }),
  strip('sprites/spr_status_bar_cat.png', {
    size: [60, 300],
    frames: [
      track({ fill: '#2f6f9e', opacity: 0.75 }),
      track({ fill: 'none', stroke: '#ffffff', 'stroke-width': 7 }) +
        box(15, 66, 7, 200, '#ffffff', { round: 3.5, opacity: 0.45 }) +
        prize,
    ],
  }),
  picture('sprites/spr_status_bar_color_cat.png', {
    size: [50, 275],
    art: box(0, 0, 50, 275, gradient(['#ffcf3f', '#ff9d4d', '#6ec6f5', '#4fb0ea']), { round: 12 }),
  }),
];
