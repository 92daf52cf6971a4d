// The ants' food: the bag and its grains.
import { circle, darker, icon, picture, place, props, skeleton } from '#workshop';
import { pieces } from '#puppets';

/// The bag is above its mouth, which is at (0, 0), and to the left.
const bag = place(
  props.open_bag(
    108,
    '#8fcf6a',
    icon('ant', { size: 50, color: { tint: '#c9502e', light: 0.12 } }),
    props.grain_in(76, '#f2b035', 20, 'ant food'),
  ),
  { at: [-80, -14] },
);
const food_bag = pieces({
  size: [150, 150],
  origin: [0, 0],
  corner: [-152, -152],
  canvas: [-200, -210, 260, 320],
  pieces: { bag: { svg: bag, at: [-80, -75] } },
  animations: {
    action: {
      frames: 60,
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
      },
    },
  },
});

const grain = color =>
  circle(5, 5, 4.2, color, { stroke: darker(color, 0.25), 'stroke-width': 1.2 }) + circle(3.8, 3.6, 1.3, '#ffffff99');

const folder = 'games/tesk_4/ant/mini2/';
export const food_game = [
  skeleton(`${folder}feed.json`, food_bag),
  ['#f2b035', '#e2604a'].map((color, n) => picture(`${folder}food_${n}.png`, { size: 10, art: grain(color) })),
];
