// The ducks' film: the family is out on the pond, the last duckling dives and stays away too long. It comes up where
// nobody looks, with a flower.
import { box, circle, gradient, icon, oval, scene } from '#workshop';
import { bird, birds, looks, tale, thing } from '#puppets';
import { in_both } from './looks.js';

const surface = 400;
const far_water = box(-188, 325, 1400, surface - 320, gradient(['#a6e4f7', '#7fd0ef']));
const glints = [
  [90, 470, 60],
  [330, 520, 80],
  [610, 465, 70],
  [880, 515, 90],
].map(([x, y, wide]) => oval(x, y, wide, 4, '#ffffff66'));
/// Hides what is under water: feet, and who dives.
const near_water = box(-188, surface, 1400, 460, gradient(['#7fd0ef', '#3f9fd3'])) + glints.join('');

/// On water nobody throws the shadow that lies on a meadow.
const afloat = figure => ({ ...figure, parts: figure.parts.filter(({ slot }) => slot !== 'shadow') });
const mother = afloat(in_both(bird));
const duckling = afloat(bird(looks.duckling));
const floats = birds.swim();
const glad = birds.joy_afloat();

/// Follows its mother, looks for the lost one, and is glad.
const follower = (n, x) => ({
  name: `child_${n}`,
  figure: duckling,
  at: [x, surface + 22],
  scale: 0.95,
  does: [
    [0, floats],
    [300, birds.search_afloat({ frames: 100 + 20 * n })],
    [520 + 10 * n, glad],
  ],
  goes: [
    [0, 760, 0],
    [150 + 8 * n, 0, 0],
  ],
  faces: [
    [0, 1],
    [285 + 12 * n, -1],
    [400 + 8 * n, 1],
  ],
});

const diver = {
  name: 'diver',
  figure: duckling,
  at: [925, surface + 22],
  scale: 0.95,
  does: [
    [0, floats],
    [500, glad],
  ],
  goes: [
    [0, 760, 0],
    [172, 0, 0, 'out'],
    [222, 0, 0, 'out'],
    [236, -8, -34, 'in'],
    [262, -40, 170],
    [470, -822, 170, 'out'],
    [496, -822, -60, 'in'],
    [516, -822, 8, 'smooth'],
    [530, -822, 0],
  ],
  turns: [
    [0, 0],
    [226, 0],
    [250, -70],
    [300, -70],
    [320, 0],
  ],
  faces: [
    [0, 1],
    [400, -1],
  ],
};
const flower = {
  name: 'flower',
  figure: thing(icon('tulip', { size: 46 })),
  at: [131, surface - 106],
  goes: [
    [0, 0, 250],
    [470, 0, 170, 'out'],
    [496, 0, -60, 'in'],
    [516, 0, 8, 'smooth'],
    [530, 0, 0],
  ],
};

const star = {
  name: 'star',
  figure: mother,
  at: [470, surface + 36],
  scale: 1.6,
  does: [
    [0, floats],
    [300, birds.search_afloat()],
    [540, floats],
    [625, glad],
  ],
  goes: [
    [0, 760, 0],
    [140, 0, 0],
    [550, 0, 0, 'smooth'],
    [625, -145, 0],
  ],
  faces: [
    [0, 1],
    [275, -1],
    [525, 1],
  ],
};

/// Rings and drops where somebody goes under or comes up.
const splash = (name, x, frame) => ({
  name,
  figure: thing(
    oval(0, 0, 62, 9, '#ffffffcc') +
      oval(0, 0, 44, 5, '#7fd0ef') +
      [
        [-46, -26, 7],
        [-24, -48, 6],
        [26, -44, 8],
        [48, -22, 6],
      ]
        .map(([dx, y, size]) => circle(dx, y, size, '#d9f5ff'))
        .join(''),
    [140, 120],
  ),
  at: [x, surface + 4],
  shows: [
    [0, 0],
    [frame, 0],
    [frame + 12, 1],
    [frame + 30, 0],
  ],
});
/// They tell a child who watches closely where the diver is.
const bubbles = [760, 640, 520, 400, 290, 190].map((x, n) => ({
  name: `bubble_${n}`,
  figure: thing(circle(-9, 0, 9, '#e8faffcc') + circle(8, -8, 6, '#e8faffcc') + circle(8, 9, 4, '#e8faffcc')),
  at: [x, surface + 50],
  goes: [
    [0, 0, 20],
    [290 + n * 32, 0, 20],
    [330 + n * 32, 0, -30],
  ],
  shows: [
    [0, 0],
    [290 + n * 32, 0],
    [305 + n * 32, 1],
    [322 + n * 32, 1],
    [332 + n * 32, 0],
  ],
}));

export const pond_film = tale(new URL('./film.json', import.meta.url), {
  scene: scene('meadow sun clouds reeds trees', { add: far_water }),
  cast: [
    star,
    follower(1, 705),
    follower(2, 815),
    diver,
    flower,
    { name: 'water', svg: near_water, detail: 0.7 },
    ...bubbles,
    splash('dives', 890, 246),
    splash('comes_up', 106, 474),
  ],
});
