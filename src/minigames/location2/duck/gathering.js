// Ducks that shed feathers, and the wind that carries them away.
import { backdrop, line, oval, picture, place, props, scene, skeleton } from '#workshop';
import { birds, pieces, swaying } from '#puppets';
import { in_both, seen_twice } from './looks.js';

/// The feather goes up, along and down, rocking; `way` is how far from here it lands.
const gust = (way, high, frames) => ({
  frames,
  moves: {
    feather: {
      move: [
        [0, 0, 0, 'out'],
        [Math.round(frames * 0.3), way * 0.28, -high, 'smooth'],
        [Math.round(frames * 0.55), way * 0.52, -high * 0.5, 'smooth'],
        [Math.round(frames * 0.78), way * 0.8, -high * 0.62, 'in'],
        [frames, way, 0],
      ],
      turn: [
        [0, 0, 'smooth'],
        [Math.round(frames * 0.3), -38, 'smooth'],
        [Math.round(frames * 0.55), 26, 'smooth'],
        [Math.round(frames * 0.78), -22, 'smooth'],
        [frames, 0],
      ],
    },
  },
});
const feather_colors = { f1: '#fffdf8', f2: '#ffe9b8', f3: '#d8ecfb', f4: '#ffd9e2', f5: '#dff3d2' };
const feather = (() => {
  const made = pieces({
    size: [80, 60],
    pieces: { feather: { svg: place(props.feather('#fffdf8'), { at: [40, 30] }) } },
    animations: {
      idle: { moves: { feather: { turn: swaying(3) } } },
      action_0: gust(250, 90, 90),
      action_1: gust(200, 70, 80),
      action_2: gust(215, 110, 85),
      action_3: gust(295, 80, 100),
    },
  });
  return {
    ...made,
    parts: [
      ...made.parts,
      ...Object.entries(feather_colors).map(([skin, color]) => ({
        slot: 'feather',
        bone: 'feather',
        attachment: 'feather',
        skin,
        svg: place(props.feather(color), { at: [40, 30] }),
      })),
    ],
  };
})();

/// Deep enough for many feathers; the front stands 37 lower than the back.
const rim_y = 48,
  basket_back =
    oval(100, rim_y, 94, 24, '#8a5a2c') +
    oval(100, rim_y + 4, 82, 17, '#6b4320') +
    line(`M7 ${rim_y} A93 24 0 0 1 193 ${rim_y}`, '#e9b377', 11),
  basket_front = place(props.basket_front(188, '#d99a55', 92), { at: [100, 122] });

export const gathering = [
  picture('sprites/obj_duck4_basket_bck.png', { size: [200, 90], art: basket_back }),
  picture('sprites/obj_duck4_basket_fr.png', { size: [200, 130], art: basket_front }),
  picture('sprites/spr_duck_mini4_fluff.png', {
    size: 100,
    art: place(props.feather('#fffdf8', 96), { at: [50, 50] }),
  }),
  backdrop(
    'games/tesk_2/duck/rm_duck_game4.png',
    scene('meadow autumn sun clouds trees pumpkins@560 duck_house@912', { horizon: 170 }),
  ),
  skeleton(
    'games/tesk_2/duck/mini4/plumage.json',
    in_both(look =>
      seen_twice(look, {
        scale: 0.95,
        right: false,
        size: [190, 190],
        feet: [95, 175],
        motions: { idle: birds.idle(), walk: birds.walk({ speed: 0.8 }), action: birds.shake() },
      }),
    ),
  ),
  skeleton('games/tesk_2/duck/mini4/wind.json', feather),
];
