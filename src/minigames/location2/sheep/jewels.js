// Where vain sheep are dressed up, and the twelve things a sheep may wish for, in the order of the game's numbers, each with the place where it is worn.
import { backdrop, circle, icon, line, oval, panel, picture, place, scene, shape, strip, ui_colors } from '#workshop';

const bow =
  shape('M-6 0 C-30 -30 -52 -22 -50 0 C-52 22 -30 30 -6 0Z M6 0 C30 -30 52 -22 50 0 C52 22 30 30 6 0Z', '#f2679a') +
  oval(0, 0, 11, 12, '#d94a80') +
  line('M-40 -8 Q-30 0 -40 8 M40 -8 Q30 0 40 8', '#ffb3d0', 4);
const wreath = [
  [-40, 8, '#ff8fb0'],
  [-24, -6, '#ffd34d'],
  [0, -12, '#b98fe8'],
  [24, -6, '#ff8fb0'],
  [40, 8, '#ffd34d'],
]
  .map(([x, y, color]) =>
    place(
      [0, 72, 144, 216, 288].map(turn => place(oval(0, -8, 5.5, 7, color), { turn })).join('') +
        oval(0, 0, 4.5, 4.5, '#fff3c4'),
      { at: [x, y], scale: 1.15 },
    ),
  )
  .join('');
const bell = line('M-44 -30 Q0 12 44 -30', '#e5484d', 11) + place(icon('bell', { size: 52 }), { at: [0, 12] });

const party_hat =
  shape('M0 -46 L34 40 Q0 54 -34 40Z', '#8fd0f0', { stroke: '#5aa9d6', 'stroke-width': 3 }) +
  line('M-13 -10 L14 -14 M-23 17 L25 12', '#ffd34d', 9) +
  circle(0, -46, 12, '#ff8fb0');

/// [drawing around (0, 0), how high above the head's middle it is worn, how large]
export const jewels = [
  [icon('crown', { size: 96 }), 62, 0.8],
  [icon('top-hat', { size: 96 }), 70, 0.85],
  [bow, 60, 0.8],
  [wreath, 44, 1],
  [icon('womans-hat', { size: 104 }), 56, 0.95],
  [icon('billed-cap', { size: 96 }), 54, 0.9],
  [icon('glasses', { size: 100 }), 2, 0.78],
  [party_hat, 62, 0.95],
  [bell, -62, 0.9],
  [icon('scarf', { size: 92 }), -62, 0.9],
  [icon('prayer-beads', { size: 92 }), -58, 0.9],
  [icon('graduation-cap', { size: 100 }), 58, 0.85],
];
/// Only the shape, as a riddle.
export const outline_of = ([art]) => `<g fill="#a9988a">${art.replaceAll(/#[0-9a-f]{3,6}\b/gi, '#a9988a')}</g>`;

// --- a feast on the meadow, and the bar that the jewels lie on ------------------------------------------------------
const flags = (from, to, y) => {
  const colors = ['#ff8fb0', '#ffd34d', '#7fd38f', '#8fd0f0', '#b98fe8'],
    count = Math.round((to - from) / 56),
    sag = x => y + 46 * Math.sin((Math.PI * (x - from)) / (to - from));
  return (
    line(`M${from} ${y} Q${(from + to) / 2} ${y + 92} ${to} ${y}`, '#fff7e6', 5) +
    Array.from({ length: count }, (_, n) => {
      const x = from + (n + 0.5) * ((to - from) / count);
      return shape(`M${x - 20} ${sag(x - 20)} L${x + 20} ${sag(x + 20)} L${x} ${sag(x) + 44}Z`, colors[n % 5]);
    }).join('')
  );
};
const carpet =
  oval(512, 452, 400, 74, '#c9486a', { opacity: 0.9 }) +
  oval(512, 447, 380, 64, '#ef6f8f') +
  oval(512, 447, 330, 50, '#f78aa5');
const slots = [95, 190, 285, 380, 475].map(x => circle(x, 55, 41, '#f3e3c6')).join('');

export const dressing = [
  backdrop(
    'games/tesk_2/sheep/rm_sheep_game2.png',
    scene('meadow evening trees field_stones sheep_house@800', {
      add: flags(-188, 420, 8) + flags(420, 1212, 8) + carpet,
    }),
  ),
  picture('games/tesk_2/sheep/mini2/spr_sheep_mini2_dress_bar.png', {
    size: [570, 120],
    art: panel([570, 120], { color: ui_colors.pink }) + slots,
  }),
  strip('sprites/obj_dress.png', { size: 90, frames: jewels.map(([art]) => place(art, { at: [45, 45], scale: 0.8 })) }),
];
