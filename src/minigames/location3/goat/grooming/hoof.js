// A hoof seen close up: its two toes have grown too long, and the rasp takes off one piece after another.
import { circle, edge, gradient, line, oval, picture, place, shape, skeleton } from '#workshop';
import { animals, badge, pieces } from '#puppets';
import { bench } from '../barn.js';

const { skin, legs } = animals.goat;
const toes = [158, 242],
  nail = '#d8b98f';
/// The y at which each piece begins; the last one ends in a tip that turns outwards.
const ends = [372, 412, 452, 496];
const piece = (side, row) => {
  const x = toes[side],
    out = side ? 1 : -1,
    [top, low] = [ends[row], ends[row + 1]],
    half = 38 - row * 4;
  const path =
    row < 2
      ? `M${x - half} ${top} H${x + half} L${x + half - 4} ${low} H${x - half + 4}Z`
      : `M${x - half} ${top} H${x + half} Q${x + out * 34} ${low} ${x + out * 56} ${low + 6} Q${x} ${low + 22} ${x - out * half} ${top}Z`;
  return {
    svg: shape(path, nail, edge(nail, 4, 0.25)) + line(`M${x - 12} ${top + 8} v${row < 2 ? 22 : 14}`, '#f3dfc2', 6),
    at: [x, top],
  };
};
/// From the tips upwards, left and right in turn.
const cuts = [2, 1, 0].flatMap(row => [0, 1].map(side => piece(side, row)));
const toe = x =>
  shape(
    `M${x - 40} 250 Q${x - 46} 330 ${x - 39} 374 H${x + 39} Q${x + 46} 330 ${x + 40} 250Z`,
    gradient(['#8a6c5a', legs.hoof]),
    edge(legs.hoof, 4, 0.25),
  ) + line(`M${x - 18} 290 V346`, '#a88a76', 8);
const foot =
  toes.map(toe).join('') +
  shape('M136 -300 C140 40 150 130 122 246 Q200 292 278 246 C250 130 260 40 264 -300Z', skin, edge(skin, 4, 0.25)) +
  [130, 158, 186, 214, 242, 268]
    .map((x, n) => shape(`M${x - 18} 232 Q${x} ${300 + (n % 2) * 14} ${x + 16} 232Z`, n % 2 ? '#fffaf0' : '#ece2d2'))
    .join('') +
  line('M168 -300 C170 40 176 110 166 190', '#ffffff', 12, { opacity: 0.7 });

/// A broad rasp with its teeth at (0, 0) and a wooden handle: nothing that lies in a kitchen.
const teeth = Array.from({ length: 9 }, (_, n) => `M${-56 + n * 11} -10 l10 20 M${-46 + n * 11} -10 l-10 20`).join(' ');
const knife =
  shape(
    'M-58 -15 H44 L54 -6 V6 L44 15 H-58 Q-66 0 -58 -15Z',
    gradient(['#dfe7ee', '#9fadba']),
    edge('#9fadba', 4, 0.3),
  ) +
  line(teeth, '#7d8b99', 2.5) +
  shape('M52 -8 Q62 -15 78 -12 Q96 -16 104 0 Q96 16 78 12 Q62 15 52 8Z', '#d9a05c', edge('#d9a05c', 4, 0.3));
const knife_at = [300, 300];
const left = from => cuts.map((_, n) => `cut_${n}`).slice(from);
const trim = n => {
  const [x, y] = cuts[n].at,
    to = shift => [x + shift - knife_at[0], y - knife_at[1]];
  return {
    has: ['foot', ...left(n), 'knife'],
    frames: 50,
    moves: {
      knife: {
        move: [
          [0, ...to(70), 'smooth'],
          [10, ...to(20), 'smooth'],
          [18, ...to(60), 'smooth'],
          [30, ...to(4), 'smooth'],
          [50, ...to(70)],
        ],
      },
      [`cut_${n}`]: {
        move: [
          [0, 0, 0],
          [28, 0, 0, 'in'],
          [50, n % 2 ? 30 : -30, 170],
        ],
        turn: [
          [28, 0],
          [50, n % 2 ? 70 : -70],
        ],
      },
    },
    slots: {
      knife: {
        attachment: [
          [0, null],
          [1, 'knife'],
        ],
      },
      [`cut_${n}`]: {
        color: [
          [0, 'ffffffff'],
          [40, 'ffffffff'],
          [50, 'ffffff00'],
        ],
      },
    },
  };
};
const hoof = pieces({
  size: [400, 575],
  canvas: [0, -270, 480, 900],
  pieces: {
    foot: { svg: foot },
    ...Object.fromEntries(cuts.map((cut, n) => [`cut_${n}`, cut])),
    knife: { svg: place(knife, { at: knife_at }), at: knife_at },
  },
  animations: {
    ...Object.fromEntries(Array.from({ length: 7 }, (_, n) => [`idle_${n}`, { has: ['foot', ...left(n)] }])),
    ...Object.fromEntries(cuts.map((_, n) => [`action_${n}`, trim(n)])),
  },
});

/// They hang on the wall by a cord.
export const pincers =
  line('M-3 -6 L0 -62 L3 -6', '#8a5f3a', 3) +
  circle(0, -62, 5, '#5f4a3c') +
  [-1, 1]
    .map(side =>
      place(line('M6 60 Q22 10 0 -8 Q-24 -26 -8 -52', '#6f7d8b', 13) + line('M8 60 Q16 34 12 14', '#e2604a', 15), {
        mirror: side < 0,
      }),
    )
    .join('') +
  circle(0, -8, 8, '#c9d3dc');
const sign = circle(0, 0, 46, '#d99a4c', { stroke: '#a8743f', 'stroke-width': 5 }) + badge('goat', { size: 78 });

const middle = (art, size) => ({ size, art: place(art, { at: size.map(part => part / 2) }) });
const folder = 'games/goat/mini2/sprites/';
export const trimming_job = [
  skeleton(`${folder}goat_kopita.json`, hoof),
  picture(`${folder}goat_knife.png`, { size: [180, 50], origin: [70, 25], art: place(knife, { at: [70, 25] }) }),
  picture(`${folder}cleshi_2.png`, middle(place(pincers, { at: [20, 0] }) + place(sign, { at: [-90, 4] }), [290, 150])),
  picture(
    `${folder}skamia2.png`,
    middle(place(oval(0, 48, 100, 9, '#22420f', { opacity: 0.2 }) + bench(200, '#d99a5c'), {}), [230, 130]),
  ),
];
