// The twelve things a sheep may wish for, in the order of the game's numbers, each with the place where it is worn.
import { icon, line, oval, place, shape } from '#workshop';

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

/// [drawing around (0, 0), how high above the head's middle it is worn, how large]
export const jewels = [
  [icon('crown', { size: 96 }), 62, 0.8],
  [icon('top-hat', { size: 96 }), 70, 0.85],
  [bow, 60, 0.8],
  [wreath, 44, 1],
  [icon('womans-hat', { size: 104 }), 56, 0.95],
  [icon('billed-cap', { size: 96 }), 54, 0.9],
  [icon('glasses', { size: 100 }), 2, 0.78],
  [icon('sunglasses', { size: 100 }), 2, 0.78],
  [bell, -52, 0.9],
  [icon('scarf', { size: 92 }), -56, 0.85],
  [icon('prayer-beads', { size: 92 }), -54, 0.85],
  [icon('graduation-cap', { size: 100 }), 58, 0.85],
];
/// Only its shape, as a riddle.
export const outline_of = ([art]) => art.replaceAll(/#[0-9a-f]{3,6}\b/gi, '#a9988a');
