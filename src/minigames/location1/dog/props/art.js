// What the dog finds in the garden: a carrot in the ground, and a hole.
import { circle, icon, line, oval, picture, place, shape, skeleton } from '#workshop';
import { pieces } from '#puppets';

const mound = oval(45, 94, 40, 13, '#8a5f3a') + oval(45, 90, 32, 9, '#a97a4a'),
  hollow = mound + oval(45, 90, 21, 6.5, '#5a3a22'),
  carrot = place(icon('carrot', { size: 74, turn: -45 }), { at: [45, 57] });
const rim =
  oval(75, 62, 70, 40, '#a97a4a', { stroke: '#7d5632', 'stroke-width': 3 }) +
  [
    [14, 48],
    [134, 54],
    [34, 92],
    [112, 94],
    [76, 100],
  ]
    .map(([x, y]) => circle(x, y, 9, '#c0915c'))
    .join('');
const pit =
  oval(75, 60, 52, 28, '#4a2f1c') +
  shape('M24 62 C30 84 120 84 126 62 Q76 76 24 62Z', '#6b4828') +
  line('M30 46 q6 -8 14 -10', '#7d5632', 4);
/// A molehill of fresh earth, with a few stones and an uprooted tuft of grass.
const hillock =
  oval(60, 62, 57, 13, '#7d5632', { opacity: 0.35 }) +
  shape('M6 62 C14 52 22 46 30 32 C40 10 76 8 88 30 C96 46 106 52 114 62 C90 74 30 74 6 62Z', '#a97a4a', {
    stroke: '#7d5632',
    'stroke-width': 3,
  }) +
  shape('M36 36 C44 18 70 16 80 32 C66 26 50 28 36 36Z', '#c99a66') +
  [
    [26, 58, 7],
    [48, 50, 6],
    [76, 58, 8],
    [92, 52, 5],
    [60, 64, 5],
  ]
    .map(([x, y, r]) => circle(x, y, r, '#8a5f3a') + circle(x - r * 0.25, y - r * 0.3, r * 0.55, '#c0915c'))
    .join('');
const at = [45, 90];
export default [
  picture('games/dog/mini3/spr_dog_mini3_hillock.png', {
    size: [112, 70],
    origin: [56, 52],
    art: place(hillock, { scale: 0.93 }),
  }),
  skeleton(
    'games/dog/mini1/sprites/carrot.json',
    pieces({
      size: [90, 120],
      origin: [45, 90],
      canvas: [-30, -60, 150, 190],
      pieces: {
        hole: { svg: hollow, at },
        carrot: { svg: carrot, at },
        earth: { svg: oval(45, 97, 38, 10, '#8a5f3a'), at },
      },
      animations: {
        idle: {
          moves: {
            carrot: {
              turn: [
                [0, 0, 'smooth'],
                [20, 4, 'smooth'],
                [40, -4, 'smooth'],
                [60, 0],
              ],
            },
          },
        },
        action: {
          frames: 80,
          moves: {
            carrot: {
              move: [
                [0, 0, 0, 'smooth'],
                [20, 0, -8, 'smooth'],
                [34, 0, 0, 'smooth'],
                [48, 0, -14, 'in'],
                [62, 0, -62, 'out'],
                [80, 0, -54],
              ],
              turn: [
                [0, 0, 'smooth'],
                [14, 12, 'smooth'],
                [28, -12, 'smooth'],
                [42, 10, 'smooth'],
                [60, 0],
              ],
            },
          },
        },
        idle_empty: { has: ['hole', 'earth'] },
      },
    }),
  ),
  skeleton(
    'games/dog/mini3/spr_dog_mini3_hole.json',
    pieces({
      size: [150, 110],
      pieces: { rim: { svg: rim, at: [75, 62] }, pit: { svg: pit, at: [75, 62] } },
      animations: { On: { frames: 30, has: [], comes: { rim: 0, pit: 6 } }, Idle: {} },
    }),
  ),
];
