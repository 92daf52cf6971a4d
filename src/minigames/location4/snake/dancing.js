// The dance: a basket with a lid, the snake that rises out of it and sways, and notes that fall.
import {
  backdrop,
  circle,
  darker,
  edge,
  gradient,
  ground,
  icon,
  lighter,
  line,
  oval,
  picture,
  place,
  props,
  scene,
  shape,
  skeleton,
  soft,
  strip,
  unlit,
} from '#workshop';
import { alive, bent, between, ease, snake, snake_colors } from '#puppets';

const carpet =
  oval(512, 386, 236, 50, '#5a3a1c', { opacity: 0.14 }) +
  oval(512, 380, 232, 48, '#e2604a') +
  oval(512, 380, 208, 41, '#ffd06b') +
  oval(512, 380, 186, 35, '#4fb4a8') +
  Array.from({ length: 16 }, (_, n) => (n * Math.PI) / 8)
    .map(a => circle(512 + 220 * Math.cos(a), 380 + 44.5 * Math.sin(a), 5, '#ffe9b0'))
    .join('');

// --- the snake in her basket ---------------------------------------------------------------------------------------
const leans = { left: -46, center: 0, right: 46 };
const standing =
  (lean, t = 0) =>
  (_, { links }) =>
    bent(links, share => lean * Math.sin(share * Math.PI * 0.8) + 9 * Math.sin(2 * Math.PI * (t - share * 0.4)));
const resting = lean => ({
  frames: 60,
  pose: (t, rig) => ({ ...standing(lean, t)(t, rig), show: { mouth: 'laugh' } }),
});
const turning = (from, to) => ({
  frames: 30,
  every: 2,
  loop: false,
  pose: (t, rig) => ({
    ...standing(from + (to - from) * ease(t))(t, rig),
    show: { lids: t > 0.2 && t < 0.8 ? 'happy' : null, mouth: 'laugh' },
  }),
});
export const basket = props.basket_front(220, '#d99a55', 104);
export const lid =
  oval(0, 0, 104, 25, '#e2ad6c', { stroke: '#a9743a', 'stroke-width': 4 }) +
  oval(0, -6, 84, 18, '#edc088') +
  [0.78, 0.52, 0.26]
    .map(ring => oval(0, -6, 84 * ring, 18 * ring, 'none', { stroke: '#c98f50', 'stroke-width': 3 }))
    .join('') +
  line('M-22 -8 C-22 -44 22 -44 22 -8', '#8a5a2c', 13) +
  line('M-22 -8 C-22 -44 22 -44 22 -8', '#d9a05c', 7);
/// She lifts the lid a little and peeps out, so that the child wants to open it.
const { skin: green } = snake_colors.green;
const peep =
  oval(0, -82, 56, 36, green, { stroke: darker(green, 0.24), 'stroke-width': 3 }) +
  [-22, 22]
    .map(x => circle(x, -82, 14, '#ffffff') + circle(x, -81, 9, '#4a3420') + circle(x - 3, -85, 3.4, '#ffffff'))
    .join('');
const ajar = -46;
const peeping = {
  frames: 80,
  every: 2,
  pose: t => {
    const up = Math.sin(2 * Math.PI * t);
    return {
      lid: { move: [0, ajar - 5 * up], turn: 5 + 4 * up },
      peep: { move: [0, -3 * up] },
      basket: { turn: 1.4 * Math.sin(8 * Math.PI * t) * Math.max(0, up) },
      whole: { scale: [0.3, 0.02] },
      show: { peep: 'peep' },
    };
  },
};
/// Then the lid jumps off and the snake rises.
const opening = {
  frames: 90,
  every: 2,
  loop: false,
  pose: (t, rig, frame) => {
    const up = ease(between(frame, 24, 70));
    const size = [Math.min(1, 0.3 + up), Math.max(0.02, up)];
    return {
      ...standing(0)(t, rig),
      whole: { scale: size },
      head: { scale: size.map(part => 1 / Math.max(part, 0.25)) }, // as large as ever
      lid: {
        move: [
          170 * between(frame, 8, 34),
          ajar * (1 - between(frame, 8, 34)) -
            150 * Math.sin(Math.PI * between(frame, 8, 34)) +
            96 * between(frame, 20, 34),
        ],
        turn: 5 + 29 * between(frame, 8, 34),
      },
      peep: { move: [0, 84 * ease(between(frame, 24, 36))] }, // down to take a swing
      basket: { turn: frame < 30 ? 2.5 * Math.sin(frame * 0.8) * between(frame, 0, 6) : 0 },
      show: { mouth: 'laugh', ...(frame < 36 ? { peep: 'peep' } : {}) },
    };
  },
};
const open = motion => ({
  ...motion,
  pose: (...now) => ({ ...motion.pose(...now), lid: { move: [170, 96], turn: 34 } }),
});
const poses = Object.keys(leans);
const ways = poses.flatMap(from => poses.filter(to => to !== from).map(to => [from, to]));
const charmed = alive(snake(snake_colors.green, 'rising', { coils: false, count: 11 }), {
  scale: 1.15,
  size: [320, 420],
  origin: [160, 330],
  feet: [160, 292],
  dress: figure => ({
    ...figure,
    bones: { ...figure.bones, basket: { at: [0, 26] }, lid: { at: [0, -82] }, peep: { at: [0, -60] } },
    parts: [
      { slot: 'inside', bone: 'basket', svg: oval(0, -76, 96, 20, '#6b4526') },
      ...figure.parts.filter(({ slot }) => slot !== 'shadow'),
      // No shadow of basket or lid falls on her face.
      { slot: 'peep', bone: 'peep', at_rest: false, svg: unlit(peep) },
      { slot: 'basket', bone: 'basket', svg: place(basket, { at: [0, 28] }) },
      { slot: 'lid', bone: 'lid', svg: unlit(place(lid, { at: [0, -82] })) },
    ],
  }),
  motions: {
    peeping,
    start: opening,
    ...Object.fromEntries(poses.map(name => [`idle_${name}`, open(resting(leans[name]))])),
    ...Object.fromEntries(ways.map(([from, to]) => [`${from}_${to}`, open(turning(leans[from], leans[to]))])),
  },
});

// --- notes and sparks ----------------------------------------------------------------------------------------------
const head = (x, y, color) =>
  place(
    oval(0, 0, 24, 18, gradient([lighter(color, 0.35), color]), edge(color, 4, 0.3)) +
      oval(-8, -6, 7, 4, '#ffffff', { opacity: 0.8 }),
    { at: [x, y], turn: -20 },
  );
const single = color =>
  shape('M66 20 C70 42 98 42 92 76 C88 62 78 58 66 56 V98 H56 V20Z', color, edge(color, 4, 0.3)) + head(44, 98, color);
const pair = color =>
  shape('M34 30 L98 16 V90 H88 V42 L44 52 V100 H34Z', color, edge(color, 4, 0.3)) +
  head(24, 102, color) +
  head(78, 92, color);
const notes = [single('#2fb4ff'), pair('#b964f2'), single('#ffc928')];

/// White, because the game tints it.
const spark = (turn, size) =>
  place(soft('M0 -66 L18 -20 L66 0 L18 20 L0 66 L-18 20 L-66 0 L-18 -20Z', '#ffffff', 18), {
    at: [80, 80],
    turn,
    scale: size,
  });

/// Instruments hint that there will be music, and play along.
const band = { drum: 'long-drum', radio: 'radio' };

const folder = 'games/tesk_4/snake/mini3/';
export const dancing_game = [
  backdrop(
    'games/tesk_4/snake/rm_snake_game3.png',
    scene('desert cacti sun clouds pyramids@740', { add: ground(212, 396, 84) + ground(872, 398, 96) + carpet }),
  ),
  skeleton(`${folder}snake_dance.json`, charmed),
  notes.map((art, n) => picture(`${folder}note_${n}.png`, { size: [112, 128], art, rim: 4 })),
  Object.entries(band).map(([name, look]) =>
    picture(`${folder}${name}.png`, { size: [100, 96], origin: [50, 92], art: icon(look, { at: [50, 48], size: 94 }) }),
  ),
  strip('sprites/spr_snake_mini3_spark.png', {
    size: 160,
    density: 1,
    frames: [spark(0, 1), spark(22, 0.8), spark(45, 1), spark(67, 0.8)],
  }),
];
