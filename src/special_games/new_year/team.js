// The reindeer in their harness, and the sled with its driver.
import { box, circle, darker, gradient, icon, lighter, line, oval, picture, place, shape, skeleton } from '#workshop';
import { adding, alive, also, animals, arc, between, four_legged, idle, run, walk, wave } from '#puppets';

const red = '#d8343c',
  gold = '#f6c445',
  wood = '#a9683c';
const bell = (x, y, r = 7) =>
  circle(x, y, r, gold, { stroke: '#b8862c', 'stroke-width': 1.5 }) + circle(x, y + r * 0.4, r * 0.25, '#7a5518');

// --- reindeer ------------------------------------------------------------------------------------------------------
const blanket = (x, y) =>
  shape(
    `M${x - 34} ${y - 44} Q${x} ${y - 52} ${x + 34} ${y - 44} L${x + 38} ${y + 14} Q${x} ${y + 24} ${x - 38} ${y + 14}Z`,
    red,
  ) +
  line(`M${x - 37} ${y + 8} Q${x} ${y + 18} ${x + 37} ${y + 8}`, gold, 6) +
  [-26, -9, 9, 26].map(dx => bell(x + dx, y + 21 - Math.abs(dx) * 0.16, 5)).join('') +
  place(icon('snowflake', { size: 34 }), { at: [x, y - 16] });
export function harnessed(figure) {
  const [x, y] = figure.bones.body.at,
    [nx, ny] = figure.bones.neck.at,
    [mx, my] = figure.bones.muzzle.at;
  const collar =
    line(`M${nx - 22} ${ny + 30} Q${nx - 2} ${ny + 38} ${nx + 22} ${ny - 18}`, red, 12) +
    bell(nx - 14, ny + 36, 8) +
    bell(nx + 4, ny + 31, 7);
  const bridle = line(`M${mx - 27} ${my - 18} Q${mx} ${my - 28} ${mx + 27} ${my - 18}`, red, 5);
  const shadow = oval(0, -3, 88, 11, '#4a6aa5', { opacity: 0.25 });
  const on_snow = {
    ...figure,
    parts: figure.parts.map(part => (part.slot === 'shadow' ? { ...part, svg: shadow } : part)),
  };
  const dressed = adding(on_snow, 'body', [{ slot: 'blanket', bone: 'torso', svg: blanket(x + 8, y) }]);
  return adding(
    adding(dressed, 'mane', [{ slot: 'collar', bone: 'neck', svg: collar }]),
    'muzzle',
    [{ slot: 'bridle', bone: 'muzzle', svg: bridle }],
    { deer2_reins1: { parent: 'head', at: [mx + 26, my - 16] }, deer2_reins2: { parent: 'body', at: [x + 46, y + 2] } },
  );
}
/// As many steps as fit the speed of the road.
export const in_time = (motion, frames) => rig => ({ ...motion(rig), frames });
const galloping = also(in_time(run(), 26), { show: { mouth: 'laugh' } });

const reindeer = alive(harnessed(four_legged(animals.reindeer)), {
  scale: 1.12,
  mirror: true,
  size: [360, 330],
  feet: [180, 315],
  motions: { type_1_idle_0: idle(), type_1_action_0: in_time(walk({ speed: 3 }), 36), type_1_action_1: galloping },
});

// --- the sled: its place is the front end of the runners --------------------------------------------------------------
const runner = color =>
  line('M-372 -4 H-40 C0 -4 26 -14 26 -44 C26 -66 2 -66 2 -50', color, 12) +
  line('M-372 -9 H-40', lighter(color, 0.5), 3);
const posts = [-330, -230, -130, -50].map(x => line(`M${x} -8 L${x + 6} -44`, darker(gold, 0.15), 9)).join('');
const side = shape(
  'M-392 -128 C-404 -70 -386 -36 -340 -36 L-52 -36 C-10 -36 14 -56 20 -104 C6 -92 -20 -84 -52 -84 L-300 -84 C-340 -84 -372 -92 -392 -128Z',
  gradient([lighter(red, 0.16), red, darker(red, 0.14)]),
);
const trim =
  line('M-392 -128 C-372 -92 -340 -84 -300 -84 L-52 -84 C-20 -84 6 -92 20 -104', gold, 8) +
  line('M-352 -50 H-50', '#ffffff', 4, { opacity: 0.35 }) +
  [-300, -220, -140, -60].map(x => place(icon('snowflake', { size: 32 }), { at: [x, -61] })).join('');

const coat = shape('M-40 0 C-46 -60 -24 -84 0 -84 C24 -84 46 -60 40 0Z', gradient([lighter(red, 0.12), red]));
const driver =
  coat +
  box(-43, -22, 86, 13, '#3c3030', { round: 5 }) +
  box(-9, -25, 18, 18, gold, { round: 4 }) +
  box(-6, -78, 12, 56, '#ffffff', { round: 6 }) +
  place(icon('santa-claus-light-skin-tone', { size: 92 }), { at: [0, -112] });
const arm = line('M-8 -58 Q20 -34 44 -40', red, 19) + circle(44, -40, 11, '#ffffff') + circle(53, -42, 10, '#4f9a5a');
const at_seat = art => place(art, { at: [-48, -70] });

export const drawn_sled = {
  driver: at_seat(driver),
  runners: runner(wood) + posts,
  side: side + trim,
  arm: at_seat(arm),
};

const ride = {
  frames: 120,
  pose: t => ({ driver: { turn: 2.5 * wave(t, 2), move: [0, 1.5 * wave(t, 4)] }, arm: { turn: 5 * wave(t, 4, 0.1) } }),
};
/// The jolt when somebody jumps in.
const jolt = {
  frames: 36,
  every: 2,
  loop: false,
  pose: t => {
    const dip = arc(between(t, 0, 0.3)),
      up = arc(between(t, 0.3, 0.65));
    return {
      hull: {
        move: [0, 9 * dip - 7 * up],
        turn: -1.6 * dip + 1 * up,
        scale: [1 + 0.015 * dip, 1 - 0.07 * dip + 0.03 * up],
      },
      driver: { move: [0, -16 * up], turn: -6 * dip },
      arm: { turn: -22 * up },
    };
  },
};

const sled = alive(
  {
    size: [430, 260],
    origin: [0, 0],
    corner: [-400, -240],
    canvas: [-420, -260, 480, 280],
    bones: {
      hull: { at: [-180, -10] },
      driver: { parent: 'hull', at: [-48, -70] },
      arm: { parent: 'driver', at: [-56, -128] },
      sled_reins1: { parent: 'arm', at: [6, -112] },
      sled_reins2: { at: [18, -52] },
    },
    parts: [
      { slot: 'driver', bone: 'driver', svg: drawn_sled.driver },
      { slot: 'runners', bone: 'root', svg: drawn_sled.runners },
      { slot: 'side', bone: 'hull', svg: drawn_sled.side },
      { slot: 'arm', bone: 'arm', svg: drawn_sled.arm },
    ],
  },
  { motions: { type_1_idle_0: ride, type_0_action_0: jolt } },
);

/// Hides the feet of the second row, which sits higher. Its origin is the sled's.
const bench =
  shape(
    'M-392 -60 L-400 -146 Q-402 -172 -374 -172 L-84 -172 Q-58 -172 -60 -146 L-66 -50 Q-230 -40 -392 -60Z',
    gradient([lighter(wood, 0.14), wood, darker(wood, 0.16)]),
  ) +
  line('M-398 -150 Q-398 -170 -374 -170 L-84 -170 Q-62 -170 -62 -150', gold, 7) +
  [-345, -275, -205, -135].map(x => box(x - 28, -150, 56, 84, darker(red, 0.1), { round: 14 })).join('');

// Drawn larger than shown.
const density = 1.4;
export default [
  skeleton('games/new_year/sprites/sled_deer_2.json', reindeer, { density }),
  picture('games/new_year/sprites/sled_bench.png', {
    size: [360, 140],
    origin: [410, 180],
    density: 1.4,
    art: place(bench, { at: [410, 180] }),
  }),
  skeleton('games/new_year/sprites/sled.json', { ...sled, mixes: [] }, { density }),
];
