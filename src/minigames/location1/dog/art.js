// The dog: it barks, digs and brings back what is thrown; and the rabbits it chases from the carrots.
import {
  backdrop,
  box,
  circle,
  clip,
  icon,
  inked,
  line,
  lying,
  oval,
  picture,
  place,
  rows,
  scene,
  shape,
  skeleton,
  things,
} from '#workshop';
import {
  adding,
  also,
  bark,
  carrying,
  dig,
  idle,
  joined_views,
  jump,
  new_coats,
  pieces,
  puppet,
  run,
  seat,
  still,
  swaying,
  together,
  walk,
  with_skin,
} from '#puppets';
import { ball_in_the_earth } from './film.js';

/// The toys in the order of the game's numbers, around (0, 0) and some 100 wide.
const toys = {
  Kolco: inked(
    circle(0, 0, 38, 'none', { stroke: '#ef5f5c', 'stroke-width': 22 }) +
      line('M-36 -14 A38 38 0 0 1 -12 -37', '#ffb3a8', 6),
  ),
  Trapka: inked(
    shape('M-46 -28 C-20 -40 8 -18 44 -32 C52 -8 36 6 48 30 C20 40 0 20 -42 36 C-50 12 -36 0 -46 -28Z', '#f07fa8') +
      rows([-28, -16], [-4, -18], [22, -16], [-32, 8], [-10, 8], [14, 6], [34, 10], [-24, 26], [0, 22])
        .map(([x, y]) => circle(x, y, 5, '#ffffff'))
        .join(''),
  ),
  Botinok: inked(
    shape('M-34 -36 H4 C4 -14 12 -4 30 2 C46 7 49 18 47 30 H-38 C-40 8 -30 -12 -34 -36Z', '#b5703c') +
      shape('M14 0 C24 2 42 6 47 18 L47 30 H24 C26 18 22 8 14 0Z', '#cf8b52') +
      box(-42, 26, 92, 14, '#6b4226', { round: 6 }) +
      box(-40, -46, 48, 15, '#f2c48d', { round: 7 }) +
      line('M-4 -20 L12 -22 M-2 -8 L15 -12 M4 3 L21 -3', '#fff3dc', 5.5),
  ),
  Palka: inked(line('M-46 10 L44 -12 M6 -2 L22 -30', '#b97f4a', 15) + line('M-40 7 L34 -12', '#d9a878', 4)),
  Tarelka: inked(
    place(
      oval(0, 4, 50, 30, '#3f8fd0') +
        oval(0, -2, 50, 30, '#5fbdf0') +
        oval(0, -5, 34, 18, 'none', { stroke: '#a5e0f8', 'stroke-width': 5 }),
      { turn: -16 },
    ),
  ),
  Ball: inked(
    clip(
      'M-40 0 A40 40 0 0 1 40 0 A40 40 0 0 1 -40 0Z',
      circle(0, 0, 40, '#ffd34d') +
        shape('M-44 -8 C-16 -2 -2 -16 -6 -46 L-46 -46Z', '#f26a55') +
        shape('M44 -20 C18 -14 2 2 8 44 L46 46Z', '#5fbdf0') +
        shape('M-44 12 C-24 14 -12 26 -14 46 L-46 46Z', '#8ed07a'),
    ) + line('M-22 -22 Q-16 -29 -7 -30', '#ffffff', 6, { opacity: 0.8 }),
  ),
};
/// How far a toy's middle hangs below the mouth that holds it.
const hangs = { Kolco: 28, Trapka: 18, Botinok: 24, Tarelka: 22, Ball: 24 };
/// Raised while it keeps watch.
const brows = figure => ({
  slot: 'brows',
  bone: 'head',
  at_rest: false,
  svg: place(line('M-31 -27 q7 -7 14 -2 M13 -30 q7 -6 15 1', '#a5642f', 4.5), { at: figure.bones.look.at }),
});
/// Its bark made visible: curved lines that spread from its mouth, to the side where that points.
const woof_bows = figure => ({
  slot: 'woof',
  bone: 'muzzle',
  at_rest: false,
  svg: place(
    [30, 46, 62]
      .map((r, n) => line(`M${-r * 0.94} ${-r * 0.34} A${r} ${r} 0 0 0 ${-r * 0.8} ${r * 0.6}`, '#ffffff', 8 - n))
      .join(''),
    {
      at: [figure.bones.muzzle.at[0] + 26 * figure.rig.ahead, figure.bones.muzzle.at[1] + 2],
      mirror: figure.rig.ahead > 0,
    },
  ),
});
const at_mouth = figure => {
  if (!figure.rig.ahead) return figure;
  const [x, y] = figure.bones.muzzle.at,
    back = figure.rig.ahead > 0;
  return adding(
    adding(figure, 'lids', [brows(figure), woof_bows(figure)]),
    back ? 'shadow' : 'mouth',
    Object.entries(toys).map(([name, svg]) => ({
      slot: 'toy',
      bone: 'muzzle',
      attachment: name,
      at_rest: false,
      svg: place(svg, { at: [x + (back ? 26 : 0), y + (hangs[name] ?? 8)], scale: 0.72 }),
    })),
  );
};
/// Lasts as long as its sound.
const woof = also(bark({ frames: 56, times: 2 }), t => ({ show: { woof: t % 0.5 < 0.25 ? 'woof' : null } }));
const bringing = name => also(run({ speed: 8.5 }), { show: { toy: name, mouth: 'smile' } });
const motions = {
  Idle: idle(),
  Walk: walk({ speed: 3.6 }),
  Run: run({ speed: 8.5, face: { mouth: 'laugh' } }),
  Laet: woof,
  Guard: also(bark({ frames: 90, times: 2 }), t => ({
    show: { brows: 'brows', mouth: 'open', woof: t % 0.5 < 0.3 ? 'woof' : null },
  })),
  Kopaet: dig(),
  ...Object.fromEntries(Object.keys(toys).map(name => [`Run${name}`, bringing(name)])),
};
const dog = (seen, given) =>
  with_skin(puppet('dog', seen, { dress: at_mouth, motions, ...given }), 'skin', new_coats.dog);
const sitting_bark = also(woof, (...now) => seat().pose(...now));

// --- rabbits -------------------------------------------------------------------------------------------------------
const carrot = icon('carrot', { size: 46, turn: 40 });
const hop = jump({ frames: 28, height: 26, face: {} });
const pulling = {
  frames: 60,
  every: 2,
  pose: (t, { graze, ahead }) => {
    const tug = Math.abs(Math.sin(3 * Math.PI * t));
    return together(graze, {
      body: { move: [-ahead * 5 * tug, 0] },
      head: { move: [-ahead * 4 * tug, -5 * tug] },
      show: { lids: 'sour' },
    });
  },
};
const rabbit_motions = { idle: idle(), jump: hop, jump_carrot: also(hop, { show: { food: 'food' } }), kopat: pulling };
const with_carrot = figure => {
  const dressed = carrying({ default: carrot })(figure);
  return { ...dressed, parts: dressed.parts.map(part => (part.slot === 'food' ? { ...part, at_rest: false } : part)) };
};
const rabbit = (seen, mirror) =>
  puppet('rabbit', seen, { scale: 0.72, mirror, dress: with_carrot, motions: rabbit_motions });

/// While the child hears what to do, they eye the carrots from behind a bush.
const onlooker = still(puppet('rabbit', 'upright', { motions: { idle: idle() } }), 150);
const peeping_rabbits = pieces({
  size: [260, 210],
  origin: [130, 200],
  pieces: {
    left: { svg: place(onlooker, { at: [14, 0] }), at: [93, 190] },
    right: { svg: place(onlooker, { at: [92, -16] }), at: [167, 190] },
    loot: { svg: icon('carrot', { at: [66, 92], size: 62, turn: 20 }), bone: 'left' },
    bush: { svg: place(things.bush(220), { at: [130, 200] }) },
  },
  animations: {
    idle: {
      frames: 120,
      moves: { left: { turn: swaying(4, 120) }, right: { turn: swaying(-5, 120) } },
    },
    action: {
      frames: 20,
      moves: {
        left: { scale: rows([0, 1, 1, 'in'], [12, 0.9, 0.05], [20, 0.9, 0.05]) },
        right: { scale: rows([0, 1, 1], [6, 1, 1, 'in'], [20, 0.9, 0.05]) },
      },
    },
  },
});

export default [
  backdrop(
    'sprites/bg/rm_dog_game1.png',
    scene('meadow autumn clouds field_stones trees scarecrow@520', { horizon: 150 }),
    {
      shown: 0.9,
    },
  ),
  backdrop(
    'sprites/bg/rm_dog_game2.png',
    scene('meadow evening sun clouds fence trees treehouse@600 dog_house@340', { horizon: 150 }),
    { shown: 0.9 },
  ),
  backdrop(
    'sprites/bg/rm_dog_game3.png',
    scene('meadow clouds hedge trees flowers swing@400 dog_house@640', { horizon: 150 }),
    {
      shown: 0.9,
    },
  ),
  skeleton('games/dog/mini1/sprites/peeping_rabbits.json', peeping_rabbits),
  skeleton('games/dog/spr_dog_mini1_dog_front.json', dog('front')),
  skeleton('games/dog/spr_dog_mini1_dog_rear.json', dog('back')),
  skeleton(
    'games/dog/spr_dog_mini1_dog_sit.json',
    dog('upright', { motions: { Idle: seat({ frames: 200, face: { mouth: 'laugh' } }), Laet: sitting_bark } }),
  ),
  skeleton('games/dog/mini1/sprites/rabbit.json', joined_views(rabbit('front'), rabbit('back', true))),
  ...Object.values(toys).map((svg, n) =>
    picture(`games/dog/mini2/spr_dog_mini2_item_${n + 1}.png`, { size: 116, art: lying(place(svg, { at: [58, 56] })) }),
  ),
  picture('games/dog/mini3/spr_dog_mini3_bone.png', {
    size: [110, 70],
    art: lying(icon('bone', { at: [55, 33], size: 94, turn: 45 })),
  }),
  ball_in_the_earth,
];
