// The colouring book: its pages, and what the gallery and the presents show of them.
import * as farm from './farm.js';
import * as journeys from './journeys.js';
import { page } from './page.js';
import * as wild from './wild.js';

/// In the order of their numbers. Pigs appear only on 17 and 18, which the game leaves out where it may not show pigs.
export const stories = [
  farm.horse,
  farm.sheep,
  farm.cow,
  journeys.castle,
  farm.dog,
  farm.cat,
  farm.donkey,
  farm.hen,
  journeys.car,
  farm.goat,
  wild.fishes,
  farm.ox,
  farm.rabbit,
  wild.bees,
  wild.lama,
  journeys.locomotive,
  wild.butterfly,
  farm.pig_in_the_mud,
  farm.pig_and_tractor,
  wild.chameleon_in_the_green,
  wild.ant_with_strawberry,
  wild.spider_in_the_web,
  wild.snake_and_flower,
  wild.turtle_at_the_sea,
  farm.duck,
  wild.dinosaur,
  journeys.rocket,
  wild.dolphin,
  journeys.birthday,
  farm.rooster,
  journeys.sailboat,
  wild.whale,
  wild.octopus,
  wild.snail,
  wild.owl,
  wild.ostrich,
  farm.pigeon,
  journeys.snowman,
  journeys.reindeer,
];

export default stories.flatMap(page);
