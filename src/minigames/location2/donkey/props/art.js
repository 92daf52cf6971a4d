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
];
