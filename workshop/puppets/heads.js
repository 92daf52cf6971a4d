// Heads of the four-legged animals, drawn from the front around their middle, some 100 units wide.
//
//   skull     the head without face;  back   what lies on it from behind in place of the face
//   ears      [pivot, drawing around the pivot, turn] of the right one; the left one is its mirror image or `left_ear`
//   eyes      [x, y, size, rim, skin around it] twice
//   muzzle, mouth [x, y, half its width, ink], behind (horns...), top (forelock...)
import { line, oval, shape } from './ink.js';

const leaf_ear = (outer, inner) => shape('M0 -7 C18 -23 44 -21 50 -6 C44 13 20 17 0 9Z', outer) + shape('M9 -3 C20 -12 36 -12 42 -5 C36 5 20 8 9 4Z', inner);

export const heads = {
  cow: {
    behind: shape('M-30 -34 C-43 -47 -41 -61 -33 -67 C-27 -59 -21 -51 -14 -46Z M30 -34 C43 -47 41 -61 33 -67 C27 -59 21 -51 14 -46Z', '#f0c987') +
      shape('M-38 -59 C-38 -63 -36 -65 -33 -67 C-31 -64 -29 -61 -27 -59Z M38 -59 C38 -63 36 -65 33 -67 C31 -64 29 -61 27 -59Z', '#d9a95f'),
    ears: [[38, -20], leaf_ear('#4a4543', '#ffb9ae'), 10], left_ear: leaf_ear('#f1ece4', '#ffb9ae'),
    skull: shape('M0 -50 C30 -50 44 -34 42 -8 C41 12 36 22 34 38 L-34 38 C-36 22 -41 12 -42 -8 C-44 -34 -30 -50 0 -50Z', '#fffdf8'),
    marks: shape('M4 -50 C32 -50 44 -34 42 -8 C41 8 37 16 35.500 26 C22 24 8 12 6 -6 C4 -22 0 -36 4 -50Z', '#4a4543'),
    back: shape('M-20 -46 C10 -56 44 -40 42 -8 C41 8 37 16 35 26 C6 26 -20 -6 -20 -46Z', '#4a4543'),
    muzzle: oval(-3, 30, 42, 25, '#ffb9ae') + oval(-3, 21, 31, 12, '#ffcbc2') + oval(-19, 23, 4.5, 6.5, '#d9776e', 12) + oval(13, 23, 4.5, 6.5, '#d9776e', -12),
    mouth: [-3, 40, 15, '#b9605a'],
    eyes: [[-22, -8, 11, '#e8e2da', '#fffdf8'], [18, -8, 12, '#fff', '#4a4543']],
    top: shape('M-17 -46 C-16 -62 2 -66 6 -59 C14 -64 21 -55 17 -46 C10 -33 -12 -33 -17 -46Z', '#fffdf8') + line('M-8 -42 q1 -9 8 -11 M4 -40 q1 -7 6 -9', '#e8e0d4', 2.5),
  },
  pig: {
    ears: [[28, -34], shape('M-14 6 C-10 -20 6 -36 22 -34 C28 -16 24 4 12 16Z', '#f59bac') + shape('M-4 4 C0 -14 8 -24 18 -25 C20 -14 18 0 10 10Z', '#ef7f95'), 14],
    skull: shape('M0 -46 C34 -46 52 -22 52 4 C52 32 28 44 0 44 C-28 44 -52 32 -52 4 C-52 -22 -34 -46 0 -46Z', '#ffbcc8'),
    marks: oval(-36, 17, 10, 7, '#ff8fa3', 0, 'opacity=".55"') + oval(34, 17, 11, 7, '#ff8fa3', 0, 'opacity=".55"'),
    muzzle: oval(-4, 13, 21, 15, '#f58ea2') + oval(-4, 11, 19, 12.5, '#ffa3b4') + oval(-11, 11, 3.6, 6, '#c75d74') + oval(4, 11, 3.6, 6, '#c75d74'),
    mouth: [-3, 31, 14, '#b3566a'],
    eyes: [[-26, -9, 10, '#f5a3b2', '#ffbcc8'], [20, -9, 11, '#f5a3b2', '#ffbcc8']],
  },
};
