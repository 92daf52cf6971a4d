// Ducks on their nests, eggs and a basket.
import { backdrop, edge, ground, line, oval, picture, place, props, scene, shadow, shape, skeleton } from '#workshop';
import { adding, alive, between, bird, birds, ease, together } from '#puppets';
import { in_both } from './looks.js';

const egg_path = 'M0 -17 C9 -17 13.5 -4 13.5 4 C13.5 12 7 16 0 16 C-7 16 -13.5 12 -13.5 4 C-13.5 -4 -9 -17 0 -17Z',
  egg_colors = ['#8fd0c0', '#93c2ee', '#e6b06a', '#ffa896']; // no white ones: the ducks are white
/// The egg sinks a little into whatever it lies on.
const egg = color =>
  place(
    shadow(shape(egg_path, color, edge(color, 1.8)), { at: [0, 0], blur: 2, color: '#5a3a12', opacity: 0.35 }) +
      oval(-4, -6, 2.6, 4.6, '#ffffff', { opacity: 0.8 }),
    { scale: 1.35 },
  );
const egg_at = [66, -22];
const laying = birds.lay({ frames: 60, drop: 0.6 });
/// The egg grows out from behind the nest.
const with_egg = {
  ...laying,
  pose: (t, rig, frame) => {
    const size = 0.01 + 0.99 * ease(between(t, 0.58, 0.7));
    return together(laying.pose(t, rig, frame), { bone3: { scale: [size, size] } });
  },
};
/// The laid egg lies on the nest's straw; the game turns its bone.
const sitting = look =>
  alive(bird(look), {
    scale: 1,
    mirror: true,
    size: [230, 200],
    origin: [115, 100],
    feet: [110, 170],
    motions: { idle: birds.sit(), action: with_egg },
    dress: figure =>
      adding({ ...figure, bones: { ...figure.bones, nest: { at: [0, 0] }, bone3: { at: egg_at } } }, 'mouth', [
        { slot: 'nest', bone: 'nest', svg: place(props.nest(176, '#c99a45', 'duck nest'), { at: [6, 0] }) },
        ...egg_colors.map((color, n) => ({
          slot: 'eggs',
          bone: 'bone3',
          svg: place(egg(color), { at: egg_at, turn: -90 }),
          attachment: `egg_${n}`,
          at_rest: false,
        })),
      ]),
  });

// The middle of the basket's pictures is where it stands; its back is the part that shows above the front rim.
const basket_back =
    ground(120, 146, 214) +
    oval(120, 78, 112, 25, '#8a5a2c') +
    oval(120, 82, 98, 18, '#6b4320') +
    line('M9 78 A112 25 0 0 1 231 78', '#e9b377', 11),
  basket_front = place(props.basket_front(224, '#d99a55', 66), { at: [120, 146] });

export const collecting = [
  picture('sprites/obj_duck_basket.png', { size: [240, 156], art: basket_back }),
  picture('sprites/obj_duck_basket_top.png', { size: [240, 156], art: basket_front }),
  backdrop(
    'games/tesk_2/duck/rm_duck_game3.png',
    scene('meadow sun@430 clouds trees reeds rowing_boat@620 duck_house@185', { horizon: 150 }),
  ),
  skeleton('games/tesk_2/duck/mini3/spr_duck_mini3_sit_duck.json', in_both(sitting)),
  egg_colors.map((color, n) =>
    picture(`sprites/spr_duck_mini3_egg${n}.png`, {
      size: [56, 64],
      art: place(egg(color), { at: [28, 32] }),
    }),
  ),
];
