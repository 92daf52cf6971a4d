// What gives a room of its own its story. All stands at the wall, with its foot at 0, 0; what hangs there is drawn higher.
import { box, circle, darker, glow, gradient, ground, inked, line, oval, place, rows, shape, soft } from './shapes.js';

const wood = '#c08a58';
const hung = (high, art) => place(art, { at: [0, -high] });

export const furniture = {
  fireplace: () =>
    circle(0, -50, 190, glow(['#ffc46a77', '#ffc46a00'])) +
    inked(
      box(-94, -150, 188, 150, '#d9a08a') +
        rows([-90, -140], [-90, -100], [-90, -60], [-90, -20], [62, -140], [62, -100], [62, -60], [62, -20])
          .map(([x, y]) => box(x, y, 30, 17, '#c98872', { round: 4 }))
          .join('') +
        shape('M-54 0V-70A54 46 0 0 1 54 -70V0Z', '#5a3a30') +
        box(-108, -168, 216, 22, wood, { round: 6 }) +
        line('M-36 -8H36M-26 -16L28 -2', '#8a5a3c', 11),
    ) +
    shape('M-32 -12Q-40 -50 -12 -78Q-8 -58 4 -64Q4 -86 12 -92Q40 -50 30 -12Z', '#ff9a3c') +
    shape('M-16 -12Q-20 -36 -2 -52Q2 -42 8 -44Q22 -30 14 -12Z', '#ffe27a') +
    inked(
      box(-86, -212, 34, 44, '#78b9c9', { round: 8 }) +
        circle(60, -188, 20, '#fff6e0') +
        line('M60 -188V-200M60 -188L68 -184', '#8a5a3c', 3),
    ),
  mirror: ({ cloth }) =>
    ground(0, 0, 130) +
    inked(line('M-44 0L-30 -60M44 0L30 -60', wood, 9) + oval(0, -136, 62, 104, wood)) +
    oval(0, -136, 50, 92, gradient(['#e6f7fc', '#b9def0'])) +
    line('M-22 -176L14 -210M-24 -146L24 -194', '#ffffff', 7, { opacity: 0.8 }) +
    inked(circle(0, -240, 11, cloth)),
  clock: () =>
    hung(
      186,
      line('M0 42V84', '#c9a26a', 4) +
        circle(0, 90, 11, '#ffd05c') +
        inked(
          circle(0, 0, 42, wood) +
            circle(0, 0, 33, '#fffaf0') +
            line('M0 -25v4M0 25v-4M-25 0h4M25 0h-4', '#8a5a3c', 4) +
            line('M0 0V-18M0 0L13 7', '#5a3a28', 5),
        ),
    ),
  toys: ({ cloth }) =>
    ground(0, 0, 150) +
    inked(
      box(-64, -40, 40, 40, '#f07a6a', { round: 5 }) +
        box(-22, -40, 40, 40, '#6ab7e8', { round: 5 }) +
        box(-43, -80, 40, 40, '#ffd05c', { round: 5 }) +
        circle(48, -25, 25, cloth) +
        shape('M23 -25A25 25 0 0 1 73 -25Z', '#fff6e0'),
    ) +
    circle(-44, -20, 9, '#ffffff') +
    shape('M-10 -12L-2 -30L6 -12Z', '#ffffff') +
    box(-31, -68, 16, 16, '#ffffff', { round: 3 }),
  lantern: () =>
    hung(
      230,
      line('M0 -600V-34', '#8a6a50', 4) +
        circle(0, 0, 120, glow(['#ffdc8a88', '#ffdc8a00'])) +
        inked(
          shape('M-20 -20L-10 -36H10L20 -20Z', '#5f6672') +
            box(-17, -20, 34, 42, '#ffe9a0') +
            box(-21, 20, 42, 9, '#5f6672', { round: 3 }),
        ) +
        shape('M-7 18Q-9 2 0 -10Q9 2 7 18Z', '#ff9a3c') +
        line('M-17 -18V20M17 -18V20', '#5f6672', 4),
    ),
};
