// Ducks on their nests, eggs and a basket.
import { backdrop, darker, oval, picture, place, props, scene, shape, skeleton } from '#workshop';
import { adding, alive, bird, birds } from '#puppets';
import { in_both } from './looks.js';

const egg_path = 'M0 -17 C9 -17 13.5 -4 13.5 4 C13.5 12 7 16 0 16 C-7 16 -13.5 12 -13.5 4 C-13.5 -4 -9 -17 0 -17Z',
  egg_colors = ['#fffaf0', '#cfe9f0', '#f6dfb8', '#d8ecc8'];
const egg = color =>
  shape(egg_path, color, { stroke: darker(color, 0.2), 'stroke-width': 1.8 }) +
  oval(-4, -6, 2.6, 4.6, '#ffffff', { opacity: 0.8 });
/// The laid egg lies beside the nest; the game turns its bone.
const sitting = look =>
  alive(bird(look), {
    scale: 1,
    mirror: true,
    size: [230, 200],
    origin: [115, 100],
    feet: [110, 170],
    motions: { idle: birds.sit(), action: { ...birds.lay({ frames: 60, drop: 0.6 }) } },
    dress: figure =>
      adding({ ...figure, bones: { ...figure.bones, nest: { at: [0, 0] }, bone3: { at: [-92, -12] } } }, 'mouth', [
        { slot: 'nest', bone: 'nest', svg: place(props.nest(176, '#c99a45', 'duck nest'), { at: [6, 0] }) },
        ...egg_colors.map((color, n) => ({
          slot: 'eggs',
          bone: 'bone3',
          svg: place(egg(color), { at: [-92, -12], turn: 20, scale: 1.3 }),
          attachment: `egg_${n}`,
          at_rest: false,
        })),
      ]),
  });

export const collecting = [
  backdrop('games/tesk_2/duck/rm_duck_game3.png', scene('meadow sun clouds trees reeds', { horizon: 150 })),
  skeleton('games/tesk_2/duck/mini3/spr_duck_mini3_sit_duck.json', in_both(sitting)),
  egg_colors.map((color, n) =>
    picture(`sprites/spr_duck_mini3_egg${n}.png`, {
      size: [44, 50],
      art: place(egg(color), { at: [22, 25], scale: 1.3 }),
    }),
  ),
];
