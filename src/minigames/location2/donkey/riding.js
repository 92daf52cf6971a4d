// The fair: children in a line, the donkey that each of them may ride, and flags above.
import { backdrop, circle, darker, icon, line, place, scene, shape, skeleton } from '#workshop';
import {
  adding,
  alive,
  also,
  animals,
  arc,
  cheering,
  child,
  child_looks,
  four_legged,
  idle,
  pieces,
  seated,
  stage,
  swaying,
  waiting,
  walk,
} from '#puppets';

const looks = Object.fromEntries(child_looks.map((look, n) => [`skin_${n}`, look]));

// --- the donkey and its rider, who has the skin of the child that was lifted up --------------------------------------
const saddled = figure => {
  const [x, y] = figure.bones.torso.at;
  const blanket =
    shape(
      `M${x - 34} ${y - 46} Q${x} ${y - 34} ${x + 36} ${y - 46} L${x + 38} ${y + 12} Q${x} ${y + 22} ${x - 34} ${y + 12}Z`,
      '#f2679a',
    ) + [-22, 0, 22].map(dx => circle(x + dx, y - 4, 6, '#ffd34d')).join('');
  return adding(figure, 'body', [{ slot: 'blanket', bone: 'torso', svg: blanket }]);
};
const all = child(looks),
  rider = { ...all, parts: all.parts.filter(({ slot, skin }) => slot !== 'shadow' && skin !== 'default') };
const hop_on = also(seated(), t => ({ whole: { move: [0, -60 * arc(t * 1.6)] } }));

/// Walks out of sight ahead of it, and comes home from behind. The game turns the donkey round in between.
const round_trip = [
  [0, 0, 0],
  [110, -1050, 0, 'step'],
  [111, 900, 0],
  [250, 0, 0],
];
const fair = stage({
  size: [420, 380],
  origin: [0, 0],
  acts: { idle: 180, action_0: 45, action_1: 260 },
  cast: [
    {
      name: 'donkey',
      at: [0, 192],
      scale: 1.42,
      figure: saddled(four_legged(animals.donkey)),
      does: {
        idle: idle(),
        action_0: idle(),
        action_1: [
          [250, walk({ speed: 7 })],
          [10, idle()],
        ],
      },
      goes: { action_1: round_trip },
    },
    {
      name: 'rider',
      at: [11, 90],
      figure: rider,
      does: { action_0: hop_on, action_1: seated({ face: { lids: 'happy' } }) },
      goes: { action_1: round_trip },
      shows: { idle: [[0, 0]] },
    },
  ],
});

// --- flags on a rope that is tied up above the screen -------------------------------------------------------------------------------------------------
const colors = ['#f4695b', '#ffc531', '#4fa3e3', '#7ac74c', '#b07fe0', '#ff9a5c'];
const rope = x => 14 + 42 * Math.sin(((x % 350) / 350) * Math.PI),
  flag = (x, n) =>
    place(
      shape('M-24 0 H24 L0 52Z', colors[n % 6], {
        stroke: darker(colors[n % 6], 0.2),
        'stroke-width': 3,
        'stroke-linejoin': 'round',
      }),
      { at: [x, rope(x)] },
    );
const spots = Array.from({ length: 20 }, (_, n) => 35 + n * 70);
const flags = pieces({
  size: [1400, 200],
  origin: [700, 305],
  canvas: [-20, -10, 1440, 200],
  pieces: {
    rope: { svg: [0, 350, 700, 1050].map(x => line(`M${x} 14 Q${x + 175} 98 ${x + 350} 14`, '#f6e6c8', 6)).join('') },
    ...Object.fromEntries(spots.map((x, n) => [`flag_${n}`, { svg: flag(x, n), at: [x, rope(x)] }])),
  },
  animations: {
    idle: {
      frames: 90,
      moves: Object.fromEntries(spots.map((x, n) => [`flag_${n}`, { turn: swaying(n % 2 ? 9 : -9, 90) }])),
    },
  },
});

const attractions =
  icon('ferris-wheel', { at: [868, 200], size: 190 }) +
  icon('circus-tent', { at: [214, 212], size: 190 }) +
  icon('circus-tent', { at: [-60, 230], size: 150 }) +
  icon('balloon', { at: [1100, 190], size: 110 });

const folder = 'games/tesk_2/donkey/';
export const fair_rides = [
  backdrop(`${folder}rm_donkey_game3.png`, scene('meadow clouds bushes', { land: 'lake', add: attractions })),
  skeleton(`${folder}mini3/donkey_yarmarka.json`, { ...fair, corner: [-210, -190] }),
  skeleton(`${folder}mini3/spr_donkey_mini3_flags.json`, flags, { density: 1.4 }),
  skeleton(
    'sprites/obj_kid.json',
    alive(child(looks), {
      scale: 1.04,
      size: [130, 230],
      feet: [65, 220],
      motions: { idle: waiting(), action: cheering() },
    }),
  ),
];
