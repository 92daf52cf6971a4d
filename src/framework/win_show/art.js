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
  snake,
  snake_colors,
  spider,
  stage,
  turtle,
  with_skin,
} from '#puppets';

const dance = 'sprites/animation/reward_animal/spr_reward_';
/// Those of the second and fourth farm are drawn at half their size, the others as they are.
const rows = [
  [`${dance}cow`, 'cow'],
  [`${dance}pigs`, 'pig'],
  ['games/tesk_2/sheep/reward_6', 'sheep', 660],
  ['games/tesk_2/ox/reward_7', 'ox', 660],
  ['games/tesk_2/donkey/reward_8', 'donkey', 660],
  ['games/tesk_2/cat/reward_11', 'cat', 660],
  ['games/lama/reward_14', 'lama'],
  ['games/goat/reward_16', 'goat'],
  ['games/rabbit/reward_17', 'rabbit'],
];

const tall = (figure, height, idle, more) =>
  alive(figure, { scale: height / figure.size[1], motions: { idle }, ...more });
const bird_dance = birds.dance();
const bug_dance = crawlers.dance();
const beasts = [
  ['games/tesk_2/bee/reward_9', tall(bee('upright'), 660, bug_dance)],
  ['games/ostrich/reward_12', tall(bird(looks.ostrich, 'upright'), 340, bird_dance)],
  ['games/fish/reward_13', tall(fish(), 250, crawlers.leap())],
  ['games/pigeon/reward_15', tall(bird(looks.pigeon, 'upright'), 320, bird_dance)],
  ['games/tesk_4/ant/reward_18', tall(ant(undefined, 'upright'), 620, bug_dance)],
  ['games/tesk_4/chameleon/reward_19', tall(chameleon('upright'), 620, bug_dance)],
  [
    'games/tesk_4/snake/reward_20',
    tall(
      snake(snake_colors.green, 'rising'),
      560,
      crawlers.charmed({ swing: 26, frames: 120, face: { mouth: 'laugh' } }),
    ),
  ],
  ['games/tesk_4/spider/reward_21', tall(spider(), 480, bug_dance, { feet: [0, -64] })], // its legs reach out of the film's ring,
  ['games/tesk_4/turtle/reward_22', tall(turtle('upright'), 560, bug_dance)],
];

const duck = also_as(bird(looks.duck, 'upright'), 'skin', bird(looks.mallard, 'upright'));
/// A rooster between two hens; the hens are a beat behind.
const flock = stage({
  size: [460, 330],
  origin: [230, 320],
  canvas: [-40, -60, 540, 440],
  acts: { New: 120 },
  cast: [
    ...[
      ['white_hen', 82, 1],
      ['brown_hen', 378, 1],
      ['rooster', 230, 1.25],
    ].map(([name, x, scale]) => ({
      name,
      figure: bird(looks[name], 'upright'),
      at: [x, 320],
      scale,
      does: { New: bird_dance },
    })),
  ],
});

export default [
  ...rows.map(([file, name, height]) => skeleton(`${file}.json`, dancer(name, height))),
  ...beasts.map(([file, figure]) => skeleton(`${file}.json`, figure)),
  skeleton('games/tesk_2/duck/reward_10.json', tall(duck, 640, bird_dance)),
  skeleton(`${dance}chickens.json`, flock),
  skeleton(`${dance}horse.json`, with_skin(dancer('horse'), 'skin', { grey: 0.8, light: 0.45 })),
  skeleton(`${dance}dog.json`, with_skin(dancer('dog'), 'skin', { grey: 0.75, light: 0.1 })),
];
