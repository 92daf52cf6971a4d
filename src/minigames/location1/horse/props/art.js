// The hammer that shoes the horse.
import { box, gradient, line, skeleton } from '#workshop';
import { pieces } from '#puppets';

/// It lies right of its place; over a nail its head is above (0, 0), and the blow lands there at frame 14.
const hammer =
  line('M34 -8 L214 34', '#94643a', 25) +
  line('M34 -8 L214 34', '#c98f50', 18) +
  line('M50 -10 L206 26', '#e9bd86', 4) +
  box(-2, -52, 50, 82, gradient(['#dfe8ee', '#94a5b3']), { round: 9, stroke: '#6b7c8a', 'stroke-width': 4 }) +
  box(-7, 14, 60, 18, '#b7c5d0', { round: 6, stroke: '#6b7c8a', 'stroke-width': 3.5 });
const raised = 30;
export default [
  skeleton(
    'games/horse/mini2/spr_horse_mini2_hammer_hit.json',
    pieces({
      size: [220, 170],
      origin: [0, 0],
      corner: [172, -50],
      canvas: [-90, -190, 520, 330],
      pieces: { hammer: { svg: hammer, at: [214, 34] } },
      animations: {
        IdleMolotokTen: { moves: { hammer: { move: [[0, 174, 34]] } } },
        Idle: {
          moves: {
            hammer: {
              turn: [
                [0, raised, 'smooth'],
                [30, raised + 3, 'smooth'],
                [60, raised],
              ],
            },
          },
        },
        Boom: {
          frames: 30,
          moves: {
            hammer: {
              turn: [
                [0, raised, 'smooth'],
                [8, raised + 18, 'in'],
                [14, 0],
                [17, 0, 'smooth'],
                [30, raised],
              ],
            },
          },
        },
      },
    }),
  ),
];
