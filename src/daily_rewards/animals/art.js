// The pig that brings presents, the cat that turns the wheel of fortune, and the pig on the way to the animal facts.
import { icon, place, rows, skeleton } from '#workshop';
import {
  adding,
  also,
  animals,
  arc,
  between,
  chew,
  clap,
  ease,
  four_legged,
  idle,
  joy,
  puppet,
  rest,
  run,
  stage,
  thing,
  wave,
} from '#puppets';
import { closed_present } from '../cards/present.js';

// --- three presents ------------------------------------------------------------------------------------------------
const gift = look => place(closed_present(look), { at: [0, -44], scale: 0.6 });
/// Where the pig puts the presents down: the game then puts its own ones in exactly these places.
const laid = [
    [-222.48, 159.97],
    [-49.82, 139.71],
    [148.61, 145.96],
  ],
  carried = [
    [158, -150], // on top of the other two, since it is put down first
    [114, -90],
    [202, -88],
  ],
  looks = ['blue', 'red', 'yellow'];
const pig_at = [96, 120],
  names = ['bone101', 'bone102', 'bone103'];
const riding = (from, to) => [
  [0, ...from],
  ...Array.from({ length: 6 }, (_, n) => [4 + n * 4, from[0], from[1] - (n % 2 ? 0 : 9)]),
  ...(to ?? []),
];
const presents = laid.map(([x, y], n) => {
  const back = [carried[n][0] - x, carried[n][1] - y],
    put = 30 + n * 16;
  return {
    name: names[n],
    at: [x, y + 44],
    figure: thing(gift(looks[n])),
    does: {},
    goes: {
      run: riding(back),
      action: [
        [0, ...back],
        [put, ...back, 'smooth'],
        [put + 12, back[0] * 0.5, Math.min(back[1], -150), 'smooth'],
        [put + 24, 0, 0, 'out'],
        [put + 28, 0, -14, 'in'],
        [put + 33, 0, 0],
      ],
    },
  };
});
const postman = stage({
  size: [700, 520],
  origin: [0, 0],
  acts: { run: 24, action: 110, idle: 180, joy: 60 },
  cast: [
    {
      name: 'pig',
      at: pig_at,
      scale: 1.75,
      figure: four_legged(animals.pig),
      does: {
        run: run({ speed: 9 }),
        action: also(idle({ frames: 110 }), t => ({
          head: { turn: -10 * arc(t) },
          body: { turn: -5 * arc(t) },
          show: { mouth: 'laugh' },
        })),
        idle: idle(),
        joy: joy(),
      },
    },
    ...presents,
  ],
});

// --- the wheel -----------------------------------------------------------------------------------------------------
/// The cookies fly to her mouth; she pulls the wheel between frames 60 and 97.
const cat = four_legged(animals.cat, 'upright'),
  size = 1.9,
  [mouth_x, mouth_y] = cat.bones.muzzle.at;
const pulling = {
  frames: 140,
  every: 2,
  pose: (t, { arm }, frame) => {
    const reach = ease(between(frame, 12, 50)) * (1 - ease(between(frame, 97, 125))),
      pull = ease(between(frame, 62, 97)) * (1 - ease(between(frame, 100, 125)));
    return {
      body: { move: [-10 * reach, 6 * pull], turn: -7 * reach + 12 * pull },
      head: { turn: -6 * reach + 8 * pull },
      tail: { turn: 16 * wave(t, 4) },
      feet: {
        front_far: { at: [-arm * (0.9 * reach - 0.3 * pull), -arm * (1.7 * reach - 1.5 * pull)], turn: -110 * reach },
        front_near: { at: [arm * 0.2, -arm * 0.1] },
      },
      show: { mouth: frame > 97 ? 'laugh' : 'smile', ...(frame > 100 && frame < 130 ? { lids: 'happy' } : {}) },
    };
  },
};
const wheel_cat = stage({
  size: [1024, 575],
  origin: [0, 0],
  acts: { idle: 150, eat: 70, action: 140 },
  cast: [
    {
      name: 'cat',
      at: [255 - mouth_x * size, 178.5 - mouth_y * size],
      scale: size,
      figure: cat,
      does: { idle: rest(), eat: chew({ frames: 70, chews: 4 }), action: pulling },
      goes: {
        action: rows(
          [12, 0, 0, 'smooth'],
          [28, -58, -46, 'smooth'],
          [44, -115, -30],
          [100, -115, -30, 'smooth'],
          [113, -58, -50, 'smooth'],
          [126, 0, 0],
        ),
      },
    },
  ],
});

const facts_pig = figure =>
  adding(figure, 'shadow', [
    { slot: 'book', bone: 'root', svg: place(icon('open-book', { size: 120 }), { at: [0, -8] }) },
  ]);

export default [
  skeleton('games/daily_rewards/pig_gifter/daily_present_pig.json', { ...postman, corner: [-350, -300] }),
  skeleton('games/daily_rewards/roulette/koleso_fortuna.json', { ...wheel_cat, corner: [-512, -287.5] }),
  skeleton(
    'sprites/menu/pig_menu.json',
    puppet('pig', 'upright', { scale: 0.46, dress: facts_pig, motions: { idle: clap({ frames: 90 }) } }),
  ),
];
