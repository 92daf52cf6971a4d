// The animals of the four-legged family: proportions, colours and marks.
import { heads } from './heads.js';
import { line, oval, shape } from './ink.js';

const tufted_tail = (skin, tuft) => line('M0 0 q16 10 10 46', skin, 7) + shape('M10 40 C2 50 2 66 10 74 C20 66 20 50 10 40Z', tuft);

export const animals = {
  cow: {
    skin: '#fffdf8', shade: '#ddd6cc', body: { length: 172, height: 98 }, legs: { length: 50, width: 27, hoof: '#6b5448' },
    head: { drawing: heads.cow, at: [-8, 50], size: 1 }, tail: tufted_tail('#f1ece4', '#4a4543'),
    marks: y => oval(-22, y - 40, 30, 26, '#4a4543', 10) + oval(58, y - 12, 30, 32, '#4a4543') + oval(14, y + 28, 20, 14, '#4a4543'),
  },
  pig: {
    skin: '#ffbcc8', shade: '#f29cae', body: { length: 164, height: 112 }, legs: { length: 36, width: 27, hoof: '#c0697c' },
    head: { drawing: heads.pig, at: [-10, 28], size: 1 },
    tail: line('M0 6 C14 -8 24 4 16 12 C8 18 4 6 16 2 C24 0 28 4 30 8', '#f28fa3', 6),
    marks: () => '',
  },
};
