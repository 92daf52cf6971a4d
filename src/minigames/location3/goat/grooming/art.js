// Grooming the goat: five jobs, each in a file of its own, and the hay that sweeps across the screen between them.
import { skeleton } from '#workshop';
import { curtain, curtains } from '#puppets';
import { combing_job } from './combing.js';
import { trimming_job } from './hoof.js';
import { milking } from './milking.js';
import { udder_jobs } from './udder.js';

export default [
  skeleton('games/goat/mini2/sprites/hay.json', curtain(curtains.hay, { covered: 19, frames: 40 }), { density: 1.5 }),
  udder_jobs,
  milking,
  trimming_job,
  combing_job,
];
