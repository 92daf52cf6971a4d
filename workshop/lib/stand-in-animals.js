// Puppets for skeletons without a recipe: the right animal, with motions chosen by the names of the animations.
import * as puppets from '#puppets';

const { animals, birds, crawlers, looks, spider_colors } = puppets;
const called = { chicken: 'white_hen', hen: 'white_hen', ostrich: 'ostrich', kitten: 'cat', reindeer: 'goat' };
const crawling = {
  ...crawlers,
  walk: crawlers.scuttle,
  run: () => crawlers.scuttle({ speed: 4 }),
  eat: crawlers.nibble,
  jump: crawlers.joy,
};
const flying = {
  ...crawlers,
  idle: crawlers.hover,
  walk: crawlers.hover,
  run: crawlers.hover,
  eat: crawlers.gather,
  jump: crawlers.joy,
};
const creeping = {
  ...crawlers,
  idle: crawlers.lie,
  walk: crawlers.slither,
  run: crawlers.slither,
  eat: crawlers.lie,
  jump: crawlers.slither,
  joy: crawlers.slither,
};
const swimming = {
  idle: crawlers.swim,
  walk: crawlers.swim,
  run: crawlers.swim,
  eat: crawlers.snap,
  jump: crawlers.snap,
  joy: crawlers.snap,
  sad: crawlers.swim,
  sleep: crawlers.swim,
};
const others = {
  bee: [seen => puppets.bee(seen), flying],
  ant: [seen => puppets.ant(undefined, seen), crawling],
  spider: [() => puppets.spider(spider_colors.violet), crawling],
  turtle: [seen => puppets.turtle(seen), { ...crawling, walk: crawlers.plod, run: crawlers.plod }],
  chameleon: [seen => puppets.chameleon(seen), { ...crawling, walk: crawlers.plod, run: crawlers.plod }],
  snake: [() => puppets.snake(), creeping],
  fish: [() => puppets.fish(), swimming],
};
const family = name =>
  others[name] ??
  (animals[name] && [seen => puppets.four_legged(animals[name], seen), puppets]) ??
  (looks[name] && [seen => puppets.bird(looks[name], seen), { ...birds, eat: birds.peck }]);

/// What an animation's name says about the motion.
const doings = [
  [/sleep/i, 'sleep'],
  [/sad|cry|worr|tired|ustal/i, 'sad'],
  [/run|fly|flight/i, 'run'],
  [/walk|move|go_/i, 'walk'],
  [/eat|drink|peck|feed/i, 'eat'],
  [/jump|hop/i, 'jump'],
  [/joy|happy|action|dance/i, 'joy'],
];
const doing = name => doings.find(([pattern]) => pattern.test(name))?.[1] ?? 'idle';

/// The figure for a row of assets.tsv, or nothing unless the row is about a single animal.
export function stand_in_animal({ about, size, origin, animations, name }) {
  const word = about.split(/[ :]/)[about.startsWith('dancing ') ? 1 : 0];
  const [draw, motions] = family(called[word] ?? word) ?? [];
  if (!draw) return undefined;
  const drawn = draw(/back|rear|_cb|_\db/.test(name) ? 'back' : about.startsWith('dancing') ? 'upright' : 'front');
  const scale = Math.min(size[0] / drawn.size[0], size[1] / drawn.size[1]);
  const feet = [size[0] / 2, size[1] * 0.94];
  const acts = animations.map(({ name, frames }) => [
    name,
    about.startsWith('dancing') && motions.dance
      ? motions.dance()
      : (motions[doing(name)] ?? motions.idle)(frames === 60 ? {} : { frames }),
  ]);
  return puppets.alive(drawn, { scale, size, origin, feet, motions: Object.fromEntries(acts) });
}
