// The animals that dance when a level is won.
import { skeleton } from '#workshop';
import {
  alive,
  also_as,
  ant,
  bee,
  bird,
  birds,
  chameleon,
  crawlers,
  dancer,
  fish,
  looks,
  new_coats,
  snake,
  snake_colors,
  spider,
  stage,
  turtle,
  with_skin,
} from '#puppets';

const dance = 'sprites/animation/reward_animal/spr_reward_';
/// The show puts some below the edge of the screen: they stand so much higher that their feet are seen.
const higher = (by, figure) => ({ ...figure, origin: [0, by] });
/// File, animal, height, and how much higher it stands. Those of the second and fourth farm are drawn at half their
/// size, the others as they are.
const rows = [
  [`${dance}cow`, 'cow', 330, 16],
  [`${dance}pigs`, 'pig', 330, 16],
  ['games/tesk_2/sheep/reward_6', 'sheep', 660, 92],
  ['games/tesk_2/ox/reward_7', 'ox', 660, 32],
  ['games/tesk_2/donkey/reward_8', 'donkey', 660, 32],
  ['games/tesk_2/cat/reward_11', 'cat', 660, 32],
  ['games/lama/reward_14', 'lama', 330, 46],
  ['games/goat/reward_16', 'goat', 330, 16],
  ['games/rabbit/reward_17', 'rabbit', 330, 56],
];

const tall = (figure, height, idle) => alive(figure, { scale: height / figure.size[1], motions: { idle } });
const bird_dance = birds.dance();
const bug_dance = crawlers.dance();
const beasts = [
  ['games/tesk_2/bee/reward_9', higher(32, tall(bee('upright'), 660, bug_dance))],
  ['games/ostrich/reward_12', higher(46, tall(bird(looks.ostrich, 'upright'), 340, bird_dance))],
  ['games/fish/reward_13', higher(235, tall(fish(), 250, crawlers.leap()))],
  ['games/pigeon/reward_15', higher(16, tall(bird(looks.pigeon, 'upright'), 320, bird_dance))],
  ['games/tesk_4/ant/reward_18', tall(ant(undefined, 'upright'), 500, bug_dance)],
  ['games/tesk_4/chameleon/reward_19', higher(32, tall(chameleon('upright'), 520, bug_dance))],
  [
    'games/tesk_4/snake/reward_20',
    higher(
      -30,
      tall(
        snake(snake_colors.green, 'rising'),
        520,
        crawlers.charmed({ swing: 26, frames: 120, face: { mouth: 'laugh' } }),
      ),
    ),
  ],
  ['games/tesk_4/spider/reward_21', higher(32, tall(spider(), 480, bug_dance))],
  ['games/tesk_4/turtle/reward_22', higher(-50, tall(turtle('upright'), 560, bug_dance))],
];

const duck = also_as(bird(looks.duck, 'upright'), 'skin', bird(looks.mallard, 'upright'));
/// The hen between another one and the rooster.
const flock = stage({
  size: [460, 330],
  origin: [230, 336],
  canvas: [-40, -60, 540, 440],
  acts: { New: 120 },
  cast: [
    ...[
      ['white_hen', 82, 1],
      ['rooster', 378, 1],
      ['brown_hen', 230, 1.25],
    ].map(([name, x, scale]) => ({
      name,
      figure: bird(looks[name], 'upright'),
      at: [x, 320],
      scale,
      does: { New: bird_dance },
    })),
  ],
});

/// Those that the show draws at half their size need fewer pixels.
const halved = /^games\/tesk_[24]\//;
const dances = (file, figure) => skeleton(`${file}.json`, figure, halved.test(file) ? { density: 1.2 } : {});

export default [
  ...rows.map(([file, name, height, by]) => dances(file, higher(by, dancer(name, height)))),
  ...beasts.map(([file, figure]) => dances(file, figure)),
  dances('games/tesk_2/duck/reward_10', higher(32, tall(duck, 640, bird_dance))),
  skeleton(`${dance}chickens.json`, flock),
  skeleton(`${dance}horse.json`, with_skin(higher(46, dancer('horse')), 'skin', new_coats.horse)),
  skeleton(`${dance}dog.json`, with_skin(higher(16, dancer('dog')), 'skin', new_coats.dog)),
];
