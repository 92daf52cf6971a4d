// What moves on the menus beside the animals: a flag, saw and hammer at work; and the hand of the colouring book.
import { circle, icon, line, oval, place, rows, shape, skeleton } from '#workshop';
import { animate, help_hand, pieces } from '#puppets';

const cloth = ['#f4695b', '#ff8a7a', '#f4695b', '#ff8a7a'].map((color, n) =>
  shape(`M${16 + n * 21} ${14 + n * 2} q10 -6 22 0 v${46 - n * 4} q-12 -6 -22 0Z`, color),
);
const flag = pieces({
  size: [110, 120],
  origin: [10, 110],
  pieces: {
    ...Object.fromEntries(
      cloth.map((svg, n) => [`cloth_${n}`, { svg, at: [16 + n * 21, 36], ...(n && { parent: `cloth_${n - 1}` }) }]),
    ),
    pole: { svg: line('M12 112 V10', '#a97a4e', 8) + circle(12, 8, 6, '#ffd34d') },
  },
  animations: {
    idle: {
      frames: 90,
      moves: Object.fromEntries(
        cloth.map((_, n) => [
          `cloth_${n}`,
          {
            turn: Array.from({ length: 10 }, (_, k) => [
              k * 10,
              +(6 * Math.sin((k / 9) * 4 * Math.PI - n * 0.9)).toFixed(2),
            ]),
          },
        ]),
      ),
    },
  },
});
const at_work = (saw, hammer) => ({ saw: { move: saw }, hammer: { turn: hammer } });
const tools = pieces({
  size: [240, 200],
  pieces: {
    log: { svg: place(icon('wood', { size: 110 }), { at: [120, 140] }) },
    saw: { svg: icon('carpentry-saw', { at: [70, 84], size: 110 }), at: [70, 84] },
    hammer: { svg: icon('hammer', { at: [176, 74], size: 100 }), at: [206, 108] },
  },
  animations: {
    idle: {
      frames: 60,
      moves: at_work(
        rows([0, -5, 3, 'smooth'], [30, 5, -3, 'smooth'], [60, -5, 3]),
        rows([0, 0, 'smooth'], [30, 6, 'smooth'], [60, 0]),
      ),
    },
    action: {
      frames: 60,
      moves: at_work(
        [0, 10, 20, 30, 40, 50, 60].map(frame => [frame, frame % 20 ? 16 : -16, frame % 20 ? -9 : 9, 'smooth']),
        [0, 12, 15, 27, 30, 42, 45, 60].map((frame, n) => [frame, n % 2 ? 34 : -22, 'smooth']),
      ),
    },
  },
});

/// Butterflies over the meadow by the pond.
const beat = frames => Array.from({ length: frames / 8 + 1 }, (_, n) => [n * 8, n % 2 ? 0.5 : 1, 1, 'smooth']);
const flight = (points, frames) =>
  points.map(([x, y], n) => [Math.round((n * frames) / (points.length - 1)), x, y, 'smooth']);
const flyers = {
  blue: {
    at: [420, 330],
    size: 40,
    color: '#4fb4ee',
    way: rows([0, 0], [70, -36], [130, 10], [60, 44], [0, 0]),
  },
  pink: {
    at: [680, 420],
    size: 34,
    color: '#ff8fb0',
    way: rows([0, 0], [-50, 26], [-110, -14], [-40, -46], [0, 0]),
  },
  yellow: {
    at: [560, 500],
    size: 30,
    color: '#ffc531',
    way: rows([0, 0], [60, 14], [110, -24], [40, -30], [0, 0]),
  },
};
const wings = color =>
  [-1, 1].map(side => place(oval(11, -9, 11, 9, color) + oval(9, 8, 8, 7, color), { mirror: side < 0 })).join('') +
  line('M0 -12 V12', '#5a4034', 4);
const pond_life = pieces({
  size: [1024, 575],
  pieces: Object.fromEntries(
    Object.entries(flyers).map(([name, { at, size, color }]) => [
      name,
      { svg: place(wings(color), { at, scale: size / 40 }), at },
    ]),
  ),
  animations: {
    idle: {
      frames: 480,
      moves: Object.fromEntries(
        Object.entries(flyers).map(([name, { way }]) => [name, { move: flight(way, 480), scale: beat(480) }]),
      ),
    },
  },
});

export default [
  skeleton('sprites/menu/tesk2_bg_anim.json', pond_life),
  skeleton('menu/anim/flag.json', flag),
  skeleton('sprites/menu/in_progress/saw_hammer.json', tools),
  skeleton('games/zuvantic/imgs/spr_hand.json', animate(help_hand.figure, { idle: help_hand.motions.action_0 })),
];
