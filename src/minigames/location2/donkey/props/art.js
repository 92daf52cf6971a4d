// Children who want a ride on the donkey, the flags of the fair, and the vine.
import { darker, line, place, shape, skeleton } from '#workshop';
import { alive, cheering, child, child_looks, pieces, swaying, waiting } from '#puppets';

const colors = ['#f4695b', '#ffc531', '#4fa3e3', '#7ac74c', '#b07fe0', '#ff9a5c'];
const rope = x => 40 + 60 * Math.sin(((x % 350) / 350) * Math.PI),
  flag = (x, n) =>
    place(
      shape('M-26 0 H26 L0 62Z', colors[n % 6], {
        stroke: darker(colors[n % 6], 0.2),
        'stroke-width': 3,
        'stroke-linejoin': 'round',
      }),
      { at: [x, rope(x)] },
    );
const spots = Array.from({ length: 20 }, (_, n) => 35 + n * 70);
const flags = pieces({
  size: [1400, 200],
  origin: [700, 280],
  canvas: [-20, -10, 1440, 200],
  pieces: {
    rope: { svg: [0, 350, 700, 1050].map(x => line(`M${x} 40 Q${x + 175} 150 ${x + 350} 40`, '#f6e6c8', 6)).join('') },
    ...Object.fromEntries(spots.map((x, n) => [`flag_${n}`, { svg: flag(x, n), at: [x, rope(x)] }])),
  },
  animations: {
    idle: {
      frames: 90,
      moves: Object.fromEntries(spots.map((x, n) => [`flag_${n}`, { turn: swaying(n % 2 ? 9 : -9, 90) }])),
    },
  },
});

/// The bunches hang from its twigs, put there by the game.
const leaf = (x, y, turn, size = 1) =>
  place(
    shape(
      'M0 0 C-30 -4 -44 -30 -34 -48 C-22 -44 -16 -48 -12 -62 C4 -56 10 -50 12 -40 C26 -44 38 -36 40 -20 C30 -6 14 2 0 0Z',
      '#6fb83f',
      { stroke: '#4f8f2c', 'stroke-width': 3 },
    ) + line('M0 0 L-8 -44 M0 0 L24 -26 M0 0 L-24 -24', '#4f8f2c', 2.5),
    { at: [x, y], turn, scale: size },
  );
const stalks = [
  [115, 180],
  [285, 155],
  [450, 165],
  [650, 150],
  [840, 130],
].map(([x, y]) => [x - 32, y - 57]);
const trunk =
  line('M-20 96 C140 40 260 110 420 60 C560 20 700 90 980 30', '#7a5232', 26) +
  line('M-20 90 C140 34 260 104 420 54 C560 14 700 84 980 24', '#a97a4e', 9);
const vine = pieces({
  size: [960, 360],
  canvas: [-40, -60, 1040, 300],
  pieces: {
    trunk: {
      svg: trunk + stalks.map(([x, y]) => line(`M${x} ${y - 50} Q${x + 8} ${y - 24} ${x} ${y}`, '#7a5232', 8)).join(''),
    },
    ...Object.fromEntries(
      Array.from({ length: 16 }, (_, n) => [
        `leaf_${n}`,
        {
          svg: leaf(20 + n * 62, 70 - (n % 3) * 14, ((n * 47) % 70) - 35, 1 + (n % 3) * 0.15),
          at: [20 + n * 62, 70 - (n % 3) * 14],
        },
      ]),
    ),
  },
  animations: {
    idle: {
      frames: 120,
      moves: Object.fromEntries(
        Array.from({ length: 16 }, (_, n) => [`leaf_${n}`, { turn: swaying(n % 2 ? 4 : -4, 120) }]),
      ),
    },
  },
});
const kids = Object.fromEntries(child_looks.map((look, n) => [`skin_${n}`, look]));

export default [
  skeleton(
    'sprites/obj_kid.json',
    alive(child(kids), {
      scale: 1.15,
      size: [130, 230],
      feet: [65, 220],
      motions: { idle: waiting(), action: cheering() },
    }),
  ),
  skeleton('games/tesk_2/donkey/mini3/spr_donkey_mini3_flags.json', flags, { density: 1.4 }),
  skeleton('games/tesk_2/donkey/mini2/vinograd.json', vine, { density: 1.8 }),
];
