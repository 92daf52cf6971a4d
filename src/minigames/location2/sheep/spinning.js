// The spinning wheel and its balls of yarn.
import {
  backdrop,
  circle,
  darker,
  glow,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  skeleton,
  strip,
} from '#workshop';
import { pieces, swaying } from '#puppets';
import { yarn } from './yarn.js';

/// Each ball has a colour of its own.
const colors = ['#ff9ec2', '#ffd34d', '#8fd0f0', '#b8e07a', '#c9a2ee'];

/// Its spindle is at (-6, -175) from the middle, before the game shrinks it.
const wood = '#c98f55',
  beam = (path, width = 17) =>
    line(path, darker(wood, 0.28), width + 5) + line(path, wood, width) + line(path, lighter(wood, 0.3), 3);
const wheel_at = [410, 300],
  rim =
    circle(0, 0, 118, 'none', { stroke: darker(wood, 0.28), 'stroke-width': 27 }) +
    circle(0, 0, 118, 'none', { stroke: wood, 'stroke-width': 21 }) +
    circle(0, 0, 124, 'none', { stroke: lighter(wood, 0.3), 'stroke-width': 3 }) +
    Array.from({ length: 8 }, (_, n) => place(beam('M0 -20 V-106', 9), { turn: n * 45 })).join('') +
    circle(0, 0, 24, lighter(wood, 0.15), { stroke: darker(wood, 0.28), 'stroke-width': 4 }),
  // The bright handle invites a turn.
  crank =
    line('M0 0 L0 -78', '#a92e2e', 20) +
    line('M0 0 L0 -78', '#e9574f', 13) +
    circle(0, 0, 17, '#e9574f', { stroke: '#a92e2e', 'stroke-width': 4 }) +
    circle(0, -84, 29, glow(['#ff9a90', '#e9574f']), { stroke: '#a92e2e', 'stroke-width': 5 }) +
    oval(-9, -94, 8, 6, '#ffffff', { opacity: 0.8 });
function spinning_wheel() {
  const spindle = [304, 65],
    frames = 50,
    full = n => [0.35, 0.55, 0.75, 0.9, 1.1][n],
    turning = (speed, length) => ({
      turn: [
        [0, 0],
        [length, speed],
      ],
    });
  const yarn_size = (from, to, length) => ({
    scale: [
      [0, full(from), full(from)],
      [length, full(to), full(to)],
    ],
  });
  const thread = color => line('M304 62 Q360 120 410 182', color, 6) + line('M304 66 L120 210', color, 6);
  const on_spindle = color => place(yarn(color, 40), { at: spindle });
  const made = pieces({
    size: [620, 480],
    pieces: {
      legs: {
        svg:
          oval(300, 456, 260, 20, '#22420f', { opacity: 0.2 }) +
          beam('M130 330 L500 390', 26) +
          beam('M170 338 L130 450 M450 384 L500 450 M300 356 L290 452') +
          beam('M304 350 L304 84', 14) +
          beam('M160 336 L116 236', 12) +
          beam('M410 380 V300', 20),
      },
      thread: { svg: thread(colors[0]) },
      fleece: {
        svg: [
          [0, 0, 36],
          [-30, 14, 28],
          [26, 18, 30],
          [-6, 30, 32],
        ]
          .map(([x, y, r]) => circle(116 + x, 220 + y, r, '#fff8ea', { stroke: '#c9b48f', 'stroke-width': 3 }))
          .join(''),
        at: [116, 250],
      },
      wheel: { svg: place(rim + crank, { at: wheel_at }), at: wheel_at },
      yarn: { svg: on_spindle(colors[0]), at: spindle },
    },
    animations: {
      ...Object.fromEntries(
        [0, 1, 2, 3, 4].map(n => [
          `idle_${n}`,
          { frames: 60, moves: { wheel: n ? turning(40, 60) : { turn: swaying(9) }, yarn: yarn_size(n, n, 60) } },
        ]),
      ),
      ...Object.fromEntries(
        [0, 1, 2, 3].map(n => [
          `action_${n}`,
          {
            frames,
            moves: {
              wheel: turning(360, frames),
              yarn: {
                ...yarn_size(n, n + 1, frames),
                turn: [
                  [0, 0],
                  [frames, 360],
                ],
              },
              fleece: {
                scale: [
                  [0, 1, 1, 'smooth'],
                  [25, 0.94, 1.05, 'smooth'],
                  [frames, 1, 1],
                ],
              },
            },
          },
        ]),
      ),
    },
  });
  const colored = { thread, yarn: on_spindle };
  const spun = made.parts.filter(({ slot }) => slot in colored);
  return {
    ...made,
    parts: [
      ...made.parts,
      ...colors.flatMap((color, n) =>
        spun.map(part => ({ ...part, skin: `color_${n}`, svg: colored[part.slot](color) })),
      ),
    ],
  };
}

// The middle of the basket's pictures is where it stands; its back is the part that shows above the front rim.
const basket_back =
  oval(130, 36, 126, 28, '#8a5a2c') +
  oval(130, 40, 112, 20, '#6b4320') +
  line('M5 36 A126 28 0 0 1 255 36', '#e9b377', 11);

const folder = 'games/tesk_2/sheep/';
export const spinning = [
  backdrop(
    `${folder}rm_sheep_game4.png`,
    scene('room window pictures@596 fireplace@860 rug', { land: 'lake', wall: '#cfe3bd' }),
  ),
  skeleton(`${folder}mini4/pryalka.json`, spinning_wheel()),
  strip('sprites/obj_spinning_item.png', {
    size: 100,
    frames: colors.map(color => place(yarn(color, 46), { at: [50, 50] })),
  }),
  picture('sprites/obj_yarn_basket_back.png', { size: [260, 150], art: basket_back }),
  picture('sprites/obj_yarn_basket.png', {
    size: [260, 150],
    art: place(props.basket_front(252, '#d99a55', 66), { at: [130, 104] }),
  }),
];
