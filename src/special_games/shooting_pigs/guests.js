// What visits the meadow now and then: a saucer, a prize box, the apple gun.
import { box, circle, darker, gradient, icon, lighter, line, oval, place, rows, shape, skeleton } from '#workshop';
import { pieces } from '#puppets';

const folder = 'games/shooting_pigs/sprites/';

// --- the saucer ----------------------------------------------------------------------------------------------------
const pilot = eyes =>
  line('M115 40 V26', '#57a83a', 4) +
  circle(115, 24, 5, '#ffd257') +
  oval(115, 62, 26, 25, '#8fd460') +
  rows([105, 58], [125, 58]).map(eyes).join('');
const merry =
  pilot(([x, y]) => circle(x, y, 7, '#fff') + circle(x - 1.5, y + 1.5, 4, '#33402a')) +
  line('M104 72 Q115 81 126 72', '#33402a', 3);
const dizzy =
  pilot(([x, y]) => line(`M${x - 5} ${y - 5} l10 10 m0 -10 l-10 10`, '#33402a', 3)) + circle(115, 75, 4.5, '#33402a');
const lamps = color =>
  rows([36, 98], [74, 108], [115, 111], [156, 108], [194, 98])
    .map(([x, y]) => circle(x, y, 8, color, { stroke: '#4c5a80', 'stroke-width': 2 }))
    .join('');
const hull =
  oval(115, 116, 52, 14, '#4c5a80') +
  oval(115, 98, 110, 25, gradient(['#c9d6f2', '#8fa3d6', '#6c80b8']), { stroke: '#4c5a80', 'stroke-width': 3 }) +
  oval(115, 86, 78, 11, '#e6edfb', { opacity: 0.8 });
const dome =
  shape('M62 84 C62 6 168 6 168 84 Q115 98 62 84Z', '#bfeaff', {
    opacity: 0.42,
    stroke: '#ffffff',
    'stroke-width': 3,
  }) + line('M78 60 Q84 34 100 28', '#ffffff', 6, { opacity: 0.8 });
const ufo = pieces({
  size: [230, 150],
  bones: { bone: { at: [115, 98] } },
  pieces: {
    merry: { svg: merry, bone: 'bone' },
    dizzy: { svg: dizzy, bone: 'bone' },
    hull: { svg: hull + lamps('#ffe27a'), bone: 'bone' },
    glow: { svg: lamps('#7dffb0'), bone: 'bone' },
    dome: { svg: dome, bone: 'bone' },
  },
  animations: {
    idle: {
      has: ['merry', 'hull', 'dome'],
      blinks: ['glow'],
      moves: {
        bone: {
          turn: [
            [0, -4, 'smooth'],
            [30, 4, 'smooth'],
            [60, -4],
          ],
          move: [
            [0, 0, 0, 'smooth'],
            [15, 0, 4, 'smooth'],
            [45, 0, -4, 'smooth'],
            [60, 0, 0],
          ],
        },
      },
    },
    broken_falling: {
      has: ['dizzy', 'hull', 'dome'],
      frames: 70,
      moves: {
        bone: {
          turn: [
            [0, 0],
            [8, 20, 'smooth'],
            [18, -18, 'smooth'],
            [30, 16, 'smooth'],
            [44, -14, 'smooth'],
            [70, 22],
          ],
          move: [
            [0, 0, 0, 'smooth'],
            [10, 0, -24, 'in'],
            [70, 10, 170],
          ],
        },
      },
    },
  },
});

// --- the prize box -------------------------------------------------------------------------------------------------
const ribbon = '#ffcf3f';
const present =
  oval(80, 146, 66, 9, '#2d5a1e', { opacity: 0.25 }) +
  box(24, 62, 112, 82, gradient(['#f2637a', '#d8405c']), { round: 8, stroke: '#a82a44', 'stroke-width': 3 }) +
  box(68, 62, 24, 82, ribbon) +
  box(16, 44, 128, 28, gradient(['#ff8296', '#ea5570']), { round: 8, stroke: '#a82a44', 'stroke-width': 3 }) +
  box(66, 44, 28, 28, lighter(ribbon, 0.2)) +
  rows([-1, 0], [1, 0])
    .map(([side]) =>
      shape(
        `M80 44 C${80 + side * 10} 14 ${80 + side * 50} 8 ${80 + side * 46} 30 Q${80 + side * 40} 46 80 44Z`,
        ribbon,
        {
          stroke: darker(ribbon, 0.25),
          'stroke-width': 3,
        },
      ),
    )
    .join('') +
  circle(80, 42, 9, lighter(ribbon, 0.25)) +
  place(icon('red-apple', { size: 42 }), { at: [46, 106] });
const gift = pieces({
  size: [160, 160],
  pieces: { present: { svg: present, at: [80, 146] } },
  animations: {
    gift: {
      frames: 56,
      moves: {
        present: {
          move: [
            [0, 0, -760, 'in'],
            [28, 0, 0, 'out'],
            [36, 0, -46, 'in'],
            [44, 0, 0, 'out'],
            [48, 0, -12, 'in'],
            [52, 0, 0],
          ],
          scale: [
            [0, 1, 1],
            [27, 0.94, 1.08],
            [30, 1.14, 0.84, 'smooth'],
            [36, 0.98, 1.04],
            [44, 1.07, 0.92, 'smooth'],
            [56, 1, 1],
          ],
        },
      },
    },
  },
});

// --- the apple gun -------------------------------------------------------------------------------------------------
/// The barrel turns around the axle and points up at rest; apples roll into it from the funnel.
const axle = [160, 250];
const tube = (x, color) =>
  box(x - 15, 62, 30, 150, gradient([lighter(color, 0.2), color, darker(color, 0.15)]), {
    round: 10,
    stroke: '#6b3d1d',
    'stroke-width': 3,
  });
const barrel =
  tube(134, '#c98545') +
  tube(186, '#c98545') +
  tube(160, '#dc9a56') +
  rows([84, '#e4574c'], [186, '#e4574c'])
    .map(([y, color]) => box(112, y, 96, 18, color, { round: 8, stroke: '#93281f', 'stroke-width': 3 }))
    .join('') +
  oval(160, 64, 13, 6, '#4a2a14') +
  box(124, 200, 72, 74, gradient(['#8fa0b8', '#65758e']), { round: 16, stroke: '#404c60', 'stroke-width': 3 }) +
  rows([118, 1], [202, -1])
    .map(
      ([x, side]) =>
        line(`M${x} 262 q${-side * 26} 20 ${-side * 22} 62`, '#404c60', 16) +
        line(`M${x} 262 q${-side * 26} 20 ${-side * 22} 62`, '#e4574c', 9),
    )
    .join('');
const wheel = x =>
  circle(x, 330, 40, '#7d4c27') +
  circle(x, 330, 31, '#c98a52') +
  rows(0, 45, 90, 135)
    .map(turn => place(line('M-30 0 H30', '#7d4c27', 7), { at: [x, 330], turn }))
    .join('') +
  circle(x, 330, 9, '#ffcf3f');
const cart =
  oval(160, 372, 130, 14, '#2d5a1e', { opacity: 0.25 }) +
  shape('M92 326 L128 244 H192 L228 326Z', '#b9793f', { stroke: '#7d4c27', 'stroke-width': 4 }) +
  wheel(78) +
  wheel(242);
const hub = circle(...axle, 17, '#ffcf3f', { stroke: '#b98616', 'stroke-width': 4 });
const gun = pieces({
  size: [320, 400],
  origin: [428, 67],
  canvas: [0, 0, 320, 400],
  bones: {
    target: { at: [160, -600] },
    barrel: { at: axle, turn: -90 },
    tubes: { parent: 'barrel', at: axle, turn: -90 },
    bone2: { parent: 'tubes', at: [160, 60], turn: -90 },
  },
  aims: [{ bone: 'barrel', target: 'target' }],
  pieces: {
    cart: { svg: cart, bone: 'root' },
    barrel: { svg: barrel, bone: 'tubes' },
    hub: { svg: hub, bone: 'root' },
  },
  animations: {
    idle: {},
    action: {
      frames: 8,
      moves: {
        tubes: {
          move: [
            [0, 0, 0],
            [2, 0, 12, 'smooth'],
            [8, 0, 0],
          ],
        },
      },
    },
  },
});

export default [
  skeleton(`${folder}ufo.json`, ufo),
  skeleton(`${folder}gift.json`, gift),
  skeleton(`${folder}applle_gun_all_new2.json`, gun),
];
