// What every minigame shows: the progress bar, the pointing hand, the thought cloud, the fireworks of a win.
import {
  bar,
  box,
  circle,
  clip,
  darker,
  gradient,
  lighter,
  line,
  oval,
  panel,
  picture,
  place,
  props,
  random,
  rows,
  shape,
  signs,
  skeleton,
  soft,
  things,
  ui_colors,
} from '#workshop';
import { animate, help_hand, puppet, sleep, still } from '#puppets';

// --- progress ------------------------------------------------------------------------------------------------------
/// The fill is laid over the frame, 3 units inside it, and uncovered from below: its star shines at the last success.
const star = color => place(signs.star(color), { at: [26, 30], scale: 0.78 });
/// Leaves hang into the view from its upper corner, behind the Home button.
const leaves = [
  [30, 62, 28],
  [62, 96, 32],
  [104, 116, 34],
  [148, 104, 34],
  [176, 74, 30],
  [60, 40, 44],
  [110, 60, 58],
  [156, 40, 52],
];
const foliage =
  rows([3, 0, '#55993a'], [0, -5, '#6fb83f'])
    .map(([grow, dy, color]) => leaves.map(([x, y, r]) => circle(x, y + dy, r + grow, color)).join(''))
    .join('') +
  rows([40, 76, 9], [92, 112, 10], [144, 92, 9], [118, 76, 8], [70, 70, 7])
    .map(([x, y, r]) => circle(x, y, r, '#a5d97c', { opacity: 0.6 }))
    .join('') +
  rows([58, 104], [128, 118], [160, 112], [96, 84])
    .map(([x, y]) => circle(x, y, 6, '#ff8fb0') + circle(x, y, 2.4, '#fff0c2'))
    .join('');
const progress = [
  picture('sprites/spr_progress_bg.png', { size: [52, 300], origin: [0, 0], art: bar([52, 300]) + star('#e2b566') }),
  picture('sprites/spr_progress.png', {
    size: [46, 291],
    origin: [0, 291],
    art:
      bar([46, 291], { fill: ui_colors.orange }) +
      oval(12, 150, 3.5, 105, '#ffffff', { opacity: 0.4 }) +
      place(signs.star('#fff2b0'), { at: [23, 25], scale: 0.78 }),
  }),
  picture('sprites/spr_chicken_mini1_shrub.png', { size: [190, 160], origin: [19, 101], art: foliage }),
];

/// Holds the parts that a child builds with. Its corners keep their size, so it fits around one part and around four.
const tray =
  box(0, 0, 90, 90, darker(ui_colors.orange, 0.2), { round: 26 }) +
  box(0, 0, 90, 87, gradient([lighter(ui_colors.orange, 0.35), ui_colors.orange]), { round: 26 }) +
  box(6, 6, 78, 75, '#ecd7b0', { round: 20 }) +
  box(6, 9, 78, 72, ui_colors.cream, { round: 20 });
const items = picture('sprites/spr_items_tray.png', { size: [90, 90], origin: [0, 0], art: tray });

// --- pause ---------------------------------------------------------------------------------------------------------
/// The game sleeps: a dog under the moon. The buttons stand on the white below it.
function pause_panel() {
  const window = 'M26 0 H474 Q500 0 500 26 V204 Q500 230 474 230 H26 Q0 230 0 204 V26 Q0 0 26 0Z';
  const next = random('pause');
  const stars = Array.from({ length: 22 }, () =>
    circle(next() * 500, next() * 120, 1 + next() * 2, '#ffffff', { opacity: 0.5 + next() * 0.5 }),
  ).join('');
  const night =
    box(0, 0, 500, 230, gradient(['#2b3f86', '#6d83c9'])) +
    stars +
    place(shape('M-6 -32 A32 32 0 1 0 30 14 A27 27 0 0 1 -6 -32Z', '#fff3c4'), { at: [424, 56] }) +
    oval(120, 246, 260, 74, '#5c8f6a') +
    oval(390, 252, 260, 70, '#4f8060') +
    place(things.tree(150, '#4a7d58', '#6e5644'), { at: [62, 192] });
  const dog = place(
    still(puppet('dog', 'front', { motions: { sleep: sleep() } }), [210, 150], { animation: 'sleep' }),
    { at: [150, 64] },
  );
  const snores = rows([250, 104, 0.8], [262, 74, 1.1], [284, 38, 1.5])
    .map(([x, y, scale]) => place(line('M-7 -8 H7 L-7 8 H7', '#dbe6ff', 4), { at: [x, y], scale }))
    .join('');
  return panel([560, 430], { color: ui_colors.blue }) + place(clip(window, night, dog, snores), { at: [30, 30] });
}
const pause = picture('sprites/pause_menu/panel.png', { size: [560, 430], origin: [280, 232], art: pause_panel() });

// --- thoughts ------------------------------------------------------------------------------------------------------
const cloud_at = [170, 120];
const low = [78, 238];
const pops = (keys, delay = 0) =>
  keys.map(([frame, size, ease = 'smooth']) => [frame && frame + delay, size, size, ease]);
const cloud = {
  size: [340, 270],
  origin: cloud_at,
  canvas: [-10, -10, 360, 290],
  bones: {
    whole: { at: cloud_at },
    bone2: { parent: 'whole', at: [170, 52] },
    bone3: { parent: 'whole', at: [170, 122] },
    bone: { at: low },
  },
  parts: [
    {
      slot: 'cloud1',
      bone: 'bone',
      svg: rows([78, 226, 20], [48, 256, 11])
        .map(([x, y, r]) => circle(x, y, r + 6, '#a9c9de') + circle(x, y, r, '#ffffff'))
        .join(''),
    },
    { slot: 'cloud', bone: 'whole', svg: place(props.thought_cloud(276), { at: cloud_at }) },
    { slot: 'item', bone: 'bone3' },
  ],
  animations: {
    start: {
      frames: 24,
      bones: {
        bone: {
          scale: pops(rows([0, 0], [8, 1.2], [14, 1])),
        },
        whole: {
          scale: pops(rows([0, 0, 'step'], [6, 0], [17, 1.08], [24, 1])),
        },
      },
    },
    idle: {
      frames: 90,
      bones: {
        whole: {
          scale: rows([0, 1, 1, 'smooth'], [45, 1.025, 0.98, 'smooth'], [90, 1, 1]),
          move: rows([0, 0, 0, 'smooth'], [45, 0, -4, 'smooth'], [90, 0, 0]),
        },
        bone: {
          move: rows([0, 0, 0, 'smooth'], [45, 3, 2, 'smooth'], [90, 0, 0]),
        },
      },
    },
    finish: {
      frames: 18,
      bones: {
        whole: {
          scale: pops(rows([0, 1], [4, 1.06], [14, 0])),
        },
        bone: {
          scale: pops(rows([0, 1], [10, 1], [18, 0])),
        },
      },
    },
  },
};

// --- fireworks -----------------------------------------------------------------------------------------------------
/// One burst in three looks: stars, hearts and flowers, each look a set of slots that only its animation shows.
function fireworks() {
  const looks = {
    1: ['star', '#ffd34d', '#ff9d2e'],
    2: ['heart', '#ff8fb0', '#f4695b'],
    3: ['flower', '#8fd9ff', '#a98be0'],
  };
  const draw = {
    star: color => signs.star(color),
    heart: color => soft('M0 16 C-30 -4 -16 -24 0 -9 C16 -24 30 -4 0 16Z', color, 4),
    flower: color =>
      Array.from({ length: 6 }, (_, n) => place(oval(0, -13, 8, 11, color), { turn: n * 60 })).join('') +
      circle(0, 0, 7, '#ffe27a'),
  };
  const middle = [160, 160];
  const bones = {};
  const parts = [];
  const animations = {};
  for (let n = 0; n < 14; n++) bones[`piece_${n}`] = { at: middle };
  for (const [name, [kind, ...colors]] of Object.entries(looks)) {
    const next = random('fireworks' + name);
    const moves = {};
    const slots = {};
    for (let n = 0; n < 14; n++) {
      const a = (n / 14) * 2 * Math.PI + next() * 0.3;
      const far = (n % 2 ? 128 : 82) * (0.9 + next() * 0.2);
      const slot = `${kind}_${n}`;
      const x = Math.cos(a) * far;
      const y = Math.sin(a) * far;
      parts.push({
        slot,
        bone: `piece_${n}`,
        color: 'ffffff00',
        svg: place(draw[kind](colors[n % 2]), { at: middle, scale: n % 2 ? 0.8 : 1.1 }),
      });
      moves[`piece_${n}`] = {
        move: rows([0, 0, 0, 'out'], [22, x, y, 'in'], [40, x * 1.06, y + 34]),
        turn: rows([0, 0], [40, n % 2 ? 160 : -160]),
        scale: rows([0, 0.2, 0.2, 'out'], [10, 1.1, 1.1], [26, 1, 1, 'in'], [40, 0.3, 0.3]),
      };
      slots[slot] = {
        color: rows([0, 'ffffffff'], [28, 'ffffffff'], [40, 'ffffff00']),
      };
    }
    animations[name] = { frames: 40, bones: moves, slots };
  }
  return { size: [320, 320], origin: middle, canvas: [100, 100, 120, 120], bones, parts, animations };
}

export default [
  ...progress,
  items,
  pause,
  skeleton('sprites/help/sprite_hand_anm.json', animate(help_hand.figure, help_hand.motions)),
  skeleton('sprites/cloud_for_games/oblako.json', cloud),
  skeleton('games/reward_show/spr_reward_salute.json', fireworks()),
];
