// The ox's film: a carrot sits so fast in the earth that even he cannot pull it out, nor can he with the calf. Then the
// mouse helps.
import { edge, gradient, icon, line, oval, scene, shape } from '#workshop';
import { animals, call, four_legged, graze, idle, jump, joy, thing, tale, tug, walk } from '#puppets';

const ox = four_legged(animals.ox);
const ground = 490;
const bed = 640;
const pops = 690;

const greens = [-26, -10, 8, 26]
  .map(lean => line(`M0 0 Q${lean * 0.3} -34 ${lean} -62`, '#4ca23c', 11) + oval(lean, -62, 11, 17, '#66bd4c'))
  .join('');
const carrot =
  greens +
  shape('M-44 4 Q0 -20 44 4 Q40 90 0 168 Q-40 90 -44 4Z', gradient(['#ffa040', '#f27a1a']), edge('#d9660f', 4)) +
  [30, 62, 96].map((y, n) => line(`M${n % 2 ? -30 + n * 4 : 6} ${y} h${24 - n * 3}`, '#d9660f', 4)).join('');
/// The carrot is in the earth behind this.
const earth =
  shape('M-100 0 Q-60 -34 0 -34 Q60 -34 100 0 Q60 16 0 16 Q-60 16 -100 0Z', '#8f5f3b', edge('#74492b', 4)) +
  oval(-36, -8, 15, 6, '#a97650') +
  oval(30, -4, 18, 6, '#a97650');

const star = {
  name: 'star',
  figure: ox,
  at: [bed + 200, ground],
  scale: 1.5,
  does: [
    [0, walk({ speed: 3.2 })],
    [150, idle()],
    [200, tug()],
    [370, call()],
    [445, tug()],
    [pops, jump({ height: 30 })],
    [pops + 48, idle({ face: { mouth: 'laugh' } })],
    [pops + 110, graze()],
    [pops + 240, joy()],
  ],
  goes: [
    [0, 480, 0],
    [150, 0, 0],
    [pops + 10, 0, 0, 'smooth'],
    [pops + 36, 14, 0],
  ],
};
const calf = {
  name: 'calf',
  figure: ox,
  at: [bed - 128, ground],
  scale: 0.85,
  does: [
    [0, walk({ speed: 4.4 })],
    [500, tug({ frames: 70 })],
    [pops, jump({ height: 60 })],
    [pops + 48, joy()],
  ],
  goes: [
    [0, -680, 0],
    [355, -680, 0],
    [500, 0, 0],
    [pops + 10, 0, 0, 'smooth'],
    [pops + 38, -200, 0],
  ],
  faces: [[0, -1]],
};
const hop = (from, x, to, high = 34) => [
  [from, x, 0, 'out'],
  [from + 9, (x + to) / 2, -high, 'in'],
  [from + 18, to, 0],
];
const mouse = {
  name: 'mouse',
  figure: thing(icon('mouse-face', { size: 66 }), [80, 80]),
  at: [bed, ground + 30],
  goes: [
    [0, -720, 0],
    ...[0, 1, 2, 3, 4].flatMap(n => hop(590 + n * 19, -720 + n * 140, -580 + n * 140)),
    [pops + 80, -20, 0, 'out'],
    [pops + 94, -50, -150, 'in'],
    [pops + 106, -80, -112],
    ...[0, 1, 2, 3, 4].flatMap(n => [
      [pops + 140 + n * 40, -80, -112, 'out'],
      [pops + 150 + n * 40, -80, -140, 'in'],
      [pops + 160 + n * 40, -80, -112],
    ]),
  ],
};

export const carrot_film = tale(new URL('./film.json', import.meta.url), {
  scene: scene('field sun clouds trees barn_house'),
  cast: [
    star,
    calf,
    {
      name: 'greens',
      figure: thing(greens, [120, 160]),
      at: [bed, ground - 22],
      scale: 0.85,
      turns: [
        [0, 0],
        ...[210, 250, 290, 330, 460, 500, 540, 580, 620, 660].map((at, n) => [at, n % 2 ? -5 : 6, 'smooth']),
        [pops, 0],
      ],
      shows: [
        [0, 1],
        [pops, 1],
        [pops + 1, 0],
      ],
    },
    {
      name: 'carrot',
      figure: thing(carrot, [120, 260]),
      at: [bed, ground - 26],
      goes: [
        [0, 0, 0],
        [pops, 0, 0, 'out'],
        [pops + 26, -90, -250, 'in'],
        [pops + 54, -20, -30, 'out'],
        [pops + 62, -20, -44, 'in'],
        [pops + 70, -20, -30],
      ],
      turns: [
        [0, 0],
        [pops, 0],
        [pops + 54, 450],
      ],
      shows: [
        [0, 0],
        [pops, 0],
        [pops + 1, 1],
      ],
    },
    { name: 'cover', figure: thing(earth, [220, 80]), at: [bed, ground + 6] },
    mouse,
  ],
});
