// Round the cat: mice in their holes and in the cage, its basket, threads it got tangled in.
import { circle, darker, lighter, line, oval, place, props, scene, shape, skeleton } from '#workshop';
import { eye, pieces, pupil, swaying } from '#puppets';

const holes = [
    [125, 248],
    [238, 195],
    [252, 323],
    [573, 185],
    [795, 318],
    [939, 268],
  ],
  furs = ['#b9bcc8', '#d9b294', '#c9c2b8', '#a9b8d0', '#e3c7a0', '#bfa9c9'],
  { plank, bars } = props;
/// A mouse's head and paws around (0, 0).
const mouse = fur => {
  const eyes = [
    [-10, -4, 6.4, darker(fur, 0.14), fur],
    [9, -4, 6.8, darker(fur, 0.14), fur],
  ];
  return (
    [-1, 1]
      .map(
        side =>
          circle(side * 22, -24, 16, fur, { stroke: darker(fur, 0.18), 'stroke-width': 2 }) +
          circle(side * 22, -23, 10, '#ffb9c6'),
      )
      .join('') +
    oval(0, 2, 27, 25, fur, { stroke: darker(fur, 0.18), 'stroke-width': 2 }) +
    eyes.map(eye).join('') +
    eyes.map(pupil).join('') +
    oval(0, 8, 5, 4, '#ff7f9d') +
    line('M-4 14 q4 4 8 0', '#6b4a3a', 2) +
    line('M12 8 l16 -3 M12 11 l16 3 M-12 8 l-16 -3 M-12 11 l-16 3', '#ffffff', 1.6) +
    [-14, 14]
      .map(x => oval(x, 30, 8, 6, lighter(fur, 0.3), { stroke: darker(fur, 0.18), 'stroke-width': 1.6 }))
      .join('')
  );
};
const arch = ([x, y]) =>
  shape(`M${x - 44} ${y + 36} V${y - 4} A44 44 0 0 1 ${x + 44} ${y - 4} V${y + 36}Z`, '#3f2a1e', {
    stroke: '#8a5f3a',
    'stroke-width': 9,
  });
/// The mouse keeps behind its hole's edge: what hides below is cut off by a board in front.
const peeping = ([x, y], fur) =>
  pieces({
    size: [1024, 575],
    canvas: [x - 60, y - 80, 120, 140],
    pieces: {
      mouse: { svg: place(mouse(fur), { at: [x, y + 6] }), at: [x, y + 40] },
      sill: { svg: plank(x - 52, y + 32, 104, 15, '#b97f45'), at: [x, y + 40] },
    },
    animations: {
      action_0: {
        frames: 24,
        moves: {
          mouse: {
            scale: [
              [0, 0.2, 0.02, 'out'],
              [16, 0.98, 1.1, 'smooth'],
              [24, 1, 1],
            ],
          },
        },
      },
      idle: { frames: 90, moves: { mouse: { turn: swaying(5, 90) } } },
      action_1: {
        frames: 20,
        moves: {
          mouse: {
            scale: [
              [0, 1, 1, 'in'],
              [12, 0.2, 0.02],
            ],
          },
        },
        slots: {
          mouse: {
            attachment: [
              [0, 'mouse'],
              [12, null],
            ],
          },
        },
      },
    },
  });
const caged = fur =>
  pieces({
    size: [70, 70],
    pieces: { mouse: { svg: place(mouse(fur), { at: [35, 38], scale: 0.9 }), at: [35, 66] } },
    animations: {
      idle: { moves: { mouse: { turn: swaying(4) } } },
      action_0: {
        frames: 40,
        moves: {
          mouse: {
            move: [
              [0, 0, 0, 'out'],
              [10, 0, -14, 'in'],
              [20, 0, 0, 'out'],
              [30, 0, -8, 'in'],
              [40, 0, 0],
            ],
          },
        },
      },
    },
  });
const gate = bars(-48, 48, -64, 64, 24) + plank(-60, -72, 120, 13) + plank(-60, 60, 120, 13);
const cage = pieces({
  size: [300, 230],
  pieces: {
    gate: { svg: place(gate, { at: [150, 122] }), at: [150, 50] },
    front: {
      svg:
        bars(24, 88, 40, 200, 21) +
        bars(212, 276, 40, 200, 21) +
        plank(6, 196, 288, 20) +
        plank(6, 26, 288, 18) +
        plank(6, 26, 14, 186) +
        plank(280, 26, 14, 186),
    },
  },
  animations: {
    idle: { moves: { gate: { move: [[0, 0, -112]] } } },
    action_0: {
      frames: 40,
      moves: {
        gate: {
          move: [
            [0, 0, -112, 'in'],
            [20, 0, 0, 'smooth'],
            [26, 0, -10, 'smooth'],
            [34, 0, 0],
          ],
        },
      },
    },
  },
});

const bed =
  oval(210, 196, 196, 17, '#22420f', { opacity: 0.18 }) +
  oval(210, 118, 182, 62, '#c98f50', { stroke: '#94643a', 'stroke-width': 4 }) +
  oval(210, 112, 160, 48, '#ff9fb8') +
  oval(210, 106, 140, 36, '#ffc3d2') +
  place(props.basket_front(372, '#d99a55', 74), { at: [210, 192] });
/// Loops of wool, each set in a box of its own around the room's middle.
const tangles = [
  ['#f0625a', [-345, -20, 250, 200]],
  ['#ffb13d', [-157, -67, 235, 270]],
  ['#4fa3e3', [-42, -201, 200, 310]],
  ['#7cc85a', [117, -116, 200, 260]],
];
const loops = (color, [x, y, width, height]) => {
  const at = (a, b) => `${(x + width * a).toFixed(0)} ${(y + height * b).toFixed(0)}`,
    path = `M${at(0.06, 0.7)} C${at(0.1, 0.1)} ${at(0.6, 0.02)} ${at(0.62, 0.4)} C${at(0.64, 0.8)} ${at(0.24, 0.9)} ${at(0.3, 0.5)} C${at(0.36, 0.16)} ${at(0.9, 0.1)} ${at(0.88, 0.52)} C${at(0.86, 0.86)} ${at(0.5, 0.96)} ${at(0.94, 0.94)}`;
  return (
    line(path, darker(color, 0.24), 17) +
    line(path, color, 12) +
    line(path, lighter(color, 0.4), 3, { 'stroke-dasharray': '5 9' })
  );
};
const thread = (color, area) =>
  pieces({
    size: area.slice(2),
    origin: [0, 0],
    corner: area.slice(0, 2),
    canvas: [area[0] - 12, area[1] - 12, area[2] + 24, area[3] + 24],
    pieces: { thread: { svg: loops(color, area), at: [area[0] + area[2] / 2, area[1]] } },
    animations: { idle: { frames: 90, moves: { thread: { turn: swaying(1.5, 90) } } } },
  });
const barn = {
  size: [1024, 575],
  origin: [512, 287.5],
  canvas: [-188, -263, 1400, 1101],
  bones: {},
  parts: [{ slot: 'barn', bone: 'root', svg: scene('barn') + holes.map(arch).join(''), detail: 0.7 }],
  animations: { idle: { frames: 60 } },
};

const folder = 'games/tesk_2/cat/';
export default [
  skeleton(`${folder}mini2/bg_1.json`, barn),
  holes.map((at, n) => skeleton(`sprites/spr_cat_mini2_mouse${n}.json`, peeping(at, furs[n]))),
  furs.slice(0, 5).map((fur, n) => skeleton(`sprites/spr_cat_mini2_cage_mouse${n}.json`, caged(fur))),
  skeleton('sprites/obj_cat_mini2_cage_fr.json', cage),
  skeleton(
    `${folder}mini3/spr_cat_mini3_rag.json`,
    pieces({ size: [420, 220], pieces: { bed: { svg: bed } }, animations: { idle: {} } }),
  ),
  tangles.map(([color, area], n) => skeleton(`${folder}mini4/spr_cat_mini4_thread${n + 1}.json`, thread(color, area))),
];
