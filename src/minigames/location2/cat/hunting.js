// The barn where the cat hunts: mice in their holes, a cage for them, and the cat on her way between the two.
import { backdrop, box, oval, picture, place, props, scene, shape, skeleton } from '#workshop';
import { also, animals, four_legged, pieces, run, seat, stage, swaying, thing, wave } from '#puppets';
import { mouse } from '../mouse.js';

const folder = 'games/tesk_2/cat/',
  { plank, bars } = props;
const holes = [
    [165, 270],
    [254, 186],
    [264, 338],
    [573, 185],
    [795, 300],
    [935, 262],
  ],
  // The cage knows five kinds, so the last one is like the first.
  furs = ['#a9b8e6', '#f2b98c', '#f1ece6', '#cdaee8', '#f7d08a', '#a9b8e6'];

// --- in the wall ---------------------------------------------------------------------------------------------------
const hole = ([x, y]) =>
  shape(`M${x - 44} ${y + 36} V${y - 4} A44 44 0 0 1 ${x + 44} ${y - 4} V${y + 36}Z`, '#3f2a1e', {
    stroke: '#8a5f3a',
    'stroke-width': 9,
  });
const sill = ([x, y]) => plank(x - 52, y + 32, 104, 15, '#b97f45');
const holes_in_wall = pieces({
  size: [1024, 575],
  pieces: Object.fromEntries(holes.map((at, n) => [`hole_${n}`, { svg: hole(at) + sill(at) }])),
  animations: { idle: {} },
});
/// The mouse rises behind the sill of its hole.
const peeping = ([x, y], fur) =>
  pieces({
    size: [1024, 575],
    canvas: [x - 60, y - 80, 120, 140],
    pieces: {
      mouse: { svg: place(mouse(fur), { at: [x, y + 2], scale: 1.07 }), at: [x, y + 40] },
      sill: { svg: sill([x, y]), at: [x, y + 40] },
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
      idle: {
        frames: 200,
        moves: {
          mouse: {
            // It hops, as if to say: catch me!
            move: [20, 70, 120, 170].flatMap(at => [
              [at, 0, 0, 'out'],
              [at + 8, 0, -11, 'in'],
              [at + 16, 0, 0],
            ]),
            turn: [
              ...swaying(5, 100),
              ...swaying(5, 100)
                .map(([at, to, ease]) => [at + 100, to, ease])
                .slice(1),
            ],
          },
        },
      },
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

// --- the cage: its gate hangs above until a mouse is in --------------------------------------------------------------
const pale = '#f7ddb0';
const gate = bars(-48, 48, -48, 64, 24, '#fff0d2') + plank(-60, -56, 120, 13, pale) + plank(-60, 60, 120, 13, pale);
const up = -108; // clear of the faces on the shelf
const cage = pieces({
  size: [300, 230],
  origin: [150, 14],
  pieces: {
    gate: { svg: place(gate, { at: [150, 122] }), at: [150, 50] },
    front: {
      svg:
        bars(24, 88, 40, 200, 21, '#fff0d2') +
        bars(212, 276, 40, 200, 21, '#fff0d2') +
        plank(6, 196, 288, 20, pale) +
        plank(6, 26, 288, 32, pale) +
        plank(6, 26, 14, 186, pale) +
        plank(280, 26, 14, 186, pale),
    },
  },
  animations: {
    idle: { moves: { gate: { move: [[0, 0, up]] } } },
    action_0: {
      frames: 40,
      moves: {
        gate: {
          move: [
            [0, 0, up, 'in'],
            [20, 0, 0, 'smooth'],
            [26, 0, -10, 'smooth'],
            [34, 0, 0],
          ],
        },
      },
    },
  },
});
const cage_back =
  box(14, 34, 272, 176, '#b98a5c', { round: 8 }) +
  bars(34, 266, 44, 200, 29, '#d9b184') +
  plank(18, 144, 264, 11, pale) + // the upper row sits on this shelf
  place(props.heap_in(250, ['#e8c25e', '#d6a843', '#f3d680'], 20, 'cage'), { at: [150, 198] });
const caged = fur =>
  pieces({
    size: [70, 70],
    pieces: { mouse: { svg: place(mouse(fur), { at: [35, 38], scale: 0.82 }), at: [35, 66] } },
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

// --- the cat: a leap to the hole, her paws on the mouse at frame 20; then to the cage, and back to her place ----------
const middle = [512, 287.5],
  home = [700, 530],
  to_cage = [590, 505],
  size = 1.15;
const from_home = ([x, y]) => [x - home[0], y - home[1]];
const pounces = holes.map(([x, y], n) => {
  const side = x < home[0] ? 1 : -1, // she is drawn facing left
    [hx, hy] = from_home([x + side * 70, y + 80]),
    [cx, cy] = from_home(to_cage),
    back = x + side * 70 < to_cage[0] ? -1 : 1;
  return {
    name: `action_${n}`,
    faces: [
      [0, side],
      [28, back],
    ],
    goes: [
      [0, 0, 0, 'smooth'],
      [10, hx / 2, Math.min(hy, 0) - 60, 'smooth'],
      [20, hx, hy],
      [28, hx, hy, 'in'],
      [46, hx, Math.max(hy, cy - 20), 'smooth'],
      [100, cx, cy],
    ],
  };
});
/// Her shadow stays on the floor while she leaps.
const on_floor = ([frame, x, y, ...ease]) => [frame, x, Math.max(y, -145), ...ease];
const by_name = what => Object.fromEntries(pounces.map(one => [one.name, one[what]]));
const back_home = [
  [0, ...from_home(to_cage), 'smooth'],
  [50, 0, 0],
];
const acts = { idle: 300, ...Object.fromEntries(pounces.map(({ name }) => [name, 100])), action_7: 80 };
const every_pounce = value => Object.fromEntries(pounces.map(({ name }) => [name, value]));
/// Her eyes go from hole to hole.
const lurking = also(seat({ frames: 300 }), t => ({
  look: { move: [-6 * wave(t), -5] },
  head: { turn: -5 * wave(t), move: [0, -2] },
  tail: { turn: 18 * wave(t, 5) },
}));
const runner = four_legged(animals.cat);
const place_of_cat = [home[0] - middle[0], home[1] - middle[1]];
const cat = stage({
  size: [300, 300],
  origin: [0, 0],
  acts,
  cast: [
    {
      name: 'sits',
      at: place_of_cat,
      scale: size,
      figure: four_legged(animals.cat, 'upright'),
      does: { idle: lurking, action_7: seat({ face: { lids: 'happy' } }) },
      shows: {
        ...every_pounce([[0, 0]]),
        action_7: [
          [0, 0],
          [49, 0],
          [50, 1],
        ],
      },
    },
    {
      name: 'shade',
      at: place_of_cat,
      figure: thing(oval(0, 0, 78, 12, '#2d5a1e', { opacity: 0.2 }), [160, 30]),
      goes: { ...Object.fromEntries(pounces.map(({ name, goes }) => [name, goes.map(on_floor)])), action_7: back_home },
      shows: {
        idle: [[0, 0]],
        action_7: [
          [0, 1],
          [49, 1],
          [50, 0],
        ],
      },
    },
    {
      name: 'runs',
      at: place_of_cat,
      scale: size,
      figure: { ...runner, parts: runner.parts.filter(({ slot }) => slot !== 'shadow') },
      does: { ...every_pounce(run({ speed: 7 })), action_7: run({ speed: 4 }) },
      goes: { ...by_name('goes'), action_7: back_home },
      faces: {
        ...by_name('faces'),
        action_7: [
          [0, -1],
          [50, 0.001],
        ],
      },
      shows: { idle: [[0, 0]] },
    },
    // Shows only the mouse that she leaps at.
    ...pounces.map(({ name, goes, faces }, n) => ({
      name: `prey_${n}`,
      at: [place_of_cat[0], place_of_cat[1]],
      figure: thing(place(mouse(furs[n]), { at: [-84, -62], scale: 0.7 }), [120, 120]),
      goes: { [name]: goes },
      faces: {
        [name]: [
          [0, 0.001],
          [20, faces[0][1]],
          [28, faces[1][1]],
        ],
      },
      shows: { ...every_pounce([[0, 0]]), [name]: [[0, 1]], idle: [[0, 0]], action_7: [[0, 0]] },
    })),
  ],
});

export const hunting = [
  backdrop(
    `${folder}rm_cat_game2.png`,
    scene('barn evening lantern@392', {
      horizon: 408,
      posts: [-60, 414, 684, 1084],
    }),
  ),
  skeleton(`${folder}mini2/bg_1.json`, holes_in_wall),
  skeleton(`${folder}mini2/cat_0.json`, { ...cat, corner: [-150, -60] }),
  holes.map((at, n) => skeleton(`sprites/spr_cat_mini2_mouse${n}.json`, peeping(at, furs[n]))),
  furs.slice(0, 5).map((fur, n) => skeleton(`sprites/spr_cat_mini2_cage_mouse${n}.json`, caged(fur))),
  skeleton('sprites/obj_cat_mini2_cage_fr.json', cage),
  picture('sprites/obj_cat_mini2_cage_bck.png', { size: [300, 230], origin: [150, 14], art: cage_back }),
];
